using System.Numerics;

namespace SableFen.Engine;

/// <summary>A point on a sole in the bind pose, and the bone that moves it.</summary>
/// <param name="Size">Compared with a man's: how far it darkens the ground.</param>
public readonly record struct Foot(int Bone, Vector3 Position, float Size = 1f);

/// <summary>
/// Renders a skinned mesh. The animation writes its bones each frame; parts of the mesh can be hidden one by one,
/// which is how a character loses an arm.
/// </summary>
public sealed class SkinnedRenderer : Component, IMeshRenderer
{
    public const int MaxBones = 64;

    private static readonly string[] soakedNames = ["soaked0", "soaked1", "soaked2"];

    private Mesh? mesh;
    private Material? ownMaterial;
    private uint hidden;
    private Matrix4x4[] bones = [];

    /// <summary>Its coarse mesh has the same parts in the same order.</summary>
    public Mesh? Mesh
    {
        get => mesh;
        set => mesh = value;
    }

    public Material? Material { get; set; }

    /// <summary>Draws its mesh, which others may share, the other way round. Whoever asks for parts, bones or places is not concerned.</summary>
    public MirrorImage? Mirror { get; set; }

    /// <summary>None where all parts of the mesh are the figure's own.</summary>
    public PartChoice? Choice { get; set; }

    /// <summary>Multiplies the triangles that it is drawn with: for the few figures that are looked at, not shot at, and for hidden parts.</summary>
    public float LodBias { get; set; } = 1f;

    /// <summary>A glow towards its outline, whatever material it wears. Alpha is the strength; a stronger "flash" shows instead.</summary>
    public Color Highlight { get; set; }

    /// <summary>How brightly its outline catches the atmosphere's rim light in fog that swallows everything else.</summary>
    public float Backlight { get; set; }

    /// <summary>Places in the bind pose, each with the distance in metres over which it is soaked with blood: stumps. Three at most.</summary>
    public Vector4[] Soaked { get; set; } = [];

    /// <summary>
    /// Metres in the bind pose below which cloth is torn off, at negative and at positive x; 0 where it is whole. Only with <see cref="Soaked"/>.
    /// </summary>
    public Vector2 TornBelow { get; set; }

    /// <summary>
    /// Metres in the bind pose: only cloth is drawn that hangs lower, and only at positive x; at negative x when this is negative. 0 draws
    /// everything. Only with <see cref="Soaked"/>.
    /// </summary>
    public float TornAbove { get; set; }

    /// <summary>The armature that drives this mesh. The mesh is then drawn at the armature's transform, not its own object's.</summary>
    public Armature? Armature { get; set; }

    /// <summary>
    /// The skinning matrices, in the character's local space:
    /// inverse bind pose × current pose, for row vectors. Set it only for a mesh without an armature.
    /// </summary>
    public Matrix4x4[] Bones
    {
        get => Armature?.Skin ?? bones;
        set => bones = value;
    }

    public bool CastsShadow { get; set; } = true;

    /// <summary>Local bounds that hold every pose; used for frustum culling.</summary>
    public Bounds LocalBounds { get; set; } = new(new Vector3(-1.2f, -0.3f, -1.2f), new Vector3(1.2f, 2.4f, 1.2f));

    /// <summary>Where blob shadows are drawn; empty for what hangs or flies.</summary>
    public Foot[] Feet { get; set; } = [];

    /// <summary>Metres that the whole figure is above the ground: its blob shadows stay down there, and fade as it rises.</summary>
    public float Aloft { get; set; }

    public float? LiesOn { get; set; }

    /// <summary><see cref="TornBelow"/> for the mesh as it was sculpted.</summary>
    internal Vector2 TornAsDrawn => Mirror == null ? TornBelow : new Vector2(TornBelow.Y, TornBelow.X);

    internal uint HiddenParts => Choice?.Hide(Mirrored) ?? Mirrored;

    /// <summary>The middle of <see cref="LocalBounds"/>: a body that was thrown is seen where it lies, not where it died.</summary>
    internal Vector3 BoundsCentre => Armature?.CarriedTo ?? Root.ToWorldPoint(LocalBounds.Centre);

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

    /// <summary>Materials are shared and change under it, so what is this figure's alone goes on a private copy at drawing time.</summary>
    internal Material WithOwnLooks(Material worn)
    {
        bool isHighlighted = Highlight.A > 0f && Highlight.A > worn.GetColor("flash").A;
        if ((!isHighlighted && Backlight <= 0f && Soaked.Length == 0) || worn.Shader != ShaderKind.Painted)
        {
            return worn;
        }

        ownMaterial ??= new Material(ShaderKind.Painted);
        ownMaterial.CopyFrom(worn);
        if (isHighlighted)
        {
            ownMaterial.Set("flash", Highlight);
        }

        if (Backlight > 0f)
        {
            ownMaterial.Set("backlight", Backlight);
        }

        for (int i = 0; i < Math.Min(Soaked.Length, soakedNames.Length); i++)
        {
            float x = Mirror == null ? Soaked[i].X : -Soaked[i].X;
            ownMaterial.Set(soakedNames[i], new Color(x, Soaked[i].Y, Soaked[i].Z, Soaked[i].W));
        }

        if (TornBelow != default || TornAbove != 0f)
        {
            float side = MathF.Sign(TornAbove) * (Mirror == null ? 1f : -1f);
            ownMaterial.Set("torn", new Color(TornAsDrawn.X, TornAsDrawn.Y, MathF.Abs(TornAbove), side));
        }

        return ownMaterial;
    }

    protected internal override void Enabled() => RenderScene.Current.SkinnedMeshes.Add(this);

    protected internal override void Disabled() => RenderScene.SwapRemove(RenderScene.Current.SkinnedMeshes, this);

    private uint Mirrored => Mirror?.Turn(hidden) ?? hidden;

    private int PartNamed(string part) => mesh == null ? -1 : Array.IndexOf(mesh.PartNames, part);
}
