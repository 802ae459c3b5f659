using System.Security.Cryptography;
using System.Text;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// Keeps the account of the captain who is logged in. Every change is written in the next frame, by a worker, so that no disk ever holds up the picture.
/// A write that failed stays due.
/// </summary>
public sealed class DatabaseSystem : GameSystemBase
{
    public static DatabaseSystem Instance => App.Current.Single<DatabaseSystem>();
    const double cSaveTimeBlank = 120, cTryAgain = 1;      // seconds
    const uint cLostSaveText = 60001, cConfirmText = 901;

    DBAccountData? mCurAccountData;
    SafeFile? mFile;                                       // nothing for a captain without a name
    bool mIsDirty;
    double mNextSave, mNotBefore;
    Task mWriting = Task.CompletedTask;

    /// <summary>Nothing before the login.</summary>
    public DBAccountData? GetCurAccountData() => mCurAccountData;

    public override void AddAllEvents()
    {
        Listen(EventEnum.AccountLoginSuccess, OnLoginSuccess);
        Listen(EventEnum.DBDataChanged, OnDBDataChanged);
    }

    /// <summary>Who leaves the game takes nothing unsaved along.</summary>
    public override void SysFinalize()
    {
        base.SysFinalize();
        _SaveNow();
    }

    public void OnDBDataChanged(IEvent evt) => mIsDirty = true;

    public void OnLoginSuccess(IEvent evt)
    {
        _SaveNow();
        var name = SDKManager.Instance.GetCurUseSDK()?.GetCurSDKAccount() ?? "";
        if (!mIsDirty || mCurAccountData!.MainData.Account != name) _Load(name);         // what could not be written is newer than the file
        EventDispatcher.TriggerEvent(EventEnum.DBInitFinish);
    }

    void _Load(string name)
    {
        mFile = name == "" ? null : new(ResourcePath.sGetDatabaseCachePath() + _FileName(name) + ".db");
        bool isKnown = mFile is { Exists: true };
        mCurAccountData = mFile?.Read(AccountText.Read);
        if (mCurAccountData != null) { mIsDirty = new AccountRepair(mCurAccountData).Run(); return; }

        mCurAccountData = NewAccount.Create(name);
        mIsDirty = true;
        _SaveNow();
        if (isKnown) UIMessageBoxSystem.Instance.AddPopMsgBox_SingleBtn(TableHelper.GetTextByYYBID(cLostSaveText), TableHelper.GetTextByYYBID(cConfirmText));
    }

    /// <summary>A captain's name may hold anything; a file name may not.</summary>
    static string _FileName(string name) =>
        name.Length <= 64 && name.All(c => char.IsAsciiLetterOrDigit(c) || c is '-' or '_') ? name : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name)));

    public override void SysUpdate()
    {
        double now = App.Current.Clock.RealNow;
        if (mFile == null || !mWriting.IsCompleted) return;
        _FinishWriting();
        if (now >= mNotBefore && (mIsDirty || now >= mNextSave)) _StartWriting(mFile);
    }
    void _StartWriting(SafeFile file)
    {
        var text = _Text();
        mIsDirty = false;
        mWriting = Task.Run(() => file.Write(text));
        if (App.Current.Host.Patient) _FinishWriting();
    }

    void _SaveNow()
    {
        _FinishWriting();                                  // an older state must not arrive after this one
        if (mFile == null || !mIsDirty) return;
        try { mFile.Write(_Text()); mIsDirty = false; }
        catch (Exception e) { LoggerHelper.Except(e); }
    }

    void _FinishWriting()
    {
        try { mWriting.Wait(); }
        catch (AggregateException e)
        {
            LoggerHelper.Except(e.InnerException!);
            (mIsDirty, mNotBefore) = (true, App.Current.Clock.RealNow + cTryAgain);
        }
        mWriting = Task.CompletedTask;
    }

    byte[] _Text()
    {
        mNextSave = App.Current.Clock.RealNow + cSaveTimeBlank;
        mCurAccountData!.SaveTimeTick = GameTimeSystem.GetCurTimestamp();
        return AccountText.Write(mCurAccountData);
    }
}
