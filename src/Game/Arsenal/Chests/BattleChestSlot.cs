/*
 * Draws one slot of the chest bar and acts when it is pressed. Add builds the parts once; after
 * that Init is called with the slot's number and its chest, or null for an empty slot, and sets
 * every part anew from the chest's state. While a chest is waiting, Step keeps the countdown and
 * the bar moving. A press leads to the shop, the opening screen or the unlocking dialog, depending
 * on the same state.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>One slot of the chest bar.</summary>
public sealed class BattleChestSlot : Component
{
    private Label chestName = null!,
        status = null!,
        time = null!;
    private ChestPicture chestIcon = null!;
    private Sprite sign = null!,
        plus = null!;
    private Meter progress = null!;
    private int slotId;
    private UserData.LootBoxData? lootBoxData;

    public static BattleChestSlot Add(SceneObject parent, string name, Area place) =>
        parent.AddCard(name, place).Object.Add<BattleChestSlot>(made => made.Build());

    /// <summary>
    /// Can be called again and again with a different chest, so nothing may be left over from the
    /// one before: what does not apply is hidden or emptied.
    /// </summary>
    public void Init(int slotid, UserData.LootBoxData? lootboxdata)
    {
        (slotId, lootBoxData) = (slotid, lootboxdata);
        GLootBox? box = lootboxdata?.GetConfig();
        // An empty slot counts as opened, so that none of the signs for a chest in progress show
        // and the status falls through to the last two cases.
        int state = lootboxdata?.state ?? UserData.LootBoxData.STATE_OPENED;
        bool isReady = state == UserData.LootBoxData.STATE_READY;
        Object.Get<Button>()!.Style = isReady ? Kit.CardChosen : Kit.Card;
        chestIcon.Object.Active = box != null;
        plus.Object.Active = box == null;
        sign.Object.Active = state == UserData.LootBoxData.STATE_LOCKED;
        progress.Object.Active = state == UserData.LootBoxData.STATE_WAITING;
        chestName.Text = box?.Title ?? "";
        // Only the first empty slot tells how to earn a chest. With a chest in slot 0 and the
        // others empty, IndexOf gives 1: slot 1 shows the hint and slot 2 says that it is empty.
        status.Text = state switch
        {
            UserData.LootBoxData.STATE_NONE => Say("Click to unlock"),
            UserData.LootBoxData.STATE_LOCKED => Say("Locked"),
            UserData.LootBoxData.STATE_WAITING => Say("UNLOCKING TAKES"),
            UserData.LootBoxData.STATE_READY => "",
            _ when LootBoxManager.data.LootBoxSlots.IndexOf(null) == slotId => Say("Each battle here pays a chest"),
            _ => Say("Empty slot"),
        };
        time.Color = isReady ? Palette.Signal : Palette.Bone;
        // For a waiting chest this full time is replaced at once by the call of Step below, which
        // puts in the time that is left.
        time.Text =
            box == null ? ""
            : isReady ? Say("OPEN")
            : VUtil.SecondToTimeString(box.WaitSeconds);
        if (box != null)
        {
            chestName.Color = box.GetNameColor();
            chestIcon.Show(box);
        }

        Step();
    }

    /// <summary>
    /// A chest that is already opened does nothing here. The last branch takes the remaining
    /// states, including a chest that is waiting already.
    /// </summary>
    public void ChestIcon_OnClick()
    {
        GuiManager gui = GuiManager.instance;
        if (lootBoxData is not { } chest)
        {
            gui.lootBoxShopUI.Show();
        }
        else if (chest.state == UserData.LootBoxData.STATE_READY)
        {
            // Arguments are worked out from left to right, so the chest's config is read before
            // OpenBox changes the slot.
            gui.lootBoxOpeningUI.Show(chest.GetConfig(), LootBoxManager.instance.OpenBox(slotId, false), false, false);
        }
        else if (chest.state != UserData.LootBoxData.STATE_OPENED)
        {
            gui.Get<BattleChestUnlock>().Show(slotId);
        }
    }

    private void Build()
    {
        Object.Get<Button>()!.Clicked += ChestIcon_OnClick;
        // The stage leaves 44 above for the name and 76 below for status, time and progress, which
        // are measured from the foot of the room. A change to one of these heights needs the
        // others to follow.
        Area room = Object.Room().Inset(Metrics.Small, Metrics.Gap),
            stage = room.WithoutTop(44f).WithoutBottom(76f);
        chestName = Object.AddText("ChestName", "", room.TopPart(44f), style: TypeScale.Button);
        chestName.Align = TextAlign.Centre;
        chestIcon = ChestPicture.Add(Object, stage.Centre(140f, 112f));
        plus = Object.AddSymbol("Plus", "plus", stage.Centre(44f, 44f), Palette.Edge);
        sign = Object.AddSymbol("Lock", "lock", stage.BottomPart(28f).RightPart(28f));
        status = Object.AddText("Status", "", room.BottomPart(74f).TopPart(32f), style: TypeScale.Caption);
        status.Align = TextAlign.Centre;
        time = Object.AddLabel("Time", "", TypeScale.Heading, room.BottomPart(42f).TopPart(30f), align: TextAlign.Centre);
        progress = Object.AddMeter("Progress", room.BottomPart(6f), 0f, Palette.Sea);
    }

    protected override void Step()
    {
        if (lootBoxData is { state: UserData.LootBoxData.STATE_WAITING } chest)
        {
            // The time may have run out while the state still says waiting; then it shows 0 and a
            // full bar instead of a negative time.
            long left = Math.Max(0, chest.SecondsLeft());
            time.Text = VUtil.SecondToStringFull(left);
            // With 900 of 3600 seconds left the bar stands at 0.75. The lower limit of 1 avoids a
            // division by zero for a chest without a waiting time.
            progress.Value = 1f - left / MathF.Max(1f, chest.GetConfig().WaitSeconds);
        }
    }
}
