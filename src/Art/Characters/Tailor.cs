using System.Numerics;
using SableFen.Art.Sculpting;

namespace SableFen.Art.Characters;

/// <summary>Knows one person's measures and wounds, and cuts clothes to them.</summary>
public sealed class Tailor
{
    private readonly Look look;
    private readonly List<Wound> wounds;

    public Tailor(Look look, SkinBones bones)
    {
        this.look = look;
        Bones = bones;
        Body = new BodyShapes(bones, look.Build);
        Sculpture whole = MakeSkin();
        wounds = [.. look.Wounds.Select(wound => wound.Placed(whole))];
        foreach (Wound wound in wounds)
        {
            wound.Carve(whole);
        }

        Skin = whole;
    }

    public SkinBones Bones { get; }

    public BodyShapes Body { get; }

    public Measures Build => look.Build;

    public bool IsSleeveless => look.IsSleeveless;

    /// <summary>The naked body, which shows through every tear.</summary>
    public Sculpture Skin { get; }

    public IReadOnlyList<Wound> Wounds => wounds;

    /// <summary>Those in the front of the trunk.</summary>
    public IEnumerable<Wound> OpenFront => wounds.Where((_, place) => look.Wounds[place].OnFront);

    public float NeckRadius => IsHeavy ? 0.080f : 0.058f * Build.Bulk;

    public IEnumerable<Stain> Stains => wounds.Where(wound => !wound.IsBurn).Select(wound => wound.Stain);

    public IEnumerable<Stain> Burns => wounds.Where(wound => wound.IsBurn).Select(wound => wound.Stain);

    private bool IsHeavy => Build.Bulk > 1.15f;

    /// <summary>Whether cloth at this point is torn away.</summary>
    public bool IsTorn(Vector3 p) => wounds.Exists(wound => wound.Tears > 0 && wound.Hole.Distance(p) < 0.012f);

    /// <summary>Opens cloth over every wound beneath it.</summary>
    public void Tear(Sculpture cloth, MaterialId materialId)
    {
        foreach (Wound wound in wounds)
        {
            wound.Tear(cloth, materialId);
        }
    }

    public static void CutBelow(Sculpture sculpture, float height, MaterialId materialId, float tear = 0) =>
        sculpture.Carve(new Torn(new HalfSpace(new(0, height, 0), -Vector3.UnitY), tear), materialId, 0.003f);

    public static void CutAbove(Sculpture sculpture, float height, MaterialId materialId) =>
        sculpture.Carve(new HalfSpace(new(0, height, 0), Vector3.UnitY), materialId, 0.003f);

    /// <summary>The torso alone, grown by a thickness and open at the arms: vests, belts, straps.</summary>
    public Sculpture Wrap(MaterialId materialId, float thickness, float low, float high)
    {
        var shell = new Sculpture();
        Body.AddTorso(shell, materialId, thickness);
        foreach (Side side in Sides.Both)
        {
            Vector3 shoulder = Bones[Bip.UpperArm(side)];
            float sign = SkinBones.Sign(side);
            shell.Carve(
                new RoundCone(shoulder + new Vector3(0.025f * sign, -0.01f, 0), shoulder + new Vector3(0.15f * sign, -0.10f, 0), 0.072f, 0.09f),
                materialId,
                0.012f
            );
        }

        CutAbove(shell, high, materialId);
        CutBelow(shell, low, materialId);
        return shell;
    }

    /// <summary>Fills the waist, so that stiff cloth hangs down from the chest instead of following the body.</summary>
    /// <param name="gathered">Metres by which each side of its end is further in. What is worn over trousers then lies on the hips.</param>
    public void HangStraight(Sculpture sculpture, MaterialId materialId, float thickness, float gathered = 0)
    {
        if (gathered > 0)
        {
            const float OverTrousers = 0.009f;
            Body.AddPelvis(sculpture, materialId, thickness + OverTrousers);
        }

        float half = 0.078f + Build.Bulk * 0.028f + thickness * 0.8f,
            forward = Build.Belly * 0.45f;
        sculpture.Add(
            new RoundCone(new(-0.040f, 1.24f, forward), new(gathered - 0.052f, 0.86f, forward * 0.5f), half - 0.008f, half + 0.012f),
            materialId,
            0.02f
        );
        sculpture.Add(
            new RoundCone(new(0.040f, 1.24f, forward), new(0.052f - gathered, 0.86f, forward * 0.5f), half - 0.008f, half + 0.012f),
            materialId,
            0.02f
        );
    }

    /// <summary>Cloth folds: noise squeezed along one direction. Its crossings make the sharp ridges of creased cloth.</summary>
    public static Func<Vector3, float> Folds(float depth, float across, float along) =>
        p =>
        {
            float noise = Noise.At(p * new Vector3(across, along, across) + new Vector3(Noise.At(p * 7) * 1.8f));
            return (MathF.Abs(noise - 0.5f) * 2 - 0.35f) * depth;
        };

    private Sculpture MakeSkin()
    {
        var sculpture = new Sculpture();
        if (look.IsAlive)
        {
            var living = new LivingBody(Build);
            living.AddTorso(sculpture, MaterialId.Skin);
            living.AddNeck(sculpture);
            LivingHead.AddHead(sculpture, look.IsOld);
        }
        else
        {
            Body.AddTorso(sculpture, MaterialId.Skin);
            Body.AddNeck(sculpture);
            new HeadShapes(look.Face).AddHead(sculpture);
        }

        foreach (Side side in Sides.Both)
        {
            Body.AddArm(sculpture, side, wristRadius: look.IsAlive ? 0.023f : 0.025f);
            if (look.IsSleeveless)
            {
                Body.AddDeltoid(sculpture, side, MaterialId.Skin);
            }

            Body.AddHand(
                sculpture,
                side,
                girth: look.IsAlive ? 0.82f
                    : Build.Bust > 0 ? 0.94f
                    : 1,
                claw: look.IsAlive ? 0.35f : 1
            );
            Body.AddLeg(sculpture, side, MaterialId.Skin);
        }

        if (IsHeavy)
        {
            // The heavy have no throat to speak of.
            sculpture.Add(new Ellipsoid(HeadShapes.At(0, -0.118f, 0.028f), new(0.058f, 0.026f, 0.045f)), MaterialId.Skin, 0.03f);
            sculpture.Add(new RoundCone(new(0, 1.49f, -0.025f), new(0, 1.60f, -0.015f), 0.088f, 0.070f), MaterialId.Skin, 0.04f);
        }

        BodyShapes.PartLegs(sculpture, MaterialId.Skin);
        return sculpture;
    }
}
