using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Campaign.Regions;

/// <summary>What the campaign's first region opens in the rest of the game.</summary>
public sealed partial class RegionManager
{
    // Some numbers name the mission that has to be won, others the one that has to be reached.

    public bool IsSupplyDepotUnlocked() => HasWon(1, VDefine.MISSION_UNLOCK_SUPPLY_DEPOT);

    public static bool IsBattlePassUnlock() => HasReached(VDefine.REGION_UNLOCK_BATTLEPASS, VDefine.MISSION_UNLOCK_BATTLEPASS);

    public bool IsPiggyBankUnlock() => HasReached(VDefine.REGION_UNLOCK_PIGGY_BANK, VDefine.MISSION_UNLOCK_PIGGY_BANK);

    public bool IsPocketOfGoldUnlock() => HasWon(VDefine.REGION_UNLOCK_POCKET_GOLD, VDefine.MISSION_UNLOCK_POCKET_GOLD);

    public bool IsWorldOpsUnlock() =>
        HasWon(VDefine.REGION_UNLOCK_WORLD_QUESTS, VDefine.MISSION_UNLOCK_WORLD_QUESTS)
        || TutorialManager.instance.IsEndTutorialSpecOps();

    public bool IsPvPUnlock() => HasWon(VDefine.REGION_UNLOCK_PVP, VDefine.MISSION_UNLOCK_PVP, RegionMissionType.Special);

    private static bool HasReached(int region, int mission) => GetCurProgress(region, RegionMissionType.Main) >= mission;

    private static bool HasWon(int region, int mission, RegionMissionType type = RegionMissionType.Main) =>
        GetCurProgress(region, type) > mission;

    /// <summary>The gun, by default the first in hand, is all that the mission asks for.</summary>
    public bool IsRequirementPassWarning(int _missionid, RegionMissionType _type, int _gunid = -1) =>
        curRegion.GetRequirement(_missionid, _type, _gunid).TrueForAll(one => one.status == BattleRequirementStatus.Pass);
}
