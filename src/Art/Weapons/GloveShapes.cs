/*
 * Builds the left and the right hand from overlapping round cones and ellipsoids, with nearly all
 * positions written out as numbers in one shared space. MakeLeft and MakeRight each start a fresh
 * Sculpture through Leather, so neither hand holds shapes of the other. The left one has two poses
 * and takes its sleeve from the grip, while the right one has a single pose and a fixed elbow. The
 * helpers add to the sculpture they are handed and return nothing. Segments of a finger meet by
 * sharing a joint's point, so moving only one end parts the finger.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>Two gloved hands and their sleeves, each a piece of its own, in the space of the rifle they hold.</summary>
public static class GloveShapes
{
    /// <summary>
    /// One box serves both hands, so it has to hold the sleeves too, which run on past the elbow.
    /// The right sleeve ends at z 0.429 with a radius of 0.060, reaching 0.489 of the 0.54 allowed;
    /// check this again when an elbow moves.
    /// </summary>
    public static Bounds Bounds => new(new(-0.38f, -0.47f, -0.42f), new(0.24f, 0.06f, 0.54f));

    public static Sculpture MakeLeft(SupportGrip grip)
    {
        Sculpture hand = Leather();
        if (grip == SupportGrip.Pistol)
        {
            AddCuppingHand(hand);
        }
        else
        {
            // Each grip other than the pistol's comes here. This pose is laid out from the wrist
            // of SupportGrip.Handguard while the sleeve below starts at grip.Wrist, so hand and
            // sleeve join only where the two agree.
            AddSupportingHand(hand);
        }

        AddSleeve(hand, grip.Wrist, grip.Elbow);
        return hand;
    }

    public static Sculpture MakeRight()
    {
        Sculpture hand = Leather();
        AddFiringHand(hand);
        return hand;
    }

    /// <summary>
    /// Folding the noise about 0.5 turns its smooth passage through that value into a sharp crease.
    /// Noise of 0.5 gives -0.0009 and noise of 0 or 1 gives 0.00135, so the surface moves both ways
    /// by about a millimetre.
    /// </summary>
    private static Sculpture Leather() => new() { Displacement = p => (MathF.Abs(Noise.At(p * 42) - 0.5f) - 0.2f) * 0.0045f };

    /// <summary>The left hand lies under the handguard; its thumb and the back of the hand face the player.</summary>
    private static void AddSupportingHand(Sculpture hands)
    {
        Vector3 wrist = SupportGrip.Handguard.Wrist,
            palm = new(-0.014f, -0.047f, -0.285f);
        hands.Add(new RoundCone(wrist, palm, 0.029f, 0.030f), MaterialId.Glove, 0.02f);
        hands.Add(new Ellipsoid(palm + new Vector3(0.004f, -0.002f, -0.012f), new(0.034f, 0.022f, 0.046f)), MaterialId.Glove, 0.02f);
        for (int i = 0; i < 4; i++)
        {
            // The fingers sit 0.0235 apart, at z -0.258 down to -0.3285. That is less than two
            // glove radii of 0.0135, so the gloved parts overlap, but more than two bare ones of
            // 0.0114, so the fingertips stay separate.
            float z = -0.258f - i * 0.0235f;
            hands.Add(new RoundCone(new(0.004f, -0.046f, z), new(0.036f, -0.030f, z - 0.003f), 0.0135f, 0.0120f), MaterialId.Glove, 0.008f);
            // Skin begins at the joint where the glove ends, with 0.0114 against 0.0120, so the
            // edge of the glove stands out around the finger.
            hands.Add(new RoundCone(new(0.036f, -0.030f, z - 0.003f), new(0.036f, 0.004f, z - 0.006f), 0.0114f, 0.0096f), MaterialId.Skin, 0.004f);
            hands.Add(new Ellipsoid(new(-0.022f, -0.066f, z + 0.004f), new(0.012f, 0.0085f, 0.0095f)), MaterialId.Leather, 0.006f);
        }

        hands.Add(new RoundCone(new(-0.034f, -0.052f, -0.262f), new(-0.039f, -0.018f, -0.300f), 0.0165f, 0.0135f), MaterialId.Glove, 0.014f);
        hands.Add(new RoundCone(new(-0.039f, -0.018f, -0.300f), new(-0.033f, 0.004f, -0.333f), 0.0122f, 0.0100f), MaterialId.Skin, 0.004f);
    }

    /// <summary>For a pistol the left hand closes around the right one's fingers, its thumb along the frame.</summary>
    private static void AddCuppingHand(Sculpture hands)
    {
        Vector3 wrist = SupportGrip.Pistol.Wrist,
            palm = new(-0.037f, -0.100f, 0.040f);
        hands.Add(new RoundCone(wrist, palm, 0.028f, 0.026f), MaterialId.Glove, 0.02f);
        hands.Add(new Ellipsoid(palm + new Vector3(0, 0.002f, -0.004f), new(0.021f, 0.040f, 0.036f)), MaterialId.Glove, 0.016f);
        for (int i = 0; i < 4; i++)
        {
            // Each lower finger also sits 0.006 further back, so the row slants: the fourth has y
            // -0.153 and back 0.018.
            float y = -0.0945f - (i * 0.0195f),
                back = i * 0.0060f;
            // The four points lead from the left side around the front to the right side. The
            // first bend lies at z -0.0225, ahead of the right hand's first finger at 0.002; the
            // gap of 0.0245 just exceeds their radii of 0.0118 and 0.0125, so a change to either
            // hand can push them into each other.
            Vector3 knuckle = new(-0.040f, y, 0.006f + back),
                bend = new(-0.014f, y - 0.002f, -0.0225f + back);
            Vector3 middle = new(0.020f, y - 0.003f, -0.0215f + back),
                tip = new(0.036f, y - 0.002f, 0.003f + back);
            hands.Add(new RoundCone(knuckle, bend, 0.0130f, 0.0118f), MaterialId.Glove, 0.006f);
            hands.Add(new RoundCone(bend, middle, 0.0112f, 0.0104f), MaterialId.Skin, 0.004f);
            hands.Add(new RoundCone(middle, tip, 0.0102f, 0.0090f), MaterialId.Skin, 0.004f);
            hands.Add(new Ellipsoid(knuckle + new Vector3(-0.006f, 0, -0.004f), new(0.0090f, 0.0085f, 0.0100f)), MaterialId.Leather, 0.005f);
        }

        hands.Add(new RoundCone(new(-0.040f, -0.074f, 0.044f), new(-0.037f, -0.0560f, 0.004f), 0.0165f, 0.0132f), MaterialId.Glove, 0.012f);
        hands.Add(new RoundCone(new(-0.037f, -0.0560f, 0.004f), new(-0.0265f, -0.0510f, -0.036f), 0.0118f, 0.0092f), MaterialId.Skin, 0.004f);
    }

    private static void AddFiringHand(Sculpture hands)
    {
        Vector3 wrist = new(0.034f, -0.108f, 0.118f),
            palm = new(0.020f, -0.080f, 0.062f);
        hands.Add(new RoundCone(wrist, palm, 0.029f, 0.028f), MaterialId.Glove, 0.02f);
        hands.Add(new RoundCone(new(0.022f, -0.066f, 0.048f), new(0.022f, -0.118f, 0.062f), 0.020f, 0.019f), MaterialId.Glove, 0.02f);
        // Only three fingers close around the grip; the index finger is added on its own below,
        // stretched forward to z -0.030.
        for (int i = 0; i < 3; i++)
        {
            float y = -0.082f - i * 0.0225f,
                back = i * 0.008f;
            hands.Add(new RoundCone(new(0.026f, y, 0.040f + back), new(0.016f, y, 0.002f + back), 0.0135f, 0.0125f), MaterialId.Glove, 0.008f);
            hands.Add(new RoundCone(new(0.016f, y, 0.002f + back), new(-0.019f, y - 0.002f, 0.008f + back), 0.0118f, 0.0108f), MaterialId.Skin, 0.004f);
            hands.Add(
                new RoundCone(new(-0.019f, y - 0.002f, 0.008f + back), new(-0.022f, y - 0.003f, 0.032f + back), 0.0108f, 0.0094f),
                MaterialId.Skin,
                0.004f
            );
        }

        hands.Add(new RoundCone(new(-0.010f, -0.062f, 0.060f), new(0.020f, -0.060f, 0.054f), 0.0150f, 0.0160f), MaterialId.Glove, 0.010f);
        hands.Add(new RoundCone(new(0.027f, -0.058f, 0.036f), new(0.025f, -0.055f, 0.004f), 0.0130f, 0.0118f), MaterialId.Glove, 0.006f);
        hands.Add(new RoundCone(new(0.025f, -0.055f, 0.004f), new(0.018f, -0.053f, -0.030f), 0.0112f, 0.0094f), MaterialId.Skin, 0.004f);
        // One pad more than the loop above has fingers, because the index finger gets one too. The
        // pads step by 0.0185 and not by the fingers' 0.0225, so they have to be adjusted
        // separately.
        for (int i = 0; i < 4; i++)
        {
            hands.Add(
                new Ellipsoid(new(0.034f - (i * 0.0015f), -0.064f - (i * 0.0185f), 0.046f + (i * 0.007f)), new(0.0095f, 0.0085f, 0.0115f)),
                MaterialId.Leather,
                0.005f
            );
        }

        hands.Add(new RoundCone(new(0.010f, -0.058f, 0.066f), new(-0.024f, -0.050f, 0.048f), 0.0160f, 0.0130f), MaterialId.Glove, 0.010f);
        hands.Add(new RoundCone(new(-0.024f, -0.050f, 0.048f), new(-0.026f, -0.047f, 0.010f), 0.0118f, 0.0096f), MaterialId.Skin, 0.004f);
        AddSleeve(hands, wrist, elbow: new(0.125f, -0.255f, 0.34f));
    }

    /// <summary>A strap around the wrist and a jacket sleeve that widens towards the elbow.</summary>
    private static void AddSleeve(Sculpture hands, Vector3 wrist, Vector3 elbow)
    {
        // Vector3.Lerp does not clamp, so a t above 1 carries on in a straight line beyond the
        // elbow.
        Vector3 At(float t) => Vector3.Lerp(wrist, elbow, t);
        hands.Add(new RoundCone(At(0), At(0.25f), 0.030f, 0.032f), MaterialId.Glove, 0.012f);
        // The radius of 0.0345 exceeds the glove's, which is about 0.031 here, or the strap would
        // vanish inside it.
        hands.Add(new RoundCylinder(At(0.06f), At(0.13f), 0.0345f, 0.004f), MaterialId.Leather, 0.003f);
        hands.Add(new RoundCylinder(At(0.16f), At(0.24f), 0.0440f, 0.007f), MaterialId.Sleeve, 0.004f);
        // Ending at 1.4 puts the open end of the sleeve 40 percent of the forearm's length behind
        // the elbow.
        hands.Add(new RoundCone(At(0.27f), At(1.4f), 0.040f, 0.060f), MaterialId.Sleeve, 0.012f);
    }
}
