namespace SableFen.Balance.Missions;

/// <summary>The battles of the boss hunt: his crew first, then the Salvager himself with those who are left. No place is fetched.</summary>
public static class BossHunts
{
    public static readonly Mission[] All =
    [
        Hunt(11, "drifter", "drifter.runner", "l"),
        Hunt(12, "stoker", "hound", "c"),
        Hunt(13, "drifter", "drowned", "r"),
        Hunt(14, "stoker", "drifter.runner", "l"),
        Hunt(11, "bilge", "hound", "r") with
        {
            StandPoint = 2,
        },
    ];

    private static Mission Hunt(int place, string crew, string fast, string side) =>
        new(
            place,
            0.35,
            "",
            $"5 drifter c/1.2, 2 {crew} {side}+3/2",
            $"4 drifter.old {side}/1.4, 3 {fast} c+2/1.2, 3 {crew} r+6/1.8",
            $"!1 salvager c/1, 4 drifter l+5/3, 3 {fast} r+12/2.5, 3 {crew} l+20/3"
        );
}
