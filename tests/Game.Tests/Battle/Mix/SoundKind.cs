using SableFen.Game.Fx;

namespace SableFen.Game.Tests.Battle.Mix;

/// <summary>What the player must hear.</summary>
/// <param name="Path">Folder and beginning of its sounds' names. Whose voice it is doesn't matter.</param>
/// <param name="Least">Decibels by which the median stands out of all else.</param>
/// <param name="MostCovered">The share of them of which nothing may be heard.</param>
internal sealed record SoundKind(string Path, double Least, double MostCovered)
{
    public static readonly SoundKind[] All =
    [
        new("Interface/Headshot", 2, 0) { Seconds = 0.1, LeastUnderFire = -1.5 },
        new("Impacts/Flesh", -8, 0.05) { Seconds = 0.1 },
        new("Zombies/Attack", 3, 1) { Within = 5f },
        new("Player/Hurt", -3, 1) { Within = Hearing.Person },
        new("Player/LowHealth", -3, 1) { IsForSmallLoudspeakers = true },
    ];

    /// <summary>When another shot falls while it sounds, where that is another figure.</summary>
    public double? LeastUnderFire { get; init; }

    /// <summary>Of its loudest part.</summary>
    public double Seconds { get; init; } = 0.2;

    /// <summary>Metres to whoever makes it.</summary>
    public float Within { get; init; } = float.PositiveInfinity;

    /// <summary>Those of a laptop have to carry it as well.</summary>
    public bool IsForSmallLoudspeakers { get; init; }

    public static SoundKind? Of(string path) =>
        path.Split('/') is [_, var folder, .., var name]
            ? Array.Find(All, kind => $"{folder}/{name}".StartsWith(kind.Path, StringComparison.Ordinal))
            : null;

    public bool IsOne(HeardSound sound) =>
        Of(sound.Path) == this && sound.Volume >= Hearing.At(Within, Hearing.Person, isSeen: true).Volume;
}
