using Orvelund.Engine;

namespace Orvelund.Game;

// What tasks bring flies from the page into the stores; the chest of a chapter opens first, before the next one begins.
public sealed partial class UITaskSystem
{
    const uint cUse = 86039;
    const int cLines = 3;                                  // say what things are for; nobody reads more
    const float cShake = 0.9f, cPause = 0.22f;             // seconds until it opens, and between two things

    /// <param name="taken">what the stores had room for</param>
    public void ShowRewards(RecordQuest quest, List<ItemReward> rewards, List<ItemReward> taken)
    {
        if (Shown == null) return;
        if (quest == TaskManager.Instance.GetChapterInfo() && _ChapterBox() is { } box) _ShowChest(quest, box, rewards, taken);
        else _Stow(mUICtrl.GridTaskAward, taken);
    }

    /// <summary>Lets rewards fly to the stores, each from where it lies on the page.</summary>
    static void _Stow(Grid shown, List<ItemReward> taken)
    {
        var places = shown.Node.Children;
        for (int i = 0; i < taken.Count && places.Length > 0; i++)
            if (taken[i].num > 0) UIRoomGetResMono.ShowReward(taken[i], places[Math.Min(i, places.Length - 1)].Get<Box>()!.Area.At(new(0.5f)));
    }

    void _ShowChest(RecordQuest chapter, ItemDataTemplate box, List<ItemReward> rewards, List<ItemReward> taken)
    {
        SetUITexBySys(mUICtrl.TexChest, EUITexType.ItemIcons, box.GetIcon().ToString());
        (mUICtrl.LabelChestTitle.Words, mUICtrl.LabelChestLine.Words) = (chapter.QuestName, "");
        mUICtrl.GridChest.Node.Clear();
        mUICtrl.EvtChestBtn.Node.Active = false;
        mUICtrl.EvtChestBtn.Click = _ =>
        {
            _Stow(mUICtrl.GridChest, taken);
            if (NewGuideSystem.Instance.PropIsInGuideScene) AnimCloseUI(); else mUICtrl.WidgetChest.Active = false;
        };
        UIFloatTextSystem.Instance.HideNotices();          // what was said a moment ago would fly over it
        mUICtrl.WidgetChest.Active = true;
        mUICtrl.Run(_Open(rewards, "chest_open" + box.GetQuality()));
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
