/*
 * Joins the parts of a living figure, its model object, attributes, skills, buffs and state
 * machine, and drives them frame by frame. InitObj creates them before InitCharacterData can fill
 * them, and _OnObjResLoadFinish runs once the model is there and ties in the head display and
 * touch. RunFrame lets the base class, state, skills and buffs take their turns in this order.
 * Events such as the end of a walk are handed on to the state machine, and the virtual methods
 * with empty bodies are hooks for subclasses.
 */
namespace Orvelund.Game;

/// <summary>
/// Everybody who walks on two legs, six or none: the crew at home and both sides of a fight.
/// This file holds what a character is and its frame; what its rows give it and what happens to it stand beside.
/// </summary>
public abstract partial class Character : DymanicObj
{
    protected uint mRoleID;
    protected bool mIsDead;
    protected DBRoleData? mSaveedRoleData;
    protected int mToUseCurHp = int.MaxValue;                            // the largest number means full
    protected UICharacterMono? mRoleHeadUIMono;                          // nothing until the model is there
    EngineAvatar mEngineAvatarObj = null!;
    /// <summary>
    /// Null until the model is loaded, and it stays so if the model has no such component; users
    /// must check.
    /// </summary>
    WidgetReference? mWdigetRefence;

    /// <summary>
    /// The type must be known here, since InitObj arms the model by it and the rows give production
    /// values by it.
    /// </summary>
    protected Character(EObjectType type) => mObjType = type;

    public uint RoleID => mRoleID;
    public ERoleType RoleType { get; private set; }
    public ERoleDuty RoleDuty { get; private set; }
    public DBRoleData? PropDBRoleData => mSaveedRoleData;
    public RecordRoleInfo PropRoleInfoRecord { get; private set; } = null!;
    public AttributeContainer PropAttrContainer { get; private set; } = null!;
    public RoleStateContainer PropRoleState { get; } = new();
    public SkillContainer PropSkillContainer { get; private set; } = null!;
    public StateContainer PropStateContainer { get; private set; } = null!;
    public CharacterStateMachine PropStateMachine { get; private set; } = null!;
    public EngineAvatar GetAvatarObj => mEngineAvatarObj;
    public Room? WorkingRoom { get; set; }
    public FightTeamData? PropFightTeamData { get; set; }
    public SimpleFightTeamData? PropFightSimpleTeamData { get; set; }
    /// <summary>
    /// The simple team wins when both are set. The cast gives ?? the shared type of both sides.
    /// </summary>
    public FightTeam? GetOwnTeam() => (FightTeam?)PropFightSimpleTeamData ?? PropFightTeamData;
    public FightTeam? GetOppositeTeam() => GetOwnTeam()?.Opposite;

    public override void InitObj()
    {
        PropEngineObj = mEngineAvatarObj = new EngineAvatar
        {
            PropLogicObj = this,
            PropLoadFinishCallback = _OnObjResLoadFinish,
            Armed = mObjType == EObjectType.FighterActor,
        };
        PropAttrContainer = new(this, _OnCharacterAttrsChanged, null);
        PropAttrContainer.InitAllAttrs();
        PropSkillContainer = new(this);
        PropStateContainer = new(this);
        PropStateMachine = new(this);
    }

    public override void ClearObjData()
    {
        base.ClearObjData();
        // Calls through this field use ?., so with null they do nothing until a model is loaded
        // again.
        mRoleHeadUIMono = null;
        PropSkillContainer.ClearAllSkill();
        PropStateContainer.ClearAllBuffData();
    }

    public override void RunFrame()
    {
        base.RunFrame();
        PropStateMachine.UpdateCurState();
        PropSkillContainer.UpdateSkill();
        PropStateContainer.UpdateAllBuff();
    }

