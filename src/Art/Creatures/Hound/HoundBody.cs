/*
 * Turns a HoundLook into the mesh of a hound. Build joins three sculptures, trunk, head and jaw,
 * coloured by one HoundPainter made from the same look. Trunk starts with the large masses of the
 * body and hands the sculpture from one Add method to the next, so what a later step adds or
 * carves meets what earlier steps left. Leg and tail joints are read from HoundSkeleton.Shared,
 * while the rest is placed by fixed numbers in the same space, so a change to the skeleton has to
 * be followed here by hand.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>What tells one hound from another, besides its coat.</summary>
public sealed record HoundLook(string Name)
{
    /// <summary>This flank is open, ribs and all.</summary>
    public Side Wound { get; init; } = Side.Right;

    /// <summary>On this side the lips are gone.</summary>
    public Side Grin { get; init; } = Side.Left;

    public bool HasCollar { get; init; } = true;

    /// <summary>An ear that was bitten off.</summary>
    public Side? LostEar { get; init; }

    /// <summary>
    /// Scales the thickness of the torso, the base of the neck and the upper legs. Lengths, joints,
    /// paws, tail, head, wound and collar take no part in it.
    /// </summary>
    public float Bulk { get; init; } = 1f;

    public Vector3 Coat { get; init; } = new(0.33f, 0.235f, 0.165f);

    public Vector3 Belly { get; init; } = new(0.44f, 0.35f, 0.26f);

    public Vector3 Collar { get; init; } = new(0.46f, 0.10f, 0.08f);
}

/// <summary>Sculpts a hound: starved, wet, and dead for weeks. Somebody's dog once.</summary>
public static partial class HoundBody
{
    /// <summary>
    /// Tufts along the back; half as many hang from the throat. Must be more than 1, since
    /// AddHackles divides by one less.
    /// </summary>
    private const int Hackles = 46;

    /// <summary>
    /// Has to hold the trunk with its legs and tail: the tail ends at z -0.690 and the toes come
    /// down almost to y 0. Look here when a shape is moved outwards.
    /// </summary>
    private static readonly Bounds trunk = new(new(-0.24f, -0.02f, -0.80f), new(0.24f, 0.96f, 0.64f));
    /// <summary>
    /// Serves skull and jaw. It begins at z 0.44, well before the trunk's box ends at 0.64, and
    /// both pieces have a length of Neck1 in between, so the neck runs on from one into the other.
    /// </summary>
    private static readonly Bounds head = new(new(-0.14f, 0.74f, 0.44f), new(0.14f, 1.08f, 0.84f));

    /// <summary>
    /// The pieces are passed as functions, so nothing is sculpted before Join calls them. Head and
    /// jaw get smaller numbers than the trunk, 0.0040 and 0.0034 against 0.0074, as their teeth are
    /// far finer than anything on the body.
    /// </summary>
    public static MeshData Build(HoundLook look)
    {
        var painter = new HoundPainter(look);
        return SkinnedSculpture.Join(
            () => Trunk(look).Build(trunk, 0.0074f, painter.PaintAt),
            () => Head(look).Build(head, 0.0040f, painter.PaintAt),
            () => Jaw(look).Build(head, 0.0034f, painter.PaintAt)
        );
    }

    private static SkinnedSculpture Trunk(HoundLook look)
    {
        float b = look.Bulk;
        var body = new SkinnedSculpture(HoundSkeleton.Shared) { Sculpture = new Sculpture { Displacement = Fur } };
        // The masses run from chest to pelvis and then up the neck. Each overlaps the next and is
        // tied to the bone it lies on, so the back can bend without coming apart.
        body.Add(Bip.Spine2, new Ellipsoid(new(0, 0.600f, 0.17f), new(0.108f * b, 0.158f, 0.190f)), MaterialId.Hair, 0.05f)
            .Add(Bip.Spine1, new Ellipsoid(new(0, 0.628f, -0.02f), new(0.098f * b, 0.125f, 0.180f)), MaterialId.Hair, 0.05f)
            .Add(Bip.Spine, new RoundCone(new(0, 0.672f, -0.10f), new(0, 0.682f, -0.26f), 0.078f * b, 0.062f * b), MaterialId.Hair, 0.06f)
            .Add(Bip.Pelvis, new Ellipsoid(new(0, 0.668f, -0.36f), new(0.080f * b, 0.078f, 0.115f)), MaterialId.Hair, 0.06f)
            .Add(Bip.Neck, new RoundCone(new(0, 0.670f, 0.27f), new(0, 0.785f, 0.42f), 0.092f * b, 0.066f), MaterialId.Hair, 0.06f)
            .Add(HoundSkeleton.Neck1, new RoundCone(new(0, 0.795f, 0.42f), new(0, 0.872f, 0.52f), 0.064f, 0.054f), MaterialId.Hair, 0.04f);
        AddBones(body);
        foreach (Side side in Sides.Both)
        {
            AddForeleg(body, side, b);
            AddHindleg(body, side, b);
        }

        AddHackles(body);
        AddTail(body);
        // Comes after flank, ribs and fur, because it has to cut through them.
        AddWound(body, look.Wound);
        if (look.HasCollar)
        {
            AddCollar(body);
        }

        return body;
    }

    /// <summary>Nothing lies between its bones and its skin.</summary>
    private static void AddBones(SkinnedSculpture body)
    {
        // Fifteen knobs of the spine, from z -0.42 over the pelvis to 0.238 at the shoulders. The
        // sine lets the line of the back rise and fall by up to 0.010.
        for (int i = 0; i < 15; i++)
        {
            float z = -0.42f + i * 0.047f,
                y = 0.748f + 0.010f * MathF.Sin(i * 0.42f);
            // Picks the bone below the knob by its z. Knob 3 at -0.279 goes to the pelvis, knob 4
            // at -0.232 to Spine, knob 7 at -0.091 to Spine1 and knob 11 at 0.097 to Spine2.
            string bone =
                z < -0.27f ? Bip.Pelvis
                : z < -0.11f ? Bip.Spine
                : z < 0.06f ? Bip.Spine1
                : Bip.Spine2;
            body.Add(bone, new RoundCone(new(0, y - 0.012f, z), new(0, y + 0.004f, z - 0.006f), 0.014f, 0.009f), MaterialId.Hair, 0.020f);
        }

        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            body.Add(Bip.Pelvis, new Ellipsoid(new(0.058f * s, 0.722f, -0.295f), new(0.020f, 0.020f, 0.030f)), MaterialId.Hair, 0.020f);
            // Seven ribs a side, from z 0.20 back to -0.112. The lower ends climb from y 0.500 to
            // 0.596, which draws the belly in towards the hind legs.
            for (int rib = 0; rib < 7; rib++)
            {
                float z = 0.20f - rib * 0.052f,
                    deep = 0.500f + rib * 0.016f;
                // The first three ribs, at 0.20, 0.148 and 0.096, move with Spine2, the other four
                // with Spine1.
                string bone = z > 0.06f ? Bip.Spine2 : Bip.Spine1;
                // Two cones share the middle point, the widest of the three, and so make one bent
                // rib.
                Vector3 top = new(0.070f * s, 0.715f, z),
                    side1 = new(0.104f * s, 0.620f, z - 0.012f),
                    low = new(0.062f * s, deep, z + 0.012f);
                body.Add(bone, new RoundCone(top, side1, 0.0085f, 0.0090f), MaterialId.Hair, 0.014f)
                    .Add(bone, new RoundCone(side1, low, 0.0090f, 0.0070f), MaterialId.Hair, 0.014f);
            }
        }
    }

    /// <summary>Wet fur in spikes from the nape to the shoulders.</summary>
    private static void AddHackles(SkinnedSculpture body)
    {
        for (int i = 0; i < Hackles; i++)
        {
            // t goes from 0 at the nape to exactly 1 at the shoulders. aside turns a spread of 0.5
            // into 0, the middle of the back, and one of 0.75 into 0.5.
            float t = i / (Hackles - 1f),
                aside = (Tatters.Spread(i) - 0.5f) * 2;
            Vector3 root = Vector3.Lerp(new(aside * 0.06f, 0.93f, 0.48f), new(aside * 0.11f, 0.76f, 0.10f), t);
            // Lowers the root to follow the body: up to 0.03 halfway along, where the neck dips,
            // and more towards the sides, where the back falls away. With t and aside both 0.5
            // that is 0.03 + 0.0175 = 0.0475.
            root.Y -= 0.03f * MathF.Sin(t * MathF.PI) + 0.07f * aside * aside;
            // The remainders of i vary length, width and the last value in cycles of four and
            // three, so neighbouring tufts differ while every build gives the same ones.
            Vector3 run = new Vector3(aside * 0.3f, -0.1f, -1) * (0.06f + i % 4 * 0.014f);
            body.Add(Tatters.Strip(body.Sculpture, MaterialId.Hair, root, run, 0.013f, 0.02f + i % 3 * 0.008f, 0.6f + i % 3 * 0.2f));
        }

        // Matted fur hangs from the throat and the chest.
        for (int i = 0; i < Hackles / 2; i++)
        {
            // Even tufts hang on one side at -1, odd ones on the other at 1. t stops at 22/23,
            // just short of the lower end.
            float t = i / (Hackles / 2f),
                side = i % 2 * 2 - 1;
            Vector3 root = Vector3.Lerp(new(side * 0.045f, 0.80f, 0.50f), new(side * 0.07f, 0.52f, 0.28f), t);
            body.Add(Tatters.Strip(body.Sculpture, MaterialId.Hair, root, new(0, -0.05f - 0.05f * Tatters.Spread(i), -0.01f), 0.012f, 0.012f, 0.75f));
        }
    }

    /// <summary>
    /// The limbs are strung between the skeleton's own joints, so the flesh bends where the bones
    /// do. Bulk thickens the leg down to the elbow; from there on it is the same for all looks.
    /// </summary>
    private static void AddForeleg(SkinnedSculpture body, Side side, float bulk)
    {
        float s = side.Sign();
        Vector3 At(string bone) => HoundSkeleton.Shared[bone].Position;
        Vector3 shoulder = At(Bip.UpperArm(side)),
            elbow = At(Bip.Forearm(side)),
            wrist = At(Bip.Hand(side)),
            paw = At(HoundSkeleton.Claw(side));
        // The two cones of the forearm overlap between 0.25 and 0.35 of its length, which hides
        // the change from muscle to shin.
        body.Add(Bip.Clavicle(side), new RoundCone(new(0.078f * s, 0.720f, 0.19f), shoulder, 0.034f * bulk, 0.046f * bulk), MaterialId.Hair, 0.035f)
            .Add(Bip.UpperArm(side), new RoundCone(shoulder, elbow, 0.050f * bulk, 0.033f * bulk), MaterialId.Hair, 0.030f)
            .Add(
                Bip.UpperArm(side),
                new Ellipsoid(Vector3.Lerp(shoulder, elbow, 0.5f) + new Vector3(0.006f * s, 0.030f, -0.035f), new(0.030f, 0.055f, 0.045f)),
                MaterialId.Hair,
                0.030f
            )
            .Add(
                Bip.Forearm(side),
                new RoundCone(elbow + new Vector3(0, 0.006f, -0.014f), Vector3.Lerp(elbow, wrist, 0.35f), 0.035f, 0.029f),
                MaterialId.Hair,
                0.020f
            )
            .Add(Bip.Forearm(side), new RoundCone(Vector3.Lerp(elbow, wrist, 0.25f), wrist, 0.029f, 0.0200f), MaterialId.Hair, 0.016f)
            .Add(Bip.Hand(side), new RoundCone(wrist, paw, 0.0225f, 0.0240f), MaterialId.Hair, 0.012f);
        AddPaw(body, HoundSkeleton.Claw(side), paw, 0.044f);
    }

    /// <summary>
    /// Built like the foreleg, but with one joint more: the hock stands between knee and paw, and
    /// the long foot below it moves with the hock's bone.
    /// </summary>
    private static void AddHindleg(SkinnedSculpture body, Side side, float bulk)
    {
        float s = side.Sign();
        Vector3 At(string bone) => HoundSkeleton.Shared[bone].Position;
        Vector3 hip = At(Bip.Thigh(side)),
            knee = At(Bip.Calf(side)),
            hock = At(HoundSkeleton.Hock(side)),
            paw = At(Bip.Foot(side));
        // The calf is again two overlapping cones, here between 0.4 and 0.5. The thin third one
        // runs behind them down to the hock as a tendon.
        body.Add(Bip.Thigh(side), new RoundCone(hip, knee, 0.066f * bulk, 0.040f * bulk), MaterialId.Hair, 0.035f)
            .Add(
                Bip.Thigh(side),
                new Ellipsoid(Vector3.Lerp(hip, knee, 0.45f) + new Vector3(0.004f * s, -0.020f, -0.045f), new(0.036f * bulk, 0.090f, 0.062f)),
                MaterialId.Hair,
                0.035f
            )
            .Add(Bip.Calf(side), new RoundCone(knee, Vector3.Lerp(knee, hock, 0.5f), 0.037f, 0.028f), MaterialId.Hair, 0.024f)
            .Add(Bip.Calf(side), new RoundCone(Vector3.Lerp(knee, hock, 0.4f), hock, 0.028f, 0.0165f), MaterialId.Hair, 0.016f)
            .Add(
                Bip.Calf(side),
                new RoundCone(Vector3.Lerp(knee, hock, 0.5f) + new Vector3(0, 0.006f, -0.030f), hock + new Vector3(0, 0.012f, -0.014f), 0.010f, 0.0085f),
                MaterialId.Hair,
                0.012f
            )
            .Add(HoundSkeleton.Hock(side), new RoundCone(hock, paw, 0.0205f, 0.0210f), MaterialId.Hair, 0.012f);
        AddPaw(body, Bip.Foot(side), paw, 0.039f);
    }

    /// <summary>Four toes and what they tear with.</summary>
    private static void AddPaw(SkinnedSculpture body, string bone, Vector3 joint, float width)
    {
        for (int toe = 0; toe < 4; toe++)
        {
            // across is -1, -1/3, 1/3 and 1 for the four toes. The inner two reach 0.066 ahead,
            // the outer ones 0.054, which rounds the front of the paw.
            float across = (toe - 1.5f) / 1.5f,
                ahead = 0.072f - 0.018f * MathF.Abs(across);
            // The tip takes x and z from the joint, but its height is fixed. With y 0.0190 and a
            // radius of 0.0175 the toe ends 0.0015 above zero, however high the joint is.
            Vector3 root = joint + new Vector3(across * width * 0.35f, -0.010f, 0.012f),
                tip = new(joint.X + across * width, 0.0190f, joint.Z + ahead);
            body.Add(bone, new RoundCone(root, tip, 0.0205f, 0.0175f), MaterialId.Hair, 0.007f)
                .Add(
                    bone,
                    new RoundCone(tip + new Vector3(0, 0.004f, 0.012f), tip + new Vector3(across * 0.004f, -0.012f, 0.033f), 0.0056f, 0.0026f),
                    MaterialId.Bone,
                    0.002f
                );
        }
    }

    /// <summary>Little more than the bones of it.</summary>
    private static void AddTail(SkinnedSculpture body)
    {
        // The fixed point at the end gives the last bone a length, since a cone needs a joint at
        // both ends. Three cones use four joints and four thicknesses.
        Vector3[] joints = [.. HoundSkeleton.Tail.Select(bone => HoundSkeleton.Shared[bone].Position), new(0, 0.300f, -0.690f)];
        float[] thick = [0.026f, 0.018f, 0.012f, 0.006f];
        for (int i = 0; i < 3; i++)
        {
            body.Add(HoundSkeleton.Tail[i], new RoundCone(joints[i], joints[i + 1], thick[i], thick[i + 1]), MaterialId.Hair, 0.014f);
        }
    }

    private static void AddWound(SkinnedSculpture body, Side side)
    {
        float s = side.Sign();
        Vector3 place = new(0.112f * s, 0.610f, -0.005f);
        // The hole goes in before the bare ribs, which would otherwise be cut away with the flesh.
        // It spans z -0.110 to 0.100, and the four ribs, from 0.070 to -0.074, all stand inside
        // it.
        body.Carve(new Torn(new Ellipsoid(place, new(0.042f, 0.078f, 0.105f)), 0.012f), MaterialId.Gore, 0.006f);
        for (int rib = 0; rib < 4; rib++)
        {
            float z = 0.070f - rib * 0.048f;
            Vector3 top = new(0.082f * s, 0.690f, z),
                middle = new(0.103f * s, 0.615f, z - 0.010f),
                low = new(0.078f * s, 0.535f, z + 0.006f);
            body.Add(Bip.Spine1, new RoundCone(top, middle, 0.0078f, 0.0082f), MaterialId.Bone, 0.003f)
                .Add(Bip.Spine1, new RoundCone(middle, low, 0.0082f, 0.0070f), MaterialId.Bone, 0.003f);
        }
    }

    /// <summary>With a tag, and three links of the chain that it broke.</summary>
    private static void AddCollar(SkinnedSculpture body)
    {
        // low and high lie along the slant of the neck, so the band sits square to it. Ring, tag
        // and chain are measured from front and move along with it.
        Vector3 low = new(0, 0.728f, 0.355f),
            high = new(0, 0.752f, 0.385f),
            front = new(0, 0.668f, 0.418f);
        body.Add(Bip.Neck, new RoundCylinder(low, high, 0.0900f, 0.006f), MaterialId.Leather, 0.004f)
            .Add(Bip.Neck, new Hoop(front, Vector3.UnitX, 0.013f, 0.0040f), MaterialId.Brass, 0.001f)
            .Add(Bip.Neck, new Ellipsoid(front + new Vector3(0.004f, -0.030f, 0.004f), new(0.017f, 0.019f, 0.0042f)), MaterialId.Brass, 0.001f);
        // Four steel hoops hang 0.024 apart, from y 0.646 down to 0.574. Their axes take turns
        // between z and x, so that each passes through the next like a chain.
        for (int link = 0; link < 4; link++)
        {
            Vector3 axis = link % 2 == 0 ? Vector3.UnitZ : Vector3.UnitX;
            body.Add(Bip.Neck, new Hoop(front + new Vector3(-0.012f, -0.022f - link * 0.024f, -0.004f), axis, 0.0110f, 0.0042f), MaterialId.Steel, 0.001f);
        }
    }

    /// <summary>Wet fur hangs together in strands that run backwards and down.</summary>
    private static float Fur(Vector3 p)
    {
        // The noise changes about five times slower with z than with x, which draws its grains out
        // into strands along the body. Mixing z into the height makes them slant. The clumps use
        // one scale in all directions and are far coarser.
        float strands = Noise.At(new Vector3(p.X * 62, (p.Y + p.Z * 0.35f) * 58, p.Z * 13)),
            clumps = Noise.At(p * 17 + new Vector3(5));
        // Full depth from y 0.4125 upwards, less below: 0.32 at y 0.20, and no less than 0.15 at
        // the paws, where deep fur would swallow the thin legs and toes.
        float legs = Math.Clamp((p.Y - 0.10f) * 3.2f, 0.15f, 1f);
        // Centred on a noise of 0.5, which leaves the surface where it is, so the fur goes both in
        // and out.
        return (0.5f - strands) * 0.0105f * legs + (0.5f - clumps) * 0.008f * legs;
    }
}
