/*
 * Checks the look of protected people on the data itself, without drawing a picture. One test
 * samples animation clips and compares joints, one searches the vertex tints of Lucy's mesh, and
 * one poses that mesh on a live figure and follows lines from a viewer's eye to the first surface
 * they meet. The front is towards positive z in these tests.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Motion;
using SableFen.Engine;
using SableFen.Game.Tests.Zombies;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Battle;

/// <summary>The bodies of those whom the player protects, who sees them from the front.</summary>
public sealed class ProtectedTests
{
    /// <summary>A shin behind its knee looks like a stump.</summary>
    [Theory]
    [InlineData("VictimIdle")]
    [InlineData("VictimHelp")]
    [InlineData("VictimDefend")]
    [InlineData("VictimHurt")]
    public void Both_shoes_stand_before_them(string name)
    {
        Clip clip = WalkerClips.Find(name)!;
        var pose = new SkeletonPose(clip.Skeleton);
        for (float time = 0f; time < clip.Seconds; time += 0.05f)
        {
            // Sample writes the pose at this time, and Resolve must follow before PositionOf can
            // give places that fit it.
            clip.Sample(time, pose);
            pose.Resolve();
            foreach (Side side in Sides.Both)
            {
                Vector3 knee = pose.PositionOf(clip.Skeleton.Index(Bip.Calf(side))),
                    toe = pose.PositionOf(clip.Skeleton.Index(Bip.Toe(side)));
                // The toe may lie at most 0.05 behind the knee and must be lower than 0.05. With
                // the knee at z = 0.30, a toe at 0.24 fails.
                Assert.True(toe.Z > knee.Z - 0.05f && toe.Y < 0.05f, $"{side}: {toe}, with the knee at {knee}, at {time:F2} s");
            }
        }
    }

    [Fact]
    public void No_skin_shows_through_their_trousers()
    {
        // Skin is bright with clearly more red than green: 200 to 150 counts, as 150 times 1.2 is
        // 180, but 200 to 180 does not.
        static bool IsSkin(Byte4 tint) => tint.X > 110 && tint.X > tint.Y * 1.2f;
        Vertex[] vertices = [.. Living.LucyMesh.Data.Vertices];
        // Skin must be found at head height first. Otherwise a test for skin that matches nothing
        // would pass the check below.
        Assert.Contains(vertices, vertex => vertex.Position.Y > 1.6f && IsSkin(vertex.Tint));
        Assert.DoesNotContain(vertices, vertex =>
            vertex.Position is { Y: < 0.95f, X: > -0.3f and < 0.3f } && IsSkin(vertex.Tint)
        );
    }

    /// <summary>Rags of her tunic lay on the trousers there, below an apron that was cut off.</summary>
    [Theory]
    [InlineData("Idle")]
    [InlineData("Help")]
    [InlineData("Defend")]
    public void The_player_sees_an_apron_between_their_thighs(string state)
    {
        const int Pale = 150;
        // Heights between which the apron must be seen. Steps of 0.02 from 0.29 give seven lines
        // of sight.
        const float Belt = 0.42f,
            Seat = 0.29f;
        using var run = new Run();
        SceneObject lucy = Templates.Create("Prefab/Victim/Lucy")!;
        lucy.Get<Animator>()!.Play(state);
        run.StepFor(0.6f);
        Matrix4x4[] bones = lucy.Get<Armature>()!.Skin;
        MeshData figure = Living.LucyMesh.Data;
        // The vertices are moved by the bones as they stand after 0.6 seconds, so the lines meet
        // the posed body and not the mesh at rest.
        Vector3[] points = [.. figure.Vertices.Select(vertex => vertex.Moved(bones))];
        var eye = new Vector3(0f, 1.7f, 7f);
        for (float height = Seat; height < Belt; height += 0.02f)
        {
            Vector3 way = new Vector3(0f, height, 0f) - eye;
            float nearest = float.MaxValue;
            Byte4 seen = default;
            for (int i = 0; i < figure.Indices.Count; i += 3)
            {
                (int a, int b, int c) = (figure.Indices[i], figure.Indices[i + 1], figure.Indices[i + 2]);
                // The line runs 5 percent beyond the body's middle axis, about 0.36 units. Of the
                // triangles it crosses, the nearest counts, with its first corner standing for its
                // distance and colour.
                if (
                    SeenPlace.Crosses(eye, eye + way * 1.05f, points[a], points[b], points[c])
                    && Vector3.Distance(eye, points[a]) is var distance
                    && distance < nearest
                )
                {
                    (nearest, seen) = (distance, figure.Vertices[a].Tint);
                }
            }

            // If no triangle is met, seen keeps its default of 0, so a hole in the figure fails as
            // well.
            Assert.True(seen.X > Pale, $"At {height:0.00} m: {seen.X}, {seen.Y}, {seen.Z}.");
        }
    }
}
