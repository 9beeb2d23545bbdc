using SableFen.Game.Config;

namespace SableFen.Game.Ui;

/// <summary>Advice for the way into a battle. The table decides whose turn it is.</summary>
public static class LoadingTips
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
        "A shot to the head does the most harm.",
        "Zoom in with the right mouse button before a long shot.",
        "A bolt needs time to fly. Aim ahead of what moves.",
        "A trial gun is yours for one mission. Make it count.",
        "Flames do not reach far. Let them come close.",
        "They come from all sides here. Keep turning.",
    ];

    public static string Next() => Of(ConfigManager.instance.configLoadingTip.GetRecord().ID);

    /// <summary>The text of the table's row with this id, counted from 1.</summary>
    public static string Of(int id) => UiScreen.Say(texts[id - 1]);
}
