using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

public enum FogMaskType { AccurateFOV, BasicFOV, Circular }

/// <summary>
/// Hides what nobody has seen yet. It stands beside the camera of a scene; <see cref="FogOfWarExplorer"/> on whoever opens the fog,
/// <see cref="FogOfWarStalker"/> on whoever hides in it. Everything inside counts in the plane of the map: x across, z along, y towards the viewer.
/// </summary>
public sealed class FogOfWarEffect : Component, IEffect, IFrame, IGuides
{
    const float kDispearSpeed = 3, kRefreshTextureSpeed = 4;             // a second

    public FogMaskType m_FogMaskType = FogMaskType.Circular;
    public Color m_FogColor = new(0, 0, 0);
    public float m_XSize, m_ZSize;                         // units
    public int m_TexWidth, m_TexHeight;                    // cells
    public Vector3 m_CenterPosition;                       // in the world
    public float m_HeightRange;                            // walls count that stand less than this above the middle
    public float m_BlurOffset;
    public int m_BlurInteration;
    public Material? effectShader, blurShader, minimapRenderShader;
    public bool Upright;                                   // covers x and y of the world, as the maps of a ship that is cut open; else x and z

    FOWMap? m_Map;
    FOWRenderer? m_Renderer;
    Camera m_Camera = null!;
    bool m_IsInitialized, m_GenerateMinimapMask;
    float m_MixTime, m_RefreshTime;                        // from 0 to 1
    float m_DeltaX, m_DeltaZ, m_InvDeltaX, m_InvDeltaZ;
    Vector3 m_BeginPos;
    List<FOWFieldData>? m_FieldDatas;
    bool m_IsFieldDatasUpdated;                            // the next picture of the fog is being worked out

    sealed class Shared { public FogOfWarEffect? Effect; }
    /// <summary>The one of the scene; nothing in scenes without fog.</summary>
    public static FogOfWarEffect? instance
    {
        get => App.Current.Single<Shared>().Effect;
        private set => App.Current.Single<Shared>().Effect = value;
    }
    static FogOfWarEffect? _Ready => instance is { m_IsInitialized: true } effect ? effect : null;

    public FogMaskType fogMaskType => m_FogMaskType;
    public Color fogColor => m_FogColor;
    public float xSize => m_XSize;
    public float zSize => m_ZSize;
    public int texWidth => m_TexWidth;
    public int texHeight => m_TexHeight;
    public Vector3 centerPosition => m_CenterPosition;
    public float heightRange => m_HeightRange;
    public Texture? fowMaskTexture => m_Map?.GetFOWTexture();
    public Texture? minimapMask => m_GenerateMinimapMask ? m_Renderer?.GetMimiMapMask() : null;

    // ---- for whoever wants to know; without fog everything is visible
    public static FOWMapPos WorldPositionToFOW(Vector3 position)
    {
        if (_Ready is not { } fog) return default;
        var way = fog.ToFog(position) - fog.m_BeginPos;
        return new((int)MathF.Floor(way.X * fog.m_InvDeltaX), (int)MathF.Floor(way.Z * fog.m_InvDeltaZ));
    }
    public static Vector2 WorldPositionTo2DLocal(Vector3 position)
    {
        if (_Ready is not { } fog) return default;
        var way = fog.ToFog(position) - fog.m_BeginPos;
        return new(way.X / fog.m_XSize, way.Z / fog.m_ZSize);
    }
    public static bool IsVisibleInMap(Vector3 position) =>
        _Ready is not { } fog || WorldPositionToFOW(position) is var cell && fog.m_Map!.IsVisibleInMap(cell.x, cell.y);

    /// <summary>Tells the fog that somebody begins to see, or sees from another cell.</summary>
    public static void UpdateFOWFieldData(FOWFieldData data)
    {
        if (_Ready is not { } fog) return;
        fog.m_FieldDatas ??= [];
        if (!fog.m_FieldDatas.Contains(data)) fog.m_FieldDatas.Add(data);
        fog.RefreshFOWFieldDataForce();
    }
    public static void ReleaseFOWFieldData(FOWFieldData data) => _Ready?.m_FieldDatas?.Remove(data);

