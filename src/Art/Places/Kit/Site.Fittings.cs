using System.Numerics;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Places;

internal readonly partial record struct Site
{
    /// <summary>What is left at the foot of a lit window of the light at its head: lamps hang high, and their rooms are brown.</summary>
    public static readonly Vector3 LowLight = new(0.74f, 0.60f, 0.46f);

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

    /// <summary>A window on a wall that looks along +z: panes in a wooden frame, as deep as the jambs around it stand out of the wall.</summary>
    /// <param name="light">Of a lamp high up in its room; none for a dark one.</param>
    /// <param name="jambs">None where the frame alone holds the panes.</param>
    public void Window((float From, float To) x, (float From, float To) y, float z, Vector3? light, Vector3 wood, Vector3? jambs = null)
    {
        const float Frame = 0.06f,
            Bar = 0.035f,
            Jamb = 0.1f,
            Widest = 0.7f; // of a pane
        (float width, float height) = (x.To - x.From, y.To - y.From);
        Vector3 corner = At(x.To, y.From, z + 0.01f),
            across = At(x.From, y.From, z + 0.01f) - corner;
        if (light is { } lit)
        {
            Kit[Surface.LitGlass].AddFace(corner, across, Vector3.UnitY * height, lit * LowLight, highTint: lit);
        }
        else
        {
            Kit[Surface.Glass].AddFace(corner, across, Vector3.UnitY * height, new Vector3(0.2f, 0.25f, 0.31f));
        }

        PlaceKit kit = Kit;
        Site wall = this;
        Quaternion facing = Angles.ToRotation(0f, Yaw + 180f);
        void Trim(Surface surface, float left, float right, float low, float high, float deep, Vector3 tint, TrimSides sides) =>
            kit[surface]
                .AddTrim(wall.At((left + right) / 2f, (low + high) / 2f, z + deep / 2f), new(right - left, high - low, deep), tint, facing, 0.8f, sides);

        int panes = Math.Max(2, (int)MathF.Ceiling(width / Widest));
        for (int i = 0; i <= panes; i++)
        {
            float half = (i % panes == 0 ? Frame : Bar) / 2f,
                middle = float.Lerp(x.From + Frame / 2f, x.To - Frame / 2f, (float)i / panes);
            Trim(Surface.Painted, middle - half, middle + half, y.From, y.To, 0.06f, wood, TrimSides.Left | TrimSides.Right);
        }

        float rail = y.From + height * 0.62f;
        Trim(Surface.Painted, x.From, x.To, y.From, y.From + Frame, 0.06f, wood, TrimSides.None);
        Trim(Surface.Painted, x.From, x.To, rail, rail + Bar, 0.06f, wood, TrimSides.Under);
        Trim(Surface.Painted, x.From, x.To, y.To - Frame, y.To, 0.06f, wood, TrimSides.Under);
        if (jambs is { } stone)
        {
            Trim(Surface.Concrete, x.From - Jamb, x.From, y.From, y.To, 0.13f, stone, TrimSides.Left | TrimSides.Right);
            Trim(Surface.Concrete, x.To, x.To + Jamb, y.From, y.To, 0.13f, stone, TrimSides.Left | TrimSides.Right);
            Trim(Surface.Concrete, x.From - Jamb, x.To + Jamb, y.To, y.To + 0.14f, 0.15f, stone, TrimSides.AllButOver);
            Trim(Surface.Concrete, x.From - Jamb - 0.03f, x.To + Jamb + 0.03f, y.From - 0.1f, y.From, 0.2f, stone, TrimSides.All);
        }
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
