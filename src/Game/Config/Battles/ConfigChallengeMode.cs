/*
 * Holds the challenges of the guns and finds them by id, by chance or by stepping through one
 * gun's list. VSystem stores the chosen id for each gun and reads stars, rewards and health bias
 * from the row by ChallengeDif.
 */
using SableFen.Engine;

namespace SableFen.Game.Config;

public enum ChallengeDif
{
    /// <summary>
    /// VSystem.ByDifficulty subtracts Easy to index its values, so the members must stay
    /// consecutive and in this order.
    /// </summary>
    Easy = 1,
    Normal,
    Hard,
    NightMare,
}

/// <summary>A challenge of one gun: its battle, goal, and what each difficulty gives and asks.</summary>
public sealed class ConfigChallengeModeRecord
{
    public int ID;
    public ushort gunid;
    public int battleid;

    /// <summary>Its goal, by <see cref="ConfigChallengeMissionRecord.ID"/>.</summary>
    public ushort challengeid;
    public byte star_easy,
        star_normal,
        star_hard,
        star_nightmare;
    public byte reward_easy,
        reward_normal,
        reward_hard,
        reward_nightmare;
    public ushort healthbias_easy,
        healthbias_normal,
        healthbias_hard,
        healthbias_nightmare;
}

public sealed class ConfigChallengeMode() : GConfigDataTable<ConfigChallengeModeRecord>("ConfigChallengeMode")
{
    public ConfigChallengeModeRecord? GetConfigByID(int ID) => FindRecordByIndex(nameof(ConfigChallengeModeRecord.ID), ID);

    /// <summary>Any challenge of the gun but one; nothing when none is left.</summary>
    public ConfigChallengeModeRecord? RandomChallengeMission(int gunid, int notuse)
    {
        // Passing -1 as notuse, as VSystem does for a fresh draw, leaves out no challenge with a
        // regular id.
        var choice = records.FindAll(row => row.gunid == gunid && row.ID != notuse);
        return choice.Count == 0 ? null : choice[Rng.Range(0, choice.Count)];
    }

    public List<int> GetListChallengeByGunId(int gunid) =>
        records.Where(row => row.gunid == gunid).Select(row => row.ID).ToList();

    public int GetNextChallengeMission(int gunid, int challengeid) => Step(gunid, challengeid, 1);

    public int GetPreChallengeMission(int gunid, int challengeid) => Step(gunid, challengeid, -1);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigChallengeModeRecord.ID));

    private int Step(int gunid, int challengeid, int by)
    {
        var list = GetListChallengeByGunId(gunid);
        // Wraps at both ends; adding the count keeps the remainder from going negative. With ids
        // 4, 7, 9, a step on from 9 gives (2+1+3)%3 = 0, so 4, and a step back from 4 gives 9. An
        // id not in the list counts as the first.
        return list.Count switch
        {
            0 => -1,
            1 => 0,
            _ => list[(Math.Max(0, list.LastIndexOf(challengeid)) + by + list.Count) % list.Count],
        };
    }
}