    protected override void _OnObjResLoadFinish()
    {
        mEngineAvatarObj.PropObjectName = $"{PropName}_{PropTempID}";
        mRoleHeadUIMono = mEngineAvatarObj.GetCharacterHeadUI();
        mWdigetRefence = mEngineAvatarObj.PropSceneObject?.Get<WidgetReference>();
        // Without the component the character keeps its head display but is not registered for
        // touch, and OnDead has nothing to take out.
        if (mWdigetRefence == null) { LoggerHelper.Error("Role WidgetReference is NULL"); return; }
        mWdigetRefence.SetReference(EWidgetReference.Dweller, this);
        InputSystem.Instance.AddAreaGestureWidget(mWdigetRefence, 1);    // before the room behind
    }

    // ---- states
    public void ChangeState(ECharacterState state) => PropStateMachine.ChangeState(state);
    public bool IsInState(ECharacterState state) => PropStateMachine.IsInState(state);
    /// <summary>
    /// Walks along path nodes; a simple move straight to a spot does not count.
    /// </summary>
    public bool IsInPathNodeMoving => IsInState(ECharacterState.Moving) && PropCurMoveState != EMoveState.SimpleMoving;
    public void OnRoomGridChanged() => PropStateMachine.OnRoomGridChanged();
    public void OnStartUseSkill() => PropStateMachine.OnStartUseSkill();
    public override void OnSimpleMoveFinish()
    {
        base.OnSimpleMoveFinish();
        // The state machine gets word so that a state such as CharacterStateFightReady can act on
        // the arrival.
        PropStateMachine.OnSimpleFinish();
    }
    /// <summary>A skill with a name begins, something more than a blow.</summary>
    public virtual void OnUseNamedSkill(RecordSkill skill) { }
    public bool IsStunned => PropRoleState.IsSetState(ERoleState.Sleep);
    public override bool IsCanMove() => !mIsDead && !IsStunned && !PropRoleState.IsSetState(ERoleState.InDoingSkill);

    /// <summary>
    /// Says yes without moving anybody; a real assignment needs an override.
    /// </summary>
    public virtual bool AssignToRoom(Room targetRoom, EMovementMode mode) => true;
    public virtual void OnUpgradeInit() { }
    public virtual bool OnUpgradeUpdate() => false;
    public virtual void OnUpgradeFinish() { }
    public virtual void OnDwellerUpgradeTimeShow() { }
    public virtual void OnDwellerUpgradeTimeHide() { }
    public virtual void OnDwellerUpgradeTimeUpdate() { }

    // ---- what others see
    public void ShowChatPop(string chatStr) => mRoleHeadUIMono?.ShowChatPop(chatStr, PropRotYAngle is >= 0 and <= 180);
    /// <summary>
    /// A standing character 1.8 high gets its display at 1.9, a lying one at the fixed 0.85.
    /// </summary>
    public void LieDown(bool lies) => mRoleHeadUIMono?.SetHeight(lies ? 0.85f : mEngineAvatarObj.Height + 0.1f);
    public void HideChatPop() => mRoleHeadUIMono?.HideChatPop();
    public void HideCharShadow() => mEngineAvatarObj.HideShadow();

    /// <summary>Hangs an effect on the character, or leaves it where the character stands.</summary>
    public EffectObjectBase? ShowEffect(uint effectID, SkillInst? skill = null)
    {
        // The result may be null; the type tests below let that pass, and null is returned.
        var effect = EffectSystem.Instance.CreateEffect(effectID);
        if (effect is EffectObjectMount mount) mount.SetMountCharacter(this);
        if (effect is EffectObjectMove move)
        {
            move.PropPosition = PropPosition;
            // An effect that brings its own way of moving keeps it; others stay where they were
            // put.
            move.PropEffectMoveMode ??= new EffectMoveStatic();
        }
        if (effect != null) effect.PropOwnerSkillInst = skill;
        return effect;
    }
    public virtual void AddBeHitEffect(uint effectID) => ShowEffect(effectID);
    const uint cLevelUpEffect = 20;
    public void ShowLvUpEffect()
    {
        ShowEffect(cLevelUpEffect);
        SoundHelper.PlaySound_UIRoleLvUp1();
    }
}
