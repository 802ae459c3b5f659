using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>
/// What was collected flies from its room to the ship's store, and rewards from the page that gives them.
/// Whoever shows it removes it after a second.
/// </summary>
public sealed class UIRoomGetResMono : Holder, IFrame
{
    public const string cTemplate = "MainInterface:UIResGetAni";
    const float cFlight = 0.7f, cGap = 0.06f;              // seconds: of one piece, between two
    public Node WidgetResGet = null!;
    public Text LabelResGetValue = null!;
    Vector2 mWay;                                          // to the store, in units of the interface
    float mTime;

    public void Init(Room room, Vector3 startPos, uint value)
    {
        var view = CameraSystem.Instance.PropMainCam.View;
        var pixel = view.ToScreen(startPos);
        _Init(UIMainInterfaceSystem.Instance.GetParent() ?? UIManagerSystem.Instance.s3DUIRoot, new Vector2(pixel.X, view.Height - pixel.Y) / App.Input.Unit,
            (uint)((room as ProductionRoom)?.Goods.Item ?? EItemType.None), value);
    }

    /// <summary>In front of the page that it leaves, which may close meanwhile.</summary>
    /// <param name="from">in units from the upper left</param>
    public static void ShowReward(ItemReward reward, Vector2 from) => ResourceSystem.Instance.LoadUIPrefabAndInstantiate(cTemplate, popup =>
    {
        if (popup?.Get<UIRoomGetResMono>() is not { } flight) return;
        flight._Init(UIManagerSystem.Instance.sUIRoot, from, reward.itemId, reward.num);
        flight.Later(1, popup.Destroy);
    });

    void _Init(Node parent, Vector2 from, uint item, uint value)
    {
        Node.SetParent(parent, Keep.Local);
        var box = Node.Get<Box>()!;
        (box.X, box.Y) = (from.X, from.Y);
        mWay = UIMainInterfaceSystem.Instance.GetTransResIcon((EItemType)item)?.Get<Box>()?.Area.At(new(0.5f)) - from ?? new(0, -90);
        if (ItemManager.Instance.GetItemById(item) is { } goods)
            foreach (var piece in WidgetResGet.Children) UITextureManager.SetUITex(EUITexType.ItemIcons, goods.GetIcon().ToString(), piece.Get<Box>()!);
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
