namespace SableFen.Game.Events;

/// <summary>Which of the four crossbow mini events are on. The server shows each for its time.</summary>
public sealed partial class LazyEventController
{
    public static MiniEventStatus GetMiniEventStatus(MiniEventWeek eventweek)
    {
        (bool isVisible, DateTime start) = eventweek switch
        {
            MiniEventWeek.Week1 => (Server.isMiniGame1Visible, Server.timeToStartMinigame1),
            MiniEventWeek.Week2 => (Server.isMiniGame2Visible, Server.timeToStartMinigame2),
            MiniEventWeek.Week3 => (Server.isMiniGame3Visible, Server.timeToStartMinigame3),
            MiniEventWeek.Week4 => (Server.isMiniGame4Visible, Server.timeToStartMinigame4),
            _ => default,
        };
        return isVisible ? MiniEventStatus.Active
            : Server.ServerNow < start ? MiniEventStatus.Incoming
            : MiniEventStatus.Finished;
    }
}
