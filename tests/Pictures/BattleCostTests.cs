using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>What a frame of a real battle costs. Run it alone to compare two builds: the median CPU time is the whole process's.</summary>
[Takes(20)]
public sealed class BattleCostTests(ITestOutputHelper output)
{
    private const int Battle = 1110,
        Frames = 20,
        MaxDrawCalls = 250;

    /// <summary>Milliseconds at low quality on a software renderer. It takes some 80; much other work on the machine adds a third.</summary>
    private const double MaxCpu = 120;

    [PictureFact]
    public void A_fight_stays_within_its_draw_calls()
    {
        foreach (Quality quality in (Quality[])[Quality.High, Quality.Low])
        {
            double cost = 0;
            Screenshot shot = Studio.Shot(
                $"battle-{Battle}",
                () =>
                {
                    HudTests.StartBattle(Battle);
                    Run.Current.StepFor(17f);
                    Renderer.IsOn = true;
                    MainUIEvent.Instance!.SimulateFireButtonFressed(true);
                    double[] frames = [.. Enumerable.Range(0, Frames).Select(_ => FightOneFrame()).Order()];
                    cost = frames[Frames / 2];
                    output.WriteLine($"{quality.Name}: {cost:F0} ms of CPU a frame");
                },
                quality: quality
            );
            Assert.InRange(shot.DrawCalls, 30, MaxDrawCalls);
            Assert.True(quality == Quality.High || cost < MaxCpu, $"{cost:F0} ms of CPU a frame");
        }
    }

    /// <summary>Milliseconds of CPU time, on all threads.</summary>
    private static double FightOneFrame()
    {
        TimeSpan before = Environment.CpuUsage.TotalTime;
        HudTests.AimAtNearest();
        Run.Current.Step();
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
    }
}
