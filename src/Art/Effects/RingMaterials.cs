using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>What the lights on the shock-wave gun's horn are made of under its skins.</summary>
public static class RingMaterials
{
    /// <summary>The material's value that names a cell of its texture.</summary>
    public const string Cell = "cell";

    [AssetFolder("Guns/SoundBreaker/Skins/Materials/")]
    private static Material? At(string name) =>
        name switch
        {
            "IceFog 2_1" => Of(ParticleAtlas.Frost),
            "IceFog 2_3" => Of(ParticleAtlas.Spark),
            _ => null,
        };

    private static Material Of(int cell) => new Material(ShaderKind.Surface) { Texture = ParticleAtlas.Texture }.With(Cell, cell);
}
