/*
 * Checks the table of guide steps against the talks, maps, people, rooms and buttons that the
 * steps name. Run first gathers the ids of those tables into sets, then tests each step's
 * successor and its parameter, whose meaning depends on the kind of step. A last pass looks at
 * neighbouring rows for two talks without a pause.
 */
using Orvelund.Game;
using static Orvelund.Game.TableManager;
using static Orvelund.Game.EUserGuideType;

namespace Orvelund.Pack;

/// <summary>The steps that show a newcomer round: each points at something that exists.</summary>
sealed class GuideCheck(Action<string> mistake) : Check(mistake)
{
    public override void Run()
    {
        var steps = sTableNewUserGuide.AllNewUserGuideRecord;
        var ids = Ids(steps, step => step.GuideID);
        var talks = Ids(sTableNpcDialog.AllNpcDialogRecord, line => line.DialogID);
        var maps = Ids(sTableMapData.AllMapDataRecord, map => map.MapID);
        var roles = Ids(sTableRoleInfo.AllRoleInfoRecord, role => role.RoleID);
        var rooms = Ids(sTableRoomData.AllRoomDataRecord, room => room.RoomID);
        var kinds = Ids(Rooms(), room => room.Type);
        // An end number must not be a row as well, or a SaveStepID of 10000 could mean both a step
        // and the end.
        Must(ids.Contains(1) && !ids.Any(NewGuideSystem.IsEnd), "NewUserGuide", "it begins with row 1, and 10000, 20000 and 30000 are its ends");
        foreach (var step in steps)
        {
            var place = $"NewUserGuide, row {step.GuideID}";
            Must(ids.Contains(step.SaveStepID) || NewGuideSystem.IsEnd(step.SaveStepID), place, $"there is no step {step.SaveStepID} to go on with");
            var part = Numbers(step.GuideTypeParam, '-');
            // Only the chosen arm reads part, so the first three kinds may leave the parameter
            // empty while the others need at least one number. For a 3D click, "5" names a room
            // alone and "5-2-3" adds a place that the hull must hold; "5-2" fits neither form and
            // fails.
            Must((EUserGuideType)step.GuideType switch
            {
                eGuideType_StartGame or eGuideType_2DUI_Drag or eGuideType_Show => true,
                eGuideType_NPC_Dialog => talks.Contains(part[0]),
                eGuideType_2DUI_Click => UINewUserGuideSystem.Buttons.ContainsKey(part[0]),
                eGuideType_AnyClick => UINewUserGuideSystem.CloseButtons.ContainsKey(part[0]),
                eGuideType_3DUI_Click => rooms.Contains(part[0]) && (part.Length == 1 || part.Length == 3 && Hull.Home.Holds((int)part[1], (int)part[2])),
                eGuideType_3DUI_Drag => roles.Contains(part[0]) && kinds.Contains(part[1]),
                eGuideType_Fight => maps.Contains(part[0]),
                _ => false
            }, place, $"'{step.GuideTypeParam}' doesn't fit a step of kind {step.GuideType}");
        }
        // Pairs are neighbours in table order, not steps linked by SaveStepID. The pause is asked
        // of the second talk.
        foreach (var (first, second) in steps.Zip(steps.Skip(1)))
            Must(first.GuideType != (byte)eGuideType_NPC_Dialog || second.GuideType != (byte)eGuideType_NPC_Dialog || second.DelayTime > 0,
                $"NewUserGuide, row {second.GuideID}", "a talk after a talk wants a pause");
    }
}
