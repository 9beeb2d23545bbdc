/*
 * Shows either the worn armour or a lock, in two sibling groups of which Refresh activates one.
 * Created builds both groups once, so Refresh just fills in texts, colours and prices from VSystem
 * and the armour table. The two buttons call VSystem directly and don't redraw the panel
 * themselves; the loadout page calls Refresh when armour or either balance changes.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Loadout;

/// <summary>The worn armour with its level, its durability and the prices of repair and upgrade; a lock until there is one.</summary>
public sealed class LoadoutArmorPanel : Component
{
    /// <summary>The level at which the upgrade is advertised.</summary>
    private const int PromotedLevel = 10;

    private SceneObject worn = null!,
        goArmorLock = null!,
        promoUpgrade = null!;
    private Sprite spIconArmor = null!;
    private Label title = null!,
        numlbArmorLevel = null!,
        numlbArmorHP = null!;
    private Meter durability = null!;
    private PriceButton btnArmorRepair = null!,
        upgrade = null!;

    public void Refresh()
    {
        VSystem game = VSystem.instance;
        // Null when the player has no entry for the current armour. The lock then shows, as it
        // does when the table has no row for it.
        InfoArmor? armor = game.userData.armor.GetValueOrDefault(game.userData.curArmor);
        ConfigPlayerArmorRecord? row =
            armor == null ? null : ConfigManager.instance.configPlayerArmor.GetConfigPlayerRecordByID(game.userData.curArmor);
        worn.Active = row != null;
        goArmorLock.Active = row == null;
        if (armor == null || row == null)
        {
            return;
        }

        // Full durability depends on the level, so an upgrade can also change whether a repair is
        // possible.
        int whole = row.GetTotalArmor(armor.level);
        title.Text = Say(row.name);
        numlbArmorLevel.Text = $"{Fonts.Capitals(Say("Lv."))}{armor.level}";
        // One call yields both the colour and the text of what is left; the label takes the same
        // colour at 200/255, about 78% opacity.
        spIconArmor.Color = game.GetColorArmor(out string left);
        numlbArmorHP.Text = left;
        numlbArmorHP.Color = spIconArmor.Color.WithAlpha(200f / 255f);
        durability.Value = game.ArmorLeft;

        // Armour at full durability can't be repaired, yet the button stays visible with its
        // price.
        btnArmorRepair.Button.IsInteractable = armor.durability < whole;
        btnArmorRepair.Show(Say("REPAIR"), game.GetCurArmorPriceRepair(), PriceType.PriceTypeGame, isMain: false);
        // The call also says in which currency the upgrade is paid, while a repair is shown in
        // game money regardless of level.
        int price = game.GetCurArmorPriceUpgrade(out int coin);
        upgrade.Show(Say("UPGRADE"), price, (PriceType)coin, isMain: false);
        // Equality, not a threshold: the star shows at level 10 and is gone at 9 and at 11.
        promoUpgrade.Active = armor.level == PromotedLevel;
    }

    protected override void Created()
    {
        worn = Object.AddGroup("Worn", Object.Room().Inset(Metrics.Gap)).Object;
        Area room = worn.Room(),
            top = room.WithoutBottom(PriceButton.Height + Metrics.Gap),
            text = top.WithoutLeft(Metrics.IconLarge + Metrics.Gap);
        spIconArmor = worn.AddIcon("Icon", "armour", top.LeftPart(Metrics.IconLarge));
        title = worn.AddLabel("Name", "", TypeScale.Button, text.Move(0f, 24f));
        // Level and remaining armour share one line, the first at the left and the second aligned
        // right, so long texts could meet.
        numlbArmorLevel = worn.AddLabel("Level", "", TypeScale.Strong, text.Move(0f, -2f), Palette.Ash);
        numlbArmorHP = worn.AddLabel("Left", "", TypeScale.Figure, text.Move(0f, -2f), align: TextAlign.Right);
        durability = worn.AddMeter("Durability", text.BottomPart(7f).Move(0f, 20f), 0f, Palette.Sea);

        Area[] buttons = room.BottomPart(PriceButton.Height).Columns(2, Metrics.Small);
        btnArmorRepair = PriceButton.Add(worn, "BtnRepair", buttons[0], VSystem.instance.RepairCurrentArmor);
        upgrade = PriceButton.Add(worn, "BtnUpgradeArmor", buttons[1], VSystem.instance.UpgradeCurrentArmor);
        // The star is a child of the upgrade button and so moves and hides with it. Its tween
        // swings the opacity between 0.3 and 1 for as long as it runs.
        promoUpgrade = upgrade.Object.AddIcon("Promotion", "star", upgrade.Object.Room().TopPart(20f).RightPart(20f)).Object;
        promoUpgrade.Add<TweenAlpha>(tween =>
            (tween.From, tween.To, tween.Duration, tween.Style) = (0.3f, 1f, 0.6f, TweenStyle.PingPong)
        );

        // Kept outside the worn group, since a child would vanish with it just when the lock is
        // needed.
        goArmorLock = Object.AddGroup("Lock", Object.Room().Inset(Metrics.Gap)).Object;
        room = goArmorLock.Room();
        goArmorLock.AddLabel("Name", Say("Armour"), TypeScale.Heading, room.TopPart(26f), Palette.Faint);
        goArmorLock.AddIcon("Icon", "armour", room.Centre(Metrics.IconLarge, Metrics.IconLarge)).Alpha = 0.3f;
        goArmorLock.AddSymbol("Symbol", "lock", room.Centre(28f, 28f));
        goArmorLock.AddLabel(
            "Rank",
            string.Format(Say("Unlock at Rank {0}"), DataPlayerDefault.Default_LevelGetArmor),
            TypeScale.Strong,
            room.BottomPart(24f),
            Palette.Ash,
            TextAlign.Centre
        );
    }
}
