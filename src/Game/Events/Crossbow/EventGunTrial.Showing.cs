using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.Crossbow;

/// <summary>Writes the player's state into the screen.</summary>
public sealed partial class EventGunTrial
{
    private const int TextTicketsReset = 5615,
        TextNextTickets = 5616;

    /// <summary>The second form's ranks: their numbers begin here.</summary>
    private const int FirstRankOfForm2 = 100;

    /// <summary>Rows above the one that the list scrolls to, and seconds until it does.</summary>
    private const int RowsAbove = 2;
    private const float ScrollsAfter = 1f;

    /// <summary>Percent.</summary>
    public const int Whole = 100;

    /// <summary>Whose ranks the list holds.</summary>
    private MiniEventWeek shownWeek;

    /// <summary>The second form draws each rank's prize once for a run; a visit to another week must not draw again.</summary>
    private readonly Dictionary<int, int> draws = [];

    private Routine? scrolling;
    private OncePerSecond countdown;

    public override void Refresh()
    {
        bool isInfo = _stateEvent == stateEvent.EventInfo && curminieventinfo != null && curuserData != null;
        eventPanel.Object.Active = !isInfo;
        infoPanel.Object.Active = isInfo;
        if (isInfo)
        {
            ShowWeek(curminieventinfo!);
        }
        else
        {
            topBar.Rename(VUtil.GetString(TextTrial), VUtil.GetString(TextBuild));
            UpdateMiniEvent();
        }
    }

    /// <summary>What decides a rank's prize in this run, from 0 to 99.</summary>
    public int DrawFor(int rank) => draws.TryGetValue(rank, out int draw) ? draw : draws[rank] = Rng.Range(0, Whole);

    /// <summary>The current week comes first, and the others follow in their cycle.</summary>
    public void UpdateMiniEvent()
    {
        int first = LazyEventController.GetCurMainMiniGame() is > 0 and var current ? current : Weeks;
        foreach ((int i, EventGunTrialMiniItem card) in miniEventItem.Index())
        {
            card.SetUp((MiniEventWeek)((first - 1 + i) % Weeks + 1));
        }
    }

    /// <summary>Score, tickets and what can be done with them.</summary>
    public void UpdateCurrentScore()
    {
        if (curuserData is not { } data || curminieventinfo is not { } info)
        {
            return;
        }

        int state = GetTicketInfo();
        bool isPlayed = info.form != MiniEventForm.Form3;
        scoreIcon.Object.Active = goScore.Object.Active = info.form != MiniEventForm.Form4;
        scoreIcon.ShowMiniEvent(isPlayed ? "MonkeyToken" : "Reed");
        int score = isPlayed ? data.token : data.TimesOpened;
        goScore.Text = $"{LazyEventController.GetScoreDesByForm(info.form)} [F0A63A]{VUtil.GetStringFormatNum(score)}[-]";
        ticketIcon.ShowMiniEvent(info.form == MiniEventForm.Form4 ? "BullseyeTicket" : "GachaTicket");
        lbTicket.Text = isPlayed ? $"{data.ticket}/{info.ticketperday}" : $"{data.ticket}";
        lbTicket.Color = !isPlayed || state >= 2 ? Palette.Bone : Palette.Danger;
        btnStart.Object.Active = state >= 2;
        btnGetTicket.Object.Active = state == 1;
        outOfTicket.Object.Active = state == 0;
    }

    /// <summary>How far the crossbow has come.</summary>
    public void UpdateProcessPiece() => pieces.Refresh();

    protected override void Step()
    {
        if (countdown.IsDue(GameDay.LeftOfToday.Ticks))
        {
            UpdateRemainTime();
        }
    }

    private void ShowWeek(MiniEventInfo info)
    {
        topBar.Rename(LazyEventController.GetMiniGameName(info.gameplay), VUtil.GetString(TextTrial));
        eventIcon.ShowMiniEvent(LazyEventController.GetMiniEventSpriteName(info.gameplay));
        description.Text = LazyEventController.GetMiniGameDes(info.gameplay);
        goPlayGroup.Object.Active = info.form != MiniEventForm.Form3;
        goArmor.Object.Active = info.gameplay == MiniEventGameplay.KillZombie; // Targets do not strike back.
        armor.Refresh();
        rankPanel.Object.Active = info.form is MiniEventForm.Form1 or MiniEventForm.Form2;
        goInfoForm3.Object.Active = info.form == MiniEventForm.Form3;
        goInfoForm4.Object.Active = info.form == MiniEventForm.Form4;
        switch (info.form)
        {
            case MiniEventForm.Form1 or MiniEventForm.Form2:
                InitRankReward(info.form);
                break;
            case MiniEventForm.Form3:
                foreach (
                    (EventGunTrialGachaBox box, ConfigForm3GachaBoxRecord row) in gachaboxs.Zip(
                        ConfigManager.instance.configForm3GachaBox.records
                    )
                )
                {
                    box.SetUp(row);
                }

                break;
            case MiniEventForm.Form4:
                ringBoard.Refresh();
                break;
        }

        UpdateCurrentScore();
        UpdateProcessPiece();
        UpdateCheatStatus();
        UpdateRemainTime();
    }

    /// <summary>The highest rank first.</summary>
    private void InitRankReward(MiniEventForm form)
    {
        if (shownWeek == curEventWeek)
        {
            foreach (EventGunTrialItem rank in ranks)
            {
                rank.UpdateBtnClaim();
            }

            return;
        }

        shownWeek = curEventWeek;
        int number = 0;
        ranks.Show(
            ConfigManager
                .instance.configEventGunTrialItemRequired.GetListRank()
                .Where(rank => rank.RandId >= FirstRankOfForm2 == (form == MiniEventForm.Form2))
                .Reverse(),
            (row, rank) => row.SetData(++number, rank, form)
        );
        rankList.Reset();
    }

    /// <summary>A moment after the week has opened, the list shows the highest prize that waits.</summary>
    private void ScrollToReward()
    {
        scrolling?.Stop();
        scrolling = rankPanel.Object.Active ? StartRoutine(ScrollLater()) : null;
    }

    private IEnumerator<Wait> ScrollLater()
    {
        yield return Wait.Seconds(ScrollsAfter);
        if (ranks.FirstOrDefault(rank => !rank.isClaimed && rank.IsRewardAvailable()) is { } waiting)
        {
            rankList.ScrollTo((waiting.curRewardIndex - 1 - RowsAbove) * EventGunTrialItem.Height);
        }
    }

    /// <summary>Until the server's midnight.</summary>
    private void UpdateRemainTime()
    {
        if (infoPanel.Object.Active && goPlayGroup.Object.Active)
        {
            int text = Form == MiniEventForm.Form4 ? TextNextTickets : TextTicketsReset;
            lbReset.Text = $"{VUtil.GetString(text)} {UntilMidnight(GameDay.Now)}";
        }
    }

    /// <summary>The last second of the day reads 00:00:00.</summary>
    public static string UntilMidnight(DateTime now) => $"{23 - now.Hour:00}:{59 - now.Minute:00}:{59 - now.Second:00}";
}
