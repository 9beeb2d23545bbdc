using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>
/// Ready particle systems, each a child of the object it is added to. Effects are put together from them: emit from each what
/// the moment asks for. Sizes are metres at scale 1.
/// </summary>
public static partial class ParticlePresets
{
    private static readonly Vector3 gravity = new(0f, -9.8f, 0f);

    private static readonly Color[] glowAndGo = [Color.White, new(1f, 0.86f, 0.62f, 0.8f), new(1f, 0.5f, 0.2f, 0f)];

    /// <summary>Comes quickly, stays a while, thins out.</summary>
    private static readonly Color[] drift =
    [
        new(1f, 1f, 1f, 0.25f),
        new(1f, 1f, 1f, 0.95f),
        new(1f, 1f, 1f, 0.7f),
        new(1f, 1f, 1f, 0.32f),
        new(1f, 1f, 1f, 0f),
    ];

    /// <summary>A sheet of liquid that flies apart.</summary>
    private static readonly Color[] tearing = [Color.White, new(1f, 1f, 1f, 0.9f), new(1f, 1f, 1f, 0.55f), new(1f, 1f, 1f, 0.2f), new(1f, 1f, 1f, 0f)];

    private static readonly Color[] solid = [Color.White, Color.White, Color.White, Color.White, new(1f, 1f, 1f, 0f)];

    private static ParticleSystem Add(SceneObject parent, string name, int cell, int kinds, Action<ParticleSystem> look) =>
        new SceneObject(name, parent).Add<ParticleSystem>(particles =>
        {
            particles.Texture = ParticleAtlas.Texture;
            particles.Cell = cell;
            particles.Cells = kinds;
            particles.MaxCount = 160;
            particles.IsSoft = true;
            look(particles);
        });
}
