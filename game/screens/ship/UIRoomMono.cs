using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// The signs over one room. They come with the room's model and then hang among the marks of the world, from where they cover the room.
/// None of them takes a touch: a tap goes to the room behind.
/// </summary>
public sealed class UIRoomMono : Holder, IFrame
{
    public Node SpriteSelected = null!, SpriteFlash = null!, SpriteProduceFull = null!, SpriteRoomMask = null!;
    public Box TexProduce = null!, SpriteAlarm = null!, WidgetBuild = null!, SpriteBuildFree = null!;
    public Node WidgetBuildFree = null!, EvtBuildFree = null!, WidgetBuildFinishedAnim = null!;
    public Bar SliderBuildTime = null!;
    public Text LabelBuildTime = null!, LabelCurTime = null!;
    public Node WidgetSpeedup = null!, WidgetAlarm = null!, SpriteFightFinishIcon = null!, WidgetWayOn = null!;
    public Box SpriteWayOn = null!;
    Room? mRoom;
    bool mIsCovered;                                       // the sign would hang half behind the stores
    int mShownSeconds = -1, mShownFightSeconds = -1;

    /// <summary>Where the sign of goods hangs in the world.</summary>
    public Vector3 ProducePosition => Follow.Target!.Position + new Vector3(TexProduce.X / Box.Width * Follow.Span.X, 2.8f, 0);
    Follow Follow => Node.Get<Follow>()!;
    Box Box => Node.Get<Box>()!;

    public void InitRoom(EngineRoomSection owner)
    {
        if (owner.PropLogicObj is not Room room || owner.PropTransform is not { } model) return;
        mRoom = room;
        (Follow.Target, Follow.Span) = (model, new(room.GridShape.EleColNum * ConstructionGrid.s_cellWidth, ConstructionGrid.s_cellHeight));
        Node.SetParent(UIManagerSystem.Instance.s3DUIRoot, Keep.Local);
        foreach (var sign in new[] { SpriteSelected, SpriteFlash, TexProduce.Node, WidgetBuild.Node, WidgetSpeedup, WidgetAlarm }) sign.Active = false;
        if (room is ProductionRoom maker) UITextureManager.SetUITex(EUITexType.HouseStateIcon, maker.Goods.Sign, TexProduce);
    }
    public void ClearRoomUIMono() => Node.Destroy();

    // A full room calls; what has just begun to gather stays small and pale, for whoever looks at the room.
    // With the whole ship in the picture all signs make themselves smaller.
    const float cQuietSize = 0.5f, cQuietColor = 150, cMuch = 0.5f;
    const float cReadable = 0.6f;                          // smaller signs don't say that the store is full: nobody could read it
    float mCall;                                           // 0 to 1
    /// <param name="share">of what the room can keep</param>
    public void SetProduceShare(float share) => mCall = Math.Clamp((share - ProductionRoom.cLittle) / (cMuch - ProductionRoom.cLittle), 0, 1);

    /// <summary>Goods that a click would fetch come a little nearer.</summary>
    public void OnFrame()
    {
        if (WidgetBuild.Node.Active) _KeepTimeInSight();
        if (!TexProduce.Node.Active) return;
        _KeepInSight();
        bool isPointed = mRoom?.IsPointed == true;
        float size = TexProduce.Node.LocalScale.X, wanted = mIsCovered || GameViewSystem.Instance.IsCarrying ? 0
            : isPointed ? 1.15f : float.Lerp(cQuietSize, 1, mCall) * (1 + Node.LocalScale.X) / 2;
        TexProduce.Color = TexProduce.Color with { A = (byte)(isPointed ? 255 : float.Lerp(cQuietColor, 255, mCall)) };
        if (size != wanted)
            TexProduce.Node.LocalScale = new(MathF.Abs(wanted - size) < 0.005f ? wanted : size + (wanted - size) * MathF.Min(1, App.Clock.RealStep * 14));
        SpriteProduceFull.LocalScale = new(size * Node.LocalScale.X < cReadable ? 0 : 1);
    }

    // in units: what flags and stores cover at the edges of the window, and the sign's own place below the top of its room
    const float cLeft = 125, cRight = 115, cAbove = 58, cHalf = 34, cBelowTop = 20, cBuilders = 256, cBuildersHigh = 70;

