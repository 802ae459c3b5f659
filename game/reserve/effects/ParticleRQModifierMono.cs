using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Moves all that it carries before or behind others in the order of drawing: 2000 is what solid things have, 3000 the rest.</summary>
public sealed class ParticleRQModifierMono : Component, IFrame
{
    public bool ResetRenderQueue;                          // falls again when it is done
    public int ParticleRenderQueue = Material.Blended;
    List<IPainted> _renderers = [];
    List<Paper> _papers = [];                              // all papers share one material, so each knows its own place

    protected override void OnCreate() => (_renderers, _papers) = (Node.All<IPainted>(), Node.All<Paper>());

    public void OnFrame()
    {
        if (!ResetRenderQueue || _renderers.Count + _papers.Count == 0) return;
        ResetRenderQueue = false;
        foreach (var painted in _renderers) foreach (var material in painted.Materials) material.Queue = ParticleRenderQueue;
        foreach (var paper in _papers) paper.Queue = ParticleRenderQueue;
    }
}
