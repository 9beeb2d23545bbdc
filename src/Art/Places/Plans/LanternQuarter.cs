using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// The quarter of the tea clippers' crews: one long street from the lighthouse to the Gull Tower, with a square between two
/// gates in its middle. Snipers hold it from the terrace at either end; each end is a place of its own.
/// </summary>
public abstract partial class LanternQuarter : PlacePlan
{
    /// <summary>From terrace to terrace, along z.</summary>
    protected const float Length = 76f;

    protected const float TerraceHeight = 3f;

    private const float StreetSide = 9f,
        SquareSide = 18f,
        SquareNear = 26f,
        SquareFar = 50f;

    public override (float Distance, float Bearing)[] TankSpots => [(27f, -6f), (33f, 8f), (38f, 1f)];

    /// <summary>Far off and in plain view, as a rifle with a scope wants them.</summary>
    protected static SpawnEntries LongRange =>
        new()
        {
            Street = new(48f, 0f, new Vector2(5f, 1.5f)),
            LeftLane = new(42f, -13f, new Vector2(2f)),
            RightLane = new(42f, 13f, new Vector2(2f)),
            Hatch = new(21f, 8f, new Vector2(0.1f), Arrival.Hatch) { Throws = true },
            Window = new(31f, -23f, new Vector2(0.1f), Arrival.Window),
            Stack = new(31f, 23f, new Vector2(1.2f, 0.1f), Arrival.Container),
            Thrower = new(23f, -6f, new Vector2(1f)) { Throws = true },
            Gate = new(56f, 0f, new Vector2(0.5f)),
        };

    public override void Populate(PlaceKit kit)
    {
        AddGround(kit);
        AddHouses(kit);
        AddBasin(kit);
        AddTerrace(kit, 0f, 1f);
        AddTerrace(kit, Length, -1f);
        AddLighthouse(kit, new Vector3(0f, 0f, -8f));
        AddGullTower(kit, new Vector3(0f, 0f, Length + 8.5f));
        AddGate(kit, SquareNear - 1f, "LANTERN ROW");
        AddGate(kit, SquareFar + 1f, "TEA WHARF");
        AddEntrances(kit);
        AddWreckage(kit);
        AddLights(kit);
    }

    private void AddGround(PlaceKit kit)
    {
        Pit hatch = Hatch.Add(kit, Posts[0]);
        Vector3 stone = new(0.80f, 0.78f, 0.78f);
        kit[Surface.Cobble].AddFloor(new Vector2(-StreetSide, -12f), new Vector2(StreetSide, SquareNear), 0f, stone, hatch);
        kit[Surface.Cobble].AddFloor(new Vector2(-SquareSide, SquareNear), new Vector2(SquareSide, SquareFar), 0f, stone);
        kit[Surface.Cobble].AddFloor(new Vector2(-StreetSide, SquareFar), new Vector2(StreetSide, Length + 14f), 0f, stone, hatch);
        kit.AddCollider(new Vector3(0f, -0.5f, Length / 2f), new Vector3(2f * StreetSide, 1f, Length + 26f), kind: SolidKind.Ground);
        kit.AddCollider(new Vector3(0f, -0.5f, Length / 2f), new Vector3(2f * SquareSide, 1f, SquareFar - SquareNear), kind: SolidKind.Ground);

        // Gutters lead the eye down the street; paper from the last new year lies in them still.
        var random = new Random(88);
        foreach (float x in (ReadOnlySpan<float>)[-5.6f, 5.6f])
        {
            kit.Concrete.AddFloor(new Vector2(x - 0.25f, 4f), new Vector2(x + 0.25f, Length - 4f), 0.012f, new Vector3(0.55f));
        }

        for (int i = 0; i < 220; i++)
        {
            var at = new Vector3(-8.5f + random.NextSingle() * 17f, 0.022f, 8f + random.NextSingle() * (Length - 16f));
            Vector3 paper = i % 3 == 0 ? new Vector3(0.72f, 0.70f, 0.62f) : new Vector3(0.66f, 0.14f, 0.10f);
            Quaternion lies = Angles.ToRotation(2f, random.Next(360), 2f);
            if (!kit.HasPitAt(at, 0.2f))
            {
                kit.Painted.AddSheet(at, new Vector2(0.2f, 0.3f), paper, lies);
            }
        }
    }

