/*
 * Lets the player rearrange the two loadout slots before anything is confirmed. Show sets the
 * waiting gun, refreshes both slots and opens the screen. A click on a slot ends in Put, which
 * exchanges that slot's gun with the one in curIDNeedEquip and redraws the waiting side.
 * OnOKDialogEqui has each slot confirm through OnOkEquip and then closes; a plain Close, as the
 * shop uses when it clears its overlays, skips that confirmation.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>
/// Puts a gun into one of the two slots. The gun that it replaces waits in its turn, so clicking one slot after the other swaps
/// them. Leaving it by its button or by Escape confirms.
/// </summary>
[Template("Prefab/UI/BigShop/DialogEquip")]
public sealed class EquipDialog : GameScreen
{
    private ControlItemEquiped[] slots = null!;
    private Sprite waitingPic = null!;
    private Label waitingName = null!,
        hint = null!;

    /// <summary>The gun that waits for a slot; 0 for none.</summary>
    public int curIDNeedEquip { get; private set; }

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show(int gun)
    {
        curIDNeedEquip = gun;
        ReadSlots();
        Open();
    }

    public void ReadSlots() => Array.ForEach(slots, slot => slot.Refresh());

    public void OnOKDialogEqui()
    {
        Array.ForEach(slots, slot => slot.OnOkEquip());
        Close();
    }

    public override void Refresh()
    {
        ItemConfig? gun = ConfigManager.instance.configItem.GetConfigByID(curIDNeedEquip);
        waitingPic.SpriteName = GunSkinManager.GetSpriteName(curIDNeedEquip);
        // The check reads the sprite name set just above, so a gun without a picture hides the
        // sprite.
        waitingPic.Object.Active = VUtil.CheckAtlatHaveSprite(waitingPic);
        waitingName.Text = gun == null ? "" : ControlInfoItemShop.NameOf(gun);
        hint.Text = gun == null ? Say("Both slots are filled.") : Say("Choose a slot for this gun.");
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("EQUIP"), 640f, DialogFrame.Chrome + 336f);
        SceneObject stage = Stage.Add(frame.Object, frame.Body.TopPart(152f));
        Area wall = stage.Room().WithoutBottom(Stage.FootHeight).Inset(Metrics.Margin, 0f);
        waitingPic = stage.AddSprite("Waiting", "", wall.RightPart(300f).Centre(264f, 94f));
        waitingName = stage.AddLabel("Name", "", TypeScale.Headline, wall.WithoutRight(300f));
        hint = stage.AddLabel(
            "Hint",
            "",
            TypeScale.Strong,
            stage.Room().BottomPart(Stage.FootHeight),
            Palette.Ash,
            TextAlign.Centre
        );
        slots =
        [
            .. frame
                .Body.BottomPart(172f)
                .Columns(2, Metrics.Gap)
                .Select((place, slot) => ControlItemEquiped.Add(frame.Object, slot, place, Put)),
        ];
        frame.Object.AddButton("btnExitDialog", Say("OK"), frame.ButtonPlaces(1)[0], OnOKDialogEqui, ButtonKind.Primary);
    }

    protected override void OnBack() => OnOKDialogEqui();

    protected override void Closed() => curIDNeedEquip = 0;

    /// <summary>
    /// The slot's old gun is read before SetPic, since it becomes the next to wait. With gun 7
    /// waiting and a slot on 3, the slot takes 7 and 3 waits. A negative id becomes 0, and at 0
    /// further clicks do nothing.
    /// </summary>
    private void Put(ControlItemEquiped slot)
    {
        if (curIDNeedEquip != 0)
        {
            int replaced = slot.curItemID;
            slot.SetPic(curIDNeedEquip);
            curIDNeedEquip = Math.Max(0, replaced);
            Refresh();
        }
    }
}
