using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.PlayerData;

/// <summary>The battle pass that every new player gets for his first week in the campaign.</summary>
public sealed partial class UserData
{
    private const int PassDays = 7;
    private const int PassOver = -2;
    private const int FirstVersionWithPass = 11;

    /// <summary>Begins the pass when the player has come far enough, and ends it when its week is over.</summary>
    public void CheckBattlePassNewUser()
    {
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

        ServerConfigManager server = ServerConfigManager.instance;
        if (server.HaveServerTime && IsNewUserBP())
        {
            if (battlePassNewUserEndTime == 0)
            {
                SetupForBattlePassNewUser1(server.lServerTime);
            }
            else if (battlePassNewUserEndTime < server.lServerTime)
            {
                battlePassId = PassOver;
                SaveBattlePassNewUser();
            }
        }

        VSystem.instance.lazyEventController.ReInitAllStaticVariables();
    }

    public void SetupForBattlePassNewUser1(long lServerTime)
    {
        battlePassNewUserEndTime = lServerTime + PassDays * TimeSpan.TicksPerDay;
        ServerConfigManager.instance.BattlePassNewUserRecheck();
        SaveBattlePassNewUser();
    }

    public int GetDaysOfBattlePassNewUser() => PassDays;

    public bool IsNewUserBP() => battlePassId == 0;

    public DateTime GetBPNUStartTime() => DateTime.FromFileTime(battlePassNewUserEndTime).AddDays(-PassDays);

    public long GetBattlePassNewUserStartTime(bool checkSkip = false) =>
        IsNewUserBP() ? battlePassNewUserEndTime - PassDays * TimeSpan.TicksPerDay : 0;

    /// <summary>The tier that pays the pass's glove was claimed.</summary>
    public bool CheckIfClaimEventHand() =>
        claimBattlePass.Count > 0
        && VSystem.instance.lazyEventController is { IsValidBattlePass: true } live
        && live.GetGloveRewardTiers() is { } tier
        && claimBattlePass.Contains(tier.RandId);

    /// <summary>A new battle pass begins with nothing of the last one.</summary>
    public void ClearBPData()
    {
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
        Preferences.SetText("battlePassNewUserEndTime", $"{battlePassNewUserEndTime}");
        Preferences.SetInt("battlePassNewAvailable", battlePassNewAvailable ? 1 : 0);
    }
}
