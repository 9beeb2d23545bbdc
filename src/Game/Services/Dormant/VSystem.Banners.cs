namespace SableFen.Game.Core;

/// <summary>Where a banner may stand. Banners are off in this version.</summary>
public sealed partial class VSystem
{
    /// <summary>The map is free again.</summary>
    public static void CheckForShowingAd() => CDebug.Log("<color=yellow>Check for showing ad !!!</color>");

    /// <summary>A screen covers the map.</summary>
    public static void CheckForHidingAd() { }

    public bool CanShowBanner() =>
        adsController.IsAdsBannerEnable == 1
        && gameCurState == GameState.GAME_STATE_ACTION_PHRASE
        && !isGameEnded
        && purchasedCount == 0
        && userData.purchasedmoney <= 0f;

    private void UpdateBanner()
    {
        if (gameCurState == GameState.GAME_STATE_ACTION_PHRASE)
        {
            adsController.DisplayBanner();
        }
        else
        {
            adsController.HideBanner();
        }
    }
}
