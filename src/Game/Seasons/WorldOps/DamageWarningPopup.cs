/*
 * Warns that a gun's damage falls short of a difficulty and offers ways on. Show works out whether
 * the gun can still be upgraded and, if not, whether the player owns a stronger one; GunAdvice
 * turns these two facts into the text and the choice of buttons. The button handlers then work on
 * the gun, difficulty and callback that Show stored, and each closes the popup before it acts.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons;

/// <summary>The gun is too weak for the difficulty: upgrade it, take a stronger one if it has the best parts already, or go anyway.</summary>
[Template("Prefab/UI/WorldOps/DamageWarningPopup")]
public sealed class DamageWarningPopup : GameScreen
{
    private DialogFrame frame = null!;
    private BattleRequireItem damRequiredItem2 = null!;
    private Sprite picture = null!;
    private Label advice = null!;
    private Button go = null!,
        upgrade = null!,
        equip = null!,
        locker = null!;
    private int gunId;
    private WorldOpsDifficulty difficulty = null!;
    /// <summary>
    /// Null unless the gun has its best parts and the player owns a stronger gun that the
    /// difficulty admits.
    /// </summary>
    private ItemConfig? stronger;
    private Action? goAnyway;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show(ItemConfig gun, BattleRequirement damage, WorldOpsDifficulty chosen, Action play)
    {
        (gunId, difficulty, goAnyway) = (gun.idItem, chosen, play);
        // A gun that the player doesn't own counts as unfinished, so no stronger one is looked
        // for.
        bool isFinished = VSystem.instance.userData.GetInfoGunById(gunId) is { } owned && VSystem.HasBestParts(owned);
        stronger = isFinished ? StrongestAbove(damage.has) : null;
        Open();
        picture.SpriteName = GunSprites.SpriteName(gun.picName);
        damRequiredItem2.SetUp(damage, showName: true);
        Advice best = GunAdvice.Choose(canUpgrade: !isFinished, hasBetter: stronger != null);
        // With no stronger gun the advice gets -1 as the id.
        advice.Text = best.Tell(stronger?.idItem ?? -1);
        // Going anyway is offered whatever the advice; the other three buttons depend on it.
        frame.Arrange((go, true), (upgrade, best.IsToUpgrade()), (equip, best.IsToEquip()), (locker, best.IsToVisitLocker()));
    }

    public void UpgradeGunOnClick()
    {
        Close();
        GuiManager.instance.controlShop.ShowShop(gunId);
        // The shop is first opened on this gun, then its upgrade panel on the ammo part.
        GuiManager.instance.controlShop.ShowUpgradePart(true, null, GunPartType.Ammo);
    }

    protected override void Build()
    {
        frame = AddFrame(Say("Damage too low"), 540f, 340f);
        frame.AddCloseButton(Close);
        SceneObject box = frame.Object;
        picture = box.AddSprite("Gun", "", frame.Body.TopPart(90f).Centre(234f, 83f));
        advice = box.AddText("Text", "", frame.Body.WithoutTop(96f).TopPart(46f), Palette.Ash);
        damRequiredItem2 = BattleRequireItem.Add(box, "Damage", frame.Body.BottomPart(40f));
        go = box.AddButton("BtnGoAnyway", Say("Go anyway"), frame.Foot, () =>
        {
            Close();
            goAnyway?.Invoke();
        });
        upgrade = box.AddButton("BtnUpgradeGun", Say("UPGRADE"), frame.Foot, UpgradeGunOnClick, ButtonKind.Primary);
        equip = box.AddButton("BtnEquipGun", Say("EQUIP"), frame.Foot, Equip, ButtonKind.Primary);
        locker = box.AddButton(
            "BtnWeaponShop",
            Say("Weapon locker"),
            frame.Foot,
            () =>
            {
                Close();
                difficulty.ShowGuns();
            },
            ButtonKind.Primary
        );
    }

    /// <summary>
    /// Compares the owned guns at their present part levels and returns the one with the highest
    /// damage, or null. The damage must be strictly higher: against 100, guns with 100, 120 and 150
    /// give the one with 150, and a lone gun with 100 gives null.
    /// </summary>
    private ItemConfig? StrongestAbove(float damage) =>
        (
            from gun in ConfigManager.instance.configItem.GetAllConfig()
            let owned = VSystem.instance.userData.GetInfoGunById(gun.idItem)
            where owned != null && gun.idItem != gunId && difficulty.Admits(gun)
            select (Gun: gun, WorldOpsOffers.StatsOf(gun, owned.part_levels).Damage) into one
            where one.Damage > damage
            orderby one.Damage descending
            select one.Gun
        ).FirstOrDefault();

    private void Equip()
    {
        Close();
        // Relies on stronger being set, so the equip button may be offered only when Show has
        // found such a gun.
        VSystem.instance.EquipedItems(DataPlayerDefault.Default_SlotEqui1, stronger!.idItem);
    }
}
