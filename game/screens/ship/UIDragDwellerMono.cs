using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Floats above a dragged dweller: what he would make in an hour in the room below, or that there is no work.</summary>
public sealed class UIDragDwellerMono : Holder
{
    public Box SpriteResIcon = null!;
    public Text LabelResValue = null!;
    public Node SpriteBest = null!;                        // nobody needs to look for a better room
    public Node WidgetRes = null!, WidgetOnlyRest = null!;

    public static UIDragDwellerMono? Create(EngineAvatar owner)
    {
        if (App.Current.Assets.Get<Template>("UIDragDweller")?.Spawn(UIManagerSystem.Instance.s3DUIRoot) is not { } node) return null;
        var follow = node.Get<Follow>()!;
        (follow.Target, follow.Offset) = (owner.PropSceneObject, new Vector3(0, owner.Height + 0.2f, 0));
        return node.Get<UIDragDwellerMono>();
    }

    public void ShowDragDwellerState(DwellerActor dweller, Room room)
    {
        Node.Active = room is ProductionRoom || !room.IsWork;
        WidgetRes.Active = room is ProductionRoom;
        WidgetOnlyRest.Active = room is not ProductionRoom;
        LabelResValue.Words = "";
        if (room is not ProductionRoom production) return;
        SpriteResIcon.Picture = App.Assets.Get<Sprite>(production.Goods.Icon);
        LabelResValue.Words = UITools.HourWords(dweller.PropAttrContainer.GetAttrFloatValue(production.GetRoomSpecialState()));
        SpriteBest.Active = dweller.BestGoods == production.Goods;
    }
    public void HideDragDwellerState() => Node.Active = false;
}
