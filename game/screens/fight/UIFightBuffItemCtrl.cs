using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Help or harm that somebody feels for a while; a tap says which.</summary>
public sealed class UIFightBuffItemCtrl : CBaseUICtrl
{
    public Button EvtItem = null!;
    public Box TexBuffItem = null!;
    uint mStateID;

    public void Show(RecordState? state)
    {
        uint id = state?.StateID ?? 0;
        Node.Active = id != 0;
        if (id == mStateID) return;
        mStateID = id;
        if (state != null) _Change(state);
    }
    void _Change(RecordState state)
    {
        TexBuffItem.Picture = App.Assets.Get<Sprite>(state.StateIcon);
        EvtItem.Click = _ => UIFloatTextSystem.AddPopupText(state.StateName);
    }
}

/// <summary>The buffs of one fighter in a row, those that pass.</summary>
public sealed class UIFightBuffShow : CBaseUICtrl
{
    public UIFightBuffItemCtrl[] Buff = [];

    public void Refresh(Character who)
    {
        int shown = 0;
        foreach (var state in who.PropStateContainer.AllState)
            if (shown < Buff.Length && TableHelper.GetStateDataRecord(state.StateID) is { StateLastTime: > 0, StateIcon: not "" } record)
                Buff[shown++].Show(record);
        while (shown < Buff.Length) Buff[shown++].Show(null);
    }
}
