/*
 * Follows a shot from the search for colliders to the health it takes. The first two tests call
 * VUtil directly: one collects near colliders and picks the hits among them, the other sorts hits
 * by distance. The rest fire through the HUD on a ShootingRange at a real zombie and compare its
 * health before and after. Together they cover how far a bullet goes, whose damage it deals and
 * which part it strikes.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Tests.Battle;

public class ShotTests
{
    /// <summary>
    /// Layers of the boxes below: a bullet passes tanks up to its limit, but is stopped by the
    /// ground layer unless it pierces.
    /// </summary>
    private const int Tank = 10,
        Ground = 14;

    /// <summary>Tanks at 4 and 6 metres, a wall at 8, a tank at 10: what a bullet along them hits.</summary>
    [Theory]
    [InlineData(1, false, 0.06f, "4")]
    [InlineData(2, false, 0.06f, "4 6")]
    [InlineData(9, false, 0.06f, "4 6 8")]
    [InlineData(9, true, 0.06f, "4 6 8 10")]
    [InlineData(9, true, 0.4f, "4 6 8 10")]
    [InlineData(0, true, 0.06f, "")]
    public void A_bullet_penetrates_what_it_may_in_order_of_distance(int limit, bool pierces, float radius, string struck)
    {
        using var range = new ShootingRange(2);
        // Made out of order, 10, 4, 8, 6, so that the nearest cannot come first merely because it
        // was made first.
        foreach ((int place, int layer) in ((int, int)[])[(10, Tank), (4, Tank), (8, Ground), (6, Tank)])
        {
            range.Box(new Vector3(0f, 1f, place), new Vector3(1f, 1f, 0.2f), layer).Name = $"{place}";
        }

        range.Step();
        List<RayHit> near = [];
        List<BulletHit> hits = [];
        Vector3 from = new(0f, 1f, 0f),
            to = new(0f, 1f, 20f);
        // Two stages: this one gathers all that lies near the line, and the next picks from it by
        // distance, limit and piercing.
        VUtil.GetZombieColForGun(from, to, radius, near);
        bool hasHit = VUtil.GetZombiePartColForGun(from, to, near, radius, limit, pierces, hits, null);
        // With a limit of 2 the bullet ends in the tank at 6. With 9 it gets as far as the wall at
        // 8, which is itself a hit, and only a piercing one reaches the tank at 10.
        Assert.Equal(struck, string.Join(' ', hits.Select(hit => hit.hitObject.Name)));
        // A limit of 0 leaves the list empty, and the answer must then be false although colliders
        // lay near.
        Assert.Equal(struck.Length > 0, hasHit);
    }

    [Fact]
    public void Hits_at_one_distance_stay_in_their_order()
    {
        List<BulletHit> hits = [];
        BulletHit[] told = [new() { distance = 3f }, new() { distance = 1f }, new() { distance = 3f }, new() { distance = 2f }];
        Array.ForEach(told, hit => VUtil.AddBulletHit(hit, hits));
        // The distances 3, 1, 3, 2 become 1, 2, 3, 3, and of the two at 3 the one that was added
        // first stays in front.
        Assert.Equal([told[1], told[3], told[0], told[2]], hits);
    }

    /// <summary>A bonus zombie has some seconds in which nothing hurts it. A flame then glances off, and makes nobody cry out.</summary>
    [Theory]
    [InlineData(0f, true)]
    [InlineData(10f, false)]
    public void Only_who_is_hurt_cries_out(float protectedFor, bool cries)
    {
        using var range = new ShootingRange(GUNID.FlameThrower);
        range.Game.missiontype = MissionType.AR;
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 3f), health: 1000f);
        (zombie.isARBonus, zombie.immortal_Timer) = (true, protectedFor);
        // Aimed at the body from three metres, so the flame reaches the zombie in both cases and
        // only the protection makes the difference.
        range.AimAt(zombie.bodyPart!.fastCollider!.colliderNodes[0].GetWorldCenter());
        range.Hud.OnFireBtnPressEvent(true);
        // Much shorter than the ten seconds of protection, so in that case it lasts through the
        // whole burst.
        range.Pass(1.5f);
        Assert.Equal(cries, zombie.curTotalHP < zombie.totalHP);
        Assert.Equal(cries, SoundManager.instance.Object.Children.Any(sound => sound.Name == "Sound/Zombies/Cry"));
    }

    [Fact]
    public void Another_shooter_deals_his_own_damage_and_leaves_the_player_his()
    {
        using var range = new ShootingRange(2);
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 10f));
        Vector3 chest = zombie.bodyPart!.fastCollider!.colliderNodes[0].GetWorldCenter();
        // Three metres before the chest, with its shot aimed one metre beyond it, so that the line
        // passes through the body.
        var drone = new SceneObject("Drone") { Position = chest - Vector3.UnitZ * 3f };
        int before = zombie.curTotalHP;
        range.Hud.FireDoneEventByOther(drone, chest + Vector3.UnitZ, 3, (int)GunType.Normal);
        // Exactly the 3 that were handed over, and nothing from the gun in the player's hand.
        Assert.Equal(before - 3, zombie.curTotalHP);

        range.Hud.BulletHitZombie(GunType.Normal, zombie.bodyPart, chest, chest, Vector3.Zero, null, 0f, 0, false);
        // The player's own hit after the drone's must take at least half of his gun's damage; had
        // the drone's 3 stayed in force, it would take far less from a stronger gun.
        Assert.True(zombie.curTotalHP <= before - 3 - range.Gun.gunConfig!.damage / 2);
    }

    /// <summary>Aimed at the head of a zombie ten metres away, the first shot takes its health there.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(1)]
    [InlineData(9)]
    public void A_shot_lands_where_it_was_aimed(int gun)
    {
        using var range = new ShootingRange(gun);
        ZombieBase zombie = range.Zombie(new Vector3(0f, 0f, 10f));
        int before = zombie.curTotalHP;
        Vector3 aim = zombie.headCollider!.colliderNodes[0].GetWorldCenter();
        // The view is turned at once and made the destination too, so the shot does not go off
        // during a turn.
        range.Player.Object.LookAt(aim);
        range.Player.destinationRot = range.Player.Object.Rotation;
        List<ZombiePart> parts = [];
        // Notes each part that loses health, since the total alone would not tell a head from a
        // chest.
        zombie.OnHpDecreased += (part, _) => parts.Add(part);
        range.Hud.OnFireBtnPressEvent(true);
        // Only two frames pass, so the hit has to come from the first shot and not from a later
        // one of a held button.
        range.Step();
        range.Step();
        // Other parts may be struck as well, as long as the head is among them.
        Assert.Contains(ZombiePart.Head, parts);
        Assert.True(zombie.curTotalHP < before);
    }

    /// <summary>Answers to bullets.</summary>
    private sealed class Target : Component
    {
        public int Hits { get; private set; }

        public void OnBulletHit(BulletHitEvent e) => Hits++;
    }
}
