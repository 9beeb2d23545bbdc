using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Services;

/// <summary>The game's side of the games service. What needs a signed-in player does nothing without one, and does not call back.</summary>
public sealed partial class GPGSManager
{
    /// <summary>Its score is the number of campaign missions won.</summary>
    public const string CampaignLeaderboard = "campaign";
    public const string ARLeaderboard = "ar";

    private static readonly RunSlot<IGamesService> platform = new(() => new LocalGamesService(), SlotLife.Run);

    /// <summary>The platform's, so a sign-in outlasts a restart in place.</summary>
    public static IGamesService Service
    {
        get => platform.Value;
        set => platform.Value = value;
    }

    public bool isSignedIn() => Service.IsAuthenticated;

    public string? GetUserID() => Service.UserId;

    public string? GetUserName() => Service.UserName;

    /// <param name="isFirstTime">Only where the service needs to ask nothing.</param>
    public void SignIn(Action<bool> callback, bool isFirstTime = false)
    {
        VSystem game = VSystem.instance;
        Service.Authenticate(mayAsk: !isFirstTime, status =>
        {
            CDebug.Log($"[Kovo-LOGIN] Authen result > {status}");
            if (!game.Exists())
            {
                return; // The game has restarted meanwhile.
            }

            if (status == SignInStatus.Success && GetUserID() is { } id)
            {
                Adopt(game.userData, id);
                ReportCampaign();
                ReportScoreLeaderboardAR((long)game.userData.highScoreAR);
                game.achievementManager.CheckAndSubmitAllAchievementComplete();
            }

            callback(status == SignInStatus.Success);
        });
    }

    public void UnlockAchievement(string achId, Action<bool> callback) =>
        IfSignedIn(() => Service.ReportProgress(achId, 100f, callback));

    /// <param name="steps">How many the player has taken in all; 0 unlocks it at once.</param>
    public void IncrementOrUnlockAchievement(string achId, int steps, Action<bool> callback)
    {
        if (!isSignedIn())
        {
            callback(false);
        }
        else if (steps > 0)
        {
            Service.ReportSteps(achId, steps, callback);
        }
        else
        {
            UnlockAchievement(achId, callback);
        }
    }

    /// <summary>Opens at once with what the account holds. What the player has reached since joins it when the service answers.</summary>
    public void ShowAchievementsUI() =>
        IfSignedIn(() =>
        {
            Service.ShowAchievements();
            VSystem.instance.achievementManager.CheckAndSubmitAllAchievementComplete(() =>
                GuiManager.instance.Existing<GamesServiceList>()?.Refresh()
            );
        });

    public void ShowLeaderboard(string leaderboardID) => IfSignedIn(() => Service.ShowLeaderboard(leaderboardID));

    /// <summary>The game has one.</summary>
    public void ShowAllLeaderboardUI() => ShowLeaderboard(CampaignLeaderboard);

    public void LoadMetaDataLeaderBoard(string leaderboardID, Action<IReadOnlyList<Score>> callback) =>
        IfSignedIn(() => Service.LoadScores(leaderboardID, callback));

    public void ReportScoreLeaderboardAR(long score)
    {
        if (score > 0)
        {
            ReportScoreLeaderboard(ARLeaderboard, score);
        }
    }

    public void ReportScoreLeaderboard(string leaderboardID, long score, Action<bool>? callback = null) =>
        IfSignedIn(() => Service.ReportScore(leaderboardID, score, isTaken => callback?.Invoke(isTaken)));

    /// <summary>Also what was won before the sign-in counts, but nothing that a developer's cheats have won.</summary>
    public void ReportCampaign()
    {
        if (!VSystem.instance.isUseCheat && RegionManager.CampaignProgress > 0)
        {
            ReportScoreLeaderboard(CampaignLeaderboard, RegionManager.CampaignProgress);
        }
    }

    private void IfSignedIn(Action action)
    {
        if (isSignedIn())
        {
            action();
        }
    }

    private void Adopt(UserData profile, string id)
    {
        // The profile is in step with the last account's copy only; the next save must not overwrite this account's.
        profile.isSynchonized &= profile._ggid == id;
        profile.isLoginGoogle = true;
        profile.ggid = id;
        if (profile.IsWOIDNull())
        {
            profile.woid = id;
        }

        if (string.IsNullOrEmpty(profile.aliasName))
        {
            profile.aliasName = GetUserName() ?? "";
        }
    }
}
