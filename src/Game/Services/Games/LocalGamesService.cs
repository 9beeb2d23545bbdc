/*
 * Plays the games service from the preferences alone: an account id, a table of achievement
 * percentages and one score for each leaderboard. Authenticate comes first, for it sets the UserId
 * on which IsAuthenticated and the shown name rest. Reports read the stored value, keep the higher
 * one and write it back. Answers go through the run's Post and not straight to the caller. The two
 * Show methods give GamesServiceList a function that reads the stored values again at each
 * refresh.
 */
using System.Security.Cryptography;
using System.Text;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Ui;

namespace SableFen.Game.Services;

/// <summary>
/// The desktop's games service. It uses no network and asks for no password: the account is the one named in the settings, else
/// that of this machine's user, so it is the same again after the profile was deleted.
/// </summary>
public sealed class LocalGamesService : IGamesService
{
    private const string AccountKey = "standin_games_account";
    private const string AchievementsKey = "standin_games_achievements";
    /// <summary>
    /// The leaderboard's id is added to it, so each board has its own entry.
    /// </summary>
    private const string ScoreKey = "standin_games_score_";

    /// <summary>
    /// The same five stand on whichever leaderboard is asked for.
    /// </summary>
    private static readonly Score[] rivals =
    [
        new("Marta Quill", 96, false),
        new("Old Tolliver", 61, false),
        new("Ines Harrow", 38, false),
        new("Bosun Pike", 17, false),
        new("Wren", 5, false),
    ];

    /// <summary>How sign-ins end; a switch for trying the failures.</summary>
    public SignInStatus NextSignIn { get; set; }

    public bool IsAuthenticated => UserId != null;

    public string? UserId { get; private set; }

    /// <summary>
    /// An id that ends in 3F9A gives "Warden 3F9A". The cut needs four characters: Authenticate
    /// takes a kept id only if it is longer than that, and IdOf makes 25.
    /// </summary>
    public string? UserName => UserId == null ? null : $"Warden {UserId[^4..]}";

    /// <summary>
    /// Read anew at each access, so a change to the dictionary is lost unless it is written back,
    /// as ReportProgress does. A percentage that cannot be parsed counts as 0.
    /// </summary>
    private static Dictionary<string, float> Achievements =>
        TextCodecs
            .DictionaryStringString.Read(Preferences.GetText(AchievementsKey))
            .ToDictionary(one => one.Key, one => float.TryParse(one.Value, out float percent) ? percent : 0f);

    public void Authenticate(bool mayAsk, Action<SignInStatus> done) =>
        Run.Current.Post(() =>
        {
            // Success is the enum's first value, so sign-ins succeed unless NextSignIn is set.
            // Another outcome leaves UserId alone, and a player who was signed in stays so.
            if (NextSignIn == SignInStatus.Success)
            {
                string named = NetworkInfos.Settings.Account;
                // The kept id goes before a new digest, so it survives a change of the user's or
                // the machine's name.
                UserId =
                    named != "" ? IdOf(named)
                    : Preferences.GetText(AccountKey) is { Length: > 4 } kept ? kept
                    : IdOf($"{Environment.UserName}@{Environment.MachineName} {MachineId.Read()}");
                // An account from the settings is not kept. Once the setting is empty again, the
                // machine's own id comes back.
                if (named == "")
                {
                    Preferences.SetText(AccountKey, UserId);
                }
            }

            done(NextSignIn);
        });

    /// <summary>Progress never goes back.</summary>
    public void ReportProgress(string achievementId, float percent, Action<bool> done)
    {
        Dictionary<string, float> all = Achievements;
        // With 60 stored, a report of 40 leaves 60. An achievement not yet in the table starts
        // from 0.
        all[achievementId] = Math.Max(percent, all.GetValueOrDefault(achievementId));
        Preferences.SetText(
            AchievementsKey,
            TextCodecs.DictionaryStringString.Write(all.ToDictionary(one => one.Key, one => $"{one.Value}"))
        );
        Run.Current.Post(() => done(true));
    }

