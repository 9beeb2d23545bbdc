using SableFen.Game.Config;

namespace SableFen.Game.Tests.Campaign.Careers;

/// <summary>One battle of a career, as its player would tell it.</summary>
/// <param name="Health">Left at the end; aid kits counted in.</param>
/// <param name="Parts">Levels built into the gun.</param>
/// <param name="Cash">In the pocket when the next night begins, like everything after it.</param>
/// <param name="Evening">Hours since the first battle.</param>
internal sealed record Night(
    RegionMissionType Kind, int Mission, bool Won, float Seconds, int Health, int Kits, int Shots, int HeadShots, int Kills,
    string Gun, int Parts, int Damage, int Cash, int Gold, int Level, double Evening)
{
    public string Name => Kind == RegionMissionType.Trial ? $"{Kind}" : $"{Kind} {Mission}";
}
