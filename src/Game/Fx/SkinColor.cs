using System.Globalization;
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>Colours as gun skins write them: red, green, blue and opacity from 0 to 255, joined by colons.</summary>
public static class SkinColor
{
    /// <summary>None when the text is no such colour.</summary>
    public static Color? Read(string colorData)
    {
        string[] parts = colorData.Split(':');
        Span<float> shares = stackalloc float[4];
        if (parts.Length != shares.Length)
        {
            return null;
        }

        for (int i = 0; i < shares.Length; i++)
        {
            if (!float.TryParse(parts[i].Replace(',', '.'), NumberStyles.Float, CultureInfo.InvariantCulture, out float amount))
            {
                return null;
            }

            shares[i] = amount / 255f;
        }

        return new Color(shares[0], shares[1], shares[2], shares[3]);
    }
}
