using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Creatures;

/// <summary>
/// A sweep whose limbs have grown to span a roof. He is modelled on all fours on the plane y = 0 and turned over in the game, so his
/// hair and rags hang towards +y, and his head, wrung half round, is the only part of him that the player sees upright.
/// </summary>
public static class Rafters
{
    /// <summary>The middle of the skull, and of the right eye, in the bind pose.</summary>
    public static readonly Vector3 Skull = new(0, 0.52f, 0.20f),
        Eye = Skull + new Vector3(0.040f, 0.004f, 0.078f);

    /// <summary>The root lies under his shoulders: he stops with his face before the player, not above him.</summary>
    public static readonly LimbedRig Rig = new(
        pelvis: new(0, 0.36f, -0.72f),
        chest: new(0, 0.40f, -0.24f),
        neck: new(0, 0.42f, -0.05f),
        head: new(0, 0.52f, 0.11f),
        crown: new(0, 0.56f, 0.31f),
        jaw: new(0, 0.56f, 0.18f),
        arm: new(new(0.17f, 0.40f, -0.11f), new(0.63f, 0.56f, -0.14f), new(0.40f, 0.06f, 0.16f), new(0.42f, 0.02f, 0.38f)),
        leg: new(new(0.10f, 0.36f, -0.76f), new(0.60f, 0.55f, -0.68f), new(0.39f, 0.09f, -1.02f), new(0.41f, 0.03f, -0.86f))
    );

    private static readonly Mesh body = new("rafter", () => RafterBody.Build());
    private static readonly Hides skins = new(0.45f, new Vector3(1f), new(1.22f, 0.98f, 0.72f), new(0.76f, 0.88f, 1.04f), new(0.62f, 0.50f, 0.42f));

    /// <summary>Makes the mesh ahead of its first drawing. Safe on any thread.</summary>
    public static void Prepare() => body.Prepare();

    public static void Wear(SkinnedRenderer renderer, Armature armature)
    {
        renderer.Mesh = body;
        renderer.Material = skins[0];
        renderer.Armature = armature;
        renderer.LocalBounds = new Bounds(new Vector3(-1.1f, -0.3f, -1.7f), new Vector3(1.1f, 2f, 1.2f));
    }

    /// <summary>Another one of them.</summary>
    public static void Change(SkinnedRenderer renderer) => skins.Change(renderer);
}
