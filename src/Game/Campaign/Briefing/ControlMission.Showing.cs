/*
 * Fills the briefing panel from the view, battle and warning that ShowMissionInfo has chosen.
 * Refresh paints the scene, writes texts and rewards, points the downloader at the scenes the mode
 * needs, and lets ShowBlocks decide last which groups and buttons are active. ShowBlocks also runs
 * alone when the download reports a change, so it works from current state only. A null battle is
 * normal for the endless mode.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Briefing;

/// <summary>What the panel says for each kind of mission.</summary>
public sealed partial class ControlMission
{
    public const int SniperMissions = 10;

    private const int TextTrial = 5163,
        TextEndless = 5195,
        TextOpensAt = 5248;

    /// <summary>
    /// Drawn once per ShowMissionInfo, since the choice is random: a later Refresh repeats the same
    /// warning. Null without a battle or anything special in it.
    /// </summary>
    private ZombieWarning? warning;

    /// <summary>
    /// The "or" belongs to the pattern, so the lock test covers both modes: a locked endless mode
    /// needs no download either.
    /// </summary>
    private bool NeedsDownload => view is MissionType.Endless or MissionType.Sniper && !IsLocked;

    public override void Refresh()
    {
        // Without a battle the endless position stands in, also for a mission that was not found.
        // The lookup itself may give null, hence the fallbacks below.
        var position = Tables.configPosition.GetConfigByID(battle?.idPosition ?? VSystem.EndlessPosition);
        picScene.Painting = Backdrops.Place(view == MissionType.Endless ? SceneID.RailRoad : (SceneID)(position?.idScene ?? 0));
        title.Text =
            position == null || view is MissionType.Trial or MissionType.Endless ? "" : VUtil.GetString(position.nameIDAtPos);
        lockEndLessTxt1.Text = string.Format(VUtil.GetString(TextOpensAt), UnlockLevel(view));
        // Completes the typing effect before ShowWords puts new text into descript.
        typing.CompleteEff();
        ShowWords();
        ShowReward();
        ShowRecommend();
        ShowEndless();
        download.Object.Active = NeedsDownload;
        if (NeedsDownload && view == MissionType.Endless)
        {
            download.BattleEndlessCDNMode();
        }
        else if (NeedsDownload)
        {
            download.BattleSniperCDNMode((SceneID)(position?.idScene ?? 0));
        }

        // Must follow the download mode set above, because it reads IsDownloaded and IsReady.
        ShowBlocks();
    }

    /// <summary>The battle's goal in one line.</summary>
    private static string GetBattleChallengeDes(BattleConfig battle) =>
        Tables.configChallengeMission.GetConfigByID(battle.ChallengeId) is not { } goal ? ""
        : goal.challengetype == (byte)ChallengeType.Survive ? string.Format(VUtil.GetString(5318), goal.count)
        : goal.ToDesString();

    private static string MissionLine(int number, string text) => Pair(string.Format(Say("Mission {0}"), number), text);

    /// <summary>
    /// Hides the label's parent along with it when the amount is 0, so the label must have one.
    /// </summary>
    private static void ShowAmount(Label label, int amount)
    {
        label.Text = VUtil.GetStringFormatNum(amount);
        label.Object.Parent!.Active = amount > 0;
    }

    /// <summary>
    /// The order of the arms matters: endless and trial come first because they need no battle, and
    /// the null arm guards those below it, which read battle's fields.
    /// </summary>
    private void ShowWords()
    {
        (string heading, string note, descript.Text) = view switch
        {
            MissionType.Endless => (Say("Endless"), Say("ZOMBIE RIVER"), VUtil.GetString(TextEndless)),
            MissionType.Trial => (Say("GUN TRIAL"), Say("FREE"), VUtil.GetString(TextTrial)),
            _ when battle == null => (Say("Mission"), " ", ""),
            MissionType.Sniper => (
                Say("Sniper"),
                string.Format(Say("Mission {0} of {1}"), battle.battleInfoID, SniperMissions),
                MissionLine(battle.battleInfoID, GetBattleChallengeDes(battle))
            ),
            _ => (Say("Mission"), " ", MissionLine(battle.battleInfoID, VUtil.GetString(battle.desID))),
        };
        topBar.Rename(heading, note);
    }

    private void ShowReward()
    {
        // The old values stay in the labels, but ShowBlocks hides goReward when there is no
        // battle.
        if (battle == null)
        {
            return;
        }

        // A trial counts as 0, which falls to the empty text whatever its battle says.
        txtMissionDiff.Text = (view == MissionType.Trial ? 0 : battle.difficultInfo) switch
        {
            1 => Say("Difficulty [db9d00]EASY"),
            2 => Say("Difficulty [fa6500]MEDIUM"),
            3 => Say("Difficulty [be0000]HARD"),
            _ => "",
        };
        sniperProgress.Object.Active = view == MissionType.Sniper;
        // The cast comes before the division, so mission 3 of 10 gives 0.3 and not 0.
        sniperProgress.Value = (float)battle.battleInfoID / SniperMissions;
        List<EventReward> pay = GetPay(battle);
        ShowAmount(lbcashReward, pay.Find(one => one.type == LazyEventRewardEnum.CASH)?.number ?? 0);
        ShowAmount(lbgoldReward, pay.Find(one => one.type == LazyEventRewardEnum.GOLD)?.number ?? 0);
        // Experience can only come from a trial's rewards, as GetPay lists just cash and gold
        // otherwise. Without it, a biasReward of 1 shows nothing and 2 shows "REWARD x 2".
        lbBonus.Text =
            pay.Find(one => one.type == LazyEventRewardEnum.EXP) is { } xp ? VUtil.GetStringFormatNum(xp.number) + Say(" XP")
            : battle.biasReward == 1 ? ""
            : $"{Say("REWARD")} x {battle.biasReward}";
        goWarning.Active = warning != null;
        lbNameZB.Text = warning?.Name ?? "";
        picZB.SpriteName = Symbols.SpriteName(warning?.Symbol ?? "warning");
    }

    /// <summary>The gun trial is the day's mission of the campaign, and pays what that does.</summary>
    private List<EventReward> GetPay(BattleConfig battle) =>
        view == MissionType.Trial
            ? Game.regionManager.curRegion.GetRewards(0, RegionMissionType.Trial)
            : [new(LazyEventRewardEnum.CASH, battle.gamemoney), new(LazyEventRewardEnum.GOLD, battle.paymoney)];

    /// <summary>A locked mode shows only its lock, and one whose place is not on the device only its download.</summary>
    private void ShowBlocks()
    {
        // Unlocked, and with its scenes on the device if the mode needs any; a map mission passes
        // the second test at once.
        bool isThere = !IsLocked && (!NeedsDownload || download.IsDownloaded);
        bool isEndless = view == MissionType.Endless;
        unlockEndLess.Active = IsLocked;
        goReward.Active = goRecommend.Active = isThere && battle != null;
        goRewardEndless.Active = goEndlessHighScore.Active = isThere && isEndless;
        trialGun.Object.Active = view == MissionType.Trial && battle != null;
        // OnStartClick reads this flag too, so it also decides whether a start is accepted.
        // Endless starts without a battle, the others do not.
        btnStart.Object.Active = isThere && (isEndless || battle != null) && (!NeedsDownload || download.IsReady);
    }
}
