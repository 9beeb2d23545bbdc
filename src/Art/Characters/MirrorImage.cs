/*
 * Makes a left-right mirrored copy of a finished figure. Of copies the vertices, gives each body
 * part the triangles of its opposite, and renames the bones through a table built once by Bones.
 * Only then does Mirrored turn the result round, so that what was modelled as a left arm ends up
 * filed, and moved by its bones, as a right one.
 */
using System.Runtime.InteropServices;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>Turns a figure's mesh round: what was wounded on the left is wounded on the right.</summary>
internal static class MirrorImage
{
    private static readonly byte[] bones = Bones();

    public static MeshData Of(Mesh figure)
    {
        var mirrored = new MeshData();
        figure.Lend(data =>
        {
            mirrored.Vertices.AddRange(data.Vertices);
            // Parts are looked up by enum value, so the new ones are added in that same order.
            foreach (BodyPart part in Enum.GetValues<BodyPart>())
            {
                MeshPart source = data.Parts[(int)Opposite(part)];
                // The index count is still the part's start here; adding the indices first would
                // shift it.
                mirrored.Parts.Add(new MeshPart(part.ToString(), mirrored.Indices.Count, source.IndexCount));
                mirrored.Indices.AddRange(data.Indices.GetRange(source.FirstIndex, source.IndexCount));
            }
        });
        // The span gives references into the list, so the vertices are changed in place.
        foreach (ref Vertex vertex in CollectionsMarshal.AsSpan(mirrored.Vertices))
        {
            vertex.Bones = new Byte4(bones[vertex.Bones.X], bones[vertex.Bones.Y], bones[vertex.Bones.Z], bones[vertex.Bones.W]);
        }

        return mirrored.Mirrored();
    }

    private static BodyPart Opposite(BodyPart part) =>
        part switch
        {
            BodyPart.LeftArm => BodyPart.RightArm,
            BodyPart.RightArm => BodyPart.LeftArm,
            BodyPart.LeftLeg => BodyPart.RightLeg,
            BodyPart.RightLeg => BodyPart.LeftLeg,
            _ => part,
        };

    /// <summary>For each bone the one on the other side; itself in the middle.</summary>
    private static byte[] Bones()
    {
        // Starting with each bone as its own opposite leaves those of the middle unchanged.
        byte[] opposite = [.. Enumerable.Range(0, HumanSkeleton.Shared.Count + Sides.Both.Length).Select(bone => (byte)bone)];
        Func<Side, string>[] paired =
        [
            Bip.Clavicle,
            Bip.UpperArm,
            Bip.Forearm,
            Bip.Hand,
            Bip.Finger1,
            Bip.Finger11,
            Bip.Finger12,
            Bip.Thigh,
            Bip.Calf,
            Bip.Foot,
            Bip.Toe,
        ];
        foreach (Side side in Sides.Both)
        {
            foreach (Func<Side, string> bone in paired)
            {
                opposite[HumanSkeleton.Shared.Index(bone(side))] = (byte)HumanSkeleton.Shared.Index(bone(side.Other()));
            }

            opposite[HumanSkeleton.Lap(side)] = (byte)HumanSkeleton.Lap(side.Other());
        }

        return opposite;
    }
}
