/*
 * Shows which guns a difficulty admits and offers to equip an owned one. Show picks the
 * suggestion, then fills the title, the cards and the buttons from the difficulty's gun list or,
 * when that is empty, from the kind of gun it wants. The handlers use the difficulty and
 * suggestedGunId from the latest Show.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>The equipped gun may not come: which may, and the way to one of them.</summary>
[Template("Prefab/UI/WorldOps/GunListPopup")]
public sealed class GunListPopup : GameScreen
{
    private DialogFrame frame = null!;
    private ScrollView gunRequiredList2 = null!;
    private WidgetList<RequiredGunItem> cards = null!;
    private Sprite kindIcon = null!;
    private Button shopButton = null!,
        equipButton = null!;
    private WorldOpsDifficulty difficulty = null!;

    /// <summary>The owned gun that it offers to equip, or -1.</summary>
    public int suggestedGunId { get; private set; } = -1;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show(WorldOpsDifficulty chosen)
    {
        difficulty = chosen;
        ConfigWeapon guns = ConfigManager.instance.configItem;
        List<ItemConfig> listed = difficulty.ListedGuns;
        // Takes the last match in list order, not the strongest: with A, B and C listed and A and
        // B owned, it suggests B. Without a list the whole weapon table is searched, and Admits
        // narrows it down.
        ItemConfig? owned = (listed.Count > 0 ? listed : guns.GetAllConfig()).FindLast(gun =>
            difficulty.Admits(gun) && VSystem.instance.CheckHaveGun(gun.idItem)
        );
        suggestedGunId = owned?.idItem ?? -1;
        Open();

        bool isShotgun = difficulty.WantedKind == WorldOpsDifficulty.Shotgun;
        frame.Title =
            listed.Count > 0 ? Say("Chosen guns")
            : isShotgun ? Say("This mission calls for a shotgun")
            : Say("This mission calls for a rifle");
        // The large icon stands in the place of the cards, so it is blank whenever there are cards
        // to show.
        kindIcon.SpriteName = listed.Count > 0 ? "" : Icons.SpriteName(isShotgun ? "shotgun" : "rifle");
        cards.Show(listed, (card, gun) => card.SetUp(RequiredGunItem.Layout.Full, gun.picName));
        gunRequiredList2.Reset();
        equipButton.SetText(owned == null ? "" : Pair(Say("EQUIP"), VUtil.GetString(owned.idName)));
        // The locker is the main button only when there is no owned gun to equip.
        shopButton.SetKind(owned == null ? ButtonKind.Primary : ButtonKind.Second);
        frame.Arrange((shopButton, true), (equipButton, owned != null));
    }

    public void WeaponShopOnClick()
    {
        Close();
        difficulty.ShowGuns();
    }

    public void EquipGunOnClick()
    {
        Close();
        // suggestedGunId is -1 when nothing fits; Show offers this button only when a gun was
        // found.
        VSystem.instance.EquipedItems(DataPlayerDefault.Default_SlotEqui1, suggestedGunId);
    }

    protected override void Build()
    {
        // Wide enough for three whole cards with the two gaps between them and a margin at each
        // side; further cards are reached by scrolling sideways.
        frame = AddFrame("", 3f * RequiredGunItem.Width + 2f * Metrics.Small + 2f * Metrics.Margin, 350f);
        frame.AddCloseButton(Close);
        kindIcon = frame.Object.AddSprite("Kind", "", frame.Body.Centre(170f, 170f));
        gunRequiredList2 = frame.Object.AddScroll("Guns", frame.Body.Inset(0f, Metrics.Hair), sideways: true, bar: false);
        // Makes the card for index i, its left edge i times the card's width plus one gap along:
        // card 0 starts at 0, card 2 after two cards and two gaps.
        cards = new(i =>
            RequiredGunItem.Add(
                gunRequiredList2.Content,
                $"Gun{i}",
                gunRequiredList2.LocalRect.LeftPart(RequiredGunItem.Width).Move(i * (RequiredGunItem.Width + Metrics.Small), 0f)
            )
        );
        shopButton = frame.Object.AddButton("BtnWeaponShop", Say("Weapon locker"), frame.Foot, WeaponShopOnClick);
        equipButton = frame.Object.AddButton("BtnEquipGun", " ", frame.Foot, EquipGunOnClick, ButtonKind.Primary);
    }
}
