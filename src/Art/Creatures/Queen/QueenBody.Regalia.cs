/*
 * Builds the parts of her that are laid out as tubes and sheets: claws with sleeve rags, crown,
 * hair, ruff and gown. Each method places its points in the skeleton's bind pose, colours them
 * through QueenPainter and binds the mesh to the bones that should carry it. Build calls them
 * through SkinnedSculpture.Join, and they share only the read-only skeleton. Variation comes from
 * Hash, so the same queen results each time; a salt of its own keeps one feature from echoing
 * another.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>What grows on her: a crown of bog oak, a ruff of reed mace, weed for hair, and a gown over her roots.</summary>
internal static partial class QueenBody
{
    /// <summary>
    /// Appends one painted tube that runs through the points and tapers from the first radius to
    /// the second. The result is unbound; the caller binds the whole group afterwards.
    /// </summary>
    private static void Grow(this MeshData mesh, MaterialId materialId, float from, float to, params Vector3[] points) =>
        mesh.Append(Tube.Through(materialId, from, to, 0.25f, points).Build(QueenPainter.PaintAt));

    private static MeshData Claws()
    {
        var both = new MeshData();
        foreach (Side side in Sides.Both)
        {
            // The finger spread is taken at right angles to the forearm and to Z, so the bind pose
            // must not point a forearm straight along Z, where the cross product vanishes.
            Vector3 elbow = bones[Bip.Forearm(side)].Position,
                wrist = bones[Bip.Hand(side)].Position,
                along = Vector3.Normalize(wrist - elbow),
                across = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitZ));
            var hand = new MeshData();
            for (int finger = -2; finger <= 2; finger++)
            {
                // Outer fingers splay more and are scaled shorter: the factor is 0.46 for the
                // middle one and 0.34 for the outermost. The last two points lean towards +Z,
                // which hooks the tips forward.
                Vector3 root = wrist + along * 0.10f + across * finger * 0.024f,
                    way = (along + across * finger * 0.3f) * (0.46f - Math.Abs(finger) * 0.06f);
                hand.Grow(
                    MaterialId.Skin,
                    0.021f,
                    0.004f,
                    root,
                    root + way * 0.4f,
                    root + way * 0.75f + Vector3.UnitZ * 0.04f,
                    root + way + Vector3.UnitZ * 0.14f
                );
            }

            both.Append(hand.BoundTo(bones, Bip.Hand(side)));

            // What is left of a sleeve hangs from the forearm.
            for (int rag = 0; rag < 5; rag++)
            {
                // The five rags hang from 8% to 76% of the way from elbow to wrist. The side goes
                // into the salt of their lengths, so the two sleeves don't match.
                Vector3 top = Vector3.Lerp(elbow, wrist, 0.08f + rag * 0.17f);
                float length = 0.3f + Hash(rag, 1 + (int)side) * 0.45f;
                // Each strip falls straight down with a slight ripple, and its width shrinks from
                // 1.05 to 0.05 of its scale, which leaves a ragged point. Rags follow the forearm,
                // not the hand, so they are bound apart from the fingers.
                both.Append(
                    Shell
                        .Strip(
                            MaterialId.Shirt,
                            5,
                            t => top + new Vector3(0, -length * t, MathF.Sin(t * 6 + top.X * 9) * 0.03f),
                            t => along * 0.06f * (1.05f - t * t)
                        )
                        .Build(QueenPainter.PaintAt)
                        .BoundTo(bones, Bip.Forearm(side))
                );
            }
        }

        return both;
    }

    private static MeshData Crown()
    {
        var crown = new MeshData();
        crown.Append(
            new Tube(
                MaterialId.Brass,
                t => new Vector3(MathF.Sin(t * MathF.Tau) * 0.12f, 3.265f, 0.02f + MathF.Cos(t * MathF.Tau) * 0.14f),
                _ => 0.018f,
                18
            ).Build(QueenPainter.PaintAt)
        );
        for (int i = -2; i <= 2; i++)
        {
            // Subtracting i * i * 0.014 keeps the spikes on the curve of the ring: at i = 2 the
            // root is at X 0.096 and Z 0.104, just where the ring passes.
            Vector3 root = new(i * 0.048f, 3.265f, 0.16f - i * i * 0.014f);
            crown.Grow(MaterialId.Brass, 0.02f, 0.003f, root, root + new Vector3(i * 0.02f, 0.22f - Math.Abs(i) * 0.05f, 0.02f));
        }

        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            Vector3[] beam =
            [
                new(0.08f * s, 3.27f, 0),
                new(0.27f * s, 3.38f, -0.04f),
                new(0.52f * s, 3.48f, -0.06f),
                new(0.68f * s, 3.72f, 0),
                new(0.62f * s, 4.02f, 0.06f),
            ];
            crown.Grow(MaterialId.Tooth, 0.045f, 0.008f, beam);
            for (int tine = 0; tine < 4; tine++)
            {
                // Tines leave the beam at 0.2, 0.37, 0.54 and 0.71 of its spline. The third forks
                // outward; the others rise and lean inward more the higher they sit. The salt
                // differs by side, so the antlers are mirrored in plan but not in tine length.
                Vector3 root = Tube.Spline(beam, 0.2f + tine * 0.17f),
                    way = tine == 2 ? new Vector3(0.32f * s, 0.16f, 0.04f) : new Vector3(-0.06f * s * tine, 0.28f + Hash(tine, s > 0 ? 3 : 4) * 0.16f, 0.08f);
                crown.Grow(MaterialId.Tooth, 0.028f, 0.004f, root, root + way * 0.5f + new Vector3(0.04f * s, -0.02f, 0), root + way);
            }
        }

        return crown.BoundTo(bones, Bip.Head);
    }

    private static MeshData Hair()
    {
        var hair = new MeshData();
        // The angle runs from 0.95 to a full turn less 0.95, with 0 at the front, so about 54
        // degrees on either side of the face stay bare. Dividing by 33, not 34, puts the last
        // strand on the far edge.
        for (int i = 0; i < 34; i++)
        {
            (float sin, float cos) = MathF.SinCos(0.95f + i / 33f * (MathF.Tau - 1.9f));
            Vector3 Around(float radius, float y) => new(sin * radius, y, 0.02f + cos * radius * 1.1f);
            // Ends lie between 2.15 and 2.65, below the 2.76 of the point before, so no strand
            // doubles back upward.
            float end = 2.15f + Hash(i, 5) * 0.5f;
            // Strands beside the face fall in front of the shoulders and the rest behind them.
            Vector3 drape = new(0, 0, cos > 0.15f ? 0.09f : -0.08f);
            hair.Grow(
                MaterialId.Hair,
                0.03f,
                0.008f,
                Around(0.03f, 3.33f),
                Around(0.125f, 3.24f),
                Around(0.155f, 3.02f),
                Around(0.20f, 2.76f) + drape,
                Around(0.21f + Hash(i, 6) * 0.08f, end) + drape
            );
        }

        return hair.BoundTo(bones, Bip.Head, Bip.Neck);
    }

    private static MeshData Ruff()
    {
        // Angle 0 points straight up; a longer reach also leans further back.
        static Vector3 Fan(float angle, float reach) => new(MathF.Sin(angle) * reach, 2.68f + MathF.Cos(angle) * reach * 0.9f, -0.16f - reach * 0.22f);
        var ruff = new MeshData();
        const int Reeds = 13;
        const float Gap = 0.235f;
        for (int i = 0; i < Reeds; i++)
        {
            // Integer division makes the seventh reed the middle one, so the fan spans 6 * 0.235 =
            // 1.41 radians to each side.
            float angle = (i - Reeds / 2) * Gap,
                length = 0.86f + Hash(i, 7) * 0.18f;
            ruff.Grow(MaterialId.Strap, 0.014f, 0.008f, Fan(angle, 0.05f), Fan(angle, length));
            // The thick seed head covers the reed from 0.17 to 0.01 short of its tip. Its radius
            // drops only at exactly 0 and 1, which closes both ends of the tube bluntly.
            ruff.Append(
                new Tube(MaterialId.Leather, t => Fan(angle, length - 0.17f + t * 0.16f), t => t is 0 or 1 ? 0.006f : 0.024f, 5).Build(QueenPainter.PaintAt)
            );
            // Webs fill the gaps between neighbours, one fewer than the reeds. The rim reaches
            // 0.72 at a reed and 0.62 midway, which scallops it, and the cloth sags backward there
            // too.
            if (i < Reeds - 1)
            {
                ruff.Append(
                    new Shell(MaterialId.Vest, 3, 4, (u, v) =>
                        Fan(angle + u * Gap, 0.1f + v * (0.62f - MathF.Sin(u * MathF.PI) * 0.10f)) - Vector3.UnitZ * MathF.Sin(u * MathF.PI) * 0.04f * v
                    ).Build(QueenPainter.PaintAt)
                );
            }
        }

        return ruff.BoundTo(bones, Bip.Spine2);
    }

    /// <summary>Each root carries three layers of torn cloth, the shortest outermost.</summary>
    private static MeshData Gown()
    {
        Vector3[] profile = [.. QueenSkeleton.Profile.Select(joint => new Vector3(joint, 0))];
        // Turns a place on the gown into a point: the profile gives radius and height at that
        // share of the way down, and the root number gives the direction. Fractions of a root fall
        // between two roots, and lift pushes outward from the profile.
        Vector3 At(float root, float down, float lift)
        {
            Vector3 joint = Tube.Spline(profile, down);
            return QueenSkeleton.Outward(root) * (joint.X + lift) + Vector3.UnitY * joint.Y;
        }

        var gown = new MeshData();
        for (int i = 0; i < QueenSkeleton.Roots; i++)
        {
            // Lambdas capture the loop variable itself, so each pass takes a copy that stays fixed
            // however late they run.
            int root = i;
            var part = new MeshData();
            for (int strand = 0; strand < 3; strand++)
            {
                float phase = Hash(root, 10 + strand) * 9,
                    offset = (strand - 1) * 0.32f,
                    length = strand == 1 ? 1f : 0.88f;
                // Sway grows with t, so the strands stay put at the hips and writhe at the tips.
                // Their lift stays at or below -0.04, which keeps their centre lines under the
                // cloth.
                part.Append(
                    new Tube(
                        MaterialId.Leather,
                        t => At(root + offset + MathF.Sin(t * 11 + phase) * 0.13f * t, t * length, -0.10f + MathF.Cos(t * 9 + phase) * 0.06f * t),
                        t => 0.085f * (1.05f - t) * length,
                        22
                    ).Build(QueenPainter.PaintAt)
                );
            }

            for (int layer = 0; layer < 3; layer++)
            {
                // Lengths fall in separate ranges, 0.72 to 0.82, 0.50 to 0.60 and 0.28 to 0.38, so
                // an outer layer can't hide the hem of the one beneath. The middle layer is
                // shifted so that its seams miss the others'.
                float length = 0.72f - layer * 0.22f + Hash(root, 20 + layer) * 0.1f,
                    lift = 0.02f + layer * 0.04f,
                    shift = layer == 1 ? 0.3f : 0;
                // A panel is 1.3 root spacings wide and so overlaps its neighbours. The tear
                // scales v, which leaves the waist edge whole and cuts only towards the hem.
                part.Append(
                    new Shell(layer == 2 ? MaterialId.Vest : MaterialId.Shirt, 8, 8, (u, v) =>
                        At(
                            root + shift + (u - 0.5f) * 1.3f,
                            v * length * (1 - MathF.Abs(u - 0.5f) * 0.6f - Noise.At(new Vector3(u * 8, root * 3, lift * 90)) * 0.22f),
                            lift + (MathF.Sin(u * 15) * 0.03f + MathF.Sin(u * MathF.PI) * 0.04f) * v
                        )
                    )
                    {
                        Shade = 0.75f + layer * 0.15f,
                    }.Build(QueenPainter.PaintAt)
                );
            }

            // Each part is bound to the pelvis and its own root alone, before joining the gown;
            // binding the whole at once would offer it every root's bones.
            gown.Append(part.BoundTo(bones, [Bip.Pelvis, .. QueenSkeleton.Root(root)]));
        }

        return gown;
    }
}
