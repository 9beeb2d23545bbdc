using System.Diagnostics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using Hud = SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Tests.Config;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>The automatic player fights whole battles of the campaign, through the same buttons as a person.</summary>
public sealed class WholeBattleTests(ITestOutputHelper output) : GameTables
{
    private static VSystem System => VSystem.instance;

    [Theory]
    [InlineData(1102, true)]
    public void Fights_to_the_end(int mission, bool wins)
    {
        StraightToBattle.Begin(mission);
        Assert.True(Run.Current.StepUntil(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding, 60f));
        System.autoPlay.isAutoPlayBattle = true;
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 10f));

        double begun = Clock.RealTime;
        var watch = Stopwatch.StartNew();
        double next = 0;
        Run.Current.StepUntil(() => { if (Clock.Time > next) { next = Clock.Time + 2; var z = System.zombilePool.zombiesSpawned.FirstOrDefault(q => q.livingState == Zombies.ZombieLivingState.ZOMBIE_LIVING); output.WriteLine($"{Clock.Time:0.0} hp {System.player?.curHP} hud {Hud.MainUIEvent.Instance != null} living {System.zombilePool.NumOfActiveZombie()} target {System.autoPlay.curtargetzombie} shot {System.autoPlay.isShot} fwd {System.player?.Object.Forward} pos {System.player?.Object.Position} z {z?.Object.Position} head {z?.headCollider?.colliderNodes.Count} wall {z?.isBehindWall(System.player!.mainCamera.Object.Position)} gun {System.player?.gun.handStatus} {System.player?.gun.curBullet}"); } return Gameplay.instance.IsDecided; }, 60f);
        double fought = Clock.RealTime - begun;
        output.WriteLine($"{fought:0} s of battle in {watch.Elapsed.TotalSeconds:0.0} s: {fought / watch.Elapsed.TotalSeconds:0} times real time");
        Gameplay battle = Gameplay.instance;
        output.WriteLine($"wave {battle.currWaveBattle} of {battle.numberWaveBattle}, {battle.currentZombieDestroyed} of {battle.totalZombie} down, {battle.numberOfShootedAmmo} shots, hp {System.player?.curHP}");
        foreach (string error in Errors.Distinct().Take(20))
        {
            output.WriteLine(error.Length > 600 ? error[..600] : error);
        }

        Assert.Equal(wins ? Gameplay.Outcome.Won : Gameplay.Outcome.Lost, battle.Result);
    }
}
