/*
 * Looks through the layout of each built place for things that get in each other's way. One test
 * turns props, fences and the remaining solids into boxes, and Depth measures with AxesOf and
 * Reach how far two of them overlap. The other takes the triangles that are seen and looks for
 * those that lie near the ground over an open pit. Both gather what they find, so a failure names
 * every case.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Battle;

/// <summary>A plan puts each thing at its own spot, and what a post brings along stands where the post's entries say. They must not meet.</summary>
public sealed class ThingsApartTests
{
    /// <summary>Metres. Cars touch, and sacks lean on what is behind them.</summary>
    private const float Most = 0.3f;

    [Theory]
    [ClassData(typeof(BuiltPlaces))]
    public void Nothing_stands_inside_something_else(SceneID scene)
    {
        PlaceKit layout = ((BattlePlace)Scenes.PlanOf((int)scene)).Place.Model.Layout;
        (string Name, Solid[] Solids)[] props =
        [
            .. layout.Props.Select(placed => ($"{placed.Prop.Name} at {placed.Position}", SolidsOf(placed))),
            .. layout.Barriers.Select(fence => ($"fence at {fence.Position}", new[] { SolidOf(fence) })),
        ];
        // Boxes of the layout that belong to a prop or fence are taken out, or each thing would be
        // found deep inside itself. SolidsOf and SolidOf make new boxes, so the match is by value
        // and their sums must give exactly the numbers in the layout.
        var ofProps = props.SelectMany(prop => prop.Solids).ToHashSet();
        (string Name, Solid[] Solids)[] built =
        [
            .. layout
                .Solids.Where(solid => !ofProps.Contains(solid))
                .Select(solid => ($"a {solid.Kind} box at {solid.Centre}", new[] { solid })),
        ];
        List<string> found = [];
        for (int i = 0; i < props.Length; i++)
        {
            // Each pair is measured once: of three props, the first meets the second and third,
            // and the second meets the third. Boxes in built are not compared with one another.
            foreach ((string name, Solid[] solids) in props.Skip(i + 1).Concat(built))
            {
                // The deepest pair of boxes decides. For a prop without boxes DefaultIfEmpty
                // supplies a 0, where Max alone would throw.
                float deep = props[i].Solids.SelectMany(own => solids.Select(other => Depth(own, other))).DefaultIfEmpty().Max();
                if (deep > Most)
                {
                    found.Add($"{props[i].Name} is {deep:0.0} m inside {name}");
                }
            }
        }

        Assert.True(found.Count == 0, string.Join('\n', found));
    }

    [Theory]
    [ClassData(typeof(BuiltPlaces))]
    public void Nothing_hovers_over_an_open_hatch(SceneID scene)
    {
        const float Edge = -0.1f; // Of what hangs over it by less, the frame covers most.
        PlaceKit seen = SeenPlace.Read(BattlePlace.PlanOf((int)scene)!);
        // A triangle is judged by its middle alone, which must lie less than 0.3 m above or below
        // height zero.
        string[] found =
        [
            .. SeenPlace
                .TrianglesOf(seen)
                .Select(face => (face.Name, Middle: (face.A + face.B + face.C) / 3f))
                .Where(face => MathF.Abs(face.Middle.Y) < 0.3f && seen.Pits.Exists(pit => pit.IsWithin(face.Middle, Edge)))
                .Select(face => $"{face.Name} at {face.Middle}"),
        ];
        Assert.True(found.Length == 0, string.Join('\n', found));
    }

    /// <summary>
    /// The position is at the foot of the fence but a box is placed by its middle, hence the lift
    /// by half the height.
    /// </summary>
    private static Solid SolidOf(Blockade fence) =>
        new(
            fence.Position + Vector3.UnitY * (BoardFence.High / 2f),
            new Vector3(BoardFence.Wide, BoardFence.High, 0.2f),
            Angles.ToRotation(0f, fence.Facing),
            SolidKind.Wood
        );

    /// <summary>
    /// Brings the boxes from the prop's own space into that of the place. The centre is turned
    /// before it is shifted, and the prop's rotation stands on the left so that it acts after the
    /// box's own.
    /// </summary>
    private static Solid[] SolidsOf(PlacedProp placed) =>
        [
            .. placed.Prop.Solids.Select(solid =>
                solid with
                {
                    Centre = placed.Position + Vector3.Transform(solid.Centre, placed.Rotation),
                    Rotation = placed.Rotation * solid.Rotation,
                }
            ),
        ];

    /// <summary>The shortest way out of each other; negative when they are apart.</summary>
    private static float Depth(Solid a, Solid b)
    {
        // A depth of 0 is below Most, so whatever stands in the ground or reaches into the ceiling
        // passes.
        if (a.Kind is SolidKind.Ground or SolidKind.Ceiling || b.Kind is SolidKind.Ground or SolidKind.Ceiling)
        {
            return 0f;
        }

        Vector3[] axesOfA = AxesOf(a),
            axesOfB = AxesOf(b);
        // The overlap along an axis is both reaches less the distance of the centres, and the
        // smallest one counts. Two unturned cubes of 1 m whose centres are 0.8 m apart along X
        // overlap by 0.5 + 0.5 - 0.8 = 0.2 m there and by 1 m along Y and Z, so the depth is 0.2.
        return axesOfA
            .Concat(axesOfB)
            .Min(axis => Reach(a, axesOfA, axis) + Reach(b, axesOfB, axis) - MathF.Abs(Vector3.Dot(a.Centre - b.Centre, axis)));
    }

    /// <summary>
    /// The order X, Y, Z matters, as Reach pairs each axis with the side of the same name in Size.
    /// </summary>
    private static Vector3[] AxesOf(Solid solid) =>
        [
            Vector3.Transform(Vector3.UnitX, solid.Rotation),
            Vector3.Transform(Vector3.UnitY, solid.Rotation),
            Vector3.Transform(Vector3.UnitZ, solid.Rotation),
        ];

    /// <summary>From the middle of a box to its farthest corner along an axis.</summary>
    private static float Reach(Solid solid, Vector3[] axes, Vector3 along) =>
        (
            solid.Size.X * MathF.Abs(Vector3.Dot(axes[0], along))
            + solid.Size.Y * MathF.Abs(Vector3.Dot(axes[1], along))
            + solid.Size.Z * MathF.Abs(Vector3.Dot(axes[2], along))
        ) / 2f;
}
