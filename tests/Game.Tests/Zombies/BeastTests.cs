/*
 * Sends dogs, drowned and a scientist against a player with 1000 health who stands at the origin,
 * and checks how they attack, how they end and how their ends are counted. xUnit builds a new
 * instance for each case, so the arena and the marksman from the constructor are fresh, and
 * Dispose tears the arena down. Send takes a zombie from the pool and starts it facing the origin;
 * StepUntil and StepFor then move time on. Kills and deaths are read from static counters, so the
 * exact numbers expected hold only if these start at zero with the arena.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Hounds that run and bite, and the drowned that burst: what is special about them.</summary>
public sealed class BeastTests : IDisposable
{
    /// <summary>
    /// Hound and Giant share ZombieModel.Dog, so only the id tells the pool which of the two is
    /// wanted.
    /// </summary>
    private const int Hound = 1130,
        Giant = 1135,
        Drowned = 1180,
        Apothecary = 1220;

    private readonly ZombieArena field = new();
    private readonly Marksman marksman;

    public BeastTests() => marksman = Arm(field);

    public void Dispose() => field.Dispose();

    [Theory]
    [InlineData(Hound, 3f)]
    [InlineData(Giant, 3.33f)]
    public void A_hound_springs_from_further_away_the_larger_it_is(int id, float reach)
    {
        var hound = (ZombieDog)Send(id, ZombieModel.Dog, new Vector3(0f, 0f, 18f));
        float begun = Clock.Time;
        Assert.True(field.Run.StepUntil(() => hound.stateManager?.currentState == ZombieState.Attack, 8f), Where(hound));
        // The distance from the origin is the distance to the player. A Hound must spring between
        // 2.65 and 3 m, a Giant between 2.98 and 3.33 m, so the two ranges hardly overlap and a
        // shared reach would fail one case.
        Assert.InRange(hound.Object.Position.Length(), reach - 0.35f, reach);
        Assert.True(Clock.Time - begun < 5f, $"{Clock.Time - begun} s for fifteen metres");

        // It bites again and again, and each bite is felt.
        int health = marksman.Player.curHP;
        // With a damage of 20, four seconds must cost between 40 and 80 health, which is two to
        // four full bites.
        field.Run.StepFor(4f);
        Assert.InRange(health - marksman.Player.curHP, 2 * hound.damage, 4 * hound.damage);
    }

    /// <summary>A wall all round it: it is logged, given up and counted, and its wave can end.</summary>
    [Theory]
    [InlineData(Hound, ZombieModel.Dog)]
    [InlineData(Apothecary, ZombieModel.Scientist)]
    public void Who_finds_no_path_does_not_hold_up_the_battle(int id, ZombieModel model)
    {
        // The arena from the constructor goes first, so that the walled one is alone while static
        // state is read. xUnit still calls Dispose afterwards, so the arena has to bear being
        // disposed of twice.
        field.Dispose();
        // Each wall is a centre and a size, and together they close a room round (0, 0, 16). The
        // side walls reach from z = 13.8 to 18.2 and so overlap the front and back walls, which
        // leaves no gap at the corners.
        using var walled = new ZombieArena(
            (new(0f, 1f, 14f), new(8f, 2f, 0.4f)),
            (new(0f, 1f, 18f), new(8f, 2f, 0.4f)),
            (new(-4f, 1f, 16f), new(0.4f, 2f, 4.4f)),
            (new(4f, 1f, 16f), new(0.4f, 2f, 4.4f))
        );
        Arm(walled);
        ZombieBase lost = Send(walled, id, model, new Vector3(0f, 0f, 16f)),
            other = Send(walled, Hound, ZombieModel.Dog, new Vector3(0f, 0f, -14f));
        Assert.True(walled.Run.StepUntil(() => other.stateManager?.currentState == ZombieState.Attack, 8f));
        walled.Run.StepFor(20f);
        Assert.False(lost.isDeadAlready); // The other one may only be in its way.
        // Once the other is shot, nobody else can be taken for what blocks the way, so the lost
        // one has to be given up.
        Marksman.Hit(other, ZombiePart.Head, 5000);
        Assert.True(walled.Run.StepUntil(() => lost.isDespawned, 30f), Where(lost));
        // Both have left the battle, but one kill is counted: the zombie that was given up lets
        // the wave end without being credited to the player.
        Assert.Equal(2, Gameplay.instance.currentZombieDestroyed);
        Assert.Equal(1, ControlResult.zombieKilled);
        Assert.Contains(TestLog.Warnings, text => text.Contains("finds no way"));
    }

    [Fact]
    public void One_of_the_drowned_bursts_at_the_player_and_nobody_is_paid()
    {
        ZombieBase body = Send(Drowned, ZombieModel.Boomer, new Vector3(0f, 0f, 9f));
        int health = marksman.Player.curHP;
        Assert.True(field.Run.StepUntil(() => body.isDeadAlready, 10f), Where(body));
        // Dying and bursting are two moments. No harm is done yet when isDeadAlready turns true,
        // and all of it by the time isDespawned does.
        Assert.Equal(health, marksman.Player.curHP);
        Assert.True(field.Run.StepUntil(() => body.isDespawned, 2f), Where(body));
        Assert.Equal(health - body.damage, marksman.Player.curHP);
        Assert.Equal(
            (1, 1, 0),
            (Gameplay.instance.currentZombieDestroyed, BattleTally.Current.Deaths, ControlResult.zombieKilled)
        );
    }

    /// <summary>
    /// The two cases bracket the reach of the burst: shot just inside 3 m it costs the full damage,
    /// just inside 4.5 m nothing.
    /// </summary>
    [Theory]
    [InlineData(3.0f, true)]
    [InlineData(4.5f, false)]
    public void Shot_dead_it_hurts_only_who_is_near(float distance, bool hurts)
    {
        ZombieBase body = Send(Drowned, ZombieModel.Boomer, new Vector3(0f, 0f, 9f));
        Assert.True(field.Run.StepUntil(() => body.Object.Position.Length() < distance, 8f), Where(body));
        int health = marksman.Player.curHP;
        Marksman.Hit(body, ZombiePart.Head, 5000);
        Assert.True(field.Run.StepUntil(() => body.isDespawned, 3f), Where(body));
        // Harm that came late would otherwise be missed in the case that expects none.
        field.Run.StepFor(2f);
        Assert.Equal(hurts ? health - body.damage : health, marksman.Player.curHP);
        Assert.Equal((1, 1), (Gameplay.instance.currentZombieDestroyed, ControlResult.zombieKilled));
    }

    [Fact]
    public void It_stays_in_sight_until_it_bursts_and_hurts_no_other_zombie()
    {
        ZombieBase body = Send(Drowned, ZombieModel.Boomer, new Vector3(0f, 0f, 15f));
        ZombieBase[] near = [Send(Drowned, ZombieModel.Boomer, new Vector3(1f, 0f, 17f)), field.Send(new Vector3(-1f, 0f, 16f))];
        field.Run.StepFor(0.4f);
        Marksman.Hit(body, ZombiePart.BodyUpper, 5000);
        // The wait ends at whichever comes first, the burst or the first trace of fading; the next
        // assertion tells which it was.
        Assert.True(field.Run.StepUntil(() => body.isDespawned || body.Object.Get<ZombieDissolve>() is { Gone: > 0f }, 4f));
        Assert.True(body.isDespawned, "it sinks or fades");
        Assert.All(near, other => Assert.Equal(other.totalHP, other.curTotalHP));
    }

    /// <summary>
    /// Harm is measured as health lost, so the player gets enough that a few bites do not bring him
    /// to zero.
    /// </summary>
    private static Marksman Arm(ZombieArena field)
    {
        var marksman = new Marksman(field);
        marksman.Player.maxHP = marksman.Player.curHP = 1000;
        field.Game.curSceneID = SceneID.City_Corner;
        return marksman;
    }

    private ZombieBase Send(int id, ZombieModel model, Vector3 from) => Send(field, id, model, from);

    private static ZombieBase Send(ZombieArena field, int id, ZombieModel model, Vector3 from)
    {
        // It is spawned far off and brought to its place by StartAction, after the speed has been
        // set from its config. The yaw comes from the direction to the origin, so from must not be
        // zero.
        ZombieBase zombie = field
            .Game.zombilePool.SpawnZombieType(model, id, new Vector3(1000f), needInit: true, biasHealth: 1f)!
            .Get<ZombieBase>()!;
        zombie.SetOriginalSpeed(zombie.zombieConfig.moveSpeed);
        zombie.StartAction(AppearanceType.Normal, from, Angles.From(Angles.LookRotation(-from)).Y);
        return zombie;
    }

    /// <summary>
    /// Arguments are evaluated in order, so the text shows where the zombie was when StepUntil gave
    /// up, not when it began.
    /// </summary>
    private static string Where(ZombieBase zombie) =>
        $"{zombie.livingState} {zombie.stateManager?.currentState} at {zombie.Object.Position}, locks {(AnimLock)(zombie.stateManager?.curLock ?? 0)}";
}
