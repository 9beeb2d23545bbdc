/*
 * Tells which crossbow mini event is on, finds its settings, texts and player record, and hands
 * out the daily tickets. ActiveNextMiniEvent turns the start and end times into four visibility
 * flags on Server, and the status methods trust those flags, so it has to run before they are
 * asked. InitMiniEventData creates the player's records once, and MonkeyEventResetDaily then
 * renews them by the form of each event. Records and settings are matched by position.
 */
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Events;

/// <summary>The four crossbow mini events. The server shows each for its time.</summary>
public sealed partial class LazyEventController
{
    /// <summary>The player's record of the mini event that he is in; none before he has opened their screen.</summary>
    public MiniEventStoreData? CurMiniEvent => GetMiniEventUserData((MiniEventWeek)curEventWeek);

    /// <summary>
    /// The record of a week lies at index week - 1. Records are created in the order of
    /// Settings.miniEventInfos, so that list has to follow the weeks.
    /// </summary>
    private static List<MiniEventStoreData> Records => Game.userData.crossbowminieventdata;

    /// <summary>The first one on show, from 1; 0 for none.</summary>
    public static int GetCurMainMiniGame() =>
        Server.isMiniGame1Visible ? 1
        : Server.isMiniGame2Visible ? 2
        : Server.isMiniGame3Visible ? 3
        : Server.isMiniGame4Visible ? 4
        : 0;

    /// <summary>Shows the mini events whose time it is by the server's clock.</summary>
    public static void ActiveNextMiniEvent()
    {
        // On from the start until the end has passed. The pattern with var always matches and only
        // gives names to the two times.
        bool IsOn(MiniEventWeek week) => TimesOf(week) is var (start, end) && Countdown.IsPast(start) && !Countdown.IsPast(end);
        Server.isMiniGame1Visible = IsOn(MiniEventWeek.Week1);
        Server.isMiniGame2Visible = IsOn(MiniEventWeek.Week2);
        Server.isMiniGame3Visible = IsOn(MiniEventWeek.Week3);
        Server.isMiniGame4Visible = IsOn(MiniEventWeek.Week4);
    }

    /// <summary>
    /// An unknown week gives two default dates, not an exception.
    /// </summary>
    public static (DateTime Start, DateTime End) TimesOf(MiniEventWeek eventweek) =>
        eventweek switch
        {
            MiniEventWeek.Week1 => (Server.timeToStartMinigame1, Server.timeToEndMinigame1),
            MiniEventWeek.Week2 => (Server.timeToStartMinigame2, Server.timeToEndMinigame2),
            MiniEventWeek.Week3 => (Server.timeToStartMinigame3, Server.timeToEndMinigame3),
            MiniEventWeek.Week4 => (Server.timeToStartMinigame4, Server.timeToEndMinigame4),
            _ => default,
        };

    public static MiniEventStatus GetMiniEventStatus(MiniEventWeek eventweek)
    {
        bool isVisible = eventweek switch
        {
            MiniEventWeek.Week1 => Server.isMiniGame1Visible,
            MiniEventWeek.Week2 => Server.isMiniGame2Visible,
            MiniEventWeek.Week3 => Server.isMiniGame3Visible,
            MiniEventWeek.Week4 => Server.isMiniGame4Visible,
            _ => false,
        };
        // The flag outweighs the times. An event whose start has passed reads as Finished while
        // its flag is down, even before its end, until ActiveNextMiniEvent raises it.
        return isVisible ? MiniEventStatus.Active
            : !Countdown.IsPast(TimesOf(eventweek).Start) ? MiniEventStatus.Incoming
            : MiniEventStatus.Finished;
    }

    /// <summary>
    /// Searches by the week itself, not by position; null when the settings do not list it.
    /// </summary>
    public static MiniEventInfo? GetMiniEventInfo(MiniEventWeek week) => Settings.miniEventInfos.Find(one => one.week == week);

    /// <summary>
    /// Null for week 0, whose index is -1, and as long as no records exist.
    /// </summary>
    public static MiniEventStoreData? GetMiniEventUserData(MiniEventWeek week) => Records.ElementAtOrDefault((int)week - 1);

    /// <summary>
    /// Known returns a number, so the name ends in digits and not in the name of the gameplay.
    /// </summary>
    public static string GetMiniEventSpriteName(MiniEventGameplay gameplay) => $"MiniEvent{Known(gameplay)}";

    /// <summary>
    /// Text ids are counted up from a base: gameplay 2 has its name at 100117 and its description
    /// at 100121.
    /// </summary>
    public static string GetMiniGameName(MiniEventGameplay gameplay) => VUtil.GetString(100115 + Known(gameplay));

    /// <summary>
    /// The two ranges lie four apart, so a gameplay numbered 4 would have its name at 100119, where
    /// the description of number 0 is.
    /// </summary>
    public static string GetMiniGameDes(MiniEventGameplay gameplay) => VUtil.GetString(100119 + Known(gameplay));

    /// <summary>What is counted in mini events of this form.</summary>
    public static string GetScoreDesByForm(MiniEventForm formEvent) =>
        VUtil.GetString(
            formEvent switch
            {
                MiniEventForm.Form1 => 5592,
                MiniEventForm.Form2 => 5593,
                MiniEventForm.Form3 => 5610,
                _ => 100128,
            }
        );

    /// <summary>The player's records begin when he first opens the mini events' screen.</summary>
    public static void InitMiniEventData()
    {
        // Filling only an empty list keeps the tickets and scores of later visits and the
        // positions of the records. Each event starts with one day's tickets.
        if (Records.Count == 0)
        {
            Records.AddRange(Settings.miniEventInfos.Select(one => new MiniEventStoreData { ticket = one.ticketperday }));
        }
    }

    /// <summary>A new day: tickets are handed out, and what counts by the day begins anew.</summary>
    public static void MonkeyEventResetDaily()
    {
        // Zip stops at the shorter list, so nothing happens for a player who has no records yet.
        foreach ((MiniEventInfo info, MiniEventStoreData data) in Settings.miniEventInfos.Zip(Records))
        {
            switch (info.form)
            {
                case MiniEventForm.Form1 or MiniEventForm.Form2:
                    data.buytime = 0;
                    // Tops up without taking away: with 3 a day, 1 ticket becomes 3, but 5 stay 5.
                    data.ticket = Math.Max(data.ticket, info.ticketperday);
                    break;
                case MiniEventForm.Form3:
                    data.ResetTimeOpenInDay();
                    break;
                // Here the day's number is added to what is left, so 5 with 3 a day become 8.
                // Outside the active time of week 4 no case matches and the record stays as it is.
                case MiniEventForm.Form4 when GetMiniEventStatus(MiniEventWeek.Week4) == MiniEventStatus.Active:
                    data.ticket += info.ticketperday; // Arrows.
                    break;
            }
        }
    }

    /// <summary>
    /// A number that the enum does not define is treated as ShotTarget, so sprite names and text
    /// ids stay among the known ones.
    /// </summary>
    private static int Known(MiniEventGameplay gameplay) =>
        Enum.IsDefined(gameplay) ? (int)gameplay : (int)MiniEventGameplay.ShotTarget;
}
