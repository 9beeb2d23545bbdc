/*
 * Restarts the running battle in place from a developer's button: zombies are cleared, the
 * battle's data, waves and start are run again in turn, the player's own Replay comes last, and
 * then the overlay closes.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Ui;

namespace SableFen.Game.Developer;

public sealed class UIReplayControl() : OverlayController<UIReplay>("Replay");

/// <summary>Begins the battle anew without loading it.</summary>
public sealed class UIReplay : DeveloperPanel
{
    public static void ReplayClick()
    {
        Gameplay battle = Gameplay.instance;
        Game.zombilePool.DeSpawnAll();
        battle.InitBattleData();
        battle.InitZombieWaves();
        battle.StartInitBattle();
        battle.currZombieActive = 0;
        Game.player?.Replay();
    }

    protected override void Build() => AddButton("OKBtn", "Replay", () =>
        {
            ReplayClick();
            BackToBattle(GuiManager.instance.uiReplayControl);
        });

    [Template("Prefab/UI/Replay")]
    private static SceneObject Make() => UiScreen.New<UIReplay>("Replay");
}
