namespace SableFen.Art.Sound.Interface;

/// <summary>Buttons, counters, rewards and badges.</summary>
public static class InterfaceSounds
{
    private static readonly string[] Streaks = ["MultiKill", "MegaKill", "KillingSpree", "Unstoppable", "Rampage", "Dominating", "Massacre", "Godlike"];

    public static readonly Recipe[] Recipes =
    [
        new("Sound/Interface/Click", -38, 1, Tones.Click),
        new("Sound/Interface/Confirm", -35, 1, Tones.Confirm),
        new("Sound/Interface/Refuse", -35, 1, Tones.Refuse),
        new("Sound/Interface/CountTick", -39, 1, Tones.CountTick),
        new("Sound/Interface/ReelTick", -38, 3, Tones.ReelTick),
        new("Sound/Interface/Reward", -34, 1, Tones.Reward),
        new("Sound/Interface/Gift", -34, 1, Tones.Gift),
        new("Sound/Interface/Treasure", -32, 1, Tones.Treasure),
        new("Sound/Interface/LevelUp", -33, 1, Tones.LevelUp),
        new("Sound/Interface/Stamp", -32, 1, Tones.Stamp),
        new("Sound/Interface/Workbench", -33, 1, Tones.Workbench),
        new("Sound/Interface/Headshot", -32, 1, Tones.HeadshotBadge),
        .. Streaks.Select((name, grade) => new Recipe($"Sound/Interface/{name}", -31 + (0.5 * grade), 1, Tones.Streak(grade))),
    ];
}
