/*
 * Picks a random record, turns both characters to each other and lets two timers swap and clear
 * the speech bubbles; an empty table means no talk.
 */
using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Two people have a word: a question, an answer, and on they go.</summary>
public static class SmallTalk
{
    /// <summary>
    /// Two lines of 2700 ms each make 5.4 s, so this must change together with cLine.
    /// </summary>
    public const float Seconds = 5.4f;
    const uint cLine = 2700;                                             // milliseconds

    public static void Begin(Character asker, Character other)
    {
        var all = TableManager.sTableSmallTalk.AllSmallTalkRecord;
        if (all.Count == 0) return;
        var talk = all[App.Current.Random.Next(all.Count)];
        asker.CalRotByTargetPos(other.PropPosition);
        other.CalRotByTargetPos(asker.PropPosition);
        asker.ShowChatPop(talk.Ask);
        TimerManager.AddTimer(cLine, 0, () => { asker.HideChatPop(); other.ShowChatPop(talk.Answer); });
        TimerManager.AddTimer(2 * cLine, 0, other.HideChatPop);
    }
}
