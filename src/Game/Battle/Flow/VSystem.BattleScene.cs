using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Ui;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Core;

/// <summary>What every battle needs, whichever place it is fought in.</summary>
public sealed partial class VSystem
{
    private AutoPlay? _autoPlay;

    public AutoPlay autoPlay => _autoPlay ??= new AutoPlay();

    /// <summary>The battle's controller has come to be: brings the player and the battle's screens.</summary>
    public void Init()
    {
        string path = missiontype == MissionType.AR ? "Prefab/Player/PlayerAR" : "Prefab/Player/Player";
        player = Templates.Create(path)?.Get<PlayerController>();
        player?.setStandingPosition(TargetPositionZombie.instance.position);
        ShowBattleScreens();
    }

    /// <summary>Puts the player on the battle's first stand point, and the goal of zombies at his feet.</summary>
    public void ResetPlayerPos()
    {
        if (
            isInPvpBattle()
            || ConfigManager.instance.configPlayerPos.GetConfigBySceneId((ushort)curSceneID, GetPlayerPosIndex()) is not { } stand
        )
        {
            return;
        }

        TargetPositionZombie.instance.SetPos(stand.position);
        TargetPositionZombie.instance.Object.Position = stand.position;
        Find.Named(Battle.Scenery.PointStandOnScene.ObjectName)?.SetPose(stand.position, Angles.ToRotation(0f, stand.PlayerY));
        player?.setStandingPosition(stand.position);
        player?.gun.UpdateEnvLightToPlayer();
        player?.ResetDronePos();
    }

    private static void ShowBattleScreens()
    {
        GuiManager screens = GuiManager.instance;
        screens.Show(screens.mainUIController);
        screens.Show(screens.cutsceneUIController);
        screens.Show(screens.playerBehitController);
        screens.Show(screens.shotPopupController);
        screens.Show(screens.comboController);
        screens.Show(screens.giftController);
        screens.Show(screens.radaController);
    }
}
