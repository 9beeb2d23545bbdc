using SableFen.Game.Config;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>The outcome of one battle of a career.</summary>
/// <param name="DeadTime">Seconds before the first zombie was in range, or had fallen further out.</param>
/// <param name="Health">Left at the end; aid kits counted in.</param>
/// <param name="Wounds">All the health that was lost, whatever aid kits gave back.</param>
/// <param name="Parts">Levels built into the gun.</param>
/// <param name="Cash">Balance when the next battle begins, like the values after it.</param>
/// <param name="HoursPlayed">Hours since the first battle.</param>
internal sealed record BattleRecord(
    int Region,
    RegionMissionType Kind,
    int Mission,
    bool Won,
    float Seconds,
    float DeadTime,
    int Health,
    int Wounds,
    int Kits,
    int Shots,
    int HeadShots,
    int Kills,
    string Gun,
    int Parts,
    int Damage,
    int Cash,
    int Gold,
    int Level,
    double HoursPlayed
)
{
    public string Name => Kind == RegionMissionType.Trial ? $"{Region} {Kind}" : $"{Region} {Kind} {Mission}";
}
