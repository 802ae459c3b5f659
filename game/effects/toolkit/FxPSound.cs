namespace Orvelund.Game;

/// <summary>Sounds at the moment of its shot: what is seen and heard comes at once.</summary>
public sealed class FxPSound : FxPToolMain
{
    public uint SoundID;                                   // row of the table of sounds

    public override void PlayFx(OneShot shot)
    {
        base.PlayFx(shot);
        SoundSystem.Instance.PlaySFXSoundByTableID(SoundID);
    }
}
