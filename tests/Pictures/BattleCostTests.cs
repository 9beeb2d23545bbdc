using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>What a frame of a real battle costs. Run it alone to compare two builds: CPU time is the whole process's.</summary>
public sealed class BattleCostTests(ITestOutputHelper output)
{
    private const int Battle = 1110,
        Frames = 30,
        MaxDrawCalls = 250;

    [PictureFact]
    public void A_fight_stays_within_its_draw_calls()
    {
        foreach (Quality quality in (Quality[])[Quality.High, Quality.Low])
        {
            Screenshot shot = Studio.Shot(
                $"battle-{Battle}",
                () =>
                {
                    HudTests.StartBattle(Battle);
                    Run.Current.StepFor(17f);
                    (Renderer.Quality, Renderer.IsOn) = (quality, true);
                    MainUIEvent.Instance!.SimulateFireButtonFressed(true);
                    Fight();
                    TimeSpan before = Environment.CpuUsage.TotalTime;
                    Fight();
                    output.WriteLine(
                        $"{quality.Name}: {(Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames:F0} ms of CPU a frame"
                    );
                },
                quality: quality
            );
            Assert.InRange(shot.DrawCalls, 30, MaxDrawCalls);
        }
    }

    private static void Fight()
    {
        for (int i = 0; i < Frames; i++)
        {
            HudTests.AimAtNearest();
            Run.Current.Step();
        }
    }
}
