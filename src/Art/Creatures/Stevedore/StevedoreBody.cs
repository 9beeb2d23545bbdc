/*
 * Sculpts the stevedore in two meshes: a body joined from five pieces, and the gear he wears over
 * it. Each piece starts from a sculpture that Rig hands out, gains shapes bound to bones, and is
 * meshed at its own cell size, finest for the head and beard. The pieces know nothing of each
 * other, so shapes blend, and skin weights are shared, only within a piece. Coordinates are those
 * before Giant.Grown is given Rig.Size.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using static SableFen.Art.Creatures.GiantAnatomy;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>All shoulders, in a striped jersey. He has lain under the landing stage long enough to grow weed and barnacles.</summary>
public static class StevedoreBody
{
    /// <summary>The ship's lamp at his belt.</summary>
    public static readonly Vector3 Lantern = new(-0.2f, 0.72f, 0.22f);

    /// <summary>
    /// Must stand above Giant, whose initialiser reads it: static fields are set in the order they
    /// are written.
    /// </summary>
    public static readonly GiantRig Rig = new(
        2.9f,
        pelvis: 0.78f,
        hip: 0.115f,
        shoulder: new(0.37f, 1.44f, 0),
        head: new(0, 1.56f, 0.12f),
        arms: (0.74f, 0.74f)
    );

    /// <summary>Fewer triangles smear those of his jersey.</summary>
    private const int Stripes = 10_000;

    /// <summary>
    /// Body and armour pass through Grown with the same size, so that the gear keeps fitting the
    /// body.
    /// </summary>
    public static readonly Giant Giant = new(
        Rig,
        new Mesh("stevedore", () => Creatures.Giant.Grown(Build(), Rig.Size)) { FaceBone = Rig.Shared.Index(Bip.Head), FewestTriangles = Stripes },
        new Mesh("stevedore-armour", () => Creatures.Giant.Grown(Fenders().Build(Whole, 0.009f, StevedorePainter.PaintAt), Rig.Size))
    );

    /// <summary>
    /// Join runs these functions in parallel, so each must make its own sculpture and change
    /// nothing that another uses.
    /// </summary>
    private static MeshData Build() =>
        SkinnedSculpture.Join(
            () => Arms().Build(Whole, 0.0095f, StevedorePainter.PaintAt),
            () => Jersey().Build(Whole, 0.0105f, StevedorePainter.PaintAt),
            () => Oilskins().Build(Whole, 0.011f, StevedorePainter.PaintAt),
            () => Head().Build(Rig.AroundHead(), 0.005f, StevedorePainter.PaintAt),
            () => Beard().Build(Rig.AroundHead(), 0.0055f, StevedorePainter.PaintAt)
        );

    private static SkinnedSculpture Arms()
    {
        SkinnedSculpture arms = Rig.Flesh();
        foreach (Side side in Sides.Both)
        {
            arms.AddUpperArm(Rig, side, 0.10f, MaterialId.Skin);
            arms.AddForearm(Rig, side, 0.135f);
            arms.AddFist(Rig, side, 1.35f);
            // The left arm's crust gathers 0.3 of the way from elbow to hand, the right arm's at
            // 0.6. The step of 20 exceeds the 16 barnacles, so the two sides never scatter by the
            // same index.
            for (int i = 0; i < 16; i++)
            {
                Vector3 near =
                    Vector3.Lerp(Rig[Bip.Forearm(side)], Rig[Bip.Hand(side)], side == Side.Left ? 0.3f : 0.6f)
                    - GiantRig.Palm(side) * 0.1f
                    + Scatter(i + (int)side * 20) * new Vector3(0.07f, 0.07f, 0.1f);
                AddBarnacle(arms, Bip.Forearm(side), near, 0.022f + Scatter(i, 5) * 0.006f);
            }
        }

        return arms;
    }

    /// <summary>
    /// The two snapped points give the cone its direction away from the surface, so the flesh must
    /// be in the sculpture before this is called. Only the cone is bound to the bone; carving adds
    /// nothing to the skin weights.
    /// </summary>
    private static void AddBarnacle(SkinnedSculpture body, string bone, Vector3 near, float radius)
    {
        Vector3 foot = body.Sculpture.Snap(near, 0),
            top = body.Sculpture.Snap(near, radius * 0.7f);
        // With foot and top 0.7 radii apart, the hole's centre lies 0.49 radii past the top, and
        // its own 0.45 leaves a crater in the rounded tip, which reaches 0.6.
        body.Add(bone, new RoundCone(foot, top, radius, radius * 0.6f), MaterialId.Bone, 0.003f)
            .Carve(new Ellipsoid(top + (top - foot) * 0.7f, new(radius * 0.45f)), MaterialId.Lid, 0.002f);
    }

    private static SkinnedSculpture Jersey()
    {
        SkinnedSculpture cloth = Rig.Fabric();
        // Blends of 0.05 and 0.1 melt the shoulders and belly into the chest, while 0.004 leaves
        // the hems and the collar standing as ridges.
        cloth
            .Add(Bip.Spine2, new Ellipsoid(new(0, 1.33f, -0.01f), new(0.35f, 0.23f, 0.23f)), MaterialId.Shirt, 0.05f)
            .Add(Bip.Spine1, new Ellipsoid(new(0, 1.02f, 0.01f), new(0.205f, 0.24f, 0.175f)), MaterialId.Shirt, 0.1f);
        foreach (Side side in Sides.Both)
        {
            string upper = Bip.UpperArm(side);
            Vector3 cuff = Rig[upper] + GiantRig.Along(side) * 0.2f;
            cloth
                .Add(
                    Bip.Clavicle(side),
                    new RoundCone(new(0.09f * side.Sign(), 1.52f, -0.05f), new(0.33f * side.Sign(), 1.48f, -0.01f), 0.10f, 0.11f),
                    MaterialId.Shirt,
                    0.05f
                )
                .Add(upper, new Ellipsoid(Rig[upper], new(0.145f)), MaterialId.Shirt, 0.03f)
                .Add(upper, new RoundCylinder(Rig[upper], cuff, 0.125f, 0.02f), MaterialId.Shirt, 0.02f)
                .Add(upper, new Hoop(cuff, GiantRig.Along(side), 0.112f, 0.026f), MaterialId.Cap, 0.004f);
        }

        cloth
            .Add(Bip.Neck, new RoundCone(new(0, 1.48f, 0), new(0, 1.58f, 0.1f), 0.11f, 0.08f), MaterialId.Skin, 0.004f)
            .Add(Bip.Neck, new Hoop(new(0, 1.55f, 0.06f), new(0, 1, 0.7f), 0.112f, 0.034f), MaterialId.Cap, 0.004f)
            .Carve(new Torn(new Ellipsoid(new(0.13f, 1.08f, 0.2f), new(0.09f, 0.10f, 0.08f)), 0.025f, 22), MaterialId.Gore);
        // The ribs are added after the tear is carved; in the other order it would cut them away
        // with the cloth.
        for (int rib = 0; rib < 3; rib++)
        {
            float y = 1.13f - rib * 0.045f;
            cloth.AddCord(Bip.Spine1, MaterialId.Bone, 0.012f, new(0.04f, y, 0.175f), new(0.12f, y - 0.012f, 0.16f), new(0.19f, y, 0.10f));
        }

        return cloth;
    }

    private static SkinnedSculpture Oilskins()
    {
        SkinnedSculpture cloth = Rig.Fabric();
        cloth.Add(Bip.Pelvis, new Ellipsoid(new(0, 0.79f, 0), new(0.225f, 0.13f, 0.18f)), MaterialId.Trousers);
        foreach (Side side in Sides.Both)
        {
            cloth.AddLeg(Rig, side, 0.125f, 0.095f, MaterialId.Trousers);
            cloth.AddBoot(Rig, side, 0.10f, 0.19f, MaterialId.Rubber);
        }

        for (int turn = 0; turn < 3; turn++)
        {
            // The first and last turns tilt opposite ways. At his right, neighbouring turns lie
            // 0.018 apart and bunch up; at his left 0.05, more than the rope's 0.042, so they
            // spread.
            cloth.Add(Bip.Pelvis, new Hoop(new(0, 0.85f + turn * 0.034f, 0.005f), new(0.08f * (turn - 1), 1, 0), 0.197f, 0.021f), MaterialId.Tie, 0.002f);
        }

        // The brass is placed in steps of this from Lantern, so the lamp moves as one. The cap
        // starts at 0.062, just above the glass's half-height of 0.06.
        Vector3 up = new(0, 0.052f, 0);
        return cloth
            .Add(Bip.Pelvis, new Ellipsoid(Lantern, new(0.048f, 0.06f, 0.048f)), MaterialId.HeadLamp, 0.002f)
            .Add(Bip.Pelvis, new RoundCone(Lantern + up * 1.2f, Lantern + up * 2.6f + new Vector3(0.03f, 0, -0.05f), 0.04f, 0.01f), MaterialId.Brass, 0.002f)
            .Add(Bip.Pelvis, new RoundCylinder(Lantern - up * 1.4f, Lantern - up * 0.8f, 0.052f, 0.006f), MaterialId.Brass, 0.002f);
    }

    /// <summary>A red watch cap, rolled up.</summary>
    private static SkinnedSculpture Head()
    {
        SkinnedSculpture head = Rig.Skull();
        Vector3 at = Rig[Bip.Head];
        // Set before the cap is added, so that they snap to the skull and not to the cap.
        for (int i = 0; i < 5; i++)
        {
            AddBarnacle(head, Bip.Head, at + new Vector3(0.08f, 0.07f, 0.09f) + Scatter(i + 3) * 0.025f, 0.012f);
        }

        return head.Add(Bip.Head, new Ellipsoid(at + new Vector3(0, 0.185f, 0.02f), new(0.094f, 0.085f, 0.105f)), MaterialId.Coat, 0.003f)
            .Add(Bip.Head, new Hoop(at + new Vector3(0, 0.152f, 0.03f), new(0, 1, -0.2f), 0.09f, 0.024f), MaterialId.Coat, 0.003f);
    }

    /// <summary>Bladderwrack down to his chest, and the pipe that is still in his teeth.</summary>
    private static SkinnedSculpture Beard()
    {
        SkinnedSculpture jaw = Rig.LowerJaw();
        Vector3 at = Rig[Bip.Head];
        for (int i = 0; i < 21; i++)
        {
            // Runs from -1 to 1 along the jaw. Before scatter the middle strand is 0.19 long and
            // the outermost 0.10, with roots 0.05 higher and 0.09 further back, so the beard
            // curves up round the face.
            float across = (i - 10) / 10f,
                length = 0.19f - MathF.Abs(across) * 0.09f + Scatter(i, 1) * 0.05f;
            Vector3 root = at + new Vector3(across * 0.095f, -0.055f + across * across * 0.05f, 0.152f - across * across * 0.09f);
            Vector3 bend = root + new Vector3(across * 0.02f + Scatter(i, 2) * 0.012f, -length * 0.5f, 0.028f),
                tip = bend + new Vector3(Scatter(i, 3) * 0.025f, -length * 0.5f, 0.008f);
            // Bound to the jaw, as the pipe is, so both swing with his mouth.
            jaw.Add(GiantRig.Jaw, new RoundCone(root, bend, 0.017f, 0.011f), MaterialId.Hair, 0.004f)
                .Add(GiantRig.Jaw, new RoundCone(bend, tip, 0.011f, 0.006f), MaterialId.Hair, 0.003f)
                .Add(GiantRig.Jaw, new Ellipsoid(Vector3.Lerp(bend, tip, 0.5f + Scatter(i, 4) * 0.5f), new(0.012f)), MaterialId.Hair, 0.002f);
        }

        Vector3 bowl = at + new Vector3(-0.10f, -0.02f, 0.24f);
        jaw.AddCord(GiantRig.Jaw, MaterialId.Leather, 0.007f, at + new Vector3(-0.03f, -0.005f, 0.14f), bowl);
        return jaw.Add(
                GiantRig.Jaw,
                new RoundCylinder(bowl - new Vector3(0, 0.01f, 0), bowl + new Vector3(0, 0.045f, 0), 0.021f, 0.007f),
                MaterialId.Leather,
                0.004f
            )
            .Carve(new Ellipsoid(bowl + new Vector3(0, 0.048f, 0), new(0.014f)), MaterialId.HeadLamp, 0.002f);
    }

    /// <summary>What hangs from a quay: a life ring over a porthole's deadlight on his chest, and tyres on his shoulders.</summary>
    private static SkinnedSculpture Fenders()
    {
        SkinnedSculpture gear = Rig.Gear();
        Vector3 ring = new(0, 1.19f, 0.25f),
            facing = Vector3.Normalize(new(0, -0.25f, 1));
        // The ring's inner radius is 0.104, less than the plate's 0.125, so the plate's edge is
        // buried in the ring.
        gear.Add(Bip.Spine2, new Hoop(ring, facing, 0.15f, 0.046f), MaterialId.Stripe, 0.002f)
            .Add(Bip.Spine2, new RoundCylinder(ring - facing * 0.03f, ring + facing * 0.01f, 0.125f, 0.008f), MaterialId.Steel, 0.002f);
        foreach (Side side in Sides.Both)
        {
            string bone = Bip.UpperArm(side);
            Vector3 along = GiantRig.Along(side),
                centre = Rig[bone] + along * 0.075f;
            // The rope belongs to the chest and the tyre to the upper arm, so a moving arm takes
            // the tyre along while the rope stays.
            gear.AddCord(
                Bip.Spine2,
                MaterialId.Tie,
                0.014f,
                ring + new Vector3(0.12f * side.Sign(), 0.12f, 0.03f),
                new(0.2f * side.Sign(), 1.5f, 0.15f),
                new(0.2f * side.Sign(), 1.59f, 0.06f),
                new(0.2f * side.Sign(), 1.62f, -0.05f),
                new(0.2f * side.Sign(), 1.52f, -0.17f)
            );
            gear.Add(bone, new RoundCylinder(centre - along * 0.05f, centre + along * 0.05f, 0.205f, 0.035f), MaterialId.Rubber, 0.002f);
            for (int tread = 0; tread < 18; tread++)
            {
                (float sin, float cos) = MathF.SinCos(tread * MathF.Tau / 18);
                // Grooves 20 degrees apart. Their centres lie at 0.208, just outside the tyre's
                // 0.205, so they cut shallowly, and they overrun its width by 0.01 at both ends.
                Vector3 rim = centre + (GiantRig.Palm(side) * sin + Vector3.UnitZ * cos) * 0.208f;
                gear.Carve(new RoundCone(rim - along * 0.06f, rim + along * 0.06f, 0.013f, 0.013f), MaterialId.Rubber, 0.002f);
            }
        }

        return gear;
    }
}
