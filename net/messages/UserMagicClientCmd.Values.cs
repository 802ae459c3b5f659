/*
 * Lists values for skills, attacks, targets, directions, VIP powers and player modes, as enums
 * without methods or state. They are of two kinds: enumSkillType, enumSkillTargetType and eDefType
 * give each ordinary member one bit, so members combine with OR, while the others hold one value
 * at a time and are compared whole.
 */
namespace Orvelund.Net;

// What the numbers in these messages mean.
public static partial class UserMagicClientCmd
{
    public enum enumSkillType
    {
        /// <summary>
        /// One bit each up to 512, so StaticAttack with Passive is 2 | 8 = 10. SkillType_Max is -1,
        /// which has all bits set: as a mask it lets every type through, and it is no upper bound
        /// for comparing.
        /// </summary>
        SkillType_AutoAttack = 1, SkillType_StaticAttack = 2, SkillType_State = 4, SkillType_Passive = 8, SkillType_Active = 16,
        SkillType_MoveAttack = 32, SkillType_TeleportAttack = 64, SkillType_TeleportToMeAttack = 128, SkillType_BackOff = 256,
        SkillType_BackTeleportAttack = 512, SkillType_Max = -1
    }

    public enum ATTACKTYPE
    {
        ATTACKTYPE_U2U, ATTACKTYPE_U2N, ATTACKTYPE_N2U, ATTACKTYPE_U2B, ATTACKTYPE_U2P, ATTACKTYPE_N2N, ATTACKTYPE_N2P
    }

    public enum eNpcSearchType
    {
        /// <summary>
        /// Not masks, although npc (1) and user (2) do give 3, which is npcUser: userNpc is 4, a
        /// case of its own and not a third bit.
        /// </summary>
        eNpcSearchType_none, eNpcSearchType_npc, eNpcSearchType_user, eNpcSearchType_npcUser, eNpcSearchType_userNpc
    }

    public enum eMagicRange { eMagicRange_clientChoose = 100 }
    public enum eAiType { eAiType_jinzhan, eAiType_yuancheng }
    /// <summary>
    /// Success is 2, and both 0 and other nonzero values stand for something else, so compare with
    /// RTMAGIC_SUCCESS by name.
    /// </summary>
    public enum RTMAGICENUM { RTMAGIC_FAILURE, RTMAGIC_DUCK, RTMAGIC_SUCCESS, RTMAGIC_DIRECT_FAIL }

    public enum eLuckType
    {
        eLuck_pnormal, eLuck_mnormal, eLuck_pdamage, eLuck_mdamage, eLuck_ignorepdef, eLuck_fatal, eLuck_ignorepdam, eLuck_miss,
        eLuck_ignoreman, eLuck_ignorewoman, eLuck_ignoredam, eLuck_xiaozhao, eLuck_thunder
    }

    public enum enumPopEffect { POP_HP, POP_MP, POP_NUM }

    public enum eVipPower
    {
        /// <summary>
        /// Runs from 0 to eVipPower_goldmineopen at 28, then jumps: zuanshiReset is 121 and
        /// GlobalPoint 155. The last three equal eVipPower_honor, 7, plus 1000, 2000 and 3000. They
        /// do not fit a byte, where 1007 would be cut to 239.
        /// </summary>
        eVipPower_no, eVipPower_teleport, eVipPower_tili, eVipPower_tilinum, eVipPower_jingying, eVipPower_leader, eVipPower_money,
        eVipPower_honor, eVipPower_star, eVipPower_fumo, eVipPower_hero, eVipPower_pack, eVipPower_normalgua, eVipPower_jingyinggua,
        eVipPower_jingyinaward, eVipPower_guard, eVipPower_citan, eVipPower_getbackday, eVipPower_probook, eVipPower_patagua,
        eVipPower_patanum, eVipPower_vipbosstel, eVipPower_ziluolanshop, eVipPower_goldshop, eVipPower_ticketshop, eVipPower_goldmine,
        eVipPower_gvepata, eVipPower_noTalk, eVipPower_goldmineopen, eVipPower_skillpoint = 120, eVipPower_zuanshiReset, eVipPower_yzReset,
        eVipPower_changename, eVipPower_ResetAbattoir, eSetUserData_refreshtask = 128, eVipPower_SilverGain = 151, eVipPower_SilverLimit,
        eVipPower_FreeRelive, eVipPower_TankPoint, eVipPower_GlobalPoint, eVipPower_honor_card = 1007, eVipPower_honor_amoney = 2007,
        eVipPower_honor_bmoney = 3007
    }

