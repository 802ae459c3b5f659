/*
 * Plays the Paper cut-outs beneath its node as one effect. OnCreate gathers them and sets the
 * angle, BeginEffect starts them, and FinishEffect stops those gathered last.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>An effect of paper cut-outs.</summary>
public sealed class ParticleSystemInstance : EffectInstance
{
    public Node? _dizzyTran;                               // begins at the offset
    public float _sizeScale = 1, _angle;                   // the angle in radians once it has been set
    public Vector3 _offset;
    List<Paper> _particles = [];

    protected override void OnCreate()
    {
        (_particles, _dizzyTran) = (Node.All<Paper>(), _dizzyTran ?? Node.Below("DizzyTran"));
        // Goes through the setter so that the preset degrees become radians: 90 is then about
        // 1.571.
        SetAngle(_angle, _offset, false);
    }
    public override void SetAngle(float angle, Vector3 offset, bool isBoss) => (_offset, _angle) = (offset, angle * Space.Degree);
    public void SetSize(float scale) => _sizeScale = scale;

    public override void BeginEffect()
    {
        if (_dizzyTran.Alive()) _dizzyTran.LocalPosition = _offset;
        // Comes before the guard, so a call during play renews the list that FinishEffect stops
        // but restarts nothing.
        _particles = Node.All<Paper>();
        if (effectStarted) return;
        effectStarted = true;
        foreach (var paper in _particles) { paper.Wipe(); paper.Play(); }
    }
    public override void FinishEffect(bool force)
    {
        effectStarted = false;
        foreach (var paper in _particles) paper.Stop();
    }
}
