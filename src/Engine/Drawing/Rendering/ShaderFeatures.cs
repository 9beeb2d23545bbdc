namespace SableFen.Engine;

/// <summary>Shader variant flags. Each name, upper-cased, is a #define in the GLSL.</summary>
[Flags]
internal enum ShaderFeatures
{
    None = 0,

    /// <summary>Linear blend skinning.</summary>
    Skinned = 1,

    /// <summary>Status effects on characters (burn, freeze, flash, dissolve); image effects in post-processing.</summary>
    Changed = 2,

    /// <summary>Lighting is baked into the vertices.</summary>
    Baked = 4,
    Wet = 8,
    Glass = 16,

    /// <summary>Specular highlights; rough walls skip them at low quality.</summary>
    Shiny = 32,

    /// <summary>A coat of metal over what is smooth.</summary>
    Plated = 64,

    /// <summary>Worn places rust.</summary>
    Rusty = 128,

    /// <summary>Thin and round: widened by a pixel, so that it does not break into dots where it is narrower than that.</summary>
    Slender = 256,
}
