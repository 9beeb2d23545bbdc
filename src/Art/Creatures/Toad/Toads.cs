using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Surfaces;
using SableFen.Engine;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Art.Creatures;

/// <summary>A toad the size of a calf, blown up with marsh gas that shines through its throat and its boils.</summary>
public static class Toads
{
    /// <summary>The throat sac. Fire and ice are shown here.</summary>
    public const string Sac = "ToadHead_FastCollider";

    public static readonly Color Gas = new(0.86f, 0.78f, 0.14f);

    /// <summary>The hind legs are bound half open, or thigh and shin would be sculpted into one.</summary>
    public static readonly LimbedRig Rig = new(
        pelvis: new(0, 0.26f, -0.26f),
        chest: new(0, 0.40f, 0.06f),
        neck: new(0, 0.45f, 0.14f),
        head: new(0, 0.48f, 0.19f),
        crown: new(0, 0.52f, 0.52f),
        jaw: new(0, 0.47f, 0.17f),
        arm: new(new(0.22f, 0.36f, 0.10f), new(0.40f, 0.22f, 0.06f), new(0.31f, 0.045f, 0.25f), new(0.25f, 0.02f, 0.40f)),
        leg: new(new(0.17f, 0.26f, -0.30f), new(0.52f, 0.30f, -0.22f), new(0.56f, 0.07f, -0.58f), new(0.68f, 0.025f, -0.36f)),
        new Swelling(Sac, Bip.Spine2, new(0, 0.30f, 0.28f), new(0, -0.07f, 0.10f)),
        new Swelling("Sac Left", Bip.Spine2, new(-0.09f, 0.33f, 0.25f), new(-0.11f, -0.04f, 0.07f)),
        new Swelling("Sac Right", Bip.Spine2, new(0.09f, 0.33f, 0.25f), new(0.11f, -0.04f, 0.07f)),
        new Swelling("Flank Left", Bip.Spine1, new(-0.17f, 0.34f, -0.10f), new(-0.11f, 0.05f, 0)),
        new Swelling("Flank Right", Bip.Spine1, new(0.17f, 0.34f, -0.10f), new(0.11f, 0.05f, 0)),
        new Swelling("Hump", Bip.Spine1, new(0, 0.46f, -0.10f), new(0, 0.11f, -0.03f))
    );

    private static readonly Mesh hide = new("toad", () => ToadBody.Hide()),
        sacs = new("toad-sacs", () => ToadBody.Sacs());

    private static readonly Hides hides = new(0.35f, new Vector3(1f), new(1.28f, 0.96f, 0.66f), new(0.72f, 0.86f, 0.92f), new(1.02f, 1.18f, 0.72f));

    /// <summary>Makes the meshes ahead of their first drawing. Safe on any thread.</summary>
    public static void Prepare() => Parallel.ForEach(new[] { hide, sacs }, mesh => mesh.Prepare());

    /// <summary>The sacs get a material of their own, whose "flash" is this one toad's glow.</summary>
    public static void Wear(SkinnedRenderer skin, SkinnedRenderer glowing, Armature armature)
    {
        skin.Mesh = hide;
        skin.Material = hides[0];
        skin.Armature = armature;
        glowing.Mesh = sacs;
        glowing.Material = Patterns.Painted().With("flash", Gas.WithAlpha(0.14f));
        glowing.Armature = armature;
        skin.Feet = Rig.Soles(Bip.Pelvis, Bip.Hand(Side.Left), Bip.Hand(Side.Right));
        skin.LocalBounds = glowing.LocalBounds = new Bounds(new Vector3(-0.9f, -0.6f, -1.3f), new Vector3(0.9f, 1.3f, 0.9f));
    }

    /// <summary>Another one of the pond.</summary>
    public static void Change(SkinnedRenderer skin) => hides.Change(skin);
}
