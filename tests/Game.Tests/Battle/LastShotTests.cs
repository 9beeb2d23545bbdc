/*
 * Runs whole campaign battles without a player and examines the stretch between the last kill and
 * the result. Each test enters a mission with plays: false, steps the current Run until the battle
 * is in the state it needs, and then ends it by a direct Win, a shot, a grenade or a survival
 * goal. Where its own kill is to decide the battle, a test first sets totalZombie to 1. Volume and
 * clock pace are static, so the tests compare them with what they were before the win or with
 * normal pace.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Tests.Battle;

/// <summary>Between the last kill and the result there is no menu, from which the won mission could be left unpaid.</summary>
public sealed class LastShotTests : CampaignBattle
{
    private const ushort Survive = 2;

    /// <summary>
    /// Each case loses the focus after the win; "minimised" adds a pause of one second, and "menu
    /// in the same frame" clicks the menu button before Win. A label that matches neither takes no
    /// branch and tests the loss of focus alone.
    /// </summary>
    [Theory]
    [InlineData("focus")]
    [InlineData("minimised")]
    [InlineData("menu in the same frame")]
    public void A_won_battle_is_paid_whatever_comes_between(string what)
    {
        Enter(1102, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 10f));
        (float volume, int cash) = (SoundOutput.Volume, System.gameMoney);
        if (what == "menu in the same frame")
        {
            // No step lies between this click and Win, so both fall into the same frame.
            MainUIEvent.Instance!.IGMBtnOnClick();
        }

        Gameplay.instance.Win("", showsLastShot: true);
        Run.Current.StepFor(2f);
        // The focus is not given back in any case, so the money has to arrive without it.
        System.OnApplicationFocus(false);
        if (what == "minimised")
        {
            System.OnApplicationPause(true);
            Run.Current.StepFor(1f);
            System.OnApplicationPause(false);
        }

        // Had a menu opened, the state would no longer be the action phrase.
        Assert.Equal(GameState.GAME_STATE_ACTION_PHRASE, System.gameCurState);
        Assert.True(Run.Current.StepUntil(() => System.gameMoney > cash, 20f));
        // The volume must be back at its value before the win, and winning 1102 must have moved
        // the main mission on to 3.
        Assert.Equal((volume, 3), (SoundOutput.Volume, System.regionManager.curRegion.storeData.curmainmisson));

        // Whoever lets time go on later, such as a purchase on the map, finds it at its own pace.
        System.ResumeGame();
        Assert.Equal(1f, Clock.Scale);
    }

    /// <summary>Slow motion leaves little time for both, and the result soon covers the picture.</summary>
    [Theory]
    [InlineData(GUNID.Sniper_AWM, 40f, 1102)] // Its bullet is ridden.
    [InlineData(GUNID.Sniper_AWM, 40f, 1104)]
    [InlineData(GUNID.Sniper_AWM, 40f, 1105)]
    [InlineData(GUNID.Sniper_AWM, 40f, 1107)]
    [InlineData(GUNID.Sniper_AWM, 40f, 1108)]
    [InlineData(GUNID.MP5, 8f, 1102)]
    [InlineData(GUNID.MP5, 8f, 1105)]
    [InlineData(GUNID.MP5, 9f, 1103)]
    public void Who_falls_last_lies_in_his_blood_when_the_battle_is_over(int gun, float within, int mission)
    {
        // Low is the trunk height in metres under which a body counts as lying, Near is how far
        // its pool may be from the trunk, and SecondsToNotice is how long it may lie without one.
        const float Low = 0.35f,
            Near = 1f,
            SecondsToNotice = 0.75f;
        Enter(mission, plays: false, () => Arm(gun));
        PlayerController player = System.player!;
        player.gun.damage = 1_000_000;
        ZombieBase? target = null;
        // The search runs only in a frame in which the gun can fire, and the assignment inside the
        // condition keeps the zombie found in that very frame.
        Assert.True(
            Run.Current.StepUntil(
                () => player.gun.GunCanFire() && (target = Living.Find(zombie => IsBefore(player, zombie, within))) != null,
                60f
            )
        );
        Gameplay.instance.totalZombie = 1;
        AimAt(target!.headCollider!.colliderNodes[0].GetWorldCenter());
        // The trigger is held for a single step, so that an automatic gun does not go on firing.
        player.Fire(true);
        Run.Current.Step();
        player.Fire(false);
        Vector3 Trunk() => target.Object.Get<Armature>()![Bip.Spine].Position;
        // Measured from the ground beneath the trunk and not from zero, as the street is not level
        // everywhere.
        float Height() => Trunk().Y - GroundLevel.Below(Trunk()).Y;
        float lain = 0f;
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    // Sums real time, because the clock is slowed after the last kill. Any frame
                    // outside the limit starts again from zero: 0.5 s on the ground, a bounce to
                    // 0.4 m and another 0.3 s count as 0.3 s.
                    lain = MathF.Abs(Height()) < Low ? lain + Clock.RealDelta : 0f;
                    return Gameplay.instance.showwingame;
                },
                10f
            )
        );
        if (Trunk().Y < -Low)
        {
            return; // He has fallen into an open hatch.
        }

        Assert.True(Height() < Low, $"His trunk is {Height():0.00} m high when the result covers him.");
        BloodPool? pool = Find.All<BloodPool>().Find(spilt => Vector3.Distance(spilt.Object.Position, Trunk()) < Near);
        float size = pool?.Object.GetBelow<ParticleSystem>()!.Particles[0].Size ?? 0f;
        // Either condition is enough. After 0.5 s no pool is asked for; after 0.9 s a missing one,
        // which counts as 0 m wide, fails.
        Assert.True(
            lain < SecondsToNotice || size > 0.2f,
            $"He has lain there for {lain:0.0} s, and his pool is {size:0.00} m wide."
        );
    }

    /// <summary>A blast throws them up to three metres high, also on a computer that shows four frames a second.</summary>
    [Theory]
    [InlineData(1101, 1f / 60f)]
    [InlineData(1102, 1f / 60f)]
    [InlineData(1105, 1f / 60f)]
    [InlineData(1102, 0.25f)]
    public void Whom_a_grenade_throws_last_has_come_down_when_the_battle_is_over(int mission, float frame)
    {
        Enter(mission, plays: false);
        PlayerController player = System.player!;
        ZombieBase[] near = [];
        // The array is filled anew at each poll, so it ends with the two or three zombies that
        // were in reach in the last frame.
        Assert.True(
            Run.Current.StepUntil(
                () => (near = [.. Living.Where(zombie => IsBefore(player, zombie, within: 9f)).Take(3)]).Length > 1,
                60f
            )
        );
        Gameplay.instance.totalZombie = 1;
        player.UseGrenades(GroundLevel.Below(near[0].Object.Position));
        float flew = 0f;
        // The highest trunk of the group, each over its own ground, so one who is still in the air
        // is enough to fail the last check.
        float Highest() =>
            near.Select(zombie => zombie.Object.Get<Armature>()![Bip.Spine].Position)
                .Max(trunk => trunk.Y - GroundLevel.Below(trunk).Y);
        Assert.True(
            Run.Current.StepUntil(
                () =>
                {
                    flew = MathF.Max(flew, Highest());
                    return Gameplay.instance.showwingame;
                },
                15f,
                frame
            )
        );
        // Without this the next check would also pass for zombies that the grenade never lifted.
        Assert.True(flew > 1.2f, $"Nobody flew higher than {flew:0.0} m.");
        Assert.True(Highest() < 0.6f, $"Somebody is {Highest():0.0} m above the ground when the result covers him.");
    }

    [Fact]
    public void A_goal_that_ends_the_battle_at_once_shows_no_last_shot()
    {
        Enter(1102, plays: false);
        Assert.True(Run.Current.StepUntil(() => System.isGameStarted, 10f));
        float volume = SoundOutput.Volume;
        Gameplay.instance.SetupChallengeChecker(Survive);
        // Short enough for the goal to be met well within the five seconds allowed below.
        Gameplay.instance.challengeChecker!.SurviveTime = 0.5f;
        Assert.True(Run.Current.StepUntil(() => Gameplay.instance.showwingame, 5f));
        Run.Current.StepFor(0.5f);
        Assert.Equal((1f, volume, true), (Clock.Scale, SoundOutput.Volume, System.isWin));
    }

    /// <summary>
    /// True if the head is in reach, the zombie can be hurt and no ground lies between. The ray is
    /// only as long as the way to the head, so ground behind it does not count.
    /// </summary>
    private static bool IsBefore(PlayerController player, ZombieBase zombie, float within)
    {
        Vector3 way = zombie.headPart!.Object.Position - player.Object.Position;
        return way.Length() < within
            && !zombie.isImmune()
            && !Physics.RayCast(player.Object.Position, Vector3.Normalize(way), way.Length(), GlobalLayersMask.GroundMask);
    }
}
