/*
 * Shows the spare limited-time mods beside the drone they pay for. Clicking a mod opens
 * ModExchangePopup, where copies are traded for points; Refresh compares the points in userData
 * with the price, and the claim button calls ClaimDrone. While the screen listens to
 * ModManager.Changed, each Keep redraws it, and closing it saves the game.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>Spare limited-time mods become points, and points a drone.</summary>
[Template("Prefab/UI/Mod/ModExchange")]
public sealed class ModExchange : GameScreen
{
    private const int TextTitle = 10542,
        TextPoints = 10535;

    private ModGrid gridmods = null!;
    private ModIcon droneObj = null!;
    private Label droneName = null!,
        lbprogress = null!;
    private Meter exchangeprogress = null!;
    private Button btnClaim = null!;

    public override ScreenLayer Layer => ScreenLayer.Page;

    private static ModManager Mods => ModManager.Instance;

    public void Show() => Open();

    public static void OnClaimClick()
    {
        // The popup opens only when ClaimDrone returns true, so a refused claim shows nothing.
        if (Mods.ClaimDrone())
        {
            GuiManager.instance.Get<DroneReceivePopup>().Show(Mods.DRONE_ID_FOR_TRADE);
        }
    }

    public override void Refresh()
    {
        (int points, int price) = (VSystem.instance.userData.modTradePoint, Mods.POINT_TO_TRADE_A_DRONE);
        gridmods.Show(Mods.modInventoryData.Where(mod => !mod.Record.IsUpgradeable));
        lbprogress.Text = $"{points}/{price}";
        // The divisor is at least 1, so a price of 0 cannot divide by zero, and the result is
        // capped at a full bar: 30 points of 120 give 0.25, and 150 of 120 give 1 while the label
        // still reads 150/120.
        exchangeprogress.Value = MathF.Min(1f, points / MathF.Max(1f, price));
        btnClaim.IsInteractable = points >= price;
        // Without a row for the drone, the picture and the name keep what they showed before.
        if (ConfigManager.instance.configMod.GetModConfigById(Mods.DRONE_ID_FOR_TRADE) is { } drone)
        {
            droneObj.Show(drone);
            droneName.Text = VUtil.GetString(drone.NameId);
        }
    }

    protected override void Build()
    {
        Object.AddPicture("Wall", Object.Room(), new LockerWall());
        Object.AddFill("Dusk", Object.Room(), Palette.Ink, 0.5f);
        TopBar.Add(Object, VUtil.GetString(TextTitle), Say("Click a limited-time mod to turn it into points."), Close);
        Area page = Object.Room().WithoutTop(TopBar.Height).Inset(Metrics.Inset, Metrics.Gap);
        // The grid is inset by Small on both sides, so its plate is wider than ModGrid.Width by
        // twice that.
        float width = ModGrid.Width + 2f * Metrics.Small;
        SceneObject mods = Object.AddPlate("Inventory", "panel", page.RightPart(width)).Object;
        gridmods = new(mods, mods.Room().Inset(Metrics.Small), mod => GuiManager.instance.Get<ModExchangePopup>().Show(mod));
        SceneObject offer = Object.AddPlate("Offer", "panel", page.WithoutRight(width + Metrics.Gap)).Object;
        // Heights are counted from the bottom: the button takes 54, the meter lies from 74 to 86,
        // and the points line from 90 to 120, which is why the icon leaves out the lowest 120.
        // Change them together.
        Area room = offer.Room().Inset(Metrics.Inset),
            count = room.WithoutBottom(90f).BottomPart(30f);
        droneName = offer.AddLabel("Name", "", TypeScale.Headline, room.TopPart(44f), align: TextAlign.Centre);
        droneObj = ModIcon.Add(offer, room.WithoutTop(44f).WithoutBottom(120f).Centre(240f, 240f));
        offer.AddLabel("Caption", VUtil.GetString(TextPoints), TypeScale.Caption, count.WithoutRight(150f), Palette.Ash);
        lbprogress = offer.AddLabel("Points", "", TypeScale.Figure, count.RightPart(150f), align: TextAlign.Right);
        exchangeprogress = offer.AddMeter("Progress", room.WithoutBottom(74f).BottomPart(12f), 0f, Palette.Signal);
        btnClaim = offer.AddButton("BtnClaim", Say("CLAIM"), room.BottomPart(54f), OnClaimClick, ButtonKind.Primary);
    }

    protected override void Subscribe() => Listen(Mods, nameof(ModManager.Changed), Refresh);

    protected override void Closed() => VSystem.instance.SaveGame();
}
