/*
 * Carries a trigger sphere towards a point and strikes what it touches on the way. Init sets
 * course, damage and a new shot; Step moves the wave until lifeTime is over, then lands the shot
 * and gives the object back to the effect pool. Because the object is used again, Init has to run
 * at each launch to reset time and course.
 */
using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Battle.Player;

/// <summary>A wall of sound that throws over everybody on its way.</summary>
public sealed class ShockWave : Component
{
    public const string Path = "Effects/EF_ShockWave";

    /// <summary>
    /// speed is the share of the way to the target flown in a second, not metres: with these values
    /// a target 20 m off gives about 5.4 m in 0.75 s, and a farther one a faster wave.
    /// </summary>
    public float lifeTime = 0.75f,
        speed = 0.36f;
    public int damage;
    public bool isCrit;

    private Vector3 move;
    private float currentTime;
    private Shot? shot;
    private bool freezeBySkin,
        isMoving;

    public void Init(Vector3 des, int damage, bool isCrit, bool freezebyskin)
    {
        this.damage = damage;
        this.isCrit = isCrit;
        freezeBySkin = freezebyskin;
        move = des - Object.Position;
        currentTime = 0f;
        shot = ShotCounter.Launch();
        isMoving = false;
        Object.LookAt(des);
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("EF_ShockWave") { Layer = GlobalLayers.Bullet };
        root.Add<SphereCollider>(ball =>
        {
            ball.Radius = 1.3f;
            ball.IsTrigger = true;
        });
        root.Add<Body>(body => body.IsKinematic = true);
        ParticleSystem rings = ParticlePresets.Shock(root, Color.FromBytes(130, 180, 235, 64), 0.7f, 0.35f);
        rings.Object.LocalRotation = Quaternion.Identity;
        rings.Object.LocalPosition = Vector3.Zero;
        rings.EndSize = 4.5f;
        rings.Loops = true;
        rings.Rate = 16f;
        // Plays whenever the object is enabled, so Init need not start the particles when the wave
        // leaves the pool again.
        rings.PlaysOnEnable = true;
        ParticleSystem dust = ParticlePresets.GroundDust(root, Color.FromBytes(160, 160, 168), 0.35f);
        dust.Loops = true;
        dust.Rate = 34f;
        dust.PlaysOnEnable = true;
        root.Add<ShockWave>();
        return root;
    }

    /// <summary>What is left in the air would come back with the next wave, where this one ended.</summary>
    protected override void Disabled() =>
        Object.GetAllBelow<ParticleSystem>(hidden: true).ForEach(particles => particles.Clear());

    protected override void Step()
    {
        // The first step after Init only sets the flag; neither time nor distance counts yet.
        if (!isMoving)
        {
            isMoving = true;
            return;
        }

        currentTime += Clock.Delta;
        if (currentTime < lifeTime)
        {
            Object.Position += move * (speed * Clock.Delta);
            return;
        }

        shot?.Land();
        EffectPoolManager.instance.DeSpawnEff(Object);
    }

    protected override void TriggerEntered(Collider other)
    {
        if (other.Object.Get<ZombieBase>() is { } zombie)
        {
            // Points from the wave to 1 m above the zombie's position, and is not normalized: a
            // gap of 1 m gives a push of length 2.
            Vector3 away = (zombie.Object.Position + Vector3.UnitY - Object.Position) * 2f;
            shot?.Strike();
            SoundManager.instance.BodyBlownOver(Object.Position);
            using ShotCounter.Scope _ = ShotCounter.Resume(shot);
            // The scope opened above lasts to the end of this branch, so the hit is dealt with
            // under this wave's shot.
            zombie.BeHitSkill(
                ZombiePart.None,
                AnimSkill.Fire,
                damage,
                Object.Position,
                away,
                Skill_Type.None,
                isRagdoll: true,
                shockWave: this,
                freezeBySkin: freezeBySkin
            );
            SoundManager.instance.ZombieSuffers(zombie);
        }
        else
        {
            // The answer is not needed: the wave flies on through whatever it meets.
            Projectiles.HitProp(other, shot, damage, isCrit);
        }
    }
}
