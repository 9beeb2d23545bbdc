using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Old blood and soot on the ground. They tell what happened here, and never dry up.</summary>
internal static class Stains
{
    public static void Stand(SceneObject place, IReadOnlyList<Stain> all)
    {
        if (all.Count == 0)
        {
            return;
        }

        ParticleSystem marks = new SceneObject("Stains", place).Add<ParticleSystem>(system =>
        {
            (system.Texture, system.Cells) = (Sheet.Texture, Sheet.Texture.Cells.Across * Sheet.Texture.Cells.Down);
            (system.LiesFlat, system.TakesLight, system.DrawOrder, system.MaxCount) = (true, true, -11, all.Count);
        });
        foreach (Stain stain in all)
        {
            marks.Emit(new Particle
            {
                Position = stain.Place + new Vector3(0f, 0.008f, 0f), Facing = Vector3.UnitY, Size = stain.Size, Life = float.MaxValue,
                Turn = stain.Place.X * 97f + stain.Place.Z * 31f, Cell = stain.IsSoot ? Sheet.Scorch : Sheet.Pool + Math.Abs((int)(stain.Place.Z * 3f)) % Sheet.PoolKinds,
                Color = stain.IsSoot ? Color.White : new Color(0.20f, 0.022f, 0.018f, 0.90f),
            });
        }
    }
}

public readonly record struct Stain(Vector3 Place, float Size, bool IsSoot);
