/*
 * Finds the living characters that a hit shape covers, for SkillInstance. Each shape is a test on
 * the offset from the centre to a character, and _Find runs it over the current scene after
 * dropping the dead and those on another deck. A sector is put together from its own test and two
 * lines along its edges. _GetAllCharIn picks the shape from the skill's values, and a shape it
 * does not know reaches nobody.
 */
using System.Numerics;
using Orvelund.Engine;

namespace Orvelund.Game;

// Who stands where. People are where their feet are, and only those of the same deck count.
partial class SkillInstance
{
    const float cBodyWidth = 0.4f, cDeck = ConstructionGrid.s_cellHeight / 2;

    /// <summary>
    /// Without a scene the result is an empty list, not null.
    /// </summary>
    static List<Character> _Find(Vector3 centre, Func<Vector3, bool> covers) => MainSceneSystem.Instance.GetCurScene()?.GetAllCharacters().FindAll(one =>
        !one.IsDead() && one.PropPosition - centre is var way && MathF.Abs(way.Y) < cDeck && covers(way)) ?? [];

    static float _Flat(Vector3 way) => MathF.Sqrt(way.X * way.X + way.Z * way.Z);

    public static List<Character> GetAllCharInCircle(Vector3 centerPos, float radius) => _Find(centerPos, way => _Flat(way) <= radius);

    public static List<Character> GetAllCharInBox(Vector3 centerPos, Vector3 halfExtents, Quaternion orientation) => _Find(centerPos, way =>
    {
        // The conjugate undoes the box's turn, which holds only for a unit quaternion. The Y half
        // extent is not read.
        way = Vector3.Transform(way, Quaternion.Conjugate(orientation));
        return MathF.Abs(way.X) <= halfExtents.X && MathF.Abs(way.Z) <= halfExtents.Z;
    });

    /// <summary>A thin line touches whose body it passes.</summary>
    public static List<Character> GetAllCharInLine(Vector3 centerPos, float length, Vector3 direction)
    {
        direction = Space.Direction(direction with { Y = 0 });
        // The clamp gives the nearest point of the segment: at length 5 along Z, an offset of
        // (0.3, 0, 5.2) is 0.36 from the end and counts.
        return _Find(centerPos, way => _Flat(way - direction * Math.Clamp(Vector3.Dot(way, direction), 0, length)) <= cBodyWidth);
    }

    /// <summary>Everybody within the sector, those included whom only its edges touch.</summary>
    public static List<Character> GetAllCharInSector(Vector3 centerPos, float radius, float angle, Vector3 skilldir)
    {
        var found = _Find(centerPos, way => way.Length() <= radius
            && Vector3.Dot(Space.Direction(way), Space.Direction(skilldir)) >= MathF.Cos(angle / 2 * Space.Degree));
        // Except keeps anybody from being listed twice.
        foreach (float edge in (float[])[-angle / 2, angle / 2])
            found.AddRange(GetAllCharInLine(centerPos, radius, _Turned(skilldir, edge)).Except(found).ToArray());
        return found;
    }

    /// <param name="length">or radius</param>
    /// <param name="width">or angle</param>
    static List<Character> _GetAllCharIn(EDamageShape shape, Vector3 centre, float yaw, float length, float width) => shape switch
    {
        EDamageShape.EType_Rectangle => GetAllCharInBox(centre, new Vector3(width, 0, length) / 2, Space.Rotation(new(0, yaw, 0))),
        EDamageShape.EType_Circle => GetAllCharInCircle(centre, length),
        EDamageShape.EType_Sector => GetAllCharInSector(centre, length, width, _Ahead(yaw)),
        _ => []
    };
}
