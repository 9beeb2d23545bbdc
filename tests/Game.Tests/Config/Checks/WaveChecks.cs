using SableFen.Game.Config;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Config;

/// <summary>Waves are numbered from 1 without a gap, in the order of the file; only the first can be there when the battle begins.</summary>
public sealed class WavesFollowEachOther : ContentCheck
{
    public override IEnumerable<string> Faults() => Of(Tables.configMissionRegion).Concat(Of(Tables.configMission));

    private static IEnumerable<string> Of(ConfigMission waves)
    {
        int mission = 0;
        int last = 0;
        return Rows(waves, row =>
        {
            int before = row.Mission == mission ? last : 0;
            mission = row.Mission;
            last = row.Wave;
            return row.Wave != before && row.Wave != before + 1
                    ? $"wave {row.Wave} of mission {row.Mission} follows wave {before}"
                : row.spawnImmediately == 1 && row.Wave > 1 ? $"wave {row.Wave} cannot be there at the start"
                : null;
        });
    }
}

/// <summary>No place has more than four stand points, each with eight areas, two crawl routes and two flight routes.</summary>
public sealed class WavesComeFromSomewhere : ContentCheck
{
    private const int Areas = 32,
        Routes = 8;

    public override IEnumerable<string> Faults() => Rows(Tables.configMissionRegion, row =>
        {
            var kind = (ZombieModel)(Tables.configZombieRegion.GetZombieRecord(row.IDZombie)?.zombieType ?? 0);
            return kind is ZombieModel.CrawlCeiling or ZombieModel.Desmodus
                ? row.Position < Routes
                    ? null
                    : $"no place has a route {row.Position}"
                : row.Position < Areas
                    ? null
                    : $"no place has an area {row.Position}";
        });
}
