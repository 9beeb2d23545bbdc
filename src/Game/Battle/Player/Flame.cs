using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Battle.Player;

/// <summary>A breath of the flame thrower. It drifts on until it dies, and sets on fire the first two things it meets.</summary>
public sealed class Flame : Component
{
    public const string Path = "Effects/EF_Flame";

    /// <summary>Of its damage, what a burning body takes again.</summary>
    public const float DAMAGE_PERCENT_ONFIRE = 0.4f;

    /// <summary>How often a flame that passes a bare head burns it.</summary>
    public const float HITSHOT_PERCENT = 0.1f;

    private const int MaxBurnt = 2;

    /// <summary>Which of three ways to burn, by percent.</summary>
    private static readonly int[] ONFIRE_ANIM_PERCENT = [33, 66, 100];

    public float lifeTime = 0.6f,
        speed = 0.34f;
    public int damage;
    public bool isCrit;

    private Vector3 fromPoint,
        toPoint,
        direction;
    private float currentTime;
    private int hitcounter;
    private Shot? shot;
    private bool freezeBySkin;

    public void Init(Vector3 des, int damage, bool isCrit, bool freezebyskin)
    {
        fromPoint = Object.Position;
        toPoint = des;
        direction = des - Object.Position;
        this.damage = damage;
        this.isCrit = isCrit;
        freezeBySkin = freezebyskin;
        currentTime = lifeTime;
        hitcounter = 0;
        shot = ShotCounter.Launch();
        Object.LookAt(des);
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("EF_Flame") { Layer = GlobalLayers.Bullet };
        root.Add<SphereCollider>(ball =>
        {
            ball.Radius = 0.45f;
            ball.IsTrigger = true;
        });
        root.Add<Body>(body => body.IsKinematic = true);
        ParticleSystem fire = ParticlePresets.Fireball(root, 0.42f);
        fire.IsAdditive = true; // Its smoke would hide those whom the player aims at.
        fire.StartColor = Color.White.WithAlpha(0.6f);
        fire.Cone = 16f;
        fire.StartSpeed = (1f, 4f);
        fire.StartLife = (0.22f, 0.5f);
        fire.Radius = 0.05f;
        fire.Drag = 1.5f;
        fire.StartSize = (0.09f, 0.2f);
        fire.EndSize = 5f;
        fire.Loops = true;
        fire.Rate = 52f;
        fire.PlaysOnEnable = true;
        root.Add<Flame>();
        return root;
    }

    protected override void Enabled() => Count(1);

    protected override void Disabled() => Count(-1);

    protected override void Step()
    {
        Object.Position += direction * (speed * Clock.Delta);
        currentTime -= Clock.Delta;
        if (currentTime <= 0f)
        {
            shot?.Land();
            EffectPoolManager.instance.DeSpawnEff(Object);
        }
    }

    protected override void TriggerEntered(Collider other)
    {
        if (hitcounter >= MaxBurnt)
        {
            return;
        }

        if (other.Object.Get<ZombieBase>() is { } zombie)
        {
            hitcounter++;
            shot?.Strike();
            SoundManager.instance.BodyBurns(Object.Position);
            using (ShotCounter.Resume(shot))
            {
                Burn(zombie);
            }

            SoundManager.instance.ZombieSuffers(zombie);
        }
        else
        {
            hitcounter += Projectiles.HitProp(other, shot, damage, isCrit) ? 1 : 0;
        }
    }

    private static void Count(int change)
    {
        if (VSystem.instance?.player is { gun: { } gun })
        {
            gun.flameCounter += change;
        }
    }

    private void Burn(ZombieBase zombie)
    {
        float radius = VSystem.instance.player?.gun.gunConfig?.radiusCast ?? 0f;
        bool meetsHead =
            zombie.headPart?.fastCollider.OrNone()?.IsCylindricalIntersect(fromPoint, toPoint, radius, out _, out _) == true;
        ZombieEquipment? worn = zombie.zombieEquipment.OrNone();
        ZombiePart part =
            worn is { hasShield: true } ? ZombiePart.Shield
            : meetsHead && worn is { hasHat: true } ? ZombiePart.Hat
            : meetsHead && worn is not { hasHat: true } && Rng.Value < MainUIEvent.Instance?.percentFlameHitHead ? ZombiePart.Head
            : ZombiePart.None;
        if (part != ZombiePart.None)
        {
            zombie.BeHit(damage, part, Object.Position, direction, isCrit, false, part != ZombiePart.Shield, freezeBySkin);
            return;
        }

        int roll = Rng.Range(1, 101),
            way = Array.FindIndex(ONFIRE_ANIM_PERCENT, upTo => roll <= upTo);
        AnimSkill skill = zombie.CanEffectByFlame() ? AnimSkill.OnFire1 + way : AnimSkill.Fire;
        zombie.BeHitSkill(
            ZombiePart.None,
            skill,
            damage,
            Object.Position,
            zombie.Object.Position,
            Skill_Type.FireEnvir,
            flame: this,
            freezeBySkin: freezeBySkin
        );
    }
}
