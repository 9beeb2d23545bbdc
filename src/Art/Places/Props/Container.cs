using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>A large open bin as high as a chest. Zombies lie in it, and climb out over its front.</summary>
internal static class Container
{
    private const float Wide = 3.8f,
        High = 1.27f,
        Deep = 1.7f,
        Thick = 0.09f,
        Filled = 0.6f;

    /// <summary>Metres of a wall for whatever touches it: bodies fly through thinner ones.</summary>
    private const float Solid = 0.16f;

    /// <param name="rim">Below the middle of the front rim.</param>
    public static void Build(PlaceKit kit, Vector3 rim, float facing, Surface surface, Vector3 paint)
    {
        Quaternion rotation = Angles.ToRotation(0f, facing);
        Vector3 At(float x, float y, float z) => rim + Vector3.Transform(new Vector3(x, y, z), rotation);
        QuadBatch walls = kit[surface];
        foreach (float z in (ReadOnlySpan<float>)[0f, -Deep])
        {
            walls.AddBox(At(0f, High / 2f, z), new Vector3(Wide, High - 0.06f, Thick), paint, rotation);
            kit.Painted.AddBox(At(0f, High, z), new Vector3(Wide + 0.1f, 0.10f, 0.15f), paint * 0.75f, rotation);
            for (int i = -2; i <= 2; i++)
            {
                kit.Painted.AddBox(At(i * 0.88f, High / 2f, z + (z < 0f ? -0.06f : 0.06f)), new Vector3(0.09f, High, 0.07f), paint * 0.75f, rotation);
            }
        }

        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            walls.AddBox(At(side * Wide / 2f, High / 2f, -Deep / 2f), new Vector3(Thick, High - 0.06f, Deep), paint, rotation);
            kit.Painted.AddBox(At(side * Wide / 2f, High, -Deep / 2f), new Vector3(0.15f, 0.10f, Deep + 0.15f), paint * 0.75f, rotation);
        }

        // Sacks and rags at the bottom, whose corners stay within the walls.
        var random = new Random((int)(rim.Z * 3f));
        for (int i = 0; i < 9; i++)
        {
            kit.Painted.AddBox(
                At((random.NextSingle() - 0.5f) * 2.6f, 0.3f + random.NextSingle() * 0.25f, -Deep / 2f + (random.NextSingle() - 0.5f) * 0.56f),
                new Vector3(0.7f, 0.4f, 0.6f),
                Vector3.Lerp(new Vector3(0.20f, 0.22f, 0.20f), new Vector3(0.44f, 0.38f, 0.30f), random.NextSingle()),
                Angles.ToRotation(random.Next(30), random.Next(360), random.Next(30))
            );
        }

        // As hollow as it is seen, or what is thrown onto it would lie on air.
        SolidKind kind = surface == Surface.Timber ? SolidKind.Wood : SolidKind.Iron;
        kit.AddCollider(At(0f, Filled / 2f, -Deep / 2f), new Vector3(Wide, Filled, Deep), facing, kind);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            kit.AddCollider(At(0f, High / 2f, (side * (Deep - Solid) - Deep) / 2f), new Vector3(Wide, High, Solid), facing, kind);
            kit.AddCollider(At(side * (Wide - Solid) / 2f, High / 2f, -Deep / 2f), new Vector3(Solid, High, Deep), facing, kind);
        }
    }
}
