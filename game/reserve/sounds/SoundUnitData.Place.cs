using Orvelund.Engine;

namespace Orvelund.Game;

// Sounds at a place. The ship's own are heard alike everywhere.
partial class SoundUnitData
{
    /// <param name="spatialBlend">from 0, as loud from afar, to 1</param>
    public void PlayUnit(Node? root, float delay, float maxDistance, float spatialBlend)
    {
        if (root == null) return;
        if (mAudio != null) (mAudio.Place, mAudio.Far, mAudio.Blend) = (root, maxDistance, spatialBlend);
        App.Current.Voices.Ear = FxPToolMain.Listener;
        PlayUnit(delay);
    }
    /// <summary>How it becomes quieter on its way.</summary>
    public void SetCollType(Rolloff type) => mAudio?.Rolloff = type;
}
