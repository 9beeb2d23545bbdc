using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

/// <summary>
/// Arrows point only to zombies outside the view. Who turns to where one pointed must soon see somebody there, or he searches
/// for the last one of a wave.
/// </summary>
public sealed class HiddenZombieTests : CampaignBattle
{
    private const float Tick = 0.2f,
        KillsEvery = 10f;

    /// <summary>Seconds in which somebody short and slow has passed the widest thing in his way, and somebody before it.</summary>
    private const float LongestCover = 6f;

    /// <summary>A mission for each post of the first district.</summary>
    [Theory]
    [InlineData(1101)]
    [InlineData(1104)]
    [InlineData(1109)]
    [InlineData(1114)]
    [InlineData(1110)]
    [InlineData(1111)]
    [InlineData(1113)]
    [InlineData(1107)]
    public void Scenery_hides_nobody_for_long(int mission)
    {
        var hidden = new Dictionary<ZombieBase, (double Until, float Seconds)>();
        (float Seconds, string What) worst = default;
        Watch(mission, (zombie, eye) =>
        {
            // The pool gives the same object to the next one.
            (double until, float seconds) = hidden.GetValueOrDefault(zombie);
            bool isSameLife = Clock.Time < until + 1.5f * Tick;
            seconds = IsSeen(zombie, eye) ? 0f : Tick + (isSameLife ? seconds : 0f);
            hidden[zombie] = (Clock.Time, seconds);
            if (seconds > worst.Seconds)
            {
                worst = (seconds, $"{zombie.GetType().Name} at {zombie.Object.Position:0.0}");
            }
        });
        Assert.True(worst.Seconds < LongestCover, $"{worst.What} is out of sight for {worst.Seconds:0.0} s.");
    }

    /// <summary>Also one who has lost a leg.</summary>
    [Fact]
    public void Sandbags_do_not_hide_who_attacks_the_person_before_them()
    {
        int attacks = 0;
        var faults = new HashSet<string>();
        Watch(1112, (zombie, eye) =>
        {
            if (zombie is ZombieWalk && !zombie.isCrawl())
            {
                zombie.curLLegHP = 0;
                zombie.stateManager!.BeHit(ZombiePart.LeftLegBelow, AnimSkill.None, true);
            }

            if (zombie is { curBehavior: ZombieBehavior.Attack, stateManager.currentState: ZombieState.Attack })
            {
                attacks++;
                SceneObject sandbags = Find.Named(Victim.Cover)!;
                Vector3 from = sandbags.ToLocal(eye),
                    to = sandbags.ToLocal(zombie.headCollider!.Object.Position);
                Bounds bounds = sandbags.Get<MeshRenderer>()!.Mesh!.Bounds;
                if (Enumerable.Range(0, 200).Any(i => bounds.Contains(Vector3.Lerp(from, to, i / 200f))))
                {
                    faults.Add($"{zombie.Object.Position:0.0}");
                }
            }
        });
        Assert.True(attacks > 0, "Nobody came to her.");
        Assert.Empty(faults);
    }

    /// <summary>Nobody is hurt, and now and then the nearest zombie falls, so that all waves come.</summary>
    private static void Watch(int mission, Action<ZombieBase, Vector3> look)
    {
        Enter(mission, plays: false);
        for (float time = 0f, killed = 0f; time < 200f && !Gameplay.instance.IsDecided; time += Tick)
        {
            Run.Current.StepFor(Tick);
            System.player!.curHP = System.player.maxHP;
            Gameplay.instance.victims?.CurHP = Gameplay.instance.victims.TotalHP;
            Vector3 eye = System.player.mainCamera.Object.Position;
            ZombieBase[] living =
            [
                .. System.zombilePool.zombiesSpawned.Where(zombie => zombie.livingState == ZombieLivingState.ZOMBIE_LIVING),
            ];
            Array.ForEach(living, zombie => look(zombie, eye));
            if (time > killed + KillsEvery && living.Length > 0)
            {
                killed = time;
                living
                    .MinBy(zombie => Vector3.Distance(eye, zombie.Object.Position))!
                    .Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
            }
        }
    }

    /// <summary>Its head, or its chest.</summary>
    private static bool IsSeen(ZombieBase zombie, Vector3 eye)
    {
        Vector3 chest = Vector3.Lerp(zombie.Object.Position, zombie.headCollider!.Object.Position, 0.7f);
        float distance = Vector3.Distance(eye, chest);
        return !zombie.isBehindWall(eye) || !Physics.RayCast(eye, chest - eye, out _, distance, GlobalLayersMask.GroundMask);
    }
}
