using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Carries somebody from the crew to a place in the team.</summary>
public sealed class UIFighterHeroDragDropItem : HeadDragItem
{
    static bool IsGuided => NewGuideSystem.Instance.PropIsInGuideScene;
    public override bool CanDrag() => !IsGuided || NewGuideSystem.Instance.IsCanDragDweller(RoleID);

    public override void OnCopy(Node copy)
    {
        base.OnCopy(copy);
        var head = copy.Get<UIFighterHeroHeadItem>()!;
        head.SliderHeroLife.Node.Active = head.LabelHeroName.Node.Active = head.LabelHeroPlace.Node.Active = head.TexHeroQuality.Node.Active = false;
    }

    public override void OnDrop(Node? target)
    {
        if (target?.Get<UIFighterHeroHeadItem>() is not { ItemIndex: > 0, IsLocked: false } place) return;
        if (IsGuided && !NewGuideSystem.Instance.IsCanReleaseDweller((uint)place.ItemIndex)) return;
        UIFighterSelectSystem.Instance.OnDragRoomHeroItem(RoleID, place.Dweller, (uint)place.ItemIndex);
    }
}
