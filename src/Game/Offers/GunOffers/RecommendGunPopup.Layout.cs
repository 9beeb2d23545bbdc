/*
 * Lays out the gun or chest offer, shows its state and takes the payment. Build creates a gun
 * group and a chest group in the same area; Refresh switches them by what the offer holds, fills
 * one through ShowGun or ShowBoxRecommendWO, and sets the price line and buttons by IsOwned. Build
 * must run before Refresh, which writes to the fields that Build sets.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Offers;

public sealed partial class RecommendGunPopup
{
    private const float SideWidth = 250f;
    private const int TextRegion = 10282,
        TextGoodFor = 10315;

    private DialogFrame frame = null!;
    private SceneObject gunInfoObject = null!,
        boxInfoObject = null!;
    private GunStand gun3dRoot = null!;
    private ControlWeaponStats[] stats = null!;
    private ChestPicture chestIcon = null!;
    private Label gunName = null!,
        gunRegion = null!,
        gunInfos = null!,
        chestName = null!,
        chestInfo1 = null!,
        saleOffRate = null!,
        fakePrice = null!;
    private PriceButton buyBtn = null!;
    private Button cancelBtn = null!,
        equipBtn = null!;

    /// <summary>How to pay what the player has too little for.</summary>
    private Label purse = null!;

    /// <summary>
    /// False without an offer; a balance equal to the price is enough.
    /// </summary>
    private bool CanPay => offer != null && PriceButton.Balance(offer.Currency) >= offer.Price;

    public override void Refresh()
    {
        // Without an offer the dialog keeps what it last showed.
        if (offer == null)
        {
            return;
        }

        gunInfoObject.Active = offer.Gun != null;
        boxInfoObject.Active = offer.Chest != null;
        if (offer.Gun is { } gun)
        {
            ShowGun(gun);
        }
        else if (offer.Chest is { } chest)
        {
            ShowBoxRecommendWO(chest);
        }

        saleOffRate.Text = IsOwned ? Say("You acquired this gun") : string.Format(Say("SALE {0}% OFF"), offer.Discount);
        // An owned gun has nothing left to buy, so the full price goes, as the buy button does
        // below.
        fakePrice.Object.Active = !IsOwned;
        fakePrice.Text = VUtil.GetStringFormatNum(offer.FullPrice);
        fakePrice.StrikeOut();
        buyBtn.Show(Say("BUY"), offer.Price, offer.Currency, isMain: true);
        // The empty text clears a note left from an earlier offer.
        purse.Text =
            !IsOwned && Purse.NeedsStampsFor(offer.Currency, offer.Price)
                ? string.Format(Say("The bank has the rest for stamps. You have {0}."), StampPurse.Stamps)
                : "";
        // Close stays in both states; buy and equip take turns beside it.
        frame.Arrange((cancelBtn, true), (buyBtn.Button, !IsOwned), (equipBtn, IsOwned));
    }

    protected override void Build()
    {
        frame = AddFrame("", 680f, 460f);
        purse = frame.AddNote();
        SceneObject box = frame.Object;
        // The prices take the lowest 34 and the upper part leaves out 44, so a gap of 10 lies
        // between them.
        Area upper = frame.Body.WithoutBottom(44f),
            prices = frame.Body.BottomPart(34f);
        gunInfoObject = box.AddGroup("GunInfo", upper).Object;
        BuildGun(gunInfoObject.Room());
        boxInfoObject = box.AddGroup("BoxInfo", upper).Object;
        BuildBox(boxInfoObject.Room());
        Area[] halves = prices.Columns(2, Metrics.Gap);
        saleOffRate = box.AddLabel("SaleOffRate", "", TypeScale.Heading, halves[0], Palette.Signal);
        fakePrice = box.AddLabel("FakePrice", "", TypeScale.Heading, halves[1], Palette.Ash, TextAlign.Centre);
        // The same button also serves as the frame's way out.
        cancelBtn = frame.WayOut = box.AddButton("BtnLeaveOffer", Say("Close"), frame.Foot, Cancel_OnClick);
        buyBtn = PriceButton.Add(box, "BtnBuyOffer", frame.ButtonPlaces(2)[1], Buy_OnClick);
        equipBtn = box.AddButton("BtnEquipOffer", Say("EQUIP NOW"), frame.Foot, Equip_OnClick, ButtonKind.Primary);
    }

    private bool Pay()
    {
        // Read before the spend, because the balance changes with it: 100 held against a price of
        // 60 would leave 40, which would then look like too little. The caller gets this earlier
        // answer. An offer must be set.
        bool canPay = CanPay;
        // A negative amount spends. PriceTypePay draws on pay money, and any other currency on
        // game money.
        if (offer!.Currency == PriceType.PriceTypePay)
        {
            Game.AddPayMoney(-offer.Price, TradeFeature.GunRecommend);
        }
        else
        {
            Game.AddGameMoney(-offer.Price, TradeFeature.GunRecommend);
        }

        return canPay;
    }

    private void BuildGun(Area room)
    {
        Area side = room.RightPart(SideWidth),
            stand = room.WithoutRight(SideWidth + Metrics.Inset);
        gun3dRoot = GunStand.Add(gunInfoObject, "Gun", stand);
        gunInfos = gunInfoObject.AddLabel("GunInfos", "", TypeScale.Strong, stand.BottomPart(24f), align: TextAlign.Centre);
        gunName = gunInfoObject.AddLabel("GunName", "", TypeScale.Heading, side.TopPart(26f));
        gunRegion = gunInfoObject.AddLabel("GunRegion", "", TypeScale.Caption, side.WithoutTop(26f).TopPart(18f), Palette.Ash);
        // Name and region take 26 + 18 = 44, so starting at 52 leaves a gap of 8.
        stats = ControlWeaponStats.AddAll(gunInfoObject, side.WithoutTop(52f));
    }

    private void BuildBox(Area room)
    {
        Area side = room.RightPart(SideWidth).Centre(SideWidth, 110f);
        chestIcon = ChestPicture.Add(boxInfoObject, room.WithoutRight(SideWidth + Metrics.Inset));
        chestName = boxInfoObject.AddLabel("ChestName", "", TypeScale.Headline, side.TopPart(42f));
        chestInfo1 = boxInfoObject.AddText("ChestInfo1", "", side.WithoutTop(48f), Palette.Bone, TypeScale.Heading);
    }

    private void ShowGun(ItemConfig gun)
    {
        frame.Title = IsOwned ? Say("CONGRATULATIONS!") : Say("ONE TIME SPECIAL OFFER");
        gunName.Text = VUtil.GetString(gun.idName);
        gunRegion.Text = VUtil.ParseString(TextRegion, [gun.levelUnlock]);
        // A gun without a goal blanks the line, which could still hold the last gun's text.
        gunInfos.Text = offer!.Goal is { } goal
            ? VUtil.ParseString(TextGoodFor, [$"[FF982B]{Fonts.Capitals(Say(goal.Row.Name))}[-]"])
            : "";
        gun3dRoot.Show(gun);
        Array.ForEach(stats, stat => stat.SetData(gun.idItem));
    }

    private void ShowBoxRecommendWO(GLootBox chest)
    {
        frame.Title = Say("EXCLUSIVE OFFER");
        chestIcon.Show(chest);
        chestName.Text = chest.Title;
        string holds = string.Format(Say("THIS CHEST HOLDS [FF982B]{0} MODS[-]"), chest.DropCount);
        // The text is cut at its first bracket, where the coloured part starts, and only that part
        // gets the unbreakable spaces, so with 3 drops "3 MODS" stays together. A translation must
        // keep the bracket: without it IndexOf gives -1 and the slice throws.
        int amount = holds.IndexOf('[', StringComparison.Ordinal);
        chestInfo1.Text = holds[..amount] + holds[amount..].Replace(' ', '\u00a0'); // No line ends between number and word.
    }
}
