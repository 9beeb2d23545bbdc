/*
 * Handles the end of an interstitial: a failure or a close is passed to the controller, while
 * AdUnit loads the next one.
 */
namespace SableFen.Game.Services;

public sealed class ApplovinMaxAdUnitInterstitial(MediationManager manager) : AdUnit(manager)
{
    public override void OnDisplayFailed()
    {
        Controller.OnInterstitialDisplayFailed();
        base.OnDisplayFailed();
    }

    protected override string LoadFailure(string message, int code) => $"KovoAds>Inter > AdLoad failed {message} ; {code}";

    /// <summary>
    /// Whatever the place, the network is told none.
    /// </summary>
    protected override string? Showing(string placement) => null;

    protected override void Closed()
    {
        Core.VSystem.instance.HideGamePausedBox();
        Controller.OnInterstitialAdCompleted();
    }
}
