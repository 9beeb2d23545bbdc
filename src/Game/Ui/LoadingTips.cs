using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;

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
        "A grenade is for a crowd. It bursts at the first one that it strikes.",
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

    /// <summary>Who the player is and why he is here: for the way into the first battle, and none later.</summary>
    public static string? Prologue =>
        TutorialManager.instance.IsTutorialPlay(
            TutorialManager.STORIES.FIRSTSTORY,
            TutorialManager.SPECSTEP.PLAYGAME_FIRST_MISSION
        )
            ? UiScreen.Say(
                "The fen has given back its dead. You are a warden of the harbour watch. Tonight somebody calls for help from Fish Lane."
            )
            : null;

    public static string Next() => Of(ConfigManager.instance.configLoadingTip.GetRecord(IsForNow).ID);

    /// <summary>The text of the table's row with this id, counted from 1.</summary>
    public static string Of(int id) => UiScreen.Say(texts[id - 1]);

    /// <summary>
    /// Only what the player can do something about: boosts work in few kinds of battle, the quest screen is not always open, and
    /// nobody begins with armour or a skin. A trial brings its gun's own tip.
    /// </summary>
    private static bool IsForNow(byte id) =>
        id switch
        {
            3 => VSystem.instance.userData.armor.Count > 0,
            10 => VSystem.instance.userData.gunSkinData.Values.Any(looks =>
                looks.PartInfo.Keys.Any(skin => skin > 0 && looks.IsEnable(skin))
            ),
            14 => false,
            4 or 8 or 9 => VSystem.TakesBoosts(VSystem.instance.missiontype),
            6 or 7 => VSystem.instance.HasQuestScreen,
            _ => true,
        };
}
