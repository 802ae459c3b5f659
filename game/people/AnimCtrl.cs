using Orvelund.Engine;

namespace Orvelund.Game;

/// <summary>Plays what characters ask for, with a little sense: nobody stands up from the floor, and only idle people flinch.</summary>
public sealed class AnimCtrl(Figure figure)
{
    static readonly string[] names = ["", "Stand", "ShowStand", "Walk", "Run", "Die", "Hit", "Attack", "Skill", "Cheer", "Vertigo", "Work", "Read", "Sleep", "Dragged"];
    public static string GetAnimNamByType(EAnimState state) => (uint)state < names.Length ? names[(int)state] : "";

    public bool IsPlayingAnim(EAnimState state) => state != EAnimState.None && figure.Plays(GetAnimNamByType(state));

    public void PlayAnim(EAnimState state)
    {
        if (state == EAnimState.IdleStand && IsPlayingAnim(EAnimState.Die)) return;
        if (state == EAnimState.BeHit && !IsPlayingAnim(EAnimState.IdleStand)) return;
        bool restart = state is EAnimState.Die or EAnimState.BeHit or EAnimState.Attack or EAnimState.Skill or EAnimState.Cheer or EAnimState.Vertigo;
        figure.Play(GetAnimNamByType(state), restart);
    }
}
