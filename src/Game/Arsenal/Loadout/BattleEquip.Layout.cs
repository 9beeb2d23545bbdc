/*
 * Build cuts the page from the top down, each step taking its strip and passing on the rest, while
 * the foot is measured from the bottom. It stores the controls whose content changes later in
 * fields. The boost cards are not made there: Build leaves an empty group, and AddBoosts fills it
 * from the boosts listed at that moment, replacing the cards when that list changes. Both boost
 * arrays are therefore empty until AddBoosts has run, and Build has to come before it.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Bank;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Loadout;

/// <summary>Guns and armour above, supplies below them, then the row of boosts and the Play button.</summary>
public sealed partial class BattleEquip
{
    private const float GearHeight = 176f,
        SupplyHeight = 52f,
        SectionHeight = 34f,
        FootHeight = 56f,
        PlayWidth = 220f;

    /// <summary>
    /// These numbers also serve as column indices in AddGear, so they must stay within the row and
    /// clear of column 2, which holds the armour.
    /// </summary>
    private static readonly int[] slots = [DataPlayerDefault.Default_SlotEqui1, DataPlayerDefault.Default_SlotEqui2];

    private LoadoutGunPanel[] guns = [];
    private LoadoutArmorPanel armor = null!;
    private LoadoutGloveCard gloves = null!;
    private Button switchGuns = null!;
    private Sprite iconGre = null!,
        iconAid = null!;
    private Label numlbGre = null!,
        numlbAid = null!;
    private SceneObject boosts = null!,
        hintDialog = null!;

    protected override void Build()
    {
        // The page closes itself when another scene starts to load.
        ListenForLife(LoadingManager.instance, nameof(LoadingManager.LoadingSceneStart), Close);
        TopBar.Add(Object, Say("Loadout"), back: Close);
        Area page = Object.Room().WithoutTop(TopBar.Height).Inset(Metrics.Margin, Metrics.Inset);
        AddGear(page.TopPart(GearHeight));
        page = page.WithoutTop(GearHeight + Metrics.Gap);
        AddSupplies(page.TopPart(SupplyHeight));
        page = page.WithoutTop(SupplyHeight + Metrics.Small);
        Object.AddSection("Boosts", Say("Boosts"), page.TopPart(SectionHeight));
        // The foot's height and a margin are kept free below the cards, since AddFoot places its
        // row at the bottom of the same area.
        boosts = Object.AddGroup("BoostCards", page.WithoutTop(SectionHeight).WithoutBottom(FootHeight + Metrics.Inset)).Object;
        AddFoot(page.BottomPart(FootHeight));
        AddHelp();
    }

    private static (Sprite Icon, Label Count) AddSupply(SceneObject well, string item, string name)
    {
        Area room = well.Room().Inset(Metrics.Gap, 0f);
        // The name lies between the icon and the count: 46 on the left is the icon's 34 and a gap
        // of 12, and 56 on the right is the width of the count.
        well.AddLabel("Name", name, TypeScale.Strong, room.WithoutLeft(46f).WithoutRight(56f));
        return (
            well.AddIcon("Icon", item, room.LeftPart(34f)),
            well.AddLabel("Count", "", TypeScale.Heading, room.RightPart(56f), align: TextAlign.Right)
        );
    }

    private void AddGear(Area row)
    {
        Area[] places = row.Columns(3, Metrics.Gap);
        guns = Array.ConvertAll(slots, slot => LoadoutGunPanel.Add(Object, slot, places[slot]));
        armor = Object.AddPlate("Armor", "well", places[2]).Object.Add<LoadoutArmorPanel>();
        // The swap button belongs to the second gun's panel, so the panels have to exist first. It
        // takes the top right corner, in the width that LoadoutGunPanel sets for it.
        SceneObject second = guns[1].Object;
        Area corner = second.Room().Inset(Metrics.Hair).TopPart(Metrics.TouchSize).RightPart(LoadoutGunPanel.SwapWidth);
        switchGuns = second.AddTool("BtnSwitchGun", Say("Swap"), corner, OnSwitchGunClick, "repeat");
    }

    private void AddSupplies(Area row)
    {
        Area[] places = row.Columns(3, Metrics.Gap);
        (iconGre, numlbGre) = AddSupply(
            Object.AddCard("Grenades", places[0], OnBuySuppliesClick).Object,
            "grenade",
            Say("Grenades")
        );
        (iconAid, numlbAid) = AddSupply(
            Object.AddCard("AidKits", places[1], OnBuySuppliesClick).Object,
            "aidKit",
            Say("Aid kits")
        );
        gloves = LoadoutGloveCard.Add(Object, places[2]);
    }

    private void OnBuySuppliesClick()
    {
        // Once the battle has been launched, a click on either supply card no longer opens the
        // bank.
        if (!isLaunched)
        {
            GuiManager.instance.guiPayment.ShowPayment(BankShopTab.Item);
        }
    }

    /// <summary>The cards are made anew only when there are others to show: somebody's last retired boost is used up.</summary>
    private void AddBoosts()
    {
        BoostItems[] kinds = [.. Game.ListedBoosts];
        // The comparison covers order as well as content, so a mere change of order rebuilds the
        // cards too. Otherwise the existing cards and their state are kept.
        if (kinds.SequenceEqual(arrIBoostCtrl.Select(card => card.boostItem)))
        {
            return;
        }

        Array.ForEach(arrIBoostCtrl, card => card.Object.Destroy());
        // The width is shared out by the number of boosts, so fewer cards come out wider; this is
        // why one missing boost means placing all of them again.
        Area[] places = boosts.Room().Columns(kinds.Length, Metrics.Small);
        arrIBoostCtrl = [.. kinds.Select((boost, place) => InventoryBoostControl.Add(boosts, boost, places[place], UpdateBoost))];
        // Made from the new cards one by one, so the same index means the same boost in both
        // arrays. They have to be renewed together with the cards.
        arrEBoostCtrl = Array.ConvertAll(arrIBoostCtrl, card => EquippedBoostControl.Add(card, UpdateBoost));
    }

    private void AddFoot(Area row)
    {
        Object.AddButton("BtnStart", Say("Play"), row.RightPart(PlayWidth), OnPlayClick, ButtonKind.Primary);
        // The row shrinks after each button, so the order decides the places: Play at the far
        // right, the hint button beside it, and the texts in what is left.
        row = row.WithoutRight(PlayWidth + Metrics.Gap);
        Object.AddButton("BtnHint", "?", row.RightPart(FootHeight), OnHintClick);
        row = row.WithoutRight(FootHeight + Metrics.Gap);
        lbNameBoost = Object.AddLabel("BoostName", "", TypeScale.Heading, row.TopPart(32f));
        lbDetailBoost = Object.AddLabel("BoostHint", "", TypeScale.Caption, row.BottomPart(24f), Palette.Ash);
    }

    /// <summary>All boosts with their hints. A click anywhere, or Escape, puts it away.</summary>
    private void AddHelp()
    {
        hintDialog = Object.AddCover("Help").Object;
        // The button sits on the cover itself, and Escape leads to the same OnHintClick as a
        // click.
        hintDialog.Add<Button>().Clicked += OnHintClick;
        hintDialog.Add<ContinueKey>();
        hintDialog.OnBack(OnHintClick);
        // Retired boosts are left out even if the player still has some, unlike the cards, which
        // follow Game.ListedBoosts. The sheet is therefore filled once and needs no rebuilding.
        BoostItems[] kinds = [.. VSystem.BoostKinds.Where(boost => !VSystem.IsRetired(boost))];
        SceneObject sheet = hintDialog
            .AddPlate("Sheet", "panel", hintDialog.Room().Centre(560f, 80f + 48f * kinds.Length))
            .Object;
        Area room = sheet.Room().Inset(Metrics.Margin, Metrics.Inset);
        sheet.AddLabel("Title", Say("Boosts"), TypeScale.Heading, room.TopPart(32f));
        Area[] rows = room.WithoutTop(40f).Rows(kinds.Length, Metrics.Hair);
        foreach ((int place, BoostItems boost) in kinds.Index())
        {
            SceneObject line = sheet.AddGroup($"{boost}", rows[place]).Object;
            line.AddIcon("Icon", BoostLook.IconOf(boost), line.Room().LeftPart(Metrics.IconMedium));
            Area text = line.Room().WithoutLeft(Metrics.IconMedium + Metrics.Gap);
            line.Add<BoostItemID>(made => made.ItemID = boost);
            line.Add<BoostHint>(made =>
            {
                made.Name = line.AddLabel("Name", BoostLook.NameOf(boost), TypeScale.Strong, text.TopPart(24f));
                made.Hint = line.AddLabel("Hint", BoostLook.HintOf(boost), TypeScale.Caption, text.BottomPart(20f), Palette.Ash);
            });
        }
    }
}
