/*
 * Furnishes the ward with two rows of beds, a scatter of beds between them, loose paper and two
 * wheelchairs. AddBeds passes one seeded Random through AddBed to AddCurtain, so the ward comes
 * out the same on each build. The draws are taken in call order: adding, removing or moving a bed
 * changes the look of everything after it.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

public sealed partial class Hospital
{
    private static void AddBeds(PlaceKit kit)
    {
        var random = new Random(12);
        for (int i = 0; i < 6; i++)
        {
            float z = 25.4f + i * 5.9f;
            // The left row leaves out its first bed, so the rows hold five and six. Each bed is
            // turned by up to 7 degrees either way.
            if (i != 0)
            {
                AddBed(kit, new Vector3(-11.9f, 0.02f, z + 1f), 90f + (random.NextSingle() - 0.5f) * 14f, random);
            }

            AddBed(kit, new Vector3(20.9f, 0.02f, z + 1f), 270f + (random.NextSingle() - 0.5f) * 14f, random);
        }

        AddBed(kit, new Vector3(-2.4f, 0.02f, 31f), 140f, random);
        AddBed(kit, new Vector3(9.6f, 0.02f, 36f), 205f, random);
        AddBed(kit, new Vector3(-4.6f, 0.02f, 46f), 30f, random);
        AddBed(kit, new Vector3(12f, 0.02f, 51f), 160f, random);
        AddBed(kit, new Vector3(-5.6f, 0.02f, 35.2f), 62f, random);
        AddBed(kit, new Vector3(12.4f, 0.02f, 33.4f), 250f, random);
        AddBed(kit, new Vector3(14.8f, 0.02f, 37f), 290f, random);
        AddBed(kit, new Vector3(-3.6f, 0.02f, 50.4f), 80f, random);
        AddBed(kit, new Vector3(13f, 0.02f, 56f), 265f, random);
        for (int i = 0; i < 90; i++)
        {
            var at = new Vector3(-11f + random.NextSingle() * 31f, 0.03f, 18f + random.NextSingle() * 44f);
            Litter.AddPaper(new Site(kit, at, random.NextSingle() * 360f), new Vector3(0.74f, 0.76f, 0.72f));
        }

        kit.Add(WardProps.Wheelchair, new Vector3(8.9f, 0.02f, 24.6f), 130f);
        kit.Add(WardProps.Wheelchair, new Vector3(1.2f, 0.02f, 44f), 20f, roll: 88f);
    }

    /// <summary>A bed, sometimes with its drip and a curtain on a rail.</summary>
    private static void AddBed(PlaceKit kit, Vector3 place, float yaw, Random random)
    {
        kit.Add(random.Next(2) == 0 ? WardProps.Bed : WardProps.SleptBed, place, yaw);
        // The model takes the yaw itself, but the drip and curtain are offsets in the bed's own
        // frame and need it as a rotation.
        Quaternion rotation = Angles.ToRotation(0f, yaw);
        if (random.Next(2) == 0)
        {
            kit.Add(WardProps.Drip, place + Vector3.Transform(new Vector3(0.75f, 0f, -0.8f), rotation), yaw);
        }

        // True for 1 and 2 out of 0, 1 and 2, so two beds in three get a curtain.
        if (random.Next(3) > 0)
        {
            AddCurtain(kit, place + Vector3.Transform(new Vector3(-1.1f, 0f, 0f), rotation), rotation, random);
        }
    }

    private static void AddCurtain(PlaceKit kit, Vector3 foot, Quaternion rotation, Random random)
    {
        Vector3 At(float x, float y, float z) => foot + Vector3.Transform(new Vector3(x, y, z), rotation);
        kit.Painted.AddBar(At(0f, 2.15f, -1.1f), At(0f, 2.15f, 1.2f), 0.03f, new Vector3(0.5f));
        kit.Painted.AddBar(At(0f, 0f, 1.2f), At(0f, 2.15f, 1.2f), 0.03f, new Vector3(0.5f));
        kit.Painted.AddBar(At(0f, 0f, -1.1f), At(0f, 2.15f, -1.1f), 0.03f, new Vector3(0.5f));
        // Covers the whole frame, z from -1.1 to 1.2, however far the cloth is drawn.
        kit.Screens.Add(new Solid(At(0f, 1.1f, 0.05f), new Vector3(0.1f, 2.2f, 2.3f), rotation, SolidKind.Iron));
        float from = -1.1f,
            to = 0.1f + random.NextSingle() * 1f;
        // The cloth is 1.2 to 2.2 long, which gives 7 to 13 folds, so the divisions below never
        // meet a zero.
        int folds = (int)((to - from) / 0.16f);
        for (int i = 0; i < folds; i++)
        {
            float z = from + (to - from) * i / folds,
                next = from + (to - from) * (i + 1) / folds,
                deep = i % 2 == 0 ? 0.05f : -0.05f;
            Vector3 low = At(deep, 0.32f + MathF.Sin(i * 1.9f) * 0.04f, z),
                right = At(-deep, 0.32f, next) - low;
            // The hem's height varies from fold to fold; levelling the edge keeps each fold an
            // upright rectangle.
            right.Y = 0f;
            Vector3 cloth = new(0.60f, 0.68f, 0.66f);
            kit.Painted.AddFace(low, right, Vector3.UnitY * 1.8f, cloth);
            // The same fold with its edge reversed, so it faces the other way and the cloth shows
            // from behind, slightly darker.
            kit.Painted.AddFace(low + right, -right, Vector3.UnitY * 1.8f, cloth * 0.9f);
        }
    }
}
