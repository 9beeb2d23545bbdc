/*
 * Proves by calculation that guns fit the turntable's frame. The vertices of each design are
 * turned through yaw and pitch, projected from the distance that TurningRoom gives for that pitch,
 * and measured against the edge of the frame.
 */
using System.Numerics;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;

namespace SableFen.Game.Tests.Arsenal;

public sealed class TurntableTests
{
    /// <summary>The flattest and the most upright frame in which a gun turns, half as wide and high as a metre away.</summary>
    private static readonly Vector2[] slopes = [new(0.34f, 0.1f), new(0.13f, 0.1f)];

    /// <summary>Each vertex is projected, all around and as far as a finger tips the gun up and down.</summary>
    [Fact]
    public void No_gun_is_cut_at_the_edge_of_its_frame()
    {
        using var run = new Run();
        foreach (GunDesign gun in Guns.All)
        {
            MeshData mesh = Guns.MeshOf(gun).Data;
            var room = new TurningRoom(mesh, HandsSkeleton.Shell);
            // The shell part is left out, and indices shared by triangles are taken once.
            // Positions are relative to the centre round which the gun turns.
            Vector3[] shape =
            [
                .. mesh
                    .Parts.Where(part => part.Name != HandsSkeleton.Shell)
                    .SelectMany(part => mesh.Indices.GetRange(part.FirstIndex, part.IndexCount))
                    .Distinct()
                    .Select(index => mesh.Vertices[index].Position - room.Centre),
            ];
            foreach (Vector2 slope in slopes)
            {
                float fullest = 0f;
                for (int pitch = -48; pitch <= 24; pitch += 12)
                {
                    float lean = float.DegreesToRadians(pitch),
                        distance = room.DistanceAt(lean, slope);
                    for (int yaw = 0; yaw < 360; yaw += 10)
                    {
                        // With row vectors the left matrix acts first, so the gun turns about its
                        // own upright axis and is tipped afterwards.
                        Matrix4x4 turn = Matrix4x4.CreateRotationY(float.DegreesToRadians(yaw)) * Matrix4x4.CreateRotationX(lean);
                        foreach (Vector3 point in shape)
                        {
                            Vector3 seen = Vector3.Transform(point, turn);
                            // Dividing by depth and then by the slope puts the frame's edge at 1:
                            // 0.17 aside at a depth of 1 is 0.5 in a frame of 0.34.
                            Vector2 place = new Vector2(seen.X, seen.Y) / (distance + seen.Z) / slope;
                            fullest = MathF.Max(fullest, MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Y)));
                        }
                    }
                }

                // The fullest pose of all must stay inside the edge, and must pass 0.85 so that a
                // distance chosen too large fails as well.
                Assert.True(fullest is > 0.85f and < 1f, $"The {gun.Name} fills {fullest:P0} of a frame of {slope}.");
            }
        }
    }
}
