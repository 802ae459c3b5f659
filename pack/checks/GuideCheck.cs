using static Orvelund.Game.TableManager;

namespace Orvelund.Pack;

/// <summary>The steps that show a newcomer round: each points at something that exists.</summary>
sealed class GuideCheck(Action<string> mistake) : Check(mistake)
{
    static readonly uint[] ends = [10000, 20000, 30000];                 // where the three chains stop

    public override void Run()
    {
        var steps = sTableNewUserGuide.AllNewUserGuideRecord;
        var ids = Ids(steps, step => step.GuideID);
        var (talks, maps, roles) = (Ids(sTableNpcDialog.AllNpcDialogRecord, line => line.DialogID), Ids(sTableMapData.AllMapDataRecord, map => map.MapID), Ids(sTableRoleInfo.AllRoleInfoRecord, role => role.RoleID));
        var (rooms, kinds) = (Ids(sTableRoomData.AllRoomDataRecord, room => room.RoomID), Ids(Rooms(), room => room.Type));
        Must(ids.Contains(1) && !ids.Overlaps(ends), "NewUserGuide", "it begins with row 1, and 10000, 20000 and 30000 are its ends");
        foreach (var step in steps)
        {
            var place = $"NewUserGuide, row {step.GuideID}";
            Must(ids.Contains(step.SaveStepID) || ends.Contains(step.SaveStepID), place, $"there is no step {step.SaveStepID} to go on with");
            var part = Numbers(step.GuideTypeParam, '-');
            Must(step.GuideType switch
            {
                1 or 5 or 10 or 30 => true,
                2 => talks.Contains(part[0]),
                3 => part[0] is >= 1 and <= 25 or 30 or 31 or 40 or 41,
                4 => rooms.Contains(part[0]) && part.Length is 1 or 3,
                6 => roles.Contains(part[0]) && kinds.Contains(part[1]),
                20 => maps.Contains(part[0]),
                _ => false
            }, place, $"'{step.GuideTypeParam}' doesn't fit a step of kind {step.GuideType}");
        }
        foreach (var (first, second) in steps.Zip(steps.Skip(1)))
            Must(first.GuideType != 2 || second.GuideType != 2 || second.DelayTime > 0, $"NewUserGuide, row {second.GuideID}", "a talk after a talk wants a pause");
    }
}
