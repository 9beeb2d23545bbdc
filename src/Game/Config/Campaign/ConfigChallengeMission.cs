/*
 * Describes what a battle asks of the player and puts it into words. A record holds the kind of
 * challenge and its numbers, and ToDesString picks a text by kind and fills in the count or a
 * name. The names come from other tables through ConfigManager, so those must be loaded before a
 * text is asked for.
 */
using System.Globalization;
using SableFen.Game.Core;

namespace SableFen.Game.Config;

/// <summary>
/// Rows store these as numbers starting at 1, so a challengetype of 0 matches no kind and gives an
/// empty description.
/// </summary>
public enum ChallengeType
{
    ClearTheMap = 1,
    Survive,
    KillZombieByType,
    KillAnyZombie,
    FindAndKill,
    Protect,
    KillZombieAsMostAsPossible,
}

public enum ChallengeFailedCondtion
{
    None,
    ZombieEscape,
    TimeExpired,
}

/// <summary>What a battle asks for.</summary>
public sealed class ConfigChallengeMissionRecord
{
    public int ID;

    /// <summary>A <see cref="ChallengeType"/>.</summary>
    public byte challengetype;

    /// <summary>Seconds to hold out, zombies to kill and the like.</summary>
    public int count;
    /// <summary>
    /// Named in the description only for KillZombieByType.
    /// </summary>
    public ushort zombie;

    /// <summary>Whom to protect: an id of <see cref="ConfigVictimOnMapRecord"/>.</summary>
    public int npcid;

    /// <summary>A <see cref="ChallengeFailedCondtion"/> and its number.</summary>
    public int failedcondition,
        failedconditionparam;

    public string ToDesString() =>
        (ChallengeType)challengetype switch
        {
            ChallengeType.ClearTheMap => VUtil.GetString(5317, false),
            ChallengeType.Survive => $"{VUtil.GetString(5329, false)} {count}(s)",
            ChallengeType.KillZombieByType => Counted(5322, ZombieName()),
            ChallengeType.KillAnyZombie => Counted(2101),
            ChallengeType.FindAndKill => Counted(5501),
            ChallengeType.Protect => string.Format(CultureInfo.InvariantCulture, VUtil.GetString(5500, false), VictimName()),
            ChallengeType.KillZombieAsMostAsPossible => VUtil.GetString(5604, false),
            _ => "",
        };

    /// <summary>
    /// The text may use {0} for the count and {1} for the name; a text without {1} simply ignores
    /// the name.
    /// </summary>
    private string Counted(int text, string what = "") =>
        string.Format(CultureInfo.InvariantCulture, VUtil.GetString(text, false), count, what);

    private string ZombieName() => VUtil.GetString(VSystem.ZombieNameId(zombie), false);

    private string VictimName()
    {
        var hub = ConfigManager.instance;
        // Two steps: npcid finds the place on the map, and its VictimId finds the victim who has
        // the name. If either row is missing the name is empty, and the description still forms.
        var victim = hub.configVictimOnMap.GetRecordById(npcid) is { } place
            ? hub.configVictim.GetRecordById(place.VictimId)
            : null;
        return victim is null ? "" : VUtil.GetString(victim.NameDisplayId, false);
    }
}

public sealed class ConfigChallengeMission() : GConfigDataTable<ConfigChallengeMissionRecord>("ConfigChallengeMission")
{
    public ConfigChallengeMissionRecord? GetConfigByID(int ID) => FindRecordByIndex(nameof(ConfigChallengeMissionRecord.ID), ID);

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(ConfigChallengeMissionRecord.ID));
}
