namespace Orvelund.Game;

/// <summary>Keeps fighters apart: how much room each one takes, and where there is some.</summary>
public static class FightPlace
{
    const float cStep = 0.1f, cSlack = 0.15f;              // who arrives may stop a little before the point

    public static float GetSpace(Character one, Character other) => (one.PropRoleInfoRecord.RealWidth + other.PropRoleInfoRecord.RealWidth) / 2;

    /// <summary>Whether somebody can fight from where they are. Who stands there already is not sent away for a hand's breadth.</summary>
    public static bool IsGood(FighterActor who, Character target, float reach, bool isRunning)
    {
        float x = who.PropPosition.X;
        return MathF.Abs(target.PropPosition.X - x) <= reach && _IsFree(who, target, x, isRunning ? 0.02f : cSlack);
    }

    /// <summary>
    /// The nearest free place from which the target can be reached, on either side of it. When all of them are taken the way to the target becomes longer,
    /// not the crowd denser.
    /// </summary>
    /// <param name="side">1 or -1: only to the right or to the left of the target</param>
    public static float Find(FighterActor who, Character target, float reach, int side = 0)
    {
        float x = who.PropPosition.X, goal = target.PropPosition.X, near = reach - cSlack;
        float wanted = Math.Clamp(x, goal - near, goal + near);
        var (from, to) = who.GetOwnTeam()!.Ground;
        for (; ; near += GetSpace(who, target))
        {
            for (float away = 0; away <= to - from; away += cStep)
            {
                if (_IsUsable(wanted + away)) return wanted + away;
                if (_IsUsable(wanted - away)) return wanted - away;
            }
            if (near > to - from) return x;
        }
        bool _IsUsable(float place) => (side == 0 || (place - goal) * side > 0) && place >= from && place <= to && MathF.Abs(place - goal) <= near + 0.01f && _IsFree(who, target, place, 0);
    }

    /// <summary>Whether somebody is in the way of who runs, or still beside.</summary>
    /// <param name="depth">on which the runner would go</param>
    public static bool IsPassing(FighterActor who, float way, float depth) =>
        _IsPassing(who, way, depth, who.GetOwnTeam()) || _IsPassing(who, way, depth, who.GetOppositeTeam());
    static bool _IsPassing(FighterActor who, float way, float depth, FightTeam? team)
    {
        if (team == null) return false;
        foreach (var other in team.GetAllFighter())
        {
            float ahead = (other.PropPosition.X - who.PropPosition.X) * MathF.Sign(way), near = GetSpace(who, other);
            if (other != who && ahead > -near && ahead < MathF.Min(MathF.Abs(way), 2 * near) && MathF.Abs(other.PropPosition.Z - depth) < 0.6f) return true;
        }
        return false;
    }

    static bool _IsFree(FighterActor who, Character target, float x, float slack) =>
        _IsFree(who, target, x, slack, who.GetOwnTeam()) && _IsFree(who, target, x, slack, who.GetOppositeTeam());
    static bool _IsFree(FighterActor who, Character target, float x, float slack, FightTeam? team)
    {
        if (team == null) return true;
        foreach (var other in team.GetAllFighter())
        {
            float place = other == target ? other.PropPosition.X : other.PropStateMachine.CharacterFighting.StandX;      // a target that runs is met on its way
            if (other != who && MathF.Abs(place - x) < GetSpace(who, other) - slack) return false;
        }
        return true;
    }
}
