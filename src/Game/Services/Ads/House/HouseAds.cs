using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>The desktop's ad network: adverts for the game's own guns. Nothing is fetched or sent, so consent changes nothing.</summary>
public sealed class HouseAds : Component, IAdSdk
{
    public const float VideoSeconds = 5f,
        InterstitialSeconds = 2f;
    private const float StartSeconds = 0.5f,
        LoadSeconds = 1f;
    private const string KeyShown = "standin_ads_shown";
    private const int NoFill = 204;

    private readonly HashSet<string> loading = [],
        loaded = [];

    /// <summary>Without a window nobody could close an ad, so none loads unless a test says so.</summary>
    public HouseAdFault Fault { get; set; } = Run.Current.Settings.Headless ? HouseAdFault.LoadFails : HouseAdFault.None;

    /// <summary>The advert on screen.</summary>
    public HouseAdvert? Advert { get; private set; }

    public void SetHasUserConsent(bool hasConsent) { }

    public void SetDataProcessingOptions(string[] options, int country = 0, int state = 0) { }

    public bool? GetVendorConsent(int vendorId) => null;

    public void Initialize(Action initialized) => After(StartSeconds, initialized);

    public void Load(string unitId, IAdListener listener)
    {
        if (loaded.Contains(unitId) || !loading.Add(unitId))
        {
            return;
        }

        After(LoadSeconds, () =>
        {
            loading.Remove(unitId);
            if (Fault == HouseAdFault.LoadFails)
            {
                listener.OnLoadFailed("No fill", NoFill);
            }
            else
            {
                loaded.Add(unitId);
                listener.OnLoaded();
            }
        });
    }

    public bool IsReady(string unitId) => loaded.Contains(unitId);

    public void Show(string unitId, string? placement, IAdListener listener)
    {
        loaded.Remove(unitId);
        if (Fault == HouseAdFault.DisplayFails)
        {
            After(0f, listener.OnDisplayFailed);
            return;
        }

        // As on a phone, the game is suspended behind an ad.
        VSystem.instance.OnApplicationPause(true);
        bool isVideo = unitId == ApplovinMaxSourceMediation.REWARDED_UNIT_KEY;
        int turn = Preferences.GetInt(KeyShown);
        Preferences.SetInt(KeyShown, turn + 1);
        HouseAdvert advert = Advert = HouseAdvert.Show(turn, isVideo, isVideo ? VideoSeconds : InterstitialSeconds);
        advert.Closed += wasWatched =>
        {
            Advert = null;
            VSystem.instance.OnApplicationPause(false);
            if (isVideo && wasWatched)
            {
                listener.OnRewardReceived();
            }

            listener.OnHidden();
        };
        After(0f, listener.OnDisplayed);
        if (Fault == HouseAdFault.ClosesEarly)
        {
            After(HouseAdvert.EarliestClose, advert.Close);
        }
    }

    /// <summary>A loading that ends behind the advert, or a restored window, would let time go on.</summary>
    protected override void LateStep()
    {
        if (Advert != null)
        {
            VSystem.instance.PauseGame();
        }
    }

    private void After(float seconds, Action action)
    {
        StartRoutine(Later());

        IEnumerator<Wait> Later()
        {
            yield return Wait.RealSeconds(seconds);
            action();
        }
    }
}
