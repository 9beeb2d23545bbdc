using System.Runtime.InteropServices;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>Whole battles of the campaign, from the loading screen to their end. The automatic player uses the buttons of a person.</summary>
public sealed class WholeBattleTests(ITestOutputHelper output) : CampaignBattle
{
    /// <summary>Seconds of a battle that are timed together.</summary>
    private const float Part = 1f;

    [Theory]
    [InlineData(1102, false, Gameplay.Outcome.Lost)]
    [InlineData(1102, true, Gameplay.Outcome.Won)]
    [InlineData(1109, true, Gameplay.Outcome.Won)]
    public void Fights_to_the_end(int mission, bool plays, Gameplay.Outcome end)
    {
        Enter(mission, plays);
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 10f));

        var paces = new List<double>();
        var garbageOfParts = new List<long>();
        while (!Gameplay.instance.IsDecided)
        {
            double spent = ThreadClock.Seconds;
            int frame = Clock.Frame;
            (int Coming, int Fallen) crowd = Crowd();
            long garbage = GC.GetAllocatedBytesForCurrentThread();
            Run.Current.StepFor(Part);
            if (Crowd() == crowd)
            {
                garbageOfParts.Add((GC.GetAllocatedBytesForCurrentThread() - garbage) / (Clock.Frame - frame));
            }

            paces.Add(Part / (ThreadClock.Seconds - spent));
            Assert.True(paces.Count * Part < 300f, Describe());
        }

        // In the slower parts the JIT is still compiling, and sounds are loading. Whoever comes or falls makes garbage once.
        double pace = paces.Order().ElementAt(paces.Count * 3 / 4);
        long usual = garbageOfParts.Order().ElementAt(garbageOfParts.Count / 2);
        output.WriteLine($"{pace:0} times real time, {usual} bytes of garbage a frame. {Describe()}");
        Assert.Equal(end, Gameplay.instance.Result);
        Assert.True(pace > 8, "It could not keep up."); // twenty and more where nothing else runs
        Assert.True(usual < 1800, "Garbage in every frame.");
    }

    private static (int Coming, int Fallen) Crowd() =>
        (Gameplay.instance.currZombieActive, Gameplay.instance.currentZombieDestroyed);

    private static string Describe()
    {
        Gameplay battle = Gameplay.instance;
        return $"{Clock.Time:0} s: wave {battle.currWaveBattle + 1} of {battle.numberWaveBattle}, {battle.currentZombieDestroyed} of {battle.totalZombie} down, "
            + $"{battle.currZombieActive} about, {battle.numberOfShootedAmmo} shots, {battle.CounterHeadShotPerBattle} heads, health {System.player?.curHP}";
    }
}

/// <summary>CPU time of one thread: other tests beside it do not count. Only Linux is asked; elsewhere the clock stands still.</summary>
internal static class ThreadClock
{
    private const int ThreadCpuClock = 3;

    public static double Seconds
    {
        get
        {
            if (!OperatingSystem.IsLinux())
            {
                return 0;
            }

            _ = Read(ThreadCpuClock, out Timespec now);
            return now.Seconds + now.Nanoseconds * 1e-9;
        }
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int Read(int clock, out Timespec now);

    private readonly record struct Timespec(nint Seconds, nint Nanoseconds);
}
