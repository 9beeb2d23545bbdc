/*
 * Checks World Ops and PvP seasons, which share one test for their tier and rank rewards although
 * each mode keeps its own tables. World Ops goes further down, from a season to its difficulties,
 * their guns and missions, and from a mission to its battle. PvP is also asked for a reward for
 * each place in a single fight.
 */
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

/// <summary>
/// A season's tiers rise towards the first row and every rank has a prize; a World Ops difficulty has guns and battles; every
/// place in a PvP battle is paid.
/// </summary>
public sealed class SeasonsCanBePlayed : ContentCheck
{
    /// <summary>
    /// Ranks 1 to 777 are tried in a field of 777 players, and places 1 to 11 in a fight.
    /// </summary>
    private const int Players = 777,
        Fighters = 11;

    public override IEnumerable<string> Faults()
    {
        ConfigManager t = Tables;
        // Except leaves the ids in Diff that no difficulty row has, such as 3 in "1|3" when only 1
        // and 2 exist; rewards are looked at only when none is left.
        return
        [
            .. Rows(t.configWorldOps, season =>
                season.Diff.Split('|').Except(t.configWorldOpsDifficulty.Select(row => $"{row.Id}")).Any()
                    ? "it names an unknown difficulty"
                    : Rewards(t.configTierRankingReward(season.Id), t.configGlobalRankingReward(season.Id))
            ),
            .. Rows(t.configPvP, season =>
                Rewards(t.configTierRankingReward_PvP(season.Id), t.configGlobalRankingReward_PvP(season.Id))
            ),
            .. Rows(t.configWorldOpsDifficulty, OfDifficulty),
            .. Rows(t.configWorldOpsMission, row =>
                t.ConfigBattleWorldOps.records.Exists(battle => battle.battleInfoID == row.MissionId)
                    ? null
                    : $"there is no battle {row.MissionId}"
            ),
            .. Enumerable
                .Range(1, Fighters)
                .Where(rank => t.configPvPRankReward.GetConfigByRank(rank) == null)
                .Select(rank => $"PvP pays nothing for place {rank}"),
        ];
    }

    private static string? OfDifficulty(WorldOpsDifficultyRecord row)
    {
        // Empty pieces are dropped, so a difficulty that names no gun at all passes.
        string[] guns = row.GunName.Split('|', StringSplitOptions.RemoveEmptyEntries);
        return Tables.configWorldOpsMission.GetConfigById(row.Id).Count == 0 ? "it has no mission"
            : guns.Any(gun => Tables.configItem.GetConfigByName(gun) == null) ? "it names an unknown gun"
            : Fixed(row.Name) ?? Fixed(row.GunType);
    }

    private static string? Rewards(ConfigTierRankingReward? tiers, ConfigGlobalRankingReward? prizes)
    {
        int[] scores = [.. tiers!.Select(tier => tier.DNA)];
        // Sorting must change nothing: 300, 200, 200 passes, as ties are allowed, but 200, 300
        // fails, and so does an empty table.
        return scores.Length == 0 || !scores.SequenceEqual(scores.OrderDescending()) ? "its tiers must fall down their file"
            : Enumerable.Range(1, Players).Any(rank => prizes!.GetConfigByRank(rank, Players) == null) ? "a rank has no prize"
            : null;
    }
}
