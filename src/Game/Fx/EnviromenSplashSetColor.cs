/*
 * Sets the start colour of the listed splash particles, from a colour text or, when that cannot be
 * read, from each entry's presets by index.
 */
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>Colours the light that a shot throws into the scene.</summary>
public sealed class EnviromenSplashSetColor : Component
{
    public List<particleColor> ParticlesColor = [];

    /// <summary>Those with fewer colours keep theirs.</summary>
    public void SetColor(byte colorIndex)
    {
        foreach (particleColor entry in ParticlesColor)
        {
            if (colorIndex < entry.Color1.Length)
            {
                entry.SplashParticle.StartColor = entry.Color1[colorIndex];
            }
        }
    }

    public void SetColor(string colorData, byte colorIndex)
    {
        if (SkinColor.Read(colorData) is not { } color)
        {
            SetColor(colorIndex);
            return;
        }

        // A colour from the text goes to each entry, even one with too few presets for the index.
        foreach (particleColor entry in ParticlesColor)
        {
            entry.SplashParticle.StartColor = color;
        }
    }

    public sealed record particleColor(ParticleSystem SplashParticle, Color[] Color1);
}
