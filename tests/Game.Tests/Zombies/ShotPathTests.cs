/*
 * Fires rays at walkers and checks which parts a bullet reports, and in which order. The tests get
 * a zombie from the marksman, take the middle of a bone as the aim and start the ray some six
 * metres in front of it. Shoot then asks in two stages: first which zombies are near the line,
 * then which of their parts are hit. Arena and marksman belong to a single test case, and
 * disposing of the arena ends its run.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Kinds;
using static SableFen.Game.Zombies.ZombiePart;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Rays through the real models: what a bullet meets first, and what stops it.</summary>
public sealed class ShotPathTests : IDisposable
{
    private readonly ZombieArena field = new();
    private readonly Marksman marksman;

    public ShotPathTests() => marksman = new Marksman(field);

    public void Dispose() => field.Dispose();

    [Theory]
    [InlineData(1010, "Bip001 Head", false, 1, "Head")]
    [InlineData(1011, "Bip001 Head", false, 1, "Hat")]
    [InlineData(1011, "Bip001 Head", false, 3, "Hat")]
    [InlineData(1011, "Bip001 Head", true, 2, "Hat Head")]
    [InlineData(1010, "Bip001 L Hand", false, 1, "LeftArmBelow")]
    [InlineData(1010, "Bip001 R Calf", false, 1, "RightLegBelow")]
    [InlineData(1010, "Bip001 Spine2", false, 1, "BodyUpper")]
    public void A_ray_hits_these_parts(int id, string bone, bool isPiercing, int limit, string parts)
    {
        // Walker 1011 shows the rule for limits: without piercing, a limit of 3 still gives the
        // hat alone, while a piercing ray with a limit of 2 goes on into the head.
        ZombieWalk zombie = marksman.Walker(id);
        Vector3 aim = Middle(zombie, bone);
        Assert.Equal(parts, string.Join(' ', Shoot(aim + new Vector3(0f, 0f, -6f), aim, isPiercing, limit)));
    }

    /// <summary>A raised shield hides the chest; the shins below it and the brow above it stay open.</summary>
    [Fact]
    public void A_shield_hides_the_chest_only()
    {
        // The carrier is found by its shield in the table, so the test needs a row with shieldId
        // 505 but not a certain zombie id.
        int carrier = field.Game.GetConfigZombie().records.Find(row => row.shieldId == 505)!.zombieId;
        ZombieWalk zombie = marksman.Walker(carrier, ZombieModel.Policeman);
        Vector3 ahead = new(0f, 0f, -6f);
        Assert.Equal([Shield], Shoot(Middle(zombie, "Bip001 Spine1") + ahead, Middle(zombie, "Bip001 Spine1"), false, 3));
        Assert.Equal(
            [Shield, BodyUpper],
            Shoot(Middle(zombie, "Bip001 Spine2") + ahead, Middle(zombie, "Bip001 Spine2"), true, 2)
        );
        Assert.DoesNotContain(Shield, Shoot(Middle(zombie, "Bip001 L Foot") + ahead, Middle(zombie, "Bip001 L Foot"), false, 1));
        // The ray starts 0.8 m above the brow and slopes down to it, which takes it over the upper
        // edge of the shield.
        Vector3 brow = Middle(zombie, "Bip001 Head") + new Vector3(0f, 0.1f, 0f);
        Assert.Equal([Head], Shoot(brow + new Vector3(0f, 0.8f, -6f), brow, false, 1));
    }

    private static Vector3 Middle(ZombieBase zombie, string bone)
    {
        // A bone without a collider leaves an empty node with no transform; its own position then
        // serves as the middle.
        FastColliderNode node = zombie.Object.Get<Armature>()!.ObjectOn(bone).Get<FastCollider>()?.colliderNodes[0]
            ?? new FastColliderNode();
        return node.transform == null ? zombie.Object.Get<Armature>()![bone].Position : node.GetWorldCenter();
    }

    private static ZombiePart[] Shoot(Vector3 from, Vector3 through, bool isPiercing, int limit)
    {
        var near = new List<RayHit>();
        var hits = new List<BulletHit>();
        // The line is 30 m long whatever the aim, so it runs on well behind the target. The two
        // points must differ, or there is no direction to normalise.
        Vector3 end = from + Vector3.Normalize(through - from) * 30f;
        VUtil.GetZombieColForGun(from, end, 0f, near);
        VUtil.GetZombiePartColForGun(from, end, near, 0f, limit, isPiercing, hits, null);
        return [.. hits.Select(hit => hit.hitObject.Get<ZombiePartDetectOnHit>()!.part)];
    }
}
