/*
 * Lends out scratch lists, sets and maps from pools that are reached through App.Current instead
 * of static fields. Whoever takes one must give it back once and then drop the reference, since a
 * later Get may hand the same object to somebody else.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Empty lists for short use: take one, give it back.</summary>
public static class ListPool<T>
{
    /// <summary>
    /// Nested in a generic class, this is a separate type for each T, so lists of int and lists of
    /// string have separate pools.
    /// </summary>
    sealed class Shared { public readonly ObjectPool<List<T>> Pool = new(null, static list => list.Clear()); }
    public static List<T> Get() => App.Current.Single<Shared>().Pool.Get();
    public static void Release(List<T> toRelease) => App.Current.Single<Shared>().Pool.Release(toRelease);
}

public static class HashSetPool<T>
{
    sealed class Shared { public readonly ObjectPool<HashSet<T>> Pool = new(null, static set => set.Clear()); }
    public static HashSet<T> Get() => App.Current.Single<Shared>().Pool.Get();
    public static void Release(HashSet<T> toRelease) => App.Current.Single<Shared>().Pool.Release(toRelease);
}

public static class DictionaryPool<K, V> where K : notnull
{
    /// <summary>
    /// Clear keeps the capacity, so a map used again need not grow anew.
    /// </summary>
    sealed class Shared { public readonly ObjectPool<Dictionary<K, V>> Pool = new(null, static map => map.Clear()); }
    public static Dictionary<K, V> Get() => App.Current.Single<Shared>().Pool.Get();
    public static void Release(Dictionary<K, V> toRelease) => App.Current.Single<Shared>().Pool.Release(toRelease);
}
