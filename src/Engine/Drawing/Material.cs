using System.Numerics;

namespace SableFen.Engine;

/// <summary>How a surface takes light.</summary>
public enum ShaderKind
{
    /// <summary>
    /// Painted per vertex: figures, guns, cars. Reads "cloth" (colour), "detail" (patterns per metre), "frozen", "burnt", "flash",
    /// and "outline": how much of the air's rim light it catches.
    /// </summary>
    Painted,

    /// <summary>Textured flat faces: streets and houses. Reads "gloss", "wetness", "emission".</summary>
    Surface,

    /// <summary>Its texture in its own colours, whatever the light.</summary>
    Plain,
}

/// <summary>What the surface of a thing is like. Things that share one are drawn together.</summary>
public sealed class Material(ShaderKind shader)
{
    private readonly List<(string Name, Vector4 Value)> values = [];

    public ShaderKind Shader { get; } = shader;

    /// <summary>The main texture; none is white.</summary>
    public Texture? Texture { get; set; }

    /// <summary>Multiplies the colours of the surface.</summary>
    public Color Tint { get; set; } = new(1f, 1f, 1f);

    /// <summary>Seen from both sides.</summary>
    public bool IsTwoSided { get; set; }

    /// <summary>Lets what is behind shine through: drawn after everything solid.</summary>
    public bool IsTransparent { get; set; }

    /// <summary>What its values ask of the program that draws it.</summary>
    internal Traits Traits { get; private set; }

    internal IReadOnlyList<(string Name, Vector4 Value)> Values => values;

    public Material Copy()
    {
        var copy = new Material(Shader) { Texture = Texture, Tint = Tint, IsTwoSided = IsTwoSided, IsTransparent = IsTransparent };
        copy.values.AddRange(values);
        copy.Traits = Traits;
        return copy;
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
                    FindTraits();
                }

                return;
            }
        }

        values.Add((name, value));
        FindTraits();
    }

    private void FindTraits()
    {
        Traits traits = Traits.None;
        foreach ((string name, Vector4 value) in values)
        {
            traits |= (Shader, name) switch
            {
                (ShaderKind.Painted, "frozen" or "burnt" or "gone") when value.X > 0f => Traits.Changed,
                (ShaderKind.Painted, "flash") when value.W > 0f => Traits.Changed,
                (ShaderKind.Surface, "baked") when value.X > 0f => Traits.Baked,
                (ShaderKind.Surface, "wetness") when value.X > 0f => Traits.Wet,
                (ShaderKind.Surface, "gloss") when value.X > 0.3f => value.X > 1f ? Traits.Glass | Traits.Shiny : Traits.Shiny,
                _ => Traits.None,
            };
        }

        Traits = traits;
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
