/*
 * Lays out the bank screen and fills it with the state of the chosen tab. Build makes the tabs,
 * the sideways shelf, the notice for a locked tab and the foot with stock and hint. ShowTabs,
 * ShowClosed and ShowStock then write into those widgets, so Build must have run before them. They
 * find parts by the names given when building, so a name has to change in both places. TextOfLock
 * decides whether a tab is locked, and the tabs, the hint and the shelf follow it.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal.Loadout;
using SableFen.Game.Campaign.Briefing;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Bank;

public sealed partial class GuiPayment
{
    private const float CardScale = 0.82f,
        TabHeight = 56f,
        TabIcon = 48f,
        FootHeight = 56f,
        StockWidth = 88f;
    /// <summary>
    /// Numbers of texts that VUtil looks up; TextOpensAt is filled in with the level that opens
    /// Endless.
    /// </summary>
    private const int TextNoPacks = 5658,
        TextOpensAt = 5248;

    /// <summary>
    /// In the order of BankShopTab, because a tab's enum value is the index into this list and into
    /// Tabs. A new tab needs its entry at the same position in both.
    /// </summary>
    private static readonly (string Title, string Icon, string Hint)[] tabLooks =
    [
        ("PACKAGES", "chest", ""),
        ("Gold", "gold", "Gold comes with new ranks, quests and finished regions."),
        ("Cash", "cash", "Every mission pays cash. Supply runs pay again and again."),
        ("Medals", "medal", "Medals buy gear for PvP, and PvP battles pay them."),
        ("Supplies", "grenade", ""),
        ("Boosts", "damageBoost", "Boosts work only in Endless and Room Sweep."),
    ];

    private Button[] Tabs = [];
    /// <summary>
    /// Build sets these widgets; null! only quiets the compiler until then.
    /// </summary>
    private ScrollView draggablePanel = null!;
    private PackShelf offers = null!;
    private WidgetList<Sprite> stock = null!;
    private Label hint = null!,
        nothing = null!,
        opening = null!;
    private Widget closed = null!;
    private Widget foot = null!;

    protected override void Build()
    {
        Object.AddFill("Ground", Object.Room(), Palette.Night).Object.Add<TouchArea>();
        Object.AddPicture("Wall", Object.Room(), new LockerWall()).KeepsAspect = false;
        Object.AddFill("Dusk", Object.Room(), Palette.Ink, 0.55f);
        StampNote.Follow(TopBar.Add(Object, Say("Bank"), StampPurse.Notice, OnCloseClick));
        Area room = Object.Room().WithoutTop(TopBar.Height).Inset(Metrics.Gap);
        // The width that each tab needs: icon, title as Say words it, and a small gap. Longer
        // titles thus ask for wider columns.
        float[] words = [.. tabLooks.Select(tab => TabIcon + Label.WidthOf(Say(tab.Title), TypeScale.Button) + Metrics.Small)];
        Tabs = [.. room.TopPart(TabHeight).ColumnsFor(words, Metrics.Hair).Select(AddTab)];

        Area shelf = room.WithoutTop(TabHeight).WithoutBottom(FootHeight + Metrics.Gap);
        draggablePanel = Object.AddScroll("Shelf", shelf.Inset(0f, 20f), sideways: true);
        // The shelf calls CardExpired back, which plans a Refresh of the screen.
        offers = new(draggablePanel, CardScale, CardExpired);
        nothing = Object.AddLabel(
            "Nothing",
            VUtil.GetString(TextNoPacks),
            TypeScale.Heading,
            shelf,
            Palette.Ash,
            TextAlign.Centre
        );

        // The notice lies over the middle of the shelf. ShowClosed switches it on and fills in its
        // empty texts, so nothing here depends on a tab.
        closed = Object.AddGroup("Closed", shelf.Centre(620f, 220f));
        Area notice = closed.LocalRect;
        closed.Object.AddIcon("Icon", "medal", notice.TopPart(110f).Centre(110f, 110f));
        closed.Object.AddText("Holds", "", notice.WithoutTop(122f).TopPart(52f), Palette.Bone).Align = TextAlign.Centre;
        opening = closed.Object.AddLabel(
            "Opening",
            "",
            TypeScale.Heading,
            notice.BottomPart(30f),
            Palette.Signal,
            TextAlign.Centre
        );

        // The foot must exist before the hint and the stock, since FootAfter measures from its
        // rectangle.
        foot = Object.AddPlate("Foot", "panel", room.BottomPart(FootHeight));
        hint = foot.Object.AddLabel("Hint", "", TypeScale.Body, FootAfter(0), Palette.Ash, TextAlign.Right);
        stock = new(index => AddStock(foot.Object, $"Stock{index}", FootAfter(index).LeftPart(StockWidth)));
    }

    /// <summary>
    /// The room left in the foot after so many stock wells. Each takes 88 and a gap of 6, so two
    /// wells move the start 188 to the right.
    /// </summary>
    private Area FootAfter(int goods) => foot.LocalRect.Inset(Metrics.Small, 6f).WithoutLeft(goods * (StockWidth + 6f));

    private static Sprite AddStock(SceneObject foot, string name, Area place)
    {
        Sprite well = foot.AddPlate(name, "well", place);
        Area count = well.LocalRect.WithoutLeft(42f).WithoutRight(Metrics.Hair);
        well.Object.AddIcon("Icon", "gold", well.LocalRect.LeftPart(44f).Centre(32f, 32f));
        well.Object.AddLabel("Count", "", TypeScale.Figure, count, align: TextAlign.Centre);
        // Shares its place with the count. ShowStock empties the count's text whenever it shows
        // this sign, so the two don't overlap.
        well.Object.AddSymbol("Kept", "unlimited", count.Centre(26f, 26f), Palette.Sea);
        return well;
    }

    private Button AddTab(Area place, int index)
    {
        // The index becomes the enum value twice: for the object's name, such as TabPack for 0,
        // and for the tab that a click opens.
        Button tab = Object.AddCard($"Tab{(BankShopTab)index}", place, () => TagClick((BankShopTab)index));
        Area room = tab.Object.Room();
        tab.Object.AddIcon("Icon", tabLooks[index].Icon, room.LeftPart(TabIcon).Centre(34f, 34f));
        // Lies on the same spot as the icon; ShowTabs shows one or the other.
        tab.Object.AddSymbol("Lock", "lock", room.LeftPart(TabIcon).Centre(22f, 22f), Palette.Ash);
        tab.AddTinted(
            tab.Object.AddLabel(
                "Label",
                Say(tabLooks[index].Title),
                TypeScale.Button,
                room.WithoutLeft(TabIcon).WithoutRight(Metrics.Hair)
            )
        );
        tab.Object.AddFill("Mark", room.BottomPart(3f), Palette.Signal);
        Fill sale = tab.Object.AddFill("Sale", room.TopPart(16f).RightPart(64f), Palette.Danger);
        sale.Object.AddLabel(
            "Label",
            Say("SALE"),
            TypeScale.Caption,
            sale.LocalRect.Inset(Metrics.Hair, 0f),
            Color.White,
            TextAlign.Centre
        );
        return tab;
    }

    private void ShowTabs()
    {
        // Goes through the enum and not through Tabs, so each value must have its button or the
        // index runs out of range.
        foreach (BankShopTab tab in Enum.GetValues<BankShopTab>())
        {
            Button button = Tabs[(int)tab];
            button.Style = tab == curTagIndex ? Kit.TabChosen : Kit.TabOther;
            button.Part<Fill>("Mark").Object.Active = tab == curTagIndex;
            button.Part<Sprite>("Icon").Color = tab == curTagIndex ? Color.White : Color.White.Times(0.6f);
            bool isLocked = TextOfLock(tab) != null;
            button.Part<Sprite>("Lock").Object.Active = isLocked;
            button.Part<Sprite>("Icon").Object.Active = !isLocked;
            // Only two tabs can bear the sale mark: boosts while idBoostSale is not -1, and cash
            // while a special pack is visible.
            button.Part<Fill>("Sale").Object.Active =
                (tab == BankShopTab.Extra && Game.idBoostSale != -1)
                || (tab == BankShopTab.GameMoney && Game.IsSpecialCashPackVisible());
        }

        // A locked tab leaves the foot's hint empty, because ShowClosed puts the same hint in the
        // middle of the shelf.
        hint.Text = TextOfLock(curTagIndex) == null ? CardKit.Word(tabLooks[(int)curTagIndex].Hint) : "";
    }

    /// <summary>What a locked tab will sell, and from when on.</summary>
    private void ShowClosed(string? when)
    {
        // Null hides the notice and leaves its old texts, which are written anew before it is next
        // shown.
        closed.Object.Active = when != null;
        if (when != null)
        {
            closed.Part<Sprite>("Icon").SpriteName = Icons.SpriteName(tabLooks[(int)curTagIndex].Icon);
            closed.Part<Label>("Holds").Text = Say(tabLooks[(int)curTagIndex].Hint);
            opening.Text = when;
        }
    }

    /// <summary>When the battles open that a tab's goods are for; null once they have, or for who was sent here for one.</summary>
    private string? TextOfLock(BankShopTab tab) =>
        tab switch
        {
            BankShopTab.PvPMedal when !Game.pvpManager.IsUnlocked => Game.pvpManager.Opening,
            BankShopTab.Extra when idItemBuy == 0 && Game.level < ControlMission.UnlockLevel(MissionType.Endless) =>
                VUtil.ParseString(TextOpensAt, [ControlMission.UnlockLevel(MissionType.Endless)]),
            _ => null,
        };

    /// <summary>What the player has of the tab's goods. A count below 0 is a boost that is his for good.</summary>
    private void ShowStock()
    {
        (string Icon, int Count)[] goods = curTagIndex switch
        {
            BankShopTab.Extra => [.. Game.ListedBoosts.Select(boost => (BoostLook.IconOf(boost), CountOf(boost)))],
            BankShopTab.PvPMedal => [("medal", Game.pvpMedal)],
            _ => [("grenade", Game.grenadesCount), ("aidKit", Game.aidKitCount)],
        };
        // Tabs without goods of their own in the list above show grenades and aid kits, so the
        // foot is filled on each tab.
        stock.Show(goods, (well, good) =>
        {
            well.Part<Sprite>("Icon").SpriteName = Icons.SpriteName(good.Icon);
            well.Part<Sprite>("Kept").Object.Active = good.Count < 0;
            Label count = well.Part<Label>("Count");
            count.Text = good.Count < 0 ? "" : VUtil.GetStringFormatNum(good.Count);
            // Zero is faint, to set it apart from goods at hand. Below zero the colour doesn't
            // matter, as the text is empty.
            count.Color = good.Count > 0 ? Palette.Bone : Palette.Faint;
        });
        // The hint takes what the wells leave, so it is placed again for each tab: after one well
        // for medals it starts from 94, after two for supplies from 188.
        hint.Rect = FootAfter(goods.Length).Inset(Metrics.Gap, 0f);

        // A boost that gets used up shows its number, 0 without an entry. A permanent one gives -1
        // once owned, and before that what GetTimeOfTrialBoost returns.
        static int CountOf(BoostItems boost) =>
            !VSystem.IsPermanent(boost) ? Game.userData.inventoryBoostItem.GetValueOrDefault((int)boost)
            : OwnsForGood(boost) ? -1
            : Game.GetTimeOfTrialBoost(boost);
    }
}
