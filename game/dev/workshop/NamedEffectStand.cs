/*
 * Plays the effects of an EffectManager by their ids, at set places or where the ground is
 * clicked. OnStart copies the ids into mIds, whose order the list shares, so that an index from
 * the list finds its id in _Play. OnFrame shows how many effects are living and how many idle.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The <see cref="EffectManager"/>: a click plays an effect where it was, and those that have ended are used again.</summary>
public sealed class NamedEffectStand : Stand
{
    const float cDepth = 1;                                // behind the edge of the stage
    public EffectManager Manager = null!;
    NamedEffectCtrl mCtrl = null!;
    string[] mIds = [];

    protected override void OnStart()
    {
        mCtrl = Widgets.Get<NamedEffectCtrl>()!;
        mIds = [.. Manager.Ids];
        // The places are 1.6 apart: index 0 lies at -2.4 and index 3 at 2.4, so four effects are
        // centred on 0.
        mCtrl.Effects.Show(mIds, i => _Play(i, new(i * 1.6f - 2.4f, 1, cDepth)));
        mCtrl.Effects.Mark(0);
        mCtrl.Ground.Click = _ =>
        {
            var view = CameraSystem.Instance.PropMainCam.View;
            // The depth is counted from the eye, so that the effect lands in the plane z = cDepth.
            _Play(mCtrl.Effects.Chosen, view.ToWorld(App.Input.Pointer, cDepth - view.Eye.Z));
        };
        for (int i = 0; i < mIds.Length; i++) _Play(i, new(i * 1.6f - 2.4f, 1, cDepth));
    }
    void _Play(int effect, Vector3 at) => Manager.PlayEffect(mIds[effect], at, Quaternion.Identity, Vector3.One, null);

    public override void OnFrame() => mCtrl.LabelCount.Words = $"{Manager.Count.Living} / {Manager.Count.Idle}";
}

public sealed class NamedEffectCtrl : Holder
{
    public Button Ground = null!;
    public ChoiceList Effects = null!;
    public Text LabelCount = null!;
}
