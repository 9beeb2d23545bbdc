/*
 * Turns a list of stains into ground decals, drawn as particles that do not run out. Instantiate
 * splits the list by texture, blood on one side and both kinds of soot on the other, and Add makes
 * one particle system for each group under the given place. Cell and rotation are worked out from
 * a stain's position, so a place looks the same each time it is built.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Old blood and soot on the ground, which tell what happened here.</summary>
internal static class Stains
{
    private static readonly Color soot = new(0.045f, 0.040f, 0.036f, 0.85f);

    public static void Instantiate(SceneObject place, IReadOnlyList<Stain> all)
    {
        Add(place, "Dried blood", DriedBlood.Texture, [.. all.Where(stain => stain.Kind == StainKind.Blood)]);
        Add(place, "Soot", ParticleAtlas.Texture, [.. all.Where(stain => stain.Kind != StainKind.Blood)]);
    }

    private static void Add(SceneObject place, string name, Texture texture, Stain[] all)
    {
        // A place without stains of this group gets no scene object.
        if (all.Length == 0)
        {
            return;
        }

        ParticleSystem marks = new SceneObject(name, place).Add<ParticleSystem>(system =>
        {
            system.Texture = texture;
            system.Cells = texture.Cells.Across * texture.Cells.Down;
            system.IsDecal = true;
            system.IsLit = true;
            system.Relief = Decals.GroundRelief;
            system.DrawOrder = -11;
            // Exactly as many as are emitted below, one for each stain.
            system.MaxCount = all.Length;
        });
        // Blood takes its cell from z: -2.5 gives -7, then 7, then the remainder by Kinds; Abs
        // keeps a negative z from giving a negative cell. A new kind would land in the soot
        // texture yet use this blood cell, so it needs an arm of its own.
        foreach (Stain stain in all)
        {
            (int cell, Color color) = stain.Kind switch
            {
                StainKind.Blast => (ParticleAtlas.Scorch, Color.White),
                StainKind.Soot => (ParticleAtlas.Spot, soot),
                _ => (Math.Abs((int)(stain.Position.Z * 3f)) % DriedBlood.Kinds, Color.White),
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
