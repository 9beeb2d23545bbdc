/*
 * Fights the many-headed eel and checks its health, its attacks, how its heads dive and how they
 * lie when dead. Most tests get it from Meet, wait with Until for a state of the eel or a head,
 * hit a chosen part through Shoot and compare the health or Lost, the player's loss. The eel keeps
 * its heads in attackingHeads and hidingHeads and shares its health among them, so hits on a head
 * and on the whole must agree. It is immune at first, and tests that count damage wait for that to
 * end.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

public sealed class EelTests : OneKindBattle
{
    private const int Eel = 1250,
        RailyardEel = 4250,
        Gate = 7;

    [Theory]
    [InlineData(RailyardEel, 0, Gameplay.Outcome.Lost)]
    [InlineData(Eel, 5, Gameplay.Outcome.Won)]
    public void It_falls_to_a_good_gun_and_not_to_a_weak_one(int id, int level, Gameplay.Outcome end)
    {
        // The level decides the fight: at 0 the player must lose to the one eel, at 5 he must beat
        // the other.
        Meet<ZombieGiantSnake>(id, Gate, level);
        Until(() => Gameplay.instance.IsDecided, 400f);
        Assert.Equal(end, Gameplay.instance.Result);
    }

    [Fact]
    public void Three_heads_stay_up_and_two_shots_in_the_neck_send_each_under()
    {
        ZombieGiantSnake eel = Meet<ZombieGiantSnake>(Eel, Gate);
        Assert.True(eel.isImmune());
        Until(() => !eel.isImmune());
        // The division drops the remainder, so the shares may add up to a few points less than the
        // whole.
        Assert.All(eel.heads, head => Assert.Equal(eel.totalHP / 5, head.hp));
        Assert.Equal([eel.heads[1], eel.heads[2]], eel.hidingHeads);

        // Attacking heads left after each round. Three are up at first, so the third dive would
        // leave none; the last 1 shows that a hidden head has come up meanwhile.
        foreach (int left in (int[])[2, 1, 1])
        {
            Until(() => eel.attackingHeads.Exists(one => one.State == ZombieState.Attack));
            // Single also demands that no two heads attack at the same moment.
            ZombieGiantSnakeHead head = eel.attackingHeads.Single(one => one.State == ZombieState.Attack);
            Shoot(head, ZombiePart.BodyBelow, 10);
            // A shot in the head between the two in the neck must not take the place of the
            // second: the mark still shows afterwards.
            Shoot(head, ZombiePart.Head, 10);
            Run.Current.StepFor(0.2f);
            Assert.True(head.mark_point.Active);
            Shoot(head, ZombiePart.BodyBelow, 10);
            Until(() => head.State == ZombieState.ClimbDown, 1.2f);
            // The player has lost nothing, so the dive broke off the attack before it reached him.
            Assert.Equal((left, 0), (eel.attackingHeads.Count, Lost));
            // A head under water can no longer be hit.
            Assert.DoesNotContain(head.colliders.Values, part => part.fastCollider!.isActive);
        }

        // Left alone, the eel does hurt him. Without this the zeros above would also hold for an
        // eel that never strikes.
        Until(() => Lost > 0);
    }

    [Fact]
    public void Its_heads_stay_below_the_boss_bar_and_no_two_carry_themselves_alike()
    {
        // Height over level distance, seen from the player: 0.39 is about 21 degrees upwards, or
        // 3.9 m at a distance of 10 m.
        const float BarSlope = 0.39f;
        ZombieGiantSnake eel = Meet<ZombieGiantSnake>(Eel, Gate);
        Vector3 eyes = System.player!.Object.Position;
        for (int frame = 0; frame < 600; frame++)
        {
            Run.Current.Step();
            // A head without colliders has no place to measure yet.
            foreach (ZombieGiantSnakeHead head in eel.heads.Where(head => head.colliders.Count > 0))
            {
                // The point lies 0.8 m before the head's own origin, as the snout reaches higher
                // than that origin when the head is raised.
                Vector3 snout = head.colliders[ZombiePart.Head].Object.ToWorldPoint(Vector3.UnitZ * 0.8f) - eyes;
                Assert.InRange(snout.Y / new Vector2(snout.X, snout.Z).Length(), -3f, BarSlope);
            }

            if (frame == 60)
            {
                // Once sorted, it is enough to compare neighbours: if these differ by 3 cm, so do
                // any two heads.
                float[] heights = [.. eel.heads.Select(head => head.colliders[ZombiePart.Head].Object.Position.Y).Order()];
                Assert.All(heights.Zip(heights.Skip(1)), pair => Assert.True(pair.Second - pair.First > 0.03f));
            }
        }
    }

    [Fact]
    public void Its_bite_reaches_the_player_and_its_spit_can_be_shot_down()
    {
        ZombieGiantSnake eel = Meet<ZombieGiantSnake>(Eel, Gate);
        Until(() => eel.heads.Any(head => head.anim.IsIn("Bite")), 60f);
        int before = Lost;
        ZombieGiantSnakeHead biter = eel.heads.Single(head => head.anim.IsIn("Bite"));
        // Long enough for the bite to land, short enough to find the head still stretched out
        // towards the player.
        Run.Current.StepFor(0.45f);
        // At least one bite's damage; more is allowed, as another head may hurt him in the same
        // time.
        Assert.True(Lost >= before + eel.damage);
        Assert.InRange(
            Vector3.Distance(biter.colliders[ZombiePart.Head].Object.Position, System.player!.Object.Position),
            1.5f,
            2.4f
        );

        Until(() => eel.ThrownObjects.Any(thing => thing.Active), 60f);
        OBThrowByZombie spit = eel.ThrownObjects.Single(thing => thing.Active).Get<OBThrowByZombie>()!;
        before = Lost;
        // The spit is given time to fly, so it is shot down on its way and not in the mouth.
        Run.Current.StepFor(0.8f);
        // The line from the player to the spit must cross its collider, or he could not hit it;
        // the crossing is where the shot then lands.
        Assert.True(
            spit.obThrow.Get<FastCollider>()!
                .IsLineSegmentIntersect(System.player.Object.Position, spit.obThrow.Position, out Vector3 point)
        );
        spit.Behit(point, spit.health, false);
        Run.Current.StepFor(1.5f);
        // Waiting past the moment of impact shows that the spit was destroyed and not merely late.
        Assert.Equal(before, Lost);
    }

    [Fact]
    public void A_blast_is_charged_to_the_head_hit_last_and_the_last_head_takes_the_remainder_with_it()
    {
        ZombieGiantSnake eel = Meet<ZombieGiantSnake>(Eel, Gate);
        Until(() => !eel.isImmune());
        ZombieGiantSnakeHead first = eel.heads[0];
        Shoot(first, ZombiePart.BodyUpper, 10);
        // This hit goes to the eel as a whole and names no head, so it must be charged to the one
        // shot just before.
        Marksman.Hit(eel, ZombiePart.BodyUpper, 100);
        Run.Current.Step();
        // With 5003 in all, each head has 1000 and 3 are left over. Of the 110 damage those 3 go
        // first, and the head keeps 893.
        Assert.Equal(eel.totalHP / 5 + eel.totalHP % 5 - 110, first.hp); // What five heads cannot share is spent first.

        // Adds 3 points that belong to no head. Shooting each head for just its own health would
        // leave them over, so the last death must take them too.
        eel.curBodyHP = eel.curTotalHP += 3;
        for (int dead = 1; dead <= 5; dead++)
        {
            Until(() => eel.attackingHeads.Exists(head => head.isReadyToAttack()));
            ZombieGiantSnakeHead head = eel.attackingHeads.First(one => one.isReadyToAttack());
            // Checked before each shot, the fifth included: the eel lives as long as one head
            // does.
            Assert.False(eel.isDead());
            Shoot(head, ZombiePart.BodyUpper, head.hp);
            Until(() => head.State == ZombieState.Dead, 1f);
        }

        Until(() => Gameplay.instance.IsDecided, 10f);
        Assert.Equal(Gameplay.Outcome.Won, Gameplay.instance.Result);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Its_dead_heads_lie_on_the_ground_beside_each_other(int seconds)
    {
        ZombieGiantSnake eel = Meet<ZombieGiantSnake>(Eel, Gate);
        Until(() => !eel.isImmune());
        Run.Current.StepFor(seconds); // Each falls to a side of its own choice.
        // Brings all five up, so that the hidden ones fall as well. They join the attacking list
        // before their state changes.
        eel.attackingHeads.AddRange(eel.hidingHeads);
        eel.hidingHeads.ForEach(head => head.SetState(ZombieState.Idle));
        Until(() => eel.heads.All(head => head.State is ZombieState.Idle or ZombieState.Attack), 5f);
        eel.EndItself();
        Until(() => eel.heads.All(head => head.State == ZombieState.Dead), 1f);
        // The heads count as dead before they have come down, so the fall is waited for.
        Run.Current.StepFor(1.6f);
        Vector3[][] skulls = [.. eel.heads.Select(SkullOf)];
        AssertLying();
        foreach ((int i, Vector3[] skull) in skulls.Index())
        {
            // Each pair is compared once, and the last skull has nobody left to be compared with.
            // The nearest points of two skulls must be over 10 cm apart.
            Assert.All(skulls[(i + 1)..], other =>
                Assert.True(skull.Min(point => other.Min(near => Vector3.Distance(point, near))) > 0.1f)
            );
        }

        // They are dragged over the ground, not through the air.
        Run.Current.StepFor(1f);
        // The points are fixed when taken, so they are taken anew for AssertLying, which reads
        // this variable.
        skulls = [.. eel.heads.Select(SkullOf)];
        AssertLying();

        // The lowest point may lie up to 10 cm under the eel's own height and 5 cm over it:
        // neither buried nor floating.
        void AssertLying() =>
            Assert.All(skulls, skull => Assert.InRange(skull.Min(point => point.Y) - eel.Object.Position.Y, -0.1f, 0.05f));
    }

    [Fact]
    public void Heads_of_a_preview_attack_by_themselves()
    {
        ZombieGiantSnake eel = Templates.Create("Giant_Snake")!.Get<ZombieGiantSnake>()!;
        eel.InitHeads(show: true);
        // The heads are waited for one after another, up to 9 seconds each, so they need not
        // attack together.
        Assert.All(eel.heads, head => Until(() => head.anim.IsIn("Pre-attack"), 9f));
    }

    /// <summary>
    /// Hits the collider directly at its own position, so nothing can stand in the way, and the
    /// damage is the number given and not the gun's.
    /// </summary>
    private static void Shoot(ZombieGiantSnakeHead head, ZombiePart part, int damage) =>
        head.colliders[part].BeHit(head.colliders[part].Object.Position, Vector3.UnitZ, false, damage);

    /// <summary>Every tenth point of its skin, without its fins and the hook that hangs from its jaw: they dig into the ground.</summary>
    private static Vector3[] SkullOf(ZombieGiantSnakeHead head)
    {
        // Given in the space of the mesh at rest, like the vertices it is compared with.
        var hook = new Vector3(0.16f, -0.32f, 0.76f);
        SkinnedRenderer figure = head.Object.GetBelow<SkinnedRenderer>()!;
        // Points are chosen by their place at rest and only then moved by the bones and into the
        // world, so the same ones are measured in whatever pose the head lies.
        return
        [
            .. figure
                .Mesh!.Data.Vertices.Where(
                    (vertex, i) => i % 10 == 0 && vertex.Position.Z > 0.15f && Vector3.Distance(vertex.Position, hook) > 0.22f
                )
                .Select(vertex => head.Object.ToWorldPoint(vertex.Moved(figure.Bones))),
        ];
    }
}
