using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Old blood and soot on the ground, which tell what happened here.</summary>
internal static class Stains
{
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
            system.DrawOrder = -11;
            system.MaxCount = all.Count;
        });
        foreach (Stain stain in all)
        {
            marks.Emit(
                new Particle
                {
                    Position = stain.Position + new Vector3(0f, 0.008f, 0f),
                    Facing = Vector3.UnitY,
                    Size = stain.Size,
                    Life = float.MaxValue,
                    Rotation = stain.Position.X * 97f + stain.Position.Z * 31f,
                    Cell = stain.IsSoot ? ParticleAtlas.Scorch : ParticleAtlas.Pool + Math.Abs((int)(stain.Position.Z * 3f)) % ParticleAtlas.PoolKinds,
                    Color = stain.IsSoot ? Color.White : new Color(0.20f, 0.022f, 0.018f, 0.90f),
                }
            );
        }
    }
}

public readonly record struct Stain(Vector3 Position, float Size, bool IsSoot);
