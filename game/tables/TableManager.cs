/*
 * Gives access to each table through a static property and fills the tables from their packed
 * files. Load is the path for all loading: it starts the reading of the files, has the bytes
 * unpacked and parsed into rows, and then lets the tables take their rows one after another, in
 * the order it was given. The text table has to stand first in that order, because rows look up
 * their words while they are taken. After a change of language ReadTexts renews the words in
 * place, without reading a file.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Owns all tables and loads them, one a frame. The texts come first: every other row takes its words from them.</summary>
public sealed partial class TableManager
{
    public static TableManager Instance => App.Current.Single<TableManager>();
    /// <summary>
    /// Relies on Single giving the same object at each call, since rows loaded through AllTables
    /// are looked up later through these properties. A new table needs a property here and an entry
    /// in AllTables: LoadAllTableData and ReadTexts go through that list only.
    /// </summary>
    static T Table<T>() where T : TableBase, new() => App.Current.Single<T>();

    public static TableYuYanBao sTableYuYanBao => Table<TableYuYanBao>();
    public static TableAllParams sTableAllParams => Table<TableAllParams>();
    public static TableAllEffect sTableAllEffect => Table<TableAllEffect>();
    public static TableAllSound sTableAllSound => Table<TableAllSound>();
    public static TableMapData sTableMapData => Table<TableMapData>();
    public static TableMapWorld sTableMapWorld => Table<TableMapWorld>();
    public static TableRoomData sTableRoomData => Table<TableRoomData>();
    public static TableRoleInfo sTableRoleInfo => Table<TableRoleInfo>();
    public static TableRoleLevel sTableRoleLevel => Table<TableRoleLevel>();
    public static TableRoleLevelStrengthenFight sTableRoleLevelStrengthenFight => Table<TableRoleLevelStrengthenFight>();
    public static TableRoleLevelStrengthenProduce sTableRoleLevelStrengthenProduce => Table<TableRoleLevelStrengthenProduce>();
    public static TableRoomElevator sTableRoomElevator => Table<TableRoomElevator>();
    public static TableRoomOverseer sTableRoomOverseer => Table<TableRoomOverseer>();
    public static TableRoomFightReady sTableRoomFightReady => Table<TableRoomFightReady>();
    public static TableRoomShipEngine sTableRoomShipEngine => Table<TableRoomShipEngine>();
    public static TableRoomTraining sTableRoomTraining => Table<TableRoomTraining>();
    public static TableRoomLibrary sTableRoomLibrary => Table<TableRoomLibrary>();
    public static TableRoomResearch sTableRoomResearch => Table<TableRoomResearch>();
    public static TableRoomGeothermal sTableRoomGeothermal => Table<TableRoomGeothermal>();
    public static TableRoomKitchen sTableRoomKitchen => Table<TableRoomKitchen>();
    public static TableRoomWater sTableRoomWater => Table<TableRoomWater>();
    public static TableRoomRecovery sTableRoomRecovery => Table<TableRoomRecovery>();
    public static TableRoomLiving sTableRoomLiving => Table<TableRoomLiving>();
    public static TableItemIndex sTableItemIndex => Table<TableItemIndex>();
    public static TableItemCurrency sTableItemCurrency => Table<TableItemCurrency>();
    public static TableItemEquipment sTableItemEquipment => Table<TableItemEquipment>();
    public static TableItemUse sTableItemUse => Table<TableItemUse>();
    public static TableItemNotUse sTableItemNotUse => Table<TableItemNotUse>();
    public static TableState sTableState => Table<TableState>();
    public static TableStateEffectControl sTableStateEffectControl => Table<TableStateEffectControl>();
    public static TableStateEffectAttrChange sTableStateEffectAttrChange => Table<TableStateEffectAttrChange>();
    public static TableStateEffectInterTrigger sTableStateEffectInterTrigger => Table<TableStateEffectInterTrigger>();
    public static TableStateEffectConditionTrigger sTableStateEffectConditionTrigger => Table<TableStateEffectConditionTrigger>();
    public static TableSkillLevel sTableSkillLevel => Table<TableSkillLevel>();
    public static TableSkill sTableSkill => Table<TableSkill>();
    public static TableSkillEffectAction sTableSkillEffectAction => Table<TableSkillEffectAction>();
    public static TableSkillEffectHitValue sTableSkillEffectHitValue => Table<TableSkillEffectHitValue>();
    public static TableSkillEffectBullet sTableSkillEffectBullet => Table<TableSkillEffectBullet>();
    public static TableSkillEffectPersist sTableSkillEffectPersisit => Table<TableSkillEffectPersist>();
    public static TableQuest sTableQuest => Table<TableQuest>();
    public static TableTeamLevel sTableTeamLevel => Table<TableTeamLevel>();
    public static TableAllLevelUpTime sTableAllLevelUpTime => Table<TableAllLevelUpTime>();
    public static TableNpcDialog sTableNpcDialog => Table<TableNpcDialog>();
    public static TableMovieScript sTableMovieScript => Table<TableMovieScript>();
    /// <summary>
    /// NewGuideSystem sorts these row objects into lists of its own when AllTextDataLoadFinish
    /// comes. Loading this table again leaves it with the old rows until that event comes again.
    /// </summary>
    public static TableNewUserGuide sTableNewUserGuide => Table<TableNewUserGuide>();
    public static TableBuildingList sTableBuildingList => Table<TableBuildingList>();
    public static TableSmallTalk sTableSmallTalk => Table<TableSmallTalk>();
    public static TableMorningWord sTableMorningWord => Table<TableMorningWord>();
    public static TableInitObj sTableInitObj => Table<TableInitObj>();

    /// <summary>Every table, in the order in which they load.</summary>
    public IEnumerable<TableBase> AllTables =>
    [
        sTableYuYanBao, sTableAllParams, sTableAllEffect, sTableAllSound, sTableMapData, sTableMapWorld, sTableRoomData,
        sTableRoleInfo, sTableRoleLevel, sTableRoleLevelStrengthenFight, sTableRoleLevelStrengthenProduce,
        sTableRoomElevator, sTableRoomOverseer, sTableRoomFightReady, sTableRoomShipEngine, sTableRoomTraining, sTableRoomLibrary, sTableRoomResearch,
        sTableRoomGeothermal, sTableRoomKitchen, sTableRoomWater, sTableRoomRecovery, sTableRoomLiving,
        sTableItemIndex, sTableItemCurrency, sTableItemEquipment, sTableItemUse, sTableItemNotUse,
        sTableState, sTableStateEffectControl, sTableStateEffectAttrChange, sTableStateEffectInterTrigger, sTableStateEffectConditionTrigger,
        sTableSkillLevel, sTableSkill, sTableSkillEffectAction, sTableSkillEffectHitValue, sTableSkillEffectBullet, sTableSkillEffectPersisit,
        sTableQuest, sTableTeamLevel, sTableAllLevelUpTime, sTableNpcDialog, sTableMovieScript, sTableNewUserGuide, sTableBuildingList, sTableSmallTalk, sTableMorningWord, sTableInitObj
    ];

    /// <summary>What the login screen needs: its words and its map.</summary>
    public IEnumerator<Wait> PreLoadTableData() => Load([sTableYuYanBao, sTableMapData]);

    /// <summary>
    /// Reads the two tables of the login screen once more. Their new rows replace the old ones, so
    /// a row kept from before is no longer the one that FindRecord gives.
    /// </summary>
    public IEnumerator<Wait> LoadAllTableData()
    {
        double start = App.Current.Clock.RealNow;
        yield return App.Current.Routines.Start(Load(AllTables));
        LoggerHelper.Info($"加载表格所用时间：{App.Current.Clock.RealNow - start} 秒");
    }

    /// <summary>All rows take their texts anew: the language has changed.</summary>
    public void ReadTexts()
    {
        // CurLanguage must be set before, as GetTextByYYBID chooses the column by it at the moment
        // of the call. The row objects stay the same, and a table not loaded yet has no rows to
        // visit.
        foreach (var table in AllTables) foreach (var row in table.AllRows) row.LoadYYBText();
        // Maps of visits lie in a dictionary beside the rows, so the loop over AllRows doesn't
        // reach them.
        sTableMapData.ReadVisits();
        TextDataSystem.Instance.ReadTexts();
    }

    /// <summary>
    /// The texts must be loaded already, unless this is their own table. Loading the text table
    /// alone doesn't change words that other rows hold; ReadTexts does that.
    /// </summary>
    public IEnumerator<Wait> LoadTable(TableBase tarTable) => Load([tarTable]);

    /// <summary>Workers read all files at once; then one table a frame takes its rows.</summary>
    static IEnumerator<Wait> Load(IEnumerable<TableBase> tables)
    {
        // The list is walked several times below. Without ToList each walk would ask
        // ResourceSystem again for the data.
        var files = tables.Select(table => (table, data: ResourceSystem.Instance.GetTextTableBytesData(table.mTableResName))).ToList();
        // ConvertAll starts every reading before the first wait; a lazy Select would start each
        // file only after the one before had ended. A reading that is done already costs no wait.
        foreach (var reading in files.ConvertAll(file => App.Current.Routines.Start(file.data.StartLoadData()))) if (!reading.Done) yield return reading;
        // All bytes are there by now, so dataBytes can be read inside the load. The loads are
        // again started together, but their results are taken in the order of the list: texts
        // first, even if another table is parsed sooner.
        foreach (var (table, rows) in files.ConvertAll(file => (file.table, App.Current.Assets.Load(() => _Rows(file.table, file.data.dataBytes)))))
        {
            yield return rows;
            // Calling the result prepares the rows, takes their texts, builds the index and only
            // then swaps the list. Null means that no bytes came for the file; the table then
            // keeps what it had, and the loop goes on with the next.
            if (rows.Result != null) rows.Result(); else LoggerHelper.Error("加载表格失败，找不到表格文件： " + table.mTableResName);
        }
        // Asked only after the last table, so the log names each missing file first. IsLoaded
        // stays true from an earlier load: a table that fails on a second reading keeps its old
        // rows and doesn't end the game.
        if (files.Exists(static file => !file.table.IsLoaded)) App.Current.GiveUp(Launch.cMissingFiles);
    }

    /// <summary>
    /// Changes nothing in the table, which is why it can run away from the game's thread: Read only
    /// builds rows and hands back the action that puts them in place.
    /// </summary>
    static Action? _Rows(TableBase table, byte[]? file) => file == null ? null : table.Read(UnpackTools.UnpackByLzmaBytes(file));
}
