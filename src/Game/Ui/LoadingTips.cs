using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Ui;

/// <summary>Advice for the way into a battle. The table decides whose turn it is.</summary>
public static class LoadingTips
{
    private static readonly string[] texts =
    [
        "A shot to the head does the most harm.",
        "Reload between two waves, not in front of the next one.",
        "Upgrade armor to survive longer and kill them all!",
        "Boosters are vital in difficult missions.",
        "A grenade is for a crowd. Throw it before they are close.",
        "Do main quests to rank up and unlock new guns.",
        "Finish all daily quests to earn gold bonus from HQ.",
        "\"No Reload\" booster will save your reload time. More time to shoot, more time to kill zombies.",
        "Boosts work only in Endless and Room Sweep.",
        "Weapon skins are much cooler and more powerful than the original ones.",
        "A red arrow points to those you cannot see.",
        "Zoom in with the right mouse button before a long shot.",
        "An arrow needs time to fly. Aim ahead of what moves.",
        "A trial gun is yours for one mission. Make it count.",
        "Flames do not reach far. Let them come close.",
        "They come from all sides here. Keep turning.",
    ];

    public static string Next() => Of(ConfigManager.instance.configLoadingTip.GetRecord(IsForNow).ID);

    /// <summary>The text of the table's row with this id, counted from 1.</summary>
    public static string Of(int id) => UiScreen.Say(texts[id - 1]);

    /// <summary>Boosts work in few kinds of battle, and the quest screen is not always open.</summary>
    private static bool IsForNow(byte id) =>
        id switch
        {
            4 or 8 or 9 => VSystem.TakesBoosts(VSystem.instance.missiontype),
            6 or 7 => VSystem.instance.HasQuestScreen,
            _ => true,
        };
}
