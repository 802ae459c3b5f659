using Orvelund.Engine;

namespace Orvelund.Game;

public enum FxState { FS_None, FS_Playing, FS_Stoped, FS_Finshed }

/// <summary>Root of every effect: plays, stops and finishes all that its template holds.</summary>
public class FxPMain : Component
{
    public FxState State = FxState.FS_Finshed;
    public Action? FxFinishEvt;
    public float PropPlaybackSpeed { get; set; } = 1;

    public void Play() { }
    public void Stop() { }
    public void FinishStrong() { }
    public void GetComps() { }
}
