/*
 * Works out the tip behind a main quest's question mark from the quest's type. Of gives quests
 * about a certain target or object just a title and an icon, and sends those that need explaining
 * through Hint, which adds a text. Null means there is no tip, and GuiQuestItem then hides the
 * button.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Progression.Quests;

/// <summary>What the question mark of a main quest tells: whom or what it means, or how it is done.</summary>
public sealed record QuestTip(string Title, string Icon, string Text = "")
{
    /// <summary>None for a quest that explains itself.</summary>
    public static QuestTip? Of(QuestRecord quest) =>
        (QuestType)quest.questType switch
        {
            QuestType.KillingZombie_Type or QuestType.KillingZombie_Type_Head => ZombieName(quest.idObject) is { } name
                ? new(name, "skull")
                : null,
            QuestType.KillingFree_Boss_Grenades or QuestType.BossKiller => new(Say("Rocky The Boss"), "skull"),
            QuestType.KillZombieByDrumExplosed or QuestType.KillZombieConcByDrumExplosed => new(Say("Barrel"), "damageBoost"),
            QuestType.FreezeZombie or QuestType.FreezeZombieConc => new(Say("Nitro tank"), "clock"),
            QuestType.MultiKillCount => Hint(
                quest,
                Say("Kill 2 or more zombies at the same time. Tip: use shotgun, magnum with boost or use grenade.")
            ),
            QuestType.WinWithXXBullet => Hint(quest, Say("After using gun, throw grenade to kill all remaining zombies")),
            QuestType.ShotOffHat => Hint(quest, Say("Shoot the hat off before killing them")),
            QuestType.ShotOffShield => Hint(quest, Say("Don't use Magnum, it can pierce through shields")),
            QuestType.FreeGold => Hint(quest, Say("FREE GOLD")),
            _ => null,
        };

    /// <summary>
    /// A text configured for the quest type goes first; the usual one serves when the type has no
    /// entry or its hint id is not above zero.
    /// </summary>
    private static QuestTip Hint(QuestRecord quest, string usual) =>
        new(
            Say("Hint"),
            "star",
            ConfigManager.instance.configQuestType.GetQuest(quest.questType) is { questHintIDString: > 0 and var id }
                ? VUtil.GetString(id)
                : usual
        );

    /// <summary>
    /// Several kinds can share a name, as 1, 11 and 12 do. An unlisted kind gives null, and Of then
    /// offers no tip.
    /// </summary>
    private static string? ZombieName(int kind) =>
        kind switch
        {
            1 or 11 or 12 => Say("Homeless zombie"),
            2 or 16 => Say("Venom zombie"),
            6 => Say("Spider zombie"),
            9 => Say("ROCKY zombie"),
            13 => Say("Dog zombie"),
            14 => Say("Machinist zombie"),
            15 => Say("Desmodus Zombie"),
            17 => Say("Police zombie"),
            18 => Say("Bomber zombie"),
            19 => Say("Troll zombie"),
            20 => Say("Toad zombie"),
            _ => null,
        };
}
