namespace SableFen.Engine;

/// <summary>What happens to the finished picture before the interface is drawn over it. All amounts from 0 to 1.</summary>
public sealed class ImageEffects
{
    private static readonly RunSlot<ImageEffects> slot = new(() => new ImageEffects());

    public static ImageEffects Current => slot.Value;

    public float Grey { get; set; }

    public float Blur { get; set; }

    /// <summary>Blurs outwards from the middle: speed, shock, a bullet's flight.</summary>
    public float RadialBlur { get; set; }

    /// <summary>Dark corners beyond those that every picture has.</summary>
    public float Vignette { get; set; }

    /// <summary>Red edges: the player is hurt.</summary>
    public float Hurt { get; set; }

    public void Clear() => (Grey, Blur, RadialBlur, Vignette, Hurt) = (0f, 0f, 0f, 0f, 0f);
}
