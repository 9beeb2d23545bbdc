/*
 * Fires the sniper rifle in a real mission and follows the camera's ride on the bullet to the win,
 * through the menu, out of the battle, or back to the player. Shoot prepares each test: it waits
 * for a distant zombie in clear sight, sets how many kills the battle needs, and fires. The tests
 * change the battle only after the shot, while the bullet is still on its way. AssertMapIsClean
 * then checks that nothing of the ride outlives the battle.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>The sniper's last bullet, in a real mission that is made to end with its first kill.</summary>
public sealed class RideTests : CampaignBattle
{
    private static Gameplay Battle => Gameplay.instance;

    private static PlayerController Player => System.player!;

    [Fact]
    public void The_camera_rides_the_bullet_the_body_stays_and_the_result_follows()
    {
        ZombieBase last = Shoot(isLast: true);
        float fastest = 0;
        while (Battle.playingLastShotSniperStep == SniperBullet.Flying)
        {
            // The hit is already decided when the shot is fired, as Shoot asserts by isDead, but
            // the body must not fall before the bullet arrives.
            Assert.False(last.isDeadAlready);
            Assert.False(Player.gun.GunCanFire());
            fastest = MathF.Max(fastest, Clock.Scale);
            Run.Current.Step();
        }

        // Elsewhere, a body would make room for him.
        ZombieBase inTheWay = Living.First(other => other != last);
        (inTheWay.On, inTheWay.Object.Position) = (false, last.Object.Position);
        // Taken over the whole flight, so it shows that time never ran faster than 0.15 of its
        // normal speed and did reach it.
        Assert.Equal(0.15f, fastest, 0.001f);
        // At the end of the flight the camera is near the head, but not inside it.
        Assert.InRange(Vector3.Distance(Player.mainCamera.Object.Position, last.headPart!.Object.Position), 0.8f, 2.5f);
        Assert.True(Run.Current.StepUntil(() => Battle.showwingame, 15f));
        Run.Current.StepFor(12f);
        Assert.NotNull(Player.gun.lastHitZombiePart);
        // The body must still be there after twelve seconds of results, even with another zombie
        // at the same spot.
        Assert.True(last.Object.ActiveInScene);
        Assert.NotEmpty(Find.All<ControlResult>());
        Assert.Equal(1f, Clock.Scale);

        System.SwitchState(GameState.GAME_STATE_LOADING_MAP);
        AssertMapIsClean();
    }

    [Fact]
    public void The_menu_holds_the_ride_and_leaving_ends_it()
    {
        Shoot(isLast: true);
        Run.Current.StepFor(1f);
        // The menu opens in mid-ride, so there is a camera in motion to be held.
        MainUIEvent.Instance!.IGMBtnOnClick();
        Run.Current.StepFor(0.1f);
        Vector3 held = Player.mainCamera.Object.Position;
        Run.Current.StepFor(5f);
        Assert.Equal((held, 0f), (Player.mainCamera.Object.Position, Clock.Scale));

        System.LeaveBattle();
        AssertMapIsClean();
    }

    [Fact]
    public void After_the_menu_the_ride_goes_on_to_the_win()
    {
        Shoot(isLast: true);
        MainUIEvent.Instance!.IGMBtnOnClick();
        Run.Current.StepFor(2f);
        Assert.Equal(GameState.GAME_STATE_IGM, System.gameCurState);
        System.SwitchState(GameState.GAME_STATE_ACTION_PHRASE);
        Run.Current.StepFor(0.1f);
        // Back from the menu the clock has to return to the slow motion of the ride, not to full
        // speed.
        Assert.InRange(Clock.Scale, 0.05f, 0.15f);
        Assert.True(Run.Current.StepUntil(() => Battle.showwingame, 15f));
    }

    [Fact]
    public void A_ride_that_did_not_win_gives_the_view_and_the_gun_back()
    {
        Shoot(isLast: true);
        // Raised after the shot: the ride has begun as for a last kill, but when it ends there are
        // zombies left to kill.
        Battle.totalZombie = 99;
        Assert.True(Run.Current.StepUntil(() => !Player.gun.IsRiding, 15f));
        Assert.InRange(Vector3.Distance(Player.mainCamera.Object.Position, Player.Object.Position), 0f, 0.2f);
        Assert.True(Run.Current.StepUntil(() => Player.gun.handStatus == TwoHandStatus.Idle, 4f));
        // The clock and the HUD must both be back at full scale, or the battle would go on slowed
        // or without its display.
        Assert.Equal((1f, Vector3.One), (Clock.Scale, MainUIEvent.Instance!.Object.LocalScale));
    }

    [Fact]
    public void The_last_but_one_is_not_ridden() => Shoot(isLast: false);

    private static void AssertMapIsClean()
    {
        // Loading the map takes many steps, and the leftovers can be judged only once it is there.
        Assert.True(Run.Current.StepUntil(() => System.gameCurState == GameState.GAME_STATE_MAP, 30f));
        Assert.Empty(Find.All<SniperBullet>());
        Assert.Empty(Find.All<CameraMoveLastShot>());
        Assert.Equal((1f, 0f), (Clock.Scale, ImageEffects.Current.RadialBlur));
    }

    private static ZombieBase Shoot(bool isLast)
    {
        Enter(1102, plays: false, loaded: () => Arm(GUNID.Sniper_AWM));
        ZombieBase? far = null;
        bool IsInSight(ZombieBase zombie) =>
            zombie.IsInitialized()
            && !zombie.isImmune()
            && zombie.headPart!.Object.Position - Player.Object.Position is var way
            && way.Length() is > 16 and < 40
            && !Physics.RayCast(Player.Object.Position, Vector3.Normalize(way), way.Length(), GlobalLayersMask.GroundMask);
        // The gun is asked first, so far is set only when the shot can follow at once. The target
        // has to be between 16 and 40 metres away with no ground in between, which gives the
        // bullet a flight to ride.
        Assert.True(
            Run.Current.StepUntil(
                () => Player.gun.GunCanFire() && (far = System.zombilePool.zombiesSpawned.Find(IsInSight)) != null,
                60f
            )
        );
        // Set just before the shot: with 1 this kill ends the battle, with 2 one more is needed
        // and no ride may start.
        Battle.totalZombie = isLast ? 1 : 2;
        // One body at most, so the bullet cannot go on and kill a second zombie.
        Player.gun.gunConfig!.penetrateLimit = 1;
        // Both rotations are set, because the player would otherwise turn back towards his old
        // destinationRot.
        Player.Object.Rotation = Player.destinationRot = Angles.LookRotation(
            far!.headCollider!.colliderNodes[0].GetWorldCenter() - Player.Object.Position
        );
        Player.Fire(true);
        Run.Current.Step();
        Assert.True(far.isDead());
        Assert.Equal(isLast, Player.gun.IsRiding);
        return far;
    }
}
