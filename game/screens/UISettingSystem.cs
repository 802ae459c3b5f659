using System.Globalization;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Name, volumes, full screen and the language, behind the captain's name.</summary>
public sealed class UISettingSystem : UISystemBase<UISettingCtrl>
{
    public static UISettingSystem Instance => App.Current.Single<UISettingSystem>();

    const uint cMostLetters = 88252;

    public UISettingSystem() : base("Setting:UISetting") => mIsNeedHideBG = true;

    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.EvtCommonClose.Click = _ => AnimCloseUI();
        _ShowName();
        mUICtrl.InputName.Full = field => UIFloatTextSystem.AddPopupText(TableHelper.GetTextByYYBID(cMostLetters, field.Most));
        mUICtrl.InputName.Done = field =>
        {
            MainDataManager.Instance.SetUserName(field.Words);
            _ShowName();
        };
        _Bind(mUICtrl.ToggleMusic, mUICtrl.SliderMusic, SaveDataSystem.cSettingMusic);
        _Bind(mUICtrl.ToggleSound, mUICtrl.SliderSound, SaveDataSystem.cSettingSound);
        _Bind(mUICtrl.SliderMusic, SaveDataSystem.cSettingMusicVolume);
        _Bind(mUICtrl.SliderSound, SaveDataSystem.cSettingSoundVolume);
        mUICtrl.ToggleFull.Changed = toggle => App.Current.Host.Full = toggle.On;
        mUICtrl.EvtToggleMusic.Click = _ => Touches.Click(mUICtrl.ToggleMusic);
        mUICtrl.EvtToggleSound.Click = _ => Touches.Click(mUICtrl.ToggleSound);
        mUICtrl.EvtToggleFull.Click = _ => Touches.Click(mUICtrl.ToggleFull);
        mUICtrl.EvtLanguage.Click = _ =>
        {
            SaveDataSystem.Instance.SaveTargetValue(SaveDataSystem.cSettingLanguage, _IsChinese ? "2" : "1");
            _ShowLanguage();
            UIRoomStateSystem.Instance.RefreshUI();        // waits behind, full of names
            UIDwellerUpgradeSystem.Instance.SayAnew();     // so does a lesson, while the guide talks over it
        };
        _ShowLanguage();
    }

    /// <summary>Shows the captain's name. One that the game gave gives way to the first letter that is typed.</summary>
    void _ShowName()
    {
        string name = mUICtrl.InputName.Words = MainDataManager.Instance.UserName;
        mUICtrl.InputName.Draft = NewAccount.Spoken(name) == name ? "" : name;
    }

    /// <param name="volume">is pale while nothing is heard</param>
    static void _Bind(Toggle toggle, Slider volume, string setting)
    {
        toggle.On = SaveDataSystem.Instance.GetTargetSaveValue(setting) == "1";
        toggle.Changed = t =>
        {
            SaveDataSystem.Instance.SaveTargetValue(setting, t.On ? "1" : "2");
            Show();
        };
        Show();
        void Show() => volume.Color = volume.Color with { A = (byte)(toggle.On ? 255 : 70) };
    }

    /// <summary>Heard while the finger moves it, kept when it lets go.</summary>
    static void _Bind(Slider slider, string setting)
    {
        slider.Value = int.TryParse(SaveDataSystem.Instance.GetTargetSaveValue(setting), out int percent) ? percent / 100f : 1;
        slider.Changed = s => SaveDataSystem.ApplyVolume(setting, s.Value);
        slider.Press = (_, down) =>
        {
            if (!down) SaveDataSystem.Instance.SaveTargetValue(setting, Math.Round(slider.Value * 100).ToString(CultureInfo.InvariantCulture));
        };
    }

    /// <summary>Follows the keyboard, which turns full screen on and off too.</summary>
    public override void SysUpdate() { if (Shown != null) mUICtrl.ToggleFull.On = App.Current.Host.Full; }

    static bool _IsChinese => AllCommonData.CurLanguage == ELanguageType.Lan_Chinese;
    void _ShowLanguage() => mUICtrl.LabelLanguage.Words = _IsChinese ? "中文" : "English";
}

public sealed class UISettingCtrl : CBaseDlgCtrl
{
    public Button EvtCommonClose = null!, EvtLanguage = null!;
    public Field InputName = null!;
    public Slider SliderMusic = null!, SliderSound = null!;
    public Toggle ToggleMusic = null!, ToggleSound = null!, ToggleFull = null!;
    public Button EvtToggleMusic = null!, EvtToggleSound = null!, EvtToggleFull = null!;           // their words turn them too
    public Text LabelLanguage = null!;
}
