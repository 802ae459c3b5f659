using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Holder of a small template that a screen copies many times: a row of a list, an item.</summary>
public abstract class CBaseUICtrl : Holder
{
    public void SetUITexBySys(Box tex, EUITexType type, string name, Action? finish = null) => UITextureManager.SetUITex(type, name, tex, finish);
}
