/*
 * Lets a crew member's head be dragged onto a team place. A reduced copy follows the pointer, and
 * a valid drop hands the role, the place's present dweller and its index to UIFighterSelectSystem.
 * In a guide scene NewGuideSystem must allow both the start and the drop.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Carries somebody from the crew to a place in the team.</summary>
public sealed class UIFighterHeroDragDropItem : DragItem
{
    public uint RoleID;

    static bool IsGuided => NewGuideSystem.Instance.PropIsInGuideScene;
    public override bool CanDrag() => !IsGuided || NewGuideSystem.Instance.IsCanDragDweller(RoleID);

    public override void OnCopy(Node copy)
    {
        copy.SetParent(UIManagerSystem.Instance.sUIRoot, Keep.Local);    // in front of the window
        copy.LocalScale = new(1.1f);
        var head = copy.Get<UIFighterHeroHeadItem>()!;
        // The copy keeps its picture but loses life, name, place and quality.
        head.SliderHeroLife.Node.Active = head.LabelHeroName.Node.Active = head.LabelHeroPlace.Node.Active = head.TexHeroQuality.Node.Active = false;
    }
    public override void OnDrag()
    {
        var finger = UIManagerSystem.Instance.ChangeScreenPosToUIPos(new(App.Input.Pointer, 0));
        Node.Get<Box>()!.Local = new(finger.X, finger.Y);
        SoundHelper.PlaySound_UIRoleStartDrag();
    }
    public override void OnDrop(Node? target)
    {
        // Team places count from 1; a head with index 0, a locked place or no head at all ignores
        // the drop.
        if (target?.Get<UIFighterHeroHeadItem>() is not { ItemIndex: > 0, IsLocked: false } place) return;
        if (IsGuided && !NewGuideSystem.Instance.IsCanReleaseDweller((uint)place.ItemIndex)) return;
        UIFighterSelectSystem.Instance.OnDragRoomHeroItem(RoleID, place.Dweller, (uint)place.ItemIndex);
    }
    public override void OnEnd() => SoundHelper.PlaySound_UIRoleEndDrag();
}
