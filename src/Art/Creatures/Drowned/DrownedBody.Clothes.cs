/*
 * Sculpts what the drowned man wears as one skinned sculpture, on the same skeleton as his skin so
 * that both move together. Clothes lays down the jersey and cuts its sleeves, hem and neck, then
 * adds rags, trousers, a belt or a cork vest, and weed. The helpers add to the sculpture they are
 * handed, and their order matters: a cut works on what is already there, and the weed goes over
 * the finished outfit.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>What he had on when he went into the water, and what has grown on it since.</summary>
public static partial class DrownedBody
{
    /// <summary>What still holds: a jersey down to the ribs, trousers under the belly, and the life belt between them.</summary>
    private static SkinnedSculpture Clothes(DrownedLook look)
    {
        var cloth = new SkinnedSculpture(DrownedSkeleton.Shared)
        {
            Softness = 0.045f,
            Midline = 0.02f,
            Sculpture = new Sculpture { Displacement = Folds },
        };
        // The same lumps on the same bones as the skin, 0.012 wider in radius, so the jersey stays
        // outside the belly and swells with it.
        AddBelly(cloth, MaterialId.Shirt, 0.012f);
        cloth.Add(Bip.Spine2, new Ellipsoid(new(0, 1.22f, -0.02f), new(0.284f, 0.178f, 0.219f)), MaterialId.Shirt, 0.06f);
        foreach (Side side in Sides.Both)
        {
            Skeleton bones = DrownedSkeleton.Shared;
            // The sleeve runs down three quarters of the upper arm and is then cut across: at 0.80
            // on the left, which only trims the rounded end, and at 0.45 on the right, which
            // leaves it short.
            Vector3 shoulder = bones[Bip.UpperArm(side)].Position,
                elbow = bones[Bip.Forearm(side)].Position;
            cloth
                .Add(
                    Bip.UpperArm(side),
                    new RoundCone(shoulder - new Vector3(0.04f * side.Sign(), 0, 0), Vector3.Lerp(shoulder, elbow, 0.75f), 0.111f, 0.093f),
                    MaterialId.Shirt,
                    0.05f
                )
                .Carve(
                    new Torn(new HalfSpace(Vector3.Lerp(shoulder, elbow, side == Side.Left ? 0.80f : 0.45f), Vector3.Normalize(elbow - shoulder)), 0.016f),
                    MaterialId.Shirt,
                    0.004f
                );
        }

        // It has slid up over the belly and split.
        cloth
            .Carve(new Torn(new Ellipsoid(new(0.015f, 0.860f, 0.260f), new(0.320f, 0.235f, 0.330f)), 0.022f, 22), MaterialId.Shirt, 0.004f)
            .Carve(new Torn(new HalfSpace(new(0, 0.900f, 0), Vector3.Normalize(new(0, -1, 0.10f))), 0.022f), MaterialId.Shirt, 0.004f)
            .Carve(new Ellipsoid(new(0, 1.440f, 0.030f), new(0.122f, 0.095f, 0.120f)), MaterialId.Shirt, 0.006f);
        AddRags(cloth);
        // Has to follow the jersey's cuts. The hem cut removes what lies below about 0.900,
        // including the pelvis lump that AddBelly made of shirt cloth, and would remove the
        // trousers too.
        AddTrousers(cloth);
        if (look.HasBelt)
        {
            AddLifeBelt(cloth);
        }
        else
        {
            AddCorkVest(cloth);
        }

        AddWeed(cloth);
        return cloth;
    }

    private static void AddTrousers(SkinnedSculpture cloth)
    {
        cloth.Add(Bip.Pelvis, new Ellipsoid(new(0, 0.715f, -0.006f), new(0.247f, 0.120f, 0.212f)), MaterialId.Trousers, 0.012f);
        foreach (Side side in Sides.Both)
        {
            AddLeg(cloth, side, MaterialId.Trousers, 0.024f); // coarse LODs of the skin must not come through
            // Not the height of the hem itself: with the 0.125 radius the cut reaches 0.300 - 0.22
            // + 0.125 = 0.205 above the left ankle, and 0.095 above the right.
            float hem = side == Side.Left ? 0.300f : 0.190f;
            Vector3 ankle = DrownedSkeleton.Shared[Bip.Foot(side)].Position;
            cloth.Carve(
                new Torn(new RoundCone(ankle + new Vector3(0, hem - 0.22f, 0), ankle - new Vector3(0, 0.3f, 0), 0.125f, 0.14f), 0.020f),
                MaterialId.Trousers,
                0.004f
            );
        }
    }

    /// <summary>Drawn on him before he swelled. It will come off when he does.</summary>
    private static void AddLifeBelt(SkinnedSculpture cloth)
    {
        Vector3 centre = new(0, 1.165f, 0.075f),
            axis = Vector3.Normalize(new(0.06f, 1, 0.16f));
        // The belt's outer edge lies at 0.365 + 0.070 = 0.435, so a cord of radius 0.439 sits half
        // sunk in it.
        cloth
            .Add(Bip.Spine2, new Hoop(centre, axis, 0.365f, 0.070f), MaterialId.Vest, 0.004f)
            .Add(Bip.Spine2, new Hoop(centre + axis * 0.010f, axis, 0.439f, 0.0100f), MaterialId.Strap, 0.004f);
    }

    private static void AddCorkVest(SkinnedSculpture cloth)
    {
        for (int i = 0; i < 12; i++)
        {
            // The half step leaves a gap at the middle of the chest, with blocks at 15 degrees to
            // either side.
            float angle = MathF.Tau * (i + 0.5f) / 12;
            Vector3 out1 = new(MathF.Sin(angle), 0, MathF.Cos(angle));
            Vector3 place = new Vector3(0, 1.140f, 0.055f) + out1 * new Vector3(0.365f, 0, 0.365f);
            cloth.Add(
                Bip.Spine2,
                new RoundBox(place, new(0.078f, 0.108f, 0.036f), 0.018f, Quaternion.CreateFromYawPitchRoll(angle, 0, 0)),
                MaterialId.Vest,
                0.004f
            );
        }

        cloth.Add(Bip.Spine2, new Hoop(new(0, 1.145f, 0.055f), Vector3.UnitY, 0.402f, 0.0110f), MaterialId.Strap, 0.003f);
    }

    /// <summary>The jersey's hem has come apart in strips.</summary>
    private static void AddRags(SkinnedSculpture cloth)
    {
        Sculpture skin = Trunk().Sculpture;
        for (int i = 0; i < 22; i++)
        {
            // The cosine is 1 in front. The hem sits at 1.11 within 60 degrees of the front, at
            // 0.96 over the whole back, and slopes between: a cosine of 0.25 gives 1.035.
            float angle = MathF.Tau * (i + 0.5f) / 22,
                hem = float.Lerp(0.96f, 1.11f, Math.Clamp(MathF.Cos(angle) * 2, 0, 1));
            Vector3 root = new(MathF.Sin(angle) * 0.37f, hem, Middle.Z + MathF.Cos(angle) * 0.38f);
            cloth.Add(Tatters.Strip(skin, MaterialId.Shirt, root, new(0, -0.09f - 0.15f * Tatters.Spread(i), 0), 0.038f, 0.018f));
        }
    }

    /// <summary>From the bottom of the harbour: it hangs over his shoulders and from what he wears.</summary>
    private static void AddWeed(SkinnedSculpture cloth)
    {
        for (int i = 0; i < 26; i++)
        {
            // 2.4 radians is close to the golden angle, so the roots spread round him without
            // lining up. Even strands start at the shoulders, odd ones 0.44 out, past the belt's
            // edge.
            float angle = i * 2.4f;
            Vector3 outwards = new(MathF.Sin(angle), 0, MathF.Cos(angle));
            Vector3 root = i % 2 == 0 ? new Vector3(0, 1.42f, 0) + outwards * 0.19f : new Vector3(0, 1.24f, 0.07f) + outwards * 0.44f;
            Vector3 run = (outwards * 0.1f - Vector3.UnitY) * (0.18f + 0.2f * Tatters.Spread(i));
            cloth.Add(Tatters.Strip(cloth.Sculpture, MaterialId.Hair, root, run, 0.017f, 0.014f, 0.7f + i % 3 * 0.2f));
        }
    }
}
