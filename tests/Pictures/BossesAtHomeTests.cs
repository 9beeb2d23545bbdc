using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Pictures;

/// <summary>Each boss in the mission and the place that he was made for. None may have the colour of what is behind him.</summary>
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
        foreach (Quality quality in (Quality[])[Quality.High, Quality.Low])
        {
            Vector3 place = default;
            void Come()
            {
                Meet(battle);
                Run.Current.StepFor(after);
            }

            void Go()
            {
                SceneObject boss = VSystem.instance.boss!.Object;
                place = Camera.Main!.ToViewport(boss.ToWorldPoint(boss.Get<BoxCollider>()!.Centre));
                boss.GetAllBelow<SkinnedRenderer>(hidden: true).ForEach(skin => skin.On = false);
            }

            List<Screenshot> shots = Studio.Series([($"home-{name}", Come), ($"home-{name}-gone", Go)], quality);
            double seen = StandsOut(shots[0], shots[1], place);
            Assert.True(seen > 0.225, $"{quality.Name}: {seen:0.000}");
        }
    }

    /// <summary>Plays on to the moment at which the boss enters.</summary>
    private static void Meet(int battle)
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
    }

    /// <summary>How much his colours differ on average from what lies behind him.</summary>
    private static double StandsOut(Screenshot with, Screenshot without, Vector3 place)
    {
        const int Samples = 200;
        double reach = 1.6 / place.Z;
        return Enumerable
            .Range(0, Samples * Samples)
            .Select(i =>
            {
                double u = place.X + (i % Samples / (double)Samples - 0.5) * reach,
                    v = 1.0 - place.Y + (i / Samples / (double)Samples - 0.5) * 2.0 * reach;
                return u is < 0.0 or > 1.0 || v is < 0.0 or > 1.0
                    ? 0f
                    : Vector3.Distance(with.PixelAt(u, v).Rgb, without.PixelAt(u, v).Rgb);
            })
            .Where(difference => difference > 0.03f)
            .DefaultIfEmpty()
            .Average();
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
