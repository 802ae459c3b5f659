/*
 * Moves its own box in each late frame until its edge meets that of the neighbour, which is looked
 * up by name under the same parent, plus the blank that is set; if either box is missing, nothing
 * moves.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

public enum EAutoPosType { AutoPos_Up, AutoPos_Down, AutoPos_Left, AutoPos_Right }

/// <summary>Keeps its box beside a neighbour, whatever size the two have.</summary>
public sealed class UIAutoPosUtil : Component, ILate
{
    public string SrcPosWiget = "";                        // the neighbour's name
    public EAutoPosType AutoPosType = EAutoPosType.AutoPos_Right;
    public float HorBlankPixelNum, VerBlankPixelNum;       // farther right and up

    protected override void OnStart() { if (Node.Get<Box>() == null) LoggerHelper.Info("自己的UIWiget没有！"); }

    public void OnLate()
    {
        if (Node.Get<Box>() is not { } own || Node.Parent?.Child(SrcPosWiget)?.Get<Box>() is not { } source) return;
        var (at, to) = (own.Area, source.Area);
        // Half the sum of both sizes parts the centres when the edges touch: widths 100 and 60
        // give 80.
        var away = (at.Size + to.Size) / 2 * AutoPosType switch
        {
            EAutoPosType.AutoPos_Up => new Vector2(0, 1),
            EAutoPosType.AutoPos_Down => new(0, -1),
            EAutoPosType.AutoPos_Left => new(-1, 0),
            _ => new(1, 0)
        };
        var way = to.At(new(0.5f)) - at.At(new(0.5f));
        // Area counts y downwards and Local upwards, hence the changed signs; a step of zero is
        // not written.
        if (way + new Vector2(away.X + HorBlankPixelNum, -away.Y - VerBlankPixelNum) is var by && by != default) own.Local += new Vector2(by.X, -by.Y);
    }
}
