using System.Numerics;

namespace Orvelund.Game;

// The whole ship in one picture, and the shortest way to a piece of it.
public sealed partial class CameraSystem
{
    /// <summary>The wheel leads back until the whole ship stands in the picture.</summary>
    float _FarthestZ => Math.Min(mCamConfigData.MinZ, _DistanceFor(new(mCamConfigData.WholeRight - mCamConfigData.WholeLeft, 0)));
    float _DistanceFor(Vector2 size) => -Math.Max(size.X / mHalfHorizontalFovTanValue, size.Y / mHalfVerticalFovTanValue) / 2;

    /// <summary>What the picture shows in the plane of the scene, from its middle to its edges.</summary>
    public Vector2 HalfPicture => -mCamPosition.Z * new Vector2(mHalfHorizontalFovTanValue, mHalfVerticalFovTanValue);

    /// <summary>Far enough back to see all of it, but no closer than usual.</summary>
    public void ShowArea(Vector2 from, Vector2 to) => _Tween(_Limited(new((from + to) / 2, Math.Min(mCamConfigData.MinZ, _DistanceFor(to - from)))));

    /// <summary>Shows two rooms in one picture, with a little space around them for the hand that carries somebody.</summary>
    public void ShowRooms(Room one, Room other)
    {
        var corners = new[] { one, other }.SelectMany(static room =>
        {
            var (middle, size) = (room.GetGridElementCenter(), room.GetGridElementSize());
            var (at, half) = (new Vector2(middle.X, middle.Y), new Vector2(size.X + ConstructionGrid.s_cellWidth, size.Y + ConstructionGrid.s_cellHeight) / 2);
            return new[] { at - half, at + half };
        }).ToList();
        ShowArea(corners.Aggregate(Vector2.Min), corners.Aggregate(Vector2.Max));
    }

    /// <summary>Glides no farther than it takes to show a piece of the scene between the screens.</summary>
    /// <param name="below">part of the window's height that a screen covers there</param>
    /// <param name="beside">the same at either side, as part of its width</param>
    /// <param name="farthest">the picture is drawn back at least that far</param>
    public void BringIntoView(Vector3 middle, Vector2 size, float below, float above, float beside = 0, float farthest = 0)
    {
        float z = Math.Min(mCamPosition.Z, farthest), x = z * mHalfHorizontalFovTanValue, y = z * mHalfVerticalFovTanValue;        // to the left and lower edge
        var half = size / 2;
        var to = new Vector3(
            _Within(mCamPosition.X, middle.X + half.X + x * (1 - 2 * MathF.Max(beside, Covered)), middle.X - half.X - x * (1 - 2 * beside)),
            _Within(mCamPosition.Y, middle.Y + half.Y + y * (1 - 2 * above), middle.Y - half.Y - y * (1 - 2 * below)), z);
        if (to != mCamPosition) TweenToPosition(to, -1);
    }
    public void BringIntoViewFromFar(Vector3 middle, Vector2 size, float below, float above) =>
        BringIntoView(middle, size, below, above, farthest: mCamConfigData.MinZ);

    /// <summary>Whether the picture still is about where <see cref="MoveToPositionByHeight"/> leads, or on its way there.</summary>
    public bool IsNear(Vector3 position, float visibleHeight) =>
        Vector3.Distance(IsTweening ? mTweenTo : mCamPosition, _Limited(_ByHeight(position, visibleHeight))) < visibleHeight / 2;
}
