using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What the next level of a room brings, needs and costs.</summary>
public sealed class UIRoomUpgradeSystem : UISystemBase<UIRoomUpgradeCtrl>
{
    public static UIRoomUpgradeSystem Instance => App.Current.Single<UIRoomUpgradeSystem>();

    const string cProItem = "HouseUpgrade:UIHouseUpgradePro", cConditionItem = "HouseUpgrade:UIConditionItem";
    Room? mRoom;

    public UIRoomUpgradeSystem() : base("HouseUpgrade:UIHouseUpgrade", cProItem, cConditionItem) => mIsNeedHideBG = true;

    public void OpenUIbyRoom(Room room) => OpenUIFor(() => mRoom = room);
    public Button? GetUpgradeBtn() => Shown?.EvtUpgradeBtn;

    protected override void _OnAllPreloadFinish()
    {
        var room = mRoom!;
        mUICtrl.EvtCommonClose.Click = _ => AnimCloseUI();
        mUICtrl.EvtUpgradeBtn.Click = _ => _OnUpgradeClick(room);
        mUICtrl.LabelHouseName.Words = TableHelper.GetTextByYYBID(11202, room.GetRecordRoom.RoomName, room.RoomLevel);
        SetUITexBySys(mUICtrl.TexHouseIcon, EUITexType.HouseIcon, room.GetRecordRoom.RoomImg);

        foreach (var (title, now, next) in _Improvements(room))
        {
            var row = InitUIObj<UIRoomUpgradeProItem>(cProItem, mUICtrl.GridHouseProperties.Node);
            (row.LabelProTitle.Words, row.LabelProValue1.Words, row.LabelProValue2.Words) = (title, LogicTools.GetFormatNum(now), LogicTools.GetFormatNum(next));
        }
        foreach (var needed in room.GetUpgradeCondition() ?? [])
        {
            InitUIObj<UIRoomConditionItem>(cConditionItem, mUICtrl.GridCondition.Node).LabelConValue.Words =
                $"{TableHelper.GetTextByYYBID(11200, needed.RoomLevel, TableHelper.GetRoomNameByType((ERoomType)needed.RoomType))} {UIColorDefine.Need($"({needed.Count}/{needed.RoomNum})", needed.IsMet)}";
        }
        mUICtrl.GridPrices.Show(room.GetUpgradeCost());
        mUICtrl.LabelCostTimeValue.Words = GameTimeSystem.FormatTime(room.GetUpgradeTime());
    }

    /// <summary>Title, value now, value at the next level.</summary>
    static IEnumerable<(string Title, ulong Now, ulong Next)> _Improvements(Room room)
    {
        uint merged = room.MergeLevel;
        switch (TableHelper.GetRoomDetailRecord(room.RoomType, room.RoomLevel), TableHelper.GetRoomDetailRecord(room.RoomType, room.RoomLevel + 1))
        {
            case (RecordRoomOverseer, RecordRoomOverseer):
                foreach (var (type, now, next) in ConstructData.MoreWith(room.RoomLevel)) yield return (TableHelper.GetRoomNameByType(type), now, next);
                break;
            case (RecordRoomFightReady now, RecordRoomFightReady next): yield return ("@11204", now.LimitFighterNum, next.LimitFighterNum); break;
            case (RecordRoomTraining now, RecordRoomTraining next): yield return ("@11205", now.LimitRoleLevel, next.LimitRoleLevel); break;
            case (RecordRoomLibrary now, RecordRoomLibrary next): yield return ("@11206", now.LimitAbilityLevel, next.LimitAbilityLevel); break;
            case (RecordRoomLiving now, RecordRoomLiving next): yield return ("@11213", now.LimitResidentNum, next.LimitResidentNum); break;
            case (RecordRoomResearch now, RecordRoomResearch next):
                if (next.LimitSkillStrengthenLevel > 0) yield return ("@11207", Math.Max(1, now.LimitSkillStrengthenLevel), next.LimitSkillStrengthenLevel);
                if (next.LimitFightStrengthenLevel > 0) yield return ("@11208", Math.Max(1, now.LimitFightStrengthenLevel), next.LimitFightStrengthenLevel);
                if (next.LimitToolStrengthenLevel > 0) yield return ("@11209", Math.Max(1, now.LimitToolStrengthenLevel), next.LimitToolStrengthenLevel);
                break;
            case (RecordRoomProduce now, RecordRoomProduce next):
                yield return ("@11210", (ulong)Math.Round(((ProductionRoom)room).GetRate(now)), (ulong)Math.Round(((ProductionRoom)room).GetRate(next)));
                yield return ("@11211", now.ProduceLimit * merged, next.ProduceLimit * merged);
                yield return ("@11212", now.StockLimit * merged, next.StockLimit * merged);
                break;
        }
    }

    void _OnUpgradeClick(Room room)
    {
        if (room.TryUpgrade() is { } why) UIFloatTextSystem.AddPopupText(why); else AnimCloseUI();
    }

    public override void CloseUI()
    {
        base.CloseUI();
        mRoom = null;
    }
}

public sealed class UIRoomUpgradeCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtUpgradeBtn = null!;
    public Box TexHouseIcon = null!;
    public UIPrices GridPrices = null!;
    public Text LabelHouseName = null!, LabelCostTimeValue = null!;
    public Grid GridHouseProperties = null!, GridCondition = null!;
}

/// <summary>Something that the next level makes better.</summary>
public sealed class UIRoomUpgradeProItem : CBaseUICtrl { public Text LabelProTitle = null!, LabelProValue1 = null!, LabelProValue2 = null!; }

/// <summary>Rooms that the ship must have first.</summary>
public sealed class UIRoomConditionItem : CBaseUICtrl { public Text LabelConValue = null!; }
