using System.Numerics;

namespace SableFen.Engine;

/// <summary>A material's shading model.</summary>
public enum ShaderKind
{
    /// <summary>
    /// Vertex-coloured: characters, guns, cars. Reads "cloth" (colour), "detail" (patterns per metre, and their shift), "frozen", "burnt", "flash",
    /// "pores" (how rough bare skin is, up to 1) and "outline": how much of the atmosphere's rim light it catches. The renderer of a
    /// skinned figure adds "soaked0" to "soaked2", "torn" and "backlight". Skinned figures also read "dyedTop", "dyedLegs", "dyedHair" and "dyedSkin":
    /// colours for the brightness of cloth above and below "waist" (metres), of hair and of bare skin; and "dyedCap" for cloth above "neck".
    /// On their front, "spilt" is where blood has run down and "splashed" where it left drops: x and y in the bind pose, and how far it reaches
    /// aside and down, all in metres.
    /// </summary>
    Painted,

    /// <summary>Textured flat faces: streets and houses. Reads "gloss", "wetness", "emission".</summary>
    Surface,

    /// <summary>Its texture in its own colours, whatever the light.</summary>
    Unlit,

    /// <summary>Darkens what lies just below, by its texture's opacity.</summary>
    Shade,

    /// <summary>
    /// Steel, wood, leather and lacquer with a tiled grain: guns, gloves, vehicles. Reads "plating", the colour of a coat of metal, and
    /// "rust": 1 where wear shows rust, not bright metal; else "fill": light from the eye.
    /// </summary>
    Hard,
}

/// <summary>
/// A shader with its texture and parameters. Any shader reads "slender", for what is thin, round and smoothly shaded: its usual radius
/// in metres. It grows by the better half of a pixel to each side, and so never breaks into dots, and pales as far as that makes it thicker.
/// </summary>
public sealed class Material(ShaderKind shader)
{
    private readonly List<(string Name, Vector4 Value)> values = [];

    public ShaderKind Shader { get; } = shader;

    /// <summary>The main texture; none is white.</summary>
    public Texture? Texture { get; set; }

    /// <summary>See <see cref="WithFace"/>.</summary>
    internal Texture? FaceTexture { get; private set; }

    /// <summary>Multiplies the colours of the surface.</summary>
    public Color Tint { get; set; } = new(1f, 1f, 1f);

    /// <summary>Seen from both sides.</summary>
    public bool IsTwoSided { get; set; }

    /// <summary>Alpha-blended, and drawn after all opaque geometry.</summary>
    public bool IsTransparent { get; set; }

    /// <summary>The shader variant that its values require.</summary>
    internal ShaderFeatures Features { get; private set; }

    internal IReadOnlyList<(string Name, Vector4 Value)> Values => values;

    public Material Copy()
    {
        var copy = new Material(Shader);
        copy.CopyFrom(this);
        return copy;
    }

    internal void CopyFrom(Material source)
    {
        Texture = source.Texture;
        FaceTexture = source.FaceTexture;
        Tint = source.Tint;
        IsTwoSided = source.IsTwoSided;
        IsTransparent = source.IsTransparent;
        Features = source.Features;
        values.Clear();
        values.AddRange(source.values);
    }

    public Material With(string name, float value)
    {
        Set(name, value);
        return this;
    }

    public Material With(string name, Color value)
    {
        Set(name, value);
        return this;
    }

    /// <summary>Projects a square texture, with premultiplied alpha and a clear border, along -z onto a skinned mesh's bare skin.</summary>
    /// <param name="centre">In the mesh's bind pose; nothing behind its z is painted.</param>
    public Material WithFace(Texture texture, Vector3 centre, float size)
    {
        FaceTexture = texture;
        Set("face", new Vector4(centre.X, centre.Y, size, centre.Z));
        return this;
    }

    public void Set(string name, float value) => Set(name, new Vector4(value, 0f, 0f, 0f));

    public void Set(string name, Color value) => Set(name, new Vector4(value.R, value.G, value.B, value.A));

    public float GetFloat(string name) => Find(name).X;

    public Color GetColor(string name)
    {
        Vector4 value = Find(name);
        return new Color(value.X, value.Y, value.Z, value.W);
    }

    private void Set(string name, Vector4 value)
    {
        for (int i = 0; i < values.Count; i++)
        {
            if (values[i].Name == name)
            {
                if (values[i].Value != value)
                {
                    values[i] = (name, value);
                    FindFeatures();
                }

                return;
            }
        }

        values.Add((name, value));
        FindFeatures();
    }

    private void FindFeatures()
    {
        ShaderFeatures features = ShaderFeatures.None;
        foreach ((string name, Vector4 value) in values)
        {
            features |= (Shader, name) switch
            {
                (ShaderKind.Painted, "frozen" or "burnt" or "gone" or "backlight") when value.X > 0f => ShaderFeatures.Changed,
                (ShaderKind.Painted, "flash" or "soaked0") when value.W > 0f => ShaderFeatures.Changed,
                (_, "slender") when value.X > 0f => ShaderFeatures.Slender,
                (ShaderKind.Hard, "rust") when value.X > 0f => ShaderFeatures.Rusty,
                (ShaderKind.Hard, "plating") when value.W > 0f => ShaderFeatures.Plated,
                (ShaderKind.Surface, "baked") when value.X > 0f => ShaderFeatures.Baked,
                (ShaderKind.Surface, "wetness") when value.X > 0f => ShaderFeatures.Wet,
                (ShaderKind.Surface, "gloss") when value.X > 0.3f => value.X > 1f
                    ? ShaderFeatures.Glass | ShaderFeatures.Shiny
                    : ShaderFeatures.Shiny,
                _ => ShaderFeatures.None,
            };
        }

        Features = features;
    }

    private Vector4 Find(string name)
    {
        foreach ((string own, Vector4 value) in values)
        {
            if (own == name)
            {
                return value;
            }
        }

        return default;
    }
}
