/*
 * Shows a card that opens the chest shop, with a chest's picture and a line about the next free
 * chest. Build makes the parts once; Step then sets picture and text anew, and Enabled calls it so
 * that the card is current as soon as it appears.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>The way into the chest shop: its best chest, and when the next one is free.</summary>
public sealed class ChestShopButton : Component
{
    private ChestPicture battleChestIcon = null!;
    private Label battleChestFreeTimer = null!;

    public static ChestShopButton Add(SceneObject parent, Area place) =>
        parent
            .AddCard("BtnChestShop", place, () => GuiManager.instance.lootBoxShopUI.Show())
            .Object.Add<ChestShopButton>(made => made.Build());

    /// <summary>
    /// Picks the entry with the earliest next time, leaving out negative ones. If none is left, the
    /// default entry has id 0 and the text is empty.
    /// </summary>
    public static string FreeChestText()
    {
        (int id, (int used, long next)) = LootBoxManager
            .data.LootBoxSlots_NextFreeTime.Where(entry => entry.Value.next >= 0)
            .OrderBy(entry => entry.Value.next)
            .FirstOrDefault();
        long left = next - LootBoxManager.CurrentTime();
        // With 90 seconds to go the text counts down. Once less than one second is left, the chest
        // is announced only if its daily count is not used up and a video can be shown; otherwise
        // the line stays empty.
        return id == 0 || ConfigManager.instance.configGLootBox.GetLootBox(id) is not { } box ? ""
            : left >= 1 ? string.Format(Say("FREE IN {0}"), VUtil.SecondToStringFull(left))
            : used < box.freePerDay && VSystem.instance.adsController.CanShowVideoAds(SEGMENT_ID.BATTLE_CHEST)
                ? Say("FREE CHEST IS AVAILABLE!")
            : "";
    }

    private void Build()
    {
        Area room = Object.Room().Inset(Metrics.Small),
            text = room.WithoutLeft(76f);
        battleChestIcon = ChestPicture.Add(Object, room.LeftPart(68f));
        Object.AddLabel("Label", Say("Shop"), TypeScale.Button, text.TopPart(22f));
        battleChestFreeTimer = Object.AddText("FreeTimer", "", text.WithoutTop(22f), Palette.Signal, TypeScale.Caption);
    }

    protected override void Enabled() => Step();

    protected override void Step()
    {
        ConfigManager tables = ConfigManager.instance;
        // The first event chest while events are on and the table has one, otherwise the last
        // ordinary chest, so that table must not be empty.
        battleChestIcon.Show(
            (tables.game.HasEventChests ? tables.configGLootBox_Event.records.FirstOrDefault() : null)
                ?? tables.configGLootBox.records[^1]
        );
        battleChestFreeTimer.Text = FreeChestText();
    }
}
