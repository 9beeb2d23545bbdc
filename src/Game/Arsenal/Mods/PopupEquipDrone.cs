using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>Chooses the drone for battles outside World Ops, or shows where to get one.</summary>
[Template("Prefab/UI/Mod/PopupEquipDrone")]
public sealed class PopupEquipDrone : GameScreen
{
    private const float Cell = 110f;

    private WidgetList<ModItem> listmods = null!;
    private ModItem inUse = null!;
    private Label inUseCaption = null!,
        goNoDrone = null!;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    public void Show() => Open();

    public void OnEquipDrone(ModInventory drone)
    {
        VSystem game = VSystem.instance;
        game.userData.droneinbattle = drone.modID;
        game.isGameResourceChanged = true;
        game.SaveGame();
        Close();
    }

    public override void Refresh()
    {
        List<ModInventory> drones = ModManager.Instance.GetModInInventory(ModType.Companion);
        ModInventory? chosen = drones.Find(drone => drone.modID == VSystem.instance.userData.droneinbattle);
        goNoDrone.Object.Active = drones.Count == 0;
        inUse.Object.Active = inUseCaption.Object.Active = chosen != null;
        listmods.Show(drones.Where(drone => drone != chosen), (item, drone) => item.ShowInLootBox(drone.modID, (int)drone.level));
        if (chosen != null)
        {
            inUse.ShowInLootBox(chosen.modID, (int)chosen.level);
        }
    }

    protected override void Build()
    {
        DialogFrame frame = AddFrame(Say("Drone"), 560f, 300f);
        frame.AddCloseButton(Close);
        Area row = frame.Body.BottomPart(Cell);
        listmods = new(i =>
            ModItem.Add(frame.Object, $"Drone{i}", row.LeftPart(Cell).Move(i * (Cell + Metrics.Small), 0f), OnEquipDrone)
        );
        inUse = ModItem.Add(frame.Object, "InUse", row.RightPart(Cell), null);
        inUseCaption = frame.Object.AddLabel(
            "InUseCaption",
            Say("IN USE"),
            TypeScale.Caption,
            frame.Body.WithoutBottom(Cell).BottomPart(24f).RightPart(160f),
            Palette.Sea,
            TextAlign.Right
        );
        goNoDrone = frame.Object.AddText(
            "NoDrone",
            Say("You have no drone yet. Chests hold them, and spare mods can be traded for one."),
            frame.Body,
            Palette.Bone
        );
        Area[] places = frame.ButtonPlaces(2);
        frame.Object.AddButton("BtnWorldOps", Say("WORLD QUESTS"), places[0], GotoWQForDrone);
        frame.Object.AddButton("BtnShop", Say("Shop"), places[1], GotoLootboxForDrone);
    }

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
