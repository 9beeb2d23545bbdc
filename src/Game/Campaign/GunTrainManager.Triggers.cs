using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Campaign;

/// <summary>Moments at which the map offers to start a trial. None does: only the region screen's icon makes the day's trial.</summary>
public sealed partial class GunTrainManager
{
    /// <summary>Real time at which the map was last loaded.</summary>
    public double StartTime { get; private set; }

    public void Init() => StartTime = Clock.RealTime;

    public void CheckCreateMissionByGunSaleOff(int gunid) { }

    public void CheckCreateMissionByTime() { }

    public void CheckCreateMissionByCampaign() { }

    [LoadingStep(typeof(FirstLoading), 98, "Gun trial Init")]
    private static void InitAtStart() => Game.guntrainManager.Init();

    [LoadingStep(typeof(MapLoading), 98, "Gun trial Init")]
    private static void InitAfterBattle() => Game.guntrainManager.Init();
}
