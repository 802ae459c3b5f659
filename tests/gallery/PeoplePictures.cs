using System.Numerics;
using Orvelund.Game;
using Xunit;

namespace Orvelund.Tests;

/// <summary>People, and what the pointer does to them and their rooms.</summary>
[Collection("alone"), Trait("Category", "Pictures")]
public class PeoplePictures
{
    [Fact]
    public void What_the_pointer_rests_on_lights_up_and_developers_see_the_ways()
    {
        var host = Stage.Window();
        host.Dev = true;
        using var app = Stage.Ship(host, Voyage.Late);
        CameraSystem.Instance.SetToPosition(new(24, -6, -15));
        app.Wait(1);
        void Rest(string name, Vector3 place)
        {
            for (int i = 0; i < 40; i++)
            {
                app.Host.Next(app.Input);                  // the window tells where the mouse is; here it is where we want it
                var at = CameraSystem.Instance.PropMainCam.View.ToScreen(place);
                app.Input.Pointer = new(at.X, at.Y);
                app.Step();
            }
            app.Save(name);
        }
        Rest("pointer-nowhere", new(0, -100, 0));
        Rest("pointer-room", Voyage.At(1, 3).GetGridElementCenter() + new Vector3(-2, 0.6f, 0));
        Rest("pointer-person", MainSceneSystem.Instance.GetAllDwellerActor()!.MinBy(one => Vector3.Distance(one.PropPosition, new(24, -6, 0)))!.PropPosition + new Vector3(0, 1, 0));
        app.Input.Typed.Add('\\');
        app.Step();
        app.Input.Typed.Clear();
        Voyage.Dweller(301).SetTarget(Voyage.At(3, 3).GetRoomSectionMono()!.PathNode, EMovementMode.Running);
        app.Wait(0.3);
        app.Save("guides");
    }
}
