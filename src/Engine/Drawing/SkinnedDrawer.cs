using System.Numerics;

namespace SableFen.Engine;

/// <summary>A place on a sole, in the modelling pose, and the bone that moves it.</summary>
public readonly record struct Foot(int Bone, Vector3 Place);

/// <summary>
/// Shows a mesh that bends. The animation writes its bones each frame; parts of the mesh can be hidden one by one,
/// which is how a figure loses an arm.
/// </summary>
public sealed class SkinnedDrawer : Component
{
    public const int MaxBones = 64;

    private Mesh? mesh;
    private uint hidden;
    private Matrix4x4[] bones = [];

    /// <summary>Its coarse mesh has the same parts in the same order.</summary>
    public Mesh? Mesh
    {
        get => mesh;
        set => mesh = value;
    }

    public Material? Material { get; set; }

    /// <summary>The figure whose bones move this skin. The skin then stands where the figure is, whatever its own object does.</summary>
    public Armature? Armature { get; set; }

    /// <summary>
    /// How each bone moves the skin from the modelling pose to the present one, in the figure's own space:
    /// inverse modelling pose × present pose, for row vectors. Set it only for a skin without an armature.
    /// </summary>
    public Matrix4x4[] Bones
    {
        get => Armature?.Skin ?? bones;
        set => bones = value;
    }

    public bool CastsShadow { get; set; } = true;

    /// <summary>The space it may fill in any pose, in the object's own space. Outside the picture it is not drawn.</summary>
    public Bounds Reach { get; set; } = new(new Vector3(-1.2f, -0.3f, -1.2f), new Vector3(1.2f, 2.4f, 1.2f));

    /// <summary>What stands on the ground and darkens it; none for what hangs or flies.</summary>
    public Foot[] Feet { get; set; } = [];

    internal uint HiddenParts => hidden;

    /// <summary>The middle of <see cref="Reach"/>: a body that was thrown is seen where it lies, not where it died.</summary>
    internal Vector3 Middle => Armature?.CarriedTo ?? Root.ToWorldPoint(Reach.Centre);

    /// <summary>Whose space the bones are in.</summary>
    internal SceneObject Root => Armature?.Object ?? Object;

    /// <summary>Switches a part of the mesh on or off. False when the mesh has no such part.</summary>
    public bool ShowPart(string part, bool shown)
    {
        int index = PartNamed(part);
        if (index < 0)
        {
            return false;
        }

        ShowPart(index, shown);
        return true;
    }

    public void ShowPart(int part, bool shown) => hidden = shown ? hidden & ~(1u << part) : hidden | (1u << part);

    public bool IsPartShown(int part) => (hidden & (1u << part)) == 0;

    public void ShowAllParts() => hidden = 0;

    /// <summary>Everything but this one part vanishes: the limb that flies away.</summary>
    public void ShowOnly(int part) => hidden = ~(1u << part);

    protected internal override void Enabled() => Stage.Current.Figures.Add(this);

    protected internal override void Disabled() => Stage.Leave(Stage.Current.Figures, this);

    private int PartNamed(string part) => mesh == null ? -1 : Array.IndexOf(mesh.PartNames, part);
}
