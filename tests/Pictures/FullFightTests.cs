using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Config;
using SableFen.Game.Core;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>As many of the dead as a battle ever lets in, of every kind, under fire, in each place.</summary>
public sealed class FullFightTests(ITestOutputHelper output)
{
    private const int Battle = 1109, Most = 20;

    private static readonly int[] kinds = [1010, 1140, 1172, 1130, 1160, 1011, 1170, 1140, 1130];

    [PictureFact]
    public void Is_drawn_in_250_calls()
    {
        foreach (SceneID place in (SceneID[])[SceneID.City_Corner, SceneID.Bridge, SceneID.Hospital])
        {
            int about = 0;
            Shot shot = Studio.Shot($"fight-{place}", () => about = Fight(place));
            output.WriteLine($"{place}: {about} about, {shot.DrawCalls} draws");
            Assert.True(about >= Most - 4, $"only {about} came");
            Assert.InRange(shot.DrawCalls, 40, 250);
            Assert.True(shot.Contrast > 0.08, $"{shot.Contrast}");
        }
    }

    private static int Fight(SceneID place)
    {
        StraightToBattle.Begin(Battle);
        DeviceInfo.instance.performanceLevel = PerformanceLevel.High;
        ConfigManager tables = ConfigManager.instance;
        BattleConfig battle = tables.configBattleRegion(RegionMissionType.Main).GetConfigByID(Battle)!;
        battle.idPosition = tables.configPosition.First(position => position.idScene == (int)place).idPosition;
        List<ConfigMissionRecord> rows = tables.configMissionRegion.GetConfigByMission(battle.missionID)!;
        for (int i = 0; i < rows.Count; i++)
        {
            ConfigMissionRecord row = rows[i];
            (row.Wave, row.Number, row.Position, row.IDZombie) = (1, 4, (byte)(i % 8), (ushort)kinds[i % kinds.Length]);
            (row.timeWaitingSpawn, row.timeDelay, row.maxZombies) = (0f, 0.2f, Most);
        }

        Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding, 120f);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        VSystem game = VSystem.instance;
        Until(() => game.isGameStarted, 10f);
        game.player!.maxHP = game.player.curHP = 10000;
        Run.Current.StepUntil(() => game.zombilePool.NumOfActiveZombie() >= Most, 12f);
        Run.Current.StepFor(1f);
        MainUIEvent.Instance!.SimulateFireButtonFressed(true);
        Run.Current.StepFor(0.05f);
        return game.zombilePool.NumOfActiveZombie();
    }

    private static void Until(Func<bool> condition, float seconds) => Assert.True(Run.Current.StepUntil(() =>
    {
        Thread.Sleep(1);
        return condition();
    }, seconds));
}
