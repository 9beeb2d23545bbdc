/*
 * Builds the large landmarks of the street: the raised terrace at each end, the lighthouse, the
 * Gull Tower and the gates to the square. Each method takes a position and adds shapes and simpler
 * colliders to the kit, without depending on another having run. Terrace and gate are written once
 * and mirrored by a sign, since the street needs each of them twice. The red and gold defined here
 * tie the woodwork together, also for the porches, railings and shop fronts elsewhere in the
 * class.
 */
using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

public abstract partial class LanternQuarter
{
    private static Vector3 Lacquer => new(0.62f, 0.13f, 0.09f);

    private static Vector3 Gilt => new(0.78f, 0.60f, 0.22f);

    /// <summary>A stone platform with a flight of steps down to the street, which is the only way up.</summary>
    /// <param name="ahead">1 when the street lies towards +z, else -1.</param>
    private static void AddTerrace(PlaceKit kit, float z, float ahead)
    {
        const int Steps = 16;
        const float Edge = 3.4f,
            Run = 7f,
            Wide = 3.6f;
        Vector3 stone = new(0.74f, 0.72f, 0.68f);
        // Turns a distance towards the street into world z, so that one set of numbers serves both
        // ends. With z = 76 and ahead = -1, the foot of the stairs at 3.4 + 7 = 10.4 comes to
        // 65.6.
        Vector3 At(float x, float y, float along) => new(x, y, z + along * ahead);
        var size = new Vector3(8f, TerraceHeight, 2f * Edge);
        kit.Concrete.AddBox(At(0f, TerraceHeight / 2f, 0f), size, stone);
        kit.AddCollider(At(0f, TerraceHeight / 2f, 0f), size, kind: SolidKind.Ground);
        // This slope is what carries a walker; the steps below are drawn without colliders. Both
        // use Edge, Run and TerraceHeight, so they stay in line when one of these changes.
        kit.AddSlope(At(0f, 0f, Edge + Run), At(0f, TerraceHeight, Edge), Wide);
        for (int step = 0; step < Steps; step++)
        {
            // The half step makes each tread cross the slope at its middle, so feet neither float
            // nor sink much. The first step is 3 * 15.5 / 16, about 2.91 high, and the last 3 *
            // 0.5 / 16, about 0.09.
            float height = TerraceHeight * (Steps - step - 0.5f) / Steps;
            kit.Concrete.AddBox(
                At(0f, height / 2f, Edge + Run * (step + 0.5f) / Steps),
                new Vector3(Wide, height, Run / Steps),
                stone * (step % 2 == 0 ? 1f : 0.9f)
            );
        }

        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            float rail = side * (Wide / 2f + 0.1f);
            // Closes the front edge from the stairs outwards and leaves the flight itself open.
            Railing.Build(kit, At(rail, TerraceHeight, Edge - 0.1f), At(side * 3.9f, TerraceHeight, Edge - 0.1f), Lacquer, isSolid: false);
            Vector3 head = At(rail, TerraceHeight + 1.05f, Edge),
                foot = At(rail, 1.05f, Edge + Run);
            kit.Painted.AddBar(head, foot, 0.09f, Lacquer);
            // The handrail's solid goes among the screens instead of the colliders. It is a thin
            // box as long as the rail, about 7.6, and is turned to lie along it from head to foot.
            kit.Screens.Add(
                new Solid((head + foot) / 2f, new Vector3(0.1f, 0.4f, Vector3.Distance(head, foot)), Angles.LookRotation(foot - head), SolidKind.Wood)
            );
            // Six posts, counting both ends, spaced evenly down the slope. Number 2 stands at a
            // height of 3 * 0.6 = 1.8, and 6.2 ahead of the terrace's middle. Each rises 1.15
            // above the slope and so passes just through the rail at 1.05.
            for (int baluster = 0; baluster <= 5; baluster++)
            {
                Vector3 step = At(rail, TerraceHeight * (1f - baluster / 5f), Edge + Run * baluster / 5f);
                kit.Painted.AddBar(step - Vector3.UnitY * 0.3f, step + Vector3.UnitY * 1.15f, 0.1f, Lacquer * 0.8f);
            }

            // The turn changes its sign with side and with ahead, so the bags mirror each other
            // across the stairs and between the two ends.
            kit.Add(StreetProps.Sandbags, At(side * 2.8f, TerraceHeight, Edge - 0.8f), side * ahead * -14f);
        }
    }

    private static void AddLighthouse(PlaceKit kit, Vector3 foot)
    {
        const int Bands = 9;
        const float Band = 3.2f;
        // Nine bands of 3.2 bring the gallery to 28.8. Each is 0.19 slimmer than the one below,
        // from 3.8 down to 2.28, and as the count is odd, the pale paint comes both at the foot
        // and at the top.
        for (int band = 0; band < Bands; band++)
        {
            Vector3 paint = band % 2 == 0 ? new Vector3(0.92f, 0.90f, 0.84f) : new Vector3(0.70f, 0.16f, 0.12f);
            Drum.Add(kit[Surface.Plaster], foot + Vector3.UnitY * (band * Band), 3.8f - band * 0.19f, Band, paint, 14);
        }

        Vector3 gallery = foot + Vector3.UnitY * (Bands * Band);
        Drum.Add(kit.Painted, gallery, 3.2f, 0.5f, new Vector3(0.2f), 14);
        Drum.Add(kit[Surface.Glow], gallery + Vector3.UnitY * 0.5f, 1.4f, 2.2f, new Vector3(1f, 0.86f, 0.55f));
        Drum.AddCone(kit.Painted, gallery + Vector3.UnitY * 2.7f, 2.2f, 1.9f, new Vector3(0.22f, 0.34f, 0.30f));
        // Starts at half the height of the lamp: 0.5 for the gallery floor plus half of 2.2 is
        // 1.6.
        kit.Beams.Add(new Beam(gallery + Vector3.UnitY * 1.6f, gallery + new Vector3(60f, 3f, 24f), 1.6f, 12f, new Vector3(0.34f, 0.28f, 0.17f)));
        // A plain box up to 20, below the gallery.
        kit.AddCollider(foot + Vector3.UnitY * 10f, new Vector3(6f, 20f, 6f));
    }

    private static void AddGullTower(PlaceKit kit, Vector3 foot)
    {
        const int Storeys = 7;
        const float Storey = 4.6f;
        for (int storey = 0; storey < Storeys; storey++)
        {
            // Storeys narrow from 8.4 to 4.68. The roofs and the spacing of the windows are worked
            // out from this width, so they shrink along with it.
            float wide = 8.4f - storey * 0.62f;
            Vector3 floor = foot + Vector3.UnitY * (storey * Storey);
            kit[Surface.Plaster].AddBox(floor + Vector3.UnitY * (Storey / 2f), new Vector3(wide, Storey, wide), Lacquer * 1.15f);
            // Sits 0.5 below the next floor, so that the storey above rises out of the roof
            // without a gap. The topmost has nothing above it and gets a taller one.
            SweptRoof.Build(kit, floor + Vector3.UnitY * (Storey - 0.5f), new Vector3(wide + 3.6f, storey == Storeys - 1 ? 2.8f : 1.9f, wide + 3.6f));
            foreach (float x in (ReadOnlySpan<float>)[-0.28f, 0f, 0.28f])
            {
                // Windows go on the side towards -z only, which is the side facing the street.
                kit[Surface.Glow].AddBox(floor + new Vector3(x * wide, 2.3f, -wide / 2f), new Vector3(0.55f, 1.3f, 0.1f), new Vector3(0.9f, 0.56f, 0.22f));
            }
        }

        Drum.AddCone(kit.Painted, foot + Vector3.UnitY * (Storeys * Storey + 2f), 0.35f, 4f, Gilt);
        kit.AddCollider(foot + Vector3.UnitY * 10f, new Vector3(8f, 20f, 8f));
    }

    /// <summary>Four pillars and three roofs across the street, high enough to shoot under.</summary>
    private static void AddGate(PlaceKit kit, float z, string name)
    {
        const float Inner = 4.5f,
            Outer = 8.1f,
            High = 8.4f,
            Low = 6.2f;
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // The tall pillars stand inside and the low ones outside. Their heights are also those
            // at which the middle and the wings are hung, so the pairs must stay together.
            foreach ((float x, float height) in new[] { (Inner, High), (Outer, Low) })
            {
                var foot = new Vector3(side * x, 0f, z);
                Drum.Add(kit.Concrete, foot, 0.52f, 0.9f, new Vector3(0.7f));
                Drum.Add(kit.Painted, foot, 0.3f, height, Lacquer, 10);
                Drum.Add(kit.Painted, foot + Vector3.UnitY * (height - 1.9f), 0.34f, 0.22f, Gilt, 10);
                kit.AddCollider(foot + Vector3.UnitY * (height / 2f), new Vector3(0.6f, height, 0.6f));
            }

            var wing = new Vector3(side * (Inner + Outer) / 2f, Low, z);
            kit.Painted.AddBox(wing - Vector3.UnitY * 0.45f, new Vector3(Outer - Inner, 0.8f, 0.4f), new Vector3(0.14f, 0.36f, 0.40f));
            SweptRoof.Build(kit, wing + Vector3.UnitX * (side * 0.3f), new Vector3(4.8f, 1.1f, 2.6f));
            PaperLanterns.Hang(kit, wing - Vector3.UnitY * 0.85f, 0.45f);
            // From here on, side no longer means left and right but the two faces of the gate
            // along z: each gets a light and a copy of the name, turned by 180 degrees at the
            // back.
            kit.AddBounceLight(new Vector3(0f, High - 2.4f, z + side * 2.2f), new Vector3(3.2f, 1.9f, 0.9f));
            kit.Add(
                Signs.Painted(name, new SKColor(240, 196, 90), new SKColor(24, 40, 46)),
                new Vector3(0f, High - 0.8f, z + side * 0.27f),
                side > 0f ? 0f : 180f,
                0.85f * Signs.AspectOf(name),
                0.85f,
                glow: 0.6f
            );
        }

        // The beams have no colliders, only the pillars do. The lowest edge over the roadway is
        // that of the gilt beam, at 8.4 - 1.55 - 0.125, about 6.7.
        kit.Painted.AddBox(new Vector3(0f, High - 0.75f, z), new Vector3(2f * Inner, 1.3f, 0.45f), Lacquer);
        kit.Painted.AddBox(new Vector3(0f, High - 1.55f, z), new Vector3(2f * Inner + 1.4f, 0.25f, 0.5f), Gilt);
        SweptRoof.Build(kit, new Vector3(0f, High - 0.1f, z), new Vector3(12f, 1.7f, 3.4f));
    }
}
