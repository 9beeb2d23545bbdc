using SableFen.Game.Config;

namespace SableFen.Game.Ui;

/// <summary>Advice for the way into a battle. The table decides whose turn it is.</summary>
internal static class LoadingTips
{
    private static readonly string[] texts =
    [
        "Shoot the hat off before killing them",
        "Don't use Magnum, it can pierce through shields",
        "Upgrade armor to survive longer and kill them all!",
        "Boosters are vital in difficult missions.",
        "After using gun, throw grenade to kill all remaining zombies",
        "Do main quests to rank up and unlock new guns.",
        "Finish all daily quests to earn gold bonus from HQ.",
        "\"No Reload\" booster will save your reload time. More time to shoot, more time to kill zombies.",
        "\"Infinite Bullets\" booster could save you a lot of money from buying ammo.",
        "Weapon skins are much cooler and more powerful than the original ones.",
    ];

    public static string Next()
    {
        int tip = ConfigManager.instance.configLoadingTip.GetRecord().ID - 1;
        return UiScreen.Say(texts[Math.Max(0, tip) % texts.Length]);
    }
}
