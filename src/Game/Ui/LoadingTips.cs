using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Ui;

/// <summary>Advice for the way into a battle. The table decides whose turn it is.</summary>
public static class LoadingTips
{
    /// <summary>Where worn armour is made whole.</summary>
    public const string ArmourAdvice = "Before a mission, repair worn armour with the shield beside your gun.";

    /// <summary>What skulls are good for. The player's rank rises by experience alone.</summary>
    public const string SkullAdvice = "A full bar of skulls raises the pay of main quests.";

    /// <summary>
    /// The table's rows in order, each with the battles or players that it is for: only what the player can do something about is told.
    /// </summary>
    private static readonly (string Text, Func<bool> IsForNow)[] tips =
    [
        ("A shot to the head does the most harm.", HeadsAreBare),
        ("Reload between two waves, not in front of the next one.", Always),
        (ArmourAdvice, HasArmour),
        ("Boosters are vital in difficult missions.", TakesBoosts),
        ("A grenade is for a crowd. It bursts at the first one that it strikes.", Always),
        (SkullAdvice, HasQuests),
        ("Finish all daily quests to earn gold bonus from HQ.", HasQuests),
        ("\"No Reload\" booster will save your reload time. More time to shoot, more time to kill zombies.", TakesBoosts),
        ("Boosts work only in Endless and Room Sweep.", TakesBoosts),
        ("A skin changes how a gun looks, not how it shoots.", HasSkin),
        ("Arrows point to zombies out of your sight. The red ones are near.", Always),
        ("Zoom in with the right mouse button before a long shot.", Always),
        ("An arrow needs time to fly. Aim ahead of what moves.", Always),
        ("A trial gun is yours for one mission. Make it count.", () => false), // A trial brings its gun's own tip.
        ("Flames do not reach far. Let them come close.", Always),
        ("They come from all sides here. Keep turning.", Always),
    ];

    /// <summary>Who the player is and why he is here: for the way into the first battle, and none later.</summary>
    public static string? Prologue =>
        TutorialManager.LeavesMapAtOnce
        || TutorialManager.instance.IsTutorialPlay(
            TutorialManager.STORIES.FIRSTSTORY,
            TutorialManager.SPECSTEP.PLAYGAME_FIRST_MISSION
        )
            ? UiScreen.Say(
                "The fen has given back its dead. You are a warden of the harbour watch. Tonight somebody calls for help from Fish Lane."
            )
            : null;

    public static string Next() => Of(ConfigManager.instance.configLoadingTip.GetRecord(IsForNow).ID);

    /// <summary>The text of the table's row with this id, counted from 1.</summary>
    public static string Of(int id) => UiScreen.Say(tips[id - 1].Text);

    private static bool IsForNow(byte id) => tips[id - 1].IsForNow();

    private static bool Always() => true;

    private static bool HeadsAreBare() => !VSystem.HasHelmets(VSystem.instance.GetCurBattle());

    private static bool HasArmour() => VSystem.instance.userData.armor.Count > 0;

    private static bool HasSkin() =>
        VSystem.instance.userData.gunSkinData.Values.Any(looks =>
            looks.PartInfo.Keys.Any(skin => skin > 0 && looks.IsEnable(skin))
        );

    private static bool HasQuests() => VSystem.instance.HasQuestScreen;

    private static bool TakesBoosts() => VSystem.TakesBoosts(VSystem.instance.missiontype);
}
