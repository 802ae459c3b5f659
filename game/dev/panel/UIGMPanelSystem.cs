/*
 * Fills the developer panel once its templates are loaded: a button for each enumGmCommand, a
 * command line and a searchable list of items. Buttons either run a console line at once or put a
 * draft into the command line, and a click on an item drafts a fetch order there too. What is
 * confirmed goes through SendCommand to DevCommands, and the answer floats up as text. The list
 * shows mItems, which each search builds anew.
 */
using Orvelund.Engine;
using Orvelund.Game.ByteRows;
using Orvelund.Net;
using static Orvelund.Game.enumGmCommand;

namespace Orvelund.Game;

/// <summary>
/// Orders for those who try the game: buttons, a line to type in, and every item that can be ordered.
/// The console opens it: <c>open UIGMPanel</c>.
/// </summary>
public sealed class UIGMPanelSystem() : UISystemBase<UIGMPanelCtrl>("GmPanel:GmPanel", cCommandItem, cItemBar)
{
    public static UIGMPanelSystem Instance => App.Current.Single<UIGMPanelSystem>();

    const string cCommandItem = "GmPanel:GmCommandItem", cItemBar = "GmPanel:UIGmItemBar", cMaterial = "//mat=";
    const uint cSearchText = 85446;

    readonly List<GmCommandItemCtrl> mCommandItems = [];
    /// <summary>
    /// The rows of the list point into this by index, so it must be replaced before the list is
    /// shown again.
    /// </summary>
    List<ItemRecord> mItems = [];

    public bool IsVisible() => Shown != null;

    /// <summary>
    /// The handlers are set before ClickReset, which writes the prompt and fills the list for the
    /// first time.
    /// </summary>
    protected override void _OnAllPreloadFinish()
    {
        mUICtrl.evtClose.Click = _ => CloseUI();
        mUICtrl.evtConfirm.Click = _ => OnBtnConfirm();
        mUICtrl.evtSearch.Click = _ => ClickSearch();
        mUICtrl.evtReset.Click = _ => ClickReset();
        // The end of typing alone sends nothing; Enter must be among the keys typed.
        mUICtrl.inputCommand.Done = _ => { if (App.Current.Input.Typed.Contains(Input.Enter)) OnBtnConfirm(); };
        // Pressing the field wipes the prompt, or mere spaces, but leaves a real search as it is.
        mUICtrl.inputSearch.Press = (_, down) => { if (down && _Search == "") mUICtrl.inputSearch.Words = ""; };
        mUICtrl.inputSearch.Changed = _ => ClickSearch();
        AddGmTool();
        ClickReset();
    }
    public override void CloseUI()
    {
        // State is asked before the base closes, so that closing a closed panel doesn't call
        // HandleUiClose again.
        if (State != EUIState.Closed) UITools.HandleUiClose();
        base.CloseUI();
        mCommandItems.Clear();
    }

    // ---- the buttons
    void AddGmTool()
    {
        mCommandItems.Clear();
        // The id is both the index of the text and the value of the command, which holds as long
        // as enumGmCommand counts from 0 without gaps.
        for (uint id = 0; id < GMDefine.mCommandStr.Length; id++) AddGmCommandItem(id, GMDefine.mCommandStr[id]);
    }
    void AddGmCommandItem(uint id, string text)
    {
        var item = InitUIObj<GmCommandItemCtrl>(cCommandItem, mUICtrl.gridCommand.Node);
        (item.commandid, item.labelText.Words) = (id, text);
        item.evtClick.SelfClick = _ => TriggerCommand((enumGmCommand)id);
        // Commands with neither line, draft nor shadow switch keep their button, but it is off.
        item.evtClick.Off = !GMDefine.IsKnown((enumGmCommand)id);
        mCommandItems.Add(item);
    }

    /// <summary>
    /// The steps don't exclude each other: eGmCommandLeaveScene sends its network command and then
    /// runs its console line as well. A draft only fills the field and waits for confirmation.
    /// </summary>
    void TriggerCommand(enumGmCommand command)
    {
        if (GMDefine.Drafts.TryGetValue(command, out var draft)) mUICtrl.inputCommand.Words = draft;
        if (command is eGmCommandOpenShadow or eGmCommandCloseShadow) Shadows.Of(App.Current).Enabled = command == eGmCommandOpenShadow;
        if (command == eGmCommandLeaveScene) NetSystem.Instance.SendCmd(new CopyClientCmd.stCopyFailCopyClientCmd());
        if (GMDefine.Lines.TryGetValue(command, out var line)) SendCommand(line);
    }

