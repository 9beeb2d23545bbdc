using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using SableFen.Game.Cutscenes;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Battle.Flow;

/// <summary>What the battle does in every frame.</summary>
public sealed partial class Gameplay
{
    private bool initFog;

    protected override void Step()
    {
        if (!game.isGameStarted || CutSceneManager.isPlayingCutScene)
        {
            return;
        }

        ApplyFog();
        if (IsTargetBattle)
        {
            UpdateSpawnTargetObject();
            game.autoPlay.UpdateAutoAtTargets();
            return;
        }

        StepRage();
        UpdateZombieServant();
        if (UseChallenge || game.missiontype == MissionType.Challenge)
        {
            UpdateChallengeObjective();
        }

        if (game.missiontype == MissionType.AR)
        {
            StepPlanes();
        }

        if (isPvP())
        {
            UpdatePvPBattleBox();
        }

        if (game.autoPlay.isAutoPlayBattle && !VTutorialManager.isSlowMotion && game.player is { pow: false })
        {
            game.autoPlay.UpdateAutoInBattle();
        }
    }

    /// <summary>Some missions have an atmosphere of their own; the others take the place's.</summary>
    private void ApplyFog()
    {
        if (!initFog && currBattle is { } battle && tables.configRegionMissionFog.GetConfigById(battle.battleInfoID) is { } fog)
        {
            Weather.Change(fog.FogDensity, Color.Of(fog.fogColor.AsVector3()), Color.Of(fog.bgColor.AsVector3()));
        }

        initFog = true;
    }
}
