using SableFen.Engine;
using SableFen.Game.Services;

namespace SableFen.Game.Tests.Services;

/// <summary>What becomes of a report on its way.</summary>
public enum Line
{
    Works,
    LosesReports,
    LosesReplies,
    Refuses,
}

/// <summary>A games service on the other end of a line, with an account that outlasts runs.</summary>
internal sealed class RemoteAccount : IGamesService
{
    private readonly Dictionary<string, float> achievements = [];

    public Line Line { get; set; }

    public bool IsAuthenticated { get; private set; }

    public string? UserId => IsAuthenticated ? "G0" : null;

    public string? UserName => UserId;

    /// <summary>Achievements that were reported as won, as often as they were.</summary>
    public List<string> Won { get; } = [];

    public Dictionary<string, long> Scores { get; } = [];

    /// <summary>How often its list of achievements was opened.</summary>
    public int Pages { get; private set; }

    public float this[string achievement] => achievements.GetValueOrDefault(achievement);

    /// <summary>The program has ended: the next one signs in anew.</summary>
    public void SignOut() => IsAuthenticated = false;

    public void Authenticate(bool mayAsk, Action<SignInStatus> done) =>
        Run.Current.Post(() =>
        {
            IsAuthenticated = Line == Line.Works;
            done(IsAuthenticated ? SignInStatus.Success : SignInStatus.InternalError);
        });

    public void ReportProgress(string achievementId, float percent, Action<bool> done)
    {
        if (Line is Line.Works or Line.LosesReplies)
        {
            achievements[achievementId] = Math.Max(percent, this[achievementId]);
            if (percent >= 100f)
            {
                Won.Add(achievementId);
            }
        }

        if (Line is Line.Works or Line.Refuses)
        {
            Run.Current.Post(() => done(Line == Line.Works));
        }
    }

    public void ReportSteps(string achievementId, int steps, Action<bool> done) => ReportProgress(achievementId, 1f, done);

    public void LoadAchievements(Action<IReadOnlyDictionary<string, float>> loaded)
    {
        if (Line == Line.Works)
        {
            var copy = new Dictionary<string, float>(achievements);
            Run.Current.Post(() => loaded(copy));
        }
    }

    public void ReportScore(string leaderboardId, long score, Action<bool> done)
    {
        if (Line is Line.Works or Line.LosesReplies)
        {
            Scores[leaderboardId] = score;
        }
    }

    public void LoadScores(string leaderboardId, Action<IReadOnlyList<Score>> loaded) { }

    public void ShowAchievements() => Pages++;

    public void ShowLeaderboard(string leaderboardId) { }
}
