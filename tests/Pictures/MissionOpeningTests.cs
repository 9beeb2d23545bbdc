using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using Xunit.Abstractions;

namespace SableFen.Pictures;

/// <summary>The first seconds of missions in each hour and weather, and of those with somebody to protect.</summary>
public sealed class MissionOpeningTests(ITestOutputHelper output)
{
    [PictureTheory]
    [InlineData(1104, 1107, 1108, 1112, 1114, 1130)]
    [InlineData(2113, 3104, 3113, 4113, 5113, 6113, 6203)]
    public void It_is_light_enough_to_fight(params int[] battles) =>
        Assert.All(battles, battle => Assert.InRange(Open(battle).Contrast, 0.06, 1));

    /// <summary>The figures tell most when this runs alone: earlier tests fill the same caches.</summary>
    [PictureFact]
    public void Places_do_not_pile_up_in_memory()
    {
        List<long> heaps = [];
        foreach (int battle in (int[])[1103, 1115, 2112, 3110, 4106, 5112, 5107, 6108, 6101, 1103])
        {
            Open(battle);
            GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            heaps.Add(GC.GetTotalMemory(forceFullCollection: true));
            output.WriteLine($"{battle}: heap {heaps[^1] >> 20} MB, process {Environment.WorkingSet >> 20} MB");
        }

        Assert.InRange(heaps[^1], 0, heaps[0] * 1.2);
    }

    private static Screenshot Open(int battle) => Studio.Shot($"mission-{battle}", () =>
        {
            StraightToBattle.Begin(battle);
            ConfigManager.instance.configCDNRegion.records.ForEach(row => row.sceneName = null!); // There is no host to fetch the place from.
            TestBundles.UseZombiePacks();
            Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
            LoadingManager.instance.OnTouchToPlay();
            LoadingManager.instance.IsReadyPlay2();
            Until(() => VSystem.instance.isGameStarted);
            Run.Current.StepFor(7f);
        });

    /// <summary>Places are built on a worker thread, in real time.</summary>
    private static void Until(Func<bool> condition) =>
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    Thread.Sleep(2);
                    return condition();
                },
                300f
            )
        );
}
