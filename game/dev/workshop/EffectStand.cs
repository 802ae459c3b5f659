/*
 * Shows the effects of the table one at a time below a player's node, while a second camera
 * photographs them into a square target that the panel displays. OnStart wires the widgets and
 * asks for one effect. Each choice in the list goes through _Show, whose load ends in a callback
 * that swaps the old copy for the new one. mWanted joins request and callback, so that a late copy
 * can't replace a newer choice.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Every effect of the game, to be looked at closely and photographed.</summary>
public sealed class EffectStand : Stand
{
    const int cPhotoSize = 512, cBackstage = 7;            // a layer that the photographer doesn't see

    public FXPToolMono Player = null!;
    public Camera Photographer = null!;
    EffectStandCtrl mCtrl = null!;
    string mWanted = "";

    protected override void OnStart()
    {
        mCtrl = Widgets.Get<EffectStandCtrl>()!;
        mCtrl.Photo.Image = Photographer.Node.Get<rendertttt>()!.target = Photographer.Target = new Target(cPhotoSize, cPhotoSize);
        foreach (var painted in Node.All<IPainted>()) ((Component)painted).Node.Layer = cBackstage;
        mCtrl.BtnPlay.Click = _ => Player.Play();
        mCtrl.BtnStep.Click = _ => Player.Step();
        var effects = TableManager.sTableAllEffect.AllEffectRecord;
        mCtrl.Effects.Show(effects.Select(effect => $"{effect.EffectID}"), i => _Show(effects[i].EffectResName));
        // The mark in the list and the effect shown are set separately, so both must name the same
        // row.
        mCtrl.Effects.Mark(1);
        _Show(effects[1].EffectResName);
    }

    void _Show(string effect)
    {
        mWanted = effect;
        ResourceSystem.Instance.LoadEffectAndInstantiate(effect, copy =>
        {
            // If A is chosen and then B, A's copy arrives while mWanted is B, and is destroyed
            // here instead of being hung below the player.
            if (Destroyed || effect != mWanted) { copy?.Destroy(); return; }
            Player.Node.Clear();
            copy?.SetParent(Player.Node);
            Player.Play();
        });
    }

    public override void OnFrame() => mCtrl.LabelTime.Words = $"{Player.PropTimer:0.00}";
}

public sealed class EffectStandCtrl : Holder
{
    public Button BtnPlay = null!, BtnStep = null!;
    public ChoiceList Effects = null!;
    public Pane Photo = null!;
    public Text LabelTime = null!;
}
