/*
 * Follows the queen through her fight: strikes, howl, flight, fall and end, together with the root
 * and rope she hangs on. Each scripted test calls Begin first, then uses Await to run the fight
 * until she reaches a state; the states passed on the way are returned and can be checked. Between
 * these waits the tests shoot, freeze or move her. The last test leaves the whole fight to Fight
 * and looks only at its outcome.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;
using static SableFen.Game.Zombies.Animation.ZombieState;

namespace SableFen.Game.Tests.Battle;

public sealed class QueenTests() : BossFight<ZombieQueen>(1240, 1102)
{
    /// <summary>
    /// Reached through the boss, so it can be used only once Begin has brought her in.
    /// </summary>
    private static QueenRootBase Root => Boss.rootBase;

    [Fact]
    public void She_strikes_five_times_then_calls_her_servants_from_the_first_point()
    {
        Begin();
        int health = System.player!.curHP;
        // The states on the way to the howl are counted, and the loss of health below must match
        // the same five strikes.
        Assert.Equal(5, Await(HowlBack).Count(state => state == Attack));
        Assert.Equal(5 * Boss.damage, health - System.player.curHP);
        Assert.True(Vector3.Distance(Boss.Object.Position, Root.flyBox.Children[0].Position) < 0.01f);
        Assert.True(Boss.howlEff.Object.Active);
        float began = Clock.Time;
        Await(Move);
        // The howl lasts ten seconds; the fifth of a second above leaves room for the frames
        // around the change.
        Assert.InRange(Clock.Time - began, 10f, 10.2f);
        Assert.Equal((2, false), (Servants, Boss.howlEff.Object.Active));
    }

    [Fact]
    public void The_shield_takes_her_lightning_from_every_point()
    {
        Begin();
        int health = System.player!.curHP;
        ShieldSwitcher lantern = Find.One<ShieldSwitcher>()!;
        Await(Attack);
        // The shot at the lantern raises the shield, and the wait after it lets the shield come up
        // before the first strike.
        Shoot(lantern.Object.Position);
        Engine.Run.Current.StepFor(0.6f);
        // The first point is left out, as it is where she howls. From the others she is placed and
        // made to strike directly, which tests all of them within one life of the shield.
        foreach (SceneObject point in Root.flyBox.Children.Skip(1))
        {
            Boss.Object.Position = point.Position;
            Boss.AttackDone();
        }

        Assert.Equal((health, true, false), (System.player.curHP, lantern.shield.Active, lantern.sphere.Active));
        // Together with the 0.6 seconds above this makes 5.2 since the shot, by which time the
        // shield is gone and the lantern's sphere is back.
        Engine.Run.Current.StepFor(4.6f);
        Assert.Equal((false, true), (lantern.shield.Active, lantern.sphere.Active));
    }

    [Fact]
    public void Shots_at_the_root_bring_her_down_and_at_a_third_of_her_health_the_rope_falls()
    {
        Begin();
        Await(Attack);
        Assert.Equal(10f * Boss.armor, Boss.protector!.curHp);
        Assert.True(Vector3.Distance(Root.rope.Head.Object.Position, Boss.bodyPart!.Object.Position) < 0.4f);
        // Damage equal to her armor makes a single shot at the root enough to bring her down.
        System.player!.gun.damage = Boss.armor;
        Shoot(Root.part.Object.Position);
        Assert.Equal([BeHit, WaitingToAttack], Await(WaitingToAttack));
        Assert.Equal((0f, QueenRootBase.STATE_IDLE), (Boss.Object.Position.Y, Root.sm.cur_state));

        int health = Boss.curTotalHP;
        // While she lies on the ground the root passes no damage on to her.
        Shoot(Root.part.Object.Position);
        Assert.Equal(health, Boss.curTotalHP);
        // Takes just what she has above a third of her full health: with 900 in full and 800 left,
        // a hit of 500 leaves 300.
        Hit(ZombiePart.BodyUpper, health - Boss.totalHP / 3);
        Await(Attack);
        // The rope does not break with the hit itself, so the fight runs on until the protector
        // reports it.
        Assert.True(Engine.Run.Current.StepUntil(Boss.protector.IsProtected, 30f));
        Assert.Equal((Boss.armor, QueenRootBase.STATE_BROKEN), ((int)Boss.protector.curHp, Root.sm.cur_state));
        Assert.True(Root.rope.Head.Object.Position.Y < 1.5f);
    }

    [Fact]
    public void Ice_holds_her_in_flight_and_in_her_howl()
    {
        Begin();
        Await(Move);
        // A moment of flight first, so that the ice catches her between two points.
        Engine.Run.Current.StepFor(0.3f);
        Boss.FreezeZombie();
        Vector3 held = Boss.Object.Position;
        Engine.Run.Current.StepFor(3f);
        Assert.Equal(Move, Boss.State);
        // Three seconds would carry her much farther; half a metre allows for a little drift.
        Assert.InRange(Vector3.Distance(held, Boss.Object.Position), 0f, 0.5f);
        Boss.UnfreezeZombie();

        Await(HowlBack);
        System.player!.curHP = System.player.maxHP; // Her servants come while she howls.
        Boss.SetSlowMotion(0.02f);
        // At a fiftieth of her speed twelve seconds are worth only 0.24 of the howl, which would
        // otherwise be over after ten. Nearly all of it must therefore remain once she is
        // released, hence the range below.
        Engine.Run.Current.StepFor(12f);
        Assert.Equal(HowlBack, Boss.State);
        Boss.ResumeSlowMotion();
        float went = Clock.Time;
        Await(Move);
        Assert.InRange(Clock.Time - went, 9f, 10.2f);
    }

    [Fact]
    public void The_rope_holds_together_through_her_flights()
    {
        Begin();
        Await(Idle);
        IReadOnlyList<SceneObject> links = Root.rope.Object.Children;
        float widest = 0f;
        for (int frame = 0; frame < 60 * 90; frame++)
        {
            // Refilled in every frame, or her strikes would end the fight before the 5400 steps
            // are done.
            System.player!.curHP = System.player.maxHP;
            Engine.Run.Current.Step();
            // Each link is paired with the next, and the widest gap of the whole run is kept.
            widest = MathF.Max(widest, links.Zip(links.Skip(1), (a, b) => Vector3.Distance(a.Position, b.Position)).Max());
        }

        // Measured against the rope's own spacing: the upper end catches a rope torn apart, the
        // lower one a rope that has collapsed.
        Assert.InRange(widest / Root.rope.d, 0.9f, 2.5f);
    }

    /// <summary>Those who fall beaten with the others still have their health.</summary>
    [Fact]
    public void However_she_ends_the_rope_lets_go_of_her()
    {
        Begin();
        Await(Attack);
        // Ends her without any damage, so the break at a third of her health cannot be what frees
        // the rope.
        Boss.EndItself();
        Engine.Run.Current.StepFor(0.5f);
        // A head that is no longer kinematic is left to physics and can fall.
        Assert.Equal((QueenRootBase.STATE_BROKEN, false), (Root.sm.cur_state, Root.rope.Head.IsKinematic));
    }

    [Theory]
    [InlineData(0.01f, Gameplay.Outcome.Won)]
    [InlineData(0f, Gameplay.Outcome.Lost)]
    public void The_gun_decides(float share, Gameplay.Outcome outcome) => Assert.Equal(outcome, Fight(share));
}
