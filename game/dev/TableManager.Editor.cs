using Orvelund.Engine;

namespace Orvelund.Game;

// For tools that need rooms and their names, and no running game.
partial class TableManager
{
    public bool IsEditorLoadOK { get; private set; }

    /// <summary>Every table is empty again.</summary>
    public void InitAllTable() { foreach (var table in AllTables) table.Clear(); }

    /// <summary>Loads the tables: once, until <see cref="ClearEditorUse"/>.</summary>
    public IEnumerator<Wait> LoadTableInEditorUse()
    {
        if (IsEditorLoadOK) yield break;
        IsEditorLoadOK = true;
        if (!sTableMapData.IsLoaded) InitAllTable();       // a running game keeps what it knows
        yield return App.Current.Routines.Start(Load([sTableYuYanBao, sTableRoomData]));
    }
    public void ClearEditorUse() => IsEditorLoadOK = false;
}
