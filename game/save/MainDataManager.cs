using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// The captain's belongings and progress. Everybody asks here and changes them here;
/// every change stands in the account at once, is told to all, and is written soon after.
/// </summary>
public sealed partial class MainDataManager
{
    public static MainDataManager Instance => App.Current.Single<MainDataManager>();

    readonly DBMainData mNobody = new();                   // what is changed before the login ends with it
    static DBAccountData? Account => DatabaseSystem.Instance.GetCurAccountData();
    DBMainData Main => mMain ?? mNobody;
    DBMainData? mMain;                                     // nothing before the login

    public string UserId => Main.Account;
    public string UserName => Main.RoleName;

    public void InitManager()
    {
        EventDispatcher.AddEventListener(EventEnum.EventItemAdd, _OnBagDataChanged);
        EventDispatcher.AddEventListener(EventEnum.EventItemRemove, _OnBagDataChanged);
        EventDispatcher.AddEventListener(EventEnum.DBInitFinish, _OnDBInitFinish);
    }

    public void ReleaseManager()
    {
        EventDispatcher.RemoveEventListener(EventEnum.EventItemAdd, _OnBagDataChanged);
        EventDispatcher.RemoveEventListener(EventEnum.EventItemRemove, _OnBagDataChanged);
        EventDispatcher.RemoveEventListener(EventEnum.DBInitFinish, _OnDBInitFinish);
    }

    void _OnDBInitFinish(IEvent evt)
    {
        if (Account is not { } account) return;
        mMain = account.MainData;
        _InitAllRoomData(account);
        _InitAllRoleData(account);
        _InitTaskData();
        _InitExploreMapData();
        _InitAlarmMapData();
        foreach (var goods in Goods.Made) RefreshMaxResData(goods.Room);
    }

    /// <summary>Tells everybody that the account has changed. False before the login, when there is none.</summary>
    bool _Changed()
    {
        if (mMain != null) EventDispatcher.TriggerEvent(EventEnum.DBDataChanged);
        return mMain != null;
    }
}
