namespace SableFen.Art.Sound.Music;

/// <summary>Eight bars of the battle, for everybody who plays in it.</summary>
public sealed record BattleSection
{
    // The pulse.
    public required string Heart { get; init; }
    public required string Bass { get; init; }
    public required string Clock { get; init; }

    // The drums.
    public required string GreatDrum { get; init; }
    public required string FrameDrum { get; init; }
    public required string Rattle { get; init; }

    // The strings.
    public required string Cellos { get; init; }
    public required string Violins { get; init; }
    public required string HighViolas { get; init; }
    public required string LowViolas { get; init; }

    // The brass.
    public required string Brass { get; init; }
    public required string Iron { get; init; }
}
