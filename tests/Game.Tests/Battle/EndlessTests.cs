/*
 * Plays endless battles in which the player cannot die, and checks the health of the waves, the
 * rewards after each block and what stays in memory. Waves come in blocks of five: when a block
 * ends, isLoadingEndlessWave rises, the bonus dialog pays into waveRewards and the next block is
 * made. FightTo reaches a wave by burning the zombies as they come, while EndBlock jumps to the
 * reward by a cheat. The tests share one battle per instance, begun in the constructor, and move
 * time only by stepping the current run.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Limbs;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>Blocks of waves with their rising health, and what each block's end pays.</summary>
public sealed class EndlessTests : BattleFixture
{
    private readonly ITestOutputHelper output;
    private readonly Gameplay battle;

    /// <summary>
    /// The mission type and the immortality are set before Begin, so that the battle is already an
    /// endless one when it starts.
    /// </summary>
    public EndlessTests(ITestOutputHelper output)
    {
        this.output = output;
        System.missiontype = MissionType.Endless;
        System.isUseCheatPlayerImmortal = true;
        battle = Begin(8);
    }

    private static WaveBonusDialog Dialog => MainUIEvent.Instance!.waveBonusDialog;

    /// <summary>
    /// Gives each reward as number, type and value, in the order of waveRewards, so one string
    /// checks amounts, order and the absence of further rewards: "4 PayMoney 0, 1000 GameMoney 0".
    /// </summary>
    private string Rewards =>
        string.Join(", ", battle.waveRewards.Select(entry => $"{entry.number} {entry.typeGift} {entry.value}"));

    /// <summary>Other tests share the heap, so what is measured is what this battle keeps alive.</summary>
    [Fact]
    public void Fifty_waves_grow_tougher_and_leave_nothing_behind()
    {
        Assert.True(battle.GetPowDamageReceived() > 0, "The rage that waves fill the bar for is not allowed.");
        System.userData.CurrentBonusEndlessWave = 45;
        var health = new List<float>();
        var objects = new List<int>();
        var bodies = new List<WeakReference>();
        // Ten rounds, one for each block. The health bias and the first body are taken before the
        // fight, while the newest five waves are still those about to be fought; health[0] thus
        // belongs to waves 1 to 5.
        for (int wave = 5; wave <= 50; wave += 5)
        {
            health.Add(battle.CurrEndlessBiasHealth);
            bodies.Add(FirstBody());
            FightTo(wave);
            // The next block must be complete before the count, or the rounds would be compared at
            // different stages of loading.
            Assert.True(Run.Current.StepUntil(() => !battle.isLoadingEndlessWave, 6f));
            objects.Add(
                Find.All<Component>()
                    .Count(part => !LiesThere(part) && (part.Object.Parent == null || part is ZombieBase or Widget))
            );
            // GetTotalMemory(true) also forces a collection. The weak references checked at the
            // end rely on it, so this line does more than write.
            output.WriteLine($"wave {wave}: {objects[^1]} objects, {GC.GetTotalMemory(true) >> 20} MB, {Rewards}");
            Assert.Equal(battle.listZombieBattle.Count, battle.totalZombie);
            Assert.Equal(battle.gamePlayWaves.Take(wave).Sum(fought => fought.totalAmountZombie), battle.currentZombieDestroyed);
        }

        Assert.False(battle.IsDecided);
        // One factor for each block. Waves 41 to 45 have 1.4, waves 46 to 50 have 1.4 * 1.5 = 2.1,
        // and the block after them, checked next, has 1.4 * 2.25 = 3.15: half as much again each
        // time.
        Assert.Equal([1f, 1.5f, 1f, 1.3f, 1f, 1f, 0.6f, 1f, 1.4f, 1.4f * 1.5f], health);
        Assert.Equal(1.4f * 2.25f, battle.CurrEndlessBiasHealth, 0.001f);
        // Index 50 is wave 51, the first of the block that nobody has fought yet. Its health is
        // cut to a whole number by the cast, not rounded.
        ZombieBase next = battle.gamePlayWaves[50].zombieList[0].zombieBase!;
        Assert.Equal((int)(next.zombieConfig.totalHP * battle.CurrEndlessBiasHealth), next.totalHP);
        // Compared with the count after wave 20, when the battle has settled. A quarter more is
        // allowed: 200 objects then would permit 250 now.
        Assert.InRange(objects[^1], 0, objects[3] * 5 / 4);
        // The last block is left out because its bodies may still be in use. An earlier one must
        // be collected, or lie on the ground as one of the fallen.
        Assert.All(bodies[..^1], body => Assert.True(body.Target is null or ZombieBase { IsLying: true }));
    }

    /// <summary>Bodies that wait for their waves are made anew, but the player may be looking at those who lie there.</summary>
    [Fact]
    public void The_fallen_stay_while_the_next_waves_are_made()
    {
        FightTo(5);
        // A copy, since the pool's own list changes while the next waves are made.
        ZombieBase[] fallen = [.. System.zombilePool.zombiesSpawned.Where(zombie => zombie.IsLying)];
        Assert.NotEmpty(fallen);
        PlayerController player = System.player!;
        // Turns the player to the first body before each check, so that it is in view all the time
        // the new block is being made. More than five waves means that this block has been added.
        bool HasNextWaves()
        {
            Vector3 way = fallen[0].Object.Get<Armature>()![Bip.Spine].Position - player.mainCamera.Object.Position;
            player.Object.Rotation = player.destinationRot = Angles.LookRotation(way);
            return battle.numberWaveBattle > 5;
        }

        Assert.True(Run.Current.StepUntil(HasNextWaves, 20f));
        // Two more seconds, in which a late removal of the bodies would show.
        Run.Current.StepFor(2f);
        Assert.True(fallen[0] is { Object.IsDestroyed: false, IsLying: true });
    }

    /// <summary>
    /// Makes the blocks without fighting them: from wave 5 the call asks for 6 to 10, and so on
    /// until at least 265 waves exist. That is beyond 255, the greatest value of a byte, and no
    /// wave may come out empty.
    /// </summary>
    [Fact]
    public void Waves_go_on_past_the_tables_eight_bits()
    {
        while (battle.numberWaveBattle < 265)
        {
            battle.currWaveBattle = battle.numberWaveBattle;
            battle.InitNextEndlessWave(battle.currWaveBattle + 1, battle.currWaveBattle + 5);
        }

        Assert.All(battle.gamePlayWaves, wave => Assert.NotEmpty(wave.zombieList));
    }

    [Theory]
    [InlineData(false, "4 PayMoney 0, 1000 GameMoney 0")]
    [InlineData(true, "4 PayMoney 0, 2000 GameMoney 0")]
    public void A_first_block_pays_its_row(bool isDoubled, string paid)
    {
        // The boost is set before the block ends, because the reward is worked out then. It
        // doubles GameMoney from 1000 to 2000 and leaves the 4 PayMoney as they are.
        System.curBoostItemUsed[(int)BoostItems.DoubleGold] = isDoubled;
        EndBlock();
        Assert.Equal(paid, Rewards);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_run_pays_the_money_that_it_announced(bool isDoubled)
    {
        System.curBoostItemUsed[(int)BoostItems.DoubleGold] = isDoubled;
        // A table with a heading and no rows yields no lucky gifts, which would otherwise add to
        // the sums.
        Write("ConfigLuckyMissionGift", "ID\tType\tvalue\tnumber\tpercent");
        (System.userData.gameMoney, System.userData.payMoney) = (0, 0);
        EndBlock();
        // The label under "Gold" is compared with payMoney and the one under "Cash" with
        // gameMoney, so the order of the two pairs matters.
        string Shown(string prize) => Dialog.Object.Below(prize)!.Child("lbNumber")!.Get<Label>()!.Text;
        (string, string) announced = (Shown("Gold"), Shown("Cash"));
        battle.totalReward.Clear(); // What the kills brought.
        battle.totalReward.AddRange(battle.waveRewards);
        System.EndEndlessRun();
        GuiManager.instance.uiResultControl.GetControlResult()!.Close();
        Assert.Equal(announced, ($"+{System.payMoney}", $"+{System.gameMoney}"));
        // Without this, a run that announced and paid nothing would pass as "+0" on both sides.
        Assert.NotEqual(0, System.payMoney);
    }

    /// <summary>A head kill, a multi-kill and a gift of 50, of which a run keeps its share.</summary>
    [Theory]
    [InlineData(MissionType.Endless, false, 21)]
    [InlineData(MissionType.Endless, true, 42)]
    [InlineData(MissionType.AR, false, 21)]
    [InlineData(MissionType.AR, true, 42)]
    public void A_boost_doubles_all_the_cash_of_a_run(MissionType mission, bool isDoubled, int paid)
    {
        Write("ConfigLuckyMissionGift", "ID\tType\tvalue\tnumber\tpercent");
        System.curBoostItemUsed[(int)BoostItems.DoubleGold] = isDoubled;
        System.missiontype = mission;
        System.userData.gameMoney = 0;
        Assert.True(Run.Current.StepUntil(() => System.zombilePool.NumOfActiveZombie() > 0, 15f));
        ZombieBase zombie = System.zombilePool.zombiesSpawned[0];
        // With one point left in head and body, the single hit on the head is sure to kill.
        zombie.curTotalHP = zombie.curHeadHP = 1;
        zombie.headPart!.BeHit(zombie.Object.Position, Vector3.UnitZ, freezeBySkin: false);
        // Reports a double kill directly, so no second zombie has to die in time.
        MainUIEvent.Instance!.CheckMultiKill(2);
        GuiManager.instance.giftController.gift!.GetRewardFormGift(new() { value = 50 }, default);
        Run.Current.StepFor(0.5f);
        System.EndEndlessRun();
        Run.Current.StepFor(0.1f);
        Assert.Equal(paid, System.gameMoney);
    }

    /// <summary>
    /// The first two cases differ only in the wave of the last spin: option 7 pays a boost when it
    /// was 0, and a consumable when it was already 5.
    /// </summary>
    [Theory]
    [InlineData(0, 7, "1 Boost 2")]
    [InlineData(5, 7, "1 Consumable 0")]
    [InlineData(0, 8, "3 Consumable 0")]
    [InlineData(0, 9, "767 GameMoney 0")]
    public void The_reel_stops_on_what_it_pays_once(int spunBefore, int certain, string paid)
    {
        (System.userData.CurrentBonusEndlessWave, System.userData.CurrentBoxBonusEndlessWave) = (5, spunBefore);
        System.AddBoostItemTrial(BoostItems.NeverReload, 3);
        // The wanted option gets the whole chance and the others none, which makes the draw
        // certain. The second table is fixed on option 3 in the same way.
        Tables.configEndlessRewardRandom.records.ForEach(row => row.Rate = (byte)(row.Option == certain ? 100 : 0));
        Tables.configEndlessRewardRandomOpt2.records.ForEach(row => row.Rate = (byte)(row.Option == 3 ? 100 : 0));
        EndBlock();
        Assert.True(Run.Current.StepUntil(() => Dialog.CurState == WaveBonusDialog.SlotState.Running, 2f));
        battle.EndWaveNormal(); // A straggler falls during the spin.
        Assert.True(Run.Current.StepUntil(() => Dialog.CurState == WaveBonusDialog.SlotState.Stop, 3f));
        Assert.True(battle.isLoadingEndlessWave, "The reel was hidden before it stopped.");
        // The reel has stopped rightly when the symbol of the drawn option rests at height 0 of
        // its parent.
        Assert.Equal(0f, Dialog.Object.Below($"Option{Dialog.curReward!.Option}")!.LocalPosition.Y, 0.1f);

        Assert.True(Run.Current.StepUntil(() => battle.currZombieActive > 0, 15f));
        // Five waves fought and ten made: the wave that ended during the spin was not counted
        // twice, nor was a second block added.
        Assert.Equal((paid, 5, 10), (Rewards, battle.currWaveBattle, battle.numberWaveBattle));
        // During the run the spin is noted in the tally only; the user's data keep the old wave
        // until the run ends.
        Assert.Equal((spunBefore, 5), (System.userData.CurrentBoxBonusEndlessWave, BattleTally.Current.SpunWave));
        System.EndEndlessRun();
        Run.Current.StepFor(0.1f); // It is paid with the run.
        Assert.Equal(5, System.userData.CurrentBoxBonusEndlessWave);
    }

    /// <summary>What is left of the dead: there is a limit to it, but one time there is more of it than another.</summary>
    private static bool LiesThere(Component part) =>
        part.Object.Get<FallenPiece>() != null || part is BloodPool || part is ZombieBase { IsLying: true };

    /// <summary>
    /// Takes the first zombie of the newest block. Keeping the strong reference inside this method
    /// stops the test itself from holding the body alive.
    /// </summary>
    private WeakReference FirstBody() => new(battle.gamePlayWaves[^5].zombieList[0].zombieBase);

    /// <summary>
    /// Waits for a living zombie before it cheats, and returns while the battle is still between
    /// two blocks, with its rewards already given.
    /// </summary>
    private void EndBlock()
    {
        Assert.True(Run.Current.StepUntil(() => System.zombilePool.NumOfActiveZombie() > 0, 15f));
        battle.CheatNextRewardEndless();
        Assert.True(Run.Current.StepUntil(() => battle.isLoadingEndlessWave, 6f));
    }

    /// <summary>
    /// The condition runs at each step and hits every running zombie with its full health. The list
    /// is copied first, as a death may change it. The 400 seconds are for one call, and the message
    /// is built after the wait, so it names the wave that got stuck.
    /// </summary>
    private void FightTo(int wave) =>
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    foreach (ZombieBase zombie in System.zombilePool.zombiesSpawned.ToArray())
                    {
                        if (zombie is { livingState: ZombieLivingState.ZOMBIE_LIVING, IsRunning: true })
                        {
                            zombie.BeHitSkill(ZombiePart.None, AnimSkill.Fire, zombie.totalHP, default, default, Skill_Type.None);
                        }
                    }

                    return battle.currWaveBattle == wave;
                },
                400f
            ),
            $"Wave {battle.currWaveBattle + 1} does not end."
        );
}
