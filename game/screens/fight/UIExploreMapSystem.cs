using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>The chart of a region: its places, and the course between them.</summary>
public sealed class UIExploreMapSystem : UISystemBase<UIExploreMapCtrl>
{
    public static UIExploreMapSystem Instance => App.Current.Single<UIExploreMapSystem>();

    const float cStep = 19, cShore = 26;                   // between two dashes of a course; from the middle of a place to the first
    RecordMapWorld? mMapWorldRecord;

    public UIExploreMapSystem() : base("") => mIsNeedHideBG = mIsCoveringGoods = true;

    /// <summary>Every region may have a template of its own.</summary>
    public void OpenUIbyWorldId(uint worldId)
    {
        if (worldId == 0 || TableHelper.GetMapWorldRecord(worldId) is not { } world) return;
        CloseUI();                                         // another region may still be on its way
        mMapWorldRecord = world;
        UIObjName = world.MapResourceName;
        OpenUI();
    }

    protected override void _OnAllPreloadFinish()
    {
        var world = mMapWorldRecord!;
        mUICtrl.EvtCommonBackBtn.Click = _ => AnimCloseUI();
        mUICtrl.LabelMapName.Words = world.MapName;
        SetUITexBySys(mUICtrl.TexMap, EUITexType.FightSceneIcon, world.MapIcon + "_chart");
        var (trunk, branch) = (world.GetTrunkMaps(), world.GetBranchMaps());
        foreach (var item in mUICtrl.WidgetMapArr)
        {
            item.Node.Active = trunk.Contains(item.MapID) || branch.Contains(item.MapID);
            if (item.Node.Active) _InitMap(item, trunk.Contains(item.MapID));
        }
        foreach (var item in mUICtrl.WidgetMapArr) if (item.Node.Active) _InitRoad(item);
    }

    void _InitMap(UIExploreMapItem item, bool isTrunk)
    {
        var (player, map) = (MainDataManager.Instance, TableHelper.GetMapDataRecord(item.MapID));
        bool finished = player.IsWon(item.MapID), open = map != null && !finished && player.IsWon(map.OpenCondition);
        item.SpriteState.Picture = App.Current.Assets.Get<Sprite>((isTrunk ? "State_Trunk" : "State_Branch") + (open || finished ? "" : "Locked"));
        item.SpriteFinished.Active = finished;
        item.LabelName.Words = map?.MapName ?? "";
        item.LabelLevel.Node.Active = map != null && !finished;
        if (map != null) FightLevel.Show(item.LabelLevel, map);
        item.SpriteNext.Active = open;
        item.EvtExploreMapItem.Node.LocalScale = new(finished || !open ? 0.8f : 1);
        item.TweenNext.Switch(open);
        if (map == null) return;
        item.EvtDrawing.Click = item.EvtExploreMapItem.Click = _ =>
        {
            if (open) UIFighterSelectSystem.Instance.OpenUIByMap(map); else UIExploreWorldSystem.TellWhyNot(map);
        };
    }

    /// <summary>Draws the course from the place before, in dashes; none lies on a name or on what is drawn of a place.</summary>
    void _InitRoad(UIExploreMapItem item)
    {
        var map = TableHelper.GetMapDataRecord(item.MapID);
        bool isOpen = map != null && MainDataManager.Instance.IsWon(map.OpenCondition);
        var before = Array.Find(mUICtrl.WidgetMapArr, other => other.MapID == map?.OpenCondition);
        var (from, to) = (before?.Place ?? item.Place, item.Place);
        float length = Vector2.Distance(from, to);
        int dashes = Math.Clamp((int)((length - 2 * cShore) / cStep) + 1, 0, item.SpriteRoad.Length);
        var aside = (from + to) / 2 + new Vector2(to.Y - from.Y, from.X - to.X) * (2 * item.Bend / Math.Max(1, length));
        for (int i = 0; i < item.SpriteRoad.Length; i++)
        {
            var dash = item.SpriteRoad[i];
            dash.Node.Active = i < dashes;
            if (i >= dashes) continue;
            float part = (cShore + (length - 2 * cShore) * (i + 0.5f) / dashes) / length;
            var (first, second) = (Vector2.Lerp(from, aside, part), Vector2.Lerp(aside, to, part));
            var (at, way) = (Vector2.Lerp(first, second, part), second - first);
            dash.Node.Active = !Array.Exists(mUICtrl.WidgetMapArr, other => other.Node.Active && other.Covers(at));
            (dash.X, dash.Y) = (at.X - to.X, at.Y - to.Y);
            int turn = (int)MathF.Round(MathF.Atan2(way.Y, way.X) * 8 / MathF.PI) & 7;
            dash.Picture = App.Current.Assets.Get<Sprite>("dash_" + turn);
            dash.Color = isOpen ? new(228, 80, 60) : new(64, 84, 96);   // a closed course is dark
        }
    }

    public Button? GetFirstMap() => Shown?.WidgetMapArr.ElementAtOrDefault(0)?.EvtExploreMapItem;
}

public sealed class UIExploreMapCtrl : CBaseDlgCtrl
{
    public Button EvtCommonBackBtn = null!;
    public Text LabelMapName = null!;
    public Box TexMap = null!;
    public UIExploreMapItem[] WidgetMapArr = [];
}

/// <summary>A place on the chart of a region, with the course that leads to it.</summary>
public sealed class UIExploreMapItem : CBaseUICtrl
{
    public Button EvtExploreMapItem = null!, EvtDrawing = null!;         // the sign of the place, and what the chart shows above it
    public Box SpriteState = null!;
    public Node SpriteFinished = null!, SpriteNext = null!;
    public Text LabelName = null!, LabelLevel = null!;
    public Tween TweenNext = null!;
    public Box[] SpriteRoad = [];
    public uint MapID;                                     // the template says which place it is
    public float Bend;                                     // how far the course to it swings to the left

    public Vector2 Place => Node.Get<Box>()!.Area.At(new(0.5f));
    /// <summary>Whether a point lies on what belongs to the place: its name and level stand below, its drawing above.</summary>
    public bool Covers(Vector2 point)
    {
        var (aside, below) = (Math.Abs(point.X - Place.X), point.Y - Place.Y);
        return below is > 24 and < 66 && aside < LabelName.Block.Width / 2 + 8 || below is > -84 and < -20 && aside < 50;
    }
}
