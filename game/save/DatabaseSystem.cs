using System.Diagnostics;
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
    const uint cFullDisk = 82500, cNoFolder = 82501, cLostSave = 60001, cLostPage = 82502, cLockedSave = 82503, cLeftOut = 82505;

    DBAccountData? mCurAccountData;
    SafeFile? mFile;                                       // nothing for a captain without a name
    bool mIsDirty, mIsFailing;
    bool mIsRepaired;                                      // the file still holds what the repair took away
    string? mKept;                                         // the end of the name under which that file stays, until the captain has heard of it
    double mNextSave, mNotBefore, mLastSaved;
    TimeSpan mLastSaveTimeSpan;
    Task mWriting = Task.CompletedTask;

    /// <summary>The account of the captain who is logged in; nothing before the login.</summary>
    public DBAccountData? GetCurAccountData() => mCurAccountData;

    /// <summary>When the account was saved before this login, since 1970.</summary>
    public TimeSpan GetLastSaveTimeSpan() => mLastSaveTimeSpan;

    /// <summary>Seconds of play that would be lost now; 0 as long as the disk takes every change.</summary>
    public int GetUnsavedTime() => mFile != null && (mIsFailing || App.Current.Host.IsAdrift) ? Math.Max(1, (int)(App.Current.Clock.RealNow - mLastSaved)) : 0;

    public override void AddAllEvents()
    {
        Listen(EventEnum.AccountLoginSuccess, OnLoginSuccess);
        Listen(EventEnum.DBDataChanged, OnDBDataChanged);
    }

    /// <summary>Saves what has changed since the last frame.</summary>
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
        if (!mIsDirty || mCurAccountData?.MainData.Account != name) _Load(name);         // what could not be written is newer than the file
        if (mCurAccountData != null) EventDispatcher.TriggerEvent(EventEnum.DBInitFinish);
    }

    /// <summary>Whether this captain has sailed before: a save has his name.</summary>
    public static bool IsKnown(string name) => name != "" && _File(name).Exists;
    static SafeFile _File(string name) => new(ResourcePath.sGetDatabaseCachePath() + _FileName(name) + ".db");

    void _Load(string name)
    {
        (mFile, mCurAccountData, mIsRepaired, mIsFailing, mLastSaved) = (null, null, false, false, App.Current.Clock.RealNow);
        if (App.Current.Trouble != null) return;           // without all tables the repair would take a sound ship to pieces
        var file = name == "" ? null : _File(name);
        bool isKnown = file is { Exists: true };
        try { mCurAccountData = file?.Read(AccountText.Read); }
        catch (UnauthorizedAccessException e) { _Tell(cLockedSave, e.Message); return; }
        mFile = file;
        mLastSaveTimeSpan = TimeSpan.FromSeconds(mCurAccountData?.SaveTimeTick ?? 0);
        if (mCurAccountData != null)
        {
            if (file!.Aside is { } page) _Tell(cLostPage, "*" + page);
            var repair = new AccountRepair(mCurAccountData);
            mIsDirty = repair.Run();
            mIsRepaired = repair.IsPoorer;
        }
        else
        {
            if (isKnown) _Tell(cLostSave, "*" + file!.Aside);
            mCurAccountData = NewAccount.Create(name);
            mIsDirty = true;
        }
        _SaveNow();
        if (App.Current.Host.IsAdrift) UIFloatTextSystem.Instance.SetNotice(TableHelper.GetTextByYYBID(cNoFolder));
    }

    static void _Tell(uint text, string about) =>
        UIMessageBoxSystem.Instance.AddPopMsgBox_SingleBtn($"{TableHelper.GetTextByYYBID(text)}\n{about}",
            TableHelper.GetTextByYYBID(UIMessageBoxSystem.cConfirmText));

    /// <summary>A captain's name may hold anything; a file name may not.</summary>
    static string _FileName(string name) =>
        name.Length <= 64 && name.All(c => char.IsAsciiLetterOrDigit(c) || c is '-' or '_') ? name
            : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(name)));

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
        mWriting = Task.Run(() => _Write(file, text));
        if (App.Current.Host.Patient) _FinishWriting();
    }

    void _Write(SafeFile file, byte[] text)
    {
        if (mIsRepaired) mKept = file.Keep("before-repair");
        mIsRepaired = false;
        var watch = Stopwatch.StartNew();
        file.Write(text);
        LoggerHelper.Info($"写入存档文件，耗时：{watch.Elapsed.TotalSeconds:0.000} 秒");
    }

    void _SaveNow()
    {
        _FinishWriting();                                  // an older state must not arrive after this one
        if (mFile == null || !mIsDirty) return;
        try { _Write(mFile, _Text()); _Report(null); mIsDirty = false; }
        catch (Exception e) { _Report(e); }
    }

    void _FinishWriting()
    {
        if (mWriting == Task.CompletedTask) return;
        try { mWriting.Wait(); _Report(null); }
        catch (AggregateException e) { _Report(e.InnerException!); }
        mWriting = Task.CompletedTask;
    }

    /// <summary>The captain sees it as long as nothing can be saved. The log hears it once.</summary>
    void _Report(Exception? failure)
    {
        if (failure == null) mLastSaved = App.Current.Clock.RealNow;
        else (mIsDirty, mNotBefore) = (true, App.Current.Clock.RealNow + cTryAgain);
        if (mKept is { } kept) _Tell(cLeftOut, "*" + kept);
        mKept = null;
        if (mIsFailing == (failure != null)) return;
        mIsFailing = failure != null;
        if (failure != null) LoggerHelper.Except(failure);
        UIFloatTextSystem.Instance.SetNotice(failure != null ? TableHelper.GetTextByYYBID(cFullDisk) : "");
    }

    byte[] _Text()
    {
        mNextSave = App.Current.Clock.RealNow + cSaveTimeBlank;
        mCurAccountData!.SaveTimeTick = GameTimeSystem.GetCurTimestamp();
        return AccountText.Write(mCurAccountData);
    }
}
