using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Plays the start movie, then starts the game itself: also when the movie cannot be played.</summary>
public sealed class PlaySplashMovieMono : Component
{
    const float cFadeTime = 1.5f;

    /// <summary>Nothing once the theme has been handed over.</summary>
    public static PlaySplashMovieMono? Instance => App.Current.Keep.Find<PlaySplashMovieMono>();
    public void ReleaseMovieTex() => Node.Destroy();

    protected override void OnStart() => Run(_Play());

    IEnumerator<Wait> _Play()
    {
        SaveDataSystem.ApplyVolume(SaveDataSystem.cSettingMusicVolume, App.Prefs.Get(SaveDataSystem.cSettingMusicVolume, 100) / 100f);
        Pending? change = null;
        bool answered = false;
        ResourceSystem.Instance.LoadScene("StartMovie:StartMovie", scene => (change, answered) = (scene, true));
        while (!answered) yield return default;
        if (change != null) yield return change;
        var loudness = new SoundGroup();                   // the movie plays its theme in full
        if (App.Scene.Find<StartMovie>() is { } movie)
        {
            if (SaveDataSystem.Instance.GetTargetSaveValue(SaveDataSystem.cSettingMusic) != "2" && App.Assets.Get<Sound>("Sound_1") is { } sound)
                App.Voices.Play(SoundSystem.Instance.Theme = new Voice(sound) { Loop = true, Group = loudness, Chosen = App.Voices.Music });
            while (!movie.IsPlayingOver) yield return default;
        }
        else LoggerHelper.Error("The start movie cannot be played");

        LoggerHelper.Info("The start movie is over");
        App.Keep.Add<TimerTickMono>();                     // first: timers and systems see the same time
        App.Keep.Add<CGameRoot>();
        App.Keep.Add<FpsWatherMono>();

        while (SoundSystem.Instance.Theme != null && loudness.Decibel > SoundSystem.cDefaultBgmMixerVolum)     // the login screen takes it over
        {
            loudness.Decibel = Math.Max(SoundSystem.cDefaultBgmMixerVolum,
                loudness.Decibel + SoundSystem.cDefaultBgmMixerVolum * App.Clock.RealStep / cFadeTime);
            yield return default;
        }
        ReleaseMovieTex();
    }
}
