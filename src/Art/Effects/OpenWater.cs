using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Effects;

/// <summary>
/// Water beside the dry ground of a place. For physics there is one level floor over both, so whatever lands on that floor asks here
/// whether it has come to water. All splashes of a scene share these particles.
/// </summary>
public sealed class OpenWater : Component
{
    /// <summary>Metres above the water within which the floor over it lies. Decks are higher.</summary>
    private const float FloorWithin = 0.15f;

    private const int DropsOfOne = 22,
        RingsOfOne = 2;

    private static readonly RunSlot<Scene> scene = new(() => new Scene());

    private ParticleSystem drops = null!,
        foam = null!,
        rings = null!,
        clouds = null!;

    public float Level { get; set; }

    /// <summary>Whether there is water at a place, x and z.</summary>
    public Func<Vector2, bool> Covers { get; set; } = _ => false;

    /// <summary>The water where something touches the floor; none on dry ground.</summary>
    public static OpenWater? At(Vector3 floor) =>
        scene.Value.Water.OrNone() is { } water && floor.Y < water.Level + FloorWithin && water.Covers(new Vector2(floor.X, floor.Z)) ? water : null;

    /// <param name="size">1 for a body, a tenth for a bullet.</param>
    public void Splash(Vector3 place, float size)
    {
        Vector3 surface = place with { Y = Level };
        float width = 0.25f + 0.75f * size;
        Emit(drops, surface, width, DropsOfOne);
        Emit(foam, surface, width, 3);
        Emit(rings, surface + 0.01f * Vector3.UnitY, width, RingsOfOne);
    }

    /// <summary>Colour in the water: it spreads, thins out and is gone.</summary>
    public void Cloud(Vector3 place, float size, Color color)
    {
        clouds.Object.Position = place with { Y = Level + 0.01f };
        clouds.StartSize = (size * 0.8f, size * 1.1f);
        clouds.StartColor = color.WithAlpha(0.5f * color.A);
        clouds.Emit(1);
    }

    protected override void Created()
    {
        scene.Value.Water = this;
        drops = ParticlePresets.WaterDrops(Object);
        foam = ParticlePresets.WaterFoam(Object);
        rings = ParticlePresets.WaterRings(Object);
        clouds = ParticlePresets.WaterCloud(Object);
    }

    private static void Emit(ParticleSystem particles, Vector3 place, float size, int number)
    {
        particles.Object.Position = place;
        particles.Object.LocalScale = new Vector3(size);
        particles.Emit(number);
    }

    private sealed class Scene
    {
        public OpenWater? Water;
    }
}
