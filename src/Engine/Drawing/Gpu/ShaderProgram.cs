/*
 * Builds a program from two shader texts and sends uniform values to it. The constructor looks up
 * the locations of the material parameters and ties the samplers to texture units; from then on
 * Use comes first, then Apply for a material's values and Set for others, because OpenGL writes
 * uniforms to the program in use. Locations are asked for once per name, and Apply sends only what
 * differs from what it sent before.
 */
using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>A linked shader program, with cached uniform locations and values.</summary>
internal sealed unsafe class ShaderProgram
{
    private readonly uint id;
    private readonly Dictionary<string, int> locations = [];
    private readonly (string Name, int Location, Vector4 Default)[] parameters;
    /// <summary>
    /// What Apply last sent, at the same index as in parameters. Set does not touch it, so a
    /// parameter should change through Apply alone.
    /// </summary>
    private readonly Vector4[] given;

    /// <param name="parameters">What materials may set, with the value for those that do not.</param>
    public ShaderProgram(string vertex, string fragment, params (string Name, Vector4 Default)[] parameters)
    {
        using var vertexText = new Utf8Buffer(vertex);
        using var fragmentText = new Utf8Buffer(fragment);
        id = Rlgl.LoadShaderCode(vertexText.AsPointer(), fragmentText.AsPointer());
        // Needs id, as Location asks the loaded program.
        this.parameters = Array.ConvertAll(parameters, own => (own.Name, Location(own.Name), own.Default));
        given = new Vector4[parameters.Length];
        // NaN equals nothing, not even itself, so the first Apply sends each parameter, even one
        // that is zero.
        Array.Fill(given, new Vector4(float.NaN));
        Use();
        // A sampler takes the number of a texture unit, and the program keeps it, so once is
        // enough.
        Set("texture0", 0);
        Set("shadowMap", 1);
        Set("mirrorMap", 2);
        Set("faceMap", 3);
        FirstUses.Events.Made("shader");
    }

    public void Use() => Rlgl.EnableShader(id);

    /// <summary>Sets all that materials may set; the program must be in use.</summary>
    public void Apply(Material material)
    {
        for (int i = 0; i < parameters.Length; i++)
        {
            (string name, int location, Vector4 value) = parameters[i];
            if (name == "tintOfAll")
            {
                value = new Vector4(material.Tint.R, material.Tint.G, material.Tint.B, material.Tint.A);
            }
            else
            {
                // The default stays where the material has no value of that name.
                foreach ((string own, Vector4 ownValue) in material.Values)
                {
                    value = own == name ? ownValue : value;
                }
            }

            if (given[i] != value)
            {
                given[i] = value;
                Rlgl.SetUniform(location, &value, (int)ShaderUniformDataType.Vec4, 1);
            }
        }
    }

    public void Set(string name, int value) => Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Int, 1);

    public void Set(string name, float value) => Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Float, 1);

    public void Set(string name, Vector2 value) => Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Vec2, 1);

    public void Set(string name, Vector3 value) => Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Vec3, 1);

    public void Set(string name, Vector4 value) => Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    /// <summary>
    /// Passes the struct's own memory, so Color must stay four floats in the order R, G, B, A.
    /// </summary>
    public void Set(string name, Color value) => Rlgl.SetUniform(Location(name), &value, (int)ShaderUniformDataType.Vec4, 1);

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
        {
            Rlgl.SetUniform(Location(name), first, (int)ShaderUniformDataType.Vec4, values.Length);
        }
    }

    /// <summary>Our matrices are for row vectors; Raylib expects the transpose.</summary>
    public void Set(string name, in Matrix4x4 value) => Rlgl.SetUniformMatrix(Location(name), Matrix4x4.Transpose(value));

    private int Location(string name)
    {
        if (!locations.TryGetValue(name, out int location))
        {
            using var text = new Utf8Buffer(name);
            // A name that the program lacks gives -1, which is cached as well; OpenGL ignores
            // values sent there.
            location = Rlgl.GetLocationUniform(id, text.AsPointer());
            locations.Add(name, location);
        }

        return location;
    }
}
