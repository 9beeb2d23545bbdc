using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

/// <summary>A season's difficulties have guns and battles, its tiers rise towards the first row, and every rank has a prize.</summary>
public sealed class SeasonsCanBePlayed : ContentCheck
{
    private const int Players = 777;

    public override IEnumerable<string> Faults() =>
        [.. Rows(Tables.configWorldOps, OfSeason), .. Rows(Tables.configWorldOpsDifficulty, row => Tables
                    .configWorldOpsMission.GetConfigById(row.Id)
                    .Count == 0
                    ? "it has no mission"
                : row
                    .GunName.Split('|', StringSplitOptions.RemoveEmptyEntries)
                    .Any(gun => Tables.configItem.GetConfigByName(gun) == null)
                    ? "it names an unknown gun"
                : Fixed(row.Name)
                    ?? Fixed(
                        row.GunType
                    )), .. Rows(Tables.configWorldOpsMission, row => Tables.configBattleWorldOps.records.Exists(battle => battle.battleInfoID == row.MissionId) ? null : $"there is no battle {row.MissionId}")];

    private static string? OfSeason(WorldOpsRecord season)
    {
        int[] scores = [.. Tables.configTierRankingReward(season.Id)!.Select(tier => tier.DNA)];
        ConfigGlobalRankingReward prizes = Tables.configGlobalRankingReward(season.Id)!;
        return season.Diff.Split('|').Except(Tables.configWorldOpsDifficulty.Select(row => $"{row.Id}")).Any()
                ? "it names an unknown difficulty"
            : scores.Length == 0 || !scores.SequenceEqual(scores.OrderDescending()) ? "its tiers must fall down their file"
            : Enumerable.Range(1, Players).Any(rank => prizes.GetConfigByRank(rank, Players) == null) ? "a rank has no prize"
            : null;
    }
}
