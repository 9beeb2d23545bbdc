namespace SableFen.Art.Sound.Interface;

/// <summary>Buttons, counters, rewards and badges.</summary>
public static class InterfaceSounds
{
    private static readonly string[] Streaks = ["MultiKill", "MegaKill", "KillingSpree", "Unstoppable", "Rampage", "Dominating", "Massacre", "Godlike"];

    public static readonly Recipe[] Recipes =
    [
        new("Sound/Interface/Click", -34, 1, Tones.Click),
        new("Sound/Interface/Confirm", -31, 1, Tones.Confirm),
        new("Sound/Interface/Refuse", -31, 1, Tones.Refuse),
        new("Sound/Interface/CountTick", -35, 1, Tones.CountTick),
        new("Sound/Interface/ReelTick", -34, 3, Tones.ReelTick),
        new("Sound/Interface/Reward", -30, 1, Tones.Reward),
        new("Sound/Interface/Gift", -30, 1, Tones.Gift),
        new("Sound/Interface/Treasure", -28, 1, Tones.Treasure),
        new("Sound/Interface/LevelUp", -29, 1, Tones.LevelUp),
        new("Sound/Interface/Stamp", -28, 1, Tones.Stamp),
        new("Sound/Interface/Workbench", -29, 1, Tones.Workbench),
        new("Sound/Interface/Headshot", -32, 1, Tones.HeadshotBadge),
        .. Streaks.Select((name, grade) => new Recipe($"Sound/Interface/{name}", -31 + (0.5 * grade), 1, Tones.Streak(grade))),
    ];
}
