/*
 * Sculpts the bilge in the rest pose of BilgeSkeleton.Shared, as two meshes. Build joins skin,
 * waders, hose, head, chin and cap, and BuildSack makes the belly and throat with a painter of
 * their own. Each part is a separate sculpture, so solids blend softly within a part but meet
 * other parts at a sharp edge. Every solid names the bone it follows, and a carve cuts only what
 * was added to its part before. Limbs take their places from the skeleton, but torso, head and
 * straps are typed in, so a change to the bones has to be carried over by hand.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>Sculpts a bargeman who has drunk his barge empty: waders that hold no longer, the hose he drank from, and the sack in front.</summary>
internal static class BilgeBody
{
    private static readonly Bounds whole = new(new(-0.72f, -0.02f, -0.30f), new(0.72f, 1.62f, 0.46f));
    /// <summary>
    /// Reaches down to 1.46 because the longest drip from the chin ends near 1.50.
    /// </summary>
    private static readonly Bounds head = new(new(-0.16f, 1.46f, -0.17f), new(0.16f, 1.86f, 0.20f));
    /// <summary>
    /// Leaves room in front of the belly, whose skin comes to about 0.39 before the sags are added.
    /// </summary>
    private static readonly Bounds sack = new(new(-0.34f, 0.70f, -0.10f), new(0.34f, 1.64f, 0.46f));

    /// <summary>
    /// The cells shrink with the detail, from 0.0105 for the body to 0.0050 for the chin. Halving a
    /// cell means eight times as many in the same box, so the large box keeps the coarse ones.
    /// </summary>
    public static MeshData Build() =>
        SkinnedSculpture.Join(
            () => Skin().Build(whole, 0.0105f, BilgePainter.PaintAt),
            () => Waders().Build(whole, 0.0105f, BilgePainter.PaintAt),
            () => Hose().Build(whole, 0.0080f, BilgePainter.PaintAt),
            () => Head().Build(head, 0.0052f, BilgePainter.PaintAt),
            () => Chin().Build(head, 0.0050f, BilgePainter.PaintAt),
            () => Cap().Build(head, 0.0060f, BilgePainter.PaintAt)
        );

    /// <summary>Apart from the rest, because light comes through it.</summary>
    public static MeshData BuildSack() => Sack().Build(sack, 0.0090f, BilgePainter.PaintSack);

    /// <summary>The belly hangs over everything that once held it. Above it a second one, in the throat.</summary>
    private static SkinnedSculpture Sack()
    {
        // Sags adds folds that lie level, since its noise changes fastest with height. They start
        // below 1.30 and have their full depth from about 1.13 down, which leaves the throat
        // smooth.
        var skin = new SkinnedSculpture(BilgeSkeleton.Shared)
        {
            Softness = 0.045f,
            Sculpture = new Sculpture { Displacement = Sags },
        };
        // Three bones share the sack: the top stays with the chest, while belly and throat can
        // swing on their own. The belly's three ellipsoids sit off centre, at X 0.010, -0.015 and
        // 0.120, which makes it hang lopsided. The carve comes last, and its centre lies just in
        // front of the skin, so it leaves only a shallow pit.
        skin.Add(Bip.Spine2, new Ellipsoid(new(0, 1.285f, 0.045f), new(0.135f, 0.105f, 0.105f)), MaterialId.Skin, 0.06f)
            .Add(BilgeSkeleton.Belly, new Ellipsoid(new(0.010f, 1.085f, 0.130f), new(0.222f, 0.205f, 0.205f)), MaterialId.Skin, 0.08f)
            .Add(BilgeSkeleton.Belly, new Ellipsoid(new(-0.015f, 0.945f, 0.185f), new(0.226f, 0.165f, 0.205f)), MaterialId.Skin, 0.07f)
            .Add(BilgeSkeleton.Belly, new Ellipsoid(new(0.120f, 0.965f, 0.130f), new(0.130f, 0.140f, 0.150f)), MaterialId.Skin, 0.06f)
            .Add(BilgeSkeleton.Gullet, new Ellipsoid(new(0.006f, 1.500f, 0.050f), new(0.086f, 0.070f, 0.072f)), MaterialId.Skin, 0.04f)
            .Add(BilgeSkeleton.Gullet, new Ellipsoid(new(-0.022f, 1.450f, 0.072f), new(0.058f, 0.048f, 0.046f)), MaterialId.Skin, 0.03f)
            .Carve(new Ellipsoid(new(-0.012f, 0.985f, 0.400f), new(0.022f, 0.018f, 0.026f)), MaterialId.Gore, 0.018f);
        return skin;
    }

    private static SkinnedSculpture Skin()
    {
        var body = new SkinnedSculpture(BilgeSkeleton.Shared)
        {
            Softness = 0.030f,
            Sculpture = new Sculpture { Displacement = p => (Noise.Fbm(p * 14) - 0.5f) * 0.009f },
        };
        // The trunk under the clothes. Neighbouring solids overlap and are blended over 0.04 to
        // 0.07, so that no seam shows between the bones.
        body.Add(Bip.Spine2, new Ellipsoid(new(0, 1.325f, -0.020f), new(0.165f, 0.165f, 0.118f)), MaterialId.Skin, 0.05f)
            .Add(Bip.Spine1, new Ellipsoid(new(0, 1.130f, -0.005f), new(0.165f, 0.180f, 0.130f)), MaterialId.Skin, 0.07f)
            .Add(Bip.Pelvis, new Ellipsoid(new(0, 0.960f, 0), new(0.165f, 0.120f, 0.125f)), MaterialId.Skin, 0.06f)
            .Add(Bip.Spine2, new Ellipsoid(new(0, 1.405f, 0.020f), new(0.125f, 0.085f, 0.090f)), MaterialId.Skin, 0.05f)
            .Add(Bip.Neck, new RoundCone(new(0, 1.47f, -0.025f), new(0, 1.62f, -0.010f), 0.074f, 0.066f), MaterialId.Skin, 0.04f);
        Skeleton bones = BilgeSkeleton.Shared;
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            // Arms follow the skeleton's joints, so they move along when these are changed; the
            // shoulder ends of the clavicles below do not.
            Vector3 shoulder = bones[Bip.UpperArm(side)].Position,
                elbow = bones[Bip.Forearm(side)].Position,
                wrist = bones[Bip.Hand(side)].Position;
            // Direction of the forearm, one long. Hand, fingers and thumb are laid out along it
            // from the wrist. Elbow and wrist must not coincide, or it is not a number.
            Vector3 along = Vector3.Normalize(wrist - elbow);
            // The ellipsoid at 0.62 of the way to the wrist hangs 0.014 low and makes the forearm
            // look swollen.
            body.Add(Bip.Clavicle(side), new RoundCone(new(0.05f * s, 1.485f, -0.03f), new(0.165f * s, 1.455f, -0.02f), 0.054f, 0.058f), MaterialId.Skin, 0.05f)
                .Add(Bip.UpperArm(side), new RoundCone(shoulder, elbow, 0.064f, 0.052f), MaterialId.Skin, 0.04f)
                .Add(Bip.Forearm(side), new RoundCone(elbow, wrist, 0.056f, 0.046f), MaterialId.Skin, 0.02f)
                .Add(
                    Bip.Forearm(side),
                    new Ellipsoid(Vector3.Lerp(elbow, wrist, 0.62f) - new Vector3(0, 0.014f, 0), new(0.062f, 0.058f, 0.060f)),
                    MaterialId.Skin,
                    0.04f
                )
                .Add(Bip.Hand(side), new Ellipsoid(wrist + along * 0.045f, new(0.046f, 0.040f, 0.050f)), MaterialId.Skin, 0.016f);
            AddFingers(body, side, wrist, along);
        }

        // What is left of a shirt hangs round his neck, over the shoulders and down the back.
        for (int i = 0; i < 19; i++)
        {
            // The angle is counted from straight ahead. Nineteen strips go round from 0.95 to the
            // same distance on the other side, about 14 degrees apart, and leave some 109 degrees
            // open in front.
            float angle = float.Lerp(0.95f, MathF.Tau - 0.95f, i / 18f);
            Vector3 outwards = new(MathF.Sin(angle), 0, MathF.Cos(angle));

            // He stoops: behind him they would stand off like spikes if they did not lie on his back.
            float spread = 0.45f + 0.4f * MathF.Min(outwards.Z, 0);
            // At the sides and in front the spread is 0.45. Straight behind, outwards.Z is -1 and
            // the spread 0.05, so the strip falls almost straight down.
            Vector3 run = (outwards * spread - Vector3.UnitY) * (0.20f + 0.16f * Tatters.Spread(i));
            // The strip is given the sculpture as it stands, so this loop comes after trunk and
            // arms. Every second strip gets 0.018 instead of 0.012, so that they don't look alike.
            body.Add(Tatters.Strip(body.Sculpture, MaterialId.Shirt, new Vector3(0, 1.53f, -0.025f) + outwards * 0.11f, run, 0.036f, 0.012f + i % 2 * 0.006f));
        }

        return body;
    }

    /// <summary>
    /// The four fingers share the bones Finger1 and Finger11 and so curl together. The thumb hangs
    /// on the hand and stays stiff.
    /// </summary>
    private static void AddFingers(SkinnedSculpture body, Side side, Vector3 wrist, Vector3 along)
    {
        // Points down and in towards the body; the sign mirrors it for the other hand. Its length
        // is exactly one, so the factors below are true distances.
        Vector3 palm = new(-0.6f * side.Sign(), -0.8f, 0);
        for (int finger = 0; finger < 4; finger++)
        {
            // Subtracting 1.5 centres the four roots on the hand, at Z -0.0375, -0.0125, 0.0125
            // and 0.0375. The second joint leans further towards the palm than the first, 0.020
            // against 0.008, so the fingers hang half curled.
            Vector3 root = wrist + along * 0.075f + new Vector3(0, 0, (finger - 1.5f) * 0.025f),
                middle = root + along * 0.044f + palm * 0.008f;
            body.Add(Bip.Finger1(side), new RoundCone(root, middle, 0.0165f, 0.0155f), MaterialId.Skin, 0.006f)
                .Add(Bip.Finger11(side), new RoundCone(middle, middle + along * 0.034f + palm * 0.020f, 0.0150f, 0.0120f), MaterialId.Skin, 0.004f);
        }

        // Starts at Z 0.042, just in front of the foremost finger, and points forward.
        Vector3 thumb = wrist + along * 0.030f + new Vector3(0, 0, 0.042f);
        body.Add(Bip.Hand(side), new RoundCone(thumb, thumb + along * 0.044f + new Vector3(0, -0.008f, 0.026f), 0.0180f, 0.0140f), MaterialId.Skin, 0.010f);
    }

    /// <summary>Rubber up to the ribs; the bib has slipped below what it covered, and one brace has let go.</summary>
    private static SkinnedSculpture Waders()
    {
        var rubber = new SkinnedSculpture(BilgeSkeleton.Shared)
        {
            Softness = 0.030f,
            Sculpture = new Sculpture { Displacement = Creases },
        };
        Skeleton bones = BilgeSkeleton.Shared;
        // The rubber has to stay outside the skin it covers: the pelvis is 0.196 wide here and
        // 0.165 there. Without that margin skin would break through.
        rubber
            .Add(Bip.Spine1, new Ellipsoid(new(0, 1.120f, -0.020f), new(0.190f, 0.190f, 0.150f)), MaterialId.Trousers, 0.06f)
            .Add(Bip.Pelvis, new Ellipsoid(new(0, 0.945f, 0.010f), new(0.196f, 0.150f, 0.158f)), MaterialId.Trousers, 0.06f);
        foreach (Side side in Sides.Both)
        {
            Vector3 hip = bones[Bip.Thigh(side)].Position,
                knee = bones[Bip.Calf(side)].Position,
                ankle = bones[Bip.Foot(side)].Position,
                ball = bones[Bip.Toe(side)].Position;
            // The calf stops 0.05 above the ankle, and the boot takes over in Rubber. The tilted
            // hoop round the shin is the top of the boot.
            rubber
                .Add(Bip.Thigh(side), new RoundCone(hip, knee, 0.116f, 0.086f), MaterialId.Trousers, 0.05f)
                .Add(Bip.Calf(side), new RoundCone(knee, ankle + new Vector3(0, 0.05f, 0), 0.086f, 0.070f), MaterialId.Trousers, 0.03f)
                .Add(Bip.Calf(side), new Hoop(ankle + new Vector3(0, 0.165f, 0.004f), new(0.1f, 1, 0), 0.078f, 0.012f), MaterialId.Rubber, 0.008f)
                .Add(
                    Bip.Foot(side),
                    new RoundCone(ankle - new Vector3(0, 0.022f, 0.026f), ball + new Vector3(0, 0.020f, -0.010f), 0.060f, 0.052f),
                    MaterialId.Rubber,
                    0.03f
                )
                .Add(Bip.Toe(side), new Ellipsoid(ball + new Vector3(0, 0.020f, 0.030f), new(0.056f, 0.042f, 0.056f)), MaterialId.Rubber, 0.02f);
        }

        // The first cut takes away everything above a plane that leans forward: its torn edge is
        // at about 1.10 in front and 1.28 behind, at a Z of 0.12 either way. The second cuts the
        // soles flat just above the ground. Both come before the braces, which would otherwise be
        // cut through.
        rubber
            .Carve(new Torn(new HalfSpace(new(0, 1.185f, 0), Vector3.Normalize(new(0.18f, 1, 0.75f))), 0.014f, 24), MaterialId.Strap)
            .Carve(new HalfSpace(new(0, 0.002f, 0), -Vector3.UnitY), MaterialId.Rubber, 0.003f);
        // Only the right brace still holds. Its end lies just below the torn edge of the bib,
        // which is at about 1.08 there.
        AddBrace(rubber, 1, new(0.100f, 1.060f, 0.120f));
        // The brace that let go hangs from the left hip, down to 0.72. It belongs to the pelvis
        // alone and swings with it.
        rubber.Add(Bip.Pelvis, new RoundCone(new(-0.165f, 1.000f, -0.080f), new(-0.230f, 0.720f, -0.060f), 0.012f, 0.010f), MaterialId.Strap, 0.004f);
        return rubber;
    }

    /// <summary>From the back over the shoulder to the bib.</summary>
    private static void AddBrace(SkinnedSculpture rubber, float side, Vector3 end)
    {
        Vector3[] path =
        [
            new(0.060f * side, 1.16f, -0.165f),
            new(0.095f * side, 1.37f, -0.150f),
            new(0.112f * side, 1.515f, -0.050f),
            new(0.122f * side, 1.480f, 0.050f),
            new(0.136f * side, 1.36f, 0.120f),
            end,
        ];
        // One bone for each stretch between two points, so there is one fewer than there are
        // points. The last stretch follows the belly, so that the brace stays on the bib when the
        // belly moves.
        string[] bones = [Bip.Spine1, Bip.Spine2, Bip.Clavicle(side > 0 ? Side.Right : Side.Left), Bip.Spine2, BilgeSkeleton.Belly];
        for (int i = 0; i + 1 < path.Length; i++)
        {
            rubber.Add(bones[i], new RoundCone(path[i], path[i + 1], 0.0135f, 0.0135f), MaterialId.Strap, 0.004f);
        }
    }

    /// <summary>The suction hose. One end has grown into him.</summary>
    private static SkinnedSculpture Hose()
    {
        // The path climbs from the belly over the left shoulder, passes behind the neck and comes
        // down over the right one. The bone of a point carries the stretch that starts there, so
        // that of the last point is not used.
        var hose = new SkinnedSculpture(BilgeSkeleton.Shared) { Softness = 0.040f };
        (string Bone, Vector3 Place)[] path =
        [
            (BilgeSkeleton.Belly, new(-0.095f, 1.080f, 0.300f)),
            (BilgeSkeleton.Belly, new(-0.180f, 1.160f, 0.285f)),
            (Bip.Spine2, new(-0.235f, 1.300f, 0.170f)),
            (Bip.Clavicle(Side.Left), new(-0.175f, 1.490f, 0.050f)),
            (Bip.Clavicle(Side.Left), new(-0.110f, 1.545f, -0.090f)),
            (Bip.Spine2, new(0.030f, 1.500f, -0.150f)),
            (Bip.Clavicle(Side.Right), new(0.150f, 1.510f, -0.085f)),
            (Bip.Clavicle(Side.Right), new(0.180f, 1.480f, 0.045f)),
            (Bip.Spine2, new(0.165f, 1.330f, 0.140f)),
            (Bip.Spine2, new(0.185f, 1.200f, 0.215f)),
        ];
        const int Rings = 7;
        for (int i = 0; i + 1 < path.Length; i++)
        {
            for (int ring = 0; ring < Rings; ring++)
            {
                // Every stretch is cut into seven short cones along the curve. Each narrows from
                // 0.0265 to 0.0225 and the next starts wide again; that step makes the ribs of the
                // hose.
                Vector3 from = Bend(path, i, ring / (float)Rings),
                    to = Bend(path, i, (ring + 1f) / Rings);
                hose.Add(path[i].Bone, new RoundCone(from, to, 0.0265f, 0.0225f), MaterialId.Polymer, 0.003f);
            }
        }

        // A point shortly before the end gives the direction in which the hose leaves, so that the
        // brass coupling sits straight on it. The coupling overlaps the hose by 0.01 and stands
        // out by 0.040.
        Vector3 end = path[^1].Place,
            last = Bend(path, path.Length - 2, 0.9f);
        hose.Add(
            Bip.Spine2,
            new RoundCylinder(end - Vector3.Normalize(end - last) * 0.01f, end + Vector3.Normalize(end - last) * 0.040f, 0.036f, 0.005f),
            MaterialId.Brass,
            0.002f
        );
        return hose;
    }

    /// <summary>
    /// A Catmull-Rom curve through the points of the path, from point i at t 0 to point i + 1 at t
    /// 1. The stretches join without a kink, because each also looks at the points before and
    /// after. At the ends of the path the missing neighbour is replaced by the end point itself.
    /// The index may be at most the length less two, since i + 1 is read unchecked.
    /// </summary>
    private static Vector3 Bend((string Bone, Vector3 Place)[] path, int i, float t)
    {
        Vector3 before = path[Math.Max(i - 1, 0)].Place,
            from = path[i].Place,
            to = path[i + 1].Place,
            after = path[Math.Min(i + 2, path.Length - 1)].Place;
        // Halfway, at t 0.5, the two inner points count 9/16 each and the outer two -1/16 each.
        return 0.5f * (2 * from + (to - before) * t + (2 * before - 5 * from + 4 * to - after) * t * t + (3 * from - before - 3 * to + after) * t * t * t);
    }

    /// <summary>A face that water has smoothed, with eyes that it pushes out.</summary>
    private static SkinnedSculpture Head()
    {
        var face = new SkinnedSculpture(BilgeSkeleton.Shared)
        {
            Softness = 0.012f,
            Sculpture = new Sculpture { Displacement = p => (Noise.Fbm(p * 30) - 0.5f) * 0.014f },
        };
        face.Add(Bip.Head, new Ellipsoid(new(0, 1.715f, -0.012f), new(0.086f, 0.096f, 0.102f)), MaterialId.Skin, 0.03f)
            .Add(Bip.Head, new Ellipsoid(new(0, 1.660f, 0.040f), new(0.070f, 0.058f, 0.056f)), MaterialId.Skin, 0.03f)
            .Add(Bip.Head, new RoundCone(new(0, 1.690f, 0.086f), new(0.004f, 1.662f, 0.104f), 0.012f, 0.019f), MaterialId.Skin, 0.016f);
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            // One eye sits higher than the other, at 1.698 and 1.690, so that the face is not
            // quite even.
            Vector3 eye = new(0.036f * s, 1.694f + 0.004f * s, 0.078f);
            // Lid and eyeball have nearly the same depth, but the eyeball is set 0.008 further
            // forward and so bulges out of the lid. Its blend of 0.001 keeps the edge between them
            // sharp.
            face.Add(Bip.Head, new Ellipsoid(new(0.054f * s, 1.648f, 0.048f), new(0.036f, 0.034f, 0.034f)), MaterialId.Skin, 0.022f)
                .Add(Bip.Head, new Ellipsoid(eye - new Vector3(0, 0, 0.004f), new(0.0215f, 0.0180f, 0.0150f)), MaterialId.Lid, 0.010f)
                .Add(Bip.Head, new Ellipsoid(eye + new Vector3(0, 0, 0.004f), new(0.0150f)), MaterialId.Eye, 0.001f)
                .Add(Bip.Head, new Ellipsoid(new(0.088f * s, 1.690f, -0.010f), new(0.012f, 0.030f, 0.020f)), MaterialId.Skin, 0.010f);
        }

        // Carved last, so that it also cuts the cheeks where they reach into the mouth. The chin
        // is another sculpture and is left whole.
        face.Carve(new Ellipsoid(new(0, 1.622f, 0.090f), new(0.048f, 0.026f, 0.060f)), MaterialId.Mouth, 0.010f);

        return face;
    }

    /// <summary>Knitted, as all of them wore on the barges.</summary>
    private static SkinnedSculpture Cap()
    {
        // Forty-six knitted ribs round the middle of the cap. The number has to be whole, or the
        // ribs would not meet at the back.
        var cap = new SkinnedSculpture(BilgeSkeleton.Shared)
        {
            Sculpture = new Sculpture { Displacement = p => MathF.Sin(MathF.Atan2(p.X, p.Z + 0.02f) * 46) * 0.0014f },
        };
        // Tilts backwards, so the edge of the cap sits higher over the brow than at the nape.
        Vector3 up = Vector3.Normalize(new(-0.06f, 1, -0.30f));
        // A dome, cut off below the tilted plane and then hollowed a little smaller than itself,
        // which leaves a thin shell. The rolled brim is added after both cuts, so that it stays
        // round and covers the raw edge.
        return cap.Add(Bip.Head, new Ellipsoid(new(0, 1.736f, -0.020f), new(0.095f, 0.094f, 0.112f)), MaterialId.Cap)
            .Carve(new HalfSpace(new(0, 1.742f, 0), -up), MaterialId.Cap, 0.002f)
            .Carve(new Ellipsoid(new(0, 1.722f, -0.016f), new(0.084f, 0.088f, 0.100f)), MaterialId.Cap, 0.002f)
            .Add(Bip.Head, new Hoop(new(0, 1.748f, -0.018f), up, 0.094f, 0.015f), MaterialId.Cap, 0.004f);
    }

    /// <summary>Torn at the corners by what comes out of it.</summary>
    private static SkinnedSculpture Chin()
    {
        var chin = new SkinnedSculpture(BilgeSkeleton.Shared)
        {
            Softness = 0.010f,
            Sculpture = new Sculpture { Displacement = p => (Noise.At(p * 48) - 0.5f) * 0.004f },
        };
        foreach (float s in (ReadOnlySpan<float>)[1, -1])
        {
            // Two cones on each side meet at the same point with the same radius and run from
            // below the ear to the chin, where the halves blend. All of it follows the jaw, so
            // that the mouth opens while the head stays still. The thin cone above is the lower
            // lip.
            chin.Add(BilgeSkeleton.Jaw, new RoundCone(new(0.062f * s, 1.640f, 0.010f), new(0.052f * s, 1.588f, 0.044f), 0.018f, 0.021f), MaterialId.Skin, 0.02f)
                .Add(BilgeSkeleton.Jaw, new RoundCone(new(0.052f * s, 1.588f, 0.044f), new(0.016f * s, 1.578f, 0.094f), 0.021f, 0.021f), MaterialId.Skin, 0.02f)
                .Add(
                    BilgeSkeleton.Jaw,
                    new RoundCone(new(0.040f * s, 1.606f, 0.084f), new(0.010f * s, 1.597f, 0.106f), 0.0090f, 0.0100f),
                    MaterialId.Lid,
                    0.008f
                );
        }

        // It never quite stops running.
        foreach ((float x, float length) in ((float, float)[])[(-0.026f, 0.060f), (0.006f, 0.082f), (0.030f, 0.045f)])
        {
            // The drips follow the jaw as well and draw in slightly on the way down. The longest
            // ends at 1.51, which has to stay above the lower edge of the head's box.
            chin.Add(
                BilgeSkeleton.Jaw,
                new RoundCone(new(x, 1.598f, 0.108f), new(x * 0.9f, 1.592f - length, 0.106f), 0.0085f, 0.0062f),
                MaterialId.Gore,
                0.006f
            );
        }

        return chin;
    }

    /// <summary>Skin that has given way more than once.</summary>
    private static float Sags(Vector3 p) =>
        (Noise.Fbm(p * 8) - 0.5f) * 0.022f + MathF.Max(0, Noise.At(p * new Vector3(7, 26, 7)) - 0.55f) * 0.030f * Math.Clamp((1.30f - p.Y) * 6, 0, 1);

    /// <summary>
    /// The noise changes twice as fast with height as sideways, so the creases lie across the legs.
    /// </summary>
    private static float Creases(Vector3 p) => (Noise.At(p * new Vector3(16, 34, 16)) - 0.5f) * 0.014f;
}
