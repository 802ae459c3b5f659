namespace Orvelund.Game;

// One of the crew has a word on the night, or on nothing in particular: every day another one.
public sealed partial class UIMorningSystem
{
    const int cDay = 86400;

    RecordMorningWord? mVoice;
    readonly Dictionary<string, uint> mMade = [];          // in the night, by the names that the words have for goods

    void _ChooseVoice()
    {
        mMade.Clear();
        foreach (var room in MainSceneSystem.Instance.GetAllRoomsList() ?? [])
            if (room is ProductionRoom { IsLittle: false } maker && maker.Goods.Item.ToString() is var name)
                mMade[name] = mMade.GetValueOrDefault(name) + (uint)maker.ProductValue;
        var crew = MainDataManager.Instance.GetHasRoleData();
        var said = TableManager.sTableMorningWord.AllMorningWordRecord.FindAll(word => crew.Contains(word.RoleID) && _Blank(word) != null);
        if (said.Count > 0) mVoice = said[(int)(GameTimeSystem.GetTodayTimestamp() / cDay % said.Count)];
    }

    /// <summary>What the words are about; nothing when it hasn't happened. Nobody speaks about themselves.</summary>
    string? _Blank(RecordMorningWord word) => word.About switch
    {
        "" => "",
        "Room" => mUpgraded.Count > 0 ? TableHelper.GetRoomNameByType(mUpgraded[0].Type) : null,
        "Lesson" => mLearned.Find(pupil => pupil.Role != word.RoleID).Role is > 0 and var pupil ? TableHelper.GetRoleInfoRecord(pupil)?.RoleName : null,
        "Newcomer" => MainSceneSystem.Instance.GetAllDwellerActor()?.Find(static dweller => !dweller.PropIsHas)?.PropRoleInfoRecord.RoleName,
        "Visitors" => RoomUpdateSystem.Instance.AlarmCount is > 0 and var count ? count.ToString() : null,
        var goods => mMade.TryGetValue(goods, out uint made) ? LogicTools.GetFormatNum(made) : null
    };

    void _ShowVoice()
    {
        if (mVoice == null || _Blank(mVoice) is not { } blank) return;   // what it was about is over; the words stay
        SetUITexBySys(mUICtrl.TexVoice, EUITexType.HeroLittleIcon, TableHelper.GetRoleInfoRecord(mVoice.RoleID)!.RoleHeadIcon);
        mUICtrl.LabelVoice.Words = string.Format(mVoice.Words, blank);
    }
}