    // ---- the line
    void OnBtnConfirm()
    {
        var text = mUICtrl.inputCommand.Words;
        // Finding cMaterial also ensures that the text is long enough for SetTexMat to cut that
        // many characters off its front: "//mat=12" leaves "12", which parses, so nothing is
        // logged.
        if (text.Contains(cMaterial)) SetTexMat(text); else if (text != "") SendCommand(text);
    }
    /// <summary>Asks for another material by its number. There is only one.</summary>
    static void SetTexMat(string text) { if (!uint.TryParse(text.AsSpan(cMaterial.Length), out _)) LoggerHelper.Error(text); }

    /// <summary>Gives an order to the console of this game, which does what it can: there is no server to hear it.</summary>
    public static void SendCommand(string text)
    {
        if (DevCommands.Run(text) is { Length: > 0 } answer) UIFloatTextSystem.AddPopupText(answer);
    }

    // ---- the items
    string _Prompt => TableHelper.GetTextByYYBID(cSearchText);
    /// <summary>
    /// The prompt counts as no search, and an empty search matches every item.
    /// </summary>
    string _Search => mUICtrl.inputSearch.Words == _Prompt ? "" : mUICtrl.inputSearch.Words.Trim();

    void ClickSearch() => InitBagItemGMPanel();
    void ClickReset()
    {
        mUICtrl.inputSearch.Words = _Prompt;
        InitBagItemGMPanel();
    }
    void InitBagItemGMPanel()
    {
        // Number and name are searched as one text, ignoring case, so "201" finds item 1201 as
        // well as a name with 201 in it.
        mItems = _AllItems().Where(item => $"{item.ItemID} {item.ItemName}".Contains(_Search, StringComparison.CurrentCultureIgnoreCase)).ToList();
        if (mItems.Count == 0) LoggerHelper.Debug("没找到对应数据");
        mUICtrl.bagItemView.Reset();
        mUICtrl.wrapContent.Show(mItems.Count, () => InitUIObj<GmBagItemCtrl>(cItemBar, mUICtrl.bagGrid.Node), ShowItemInfoByid);
    }
    /// <summary>Those of this ship, then those of a server.</summary>
    static IEnumerable<ItemRecord> _AllItems() =>
        TableManager.Instance.AllTables.SelectMany(table => table.AllRows).OfType<RecordItem>()
            .Select(row => new ItemRecord { ItemID = row.TableID, ItemName = row.ItemName })
            .Concat(RowStore.Instance.All<ItemRecord>());

    void ShowItemInfoByid(Node row, int index)
    {
        if (row.Get<GmBagItemCtrl>() is not { } item) return;
        var record = mItems[index];
        (item.commandid, item.labelitemid.Words, item.labelitemname.Words) = (record.ItemID, record.ItemID.ToString(), record.ItemName);
        // The click keeps the record, not the index, so a later search can't change what it
        // orders. Assigning Click replaces the handler of whatever the row showed before.
        item.evtItemClick.Click = _ => mUICtrl.inputCommand.Words = $"//fetch id={record.ItemID} num=1000";
    }
}

public sealed class UIGMPanelCtrl : CBaseDlgCtrl
{
    public Scroll itemView = null!, bagItemView = null!;
    public Grid gridCommand = null!, bagGrid = null!;
    public Field inputCommand = null!, inputSearch = null!;
    public Button evtClose = null!, evtConfirm = null!, evtSearch = null!, evtReset = null!;
    public SZUILoopScrollView wrapContent => bagGrid.Node.Get<SZUILoopScrollView>()!;
}

public sealed class GmCommandItemCtrl : CBaseUICtrl
{
    public Text labelText = null!;
    public Button evtClick = null!;
    public uint commandid;
}

/// <summary>
/// Here commandid holds the ItemID, not a number of enumGmCommand.
/// </summary>
public sealed class GmBagItemCtrl : CBaseUICtrl
{
    public Text labelitemid = null!, labelitemname = null!;
    public Button evtItemClick = null!;
    public uint commandid;
}
