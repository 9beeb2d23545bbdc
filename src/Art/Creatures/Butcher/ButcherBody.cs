/*
 * Sculpts the giant in two meshes, a body and a separate cage of ribs, both painted by
 * ButcherPainter. Build joins six parts, each finished on its own, so shapes blend within a part
 * but not across parts. Trunk is the common ground: Skin grows out of it, the apron is traced onto
 * it and the ribs are snapped to it, so a change to the belly moves all three. Coordinates are
 * those of a man's size, and Giant.Grown enlarges the finished mesh by Rig.Size. MaterialId values
 * serve as paint slots here, not as descriptions: Visor is gland, Helmet is boot, and Glove is the
 * hide of the mask.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using static SableFen.Art.Creatures.GiantAnatomy;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>
/// A belly on bandy legs, in a pig's head. The gambrel of his shop lies across his neck with the stock still on it, and his
/// left arm is all glands.
/// </summary>
public static class ButcherBody
{
    /// <summary>
    /// Must stay above Giant. Static fields are set in the order they are written, and Giant reads
    /// Rig while it is being set.
    /// </summary>
    public static readonly GiantRig Rig = new(
        1.52f,
        pelvis: 0.88f,
        hip: 0.15f,
        shoulder: new(0.28f, 1.44f, 0),
        head: new(0, 1.56f, 0.09f),
        arms: (0.68f, 0.64f)
    );

    public static readonly Giant Giant = new(
        Rig,
        new Mesh("butcher", () => Creatures.Giant.Grown(Build(), Rig.Size)) { FaceBone = Rig.Shared.Index(Bip.Head) },
        new Mesh("butcher-armour", () => Creatures.Giant.Grown(Ribs().Build(Whole, 0.009f, ButcherPainter.PaintAt), Rig.Size))
    );

    /// <summary>An eye behind its hole in the mask, at the size of a man.</summary>
    public static Vector3 Eye(Side side) => Rig[Bip.Head] + new Vector3(0.062f * side.Sign(), 0.125f, 0.135f);

    /// <summary>
    /// The head parts are built inside Rig.AroundHead() at 0.0062 and the larger parts inside Whole
    /// at 0.009 or 0.012, so fine detail is paid for only where the face is. The ribs are missing
    /// on purpose of this list: they belong to the armour mesh.
    /// </summary>
    private static MeshData Build() =>
        SkinnedSculpture.Join(
            () => Skin().Build(Whole, 0.012f, ButcherPainter.PaintAt),
            () => Clothes().Build(Whole, 0.012f, ButcherPainter.PaintAt),
            () => Gambrel().Build(Whole, 0.009f, ButcherPainter.PaintAt),
            () => Mask().Build(Rig.AroundHead(), 0.0062f, ButcherPainter.PaintAt),
            () => Jowl().Build(Rig.AroundHead(), 0.0062f, ButcherPainter.PaintAt),
            Apron
        );

    /// <summary>
    /// The belly gives the outline. Its front lies at z 0.07 + 0.34 = 0.41, while the chest above
    /// ends at -0.01 + 0.215 = 0.205, so whatever is laid over the front has to bridge a step of
    /// about 0.2.
    /// </summary>
    private static SkinnedSculpture Trunk() =>
        Rig.Flesh(0.05f)
            .Add(Bip.Spine2, new Ellipsoid(new(0, 1.34f, -0.01f), new(0.28f, 0.20f, 0.215f)), MaterialId.Skin, 0.05f)
            .Add(Bip.Spine1, new Ellipsoid(new(0, 1.06f, 0.07f), new(0.36f, 0.27f, 0.34f)), MaterialId.Skin, 0.06f)
            .Add(Bip.Pelvis, new Ellipsoid(new(0, 0.90f, 0.10f), new(0.33f, 0.13f, 0.29f)), MaterialId.Skin, 0.015f);

    private static SkinnedSculpture Skin()
    {
        SkinnedSculpture body = Trunk();
        body.Add(Bip.Neck, new RoundCone(new(0, 1.46f, -0.02f), new(0, 1.56f, 0.06f), 0.15f, 0.11f), MaterialId.Skin, 0.02f);
        foreach (Side side in Sides.Both)
        {
            // A roll of fat that runs from the flank round to the back, where it narrows from
            // 0.075 to 0.06. The small blend of 0.012 keeps its crease visible.
            body.Add(
                Bip.Spine2,
                new RoundCone(new(0.25f * side.Sign(), 1.22f, 0.03f), new(0.08f * side.Sign(), 1.24f, -0.19f), 0.075f, 0.06f),
                MaterialId.Skin,
                0.012f
            );
            body.AddUpperArm(Rig, side, 0.095f, MaterialId.Skin);
            // The left forearm and fist are the thicker ones, to match the glands that the next
            // loop heaps on that arm.
            body.AddForearm(Rig, side, side == Side.Left ? 0.105f : 0.085f);
            body.AddFist(Rig, side, side == Side.Left ? 1.2f : 1f);
        }

        // Sets 24 glands in a spiral down the left arm. Each turns 2.4 radians, about 137.5
        // degrees, from the one before, so neighbours do not line up in rows.
        for (int i = 0; i < 24; i++)
        {
            // Runs from 0.3 of the way between shoulder and hand to 0.98, which leaves the
            // shoulder itself bare.
            float share = 0.3f + 0.68f * i / 23;
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            Vector3 at =
                Vector3.Lerp(Rig[Bip.UpperArm(Side.Left)], Rig[Bip.Hand(Side.Left)], share) + (GiantRig.Palm(Side.Left) * sin + Vector3.UnitZ * cos) * 0.07f;
            // The gland hangs on the bone it sits over, with the change at half way: glands 0 to 6
            // follow the upper arm and 7 to 23 the forearm. A gland on the wrong bone would slide
            // off the arm when the elbow bends.
            body.Add(
                share < 0.5f ? Bip.UpperArm(Side.Left) : Bip.Forearm(Side.Left),
                new Ellipsoid(at, new(0.044f + Scatter(i, 1) * 0.018f)),
                MaterialId.Visor,
                0.018f
            );
        }

        return body;
    }

    private static SkinnedSculpture Clothes()
    {
        SkinnedSculpture cloth = Rig.Fabric();
        cloth.Add(Bip.Pelvis, new Ellipsoid(new(0, 0.86f, -0.03f), new(0.29f, 0.14f, 0.23f)), MaterialId.Trousers);
        foreach (Side side in Sides.Both)
        {
            cloth.AddLeg(Rig, side, 0.14f, 0.078f, MaterialId.Trousers);
            cloth.AddBoot(Rig, side, 0.084f, 0.24f, MaterialId.Helmet);
        }

        return cloth;
    }

    /// <summary>A bib that lies on his belly, and a skirt that hangs free below it.</summary>
    private static MeshData Apron()
    {
        // Above this height the apron follows the body; below it the cloth leaves the body and
        // flares.
        const float Waist = 0.98f;
        SkinnedSculpture trunk = Trunk();
        // Maps u across the cloth and v down it to a point in space; v = 0 is the top edge at
        // 1.43.
        Vector3 At(float u, float v)
        {
            // The noise depends on u alone, so each column of cloth ends at its own height and the
            // hem comes out uneven.
            float y = float.Lerp(1.43f, 0.56f + Noise.At(new Vector3(u * 11, 1, 2)) * 0.13f, v);
            // The cloth spans 1.1 radians at the bib and widens to 2.7 once y has dropped from
            // 1.40 to 1.10, or from about 63 to 155 degrees. Angle 0 faces forward.
            float angle = (u - 0.5f) * float.Lerp(1.1f, 2.7f, Math.Clamp((1.40f - y) / 0.3f, 0, 1));
            Vector3 outward = new(MathF.Sin(angle), 0, MathF.Cos(angle));
            // Looks for the skin from 0.6 out, towards the axis. The start has to lie outside the
            // trunk, whose belly reaches about 0.38 from that axis. Below Waist the ray stays at
            // Waist height, so the skirt hangs from the belly's outline instead of curving in
            // under it.
            Vector3 skin = trunk.Sculpture.Trace(new Vector3(0, MathF.Max(y, Waist), 0.03f) + outward * 0.6f, -outward);
            // Puts the true height back, then lifts the cloth 0.024 off the skin. Below Waist the
            // flutes only add to that: at y 0.58, 0.4 lower, they add between 0 and 0.056.
            return skin with { Y = y } + outward * (0.024f + MathF.Max(0, Waist - y) * 0.07f * (1 + MathF.Sin(u * 26)));
        }

        MeshData apron = new Shell(MaterialId.Apron, 26, 26, At).Build(ButcherPainter.PaintAt);
        // The shell knows nothing of bones, so the trunk it lies on gives it its binding. This
        // works on the mesh in place and needs the finished vertices.
        trunk.Bind(apron);
        return apron;
    }

    /// <summary>The bar that carcasses hang from, with a ham, a string of sausages and a hook to spare.</summary>
    private static SkinnedSculpture Gambrel()
    {
        // Every piece of the rail is tied to Spine2, so bar, straps and stock move with the chest
        // as one stiff thing.
        SkinnedSculpture rail = Rig.Gear(0.004f);
        rail.AddCord(
            Bip.Spine2,
            MaterialId.Steel,
            0.021f,
            new(-0.66f, 1.90f, -0.2f),
            new(-0.6f, 1.80f, -0.2f),
            new(0, 1.55f, -0.17f),
            new(0.6f, 1.80f, -0.2f),
            new(0.66f, 1.90f, -0.2f)
        );
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            // Chosen to lie on the bar: between its points at x 0 and 0.6 the height at 0.58 is
            // about 1.79. Move the bar and these points, and the hook at 0.4 and 1.71, must move
            // with it.
            Vector3 eye = new(0.58f * s, 1.79f, -0.22f);
            rail.AddCord(Bip.Spine2, MaterialId.Steel, 0.010f, eye, eye + new Vector3(0, -0.12f, -0.03f));
            rail.AddCord(Bip.Spine2, MaterialId.Leather, 0.017f, new(0.13f * s, 1.60f, -0.17f), new(0.16f * s, 1.555f, 0.04f), new(0.12f * s, 1.42f, 0.21f));
            Vector3 hook = new(0.4f * s, 1.71f, -0.2f);
            // A spare hook that rises from the bar, then bends forward and turns its point down
            // again.
            rail.AddCord(
                Bip.Spine2,
                MaterialId.Steel,
                0.010f,
                hook,
                hook + new Vector3(0, 0.12f, 0),
                hook + new Vector3(0.02f * s, 0.17f, 0.03f),
                hook + new Vector3(0.04f * s, 0.16f, 0.08f),
                hook + new Vector3(0.04f * s, 0.11f, 0.1f)
            );
        }

        // The ham hangs on the +x end only. Its bone starts at 1.70, a little above the 1.67 where
        // the steel hanger stops, so the two overlap and no gap shows.
        rail.Add(Bip.Spine2, new RoundCone(new(0.58f, 1.70f, -0.25f), new(0.58f, 1.60f, -0.26f), 0.024f, 0.018f), MaterialId.Bone, 0.002f)
            .Add(Bip.Spine2, new RoundCone(new(0.58f, 1.59f, -0.26f), new(0.58f, 1.41f, -0.28f), 0.036f, 0.10f), MaterialId.Sleeve, 0.01f);
        for (int i = 0; i < 5; i++)
        {
            // Links zigzag by 0.025: an even link ends at x -0.555, where the next begins, and an
            // odd one leads back to -0.58. A link is 0.062 + 2 * 0.03 = 0.122 tall and the step is
            // 0.115, so the ends just touch.
            Vector3 top = new(-0.58f + i % 2 * 0.025f, 1.66f - i * 0.115f, -0.26f);
            rail.Add(Bip.Spine2, new RoundCone(top, top + new Vector3(i % 2 * -0.05f + 0.025f, -0.062f, 0), 0.03f, 0.03f), MaterialId.Gore, 0.002f);
        }

        return rail;
    }

    /// <summary>
    /// Order matters throughout: a carve cuts what has been added before it and leaves alone what
    /// is added later.
    /// </summary>
    private static SkinnedSculpture Mask()
    {
        Vector3 At(float x, float y, float z) => Rig[Bip.Head] + new Vector3(x, y, z);
        SkinnedSculpture pig = new(Rig.Model) { Sculpture = new Sculpture { Displacement = p => (Noise.Fbm(p * 30) - 0.5f) * 0.008f } };
        pig.Add(Bip.Head, new Ellipsoid(At(0, 0.095f, 0.035f), new(0.128f, 0.125f, 0.135f)), MaterialId.Glove)
            .Add(Bip.Head, new RoundCone(At(0, 0.075f, 0.12f), At(0, 0.055f, 0.225f), 0.068f, 0.046f), MaterialId.Glove, 0.03f)
            .Add(Bip.Head, new RoundCylinder(At(0, 0.058f, 0.25f), At(0, 0.064f, 0.28f), 0.056f, 0.012f), MaterialId.Sleeve, 0.008f);
        for (int fold = 0; fold < 3; fold++)
        {
            // Three wrinkles round the snout, each 0.026 further forward and 0.005 tighter than
            // the last, to follow its taper.
            pig.Add(
                Bip.Head,
                new Hoop(At(0, 0.07f - fold * 0.004f, 0.175f + fold * 0.026f), Vector3.UnitZ, 0.055f - fold * 0.005f, 0.009f),
                MaterialId.Glove,
                0.005f
            );
        }

        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            // The left ear is tipped by 48 and the right by 14, so they do not match. The hollow
            // carved in each ear takes the same tilt, or it would break through the side.
            Quaternion ear = Tilt(side == Side.Left ? 48 : 14, 18 * s, -48 * s);
            // The eyeball comes after the torn hole, since the hole would otherwise cut it away.
            // It sits 0.012 behind Eye(side) while the hole is centred 0.016 in front, so it looks
            // out from inside the mask.
            pig.Add(Bip.Head, new Ellipsoid(At(0.088f * s, 0.025f, 0.075f), new(0.058f, 0.062f, 0.07f)), MaterialId.Glove, 0.02f)
                .Add(Bip.Head, new Ellipsoid(At(0.155f * s, 0.215f, 0.045f), new(0.058f, 0.115f, 0.02f), ear), MaterialId.Glove, 0.015f)
                .Carve(new Ellipsoid(At(0.16f * s, 0.212f, 0.066f), new(0.036f, 0.08f, 0.018f), ear), MaterialId.Sleeve)
                .Carve(new Ellipsoid(At(0.022f * s, 0.064f, 0.282f), new(0.012f, 0.02f, 0.03f)), MaterialId.Mouth, 0.004f)
                .Carve(
                    new Torn(new Ellipsoid(Eye(side) + new Vector3(0, 0, 0.016f), new(0.033f, 0.023f, 0.04f), Tilt(0, 0, 22 * s)), 0.005f, 60),
                    MaterialId.Lid
                )
                .Add(Bip.Head, new Ellipsoid(Eye(side) - new Vector3(0, 0, 0.012f), new(0.016f)), MaterialId.Eye, 0.001f);
        }

        // It was split to get it on, and sewn up again.
        for (int i = 0; i < 7; i++)
        {
            // Seven stitches on an arc from the brow over the crown, 0 to 1.92 radians. Snap moves
            // each to the surface as it stands, so the seam follows the mask if its shape changes.
            Vector3 seam = pig.Sculpture.Snap(At(0.008f, 0.14f + MathF.Sin(i * 0.32f) * 0.085f, 0.06f + MathF.Cos(i * 0.32f) * 0.1f), 0);
            pig.AddCord(Bip.Head, MaterialId.Lid, 0.005f, seam - new Vector3(0.018f, 0.004f, 0), seam + new Vector3(0.018f, 0.002f, 0));
        }

        return pig.Carve(new Ellipsoid(At(0, -0.012f, 0.17f), new(0.06f, 0.034f, 0.11f)), MaterialId.Mouth, 0.008f);
    }

    /// <summary>
    /// Hung on the Jaw bone and built apart from the mask, which rides on Head, so the mouth can
    /// open without stretching the hide.
    /// </summary>
    private static SkinnedSculpture Jowl()
    {
        Vector3 At(float x, float y, float z) => Rig[Bip.Head] + new Vector3(x, y, z);
        SkinnedSculpture jaw = Rig.Gear(0.006f);
        jaw.Add(GiantRig.Jaw, new RoundCone(At(0, -0.035f, 0.06f), At(0, -0.028f, 0.2f), 0.07f, 0.036f), MaterialId.Glove)
            .Carve(new Ellipsoid(At(0, 0.012f, 0.15f), new(0.05f, 0.036f, 0.09f)), MaterialId.Gore);
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            // Each tusk is two cones that share the point (0.08, 0.03, 0.205): one leads outwards,
            // the other up to a tip of 0.004. They follow the carve above, which would otherwise
            // hollow them.
            jaw.Add(GiantRig.Jaw, new RoundCone(At(0.04f * s, -0.02f, 0.18f), At(0.08f * s, 0.03f, 0.205f), 0.015f, 0.012f), MaterialId.Tooth, 0.002f)
                .Add(GiantRig.Jaw, new RoundCone(At(0.08f * s, 0.03f, 0.205f), At(0.088f * s, 0.095f, 0.195f), 0.012f, 0.004f), MaterialId.Tooth, 0.002f);
        }

        return jaw;
    }

    /// <summary>The rib cage of an ox round his belly, and a calf's on each shoulder.</summary>
    private static SkinnedSculpture Ribs()
    {
        SkinnedSculpture ribs = Rig.Gear(0.005f);
        Sculpture trunk = Trunk().Sculpture;
        // Finds a point on the trunk by its bearing, with 0 at the front, and its height.
        Vector3 On(float degrees, float y)
        {
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees));
            // The 0.048 is the stand-off from the skin. Less the bone's own 0.018, it leaves 0.03,
            // which clears the 0.024 at which the apron lies.
            return trunk.Snap(new Vector3(sin * 0.36f, y, 0.05f + cos * 0.36f), 0.048f);
        }

        foreach (Side side in Sides.Both)
        {
            for (int rib = 0; rib < 5; rib++)
            {
                float y = 1.33f - rib * 0.072f;
                // Lower ribs reach further round: seven steps of 8.5 degrees make 59.5 for the
                // first, seven of 12.5 make 87.5 for the last. The lowest height asked for is
                // 1.042 - 0.055 = 0.987, just above the apron's Waist, below which the cloth
                // flares out.
                ribs.AddCord(
                    Bip.Spine1,
                    MaterialId.Bone,
                    0.018f,
                    [.. Enumerable.Range(0, 8).Select(i => On(side.Sign() * i * (8.5f + rib), y - MathF.Sin(i * 0.4f) * 0.055f))]
                );
            }

            for (int rib = 0; rib < 3; rib++)
            {
                Vector3 axis = Rig[Bip.UpperArm(side)] + GiantRig.Along(side) * (rib * 0.05f);
                // An open hoop round the arm. Angle 0 points away from the palm and the ends lie
                // 1.68 radians, about 96 degrees, to either side, so the gap faces the palm side.
                Vector3 Over(float angle) => axis + (Vector3.UnitZ * MathF.Sin(angle) - GiantRig.Palm(side) * MathF.Cos(angle)) * (0.132f - rib * 0.006f);
                ribs.AddCord(Bip.UpperArm(side), MaterialId.Bone, 0.018f, [.. Enumerable.Range(-4, 9).Select(i => Over(i * 0.42f))]);
            }
        }

        // The breastbone covers the front ends of the ribs, which all start at bearing 0. It spans
        // 1.35 to 1.01 and so takes in rib heights from 1.33 to 1.042.
        ribs.AddCord(Bip.Spine1, MaterialId.Bone, 0.03f, [.. Enumerable.Range(0, 6).Select(i => On(0, 1.35f - i * 0.068f))]);
        return ribs;
    }
}
