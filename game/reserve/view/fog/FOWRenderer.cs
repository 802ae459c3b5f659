/*
 * Draws the mask of seen cells as fog over a camera's picture and, where a mini-map material was
 * given, into a square mini-map mask. The constructor sets the values that stay fixed; each
 * RenderFogOfWar then renews the camera values, blurs the mask if blur is on, fills the mini-map
 * mask from the result and last lays the fog over the picture. SetFogFade writes to the same
 * materials between pictures. The targets are made on first use and held until Release.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Lays the fog over the picture of a camera: each pixel knows its place in the world, and the mask what has been seen there.</summary>
public sealed class FOWRenderer
{
    const int cMiniMapSize = 512;
    static readonly Texture cUnseen = new(1, 1);

    readonly Material m_EffectMaterial;
    readonly Material? m_BlurMaterial, m_MiniMapMaterial;
    readonly int m_BlurInteration;
    readonly Dictionary<Texture, Material> mBlurs = [];    // one for each picture that is blurred
    Target? mWhole, mHalf, mOtherHalf;
    Target? m_MiniMapMask;

    public Matrix4x4 m_WorldToProjector { get; }

    public FOWRenderer(Material effectShader, Material? blurShader, Material? minimapShader, Vector3 center, float xSize, float zSize,
        Color fogColor, float blurOffset, int blurInteration, bool upright)
    {
        var color = new Vector4(fogColor.R, fogColor.G, fogColor.B, fogColor.A) / 255;
        // Maps a world point to 0..1 across the fog, in row-vector order with the shift in the
        // last row. With xSize 40 and center.X 10, x = -10 gives -0.25 + 0.25 = 0 and x = 30 gives
        // 1. The second coordinate comes from world y when upright, else from z.
        m_WorldToProjector = new(1 / xSize, 0, 0, 0, 0, upright ? 1 / zSize : 0, 0, 0, 0, upright ? 0 : 1 / zSize, 0, 0,
            0.5f - center.X / xSize, 0.5f - (upright ? center.Y : center.Z) / zSize, 0, 1);
        m_EffectMaterial = effectShader.Copy(null);
        (m_EffectMaterial.Values["_BlurOffset"], m_EffectMaterial.Values["_FogColor"]) = (new(blurOffset), color);
        m_EffectMaterial.Matrices["internal_WorldToProjector"] = m_WorldToProjector;
        if (blurOffset > 0 && blurInteration > 0 && blurShader != null)
        {
            m_BlurMaterial = blurShader.Copy(null);
            m_BlurMaterial.Values["_Offset"] = new(blurOffset);
        }
        if (minimapShader != null)
        {
            m_MiniMapMaterial = minimapShader.Copy(null);
            m_MiniMapMaterial.Values["_FogColor"] = color;
        }
        m_BlurInteration = blurInteration;
    }

    public void RenderFogOfWar(Picture picture, Camera camera, Texture? fog, Texture from, Target? to)
    {
        var view = camera.View;
        // Near divided by the projection's diagonal gives half the height and half the width of
        // the near plane: near 1 and M22 2 give 0.5. Near must not be 0, since the scale below
        // divides by it.
        float near = camera.Near, far = camera.Far, top = near / view.Projection.M22, side = near / view.Projection.M11;
        var (right, up, ahead) = (_Axis(view.Camera.M11, view.Camera.M12, view.Camera.M13) * side,
            _Axis(view.Camera.M21, view.Camera.M22, view.Camera.M23) * top, _Axis(view.Camera.M31, view.Camera.M32, view.Camera.M33) * near);
        var (tl, tr, br, bl) = (ahead - right + up, ahead + right + up, ahead + right - up, ahead - right - up);
        // Stretches the corners from the near plane to the far one: with near 1 and far 100, a
        // half height of 0.5 becomes 50. The rows run top left, top right, bottom right, bottom
        // left.
        float scale = far / near;
        m_EffectMaterial.Matrices["_FrustumCorners"] = new(tl.X * scale, tl.Y * scale, tl.Z * scale, 0, tr.X * scale, tr.Y * scale, tr.Z * scale, 0,
            br.X * scale, br.Y * scale, br.Z * scale, 0, bl.X * scale, bl.Y * scale, bl.Z * scale, 0);
        m_EffectMaterial.Values["Eye"] = new(view.Eye, 0);
        m_EffectMaterial.Values["Sight"] = new(near, far, 0, 0);
        m_EffectMaterial.Textures["_CameraDepthTexture"] = camera.Depth;

        if (m_BlurMaterial != null && fog != null) fog = _Blur(picture, fog);
        if (fog != null) JustRenderMiniMap(picture, fog);
        // The mask has no texture before its first refresh, so a texture of one pixel is bound
        // until then.
        m_EffectMaterial.Textures["_FogTex"] = fog ?? cUnseen;
        CustomGraphicsBlit(picture, from, to, m_EffectMaterial);
    }
    static Vector3 _Axis(float x, float y, float z) => Vector3.Normalize(new(x, y, z));

    /// <summary>Blurs the fog, once at full size, then at half of it.</summary>
    Target _Blur(Picture picture, Texture fog)
    {
        mWhole ??= new(fog.Width, fog.Height);
        mHalf ??= new(Math.Max(1, fog.Width / 2), Math.Max(1, fog.Height / 2));
        mOtherHalf ??= new(mHalf.Width, mHalf.Height);
        var last = _Blur(picture, fog, mWhole);
        // Runs once more than m_BlurInteration and swaps the two half-size targets, so that none
        // is read while it is being filled. With 2 the path is whole, half, other half, half.
        for (int i = 0; i <= m_BlurInteration; i++) last = _Blur(picture, last, last == mHalf ? mOtherHalf : mHalf);
        return last;
    }
    Target _Blur(Picture picture, Texture from, Target to)
    {
        if (!mBlurs.TryGetValue(from, out var material)) mBlurs[from] = material = m_BlurMaterial!.Copy(from);
        picture.Fill(to, material, Vector4.One);
        return to;
    }

    public void JustRenderMiniMap(Picture picture, Texture fog) { if (m_MiniMapMaterial != null) RenderToMiniMapMask(picture, fog); }
    /// <summary>
    /// Needs the mini-map material; JustRenderMiniMap checks for it first.
    /// </summary>
    public void RenderToMiniMapMask(Picture picture, Texture fog) =>
        CustomGraphicsBlit(picture, fog, m_MiniMapMask ??= new(cMiniMapSize, cMiniMapSize), m_MiniMapMaterial!);
    public Target? GetMimiMapMask() => m_MiniMapMask;

    /// <param name="fade">0 shows what was seen before, 1 what is seen now</param>
    public void SetFogFade(float fade)
    {
        m_EffectMaterial.Values["_MixValue"] = new(fade);
        // The mini-map gets the same value, so that it fades in step with the main picture.
        if (m_MiniMapMaterial != null) m_MiniMapMaterial.Values["_MixValue"] = new(fade);
    }

    /// <summary>The shader finds its corner of the sight by its corner of the picture.</summary>
    static void CustomGraphicsBlit(Picture picture, Texture from, Target? to, Material material)
    {
        material.Texture = from;
        picture.Fill(to, material, Vector4.One);
    }

    public void Release()
    {
        // These materials are keyed by the targets dropped below, so they have to go with them; a
        // later drawing makes both anew.
        mBlurs.Clear();
        (mWhole, mHalf, mOtherHalf, m_MiniMapMask) = (null, null, null, null);
    }
}