    public void ReportSteps(string achievementId, int steps, Action<bool> done)
    {
        // An achievement without a row takes a single step.
        int needed = VAchievementManager.RowOf(achievementId)?._counter ?? 1;
        // With 50 needed, 20 steps make 40 percent, and 80 steps stop at 100. The cast to float
        // keeps 20 / 50 from becoming 0.
        ReportProgress(achievementId, 100f * Math.Min(steps / (float)needed, 1f), done);
    }

    public void LoadAchievements(Action<IReadOnlyDictionary<string, float>> loaded) =>
        Run.Current.Post(() => loaded(Achievements));

    /// <summary>The best score counts.</summary>
    public void ReportScore(string leaderboardId, long score, Action<bool> done)
    {
        Preferences.SetText(ScoreKey + leaderboardId, $"{Math.Max(score, OwnScore(leaderboardId))}");
        Run.Current.Post(() => done(true));
    }

    public void LoadScores(string leaderboardId, Action<IReadOnlyList<Score>> loaded) =>
        Run.Current.Post(() => loaded(Scores(leaderboardId)));

    /// <summary>
    /// The highest percentage comes first; equal ones follow their rows' achievementId, with those
    /// that have no row last. Rounding down shows 99.6 as 99%, so 100% appears only on a line that
    /// is marked as won.
    /// </summary>
    public void ShowAchievements() =>
        GuiManager
            .instance.Get<GamesServiceList>()
            .Show(
                UiScreen.Say("Player account"),
                () =>
                    [
                        .. Achievements
                            .OrderByDescending(one => one.Value)
                            .ThenBy(one => VAchievementManager.RowOf(one.Key)?.achievementId ?? int.MaxValue)
                            .Select(one => new ListLine(
                                VAchievementManager.GetServiceName(one.Key),
                                $"{MathF.Floor(one.Value):0}%",
                                one.Value >= 100f,
                                VAchievementManager.GetServiceText(one.Key)
                            )),
                    ],
                UserName is { } name ? string.Format(UiScreen.Say("You are {0}."), name) : ""
            );

    /// <summary>
    /// Places count from 0 and are shown from 1. Signed out, the player's own line has an empty
    /// name and reads "You".
    /// </summary>
    public void ShowLeaderboard(string leaderboardId) =>
        GuiManager
            .instance.Get<GamesServiceList>()
            .Show(
                UiScreen.Say("Leaderboard"),
                () =>
                    [
                        .. Scores(leaderboardId)
                            .Select(
                                (score, place) =>
                                    new ListLine(
                                        $"{place + 1}.  {(score.Player.Length > 0 ? score.Player : UiScreen.Say("You"))}",
                                        VUtil.FormatNumberWithComma(score.Value),
                                        score.IsOwn
                                    )
                            ),
                    ],
                leaderboardId == GPGSManager.CampaignLeaderboard ? UiScreen.Say("Missions won in the campaign") : ""
            );

    /// <summary>A digest, so that no name leaves the device. In capitals, as the settings show it.</summary>
    private static string IdOf(string account) =>
        "G" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(account)), 0, 12);

    /// <summary>
    /// A missing or unreadable entry counts as 0, so the player has a line before the first report.
    /// </summary>
    private static long OwnScore(string leaderboardId) =>
        long.TryParse(Preferences.GetText(ScoreKey + leaderboardId), out long score) ? score : 0;

    /// <summary>
    /// The sort is stable and the player is appended last, so a tie leaves the rival ahead: a score
    /// of 17 takes fifth place, and 18 takes fourth.
    /// </summary>
    private Score[] Scores(string leaderboardId) =>
        [.. rivals.Append(new Score(UserName ?? "", OwnScore(leaderboardId), true)).OrderByDescending(score => score.Value)];
}
