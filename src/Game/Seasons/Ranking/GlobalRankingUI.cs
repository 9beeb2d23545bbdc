/*
 * Shows one mode's leaderboard and keeps it in step with the server. Refresh puts up the
 * connecting notice and asks; if no request goes out, it calls Init at once with the stored
 * Leaderboard. Otherwise Init runs on the Leaderboard's Changed event, which is also raised when
 * the server refuses, so the notice comes down either way. Init turns players, free places,
 * brackets and neighbours into Line records, which the rows then display.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>The leaderboard: the best, the brackets' prizes, the player's neighbours, and the own row below them all.</summary>
public sealed class GlobalRankingUI : Component
{
    private const float Pitch = GRankingItemUI.Height + Metrics.Hair,
        OwnCaption = 26f,
        Head = 20f;

    private ScrollView list = null!;
    private WidgetList<GRankingItemUI> rows = null!;
    private GRankingItemUI UserRankItem = null!;
    private Label Connecting = null!,
        ownCaption = null!;

    private SeasonManager season = null!;

    private SeasonClient Server => season.Server;

    public static GlobalRankingUI Add(SceneObject page, SeasonManager season) =>
        page.Add<GlobalRankingUI>(panel =>
        {
            // Set before Build, which already reads season.ScoreIcon; Enabled reaches the
            // Leaderboard through it too.
            panel.season = season;
            panel.Build();
        });

    /// <summary>Asks the server, or shows what is known when it was asked a moment ago.</summary>
    public void Refresh()
    {
        ShowConnecting(true);
        if (!Server.Request_GetLeaderBoard())
        {
            Init();
        }
    }

    public void Init()
    {
        Leaderboard board = Server.Leaderboard;
        // Without a prize table the list stays empty, since the free places and brackets come from
        // it and Lines drops players without a prize.
        ConfigGlobalRankingReward? prizes = season.PrizesOf(season.CurId);
        GRankingData? own = board.RankingData_User;
        ShowConnecting(false);

        // The first places are promised also while nobody holds them.
        IEnumerable<Line> free = (prizes?.records ?? [])
                .Where(prize => prize.SingleRank > 0 && !board.RankingData_Top.Exists(player => player.Rank == prize.SingleRank))
                .Select(prize => new Line(null, prize, false)),
            brackets = (prizes?.GetAllGroupRankConfigs() ?? []).Select(bracket => new Line(null, bracket, false));
        // Players and free places are merged by rank: if 1 and 3 are held and place 2 has a prize,
        // the free line for 2 lands between them. Brackets and then neighbours follow unsorted.
        // Prize is never null where Player is, because only free places lack a player at that
        // point.
        rows.Show(
            Lines(board.RankingData_Top, true)
                .Concat(free)
                .OrderBy(line => line.Player?.Rank ?? line.Prize!.SingleRank)
                .Concat(brackets)
                .Concat(Lines(board.RankingData_Group, false)),
            (row, line) => row.SetData(own, line.Player, line.Prize, line.HidesScore)
        );
        list.Reset();
        UserRankItem.SetData(own, own, own == null ? null : PrizeOf(own), hideScore: false);
        // All is true for empty lists, so an empty board also counts as being alone. The
        // comparison goes by name only.
        bool isAlone = board.RankingData_Top.Concat(board.RankingData_Group).All(player => player.PlayerName == own?.PlayerName);
        ownCaption.Text = isAlone ? Say("You. Nobody else plays on this server yet.") : Say("You");

        // Rank 0 means unranked and earns no prize, so it is not looked up.
        ConfigGlobalRankingRewardRecord? PrizeOf(GRankingData player) =>
            player.Rank < 1 ? null : prizes?.GetConfigByRank(player.Rank, board.TotalUser);

        IEnumerable<Line> Lines(List<GRankingData> players, bool hideScore) =>
            players.Select(player => new Line(player, PrizeOf(player), hideScore)).Where(line => line.Prize != null);
    }

    protected override void Enabled() => Listen(Server.Leaderboard, nameof(Leaderboard.Changed), Init);

    private void ShowConnecting(bool isConnecting)
    {
        Connecting.Object.Active = isConnecting;
        list.Object.Active = UserRankItem.Object.Active = ownCaption.Object.Active = !isConnecting;
    }

    private void Build()
    {
        Area room = Object.Room();
        Area prizes = room.TopPart(Head).Inset(Metrics.Small, 0f);
        Object.AddLabel("Head", Say("Paid when the season ends"), TypeScale.Caption, prizes, Palette.Ash, TextAlign.Right);
        list = Object.AddScroll("RankingItemList", room.WithoutTop(Head).WithoutBottom(Pitch + OwnCaption));
        // Row i lies i pitches below the list's top, so the rows do not overlap.
        rows = new(i =>
            GRankingItemUI.Add(
                list.Content,
                $"Row{i}",
                list.LocalRect.TopPart(GRankingItemUI.Height).Move(0f, -i * Pitch),
                season.ScoreIcon
            )
        );
        // Cut to the list's width, so that its columns line up with the rows above.
        UserRankItem = GRankingItemUI.Add(
            Object,
            "UserRankItem",
            room.BottomPart(Pitch).WithoutRight(room.Width - list.Width),
            season.ScoreIcon
        );
        ownCaption = Object.AddLabel(
            "OwnCaption",
            "",
            TypeScale.Caption,
            room.WithoutBottom(Pitch).BottomPart(OwnCaption).Inset(Metrics.Small, 0f),
            Palette.Ash
        );
        Connecting = Object.AddLabel(
            "Connecting",
            Say("Try to establish connection ..."),
            TypeScale.Body,
            room,
            Palette.Ash,
            TextAlign.Centre
        );
    }

    /// <summary>
    /// Free places and brackets carry only a prize; a player's line that passes the filter in Lines
    /// has both.
    /// </summary>
    private sealed record Line(GRankingData? Player, ConfigGlobalRankingRewardRecord? Prize, bool HidesScore);
}
