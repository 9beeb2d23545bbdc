using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Flow;

/// <summary>The cutscene that some missions end with.</summary>
public sealed partial class Gameplay
{
    [LoadingStep(typeof(BattleLoading), 62)]
    private static void PrepareCutscene()
    {
        Region region = game.regionManager.curRegion;
        string name = region.GetCutSceneName(region.curMissionId, region.curMissionType);
        string cutscene =
            "CutScene/"
            + (
                name == "" && instance.currBattle is { bossID: > 0 } && region.curMissionType < RegionMissionType.WorldOps
                    ? WinCutscenes.AfterBoss
                    : name
            );
        if (game.missiontype == MissionType.RegionMission && Templates.Has(cutscene) && Templates.Create(cutscene) is { } made)
        {
            made.Active = false;
            instance.cutScene = made;
        }
    }

    /// <summary>Plays it, and wins when it is over. False when the mission has none.</summary>
    public bool PlayWinCutscene()
    {
        if (cutScene.OrNone()?.GetBelow<Timeline>(hidden: true) is not { } cutscene)
        {
            return false;
        }

        cutScene!.Active = true;
        isPlayCutScene = true;
        cutscene.Play();
        WinDelay(cutscene.Duration);
        SoundManager.instance.EndBattleMusic(cutscene.Duration, inGameTime: true);
        if (game.player is { } player)
        {
            player.Object.Active = false;
        }

        hud?.HideAll();
        hud?.VisibleAll(false); // With what flies up from the last shots.
        return true;
    }
}
