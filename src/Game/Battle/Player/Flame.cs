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

    /// <summary>Metres between two puffs of fire, the jet's width at the muzzle, and how it widens with the distance and with its square.</summary>
    private const float Spacing = 0.35f,
        Nozzle = 0.11f,
        Widening = 0.02f,
        Billowing = 0.007f;

    /// <summary>Seconds.</summary>
    private const float LongestFire = 0.32f;

    private static readonly Color[] jet =
    [
        new(1f, 0.9f, 0.7f, 0.3f),
        new(1f, 0.8f, 0.55f, 0.32f),
        new(1f, 0.55f, 0.3f, 0.28f),
        new(0.8f, 0.25f, 0.1f, 0f),
    ];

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
    private ParticleSystem fire = null!;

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
        ParticleSystem fire = ParticlePresets.Fireball(root);
        (fire.IsAdditive, fire.Cools) = (true, 0f); // Its smoke would hide those whom the player aims at.
        fire.Cover = 0.5f; // Many thin layers of light alone would sum to white.
        fire.Colors = jet;
        fire.Cone = 8f;
        fire.StartSpeed = (4f, 9f);
        fire.Radius = 0.03f;
        fire.Drag = 1.5f;
        fire.EndSize = 1.9f;
        root.Add<Flame>(flame => flame.fire = fire);
        return root;
    }

    protected override void Enabled() => Count(1);

    protected override void Disabled()
    {
        fire.Clear(); // Or they would come back with the next breath, where this one ended.
        Count(-1);
    }

    protected override void Step()
    {
        Fly(direction * (speed * Clock.Delta));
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

    /// <summary>Leaves fire all along its way, evenly at any frame rate: several breaths in a row make one jet.</summary>
    private void Fly(Vector3 way)
    {
        Vector3 start = Object.Position;
        float far = Vector3.Distance(fromPoint, start),
            length = way.Length(),
            left = MathF.Min(currentTime, LongestFire);
        fire.StartLife = (left * 0.5f, left); // None ends abruptly with this object.
        for (float at = MathF.Ceiling(far / Spacing) * Spacing; at < far + length; at += Spacing)
        {
            float wide = Nozzle + at * (Widening + at * Billowing);
            fire.StartSize = (wide * 0.7f, wide * 1.2f);
            Object.Position = start + way * ((at - far) / length);
            fire.Emit(1);
        }

        Object.Position = start + way;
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
