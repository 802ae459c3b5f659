namespace Orvelund.Game;

/// <summary>Keeps fighters apart: how much room each one takes, and where there is some.</summary>
public static class FightPlace
{
    const float cSlack = 0.15f;                            // who arrives may stop a little before the point
    const float cGiven = 0.15f;                            // so much nobody makes way
    const float cFar = 2.5f;                               // so many steps one makes to come a step closer
    const float cDetour = 1.5f;                            // so much farther one goes to a place that was chosen already

    public static float GetSpace(Character one, Character other) => (one.PropRoleInfoRecord.RealWidth + other.PropRoleInfoRecord.RealWidth) / 2;

    /// <summary>Whether somebody can fight from where they are. Who stands there already is not sent away for a hand's breadth.</summary>
    public static bool IsGood(FighterActor who, Character target, float reach)
    {
        var (x, since) = (who.PropPosition.X, who.PropStateMachine.CharacterFighting.RunsSince);
        return MathF.Abs(target.PropPosition.X - x) <= reach && _IsFree(who, target, x, since > 0 ? 0.02f : cGiven, since);
    }

    /// <summary>
    /// The best free place to fight from: as soon as the target is in reach, or right beside somebody who is in the way.
    /// Blows from a little too far are better than a run round everybody.
    /// </summary>
    /// <param name="held">where it stands or is going; it keeps to that unless another place is clearly better, or it would run to and fro</param>
    public static float Find(FighterActor who, Character target, float reach, float held)
    {
        float x = who.PropPosition.X, goal = target.PropPosition.X, near = reach - cSlack, best = x, least = float.MaxValue;
        var (from, to) = who.GetOwnTeam()!.Ground;
        if (_IsFree(who, target, held, cGiven, who.PropStateMachine.CharacterFighting.RunsSince)) (best, least) = (held, _Effort(held) - cDetour);
        _Try(Math.Clamp(Math.Clamp(x, goal - near, goal + near), from, to));
        _TryBeside(who.GetOwnTeam());
        _TryBeside(who.GetOppositeTeam());
        return best;

        float _Effort(float place) => MathF.Abs(place - x) + cFar * MathF.Max(0, MathF.Abs(place - goal) - near);
        void _Try(float place)
        {
            float effort = _Effort(place);
            if (effort < least && place >= from && place <= to && _IsFree(who, target, place, 0.01f, double.MaxValue)) (best, least) = (place, effort);
        }
        void _TryBeside(FightTeam? team)
        {
            if (team == null) return;
            foreach (var other in team.GetAllFighter())
            {
                if (other == who) continue;
                float place = _Place(other, target), space = GetSpace(who, other);
                _Try(place - space);
                _Try(place + space);
            }
        }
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

    /// <param name="since">nobody makes way for those who have set out later, and who stands for nobody who runs: two would make way for each other for ever</param>
    static bool _IsFree(FighterActor who, Character target, float x, float slack, double since) =>
        _IsFree(who, target, x, slack, since, who.GetOwnTeam()) && _IsFree(who, target, x, slack, since, who.GetOppositeTeam());
    static bool _IsFree(FighterActor who, Character target, float x, float slack, double since, FightTeam? team)
    {
        if (team == null) return true;
        foreach (var other in team.GetAllFighter())
        {
            double later = other.PropStateMachine.CharacterFighting.RunsSince;
            if (other != who && (later == 0 || later < since) && MathF.Abs(_Place(other, target) - x) < GetSpace(who, other) - slack) return false;
        }
        return true;
    }
    /// <summary>A target that runs is met on its way.</summary>
    static float _Place(FighterActor other, Character target) => other == target ? other.PropPosition.X : other.PropStateMachine.CharacterFighting.StandX;
}
