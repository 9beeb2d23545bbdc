using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>What a frame of a real battle costs. `bench --frames` says it in milliseconds, place by place.</summary>
[Takes(30)]
public sealed class BattleCostTests(ITestOutputHelper output)
{
    private const int Battle = 1110,
        Frames = 40,
        MaxDrawCalls = 250;

    /// <summary>CPU time of a frame at low quality on a software renderer, as a share of the yardstick's. It takes some 0.78.</summary>
    private const double MaxCost = 1;

    [PictureFact]
    public void A_fight_stays_within_its_draw_calls_and_its_time()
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
                    cost = quality == Quality.Low && GameWindow.IsSoftwareRendered ? CostOfFrames() : 0;
                },
                quality: quality
            );
            Assert.InRange(shot.DrawCalls, 30, MaxDrawCalls);
            Assert.True(cost < MaxCost, $"A frame takes {cost:F2} of the yardstick's time.");
        }
    }

    private double CostOfFrames()
    {
        using var yardstick = new Yardstick();
        (double Frame, double Yardstick)[] times =
        [
            .. Enumerable.Range(0, Frames).Select(_ => (FightOneFrame(), yardstick.Measure())),
        ];
        double cost = Median(times.Select(time => time.Frame / time.Yardstick));
        output.WriteLine($"{Median(times.Select(time => time.Frame)):F0} ms of CPU a frame, {cost:F2} of the yardstick's");
        return cost;
    }

    private static double Median(IEnumerable<double> values) => values.Order().ElementAt(Frames / 2);

    /// <summary>Milliseconds of CPU time, on all threads.</summary>
    private static double FightOneFrame()
    {
        TimeSpan before = Environment.CpuUsage.TotalTime;
        HudTests.AimAtNearest();
        Run.Current.Step();
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
    }
}
