/*
 * Checks the cover layouts of two places against the places themselves. Check builds the ground
 * from the plan, hands its floor to Navigation, and goes through the covers, gathering faults in
 * their links, paths and surroundings. Links are read in both directions, although each is written
 * down at only one of its two covers.
 */
using System.Numerics;
using SableFen.Art.Fighters;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;

namespace SableFen.Game.Tests.Battle;

/// <summary>A fight flows only where every cover can be reached, and left on several ways.</summary>
public sealed class CoverLayoutTests : IDisposable
{
    /// <summary>
    /// Lives as long as the test, which needs it for Navigation.
    /// </summary>
    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void The_harbour_s_covers_stand_free_and_lead_on() => Check(new Harbour(), CoverLayout.Harbour);

    [Fact]
    public void The_lantern_quarter_s_covers_stand_free_and_lead_on() => Check(new LighthouseGallery(), CoverLayout.ChinaTown);

    private static void Check(PlacePlan plan, CoverLayout layout)
    {
        var ground = new BattlePlace.Ground(plan);
        // Must come before the first FindPath, which searches the floor set here.
        Navigation.Use(ground.Floor);
        Solid[] obstacles =
        [
            .. ground.Model.Layout.Solids.Where(solid => solid.Kind is not (SolidKind.Ground or SolidKind.Ceiling)),
        ];
        List<Vector3> corners = [];
        List<string> faults = [];
        foreach ((int i, CoverSpot spot) in layout.Covers.Index())
        {
            // At least three neighbours, none twice and not itself. If 2 lists 5 and 5 lists 2,
            // then 5 appears twice among the neighbours of 2, which is a fault: a link belongs to
            // one side only.
            int[] others = [.. spot.Links, .. FindLinksTo(layout, i)];
            if (others.Length < 3 || others.Distinct().Count() < others.Length || others.Contains(i))
            {
                faults.Add($"{i} leads to {string.Join(", ", others)}");
            }

            // Only its own links are walked; those leading here are tried at the cover that lists
            // them.
            faults.AddRange(
                spot.Links.Where(other =>
                        Navigation.FindPath(spot.Position, layout.Covers[other].Position, corners) != PathState.Complete
                    )
                    .Select(other => $"no way from {i} to {other}")
            );
            // The cover's middle is given in its own axes and has to be turned by its yaw. Both it
            // and the standing place must be free.
            Vector3 middle = spot.Position + Vector3.Transform(spot.Cover.Middle, Angles.ToRotation(0f, spot.Yaw));
            if (Array.Exists(obstacles, solid => IsNear(solid, middle) || IsNear(solid, spot.Position)))
            {
                faults.Add($"{i} stands in something");
            }

            // Compared on the ground plan, without height.
            var place = new Vector2(spot.Position.X, spot.Position.Z);
            if (plan.Posts.Any(post => Vector2.Distance(post.At(post.Entries.Hatch), place) < 1.8f))
            {
                faults.Add($"{i} stands on a hatch");
            }
        }

        Assert.Empty(faults);
        Assert.InRange(layout.Covers.Count, 16, 20);
    }

    private static IEnumerable<int> FindLinksTo(CoverLayout layout, int cover) =>
        Enumerable.Range(0, layout.Covers.Count).Where(other => layout.Covers[other].Links.Contains(cover));

    /// <summary>Within 40 cm of the box, a metre above the ground.</summary>
    private static bool IsNear(Solid box, Vector3 place)
    {
        // Negative excess is cut to zero, so a point inside has distance 0. One that is 0.3 m out
        // on two axes is 0.42 m away, and free.
        Vector3 local = Vector3.Transform(place + Vector3.UnitY - box.Centre, Quaternion.Conjugate(box.Rotation));
        return Vector3.Max(Vector3.Abs(local) - box.Size / 2f, Vector3.Zero).Length() < 0.4f;
    }
}
