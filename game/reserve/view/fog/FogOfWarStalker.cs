using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What hangs below it is there only where somebody sees it.</summary>
public sealed class FogOfWarStalker : Component, IFrame
{
    const float cPause = 0.3f;                             // seconds between two looks
    float m_RequestTime;
    bool m_Visible = true;

    public void OnFrame()
    {
        if ((m_RequestTime += App.Clock.Step) <= cPause) return;
        m_RequestTime = 0;
        SetVisible(FogOfWarEffect.IsVisibleInMap(Node.Position));
    }

    public void SetVisible(bool visible)
    {
        if (visible == m_Visible) return;
        m_Visible = visible;
        foreach (var child in Node.Children) child.Active = visible;
    }
}
