using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Tests.Config;
using SableFen.Game.Zombies;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>The first boss, from the loading screen to the end: what a warden needs to come out of it.</summary>
public sealed class ForemanBattleTests(ITestOutputHelper output) : GameTables
{
    private const int Mission = 1205;

    private static VSystem System => VSystem.instance;

    [Theory]
    [InlineData(0, Gameplay.Outcome.Lost)]
    [InlineData(5, Gameplay.Outcome.Won)]
    public void He_falls_to_a_good_gun_and_not_to_a_weak_one(int level, Gameplay.Outcome end)
    {
        StraightToBattle.Begin(Mission);
        Assert.True(Run.Current.StepUntil(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding, 60f));
        foreach ((int id, var gun) in System.userData.guns)
        {
            output.WriteLine($"gun {id}: {string.Join(' ', gun.part_levels)}");
            gun.part_levels = [.. gun.part_levels.Select(_ => level)];
        }

        System.player!.Init();

        System.autoPlay.isAutoPlayBattle = true;
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        for (int i = 0; i < 60 && !Gameplay.instance.IsDecided; i++)
        {
            Run.Current.StepUntil(() => Gameplay.instance.IsDecided, 5f);
            Describe();
        }

        output.WriteLine(string.Join('\n', Errors.Distinct().Take(20)));
        Assert.Equal(end, Gameplay.instance.Result);
    }

    private void Describe()
    {
        Gameplay battle = Gameplay.instance;
        ZombieBase? boss = System.boss.OrNone();
        output.WriteLine($"{Clock.Time:0} s: wave {battle.currWaveBattle + 1} of {battle.numberWaveBattle}, {battle.currentZombieDestroyed} of {battle.totalZombie} down, {battle.currZombieActive} about, health {System.player?.curHP}, dam {System.player?.gun.GetDamage(out _)}, "
            + (boss == null ? "no boss" : $"boss {boss.curTotalHP}/{boss.totalHP} armour {boss.protector?.curHp} {boss.stateManager?.currentState} {boss.animManager?.CurrentStateName} at {boss.Object.Position}, locks {boss.stateManager?.curLock}"));
    }
}
