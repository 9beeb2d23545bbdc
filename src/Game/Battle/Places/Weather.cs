using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Places;

/// <summary>The air of one mission over the place's own: its fog, and the colour of its sky.</summary>
public static class Weather
{
    public const string SkyTag = "Sky", SkyColor = "_Color";

    /// <summary>How much of the place's own air stays.</summary>
    private const float Own = 0.55f;

    /// <summary>The thing whose colour is the sky's.</summary>
    internal static void Stand(SceneObject place) =>
        new SceneObject("Sky", place) { Tag = SkyTag }.Add<MeshDrawer>(sky => sky.Material = new Material(ShaderKind.Plain).With(SkyColor, Color.White));

    /// <summary>Colours as people write them; the air reckons in light.</summary>
    public static void Change(float density, Color fog, Color sky)
    {
        Air air = Air.Current;
        air.FogDensity = density;
        air.FogColor = Light(fog, 1f - Own);
        float brightness = Vector3.Dot(air.SkyLow.Rgb, new Vector3(0.3f, 0.6f, 0.1f));
        Color wanted = Light(sky, 1f);
        float own = Vector3.Dot(wanted.Rgb, new Vector3(0.3f, 0.6f, 0.1f));
        air.SkyLow = Color.Lerp(wanted.Times(brightness / MathF.Max(0.01f, own)), air.SkyLow, Own);
        Find.Tagged(SkyTag)?.Get<MeshDrawer>()?.Material?.Set(SkyColor, sky);
    }

    private static Color Light(Color color, float alpha) =>
        new(MathF.Pow(color.R, 2.2f), MathF.Pow(color.G, 2.2f), MathF.Pow(color.B, 2.2f), alpha);
}
