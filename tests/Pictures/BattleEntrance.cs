using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using static SableFen.Screens.Moments;

namespace SableFen.Pictures;

/// <summary>The straight way into any battle of the campaign, or match, though no host brings its place.</summary>
internal static class BattleEntrance
{
    /// <summary>To the battle's first frame.</summary>
    /// <param name="loaded">Done while the loading screen waits for its touch.</param>
    public static void Enter(int battle, Func<List<PvPBot>>? opponents = null, Action? loaded = null)
    {
        StraightToBattle.Begin(battle, opponents: opponents);
        Until(() => VSystem.instance?.gameCurState == GameState.GAME_STATE_MAP);

        // Places that this table does not name count as packed.
        ConfigCDNRegion downloads = ConfigManager.instance.configCDNRegion;
        downloads.Clear();
        downloads.LoadFromString(string.Join('\t', downloads.ColumnNames) + "\n99\t99\tNowhere\t0\t0");
        Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
        loaded?.Invoke();
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => VSystem.instance.isGameStarted);
    }

    /// <summary>Plays on to the moment at which the boss enters.</summary>
    public static void MeetBoss(int battle, Action? loaded = null)
    {
        TestBundles.UseZombiePacks();
        Enter(battle, loaded: loaded);
        VSystem game = VSystem.instance;
        for (int second = 0; second < 300 && !Run.Current.StepUntil(() => game.boss != null, 1f); second++)
        {
            foreach (ZombieBase other in game.zombilePool.zombiesSpawned.FindAll(other => other.IsRunning && !other.IsBoss()))
            {
                other.BeHitSkill(ZombiePart.None, AnimSkill.Fire, other.totalHP, default, default, Skill_Type.None);
            }
        }

        Assert.True(game.boss != null, $"Wave {Gameplay.instance.currWaveBattle + 1}, {Gameplay.instance.Result}");
    }
}
