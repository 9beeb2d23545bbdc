using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;

namespace SableFen.Engine;

/// <summary>Red, green, blue and opacity from 0 to 1. The colours of lights may exceed 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1f)
{
    public static readonly Color White = new(1f, 1f, 1f);
    public static readonly Color Black = new(0f, 0f, 0f);
    public static readonly Color Clear = new(0f, 0f, 0f, 0f);
    public static readonly Color Red = new(1f, 0f, 0f);

    public Vector3 Rgb => new(R, G, B);

    public static Color Of(Vector3 rgb, float alpha = 1f) => new(rgb.X, rgb.Y, rgb.Z, alpha);

    public static Color FromBytes(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>"FF8800", "#FF8800" or with opacity "FF8800CC". Anything else gives the fallback.</summary>
    public static Color FromHex(ReadOnlySpan<char> text, Color fallback = default)
    {
        text = text.Trim().TrimStart('#');
        if (
            text.Length is not (6 or 8)
            || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value)
        )
        {
            return fallback;
        }

        value = text.Length == 6 ? (value << 8) | 0xff : value;
        return FromBytes((int)(value >> 24), (int)((value >> 16) & 255), (int)((value >> 8) & 255), (int)(value & 255));
    }

    public static Color Lerp(Color from, Color to, float t) =>
        new(
            from.R + (to.R - from.R) * t,
            from.G + (to.G - from.G) * t,
            from.B + (to.B - from.B) * t,
            from.A + (to.A - from.A) * t
        );

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static implicit operator Color(SkiaSharp.SKColor color) => FromBytes(color.Red, color.Green, color.Blue, color.Alpha);

    /// <summary>For art that is drawn by code.</summary>
    public SkiaSharp.SKColor ToSkia()
    {
        Byte4 bytes = this;
        return new SkiaSharp.SKColor(bytes.X, bytes.Y, bytes.Z, bytes.W);
    }

    /// <summary>The same colour with another opacity.</summary>
    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Brighter or darker, as opaque as before.</summary>
    public Color Times(float strength) => new(R * strength, G * strength, B * strength, A);
}

/// <summary>A four-byte vertex attribute: colour, paint, bone indices or weights.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct Byte4(byte X, byte Y, byte Z, byte W)
{
    public static implicit operator Byte4(Color color) => Of(color.R, color.G, color.B, color.A);

    /// <summary>Components are clamped to 0 to 1.</summary>
    public static Byte4 Of(float x, float y, float z, float w) => new(Byte(x), Byte(y), Byte(z), Byte(w));

    private static byte Byte(float amount) => (byte)(Math.Clamp(amount, 0f, 1f) * 255f + 0.5f);
}
