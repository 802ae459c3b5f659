namespace Orvelund.Game;

/// <summary>The effects' own chance: they must not change the dice of the game.</summary>
sealed class EffectDice
{
    readonly Random random = new(11);
    public float Next() => random.NextSingle();
}
