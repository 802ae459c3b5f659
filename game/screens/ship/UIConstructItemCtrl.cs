/*
 * Fills one card of the construction list from a ConstructData. Name, text, count and picture are
 * set for each card; after that an open room gets its price and building time, while one that is
 * not open gets the reason in grey. Clicks are not handled here: whoever creates the card attaches
 * them to its button.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>One kind of room on the construction list: open, locked, or complete.</summary>
public sealed class UIConstructItemCtrl : CBaseUICtrl
{
    public Button EvtConstructBtn = null!;
    public Text LabelConstructName = null!, LabelConstructDes = null!, LabelConstructCount = null!;
    public Text LabelConstructCostValue = null!, LabelConstructTimeValue = null!, LabelConstructMaxTip = null!, LabelConstructLock = null!;
    public Box TexConstructImg = null!, SpriteConstructCostIcon = null!;
    public Node WidgetConstructWanted = null!, WidgetConstructUnlock = null!, WidgetConstructCost = null!, WidgetConstructMaxTip = null!, WidgetConstructLock = null!;

    static readonly Color cDrawn = new(104, 104, 118);     // still on paper

    public RecordRoomData Room { get; private set; } = null!;

    public void InitConstructData(ConstructData data)
    {
        Room = data.record;
        const string grey = "[9b9b9b]";
        string tone = data.IsOpen ? "[ffffff]" : grey;
        LabelConstructName.Words = (data.IsOpen ? "[ffc532]" : grey) + data.record.RoomName;
        LabelConstructDes.Words = tone + data.record.BuildDesc;
        // The count, such as 2/5, is left out for a room without a limit and for one that is still
        // locked.
        LabelConstructCount.Words = data.limit == null || data.unlockLevel > 0 ? "" : $"{tone}{data.count}/{data.limit}";
        SetUITexBySys(TexConstructImg, EUITexType.HouseIcon, data.record.RoomImg);
        TexConstructImg.Color = data.unlockLevel > 0 ? cDrawn : Color.White;

        WidgetConstructLock.Active = data.unlockLevel > 0;
        WidgetConstructUnlock.Active = data.unlockLevel == 0;
        WidgetConstructCost.Active = data.IsOpen;
        WidgetConstructMaxTip.Active = data.isMaxBuildNum;
        if (!data.IsOpen)
        {
            // The same words go to both labels, because lock level and maximum decide separately
            // above which of the two is visible.
            LabelConstructLock.Words = LabelConstructMaxTip.Words = grey + data.Lock;
            return;
        }
        SpriteConstructCostIcon.Picture = App.Assets.Get<Sprite>(Goods.Of(data.buildCostId)?.Icon ?? "");
        LabelConstructCostValue.Words = data.Cost.Words;
        LabelConstructTimeValue.Words = GameTimeSystem.FormatTime((int)data.buildTime);
    }
}
