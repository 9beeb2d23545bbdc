using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Places;

/// <summary>The atmosphere of one mission over the place's own: its fog, and the colour of its sky.</summary>
public static class Weather
{
    public const string SkyTag = "Sky",
        SkyColor = "_Color";

    /// <summary>How much of the place's own atmosphere stays.</summary>
    private const float Own = 0.55f;

    /// <summary>The thing whose colour is the sky's.</summary>
    internal static void Build(SceneObject place) =>
        new SceneObject("Sky", place) { Tag = SkyTag }.Add<MeshRenderer>(sky =>
            sky.Material = new Material(ShaderKind.Unlit).With(SkyColor, Color.White)
        );

    /// <summary>These colours are sRGB; the atmosphere takes linear ones.</summary>
    public static void Change(float density, Color fog, Color sky)
    {
        Atmosphere atmosphere = Atmosphere.Current;
        atmosphere.FogDensity = density;
        atmosphere.FogColor = Light(fog, 1f - Own);
        float brightness = Vector3.Dot(atmosphere.SkyLow.Rgb, new Vector3(0.3f, 0.6f, 0.1f));
        Color wanted = Light(sky, 1f);
        float own = Vector3.Dot(wanted.Rgb, new Vector3(0.3f, 0.6f, 0.1f));
        atmosphere.SkyLow = Color.Lerp(wanted.Times(brightness / MathF.Max(0.01f, own)), atmosphere.SkyLow, Own);
        Find.Tagged(SkyTag)?.Get<MeshRenderer>()?.Material?.Set(SkyColor, sky);
    }

    private static Color Light(Color color, float alpha) =>
        new(MathF.Pow(color.R, 2.2f), MathF.Pow(color.G, 2.2f), MathF.Pow(color.B, 2.2f), alpha);
}
