namespace SableFen.Engine.Shaders;

/// <summary>
/// Uniforms that wet ground and glass read at low quality. A software renderer gathers a uniform anew for every few pixels; as a
/// flat varying it is nearly free, on triangles as large as these. Graphics cards need none of it, and may not have as many varyings.
/// </summary>
internal static class FlatUniforms
{
    private static readonly (string Type, string Name)[] values =
    [
        ("vec3", "skyLow"),
        ("vec3", "skyHigh"),
        ("vec3", "glow"),
        ("vec3", "glowAim"),
        ("vec3", "sunDirection"),
        ("vec3", "torchColor"),
        ("vec4", "mirrorPlace"),
        ("float", "exposure"),
    ];

    /// <summary>For the vertices: declares what is handed on, and a function that does it.</summary>
    public static string Declarations { get; } =
        "uniform vec4 mirrorPlace;\n"
        + string.Concat(values.Select(value => $"flat out {value.Type} {value.Name}_;\n"))
        + $"void handOn() {{ {string.Concat(values.Select(value => $"{value.Name}_ = {value.Name}; "))}}}\n";

    /// <summary>The fragments' source, which goes on using the same names.</summary>
    public static string Receive(string fragment) =>
        values.Aggregate(fragment, static (source, value) =>
            source.Replace(
                $"uniform {value.Type} {value.Name};",
                $"flat in {value.Type} {value.Name}_;\n#define {value.Name} {value.Name}_",
                StringComparison.Ordinal
            )
        );
}
