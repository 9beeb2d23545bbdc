/*
 * Puts fire, ice and lightning on one walker in a ZombieArena and checks health, speed, flags and
 * visible effects as time passes. The constructor makes a fresh walker for each case, ApplyAbility
 * starts an ability with fixed numbers, and VisibleEffects and IsBlack read the result from the
 * scene. Some tests use a flame hit from Marksman instead, to cover burning that does not come
 * from ApplyAbility. The expected health follows from the amounts given in ApplyAbility.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Tests.Zombies;

/// <summary>What abilities leave on a walker of 1000 health: an opening blow of 100, then 7 each second for three seconds.</summary>
public sealed class AbilityTests : IDisposable
{
    private readonly ZombieArena field = new();
    private readonly ZombieWalk zombie;

    public AbilityTests()
    {
        zombie = new Marksman(field).Walker(distance: 10f);
        // Body, head and limbs get the same 1000 as the total, so the 121 points of one ability
        // cannot bring a limb to zero.
        zombie.totalHP = zombie.curTotalHP = zombie.curHeadHP = zombie.curBodyHP = 1000;
        zombie.curLArmHP = zombie.curRArmHP = zombie.curLLegHP = zombie.curRLegHP = 1000;
    }

    public void Dispose() => field.Dispose();

    /// <summary>
    /// The pace is the share of the usual speed that is left, and the last number counts the
    /// effects seen on limbs.
    /// </summary>
    [Theory]
    [InlineData(Skill_Type.Fire, 1f, false, 1)]
    [InlineData(Skill_Type.FireSpecal, 1f, false, 5)]
    [InlineData(Skill_Type.Ice, 0.01f, true, 1)]
    [InlineData(Skill_Type.Lightning, 0.4f, false, 5)]
    public void It_hurts_for_its_time_and_shows_on_the_limbs(Skill_Type skill, float pace, bool isFrozen, int looks)
    {
        float usual = zombie.originalSpeed;
        ApplyAbility(skill);
        Assert.Equal((900, isFrozen), (zombie.curTotalHP, zombie.beingFrozen));
        Assert.Equal(usual * pace, zombie.moveSpeed, 0.01f);
        Assert.Equal(looks, VisibleEffects());
        field.Run.StepFor(2.5f);
        // Two of the three ticks have come by now: 900 - 2 * 7 = 886. The third brings 879, and by
        // 5 seconds looks, ice and slowness are gone.
        Assert.Equal((886, looks), (zombie.curTotalHP, VisibleEffects()));
        field.Run.StepFor(2.5f);
        Assert.Equal((879, 0, false), (zombie.curTotalHP, VisibleEffects(), zombie.beingFrozen));
        Assert.Equal(usual, zombie.moveSpeed, 0.01f);
    }

    [Fact]
    public void A_new_one_takes_the_place_of_the_old()
    {
        ApplyAbility(Skill_Type.Ice);
        ApplyAbility(Skill_Type.Lightning);
        // Five looks are lightning's own count. Ice left behind would make it six.
        Assert.Equal((false, 5), (zombie.beingFrozen, VisibleEffects()));
    }

    [Fact]
    public void Lightning_sets_nobody_free_from_slow_motion()
    {
        zombie.SetSlowMotion(0.02f);
        // Slow motion is far below the 0.4 of lightning, so lightning must neither raise the speed
        // when it starts nor restore the usual one when it ends. The 879 health shows that it did
        // run its full course.
        float slow = zombie.moveSpeed;
        ApplyAbility(Skill_Type.Lightning);
        Assert.Equal(slow, zombie.moveSpeed);
        field.Run.StepFor(4.5f);
        Assert.Equal((879, slow), (zombie.curTotalHP, zombie.moveSpeed));
    }

    [Fact]
    public void A_fire_that_burns_out_does_not_thaw_the_ice()
    {
        Marksman.Hit(zombie, ZombiePart.BodyUpper, 1, byFlame: true);
        field.Run.StepFor(3f);
        ApplyAbility(Skill_Type.Ice);
        // The ice is 2.5 seconds into its three when it is checked, so it must still hold although
        // the flame is over.
        field.Run.StepFor(2.5f);
        Assert.Equal((false, true, 1), (zombie.beingFire, zombie.beingFrozen, VisibleEffects()));
    }

    [Fact]
    public void Flames_lick_round_the_whole_body()
    {
        ApplyAbility(Skill_Type.Fire);
        field.Run.StepFor(1f);
        float[] heights =
        [
            .. zombie
                .Object.GetAllBelow<ParticleSystem>()
                .Where(system => system.Object.Name == "Fire")
                .SelectMany(system => system.Particles.ToArray())
                .Select(flame => flame.Position.Y),
        ];
        // Together the two ranges demand flames near the feet and flames at head height. A fire at
        // one spot would miss one of them.
        Assert.InRange(heights.Min(), 0f, 0.5f);
        Assert.InRange(heights.Max(), 1.4f, 2.8f);
    }

    [Fact]
    public void Flames_go_with_who_leaps()
    {
        ApplyAbility(Skill_Type.Fire);
        field.Run.StepFor(1f);
        // The agent is switched off so that it does not steer the body while the test lifts it by
        // hand, 12 * 0.2 = 2.4 units in all.
        zombie.navAgent!.On = false;
        for (int i = 0; i < 12; i++)
        {
            zombie.Object.Position += new Vector3(0f, 0.2f, 0f);
            field.Run.Step();
        }

        ParticleSystem fire = zombie.Object.GetAllBelow<ParticleSystem>().First(system => system.Object.Name == "Fire");
        // The upper bound is the 2.8 of a standing body plus the 2.4 of the lift. The lower one
        // lets flames trail up to 0.8 behind the raised feet.
        Assert.All(fire.Particles.ToArray(), flame => Assert.InRange(flame.Position.Y, 1.6f, 5.2f));
    }

    /// <summary>Also after ice, and as a corpse that the battle keeps. Only the next life begins clean.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_burnt_stays_black(bool byFlameThrower)
    {
        // At this speed he hardly moves forward during the twelve seconds of burning and freezing.
        zombie.SetOriginalSpeed(0.1f);
        if (byFlameThrower)
        {
            Marksman.Hit(zombie, ZombiePart.BodyUpper, 1, byFlame: true);
        }
        else
        {
            ApplyAbility(Skill_Type.Fire);
        }

        field.Run.StepFor(6f);
        Assert.True(IsBlack());
        ApplyAbility(Skill_Type.Ice);
        field.Run.StepFor(6f);
        Assert.Equal((false, true), (zombie.beingFrozen, IsBlack()));
        // A loss of his whole health kills him, and the corpse must keep its colour until it is
        // despawned. Init then starts the next life, which has one second to clear it.
        zombie.ReduceHPBySkill(AnimSkill.None, zombie.totalHP);
        Assert.True(field.Run.StepUntil(() => zombie.isDespawned, 10f));
        Assert.True(IsBlack());
        zombie.Init(ZombieArena.Drifter, 1f);
        Assert.True(field.Run.StepUntil(() => !IsBlack(), 1f));
    }

    /// <summary>
    /// Reads the "burnt" value of the first skinned renderer only, as a sign for the whole body.
    /// </summary>
    private bool IsBlack() => zombie.Object.GetAllBelow<SkinnedRenderer>().First().Material!.GetFloat("burnt") > 0f;

    /// <summary>
    /// Goes straight to the effect control, without a shot, so that the damage is just 100 + 3 * 7
    /// = 121.
    /// </summary>
    private void ApplyAbility(Skill_Type skill) =>
        zombie.zombieSbApEffControl!.InitializeSpAb(
            new SkillSpAbConfig
            {
                totalDam = 100,
                damPerSecond = 7,
                timeAlive = 3,
                specialEff = 40,
            },
            zombie.Object.Position,
            skill,
            false,
            0
        );

    /// <summary>Effects that are on a limb and not far away.</summary>
    private int VisibleEffects() =>
        zombie
            .Object.GetAllBelow<EffectSkillOnPart>()
            .Sum(limb =>
                limb.Object.Children.Count(look =>
                    look.Name.EndsWith("Limb(Clone)", StringComparison.Ordinal) && look.Position.Length() < 1000f
                )
            );
}
