/*
 * Lays out the shop screen and keeps its shelves, note and title up to date. Build makes the top
 * bar, the shelves, the panel for the selected gun and the upgrade screen, in that order, and
 * AddShelves sorts the guns of the config table into one scrolling list per kind. The gun's kind
 * is the shared index into the card lists, the scroll views, the pages and the tabs. A card's
 * position in its list also fixes its place in the grid, which AddCard and Reveal both calculate.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>The shop's layout: gun kinds as tabs, guns as cards, the selected gun's panel beside them.</summary>
public sealed partial class ControlShop
{
    private const float ShelfWidth = 340f,
        CardHeight = 120f,
        TabHeight = 54f;

    /// <summary>
    /// Icon names by gun kind. AddShelves reads one for each kind below Kinds, so a new kind needs
    /// an entry here, at its own index.
    /// </summary>
    private static readonly string[] kinds = ["pistol", "rifle", "shotgun"];

    private TopBar topBar = null!;
    private SceneObject shelves = null!,
        goRequirementInfo = null!;
    private Label requirementText = null!;
    private Tabs tabs = null!;
    private readonly ScrollView[] dragablePanel = new ScrollView[Kinds];

    public ControlInfoItemShop ctrInfoItemShop { get; private set; } = null!;

    public ControlItemUpgrade ctrItemUpgrade { get; private set; } = null!;

    protected override void Build()
    {
        // The blank second line is filled by ShowOwned with the count of guns.
        topBar = TopBar.Add(Object, Say("Weapon locker"), " ", OnBack);

        Area body = Object.Room().WithoutTop(TopBar.Height).Inset(Metrics.Margin, Metrics.Inset);
        shelves = Object.AddGroup("Shelves", body.LeftPart(ShelfWidth)).Object;
        ctrInfoItemShop = Object
            .AddPlate("Bench", "panel", body.WithoutLeft(ShelfWidth + Metrics.Inset))
            .Object.Add<ControlInfoItemShop>(bench => bench.controlShop = this);
        // Covers the whole body, shelves included; it switches itself off when created, so the
        // shelves are what shows first.
        ctrItemUpgrade = Object.AddGroup("Parts", body).Object.Add<ControlItemUpgrade>(bench => bench.controlShop = this);
        AddShelves();
        AddNote();
        // Has to follow AddShelves, because TabOf looks up a button of the tabs made there.
        UnlockManager.HideUntil(UnlockManager.UNLOCKINDEX.BIGMAP_SHOTGUN_TAB, Object, TabOf(NewGunType.ShotGun));
    }

    private void AddShelves()
    {
        Area room = shelves.Room();
        var pages = new SceneObject[Kinds];
        // The scroll views must all exist before the first card is added, as guns of different
        // kinds may be mixed in the table.
        for (int kind = 0; kind < Kinds; kind++)
        {
            pages[kind] = shelves.AddGroup($"Shelf{kind}", room.WithoutTop(TabHeight + Metrics.Small)).Object;
            dragablePanel[kind] = pages[kind].AddScroll("Guns", pages[kind].Room());
        }

        foreach (ItemConfig gun in ConfigManager.instance.configItem.GetAllConfig())
        {
            // A gun of another kind gets no card, since its kind would index past the end of the
            // lists.
            if (gun.gunType is >= 0 and < Kinds)
            {
                AddCard(gun);
            }
        }

        tabs = shelves.AddTabs(
            "goTabs",
            room.TopPart(TabHeight),
            [
                Say("Pistol, crossbow"),
                .. Enumerable.Range(1, Kinds - 1).Select(kind => VUtil.GetString(ControlInfoItemShop.KindText + kind)),
            ],
            SetGunTab,
            pages
        );
        for (int kind = 0; kind < Kinds; kind++)
        {
            SceneObject tab = tabs.ButtonOf(kind).Object;
            tab.AddIcon("Icon", kinds[kind], tab.Room().WithoutTop(3f).TopPart(33f));
            tab.Child("Label")!.Get<Label>()!.Rect = tab.Room().Inset(Metrics.Hair).BottomPart(14f);
            // A kind without guns hides its tab, so this is decided only after the cards are in.
            tab.Active = listControlItemShop[kind].Count > 0;
            dragablePanel[kind].Reset();
        }
    }

    private void AddCard(ItemConfig gun)
    {
        List<ControlItemShop> shelf = listControlItemShop[gun.gunType];
        SceneObject content = dragablePanel[gun.gunType].Content;
        // Two cards to a row. The fifth card finds 4 on the shelf and goes to row 2, column 0; the
        // sixth finds 5 and goes to row 2, column 1.
        Area row = content.Room().WithoutTop(shelf.Count / 2 * (CardHeight + Metrics.Small)).TopPart(CardHeight);
        shelf.Add(ControlItemShop.Add(content, gun, this, row.Columns(2, Metrics.Small)[shelf.Count % 2]));
    }

    /// <summary>Why the player was sent here.</summary>
    private void AddNote()
    {
        goRequirementInfo = Object
            .AddPlate("goRequirementInfo", "card.selected", Object.Room().TopPart(TopBar.Height).Centre(300f, 40f))
            .Object;
        requirementText = goRequirementInfo.AddLabel(
            "Text",
            "",
            TypeScale.Strong,
            goRequirementInfo.Room(),
            align: TextAlign.Centre
        );
        requirementText.Fit = TextFit.Free;
        goRequirementInfo.Active = false;
    }

    private void ShowRecommendInfo(bool show)
    {
        ItemConfig? gun = ConfigManager.instance.configItem.GetConfigByID(recommendGunId);
        // An id that matches no gun keeps the note hidden even when it is asked for.
        goRequirementInfo.Active = show && gun != null;
        if (gun != null)
        {
            requirementText.Text = ControlInfoItemShop.Format(
                ControlInfoItemShop.GoodForText,
                VSystem.instance.regionManager.curRegion.RegionId,
                VUtil.GetString(ControlInfoItemShop.KindText + gun.gunType)
            );
            // The plate is fitted to the text just set, so the text has to come first. It ends
            // short of the balances so as not to cover them.
            float width = requirementText.TextWidth + 2f * Metrics.Inset;
            goRequirementInfo.Get<Widget>()!.Rect = Object
                .Room()
                .TopPart(TopBar.Height)
                .WithoutRight(TopBar.BalancesWidth + Metrics.Small)
                .RightPart(width)
                .Centre(width, 40f);
        }
    }

    private void ShowOwned()
    {
        // Counts cards and not table rows, so guns that got no card are missing from both numbers.
        int all = listControlItemShop.Sum(shelf => shelf.Count);
        int owned = listControlItemShop.Sum(shelf => shelf.Count(card => VSystem.instance.CheckHaveGun(card.itemConfig.idItem)));
        topBar.Rename(Say("Weapon locker"), string.Format(Say("{0} of {1} guns owned"), owned, all));
    }

    /// <summary>Scrolls no further than needed to see the whole card.</summary>
    private void Reveal(ControlItemShop card)
    {
        ScrollView shelf = dragablePanel[card.itemConfig.gunType];
        // Must match the row formula in AddCard. The division is between integers, so both cards
        // of a row give the same top.
        float top = listControlItemShop[card.itemConfig.gunType].IndexOf(card) / 2 * (CardHeight + Metrics.Small);
        if (top < shelf.Offset || top + CardHeight > shelf.Offset + shelf.Height)
        {
            // A card above the view is aligned with its top edge, one below with its bottom edge.
            // At offset 0 and height 400, a card at 300 ends at 420, so the list scrolls to 20.
            shelf.ScrollTo(top < shelf.Offset ? top : top + CardHeight - shelf.Height);
        }
    }
}
