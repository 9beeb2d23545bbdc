namespace SableFen.Engine;

/// <summary>Post-processing applied before the UI is drawn. All amounts from 0 to 1.</summary>
public sealed class ImageEffects
{
    private static readonly RunSlot<ImageEffects> slot = new(() => new ImageEffects());

    public static ImageEffects Current => slot.Value;

    public float Grey { get; set; }

    public float Blur { get; set; }

    /// <summary>Blurs outwards from the middle: speed, shock, a bullet's flight.</summary>
    public float RadialBlur { get; set; }

    /// <summary>Added to the vignette that is always on.</summary>
    public float Vignette { get; set; }

    /// <summary>Red edges: the player is hurt.</summary>
    public float Hurt { get; set; }

    internal bool AreOn => Grey > 0f || Blur > 0f || RadialBlur > 0f || Vignette > 0f || Hurt > 0f;

    public void Clear()
    {
        Grey = 0f;
        Blur = 0f;
        RadialBlur = 0f;
        Vignette = 0f;
        Hurt = 0f;
    }
}
