/*
 * Drives an SMStateMachine by hand on fighters from FightRules, with no scene around them.
 * ChangeState takes a state and a parameter, and the tests read the result from the character's
 * movement and turn, from events, or from the error lines that Stage.Told collects.
 */
using System.Numerics;
using Orvelund.Game;
using Orvelund.Game.ByteRows;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Characters that somebody else leads.</summary>
public class BehaviourTests
{
    [Fact]
    public void Whoever_fights_faces_the_other_and_stands()
    {
        using var app = FightRules.Begin();
        var (one, other) = (FightRules.Fighter(101), FightRules.Fighter(102));
        var machine = new SMStateMachine(one);
        Assert.True(machine.IsInState(SMSTATE.None));
        var heard = new List<EventEnum>();
        foreach (var what in (EventEnum[])[EventEnum.MainUserEnterFightState, EventEnum.MainUserExitFightState]) EventDispatcher.AddEventListener(what, _ => heard.Add(what));

        other.PropPosition = new(-3, 0, 0);
        one.MoveToTargetPos(new(9, 0, 0));
        machine.SetFightChar(other);
        machine.ChangeState(SMSTATE.Fight, null);
        Assert.False(one.IsMoving());
        // The first change to Fight came before this flag and so sent nothing. Changing to Fight
        // once more leaves the state and enters it again, which gives exit and enter, and Escape
        // adds the last exit.
        one.PropIsMainRole = true;
        machine.ChangeState(SMSTATE.Fight, null);          // anew
        machine.ChangeState(SMSTATE.Escape, null);
        Assert.Equal([EventEnum.MainUserExitFightState, EventEnum.MainUserEnterFightState, EventEnum.MainUserExitFightState], heard);
        Assert.Equal((SMSTATE.Fight, 270), (machine.GetLastState(), one.PropRotYAngle));
    }

    [Fact]
    public void A_task_leads_to_its_person()
    {
        using var app = FightRules.Begin();
        var heard = Stage.Told();
        var walker = FightRules.Fighter(101);
        var machine = new SMStateMachine(walker);
        machine.ChangeState(SMSTATE.QUEST, "7@12_3");
        machine.ChangeState(SMSTATE.QUEST, "7@a_12_3");
        // Three bad parameters give one line each: one lacks the part before the underscore, one
        // names a person not yet loaded, one has no target.
        machine.ChangeState(SMSTATE.QUEST, "7");
        Assert.Equal(3, heard.Count);
        Assert.Contains("寻路npc的参数配置错误了： 12_3", heard[0]);
        Assert.Contains("寻路npc的数据未找到： 12", heard[1]);

        OlderRows.Load(new NpcRecord { mNpcID = 12, mNpcFindPos = "300,0" });
        machine.ChangeState(SMSTATE.QUEST, "7@a_12_3");
        machine.ChangeState(SMSTATE.None, null);
        machine.ChangeState(SMSTATE.QUEST, null);          // the same again
        for (int i = 0; i < 200; i++) { app.Pass(0.02, walker); machine.UpdateCurState(); }
        // The row's 300 means 3 units, and the walker stops just short of the person.
        Assert.InRange(Vector3.Distance(walker.PropPosition, new(3, 0, 0)), 0.4f, 0.5f);
        Assert.False(walker.IsMoving());
    }
}
