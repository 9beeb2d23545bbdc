/*
 * Draws long rows of walkers from the casting code and checks how soon a body, an outfit or a
 * carried door comes back. Three tests compare each pick with a window of those just before it,
 * since only zombies that stand together can look like twins. They need a run but no arena. The
 * last test spawns real shield carriers and replaces them one by one, to see that a door given
 * back is used again.
 */
using SableFen.Art.Characters;
using SableFen.Art.Equipment;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Nobody should say "him again" of two who stand there together.</summary>
public sealed class TwinTests
{
    /// <summary>Few bodies are loaded for a battle, and still nobody meets his like: each comes back with another head or in other clothes.</summary>
    [Theory]
    [InlineData(WalkerKind.Homeless)]
    [InlineData(WalkerKind.Policeman)]
    [InlineData(WalkerKind.Machinist)]
    public void Few_bodies_make_a_crowd_without_twins(WalkerKind kind)
    {
        // Nobody may equal any of the fourteen before him, and two in a row may not even share a
        // body.
        const int Standing = 14;
        using var run = new Run();
        foreach (bool hasHat in (bool[])[false, true])
        {
            // Empty for the first battle, which therefore has nothing to be compared with, and
            // emptied again when hats come in.
            string[] before = [];
            for (int battle = 0; battle < 21; battle++)
            {
                WalkerBody[] crowd = [.. Enumerable.Range(0, 60).Select(_ => Walkers.Pick(kind, battle, hasHat))];
                string[] bodies = [.. crowd.Select(one => one.Look.Body).Distinct()];
                // Without hats the whole cast must appear in 60 picks. With hats four bodies are
                // enough, because some looks do not take one.
                Assert.InRange(bodies.Length, hasHat ? 4 : Walkers.CastSize, Walkers.CastSize);
                Assert.All(crowd, one => Assert.True(one.Look.TakesHats || !hasHat, one.Look.Name));
                // Starts where a full window of fourteen lies behind.
                for (int i = Standing; i < crowd.Length; i++)
                {
                    Assert.DoesNotContain(crowd[i], crowd[(i - Standing)..i]);
                    Assert.NotEqual(crowd[i - 1].Look.Body, crowd[i].Look.Body);
                }

                // Only the homeless must bring entirely new bodies from one battle to the next;
                // the other kinds may repeat theirs.
                Assert.True(
                    kind != WalkerKind.Homeless || !bodies.Intersect(before).Any(),
                    $"battle {battle} brings the last one's people"
                );
                before = bodies;
            }
        }
    }

    [Theory]
    [InlineData(WalkerKind.Homeless)]
    [InlineData(WalkerKind.Policeman)]
    [InlineData(WalkerKind.Machinist)]
    public void Those_who_come_together_wear_other_colours(WalkerKind kind)
    {
        using var run = new Run();
        foreach (bool hasHat in (bool[])[false, true])
        {
            // 2000 picks over 40 battles, 50 in each.
            WalkerBody[] crowd = [.. Enumerable.Range(0, 2000).Select(i => Walkers.Pick(kind, battle: i / 50, hasHat))];
            // Counts those among the last few whose tops are nearly the same colour. At the start
            // of the row the window is cut short, so pick 0 has none.
            int CountLike(int i, int before) =>
                crowd[Math.Max(0, i - before)..i].Count(other => other.TopDistance(crowd[i]) < 0.04f);
            // Of 2000 picks, 20 are one percent: 40 picks with enough look-alikes give 2.
            double Percent(int like, int before) =>
                Enumerable.Range(0, crowd.Length).Count(i => CountLike(i, before) >= like) / 20.0;
            Assert.InRange(Percent(like: 1, before: 1), 0, 4);
            Assert.InRange(Percent(like: 2, before: 7), 0, 2);
        }
    }

    [Fact]
    public void Who_comes_again_and_again_changes_his_clothes_each_time()
    {
        using var run = new Run();
        WalkerBody[] guises = [.. Walkers.Everybody(WalkerKind.Homeless).Take(Guise.Count)];
        WalkerBody[] seen = [.. Enumerable.Range(0, 40).Select(_ => Walkers.Dressed(guises))];
        for (int i = 0; i < seen.Length; i++)
        {
            // With n guises, none of the last n - 1 may return. That leaves only a strict round in
            // which all are worn before one comes again.
            Assert.DoesNotContain(seen[i], seen[Math.Max(0, i - guises.Length + 1)..i]);
        }
    }

    /// <summary>Also when one falls and the next takes his place.</summary>
    [Fact]
    public void No_door_is_carried_twice_while_others_are_free()
    {
        using var field = new ZombieArena();
        ZombieRecord carrier = field.Game.GetConfigZombie().records.Find(row => row.shieldId == 401)!;
        // As many carriers as there are doors, so all doors must be in use for the count of
        // different ones to match.
        ZombieWalk[] crowd = [.. HatchCovers.All.Select(_ => Send())];
        for (int i = 0; i < 12; i++)
        {
            Assert.Equal(crowd.Length, crowd.Select(DoorOf).Distinct().Count());
            // The old one has to go first: only then is a door free for the next. Steps of three
            // spread the replacements over the crowd instead of taking neighbours in turn.
            field.Game.zombilePool.DeSpawnZombie(crowd[i * 3 % crowd.Length].Object);
            crowd[i * 3 % crowd.Length] = Send();
        }

        ZombieWalk Send()
        {
            ZombieWalk zombie = field.Spawn(carrier.zombieId, (ZombieModel)carrier.zombieType);
            // Lets the run go on a little, so that the newcomer is set up before his shield is
            // read.
            field.Run.StepFor(0.1f);
            return zombie;
        }

        static Mesh DoorOf(ZombieWalk zombie) => zombie.zombieEquipment!.ShieldObject!.GetBelow<MeshRenderer>()!.Mesh!;
    }
}
