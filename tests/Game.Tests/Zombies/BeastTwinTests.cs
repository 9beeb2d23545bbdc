/*
 * Fills an arena with as many zombies of one kind as it has looks and checks that no two wear the
 * same pair of mesh and material. Twelve rounds then return two of them to the pool and draw two
 * new ones, so the pool has to give out again just the looks that came free.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Those who are no people come in numbers, too.</summary>
public sealed class BeastTwinTests
{
    /// <summary>Also when some fall and others take their places.</summary>
    [Theory]
    [InlineData(ZombieModel.Singer, 1260, 5)]
    [InlineData(ZombieModel.Dog, 1130, 6)]
    [InlineData(ZombieModel.Desmodus, 1150, 4)]
    [InlineData(ZombieModel.CrawlCeiling, 1060, 4)]
    [InlineData(ZombieModel.Toad, 1200, 4)]
    [InlineData(ZombieModel.Venom, 1160, 5)]
    [InlineData(ZombieModel.Boomer, 1180, 8)]
    [InlineData(ZombieModel.Scientist, 1220, 4)]
    public void No_look_is_seen_twice_while_others_are_free(ZombieModel model, int id, int looks)
    {
        using var field = new ZombieArena();
        ZombieBase[] crowd = [.. Enumerable.Range(0, looks).Select(_ => Send())];
        for (int i = 0; i < 12; i++)
        {
            Assert.Equal(looks, crowd.Select(LookOf).Distinct().Count());
            // With six looks, round 1 picks numbers 3 and 4, round 2 picks 0 and 1. The two differ
            // because there are at least four looks.
            int[] fallen = [i * 3 % looks, (i * 3 + 1) % looks];
            foreach (int number in fallen)
            {
                field.Game.zombilePool.DeSpawnZombie(crowd[number].Object);
            }

            // Both have gone back before either is replaced, so exactly two looks are free for the
            // two newcomers.
            foreach (int number in fallen)
            {
                crowd[number] = Send();
            }
        }

        ZombieBase Send()
        {
            ZombieBase zombie = field
                .Game.zombilePool.SpawnZombieType(model, id, new Vector3(1000f), needInit: true, biasHealth: 1f)!
                .Get<ZombieBase>()!;
            field.Run.StepFor(0.1f);
            return zombie;
        }

        // The drowned have a skin of their own each, that swells, and share their clothes.
        static (Mesh?, Material?) LookOf(ZombieBase zombie)
        {
            // For a ZombieBoomer the first renderer would differ on everybody and prove nothing,
            // so the second is compared.
            SkinnedRenderer worn = zombie.Object.GetAllBelow<SkinnedRenderer>(hidden: true)[zombie is ZombieBoomer ? 1 : 0];
            return (worn.Mesh, worn.Material);
        }
    }
}
