/*
 * Builds each planned place into a kit and tests its long wires against its solids, leaving out
 * ground and ceiling. A wire is at fault when it passes deep through a solid to which neither of
 * its ends is fixed. RunsThrough samples points along the straight line, and Outside measures each
 * against the box.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Battle;

/// <summary>Ropes, cables and hangers of all places pass the houses, and whatever else is solid.</summary>
public sealed class CableTests
{
    /// <summary>
    /// Wires up to Long are not tested. Step is the distance between samples.
    /// </summary>
    private const float Long = 4f,
        Step = 0.2f;

    /// <summary>Metres. What begins or ends in a wall, or this near to it, is fixed there.</summary>
    private const float Fixed = 0.4f,
        Deep = 0.25f;

    [Theory]
    [ClassData(typeof(BuiltPlaces))]
    public void No_cable_runs_through_a_wall(SceneID scene)
    {
        var kit = new PlaceKit(hasFaces: true);
        BattlePlace.PlanOf((int)scene)!.Populate(kit);
        string[] faults =
        [
            .. from surface in Enum.GetValues<Surface>()
            from wire in kit[surface].Wires
            where Vector3.Distance(wire.From, wire.To) > Long
            from wall in kit.Solids
            where wall.Kind is not (SolidKind.Ground or SolidKind.Ceiling) && RunsThrough(wire, wall)
            select $"from {wire.From} to {wire.To}, through {wall.Centre} {wall.Size}",
        ];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    private static bool RunsThrough(in Wire wire, in Solid wall)
    {
        // Outside is negative within the wall, so an end inside it counts as fixed too.
        if (MathF.Min(Outside(wall, wire.From), Outside(wall, wire.To)) < Fixed)
        {
            return false;
        }

        float length = Vector3.Distance(wire.From, wire.To);
        for (float along = 0f; along < length; along += Step)
        {
            // Only a sample more than 0.25 m deep counts; a wire that grazes a face or corner
            // passes.
            if (Outside(wall, Vector3.Lerp(wire.From, wire.To, along / length)) < -Deep)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Metres from the nearest face, negative inside.</summary>
    private static float Outside(in Solid solid, Vector3 place)
    {
        // Turned into the box's own axes, the largest excess decides. For a box 2 m wide, a point
        // 1.3 m from the centre along X is 0.3 m outside, and one at 0.6 m gives -0.4 if the other
        // axes lie deeper.
        Vector3 own = Vector3.Transform(place - solid.Centre, Quaternion.Conjugate(solid.Rotation)),
            away = Vector3.Abs(own) - (solid.Size / 2f);
        return MathF.Max(away.X, MathF.Max(away.Y, away.Z));
    }
}
