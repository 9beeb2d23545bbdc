using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>The cutscene that some missions end with.</summary>
public sealed partial class Gameplay
{
    private Vector3? fallenBoss;

    /// <summary>The middle of the boss as he lies; none before he has come.</summary>
    public Vector3? FallenBoss => fallenBoss ?? (game.boss.OrNone() is { } boss ? MiddleOf(boss, 0.5f) : null);

    [LoadingStep(typeof(BattleLoading), 62)]
    private static void PrepareCutscene()
    {
        Region region = game.regionManager.curRegion;
        string cutscene = "CutScene/" + region.GetCutSceneName(region.curMissionId, region.curMissionType);
        if (game.missiontype == MissionType.RegionMission && Templates.Has(cutscene) && Templates.Create(cutscene) is { } made)
        {
            made.Active = false;
            instance.cutScene = made;
        }
    }

    /// <summary>Whatever the player was looking at: a grenade or a flame may have ended him.</summary>
    private void WatchBossFall(ZombieBase boss)
    {
        fallenBoss = MiddleOf(boss, 0.5f);
        game.player?.WatchFall(MiddleOf(boss, 0.3f)); // From so near, a neck that falls towards him would leave the picture.
    }

    /// <param name="height">As a share of what his middle had while he stood.</param>
    private static Vector3 MiddleOf(ZombieBase boss, float height)
    {
        Vector3 centre = boss.BodyCentre;
        return centre with { Y = float.Lerp(boss.Object.Position.Y, centre.Y, height) };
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
