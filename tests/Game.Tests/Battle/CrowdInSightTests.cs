/*
 * Lets a player who does nothing be surrounded, then shoots only those he can aim at, and demands
 * that the battle still be decided within the limit. On the way, every step is checked for
 * attackers he cannot face, for zombies that walk without getting on, and for waiting ones that
 * turn their backs. The two dictionaries carry the beginnings of such spells from step to step, so
 * both checks must run after each one.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

/// <summary>Whoever waits too long is surrounded, yet not by anybody whom he cannot face: he could never end the battle.</summary>
public sealed class CrowdInSightTests : CampaignBattle
{
    /// <summary>In seconds of a wave, of the whole battle, and in metres.</summary>
    private const float UntilAllHaveCome = 40f,
        Limit = 600f,
        Near = 30f;

    /// <summary>Seconds in which somebody who walks gets so many metres further.</summary>
    private const float Patience = 5f,
        Stride = 0.1f;

    /// <summary>Metres from the player.</summary>
    private const float Crowd = 4f;

    /// <summary>
    /// Where and when each walker last completed a stride.
    /// </summary>
    private readonly Dictionary<ZombieBase, (Vector3 At, float Since)> walking = [];
    /// <summary>
    /// Since when each waiting zombie near the player has looked away.
    /// </summary>
    private readonly Dictionary<ZombieBase, float> turnedAway = [];

    [Theory]
    [InlineData(1104)]
    [InlineData(1105)]
    [InlineData(1107)]
    [InlineData(1116)] // Hounds.
    [InlineData(1119)]
    [InlineData(1130)]
    [InlineData(2203)] // Rafters.
    [InlineData(5203)]
    [InlineData(6201)]
    [InlineData(6108)] // Barriers.
    [InlineData(6103)] // Choristers.
    [InlineData(6304)] // A view of more than half a circle.
    public void Who_is_surrounded_can_still_win(int mission)
    {
        using var server = new TestServer();
        server.Connect(Run.Current);
        Enter(mission, plays: false);
        PlayerController player = System.player!;
        (int wave, float since, int bites) = (-1, 0f, 0);
        while (Clock.Time < Limit && !Gameplay.instance.IsDecided)
        {
            // He must outlive every bite, or his death would decide the battle.
            player.curHP = player.maxHP;
            Run.Current.Step();
            if (
                Gameplay.instance.CountPlayerBehit != bites
                && player.lastzombieattack is { IsRunning: true, isDeadAlready: false } attacker
            )
            {
                // Checked only in a step in which the count of bites has changed, and against the
                // last attacker if he still lives.
                Assert.True(player.CanFace(attacker), $"{Describe(attacker)} strikes at {Clock.Time}");
            }

            bites = Gameplay.instance.CountPlayerBehit;
            AssertNobodyWalksOnTheSpot();
            AssertNobodyTurnsHisBack(player);
            // Compares with the wave of the step before, so it must precede the next line. A new
            // wave starts the 40 seconds afresh.
            since = wave == Gameplay.instance.currWaveBattle ? since : Clock.Time;
            wave = Gameplay.instance.currWaveBattle;
            if (
                Clock.Time - since > UntilAllHaveCome
                && Clock.Frame % 30 == 0
                && Coming(player).FirstOrDefault(player.CanAimAt) is { } seen
            )
            {
                // One kill at most every 30 frames. Whoever cannot be aimed at is spared, and so
                // keeps the battle from ending if he stays there.
                Marksman.Hit(seen, ZombiePart.BodyUpper, 1_000_000);
            }
        }

        // On failure the message names those still near, with their places relative to the player.
        Assert.True(Gameplay.instance.IsDecided, string.Join(", ", Coming(player).Select(Describe)));
    }

    private void AssertNobodyWalksOnTheSpot()
    {
        foreach (ZombieBase zombie in System.zombilePool.zombiesSpawned)
        {
            // A singer tells its state itself, the others through their stateManager. Without
            // either the state is null, which counts as not walking.
            ZombieState? state = (zombie as ZombieSinger)?.State ?? zombie.stateManager?.currentState;
            if (state is not (ZombieState.Move or ZombieState.Run) || zombie.isDeadAlready)
            {
                walking.Remove(zombie);
            }
            else if (!walking.TryGetValue(zombie, out var last) || Vector3.Distance(last.At, zombie.Object.Position) > Stride)
            {
                // The mark moves only after more than 0.1 m, so slow progress adds up: at 3 cm/s
                // it moves after some 3.4 s, while at 1 cm/s only 5 cm are covered when patience
                // ends.
                walking[zombie] = (zombie.Object.Position, Clock.Time);
            }
            else
            {
                Assert.True(Clock.Time - last.Since < Patience, $"{Describe(zombie)} walks on the spot at {Clock.Time}");
            }
        }
    }

    /// <summary>Whoever waits behind others watches the player.</summary>
    private void AssertNobodyTurnsHisBack(PlayerController player)
    {
        foreach (ZombieWalk zombie in System.zombilePool.zombiesSpawned.OfType<ZombieWalk>())
        {
            // Height is dropped, so that one on higher or lower ground is judged by direction
            // alone.
            Vector3 way = (player.Object.Position - zombie.Object.Position) with { Y = 0f };
            if (
                zombie is not { IsRunning: true, stateManager.currentState: ZombieState.Idle }
                || way.Length() > Crowd
                || Vector3.Dot(way, zombie.Object.Forward) > 0f
            )
            {
                // Whoever is not idle, is farther than 4 m, or has the player within 90 degrees of
                // his front starts anew.
                turnedAway.Remove(zombie);
            }
            else if (!turnedAway.TryAdd(zombie, Clock.Time))
            {
                // TryAdd notes the time at the first step and fails at later ones, so this runs
                // from the second on and allows one second for turning round.
                Assert.True(Clock.Time - turnedAway[zombie] < 1f, $"{Describe(zombie)} turns his back at {Clock.Time}");
            }
        }
    }

    private static string Describe(ZombieBase zombie) =>
        $"{zombie.Kind.Name} {zombie.Object.Position - System.player!.Object.Position}";

    /// <summary>
    /// Searches all zombies, not just the pool's spawned ones, and measures with height included.
    /// </summary>
    private static IEnumerable<ZombieBase> Coming(PlayerController player) =>
        Find.All<ZombieBase>()
            .Where(zombie => !zombie.isDead() && (zombie.Object.Position - player.Object.Position).Length() < Near);
}
