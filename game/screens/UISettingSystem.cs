using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Music, sounds and the language, behind the captain's name.</summary>
public sealed class UISettingSystem : UISystemBase<UISettingCtrl>
{
    public static UISettingSystem Instance => App.Current.Single<UISettingSystem>();

    public UISettingSystem() : base("Setting:UISetting") => mIsNeedHideBG = true;

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonClose.Click = _ => AnimCloseUI();
        _Bind(mUICtrl.ToggleMusic, SaveDataSystem.cSettingMusic);
        _Bind(mUICtrl.ToggleSound, SaveDataSystem.cSettingSound);
        mUICtrl.EvtLanguage.Click = _ =>
        {
            SaveDataSystem.Instance.SaveTargetValue(SaveDataSystem.cSettingLanguage, _IsChinese ? "2" : "1");
            _ShowLanguage();
        };
        _ShowLanguage();
    }

    static void _Bind(Toggle toggle, string setting)
    {
        toggle.On = SaveDataSystem.Instance.GetTargetSaveValue(setting) == "1";
        toggle.Changed = t => SaveDataSystem.Instance.SaveTargetValue(setting, t.On ? "1" : "2");
    }

    static bool _IsChinese => AllCommonData.CurLanguage == ELanguageType.Lan_Chinese;
    void _ShowLanguage() => mUICtrl.LabelLanguage.Words = _IsChinese ? "中文" : "English";
}

public sealed class UISettingCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtLanguage = null!;
    public Toggle ToggleMusic = null!, ToggleSound = null!;
    public Text LabelLanguage = null!;
}
