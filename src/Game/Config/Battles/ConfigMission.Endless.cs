using SableFen.Engine;

namespace SableFen.Game.Config;

public sealed partial class ConfigMission
{
    private const int Block = 5;

    /// <summary>Rows for the asked waves. Past wave 45 one of the last three blocks comes again under the asked numbers.</summary>
    public List<ConfigMissionRecord> GetConfigEndlessMission(int fromwave, int towave, out int mission) =>
        GetBlock(fromwave, towave, fromwave >= 46, 7, 9, out mission);

    /// <summary>Rows for the asked waves. Past wave 20 any of the four blocks comes again under the asked numbers.</summary>
    public List<ConfigMissionRecord> GetConfigARMission(int fromwave, int towave, out int mission) =>
        GetBlock(fromwave, towave, fromwave >= 21, 1, 4, out mission);

    private List<ConfigMissionRecord> GetBlock(int fromwave, int towave, bool again, int first, int last, out int mission)
    {
        var missions = again ? [] : GetMissionId(fromwave, towave);
        if (missions.Count == 0)
        {
            again = true;
            var blocks = Enumerable
                .Range(first, last - first + 1)
                .Select(block => GetMissionId(Block * (block - 1) + 1, Block * block))
                .Where(found => found.Count > 0)
                .ToList();
            if (blocks.Count == 0)
            {
                Log.Error($"{name} has no waves to go on with after wave {fromwave - 1}");
                mission = 0;
                return [];
            }

            missions = blocks[Rng.Range(0, blocks.Count)];
        }

        mission = missions[Rng.Range(0, missions.Count)];
        var rows = CloneMission(GetConfigByMission(mission)!);
        if (again)
        {
            var shift = fromwave - rows[0].Wave;
            rows.ForEach(row => row.Wave = (byte)(row.Wave + shift));
        }

        return rows;
    }
}
