/*
 * Finds quests that a player could never finish, or that would be finished at once. Main quests
 * are held against a list of types that are reported, daily quests against a list of those that
 * are not, so a type newly added to its enum fails the first check and passes the second until the
 * list is edited. Between them stands a check that skull missions pay more per skull from rank to
 * rank.
 */
using SableFen.Game.Config;
using SableFen.Game.Progression;
using static SableFen.Game.Progression.QuestType;

namespace SableFen.Game.Tests.Config;

/// <summary>Main quests follow only what is reported with CheckProperty: one of another type would never end.</summary>
public sealed class MainQuestsCanBeDone : ContentCheck
{
    private static readonly HashSet<QuestType> reached =
    [
        GunAcquired,
        Accuracy,
        ConsWin,
        KillZombieConcByDrumExplosed,
        FreezeZombieConc,
        HeadshotPerBattle,
        KillZombieConcByGenerades,
        WinWithXXBullet,
        ReachMission,
        ReachLevel,
        UpgradeGunToLevel,
        ReachTierBP,
    ];

    public override IEnumerable<string> Faults() => Rows(Tables.configQuest, quest => !reached.Contains(
                (QuestType)quest.questType
            )
                ? $"nobody reports how far {(QuestType)quest.questType} is"
            : quest._counter < 1 ? "it is done before it begins"
            : Text(quest.descId));
}

/// <summary>The quest screen promises it for each full bar of skulls.</summary>
public sealed class EachRankOfSkullsPaysMore : ContentCheck
{
    /// <summary>
    /// The comparison is strict: 100 for 10 skulls followed by 150 for 15 is a fault, as both pay
    /// 10 each.
    /// </summary>
    public override IEnumerable<string> Faults() =>
        Rows(Tables.configQuestMission, row =>
            OfSkull(row) < OfSkull(Tables.configQuestMission.GetMissionRecord(row.missionId + 1)!)
                ? null
                : "the next rank pays no more"
        );

    /// <summary>
    /// The cast keeps the fraction: 100 for 15 skulls is 6.67 each and 100 for 16 is 6.25, which
    /// whole-number division would make equal.
    /// </summary>
    private static float OfSkull(QuestMissionRecord row) => (float)row.totalReward / row.numberOfSkull;
}

public sealed class QuestsOfTheDayCanBeDone : ContentCheck
{
    /// <summary>Codes that nothing in the game reports.</summary>
    private static readonly HashSet<DailyQuestType> uncounted =
    [
        DailyQuestType.BuyBulletInBattle,
        DailyQuestType.BuyBulletInShop,
        DailyQuestType.ShareAchievement,
        DailyQuestType.InviteFriend,
        DailyQuestType.WinNightmare,
        DailyQuestType.WinHell,
    ];

    public override IEnumerable<string> Faults() =>
        Tables.configDailyQuest.SelectMany(table =>
            Rows(table, quest =>
                Fault(quest.questType) ?? (quest.counter < 1 ? "it is done before it begins" : Text(quest.descId))
            )
        );

    /// <summary>
    /// IsDefined turns away numbers outside the enum, which the exclusion list alone would let
    /// through.
    /// </summary>
    internal static string? Fault(int type) =>
        Enum.IsDefined((DailyQuestType)type) && !uncounted.Contains((DailyQuestType)type) ? null : $"nothing counts as {type}";
}
