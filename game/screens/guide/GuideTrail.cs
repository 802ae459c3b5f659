using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A hand that shows how somebody is carried: it presses, glides along a trail and lets go, again and again.</summary>
public sealed class GuideTrail : Box
{
    const float cPress = 0.7f, cGlide = 1.3f, cRest = 0.6f;              // seconds
    const float cStep = 26, cCrumb = 16, cHand = 60;                     // units
    static readonly Vector2 cFinger = new(0.38f, 0.1f);                  // its tip, as a part of the hand

    public Sprite Hand = null!, Crumb = null!;
    internal GuideSpot From = null!, To = null!;

    protected override void Paint(Canvas canvas, in Area area)
    {
        Vector2 from = From.Area.At(new(0.5f)), way = To.Area.At(new(0.5f)) - from;
        float time = (float)(App.Clock.RealNow % (cPress + cGlide + cRest)), at = Ease.Both.At(Math.Clamp((time - cPress) / cGlide, 0, 1));
        int crumbs = (int)(way.Length() / cStep);
        for (int i = 1; i < crumbs; i++)
        {
            var point = from + way * ((float)i / crumbs);
            canvas.Draw(Crumb, new(point.X - cCrumb / 2, point.Y - cCrumb / 2, cCrumb, cCrumb), Color.White);
        }
        // smaller while it holds on
        float size = cHand * (1 - 0.15f * Math.Clamp(time / 0.2f, 0, 1) + 0.15f * Math.Clamp((time - cPress - cGlide) / 0.2f, 0, 1));
        var hand = from + way * at - cFinger * size;
        canvas.Draw(Hand, new(hand.X, hand.Y, size, size), Color.White);
    }
}
