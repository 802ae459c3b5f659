using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What was collected flies from its room to the ship's store. The room removes it after a second.</summary>
public sealed class UIRoomGetResMono : Holder, IFrame
{
    const float cFlight = 0.7f, cGap = 0.06f;              // seconds: of one piece, between two
    public Node WidgetResGet = null!;
    public Text LabelResGetValue = null!;
    Vector2 mWay;                                          // to the store, in units of the interface
    float mTime;

    public void Init(Room room, Vector3 startPos, uint value)
    {
        var (goods, main, view) = ((room as ProductionRoom)?.Goods.Item ?? EItemType.None, UIMainInterfaceSystem.Instance, CameraSystem.Instance.PropMainCam.View);
        Node.SetParent(main.GetParent() ?? UIManagerSystem.Instance.s3DUIRoot, Keep.Local);
        var (pixel, unit) = (view.ToScreen(startPos), 1 / App.Input.Unit);
        var box = Node.Get<Box>()!;
        (box.X, box.Y) = (pixel.X * unit, (view.Height - pixel.Y) * unit);
        mWay = main.GetTransResIcon(goods)?.Get<Box>()?.Area.At(new(0.5f)) - new Vector2(box.X, box.Y) ?? new(0, -90);
        if (goods != EItemType.None) foreach (var piece in WidgetResGet.Children) UITextureManager.SetUITex(EUITexType.ItemIcons, ((int)goods).ToString(), piece.Get<Box>()!);
        LabelResGetValue.Words = value == 0 ? "" : "+" + LogicTools.GetFormatNum(value);
        ShowResGetAnim();
    }
    /// <summary>From the room once more.</summary>
    public void ShowResGetAnim() => (WidgetResGet.Active, mTime) = (true, 0);

    /// <summary>One piece after the other, first up, then faster and faster to the store.</summary>
    public void OnFrame()
    {
        mTime += App.Clock.Step;
        for (int i = 0; i < WidgetResGet.Children.Length; i++)
        {
            float t = Math.Clamp((mTime - i * cGap) / cFlight, 0, 1), lift = MathF.Sin(t * MathF.PI) * 46;
            var piece = WidgetResGet.Children[i];
            piece.LocalPosition = new(mWay.X * t * t + MathF.Sin(t * MathF.PI) * (i - 2) * 16, lift - mWay.Y * t * t, 0);
            piece.LocalScale = new(t is 0 or 1 ? 0.001f : 1 - 0.35f * t * t);
        }
    }
}
