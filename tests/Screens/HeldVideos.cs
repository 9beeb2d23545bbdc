/*
 * Takes the place of the ad network so that a test decides how each video ends. Install must come
 * first, as it hands the object to the game's ads controller and starts the mediation; Show then
 * keeps the listener, and End or FailToDisplay reports to it. Consent and data options are
 * recorded for the test to read.
 */
using SableFen.Game.Core;
using SableFen.Game.Services;

namespace SableFen.Screens;

/// <summary>An ad network that always has an ad, which plays until the test ends it.</summary>
public sealed class HeldVideos : IAdSdk
{
    /// <summary>
    /// One entry for each call of Load, so that Loads can tell how often a unit was loaded again.
    /// </summary>
    private readonly List<IAdListener> loads = [];
    private IAdListener? playing;

    /// <summary>Placements; an interstitial has none.</summary>
    public List<string?> Shown { get; } = [];

    public bool? VendorConsent { get; set; }

    public bool HasConsent { get; private set; }

    public string DataOptions { get; private set; } = "";

    public static HeldVideos Install()
    {
        var network = new HeldVideos();
        AdsController ads = VSystem.instance.adsController;
        // Replaced before the start below, so that the initialisation meets this network.
        ads.mediationManager.Sdk = network;
        ads.InitSdk();
        ads.mediationManager.MediationInit(true);
        return network;
    }

    /// <summary>
    /// A watched video reports its reward before it is hidden; one that is broken off is only
    /// hidden. Needs a Show before it, since there is no listener until then.
    /// </summary>
    public void End(bool isWatched)
    {
        if (isWatched)
        {
            playing!.OnRewardReceived();
        }

        playing!.OnHidden();
    }

    public void FailToDisplay() => playing!.OnDisplayFailed();

    public void SetHasUserConsent(bool hasConsent) => HasConsent = hasConsent;

    /// <summary>
    /// Kept as one text for easy comparison: options "A" and "B" with country 1 and state 2 give
    /// "AB 1 2".
    /// </summary>
    public void SetDataProcessingOptions(string[] options, int country = 0, int state = 0) =>
        DataOptions = $"{string.Concat(options)} {country} {state}";

    public bool? GetVendorConsent(int vendorId) => VendorConsent;

    public void Initialize(Action initialized) => initialized();

    /// <summary>
    /// The listener is not told of any result; IsReady says yes at any time instead.
    /// </summary>
    public void Load(string unitId, IAdListener listener) => loads.Add(listener);

    public int Loads(IAdListener unit) => loads.Count(one => one == unit);

    public bool IsReady(string unitId) => true;

    public void Show(string unitId, string? placement, IAdListener listener)
    {
        Shown.Add(placement);
        playing = listener;
        listener.OnDisplayed();
    }
}
