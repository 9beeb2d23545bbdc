using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>The games service as the second phone platform addresses it. Here it reaches the same service as <see cref="GPGSManager"/>.</summary>
public sealed class GameCenterMng
{
    private IReadOnlyDictionary<string, float> achievements = new Dictionary<string, float>();

    /// <summary>The player has been asked to sign in this way.</summary>
    public bool isInitialized { get; private set; }

    private static IGamesService Service => GPGSManager.Service;

    /// <param name="callback">Hears the outcome only of a sign-in that the player asked for.</param>
    public void Init(Action<bool> callback) => Service.Authenticate(mayAsk: true, status =>
        {
            isInitialized = true;
            if (VSystem.instance is { isManualCallLogin: true } game)
            {
                game.isManualCallLogin = false;
                callback(status == SignInStatus.Success);
            }
        });

    public bool IsPlayerAuthenticated() => Service.IsAuthenticated;

    public string? GetPlayerId() => Service.UserId;

    public string? GetPlayerName() => Service.UserName;

    public void ShowLeaderBoards() => IfAuthenticated(() => Service.ShowLeaderboard(GPGSManager.CampaignLeaderboard));

    public void ShowAchievements() => IfAuthenticated(Service.ShowAchievements);

    public void UpdateScore(float score) =>
        IfAuthenticated(() => Service.ReportScore(GPGSManager.CampaignLeaderboard, (long)score, _ => { }));

    public void UpdateScoreAR(float score) =>
        IfAuthenticated(() => Service.ReportScore(GPGSManager.ARLeaderboard, (long)score, _ => { }));

    public void SubmitAchievement(float percent, string achievementId) =>
        IfAuthenticated(() => Service.ReportProgress(achievementId, Math.Min(percent, 100f), _ => { }));

    /// <param name="loaded">Percent by achievement.</param>
    public void LoadAchievements(Action<IReadOnlyDictionary<string, float>> loaded) =>
        IfAuthenticated(() => Service.LoadAchievements(all => loaded(achievements = all)));

    /// <summary>Percent as last loaded, or -1. Each call loads the list again for the next.</summary>
    public float GetAchievementProgress(string achievementId)
    {
        LoadAchievements(_ => { });
        return IsPlayerAuthenticated() ? achievements.GetValueOrDefault(achievementId, -1f) : -1f;
    }

    private void IfAuthenticated(Action action)
    {
        if (IsPlayerAuthenticated())
        {
            action();
        }
    }
}
