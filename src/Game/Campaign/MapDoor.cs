using SableFen.Game.Tutorial;

namespace SableFen.Game.Campaign;

/// <summary>Where on the map a door stands. Each zone has one look and one direction in which it grows.</summary>
internal enum MapZone
{
    /// <summary>Lower left, for what is visited every day. Five fit a narrow window; more get narrower.</summary>
    Menu,

    /// <summary>Upper left, in rows of three: small, for what is seldom needed.</summary>
    Tools,

    /// <summary>Down the right edge, for what runs out. The first three that apply are shown.</summary>
    Deals,

    /// <summary>Above the battle button: seasons and events. They share its width.</summary>
    Live,

    /// <summary>The region screen's: down the edge of the mission panel, five in a column.</summary>
    Side,
}

/// <summary>A button of the world map, named "Btn" + <paramref name="Name"/>.</summary>
/// <param name="Caption">In English.</param>
/// <param name="Symbol">One of <see cref="Art.Interface.Symbols"/>.</param>
/// <param name="Enter">Called only while <see cref="ControlMap2D.MayClick"/>.</param>
/// <param name="Badge">What waits behind it; empty for nothing. See <see cref="MapBadges"/>.</param>
/// <param name="When">Whether it is shown. Asked every second.</param>
/// <param name="Note">Stands below the caption; in <see cref="MapZone.Live"/> it takes its place. A countdown. Asked every second.</param>
internal sealed record MapDoor(
    MapZone Zone,
    string Name,
    string Caption,
    string Symbol,
    Action Enter,
    Func<string>? Badge = null,
    Func<bool>? When = null,
    Func<string>? Note = null
)
{
    /// <summary>The tutorial's bit that shows it. Most doors come after the first story.</summary>
    public UnlockManager.UNLOCKINDEX Unlock { get; init; } = UnlockManager.UNLOCKINDEX.BIGMAP_STORE;

    /// <summary>A sprite that takes the symbol's place, or none. Asked every second.</summary>
    public Func<string?>? Picture { get; init; }
}
