/*
 * Supplies the settings that turn the shared lantern quarter into a scene before sunrise, seen
 * from one long-range post: the post itself, the moon's direction and colour, the reflection point
 * and the atmosphere. It builds no geometry here; whatever it does not override comes from
 * LanternQuarter.
 */
using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>The lantern quarter from the foot of the lighthouse, in the grey before sunrise.</summary>
public sealed class LighthouseGallery : LanternQuarter
{
    public override string Name => "LighthouseGallery";

    public override Post[] Posts => [new(0f, 0f, 0f) { Height = TerraceHeight, Entries = LongRange }];

    /// <summary>
    /// The squares of the components sum to about 0.99, so this direction is already close to unit
    /// length.
    /// </summary>
    public override Vector3 Moonlight => new(-0.34f, -0.62f, 0.70f);

    public override Color MoonColor => new(0.86f, 0.98f, 1.22f);

    public override Vector3 ReflectionPosition => new(0f, 1.2f, 18f);

    public override Atmosphere MakeAtmosphere() =>
        new()
        {
            SkyLight = new Color(0.19f, 0.23f, 0.31f),
            GroundLight = new Color(0.10f, 0.08f, 0.08f),
            RimLight = new Color(0.46f, 0.46f, 0.60f),
            SkyLow = new Color(0.17f, 0.17f, 0.23f),
            SkyHigh = new Color(0.030f, 0.055f, 0.115f),
            HorizonGlow = new Color(0.40f, 0.18f, 0.12f),
            Flashlight = new Color(0.95f, 0.92f, 0.84f),
            FogDensity = 0.009f,
            Exposure = 1.15f,
            HasNightSky = true,
            SkyPattern = Patterns.Detail,
            Bloom = 0.55f,
        };
}
