using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>What bullets, feet and rays meet. Looks are made of faces; this is the simple shape behind them.</summary>
public enum SolidKind
{
    Ground,
    Wall,
    Iron,

    /// <summary>A roof on whose underside some of the dead crawl.</summary>
    Ceiling,
}

public readonly record struct Solid(Vector3 Centre, Vector3 Size, Quaternion Turn, SolidKind Kind);

/// <summary>A lamp that hangs in a place.</summary>
/// <param name="Flickers">It is not kept in the surfaces, because it changes.</param>
public readonly record struct PlaceLamp(Vector3 Place, Vector3 Color, float Halo, bool ShinesDown, bool Flickers)
{
    /// <summary>Light that was thrown back by walls: it is kept in the surfaces, but no lamp stands there.</summary>
    public bool IsOnlyKept { get; init; }
}

public readonly record struct PlacedProp(Prop Prop, Vector3 Place, Quaternion Turn);

/// <summary>A board with a picture of its own: writing, posters, signs of light.</summary>
public readonly record struct Board(Texture Picture, Vector3 Centre, Quaternion Turn, float Width, float Height, float Glow);

/// <summary>A gap that was boarded up. Its facing looks to where the warden stands.</summary>
public readonly record struct Blockade(Vector3 Place, float Facing);

/// <summary>A cone of lit air.</summary>
public readonly record struct Beam(Vector3 From, Vector3 To, float FromWidth, float ToWidth, Vector3 Color);

/// <summary>What a place is built of while its plan is read: faces for each material, solids, lamps, props and boards.</summary>
public sealed class PlaceKit
{
    private readonly QuadBatch[] batches;

    /// <param name="hasFaces">Without them the plan only tells its solids, lamps and props, which takes no time.</param>
    public PlaceKit(bool hasFaces) =>
        batches = Array.ConvertAll(Enum.GetValues<Surface>(), surface => new QuadBatch(Finishes.RepeatsOf(surface))
        {
            IsOn = hasFaces, Piece = surface == Surface.Water ? 14f : 0.95f,
        });

    public QuadBatch this[Surface surface] => batches[(int)surface];

    public QuadBatch Brick => this[Surface.Brick];
    public QuadBatch Concrete => this[Surface.Concrete];
    public QuadBatch Painted => this[Surface.Painted];
    public QuadBatch Timber => this[Surface.Timber];
    public QuadBatch Iron => this[Surface.Iron];

    public List<Solid> Solids { get; } = [];
    public List<PlaceLamp> Lamps { get; } = [];
    public List<PlacedProp> Props { get; } = [];
    public List<Board> Boards { get; } = [];

    /// <summary>Light that is seen in the hazy air.</summary>
    public List<Beam> Beams { get; } = [];

    /// <summary>Banks of fog that drift slowly, each with its size.</summary>
    public List<(Vector3 Place, float Size)> Mists { get; } = [];

    /// <summary>Where it rains, and how far across and along.</summary>
    public List<(Vector3 Place, Vector2 Size)> Rains { get; } = [];

    public List<Stain> Stains { get; } = [];

    public List<Blockade> Barriers { get; } = [];

    /// <summary>Fires in barrels and wrecks: the game lets them burn.</summary>
    public List<Vector3> Fires { get; } = [];

    public void Block(Vector3 centre, Vector3 size, float yaw = 0f, SolidKind kind = SolidKind.Wall) =>
        Solids.Add(new Solid(centre, size, Angles.ToRotation(0f, yaw), kind));

    public void Lamp(Vector3 place, Vector3 color, float halo = 1.5f, bool shinesDown = false, bool flickers = false) =>
        Lamps.Add(new PlaceLamp(place, color, halo, shinesDown, flickers));

    /// <summary>What walls and ceilings throw back.</summary>
    public void Glimmer(Vector3 place, Vector3 color) =>
        Lamps.Add(new PlaceLamp(place, color, 0f, ShinesDown: false, Flickers: false) { IsOnlyKept = true });

    /// <summary>Stands a prop on the ground, or wherever it is put, with its solids.</summary>
    public void Add(Prop prop, Vector3 place, float yaw, float tilt = 0f, float roll = 0f)
    {
        Quaternion turn = Angles.ToRotation(tilt, yaw, roll);
        Props.Add(new PlacedProp(prop, place, turn));
        foreach (Solid solid in prop.Solids)
        {
            Solids.Add(solid with { Centre = place + Vector3.Transform(solid.Centre, turn), Turn = turn * solid.Turn });
        }

        foreach (PlaceLamp lamp in prop.Lamps)
        {
            Lamps.Add(lamp with { Place = place + Vector3.Transform(lamp.Place, turn) });
        }
    }

    public void Bleed(float x, float z, float size, float ground = 0f) => Stains.Add(new Stain(new Vector3(x, ground, z), size, IsSoot: false));

    public void Scorch(float x, float z, float size, float ground = 0f) => Stains.Add(new Stain(new Vector3(x, ground, z), size, IsSoot: true));

    /// <summary>Hangs a picture on a wall, or in the air, facing along its yaw.</summary>
    public void Add(Texture picture, Vector3 centre, float yaw, float width, float height, float glow = 0f, float askew = 0f) =>
        Boards.Add(new Board(picture, centre, Angles.ToRotation(0f, yaw, askew), width, height, glow));
}
