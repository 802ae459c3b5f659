using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Where a played effect begins: at 0, because the caller hangs it on a character, or at a place in the world.</summary>
public enum ParticelType { Character = 0, World = 1 }

/// <summary>One effect that the <see cref="EffectManager"/> knows.</summary>
public sealed class ParticlePrefab : Component
{
    public string _id = "", _prefabPath = "";
    public ParticelType _type;
    public EAvatarSlot _slot;
    public Template? _prefab;                              // has an EffectInstance at its root
    public Template? Prefab => _prefab;
}

/// <summary>Root of the template that lists them, each in a line of its own.</summary>
public sealed class ParticlePrefabList : Component
{
    public ParticlePrefab[] _particlePrefab => [.. Node.All<ParticlePrefab>(inactive: true)];
}
