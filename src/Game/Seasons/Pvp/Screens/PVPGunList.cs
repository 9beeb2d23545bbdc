/*
 * Lets the player pick one of the owned guns of a kind for a PvP slot. Show keeps the kind, the
 * slot and a callback, and Refresh uses them to filter the inventory, fill the cards and scroll to
 * the gun now in the slot. A click on a card stores the choice, closes the dialog and runs the
 * callback so that the caller can redraw. The way to the shop closes the dialog without running
 * it.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>The owned guns of one kind, to choose one for matches.</summary>
[Template("Prefab/UI/PvP/GunList")]
public sealed class PVPGunList : GameScreen
{
    private const float CardWidth = 214f;

    private DialogFrame frame = null!;
    private ScrollView gunScroll = null!;
    private WidgetList<PVPGunItem> gunItemData = null!;
    private Label nothing = null!;
    private NewGunType curGunType = NewGunType.Unknown;
    private int slotID;
    private Action equipped = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    /// <summary>
    /// The three values are set before Open, since Refresh and the clicks depend on them.
    /// </summary>
    public void Show(NewGunType gunType, int slot, Action whenEquipped)
    {
        (curGunType, slotID, equipped) = (gunType, slot, whenEquipped);
        Open();
    }

    public override void Refresh()
    {
        // Before the first Show there is no kind to filter by, so such a refresh leaves the dialog
        // as it is.
        if (curGunType == NewGunType.Unknown)
        {
            return;
        }

        ConfigWeapon table = ConfigManager.instance.configItem;
        UserData player = VSystem.instance.userData;
        // An id that the gun table does not know yields null, equals no kind and drops out.
        int[] guns = [.. player.inventory.Keys.Where(id => table.GetConfigByID(id)?.gunType == (int)curGunType)];
        frame.Title = curGunType == NewGunType.Riffle ? Say("Rifle") : Say("Shotgun");
        gunItemData.Show(guns, (card, gun) => card.Init(gun, slotID));
        nothing.Object.Active = guns.Length == 0;
        // IndexOf gives -1 if the slot is empty or its gun is not in the list; the list then
        // starts at the first card.
        int place = Math.Max(0, Array.IndexOf(guns, player.equipedPVPItems.GetValueOrDefault(slotID, -1)));
        gunScroll.Reset();
        // The position is a share of the way from first to last: the third of five guns gives 2 /
        // 4 = 0.5. The lower bound of 1 avoids dividing by zero with a single gun.
        gunScroll.Value = place / MathF.Max(guns.Length - 1f, 1f);
    }

    public void OnClickEquipGun(int gunID)
    {
        VSystem.instance.EquipedPVPItems(slotID, gunID);
        VSystem.instance.isGameResourceChanged = true;
        Close();
        // Comes after the choice is stored, because the callback reads the slots again.
        equipped();
    }

    /// <summary>To the shop's guns of this kind.</summary>
    public void OnClickGunShop()
    {
        Close();
        var shop = GuiManager.instance.controlShop;
        shop.ShowShop();
        shop.SetGunTab((int)curGunType);
    }

    protected override void Build()
    {
        frame = AddFrame("", 3f * CardWidth + 2f * Metrics.Small + 2f * Metrics.Margin, 316f);
        frame.AddCloseButton(Close);
        gunScroll = frame.Object.AddScroll("Guns", frame.Body.Inset(0f, Metrics.Hair), sideways: true);
        gunItemData = new(i =>
        {
            // Declared before it is made so that the click handler can capture it. The handler
            // asks for gunID only when clicked, so a card that has been given another gun equips
            // the one it shows now.
            PVPGunItem card = null!;
            card = PVPGunItem.Add(
                gunScroll.Content,
                $"Gun{i}",
                gunScroll
                    .LocalRect.LeftPart(CardWidth)
                    .Centre(CardWidth, PVPGunItem.Height)
                    .Move(i * (CardWidth + Metrics.Small), 0f),
                () => OnClickEquipGun(card.gunID)
            );
            return card;
        });
        nothing = frame.Object.AddText("Nothing", Say("You own no gun of this kind yet."), frame.Body.Inset(0f, 40f));
        nothing.Align = TextAlign.Centre;
        frame.Object.AddButton("BtnWeaponShop", Say("Weapon locker"), frame.ButtonPlaces(1)[0], OnClickGunShop);
    }
}
