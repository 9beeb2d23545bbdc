using SableFen.Art.Characters;
using SableFen.Art.Equipment;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Nobody should say "him again" of two who stand there together.</summary>
public sealed class TwinTests(ITestOutputHelper output)
{
    /// <summary>As many of the dead as are seen at once in a hard wave, and the latest corpses beside them.</summary>
    private const int Standing = 8,
        Lying = 4;

    [Fact]
    public void The_waves_of_all_missions_have_hardly_any_twins()
    {
        using var field = new ZombieArena();
        ConfigManager tables = ConfigManager.instance;
        ConfigZombie zombies = tables.configZombieRegion;
        int pairs = 0,
            twins = 0,
            waves = 0,
            clean = 0;
        foreach (
            IGrouping<(int, byte), ConfigMissionRecord> wave in tables.configMissionRegion.records.GroupBy(row =>
                (row.Mission, row.Wave)
            )
        )
        {
            List<(WalkerBody Person, string? Headgear)> crowd = [];
            int before = twins;
            foreach (ConfigMissionRecord row in wave)
            {
                ZombieRecord zombie = zombies.GetZombieRecord(row.IDZombie)!;
                if (ZombieKinds.Of((ZombieModel)zombie.zombieType)?.People is not { } kind)
                {
                    continue;
                }

                for (int i = 0; i < row.Number; i++)
                {
                    string? hat = zombie.hatId == 0 ? null : HatsOf(kind)[Rng.Range(0, HatsOf(kind).Count)].Name;
                    WalkerBody person = Walkers.Pick(
                        kind,
                        hat,
                        [.. crowd.Select((other, i) => new Bystander(other.Person.Seen(other.Headgear), false))]
                    );
                    Impression seen = person.Seen(hat);
                    pairs += crowd.Count;
                    twins += crowd.Count(other => seen.IsTwinOf(other.Person.Seen(other.Headgear)));
                    crowd.Add((person, hat));
                    if (crowd.Count > Math.Min(Standing, row.maxZombies == 0 ? Standing : row.maxZombies))
                    {
                        crowd.RemoveAt(0);
                    }
                }
            }

            waves++;
            clean += twins == before ? 1 : 0;
        }

        output.WriteLine($"{twins} pairs of twins among {pairs}, {clean} of {waves} waves without any");
        Assert.InRange(twins / (double)pairs, 0, 0.002);
    }

    private static IReadOnlyList<HatDesign> HatsOf(WalkerKind kind) =>
        kind switch
        {
            WalkerKind.Policeman => Hats.Constables,
            WalkerKind.Machinist => Hats.Stokers,
            _ => Hats.Souwesters,
        };
}
