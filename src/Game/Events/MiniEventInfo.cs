namespace SableFen.Game.Events;

/// <summary>The four crossbow mini events run one after another, a week each.</summary>
public enum MiniEventWeek
{
    None,
    Week1,
    Week2,
    Week3,
    Week4,
}

/// <summary>How a mini event pays: by ranks, by chance, by boxes for kills, or by rings of the target.</summary>
public enum MiniEventForm
{
    Form1 = 1,
    Form2,
    Form3,
    Form4,
}

public enum MiniEventGameplay
{
    ShotTarget = 1,
    KillZombie,
    KillBalloon,
    ShotBullEye,
}

public enum MiniEventStatus
{
    Incoming,
    Active,
    Finished,
}

/// <summary>One crossbow mini event, and its tickets: how many a day are free, and what more of them cost.</summary>
public sealed record MiniEventInfo(
    MiniEventWeek week,
    MiniEventForm form,
    MiniEventGameplay gameplay,
    int ticketperday = 0,
    int maxtimebuy = 0,
    int price = 0,
    int ticketonetimebuy = 0
);
