/*
 * Weights a mesh to line segments, each tied to a bone. Add fills the list and returns the skin
 * for chaining; Bind then overwrites the bones and weights of the mesh it is given, from the
 * segments added so far. Mesh and skeleton must share one space.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>Skin weights for sheets that hang between bones, such as wings and robes: by inverse distance to line segments.</summary>
public sealed class SegmentSkin(Skeleton skeleton)
{
    private readonly List<(int Bone, Vector3 From, Vector3 To)> segments = [];

    public SegmentSkin Add(string bone, Vector3 from, Vector3 to)
    {
        segments.Add((skeleton.Index(bone), from, to));
        return this;
    }

    /// <summary>From a bone's joint to another's.</summary>
    public SegmentSkin Add(string bone, string next) => Add(bone, skeleton[bone].Position, skeleton[next].Position);

    public MeshData Bind(MeshData mesh)
    {
        // At least four entries, because four are read below even with fewer segments; the
        // clearing leaves the spare ones without weight.
        var shares = new (float Share, int Bone)[Math.Max(segments.Count, 4)];
        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(mesh.Vertices))
        {
            Array.Clear(shares);
            for (int i = 0; i < segments.Count; i++)
            {
                (int bone, Vector3 from, Vector3 to) = segments[i];
                float along = Math.Clamp(Vector3.Dot(vertex.Position - from, to - from) / Vector3.DistanceSquared(from, to), 0, 1);
                // The 0.004 keeps the share finite for a vertex that lies on the segment.
                shares[i] = (MathF.Pow(Vector3.Distance(vertex.Position, Vector3.Lerp(from, to, along)) + 0.004f, -3), bone);
            }

            Array.Sort(shares, (a, b) => b.CompareTo(a));
            float scale = 255 / (shares[0].Share + shares[1].Share + shares[2].Share + shares[3].Share);
            // Two segments at 0.016 and 0.036 share 8 to 1: the second gets 28 and the first the
            // remaining 227, so rounding down loses nothing of the 255.
            byte second = (byte)(shares[1].Share * scale),
                third = (byte)(shares[2].Share * scale),
                fourth = (byte)(shares[3].Share * scale);
            vertex.Bones = new Byte4((byte)shares[0].Bone, (byte)shares[1].Bone, (byte)shares[2].Bone, (byte)shares[3].Bone);
            vertex.Weights = new Byte4((byte)(255 - second - third - fourth), second, third, fourth);
        }

        return mesh;
    }
}
