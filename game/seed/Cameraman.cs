using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Seeds;

/// <summary>Moves the camera on its node: drag to pan, wheel to zoom towards the pointer, always within the ship.</summary>
public sealed class Cameraman : Component, IFrame
{
    public const float Near = 7, Far = 22, Wall = 2;       // distances to the place where people walk
    Vector3 goal;                                          // the camera glides there
    Camera camera = null!;

    protected override void OnCreate() { camera = Node.Get<Camera>()!; goal = Node.LocalPosition; App.Touches.Gestures += Follow; }
    protected override void OnDestroy() => App.Touches.Gestures -= Follow;

    void Follow(Gesture gesture)
    {
        if (gesture.OnWidget) return;
        if (gesture.Kind == GestureKind.Pan)
        {
            float unit = -Node.LocalPosition.Z * 2 / camera.View.Projection.M22 / camera.View.Height;    // of the world in one pixel
            goal -= new Vector3(gesture.By, 0) * unit;
            Node.LocalPosition = Limit(Node.LocalPosition - new Vector3(gesture.By, 0) * unit);          // the hand holds the ship
        }
        else if (gesture.Kind == GestureKind.Pinch)
        {
            var held = camera.View.ToWorld(gesture.At, -Node.LocalPosition.Z);
            float z = Math.Clamp(goal.Z * MathF.Pow(0.88f, gesture.Scale), -Far, -Near);
            goal = held + (goal - held) * (z / goal.Z);
            goal.Z = z;
        }
        goal = Limit(goal);
    }

    /// <summary>Glides to a room. A panel takes the lower part of the window; the room stands in the middle above it.</summary>
    public void Show(Room room, float above = 0, float distance = 14)
    {
        goal = room.Node.Position + new Vector3(0, Ship.CellHeight / 2f - above * distance * MathF.Tan(camera.Fov / 2 * Space.Degree), -distance);
        goal = Limit(goal);
    }

    Vector3 Limit(Vector3 eye)
    {
        float up = -eye.Z * MathF.Tan(camera.Fov / 2 * Space.Degree), side = up * App.Input.Width / App.Input.Height;
        const float air = 6;                               // around the ship
        return new(Within(eye.X, side - air, Ship.Columns * Ship.CellWidth + air - side), Within(eye.Y, up - Ship.Decks * Ship.CellHeight - 1, air - up), eye.Z);
        static float Within(float x, float from, float to) => from > to ? (from + to) / 2 : Math.Clamp(x, from, to);
    }

    public void OnFrame() => Node.LocalPosition = Vector3.Lerp(Node.LocalPosition, goal, 1 - MathF.Exp(-10 * App.Clock.RealStep));
}
