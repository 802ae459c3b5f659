namespace Orvelund.Game;

/// <summary>What systems, managers and screens tell each other. The comment names the parameters of an event.</summary>
public enum EventEnum
{
    // start, save and scene
    None = 0,
    DownloadOneFileFinish = 1,                // int done, int all
    UnpackOneFileFinish = 2,                  // string file, float progress
    AllDownloadResFinish = 3,
    AllTextDataLoadFinish = 4,
    AccountLoginSuccess = 5,
    DBInitFinish = 6,
    DBDataChanged = 7,
    SceneLoadFinish = 10,
    PlayerselfObjCreateFinish = 11,
    OpenFuncInitFinish = 12,
    OpenFuncChanged = 13,

    // the player's data and the home ship
    MainUserNameChaged = 101,
    MainUserDataChaged = 102,
    MainUserLevelChaged = 103,
    MainUserPowerChaged = 104,
    MainUserExpChaged = 105,
    MainUserPKOpenChaged = 106,
    MainUserGoldChaged = 107,
    MainUserCardChaged = 108,
    MainUserEnergyChaged = 109,
    MainUserVipChaged = 110,
    MainUserHpChanged = 111,
    MainUserMpChanged = 112,
    MainUserExploreMapChanged = 113,
    MainUserResPowerChanged = 114,            // float change, bool produced
    MainUserResFoodChanged = 115,             // float change, bool produced
    MainUserResWaterChanged = 116,            // float change, bool produced
    MainUserResMetalChanged = 117,            // float change, bool produced
    MainUserResPowerMaxChanged = 118,
    MainUserResFoodMaxChanged = 119,
    MainUserResWaterMaxChanged = 120,
    MainUserResMetalMaxChanged = 121,
    OnBeginRoomBuilding = 122,                // uint room
    OnFinishRoomBuilding = 123,               // uint room
    OnBeginRoomUpgrade = 124,                 // uint room
    OnFinishRoomUpgrade = 125,                // uint room
    OnBeginRoomFastForward = 126,             // uint room
    OnFinishRoomFastForward = 127,            // uint room
    OnAllRoleNumChanged = 128,
    OnDwellerNumChanged = 129,
    OnBeginDwellerUpgrade = 130,              // uint role, EUpgradeTarget
    OnFinishDwellerUpgrade = 131,             // uint role, EUpgradeTarget
    OnDwellerArriveRoom = 132,                // uint role, uint room
    MainUserSkillDataSet = 133,
    MainUserSkillLevelChanged = 134,
    MainUserSkillPointChanged = 135,
    MainUserNobilityLevelChanged = 136,
    MainUserNobilityValueChanged = 137,
    MainUserEquipAddChanged = 138,
    MainUserEquipRemoveChanged = 139,         // EEquipType
    MainUserStrengthenLevelChanged = 140,     // uint type, uint level
    MainUserEnterFightState = 141,
    MainUserExitFightState = 142,
    DownloadGroupMax = 143,

    // items
    EventItemAdd = 301,
    EventItemRemove = 302,
    EventItemUseRet = 303,
    EventItemCDHpChanged = 304,               // float passed
    EventItemCDMpChanged = 305,               // float passed

    // tasks
    TaskDataChanged = 401,
    EventPersonVarChanged = 402,
    EventGlobalVarChanged = 403,
    EventDiffCopyVarChanged = 404,

    // awards
    EventAvaliableAwardChanged = 501,
    EventGettedAwardChanged = 502,

    // unlocked functions
    EventFunctionOpen = 601,
    EventLoginFunctionOpen = 602,

    // other
    ET_ParamChanged = 1001,
    ScreenshotOver = 1002,
    EventMax = 1003,
}
