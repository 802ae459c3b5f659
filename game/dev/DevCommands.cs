/*
 * Turns a typed line into an action on the running game and answers with text. Run splits the line
 * at spaces, finds the command by its first word, and hands the remaining words to the function of
 * that entry. The functions read their words by position and don't check how many there are: a
 * missing or malformed word throws, and Run answers with the usage of the command. An empty answer
 * means that there is nothing to say.
 */
using System.Globalization;
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>What a developer can tell the running game: the key ` opens the line for it in a game that was started with --dev.</summary>
public static class DevCommands
{
    /// <param name="Run">gets the words behind the name and gives what there is to say</param>
    /// <param name="Order">what servers call it, with names before its words: "//fetch id=401 num=500"</param>
    sealed record Command(string Name, string Takes, string Does, Func<string[], string> Run, string Order = "");

    /// <summary>
    /// The help entry reads this field from within its own initialiser. That works because the
    /// lambda runs only when the command is called, and by then the array is set. The search takes
    /// the first match, so an entry that repeats an earlier name could not be reached by it.
    /// </summary>
    static readonly Command[] all =
    [
        new("help", "", "lists all commands", _ => string.Join('\n', Array.ConvertAll(all!, c => $"{c.Name} {c.Takes}: {c.Does}"))),
        new("give", "ITEM NUMBER", "puts goods or things on board: give 401 500", words => _Give(_Number(words, 0), _Number(words, 1)), "//fetch"),
        new("hours", "NUMBER", "lets so many hours pass, as if the game had been closed", words =>
        {
            var passed = TimeSpan.FromHours(_Number(words, 0));
            App.Current.Clock.Ahead += passed;
            return $"It is {App.Current.Clock.Utc + passed:u}";
        }),
        new("speed", "NUMBER", "lets the game run so many times as fast; 1 is normal", words => { CGameRoot.Instance.SetGameTimeSpeed(_Number(words, 0)); return ""; }),
        new("goto", "MAP", $"goes to a map, with the last team: goto 102; {MainSceneSystem.cMainCityID} is the ship", words => { MainSceneSystem.Instance.GotoScene(_Number(words, 0)); return ""; }),
        new("win", "", "ends the fight", _ =>
        {
            // ToArray takes a copy, so the team's own list may change while the damage is dealt.
            // Without a fight scene or an enemy team the loop has nothing to walk over.
            foreach (var stray in MainSceneSystem.Instance.GetCurFightScene()?.SimpleEnemyTeam?.GetAllFighter().ToArray() ?? [])
                stray.SubCurHp(int.MaxValue / 2);
            return "";
        }),
        new("crew", "", "brings newcomers to the door", _ => { MainSceneSystem.Instance.TestGetCanAddDweller(); return ""; }),
        new("open", "SCREEN", "opens a screen: open UITask", words => _Screen(words[0], ui => ui.OpenUI())),
        new("close", "SCREEN", "closes it again", words => _Screen(words[0], ui => ui.CloseUI())),
        new("connect", "ADDRESS PORT NAME", "goes online by a login server: connect 127.0.0.1 9000 ada", words =>
        {
            // The port must fit a ushort: 70000 overflows. All three words are read before the
            // call, so a bad one ends in the usage line and no connection is begun.
            NetAutoConnect.Instance.ConnectLoginServer(words[0], ushort.Parse(words[1], CultureInfo.InvariantCulture), words[2]);
            return "";
        }),
        new("zones", "NAME", "asks the channel's server for its zones, in the name of somebody", words => { SDKManager.Instance.GetCurUseSDK().AskForZones(words[0]); return ""; }),
        new("pay", "PRODUCT MONEY", "orders something that costs real money, where the channel sells any", words =>
        {
            SDKManager.Instance.GetCurUseSDK().SDKPay("", "", words[0], words[0], "", words[1], "", "", "", "");
            return "";
        }),
        new("text", "NUMBER", "shows a text of the game", words => TableHelper.GetTextByYYBID(_Number(words, 0))),
        new("sound", "ROW", "plays a sound of the table", words => { SoundSystem.Instance.PlaySFXSoundByTableID(_Number(words, 0)); return ""; }),
        new("workshop", "", "leads to the tools of those who make the game", _ => MainSceneSystem.Instance.GotoScene(new WorkshopScene(), 0) ? "" : "another map is just loading"),
        new("tree", "NODE", "writes a node with all below it, as a template would: tree EvtTaskBtn", words =>
            (App.Current.Keep.Below(words[0]) ?? App.Current.Scene.Below(words[0])) is { } node ? TreeText.Of(node) : $"nothing is named {words[0]}")
    ];

    /// <summary>A mistake of the one who types ends in words, never in the game.</summary>
    public static string Run(string line)
    {
        var words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length == 0) return "";
        if (Array.Find(all, c => c.Name == words[0] || c.Order == words[0]) is not { } command) return $"There is no '{words[0]}'; try help.";
        // Cuts each word up to its first '=': "//fetch id=401 num=500" becomes "//fetch", "401",
        // "500". A word without '=' stays whole, since IndexOf gives -1 and the slice then starts
        // at 0. The names are not compared with anything; only the order of the values counts.
        if (command.Order == words[0]) words = Array.ConvertAll(words, word => word[(word.IndexOf('=') + 1)..]);
        // For a number, "abc" throws FormatException, "-1" OverflowException, and a missing word
        // IndexOutOfRangeException. The same kinds thrown deeper inside a command end as its usage
        // too; other kinds reach the caller.
        try { return command.Run(words[1..]); }
        catch (Exception e) when (e is FormatException or OverflowException or IndexOutOfRangeException or ArgumentException)
        {
            return $"{command.Name} {command.Takes}: {command.Does}";
        }
    }

    static uint _Number(string[] words, int at) => uint.Parse(words[at], CultureInfo.InvariantCulture);

    static string _Give(uint item, uint number)
    {
        // Looked up before anything is added, so an unknown number changes nothing. The count in
        // the answer is read after the adding and so is what the bag holds, not what was given.
        if (ItemManager.Instance.GetItemById(item) is not { } known) return $"no item has the number {item}";
        MainDataManager.Instance.AddItem(item, number);
        return $"{known.GetName()}: {BagSystem.Instance.GetItemCountById(item)}";
    }

    static string _Screen(string name, Action<UISystemBase> use)
    {
        if (UIManagerSystem.Instance.GetScreen(name) is not { } ui) return $"no screen is named {name}";
        use(ui);
        return "";
    }
}