    /// <summary>The sign hangs over that part of the room which can be clicked.</summary>
    void _KeepInSight()
    {
        var (box, small, window) = (Box, Node.LocalScale.X, new Vector2(App.Input.Width, App.Input.Height) / App.Input.Unit);
        TexProduce.Y = MathF.Max(cBelowTop, MathF.Min(cAbove - box.Y + box.Height, box.Height - 2 * cHalf));
        float tip = box.Y - (box.Height - TexProduce.Y - 2 * cHalf) * small;
        mIsCovered = tip - 2 * cHalf * small < cAbove - cHalf / 2;
        bool isLow = tip > window.Y - cBuildersHigh;
        float half = box.Width * small / 2 - cHalf, from = MathF.Max(box.X - half, isLow ? cBuilders : cLeft), to = MathF.Min(box.X + half, window.X - cRight);
        TexProduce.X = from > to ? 0 : (Math.Clamp(box.X, from, to) - box.X) / small;
    }
    /// <summary>How long a room is still built hangs in its middle, or lower where the stores would cover that.</summary>
    void _KeepTimeInSight()
    {
        const float cMiddle = -8;
        var (box, small) = (Box, Node.LocalScale.X);
        float most = (box.Height - WidgetBuild.Height) / 2, wanted = (box.Height + WidgetBuild.Height) / 2 - (box.Y - cAbove) / small;
        WidgetBuild.Y = Math.Clamp(wanted, cMiddle, MathF.Max(cMiddle, most));
        WidgetBuild.Node.LocalScale = new(wanted > most ? 0 : 1);
        float plate = WidgetBuild.Width * small / 2, half = box.Width * small / 2 - plate, edge = App.Input.Width / App.Input.Unit;
        float from = MathF.Max(box.X - half, cLeft - cHalf + plate), to = MathF.Min(box.X + half, edge - cRight + cHalf - plate);
        WidgetBuild.X = from > to ? 0 : (Math.Clamp(box.X, from, to) - box.X) / small;
    }
    /// <summary>Whether the sign covers this point. Its box shrinks towards the middle of the room's floor when the room is far away.</summary>
    public bool IsProduceIconAt(Vector2 point) => IsProduceIconShow() && _Holds(TexProduce, point);
    public bool IsBuildFreeIconAt(Vector2 point) => IsBuildFreeIconShow() && _Holds(SpriteBuildFree, point);
    public bool IsAlarmAt(Vector2 point) => IsAlarmShown && _Holds(SpriteAlarm, point);
    bool _Holds(Box sign, Vector2 point)
    {
        var floor = new Vector2(Box.X, Box.Y);
        return sign.Area.Holds(floor + (point - floor) / Node.LocalScale.X);
    }

    // ---- choosing and rearranging
    /// <summary>The button that ends an upgrade for free hides meanwhile: only a tap that chooses the room may use it.</summary>
    public void SetRoomSelected(bool selected) => (SpriteSelected.Active, WidgetBuildFree.Active) = (selected, !selected);
    public void SetFlash(bool show) => SpriteFlash.Active = show;
    public void SetCanNotReachEnterance(bool show) => SetFlash(show);

    // ---- goods
    public void SetProduceIcon(bool show) => TexProduce.Node.Active = show;
    public bool IsProduceIconShow() => TexProduce.Node.Active;
    public void SetProduceFullIcon(bool show) => SpriteProduceFull.Active = show;

    // ---- building
    /// <summary>The bell makes room for it.</summary>
    public void SetBuildIcon(bool show) => (WidgetBuild.Node.Active, SpriteAlarm.X) = (show, show ? -(WidgetBuild.Width + SpriteAlarm.Width) / 2 - 4 : 0);
    public void SetBuildTime(int remaining, int total)
    {
        SliderBuildTime.Value = total > 0 ? (float)(total - remaining) / total : 1;
        if (remaining != mShownSeconds) LabelBuildTime.Words = GameTimeSystem.FormatTime(mShownSeconds = remaining);
    }
    public void SetBuildFree(bool show) => EvtBuildFree.Active = show;
    /// <summary>Also while the room is chosen, and its button hides.</summary>
    public bool IsFreeShown => WidgetBuild.Node.Active && EvtBuildFree.Active;
    public bool IsBuildFreeIconShow() => WidgetBuild.Node.Active && WidgetBuild.Node.LocalScale.X > 0 && WidgetBuildFree.Active && EvtBuildFree.Active;
    public void ShowBuildFinishedAnim()
    {
        WidgetBuildFinishedAnim.Active = false;            // once more from the beginning
        WidgetBuildFinishedAnim.Active = true;
        WidgetBuildFinishedAnim.Find<Tween>()!.Finished = () => WidgetBuildFinishedAnim.Active = false;
    }
    public void SetSpeedupIcon(bool show) => WidgetSpeedup.Active = show;

    // ---- alarm and fights
    public void SetAlarmVisible(bool show) => WidgetAlarm.Active = show;
    public bool IsAlarmShown => WidgetAlarm.Active;
    public void SetRoomVisible(bool visible) => SpriteRoomMask.Active = !visible;
    /// <summary>The team can go on here, or take something.</summary>
    /// <param name="x">where the arrow points, from the middle of the room</param>
    public void SetWayOnVisible(bool show, float x)
    {
        WidgetWayOn.Active = show;
        SpriteWayOn.X = x / Follow.Span.X * Box.Width;
    }
    public void SetFightFinishIconVisible(bool show) => SpriteFightFinishIcon.Active = show;
    public void SetFightFinishNumVisible(bool show) => LabelCurTime.Node.Active = show;
    public void SetFightFinishNum(float remaining)
    {
        if ((int)remaining == mShownFightSeconds) return;
        mShownFightSeconds = (int)remaining;
        LabelCurTime.Words = mShownFightSeconds.ToString();
    }
}
