/*
 * Shows the gun that goes with the mission, with its state and the one action open to the player.
 * AddRecommend builds the card and the turntable once; ShowRecommend fills them for the current
 * battle and view and ends its common part with RefreshBtnRecommend, which chooses between the
 * button and the equipped mark. OnBuyClick works out the same state afresh and either equips the
 * gun at once or goes through the shop.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Campaign.Briefing;

/// <summary>The gun that the mission is made for, and one button that buys, equips or upgrades it.</summary>
public sealed partial class ControlMission
{
    private SceneObject goRecommend = null!,
        goEquiped = null!;
    private Label lbRecommend = null!,
        lbLent = null!;
    private ControlWeaponStarLevel picGunRecommend = null!;
    private GunTurntable trialGun = null!;
    private Button btnBuy = null!;
    private ArmorCard armor = null!;

    /// <summary>
    /// Zero while no battle is chosen.
    /// </summary>
    private int idGunRecommend => battle?.suggestGun ?? 0;

    private bool IsEquipped => Player.equipedItems.ContainsValue(idGunRecommend);

    /// <summary>
    /// Without a battle the comparison is with null and gives false. A gun at level 2 with 3
    /// suggested needs an upgrade; at level 3 it does not.
    /// </summary>
    private bool NeedsUpgrade => VUtil.GetLevelItem(idGunRecommend) < battle?.suggestGunLevel;

    /// <summary>The sniper's and the trial's guns are lent: there is nothing to do about them.</summary>
    public void RefreshBtnRecommend()
    {
        bool isOwn = view == MissionType.Normal,
            owned = Game.CheckHaveGun(idGunRecommend);
        // In the normal view exactly one of the mark and the button is shown, and in the others
        // neither. They share one place on the card.
        goEquiped.Active = isOwn && owned && IsEquipped && !NeedsUpgrade;
        btnBuy.Object.Active = isOwn && !goEquiped.Active;
        // The order of the cases counts: an equipped gun gets here with a visible button only if
        // its level is too low, so "UPGRADE" is right for it.
        btnBuy.SetText(
            !owned ? Say("CHECK IT")
            : IsEquipped ? Say("UPGRADE")
            : Say("EQUIP")
        );
    }

    public void OnBuyClick()
    {
        // The state is read before anything is equipped or the shop opens, so that the choices
        // below rest on what the player clicked on.
        int gun = idGunRecommend;
        bool owned = Game.CheckHaveGun(gun),
            wasEquipped = IsEquipped;
        int[] slots = [DataPlayerDefault.Default_SlotEqui1, DataPlayerDefault.Default_SlotEqui2];
        // A slot is free if it has no entry or a negative one. With the first slot taken and the
        // second missing this gives 1; with both taken, -1, and the shop has to step in.
        int free = Array.FindIndex(slots, slot => Player.equipedItems.GetValueOrDefault(slot, -1) < 0);
        if (owned && !wasEquipped && free >= 0)
        {
            Game.EquipedItems(slots[free], gun);
            return;
        }

        ControlShop shop = GuiManager.instance.controlShop;
        // The shop must show the gun before it is told to equip or upgrade it. For a gun not
        // owned, showing it is all that happens.
        shop.ShowShop(gun);
        if (owned && !wasEquipped)
        {
            shop.EquipItem(gun);
        }
        else if (owned)
        {
            shop.ctrInfoItemShop.UpgradeThisItem();
        }
    }

    private void AddRecommend(Area place)
    {
        // The same left side that Build cuts for itself, worked out again; a change to the margins
        // there has to be made here as well.
        Area stage = Object
            .Room()
            .WithoutTop(TopBar.Height)
            .Inset(Metrics.Margin, Metrics.Inset)
            .WithoutRight(ColumnWidth + Metrics.Gap);
        trialGun = GunTurntable.Add(Object, "TrialGun", stage.WithoutBottom(CardHeight + Metrics.Gap));
        goRecommend = Object.AddPlate("Recommend", "panel", place).Object;
        Area room = goRecommend.Room().Inset(Metrics.Inset, Metrics.Gap);
        lbRecommend = goRecommend.AddLabel(
            "Title",
            "",
            TypeScale.Caption,
            room.TopPart(16f).WithoutRight(Metrics.TouchSize),
            Palette.Ash
        );
        armor = ArmorCard.Add(goRecommend, room.TopPart(Metrics.TouchSize).RightPart(Metrics.TouchSize));
        picGunRecommend = ControlWeaponStarLevel.Add(goRecommend, "Gun", room.WithoutTop(SectionHeight).LeftPart(160f));
        Area side = room.WithoutTop(SectionHeight).WithoutLeft(160f + Metrics.Gap);
        lbLent = goRecommend.AddText("Lent", Say("Lent for this mission"), side.WithoutTop(28f));
        btnBuy = goRecommend.AddButton("BtnRecommended", " ", side.Centre(side.Width, Metrics.TouchSize), OnBuyClick);
        goEquiped = goRecommend
            .AddLabel("Equipped", Say("EQUIPPED"), TypeScale.Caption, side.Centre(side.Width, Metrics.TouchSize), Palette.Sea)
            .Object;
    }

    private void ShowRecommend()
    {
        // With no battle, or a gun that the table lacks, the card is left as it was.
        if (battle == null || Tables.configItem.GetConfigByID(idGunRecommend) is not { } gun)
        {
            return;
        }

        bool isTrial = view == MissionType.Trial;
        // Only a trial of the starter pack lends a skin. Zero stands for none, and the title below
        // then falls back to "Your gun".
        int skin =
            isTrial && Game.guntrainManager.IsStarterPackTrial(gun.idItem) ? Game.guntrainManager.SkinToLend(gun.picName) : 0;
        lbRecommend.Text =
            view == MissionType.Normal ? Say("RECOMMEND:")
            : skin > 0 ? VUtil.GetGunName(gun.idItem, skin)
            : Say("Your gun");
        lbLent.Object.Active = view != MissionType.Normal;
        // A trial passes level 0, and its stars are hidden further down.
        picGunRecommend.SetWeapon(gun.idItem, isTrial ? 0 : battle.suggestGunLevel, skin);
        RefreshBtnRecommend();
        armor.Refresh();
        if (isTrial)
        {
            picGunRecommend.HideStars();
            trialGun.Object.Active = true;
            trialGun.Show(gun);
        }
    }
}
