using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;

namespace SableFen.Game.Tests.Battle;

public sealed class SignTests : IDisposable
{
    /// <summary>Metres from which names are read, and the least height of a sign for each of them.</summary>
    private const float Readable = 33f,
        Large = 0.014f;

    /// <summary>Degrees to either side that the player sees.</summary>
    private const float View = 45f;

    /// <summary>The share of the letters that may be hidden; much more, and the sign is behind something instead of misspelt.</summary>
    private const float Least = 0.035f,
        Most = 0.6f;

    private readonly Run run = new();

    public void Dispose() => run.Dispose();

    /// <summary>The player stands still: a letter behind a lantern is gone for the whole battle.</summary>
    [Theory]
    [ClassData(typeof(BuiltPlaces))]
    public void No_lamp_rope_or_pole_hides_a_letter(SceneID scene)
    {
        PlacePlan plan = BattlePlace.PlanOf((int)scene)!;
        PlaceKit kit = SeenPlace.Read(plan);
        var triangles = SeenPlace.TrianglesOf(kit).ToArray();
        foreach (Board board in kit.Boards)
        {
            foreach ((int index, Post post) in plan.Posts.Index().Where(post => IsRead(board, post.Item)))
            {
                Vector3[] points = [.. PointsOn(board)];
                var between = triangles.Where(face => MayHide(board, post.Eye, face.A, face.B, face.C)).ToArray();
                var hidden = points
                    .Select(point =>
                        between.FirstOrDefault(face => SeenPlace.Crosses(post.Eye, point, face.A, face.B, face.C)).Name
                    )
                    .OfType<string>()
                    .ToArray();
                float share = (float)hidden.Length / points.Length;
                Assert.False(
                    share is > Least and < Most,
                    $"From post {index + 1}, {string.Join(", ", hidden.Distinct())} hides {share:P0} of the sign at {board.Centre}."
                );
            }
        }
    }

    private static bool IsRead(Board board, Post post)
    {
        Vector3 way = board.Centre - post.Eye;
        float bearing = float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)) - post.Yaw;
        return way.Length() < MathF.Min(Readable, board.Height / Large)
            && board.Width > board.Height // Else it is a notice.
            && Vector3.Dot(Vector3.Transform(Vector3.UnitZ, board.Rotation), way) < 0f
            && ((float[])[0f, post.Turn % 360f]).Any(turn => MathF.Abs(MathF.IEEERemainder(bearing - turn, 360f)) < View);
    }

    /// <summary>On its letters, which end before its edges.</summary>
    private static IEnumerable<Vector3> PointsOn(Board board) =>
        from x in Enumerable.Range(-20, 41)
        from y in Enumerable.Range(-4, 9)
        select board.Centre
            + Vector3.Transform(new Vector3(x / 60f * board.Width, y / 14f * board.Height, 0.006f), board.Rotation);

    /// <summary>Whether a triangle reaches into the cone from the eye around the sign.</summary>
    private static bool MayHide(Board board, Vector3 eye, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 way = board.Centre - eye,
            middle = (a + b + c) / 3f;
        float size = MathF.Max(Vector3.Distance(middle, a), MathF.Max(Vector3.Distance(middle, b), Vector3.Distance(middle, c))),
            along = Vector3.Dot(middle - eye, way) / way.LengthSquared(),
            aside = Vector3.Distance(middle, eye + way * along);
        return along > -size && aside < size + board.Width * Math.Clamp(along + size / way.Length(), 0f, 1f);
    }
}
