/*
 * Checks what a shot takes from a zombie's health and when it costs a limb or his life. Prepare
 * brings a walker into the wanted state and then gives him small round health values, so the
 * expected numbers can be worked out by hand. Marksman.Hit delivers the damage, and the tests read
 * the health of the part, the total and the number of lost limbs. Further tests cover the head
 * shot counters, death by lost limbs and armour that stands before the health.
 */
using System.Numerics;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using static SableFen.Game.Zombies.ZombiePart;

namespace SableFen.Game.Tests.Zombies;

/// <summary>What one shot takes, by where it hits, what is played, what the zombie is doing and what it is shot with.</summary>
public sealed class HitTests
{
    /// <summary>
    /// The zombie's state at the moment of the hit. While he appears, head, body and limbs stop at
    /// 1, and only an empty total kills him.
    /// </summary>
    public enum Doing
    {
        Walking,
        Appearing,
        Frozen,
    }

    // Every walker here has 100 in all, 40 in the head, 50 in the body and 20 in each limb.
    [Theory]
    [InlineData(Head, 10, MissionType.Normal, Doing.Walking, GunType.Normal, 30, 85, 0, true)]
    [InlineData(Head, 11, MissionType.Normal, Doing.Walking, GunType.Normal, 29, 84, 0, true)]
    [InlineData(Head, 40, MissionType.Normal, Doing.Walking, GunType.Normal, 0, 40, 0, false)]
    [InlineData(Head, 40, MissionType.Normal, Doing.Appearing, GunType.Normal, 1, 40, 0, true)]
    [InlineData(Head, 20, MissionType.RegionMission, Doing.Walking, GunType.Normal, 40, 50, 0, true)]
    [InlineData(Head, 40, MissionType.RegionMission, Doing.Walking, GunType.Normal, 0, 0, 0, false)]
    [InlineData(BodyUpper, 30, MissionType.Normal, Doing.Walking, GunType.Normal, 20, 70, 0, true)]
    [InlineData(BodyBelow, 50, MissionType.Normal, Doing.Walking, GunType.Normal, 0, 50, 0, false)]
    [InlineData(BodyBelow, 50, MissionType.Normal, Doing.Appearing, GunType.Normal, 1, 50, 0, true)]
    [InlineData(LeftLegBelow, 30, MissionType.Normal, Doing.Walking, GunType.Normal, 0, 70, 1, true)]
    [InlineData(LeftLegBelow, 30, MissionType.Normal, Doing.Walking, GunType.Crossbow, 1, 70, 0, true)]
    [InlineData(RightArmUpper, 30, MissionType.RegionMission, Doing.Walking, GunType.ShotGun, 0, 70, 1, true)]
    [InlineData(RightArmUpper, 120, MissionType.Normal, Doing.Appearing, GunType.Normal, 1, 0, 0, false)]
    [InlineData(Shield, 30, MissionType.Normal, Doing.Walking, GunType.Normal, -1, 100, 0, true)]
    [InlineData(Stone, 30, MissionType.Normal, Doing.Walking, GunType.Normal, -1, 100, 0, true)]
    [InlineData(RightLegUpper, 30, MissionType.Normal, Doing.Frozen, GunType.Normal, 0, 70, 1, true)]
    public void Takes_what_it_should(
        ZombiePart part,
        int damage,
        MissionType mission,
        Doing doing,
        GunType weapon,
        int pool,
        int total,
        int lostLimbs,
        bool lives
    )
    {
        // How the rows come about: a head shot takes the plain damage from the head and one and a
        // half times as much from the total, rounded down, so 11 leaves 29 and 84. In a region
        // mission the total loses two and a half times the damage, and the head stays at 40 unless
        // he dies. Body and limbs take the plain damage from both. An empty head or body kills
        // with health left in the total; an empty limb is only lost, and the crossbow leaves it 1.
        // Shield and stone let nothing through.
        using var field = new ZombieArena();
        field.Game.missiontype = mission;
        var marksman = new Marksman(field, weapon);
        ZombieWalk zombie = Prepare(field, marksman, doing);
        Marksman.Hit(zombie, part, damage);
        Assert.Equal(
            (pool, total, lostLimbs, lives),
            (PoolOf(zombie, part), zombie.curTotalHP, zombie.numOfDeadPart, !zombie.isDead())
        );

        // It must not be able to answer before the next frame; then it flinches, or falls.
        Assert.False(zombie.stateManager!.IsLock(AnimLock.BeHitting | AnimLock.BeingDead));
        // The locks come only with the following frames, so they are looked at after a short
        // while.
        field.Run.StepFor(0.05f);
        // A living zombie must flinch only if he was walking and the shot met a part with health
        // of its own. In the other cases None is wanted, and the check below passes whatever the
        // locks are.
        AnimLock wanted =
            !lives ? AnimLock.BeingDead
            : doing == Doing.Walking && pool >= 0 ? AnimLock.BeHitting | AnimLock.ChangingState
            : AnimLock.None;
        Assert.True(
            wanted == AnimLock.None || zombie.stateManager!.IsLock(wanted),
            $"locks are {(AnimLock)zombie.stateManager!.curLock}"
        );
    }

