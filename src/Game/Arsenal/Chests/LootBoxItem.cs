/*
 * Presents one chest for sale and offers its ways of payment: gold, cash or watched videos. Add
 * builds the parts and Init must follow, because the click handlers and ShowVideos read
 * lootBoxRecord. Init fills the card through ShowPromises and ShowVideos, and ShowVideos is also
 * the callback for video changes. Gold purchases go on to ChestSales, cash to PaymentController,
 * and a chest earned by videos opens from here.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>A chest's card in the shop.</summary>
public sealed class LootBoxItem : Component
{
    private const int TextNoInternet = 5230;

    private Sprite chestBG = null!,
        droneIcon = null!,
        gunIcon = null!;
    private ChestPicture chestIcon = null!;
    private Label chestName = null!,
        modAmount = null!,
        modRate = null!,
        getGunInfo = null!,
        videos = null!;
    private Meter watched = null!;
    private PriceButton priceGold = null!;
    private Button priceCash = null!,
        btnWatchAds = null!,
        btnWatchAds2 = null!;

    public GLootBox lootBoxRecord { get; private set; } = null!;

    private static UserData Player => LootBoxManager.data;

    private bool IsFreeChest => lootBoxRecord.id == ChestSales.FreeChest;

    /// <summary>
    /// With freePerDay at 3, the third counted video makes this true. The test for more than 0
    /// keeps out chests without a video offer, for which 0 &gt;= 0 would hold.
    /// </summary>
    private bool canGetFree =>
        lootBoxRecord.freePerDay > 0 && Player.AdsWatchForBattleChest(lootBoxRecord.id) >= lootBoxRecord.freePerDay;

    public static LootBoxItem Add(SceneObject parent, string name, Area place) =>
        parent.AddCard(name, place).Object.Add<LootBoxItem>(made => made.Build());

    public void Init(GLootBox gLootBox)
    {
        GLootBox box = lootBoxRecord = gLootBox;
        chestBG.SpriteName = box.bgSpriteName;
        VUtil.CheckAtlatHaveSprite(chestBG);
        chestBG.Color = box.GetNameColor().WithAlpha(0.22f);
        chestIcon.Show(box);
        (chestName.Text, chestName.Color) = (box.Title, box.GetNameColor());
        (modAmount.Text, modAmount.Color) = (string.Format(Say("{0} MODS"), box.DropCount), box.GetNameColor());
        (modRate.Text, modRate.Color) = (
            box.modRateText.Replace("Lv ", Say("Lv "), StringComparison.Ordinal),
            box.GetRateColor()
        );
        priceGold.Show(Say("BUY"), box.gold, PriceType.PriceTypePay, isMain: true);
        // A price of 0 means that the chest is not sold for gold; a paymentId of 0 does the same
        // for cash.
        priceGold.Object.Active = box.gold > 0;
        priceCash.Object.Active = box.paymentId > 0;
        if (box.paymentId > 0)
        {
            ProductPrice.Show(priceCash, box.paymentId, box.defaultPrice, isMain: false);
        }

        ShowPromises(box);
        ShowVideos(box);
    }

    /// <summary>
    /// A click on the card takes the best way open: the free video, then gold, then cash. With 300
    /// gold, a chest that costs 500 goes to cash if it has a paymentId; without one it still goes
    /// to gold, where AskToBuy deals with the shortage.
    /// </summary>
    public void Chest_Onclick()
    {
        if (IsFreeChest && btnWatchAds.IsInteractable)
        {
            WatchAds_OnClick();
        }
        else if (lootBoxRecord.gold > 0 && (lootBoxRecord.gold <= VSystem.instance.payMoney || lootBoxRecord.paymentId <= 0))
        {
            BuyByGold_OnClick();
        }
        else if (lootBoxRecord.paymentId > 0)
        {
            BuyByCash_OnClick();
        }
    }

    public static void WatchAds_OnClick() =>
        VSystem.instance.adsController.ShowVideoIfOnline(SEGMENT_ID.BATTLE_CHEST, TextNoInternet);

    public void WatchAds2_OnClick()
    {
        if (canGetFree)
        {
            // Reset before the opening, so that a second click finds canGetFree false and opens
            // nothing more.
            Player.ResetAdsWatchForBattleChest(lootBoxRecord.id);
            GuiManager.instance.lootBoxOpeningUI.Show(lootBoxRecord, null, true, true);
        }
    }

    /// <summary>
    /// Since the place is not Store, AskToBuy tracks this purchase only for a chest outside the
    /// main table.
    /// </summary>
    public void BuyByGold_OnClick() => ChestSales.AskToBuy(lootBoxRecord, TradeFeature.Unknown);

    public void BuyByCash_OnClick() => PaymentController.instance.purchaseItemClick(lootBoxRecord.paymentId);

    private void Build()
    {
        // The whole card is a button made by AddCard, apart from the smaller buttons placed on it
        // below.
        Object.Get<Button>()!.Clicked += Chest_Onclick;
        chestBG = Object.AddSprite("Ground", "", Object.Room().Inset(2f).TopPart(220f));
        Area room = Object.Room().Inset(Metrics.Small),
            stage = room.WithoutTop(40f).TopPart(104f),
            promise = room.WithoutTop(180f).TopPart(56f);
        chestName = Centred("ChestName", room.TopPart(40f), TypeScale.Button);
        chestIcon = ChestPicture.Add(Object, stage);
        droneIcon = Object.AddSprite("Drone", "", stage.RightPart(64f).BottomPart(64f).Move(4f, -12f));
        modAmount = Object.AddLabel(
            "ModAmount",
            "",
            TypeScale.Button,
            room.WithoutTop(152f).TopPart(24f),
            align: TextAlign.Centre
        );
        modRate = Object.AddLabel("ModRate", "", TypeScale.Strong, promise.TopPart(22f), align: TextAlign.Centre);
        gunIcon = Object.AddSprite("Gun", "", promise.LeftPart(56f).Centre(73f, 26f));
        getGunInfo = Centred("GetGunInfo", promise.WithoutLeft(52f), TypeScale.Caption);
        getGunInfo.Color = Palette.Signal;
        // Rows counted up from the card's bottom edge: cash, then gold, then the video count.
        // BtnWatchAds takes the lowest 70 and so overlaps both price rows; ShowVideos shows it for
        // the free chest alone.
        Area last = room.BottomPart(Metrics.TouchSize),
            gold = room.WithoutBottom(48f).BottomPart(PriceButton.Height),
            free = room.WithoutBottom(106f).BottomPart(56f);
        priceGold = PriceButton.Add(Object, "BtnGold", gold, BuyByGold_OnClick);
        priceCash = Object.AddButton("BtnCash", " ", last, BuyByCash_OnClick);
        btnWatchAds = Object.AddButton("BtnWatchAds", " ", room.BottomPart(70f), WatchAds_OnClick, ButtonKind.Primary, "video");
        // The lambda reads lootBoxRecord when it runs, so it follows a later Init with another
        // chest.
        VideoWatch.Add(btnWatchAds.Object, SEGMENT_ID.BATTLE_CHEST, () => ShowVideos(lootBoxRecord));
        videos = Centred("Videos", free.TopPart(44f), TypeScale.Caption);
        watched = Object.AddMeter("Watched", free.BottomPart(10f).TopPart(6f), 0f, Palette.Sea);
        // Lies over the Videos text, which ShowVideos hides while this button is shown.
        btnWatchAds2 = Object.AddButton(
            "BtnGetFree",
            Say("GET"),
            free.TopPart(Metrics.TouchSize),
            WatchAds2_OnClick,
            ButtonKind.Primary
        );
    }

    private Label Centred(string name, Area place, TextStyle style)
    {
        Label label = Object.AddText(name, "", place, style: style);
        label.Align = TextAlign.Centre;
        return label;
    }

    private void ShowPromises(GLootBox box)
    {
        ConfigManager tables = ConfigManager.instance;
        droneIcon.Object.Active = box.canForceGetDrone;
        // An unknown drone id gives an empty sprite name instead of an error.
        droneIcon.SpriteName = tables.configMod.GetModConfigById(box.forcedDroneId)?.iconName ?? "";
        ItemConfig? gun = box.canForceGetGun ? tables.configItem.GetConfigByID(box.forcedGunId) : null;
        // The gun promise and the mod rate share one area, so just one of them is shown. A
        // promised gun whose id is not in the item table counts as no promise.
        gunIcon.Object.Active = getGunInfo.Object.Active = gun != null;
        modRate.Object.Active = gun == null;
        if (gun != null)
        {
            gunIcon.SpriteName = GunSprites.SpriteName(gun.picName);
            // The number of openings so far comes from OpenLootbox's count, with 0 for a chest not
            // yet counted: 4 openings out of 10 read as (4/10).
            getGunInfo.Text =
                string.Format(Say("100% GET GUN on {0}th box"), box.stepToForceGetGun)
                + $" ({Player.getGunFromLootBox.GetValueOrDefault(box.id)}/{box.stepToForceGetGun})";
        }
    }

    private void ShowVideos(GLootBox box)
    {
        // Other chests show their watched videos, capped at the goal: 5 watched with a goal of 3
        // gives 3/3. The free chest shows its used openings instead, and without an entry it
        // counts as used up, which disables its video button.
        int count =
            !IsFreeChest ? Math.Min(Player.AdsWatchForBattleChest(box.id), box.freePerDay)
            : Player.LootBoxSlots_NextFreeTime.TryGetValue(box.id, out (int used, long) free) ? free.used
            : box.freePerDay;
        btnWatchAds.Object.Active = IsFreeChest;
        btnWatchAds.IsInteractable =
            count < box.freePerDay && VSystem.instance.adsController.CanShowVideoAds(SEGMENT_ID.BATTLE_CHEST);
        btnWatchAds.SetText(btnWatchAds.IsInteractable ? Say("Watch a video") : Say("No video available"));
        btnWatchAds2.Object.Active = !IsFreeChest && canGetFree;
        watched.Object.Active = box.freePerDay > 0;
        // Reads the state of btnWatchAds2 that was set just above, so the order matters.
        videos.Object.Active = box.freePerDay > 0 && !btnWatchAds2.Object.Active;
        // The no-break space keeps the count on the same line as the word before it.
        videos.Text =
            $"{(IsFreeChest ? string.Format(Say("FREE {0} PER DAY"), box.freePerDay) : Say("ADS WATCHED"))}\u00a0({count}/{box.freePerDay})";
        // The divisor is at least 1, so a chest without videos gives 0 and not 0/0; as a float it
        // also keeps the fraction.
        watched.Value = count / MathF.Max(1f, box.freePerDay);
    }
}
