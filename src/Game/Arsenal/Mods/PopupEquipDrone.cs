/*
 * Lets the player pick the drone for battle among those owned, or shows the existing ones when
 * none is owned. Refresh splits the owned drones into the chosen one, drawn at the right, and the
 * others, drawn as clickable cells from the left. A click stores the drone's id in the user data,
 * saves and closes. Two buttons lead to the World Ops map and to the loot box shop.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>Chooses the drone for battles outside World Ops, or shows where to get one.</summary>
[Template("Prefab/UI/Mod/PopupEquipDrone")]
public sealed class PopupEquipDrone : GameScreen
{
    private const float Cell = 110f,
        NameHeight = 24f;

    private WidgetList<ModItem> listmods = null!;
    private WidgetList<Label> names = null!;
    private WidgetList<ModIcon> models = null!;
    private ModItem inUse = null!;
    /// <summary>
    /// The strip for cells and pictures, set in Build before PlaceOf or Refresh reads it.
    /// </summary>
    private Area row;
    private Label inUseCaption = null!,
        inUseName = null!,
        hint = null!,
        goNoDrone = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show() => Open();

    /// <summary>
    /// Only the id is stored, not the entry, because the cell hands over a copy made by
    /// ShowInLootBox. Refresh finds the drone again by that id.
    /// </summary>
    public void OnEquipDrone(ModInventory drone)
    {
        VSystem game = VSystem.instance;
        game.userData.droneinbattle = drone.modID;
        game.SaveChange();
        Close();
    }

    public override void Refresh()
    {
        // The list also holds copies of drones fitted in mod slots, so those can be chosen too.
        List<ModInventory> drones = ModManager.Instance.GetModInInventory(ModType.Companion);
        // Null when the stored id belongs to no owned drone; the widgets of the drone in use are
        // then hidden and each owned drone is offered. Among entries with the same id the first
        // wins.
        ModInventory? chosen = drones.Find(drone => drone.modID == VSystem.instance.userData.droneinbattle);
        goNoDrone.Object.Active = drones.Count == 0;
        hint.Object.Active = drones.Count > 0;
        inUse.Object.Active = inUseCaption.Object.Active = inUseName.Object.Active = chosen != null;
        List<ModInventory> others = [.. drones.Where(drone => drone != chosen)];
        listmods.Show(others, (item, drone) => item.ShowInLootBox(drone.modID, (int)drone.level));
        // Filled only when no drone is owned, and then others is empty. So at most one of the two
        // lists has entries, and index i in names always belongs to the list that is shown.
        List<ModRecord> missing =
            drones.Count > 0 ? [] : ConfigManager.instance.configMod.GetModConfigByType((int)ModType.Companion);
        models.Show(missing, (picture, drone) => picture.Show(drone));
        names.Show(others.Select(drone => drone.Record).Concat(missing), (name, drone) =>
            name.Text = VUtil.GetString(drone.NameId)
        );
        for (int i = 0; i < missing.Count; i++)
        {
            // The width of a column depends on how many there are: three drones split the row into
            // three, with each picture centred in its column.
            models[i].MoveTo(row.Columns(missing.Count, Metrics.Gap)[i].Centre(Cell, Cell));
        }

        // Has to follow the loop above, because it reads the places the pictures were moved to.
        for (int i = 0; i < names.Count; i++)
        {
            Area place = missing.Count > 0 ? models[i].Object.Get<Widget>()!.Rect : PlaceOf(i);
            // Puts the name directly under its cell. With the body's bottom at 0 a cell spans 24
            // to 134; moved down by 110 it spans -86 to 24, and its top 24 are 0 to 24, the strip
            // Build left free.
            names[i].Rect = place.Move(0f, -Cell).TopPart(NameHeight);
        }

        if (chosen != null)
        {
            inUse.ShowInLootBox(chosen.modID, (int)chosen.level);
            inUseName.Text = VUtil.GetString(chosen.Record.NameId);
        }
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Drone"), 560f, 348f);
        frame.AddCloseButton(Close);
        row = frame.Body.WithoutBottom(NameHeight).BottomPart(Cell);
        Area nameRow = frame.Body.BottomPart(NameHeight);
        Area above = frame.Body.WithoutBottom(NameHeight + Cell);
        // The list calls this with an index for its cells, so each place follows from the index
        // alone.
        listmods = new(i => ModItem.Add(frame.Object, $"Drone{i}", PlaceOf(i), OnEquipDrone));
        models = new(_ => ModIcon.Add(frame.Object, row.LeftPart(Cell)));
        names = new(i => AddName($"Name{i}", nameRow));
        inUseName = AddName("InUseName", nameRow.RightPart(Cell));
        // Without an action this cell cannot be clicked; the drone in use needs no choosing.
        inUse = ModItem.Add(frame.Object, "InUse", row.RightPart(Cell), null);
        inUseCaption = frame.Object.AddLabel(
            "InUseCaption",
            Say("IN USE"),
            TypeScale.Caption,
            above.BottomPart(24f).RightPart(Cell),
            Palette.Sea,
            TextAlign.Right
        );
        hint = frame.Object.AddText(
            "Hint",
            Say("Choose who flies with you. In World Quests it is the drone fitted in Mods."),
            above.WithoutRight(Cell + Metrics.Gap)
        );
        goNoDrone = frame.Object.AddText(
            "NoDrone",
            Say(
                "A drone flies with you and shoots. Chests hold drones and mods for your gun, and spare mods can be traded for a drone."
            ),
            frame.Body,
            Palette.Bone
        );
        Area[] places = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnWorldOps", Say("WORLD QUESTS"), places[0], GotoWQForDrone);
        frame.Object.AddButton("BtnShop", Say("Shop"), places[1], GotoLootboxForDrone);

        Label AddName(string name, Area place) =>
            frame.Object.AddLabel(name, "", TypeScale.Strong, place, align: TextAlign.Centre);
    }

    /// <summary>
    /// Cells stand side by side from the left: drone 0 at the row's start, drone 2 at twice the sum
    /// of 110 and the small gap.
    /// </summary>
    private Area PlaceOf(int drone) => row.LeftPart(Cell).Move(drone * (Cell + Metrics.Small), 0f);

    /// <summary>
    /// If no region map exists, the dialog just closes.
    /// </summary>
    private void GotoWQForDrone()
    {
        Close();
        GuiManager.instance.Existing<Campaign.RegionScreen.RegionMap>()?.CallOnClickWO();
    }

    private void GotoLootboxForDrone()
    {
        Close();
        GuiManager.instance.lootBoxShopUI.Show();
    }
}