    [Theory]
    [InlineData(RegionMissionType.WorldOps, 1, 12)]
    [InlineData(RegionMissionType.Main, 10, 0)]
    public void A_head_kill_and_its_mod_score_only_in_World_Ops(RegionMissionType type, int counted, int bonus)
    {
        using var field = new ZombieArena();
        field.Game.missiontype = MissionType.RegionMission;
        field.Game.regionManager.curRegion.curMissionType = type;
        // The row is changed in place. Its second base value, 12, is the bonus expected in World
        // Ops, and the zeros keep upgrades from adding to it.
        ModRecord row = ConfigManager.instance.configMod.First(mod => mod.Type == (int)ModType.MoreDNAWhenHeadKill);
        (row.BaseStats, row.UpgradeStat) = ([100f, 12f], [0f, 0f]);
        ModManager.Instance.ReceiveMod(row.Id, 1);
        // Entry 0 is the mod just received only as long as the inventory was empty before.
        ModManager.Instance.EquipMod(ModManager.Instance.modInventoryData[0]);
        // These counters are static and outlive a test, so they are set to zero before the shot.
        ControlResult.headShots = ControlResult.bonusHeadShotsByMod = 0;
        Marksman.Hit(new Marksman(field).Walker(), Head, 5000);
        Assert.Equal((counted, bonus), (ControlResult.headShots, ControlResult.bonusHeadShotsByMod));
    }

    [Fact]
    public void The_third_limb_kills()
    {
        using var field = new ZombieArena();
        var marksman = new Marksman(field);
        ZombieWalk zombie = Prepare(field, marksman, Doing.Walking);
        // Four shots of 20 can't use up 1000, so the death has to come from the lost limbs.
        zombie.curTotalHP = 1000;
        Marksman.Hit(zombie, LeftArmBelow, 20);
        // Upper and lower arm share one pool, so the second shot at the left arm costs no further
        // limb. The right arm is the second, and the leg becomes the third.
        Marksman.Hit(zombie, LeftArmUpper, 20);
        Marksman.Hit(zombie, RightArmBelow, 20);
        Assert.False(zombie.isDead());
        Marksman.Hit(zombie, LeftLegUpper, 20);
        Assert.True(zombie.isDead());
    }

    /// <summary>Weak parts double the damage before the armour sees it; what breaks through goes on.</summary>
    [Fact]
    public void Armour_takes_it_first_and_grows_back()
    {
        using var field = new ZombieArena();
        var marksman = new Marksman(field);
        ZombieWalk zombie = Prepare(field, marksman, Doing.Walking);
        // The first shot takes 40 of the 50, and neither the total nor the listener notices. The
        // second is doubled to 20: the armour swallows its last 10 and breaks, and the other 10
        // bring the total to 90 with one call of the listener.
        zombie.protector = new ZombieBase.Protector(zombie, 50, kd: 1f);
        zombie.weakpoints.SetWeakPoints(2f, RightArmBelow);
        int told = 0;
        zombie.OnHpDecreased += (_, _) => told++;
        Marksman.Hit(zombie, BodyUpper, 40);
        Assert.Equal((100, 0), (zombie.curTotalHP, told));
        Marksman.Hit(zombie, RightArmBelow, 10);
        Assert.Equal((90, 1, true), (zombie.curTotalHP, told, zombie.protector.IsBroken()));
        Assert.True(field.Run.StepUntil(() => zombie.protector.IsProtected(), 3f));
        // It comes back whole, not bit by bit from zero.
        Assert.Equal(50, zombie.protector.curHp);
    }

    private static ZombieWalk Prepare(ZombieArena field, Marksman marksman, Doing doing)
    {
        ZombieWalk zombie;
        if (doing == Doing.Appearing)
        {
            zombie = field.Send(new Vector3(0f, 0f, 12f), AppearanceType.ClimbUp);
            // Stops as soon as he begins to appear, so the hit falls within his entrance.
            Assert.True(field.Run.StepUntil(() => zombie.stateManager?.currentState == ZombieState.Appear, 5f));
        }
        else
        {
            zombie = marksman.Walker();
        }

        if (doing == Doing.Frozen)
        {
            zombie.FreezeZombie();
        }

        // Set last, over whatever health he came with. The parts add up to more than the total, so
        // either can run out first.
        zombie.totalHP = 100;
        zombie.curTotalHP = 100;
        zombie.curHeadHP = 40;
        zombie.curBodyHP = 50;
        zombie.curLArmHP = zombie.curRArmHP = zombie.curLLegHP = zombie.curRLegHP = 20;
        return zombie;
    }

    /// <summary>
    /// Gives -1 for shield and stone, which have no pool; the test also uses this to expect no
    /// flinch.
    /// </summary>
    private static int PoolOf(ZombieBase zombie, ZombiePart part) =>
        part switch
        {
            Head => zombie.curHeadHP,
            BodyUpper or BodyBelow => zombie.curBodyHP,
            LeftArmUpper or LeftArmBelow => zombie.curLArmHP,
            RightArmUpper or RightArmBelow => zombie.curRArmHP,
            LeftLegUpper or LeftLegBelow => zombie.curLLegHP,
            RightLegUpper or RightLegBelow => zombie.curRLegHP,
            _ => -1,
        };
}
