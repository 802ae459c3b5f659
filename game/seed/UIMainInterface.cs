/*
 * Links taps and stored amounts to the main screen. A tap becomes a place in the world, then a
 * Room or null, and Choose brings the mark, the buttons, the room panel and the camera in line
 * with it. The field chosen remembers the open room, so a second tap or the back key can close it.
 * OnFrame also polls Stores and rewrites the numbers and bars.
 */
using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>Flags and resource bars over the ship; a tap on a room opens its panel.</summary>
public sealed class UIMainInterface : Holder, IFrame
{
    public Text LabelPlayerName = null!, LabelBuildingListValue = null!;
    public Text[] LabelResValue = [];
    public Bar[] SliderResValue = [];
    public Node GridLeftBtn = null!, EvtConstructBtn = null!, EvtExploreMapBtn = null!, EvtReconstructBtn = null!, WidgetBuildingList = null!;
    public Button EvtTaskBtn = null!;
    /// <summary>
    /// No amount of zero or more equals -1, so the first frame writes all four texts and bars.
    /// </summary>
    readonly int[] shown = [-1, -1, -1, -1];
    Stores stores = null!;
    Room? chosen;

    protected override void OnCreate()
    {
        LabelPlayerName.Words = "@80005";
        LabelBuildingListValue.Words = "1/2";
        LabelResValue[4].Words = "48";
        stores = App.Scene.Find<Stores>()!;
        EvtTaskBtn.Click = _ => Game.UITaskSystem.Instance.OpenUI();
        App.Touches.Gestures += Tap;
    }
    /// <summary>
    /// The gestures belong to the app and not to this screen, so without this a destroyed screen
    /// would go on receiving taps.
    /// </summary>
    protected override void OnDestroy() => App.Touches.Gestures -= Tap;

    void Tap(Gesture gesture)
    {
        if (gesture.Kind != GestureKind.Tap || gesture.OnWidget) return;
        var view = App.Scene.Find<Camera>()!.View;
        // The depth runs from the eye to the wall plane, so the tap is resolved there. A place off
        // the grid or in a free cell gives null, which closes the panel.
        var room = App.Scene.Find<Ship>()!.At(view.ToWorld(gesture.At, Cameraman.Wall - view.Eye.Z));
        Choose(room == chosen ? null : room);              // a second tap closes the panel
    }

    public void Choose(Room? room)
    {
        chosen = room;
        Marks.Instance.Frame(room);
        GridLeftBtn.Active = EvtConstructBtn.Active = EvtExploreMapBtn.Active = WidgetBuildingList.Active = EvtReconstructBtn.Active = room == null;
        // Open is also how the panel's instance is obtained, so it runs even when the panel is
        // closed again on the next line.
        var panel = Screens.Instance.Open<UIHouseStates>();
        if (room == null) { Screens.Instance.Close(panel); return; }
        Audio.Instance.Play(1011);
        panel.Show(room);
        App.Scene.Find<Cameraman>()!.Show(room, above: 0.28f);
    }

    public void OnFrame()
    {
        if (App.Input.Back && chosen != null) Choose(null);
        for (int i = 0; i < 4; i++)
        {
            int amount = (int)stores.Amount[i];
            if (amount == shown[i]) continue;              // a text is built only when its number changes
            shown[i] = amount;
            LabelResValue[i].Words = amount.ToString("N0");
            // The cast avoids whole-number division: 860 of 1000 gives 0.86 and not 0.
            SliderResValue[i].Value = (float)amount / stores.Limit[i];
        }
    }
}
