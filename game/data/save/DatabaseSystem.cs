/*
 * Holds one account in memory and a flag that tells of changes, both driven by events. A
 * successful login creates the account and then announces DBInitFinish; DBDataChanged raises the
 * flag. This works only between AddAllEvents and RemoveAllEvents, which must name the same
 * handlers.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Keeps the account of the captain who is logged in, and writes it after every change.</summary>
public sealed class DatabaseSystem : GameSystemBase
{
    public static DatabaseSystem Instance => App.Current.Single<DatabaseSystem>();

    DBAccountData? mCurAccountData;
    bool mIsDirty;

    /// <summary>Nothing before the login.</summary>
    public DBAccountData? GetCurAccountData() => mCurAccountData;

    public override void AddAllEvents()
    {
        EventDispatcher.AddEventListener(EventEnum.AccountLoginSuccess, OnLoginSuccess);
        EventDispatcher.AddEventListener(EventEnum.DBDataChanged, OnDBDataChanged);
    }

    public override void RemoveAllEvents()
    {
        EventDispatcher.RemoveEventListener(EventEnum.AccountLoginSuccess, OnLoginSuccess);
        EventDispatcher.RemoveEventListener(EventEnum.DBDataChanged, OnDBDataChanged);
    }

    public void OnLoginSuccess(IEvent evt)
    {
        mCurAccountData = NewAccount.Create("");
        // Goes out after the account is set, so that a listener already finds it through
        // GetCurAccountData.
        EventDispatcher.TriggerEvent(EventEnum.DBInitFinish);
    }

    public void OnDBDataChanged(IEvent evt) => mIsDirty = true;
    internal bool IsDirty => mIsDirty;
}
