/*
 * Shows the lantern quarter from a single raised post at its far end, turned back along its
 * length. Only the viewpoint, light and air are set here; the rest comes from the base class.
 */
using System.Numerics;
using SableFen.Art.Surfaces;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>The lantern quarter from the terrace of the Gull Tower, with the last sun coming over the basin.</summary>
public sealed class GullTower : LanternQuarter
{
    public override string Name => "GullTower";

    public override Post[] Posts => [new(0f, Length, 180f) { Height = TerraceHeight, Entries = LongRange }];

    public override Vector3 Moonlight => new(-0.58f, -0.46f, -0.67f);

    /// <summary>
    /// Despite the name it serves as the sun: red 1.45 far outweighs blue 0.58.
    /// </summary>
    public override Color MoonColor => new(1.45f, 0.92f, 0.58f);

    /// <summary>
    /// Measured from Length, so it stays 18 in front of the post.
    /// </summary>
    public override Vector3 ReflectionPosition => new(0f, 1.2f, Length - 18f);

    public override Atmosphere MakeAtmosphere() =>
        new()
        {
            SkyLight = new Color(0.18f, 0.18f, 0.27f),
            GroundLight = new Color(0.11f, 0.075f, 0.065f),
            RimLight = new Color(0.62f, 0.40f, 0.32f),
            SkyLow = new Color(0.19f, 0.115f, 0.125f),
            SkyHigh = new Color(0.030f, 0.030f, 0.080f),
            HorizonGlow = new Color(0.52f, 0.19f, 0.05f),
            Flashlight = new Color(0.95f, 0.92f, 0.84f),
            FogDensity = 0.009f,
            Exposure = 1.1f,
            HasNightSky = true,
            SkyPattern = Patterns.Detail,
            Bloom = 0.55f,
        };
}
