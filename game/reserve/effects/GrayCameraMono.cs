using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Takes the colours out of the picture and brings them back, softly.</summary>
public class GrayCameraMono : Component, IFrame
{
    public float LerpSpeed = 1;                            // whole ways a second
    PostAdjustColor CCC = null!;                           // its own: the camera's other one belongs to the screens
    float grayScaleAmount, _fromamount, _toamount, _curtime = 1;

    /// <summary>1 is full colour, 0 is grey; other values are ignored.</summary>
    public float CurGaryScale
    {
        get => grayScaleAmount;
        set { if (value is >= 0 and <= 1) CCC.saturation = grayScaleAmount = value; }
    }

    protected override void OnCreate()
    {
        CCC = Node.Add<PostAdjustColor>(adjust => (adjust.shader, adjust.Pause) = (App.Assets.Need<Material>("adjust"), 1));
        CurGaryScale = 1;
        CCC.Enabled = false;
    }

    public void TurnToGray() => _Turn(0);
    public void TurnToTrueColor() => _Turn(1);
    void _Turn(float to)
    {
        if (grayScaleAmount == to) return;
        CCC.Enabled = true;
        (_fromamount, _toamount, _curtime) = (grayScaleAmount, to, 0);
    }

    public void OnFrame()
    {
        if (_curtime < 1)
        {
            _curtime = Math.Min(1, _curtime + App.Clock.Step * LerpSpeed);
            CurGaryScale = _fromamount + (_toamount - _fromamount) * _curtime;
        }
        if (_curtime == 1 && grayScaleAmount == 1) CCC.Enabled = false;
    }
}
