using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>
/// The blood on one person's clothes, which the vertex shader adds: painted on the mesh, it would be the same on all who share it. A stain is
/// x and y in the bind pose, then how far it reaches aside and down, in metres.
/// </summary>
/// <param name="Soaked">Runs down in tongues, and has dried in the middle.</param>
/// <param name="Splashed">Only drops.</param>
public readonly record struct Spill(Color Soaked, Color Splashed)
{
    private static readonly Spill[] table =
    [
        new(At(-0.035f, 1.41f, 0.050f, 0.21f), At(0.05f, 1.20f, 0.13f, 0.16f)),
        new(default, At(-0.08f, 1.32f, 0.11f, 0.20f)),
        new(At(0.105f, 1.30f, 0.085f, 0.10f), default),
        new(At(0.02f, 1.46f, 0.075f, 0.08f), At(-0.06f, 1.34f, 0.09f, 0.22f)),
        default,
        new(At(-0.09f, 1.06f, 0.075f, 0.15f), At(0.04f, 1.28f, 0.16f, 0.13f)),
        new(At(0.060f, 1.45f, 0.032f, 0.34f), default),
        new(default, At(0.10f, 1.40f, 0.10f, 0.12f)),
        new(At(-0.13f, 1.40f, 0.070f, 0.13f), At(-0.03f, 1.15f, 0.12f, 0.12f)),
        default,
        new(At(0.01f, 1.24f, 0.115f, 0.13f), At(0.09f, 1.42f, 0.08f, 0.10f)),
    ];

    public static Spill Of(int number) => table[number % table.Length];

    public Material On(Material cloth) => cloth.With("spilt", Soaked).With("splashed", Splashed);

    private static Color At(float x, float y, float aside, float down) => new(x, y, aside, down);
}
