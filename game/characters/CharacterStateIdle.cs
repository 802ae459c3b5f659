namespace Orvelund.Game;

/// <summary>Stands, and at home makes something of the free time.</summary>
public sealed class CharacterStateIdle(Character tarChar) : CharacterStateBase(tarChar, ECharacterState.Idle)
{
}
