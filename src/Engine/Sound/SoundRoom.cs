namespace SableFen.Engine;

/// <summary>How a place answers to what sounds in it. <see cref="RoomReverb"/> makes a reverberation of it.</summary>
/// <param name="Echoes">The first walls: seconds until each answers, its level, and its side from -1, left, to 1.</param>
public sealed record SoundRoom(params (float Seconds, float Level, float Side)[] Echoes)
{
    /// <summary>As much comes back of a sound, as a share of its own energy. Open ground gives little.</summary>
    public float Level { get; init; } = 1f;

    /// <summary>The tail's share against the echoes'.</summary>
    public float Tail { get; init; } = 1f;

    /// <summary>Seconds from one wall to the next: the mean of the tail's ways.</summary>
    public float Size { get; init; } = 0.03f;

    /// <summary>Seconds in which the tail loses 60 dB.</summary>
    public float LowDecay { get; init; } = 1f;

    /// <summary>The same for the highest tones, which air and soft walls take first.</summary>
    public float HighDecay { get; init; } = 0.4f;

    /// <summary>In hertz. Deeper tones leave an open place and fill a closed one.</summary>
    public float LowCut { get; init; } = 120f;
}
