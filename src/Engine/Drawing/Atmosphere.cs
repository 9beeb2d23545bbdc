using System.Numerics;

namespace SableFen.Engine;

/// <summary>Sky, fog and ambient light. Colours are linear and may exceed 1.</summary>
public sealed record Atmosphere
{
    private static readonly RunSlot<Atmosphere> slot = new(() => new Atmosphere());

    /// <summary>The current scene's atmosphere. Each scene sets its own.</summary>
    public static Atmosphere Current
    {
        get => slot.Value;
        set => slot.Value = value;
    }

    public Color SkyLight { get; set; } = new(0.62f, 0.65f, 0.70f);

    public Color GroundLight { get; set; } = new(0.27f, 0.26f, 0.25f);

    /// <summary>Where it is set, skinned figures get this from all sides in place of the sky's and the ground's light.</summary>
    public Color? FlatAmbient { get; set; }

    /// <summary>The sun or moon that static scenery and the sky keep, as a lightmap would, while no main light is on.</summary>
    public (Vector3 Forward, Color Color)? BakedLight { get; set; }

    /// <summary>Outlines things against the sky.</summary>
    public Color RimLight { get; set; } = new(0.16f, 0.17f, 0.18f);

    /// <summary>Falls from the eye on skinned figures alone, in full from eight metres on: it keeps targets readable in the dark.</summary>
    public Color FillLight { get; set; } = new(0.90f, 0.86f, 0.78f);

    public Color SkyLow { get; set; } = new(0.42f, 0.43f, 0.44f);

    public Color SkyHigh { get; set; } = new(0.30f, 0.32f, 0.35f);

    /// <summary>The shimmer at the horizon, where the light comes from.</summary>
    public Color HorizonGlow { get; set; } = Color.Black;

    /// <summary>The player's shoulder-mounted spotlight.</summary>
    public Color Flashlight { get; set; } = Color.Black;

    public float FogDensity { get; set; }

    /// <summary>Fog takes the colour of the sky behind it, and this much of a colour of its own (its opacity).</summary>
    public Color FogColor { get; set; } = Color.Clear;

    public float Exposure { get; set; } = 1f;

    /// <summary>How much very bright spots bleed into their surroundings.</summary>
    public float Bloom { get; set; }

    /// <summary>Moon, clouds and the outline of a town, or an empty sky.</summary>
    public bool HasNightSky { get; set; }

    /// <summary>
    /// Reflection probe for wet ground and glass: a panorama of the upper hemisphere, zenith at the top. RGB is
    /// square-root encoded; alpha is the sky mask.
    /// </summary>
    public Texture? ReflectionMap { get; set; }

    /// <summary>Where the probe was captured; its radius is used for parallax correction.</summary>
    public Vector3 ReflectionOrigin { get; set; }
    public float ReflectionRadius { get; set; } = 12f;

    /// <summary>How much of moon, clouds and town the fog hides, from 0 to 1; less of it straight up.</summary>
    public float Haze { get; set; }

    /// <summary>Scales the height of the town on the horizon: near 0 it lies far away across water.</summary>
    public float Skyline { get; set; } = 1f;

    /// <summary>What the clouds of the night sky are made from; its blue channel counts.</summary>
    public Texture? SkyPattern { get; set; }

    /// <summary>The share of its triangles that a thing needs at a distance: fewer where fog hides more than half of it.</summary>
    internal float DetailAt(float distance) => MathF.Min(1f, 2f * MathF.Exp(-MathF.Pow(distance * FogDensity, 1.6f)));
}
