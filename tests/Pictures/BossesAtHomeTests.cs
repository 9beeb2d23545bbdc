using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Pictures;

/// <summary>Each boss in the mission and the place that he was made for.</summary>
public sealed class BossesAtHomeTests
{
    [PictureTheory]
    [InlineData("butcher", 2205, 9f)]
    [InlineData("quarryman", 3115, 8f)]
    [InlineData("queen", 3205, 7f)]
    [InlineData("eel", 4205, 1f)]
    [InlineData("troll", 6115, 11f)]
    [InlineData("stevedore", 6205, 8f)]
    public void He_has_come(string name, int battle, float after)
    {
        (Screenshot high, Screenshot low) = Studio.BothQualities($"home-{name}", () =>
        {
            TestBundles.UseZombiePacks();
            StraightToBattle.Begin(battle);
            Until(() => VSystem.instance?.gameCurState == GameState.GAME_STATE_MAP);

            // There is no content host here: places that this table does not name count as packed.
            var downloads = ConfigManager.instance.configCDNRegion;
            downloads.Clear();
            downloads.LoadFromString(string.Join('\t', downloads.ColumnNames) + "\n99\t99\tNowhere\t0\t0");
            Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
            LoadingManager.instance.OnTouchToPlay();
            LoadingManager.instance.IsReadyPlay2();
            VSystem game = VSystem.instance;
            for (int second = 0; second < 300 && !Run.Current.StepUntil(() => game.boss != null, 1f); second++)
            {
                foreach (ZombieBase other in game.zombilePool.zombiesSpawned.FindAll(other => other.IsRunning && !other.IsBoss()))
                {
                    other.BeHitSkill(ZombiePart.None, AnimSkill.Fire, other.totalHP, default, default, Skill_Type.None);
                }
            }

            Assert.True(game.boss != null, $"Wave {Gameplay.instance.currWaveBattle + 1}, {Gameplay.instance.Result}");
            Run.Current.StepFor(after);
        });
        Assert.All([high, low], shot => Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}"));
    }

    /// <summary>Places are built on a worker thread, in real time.</summary>
    private static void Until(Func<bool> condition) =>
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    Thread.Sleep(5);
                    return condition();
                },
                600f
            )
        );
}
