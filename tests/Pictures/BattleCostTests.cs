using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Fx;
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

    /// <summary>A frame with a burst against one without. It takes some 1.5, and over 2 at full resolution.</summary>
    private const double MaxBurst = 1.8;

    /// <summary>It takes some 1.3, and 2.2 where every pixel of the window reads its neighbours.</summary>
    private const double MaxEffects = 1.7;

    private const int Bursts = 7,
        FramesOfBurst = 14;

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

    /// <summary>What it throws up covers the picture dozens of times over.</summary>
    [PictureFact]
    public void A_burst_before_the_players_eyes_does_not_halt_it()
    {
        double share = 0;
        _ = Studio.Shot(
            $"burst-{Battle}",
            () =>
            {
                HudTests.StartBattle(Battle);
                Run.Current.StepFor(2f);
                Renderer.IsOn = true;
                share = GameWindow.IsSoftwareRendered ? Median([.. Enumerable.Range(0, Bursts).Select(_ => ShareOfBurst())]) : 0;
            },
            quality: Quality.Low
        );
        output.WriteLine($"Frames with a burst take {share:F2} of the time of those before it.");
        Assert.True(share < MaxBurst, $"Frames with a burst take {share:F2} of the time of those before it.");
    }

    /// <summary>Rage and the ride on a sniper's last bullet go on for seconds. The scene is small, so that it is mostly they that count.</summary>
    [PictureFact]
    public void Image_effects_do_not_halt_it()
    {
        double share = 0;
        _ = Studio.Shot(
            "image-effects",
            () =>
            {
                DrawingTests.BuildTwoBoxes();
                Renderer.IsOn = true;
                share = GameWindow.IsSoftwareRendered
                    ? Median([.. Enumerable.Range(0, Frames).Select(_ => ShareOfEffects())])
                    : 0;
            },
            quality: Quality.Low
        );
        output.WriteLine($"Frames with image effects take {share:F2} of the time of others.");
        Assert.True(share < MaxEffects, $"Frames with image effects take {share:F2} of the time of others.");
    }

    private static double ShareOfEffects()
    {
        ImageEffects effects = ImageEffects.Current;
        (effects.Grey, effects.RadialBlur) = (0f, 0f);
        double plain = StepOneFrame();
        (effects.Grey, effects.RadialBlur) = (0.85f, 0.3f);
        return StepOneFrame() / plain;
    }

    private static double ShareOfBurst()
    {
        double before = Median([.. Enumerable.Range(0, FramesOfBurst).Select(_ => StepOneFrame())]);
        SceneObject eye = Camera.Main!.Object;
        EffectPoolManager.instance.SpawnEff("Effects/Ef_ZombieBoomExplosion_water")!.Position =
            eye.Position + eye.Forward * 1.2f - Vector3.UnitY;
        double burst = Median([.. Enumerable.Range(0, FramesOfBurst).Select(_ => StepOneFrame())]);
        Renderer.IsOn = false;
        Run.Current.StepFor(2f);
        Renderer.IsOn = true;
        return burst / before;
    }

    private double CostOfFrames()
    {
        using var yardstick = new Yardstick();
        (double Frame, double Yardstick)[] times =
        [
            .. Enumerable.Range(0, Frames).Select(_ => (FightOneFrame(), yardstick.Measure())),
        ];
        double cost = Median([.. times.Select(time => time.Frame / time.Yardstick)]);
        output.WriteLine($"{Median([.. times.Select(time => time.Frame)]):F0} ms of CPU a frame, {cost:F2} of the yardstick's");
        return cost;
    }

    private static double Median(double[] values) => values.Order().ElementAt(values.Length / 2);

    /// <summary>Milliseconds of CPU time, on all threads.</summary>
    private static double FightOneFrame()
    {
        HudTests.AimAtNearest();
        return StepOneFrame();
    }

    private static double StepOneFrame()
    {
        TimeSpan before = Environment.CpuUsage.TotalTime;
        Run.Current.Step();
        return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds;
    }
}
