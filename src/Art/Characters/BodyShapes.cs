/*
 * Builds a body from the neck down out of round cones, ellipsoids and boxes, which each method
 * adds to the sculpture it is given. Limbs run between joints looked up in the bones, while the
 * trunk and neck stand at fixed heights; both are made thicker or thinner by the measures.
 * Coordinates are metres, with y up from the ground, z towards the front and x = 0 in the middle.
 * The last number of each Add or Carve is the width of the soft blend. Only AddTorso brings
 * another region along, the pelvis; the caller picks the rest.
 */
using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>
/// The anatomy below the head. Clothes reuse the same shapes, grown by their thickness.
/// </summary>
public sealed class BodyShapes(SkinBones bones, Measures measures)
{
    /// <summary>
    /// Read once here, whereas shoulders, hips, belly and bust are looked up in the measures at
    /// each call.
    /// </summary>
    private readonly float bulk = measures.Bulk;

    /// <summary>1 for the largest.</summary>
    internal float ShoeSize => MathF.Min(1, bulk + 0.1f);

    /// <summary>
    /// Includes the pelvis, so a caller need not add that as well. Grow is added after scaling by
    /// bulk, which keeps cloth equally thick on thin and broad bodies.
    /// </summary>
    public void AddTorso(Sculpture sculpture, MaterialId materialId, float grow = 0)
    {
        var thickness = new Vector3(grow);
        float shoulder = measures.ShoulderHalfWidth;
        float belly = measures.Belly;
        // Width follows bulk more weakly than depth, since ribs stay wide on a thin body: at a
        // bulk of 0.5 the width keeps 0.65 of its size and the depth 0.5.
        sculpture.Add(new Ellipsoid(new(0, 1.32f, -0.012f), new Vector3(0.140f * (0.3f + 0.7f * bulk), 0.175f, 0.112f * bulk) + thickness), materialId, 0.05f);
        sculpture.Add(new RoundCone(new(-0.055f, 1.355f, 0.030f), new(0.055f, 1.355f, 0.030f), 0.062f * bulk + grow, 0.062f * bulk + grow), materialId, 0.04f);
        // The belly moves the centre forward and also deepens the shape, so it swells mostly to
        // the front. A belly of 0.10 shifts the centre by 0.055 and adds 0.10 of depth: 0.155 more
        // in front, but only 0.045 behind.
        sculpture.Add(
            new Ellipsoid(new(0, 1.13f, belly * 0.55f), new Vector3(0.126f * bulk + belly * 0.4f, 0.21f, 0.092f * bulk + belly) + thickness),
            materialId,
            0.08f
        );
        AddPelvis(sculpture, materialId, grow);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            if (measures.Bust > 0)
            {
                // Bust adds to the depth alone and is not scaled by bulk. Zero skips the shape
                // altogether, as the fixed part would leave a bulge even then.
                Vector3 breast = new Vector3(0.056f, 0.060f, 0.036f) * (0.3f + 0.7f * bulk) + new Vector3(0, 0, measures.Bust);
                sculpture.Add(new Ellipsoid(new(0.062f * side, 1.305f, 0.062f * bulk), breast + thickness), materialId, 0.028f);
            }

            // The slope from neck to shoulder. It ends at 0.72 of the shoulder's half width and
            // takes only 0.7 of the growth there, so thick cloth does not pile up beside the
            // shoulder joint.
            sculpture.Add(
                new RoundCone(
                    new(0.02f * side, 1.495f, -0.03f),
                    new(shoulder * 0.72f * side, 1.436f, -0.02f),
                    0.042f * bulk + grow,
                    0.030f * bulk + grow * 0.7f
                ),
                materialId,
                0.035f
            );
            sculpture.Add(new Ellipsoid(new(0.066f * side, 1.355f, -0.080f * bulk), new Vector3(0.07f, 0.10f, 0.035f) * bulk + thickness), materialId, 0.05f);
        }
    }

    public void AddPelvis(Sculpture sculpture, MaterialId materialId, float grow = 0)
    {
        float hip = measures.HipHalfWidth;
        // The height stays the same for every build; width comes from the hip measure and depth
        // from bulk. A hip of 0.10 gives a half width of 0.166 before growth.
        sculpture.Add(new Ellipsoid(new(0, 0.950f, -0.005f), new Vector3(hip * 1.66f, 0.125f, 0.106f * bulk) + new Vector3(grow)), materialId, 0.06f);
        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            sculpture.Add(new Ellipsoid(new(0.07f * side, 0.91f, -0.055f), new Vector3(0.078f, 0.088f, 0.072f) * bulk + new Vector3(grow)), materialId, 0.05f);
        }
    }

    /// <summary>
    /// Takes neither material nor growth: a neck is bare skin here.
    /// </summary>
    public void AddNeck(Sculpture sculpture)
    {
        sculpture.Add(new RoundCone(new(0, 1.46f, -0.025f), new(0, 1.63f, -0.012f), 0.058f * bulk, 0.053f * bulk), MaterialId.Skin, 0.04f);
        // The larynx, for bodies without a bust. The test is for exactly zero, the same value that
        // leaves out the breasts in AddTorso.
        if (measures.Bust == 0)
        {
            sculpture.Add(new RoundCone(new(0, 1.545f, 0.036f), new(0, 1.57f, 0.04f), 0.014f, 0.012f), MaterialId.Skin, 0.02f);
        }

        foreach (float side in (ReadOnlySpan<float>)[1, -1])
        {
            // The cord from behind the ear to the pit of the throat, and below it the collarbone.
            // Their radii ignore bulk, so they stand out more on a thin neck.
            sculpture.Add(new RoundCone(new(0.058f * side, 1.645f, -0.02f), new(0.014f * side, 1.475f, 0.048f), 0.013f, 0.011f), MaterialId.Skin, 0.018f);
            sculpture.Add(new RoundCone(new(0.02f * side, 1.462f, 0.052f), new(0.11f * side, 1.455f, 0.008f), 0.009f, 0.008f), MaterialId.Skin, 0.015f);
        }
    }

    /// <summary>Shoulder muscle, upper arm, elbow and forearm down to the wrist.</summary>
    /// <param name="wristRadius">In metres, for an average build.</param>
    public void AddArm(Sculpture sculpture, Side side, float wristRadius)
    {
        Vector3 shoulder = bones[Bip.UpperArm(side)],
            elbow = bones[Bip.Forearm(side)],
            wrist = bones[Bip.Hand(side)];
        // The fixed 0.4 keeps thin arms from withering in step with the trunk: a bulk of 0.5 gives
        // 0.675, and 1 gives 0.95. AddDeltoid and AddSleeve repeat this formula and must change
        // with it, or skin and cloth no longer fit each other.
        float muscle = 0.4f + bulk * 0.55f;
        Vector3 biceps = Vector3.Lerp(shoulder, elbow, 0.45f),
            belly = Vector3.Lerp(elbow, wrist, 0.22f);
        const float Joined = 0.004f; // More would swell where two of these meet, in a ring.
        sculpture.Add(new RoundCone(shoulder, biceps, 0.040f * muscle, 0.040f * muscle), MaterialId.Skin, 0.025f);
        // Each piece starts with the radius at which the last one ended, so no step shows at the
        // joints between them.
        sculpture.Add(new RoundCone(biceps, elbow, 0.040f * muscle, 0.034f * muscle), MaterialId.Skin, Joined);
        sculpture.Add(new RoundCone(elbow, belly, 0.034f * muscle, 0.036f * muscle), MaterialId.Skin, Joined);
        sculpture.Add(new RoundCone(belly, wrist, 0.036f * muscle, wristRadius * muscle), MaterialId.Skin, Joined);

        // The tip of the elbow. Without it a bent arm whose upper half points at the player ends in a round stump.
        Vector3 tip = elbow - Vector3.UnitZ * (0.026f * muscle);
        // The tip reaches 0.044 * muscle behind the joint (0.026 + 0.018), against 0.034 * muscle
        // for the arm itself.
        sculpture.Add(new RoundCone(tip, tip + SkinBones.ArmDirection(side) * 0.035f, 0.018f * muscle, 0.010f * muscle), MaterialId.Skin, 0.012f);
    }

    /// <summary>
    /// The muscle from the collarbone over the shoulder into the arm, and the fold of the armpit: what a sleeve would hide. It is a ball around
    /// the joint, which looks the same however the arm is turned.
    /// </summary>
    public void AddDeltoid(Sculpture sculpture, Side side, MaterialId materialId, float grow = 0)
    {
        float sign = SkinBones.Sign(side),
            muscle = 0.4f + bulk * 0.55f;
        Vector3 shoulder = bones[Bip.UpperArm(side)],
            along = SkinBones.ArmDirection(side);
        // Used for the end of one cone and the start of the next, so that both meet in the same
        // ball at the joint. It is thicker than the 0.040 * muscle of the upper arm and covers it.
        float ball = 0.047f * muscle + grow;
        sculpture.Add(
            new RoundCone(new(measures.ShoulderHalfWidth * 0.60f * sign, 1.440f, -0.020f), shoulder, 0.032f * muscle + grow, ball),
            materialId,
            0.030f
        );
        // Narrows to 0.038 * muscle, close to the arm's own radius, so that without growth the
        // muscle runs out with hardly a step.
        sculpture.Add(new RoundCone(shoulder, shoulder + along * 0.16f, ball, 0.038f * muscle + grow), materialId, 0.006f);
        sculpture.Add(
            new RoundCone(new(0.092f * sign, 1.365f, -0.004f), shoulder + along * 0.020f, 0.046f * bulk + grow, 0.036f * muscle + grow),
            materialId,
            0.030f
        );
    }

    /// <summary>A tube that shows no muscles.</summary>
    /// <param name="cuff">The thickness at the wrist, where a wide sleeve narrows.</param>
    public void AddSleeve(Sculpture sculpture, Side side, MaterialId materialId, float thickness, float? cuff = null)
    {
        Vector3 shoulder = bones[Bip.UpperArm(side)],
            elbow = bones[Bip.Forearm(side)],
            wrist = bones[Bip.Hand(side)];
        float muscle = 0.4f + bulk * 0.55f,
            room = Room(thickness);
        // Even a thickness of zero leaves 5 mm. That covers the tip of the elbow, which reaches
        // 0.004 * muscle beyond the tube's own 0.040 * muscle.
        static float Room(float thickness) => 0.005f + thickness * 0.4f;
        sculpture.Add(new RoundCone(shoulder, elbow, 0.040f * muscle + room, 0.040f * muscle + room), materialId, 0.02f);
        // Without a cuff the thickness applies down to the wrist. The base there is 0.028 *
        // muscle, so a larger wristRadius in AddArm uses up some of the room.
        sculpture.Add(new RoundCone(elbow, wrist, 0.040f * muscle + room, 0.028f * muscle + Room(cuff ?? thickness)), materialId, 0.004f);
    }

    /// <summary>Palm, four bent fingers of three links, thumb and knuckles.</summary>
    /// <param name="girth">1 for a docker's hand.</param>
    /// <param name="claw">1 hooks the fingers, 0 leaves them straight.</param>
    public void AddHand(Sculpture sculpture, Side side, float girth = 1, float claw = 1, MaterialId materialId = MaterialId.Skin)
    {
        float sign = SkinBones.Sign(side);
        Vector3 along = SkinBones.ArmDirection(side);
        var back = new Vector3(0.6f * sign, 0.8f, 0);
        Vector3 wrist = bones[Bip.Hand(side)];
        // Forward runs along the arm, lift out of the back of the hand, and across towards the
        // thumb. Girth scales across but not the length, so a slim hand keeps long fingers.
        Vector3 At(float forward, float lift, float across) => wrist + along * forward + back * lift + Vector3.UnitZ * across * girth;
        for (int i = 0; i < 4; i++)
        {
            // The fingers lie at about -31, -10, 10 and 31 mm. The thumb is on the positive side,
            // so 3 is the forefinger and 0 the little finger, the shortest.
            float across = (i - 1.5f) * 0.0205f;
            float length =
                i == 3 ? 1
                : i == 0 ? 0.84f
                : 1.08f;
            // The outer knuckles sit 3 mm lower than the inner two, which arches the hand.
            Vector3 knuckle = At(0.085f, 0.004f - MathF.Abs(i - 1.5f) * 0.003f, across);
            Vector3 middle = knuckle + (along * 0.040f + back * 0.004f) * length + Vector3.UnitZ * across * 0.25f * claw;
            Vector3 end = middle + (along * 0.020f - back * 0.022f * claw) * length;
            // With a claw of 1 the last link goes 3 mm forward and 22 mm down, before length; with
            // 0 it goes 20 mm straight ahead.
            Vector3 tip = end + (along * (0.020f - 0.017f * claw) - back * 0.022f * claw) * length;
            // Four of these, fanning out from the wrist, make the palm. Their wide blend melts
            // them together, while the narrower ones below keep the fingers apart.
            sculpture.Add(new RoundCone(At(0, 0, across * 0.4f), knuckle, 0.0165f * girth, 0.0125f * girth), materialId, 0.014f);
            sculpture.Add(new RoundCone(knuckle, middle, 0.0105f * girth, 0.0088f * girth), materialId, 0.006f);
            sculpture.Add(new RoundCone(middle, end, 0.0092f * girth, 0.0080f * girth), materialId, 0.004f);
            sculpture.Add(new RoundCone(end, tip, 0.0082f * girth, 0.0058f * girth), materialId, 0.004f);
        }

        // The thumb has two links and ignores claw, so it keeps its bend when the fingers are
        // straight.
        sculpture.Add(new RoundCone(At(0.02f, -0.006f, 0.022f), At(0.055f, -0.016f, 0.048f), 0.0165f * girth, 0.012f * girth), materialId, 0.014f);
        sculpture.Add(new RoundCone(At(0.055f, -0.016f, 0.048f), At(0.088f, -0.030f, 0.052f), 0.0105f * girth, 0.008f * girth), materialId, 0.005f);
    }

    public void AddLeg(Sculpture sculpture, Side side, MaterialId materialId, float grow = 0)
    {
        Vector3 hip = bones[Bip.Thigh(side)],
            knee = bones[Bip.Calf(side)],
            ankle = bones[Bip.Foot(side)];
        // Legs keep a little more than arms do: 0.45 at the least, and the full 1 at a bulk of 1.
        float muscle = 0.45f + bulk * 0.55f;
        // Stops short of the knee, where the kneecap and the top of the shin take over.
        sculpture.Add(new RoundCone(hip, Vector3.Lerp(hip, knee, 0.92f), 0.069f * muscle + grow, 0.054f * muscle + grow), materialId, 0.05f);
        sculpture.Add(
            new Ellipsoid(Vector3.Lerp(hip, knee, 0.45f) + new Vector3(0, 0, 0.020f), new Vector3(0.060f, 0.16f, 0.060f) * muscle + new Vector3(grow)),
            materialId,
            0.04f
        );
        sculpture.Add(
            new Ellipsoid(knee + new Vector3(0, 0.012f, 0.022f), new Vector3(0.040f, 0.046f, 0.036f) * muscle + new Vector3(grow)),
            materialId,
            0.03f
        );
        sculpture.Add(new RoundCone(knee, ankle, 0.048f * muscle + grow, 0.032f * muscle + grow), materialId, 0.04f);
        // The calf sits behind the shin bone: at a muscle of 1 it reaches 71 mm back, where the
        // cone alone has about 43.
        sculpture.Add(
            new Ellipsoid(Vector3.Lerp(knee, ankle, 0.3f) + new Vector3(0, 0, -0.026f), new Vector3(0.047f, 0.115f, 0.045f) * muscle + new Vector3(grow)),
            materialId,
            0.04f
        );
    }

    /// <summary>The straight tube of a trouser leg, which hides most of the muscles.</summary>
    public void AddTrouserLeg(Sculpture sculpture, Side side, float top, float bottom)
    {
        // Top and bottom are final radii. Neither bulk nor growth is applied, and the knee is
        // passed by in a straight line, so the caller must make them wide enough for the leg.
        Vector3 hip = bones[Bip.Thigh(side)],
            ankle = bones[Bip.Foot(side)];
        sculpture.Add(new RoundCone(Vector3.Lerp(hip, ankle, 0.16f), Vector3.Lerp(hip, ankle, 0.90f), top, bottom), MaterialId.Trousers, 0.05f);
    }

    /// <summary>Soft blending would grow the thighs together; this keeps them apart below the crotch.</summary>
    public static void PartLegs(Sculpture sculpture, MaterialId materialId) =>
        sculpture.Carve(new RoundBox(new(0, 0.50f, 0), new(0.011f, 0.31f, 0.25f), 0.010f), materialId, 0.012f);

    /// <summary>The upper of a shoe. What it stands on is a <see cref="Sole"/>, or <see cref="AddFlatSole"/> where nobody will see it from below.</summary>
    public void AddShoe(Sculpture sculpture, Side side, float height)
    {
        // Height is measured from the ground, not from the ankle, and sets how far up the shaft
        // goes.
        sculpture.Add(
            new RoundCone(OnFoot(side, 0, height, 0), OnFoot(side, 0, 0.07f, 0.004f), 0.047f * ShoeSize, 0.045f * ShoeSize),
            MaterialId.Leather,
            0.02f
        );
        sculpture.Add(
            new RoundCone(OnFoot(side, 0, 0.055f, -0.015f), OnFoot(side, 0.01f, 0.046f, 0.135f), 0.045f * ShoeSize, 0.042f * ShoeSize),
            MaterialId.Leather,
            0.03f
        );
        sculpture.Add(
            new RoundCone(OnFoot(side, 0, 0.075f, 0.03f), OnFoot(side, 0.006f, 0.06f, 0.09f), 0.038f * ShoeSize, 0.032f * ShoeSize),
            MaterialId.Leather,
            0.03f
        );
        // Cuts the rounded undersides of all three pieces level at 26 mm, to leave a flat face for
        // the sole.
        sculpture.Carve(new HalfSpace(OnFoot(side, 0, 0.026f, 0), -Vector3.UnitY), MaterialId.Leather, 0.003f);
    }

    /// <summary>
    /// Reaches from the ground to 40 mm, so it overlaps the upper cut off at 26 mm. In front it
    /// ends 182 mm * ShoeSize from the ankle, 5 mm past the toe cap.
    /// </summary>
    public void AddFlatSole(Sculpture sculpture, Side side) =>
        sculpture.Add(new RoundBox(OnFoot(side, 0.005f, 0.020f, 0.052f), new(0.046f * ShoeSize, 0.020f, 0.130f * ShoeSize), 0.019f), MaterialId.Rubber, 0.008f);

    /// <summary>A point of a shoe, in metres: outwards and ahead of the ankle, and above the ground.</summary>
    public Vector3 OnFoot(Side side, float aside, float up, float ahead)
    {
        // The ankle's own height is ignored. Only ahead follows ShoeSize: at a bulk of 0.7 the
        // size is 0.8, and 0.135 ahead becomes 0.108.
        Vector3 ankle = bones[Bip.Foot(side)];
        return new(ankle.X + aside * SkinBones.Sign(side), up, ankle.Z + ahead * ShoeSize);
    }
}
