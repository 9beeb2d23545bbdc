using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>Carved out of the flesh, with what lies beneath; cloth over it is torn, and blood has run down from it.</summary>
/// <param name="Tears">How much larger the hole in the cloth is. 0 leaves cloth whole.</param>
public sealed record Wound(Vector3 Place, Vector3 Size, float Ragged, float Tears, float StainRadius)
{
    /// <summary>Adds bones or entrails into the hole.</summary>
    public Action<Sculpture, Vector3>? Inside { get; init; }

    /// <summary>Lies on the front of the body, however fat the body is: the place's z is then measured from its skin.</summary>
    public bool OnFront { get; init; }

    /// <summary>From the limb's middle line, where the place then is, towards the skin.</summary>
    public Vector3? Outwards { get; init; }

    /// <summary>Towards the end of the limb that it is on.</summary>
    public Vector3? Limb { get; init; }

    /// <summary>Blistered and charred instead of open. Cloth over it stays whole.</summary>
    public bool IsBurn { get; init; }

    /// <summary>Throats are the body's.</summary>
    public bool IsOnHead => Place.Y > 1.58f;

    /// <summary>What it takes out of cloth.</summary>
    public Ellipsoid Hole => new(Place, Size * Tears + new Vector3(0.012f, 0.012f, Outwards is null ? 0.045f : 0.020f), Turn);

    public Stain Stain => new(Place, StainRadius) { Limb = Limb };

    /// <summary>
    /// For a point of the body, the one whose bones it follows. All around a wound follows those of its middle: a bent back would shut it to a
    /// slit, and an arched one pull it open.
    /// </summary>
    public Vector3 Held(Vector3 p)
    {
        const float Stiff = 1.4f, // times the wound's size: where torn cloth begins
            Free = 2.4f;
        Vector3 offset = p - Place;
        float free = Math.Clamp(((offset / Size).Length() - Stiff) / (Free - Stiff), 0, 1);
        return Place + offset * (free * free * (3 - 2 * free));
    }

    /// <summary>On limbs the size is measured along the limb, across it, and inwards.</summary>
    private Quaternion? Turn =>
        Outwards is { } outwards && Limb is { } along ? Quaternion.CreateFromRotationMatrix(Rows(along, Vector3.Cross(outwards, along), outwards)) : null;

    public Wound Placed(IDistanceField body)
    {
        const float Clear = 0.12f; // of the limb, and not yet in another
        return Outwards is { } outwards ? this with { Place = body.Trace(Place + outwards * Clear, -outwards) }
            : OnFront ? this with { Place = body.FrontAt(new Vector2(Place.X, Place.Y)) + new Vector3(0, 0, Place.Z), OnFront = false }
            : this;
    }

    public void Carve(Sculpture skin)
    {
        if (!IsBurn)
        {
            skin.Carve(new Torn(new Ellipsoid(Place, Size, Turn), Ragged, Size.X < 0.03f ? 60 : 30), MaterialId.Gore, 0.005f);
            Inside?.Invoke(skin, Place);
        }
    }

    public void Tear(Sculpture cloth, MaterialId materialId)
    {
        if (Tears > 0)
        {
            cloth.Carve(new Torn(Hole, 0.020f), materialId, 0.003f);
        }
    }

    private static Matrix4x4 Rows(Vector3 x, Vector3 y, Vector3 z) => new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1);
}

/// <summary>What killed them, and what happened since. Left is +x for whoever sculpts.</summary>
public static class Wounds
{
    /// <summary>The flank is open, ribs and all.</summary>
    public static Wound Ribs(Side side)
    {
        float s = SkinBones.Sign(side);
        return new(new(0.075f * s, 1.235f, -0.006f), new(0.062f, 0.075f, 0.050f), 0.010f, 1.35f, 0.16f)
        {
            OnFront = true,
            Inside = (skin, place) =>
            {
                for (int rib = 0; rib < 4; rib++)
                {
                    Vector3 middle = place + new Vector3(0.010f * s, 0.048f - rib * 0.032f, -0.026f);
                    skin.Add(new RoundCone(middle + new Vector3(-0.073f * s, -0.014f, 0.004f), middle, 0.0085f, 0.0085f), MaterialId.Bone, 0.004f);
                    skin.Add(new RoundCone(middle, middle + new Vector3(0.050f * s, 0.012f, -0.033f), 0.0085f, 0.008f), MaterialId.Bone, 0.004f);
                }
            },
        };
    }

    /// <summary>Torn open, and what was inside hangs out.</summary>
    public static Wound Belly { get; } =
        new(new(0.02f, 1.085f, -0.004f), new(0.085f, 0.055f, 0.045f), 0.012f, 1.25f, 0.19f)
        {
            OnFront = true,
            Inside = (skin, place) =>
            {
                for (int i = 0; i < 6; i++)
                {
                    float x = (i % 2 == 0 ? -0.045f : 0.050f) + i * 0.003f,
                        y = -0.004f - i * 0.024f;
                    Vector3 from = place + new Vector3(x, y, 0.004f + i * 0.003f),
                        to = place + new Vector3(-x, y - 0.018f, 0.006f + i * 0.003f);
                    skin.Add(new RoundCone(from, to, 0.0125f, 0.0125f), MaterialId.Gore, 0.004f);
                }
            },
        };

