using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Sees what lies around it, and so opens the fog. At the height of the eyes: who stands in a wall sees nothing.</summary>
public sealed class FogOfWarExplorer : Component, IFrame, IGuides
{
    public float radius;                                   // units

    Vector3 m_OriginPosition;                              // where it was seen last
    FOWMapPos m_FowMapPos;
    FOWFieldData m_FieldData = null!;
    bool m_IsInitialized;

    protected override void OnStart() => m_FieldData = new(Node.Position, radius);

    /// <summary>Tells the fog only when it comes into another cell.</summary>
    public void OnFrame()
    {
        var position = Node.Position;
        if (radius <= 0 || position == m_OriginPosition && m_IsInitialized) return;
        m_OriginPosition = position;
        var cell = FogOfWarEffect.WorldPositionToFOW(position);
        if (cell == m_FowMapPos && m_IsInitialized) return;
        (m_FowMapPos, m_IsInitialized) = (cell, true);
        (m_FieldData.position, m_FieldData.radius) = (position, radius);
        FogOfWarEffect.UpdateFOWFieldData(m_FieldData);
    }
    protected override void OnDestroy() { if (m_FieldData != null) FogOfWarEffect.ReleaseFOWFieldData(m_FieldData); }

    public void DrawGuides(Lines lines) => lines.AddSphere(Node.Position, radius, FOWUtils.Blue);
}
