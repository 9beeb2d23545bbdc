/*
 * Plays a real mission up to a striking moment of a shot and takes the picture there. Aim does the
 * common part: it loads the mission, swaps in the gun, waits for a zombie in clear sight and turns
 * the player to its head. The test then fires and steps the run by hand for as long as the effect
 * needs. Since the fight is live, Torn_apart tries several times before it fails.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Pictures;

/// <summary>The guns whose shots are a sight of their own, in a real mission.</summary>
public sealed class GunfightTests
{
    private const int Shotgun = 9;

    private static PlayerController Player => VSystem.instance.player!;

    [PictureTheory]
    [InlineData("flame", GUNID.FlameThrower, 0.7f)]
    [InlineData("rotary", 8, 0.9f)]
    [InlineData("arc", 14, 0.14f)]
    [InlineData("seeker", 12, 0.12f)]
    [InlineData("wave", GUNID.SoundBreaker, 0.5f)]
    [InlineData("arrow", GUNID.Crossbow_001, 0.07f)]
    public void A_shot_on_its_way(string name, int gun, float seconds) => Take(name, () =>
        {
            Aim(gun, within: 13);
            Run.Current.StepFor(0.2f);
            // The button is not released, so guns that keep firing are still at it in the picture.
            MainUIEvent.Instance!.OnFireBtnPressEvent(true);
            Run.Current.StepFor(seconds);
        });

    [PictureTheory]
    [InlineData("start", 0.4f)]
    [InlineData("flight", 2.2f)]
    [InlineData("hit", 2.62f)]
    [InlineData("fall", 6.2f)]
    public void The_ride(string name, float seconds) => Take($"ride-{name}", () =>
        {
            Aim(GUNID.Sniper_AWM, within: 40);
            Gameplay.instance.totalZombie = 1;
            Player.Fire(true);
            Run.Current.StepFor(seconds);
            // Checked at the moment of the picture, so a ride that ended early, or never began,
            // fails the test.
            Assert.True(Player.gun.IsRiding);
        });

    [PictureTheory]
    [InlineData("scope", false)]
    [InlineData("ride-from-scope", true)]
    public void Through_the_scope(string name, bool fires) => Take(name, () =>
        {
            ZombieBase target = Aim(GUNID.Sniper_AWM, within: 40);
            Gameplay.instance.totalZombie = 1;
            Gameplay.instance.PauseAllZombie(ZombieHold.End);
            Player.gun.SniperZoom();
            Run.Current.StepFor(0.8f);
            // Aims anew, because 0.8 seconds have passed since Aim turned the player.
            LookAt(target);
            if (fires)
            {
                Player.Fire(true);
                Run.Current.StepFor(1f);
            }

            Assert.Equal(fires, Player.gun.IsRiding);
        });

    /// <summary>A shotgun at arm's length leaves blood where the trunk was, and a head and limbs that come to lie about.</summary>
    [PictureTheory]
    [InlineData(0.1f)]
    [InlineData(0.4f)]
    [InlineData(2.5f)]
    public void Torn_apart(float seconds)
    {
        bool isTorn = false;
        // Stops at the first success. Each attempt waits 0.05 seconds longer before firing, from 0
        // up to 0.2, so that no two start at the same moment.
        for (int attempt = 0; attempt < 5 && !isTorn; attempt++)
        {
            isTorn = TearsApart(seconds, attempt);
        }

        Assert.True(isTorn);
    }

    /// <summary>False when a stray pellet in head or arm was the last. How the pellets fly depends on the moment.</summary>
    private static bool TearsApart(float seconds, int attempt)
    {
        bool isTorn = false;
        Take($"torn-{seconds}", () =>
        {
            ZombieBase target = Aim(Shotgun, within: 2.6f);
            Run.Current.StepFor(0.05f * attempt);
            for (int frame = 0; frame < 600 && !target.isDead(); frame++)
            {
                LookAt(target.bodyPart!.Object.Position - Vector3.UnitY * 0.2f); // No pellet may end it at the head.
                // Down for 30 frames and up for 30, so the trigger is pulled afresh once in every
                // 60.
                MainUIEvent.Instance!.OnFireBtnPressEvent(frame % 60 < 30);
                Run.Current.Step();
            }

            MainUIEvent.Instance!.OnFireBtnPressEvent(false);
            // Remembered before the wait, so that the camera has a place to look at whatever
            // becomes of the body.
            Vector3 place = target.Object.Position;
            Run.Current.StepFor(seconds);
            // Early pictures look a metre above the zombie's place, where the trunk was; the late
            // one looks at the ground, where the parts lie.
            LookAt(place + Vector3.UnitY * (seconds < 1f ? 1f : 0f));
            isTorn = Find.All<DropPart>().Count > 0;
        });
        return isTorn;
    }

    private static void Take(string name, Action play) => Assert.True(Studio.Shot($"gunfight-{name}", play).Contrast > 0.04);

    /// <summary>Enters the mission with this gun, and looks at the head of the first zombie who comes so near.</summary>
    private static ZombieBase Aim(int gun, float within)
    {
        StraightToBattle.Begin(1102);
        for (int frame = 0; !LoadingManager.IsInstanceValid() || !LoadingManager.instance.IsHolding; frame++)
        {
            // The loading waits for art that other threads make.
            Assert.True(frame < 100_000, "The loading does not end.");
            // After frame 2000 each turn sleeps 2 milliseconds, which gives the other threads at
            // least 196 seconds before the limit is reached.
            Thread.Sleep(frame > 2000 ? 2 : 0);
            Run.Current.Step();
        }

        VSystem game = VSystem.instance;
        game.userData.guns[gun] = new InfoGun { gun_id = gun };
        // Replaces the whole set of equipped items, so slot 0 holds the only gun.
        game.userData.equipedItems = new Dictionary<int, int> { [0] = gun };
        // The player already holds a gun by now, so that one is unloaded before slot 0 is read
        // again.
        Player.gun.UnLoadGun();
        Player.gun.Init(0, first: true);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();

        ZombieBase? target = null;
        // The "is var way" part always holds and only names the vector from player to head. The
        // ray stops at the head, so ground behind the zombie does not hide it.
        bool IsInSight(ZombieBase zombie) =>
            zombie.IsInitialized()
            && !zombie.isImmune()
            && zombie.headPart!.Object.Position - Player.Object.Position is var way
            && way.Length() < within
            && !Physics.RayCast(Player.Object.Position, Vector3.Normalize(way), way.Length(), GlobalLayersMask.GroundMask);
        Assert.True(
            Run.Current.StepUntil(
                () => Player.gun.GunCanFire() && (target = game.zombilePool.zombiesSpawned.Find(IsInSight)) != null,
                60f
            )
        );
        LookAt(target!);
        return target!;
    }

    private static void LookAt(ZombieBase target) => LookAt(target.headCollider!.colliderNodes[0].GetWorldCenter());

    /// <summary>
    /// Sets the rotation and its destination together, so the player is not left turning towards an
    /// older aim.
    /// </summary>
    private static void LookAt(Vector3 place) =>
        Player.Object.Rotation = Player.destinationRot = Angles.LookRotation(place - Player.Object.Position);
}
