namespace SableFen.Engine;

/// <summary>What a run of the game is given from outside.</summary>
public sealed record RunSettings
{
    /// <summary>No window, sound or pointer: the same game, stepped by its caller.</summary>
    public bool Headless { get; init; } = true;

    /// <summary>The same seed and steps give the same battle.</summary>
    public int Seed { get; init; } = 1;

    /// <summary>Where the player's files lie; none keeps them in memory.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Tables, texts and settings; by default the folder "content" beside the program.</summary>
    public string ContentFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The date that a headless run begins at; the window uses the device's own.</summary>
    public DateTime StartDate { get; init; } = new(2026, 5, 4, 12, 0, 0, DateTimeKind.Local);

    /// <summary>A clock that shows an earlier date is wrong. By default nobody knows it.</summary>
    public DateTime ReleaseDate { get; init; }

    /// <summary>How far a headless run's clock is ahead of UTC; the window uses the device's own zone.</summary>
    public TimeSpan Zone { get; init; } = TimeSpan.FromHours(7);
}
