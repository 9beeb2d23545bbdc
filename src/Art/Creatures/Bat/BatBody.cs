/*
 * Builds the bat's skinned mesh around the flat rest pose of BatSkeleton.Shared. Build joins
 * trunk, head, jaw, bell and two wings. The first four are sculptures whose solids each name the
 * bone they follow. A wing is made differently: thin membranes and sculpted spars go into one
 * plain mesh, which is then bound to bones by line segments. Many coordinates are typed in by hand
 * to suit the skeleton's joints, so the two have to be moved together.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>A starved trunk, ears like sails, scalloped wings, and the hand bell of its belfry on a rope round the loins.</summary>
public static class BatBody
{
    private static readonly Skeleton Bones = BatSkeleton.Shared;

    /// <summary>
    /// Each sculpture gets a box that has to hold all of it, and a cell size: 0.011 will do for the
    /// trunk, while the thin teeth need about 0.005. The jaw is a piece of its own, so that it
    /// doesn't melt into the head and can open.
    /// </summary>
    public static MeshData Build() =>
        SkinnedSculpture.Join(
            () => Trunk().Build(new Bounds(new(-0.26f, -0.2f, -0.6f), new(0.26f, 0.2f, 0.3f)), 0.011f, BatPainter.PaintAt),
            () => Head().Build(new Bounds(new(-0.22f, -0.1f, 0.12f), new(0.22f, 0.38f, 0.46f)), 0.0052f, BatPainter.PaintAt),
            () => Jaw().Build(new Bounds(new(-0.08f, -0.08f, 0.22f), new(0.08f, 0.06f, 0.43f)), 0.0045f, BatPainter.PaintAt),
            () => Bell().Build(new Bounds(new(-0.14f, -0.5f, -0.36f), new(0.14f, -0.03f, -0.08f)), 0.008f, BatPainter.PaintAt),
            () => Wing(Side.Left),
            () => Wing(Side.Right)
        );

    private static SkinnedSculpture Trunk()
    {
        // The noise is sampled about three times more slowly along Z, which gives tufts that lie
        // along the body.
        var trunk = new SkinnedSculpture(Bones) { Sculpture = new Sculpture { Displacement = p => (Noise.At(p * new Vector3(70, 70, 22)) - 0.5f) * 0.014f } };
        // A carve cuts what was added before it. The torn wound therefore opens the fur of the
        // belly, while the rope and the ribs, added later, stay whole.
        trunk
            .Add(BatSkeleton.Chest, new Ellipsoid(new(0, 0, 0.04f), new(0.125f, 0.11f, 0.16f)), MaterialId.Hair)
            .Add(BatSkeleton.Chest, new Ellipsoid(new(0, 0.025f, 0.16f), new(0.12f, 0.105f, 0.07f)), MaterialId.Hair)
            .Add(BatSkeleton.Root, new RoundCone(new(0, 0, -0.08f), new(0, 0, -0.24f), 0.08f, 0.058f), MaterialId.Hair, 0.04f)
            .Carve(new Torn(new Ellipsoid(new(0.03f, -0.115f, 0f), new(0.07f, 0.04f, 0.09f)), 0.008f), MaterialId.Gore)
            .Add(BatSkeleton.Root, new Hoop(new(0, 0, -0.2f), Vector3.UnitZ, 0.07f, 0.014f), MaterialId.Strap, 0.003f);
        for (int rib = 0; rib < 4; rib++)
        {
            // The hoops run back from Z 0.065 to -0.043 and shrink faster and faster: radius
            // 0.094, 0.092, 0.086, 0.076. That keeps them just under the fur, to be seen where the
            // wound opens it.
            trunk.Add(
                BatSkeleton.Chest,
                new Hoop(new(0, -0.008f, 0.065f - rib * 0.036f), Vector3.UnitZ, 0.094f - rib * rib * 0.002f, 0.009f),
                MaterialId.Bone,
                0.003f
            );
        }

        foreach (Side side in Sides.Both)
        {
            string leg = BatSkeleton.Leg(side);
            Vector3 ankle = BatSkeleton.Ankle(side);
            // X is 0.05 instead of the joint's 0.09, so that the thigh starts inside the loins,
            // which are 0.058 thick there.
            trunk.Add(leg, new RoundCone(Bones[leg].Position with { X = 0.05f * side.Sign() }, ankle, 0.04f, 0.015f), MaterialId.Skin, 0.02f);
            for (int toe = -1; toe <= 1; toe++)
            {
                trunk.Add(leg, new RoundCone(ankle, ankle + new Vector3(toe * 0.035f, -0.05f, -0.075f), 0.013f, 0.007f), MaterialId.Tooth, 0.004f);
            }
        }

        return trunk;
    }

    private static SkinnedSculpture Head()
    {
        const string bone = BatSkeleton.Head;
        SkinnedSculpture head = new SkinnedSculpture(Bones)
            .Add(bone, new Ellipsoid(new(0, 0.05f, 0.26f), new(0.082f, 0.072f, 0.088f)), MaterialId.Hair)
            .Add(bone, new RoundCone(new(0, 0.035f, 0.30f), new(0, 0.028f, 0.37f), 0.048f, 0.034f), MaterialId.Skin, 0.02f)
            .Add(bone, new Ellipsoid(new(0, 0.062f, 0.392f), new(0.026f, 0.042f, 0.009f)), MaterialId.Skin, 0.008f);
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            // Yaw and roll change sign with the side and pitch does not, which makes one ear the
            // mirror image of the other.
            Quaternion splay = Quaternion.CreateFromYawPitchRoll(0.3f * s, -0.15f, -0.42f * s);
            // The ear's hollow sits 0.019 further forward than the ear itself and so leaves a thin
            // wall at the back. Brow, eye and fang come after it and are not cut by it.
            head.Add(bone, new Ellipsoid(new(0.105f * s, 0.19f, 0.235f), new(0.056f, 0.135f, 0.026f), splay), MaterialId.Skin, 0.015f)
                .Carve(new Ellipsoid(new(0.110f * s, 0.19f, 0.254f), new(0.043f, 0.115f, 0.028f), splay), MaterialId.Mouth)
                .Add(bone, new RoundCone(new(0.018f * s, 0.082f, 0.338f), new(0.062f * s, 0.104f, 0.305f), 0.012f, 0.013f), MaterialId.Hair, 0.01f)
                .Add(bone, new Ellipsoid(Eye(side), new(0.015f)), MaterialId.Eye, 0.002f)
                .Carve(new Ellipsoid(new(0.012f * s, 0.046f, 0.404f), new(0.007f, 0.012f, 0.012f)), MaterialId.Lid, 0.003f)
                .Add(bone, new RoundCone(new(0.022f * s, 0.008f, 0.382f), new(0.020f * s, -0.058f, 0.390f), 0.010f, 0.003f), MaterialId.Tooth, 0.002f);
            for (int tooth = 0; tooth < 3; tooth++)
            {
                // The three teeth on a side step outwards and back: X 0.029, 0.032, 0.035 and Z
                // 0.36, 0.342, 0.324.
                Vector3 root = new((0.029f + tooth * 0.003f) * s, 0.004f, 0.36f - tooth * 0.018f);
                head.Add(bone, new RoundCone(root, root - Vector3.UnitY * 0.024f, 0.007f, 0.003f), MaterialId.Tooth, 0.002f);
            }
        }

        return head;
    }

    /// <summary>
    /// Centre of the eyeball in the rest pose. The head is sculpted from this same value, so
    /// whoever asks for it agrees with the mesh.
    /// </summary>
    public static Vector3 Eye(Side side) => new(0.042f * side.Sign(), 0.075f, 0.328f);

    private static SkinnedSculpture Jaw()
    {
        // The floor of the mouth is hollowed before the teeth are set, or the cut would take their
        // roots.
        SkinnedSculpture jaw = new SkinnedSculpture(Bones)
            .Add(BatSkeleton.Jaw, new Ellipsoid(new(0, -0.022f, 0.315f), new(0.042f, 0.02f, 0.07f)), MaterialId.Skin)
            .Carve(new Ellipsoid(new(0, -0.004f, 0.32f), new(0.032f, 0.014f, 0.056f)), MaterialId.Gore);
        foreach (float x in (float[])[-0.026f, -0.01f, 0.01f, 0.026f])
        {
            Vector3 root = new(x, -0.018f, 0.383f - MathF.Abs(x));
            // The outer teeth stand further back and taller: at X 0.01 a tooth is 0.026 high, at
            // 0.026 it is 0.042.
            jaw.Add(BatSkeleton.Jaw, new RoundCone(root, root + Vector3.UnitY * (0.016f + MathF.Abs(x)), 0.0065f, 0.0026f), MaterialId.Tooth, 0.002f);
        }

        return jaw;
    }

    private static SkinnedSculpture Bell()
    {
        const string bone = BatSkeleton.Bell;
        // Points on the bell's upright axis. Its Z of -0.22 is that of the bell's joint, about
        // which it swings.
        static Vector3 At(float y) => new(0, y, -0.22f);
        // The order matters: the half space cuts the rim flat at -0.42, the cone then hollows the
        // inside, and the clapper comes last, so that it hangs out below the rim uncut. The
        // hollow's Lid material is painted nearly black.
        return new SkinnedSculpture(Bones)
            .Add(bone, new RoundCone(At(-0.06f), At(-0.25f), 0.012f, 0.012f), MaterialId.Strap)
            .Add(bone, new RoundCone(At(-0.29f), At(-0.40f), 0.048f, 0.074f), MaterialId.Brass, 0.004f)
            .Add(bone, new Hoop(At(-0.41f), Vector3.UnitY, 0.086f, 0.013f), MaterialId.Brass, 0.035f)
            .Carve(new HalfSpace(At(-0.42f), -Vector3.UnitY), MaterialId.Brass)
            .Carve(new RoundCone(At(-0.33f), At(-0.43f), 0.03f, 0.07f), MaterialId.Lid)
            .Add(bone, new RoundCone(At(-0.30f), At(-0.44f), 0.008f, 0.02f), MaterialId.Brass, 0.003f);
    }

    private static MeshData Wing(Side side)
    {
        string arm = BatSkeleton.Arm(side),
            forearm = BatSkeleton.Forearm(side),
            leg = BatSkeleton.Leg(side);
        Vector3 shoulder = Bones[arm].Position,
            elbow = Bones[forearm].Position,
            wrist = BatSkeleton.Wrist(side),
            ankle = BatSkeleton.Ankle(side);
        // These segments decide which bones move a vertex. The fingers' segments are added in the
        // loop below, so Bind has to wait until the end. The segment for the back runs at half the
        // joints' X and holds the inner edge of the wing to the body.
        SegmentSkin skin = new SegmentSkin(Bones)
            .Add(arm, shoulder, elbow)
            .Add(forearm, elbow, wrist)
            .Add(leg, Bones[leg].Position, ankle)
            .Add(BatSkeleton.Back, shoulder * new Vector3(0.5f, 1, 1), Bones[leg].Position * new Vector3(0.5f, 1, 1));
        Sculpture spars = new Sculpture()
            .Add(new RoundCone(shoulder, elbow, 0.04f, 0.022f), MaterialId.Skin)
            .Add(new RoundCone(elbow, wrist, 0.024f, 0.017f), MaterialId.Skin, 0.01f)
            .Add(new RoundCone(wrist, wrist + new Vector3(0.02f * side.Sign(), -0.02f, 0.11f), 0.018f, 0.007f), MaterialId.Tooth, 0.01f);
        var wing = new MeshData();
        for (int finger = 0; finger < BatSkeleton.Fingers; finger++)
        {
            Vector3 tip = BatSkeleton.Tip(side, finger);
            skin.Add(BatSkeleton.Finger(side, finger), wrist, tip);
            // The spar runs 5% past the tip, so that its end stands out beyond the skin.
            spars.Add(new RoundCone(wrist, Vector3.Lerp(wrist, tip, 1.05f), 0.014f, 0.009f), MaterialId.Skin, 0.01f);
            // Each finger is joined to the next one. The last has no next one and is joined to a
            // line from the shoulder to the ankle, close to the body, so three fingers make three
            // membranes.
            wing.Append(
                finger + 1 < BatSkeleton.Fingers
                    ? Membrane(wrist, tip, wrist, BatSkeleton.Tip(side, finger + 1))
                    : Membrane(wrist, tip, shoulder with { X = 0.06f * side.Sign() }, ankle)
            );
        }

        // Grown from an empty box point by point, because the sign of X makes either corner the
        // smaller one, depending on the side.
        Bounds bounds = Bounds.Empty.With(new Vector3(0.03f * side.Sign(), -0.07f, -0.48f)).With(new Vector3(1.18f * side.Sign(), 0.1f, 0.37f));
        wing.Append(SurfaceNets.Build(spars, bounds, 0.0105f, BatPainter.PaintAt));
        return skin.Bind(wing);
    }

    /// <summary>Skin between two spars. Its free edge is scalloped and frayed.</summary>
    private static MeshData Membrane(Vector3 from, Vector3 to, Vector3 otherFrom, Vector3 otherTo) => new Shell(MaterialId.Leather, 14, 9, (u, v) =>
        {
            // Zero at both spars and one halfway between them. The tip's position shifts the
            // noise, so that the membranes fray differently.
            float sag = MathF.Sin(u * MathF.PI),
                fray = Noise.At(to * 9 + new Vector3(u * 13));
            // At the spars the skin reaches the full length. Halfway between, a fray of 0.5 ends
            // it at 0.81 and a fray of 1 at 0.66; squaring keeps deep notches rarer than shallow
            // ones.
            float along = float.Lerp(0.02f, 1 - sag * (0.14f + 0.2f * fray * fray), v);
            // The lift is zero along both spars, so neighbouring membranes meet there without a
            // gap.
            return Vector3.Lerp(Vector3.Lerp(from, to, along), Vector3.Lerp(otherFrom, otherTo, along), u) + Vector3.UnitY * (0.035f * sag * v);
        }).Build(BatPainter.PaintAt);
}
