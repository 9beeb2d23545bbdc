/*
 * Counts a World Ops battle in place of the path through CountMission. The score is booked as a
 * DNA reward, which Pay later sends to the server, so counting has to come first. The score, its
 * grade and the chest drawn for it end up in WorldOps.
 */
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Seasons;

namespace SableFen.Game.Campaign.Settlement;

/// <summary>World Ops battles are fought for a score and a chest, and count for no quest.</summary>
public sealed partial class BattleSettlement
{
    /// <summary>Once it is counted.</summary>
    public WorldOpsScore? WorldOps { get; private set; }

    /// <summary>
    /// AddScore runs first because the grade needs the total. Mission was read when the settlement
    /// was created, so it keeps the battle's kind after missiontype is reset.
    /// </summary>
    private void CountWorldOps()
    {
        (int[] parts, int total) = AddScore();
        if (game.isWin)
        {
            game.regionManager.curRegion.FinishCurMission();
            game.consWin++;
            CountNoDamageWin();
            CountNightWin();
        }
        else
        {
            game.CountLoss(Mission);
        }

        game.missiontype = MissionType.Normal;
        ReportAchievements(Tally.zombieKilled);
        // Reaching the maximum exactly is enough for the big chest; one point less gives the small
        // one.
        GLootBox.Mode grade =
            !game.isWin ? GLootBox.Mode.Lose
            : total < game.worldOpsManager.GetCurMaxScore() ? GLootBox.Mode.WinSmall
            : GLootBox.Mode.WinBig;
        WorldOps = new WorldOpsScore(parts, total, grade, LootBoxManager.instance.RandomBox(grade)?.GetConfig());
        // CountMission, which does this for other battles, is not reached from here.
        PutGunsAway();
    }

    /// <summary>The sum of the scores joins the rewards, unless a developer has put one there.</summary>
    private (int[] Parts, int Total) AddScore()
    {
        if (game.isUseCheat && battle.totalReward.Find(entry => entry.typeGift == eTypeLuckyGift.DNA) is { } booked)
        {
            return ([], booked.number);
        }

        WorldOpsManager season = game.worldOpsManager;
        int[] parts =
        [
            Tally.zombieKilled * season.GetCurKillZombieScore() + Tally.bonusZombieKilledByMod,
            Tally.headShots * season.GetCurHeadKillScore() + Tally.bonusHeadShotsByMod,
            Tally.comboKillBonus * season.GetCurMultiKillScore(),
        ];
        // The mod's percentage applies to all three parts together and the fraction is dropped: 25
        // percent of 300 + 120 + 30 is 112.5, so 112 is added and the total is 562.
        int bonus = (int)(ModManager.Instance.GetActiveModStat(ModType.MoreTotalDNA, checkWQ: false) / 100f * parts.Sum());
        parts = [.. parts, bonus];
        int total = parts.Sum();
        battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.DNA, number = total });
        return (parts, total);
    }
}
