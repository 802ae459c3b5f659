using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>A region as a picture: its places, and the road between them.</summary>
public sealed class UIExploreMapSystem : UISystemBase<UIExploreMapCtrl>
{
    public static UIExploreMapSystem Instance => App.Current.Single<UIExploreMapSystem>();

    const float cStep = 22;                                // between two dots of a road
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
        SetUITexBySys(mUICtrl.TexMap, EUITexType.FightSceneIcon, world.MapIcon);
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
        item.EvtExploreMapItem.Node.LocalScale = new(finished ? 0.7f : 1);
        item.TweenNext.Switch(open);
        if (map != null) item.EvtExploreMapItem.Click = _ => { if (open) UIFighterSelectSystem.Instance.OpenUIByMap(map); else UIExploreWorldSystem.TellWhyNot(map); };
    }

    /// <summary>From the place before, in dots; none lies on a name, where it would read like a full stop.</summary>
    void _InitRoad(UIExploreMapItem item)
    {
        var map = TableHelper.GetMapDataRecord(item.MapID);
        bool isOpen = map != null && MainDataManager.Instance.IsWon(map.OpenCondition);
        var before = Array.Find(mUICtrl.WidgetMapArr, other => other.MapID == map?.OpenCondition);
        int dots = before == null ? 0 : Math.Min(item.SpriteRoad.Length, (int)(Vector2.Distance(item.Place, before.Place) / cStep));
        for (int i = 0; i < item.SpriteRoad.Length; i++)
        {
            var dot = item.SpriteRoad[i];
            dot.Node.Active = i < dots;
            if (i >= dots) continue;
            var at = Vector2.Lerp(item.Place, before!.Place, (i + 1f) / (dots + 1));
            dot.Node.Active = !Array.Exists(mUICtrl.WidgetMapArr, other => other.Node.Active && other.IsNameAt(at));
            (dot.X, dot.Y) = (at.X - item.Place.X, at.Y - item.Place.Y);
            dot.Node.Children[0].Active = isOpen;                        // a closed road is dark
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

/// <summary>A place on the picture of a region, with the road that leads to it.</summary>
public sealed class UIExploreMapItem : CBaseUICtrl
{
    public Button EvtExploreMapItem = null!;
    public Box SpriteState = null!;
    public Node SpriteFinished = null!;
    public Text LabelName = null!, LabelLevel = null!;
    public Tween TweenNext = null!;
    public Box[] SpriteRoad = [];
    public uint MapID;                                     // the template says which place it is

    public Vector2 Place => Node.Get<Box>()!.Area.At(new(0.5f));
    /// <summary>The name below the place, and the level below the name.</summary>
    public bool IsNameAt(Vector2 point) => point - Place is var way && Math.Abs(way.X) < LabelName.Block.Width / 2 + 8 && way.Y is > 36 and < 84;
}
