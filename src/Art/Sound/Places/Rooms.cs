using SableFen.Engine;

namespace SableFen.Art.Sound.Places;

/// <summary>What places sound like when a shot falls in them. Sound comes back from a wall 10 m away after 0.06 s.</summary>
public static class Rooms
{
    /// <summary>Two rows of brick houses under an open sky: clear slaps to and fro, and a thin, bright tail.</summary>
    public static readonly SoundRoom Street = new(
        (0.031f, 0.55f, -0.6f),
        (0.052f, 0.50f, 0.7f),
        (0.083f, 0.36f, -0.8f),
        (0.112f, 0.27f, 0.6f),
        (0.164f, 0.20f, -0.5f),
        (0.217f, 0.13f, 0.8f),
        (0.305f, 0.07f, 0f)
    )
    {
        Level = 0.55f,
        Tail = 0.55f,
        Size = 0.062f,
        LowDecay = 1.1f,
        HighDecay = 0.5f,
    };

    /// <summary>Sheds and waggons stand far apart: single answers, each from somewhere else.</summary>
    public static readonly SoundRoom Yard = new(
        (0.071f, 0.42f, 0.8f),
        (0.128f, 0.36f, -0.7f),
        (0.236f, 0.30f, 0.3f),
        (0.402f, 0.20f, -0.9f),
        (0.640f, 0.10f, 0.6f)
    )
    {
        Level = 0.40f,
        Tail = 0.32f,
        Size = 0.095f,
        LowDecay = 1.5f,
        HighDecay = 0.45f,
        LowCut = 160f,
    };

    /// <summary>Granite on four sides, three storeys high, and only the sky is open.</summary>
    public static readonly SoundRoom Court = new(
        (0.044f, 0.50f, 0.6f),
        (0.058f, 0.48f, -0.6f),
        (0.102f, 0.40f, 0.2f),
        (0.147f, 0.33f, -0.9f),
        (0.205f, 0.25f, 0.9f)
    )
    {
        Level = 0.70f,
        Tail = 0.9f,
        Size = 0.083f,
        LowDecay = 1.9f,
        HighDecay = 0.9f,
    };

    /// <summary>Glass and iron high over stone: everything rings, and for long.</summary>
    public static readonly SoundRoom Hall = new((0.023f, 0.40f, 0.5f), (0.037f, 0.38f, -0.5f), (0.061f, 0.34f, 0.2f), (0.089f, 0.28f, -0.8f))
    {
        Level = 0.50f,
        Tail = 1.3f,
        Size = 0.078f,
        LowDecay = 2.9f,
        HighDecay = 1.1f,
        LowCut = 90f,
    };

    /// <summary>Concrete within arm's reach on all sides: dense and dark.</summary>
    public static readonly SoundRoom Tunnel = new((0.012f, 0.60f, -0.4f), (0.016f, 0.55f, 0.5f), (0.025f, 0.45f, -0.2f), (0.036f, 0.40f, 0.3f))
    {
        Level = 0.30f, // Deep tones ring on here, and shots are full of them: with more, the echo is louder than the gun.
        Tail = 1.5f,
        Size = 0.045f,
        LowDecay = 2.3f,
        HighDecay = 0.35f,
        LowCut = 60f,
    };

    /// <summary>Tiles, beds and a low ceiling: short, hard and bright.</summary>
    public static readonly SoundRoom Ward = new((0.009f, 0.60f, 0.4f), (0.013f, 0.55f, -0.5f), (0.021f, 0.45f, 0.7f), (0.029f, 0.35f, -0.7f))
    {
        Level = 0.75f,
        Tail = 1.2f,
        Size = 0.026f,
        LowDecay = 0.65f,
        HighDecay = 0.50f,
        LowCut = 150f,
    };

    /// <summary>Boards, sails and rope take most of it.</summary>
    public static readonly SoundRoom Loft = new((0.011f, 0.55f, -0.5f), (0.019f, 0.45f, 0.6f), (0.033f, 0.30f, 0f))
    {
        Level = 0.60f,
        Tail = 0.9f,
        Size = 0.030f,
        LowDecay = 0.55f,
        HighDecay = 0.18f,
    };

    /// <summary>Reeds and mud answer no more than once. Long after a shot, the far shore does.</summary>
    public static readonly SoundRoom Fen = new(
        (0.098f, 0.70f, 0.5f),
        (0.139f, 0.55f, -0.6f),
        (0.340f, 0.24f, -0.8f),
        (0.465f, 0.30f, 0.6f),
        (0.520f, 0.22f, 0.9f),
        (0.690f, 0.20f, -0.3f)
    )
    {
        Level = 0.36f,
        Tail = 0.22f,
        Size = 0.17f,
        LowDecay = 2.2f,
        HighDecay = 0.3f,
        LowCut = 220f,
    };
}
