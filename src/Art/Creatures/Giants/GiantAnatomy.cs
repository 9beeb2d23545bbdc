/*
 * Builds the sculpted pieces of a two-legged boss from a rig's joint positions. Flesh, Fabric and
 * Gear each open an empty sculpture on rig.Model with its own softness and surface noise, and the
 * Add methods then put shapes into it, each tied to the bone it must follow. Skull and LowerJaw
 * return whole sculptures, on separate bones so that the mouth can open. Lengths stay at the size
 * of a man; Giant.Grown scales finished mesh data.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>The pieces that two-legged bosses have in common, each at any thickness. Metres at the size of a man.</summary>
internal static class GiantAnatomy
{
    public static readonly Bounds Whole = new(new(-1.30f, -0.03f, -0.72f), new(1.30f, 2.14f, 0.60f));

    /// <summary>
    /// Taking 0.5 from the noise lets the skin sink as well as swell: values of 0 and 1 give 7 mm
    /// in and 7 mm out.
    /// </summary>
    public static SkinnedSculpture Flesh(this GiantRig rig, float softness = 0.035f) =>
        new(rig.Model)
        {
            Softness = softness,
            Sculpture = new Sculpture { Displacement = p => (Noise.Fbm(p * 14) - 0.5f) * 0.014f },
        };

    /// <summary>
    /// The noise runs faster along Y (26) than along X and Z (11), so the folds are wider than they
    /// are high.
    /// </summary>
    public static SkinnedSculpture Fabric(this GiantRig rig) =>
        new(rig.Model)
        {
            Softness = 0.035f,
            Sculpture = new Sculpture { Displacement = p => (Noise.At(p * new Vector3(11, 26, 11)) - 0.5f) * 0.014f },
        };

    /// <summary>Rigid: each shape follows its bone alone.</summary>
    public static SkinnedSculpture Gear(this GiantRig rig, float roughness = 0f) =>
        new(rig.Model)
        {
            Softness = 0.004f,
            Sculpture = new Sculpture { Displacement = p => (Noise.Fbm(p * 19) - 0.5f) * roughness },
        };

    /// <summary>
    /// Reaches twice as far forward (0.36) as back (0.18), because the face, brow and teeth lie
    /// ahead of the head bone.
    /// </summary>
    public static Bounds AroundHead(this GiantRig rig) =>
        new(rig[Bip.Head] - new Vector3(0.30f, 0.36f, 0.18f), rig[Bip.Head] + new Vector3(0.30f, 0.38f, 0.36f));

    /// <summary>The same number from -1 to 1 for the same arguments.</summary>
    public static float Scatter(int index, int axis) => MathF.Sin(index * 12.9898f + axis * 78.233f) * 437.585f % 1f;

    /// <summary>
    /// A separate axis for each coordinate keeps the three from being equal. The result lies in a
    /// cube from -1 to 1 and isn't of unit length.
    /// </summary>
    public static Vector3 Scatter(int index) => new(Scatter(index, 1), Scatter(index, 2), Scatter(index, 3));

    public static Quaternion Tilt(float x, float y, float z) => Angles.ToRotation(x, y, z);

    /// <summary>
    /// A ball rounds off the shoulder, a cone tapers to the elbow, and a shorter cone pushed
    /// forward makes the muscle. With a radius of 0.1 the muscle reaches 0.11 in front, where the
    /// taper alone has about 0.087.
    /// </summary>
    public static void AddUpperArm(this SkinnedSculpture body, GiantRig rig, Side side, float radius, MaterialId material)
    {
        string bone = Bip.UpperArm(side);
        Vector3 shoulder = rig[bone],
            elbow = rig[Bip.Forearm(side)],
            bulge = new(0, 0, radius * 0.3f);
        body.Add(bone, new Ellipsoid(shoulder, new(radius * 1.25f)), material, 0.04f)
            .Add(bone, new RoundCone(shoulder, elbow, radius, radius * 0.72f), material)
            .Add(
                bone,
                new RoundCone(Vector3.Lerp(shoulder, elbow, 0.45f) + bulge, Vector3.Lerp(shoulder, elbow, 0.7f) + bulge, radius * 0.8f, radius * 0.68f),
                material,
                0.02f
            );
    }

    /// <summary>
    /// The elbow end is 0.72 of the radius, as in AddUpperArm, so the two meet without a step when
    /// both get the same radius. The second cone gives the full radius a quarter of the way down.
    /// </summary>
    public static void AddForearm(this SkinnedSculpture body, GiantRig rig, Side side, float radius)
    {
        string bone = Bip.Forearm(side);
        Vector3 elbow = rig[bone],
            wrist = rig[Bip.Hand(side)];
        body.Add(bone, new RoundCone(elbow, wrist, radius * 0.72f, radius * 0.56f), MaterialId.Skin, 0.02f)
            .Add(bone, new RoundCone(Vector3.Lerp(elbow, wrist, 0.25f), Vector3.Lerp(elbow, wrist, 0.6f), radius, radius * 0.76f), MaterialId.Skin);
    }

    /// <param name="scale">1 is a docker's.</param>
    public static void AddFist(this SkinnedSculpture body, GiantRig rig, Side side, float scale, MaterialId material = MaterialId.Skin)
    {
        string hand = Bip.Hand(side);
        // The offset is scaled but the hand bone's position isn't, so a larger fist grows out of
        // the same wrist. Radii don't pass through here and need their own factor of scale.
        Vector3 At(float along, float palm, float across) =>
            rig[hand] + (GiantRig.Along(side) * along + GiantRig.Palm(side) * palm + Vector3.UnitZ * across) * scale;
        body.Add(hand, new RoundBox(At(0.06f, 0, 0), new Vector3(0.042f, 0.062f, 0.068f) * scale, 0.03f * scale, GiantRig.DownArm(side)), material, 0.02f)
            .Add(hand, new RoundCone(At(0.04f, 0.01f, 0.062f), At(0.10f, 0.05f, 0.074f), 0.029f * scale, 0.022f * scale), material, 0.012f);
        for (int finger = 0; finger < 4; finger++)
        {
            // Gives -0.057, -0.019, 0.019 and 0.057, a row centred on the hand. It's left unscaled
            // because At scales it.
            float across = (finger - 1.5f) * 0.038f,
                thick = 0.0225f * scale;
            // Three joints, each beginning where the last one ended: out along the hand, over
            // towards the palm, then back to the wrist, which closes the fist.
            body.Add(hand, new RoundCone(At(0.09f, -0.014f, across), At(0.148f, -0.016f, across), thick, thick * 1.1f), material, 0.004f)
                .Add(hand, new RoundCone(At(0.148f, -0.016f, across), At(0.165f, 0.042f, across), thick, thick * 0.95f), material, 0.004f)
                .Add(hand, new RoundCone(At(0.165f, 0.042f, across), At(0.12f, 0.066f, across), thick * 0.9f, thick * 0.8f), material, 0.004f);
        }
    }

    public static void AddLeg(this SkinnedSculpture body, GiantRig rig, Side side, float thigh, float calf, MaterialId material)
    {
        Vector3 knee = rig[Bip.Calf(side)];
        // Thigh and calf share one radius at the knee, so they join evenly although each follows
        // its own bone.
        body.Add(Bip.Thigh(side), new RoundCone(rig[Bip.Thigh(side)], knee, thigh, calf), material, 0.03f)
            .Add(Bip.Calf(side), new RoundCone(knee, rig[Bip.Foot(side)] + new Vector3(0, 0.06f, 0), calf, calf * 0.7f), material, 0.02f);
    }

    /// <param name="shaft">Its height above the ankle.</param>
    public static void AddBoot(this SkinnedSculpture body, GiantRig rig, Side side, float radius, float shaft, MaterialId material)
    {
        Vector3 ankle = rig[Bip.Foot(side)],
            ball = rig[Bip.Toe(side)];
        // The calf bone sits at the knee, so the shaft is measured along the shin and leans with
        // it. Knee and ankle must not coincide, or there is no direction to normalize.
        Vector3 top = ankle + Vector3.Normalize(rig[Bip.Calf(side)] - ankle) * shaft;
        // The shaft and its rim follow the calf, the rest follows the foot, so the boot bends at
        // the ankle. The soles stand on Y = 0 and take only X from the bones; their Z is fixed, so
        // a rig with its feet elsewhere along Z needs other numbers here.
        body.Add(Bip.Calf(side), new RoundCylinder(ankle, top, radius, 0.02f), material, 0.004f)
            .Add(Bip.Calf(side), new Hoop(top, Vector3.UnitY, radius, 0.018f), material, 0.004f)
            .Add(
                Bip.Foot(side),
                new RoundCone(ankle - new Vector3(0, 0.01f, 0.02f), ball + new Vector3(0, 0.04f, 0.04f), radius * 0.78f, 0.062f),
                material,
                0.025f
            )
            .Add(Bip.Foot(side), new RoundCylinder(new(ball.X, 0, 0.135f), new(ball.X, 0.04f, 0.135f), 0.078f, 0.012f), MaterialId.Rubber, 0.003f)
            .Add(Bip.Foot(side), new RoundCylinder(new(ankle.X, 0, -0.02f), new(ankle.X, 0.045f, -0.02f), radius * 0.88f, 0.012f), MaterialId.Rubber, 0.02f);
    }

    /// <summary>A rope, a strap or a bent bar.</summary>
    public static void AddCord(this SkinnedSculpture body, string bone, MaterialId material, float radius, params Vector3[] points)
    {
        // Each piece joins a point to the one before it, so fewer than two points add nothing. To
        // close a ring, repeat the first point at the end.
        for (int i = 1; i < points.Length; i++)
        {
            body.Add(bone, new RoundCone(points[i - 1], points[i], radius, radius), material, 0.002f);
        }
    }

    /// <summary>A heavy-browed skull down to the upper teeth.</summary>
    public static SkinnedSculpture Skull(this GiantRig rig)
    {
        Vector3 At(float x, float y, float z) => rig[Bip.Head] + new Vector3(x, y, z);
        SkinnedSculpture face = new(rig.Model)
        {
            Softness = 0.012f,
            Sculpture = new Sculpture { Displacement = p => (Noise.Fbm(p * 36) - 0.5f) * 0.010f },
        };
        // Cranium, upper jaw and nose; the tip of the nose is 6 mm off the middle, which makes it
        // crooked.
        face.Add(Bip.Head, new Ellipsoid(At(0, 0.10f, 0.035f), new(0.092f, 0.105f, 0.110f)), MaterialId.Skin)
            .Add(Bip.Head, new Ellipsoid(At(0, 0.045f, 0.085f), new(0.072f, 0.06f, 0.06f)), MaterialId.Skin)
            .Add(Bip.Head, new RoundCone(At(0, 0.10f, 0.14f), At(-0.006f, 0.058f, 0.162f), 0.013f, 0.022f), MaterialId.Skin, 0.014f);
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            // The socket is carved after the cheek but before brow and eyeball, so that the cut
            // doesn't take them away. It ends 12 mm behind the eye's centre and the eyeball has a
            // radius of 16 mm, so the eyeball is seated 4 mm deep in the bone.
            face.Add(Bip.Head, new RoundCone(At(0.056f * s, 0.06f, 0.11f), At(0.084f * s, 0.066f, 0.055f), 0.02f, 0.018f), MaterialId.Skin, 0.02f)
                .Carve(new Ellipsoid(rig.Eye(side) + new Vector3(0, 0, 0.018f), new(0.027f, 0.019f, 0.03f)), MaterialId.Lid, 0.012f)
                .Add(Bip.Head, new RoundCone(At(0.012f * s, 0.108f, 0.138f), At(0.066f * s, 0.126f, 0.116f), 0.015f, 0.016f), MaterialId.Skin, 0.01f)
                .Add(Bip.Head, new Ellipsoid(rig.Eye(side), new(0.016f)), MaterialId.Eye, 0.001f)
                .Add(Bip.Head, new Ellipsoid(At(0.095f * s, 0.075f, 0.015f), new(0.015f, 0.036f, 0.024f)), MaterialId.Skin, 0.01f);
        }

        // The hollow runs from 0.06 to 0.21 ahead of the bone, out through the lips. The ellipsoid
        // then fills its back up to about 0.093, and the teeth come last so that the carving
        // doesn't cut them.
        face.Carve(new Ellipsoid(At(0, 0.002f, 0.135f), new(0.06f, 0.026f, 0.075f)), MaterialId.Mouth, 0.01f)
            .Add(Bip.Head, new Ellipsoid(At(0, 0, 0.035f), new(0.064f, 0.05f, 0.058f)), MaterialId.Mouth, 0.01f);
        face.AddTeeth(Bip.Head, At(0, 0.024f, 0.142f), -0.02f);
        return face;
    }

    public static SkinnedSculpture LowerJaw(this GiantRig rig)
    {
        Vector3 At(float x, float y, float z) => rig[Bip.Head] + new Vector3(x, y, z);
        // Gear makes the jaw rigid. Its shapes are placed from the head bone but follow the jaw
        // bone, which GiantMotion.Bake turns.
        SkinnedSculpture jaw = rig.Gear(0.005f);
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            // Both cones share the corner of the jaw. The front ends lie 26 mm to either side with
            // a radius of 30 mm, so the halves overlap and form the chin.
            jaw.Add(GiantRig.Jaw, new RoundCone(At(0.078f * s, 0.028f, 0.025f), At(0.074f * s, -0.036f, 0.055f), 0.021f, 0.028f), MaterialId.Skin, 0.02f)
                .Add(GiantRig.Jaw, new RoundCone(At(0.074f * s, -0.036f, 0.055f), At(0.026f * s, -0.05f, 0.138f), 0.028f, 0.03f), MaterialId.Skin, 0.02f);
        }

        jaw.AddTeeth(GiantRig.Jaw, At(0, -0.024f, 0.152f), 0.02f);
        return jaw;
    }

    private static void AddTeeth(this SkinnedSculpture face, string bone, Vector3 middle, float length)
    {
        // Nine teeth, 12 mm apart. The square of i bends the row back: the outermost stand 48 mm
        // aside and 27 mm behind the middle one.
        for (int i = -4; i <= 4; i++)
        {
            Vector3 root = middle + new Vector3(i * 0.012f, 0, -i * i * 0.0017f);
            // The sign of length is the way the teeth grow, down for the skull and up for the jaw,
            // and also picks the axis of Scatter so the two rows differ. The factor lies between
            // 0.2 and 1.4, so 20 mm becomes anything from 4 to 28.
            face.Add(
                bone,
                new RoundCone(root, root + new Vector3(0, length * (0.8f + 0.6f * Scatter(i + 9, length > 0 ? 1 : 2)), 0), 0.007f, 0.0046f),
                MaterialId.Tooth,
                0.001f
            );
        }
    }
}
