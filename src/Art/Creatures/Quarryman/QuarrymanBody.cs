/*
 * Sculpts the quarryman as two skinned meshes on one rig, his body and the slabs worn over it, and
 * grows both by Rig.Size. Build joins flesh, clothes, stone arm, hod, head and jaw, each sculpted
 * apart, while Slabs goes into the armour mesh alone. The helpers start from a sculpture that the
 * rig supplies and bind shapes to its bones by name. Positions are bind-pose coordinates before
 * growth, with his right at positive x and his front at positive z. Many are plain numbers, so a
 * change to the rig's proportions has to be carried into them by hand.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using static SableFen.Art.Creatures.GiantAnatomy;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>A man white with lime under a hod of dressed blocks. His right arm was broken, and healed as stone.</summary>
public static class QuarrymanBody
{
    /// <summary>Where the quicklime burns in him: under the slab that he wears.</summary>
    public static readonly Vector3 Kiln = new(0, 1.20f, 0.20f);

    /// <summary>
    /// Has to stay above Giant: static fields are set in the order they are written, and Giant
    /// reads Rig while it is being made.
    /// </summary>
    public static readonly GiantRig Rig = new(
        1.75f,
        pelvis: 0.84f,
        hip: 0.135f,
        shoulder: new(0.31f, 1.39f, 0),
        head: new(0, 1.49f, 0.13f),
        arms: (0.62f, 0.72f)
    );

    /// <summary>
    /// Both meshes are grown by the same Rig.Size, which keeps the slabs lying on the chest and
    /// limbs they were placed against.
    /// </summary>
    public static readonly Giant Giant = new(
        Rig,
        new Mesh("quarryman", () => Creatures.Giant.Grown(Build(), Rig.Size)) { FaceBone = Rig.Shared.Index(Bip.Head) },
        new Mesh("quarryman-armour", () => Creatures.Giant.Grown(Slabs().Build(Whole, 0.012f, QuarrymanPainter.PaintAt), Rig.Size))
    );

    /// <summary>
    /// Head and jaw are built within Rig.AroundHead() at 0.0058, the rest within Whole at 0.012 to
    /// 0.014. The slabs are missing here because they form the armour mesh.
    /// </summary>
    private static MeshData Build() =>
        SkinnedSculpture.Join(
            () => Skin().Build(Whole, 0.012f, QuarrymanPainter.PaintAt),
            () => Clothes().Build(Whole, 0.013f, QuarrymanPainter.PaintAt),
            () => StoneArm().Build(Whole, 0.012f, QuarrymanPainter.PaintAt),
            () => Hod().Build(Whole, 0.014f, QuarrymanPainter.PaintAt),
            () => Head().Build(Rig.AroundHead(), 0.0058f, QuarrymanPainter.PaintAt),
            () => Rig.LowerJaw().Build(Rig.AroundHead(), 0.0058f, QuarrymanPainter.PaintAt)
        );

    /// <summary>
    /// Adds bulk to the rig's flesh first and carves the chest last, so that the crack cuts through
    /// the finished muscles.
    /// </summary>
    private static SkinnedSculpture Skin()
    {
        SkinnedSculpture body = Rig.Flesh();
        body.Add(Bip.Spine2, new Ellipsoid(new(0, 1.28f, -0.01f), new(0.30f, 0.22f, 0.215f)), MaterialId.Skin, 0.05f)
            .Add(Bip.Spine1, new Ellipsoid(new(0, 1.03f, 0.02f), new(0.22f, 0.20f, 0.185f)), MaterialId.Skin, 0.06f)
            .Add(Bip.Neck, new RoundCone(new(0, 1.42f, -0.02f), new(0, 1.52f, 0.11f), 0.12f, 0.078f), MaterialId.Skin, 0.04f);
        foreach (Side side in Sides.Both)
        {
            // The sign mirrors x, so one set of numbers serves both halves of the chest.
            float s = side.Sign();
            body.Add(Bip.Clavicle(side), new RoundCone(new(0.08f * s, 1.48f, -0.04f), new(0.28f * s, 1.43f, -0.01f), 0.09f, 0.095f), MaterialId.Skin, 0.05f)
                .Add(Bip.Spine2, new Ellipsoid(new(0.135f * s, 1.32f, 0.15f), new(0.125f, 0.09f, 0.075f)), MaterialId.Skin, 0.02f);
            for (int row = 0; row < 3; row++)
            {
                // Three rows of belly muscle on each side, at heights 1.12, 1.045 and 0.97.
                body.Add(Bip.Spine1, new Ellipsoid(new(0.058f * s, 1.12f - row * 0.075f, 0.17f), new(0.055f, 0.038f, 0.042f)), MaterialId.Skin, 0.012f);
            }

            // The right upper arm is thicker, 0.125 against 0.098, as it has to carry the boulders
            // of StoneArm.
            body.AddUpperArm(Rig, side, side == Side.Left ? 0.098f : 0.125f, MaterialId.Skin);
        }

        // Only the left forearm and fist are flesh. StoneArm supplies the right ones, and adding
        // them here too would bury flesh inside the stone.
        body.AddForearm(Rig, Side.Left, 0.10f);
        body.AddFist(Rig, Side.Left, 1.1f);

        // The crack in his chest, and its branches.
        body.Carve(new Torn(new Ellipsoid(Kiln + new Vector3(0, 0, 0.03f), new(0.05f, 0.15f, 0.10f)), 0.025f, 24), MaterialId.HeadLamp);
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.05f + 0.4f);
            // Six steps of 1.05 radians make 6.3, almost a full turn, so the branches spread
            // evenly around the kiln. The first, at 0.4 radians, ends near x 0.07 and height
            // 1.375. FrontAt supplies the depth, which lets the tip come out at the skin.
            Vector3 end = body.Sculpture.FrontAt(new Vector2(sin * 0.19f, Kiln.Y + cos * 0.19f));
            body.Carve(new Torn(new RoundCone(Kiln, end, 0.03f, 0.01f), 0.01f, 40), MaterialId.HeadLamp);
        }

        return body;
    }

    private static SkinnedSculpture Clothes()
    {
        SkinnedSculpture cloth = Rig.Fabric();
        cloth.Add(Bip.Pelvis, new Ellipsoid(new(0, 0.84f, 0), new(0.255f, 0.14f, 0.20f)), MaterialId.Trousers);
        foreach (Side side in Sides.Both)
        {
            // The pad and the strap are placed from the knee but bound to the calf, so they swing
            // with the shin when the leg bends.
            Vector3 knee = Rig[Bip.Calf(side)];
            cloth.AddLeg(Rig, side, 0.155f, 0.115f, MaterialId.Trousers);
            cloth.AddBoot(Rig, side, 0.105f, 0.10f, MaterialId.Leather);
            cloth
                .Add(Bip.Calf(side), new Ellipsoid(knee + new Vector3(0, 0, 0.085f), new(0.085f, 0.095f, 0.055f)), MaterialId.Leather, 0.004f)
                .Add(Bip.Calf(side), new Hoop(knee - new Vector3(0, 0.09f, 0.005f), Vector3.UnitY, 0.108f, 0.015f), MaterialId.Tie, 0.003f);
        }

        cloth
            .Add(Bip.Pelvis, new RoundBox(new(0, 0.915f, 0.01f), new(0.245f, 0.036f, 0.205f), 0.036f), MaterialId.Leather, 0.004f)
            .Add(Bip.Pelvis, new RoundBox(new(0, 0.915f, 0.215f), new(0.05f, 0.04f, 0.016f), 0.008f), MaterialId.Brass, 0.002f)
            .Add(Bip.Neck, new Hoop(new(0, 1.475f, 0.07f), new(0, 1, 0.9f), 0.105f, 0.028f), MaterialId.Shirt, 0.004f)
            .Add(Bip.Neck, new RoundCone(new(0.03f, 1.40f, 0.19f), new(0.08f, 1.33f, 0.245f), 0.032f, 0.012f), MaterialId.Shirt, 0.01f);

        // Chisels in his belt.
        for (int i = 0; i < 3; i++)
        {
            // The squared term draws the outer chisels back around the waist: x is -0.11, -0.16
            // and -0.21 while z is 0.225, 0.217 and 0.193.
            Vector3 top = new(-0.11f - i * 0.05f, 0.99f, 0.225f - i * i * 0.008f);
            cloth.Add(Bip.Pelvis, new RoundCone(top, top - new Vector3(0.01f, 0.22f, -0.01f), 0.019f, 0.011f), MaterialId.Steel, 0.002f);
        }

        return cloth;
    }

    /// <summary>Blocks that grow towards a fist like a boulder, and the wedges that somebody tried to split it with.</summary>
    private static SkinnedSculpture StoneArm()
    {
        SkinnedSculpture arm = Rig.Gear(0.02f);
        string upper = Bip.UpperArm(Side.Right),
            lower = Bip.Forearm(Side.Right);
        // Dividing by 21 makes the last of the 22 boulders land at share 1, the hand. On the way
        // the radius grows from 0.075 to 0.097 and the scatter from 0.045 to 0.08. They all hang
        // on the forearm bone, even those at the wrist.
        for (int i = 0; i < 22; i++)
        {
            float share = i / 21f;
            Vector3 at = Vector3.Lerp(Rig[lower], Rig[Bip.Hand(Side.Right)], share) + Scatter(i) * (0.045f + share * 0.035f);
            arm.Add(lower, Boulder(at, 0.075f + share * 0.022f, i), MaterialId.Stone, 0.003f);
        }

        for (int i = 0; i < 9; i++)
        {
            // Adding 40 keeps these seeds apart from 0 to 21 in the loop above, so the shoulder
            // does not repeat the forearm's arrangement.
            Vector3 at = Rig[upper] + new Vector3(0.05f, 0.085f, 0) + Scatter(i + 40) * new Vector3(0.09f, 0.045f, 0.09f);
            arm.Add(upper, Boulder(at, 0.085f, i + 40), MaterialId.Stone, 0.003f);
            if (i % 3 == 0)
            {
                // Boulders 0, 3 and 6 get a wedge. It starts at the boulder's centre, so its thin
                // end is buried, and the later ones lean further out: 0.05, 0.098, then 0.146.
                Vector3 end = at + new Vector3(0.05f + i * 0.016f, 0.24f - i * 0.008f, Scatter(i, 7) * 0.08f);
                arm.Add(upper, new RoundCone(at, end, 0.012f, 0.022f), MaterialId.Steel, 0.002f)
                    .Add(upper, new RoundCylinder(end, end + (end - at) * 0.11f, 0.036f, 0.008f), MaterialId.Steel, 0.002f);
            }
        }

        arm.AddFist(Rig, Side.Right, 1.85f, MaterialId.Stone);
        return arm;
    }

    /// <summary>A timber frame on his back, loaded to well above his head.</summary>
    private static SkinnedSculpture Hod()
    {
        SkinnedSculpture hod = Rig.Gear(0.012f);
        // One pass for each upright and its strap, with x and the sideways lean mirrored together.
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            hod.Add(
                Bip.Spine2,
                new RoundBox(new(0.27f * s, 1.52f, -0.25f), new(0.026f, 0.56f, 0.026f), 0.008f, Tilt(-3, 0, -7 * s)),
                MaterialId.Polymer,
                0.002f
            );
            // The strap runs from the upright over the shoulder, down the front of the chest and
            // back under the arm to the foot of the frame.
            hod.AddCord(
                Bip.Spine2,
                MaterialId.Tie,
                0.018f,
                new(0.24f * s, 1.52f, -0.24f),
                new(0.19f * s, 1.565f, -0.03f),
                new(0.2f * s, 1.46f, 0.135f),
                new(0.225f * s, 1.30f, 0.2f),
                new(0.25f * s, 1.14f, 0.09f),
                new(0.23f * s, 1.08f, -0.22f)
            );
        }

        hod.Add(Bip.Spine2, new RoundBox(new(0, 1.08f, -0.38f), new(0.27f, 0.022f, 0.17f), 0.008f), MaterialId.Polymer, 0.002f)
            .Add(Bip.Spine2, new RoundBox(new(0, 1.86f, -0.23f), new(0.38f, 0.024f, 0.02f), 0.008f, Tilt(0, 0, 3)), MaterialId.Polymer, 0.002f);
        for (int i = 0; i < 9; i++)
        {
            // Two blocks a course at x -0.14 and 0.14, and the ninth alone on top at -0.08.
            // Courses rise by 0.195 while a block is 0.176 high, which leaves a narrow gap before
            // the blocks are tilted. Another count would need the test for 8 changed as well.
            int course = i / 2;
            Vector3 at = new((i == 8 ? -0.08f : i % 2 * 0.28f - 0.14f) + Scatter(i, 1) * 0.035f, 1.20f + course * 0.195f, -0.41f + Scatter(i, 2) * 0.025f);
            hod.Add(
                Bip.Spine2,
                new RoundBox(at, new(0.13f + course * 0.004f, 0.088f, 0.13f), 0.012f, Tilt(Scatter(i, 3) * 5, Scatter(i, 4) * 14, Scatter(i, 5) * 7)),
                MaterialId.Badge,
                0.002f
            );
        }

        return hod;
    }

    /// <summary>A flat cap, and dust goggles pushed over one eye.</summary>
    private static SkinnedSculpture Head()
    {
        SkinnedSculpture head = Rig.Skull();
        // Cap and goggles are measured from the head bone and the left eye, so they follow if the
        // rig's head is moved.
        Vector3 at = Rig[Bip.Head],
            glass = Rig.Eye(Side.Left);
        return head.Add(Bip.Head, new Ellipsoid(at + new Vector3(0, 0.185f, 0.05f), new(0.118f, 0.046f, 0.14f), Tilt(8, 0, 6)), MaterialId.Cap, 0.004f)
            .Add(Bip.Head, new Ellipsoid(at + new Vector3(0, 0.152f, 0.145f), new(0.088f, 0.011f, 0.07f), Tilt(12, 0, 6)), MaterialId.Cap, 0.006f)
            .Add(Bip.Head, new Hoop(at + new Vector3(0, 0.112f, 0.035f), new(-0.25f, 1, 0.1f), 0.096f, 0.009f), MaterialId.Leather, 0.002f)
            .Add(Bip.Head, new RoundCylinder(glass, glass + new Vector3(-0.004f, 0, 0.042f), 0.033f, 0.005f), MaterialId.Brass, 0.002f)
            .Add(Bip.Head, new Ellipsoid(glass + new Vector3(-0.004f, 0, 0.04f), new(0.026f, 0.026f, 0.009f)), MaterialId.Glass, 0.001f);
    }

    /// <summary>A headstone over his chest, and slates on his thighs and his sound shoulder.</summary>
    private static SkinnedSculpture Slabs()
    {
        // The box and the cylinder share the depths 0.233 to 0.297, so they merge into one stone
        // with a round top. The cross is cut from the front and goes 0.018 deep, and the torn
        // carve breaks off the lower corner on his right.
        SkinnedSculpture slabs = Rig.Gear(0.012f);
        slabs
            .Add(Bip.Spine2, new RoundBox(new(0, 1.14f, 0.265f), new(0.19f, 0.14f, 0.032f), 0.01f), MaterialId.Badge, 0.002f)
            .Add(Bip.Spine2, new RoundCylinder(new(0, 1.23f, 0.233f), new(0, 1.23f, 0.297f), 0.15f, 0.01f), MaterialId.Badge, 0.002f)
            .Carve(new RoundBox(new(0, 1.19f, 0.305f), new(0.02f, 0.12f, 0.026f), 0.004f), MaterialId.Lid, 0.003f)
            .Carve(new RoundBox(new(0, 1.235f, 0.305f), new(0.08f, 0.02f, 0.026f), 0.004f), MaterialId.Lid, 0.003f)
            .Carve(new Torn(new Ellipsoid(new(0.2f, 0.99f, 0.27f), new(0.08f)), 0.02f), MaterialId.Badge);
        for (int i = 0; i < 3; i++)
        {
            // Each slate sits further out, lower and steeper than the last, at 22, 30 and 38
            // degrees, so they overlap down the arm like roof tiles.
            slabs.Add(
                Bip.UpperArm(Side.Left),
                new RoundBox(new(-0.34f - i * 0.065f, 1.53f - i * 0.058f, 0), new(0.085f, 0.017f, 0.135f - i * 0.01f), 0.007f, Tilt(0, i * 7, 22 + i * 8)),
                MaterialId.Stone,
                0.002f
            );
        }

        foreach (Side side in Sides.Both)
        {
            // The second angle is mirrored but the third is not, so both slates lean the same way
            // and look hung by hand.
            slabs.Add(
                Bip.Thigh(side),
                new RoundBox(new(0.16f * side.Sign(), 0.68f, 0.165f), new(0.09f, 0.115f, 0.018f), 0.007f, Tilt(7, 14 * side.Sign(), 5)),
                MaterialId.Stone,
                0.002f
            );
        }

        return slabs;
    }

    /// <summary>
    /// The sides are unequal, so turning the box by its seed gives a different outline each time.
    /// Scatter's channels 4 to 6 each drive one angle.
    /// </summary>
    private static RoundBox Boulder(Vector3 at, float radius, int seed) =>
        new(at, new Vector3(1f, 0.72f, 0.86f) * radius, 0.01f, Tilt(Scatter(seed, 4) * 90, Scatter(seed, 5) * 90, Scatter(seed, 6) * 90));
}
