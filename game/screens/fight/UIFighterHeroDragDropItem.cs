/*
 * Turns a drop into a call of OnDragRoomHeroItem: 0 takes the dragged one out of the team, a
 * higher number puts him on that place. While the guide leads, it decides who may be dragged and
 * where he may be let go.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Carries somebody between the crew and the places in the team.</summary>
public sealed class UIFighterHeroDragDropItem : HeadDragItem
{
    static bool IsGuided => NewGuideSystem.Instance.PropIsInGuideScene;
    public override bool CanDrag() => !IsGuided || NewGuideSystem.Instance.IsCanDragDweller(RoleID);

    public override void OnCopy(Node copy)
    {
        base.OnCopy(copy);
        var head = copy.Get<UIFighterHeroHeadItem>()!;
        head.SliderHeroLife.Node.Active = head.LabelHeroName.Node.Active = head.LabelHeroPlace.Node.Active = false;
        head.TexHeroQuality.Node.Active = head.SpritePicked.Active = false;
    }

    public override void OnDrop(Node? target)
    {
        var place = target?.Get<UIFighterHeroHeadItem>();
        // A target without a head gives null, which isn't 0, so such a drop counts only below the
        // team.
        if (!IsGuided && (place?.ItemIndex == 0 || UIFighterSelectSystem.Instance.IsPointedBelowTeam))
        {
            UIFighterSelectSystem.Instance.OnDragRoomHeroItem(RoleID, null, 0);
            return;
        }
        // Turns away a missing head, a locked place and, under the guide, the crew list too.
        if (place is not { ItemIndex: > 0, IsLocked: false }) return;
        if (IsGuided && !NewGuideSystem.Instance.IsCanReleaseDweller((uint)place.ItemIndex)) return;
        UIFighterSelectSystem.Instance.OnDragRoomHeroItem(RoleID, place.Dweller, (uint)place.ItemIndex);
    }
}
