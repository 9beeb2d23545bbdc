using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>Sets up whatever every battle needs, whichever place it is fought in.</summary>
public sealed partial class VSystem
{
    private AutoPlay? _autoPlay;

    public AutoPlay autoPlay => _autoPlay ??= new AutoPlay();

    /// <summary>The battle's controller has come to be: brings the player and the battle's screens.</summary>
    public void Init()
    {
        player = Templates.Create(missiontype == MissionType.AR ? "Prefab/Player/PlayerAR" : "Prefab/Player/Player")?.Get<PlayerController>();
        GuiManager.instance.Show(GuiManager.instance.mainUIController);
    }

    /// <summary>Puts the player on the battle's first stand point, and the dead's goal at his feet.</summary>
    public void ResetPlayerPos()
    {
        if (isInPvpBattle() || ConfigManager.instance.configPlayerPos.GetConfigBySceneId((ushort)curSceneID, GetPlayerPosIndex()) is not { } stand)
        {
            return;
        }

        player?.setStandingPosition(stand.position);
        player?.ResetDronePos();
    }
}
