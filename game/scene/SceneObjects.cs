namespace Orvelund.Game;

/// <summary>What lives in a scene of one kind, by runtime id and in the order of arrival.</summary>
public sealed class SceneObjects<T> where T : ObjectBase
{
    readonly Dictionary<uint, T> byID = [];
    readonly List<T> gone = [];
    public List<T> All { get; } = [];

    public void Add(T item) { byID[item.PropTempID] = item; All.Add(item); }
    public T? Find(uint tempID) => byID.GetValueOrDefault(tempID);

    /// <summary>Runs everybody's frame, then lets those go that are to be deleted. Who arrives meanwhile waits for the next frame.</summary>
    public void Update()
    {
        for (int i = 0, count = All.Count; i < count; i++)
            if (All[i].PropIsNeedDelete) gone.Add(All[i]); else All[i].RunFrame();
        if (gone.Count == 0) return;
        foreach (var item in gone)
        {
            byID.Remove(item.PropTempID);
            All.Remove(item);
            item.ClearObjData();
        }
        gone.Clear();
    }

    public void Clear()
    {
        foreach (var item in All) item.ClearObjData();
        All.Clear();
        byID.Clear();
    }
}
