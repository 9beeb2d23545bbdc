/*
 * Flies one bullet of the auto-aim gun from muzzle to target and reports the hit when its time is
 * up. Build makes the template, Init readies an instance for one flight, and Step moves it, lands
 * it and hands it back to the gun. The root travels straight or homes in, while the child with
 * trail and glow is lifted off that path to draw the arc. Instances are reused, so Init must set
 * anew whatever a flight changes.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Player;

/// <summary>A homing bullet: it leaves in an arc, follows its target and strikes on arrival.</summary>
public sealed class MyTrail : Component
{
    public const string Path = "Effects/MyTrail";

    /// <summary>
    /// LingersFor is in seconds. ArcShare is the arc's height per metre of distance: 10 m give 0.8
    /// m.
    /// </summary>
    private const float LingersFor = 0.1f,
        ArcShare = 0.08f,
        LongestFlight = 30f;

    /// <summary>
    /// Highest at 45% of the flight and back to zero at its end, so the light meets the root's path
    /// on arrival.
    /// </summary>
    private static readonly Curve curve = Curve.Eased((0f, 0f), (0.45f, 1f), (1f, 0f));

    /// <summary>Metres per second.</summary>
    public float speed = 55f;

    private GunController gunController = null!;
    private SceneObject child = null!;
    private ParticleSystem glow = null!;
    private ZombiePartDetectOnHit? part;
    private ZombieBase? target;
    /// <summary>
    /// Launched in Init, resumed around the hit and landed on arrival, so that the hit counts for
    /// the shot it belongs to.
    /// </summary>
    private Shot? shot;

    /// <summary>The life of the target that it is meant for. The pool may begin another with the same body meanwhile.</summary>
    private int life;
    private bool freezeBySkin,
        hasArrived;
    private float duration,
        height,
        timeMove;

    /// <summary>
    /// The bullet must already stand at the muzzle, as distance and direction are taken from its
    /// position. For 11 m at 55 m/s the flight lasts 0.2 s and the arc rises 0.88 m.
    /// </summary>
    public void Init(GunController gun, ZombiePartDetectOnHit? part, Vector3 des, bool freezebyskin)
    {
        gunController = gun;
        this.part = part;
        target = part?.zombieRoot.OrNone()?.Get<ZombieBase>();
        life = target?.uuid ?? 0;
        shot = ShotCounter.Launch();
        freezeBySkin = freezebyskin;
        float distance = Vector3.Distance(Object.Position, des);
        duration = distance / speed;
        height = distance * ArcShare;
        timeMove = 0f;
        hasArrived = false;
        Object.LookAt(des);
        // A random roll about the line of flight tips the arc to any side and leaves the direction
        // as it was, so bullets fired together fan out.
        Object.LocalRotation *= Angles.ToRotation(0f, 0f, Rng.OfLooks.Range(0f, 360f));
        child.LocalPosition = Vector3.Zero;
        glow.Clear();
    }

    private void Shine()
    {
        glow.Emit(Vector3.Zero, Vector3.Zero, 0.2f, LongestFlight, Color.FromBytes(80, 180, 255, 90));
        glow.Emit(Vector3.Zero, Vector3.Zero, 0.06f, LongestFlight, Color.FromBytes(225, 245, 255, 190));
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("MyTrail");
        var lifted = new SceneObject("Light", root);
        lifted.Add<TrailRenderer>(trail =>
        {
            trail.Texture = ParticleAtlas.Texture;
            trail.Cell = ParticleAtlas.Bolt;
            trail.IsAdditive = true;
            trail.Seconds = 0.12f;
            trail.StepLength = 0.3f;
            trail.StartWidth = 0.09f;
            trail.StartColor = Color.FromBytes(120, 225, 255);
            trail.EndColor = new Color(0.1f, 0.4f, 1f, 0f);
        });
        ParticleSystem glow = ParticlePresets.Glow(lifted, Color.White);
        glow.IsLocalSpace = true;
        glow.LargestNearEye = 0.05f;
        root.Add<MyTrail>(made => (made.child, made.glow) = (lifted, glow));
        return root;
    }

    protected override void Step()
    {
        timeMove += Clock.Delta;
        // After arrival timeMove counts again from zero, now for the time in which the trail
        // fades.
        if (hasArrived)
        {
            if (timeMove >= LingersFor)
            {
                gunController.Despawn(Object);
            }

            return;
        }

        // Not in the frame in which it leaves: all bullets of a shot would be one white ball on the muzzle.
        if (timeMove > 0f && glow.Particles.IsEmpty)
        {
            Shine();
        }

        // A part without a zombie is followed as long as it exists; one with a zombie only while
        // the same life goes on. Otherwise the bullet flies straight ahead and lands without a
        // hit.
        bool isHoming = part.Exists() && (target == null || (target.IsInitialized() && target.uuid == life));
        // Time decides, not contact: the duration is fixed at launch, even if the target moves. A
        // duration of zero arrives here at once, so the division below never meets it.
        if (timeMove >= duration)
        {
            hasArrived = true;
            timeMove = 0f;
            glow.Clear(); // All bullets of a shot end in one place, where together they would hide whom they hit.
            if (isHoming && GuiManager.instance.mainUIController.mainUIEvent is { } display)
            {
                Vector3 place = part!.Object.Position;
                using ShotCounter.Scope _ = ShotCounter.Resume(shot);
                display.BulletHitZombie(GunType.AutoAim, part, place, place, Object.Position, null, 0f, 0, freezeBySkin);
            }

            // Lands whether or not anybody was hit.
            shot?.Land();
        }

        // On arrival timeMove is zero again, which would give the curve's start, so its end is
        // asked for outright.
        child.LocalPosition = new Vector3(0f, curve.At(hasArrived ? 1f : timeMove / duration) * height, 0f);
        Object.Position =
            isHoming && part.Exists() ? Towards(part.Object.Position) : Object.Position + Object.Forward * (speed * Clock.Delta);
    }

    /// <summary>
    /// Never overshoots: with 1.1 m to go in a frame and 0.8 m left, it returns the place itself.
    /// That also keeps a distance of zero out of the division.
    /// </summary>
    private Vector3 Towards(Vector3 place)
    {
        Vector3 direction = place - Object.Position;
        float step = speed * Clock.Delta,
            left = direction.Length();
        return left <= step ? place : Object.Position + direction * (step / left);
    }
}
