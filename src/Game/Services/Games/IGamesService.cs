namespace SableFen.Game.Services;

public enum SignInStatus
{
    Success,
    InternalError,
    Canceled,
}

/// <summary>One line of a leaderboard.</summary>
public sealed record Score(string Player, long Value, bool IsOwn);

/// <summary>The platform's games service: an account, achievements and leaderboards. Answers come on a later frame.</summary>
public interface IGamesService
{
    bool IsAuthenticated { get; }

    /// <summary>Names the player's cloud copy, so it outlasts the local profile. None while signed out.</summary>
    string? UserId { get; }

    string? UserName { get; }

    /// <param name="mayAsk">The service may show its own sign-in screen.</param>
    void Authenticate(bool mayAsk, Action<SignInStatus> done);

    void ReportProgress(string achievementId, float percent, Action<bool> done);

    /// <summary>For an achievement that counts: so many in all. The service knows how many steps it takes.</summary>
    void ReportSteps(string achievementId, int steps, Action<bool> done);

    /// <summary>Percent by achievement id.</summary>
    void LoadAchievements(Action<IReadOnlyDictionary<string, float>> loaded);

    void ReportScore(string leaderboardId, long score, Action<bool> done);

    /// <summary>The best first.</summary>
    void LoadScores(string leaderboardId, Action<IReadOnlyList<Score>> loaded);

    void ShowAchievements();

    void ShowLeaderboard(string leaderboardId);
}
