using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Stands on the build zone's template: shows how large the new room would be, and on which side.</summary>
public sealed class EngineBuildZoneMono : Holder, IFrame
{
    public Node Sprite1Grid = null!, Sprite2Grid = null!, Sprite3Grid = null!;
    const float cBreath = 1.6f;                            // seconds
    Scenery? mShown;

    /// <summary>It breathes: here something can happen.</summary>
    public void OnFrame()
    {
        if (mShown == null) return;
        float light = Node.Get<WidgetReference>()?.RefSceneObject is { IsPointed: true } ? 1.6f : 1.1f;
        mShown.Tint.W = light + 0.35f * MathF.Sin((float)(App.Clock.Now % cBreath) / cBreath * MathF.Tau);
    }

    /// <param name="colNum">columns; below 0 the room goes to the left</param>
    /// <param name="target">takes touches on what is shown</param>
    public void ShowTipByColNum(int colNum, WidgetReference? target)
    {
        HideTip();
        if (Math.Abs(colNum) is not (>= 1 and <= 3 and var count)) return;
        var tip = count == 1 ? Sprite1Grid : count == 2 ? Sprite2Grid : Sprite3Grid;
        float width = ConstructionGrid.s_cellWidth * count, x = (width - ConstructionGrid.s_cellWidth) / 2 * Math.Sign(colNum);
        tip.LocalPosition = new(x, 0, 0);
        tip.Active = true;
        mShown = tip.Get<Scenery>();
        var corner = Node.Position + new Vector3(x - width / 2, 0, 0);
        target?.FitSprite(corner, corner + new Vector3(width, ConstructionGrid.s_cellHeight, 0));
    }
    public void HideTip()
    {
        Sprite1Grid.Active = Sprite2Grid.Active = Sprite3Grid.Active = false;
        mShown = null;
    }
}
