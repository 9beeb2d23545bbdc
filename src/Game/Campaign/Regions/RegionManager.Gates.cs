using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Campaign.Regions;

/// <summary>What the campaign's first region opens in the rest of the game.</summary>
public sealed partial class RegionManager
{
    private static int MainProgress => GetCurProgress(1, RegionMissionType.Main);

    public bool IsSupplyDepotUnlocked() => MainProgress > 5;

    public static bool IsBattlePassUnlock() => MainProgress > 5;

    public bool IsPiggyBankUnlock() => MainProgress > 7;

    public bool IsPocketOfGoldUnlock() => MainProgress > 7;

    public bool IsWorldOpsUnlock() => MainProgress >= 11 || TutorialManager.instance.IsEndTutorialSpecOps();

    public bool IsPvPUnlock() => GetCurProgress(VDefine.REGION_UNLOCK_PVP, RegionMissionType.Special) > 1;

    /// <summary>The gun, by default the first in hand, is all that the mission asks for.</summary>
    public bool IsRequirementPassWarning(int _missionid, RegionMissionType _type, int _gunid = -1) =>
        curRegion.GetRequirement(_missionid, _type, _gunid).TrueForAll(one => one.status == BattleRequirementStatus.Pass);
}
