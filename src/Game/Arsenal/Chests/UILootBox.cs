/*
 * Shows one crate slot of the world map and opens the detail panel when it is touched. The slot's
 * look depends on status alone, which must be set before SetLootBox, because only that method
 * applies it to the labels and icon. OnClick hands this slot to the map's detail panel and darkens
 * the others, until the panel's Hide lifts the covers.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.PlayerData;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

public enum CrateSlotStatus
{
    /// <summary>
    /// The first member, so a slot whose status was never set counts as empty.
    /// </summary>
    Empty,
    ReadyForUnlock,
    Locked,
    WaitingOpen,
    ReadyForOpen,
}

/// <summary>A crate of the world map's hidden row, the forerunner of the chest bar.</summary>
public sealed class UILootBox : Component
{
    private Label lbCrateSlot = null!,
        lbStatus = null!,
        lbTime = null!;
    private Sprite boxIcon = null!;

    /// <summary>Set by the layout; it does not follow the chest's state.</summary>
    public CrateSlotStatus status { get; set; }

    public UserData.LootBoxData? lootbox { get; private set; }

    /// <summary>Covers it while another crate's detail is shown.</summary>
    public SceneObject Black { get; private set; } = null!;

    public static UILootBox Add(SceneObject parent, string name, Area place) =>
        parent.AddCard(name, place).Object.Add<UILootBox>(made => made.Build());

    public void SetLootBox(UserData.LootBoxData? _lootbox)
    {
        // Kept for readers of the slot; a null changes nothing in what is shown.
        lootbox = _lootbox;
        bool isClosed = status is CrateSlotStatus.ReadyForUnlock or CrateSlotStatus.Locked;
        // An empty slot shows only its caption, a closed crate its status, time and icon, and one
        // ready to open only its status.
        lbCrateSlot.Object.Active = status == CrateSlotStatus.Empty;
        lbStatus.Object.Active = isClosed || status == CrateSlotStatus.ReadyForOpen;
        lbTime.Object.Active = boxIcon.Object.Active = isClosed;
        if (isClosed)
        {
            lbStatus.Text = status == CrateSlotStatus.Locked ? Say("Locked") : Say("Tap to unlock");
        }
    }

    public void OnClick()
    {
        if (status != CrateSlotStatus.Empty)
        {
            Campaign.ControlMap2D map = Ui.GuiManager.instance.bigMap;
            map.lootboxdetail.SetLootBox(this);
            map.lootboxdetail.Object.Active = true;
            // The order matters: all crates are covered first, then this one is uncovered. The
            // other way round it would be dark too.
            map.MakeAllLootBoxBlack(true);
            Black.Active = false;
        }
    }

    private void Build()
    {
        Object.Get<Button>()!.Clicked += OnClick;
        Area room = Object.Room().Inset(Metrics.Small);
        lbCrateSlot = Object.AddLabel("CrateSlot", Say("Empty slot"), TypeScale.Caption, room, Palette.Faint, TextAlign.Centre);
        lbStatus = Object.AddLabel("Status", Say("OPEN"), TypeScale.Caption, room.TopPart(18f), align: TextAlign.Centre);
        lbTime = Object.AddLabel("Time", "", TypeScale.Caption, room.WithoutTop(18f).TopPart(18f), align: TextAlign.Centre);
        boxIcon = Object.AddSprite("BoxIcon", "chest.Free", room.Centre(72f, 58f).Move(0f, -18f));
        Black = Object.AddFill("Black", Object.Room(), Palette.Ink, 0.6f).Object;
        Black.Active = false;
    }
}
