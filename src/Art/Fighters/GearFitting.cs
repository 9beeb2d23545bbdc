using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Fighters;

/// <summary>Cuts gear to the one build that all fighters have. Works in the sculptor's space, in which left lies on +x.</summary>
internal sealed class GearFitting
{
    /// <summary>How thick every jacket is at the seams where it meets other pieces.</summary>
    public const float Jacket = 0.022f;

    /// <summary>From the shoulder along the arm, to where the jacket ends and the sleeve begins.</summary>
    private const float SleeveSeam = 0.085f,
        Overlap = 0.014f;

    public static readonly Measures Build = new(Bulk: 0.96f, Belly: 0.006f, ShoulderHalfWidth: 0.196f, HipHalfWidth: 0.094f);

    public static readonly Bounds Whole = new(new(-0.76f, -0.04f, -0.34f), new(0.76f, 1.98f, 0.36f)),
        Chest = new(new(-0.44f, 0.74f, -0.30f), new(0.44f, 1.64f, 0.34f)),
        Head = new(new(-0.20f, 1.46f, -0.22f), new(0.20f, 1.94f, 0.24f)),
        Hips = new(new(-0.27f, 0.62f, -0.24f), new(0.27f, 1.12f, 0.26f)),
        Feet = new(new(-0.28f, -0.04f, -0.20f), new(0.28f, 0.52f, 0.26f)),
        Legs = new(new(-0.28f, 0.26f, -0.22f), new(0.28f, 1.03f, 0.24f)),
        Knees = new(new(-0.28f, 0.30f, -0.18f), new(0.28f, 0.84f, 0.24f));

    private readonly LivingBody trunk = new(Build);

    public GearFitting(Look look) => Tailor = new Tailor(look with { Build = Build }, new SkinBones());

    public Tailor Tailor { get; }

    public BodyShapes Body => Tailor.Body;

    public Loft Trunk => trunk.Trunk;

    public Vector3 Joint(string bone) => Tailor.Bones[bone];

    /// <summary>A garment over trunk and arms. <see cref="IsSleeve"/> says which slot a point of it belongs to.</summary>
    public Sculpture Upper(MaterialId materialId, float thickness, Func<Vector3, float>? folds = null, float sleeve = 0)
    {
        var garment = new Sculpture { Displacement = thickness > Jacket ? folds : p => (folds?.Invoke(p) ?? 0) + Tuck(p) };
        trunk.AddTorso(garment, materialId, thickness);
        foreach (Side side in Sides.Both)
        {
            Body.AddSleeve(garment, side, materialId, thickness + sleeve);
        }

        return garment;
    }

    /// <summary>The trunk alone, between two heights and open at the arms: plates, vests, belts.</summary>
    public Sculpture Band(MaterialId materialId, float thickness, float low, float high)
    {
        var band = new Sculpture();
        trunk.AddTorso(band, materialId, thickness);
        foreach (Side side in Sides.Both)
        {
            Vector3 shoulder = Joint(Bip.UpperArm(side));
            float sign = SkinBones.Sign(side);
            band.Carve(
                new RoundCone(shoulder + new Vector3(0.030f * sign, 0, 0), shoulder + new Vector3(0.15f * sign, -0.12f, 0), 0.070f, 0.095f),
                materialId,
                0.012f
            );
        }

        Tailor.CutAbove(band, high, materialId);
        Tailor.CutBelow(band, low, materialId);
        return band;
    }

    /// <summary>Jackets lie lower under the shoulder pieces, or coarse LODs of the two would cut through each other.</summary>
    private static float Tuck(Vector3 p) => 0.013f * Math.Clamp((p.Y - 1.352f) / 0.02f, 0, 1) * Math.Clamp((0.072f - p.Z) / 0.02f + 1.2f, 0, 1);

    public bool IsJacket(Vector3 p) => AlongArm(p) < SleeveSeam + Overlap;

    public bool IsSleeve(Vector3 p) => AlongArm(p) > SleeveSeam - Overlap;

