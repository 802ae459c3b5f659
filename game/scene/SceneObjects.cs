namespace Orvelund.Game;

/// <summary>What lives in a scene of one kind, by runtime id and in the order of arrival.</summary>
public sealed class SceneObjects<T> where T : ObjectBase
{
    readonly Dictionary<uint, T> byID = [];
    readonly List<T> gone = [];
    readonly HashSet<T> failing = [];                      // the log tells of each of them once
    public List<T> All { get; } = [];

    public void Add(T item) { byID[item.PropTempID] = item; All.Add(item); }
    public IReadOnlyDictionary<uint, T> ByID => byID;
    public T? Find(uint tempID) => byID.GetValueOrDefault(tempID);

    /// <summary>Runs everybody's frame, then lets those go that are to be deleted. Who arrives meanwhile waits for the next frame.</summary>
    public void Update()
    {
        for (int i = 0, count = All.Count; i < count; i++)
            if (All[i].PropIsNeedDelete) gone.Add(All[i]); else _Run(All[i]);
        if (gone.Count == 0) return;
        foreach (var item in gone)
        {
            if (Find(item.PropTempID) == item) byID.Remove(item.PropTempID);       // another may have taken its number
            All.Remove(item);
            failing.Remove(item);
            item.ClearObjData();
        }
        gone.Clear();
    }

    /// <summary>One object that fails must not stop the others.</summary>
    void _Run(T item)
    {
        try { item.RunFrame(); } catch (Exception e) { if (failing.Add(item)) LoggerHelper.Except(e, $"{item.PropName} {item.PropTempID}"); }
    }

    public void Clear()
    {
        foreach (var item in All) item.ClearObjData();
        All.Clear();
        byID.Clear();
        failing.Clear();
    }
}
