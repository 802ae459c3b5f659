namespace Orvelund.Game;

/// <summary>Sounds at the moment of its shot: what is seen and heard comes at once.</summary>
public sealed class FxPSound : FxPToolMain
{
    public uint SoundID;                                   // row of the table of sounds
    double mHeard = -1;

    /// <summary>An effect that appears begins its tools more than once; it is heard once.</summary>
    public override void PlayFx(OneShot shot)
    {
        base.PlayFx(shot);
        if (mHeard >= 0 && App.Clock.RealNow - mHeard < 0.05) return;
        mHeard = App.Clock.RealNow;
        SoundSystem.Instance.PlaySFXSoundByTableID(SoundID);
    }
}
