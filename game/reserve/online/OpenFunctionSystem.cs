/*
 * Remembers as bits which functions the server has unlocked. HandlerOpenFuncCmd adds the bits of
 * each message and then raises an event, IsOpenFunc tests them, and only ClearSysData takes them
 * away.
 */
using Orvelund.Engine;
using static Orvelund.Net.UserDataClientCmd;

namespace Orvelund.Game;

/// <summary>What a server has unlocked for the player. It can only become more.</summary>
public sealed class OpenFunctionSystem : GameSystemBase
{
    public static OpenFunctionSystem Instance => App.Current.Single<OpenFunctionSystem>();

    EOpenFuncOne mOpenFunctionParamOne;
    EOpenFuncTwo mOpenFunctionParamTwo;

    /// <summary>Of several functions one is enough.</summary>
    public bool IsOpenFunc(EOpenFuncOne func) => (mOpenFunctionParamOne & func) != 0;
    /// <summary>
    /// With 2 held, asking for 3 gives true; asking for 0 gives false.
    /// </summary>
    public bool IsOpenFunc(EOpenFuncTwo func) => (mOpenFunctionParamTwo & func) != 0;

    public void HandlerOpenFuncCmd(stUserPlatformDataClientCmd cmd)
    {
        // OR keeps what is open: 1 held and 8 received give 9, and a message of 0 closes nothing.
        mOpenFunctionParamOne |= (EOpenFuncOne)cmd.platform;
        mOpenFunctionParamTwo |= (EOpenFuncTwo)cmd.platform2;
        EventDispatcher.TriggerEvent(cmd.flag != 0 ? EventEnum.OpenFuncChanged : EventEnum.OpenFuncInitFinish);
    }

    public override void ClearSysData() => (mOpenFunctionParamOne, mOpenFunctionParamTwo) = (0, 0);
}

/// <summary>
/// The values are matched against the server's bits, so an entry must keep its place. Bit 31 is
/// still free and would need 1u, because 1 &lt;&lt; 31 is a negative int.
/// </summary>
[Flags]
public enum EOpenFuncOne : uint
{
    AutoPick = 1 << 0, OFFLine = 1 << 1, Evilbossfunc = 1 << 2, EquipStrengthen = 1 << 3,
    OpenCave1 = 1 << 4, OpenCave2 = 1 << 5, OpenCave3 = 1 << 6, OpenCave4 = 1 << 7, OpenCave5 = 1 << 8, OpenCave6 = 1 << 9, OpenCave7 = 1 << 10,
    EquipCopy = 1 << 11, Hero = 1 << 12, OpenBox = 1 << 13, ChangeCard = 1 << 14, Mail = 1 << 15, Sign = 1 << 16, CombatUp = 1 << 17, RiChang = 1 << 18,
    Shop = 1 << 19, DianJinShou = 1 << 20, Rank = 1 << 21, Arena = 1 << 22, DialyCopy = 1 << 23, Union = 1 << 24, UnionQuest = 1 << 25,
    GrowupQuest = 1 << 26, GemStone = 1 << 27, ActiveList = 1 << 28, PKOpen = 1 << 29, UnionCopy = 1 << 30
}

[Flags] public enum EOpenFuncTwo : uint { ErYuan = 1, CrossServerPK = 2 }