    private static void AddHouses(PlaceKit kit)
    {
        int seed = 40;
        void Row(Vector2 from, Vector2 to, float facing, int count, bool cornered = false)
        {
            float width = Vector2.Distance(from, to) / count;
            for (int i = 0; i < count; i++, seed++)
            {
                var house = new House(Vector2.Lerp(from, to, (i + 0.5f) / count), facing, width, 2 + seed * 7 % 3 / 2, seed)
                {
                    Ground = 0f,
                    Surface = seed % 3 == 0 ? Surface.Brick : Surface.Plaster,
                    Roof = seed % 4 == 0 ? Roof.Steps : Roof.Eaves,
                    HasLeftFront = cornered && (i == 0 || i == count - 1),
                    HasRightFront = cornered && (i == 0 || i == count - 1),
                };
                house.Build(kit);
                if (seed % 4 != 2)
                {
                    AddPorch(kit, house);
                }
            }
        }

        Row(new(-StreetSide, -6f), new(-StreetSide, SquareNear), 90f, 4, cornered: true);
        Row(new(StreetSide, -6f), new(StreetSide, SquareNear), 270f, 4, cornered: true);
        Row(new(-SquareSide, SquareNear), new(-SquareSide, SquareFar), 90f, 3);
        Row(new(SquareSide, SquareNear), new(SquareSide, SquareFar), 270f, 3);
        Row(new(-StreetSide, SquareFar), new(-StreetSide, Length + 6f), 90f, 4, cornered: true);
        Row(new(StreetSide, SquareFar), new(StreetSide, SquareFar + 8f), 270f, 1, cornered: true);
    }

    /// <summary>The crews dressed the harbour's houses as they knew them from home: a tiled roof on red pillars, and a lantern.</summary>
    private static void AddPorch(PlaceKit kit, House house)
    {
        Wall wall = house.Wall;
        SweptRoof.Build(kit, wall.At(house.Width / 2f, 3.3f), new Vector3(house.Width - 1.2f, 0.9f, 3.4f), house.Facing, isHalf: true);
        foreach (float along in (ReadOnlySpan<float>)[1.1f, house.Width - 1.1f])
        {
            Drum.Add(kit.Painted, wall.At(along, 0f, 1.25f), 0.13f, 3.45f, Lacquer);
            kit.AddCollider(wall.At(along, 1.7f, 1.25f), new Vector3(0.26f, 3.4f, 0.26f));
        }

        PaperLanterns.Hang(kit, wall.At(house.Width / 2f, 3.3f, 1.4f), 0.3f, isLit: house.Seed % 5 != 0);
        kit.AddBounceLight(wall.At(house.Width / 2f, 2.2f, 1.6f), new Vector3(1.7f, 0.6f, 0.25f));
    }

    /// <summary>Below the Gull Tower the street has water on its east side, where the last clipper lies.</summary>
    private static void AddBasin(PlaceKit kit)
    {
        const float Level = -1.4f,
            Horizon = 250f, // Metres from either post. Through a scope, a nearer edge of the water shows in the haze.
            Near = SquareFar + 8f,
            Far = Length + 14f;
        Pit street = new(new Vector2(-StreetSide, -12f), new Vector2(StreetSide, Far)); // Its hatches reach below the water.
        kit[Surface.Water].AddFloor(new Vector2(-Horizon), new Vector2(Horizon, Length + Horizon), Level, new Vector3(0.42f, 0.50f, 0.50f), street);
        kit.Water = (Level, static _ => true);
        kit.Concrete.AddBox(new Vector3(StreetSide + 0.2f, -0.7f, (Near + Far) / 2f), new Vector3(0.7f, 1.7f, Far - Near), new Vector3(0.62f));
        kit.Concrete.AddBox(new Vector3(14f, -0.8f, Near - 0.2f), new Vector3(10f, 1.6f, 0.8f), new Vector3(0.55f));
        Railing.Build(kit, new Vector3(StreetSide, 0.15f, Near), new Vector3(StreetSide, 0.15f, Far), Lacquer);
        kit.Add(Ships.Schooner, new Vector3(14.5f, Level, 71.8f), 176f, roll: 3f);
        kit.Add(Ships.Schooner, new Vector3(27f, Level, 56f), 150f, roll: -6f);
    }
}
