using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Old blood and soot on the ground, which tell what happened here.</summary>
internal static class Stains
{
    private static readonly Color blood = new(0.20f, 0.022f, 0.018f, 0.90f),
        soot = new(0.045f, 0.040f, 0.036f, 0.85f);

    public static void Instantiate(SceneObject place, IReadOnlyList<Stain> all)
    {
        if (all.Count == 0)
        {
            return;
        }

        ParticleSystem marks = new SceneObject("Stains", place).Add<ParticleSystem>(system =>
        {
            system.Texture = ParticleAtlas.Texture;
            system.Cells = ParticleAtlas.Texture.Cells.Across * ParticleAtlas.Texture.Cells.Down;
            system.IsDecal = true;
            system.IsLit = true;
            system.Relief = Decals.GroundRelief;
            system.DrawOrder = -11;
            system.MaxCount = all.Count;
        });
        foreach (Stain stain in all)
        {
            (int cell, Color color) = stain.Kind switch
            {
                StainKind.Blast => (ParticleAtlas.Scorch, Color.White),
                StainKind.Soot => (ParticleAtlas.Spot, soot),
                _ => (ParticleAtlas.Pool + Math.Abs((int)(stain.Position.Z * 3f)) % ParticleAtlas.PoolKinds, blood),
            };
            marks.Emit(
                new Particle
                {
                    Position = stain.Position + new Vector3(0f, 0.008f, 0f),
                    Facing = Vector3.UnitY,
                    Size = stain.Size,
                    Life = float.MaxValue,
                    Rotation = stain.Position.X * 97f + stain.Position.Z * 31f,
                    Cell = cell,
                    Color = color,
                }
            );
        }
    }
}

public enum StainKind
{
    Blood,

    /// <summary>Around a fire that burns quietly.</summary>
    Soot,

    /// <summary>Tongues of soot, thrown outwards.</summary>
    Blast,
}

public readonly record struct Stain(Vector3 Position, float Size, StainKind Kind);
