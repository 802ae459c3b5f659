/*
 * Keeps the settings as text in Prefs and carries them into the language, the texts and the sound.
 * SysInitial fills in missing settings and applies them all; after that SaveTargetValue stores a
 * change and applies it through the same switch. Names outside the table are refused with a
 * warning.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The settings of this machine. A change is kept and takes effect at once.</summary>
public sealed class SaveDataSystem : GameSystemBase
{
    public static SaveDataSystem Instance => App.Current.Single<SaveDataSystem>();

    public const string cFirstInSDK = "SaveData_FirstInSDK", cComLoingName = "SaveData_FirstLoginName", cSettingMusic = "SaveData_Music",
        cSettingSound = "SaveData_Sound", cSettingFightBroad = "SaveData_FightBroad", cSettingQuality = "SaveData_Quality",
        cSettingLanguage = "SaveData_Language", cSettingStartMovie = "SaveData_StartMovie", cSettingStickMode = "SaveData_StickMode", cSettingBackMode = "SaveData_BackMode",
        cSettingMusicVolume = "SaveData_MusicVolume", cSettingSoundVolume = "SaveData_SoundVolume";

    /// <summary>
    /// The list of known names as well as their defaults: a setting that is missing here can be
    /// neither saved nor read through this class.
    /// </summary>
    static readonly (string Name, string Default)[] sAll =
    [
        (cFirstInSDK, "TRUE"), (cComLoingName, ""), (cSettingMusic, "1"), (cSettingSound, "1"), (cSettingFightBroad, "TRUE"),
        (cSettingQuality, "2"), (cSettingLanguage, "2"), (cSettingStartMovie, "1"), (cSettingStickMode, "1"), (cSettingBackMode, "1"),
        (cSettingMusicVolume, "100"), (cSettingSoundVolume, "100")
    ];

    public override void SysInitial()
    {
        base.SysInitial();
        foreach (var (name, value) in sAll)
        {
            // Only a missing setting gets its default, so what the player chose earlier survives
            // the start.
            if (!App.Current.Prefs.Has(name)) App.Current.Prefs.Set(name, value);
            _ApplySettingOnChanged(name, App.Current.Prefs.Get(name));
        }
    }

    public void SaveTargetValue(string saveName, string saveValue)
    {
        // An unchanged value stops here, so that choosing the current language again does not read
        // all texts anew.
        if (!_IsKnown(saveName) || App.Current.Prefs.Get(saveName) == saveValue) return;
        App.Current.Prefs.Set(saveName, saveValue);
        _ApplySettingOnChanged(saveName, saveValue);
    }

    public string GetTargetSaveValue(string saveName) => _IsKnown(saveName) ? App.Current.Prefs.Get(saveName) : "";

    /// <summary>True once in the life of an installation.</summary>
    public bool IsFirstInSDKAndChange()
    {
        // The flag is turned to "FALSE" before the answer goes out, so a second call gets false.
        if (GetTargetSaveValue(cFirstInSDK) != "TRUE") return false;
        SaveTargetValue(cFirstInSDK, "FALSE");
        return true;
    }

    public bool IsAlwaysStartMovie() => GetTargetSaveValue(cSettingStartMovie) != "FALSE";

    static bool _IsKnown(string name)
    {
        if (Array.Exists(sAll, setting => setting.Name == name)) return true;
        LoggerHelper.Warning("待存储的数据没有存在队列中： " + name);
        return false;
    }

    static void _ApplySettingOnChanged(string name, string value)
    {
        // Names and values without a case are stored but change nothing here; their users read
        // them with GetTargetSaveValue.
        switch (name, value)
        {
            case (cSettingLanguage, "1" or "2"):
                // The number is the enum's own: "1" is Lan_Chinese, "2" Lan_English. The language
                // must be set before the texts are read again.
                AllCommonData.CurLanguage = (ELanguageType)int.Parse(value);
                TableManager.Instance.ReadTexts();
                break;
            // "1" switches on and "2" off; another value leaves the sound as it is.
            case (cSettingMusic, "1" or "2"): SoundSystem.Instance.EnableSound(value == "1"); break;
            case (cSettingSound, "1" or "2"): SoundSystem.Instance.EnableSfxSound(value == "1"); break;
            // Stored in percent: "50" becomes 0.5. Text that is no number counts as full volume.
            case (cSettingMusicVolume or cSettingSoundVolume, _): ApplyVolume(name, int.TryParse(value, out int percent) ? percent / 100f : 1); break;
        }
    }

    /// <summary>Lets a volume be heard at once, while the player still looks for the right one.</summary>
    /// <param name="part">half of it sounds half as loud, which takes a quarter of the strength</param>
    public static void ApplyVolume(string name, float part)
    {
        // A part of 0.5 gives 40 × log10(0.5), about -12 dB, which is a quarter of the amplitude.
        // 1 gives 0 dB and 0 gives minus infinity, which is silence; the clamp keeps "150" from
        // sounding louder than full.
        var voices = App.Current.Voices;
        (name == cSettingMusicVolume ? voices.Music : voices.Sounds).Decibel = 40 * MathF.Log10(Math.Clamp(part, 0, 1));
    }
}
