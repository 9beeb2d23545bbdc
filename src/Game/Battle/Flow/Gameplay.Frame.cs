/*
 * Drives the running battle frame by frame, and sets the fog. A battle against targets takes a
 * short path of its own in Step and skips the rest; other battles go through rage and servants,
 * then whatever their mission type needs, and automatic play at the end.
 */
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
    protected override void Step()
    {
        // The manager's flag, not isPlayCutScene, which belongs to the victory.
        if (!game.isGameStarted || CutSceneManager.isPlayingCutScene)
        {
            return;
        }

        if (IsTargetBattle)
        {
            UpdateSpawnTargetObject();
            game.autoPlay.UpdateAutoAtTargets();
            return;
        }

        StepRage();
        UpdateZombieServant();
        // The same condition as in CountForGoal, so clocks and kills count in the same battles.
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

        // The pattern also fails while there is no player.
        if (game.autoPlay.isAutoPlayBattle && !VTutorialManager.isSlowMotion && game.player is { pow: false })
        {
            game.autoPlay.UpdateAutoInBattle();
        }
    }

    /// <summary>Some missions have an atmosphere of their own; the others take the place's.</summary>
    private void ApplyFog()
    {
        if (currBattle == null || tables.configRegionMissionFog.GetConfigById(currBattle.battleInfoID) is not { } fog)
        {
            return;
        }

        Weather.Change(fog.FogDensity, Color.Of(fog.fogColor.AsVector3()), Color.Of(fog.bgColor.AsVector3()));
    }
}
