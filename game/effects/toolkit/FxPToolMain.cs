using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A tool of an effect: works in shots. Each play of the effect plays every shot once.</summary>
public abstract class FxPToolMain : Component, ILate
{
    public float PlaybackSpeed = 1;
    public readonly List<OneShot> FxShots = [];            // those on the same node
    public bool isPlaying { get; protected set; }

    /// <summary>The camera that shows the scene.</summary>
    public Camera? PropMainCamera { get => CameraOf(App); set => App.Single<Eye>().Camera = value; }
    public static Camera? CameraOf(App app)
    {
        var eye = app.Single<Eye>();
        return eye.Camera.Alive() ? eye.Camera : eye.Camera = app.Scene.Find<Camera>() ?? app.Keep.Find<Camera>();
    }
    sealed class Eye { public Camera? Camera; }

    /// <summary>From where sounds and tremors are measured: the camera that shows the scene, unless another node is set.</summary>
    public static Node? Listener
    {
        get => App.Current.Single<Ear>() is { Node: { } node } && node.Alive() ? node : CameraOf(App.Current)?.Node;
        set => App.Current.Single<Ear>().Node = value;
    }
    sealed class Ear { public Node? Node; }

    protected override void OnCreate() { foreach (var component in Node.Components) if (component is OneShot shot) FxShots.Add(shot); }
    protected override void OnStart() { if (mBegan < 0) Play(); }
    protected override void OnHide() => Stop();

    /// <summary>Seconds of this frame, as long as they are for the tool.</summary>
    public float PropDeltatime => App.Clock.Step * PlaybackSpeed;

    long mBegan = -1;                                      // the frame of the last play
    /// <summary>Plays the effect from its beginning, once a frame at most: its root calls this when it appears, and so does the code that shows it.</summary>
    public void Play()
    {
        if (mBegan == App.Clock.Frame) return;
        mBegan = App.Clock.Frame;
        Run(_Playshots());
    }
    IEnumerator<Wait> _Playshots()
    {
        yield return default;                              // an effect that was just loaded appears, rests and begins, all before anybody sees it
        foreach (var shot in FxShots)
        {
            Run(_SetPlay(shot));
            if (shot.UseCustom1 || shot.UseCustom2) Run(_SetCustom(shot));
        }
    }
    public void Stop() { mBegan = -1; StopRoutines(); StopFx(); }

    public virtual void PlayFx(OneShot shot) => isPlaying = true;
    public virtual void StopFx() => isPlaying = false;
    public virtual void CustomAnimation1(Vector4 value) { }
    public virtual void CustomAnimation2(Vector4 value) { }
    public virtual void OnLate() { }

    // Both measure a shot from 0, when the effect plays, to 1, when the shot is over.
    IEnumerator<Wait> _SetPlay(OneShot shot)
    {
        float rate = 1 / (shot.Delay + shot.Lasttime), timer = 0;
        for (bool started = false; ;)
        {
            timer += PropDeltatime * rate;
            if (timer > rate * shot.Delay)
            {
                if (!started) { started = true; PlayFx(shot); }
                else if (timer > 1) { StopFx(); yield break; }
            }
            yield return Wait.EndOfFrame;
        }
    }

    IEnumerator<Wait> _SetCustom(OneShot shot)
    {
        float rate = 1 / (shot.Delay + shot.Lasttime), timer = 0, chance = App.Single<EffectDice>().Next();
        while (true)
        {
            timer += PropDeltatime * rate;
            if (timer > rate * shot.Delay)
            {
                if (shot.UseCustom1) CustomAnimation1(shot.custom1.Value(timer, chance));
                if (shot.UseCustom2) CustomAnimation2(shot.custom2.Value(timer, chance));
                if (timer > 1) yield break;
            }
            yield return Wait.EndOfFrame;
        }
    }
}
