using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>What a collider of the place stands for. Colliders are simple boxes behind the visible faces.</summary>
public enum SolidKind
{
    Ground,
    Wall,
    Iron,
    Wood,

    /// <summary>A roof on whose underside some zombies crawl.</summary>
    Ceiling,
}

public readonly record struct Solid(Vector3 Centre, Vector3 Size, Quaternion Rotation, SolidKind Kind)
{
    /// <summary>What it is made of, where the kind doesn't say it.</summary>
    public Matter? Matter
    {
        get => field ?? (Kind == SolidKind.Wood ? Places.Matter.Wood : null);
        init;
    }

    /// <summary>Its top stays where it is.</summary>
    public Solid Deepened(float metres) =>
        this with
        {
            Centre = Centre - Vector3.Transform(Vector3.UnitY, Rotation) * (metres / 2f),
            Size = Size + Vector3.UnitY * metres,
        };
}

/// <summary>A point light of a place.</summary>
/// <param name="Flickers">It is not baked, because it changes.</param>
public readonly record struct PlaceLight(Vector3 Position, Vector3 Color, float Halo, bool ShinesDown, bool Flickers)
{
    /// <summary>Fakes bounce light: it is baked, but gets no point light in the scene.</summary>
    public bool IsBakedOnly { get; init; }
}

public readonly record struct PlacedProp(Prop Prop, Vector3 Position, Quaternion Rotation);

/// <summary>A board with a texture of its own: writing, posters, signs of light.</summary>
public readonly record struct Board(Texture Texture, Vector3 Centre, Quaternion Rotation, float Width, float Height, float Glow);

/// <summary>A gap that was boarded up. Its facing looks to where the player stands.</summary>
public readonly record struct Blockade(Vector3 Position, float Facing);

/// <summary>The middle of the threshold of a carriage's sliding doors. Its facing looks out of the carriage.</summary>
public readonly record struct TrainDoor(Vector3 Position, float Facing);

/// <summary>A prop without colliders or baked shadow, left out of battles that begin at these posts (from 1): it would block their view.</summary>
public readonly record struct OptionalProp(PlacedProp Placed, int[] HiddenFrom);

/// <summary>A light shaft.</summary>
public readonly record struct Beam(Vector3 From, Vector3 To, float FromWidth, float ToWidth, Vector3 Color);

/// <summary>What a place is built of while its plan is read: faces for each material, solids, lights, props and boards.</summary>
public sealed class PlaceKit
{
    private readonly QuadBatch[] batches;

    /// <param name="hasFaces">Without them the plan only tells its solids, lights and props, which takes no time.</param>
    public PlaceKit(bool hasFaces) => batches = Array.ConvertAll(Enum.GetValues<Surface>(), surface => new QuadBatch(SurfaceMaterials.RepeatsOf(surface))
        {
            IsOn = hasFaces,
            CellSize = surface == Surface.Water ? 14f : 0.95f,
            Board = surface == Surface.Timber ? SurfaceMaterials.Board : 0f,
            Panes = surface is Surface.Glass or Surface.LitGlass ? Panes : null,
        });

    public QuadBatch this[Surface surface] => batches[(int)surface];

    public QuadBatch Brick => this[Surface.Brick];
    public QuadBatch Concrete => this[Surface.Concrete];
    public QuadBatch Painted => this[Surface.Painted];
    public QuadBatch Timber => this[Surface.Timber];
    public QuadBatch Iron => this[Surface.Iron];

    public List<Glazing> Panes { get; } = [];

    public List<Solid> Solids { get; } = [];

    /// <summary>Cloth and bars that nobody walks through, though bullets pass.</summary>
    public List<Solid> Screens { get; } = [];

    public List<PlaceLight> Lights { get; } = [];
    public List<PlacedProp> Props { get; } = [];
    public List<Board> Boards { get; } = [];

    /// <summary>Light that is seen in the hazy air.</summary>
    public List<Beam> Beams { get; } = [];

    /// <summary>Banks of fog that drift slowly, each with its size.</summary>
    public List<(Vector3 Place, float Size)> Mists { get; } = [];

    /// <summary>Where it rains, and how far across and along.</summary>
    public List<(Vector3 Place, Vector2 Size)> Rains { get; } = [];

    public List<Stain> Stains { get; } = [];

    /// <summary>Water that lies beside ground of the same floor: its height, and whether it is there, x and z.</summary>
    public (float Level, Func<Vector2, bool> Covers)? Water { get; set; }

    public List<Blockade> Barriers { get; } = [];

    /// <summary>Open holes in the ground, which walkers go round.</summary>
    public List<Pit> Pits { get; } = [];

    /// <summary>Whether something that reaches this far around a place would hang over an open hatch.</summary>
    public bool HasPitAt(Vector3 place, float reach) => Pits.Exists(pit => pit.IsWithin(place, reach));

