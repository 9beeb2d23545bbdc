/*
 * Lists the chests on sale as a sideways row of cards, under a bar with the player's stamps and
 * over two lines of notes. Build makes the frame and the rule for placing cards; Refresh fills
 * them from the tables. Refresh runs again when PaymoneyChange is raised and when the opening
 * screen closes, so the cards follow purchases and openings.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>Every chest that can be bought, a live event's first.</summary>
[Template("Prefab/UI/LootBoxShop/LootBoxShopUI")]
public sealed class LootBoxShopUI : GameScreen
{
    private const float CardWidth = 178f,
        CardHeight = 420f;

    private ScrollView scrollView = null!;
    private WidgetList<LootBoxItem> lootBoxList = null!;
    private Label infoText = null!;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_LOOTBOXSHOP;

    public override bool OverridesMapState => true;

    public IReadOnlyList<LootBoxItem> Cards => lootBoxList;

    public void Show()
    {
        Open();
        // Brings the row back to its start, so an earlier visit's scroll position is not kept.
        scrollView.Reset();
    }

    public override void Refresh()
    {
        // Builds the list anew from the tables, so it can be called at any time after Build. Event
        // chests are left out when HasEventChests is false.
        ConfigManager tables = ConfigManager.instance;
        List<GLootBox> boxes =
        [
            .. tables.game.HasEventChests ? tables.configGLootBox_Event.records : [],
            .. tables.configGLootBox.records,
        ];
        lootBoxList.Show(boxes, (card, box) => card.Init(box));
        // One chest that can force a drone is enough to show the drone note; otherwise the note
        // explains mods and drones.
        infoText.Text = boxes.Exists(box => box.canForceGetDrone)
            ? Say("A chest that shows a drone holds it the first time you get one here.")
            : Say(
                "In World Quests, fitted mods improve your gun and a drone shoots with you. For other battles, choose your drone with the Drone button of a region."
            );
        // Comes after the cards are shown, as their number decides how far the row can scroll.
        scrollView.Measure();
    }

    protected override void Build()
    {
        Object.AddPicture("Backdrop", Object.Room(), Backdrops.Street);
        Object.AddFill("Dusk", Object.Room(), Palette.Ink, 0.5f);
        StampNote.Follow(TopBar.Add(Object, Say("Shop"), StampPurse.Notice, Close));
        Area page = Object.Room().WithoutTop(TopBar.Height).Inset(Metrics.Inset, Metrics.Small);
        Area[] notes = page.BottomPart(44f).Rows(2, 0f);
        string videos = Say("Each video adds to every bar. A full bar makes its chest free.");
        Object.AddLabel("Videos", videos, TypeScale.Body, notes[0], Palette.Ash, TextAlign.Centre);
        infoText = Object.AddLabel("Info", "", TypeScale.Body, notes[1], Palette.Ash, TextAlign.Centre);
        scrollView = Object.AddScroll(
            "Chests",
            page.WithoutBottom(46f).Centre(5 * CardWidth + 4 * Metrics.Small, CardHeight),
            sideways: true,
            bar: false
        );
        Area first = scrollView.LocalRect.LeftPart(CardWidth);
        // Card i lies i card widths and gaps to the right of the first, so the order of the list
        // is the order on screen.
        lootBoxList = new(i =>
            LootBoxItem.Add(scrollView.Content, $"{i}_LootBoxItem", first.Move(i * (CardWidth + Metrics.Small), 0f))
        );
    }

    protected override void Subscribe() => Listen(VSystem.instance, nameof(VSystem.PaymoneyChange), Refresh);
}
