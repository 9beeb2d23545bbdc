/*
 * Sculpts the hound's head in two pieces, the skull with ears and upper teeth and the jaw with the
 * lower ones, which Build turns into mesh data. The shapes stand in the same space as the
 * skeleton's joints, y up and z towards the nose, and the added ones are tied to a bone. Head lays
 * down the middle of the skull and then calls AddFace and AddEar for both sides. Head and Jaw both
 * read Grin, so the bare teeth above and the bare bone below come out on the same side.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>Skull, ears, teeth, and a jaw that opens.</summary>
public static partial class HoundBody
{
    private static SkinnedSculpture Head(HoundLook look)
    {
        // A quarter of the relief that the trunk gets, as the shapes here are small: the tip of
        // the nose is 0.033 wide.
        var skull = new SkinnedSculpture(HoundSkeleton.Shared) { Sculpture = new Sculpture { Displacement = p => Fur(p) * 0.25f } };
        skull
            .Add(Bip.Head, new Ellipsoid(new(0, 0.892f, 0.575f), new(0.060f, 0.056f, 0.078f)), MaterialId.Hair, 0.03f)
            .Add(Bip.Head, new RoundCone(new(0, 0.876f, 0.610f), new(0, 0.862f, 0.755f), 0.043f, 0.0265f), MaterialId.Hair, 0.024f)
            .Add(Bip.Head, new RoundCone(new(0, 0.902f, 0.640f), new(0, 0.880f, 0.760f), 0.016f, 0.0135f), MaterialId.Hair, 0.014f)
            .Add(Bip.Head, new Ellipsoid(new(0, 0.874f, 0.783f), new(0.0165f, 0.0130f, 0.0125f)), MaterialId.Rubber, 0.005f)
            .Add(HoundSkeleton.Neck1, new RoundCone(new(0, 0.835f, 0.465f), new(0, 0.870f, 0.525f), 0.058f, 0.054f), MaterialId.Hair, 0.03f);
        foreach (Side side in Sides.Both)
        {
            AddFace(skull, side, isLipless: side == look.Grin);
            // Without a LostEar the null equals neither side, and both ears stay whole.
            AddEar(skull, side, isLost: side == look.LostEar);
        }

        return skull;
    }

    /// <summary>
    /// The sign mirrors x, so one set of numbers serves both sides. Order matters: the socket is
    /// carved before the eye goes in, and the lip before the teeth, or the cuts would take them
    /// away again.
    /// </summary>
    private static void AddFace(SkinnedSculpture skull, Side side, bool isLipless)
    {
        float s = side.Sign();
        skull
            .Add(Bip.Head, new RoundCone(new(0.030f * s, 0.925f, 0.622f), new(0.044f * s, 0.912f, 0.596f), 0.0155f, 0.0130f), MaterialId.Hair, 0.014f)
            .Add(Bip.Head, new RoundCone(new(0.052f * s, 0.872f, 0.575f), new(0.040f * s, 0.866f, 0.640f), 0.0160f, 0.0110f), MaterialId.Hair, 0.016f)
            .Carve(new Ellipsoid(new(0.040f * s, 0.903f, 0.640f), new(0.0150f, 0.0115f, 0.0170f)), MaterialId.Lid, 0.006f)
            .Add(Bip.Head, new Ellipsoid(new(0.0345f * s, 0.903f, 0.630f), new(0.0108f)), MaterialId.Eye, 0.001f);
        if (isLipless)
        {
            // Reaches from z 0.630 to 0.750, which uncovers the whole row of six teeth below.
            skull.Carve(new Torn(new Ellipsoid(new(0.042f * s, 0.842f, 0.690f), new(0.019f, 0.020f, 0.060f)), 0.004f, 60), MaterialId.Gore, 0.004f);
        }

        // Fangs first, then everything that only has to hold.
        Vector3 fang = new(0.0165f * s, 0.846f, 0.752f);
        skull.Add(Bip.Head, new RoundCone(fang, fang + new Vector3(0.002f * s, -0.031f, 0.003f), 0.0062f, 0.0018f), MaterialId.Tooth, 0.002f);
        // The row runs back from z 0.730 to 0.6475 and widens from x 0.021 to 0.036 with the
        // muzzle. Odd teeth are 0.0155 long, even ones 0.0125.
        for (int tooth = 0; tooth < 6; tooth++)
        {
            Vector3 root = new((0.0210f + tooth * 0.0030f) * s, 0.848f, 0.730f - tooth * 0.0165f);
            skull.Add(Bip.Head, new RoundCone(root, root + new Vector3(0, -0.0125f - 0.003f * (tooth % 2), 0), 0.0066f, 0.0024f), MaterialId.Tooth, 0.002f);
        }

        skull.Add(Bip.Head, new RoundCone(new(0.0055f * s, 0.843f, 0.768f), new(0.0055f * s, 0.833f, 0.769f), 0.0042f, 0.0026f), MaterialId.Tooth, 0.002f);
    }

    private static void AddEar(SkinnedSculpture skull, Side side, bool isLost)
    {
        float s = side.Sign();
        // A whole ear rises 0.078 above its root and tapers to a point. A lost one ends after
        // 0.014 and stays nearly as thick as at the root, which makes a stump.
        Vector3 root = new(0.047f * s, 0.928f, 0.545f),
            tip = root + new Vector3(0.030f * s, isLost ? 0.014f : 0.078f, isLost ? -0.012f : -0.045f);
        skull
            .Add(Bip.Head, new RoundCone(root, tip, 0.020f, isLost ? 0.016f : 0.0060f), MaterialId.Hair, 0.014f)
            .Carve(
                new Torn(new RoundCone(root + new Vector3(0.006f * s, 0.012f, 0.018f), tip + new Vector3(0.002f * s, 0, 0.008f), 0.0115f, 0.0040f), 0.002f, 60),
                isLost ? MaterialId.Gore : MaterialId.Skin,
                0.004f
            );
    }

    /// <summary>A piece of its own, or the mouth would never open.</summary>
    private static SkinnedSculpture Jaw(HoundLook look)
    {
        string bone = HoundSkeleton.Jaw;
        var jaw = new SkinnedSculpture(HoundSkeleton.Shared);
        foreach (Side side in Sides.Both)
        {
            float s = side.Sign();
            jaw.Add(bone, new RoundCone(new(0.043f * s, 0.862f, 0.585f), new(0.036f * s, 0.836f, 0.625f), 0.0165f, 0.0150f), MaterialId.Hair, 0.012f)
                .Add(
                    bone,
                    new RoundCone(new(0.036f * s, 0.836f, 0.625f), new(0.011f * s, 0.822f, 0.745f), 0.0145f, 0.0110f),
                    side == look.Grin ? MaterialId.Bone : MaterialId.Hair,
                    0.010f
                );
            // Stands at z 0.745, just behind the upper fang at 0.752, so that the two pass each
            // other when the mouth shuts.
            Vector3 fang = new(0.0130f * s, 0.826f, 0.745f);
            jaw.Add(bone, new RoundCone(fang, fang + new Vector3(0.004f * s, 0.026f, 0.004f), 0.0056f, 0.0017f), MaterialId.Tooth, 0.002f);
            // These teeth fall into the gaps of the upper row: the first, at z 0.722, lies between
            // the upper ones at 0.730 and 0.7135, the last, at 0.652, between 0.664 and 0.6475.
            // Moving one row means moving the other.
            for (int tooth = 0; tooth < 5; tooth++)
            {
                Vector3 root = new((0.0170f + tooth * 0.0036f) * s, 0.832f + tooth * 0.001f, 0.722f - tooth * 0.0175f);
                jaw.Add(bone, new RoundCone(root, root + new Vector3(0, 0.0125f, 0), 0.0060f, 0.0024f), MaterialId.Tooth, 0.002f);
            }
        }

        // The one shape here without a mirrored twin. It lies between the rows of teeth, its front
        // end 0.004 off the middle.
        return jaw.Add(bone, new RoundCone(new(0, 0.832f, 0.620f), new(0.004f, 0.838f, 0.735f), 0.0190f, 0.0120f), MaterialId.Mouth, 0.006f);
    }
}
