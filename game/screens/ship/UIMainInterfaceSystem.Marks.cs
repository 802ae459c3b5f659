using Orvelund.Engine;

namespace Orvelund.Game;

// Flags that hang out while somebody waits: newcomers, visitors; and marks on others for pupils without a lesson and for idle hands.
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
    }

    void _InitNewRoleInfo() { if (Shown != null) mUICtrl.EvtNewRoleBtn.Node.Active = MainDataManager.Instance.HasNewcomers; }

    void _RefreshVisitors()
    {
        int visitors = RoomUpdateSystem.Instance.AlarmCount;
        if (visitors == mShownVisitors || mShownVisitors <= 0 && App.Current.Touches.Over == mUICtrl.EvtNewRoleBtn) return;           // nothing pushes a flag away from under the pointer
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
