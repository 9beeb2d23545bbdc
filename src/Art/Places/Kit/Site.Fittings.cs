using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

internal readonly partial record struct Site
{
    /// <summary>Upright bars across an opening, with a rail at each end.</summary>
    public void Grille(float left, float right, float low, float high, float z, float pitch, Vector3 tint)
    {
        int gaps = Math.Max(2, (int)MathF.Round((right - left) / pitch));
        for (int i = 1; i < gaps; i++)
        {
            float x = float.Lerp(left, right, (float)i / gaps);
            Bar(Surface.Painted, new(x, low, z), new(x, high, z), 0.04f, tint);
        }

        Bar(Surface.Painted, new(left, float.Lerp(low, high, 0.3f), z), new(right, float.Lerp(low, high, 0.3f), z), 0.06f, tint);
        Bar(Surface.Painted, new(left, float.Lerp(low, high, 0.8f), z), new(right, float.Lerp(low, high, 0.8f), z), 0.06f, tint);
    }

    /// <summary>Black and yellow warning stripes on an upright face.</summary>
    public void Stripes(float left, float right, float low, float high, float z)
    {
        int count = Math.Max(2, (int)((right - left) / 0.28f));
        for (int i = 0; i < count; i++)
        {
            Vector3 tint = i % 2 == 0 ? new Vector3(0.92f, 0.72f, 0.14f) : new Vector3(0.14f);
            Panel(Surface.Painted, float.Lerp(left, right, (float)i / count), float.Lerp(left, right, (i + 1f) / count), low, high, z, tint);
        }
    }

    /// <summary>A lamp in a wire cage on a wall that looks along +z.</summary>
    public void WallLamp(Vector3 place, Vector3 light)
    {
        Site lamp = Within(place.X, place.Y, place.Z);
        lamp.Box(Surface.Painted, (-0.2f, 0.2f), (-0.14f, 0.14f), (0f, 0.06f), new Vector3(0.25f));
        lamp.Box(Surface.Glow, (-0.14f, 0.14f), (-0.08f, 0.08f), (0f, 0.16f), Vector3.SquareRoot(light / MathF.Max(light.X, MathF.Max(light.Y, light.Z))));
        Kit.AddLight(At(place + Vector3.UnitZ * 0.25f), light * 0.08f, 1.4f);

        // Its light comes from farther out, or the wall around it would burn white.
        Kit.AddBounceLight(At(place + Vector3.UnitZ * 1.7f), light);
    }

    /// <summary>A painted board on a wall that looks along +z.</summary>
    public void Sign(string text, Vector3 centre, float height, SKColor ground) =>
        Kit.Add(Signs.Painted(text, new SKColor(226, 220, 200), ground), At(centre), Yaw, height * Signs.AspectOf(text), height, 0.25f);

    public void Neon(string text, Vector3 centre, float height, SKColor color) =>
        Kit.Add(Signs.Neon(text, color), At(centre), Yaw, height * Signs.AspectOf(text), height, 1.6f);
}
