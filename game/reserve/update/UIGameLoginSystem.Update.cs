using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What the login screen can say before the texts of a newer version are there.</summary>
public enum eLoadingYuYanBao : uint
{
    eDisconnect = 900, eConfirm, eCancel, eDownloading, eDownBigPack, eNewPack_IOS, eNewPack_Android, eUnpacking, eNewVersion, eDownLoadFail, eUnpackFail,
    eNowDowning = 918, eNowUnpacking, eDisconnectGame
}

// What an update shows on the login screen: how far it is, and its questions.
partial class UIGameLoginSystem
{
    Action<object?>? mConfirmCB, mCancelCB;
    object? mMesParamObj;

    public override void SysInitial()
    {
        base.SysInitial();
        Listen(EventEnum.DownloadOneFileFinish, evt => _EventDownloadFileFinish((int)evt.GetParam1()!, (int)evt.GetParam2()!));
        Listen(EventEnum.UnpackOneFileFinish, evt => _EventUnpackFileFinish((string)evt.GetParam1()!, (float)evt.GetParam2()!));
        Listen(EventEnum.AllTextDataLoadFinish, _ => _SetDownloadProcVisible(false));
    }

    /// <summary>Shows that an update is being loaded, and hides the buttons that lead on board.</summary>
    public void ShowLoggingState()
    {
        _Show(Shown?.WidgetLoggingAni);
        Shown?.WidgetSelectNodeParent.Active = false;
    }
    void _SetDownloadProcVisible(bool visible)
    {
        Shown?.WidgetResParent.Active = visible;
        if (visible) _Show(null);
    }

    void _EventDownloadFileFinish(int index, int all)
    {
        uint size = ServerConfigSystem.Instance.DownloadFileSize;
        _ShowProgress($"{_Text(eLoadingYuYanBao.eNowDowning)}{index + 1}/{all}    {(size > 1000 ? size / 1000 + " MB" : size + " KB")}", (index + 1f) / all);
    }
    void _EventUnpackFileFinish(string file, float progress) => _ShowProgress(_Text(eLoadingYuYanBao.eNowUnpacking) + PlainText.Of(file), progress);
    void _ShowProgress(string what, float progress)
    {
        if (Shown == null) return;
        _SetDownloadProcVisible(true);
        var percent = Math.Ceiling((decimal)progress * 100);             // the float of 0.6 is a little more than that
        (mUICtrl.LabelLoadingTip.Words, mUICtrl.LabelLoadingPercent.Words, mUICtrl.SliderLoading.Value) = (what, percent + "%", progress);
    }
    static string _Text(eLoadingYuYanBao text) => TableHelper.GetTextByYYBID((uint)text);

    /// <summary>One question at a time: what is asked while another one stands there is dropped.</summary>
    /// <param name="cancel">without one there is nothing to choose</param>
    /// <param name="param">goes to the answer; the size of a download stands in the question itself</param>
    public void OpenMessage(eLoadingYuYanBao text, Action<object?>? confirm, Action<object?>? cancel = null, object? param = null)
    {
        if (Shown == null || mUICtrl.ObjMessageBoxParent.Active) return;
        bool isSize = text == eLoadingYuYanBao.eDownBigPack;
        mUICtrl.LabelMsgDes.Words = isSize ? TableHelper.GetTextByYYBID(904, param ?? "") : _Text(text);
        (mConfirmCB, mCancelCB, mMesParamObj) = (confirm, cancel, isSize ? null : param);
        mUICtrl.EvtConfirmMid.Node.Active = cancel == null;
        mUICtrl.EvtConfirm.Node.Active = mUICtrl.EvtCancel.Node.Active = cancel != null;
        mUICtrl.EvtConfirm.Click = mUICtrl.EvtConfirmMid.Click = _ => _Answer(mConfirmCB);
        mUICtrl.EvtCancel.Click = _ => _Answer(mCancelCB);
        mUICtrl.ObjMessageBoxParent.Active = true;
    }
    void _Answer(Action<object?>? answer)
    {
        var param = mMesParamObj;
        _CloseMessage();                                   // first: the answer may bring the next question
        answer?.Invoke(param);
    }
    void _CloseMessage()
    {
        Shown?.ObjMessageBoxParent.Active = false;
        (mConfirmCB, mCancelCB, mMesParamObj) = (null, null, null);
    }
}

partial class UIGameLoginCtrl
{
    public Node ObjMessageBoxParent = null!, WidgetResParent = null!;
    public Text LabelMsgDes = null!, LabelLoadingTip = null!, LabelLoadingPercent = null!;
    public Button EvtConfirm = null!, EvtCancel = null!, EvtConfirmMid = null!;
    public Bar SliderLoading = null!;
}
