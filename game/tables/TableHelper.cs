namespace Orvelund.Game;

/// <summary>Finds rows and texts in all tables. What isn't there gives nothing and a line in the log, never a failure.</summary>
public static class TableHelper
{
    /// <summary>A text in the language of the moment. Rows keep theirs and take them anew when it changes.</summary>
    public static string GetTextByYYBID(uint yybID)
    {
        var row = TableManager.sTableYuYanBao.FindRecord(yybID);
        return AllCommonData.CurLanguage switch
        {
            ELanguageType.Lan_English => row?.LanEnglish ?? "",
            ELanguageType.Lan_Chinese => row?.LanChinese ?? "",
            _ => ""
        };
    }

    /// <summary>A text with {0}, {1} … filled in.</summary>
    public static string GetTextByYYBID(uint yybID, params object[] values)
    {
        var text = GetTextByYYBID(yybID);
        try { return string.Format(text, values); }
        catch (FormatException) { LoggerHelper.Error($"text {yybID} has a wrong blank: {text}"); return text; }
    }

    const uint cAnd = 86537;
    /// <summary>A line ends between two names, never inside one.</summary>
    public static string Names(IEnumerable<string> names) => string.Join(GetTextByYYBID(cAnd), names.Select(static name => name.Replace(' ', '\u00A0')));

    /// <summary>The name of a kind of room; nothing for kinds without levels, which nobody builds or upgrades.</summary>
    public static string GetRoomNameByType(ERoomType type) => GetRoomDataRecordByType(type) is { } row ? GetTextByYYBID(row.RoomNameYYBID) : "";
    public static RecordRoomData? GetRoomDataRecordByType(ERoomType type) =>
        RoomKind.Of(type) is { Levels: not null } kind ? GetRoomDataRecord(kind.RowID(1)) : null;

    public static RecordAllParams? GetAllParamsRecord(uint paramId) => TableManager.sTableAllParams.FindRecord(paramId);
    /// <summary>A number that tunes the game; 0 while the table is missing.</summary>
    public static float GetParam(EParam param) => GetAllParamsRecord((uint)param)?.RealParamValue ?? 0;
    public static RecordSound? GetSoundRecord(uint soundId) => TableManager.sTableAllSound.FindRecord(soundId);
    public static RecordEffect? GetEffectRecord(uint effectId) => TableManager.sTableAllEffect.FindRecord(effectId);
    public static RecordInitObj? GetInitObjRecord(uint objectId) => TableManager.sTableInitObj.FindRecord(objectId);
    public static RecordMapData? GetMapDataRecord(uint mapId) => TableManager.sTableMapData.FindRecord(mapId);
    public static RecordMapWorld? GetMapWorldRecord(uint mapId) => TableManager.sTableMapWorld.FindRecord(mapId);
    public static RecordRoleInfo? GetRoleInfoRecord(uint roleId) => TableManager.sTableRoleInfo.FindRecord(roleId);
    public static RecordRoomData? GetRoomDataRecord(uint roomId) => TableManager.sTableRoomData.FindRecord(roomId);
    public static RecordState? GetStateDataRecord(uint stateID) => TableManager.sTableState.FindRecord(stateID);
    public static RecordSkill? GetSkillRecord(uint skillDataId) => TableManager.sTableSkill.FindRecord(skillDataId);
    public static RecordSkillEffectAction? GetSkillEffectAction(string actionName) => TableManager.sTableSkillEffectAction.FindRecord(actionName);
    public static RecordSkillEffectHitValue? GetSkillEffectHitValue(string hitEffectName) => TableManager.sTableSkillEffectHitValue.FindRecord(hitEffectName);
    public static RecordSkillEffectBullet? GetSkillEffectBullet(string bulletEffectName) => TableManager.sTableSkillEffectBullet.FindRecord(bulletEffectName);
    public static RecordSkillEffectPersist? GetSkillEffectPersist(string persistEffectName) =>
        TableManager.sTableSkillEffectPersisit.FindRecord(persistEffectName);
    public static RecordQuest? GetTaskById(uint taskId) => TableManager.sTableQuest.FindRecord(taskId);
    public static RecordTeamLevel? GetTeamInfoById(uint level) => TableManager.sTableTeamLevel.FindRecord(level);
    public static RecordAllLevelUpTime? GetAllLevelUpTime(uint level) => TableManager.sTableAllLevelUpTime.FindRecord(level);
    public static RecordNewUserGuide? GetNewUserGuide(uint guideId) => TableManager.sTableNewUserGuide.FindRecord(guideId);
    public static RecordBuildingList? GetBuildingList(uint count) => TableManager.sTableBuildingList.FindRecord(count);

    public static RecordRoleLevel? GetRoleLevelRecord(uint roleId, int roleLv) => TableManager.sTableRoleLevel.FindRecord(roleId, roleLv);
    public static RecordRoleLevelStrengthenFight? GetRoleLevelStrengthenFightRecord(uint roleId, int Lv) =>
        TableManager.sTableRoleLevelStrengthenFight.FindRecord(roleId, Lv);
    public static RecordRoleLevelStrengthenProduce? GetRoleLevelStrengthenProduceRecord(uint roleId, int Lv) =>
        TableManager.sTableRoleLevelStrengthenProduce.FindRecord(roleId, Lv);
    public static List<RecordMovie>? GetMovieScriptList(uint movieID) => TableManager.sTableMovieScript.FindMovieList(movieID);

    /// <summary>One level of a kind of room; cast it to the row of that kind for what only this kind has.</summary>
    public static RecordRoomLevel? GetRoomDetailRecord(ERoomType roomType, uint roomLevel) => _RoomLevels(roomType)?.FindLevel(roomLevel);
    /// <summary>0 for a kind that has no levels.</summary>
    public static uint GetRoomMaxLevel(ERoomType roomType) => _RoomLevels(roomType)?.PropMaxID ?? 0;
    static IRoomLevelTable? _RoomLevels(ERoomType roomType) => RoomKind.Of(roomType)?.Levels;

    public static List<RecordMapData> GetMapDataRecordByType(uint type) => TableManager.sTableMapData.AllMapDataRecord.FindAll(map => map.MapType == type);
    public static List<RecordQuest> GetTaskByChapter(uint chapterId) => TableManager.sTableQuest.AllQuestRecord.FindAll(quest => quest.ChapterID == chapterId);
    public static List<RecordNpcDialog> GetNpcDialog(uint dialogId) =>
        TableManager.sTableNpcDialog.AllNpcDialogRecord.FindAll(line => line.DialogID == dialogId);

    /// <summary>The kinds of room that can be built, in the order of the list.</summary>
    public static List<RecordRoomData> GetRoomDataShowList() =>
        [.. TableManager.sTableRoomData.AllRoomDataRecord.Where(room => room.RoomShowIndex != 0).OrderBy(room => room.RoomShowIndex)];
}
