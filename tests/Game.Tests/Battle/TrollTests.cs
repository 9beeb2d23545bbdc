/*
 * Plays the fight against ZombieTroll from his rise out of the ground to victory or defeat. Most
 * tests call Begin, then Await, which steps the run until he is in the wanted state and returns
 * the states he went through since the last wait. Between the waits they hit him, shoot at him or
 * change his speed, and read the result from Boss, System and the shared singletons. The waits
 * build on one another, so their order is part of each test.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Player;
using SableFen.Game.Fx;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using static SableFen.Game.Zombies.Animation.ZombieState;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Battle;

public sealed class TrollTests() : BossFight<ZombieTroll>(1190, 1102)
{
    /// <summary>
    /// xUnit wants a public static member for MemberData, so this passes gunOfEachType on.
    /// </summary>
    public static TheoryData<int> Guns => [.. gunOfEachType];

    /// <summary>He was suddenly there, in full view before a closed gate.</summary>
    [Fact]
    public void He_rises_out_of_the_ground()
    {
        Begin();
        Engine.Run.Current.Step();
        SceneObject head = Boss.headCollider!.Object,
            fist = Boss.Object.Get<Armature>()!.ObjectOn(Bip.Hand(Side.Right));
        // The fist is measured as well, since a raised hand could stick out while the head is
        // still under the ground.
        Assert.True(head.Position.Y < -1f && fist.Position.Y < -0.5f, $"{head.Position}, {fist.Position}");
        Assert.True(Boss.isImmune());
        Await(Idle, 5f);
        Assert.InRange(head.Position.Y, 1.8f, 3f);
    }

    [Fact]
    public void He_comes_unhurt_strikes_twice_and_returns_by_the_other_route()
    {
        // Each expected list holds just the states since the wait before it, so an added or
        // removed Await changes the lists that follow.
        Begin();
        int health = System.player!.curHP;
        Await(Howl);
        Assert.InRange(Boss.routeFactor, 0.4f, 0.42f);
        // A hit as large as his whole health must take nothing from the armour or from the health
        // while he is on his way in.
        Hit(ZombiePart.Head, Boss.totalHP);
        Assert.Equal((1f, Boss.totalHP), (Boss.protector!.getHpPercent(), Boss.curTotalHP));

        // Run needs the name of its enum here because the engine has a type called Run too.
        Assert.Equal([ZombieState.Run, Idle, Attack, Increase], Await(Increase));
        // The player's height is set to zero, so that only the distance along the ground is
        // measured.
        Assert.InRange(Vector3.Distance(Boss.Object.Position, System.player.Object.Position with { Y = 0f }), 3.5f, 4.5f);
        // What the first blow takes is the measure for the great blow further down.
        int blow = health - System.player.curHP;
        Assert.True(blow > 0);
        Engine.Run.Current.StepFor(0.5f);
        Shoot(Boss.WeakSpot!.Value);
        Assert.True(Boss.protector.getHpPercent() < 1f, "A bullet passes through his arm.");
        Assert.Equal([PowHit], Await(PowHit));
        health = System.player.curHP;
        Assert.True(Engine.Run.Current.StepUntil(() => System.player.curHP < health, 3f));
        // The great blow takes twice as much as the first, with one point to spare for rounding:
        // after a blow of 15 it may take 30 or 31.
        Assert.InRange(health - System.player.curHP, 2 * blow, 2 * blow + 1);
        Assert.Equal([MoveBack, Idle, Move], Await(Move));
        Assert.Equal((1, 2), (Boss.currentRoute, Servants));
    }

    /// <summary>On his way in nothing hurts him, and each gun's shot has to show it.</summary>
    [Theory]
    [MemberData(nameof(Guns))]
    public void A_shot_in_vain_looks_like_one(int gun)
    {
        Begin();
        Arm(gun);
        PlayerController player = System.player!;
        // The shot has to fall while he is near enough and still immune, so both are awaited
        // together.
        Assert.True(
            Engine.Run.Current.StepUntil(
                () => Boss.isImmune() && Vector3.Distance(Boss.Object.Position, player.Object.Position) < 10f,
                60f
            )
        );
        Boss.SetMoveSpeedFactor(0.05f); // Or he would arrive before the slowest shots do.
        AimAt(Boss.bodyPart!.fastCollider!.colliderNodes[0].GetWorldCenter());
        Engine.Run.Current.StepFor(0.15f);
        MainUIEvent.Instance!.FireDoneEvent();
        Engine.Run.Current.StepFor(0.6f);
        Assert.True(Boss.isImmune());
        Assert.Equal((1f, Boss.totalHP), (Boss.protector!.getHpPercent(), Boss.curTotalHP));
        // The effect hangs on him only if the shot reached him, which tells a hit in vain from a
        // miss. No damage number may appear beside it.
        Assert.Equal(Boss.Object, ParticleEffects.instance.effBulletHitZombieProtected.Object.Parent);
        Assert.Empty(Find.All<ShowDamage>());
    }

    /// <summary>Kills were announced to a player who had not fired. Goal and result count every death.</summary>
    [Fact]
    public void Servants_whom_he_howls_to_death_are_not_the_player_s_kills()
    {
        Begin();
        Await(Howl);
        ZombieBase[] servants = [];
        // The list is filled anew at each call, so after the wait it holds the servants of the
        // last step. They must be clear of the hatches because their bodies are later measured
        // against the ground where they stood.
        bool HaveLeftHatches()
        {
            servants = [.. System.zombilePool.zombiesSpawned.Where(other => other.IsRunning && !other.IsBoss())];
            return Servants == 2 && Array.TrueForAll(servants, servant => OpenShaft.At(servant.Object.Position, 2f) == null);
        }

        Assert.True(Engine.Run.Current.StepUntil(HaveLeftHatches, 20f));
        // Noted before they die, for comparison with where the bodies lie.
        Vector3[] places = [.. servants.Select(servant => servant.Object.Position)];
        Gameplay.instance.TrollCallServant();
        Engine.Run.Current.StepFor(0.5f);
        BattleTally tally = BattleTally.Current;
        // The one still active is the boss. Both deaths are in Deaths, but neither in the player's
        // kills nor in his combo.
        Assert.Equal(
            (1, 2, 0, 0),
            (
                Gameplay.instance.currZombieActive,
                tally.Deaths,
                tally.zombieKilled,
                GuiManager.instance.comboController.combo!.currentCombo
            )
        );

        // They were gone in plain sight.
        Engine.Run.Current.StepFor(3f);
        // After 3.5 seconds in all the bodies must still be there, close to where they stood and
        // with the hips low, so lying down.
        foreach ((ZombieBase servant, Vector3 place) in servants.Zip(places))
        {
            Vector3 hips = servant.Object.Get<Armature>()![Bip.Pelvis].Position;
            Assert.True(servant.isDead() && servant.skinnedMesh.Count > 0); // Else arrows point to him.
            Assert.InRange(Vector3.Distance(hips, place), 0f, 1.5f);
            Assert.InRange(hips.Y - place.Y, 0f, 0.35f);
        }
    }

    /// <summary>His servants come by the waves of the battle again and again.</summary>
    [Fact]
    public void The_count_of_waves_never_runs_backwards()
    {
        Begin();
        // Waves count from 0 here and from 1 on the label. Index 1 shows as wave 2, and going back
        // to index 0 must leave that text as it is.
        foreach (int wave in (int[])[1, 0])
        {
            Gameplay.instance.currWaveBattle = wave;
            Engine.Run.Current.StepFor(0.1f);
            Assert.Equal("Wave 2 of 2", MainUIEvent.Instance!.Object.Below("Wave")!.Get<Label>()!.Text);
        }
    }

    [Fact]
    public void His_growl_goes_on_when_he_is_slowed_down()
    {
        Begin();
        Await(Increase);
        Engine.Run.Current.StepFor(0.3f);
        SoundSource growl = SoundManager
            .instance.Object.Children.First(sound => sound.Name == "Sound/Bosses/TrollCharge")
            .Get<SoundSource>()!;
        Boss.SetMoveSpeedFactor(1.1f);
        // The growl has been playing for about 0.3 seconds. Had the change of speed started it
        // anew, this would be close to 0.
        Assert.InRange(growl.PlayedSeconds, 0.25f, 0.4f);
    }

    /// <summary>
    /// The share is of rightAimBoss. All of it on either part of the right arm breaks the blow, 0.9
    /// of it does not, and even twice as much on the left arm changes nothing.
    /// </summary>
    [Theory]
    [InlineData(ZombiePart.RightArmBelow, 1f, PowFail)]
    [InlineData(ZombiePart.RightArmUpper, 1f, PowFail)]
    [InlineData(ZombiePart.RightArmBelow, 0.9f, PowHit)]
    [InlineData(ZombiePart.LeftArmBelow, 2f, PowHit)]
    public void Enough_damage_to_the_right_arm_breaks_the_great_blow(ZombiePart part, float share, ZombieState outcome)
    {
        Begin();
        Await(Increase);
        // Without the protector there is no armour to take up the hit, so the share alone decides.
        Boss.protector = null;
        Hit(part, Boss.rightAimBoss * share);
        Assert.Equal([outcome, MoveBack], Await(MoveBack));
        // He must cry out when the blow is broken, and must not when it lands.
        Assert.Equal(
            outcome == PowFail,
            SoundManager.instance.Object.Children.Any(sound => sound.Name == "Sound/Bosses/TrollHurt")
        );
    }

    [Fact]
    public void Broken_armour_drives_him_back_and_he_must_come_again()
    {
        Begin();
        Await(Attack);
        // One hit as large as the whole armour breaks it.
        Hit(ZombiePart.BodyUpper, Boss.armor);
        Assert.Equal([BeHit, Idle, Move], Await(Move));
        // When he sets out again he is still further along his route than the 0.4 at which he
        // howls on the way in.
        Assert.InRange(Boss.routeFactor, 0.6f, 0.75f);
    }

    /// <summary>
    /// Both cases differ only in the share given to Fight, so that alone must turn defeat into
    /// victory.
    /// </summary>
    [Theory]
    [InlineData(0.02f, Gameplay.Outcome.Won)]
    [InlineData(0f, Gameplay.Outcome.Lost)]
    public void The_gun_decides(float share, Gameplay.Outcome outcome) => Assert.Equal(outcome, Fight(share));
}
