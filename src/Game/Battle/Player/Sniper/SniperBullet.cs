/*
 * Flies a bullet to its target and runs the slow motion around the strike. Init starts the sound
 * and time-scale routines, and Step moves the bullet while Stage is Flying. Nearness to the target
 * or the trigger leads to OnTouchZombie, which sets Arrived and starts TimeScaleProcess; that goes
 * on to Falling and raises Finished. Stage lives in Gameplay and must already be Flying when the
 * flight begins. GunController sets it, hangs the camera below this object, and sets NoRide when
 * the ride ends.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>
/// The bullet of the shot that wins a battle from afar. The camera rides it in slow motion, and stays to see the body fall.
/// The battle holds the step that the sequence is in, since zombies and HUD wait for it.
/// </summary>
public sealed class SniperBullet : Component
{
    public const string Path = "Effects/EF_Bullet_Sniper";

    public const int NoRide = -1,
        Flying = 1,
        Arrived = 2,
        Falling = 3;

    private const string Whistle = "Sound/GunSounds/Guns_Sniper_BulletFlight_0001";

    /// <summary>Time scales.</summary>
    private const float AtLaunch = 0.05f,
        InFlight = 0.15f,
        WhileFalling = 0.25f;

    /// <summary>In whole ways to the target a second.</summary>
    private const float Speed = 8,
        Accelerate = 32;

    /// <summary>In degrees a second.</summary>
    private const float BulletRotateSpeed = 9000,
        BulletRotateAcc = 90000;

    private const float BackSpeed = 0.25f,
        TimeDelayActionState2 = 0.25f,
        MotionBlur = 0.3f;

    /// <summary>
    /// The visible model alone. The root stays active after the strike, because the camera hangs
    /// from it and the routines run on it.
    /// </summary>
    private SceneObject Bullet = null!;
    private ZombieBase? zombie;
    private SoundSource? whistle;
    /// <summary>
    /// The direction is the whole way from launch to target, not a unit vector, so speeds count in
    /// ways.
    /// </summary>
    private Vector3 toPoint,
        direction;
    private float currentspeed,
        currentrotatespeed,
        timeActionState2;
    private bool isTouchZombie;

    /// <summary>The slow motion is over.</summary>
    public event Action? Finished;

    private static VSystem Game => VSystem.instance;

    private static ref int Stage => ref Gameplay.instance.playingLastShotSniperStep;

    /// <summary>
    /// Undoes what an earlier flight left behind, such as the hidden model and the touch flag,
    /// since the object may be used again.
    /// </summary>
    public void Init(Vector3 des, ZombieBase z)
    {
        zombie = z;
        toPoint = des;
        direction = des - Object.Position;
        currentspeed = currentrotatespeed = 0;
        isTouchZombie = false;
        Bullet.Active = true;
        Object.LookAt(des);
        ImageEffects.Current.RadialBlur = MotionBlur;
        Clock.Speed = AtLaunch;
        StartRoutine(PlaySoundEffectDelay(0.05f));
        StartRoutine(ChangeTimeScaleDelay(0.04f));
    }

    public void OnTouchZombie()
    {
        // Both Fly and the trigger can report the same strike, and a second TimeScaleProcess would
        // run the sequence twice.
        if (isTouchZombie)
        {
            return;
        }

        isTouchZombie = true;
        StopFlightEffects();
        Bullet.Active = false;
        timeActionState2 = Clock.Time + TimeDelayActionState2;
        // The camera's mover is found here because GunController has made the camera a child of
        // the bullet.
        Object.GetBelow<CameraMoveLastShot>()?.FollowZombie();
        Stage = Arrived;
        StartRoutine(TimeScaleProcess());
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("Bullet_Sniper") { Layer = GlobalLayers.Bullet };
        root.Add<SphereCollider>(ball => (ball.Radius, ball.IsTrigger) = (0.05f, true));
        root.Add<Body>(body => body.IsKinematic = true);
        var model = new SceneObject("Bullet", root);
        model.Add<MeshRenderer>(drawer => (drawer.Mesh, drawer.Material) = (BulletShape.Mesh, Guns.Material));

        // Rings of pressed air stay behind, and the camera flies through them.
        ParticleSystem wake = ParticlePresets.Shock(model, Color.FromBytes(200, 215, 235, 70), 0.05f, 0.02f);
        wake.Object.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        wake.IsLocalSpace = wake.Loops = wake.PlaysOnEnable = true;
        wake.IsDecal = false;
        wake.Rate = 110;
        wake.StartLife = 0.04f;
        // The rings share the bullet's space and would travel with it. This pull carries them back
        // about 0.4 in their 0.04 seconds of life.
        wake.Acceleration = new Vector3(0, 0, -500);
        wake.EndSize = 4;
        root.Add<SniperBullet>(made => made.Bullet = model);
        return root;
    }

    protected override void Enabled()
    {
        Game.BattleMenuOpened += PauseWhistle;
        Game.BattleMenuClosed += ResumeWhistle;
    }

    protected override void Disabled()
    {
        // A sequence cut short here never raises Finished. The clock keeps its present speed until
        // EndRide sets it to 1.
        StopAllRoutines();
        StopFlightEffects();
        if (VSystem.IsInstanceValid())
        {
            Game.BattleMenuOpened -= PauseWhistle;
            Game.BattleMenuClosed -= ResumeWhistle;
        }
    }

    protected override void Step()
    {
        if (Stage == Flying)
        {
            Fly();
        }
        else if (Stage != NoRide)
        {
            TurnToZombie();
        }
    }

    protected override void TriggerEntered(Collider other)
    {
        // Other zombies on the way do not stop the bullet.
        if (Stage == Flying && other.Object.Get<ZombieBase>() == zombie)
        {
            OnTouchZombie();
        }
    }

    private void Fly()
    {
        // Without a player the launch point serves as shooter. The second test below catches a
        // bullet level with the target or past it: with the target 100 from the shooter, anything
        // beyond 99 counts as arrived.
        Vector3 shooter = Game.player?.Object.Position ?? toPoint - direction;
        if (
            Vector3.Distance(Object.Position, toPoint) < 1
            || Vector3.Distance(Object.Position, shooter) - Vector3.Distance(toPoint, shooter) > -1
        )
        {
            OnTouchZombie();
            return;
        }

        float seconds = Clock.Delta;
        currentrotatespeed = MathF.Min(currentrotatespeed + (seconds * BulletRotateAcc), BulletRotateSpeed);
        Bullet.LocalRotation = Quaternion.Normalize(Bullet.LocalRotation * Angles.ToRotation(0, 0, seconds * currentrotatespeed));
        // Full speed comes after 0.25 seconds, in which the bullet covers 32 × 0.25² / 2 = 1 whole
        // way. A flight thus lasts about a quarter second of Clock time at any distance.
        currentspeed = MathF.Min(currentspeed + (seconds * Accelerate), Speed);

        // A long frame must not carry the camera through the body.
        float left = (Vector3.Distance(Object.Position, toPoint) - 0.9f) / direction.Length();
        // The cap stops the bullet 0.9 before the target, where the next Step finds it nearer than
        // 1 and reports the strike. On a way of 100 with 10 to go, the share left is 0.091.
        Object.Position += direction * MathF.Min(currentspeed * seconds, left);
    }

    /// <summary>Until he has fallen into a hatch: the view would end on bare ground.</summary>
    private void TurnToZombie()
    {
        const float InShaft = 0.3f;
        if (
            Clock.Time >= timeActionState2
            && zombie.OrNone() is { Object.ActiveInScene: true, bodyPart: { } body }
            && body.Object.Position.Y > GroundLevel.Below(body.Object.Position).Y - InShaft
        )
        {
            // Turning the root swings the camera along with it, and backing off along its own
            // forward axis keeps the body in view.
            Object.Rotation = Quaternion.Slerp(
                Object.Rotation,
                Angles.LookRotation(body.Object.Position - Object.Position),
                Clock.Delta * 2.5f
            );
            Object.Position -= Object.Forward * (BackSpeed * Clock.Delta);
        }
    }

    private IEnumerator<Wait> PlaySoundEffectDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        // A strike within the delay has already called StopFlightEffects, so a whistle started now
        // would sound on after the flight.
        whistle = isTouchZombie ? null : SoundManager.instance.PlayAudio2DHaveControl(Whistle, true);
    }

    private static IEnumerator<Wait> ChangeTimeScaleDelay(float delay)
    {
        yield return Wait.Seconds(delay);
        // The ramp gives up once Stage leaves Flying, or it would overwrite the speeds that
        // TimeScaleProcess sets. It adds 3 per second of Clock.Delta, and the cap lets it end
        // exactly at InFlight.
        while (Stage == Flying && Clock.Speed < InFlight)
        {
            Clock.Speed = MathF.Min(Clock.Speed + (Clock.Delta * InFlight * 20), InFlight);
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// A short moment at normal speed lets the strike register before the held zombies are released
    /// into slow motion. Finished comes last because its handler may end the ride and despawn this
    /// object.
    /// </summary>
    private IEnumerator<Wait> TimeScaleProcess()
    {
        Clock.Speed = 1;
        yield return Wait.Seconds(0.1f);
        Stage = Falling;
        Gameplay.instance.ResumeAllZombie(ZombieHold.Ride);
        Clock.Speed = WhileFalling;
        yield return Wait.Seconds(1.5f);
        Clock.Speed = 1;
        Finished?.Invoke();
    }

    /// <summary>
    /// Runs at the strike and again on disabling; clearing the whistle leaves the second call
    /// nothing to stop.
    /// </summary>
    private void StopFlightEffects()
    {
        ImageEffects.Current.RadialBlur = 0;
        whistle.OrNone()?.Stop();
        whistle = null;
    }

    private void PauseWhistle() => whistle?.Pause();

    private void ResumeWhistle() => whistle?.Resume();
}
