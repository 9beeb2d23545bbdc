/*
 * Makes zombies of many kinds come up to the player and checks that shots aimed at them cost them
 * health. Meet brings one zombie by a given way, its damage is set to zero, and its health is
 * refilled around the shots so that it outlives them. AssertIsHit then tries each type of gun on
 * head and chest, and the leap test shoots once in every frame of an attack.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Tests.Battle;

/// <summary>Whoever stands before the player and strikes can be hit, whoever he is, however he came, and with every gun.</summary>
public sealed class ArmsLengthTests : OneKindBattle
{
    /// <summary>
    /// Far more health than the shots can use up, so a hit shows as a loss and not as a death.
    /// </summary>
    private const int Plenty = 10_000_000,
        Shots = 4;

    private const int Drifter = 1010,
        ShieldCarrier = 1172;

    /// <summary>Rows of the zombie table, each by the nearest way.</summary>
    public static TheoryData<int, int> Biters
    {
        // Sixteen kinds come by area 0 only, and the drifter and the shield carrier by each of
        // areas 0 to 7, which makes 32 cases.
        get
        {
            var all = new TheoryData<int, int>();
            foreach (
                int id in (int[])[1011, 1014, 1015, 1016, 1140, 1141, 1144, 1145, 1170, 1171, 1173, 1130, 1135, 1060, 1150, 1260]
            )
            {
                all.Add(id, 0);
            }

            for (int area = 0; area < 8; area++)
            {
                all.Add(Drifter, area);
                all.Add(ShieldCarrier, area);
            }

            return all;
        }
    }

    [Theory]
    [MemberData(nameof(Biters))]
    public void Head_and_chest_are_hit(int id, int area)
    {
        ZombieBase zombie = Meet<ZombieBase>(id, area);
        AssertIsHit(zombie);
    }

    [Fact]
    public void A_crawler_is_hit()
    {
        ZombieBase zombie = Meet<ZombieBase>(Drifter);
        Run.Current.StepFor(2f);
        // Total health is raised before the leg is shot, so that losing the leg leaves the zombie
        // alive to crawl.
        zombie.curTotalHP = Plenty;
        Marksman.Hit(zombie, ZombiePart.LeftLegBelow, 1000);
        Until(() => zombie.stateManager is ZombieCrawlStateManager);
        AssertIsHit(zombie);
    }

    /// <summary>In its leap it is far from where it stands.</summary>
    [Theory]
    [InlineData(1130)]
    [InlineData(1135)]
    public void Who_leaps_is_hit_in_the_air(int id)
    {
        ZombieBase zombie = Meet<ZombieBase>(id);
        zombie.damage = 0;
        Heal(zombie);
        Arm(gunOfEachType[0]);
        Until(() => zombie.stateManager?.currentState == ZombieState.Attack, 90f);
        // 120 frames of a sixtieth are two seconds. The head is read anew after each step, since
        // an aim from the frame before would trail behind the leap.
        for (int frame = 0; frame < 120; frame++)
        {
            Run.Current.Step(1f / 60f);
            Vector3 head = zombie.headCollider!.colliderNodes[0].GetWorldCenter();
            AimAt(head);
            System.player!.gun.curRadius = 0f;
            // Refilling before each shot makes Plenty the mark for that frame alone, so an earlier
            // hit cannot cover a later miss. No step follows the shot, so the hit has to count at
            // once.
            Heal(zombie);
            MainUIEvent.Instance!.FireDoneEvent();
            Assert.True(
                Health(zombie) < Plenty,
                $"Its head is {Vector3.Distance(head, zombie.Object.Position):0.0} m from where it stands."
            );
        }
    }

    private static void AssertIsHit(ZombieBase zombie)
    {
        zombie.damage = 0;
        Heal(zombie);
        // Being within two metres is enough, for a zombie may stand close without being in its
        // attack state at the moment of the check.
        Until(() => zombie.stateManager?.currentState == ZombieState.Attack || Distance(zombie) < 2f, 90f);
        List<string> misses = [];
        foreach (int gun in gunOfEachType)
        {
            Arm(gun);
            // An instant kill would leave no living target for the shots and guns that follow.
            System.player!.gun.gunConfig!.instantKillOnHeadRate = System.player.gun.gunConfig.instantKillOnBodyRate = 0f;
            foreach (ZombiePartDetectOnHit part in (ZombiePartDetectOnHit[])[zombie.headPart!, zombie.bodyPart!])
            {
                int hits = 0;
                for (int shot = 0; shot < Shots; shot++)
                {
                    Run.Current.StepFor(0.3f);
                    AimAt(part.fastCollider!.colliderNodes[0].GetWorldCenter());
                    // Health is read just before each shot because Heal does not restore shield or
                    // hat, so the sum can start lower each time.
                    int before = Health(zombie);
                    MainUIEvent.Instance!.FireDoneEvent();
                    Run.Current.StepFor(0.3f);
                    hits += Health(zombie) < before ? 1 : 0;
                    Heal(zombie);
                }

                // Three of four are enough; two or fewer are noted as a miss.
                if (hits < Shots - 1) // A hound's leap may carry its head out of the line.
                {
                    misses.Add($"gun {gun} at the {part.part}: {hits} of {Shots}");
                }
            }
        }

        // Misses are gathered over all guns and parts first, so one failure lists every
        // combination that fell short.
        Assert.True(misses.Count == 0, $"At {Distance(zombie):0.00} m, {string.Join(", ", misses)}");
    }

    private static void Heal(ZombieBase zombie)
    {
        zombie.totalHP = zombie.curTotalHP = zombie.curHeadHP = zombie.curBodyHP = zombie.curLArmHP = zombie.curRArmHP = Plenty;
        zombie.curRLegHP = Plenty;
    }

    /// <summary>
    /// A shot that a shield or hat stops takes its toll there, and adding both makes it count as a
    /// hit. A missing piece counts as zero.
    /// </summary>
    private static int Health(ZombieBase zombie) =>
        zombie.curTotalHP + (zombie.zombieEquipment?.ShieldEquip?.curHP ?? 0) + (zombie.zombieEquipment?.HatEquip?.curHP ?? 0);

    private static float Distance(ZombieBase zombie) =>
        Vector3.Distance(zombie.Object.Position with { Y = 0 }, System.player!.Object.Position with { Y = 0 });
}
