using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Tests.Zombies;

internal static class Skinning
{
    /// <summary>Where the four bones of a vertex move it, as the graphics card does.</summary>
    /// <param name="bones">From the bind pose to the present one.</param>
    public static Vector3 Moved(this in Vertex vertex, Matrix4x4[] bones) =>
        (
            Vector3.Transform(vertex.Position, bones[vertex.Bones.X]) * vertex.Weights.X
            + Vector3.Transform(vertex.Position, bones[vertex.Bones.Y]) * vertex.Weights.Y
            + Vector3.Transform(vertex.Position, bones[vertex.Bones.Z]) * vertex.Weights.Z
            + Vector3.Transform(vertex.Position, bones[vertex.Bones.W]) * vertex.Weights.W
        ) / 255f;
}
