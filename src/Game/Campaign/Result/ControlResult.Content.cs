/*
 * Tells the result of a battle step by step. ShowMainResult lays out the screen through
 * ShowContent, then ShowCounted starts the counting numbers, the cards and the totals as routines
 * with staggered start times. The piggy bank and the advert check follow once the report has had
 * time to run. The remaining methods word the title line and the cause of a defeat from the
 * battle, the region and the mission type.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Result;

/// <summary>The content, told one thing after the other.</summary>
public sealed partial class ControlResult
{
    private const int TextSniper = 5503,
        TextSpecOps = 5746,
        TextBossChallenge = 100062,
        TextCrossbowTrial = 100127;

    /// <summary>The result of every battle outside the seasons.</summary>
    public void ShowMainResult()
    {
        idShow++;
        ShowContent(settlement.LooksWon, nameOfMission);
        // Without a record the counters and rewards are left out, and only the page itself is
        // shown.
        if (settlement.Record != null)
        {
            ShowCounted();
        }

        if (settlement.PiggyBankBefore is { } gold)
        {
            StartRoutine(ShowPiggyBank(gold));
        }

        // Half a second after CreateTotalReward is started: 3.5 against 3 with drops, 2.5 against
        // 2 without.
        AdsCheckAfterResult(dCash: true, battle.itemDrops.Count > 0 ? 3.5f : 2.5f);
    }

    /// <summary>Its popup lets the report be told first.</summary>
    private IEnumerator<Wait> ShowPiggyBank(int goldBefore)
    {
        if (PiggyBankUI.PopsUp)
        {
            // The continue button becoming active is the signal that the report has been told.
            yield return Wait.Until(() => prompt.Active);
        }

        // The player may have begun to leave during the wait, and a popup would then open over a
        // closing screen.
        if (!isClosing)
        {
            PiggyBankUI.Check(Object, goldBefore);
        }
    }

    private void ShowCounted()
    {
        if (settlement.IsWon)
        {
            CheckingCrossPromoQuestComplete();
            // The |= keeps a request that was already pending; a win in another mission does not
            // erase it.
            gui.autoShowMonkeyEvent |= settlement.IsCrossbowTrial;
        }

        // Matches only if the settlement opened something. The map is skipped when it has not been
        // built.
        if (settlement.Opened is var (region, kind))
        {
            gui.guiRegionMapController.regionMap?.ResetCurMisionIndex(region, kind);
        }

        // The labels must exist by now, so ShowContent has to run first. The last two numbers are
        // cash amounts, not counts of kills.
        CountUp([(lbZBKill, Tally.Deaths), (lbHS, headShots), (lbCKB, comboKillBonus)]);
        StartRoutine(CreateItemDrop(2f));
        // With drops, the totals wait a second longer so that the cards begin first.
        StartRoutine(CreateTotalReward(battle.itemDrops.Count > 0 ? 3f : 2f));
        VEnvironment.instance.DespawnAll();
    }

    private void CountUp((Label Label, int Number)[] stats)
    {
        for (int i = 0; i < stats.Length; i++)
        {
            // The rows start at 0.5, 1 and 1.5 seconds, and each label pops as its count begins.
            float at = 0.5f * (i + 1);
            StartRoutine(RunLikeGameZBK_HS(at, stats[i].Number, stats[i].Label));
            StartRoutine(RunTweenScaleDelay(stats[i].Label.Object, at));
        }
    }

    /// <summary>The line below a defeat's title.</summary>
    private string CauseOfLoss() =>
        battle.LossReason switch
        {
            Gameplay.PlayerKilled when IsGunTooWeak() => Say("Your gun is too weak for this mission."),
            Gameplay.PlayerKilled when game.player.OrNone()?.lastzombieattack is { } killer => Pair(
                Say("Killed by"),
                VUtil.GetString(VSystem.ZombieNameId(killer.zombieConfig.zombieType))
            ),
            Gameplay.PlayerKilled => Say("You are down"),
            Gameplay.ZombiesEscaped => Say("Too many of them got away."),
            Gameplay.VictimDead when battle.victims.OrNone() is { } victim => string.Format(
                Say("{0} is dead."),
                victim.DisplayName
            ),
            _ => "",
        };

    /// <summary>Judged as on the map.</summary>
    private bool IsGunTooWeak() =>
        settlement.Mission == MissionType.RegionMission
        && game.regionManager.curRegion is var region
        && !game.regionManager.IsRequirementPassWarning(region.curMissionId, region.curMissionType);

    private static string NameOfMission()
    {
        Region region = game.regionManager.curRegion;
        // The wave counter starts at 0 and is shown from 1. A room sweep without a score display
        // reads as 0. Types without a case of their own are named by the region's mission alone.
        return game.missiontype switch
        {
            MissionType.Trial => Say("GUN TRIAL"),
            MissionType.Endless => $"{Say("Endless")}  ·  {string.Format(Say("Wave {0}"), battle.currWaveBattle + 1)}",
            MissionType.AR => $"{Say("Room sweep")}  ·  {Say("Score")} {Battle.Hud.ARScoreUI.Instance?.GetCurrentScore() ?? 0}",
            MissionType.Sniper => string.Format(VUtil.GetString(TextSniper), game.userData.CurMissionSniper),
            MissionType.Frankenstein => Fonts.Capitals(VUtil.GetString(TextBossChallenge)),
            MissionType.CrossbowEventTrialZombie
            or MissionType.CrossbowEventTrialTarget
            or MissionType.CrossbowEventTrialBullseye => VUtil.GetString(TextCrossbowTrial),
            MissionType.RegionMission => $"{Say(region.GetRegionName())}  ·  {NameOfMission(region)}",
            _ => NameOfMission(region),
        };
    }

    /// <summary>
    /// Supply runs show the number from GetCurPassedMission instead of the mission id that the
    /// other numbered kinds use.
    /// </summary>
    private static string NameOfMission(Region region) =>
        region.curMissionType switch
        {
            RegionMissionType.Trial => Say("Daily mission"),
            RegionMissionType.Special => $"{VUtil.GetString(TextSpecOps)} #{region.curMissionId}",
            RegionMissionType.Farm => $"{Say("Supply run")} #{region.GetCurPassedMission(RegionMissionType.Farm)}",
            _ => string.Format(Say("Mission {0}"), region.curMissionId),
        };
}
