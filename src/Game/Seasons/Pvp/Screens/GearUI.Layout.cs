/*
 * Builds the widgets of the gear screen and fills the info panel for the chosen piece. Build lays
 * out the stage, tabs, grid and panel, then Init makes a card for each gear record and marks the
 * worn ones. After that RefreshItemInfo is the way in: the other half of the class calls it when
 * the choice or the piece changes, and it ends in ShowButtons, which picks and places the buttons.
 * Step only drives the running number of points.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Progression.Ranks;
using SableFen.Game.Ui;
using static SableFen.Game.Seasons.Pvp.GearItem;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>The fighter at the left; the pieces and the chosen one's buttons at the right.</summary>
public sealed partial class GearUI
{
    private const float StageWidth = 330f,
        InfoHeight = 168f;
    private const int PerLine = 3;

    private ScrollView InventoryPanel = null!;
    private Grid gridItems = null!;
    private Label Name = null!,
        gearPoint = null!,
        totalPoint = null!,
        lbUnlockAtLevel = null!;
    private PriceButton btnBuyMedal = null!,
        btnBuyGold = null!,
        btnUpgrade = null!;
    private Button btnEquip = null!;
    private Sprite lockBtnMedal = null!,
        upgradeEffect = null!;
    private RankIconControl rankIconControl = null!;
    private Player3DUI player3D = null!;
    private Widget buttons = null!;

    /// <summary>The running change of the number of points.</summary>
    private bool isUpdateGearPoint;
    /// <summary>
    /// The speed in points per second; "from" is also the value now on show and moves towards "to".
    /// </summary>
    private float plusgearpoint,
        from,
        to;

    private static string armorpoint => Say("Gear points");

    /// <summary>Lets the number of points run from one value to another within half a second.</summary>
    public void EffectGearPointIncrease(float fromPoints, float toPoints)
    {
        (from, to, isUpdateGearPoint) = (fromPoints, toPoints, true);
        // Twice the difference per second covers it in half a second: from 100 to 150 runs at 100
        // points per second.
        plusgearpoint = (to - from) * 2f;
    }

    public void RefreshItemInfo(GearItem item)
    {
        // Otherwise a count still running would overwrite the points of the piece shown now.
        isUpdateGearPoint = false;
        // The figure is handed the chosen piece whether or not it is owned, so it can be looked at
        // before buying.
        player3D.RefreshSkin(item);
        GearRecord gear = item.Record;
        GearItemStatus status = item.status;
        bool isOwned = status >= GearItemStatus.Owned,
            canGrow = isOwned && !item.IsAtMaxLevel;
        Name.Text = VUtil.GetString(gear.nameId);
        int points = Gears.GetGearPoint(item.Id, item.Level);
        gearPoint.Text = Pair(armorpoint, points);
        // Adds what the next level would bring: 120 points now and 135 at the next level show "+
        // 15". At the top level no next level is asked for.
        if (canGrow)
        {
            gearPoint.Text += $"[7FB5A6] + {Gears.GetGearPoint(item.Id, item.Level + 1) - points}[-]";
        }

        totalPoint.Text = VUtil.GetStringFormatNum(Gears.GetTotalGearPoint());
        // The needed rank is of interest only while the level is too low; an Unlocked piece shows
        // just its price.
        lbUnlockAtLevel.Object.Active = rankIconControl.Object.Active = status == GearItemStatus.Locked;
        lbUnlockAtLevel.Text = $"{Say("PvP rank")} {gear.levelUnlock}";
        rankIconControl.InitIcon(gear.levelUnlock);

        ShowButtons(item, status, canGrow);
    }

    /// <summary>
    /// The order matters: Init needs the grid for its cards and the figure from BuildStage, so it
    /// comes last.
    /// </summary>
    protected override void Build()
    {
        Object.AddPicture("Backdrop", Object.Room(), Backdrops.Street);
        Object.AddFill("Dusk", Object.Room(), Palette.Ink, 0.45f);
        TopBar.Add(Object, Say("Gear"), "", OnBack);
        Area page = Object.Room().WithoutTop(TopBar.Height).Inset(Metrics.Inset, Metrics.Gap);
        BuildStage(Object.AddPlate("Stage", "panel", page.LeftPart(StageWidth)).Object);

        Area column = page.WithoutLeft(StageWidth + Metrics.Gap);
        // The tabs must keep the order of GearType, because OnTabChange turns the index into a
        // type by adding 1.
        Object.AddTabs(
            "Tabs",
            column.TopPart(Metrics.TouchSize),
            [Say("Head"), Say("Shoulders"), Say("Shirt"), Say("Trousers"), Say("Gloves"), Say("Boots")],
            OnTabChange
        );
        InventoryPanel = Object.AddScroll(
            "Inventory",
            column.WithoutTop(Metrics.TouchSize + Metrics.Small).WithoutBottom(InfoHeight + Metrics.Gap)
        );
        gridItems = InventoryPanel.Content.AddGrid(
            "Grid",
            InventoryPanel.LocalRect,
            new(GearItem.Width + Metrics.Small, GearItem.Height + Metrics.Small),
            PerLine
        );
        BuildInfo(Object.AddPlate("Info", "panel", column.BottomPart(InfoHeight)).Object);
        Init();
    }

    protected override void Step()
    {
        if (isUpdateGearPoint)
        {
            from += plusgearpoint * Clock.Delta;
            // Tested before the value is capped, so the last step still writes the exact goal: 148
            // plus 4 with a goal of 150 ends the run and shows 150.
            isUpdateGearPoint = from < to;
            from = MathF.Min(from, to);
            gearPoint.Text = Pair(armorpoint, (int)from);
        }
    }

    private void Init()
    {
        // Cards for all slots share one grid; ShowTab hides those that belong to other tabs.
        foreach (GearRecord gear in ConfigManager.instance.configGear)
        {
            items.Add(GearItem.Add(gridItems.Object, gear, this));
        }

        // Searches the cards just made, so it cannot come before the loop. The figure then gets
        // the whole set of chosen pieces.
        ChooseWorn();
        player3D.RefreshSkin(gearSelectByTab);
    }

    private void BuildStage(SceneObject panel)
    {
        Area room = panel.Room().Inset(Metrics.Gap),
            foot = room.BottomPart(52f);
        panel.AddLight("Light", "light", room.Centre(300f, 420f), Palette.Ash, 0.22f);
        SceneObject figure = Templates.Create(Player3DUI.Path)!;
        player3D = figure.Get<Player3DUI>()!;
        // The stage takes the figure over as its child and turns it from then on.
        FighterStage.Add(panel, "Player3DRoot", room.WithoutBottom(foot.Height), figure);
        Area words = foot.LeftPart(190f).Centre(190f, 38f);
        panel.AddLabel("TotalCaption", armorpoint, TypeScale.Strong, words.TopPart(21f));
        panel.AddLabel("TotalMeaning", Say("Your health in PvP"), TypeScale.Caption, words.BottomPart(17f), Palette.Ash);
        totalPoint = panel.AddLabel("Total", "", TypeScale.Headline, foot.WithoutLeft(194f), Palette.Signal, TextAlign.Right);
    }

    private void BuildInfo(SceneObject panel)
    {
        Area room = panel.Room().Inset(Metrics.Inset, Metrics.Gap),
            head = room.TopPart(64f),
            medals = head.RightPart(150f).TopPart(34f);
        Name = panel.AddLabel("Name", "", TypeScale.Heading, head.TopPart(30f).WithoutRight(170f));
        gearPoint = panel.AddLabel("GearPoint", "", TypeScale.Strong, head.BottomPart(26f).WithoutRight(250f), Palette.Ash);
        Medals.Add(panel, "Medals", medals);
        Area unlock = head.BottomPart(28f).RightPart(230f);
        lbUnlockAtLevel = panel.AddLabel(
            "UnlockAtLevel",
            "",
            TypeScale.Strong,
            unlock.WithoutRight(34f),
            Palette.Signal,
            TextAlign.Right
        );
        rankIconControl = RankIconControl.AddPvP(panel, "RankIcon", unlock.RightPart(28f));

        buttons = panel.AddGroup("Buttons", room.BottomPart(56f));
        // All four buttons are built over the full row, because ShowButtons moves the visible ones
        // into columns later.
        SceneObject row = buttons.Object;
        btnBuyMedal = PriceButton.Add(row, "BtnBuyMedal", row.Room(), OnBtnBuyMedal);
        btnBuyGold = PriceButton.Add(row, "BtnBuyGold", row.Room(), OnBtnBuyGold);
        btnUpgrade = PriceButton.Add(row, "BtnUpgrade", row.Room(), OnBtnUpgrade);
        btnEquip = row.AddButton("BtnEquip", " ", row.Room(), OnBtnEquip, ButtonKind.Primary);
        // Sits on the face of the medal button, so it moves and hides with it.
        lockBtnMedal = btnBuyMedal.Button.Face!.AddSymbol(
            "Lock",
            "lock",
            btnBuyMedal.Button.Face!.Room().LeftPart(44f).Centre(20f, 20f),
            Palette.Ash
        );
        // One effect serves all cards; PlayUpgradeEffect moves it to the upgraded one.
        upgradeEffect = Object.AddLight("UpgradeEffect", "rays", new Area(0f, 0f, 200f, 200f), Palette.Signal, 0f);
        TweenAlpha glow = Tween.Of<TweenAlpha>(upgradeEffect.Object);
        (glow.From, glow.To, glow.Duration) = (1f, 0f, 0.8f);
        // Invisible until an upgrade plays the glow, which fades from 1 to 0 in 0.8 seconds.
        upgradeEffect.Alpha = 0f;
    }

    /// <summary>
    /// A piece not owned offers up to two ways to buy, an owned one upgrading and equipping. The
    /// order in which buttons join the list is their order from left to right.
    /// </summary>
    private void ShowButtons(GearItem item, GearItemStatus status, bool canGrow)
    {
        GearRecord gear = item.Record;
        bool isOwned = status >= GearItemStatus.Owned,
            isLocked = status == GearItemStatus.Locked;
        List<Button> shown = [];
        // A price of 0 means that the piece is not sold for that coin, so the button is left out.
        Put(btnBuyMedal, !isOwned && gear.priceMedal > 0, Say("BUY"), gear.priceMedal, PriceType.PricePVPMedal);
        // The lock holds back only buying with medals; the gold button is not touched by it.
        btnBuyMedal.Button.IsInteractable = !isLocked;
        lockBtnMedal.Object.Active = isLocked;
        Put(btnBuyGold, !isOwned && gear.priceGold > 0, Say("BUY"), gear.priceGold, PriceType.PriceTypePay);
        // At the top level the button stays visible but disabled, with 0 in place of a price that
        // is not looked up.
        Put(
            btnUpgrade,
            isOwned,
            Say("UPGRADE"),
            canGrow ? Gears.GetPriceUpgrade(item.Id, item.Level) : 0,
            PriceType.PricePVPMedal
        );
        btnUpgrade.Button.IsInteractable = canGrow;
        btnEquip.Object.Active = isOwned;
        // A worn piece keeps the button as a disabled "EQUIPPED" label.
        btnEquip.IsInteractable = status == GearItemStatus.Owned;
        btnEquip.SetText(Say(status == GearItemStatus.Equiped ? "EQUIPPED" : "EQUIP"));
        if (isOwned)
        {
            shown.Add(btnEquip);
        }

        // Two columns are enough, as the buy buttons and the buttons for owned pieces exclude each
        // other. A third visible button would run past the array.
        Area[] places = buttons.LocalRect.Columns(2, Metrics.Gap);
        foreach ((int i, Button button) in shown.Index())
        {
            button.MoveTo(places[i]);
        }

        // Shows or hides a price button. Only a wanted one joins the list, so hidden buttons take
        // up no column.
        void Put(PriceButton button, bool isWanted, string caption, int price, PriceType coin)
        {
            button.Object.Active = isWanted;
            if (isWanted)
            {
                shown.Add(button.Button);
                button.Show(caption, price, coin, isMain: false);
            }
        }
    }
}
