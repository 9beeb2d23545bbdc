using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>Solid things that fly off, and marks that stay.</summary>
public static partial class ParticlePresets
{
    private static readonly Vector3 chunky = new(1f, 0.72f, 0.86f),
        splintered = new(0.24f, 1.7f, 0.16f),
        flat = new(1.1f, 0.2f, 0.9f);

    /// <summary>Seconds, few enough for a float to tell which of two holes is older.</summary>
    public const float LongerThanABattle = 100_000f;

    /// <summary>Small lumps of stone or earth.</summary>
    public static ParticleSystem Chips(SceneObject parent, Color color, float size = 1f) => Pieces(parent, "Chips", ParticleAtlas.StoneGrain, 1, size, chips =>
        {
            chips.Lump = chunky;
            chips.StartSize = (0.015f, 0.055f * size);
            chips.StartColor = color;
            chips.OtherStartColor = color.Times(0.65f);
        });

    public static ParticleSystem Splinters(SceneObject parent, Color color, float size = 1f)
    {
        ParticleSystem splinters = Chips(parent, color, size);
        BreakAs(splinters, Matter.Wood);
        return splinters;
    }

    /// <summary>Wood splinters and tiles fly in shards; all else breaks into lumps.</summary>
    internal static void BreakAs(ParticleSystem lumps, Matter matter)
    {
        lumps.Cell = matter == Matter.Wood ? ParticleAtlas.WoodGrain : ParticleAtlas.StoneGrain;
        lumps.Lump = matter switch
        {
            Matter.Wood => splintered,
            Matter.Tile or Matter.Glass => flat,
            _ => chunky,
        };
    }

    /// <summary>What a blast tears out of the ground: it flies, bounces and lies there for a moment.</summary>
    public static ParticleSystem Debris(SceneObject parent, float size = 1f) => Pieces(parent, "Debris", ParticleAtlas.StoneGrain, 1, size, debris =>
        {
            debris.Lump = chunky;
            debris.StartLife = (1.2f, 2.8f);
            debris.StartSpeed = (3f * size, 8.5f * size);
            debris.StartSize = (0.025f, 0.085f * size);
            debris.Cone = 70f;
            debris.Drag = 0.6f;
        });

    public static ParticleSystem Glass(SceneObject parent, float size = 1f) =>
        Pieces(parent, "Glass", ParticleAtlas.Glass, ParticleAtlas.PieceKinds, size, _ => { });

    public static ParticleSystem Ice(SceneObject parent, float size = 1f) => Pieces(parent, "Ice", ParticleAtlas.Ice, ParticleAtlas.PieceKinds, size, ice =>
        {
            ice.StartSpeed = (1.5f, 7f * size);
            ice.StartSize = (0.05f, 0.22f * size);
            ice.Cone = 100f;
        });

    public static ParticleSystem Snow(SceneObject parent, float size = 1f) => Add(parent, "Snow", ParticleAtlas.Snow, 1, snow =>
        {
            snow.IsLit = true;
            snow.Colors = drift;
            snow.StartLife = (0.5f, 1.1f);
            snow.StartSpeed = (1f, 5f * size);
            snow.StartSize = (0.06f, 0.26f * size);
            snow.Cone = 120f;
            snow.Acceleration = gravity * 0.6f;
            snow.Drag = 2.2f;
            snow.Spin = (-160f, 160f);
        });

    /// <summary>Coloured scraps that flutter down.</summary>
    public static ParticleSystem Scraps(SceneObject parent, Color color, Color other) => Add(parent, "Scraps", ParticleAtlas.Paper, 1, paper =>
        {
            paper.Colors = solid;
            paper.StartColor = color;
            paper.OtherStartColor = other;
            paper.StartLife = (0.9f, 2.2f);
            paper.StartSpeed = (2f, 8f);
            paper.StartSize = (0.05f, 0.11f);
            paper.Cone = 70f;
            paper.Acceleration = gravity * 0.35f;
            paper.Drag = 2.6f;
            paper.Spin = (-420f, 420f);
        });

    /// <summary>A hole that stays in what was hit, until there are too many.</summary>
    public static ParticleSystem Hole(SceneObject parent, int cell, float size, int kinds = 1) => Add(parent, "Hole", cell, kinds, hole =>
        {
            hole.IsDecal = true;
            hole.IsOnSolids = true;
            hole.DrawOrder = -5;
            hole.MaxCount = 60;
            hole.Spacing = 0.3f;
            hole.StartSpeed = 0f;
            hole.StartLife = LongerThanABattle;
            hole.StartSize = (size * 0.8f, size * 1.2f);
            hole.Colors = solid;
            hole.Object.LocalPosition = new Vector3(0f, 0f, 0.008f);
        });

    /// <summary>In brick and plaster. It stays upright: its picture has the shade of its upper edge.</summary>
    public static ParticleSystem StoneHole(SceneObject parent, float size)
    {
        ParticleSystem hole = Hole(parent, ParticleAtlas.StoneHole, size, ParticleAtlas.HoleKinds);
        hole.StartRotation = (-20f, 20f);
        hole.StartColor = new Color(0.90f, 0.92f, 0.93f); // Clean, and less red than old brick.
        hole.StartSize = (size * 0.95f, size * 1.2f); // Smaller ones are lost in the joints across a street.
        return hole;
    }

    /// <summary>
    /// One pool on the ground, and what it mirrors. They stay until their object goes; whoever made them changes their size and colours.
    /// </summary>
    /// <param name="pick">Chooses its outline and how it is turned.</param>
    public static ParticleSystem WetPool(SceneObject parent, Vector3 normal, int pick)
    {
        ParticleSystem pool = Add(parent, "Pool", ParticleAtlas.Pool, ParticleAtlas.PoolKinds, static pool =>
        {
            pool.IsLit = true;
            pool.DrawOrder = -8;
            pool.Relief = Decals.GroundRelief;
        });
        foreach (int cell in (ReadOnlySpan<int>)[ParticleAtlas.Pool + pick % ParticleAtlas.PoolKinds, ParticleAtlas.Sheen])
        {
            pool.Emit(
                new Particle
                {
                    Position = parent.Position + normal * 0.008f,
                    Facing = normal,
                    Life = float.MaxValue,
                    Cell = cell - ParticleAtlas.Pool,
                    Rotation = pick * 67f % 360f,
                }
            );
        }

        return pool;
    }

    private static ParticleSystem Pieces(SceneObject parent, string name, int cell, int kinds, float size, Action<ParticleSystem> look) =>
        Add(parent, name, cell, kinds, pieces =>
        {
            pieces.ShrinkAway();
            pieces.ShrinksNearEye = true;
            pieces.StartLife = (0.5f, 1.2f);
            pieces.StartSpeed = (1.5f, 5.5f * size);
            pieces.StartSize = (0.025f, 0.085f * size);
            pieces.Cone = 62f;
            pieces.Acceleration = gravity;
            pieces.Spin = (-700f, 700f);
            look(pieces);
        });
}
