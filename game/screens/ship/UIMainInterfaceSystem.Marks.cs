using Orvelund.Engine;

namespace Orvelund.Game;

// Flags that hang out while somebody waits, newcomers or visitors;
// and marks on buttons: for pupils without a lesson, idle hands, and waters where nobody has been yet.
public sealed partial class UIMainInterfaceSystem
{
    int mShownVisitors;

    public bool IsFlagsShown => Shown?.GridLeftBtn.Node.Active == true;

    void _InitMarks()
    {
        _InitNewRoleInfo();
        mShownVisitors = -1;
        _RefreshVisitors();
        _RefreshIdle();
        _RefreshNewWater();
    }

    void _RefreshNewWater()
    {
        if (Shown != null) mUICtrl.SpriteNewWater.Active = !mIsGuided && TableManager.sTableMapWorld.AllMapWorldRecord.Exists(static water => water.IsNew);
    }

    void _InitNewRoleInfo() { if (Shown != null) mUICtrl.EvtNewRoleBtn.Node.Active = MainDataManager.Instance.HasNewcomers; }

    void _RefreshVisitors()
    {
        int visitors = RoomUpdateSystem.Instance.AlarmCount;
        // nothing pushes a flag away from under the pointer
        if (visitors == mShownVisitors || mShownVisitors == 0 && App.Current.Touches.Over == mUICtrl.EvtNewRoleBtn) return;
        mShownVisitors = visitors;
        mUICtrl.EvtVisitorsBtn.Node.Active = visitors > 0;
        mUICtrl.LabelVisitors.Words = visitors.ToString();
    }

    void _RefreshIdle()
    {
        if (Shown == null) return;
        mUICtrl.SpriteIdleRedTip.Active = !mIsGuided && MainSceneSystem.Instance.GetAllDwellerActor()?.Exists(DwellerLesson.IsAwaited) == true;
        mUICtrl.SpriteJobsRedTip.Active = !mIsGuided && UIDwellerSettingSystem.HasIdleHands();
    }
}
