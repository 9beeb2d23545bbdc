/*
 * Lists the interface sounds as recipes, each tying an output name and mix numbers to a maker in
 * Tones.
 */
namespace SableFen.Art.Sound.Interface;

/// <summary>Buttons, counters, rewards and badges.</summary>
public static class InterfaceSounds
{
    /// <summary>
    /// The position is the grade given to Tones.Streak, so order matters. Its ladder of 11 notes
    /// reaches grade 8; a tenth name would run past it.
    /// </summary>
    private static readonly string[] Streaks = ["MultiKill", "MegaKill", "KillingSpree", "Unstoppable", "Rampage", "Dominating", "Massacre", "Godlike"];

    /// <summary>
    /// Must stay below Streaks: static fields are set in textual order, and Select would throw on
    /// null. Streaks rise from -31 to -27.5.
    /// </summary>
    public static readonly Recipe[] Recipes =
    [
        new("Sound/Interface/Click", -31, 1, Tones.Click),
        new("Sound/Interface/Confirm", -28, 1, Tones.Confirm),
        new("Sound/Interface/Refuse", -28, 1, Tones.Refuse),
        new("Sound/Interface/CountTick", -32, 1, Tones.CountTick),
        new("Sound/Interface/ReelTick", -31, 3, Tones.ReelTick),
        new("Sound/Interface/Reward", -27, 1, Tones.Reward),
        new("Sound/Interface/Gift", -27, 1, Tones.Gift),
        new("Sound/Interface/Treasure", -25, 1, Tones.Treasure),
        new("Sound/Interface/LevelUp", -26, 1, Tones.LevelUp),
        new("Sound/Interface/Stamp", -25, 1, Tones.Stamp),
        new("Sound/Interface/Workbench", -26, 1, Tones.Workbench),
        new("Sound/Interface/Headshot", -20.8, 4, Tones.HeadshotBadge) { IsInFront = true },
        .. Streaks.Select((name, grade) => new Recipe($"Sound/Interface/{name}", -31 + (0.5 * grade), 1, Tones.Streak(grade))),
    ];
}
