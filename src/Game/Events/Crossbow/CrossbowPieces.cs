/*
 * Shows how many crossbow pieces the player holds against the number needed, as text and as a bar.
 * Build makes the widgets once with empty texts; Refresh reads the player's data and the tables
 * and must run after each change to either. Whether the inventory has the crossbow decides which
 * table gives the number.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Events.Crossbow;

/// <summary>The pieces of the crossbow that the player has, towards building it or its next level.</summary>
public sealed class CrossbowPieces : Component
{
    private const int Crossbow = EventGunTrial.GUNID_CROSSBOW_HARDCODE,
        TextUpgrade = 5588,
        TextBuild = 5589;

    private Sprite icon = null!;
    private Label level = null!,
        count = null!;
    private Meter progress = null!;

    private static UserData Player => VSystem.instance.userData;

    public static CrossbowPieces Add(SceneObject parent, Area place, Action goToShop) =>
        parent.AddPlate("Pieces", "well", place).Object.Add<CrossbowPieces>(made => made.Build(goToShop));

    public void Refresh()
    {
        ConfigManager tables = ConfigManager.instance;
        string gun = tables.configItem.GetPicNameFromID(Crossbow) ?? "";
        // Pieces are stored under the gun's picture name, not its id. A player without an entry
        // has 0.
        int had = Player.gunSkinData.GetValueOrDefault(gun)?.GetPart(0) ?? 0,
            needed;
        // The inventory value serves as the level: with 2, the record for level 3 is read and the
        // label says 3. Its price is counted in pieces here. No further record gives 0.
        if (Player.inventory.TryGetValue(Crossbow, out int owned))
        {
            needed = tables.configUpgradeItem.GetConfigByIdLevel(Crossbow, owned + 1)?.price ?? 0;
            level.Text = $"{VUtil.GetString(TextUpgrade)} {owned + 1}";
        }
        else
        {
            // Not owned yet, so the goal is the part count of skin 0.
            needed = tables.configItemSkin.GetSkinRecord(gun, 0)?.numOfPart ?? 0;
            level.Text = VUtil.GetString(TextBuild);
        }

        icon.ShowMiniEvent("CrossbowPiece");
        count.Text = needed > 0 ? $"{had}/{needed}" : $"{had}";
        // 7 of 20 fills 0.35 of the bar, and 25 of 20 stops at 1. When nothing is needed the bar
        // is full, which also avoids dividing by zero.
        progress.Value = needed > 0 ? Math.Clamp((float)had / needed, 0f, 1f) : 1f;
    }

    private void Build(Action goToShop)
    {
        const float Button = 54f;
        Area room = Object.Room().Inset(Metrics.Gap, Metrics.Small),
            text = room.WithoutLeft(54f).WithoutRight(Button + Metrics.Gap);
        icon = Object.AddSprite("icon", "", room.LeftPart(42f).Centre(42f, 42f));
        // Shares its line with the count, which takes the 90 on the right.
        level = Object.AddLabel("level", "", TypeScale.Strong, text.TopPart(26f).WithoutRight(90f));
        count = Object.AddLabel("count", "", TypeScale.Figure, text.TopPart(26f).RightPart(90f), align: TextAlign.Right);
        progress = Object.AddMeter("progress", text.BottomPart(14f).Centre(text.Width, 8f), 0f, Palette.Signal);
        Object.AddButton("GoShopUpgrade", "", room.RightPart(Button).Centre(Button, Metrics.TouchSize), goToShop, symbol: "shop");
    }
}
