/*
 * Runs the one-week pass as a small state machine kept in battlePassId, battlePassNewUserEndTime
 * and battlePassNewAvailable. CheckBattlePassNewUser drives it: it first makes the pass available,
 * then starts the clock once server time is known, and later marks the pass as over. Each of these
 * changes is written to Preferences by SaveBattlePassNewUser.
 */
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.PlayerData;

/// <summary>The battle pass that every new player gets for his first week in the campaign.</summary>
public sealed partial class UserData
{
    private const int PassDays = 7;
    private static readonly TimeSpan PassLength = TimeSpan.FromDays(PassDays);
    private const int PassOver = -2;
    private const int FirstVersionWithPass = 11;

    /// <summary>Begins the pass when the player has come far enough, and ends it when its week is over.</summary>
    public void CheckBattlePassNewUser()
    {
        // battlePassNewAvailable is never reset here, so it keeps a pass from being granted twice.
        if (
            battlePassId == DefaultBPN
            && newUserVersion >= FirstVersionWithPass
            && !battlePassNewAvailable
            && RegionManager.IsBattlePassUnlock()
        )
        {
            battlePassNewAvailable = true;
            battlePassId = 0;
            SaveBattlePassNewUser();
        }

        // An end time of 0 means the clock has not started. Without server time the granted pass
        // waits at 0 for a later call; with it, grant and start can happen in one call.
        if (ServerConfigManager.instance.HaveServerTime && battlePassNewUserEndTime == 0 && IsNewUserBP())
        {
            SetupForBattlePassNewUser1(Countdown.Begin(TimeForm.FileTicks));
        }
        else if (ServerConfigManager.instance.HaveServerTime && IsNewUserBP() && PassWait.IsOver)
        {
            // Any id but 0 makes IsNewUserBP false, so later calls skip both branches.
            battlePassId = PassOver;
            SaveBattlePassNewUser();
        }

        VSystem.instance.lazyEventController.ReInitAllStaticVariables();
    }

    public void SetupForBattlePassNewUser1(long serverTime)
    {
        // Seven days are 6,048,000,000,000 ticks, added to the start. The field is set before the
        // recheck and the save, so both come after the new end.
        battlePassNewUserEndTime = serverTime + PassLength.Ticks;
        ServerConfigManager.instance.BattlePassNewUserRecheck();
        SaveBattlePassNewUser();
    }

    /// <summary>
    /// The end time goes in by ref, so even reading this property lets the countdown write to the
    /// field.
    /// </summary>
    public Countdown PassWait => Countdown.Until(ref battlePassNewUserEndTime, PassLength, TimeForm.FileTicks);

    public int GetDaysOfBattlePassNewUser() => PassDays;

    public bool IsNewUserBP() => battlePassId == 0;

    public DateTime GetBPNUEndTime() => GetBPNUStartTime() + PassLength;

    public DateTime GetBPNUStartTime() => PassWait.Began;

    public long GetBattlePassNewUserStartTime(bool checkSkip = false) =>
        IsNewUserBP() ? TimeForm.FileTicks.Of(GetBPNUStartTime()) : 0;

    /// <summary>The tier that pays the pass's glove was claimed.</summary>
    public bool CheckIfClaimEventHand() =>
        claimBattlePass.Count > 0
        && VSystem.instance.lazyEventController is { IsValidBattlePass: true } live
        && live.GetGloveRewardTiers() is { } tier
        && claimBattlePass.Contains(tier.RandId);

    /// <summary>A new battle pass begins with nothing of the last one.</summary>
    public void ClearBPData()
    {
        // Resets memory only and saves nothing; the pass id and end time stay as they are.
        battlePassTier = claimAllRewardsCounter = SilverBoxOpened = GoldenBoxOpened = multiTokenInBattle = HQBox = 0;
        isLazyEventPaidUser = useBoardV2 = false;
        claimFreePass = [];
        claimBattlePass = [];
        goldenSkinClaimInEvent = [];
        battlePassQuestStatus = [];
        battlePassQuestClaimWeeklyReward = [];
        redeemStatus = [];
    }

    private void SaveBattlePassNewUser()
    {
        Preferences.SetInt("battlePassId", battlePassId);
        // Ticks are a long and overflow an int, hence the text form.
        Preferences.SetText("battlePassNewUserEndTime", $"{battlePassNewUserEndTime}");
        Preferences.SetInt("battlePassNewAvailable", battlePassNewAvailable ? 1 : 0);
    }
}
