/*
 * Prepares a saved account with rooms in many states, starts the ship with it and photographs the
 * rooms from several places. The states that can be saved are written in the callback before the
 * ship exists; the others are brought about in the running game between pictures. Each change
 * stays for the later pictures, so their order matters.
 */
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>Every state of a room, for people to look at.</summary>
[Collection("alone"), Trait("Category", "Pictures")]
public class RoomPictures
{
    [Fact]
    public void Rooms_show_what_happens_in_them()
    {
        using var app = Stage.Ship(Stage.Window(), account =>
        {
            Voyage.Late(account);
            long now = GameTimeSystem.GetCurTimestamp();
            // Levels are spread by place: row 3, column 5 gives 3 * 2 + 5 / 4 = 7, cut to the
            // type's highest level. Math.Max keeps the upper bound at 1 or more, since Clamp
            // throws when it lies below the lower. Rooms in columns divisible by 3 have no
            // product, the others 90.
            foreach (var room in account.RoomData)
            {
                uint most = TableHelper.GetRoomMaxLevel((ERoomType)room.RoomType);
                room.RoomLevel = Math.Clamp((uint)(room.PosRow * 2 + room.PosCol / 4), 1, Math.Max(1, most));
                (room.ProductValue, room.ProductTimestamp) = (room.PosCol % 3 == 0 ? 0 : 90, now);
            }
            // Puts a room into building work towards the next level, begun the given time before
            // now. It must run after the loop above, which would overwrite the level; a place
            // without a room throws.
            void Building(int deck, int column, long since, uint level)
            {
                var room = Array.Find(account.RoomData, room => room.PosRow == deck && room.PosCol == column)!;
                (room.RoomLevel, room.TarRoomLevel, room.UpgradeTimestamp) = (level, level + 1, now - since);
            }
            Building(3, 3, 3000, 6);                       // for long
            Building(3, 5, 40, 0);                         // new, and nearly done
            Building(2, 3, 12, 1);
            account.MainData.TrunkMapId = 105;
            Array.Find(account.RoomData, room => room.RoomType == 104)!.RoomLevel = 3;
        });
        app.Translate = id => TableHelper.GetTextByYYBID((uint)id);
        // The camera stands at minus the distance on Z, so a greater distance shows more rooms.
        // The default wait is 1.5 seconds.
        void Look(string name, float x, float y, float distance, double seconds = 1.5)
        {
            CameraSystem.Instance.SetToPosition(new(x, y, -distance));
            app.Wait(seconds);
            app.Save(name);
        }
        Look("room_states", 33, -14, 19, 2);
        // Selecting the room and letting go at once starts the collecting, which is caught 0.4
        // seconds later.
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(Voyage.At(4, 5));
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(null);
        app.Wait(0.4);
        app.Save("room_collect");
        ((ProductionRoom)Voyage.At(2, 5)).Speedup();
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(Voyage.At(2, 6));
        Look("room_chosen", 39, -11, 14, 0.7);
        MainSceneSystem.Instance.GetCurHomeScene()!.SetCurSelectedRoom(null);
        RoomUpdateSystem.Instance.RefreshAllAlarmMapData();
        Look("room_alarm", 24, -18, 14, 2.5);
        // All three are set down at one place first and then sent to another row, so that they
        // need the lift together; the picture comes 1.6 seconds into their run.
        foreach (var id in (uint[])[101, 102, 201]) Voyage.Dweller(id).TeleportToTarget(Voyage.At(4, 2).GetRoomSectionMono()!.PathNode);
        foreach (var id in (uint[])[101, 102, 201]) Voyage.Dweller(id).SetTarget(Voyage.At(1, 3).GetRoomSectionMono()!.PathNode, EMovementMode.Running);
        Look("room_lift", 17, -18, 8, 1.6);
        // Takes away exactly the power there is, leaving none. This comes last because the earlier
        // pictures need lit rooms.
        MainDataManager.Instance.SubResPower(MainDataManager.Instance.PowerNum);
        Look("room_dark", 39, -14, 19, 3);
    }
}