    /// <summary>Doorways with something in them that zombies must break.</summary>
    public List<Doorway> Gates { get; } = [];

    public LiftCar? Lift { get; set; }

    public List<Motes> Motes { get; } = [];

    /// <summary>Doors that open for the first zombie who comes near.</summary>
    public List<TrainDoor> TrainDoors { get; } = [];

    /// <summary>Feet of glass tubes that a zombie breaks from inside.</summary>
    public List<Vector3> Tubes { get; } = [];

    /// <summary>Duckboards and other decks too low for the navmesh to tell apart: walkers are lifted to the top of each box.</summary>
    public List<Solid> RaisedGround { get; } = [];

    /// <summary>Planks, pallets, hoses: too low to hide any sky from the ground, they seem to hover unless it is dark along their edges.</summary>
    public List<Solid> LyingThings { get; } = [];

    public List<OptionalProp> OptionalProps { get; } = [];

    /// <summary>Fires in barrels and wrecks: the game lets them burn.</summary>
    public List<Vector3> Fires { get; } = [];

    public void AddCollider(Vector3 centre, Vector3 size, float yaw = 0f, SolidKind kind = SolidKind.Wall, Matter? matter = null) =>
        Solids.Add(new Solid(centre, size, Angles.ToRotation(0f, yaw), kind) { Matter = matter });

    /// <summary>The collider along a bar that may lean.</summary>
    public void AddPole(Vector3 from, Vector3 to, float thickness, SolidKind kind) =>
        Solids.Add(new Solid((from + to) / 2f, new Vector3(thickness, thickness, Vector3.Distance(from, to)), Angles.LookRotation(to - from), kind));

    /// <summary>Ground that rises or falls between the middles of its two ends: the collider under a ramp or a flight of steps.</summary>
    public void AddSlope(Vector3 from, Vector3 to, float width)
    {
        const float Thick = 0.3f;
        Quaternion rotation = Angles.LookRotation(to - from);
        Vector3 centre = (from + to) / 2f - Vector3.Transform(Vector3.UnitY * (Thick / 2f), rotation);
        Solids.Add(new Solid(centre, new Vector3(width, Thick, Vector3.Distance(from, to)), rotation, SolidKind.Ground));
    }

    /// <param name="halo">Metres. Only around what is as small as a bulb: beside a tube it would hang in the air as a dot.</param>
    public void AddLight(Vector3 place, Vector3 color, float halo = 1.5f, bool shinesDown = false, bool flickers = false) =>
        Lights.Add(new PlaceLight(place, color, halo, shinesDown, flickers));

    /// <summary>A baked-only light that fakes the bounce from walls and ceilings.</summary>
    public void AddBounceLight(Vector3 place, Vector3 color) =>
        Lights.Add(new PlaceLight(place, color, 0f, ShinesDown: false, Flickers: false) { IsBakedOnly = true });

    /// <summary>Stands a prop on the ground, or wherever it is put, with its solids.</summary>
    public void Add(Prop prop, Vector3 place, float yaw, float tilt = 0f, float roll = 0f)
    {
        Quaternion rotation = Angles.ToRotation(tilt, yaw, roll);
        Props.Add(new PlacedProp(prop, place, rotation));
        foreach (Solid solid in prop.Solids)
        {
            Solids.Add(solid with { Centre = place + Vector3.Transform(solid.Centre, rotation), Rotation = rotation * solid.Rotation });
        }

        foreach (PlaceLight lamp in prop.Lights)
        {
            Lights.Add(lamp with { Position = place + Vector3.Transform(lamp.Position, rotation) });
        }

        if (prop.Rig is { } rig)
        {
            Add(rig, place, yaw, tilt, roll);
        }
    }

    public void AddBloodStain(float x, float z, float size, float ground = 0f) => AddStain(StainKind.Blood, x, z, size, ground);

    public void AddStain(StainKind kind, float x, float z, float size, float ground = 0f) => Stains.Add(new Stain(new Vector3(x, ground, z), size, kind));

    /// <summary>Hangs a textured board on a wall, or in the air, facing along its yaw.</summary>
    /// <param name="back">The colour of its back, where one can walk round it: else it would be gone from there.</param>
    public void Add(Texture texture, Vector3 centre, float yaw, float width, float height, float glow = 0f, float askew = 0f, Vector3? back = null)
    {
        const float Thick = 0.03f;
        Quaternion rotation = Angles.ToRotation(0f, yaw, askew);
        Boards.Add(new Board(texture, centre, rotation, width, height, glow));
        if (back is { } tint)
        {
            Vector3 right = Vector3.Transform(Vector3.UnitX * width, rotation),
                up = Vector3.Transform(Vector3.UnitY * height, rotation);
            Painted.AddFace(centre - (right + up) / 2f - Vector3.Transform(Vector3.UnitZ * Thick, rotation), right, up, tint);
        }
    }
}
