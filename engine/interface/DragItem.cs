namespace Orvelund.Engine;

/// <summary>
/// Held for a moment or pulled out of its list, its node gives a copy that follows the finger and can be dropped on any button.
/// The hooks run in this order; the first two on the node that is held, the others on the copy.
/// </summary>
public abstract class DragItem : Component
{
    public float Hold = 0.2f;                              // seconds; a finger that moves along the list earlier scrolls it
    public virtual bool CanDrag() => true;
    public virtual void OnCopy(Node copy) { }              // what it carries, a parent above all
    public virtual void OnDrag() { }                       // it lies under the finger now
    public virtual void OnDrop(Node? target) { }           // the button below it, if any
    public virtual void OnEnd() { }                        // always, also after Stop; then the copy is destroyed

    /// <summary>Lets the copy go without a drop.</summary>
    public void Stop() => App.Touches.StopDrag(this);
}
