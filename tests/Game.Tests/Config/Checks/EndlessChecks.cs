using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

/// <summary>Endless battles ask for blocks of five waves, so a mission must fill exactly one block.</summary>
public sealed class EndlessWavesFillTheirBlocks : ContentCheck
{
    public override IEnumerable<string> Faults() => Of(Tables.configEndlessMission, 45).Concat(Of(Tables.configARMission, 20));

    private static IEnumerable<string> Of(ConfigMission waves, int last)
    {
        for (var wave = 1; wave <= last; wave += 5)
        {
            var missions = waves.GetMissionId(wave, wave + 4);
            var numbers = missions
                .SelectMany(mission => waves.GetConfigByMission(mission)!)
                .Select(row => (int)row.Wave)
                .Distinct()
                .Order();
            if (!numbers.SequenceEqual(Enumerable.Range(wave, 5)))
            {
                yield return $"{waves.LocationOf(0)}: the block from wave {wave} has the waves {string.Join(' ', numbers)}";
            }
        }
    }
}
