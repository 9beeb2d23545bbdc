using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Old blood and soot on the ground, which tell what happened here, and the dark under things that stand on it.</summary>
internal static class Stains
{
    /// <summary>What is smaller, in metres, darkens nothing that anybody sees; what ends higher above the ground doesn't touch it.</summary>
    private const float SmallestFoot = 0.4f,
        HighestFoot = 0.12f;

    public static void Instantiate(SceneObject place, IReadOnlyList<Stain> all, IReadOnlyList<PlacedProp> props)
    {
        Particle[] contacts = [.. props.SelectMany(ContactsOf)];
        if (all.Count + contacts.Length == 0)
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
            system.MaxCount = all.Count + contacts.Length;
        });
        foreach (Particle spot in contacts)
        {
            marks.Emit(spot);
        }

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

    /// <summary>The light is baked for points a metre apart, too far for the dark line where a barrel meets the ground. Long things get a row of spots.</summary>
    private static IEnumerable<Particle> ContactsOf(PlacedProp placed)
    {
        foreach (Solid solid in placed.Prop.Solids)
        {
            Vector3 half = solid.Size / 2f;
            float width = MathF.Min(solid.Size.X, solid.Size.Z),
                length = MathF.Max(solid.Size.X, solid.Size.Z);
            bool stands = Vector3.Transform(Vector3.UnitY, placed.Rotation * solid.Rotation).Y > 0.98f && MathF.Abs(solid.Centre.Y - half.Y) < HighestFoot;
            if (!stands || width < SmallestFoot)
            {
                continue;
            }

            int count = (int)MathF.Ceiling(length / width);
            Vector3 along = solid.Size.X > solid.Size.Z ? Vector3.UnitX : Vector3.UnitZ;
            for (int i = 0; i < count; i++)
            {
                Vector3 foot = solid.Centre + Vector3.Transform(along * ((length - width) * (count == 1 ? 0f : i / (count - 1f) - 0.5f)), solid.Rotation);
                Vector3 place = placed.Position + Vector3.Transform(foot with { Y = 0f }, placed.Rotation);
                float ground = place.Y is > -HighestFoot and < 0f ? 0f : place.Y; // sunk a little into uneven ground
                yield return new Particle
                {
                    Position = place with { Y = ground + 0.006f },
                    Facing = Vector3.UnitY,
                    Size = width * ParticlePresets.ContactWidth,
                    Life = float.MaxValue,
                    Cell = ParticleAtlas.Spot,
                    Color = ParticlePresets.ContactColor,
                };
            }
        }
    }
}

public readonly record struct Stain(Vector3 Position, float Size, bool IsSoot);
