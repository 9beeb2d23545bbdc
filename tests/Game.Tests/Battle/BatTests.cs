/*
 * Follows one bat from its flight along a route to its bites, its retreats and its death. Meet
 * puts it into a battle, and the tests wait on its state or route factor, where 1 is the end of
 * the route, before they disturb it. Harm to the player is read from Lost, distances from the
 * player's position.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

public sealed class BatTests : OneKindBattle
{
    private const int Bat = 1150;

    private static Vector3 Eyes => System.player!.Object.Position;

    [Fact]
    public void It_flies_its_route_and_bites_from_the_end_again_and_again()
    {
        ZombieDesmodus bat = Meet<ZombieDesmodus>(Bat);
        float start = Clock.Time;
        Until(() => bat.routeFactor >= 1f);
        // Flight time must be route length over original speed, to a fifth of a second.
        Assert.Equal(bat.route!.GetLength() / bat.originalSpeed, Clock.Time - start, 0.2f);

        Vector3 end = bat.Object.Position;
        // Exactly three bites' worth must be lost at some moment, and the bat may not have moved
        // from the route's end meanwhile.
        Until(() => Lost == 3 * bat.damage, 8f);
        Assert.Equal(end, bat.Object.Position);

        // It lets go of a player who has moved, in the middle of a bite.
        Until(() => bat.stateManager!.currentState == ZombieState.Attack);
        bat.FllowPlayer();
        Assert.Equal((false, false), (bat.targetReached, bat.stateManager!.IsLock()));
    }

    /// <summary>
    /// Put at 2, it flies out to 5 without waiting. Put at 4, it goes no further out but waits 3
    /// seconds. Both end at 3.
    /// </summary>
    [Theory]
    [InlineData(2f, 5f, 0f)]
    [InlineData(4f, 4f, 3f)]
    public void Too_near_it_backs_away_and_too_far_it_waits_before_it_comes_again(float distance, float furthest, float wait)
    {
        ZombieDesmodus bat = Meet<ZombieDesmodus>(Bat);
        Until(() => bat.stateManager!.currentState == ZombieState.Attack);
        // It is moved along its own line from the player, so only the distance changes and not the
        // direction.
        bat.Object.Position = Eyes + Vector3.Normalize(bat.Object.Position - Eyes) * distance;
        Until(() => !bat.targetReached, 1f);
        Assert.Equal(wait, bat.idleDelayCounter);

        float height = bat.Object.Position.Y,
            away = 0f;
        // The first half is true at every check and is there to record the greatest distance;
        // targetReached alone ends the wait.
        Until(() => (away = MathF.Max(away, Vector3.Distance(bat.Object.Position, Eyes))) > 0f && bat.targetReached);
        Assert.Equal(furthest, away, 0.1f);
        Assert.Equal(3f, Vector3.Distance(bat.Object.Position, Eyes), 0.1f);
        Assert.Equal(height, bat.Object.Position.Y);
    }

    [Fact]
    public void A_bite_that_slow_motion_refused_comes_afterwards()
    {
        ZombieDesmodus bat = Meet<ZombieDesmodus>(Bat);
        bat.SetSlowMotion(0.5f);
        Until(() => bat.routeFactor >= 1f);
        // It has arrived, yet three seconds of slow motion pass without a bite; after the resume
        // one must land within two.
        Run.Current.StepFor(3f);
        Assert.Equal(0, Lost);
        bat.ResumeSlowMotion();
        Until(() => Lost > 0, 2f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void However_it_dies_it_falls_to_the_ground(bool isShot)
    {
        ZombieDesmodus bat = Meet<ZombieDesmodus>(Bat, company: 1010);
        // Beyond 0.7 of the route it is still flying, so it has a height to fall from.
        Until(() => bat.routeFactor > 0.7f);
        if (isShot)
        {
            Marksman.Hit(bat, ZombiePart.Head, bat.totalHP);
        }
        else
        {
            bat.ReduceHPBySkill(AnimSkill.Fire, bat.totalHP);
        }

        Run.Current.StepFor(2.5f);
        Assert.InRange(bat.bodyPart!.Object.Position.Y, -0.1f, 0.6f);
    }
}
