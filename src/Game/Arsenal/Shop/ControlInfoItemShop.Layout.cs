/*
 * Builds the widgets of the shop's item panel and keeps them in fields for the rest of the class
 * to fill. Created splits the panel into a stage with the turning gun on top and a lower part with
 * stats, part cards and a row of actions. That row exists twice on the same spot, as the groups
 * owned and offered, with buttons laid over each other in shared places. Clicks go to methods of
 * the class or to controlShop.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>The panel's widgets: the stage on top, stats beside parts, and a row of actions.</summary>
public sealed partial class ControlInfoItemShop
{
    /// <summary>
    /// The stage ends 240 above the panel's bottom. The other widths divide the action row and
    /// reserve the stage's upper right corner.
    /// </summary>
    private const float LowerHeight = 240f,
        MainWidth = 170f,
        SecondWidth = 150f,
        CornerWidth = 236f;

    private Label region = null!,
        gunName = null!,
        description = null!,
        saleText = null!,
        remainTime = null!,
        priceOld = null!,
        tipLockWithCash = null!,
        priceUnlocklb = null!;
    private SceneObject owned = null!,
        offered = null!,
        sale = null!,
        oldPrice = null!,
        pieces = null!,
        battlepassObj = null!,
        goLockWithCash = null!;
    private Button back = null!,
        next = null!,
        equip = null!,
        upgrade = null!,
        craft = null!,
        btnWorldOPS = null!,
        btnWorldOPSCheatGun = null!;
    private PriceButton buy = null!,
        unlock = null!;
    private GunTurntable turntable = null!;
    private DownloadStatus download = null!;
    private ControlWeaponStats[] stats = null!;
    private PartCard[] parts = null!;
    private Meter piecesMeter = null!;
    private Sprite oldCoin = null!;
    private Fill oldStroke = null!;

    public OverHeatUIControl overHeatUIControl { get; private set; } = null!;

    /// <summary>
    /// MainPlace, SecondPlace and NotePlace split the action row from right to left: 170 for the
    /// main button, 150 for the second, the rest for notes. They are measured on offered but serve
    /// owned too, as both groups have the same size.
    /// </summary>
    private Area MainPlace => offered.Room().RightPart(MainWidth);

    private Area SecondPlace => offered.Room().WithoutRight(MainWidth + Metrics.Small).RightPart(SecondWidth);

    private Area NotePlace => offered.Room().WithoutRight(MainWidth + SecondWidth + Metrics.Small + Metrics.Gap);

    protected override void Created()
    {
        Area room = Object.Room();
        AddStage(Stage.Add(Object, room.Inset(1f).WithoutBottom(LowerHeight)));
        Area lower = room.BottomPart(LowerHeight).Inset(Metrics.Inset, Metrics.Gap);
        // Takes the action row and a gap off the bottom, so stats and part cards end above the
        // buttons.
        Area[] halves = lower.WithoutBottom(PriceButton.Height + Metrics.Gap).Columns(2, Metrics.Margin);
        stats = ControlWeaponStats.AddAll(Object, halves[0]);
        // The lambda reads controlShop only when a card is clicked.
        parts = PartCard.AddAll(Object, halves[1], 3, part => controlShop.ShowUpgradePart(false, null, part));
        owned = Object.AddGroup("Owned", lower.BottomPart(PriceButton.Height)).Object;
        // Must exist before the buttons below are made, even those in owned, because their places
        // are read from this group.
        offered = Object.AddGroup("Offered", lower.BottomPart(PriceButton.Height)).Object;
        equip = owned.AddButton("C_ButtonEquip", " ", SecondPlace, EquipThisItem);
        upgrade = owned.AddButton("D_ButtonUpgrade", " ", MainPlace, UpgradeThisItem);
        overHeatUIControl = OverHeatUIControl.AddToShop(owned, NotePlace);
        AddOffer();
    }

    private void AddStage(SceneObject stage)
    {
        // The gun turns under the finger; the wall around it pages.
        TouchArea wall = stage.Add<TouchArea>();
        // Binds to the controlShop of this moment, unlike the lambdas for the arrows, so it has to
        // be set before Created runs.
        wall.Dragged += controlShop.Swipe;
        Area room = stage.Room(),
            head = room.Inset(Metrics.Inset, Metrics.Gap).TopPart(PriceButton.Height),
            middle = room.Inset(50f, 0f).WithoutTop(54f).WithoutBottom(Stage.FootHeight - Metrics.Small);
        // The gun and the download status get the same middle place, so one covers the other if
        // both are shown.
        turntable = GunTurntable.Add(stage, "Gun", middle);
        turntable.TurnsOn = true;
        download = DownloadStatus.Add(stage, middle);
        (back, next) = Stage.AddArrows(
            stage,
            () => controlShop.BackShopItem(controlShop.curTabIndex),
            () => controlShop.NextShopItem(controlShop.curTabIndex)
        );
        // The region takes the top 14 of the head and the gun's name starts at 16, which leaves 2
        // between them. Both stop short of the corner that the sale plate uses.
        region = stage.AddLabel("region", "", TypeScale.Caption, head.WithoutRight(CornerWidth).TopPart(14f), Palette.Signal);
        gunName = stage.AddLabel(
            "gunName",
            "",
            TypeScale.Headline,
            head.WithoutRight(CornerWidth + Metrics.Small).WithoutTop(16f).TopPart(40f)
        );
        description = stage.AddLabel("description", "", TypeScale.Body, room, Palette.Ash, TextAlign.Centre);
        description.Fit = TextFit.Wrap;
        // Hangs below the head: moved down by 24 and 18 high, it leaves a gap of 6 under it.
        battlepassObj = stage.AddFill("battlepassObj", head.Move(0f, -24f).BottomPart(18f).LeftPart(130f), Palette.Sea).Object;
        battlepassObj.AddLabel(
            "Text",
            Say("BATTLE PASS"),
            TypeScale.Caption,
            battlepassObj.Room().Inset(Metrics.Hair, 0f),
            Palette.Ink,
            TextAlign.Centre
        );
        // The plate is 20 narrower than the reserved corner, which keeps it clear of the region's
        // text.
        AddSale(stage, head.RightPart(CornerWidth - 20f).TopPart(44f));
    }

    /// <summary>Wrapped text begins at the top of its place, so one line is moved down to the middle of the bench.</summary>
    private void CentreDescription()
    {
        // The full foot is set first because the wrapping, and with it TextHeight, depends on the
        // width. A text 20 high in a foot of 40 then moves by (20 - 40) / 2 = -10, that is 10
        // down, with equal room above and below. A text higher than the foot moves up instead. The
        // result holds only for the current text, so a new one needs another call.
        Area foot = description.Rect = description.Object.Parent!.Room().BottomPart(Stage.FootHeight).Inset(Metrics.Inset, 2f);
        description.Rect = foot.Move(0f, (description.TextHeight - foot.Height) / 2f);
    }

    private void AddSale(SceneObject stage, Area place)
    {
        // The tag takes the left 84 of the plate, and caption and time share what is left beside
        // it.
        sale = stage.AddPlate("Sale", "card.selected", place).Object;
        SceneObject tag = sale.AddFill("Tag", sale.Room().LeftPart(84f), Palette.Signal).Object;
        saleText = tag.AddLabel("saleText", "", TypeScale.Heading, tag.Room(), Palette.Ink, TextAlign.Centre);
        Area text = sale.Room().WithoutLeft(84f).Inset(Metrics.Small, 3f);
        sale.AddLabel("Caption", Say("Time left"), TypeScale.Caption, text.TopPart(16f), Palette.Ash, TextAlign.Centre);
        remainTime = sale.AddLabel("remainTime", "", TypeScale.Figure, text.BottomPart(22f), align: TextAlign.Centre);
    }

    /// <summary>
    /// Craft, buy, unlock and the World Ops button all lie on MainPlace, so two of them active at
    /// once would cover each other.
    /// </summary>
    private void AddOffer()
    {
        tipLockWithCash = offered.AddLabel("tipLockWithCash", "", TypeScale.Strong, NotePlace, Palette.Ash);
        tipLockWithCash.MaxLines = 2;
        // Takes the right 110 of the note place, so a long tipLockWithCash can run beneath it when
        // both are shown.
        oldPrice = offered.AddGroup("OldPrice", NotePlace.RightPart(110f)).Object;
        priceOld = oldPrice.AddLabel("priceOld", "", TypeScale.Heading, oldPrice.Room(), Palette.Ash, TextAlign.Right);
        oldCoin = oldPrice.AddIcon("Coin", "gold", oldPrice.Room());
        oldStroke = oldPrice.AddFill("Stroke", oldPrice.Room(), Palette.Danger);

        // Spans all the room left of the main button, across both SecondPlace and NotePlace. It
        // therefore overlaps the tip, the old price and the cheat button whenever they are shown
        // together.
        pieces = offered.AddGroup("Pieces", offered.Room().WithoutRight(MainWidth + Metrics.Inset)).Object;
        // Caption and count share the top 22, with 120 at the right kept for the count; the meter
        // fills the bottom 12.
        Area line = pieces.Room().Inset(0f, 6f);
        pieces.AddLabel("Caption", Say("Pieces"), TypeScale.Caption, line.TopPart(22f).WithoutRight(120f), Palette.Ash);
        priceUnlocklb = pieces.AddLabel(
            "priceUnlocklb",
            "",
            TypeScale.Figure,
            line.TopPart(22f).RightPart(120f),
            align: TextAlign.Right
        );
        piecesMeter = pieces.AddMeter("Meter", line.BottomPart(12f), 0f, Palette.Signal);
        piecesMeter.Gap = 3f;

        // Craft and unlock are two looks of one action, as both call UnlockClick.
        craft = offered.AddButton("BtnCraft", Say("CRAFT"), MainPlace, UnlockClick);
        buy = PriceButton.Add(offered, "A_ButtonBuyWithCash", MainPlace, BuyThisItem);
        // A child of the buy button, so it moves and disappears with it. The symbol is 16 wide and
        // starts 10 from the button's left edge.
        goLockWithCash = buy
            .Object.AddSymbol("goLockWithCash", "lock", buy.Object.Room().WithoutLeft(10f).LeftPart(16f), Palette.Ash)
            .Object;
        unlock = PriceButton.Add(offered, "BtnUnlock", MainPlace, UnlockClick);
        btnWorldOPS = offered.AddButton("E_ButtonWorldOPS", Say("Go"), MainPlace, GoWorldOPS, ButtonKind.Primary);
        btnWorldOPSCheatGun = offered.AddButton(
            "ButtonCheatGun",
            Say("GET"),
            SecondPlace,
            CheatGetGunWorldOPS,
            ButtonKind.Danger
        );
    }
}