    /// <summary>Metres from the nearer shoulder towards its wrist; below 0 away from the arms.</summary>
    public float AlongArm(Vector3 p)
    {
        Side side = p.X * SkinBones.Sign(Side.Left) > 0 ? Side.Left : Side.Right;
        Vector3 offset = p - Joint(Bip.UpperArm(side)),
            along = SkinBones.ArmDirection(side);
        float distance = Vector3.Dot(offset, along);
        return (offset - along * distance).Length() < 0.085f ? distance : -1;
    }

    /// <summary>The point at a share of the way from shoulder to wrist.</summary>
    public Vector3 OnArm(Side side, float share) => Vector3.Lerp(Joint(Bip.UpperArm(side)), Joint(Bip.Hand(side)), share);

    /// <summary>The point at a height on the line from hip to ankle.</summary>
    public Vector3 OnLeg(Side side, float height)
    {
        Vector3 hip = Joint(Bip.Thigh(side)),
            knee = Joint(Bip.Calf(side)),
            ankle = Joint(Bip.Foot(side));
        return height > knee.Y
            ? Vector3.Lerp(knee, hip, (height - knee.Y) / (hip.Y - knee.Y))
            : Vector3.Lerp(ankle, knee, (height - ankle.Y) / (knee.Y - ankle.Y));
    }

    /// <summary>Trouser legs and seat, tucked into the boots.</summary>
    public GearPiece Trousers(float wide, float folds = 0.010f, float narrow = 0.060f)
    {
        var trousers = new Sculpture { Displacement = Tailor.Folds(folds, 11, 15) };
        trousers.Add(Trunk.Grown(0.006f), MaterialId.Trousers);
        foreach (Side side in Sides.Both)
        {
            Body.AddLeg(trousers, side, MaterialId.Trousers, 0.008f);
            trousers.Add(new RoundCone(OnLeg(side, 0.80f), OnLeg(side, 0.24f), wide, narrow), MaterialId.Trousers, 0.05f);
        }

        BodyShapes.PartLegs(trousers, MaterialId.Trousers);
        return new GearPiece(SkinSlot.Trousers, new Layer(trousers, 0.0125f) { Within = Legs });
    }

    /// <summary>A patch that lies on the trousers like a second skin.</summary>
    public GearPiece OnTrousers(MaterialId materialId, float thickness, Func<Vector3, bool> where)
    {
        var patch = new Sculpture();
        foreach (Side side in Sides.Both)
        {
            Body.AddLeg(patch, side, materialId, 0.008f + thickness);
            patch.Add(new RoundCone(OnLeg(side, 0.80f), OnLeg(side, 0.24f), 0.080f + thickness, 0.062f + thickness), materialId, 0.05f);
        }

        return new GearPiece(SkinSlot.Knees, new Layer(patch, 0.0090f) { Within = Knees }, where);
    }

    /// <summary>Boots up to a height, over the trousers.</summary>
    public Sculpture Boots(float top, float girth = 0.068f)
    {
        var boots = new Sculpture { Displacement = Tailor.Folds(0.005f, 20, 30) };
        foreach (Side side in Sides.Both)
        {
            Body.AddShoe(boots, side, 0.14f);
            Body.AddFlatSole(boots, side);
            boots.Add(new RoundCone(OnLeg(side, 0.15f), OnLeg(side, top), 0.052f, girth), MaterialId.Leather, 0.03f);
        }

        boots.Carve(new RoundBox(new(0, 0.2f, 0), new(0.008f, 0.4f, 0.4f), 0.004f), MaterialId.Leather, 0.004f);
        Tailor.CutAbove(boots, top, MaterialId.Leather);
        return boots;
    }

    /// <summary>Both hands, in gloves or bare.</summary>
    public GearPiece Hands(MaterialId materialId, float thickness)
    {
        var hands = new Sculpture();
        foreach (Side side in Sides.Both)
        {
            Body.AddHand(hands, side, girth: 0.92f + thickness * 22, claw: 0.30f, materialId);
        }

        return new GearPiece(SkinSlot.Arms, new Layer(hands, 0.0056f));
    }

    /// <summary>A hoop around an arm: cuffs, wrist rings, armbands.</summary>
    public Shape ArmRing(Side side, float from, float to, float radius) => new RoundCylinder(OnArm(side, from), OnArm(side, to), radius, 0.005f);
}