    /// <summary>Torn from the flank, out of which a loop hangs.</summary>
    public static Wound Gutted(Side side)
    {
        float s = SkinBones.Sign(side);
        return new(new(0.062f * s, 1.115f, -0.004f), new(0.055f, 0.068f, 0.045f), 0.012f, 1.20f, 0.16f)
        {
            OnFront = true,
            Inside = (skin, place) =>
            {
                ReadOnlySpan<Vector3> loop =
                [
                    new(0.030f, 0.030f, -0.010f),
                    new(-0.014f, 0.022f, 0.004f),
                    new(0.020f, -0.004f, 0.008f),
                    new(0.034f, -0.062f, 0.012f),
                    new(0.012f, -0.108f, 0.014f),
                    new(-0.022f, -0.092f, 0.013f),
                    new(-0.026f, -0.030f, 0.006f),
                ];
                Vector3 At(Vector3 offset) => place + offset with { X = offset.X * s };
                for (int i = 1; i < loop.Length; i++)
                {
                    skin.Add(new RoundCone(At(loop[i - 1]), At(loop[i]), 0.0135f, 0.0135f), MaterialId.Gore, 0.004f);
                }
            },
        };
    }

    /// <summary>A gash from hip to hip, across which a few sinews hold.</summary>
    public static Wound Slit { get; } =
        new(new(-0.012f, 1.060f, -0.004f), new(0.100f, 0.030f, 0.040f), 0.010f, 1.20f, 0.16f)
        {
            OnFront = true,
            Inside = (skin, place) =>
            {
                for (int i = 0; i < 4; i++)
                {
                    Vector3 middle = place + new Vector3(-0.066f + i * 0.040f + i % 2 * 0.012f, 0, -0.012f),
                        slant = new(0.010f - i * 0.007f, 0.036f, 0.006f);
                    skin.Add(new RoundCone(middle - slant, middle + slant, 0.0060f, 0.0045f), MaterialId.Gore, 0.003f);
                }
            },
        };

    /// <summary>The chest is stove in: the ribs have snapped, and their ends stick out.</summary>
    public static Wound BrokenRibs(Side side)
    {
        float s = SkinBones.Sign(side);
        return new(new(0.082f * s, 1.275f, -0.006f), new(0.050f, 0.062f, 0.046f), 0.014f, 1.30f, 0.17f)
        {
            OnFront = true,
            Inside = (skin, place) =>
            {
                for (int rib = 0; rib < 3; rib++)
                {
                    Vector3 inner = place + new Vector3(-0.052f * s, 0.034f - rib * 0.036f, -0.020f),
                        outer = place + new Vector3(0.050f * s, 0.050f - rib * 0.034f, -0.034f);
                    skin.Add(
                        new RoundCone(inner, inner + new Vector3((0.030f + rib * 0.006f) * s, -0.012f, 0.022f), 0.0085f, 0.0060f),
                        MaterialId.Bone,
                        0.003f
                    );
                    skin.Add(
                        new RoundCone(outer, outer + new Vector3((rib * 0.006f - 0.028f) * s, 0.010f - rib * 0.008f, 0.026f), 0.0085f, 0.0060f),
                        MaterialId.Bone,
                        0.003f
                    );
                }
            },
        };
    }

    public static Wound Throat { get; } =
        new(HeadShapes.At(0.018f, -0.150f, 0.050f), new(0.036f, 0.022f, 0.030f), 0.007f, 1.5f, 0.040f) { Limb = -Vector3.UnitY };

    public static Wound Cheek(Side side) => new(HeadShapes.At(0.048f * SkinBones.Sign(side), -0.062f, 0.068f), new(0.021f, 0.017f, 0.028f), 0.006f, 0, 0.05f);

    /// <summary>A hole in the skull, with something grey in it.</summary>
    public static Wound Skull(Side side) =>
        new(HeadShapes.At(0.046f * SkinBones.Sign(side), 0.075f, 0.035f), new(0.034f, 0.032f, 0.034f), 0.007f, 0.9f, 0.075f)
        {
            Inside = (skin, place) =>
                skin.Add(new Ellipsoid(place * new Vector3(0.82f, 1, 0.5f) - new Vector3(0, 0.016f, 0), new(0.030f)), MaterialId.Bone, 0.004f),
        };

    /// <summary>Only what has soaked through a bandage.</summary>
    public static Wound Bandaged(Side side) => new(HeadShapes.At(0.040f * SkinBones.Sign(side), 0.030f, 0.080f), new(0.006f), 0, 0, 0.050f);

    public static Wound Shoulder(Side side) =>
        new(new(0.160f * SkinBones.Sign(side), 1.452f, 0.028f), new(0.040f, 0.028f, 0.034f), 0.012f, 1.2f, 0.09f) { Limb = SkinBones.ArmDirection(side) };

    public static Wound Thigh(Side side) =>
        new(new(0.110f * SkinBones.Sign(side), 0.70f, 0.066f), new(0.042f, 0.070f, 0.034f), 0.010f, 1.35f, 0.10f) { Limb = -Vector3.UnitY };

    public static Wound Shin(Side side) =>
        new(new(0.115f * SkinBones.Sign(side), 0.33f, 0.035f), new(0.026f, 0.075f, 0.030f), 0.008f, 1.6f, 0.075f)
        {
            Limb = -Vector3.UnitY,
            Inside = (skin, place) =>
                skin.Add(
                    new RoundCone(place + new Vector3(0, 0.09f, -0.022f), place + new Vector3(0, -0.09f, -0.022f), 0.011f, 0.010f),
                    MaterialId.Bone,
                    0.003f
                ),
        };
}
