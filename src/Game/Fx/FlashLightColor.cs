using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>Colours the light of the muzzle.</summary>
public sealed class FlashLightColor : Component
{
    public Lamp FlashLight = null!;
    public Color[] FlashColor = [];

    public void SetColor(byte indexColor) => FlashLight.Color = FlashColor[indexColor];

    /// <summary>The colour of a gun skin, or the preset one.</summary>
    public void SetColor(string colorData, byte indexColor) => FlashLight.Color = SkinColor.Read(colorData) ?? FlashColor[indexColor];
}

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

        foreach (particleColor entry in ParticlesColor)
        {
            entry.SplashParticle.StartColor = color;
        }
    }

    public sealed record particleColor(ParticleSystem SplashParticle, Color[] Color1);
}
