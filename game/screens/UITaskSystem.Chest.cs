using Orvelund.Engine;

namespace Orvelund.Game;

// The chest of a chapter opens before the next one begins.
public sealed partial class UITaskSystem
{
    const uint cUse = 86039;
    const int cLines = 3;                                  // say what things are for; nobody reads more
    const float cShake = 0.9f, cPause = 0.22f;             // seconds until it opens, and between two things

    /// <returns>whether the player sees it</returns>
    public bool ShowChest(RecordQuest chapter, List<ItemReward> rewards)
    {
        if (Shown == null || _ChapterBox() is not { } box) return false;
        SetUITexBySys(mUICtrl.TexChest, EUITexType.ItemIcons, box.GetIcon().ToString());
        (mUICtrl.LabelChestTitle.Words, mUICtrl.LabelChestLine.Words) = (chapter.QuestName, "");
        mUICtrl.GridChest.Node.Clear();
        mUICtrl.EvtChestBtn.Node.Active = false;
        mUICtrl.EvtChestBtn.Click = NewGuideSystem.Instance.PropIsInGuideScene ? mUICtrl.EvtCommonClose.Click : _ => mUICtrl.WidgetChest.Active = false;
        UIFloatTextSystem.Instance.CloseUI();              // what was collected a moment ago would fly over it
        mUICtrl.WidgetChest.Active = true;
        mUICtrl.Run(_Open(rewards, "chest_open" + box.GetQuality()));
        return true;
    }

    IEnumerator<Wait> _Open(List<ItemReward> rewards, string open)
    {
        mUICtrl.TweenChest.Play();
        yield return Wait.Seconds(cShake);
        mUICtrl.TweenChest.Stop();
        mUICtrl.TexChest.Picture = App.Current.Assets.Get<Sprite>(open);
        SoundHelper.PlaySound_UIRoleLvUp2();
        int told = 0;
        foreach (var reward in rewards)
        {
            if (ItemManager.Instance.GetItemById(reward.itemId) is not { } item) continue;
            var row = InitUIObj<UIFightClearingAwardItem>(UIFightClearingAwardItem.cTemplate, mUICtrl.GridChest.Node);
            row.CommonItemCtrl.ShowReward(reward);
            row.LabelItemName.Words = item.GetName();
            if ((item.ItemFuncType != EItemFuncType.Currency || reward.itemId == (uint)EItemType.Energy) && told++ < cLines)
                mUICtrl.LabelChestLine.Words += (told > 1 ? "\n" : "") + TableHelper.GetTextByYYBID(cUse, item.GetName(), item.GetDesc());
            SoundHelper.PlaySound_GetRes();
            yield return Wait.Seconds(cPause);
        }
        mUICtrl.EvtChestBtn.Node.Active = true;
    }

    public override bool GoBack() => Shown is { WidgetChest.Active: true } ? GoBackBy(Shown.EvtChestBtn) : base.GoBack();
}
