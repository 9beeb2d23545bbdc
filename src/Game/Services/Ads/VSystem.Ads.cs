using SableFen.Game.Services;

namespace SableFen.Game.Core;

public sealed partial class VSystem
{
    public AdsController adsController => field ??= Object.Add<AdsController>();

    /// <summary>What the ad rules take for the player's progress. It is fixed, so their "minmission" holds nobody back up to it.</summary>
    public static int GetHighestMissionID() => 100;

    /// <summary>Called when the remote configuration is there and when the player enters the game; the first call counts.</summary>
    public void Init_Ads() => adsController.InitSdk();
}
