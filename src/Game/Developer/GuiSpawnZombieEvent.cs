/*
 * Lets a developer pick the quality of zombie models: the switches only change nextQuality, and OK
 * closes the panel and then hands the choice to the game.
 */
using SableFen.Engine;
using SableFen.Game.Ui;

namespace SableFen.Game.Developer;

public sealed class GuiSpawnZombieController() : OverlayController<GuiSpawnZombieEvent>("SpawnZombie");

/// <summary>Picks the quality of the zombies' models.</summary>
public sealed class GuiSpawnZombieEvent : DeveloperPanel
{
    private const int Group = 71;

    private ZombieQuality nextQuality;

    protected override void Build()
    {
        nextQuality = Game.zombieQuality;
        foreach (ZombieQuality quality in (ZombieQuality[])[ZombieQuality.High, ZombieQuality.Mid, ZombieQuality.Low])
        {
            // A switch going off keeps nextQuality, so the one going on decides, in whichever
            // order the two report.
            AddSwitch($"{quality}Poly", $"{quality}", quality == nextQuality, Group).Changed += isOn =>
                nextQuality = isOn ? quality : nextQuality;
        }

        AddButton("BtnOK", "OK", Confirm);
    }

    [Template("Prefab/UI/SpawnZombie")]
    private static SceneObject Make() => UiScreen.New<GuiSpawnZombieEvent>("SpawnZombie");

    private void Confirm()
    {
        BackToBattle(GuiManager.instance.guiSpawnZombieController);
        // The setter ends the battle even when given the value it already has, so an unchanged
        // choice must not reach it.
        if (nextQuality != Game.zombieQuality)
        {
            Game.zombieQuality = nextQuality;
        }
    }
}
