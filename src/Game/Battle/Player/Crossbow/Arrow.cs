using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Targets;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>
/// A bolt in flight. It follows the <see cref="DirectionLine"/> a point a frame and passes through as many bodies as the bow is
/// strong. Each step is swept with a ray: a trigger would tunnel in the frames between two physics steps.
/// </summary>
public sealed class Arrow : Component
{
    public const string Path = "Effects/EF_Arrow";

    private const float LifeTime = 5,
        Askew = 0.05f;

    /// <summary>Of its distance from the path, what the model keeps each frame: it is seen to leave the bow, not the eye.</summary>
    private const float Converges = 0.8f;

    private readonly List<Vector3> pos = [];
    private readonly List<RayHit> swept = [];

    /// <summary>Whom it has hurt, and whom it has been seen to pass. A whole row is hurt when it enters the first.</summary>
    private readonly List<SceneObject> struck = [];
    private readonly HashSet<ZombieBase> passed = [];
    private SceneObject model = null!;
    private TrailRenderer trail = null!;
    private UpgradeWeaponRecord bow = null!;
    private Shot? shot;
    private Vector3 fromPoint;
    private float currentTime;
    private int c,
        damage;
    private bool isCrit,
        freezeBySkin;

    /// <summary>Trials with target boards: there the whole way from the bow is tested, against everything solid.</summary>
    public static bool IsArrowEventMission() => Flow.Gameplay.IsTargetBattle;

    /// <summary>Leaves a stuck arrow in place of the one that flew.</summary>
    /// <param name="parent">What it moves with.</param>
    /// <param name="isZombie">In anything harder than a body it sits a little askew.</param>
    public static void CreateArrowInEnv(SceneObject arrow, Vector3 hitPoint, SceneObject? parent, bool showEffect, bool isZombie)
    {
        if (EffectPoolManager.instance.SpawnEff(ArrowInEnv.Path) is not { } stuck)
        {
            return;
        }

        static float Shift() => Rng.OfLooks.Range(-Askew, Askew);
        Quaternion shift = isZombie ? default : new Quaternion(Shift(), Shift(), Shift(), Shift());
        stuck.SetPose(hitPoint, Quaternion.Normalize(arrow.Rotation + shift));
        stuck.LocalScale = arrow.LocalScale;
        if (parent != null)
        {
            stuck.SetParent(parent);
        }

        stuck.Get<ArrowInEnv>()!.Init(showEffect);
    }

    /// <summary>Returns the stuck arrows under an object to the pool.</summary>
    public static void RemoveAllArrowInEnv(SceneObject root) =>
        root.GetAllBelow<ArrowInEnv>(hidden: true).ForEach(stuck => EffectPoolManager.instance.DeSpawnEff(stuck.Object));

    /// <summary>Called where it was spawned, at the bow.</summary>
    public void Init(DirectionLine line, UpgradeWeaponRecord bow, int damage, bool isCrit, bool freezebyskin)
    {
        this.bow = bow;
        this.damage = damage;
        this.isCrit = isCrit;
        freezeBySkin = freezebyskin;
        c = 0;
        currentTime = LifeTime;
        shot = ShotCounter.Launch();
        struck.Clear();
        passed.Clear();
        pos.Clear();
        pos.AddRange(line.points.Select(line.Object.ToWorldPoint));
        Vector3 muzzle = Object.Position;
        fromPoint = line.Object.Position;
        Object.SetPose(fromPoint, line.Object.Parent!.Rotation);
        Object.LocalScale = new Vector3(bow.arrowSize);
        model.Position = muzzle;
        trail.StartWidth = bow.arrowTrailSize * 0.2f;
        trail.EndWidth = trail.StartWidth * 2;
        trail.Clear();
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("EF_Arrow");
        var model = new SceneObject("Model", root);
        model.Add<MeshRenderer>(drawer => (drawer.Mesh, drawer.Material) = (ArrowShape.Mesh, Guns.Material));
        TrailRenderer trail = model.Add<TrailRenderer>(made =>
        {
            made.Texture = ParticleAtlas.Texture;
            made.Cell = ParticleAtlas.Bolt;
            made.IsLit = true;
            made.Seconds = 0.22f;
            made.StepLength = 0.5f;
            made.StartColor = Color.FromBytes(230, 232, 240, 120);
        });
        root.Add<Arrow>(made => (made.model, made.trail) = (model, trail));
        return root;
    }

    protected override void Step()
    {
        if (Clock.Delta <= 0)
        {
            return;
        }

        currentTime -= Clock.Delta;
        using ShotCounter.Scope _ = ShotCounter.Resume(shot);
        if (MainUIEvent.Instance is not { } display || c >= pos.Count - 1 || currentTime <= 0 || Advance(display))
        {
            shot?.Land();
            EffectPoolManager.instance.DeSpawnEff(Object);
        }
    }

    /// <summary>True when something has stopped it.</summary>
    private bool Advance(MainUIEvent display)
    {
        Vector3 from = pos[c],
            to = pos[++c];
        Object.SetPose(to, Angles.LookRotation(to - from));
        model.LocalPosition *= Converges;
        if (IsArrowEventMission())
        {
            // Triggers sense who walks through them, and stop no arrow.
            return Physics.RayCast(
                    pos[0],
                    Vector3.Normalize(to - pos[0]),
                    out RayHit first,
                    Vector3.Distance(pos[0], to),
                    triggers: false
                ) && HandleHit(display, first.Collider, first.Point);
        }

        VUtil.GetZombieColForGun(from, to, bow.radiusCast, swept);
        foreach (RayHit hit in swept)
        {
            if (hit.Collider.Exists() && HandleHit(display, hit.Collider, hit.Point))
            {
                return true;
            }
        }

        return false;
    }

    private bool HandleHit(MainUIEvent display, Collider collider, Vector3 hitPoint)
    {
        if (collider.Object.GetAbove<ZombieBase>() is { } zombie)
        {
            bool isLast = passed.Count >= bow.penetrateLimit_ - 1;
            Vector3 beyond = hitPoint + (2 * (hitPoint - fromPoint));
            return !passed.Contains(zombie)
                && display.FireDoneArrow(fromPoint, beyond, zombie, isLast ? Object : null, struck, freezeBySkin)
                && passed.Add(zombie)
                && isLast;
        }

        if (collider.Object.GetAbove<TargetObject>() is { } board)
        {
            ShotCounter.Strike();
            board.Behit(hitPoint);
            if (board.Object.Active)
            {
                CreateArrowInEnv(Object, hitPoint, board.Object, showEffect: false, isZombie: false);
            }

            return true;
        }

        if (
            !Projectiles.HitProp(collider, shot, damage, isCrit)
            && collider.Object.Get<ControlEffectObject>() is { effectType: not EffectType.None } surface
        )
        {
            display.BulletFreeHit(fromPoint, hitPoint - fromPoint, GunType.Crossbow, bow.trailSize, 0);
            if (
                surface.effectType != EffectType.Ground
                || !(Splash.At(hitPoint, Splash.Bullet) || OpenShaft.At(hitPoint) != null)
            )
            {
                CreateArrowInEnv(Object, hitPoint, null, showEffect: true, isZombie: false);
            }
        }

        return true;
    }
}
