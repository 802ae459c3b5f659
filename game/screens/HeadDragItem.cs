/*
 * Hangs the dragged copy below the UI root at 1.1 times its size, puts it at the pointer in
 * OnDrag, and plays sounds for the drag and its end.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Somebody's head, carried by the finger in front of all windows.</summary>
public abstract class HeadDragItem : DragItem
{
    public uint RoleID;

    public override void OnCopy(Node copy)
    {
        copy.SetParent(UIManagerSystem.Instance.sUIRoot, Keep.Local);
        copy.LocalScale = new(1.1f);
    }
    public override void OnDrag()
    {
        // The pointer is a screen position, so it is converted before it can place the box.
        var finger = UIManagerSystem.Instance.ChangeScreenPosToUIPos(new(App.Input.Pointer, 0));
        Node.Get<Box>()!.Local = new(finger.X, finger.Y);
        SoundHelper.PlaySound_UIRoleStartDrag();
    }
    public override void OnEnd() => SoundHelper.PlaySound_UIRoleEndDrag();
}
