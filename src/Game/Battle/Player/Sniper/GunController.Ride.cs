using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>Lends the camera to the sniper's last bullet and takes it back, and places the blood of that shot.</summary>
public sealed partial class GunController
{
    private const string strBloodSniper = "Effects/EF_Blood_Sniper",
        strHeadshotSniper = "Effects/EF_Blood_Sniper_Headshot",
        strBloodPool = "Effects/EF_Blood_Pool";

    private const float RideView = 45,
        RideNearPlane = 0.01f;

    /// <summary>Draws hands and gun over the scene.</summary>
    public Camera HandsCamera = null!;

    /// <summary>The bone that the ridden bullet struck.</summary>
    public SceneObject? lastHitZombiePart;

    private Ride? ride;

    public bool IsRiding => ride != null;

    public void SpawnSniperBullet(Vector3 des, ZombieBase zombie)
    {
        if (IsRiding || Launch<SniperBullet>(SniperBullet.Path) is not { } bullet)
        {
            return;
        }

        bool wasScoped = isZoomCam;
        ShowScope(false);
        Camera eye = Eye;
        ride = new Ride(bullet, eye, eye.Object.Parent!, eye.FieldOfView, eye.Near);
        HoldStill(true);
        MainUIEvent.Instance?.VisibleAll(false);
        Gameplay.instance.playingLastShotSniperStep = SniperBullet.Flying;
        Gameplay.instance.PauseAllZombie(ZombieHold.Ride);
        bullet.Init(des, zombie);
        bullet.Finished += ReturnUnlessWon;

        eye.Object.SetParent(bullet.Object);
        if (wasScoped)
        {
            eye.Object.SetLocalPose(new Vector3(-78, 15, -510) * CameraMoveLastShot.Unit, Quaternion.Identity);
        }

        eye.FieldOfView = RideView;
        eye.Near = RideNearPlane;
        CameraMoveLastShot mover = eye.Object.GetOrAdd<CameraMoveLastShot>();
        mover.On = true;
        mover.SetupRange(new Vector3(-20, -5, -225), new Vector3(20, 10, -175));
        mover.SetupSpeed(new Vector3(250, 100, 1500), new Vector3(750, 600, 10000));
        mover.StartMoving();
    }

    /// <summary>The camera goes back into the player's head. The bullet's pool outlives the scene, so it must never keep it.</summary>
    public void EndRide()
    {
        if (ride is not { } ended)
        {
            return;
        }

        ride = null;
        Clock.Speed = 1f;
        ended.Bullet.Finished -= ReturnUnlessWon;
        if (ended.Home.Exists() && ended.Eye.Exists())
        {
            ended.Eye.Object.Get<CameraMoveLastShot>()!.On = false;
            ended.Eye.Object.SetParent(ended.Home, keepPose: false);
            ended.Eye.Object.SetLocalPose(Vector3.Zero, Quaternion.Identity);
            ended.Eye.FieldOfView = ended.FieldOfView;
            ended.Eye.Near = ended.Near;
            HoldStill(false);
        }
        else
        {
            ended.Eye.OrNone()?.Object.DestroyNow();
        }

        if (ended.Bullet.Exists())
        {
            EffectPoolManager.instance.DeSpawnEff(ended.Bullet.Object);
        }

        if (Gameplay.IsInstanceValid())
        {
            Gameplay.instance.playingLastShotSniperStep = SniperBullet.NoRide;
        }
    }

    public SceneObject? SpawnBloodSniper(Vector3 position) => SpawnAt(strBloodSniper, position);

    public void PlayEffectHeadShotSniper(Vector3 position) => SpawnAt(strHeadshotSniper, position);

    public void PlayEffectBloodPool(Vector3 position, float delay) => StartRoutine(PlayEffectBloodPoolDelay(position, delay));

    /// <summary>The sway would set the camera's pose every frame, and the hands would be drawn over the ride.</summary>
    private void HoldStill(bool still)
    {
        foreach (Component? part in (Component?[])[handAnimation, gunAnimation, Weight, HandsCamera])
        {
            part?.On = !still;
        }
    }

    /// <summary>The count of the dead promised a win. Should something stand yet, the battle goes on.</summary>
    private void ReturnUnlessWon()
    {
        if (!Gameplay.instance.IsDecided || Gameplay.instance.IsBossFalling)
        {
            EndRide();
            MainUIEvent.Instance?.VisibleAll(true);
        }
    }

    /// <summary>On the ground under the place where the body has come to lie.</summary>
    private IEnumerator<Wait> PlayEffectBloodPoolDelay(Vector3 position, float delay)
    {
        yield return Wait.Seconds(delay);
        Vector3 point = lastHitZombiePart.OrNone()?.Position ?? position;
        bool isOnGround =
            Physics.RayCast(point, -Vector3.UnitY, out RayHit hit, 1, GlobalLayersMask.GroundMask)
            || Physics.RayCast(point, Vector3.UnitY, out hit, 1, GlobalLayersMask.GroundMask);
        SpawnAt(strBloodPool, isOnGround ? hit.Point : point);
    }

    /// <summary>The bullet, and what the camera must be given back.</summary>
    private sealed record Ride(SniperBullet Bullet, Camera Eye, SceneObject Home, float FieldOfView, float Near);
}
