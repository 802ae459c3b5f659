namespace Orvelund.Game;

/// <summary>What a character does at present. States without behaviour of their own are objects of this class.</summary>
public class CharacterStateBase(Character tarChar, ECharacterState type) : BaseState
{
    protected readonly Character mOwnerCharacter = tarChar;
    public ECharacterState StateType => type;

    public virtual void OnSimpleMoveFinish() { }
    public virtual void OnRoomGridChanged() { }
    public virtual void OnStartUseSkill() { }
}
