/*
 * Assembles a town house around one wall frame that starts at its left front corner. Build derives
 * from it the front, both sides, the roof and a single collider. One Random made from Seed passes
 * through the front, the left side, the right side and then the dormers, so an extra draw in an
 * early part changes what the later ones look like. Sides with windows are built by HouseFront
 * too, and its HeightOf sets the level the roofs rest on.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

public enum Roof
{
    Flat,

    /// <summary>Slates slope down to the street, with dormers.</summary>
    Eaves,

    /// <summary>The front rises in steps to the ridge, as merchants built.</summary>
    Steps,
}

/// <summary>A whole house: a front towards the street, bare or windowed sides, a roof.</summary>
/// <param name="Front">The middle of its front on the ground, x and z.</param>
/// <param name="Facing">Degrees; where the front looks.</param>
/// <param name="Seed">Decides doors, shutters and lit windows.</param>
public sealed record House(Vector2 Front, float Facing, float Width, int Floors, int Seed)
{
    private static readonly Vector3[] tints =
    [
        new(0.84f, 0.72f, 0.67f),
        new(0.78f, 0.80f, 0.82f),
        new(0.86f, 0.76f, 0.60f),
        new(0.66f, 0.77f, 0.76f),
        new(0.80f, 0.62f, 0.55f),
        new(0.72f, 0.70f, 0.66f),
    ];

    public float Depth { get; init; } = 9f;

    public Surface Surface { get; init; } = Surface.Brick;

    public Roof Roof { get; init; } = Roof.Eaves;

    public float Ground { get; init; } = 0.14f;

    /// <summary>The sides, as one sees them from the street, have windows too.</summary>
    public bool HasLeftFront { get; init; }
    public bool HasRightFront { get; init; }

    /// <summary>
    /// Seed 8 gives 8 % 6 = 2, the third tint. Seed must be zero or more, even if a caller sets
    /// Tint, because this initializer runs first and a negative remainder is no valid index.
    /// </summary>
    public Vector3 Tint { get; init; } = tints[Seed % tints.Length];

    /// <summary>Of its front as one stands before it.</summary>
    public Wall Wall => new(new Vector3(Front.X, Ground, Front.Y) - Right * (Width / 2f), Right);

    private Vector3 Right => Vector3.Transform(-Vector3.UnitX, Angles.ToRotation(0f, Facing));

    /// <summary>
    /// Counted from Ground and including the cornice: three Floors above the ground floor give 3.5
    /// + 9 + 0.34 = 12.84.
    /// </summary>
    private float Top => HouseFront.HeightOf(Floors);

    public void Build(PlaceKit kit)
    {
        var random = new Random(Seed);
        Wall wall = Wall;
        new HouseFront(kit, wall, Width, Floors, Surface, Tint, random).Build();
        // The left side starts at the back corner and runs towards the street, the right one
        // starts at the street and runs back. Seen from outside, both then go from left to right,
        // as the front does.
        AddSide(kit, new Wall(wall.At(0f, 0f, -Depth), wall.Out), HasLeftFront, random);
        AddSide(kit, new Wall(wall.At(Width, 0f), -wall.Out), HasRightFront, random);
        switch (Roof)
        {
            case Roof.Eaves:
                AddEaves(kit, random);
                break;
            case Roof.Steps:
                AddSteps(kit);
                break;
            default:
                kit.Concrete.AddFace(wall.At(0f, Top), Right * Width, -wall.Out * Depth, new Vector3(0.4f));
                break;
        }

        // Covers the walls from Ground up to Top; the roof is left out.
        kit.AddCollider(wall.At(Width / 2f, Top / 2f, -Depth / 2f), new Vector3(Width, Top, Depth), Facing);
    }

    private void AddSide(PlaceKit kit, Wall side, bool hasWindows, Random random)
    {
        if (hasWindows)
        {
            new HouseFront(kit, side, Depth, Floors, Surface, Tint, random).Build();
        }
        else
        {
            // A bare side draws nothing from random, while a windowed one does, so switching its
            // windows on also alters the parts built after it.
            kit[Surface].AddFace(side.Origin, side.Right * Depth, Vector3.UnitY * Top, Tint * 0.85f);
        }
    }

    private void AddEaves(PlaceKit kit, Random random)
    {
        Wall wall = Wall;
        float rise = Depth * 0.42f;
        // Runs from 0.35 before the wall to the ridge over the middle of the house. At a Depth of
        // 9 it goes back 4.85 and up 3.78.
        Vector3 slope = -wall.Out * (Depth / 2f + 0.35f) + Vector3.UnitY * rise,
            tint = new(0.62f, 0.64f, 0.70f);
        kit[Surface.Slate].AddFace(wall.At(-0.1f, Top - 0.05f, 0.35f), Right * (Width + 0.2f), slope, tint);
        // The rear slope is the front one turned half round: it starts at the other end and both
        // directions flip, which keeps its outer face outwards.
        kit[Surface.Slate]
            .AddFace(wall.At(Width + 0.1f, Top - 0.05f, -Depth - 0.35f), Right * (-Width - 0.2f), slope with { X = -slope.X, Z = -slope.Z }, tint);
        kit[Surface].AddTriangle(wall.At(0f, Top, -Depth), wall.At(0f, Top), wall.At(0f, Top + rise - 0.1f, -Depth / 2f), Tint * 0.85f);
        kit[Surface].AddTriangle(wall.At(Width, Top), wall.At(Width, Top, -Depth), wall.At(Width, Top + rise - 0.1f, -Depth / 2f), Tint * 0.85f);
        // A Width of 8 gives 2.5, so dormers stand at 2.3 and 5.5; up to 3.2 there are none.
        for (int i = 1; i < Width / 3.2f; i++)
        {
            AddDormer(kit, wall, i * 3.2f - 0.9f, random.Next(4) == 0);
        }
    }

    private void AddDormer(PlaceKit kit, Wall wall, float along, bool isLit)
    {
        // The box starts 0.4 above Top and is partly sunk in the slates, which hide its foot and
        // its back end.
        Vector3 middle = wall.At(along, Top + 1.15f, -1.55f);
        kit[Surface].AddBox(middle, new Vector3(1.25f, 1.5f, 1.9f), Tint * 0.9f, wall.Facing);
        kit[Surface.Slate].AddBox(middle + Vector3.UnitY * 0.82f + wall.Out * 0.1f, new Vector3(1.55f, 0.14f, 2.1f), new Vector3(0.6f), wall.Facing);
        new Site(kit, middle + wall.Out * 0.95f, Facing).Window((-0.4f, 0.4f), (-0.47f, 0.47f), 0f, isLit ? new(0.95f, 0.62f, 0.30f) : null, new(0.6f));
    }

    private void AddSteps(PlaceKit kit)
    {
        Wall wall = Wall;
        const float step = 0.75f;
        // A Width of 7 gives 4 steps with treads of 3.5 / 4.4 = 0.80. The extra 0.4 leaves 0.3 of
        // a tread bare at each edge and makes the top block 2.2 treads wide.
        int steps = (int)(Width / 2f / 0.72f);
        float tread = Width / 2f / (steps + 0.4f);
        for (int i = 0; i < steps; i++)
        {
            float left = tread * (i + 0.3f),
                width = Width - left * 2f,
                low = Top + i * step;
            kit[Surface].AddBox(wall.At(Width / 2f, low + step / 2f, -0.2f), new Vector3(width, step, 0.4f), Tint, wall.Facing);
            foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
            {
                kit.Concrete.AddBox(
                    wall.At(Width / 2f + side * (width - tread) / 2f, low + step, -0.2f),
                    new Vector3(tread + 0.1f, 0.12f, 0.5f),
                    new Vector3(0.62f),
                    wall.Facing
                );
            }
        }

        // Keeps the ridge 0.6 below the top of the stepped front, which therefore hides the roof
        // from the street.
        float rise = steps * step - 0.5f;
        kit[Surface.Glass].AddBox(wall.At(Width / 2f, Top + rise * 0.42f, -0.03f), new Vector3(0.7f, 1f, 0.1f), new Vector3(0.2f, 0.25f, 0.31f), wall.Facing);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // The ridge runs away from the street.
            Vector3 foot = wall.At(side < 0f ? 0f : Width, Top - 0.1f, side < 0f ? -Depth : -0.3f);
            // The slates end 0.3 behind the front plane, inside the 0.4 thickness of the steps.
            // Direction and slope both flip with side, so each half faces outwards.
            Vector3 along = wall.Out * (side < 0f ? Depth - 0.3f : 0.3f - Depth),
                slope = Right * (-side * Width / 2f) + Vector3.UnitY * rise;
            kit[Surface.Slate].AddFace(foot, along, slope, new Vector3(0.58f, 0.60f, 0.66f));
        }
    }
}
