using System.Diagnostics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Tests.Config;
using SableFen.Game.Zombies;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>Whole battles of the campaign, from the loading screen to their end. The automatic player uses the buttons of a person.</summary>
public sealed class WholeBattleTests(ITestOutputHelper output) : CampaignBattle
{
    [Theory]
    [InlineData(1102, false, Gameplay.Outcome.Lost)]
    [InlineData(1102, true, Gameplay.Outcome.Won)]
    [InlineData(1109, true, Gameplay.Outcome.Won)]
    public void Fights_to_the_end(int mission, bool plays, Gameplay.Outcome end)
    {
        Enter(mission, plays);
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 10f));

        double begun = Clock.RealTime;
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < 60 && !Gameplay.instance.IsDecided; i++)
        {
            Run.Current.StepUntil(() => Gameplay.instance.IsDecided, 5f);
            Describe();
        }

        output.WriteLine($"{(Clock.RealTime - begun) / watch.Elapsed.TotalSeconds:0} times real time");
        output.WriteLine(string.Join('\n', Errors.Distinct().Take(20)));
        Assert.Equal(end, Gameplay.instance.Result);
    }

    private void Describe()
    {
        Gameplay battle = Gameplay.instance;
        ZombieBase? near = System.autoPlay.curtargetzombie;
        output.WriteLine($"{Clock.Time:0} s: wave {battle.currWaveBattle + 1} of {battle.numberWaveBattle}, {battle.currentZombieDestroyed} of {battle.totalZombie} down, "
            + $"{battle.currZombieActive} about, {battle.numberOfShootedAmmo} shots, {battle.CounterHeadShotPerBattle} heads, health {System.player?.curHP}, aims at {near?.Object.Position}");
    }
}
