/*
 * Checks how the Venom zombie spits clots, how a clot is shot down and used again, and whom his
 * death harms. Spawn returns only when the zombie is running, so a test starts with one that is
 * already on his feet. The tests then follow ThrownObjects, the clots he has in the air, and read
 * harm as the difference from the 1000 health given to the player. The arena belongs to one test
 * and is torn down by Dispose.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Men full of water: how they throw, and what their end does to others.</summary>
public sealed class BilgeTests : IDisposable
{
    private const int Bilge = 1160;

    private readonly ZombieArena field = new();
    private readonly Marksman marksman;

    public BilgeTests()
    {
        marksman = new Marksman(field);
        marksman.Player.maxHP = marksman.Player.curHP = 1000;
        field.Game.curSceneID = SceneID.City_Corner;
    }

    public void Dispose() => field.Dispose();

    [Fact]
    public void He_stops_where_he_can_reach_the_player_and_spits_again_and_again()
    {
        ZombieVenom bilge = Send(13f);
        Assert.True(field.Run.StepUntil(() => bilge.ThrownObjects.Count > 0, 8f), Where(bilge));
        // He has to halt within the last 0.8 m of his own throwing distance; the player stands at
        // the origin, so the length of the position is the gap between them.
        Assert.InRange(bilge.Object.Position.Length(), bilge.distance - 0.8f, bilge.distance);
        Vector3 stand = bilge.Object.Position;
        int health = marksman.Player.curHP;
        field.Run.StepFor(16f);
        Assert.InRange(health - marksman.Player.curHP, 2 * bilge.damage, 5 * bilge.damage);
        // Exact equality is meant: between throws he must not creep forward at all.
        Assert.Equal(stand, bilge.Object.Position);

        // Clots are used again instead of piling up.
        Assert.InRange(Find.All<OBThrowByZombie>(hidden: true).Count, 1, 4);
    }

    [Fact]
    public void A_clot_that_is_shot_down_hurts_nobody()
    {
        ZombieVenom bilge = Send(9f);
        Assert.True(field.Run.StepUntil(() => bilge.ThrownObjects.Count > 0, 8f), Where(bilge));
        int health = marksman.Player.curHP;
        SceneObject clot = bilge.ThrownObjects[0];
        // Lets the clot leave his mouth, so that it is hit in flight.
        field.Run.StepFor(0.4f);
        clot.Get<OBThrowByZombie>()!.Behit(clot.Position, 1, false);
        // No time has passed since the hit, so the clot must leave the list within Behit itself.
        Assert.Empty(bilge.ThrownObjects);
        // From 9 m a clot at 5.5 m/s needs about 1.6 s, of which 0.4 are gone. Within 1.5 s it
        // would have landed if it still could.
        field.Run.StepFor(1.5f);
        Assert.Equal(health, marksman.Player.curHP);
    }

    /// <summary>The first clot was slowed down with the man who spat it.</summary>
    [Fact]
    public void A_clot_that_is_used_again_flies_as_if_it_were_new()
    {
        const float Speed = 5.5f;
        ZombieVenom first = Send(9f);
        Assert.True(field.Run.StepUntil(() => first.ThrownObjects.Count > 0, 8f), Where(first));
        SceneObject clot = first.ThrownObjects[0];
        // The clot is slowed along with its thrower, then shot down and its thrower sent away, so
        // that it waits for reuse with old values in it.
        first.SetSlowMotion(0.1f);
        field.Run.StepFor(0.5f);
        clot.Get<OBThrowByZombie>()!.Behit(clot.Position, 1, false);
        first.Despawn(force: true);

        ZombieVenom second = Send(9f);
        // An unusual damage shows that the clot takes its harm from the second thrower and keeps
        // none of the first one's.
        second.damage = 7;
        Assert.True(field.Run.StepUntil(() => second.ThrownObjects.Count > 0, 8f), Where(second));
        OBThrowByZombie thrown = clot.Get<OBThrowByZombie>()!;
        // It must be the very same object, otherwise the checks below would say nothing about
        // reuse.
        Assert.Equal([clot], second.ThrownObjects);
        Assert.Equal((second, true, false), (thrown.zombie, thrown.isActive, thrown.reach));
        Vector3 from = clot.Position;
        Assert.InRange(Vector3.Distance(second.mouth!.Position, from), 0f, 0.1f);
        int health = marksman.Player.curHP;
        float begun = Clock.Time;
        Assert.True(field.Run.StepUntil(() => thrown.reach, 5f));
        // A flight of 8.8 m has to take 1.6 s, give or take 0.1. A clot still slowed to a tenth
        // would need 16 s, and the wait of 5 s above would run out first.
        Assert.Equal(Vector3.Distance(from, clot.Position) / Speed, Clock.Time - begun, 0.1f);
        Assert.Equal(health - 7, marksman.Player.curHP);
    }

    [Fact]
    public void Without_an_arm_he_comes_and_strikes()
    {
        ZombieVenom bilge = Send(9f);
        // The hit takes exactly the health that the arm has left. The lost part is then flagged
        // and announced explicitly, so the test does not depend on the hit tearing the arm off.
        Marksman.Hit(bilge, ZombiePart.LeftArmBelow, bilge.curLArmHP);
        bilge.misspart |= ZombiePart.LeftArmBelow;
        bilge.CallOnMissPartChange();
        Assert.True(field.Run.StepUntil(() => bilge.stateManager!.currentState == ZombieState.Attack, 15f), Where(bilge));
        // Within 1.6 m he is at arm's length, far inside the distance from which he would spit.
        Assert.True(bilge.Object.Position.Length() < 1.6f, Where(bilge));
        Assert.Empty(bilge.ThrownObjects);
    }

    /// <summary>The man he spat at is gone, with one clot in the air and one in his throat.</summary>
    [Fact]
    public void Nobody_left_to_spit_at()
    {
        ZombieVenom bilge = Send(9f);
        Assert.True(field.Run.StepUntil(() => bilge.ThrownObjects.Count > 0, 8f), Where(bilge));
        // The first wait returns at once if he is still in the throw that released the clot.
        // Waiting for Idle after it makes sure that the next Throw is a new one, whose clot is not
        // out yet.
        Assert.True(
            field.Run.StepUntil(() => bilge.stateManager!.currentState == ZombieState.Throw, 8f)
                && field.Run.StepUntil(() => bilge.stateManager!.currentState == ZombieState.Idle, 4f)
        );
        Assert.True(field.Run.StepUntil(() => bilge.stateManager!.currentState == ZombieState.Throw, 8f), Where(bilge));
        marksman.Player.Object.DestroyNow();
        field.Run.StepFor(6f);
        Assert.Empty(bilge.ThrownObjects);
        Assert.Contains(TestLog.Warnings, text => text.Contains("nobody is left to spit at"));
        // Having lost his target must not leave him stuck: he can still be killed and cleared away
        // within a second.
        Marksman.Hit(bilge, ZombiePart.Head, 5000);
        field.Run.StepFor(1f);
        Assert.True(bilge.isDespawned, Where(bilge));
    }

    /// <summary>Ordinary people fall, a constable bears half of it, the Foreman none; who stands further away feels nothing.</summary>
    [Fact]
    public void His_end_takes_others_along()
    {
        // He dies about 13 m from the player. The drifter and the constable start 1.4 m from him,
        // the boss 2 m, and the far one more than 12 m.
        ZombieVenom bilge = Send(13f);
        ZombieBase drifter = field.Send(new Vector3(1f, 0f, 14f)),
            far = field.Send(new Vector3(12f, 0f, 16f));
        ZombieBase constable = field.Send(new Vector3(-1f, 0f, 14f), id: 1170, model: ZombieModel.Policeman);
        ZombieBase boss = Spawn(ZombieModel.Chief, 1230, new Vector3(0f, 0f, 15f));
        field.Run.StepFor(0.5f);
        bilge.ReduceHPBySkill(AnimSkill.Lightning, 5000);
        Assert.True(field.Run.StepUntil(() => bilge.isDespawned, 1f), Where(bilge));
        Assert.True(drifter.isDeadAlready);
        // The constable loses half rounded down: of 101 health he loses 50 and keeps 51.
        Assert.Equal(
            (constable.totalHP - constable.totalHP / 2, far.totalHP, boss.totalHP),
            (constable.curTotalHP, far.curTotalHP, boss.curTotalHP)
        );
        Assert.Equal(1000, marksman.Player.curHP);
    }

    /// <summary>Most of them are shot far away from her.</summary>
    [Theory]
    [InlineData(2f, true)]
    [InlineData(8f, false)]
    public void His_end_hurts_who_is_protected_only_from_near(float away, bool isHurt)
    {
        // She stands level with him at z = 13, so away is the distance between the two when he
        // starts: 2 m is near enough to be hurt, 8 m is not.
        Victim her = new SceneObject("Her") { LocalPosition = new Vector3(away, 0f, 13f) }.Add<Victim>();
        her.SetUp("Her", 1f, 1000);
        Gameplay.instance.victims = her;
        ZombieVenom bilge = Send(13f);
        bilge.ReduceHPBySkill(AnimSkill.Lightning, 5000);
        Assert.True(field.Run.StepUntil(() => bilge.isDespawned, 1f), Where(bilge));
        Assert.Equal(isHurt ? 1000 - bilge.damage : 1000, her.CurHP);
    }

    private ZombieVenom Send(float distance) => (ZombieVenom)Spawn(ZombieModel.Venom, Bilge, new Vector3(0f, 0f, distance));

    private ZombieBase Spawn(ZombieModel model, int id, Vector3 from)
    {
        ZombieBase zombie = field
            .Game.zombilePool.SpawnZombieType(model, id, new Vector3(1000f), needInit: true, biasHealth: 1f)!
            .Get<ZombieBase>()!;
        zombie.SetOriginalSpeed(zombie.zombieConfig.moveSpeed);
        zombie.SetAction("0");
        zombie.StartAction(AppearanceType.Normal, from, Angles.From(Angles.LookRotation(-from)).Y);
        // StartAction only begins his entry. Without this wait a test could strike him before he
        // is running.
        Assert.True(field.Run.StepUntil(() => zombie.IsRunning, 2f));
        return zombie;
    }

    private static string Where(ZombieBase zombie) =>
        $"{zombie.livingState} {zombie.stateManager?.currentState} at {zombie.Object.Position}, locks {(AnimLock)(zombie.stateManager?.curLock ?? 0)}";
}
