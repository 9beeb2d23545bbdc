namespace SableFen.Balance.Missions;

/// <summary>
/// The sniper's ten missions, from two towers in turn. The lent rifle fires six rounds, one a second, so the street fills slowly;
/// each mission brings one new thing to deal with.
/// </summary>
public static class SniperMissions
{
    /// <summary>Whose zombies they bring.</summary>
    public const int District = 3;

    private const int Lighthouse = 71,
        GullTower = 72;

    public static readonly Mission[] All =
    [
        new(Lighthouse, 0.1, "", "3 drifter.old c/3", "2 drifter l/3.5, 2 drifter r+2/3.5"),
        new(GullTower, 0.1, "", "4 drifter c/2.5", "2 stoker l/4, 3 drifter r+2/3", "!5 drifter c/1"),
        new(
            Lighthouse,
            0.15,
            "",
            "3 drifter.hat c/3.5",
            "2 drifter w/4, 2 drifter.hat r+2/3.5",
            "!3 drifter g/3.5, 3 stoker.hat c+2/3"
        ),
        new(GullTower, 0.25, "", "3 hound c/4", "3 hound l/3.5, 2 drifter r/3", "!4 hound r/3.5, 3 drifter c/3")
        {
            Goal = Goal.KillKind,
            Prey = "hound",
            Count = 10,
        },
        new(
            Lighthouse,
            0.25,
            "",
            "3 drifter c/1, 1 drowned c+1.5/1",
            "4 stoker l/1, 1 drowned l+2/1, 2 drifter r+5/3",
            "!6 drifter r/0.8, 2 drowned r+1/2.5, 2 stoker c+6/3"
        ),
        new(
            GullTower,
            0.3,
            "",
            "2 constable.shield c/5",
            "2 constable.shield l/5, 3 drifter t+2/3.5",
            "!3 constable.armed c/5, 3 drifter.hat r+3/3"
        ),
        new(
            Lighthouse,
            0.3,
            "",
            "3 drifter.runner c/3",
            "2 bilge l/6, 3 drifter.runner r+2/3",
            "!4 drifter.runner l/2.5, 2 bilge r+2/6, 3 stoker w+5/4"
        )
        {
            Goal = Goal.Kill,
            Count = 15,
        },
        new(
            GullTower,
            0.4,
            "",
            "8 drifter c/3.5, 5 stoker l+8/5, 5 drifter.hat r+14/4",
            "!10 drifter.runner c/3, 6 stoker r+4/5, 6 drifter g+8/5"
        )
        {
            Goal = Goal.Survive,
            Count = 75,
        },
        new(
            Lighthouse,
            0.4,
            "",
            "1 stoker.giant c/1, 3 drifter l+3/3",
            "2 stoker.giant r/8, 3 hound l+4/4",
            "!2 stoker.giant c/8, 4 constable.hat w+3/4"
        ),
        new(
            GullTower,
            0.5,
            "",
            "4 constable.armed c/4, 2 hound l+6/4",
            "4 drifter.runner r/2.5, 2 drowned l+2/5, 2 bilge c+5/6",
            "3 stoker t/4, 3 drifter.hat g+2/4",
            "!2 stoker.giant c/8, 5 drifter.runner l+3/3, 3 hound r+9/4"
        ),
    ];

    /// <summary>The first missions' dead fall to one round in the body; later ones ask for the head.</summary>
    public static double Health(int number) => 1 + (0.09 * number);

    /// <summary>The last one can be played again and again without energy, and pays what a supply run of the first district does.</summary>
    public static int Cash(int number) => number == All.Length ? 550 : 400 + (200 * number);

    /// <summary>None for the last, which can be played again and again.</summary>
    public static int Gold(int number) => number == All.Length ? 0 : (number + 2) / 3;
}
