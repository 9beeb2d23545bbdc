/*
 * Offers the player a fixed amount of gold for watching a video. Show queues a popup for the
 * region map, whose callback opens the dialog; Opening then counts the view and resets the battle
 * state that SetBattle builds up between openings. OnBtnYes starts the video, and GiveGift pays.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

/// <summary>The region screen's offer of gold for a video. It also pays the free-gold videos that are started elsewhere.</summary>
[Template("Prefab/UI/GuiWatchVideo")]
public sealed class GuiWatchVideo : GameScreen
{
    /// <summary>
    /// Read by the tile, the payment and GiveGift's result, so that the gold promised is the gold
    /// paid.
    /// </summary>
    public const int GiftGold = 2;
    public const int REGION_UNLOCK_ADS = 1,
        MISSION_UNLOCK_ADS = 6;

    private const int TextWatch = 5475,
        TextOffer = 5477;

    /// <summary>Missions begun since it last opened.</summary>
    public int numBattle { get; private set; }

    public int sessionShowAds { get; private set; }

    public bool isStartBattle { get; private set; }

    public bool isFirstUnlockBattle { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static VSystem Game => VSystem.instance;

    public static bool IsShow() => Game.adsController.CanShowVideoAds(SEGMENT_ID.FREE_GOLD);

    public static bool IsPopupAlready(POPUP_NAME popupName) =>
        PopupController.Instance.HavePopup(DISPLAY_TYPE.REGIONMAP, popupName);

    /// <summary>
    /// True once the active region is past 1; otherwise the current region's stored main mission
    /// must have reached 6.
    /// </summary>
    public static bool IsPassMission() =>
        Game.regionManager.curActiveRegion > REGION_UNLOCK_ADS
        || IsUnlockMissionByRegion(MISSION_UNLOCK_ADS, Game.regionManager.curRegion.RegionId);

    /// <summary>
    /// A region without a stored record counts as not reached. The bound is included: with mission
    /// 6 asked for, a stored 5 fails and 6 passes.
    /// </summary>
    public static bool IsUnlockMissionByRegion(int _missionId, int _regionID) =>
        Game.userData.regionStoreDatas.Exists(one => one.region == _regionID && one.curmainmisson >= _missionId);

    /// <summary>Queues the offer, if there is a video.</summary>
    public static bool Show()
    {
        if (!IsShow())
        {
            return false;
        }

        PopupController.Instance.Push(
            _ => GuiManager.instance.guiWatchVideo.Open(),
            POPUP_NAME.WATCHVIDEOADS,
            POPUP_TYPE.CONTROLLER,
            DISPLAY_TYPE.REGIONMAP
        );
        return true;
    }

    public void Hide() => Close();

    public void OnBtnYes()
    {
        // Closes only when the call reports success; otherwise the dialog stays up and the player
        // can try again or decline.
        if (Game.adsController.ShowVideoIfOnline(SEGMENT_ID.FREE_GOLD))
        {
            Close();
        }
    }

    public void OnBtnNo()
    {
        TrackingManager.LogImpressedByAds(IMPRESSADS_TYPE.FREE_GOLD, IMPRESSADS_RESULT.ABORT, LogDashboard.ALL);
        Close();
    }

    /// <summary>
    /// Each call pays again, so call it once per reward due. The returned dictionary repeats what
    /// was paid.
    /// </summary>
    public Dictionary<string, int> GiveGift()
    {
        Close();
        Game.AddPayMoney(GiftGold, TradeFeature.Ads);
        return new() { ["GOLD"] = GiftGold };
    }

    /// <summary>
    /// The last flag looks at region 1, whichever region is being played.
    /// </summary>
    public void SetBattle()
    {
        isStartBattle = true;
        numBattle++;
        isFirstUnlockBattle = IsUnlockMissionByRegion(MISSION_UNLOCK_ADS, REGION_UNLOCK_ADS);
    }

    protected override void Opening()
    {
        numBattle = 0;
        sessionShowAds++;
        isStartBattle = false;
        Game.userData.dicVideoAdsInfo.adsFreeGold++;
        Game.isGameResourceChanged = true;
        Game.SaveGameLocal();
    }

    /// <summary>
    /// Back counts as declining, so it is logged as an abort too.
    /// </summary>
    protected override void OnBack() => OnBtnNo();

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Free gold"), 440f, 310f);
        GiftTile.Add(frame.Object, "Gift", frame.Body.TopPart(104f)).Show("gold", GiftGold);
        frame.Object.AddText("Offer", VUtil.GetString(TextOffer), frame.Body.WithoutTop(116f));
        Area[] places = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnNoVideo", Say("Close"), places[0], OnBtnNo);
        frame.Object.AddButton("BtnWatchVideo", VUtil.GetString(TextWatch), places[1], OnBtnYes, ButtonKind.Primary);
    }
}
