namespace SableFen.Engine;

/// <summary>What changes the scene's picture before the UI is drawn. All amounts from 0 to 1.</summary>
public sealed class ImageEffects
{
    private static readonly RunSlot<ImageEffects> slot = new(() => new ImageEffects());

    public static ImageEffects Current => slot.Value;

    public float Grey { get; set; }

    /// <summary>Darkens the upper and lower end, so that numbers can be read there. The UI would have to blend a third of the window for it.</summary>
    public float DarkEnds { get; set; }

    /// <summary>Blurs outwards from the middle: speed, shock, a bullet's flight.</summary>
    public float RadialBlur { get; set; }
}