    public enum eVipTeleport { eVipTeleport_no, eVipTeleport_king, eVipTeleport_kingJiao, eVipTeleport_kingJiaoBian }
    public enum eVipPack { eVipPack_no, eVipPack_1, eVipPack_2 }
    public enum eVipGua { eVipGua_no, eVipGua_a, eVipGua_yourbest, eVipGua_ss }
    public enum eVipGuard { eVipGuard_no, eVipGuard_green, eVipGuard_blue }
    public enum eVipCiTan { eVipCiTan_no, eVipCiTan_15, eVipCiTan_20 }
    public enum eVipMoneyType { eVipMoneyType_dianjin, eVipMoneyType_goldmine }
    public enum SceneEntryType { SceneEntry_Player, SceneEntry_NPC, SceneEntry_MAX }
    public enum eBuyGetBack { eBuyGetBack_card, eBuyGetBack_money, eBuyGetBack_onekey }

    public enum DirEnum
    {
        /// <summary>
        /// Eight directions from 0 to 7, with two names for each diagonal. The explicit numbers
        /// make the second name repeat the first and keep the count going: DOWNRIGHT is again 1, so
        /// RIGHT is 2. Opposites lie 4 apart, so (d + 4) % 8 turns RIGHT (2) into LEFT (6).
        /// _DIR_WRONG is 8 and has to be ruled out before such sums.
        /// </summary>
        _DIR_DOWN, _DIR_RIGHTDOWN, _DIR_DOWNRIGHT = 1, _DIR_RIGHT, _DIR_UPRIGHT, _DIR_RIGHTUP = 3, _DIR_UP, _DIR_LEFTUP, _DIR_UPLEFT = 5,
        _DIR_LEFT, _DIR_DOWNLEFT, _DIR_LEFTDOWN = 7, _DIR_WRONG
    }

    public enum enmUnStateType { UN_STATE_COMBIN, UN_STATE_NUM }

    public enum eSkillObjMoveType
    {
        eSkillObjMoveType_stand, eSkillObjMoveType_direct, eSkillObjMoveType_directStand, eSkillObjMoveType_leftCurve,
        eSkillObjMoveType_rightCurve
    }

    public enum enumSkillTargetType
    {
        SkillTarget_Self = 1, SkillTarget_Single = 2, SkillTarget_Place = 4, SkillTarget_Npc = 8, SkillTarget_Friend = 16,
        SkillTarget_Enemy = 32, SkillTarget_Pet = 64, SkillTarget_Death = 128, SkillTarget_Point = 256, SkillTarget_Summon = 512,
        SkillTarget_SelfCard = 1024, SkillTarget_FriendCard = 2048, SkillTarget_EnemyCard = 4096, SkillTarget_Max = -1
    }

    public enum eDefType
    {
        eDefType_selfCampV = 1, eDefType_otherCampV = 2, eDefType_selfCampA = 4, eDefType_otherCampA = 8, eDefType_npcA = 16
    }

    public enum ReliveType { ReliveHome, ReliveMoney, ReliveSkill, ReliveFree, ReliveItem }

    public enum PKMODE
    {
        /// <summary>
        /// PKMODE_MAX is 9, the number of modes before it, so a new mode goes in front of it.
        /// </summary>
        PKMODE_NORMAL, PKMODE_ENTIRE, PKMODE_TEAM, PKMODE_TONG, PKMODE_SEPT, PKMODE_COUNTRY, PKMODE_GOODNESS, PKMODE_ALLY, PKMODE_CAMP,
        PKMODE_MAX
    }

    public enum OtherKillSign { eKillSign_None, eKillSign_Npc, eKillSign_Quicksand, eKillSign_Bomb, eKillSign_OtherPlayer }
}
