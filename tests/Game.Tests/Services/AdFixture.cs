using SableFen.Engine;
using SableFen.Game.Services;
using SableFen.Game.Tests.Net;

namespace SableFen.Game.Tests.Services;

/// <summary>The game on its map, with the real server and the house ads, played by pointer.</summary>
public abstract class AdFixture : DownloadingGame
{
    protected static AdsController Ads => Game.adsController;

    protected static HouseAds House => (HouseAds)Ads.mediationManager.Sdk;

    protected string RemoteFile => Path.Combine(Home, LocalRemoteConfig.FileName);

    protected void Arrive()
    {
        Start();
        House.Fault = HouseAdFault.None;
        GoToMap();
        Until(() => !File.Exists(RemoteFile) || FirebaseManager.Instance.RemoteConfig.Keys.Count > 0);
        Until(() => Ads.IsRewardedVideoAvailable(SEGMENT_ID.REVIVE) && Ads.IsInterstitialAdsAvailable());
    }

    protected void Click(string control)
    {
        Until(() => Find.Named(control) is { } thing && Touches.CanReach(thing));
        Pass(0.6f);
        ScriptedPointer hand = ScriptedPointer.Take();
        hand.Click(Find.Named(control)!);
        hand.Finish();
    }

    /// <summary>Closes the advert on screen after so many seconds.</summary>
    protected void Watch(float seconds = HouseAds.VideoSeconds)
    {
        Assert.NotNull(House.Advert);
        ScriptedPointer.Take().Tap(Key.Enter); // Nothing behind it may hear this.
        Pass(seconds);
        Assert.Equal(0f, Clock.Scale);
        Click("BtnCloseAdvert");
    }
}