    /// <summary>Works the fog out anew, unless that is under way. Without anybody who sees there is nothing to work out yet.</summary>
    public void RefreshFOWFieldDataForce()
    {
        if (m_IsFieldDatasUpdated || m_FieldDatas == null) return;
        m_Map!.SetVisible(m_FieldDatas.ConvertAll(sight => new FOWFieldData(ToFog(sight.position), sight.radius)));
        m_IsFieldDatasUpdated = true;
    }

    /// <summary>Leads from the world to the plane of the map.</summary>
    internal Vector3 ToFog(Vector3 world) => Upright ? new(world.X, -world.Z, world.Y) : world;
    Vector3 _ToWorld(Vector3 fog) => Upright ? new(fog.X, fog.Z, -fog.Y) : fog;

    // ---- its life
    protected override void OnCreate()
    {
        instance = this;
        InitFogOfWar();
    }
    /// <summary>Begins anew with the settings and the rooms of now. What cannot begin leaves the picture as it is.</summary>
    public void InitFogOfWar()
    {
        _Release();
        Enabled = m_IsInitialized = Init();
    }

    bool Init()
    {
        if (m_XSize <= 0 || m_ZSize <= 0 || m_TexWidth < 1 || m_TexHeight < 1 || effectShader == null || Node.Get<Camera>() is not { } camera) return false;
        m_Camera = camera;
        (m_DeltaX, m_DeltaZ, m_InvDeltaX, m_InvDeltaZ) = (m_XSize / m_TexWidth, m_ZSize / m_TexHeight, m_TexWidth / m_XSize, m_TexHeight / m_ZSize);
        m_BeginPos = ToFog(m_CenterPosition) - new Vector3(m_XSize, 0, m_ZSize) * 0.5f;
        m_Renderer = new(effectShader, blurShader, minimapRenderShader, m_CenterPosition, m_XSize, m_ZSize,
            m_FogColor, m_BlurOffset, m_BlurInteration, Upright);
        m_Map = new(m_FogMaskType, m_BeginPos, m_XSize, m_ZSize, m_TexWidth, m_TexHeight);
        var own = Node.Get<IFOWMapData>();
        m_Map.SetMapData(own ?? new FOWMapData(m_TexWidth, m_TexHeight));
        if (own == null) m_Map.GenerateMapData(m_HeightRange, FOWUtils.GetWalls(App.Scene, ToFog));
        m_GenerateMinimapMask = minimapRenderShader != null;
        (m_MixTime, m_RefreshTime, m_IsFieldDatasUpdated) = (0, 0, false);
        return true;
    }

    /// <summary>A new picture of the fog fades in, rests for a moment, and gives way to the next one.</summary>
    public void OnFrame()
    {
        if (m_MixTime < 1) m_Renderer!.SetFogFade(m_MixTime += App.Clock.Step * kDispearSpeed);
        else if (m_RefreshTime < 1) m_RefreshTime += App.Clock.Step * kRefreshTextureSpeed;
        else
        {
            m_RefreshTime = 0;
            if (m_Map!.RefreshFOWTexture())
            {
                m_Renderer!.SetFogFade(0);
                (m_IsFieldDatasUpdated, m_MixTime) = (false, 0);
            }
            RefreshFOWFieldDataForce();
        }
    }

    public void Apply(Picture picture, Texture from, Target? to, bool fresh) => m_Renderer!.RenderFogOfWar(picture, m_Camera, m_Map!.GetFOWTexture(), from, to);

    void _Release()
    {
        m_Renderer?.Release();
        m_Map?.Release();
        (m_Renderer, m_Map) = (null, null);
    }
    protected override void OnDestroy()
    {
        _Release();
        (m_FieldDatas, m_IsInitialized) = (null, false);
        if (instance == this) instance = null;
    }

    public void DrawGuides(Lines lines) => FOWUtils.DrawFogOfWarGizmos(lines, _ToWorld, m_BeginPos, m_XSize, m_ZSize, m_TexWidth, m_TexHeight, m_HeightRange);
}
