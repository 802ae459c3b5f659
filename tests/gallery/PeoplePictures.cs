/*
 * Takes pictures of people in two settings: figures with equipment in a bare scene with its own
 * camera, and the crew aboard a ship under the pointer. The first test turns the same five figures
 * between pictures. The second moves the pointer over chosen places and then shows a runner's way
 * with developer mode on.
 */
using System.Numerics;
using Orvelund.Engine;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>People, and what the pointer does to them and their rooms.</summary>
[Collection("alone"), Trait("Category", "Pictures")]
public class PeoplePictures
{
    [Fact]
    public void Equipment_is_seen_on_people_of_every_build()
    {
        using var app = new App(Stage.Window());
        new Node("Eye", app.Scene) { Position = new(0, 1.3f, -6.2f) }.Add<Camera>(c => (c.Clear, c.Near) = (new Color(30, 60, 74), 1));
        uint[] crew = [301, 102, 204, 103, 205];
        string[][] worn = [["gear:BottleGear", "gear:LanternGear"], ["gear:LifebuoyGear"], ["gear:LanternGear"], ["gear:BottleGear"], ["gear:LifebuoyGear", "gear:LanternGear"]];
        // crew[i] wears worn[i], so the two arrays must have the same length. The figures stand
        // 1.5 apart from x = -3 to 3, turned by 90 and -90 in alternation, and the last two run.
        for (int i = 0; i < crew.Length; i++)
        {
            var node = new Node("Who", app.Scene) { LocalPosition = new(i * 1.5f - 3, 0, 0), LocalAngles = new(0, i % 2 == 0 ? 90 : -90, 0) };
            node.Add<Figure>(f => (f.Model, f.Begin) = (app.Assets.Need<Model>($"Role_{crew[i]}"), i > 2 ? "Run" : "Stand"));
            var tool = node.Add<ShowModelTool>(t => t.TargetEquipPathList = worn[i]);
            // The figure and its tool get one frame before the equipment is hung on.
            app.Step();
            tool.AddEquipList();
        }
        app.Wait(1);
        app.Save("equipment-back");
        // The camera's node is a child of the scene too; the test for a Figure keeps it from being
        // turned.
        foreach (var one in app.Scene.Children) if (one.Get<Figure>() != null) one.LocalAngles = new(0, 0, 0);
        app.Wait(0.2);
        app.Save("equipment-away");
        foreach (var one in app.Scene.Children) if (one.Get<Figure>() != null) one.LocalAngles = new(0, 180, 0);
        app.Wait(0.2);
        app.Save("equipment-front");
    }

    [Fact]
    public void What_the_pointer_rests_on_lights_up_and_developers_see_the_ways()
    {
        var host = Stage.Window();
        // Developer mode is set on the host before the ship is started with it.
        host.Dev = true;
        using var app = Stage.Ship(host, Voyage.Late);
        CameraSystem.Instance.SetToPosition(new(24, -6, -15));
        app.Wait(1);
        // Holds the pointer on a place for 40 frames, long enough for the highlight to show. The
        // pointer is set after Next in each frame, or the window's own mouse position would
        // replace it.
        void Rest(string name, Vector3 place)
        {
            for (int i = 0; i < 40; i++)
            {
                app.Host.Next(app.Input);                  // the window tells where the mouse is; here it is where we want it
                app.Input.Pointer = Stage.Pixel(place);
                app.Step();
            }
            app.Save(name);
        }
        Rest("pointer-nowhere", new(0, -100, 0));
        Rest("pointer-room", Voyage.At(1, 3).GetGridElementCenter() + new Vector3(-2, 0.6f, 0));
        // Takes the dweller nearest to the point the camera faces, so that the person is in view,
        // and aims one unit above their position.
        Rest("pointer-person", MainSceneSystem.Instance.GetAllDwellerActor()!.MinBy(one => Vector3.Distance(one.PropPosition, new(24, -6, 0)))!.PropPosition + new Vector3(0, 1, 0));
        app.Type("\\");
        // Somebody must be under way for the picture to show a way, so the dweller is sent running
        // just before it.
        Voyage.Dweller(301).SetTarget(Voyage.At(3, 3).GetRoomSectionMono()!.PathNode, EMovementMode.Running);
        app.Wait(0.3);
        app.Save("guides");
    }
}
