using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Carries a head to another place: onto a place in a room, a room of the ship, or the list of those who rest.</summary>
public sealed class DwellerDragItem : HeadDragItem
{
    static UIDwellerSettingSystem Setting => UIDwellerSettingSystem.Instance;

    public override void OnCopy(Node copy)
    {
        base.OnCopy(copy);
        if (copy.Get<UIDwellerHeadItem>() is not { } head) return;       // a pupil's portrait is nothing but the face
        head.LabelDwellerLevel.Node.Active = head.LabelDwellerName.Node.Active = head.LabelPosition.Node.Active = false;
        head.SliderTraining.Node.Active = head.SpriteResCapacityIcon.Node.Active = false;
    }

    public override void OnDrop(Node? target)
    {
        if (MainSceneSystem.Instance.GetDwellerByRoleID(RoleID) is not { } dweller) return;
        var guide = NewGuideSystem.Instance;
        if (target == null)
        {
            if (!guide.PropIsInGuideScene && !UIManagerSystem.Instance.IsHasOpendUI()
                && ConstructionSystem.CellAt(App.Input.Pointer)?.GridElement is Room below && below.IsCanAssignDwellerByRoomType())
                Setting.OnDragDwellerToWork(dweller, below, 0);
        }
        else if (target.Parent?.Get<UIDwellerHeadItem>() is { ItemIndex: > 0, Room: { } room } place)
        {
            if (guide.PropIsInGuideScene && !guide.IsCanReleaseDweller((uint)place.ItemIndex)) return;
            if (Setting.OnDragDwellerToWork(dweller, room, place.ItemIndex)) guide.DragDwellerFinish();
        }
        else if (guide.PropIsInGuideScene) return;
        else if (target.Get<UIHouseListBar>()?.Room is { } whole) Setting.OnDragDwellerToWork(dweller, whole, 0);          // beside the places
        else if (target.Name == UIDwellerSettingCtrl.cRestArea || target.Parent?.Get<UIDwellerHeadItem>() is { } head && _IsOffDuty(head, dweller))
            Setting.OnDragDwellerToIdle(dweller);
    }

    /// <summary>
    /// Among the heads of those who rest, or out of a room's places into the list below them.
    /// Whoever works elsewhere has only missed a place.
    /// </summary>
    static bool _IsOffDuty(UIDwellerHeadItem head, DwellerActor dweller) =>
        head.Shown == null || head.Shown == dweller.WorkingRoom && head.Dweller?.WorkingRoom != head.Shown;

    /// <summary>A click on a head does what carrying it does.</summary>
    /// <param name="place">0: the first free one, or in place of the weakest</param>
    public static void Bring(DwellerActor dweller, Room room, int place)
    {
        var guide = NewGuideSystem.Instance;
        if ((!guide.PropIsInGuideScene || guide.IsCanDragDweller(dweller.RoleID) || UINewUserGuideSystem.Instance.IsForAnybody)
            && Setting.OnDragDwellerToWork(dweller, room, guide.PropIsInGuideScene ? 0 : place))
            guide.DragDwellerFinish();
    }
}
