/*
 * Runs the loadout page from opening to closing. Opening clears the launch flag and prepares the
 * boosts, game events then redraw just the parts they touch, and Closed hands the chosen boosts
 * back unless EnterBattle has set isLaunched. The choice itself is kept in VSystem, which takes a
 * boost out of the inventory as soon as it is chosen, so the flag decides whether it is spent or
 * returned.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal.Loadout;

/// <summary>The loadout: what the player takes into a battle outside the campaign, and the button that starts it.</summary>
[Template("Prefab/UI/GuiManager/_UICamera/0BigInventory")]
public sealed partial class BattleEquip : GameScreen
{
    /// <summary>The battle is on its way, and the chosen boosts with it.</summary>
    private bool isLaunched;

    public override ScreenLayer Layer => ScreenLayer.Page;

    private static VSystem Game => VSystem.instance;

    public void ShowMe() => Open();

    public void RefreshShow() => Refresh();

    /// <summary>Plays the tweens of the two groups that draw the eye once more.</summary>
    public void ShowEff()
    {
        foreach (Tween tween in Object.GetAllBelow<Tween>().Where(tween => tween.Group is 1 or 1002))
        {
            tween.ResetToBeginning();
            tween.PlayForward();
        }
    }

    public override void Refresh()
    {
        ShowGuns();
        gloves.UpdateHandSkinBoost();
        ShowSupplies();
        armor.Refresh();
        InventoryBoostItemChange();
    }

    protected override void Opening()
    {
        // A true left over from an earlier launch would make Closed keep the boosts of a player
        // who merely turns back.
        isLaunched = false;
        hintDialog.Active = false;
        AddBoosts();
        ChooseKeptBoosts();
        Game.autoPlay.CheckNewAction();
    }

    protected override void Closed()
    {
        // After a launch the boosts belong to the battle; returning them here would hand them out
        // for free.
        if (!isLaunched)
        {
            Game.CheckReStoreBoostIfUnused();
        }
    }

    protected override void Subscribe()
    {
        Listen(Game, nameof(Game.AidKitCountChange), ShowSupplies);
        Listen(Game, nameof(Game.GrenadesCountChange), ShowSupplies);
        Listen(Game, nameof(Game.InventoryBoostItemChange), InventoryBoostItemChange);
        Listen(Game, nameof(Game.EquipedItemsChange), ShowGuns);
        Listen(Game, nameof(Game.ArmorItemChange), armor.Refresh);
        Listen(Game, nameof(Game.GamemoneyChange), armor.Refresh);
        Listen(Game, nameof(Game.PaymoneyChange), armor.Refresh);
    }

    /// <summary>
    /// Catches a timed trial that runs out while the page is open: its choice is dropped and
    /// InventoryBoostItemChange is raised, which this page listens to.
    /// </summary>
    protected override void Step() => Game.DropLapsedBoosts();

    private static void ShowCount(Sprite icon, Label label, int count)
    {
        label.Text = $"{count}";
        label.Color = count == 0 ? Palette.Danger : Palette.Bone;
        icon.Alpha = count == 0 ? 0.3f : 1f;
    }

    private void ShowSupplies()
    {
        ShowCount(iconGre, numlbGre, Game.grenadesCount);
        ShowCount(iconAid, numlbAid, Game.aidKitCount);
    }

    private void ShowGuns()
    {
        Array.ForEach(guns, gun => gun.Refresh());
        // One empty slot is enough to hide the swap button, since a swap needs a gun on both
        // sides.
        switchGuns.Object.Active = Array.TrueForAll(slots, slot => Game.GetCurEquipedGun(slot) != null);
    }

    private void OnSwitchGunClick()
    {
        Game.SwitchItemsEquiped();
        ShowGuns();
    }

    private void OnHintClick() => hintDialog.Active = !hintDialog.Active;
}
