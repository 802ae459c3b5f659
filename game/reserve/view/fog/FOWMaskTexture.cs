using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What has been seen, cell by cell. Red: some time before; green: now; blue: in the picture before this one.</summary>
public sealed class FOWMaskTexture(int width, int height)
{
    enum UpdateMark { None, Changed, EndUpdate }

    Texture? m_MaskTexture;
    byte[] m_MaskCache = new byte[width * height];         // 1: seen by the work that is going on
    byte[] m_ColorBuffer = new byte[width * height * 4];
    UpdateMark m_UpdateMark;

    public Texture? texture => m_MaskTexture;

    public void SetAsVisible(int x, int y)
    {
        m_MaskCache[y * width + x] = 1;
        m_UpdateMark = UpdateMark.Changed;
    }

    /// <summary>Everybody has looked: what was new becomes old, also when nobody sees anything any more.</summary>
    public void MarkAsUpdated()
    {
        if (m_UpdateMark == UpdateMark.None) m_UpdateMark = UpdateMark.EndUpdate;
        for (int i = 0; i < m_MaskCache.Length; i++)
        {
            var cell = m_ColorBuffer.AsSpan(i * 4, 4);
            if ((cell[1] | cell[2]) != 0) m_UpdateMark = UpdateMark.Changed;
            (cell[0], cell[1], cell[2]) = ((byte)(cell[0] | cell[1]), (byte)(m_MaskCache[i] * 255), cell[1]);
            m_MaskCache[i] = 0;
        }
    }

    /// <returns>whether somebody has looked since the last time</returns>
    public bool RefreshTexture()
    {
        if (m_UpdateMark != UpdateMark.Changed) return m_UpdateMark == UpdateMark.EndUpdate;
        m_MaskTexture ??= new(width, height);
        m_ColorBuffer.CopyTo(m_MaskTexture.Pixels, 0);
        m_MaskTexture.Change(0, height);
        m_UpdateMark = UpdateMark.None;
        return true;
    }

    public bool IsVisible(int x, int y) => x >= 0 && x < width && y >= 0 && y < height && m_ColorBuffer[(y * width + x) * 4 + 1] > 127;

    public void Release() => (m_MaskTexture, m_MaskCache, m_ColorBuffer) = (null, [], []);
}
