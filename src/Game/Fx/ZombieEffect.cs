using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Fx;

/// <summary>
/// What bursts, splashes and shatters on zombies. Queued by place and shown once a frame, so that many hits at one point
/// show one effect.
/// </summary>
public sealed class ZombieEffect : Singleton<ZombieEffect>
{
    /// <summary>Flesh hits are so frequent that the scene keeps two emitters for them, one for each side of this distance.</summary>
    private const float NearFlesh = 15f,
        OutOfTheBody = 0.2f;

    public const string HeadBurst = "Effects/EF_HeadBurst_0001";

    private readonly Dictionary<Vector3, string> dicPointPlay = [];

    /// <summary>A fighter of the player-versus-player battles is hit.</summary>
    public void PlayBeHitEffect(Vector3 pos) => Queue(EffectID.BeShoot, pos);

    public void PlayEffectByPart(Vector3 vector3, ZombiePart zombiePart) =>
        Queue(zombiePart == ZombiePart.Shield ? EffectID.GunHitWoodShield : EffectID.BeShoot, vector3);

    public static bool IsWooden(int shieldId) => shieldId is 401 or 1020 or 1140 or 1260;

    /// <summary>A hit on a shield shows what it is made of.</summary>
    public void PlayEffectByPart(Vector3 vector3, ZombiePart zombiePart, int shieldId) =>
        Queue(
            zombiePart != ZombiePart.Shield ? EffectID.BeShoot
                : IsWooden(shieldId) ? EffectID.GunHitWoodShield
                : EffectID.GunHitIronShield,
            vector3
        );

    /// <summary>A limb or the torso bursts.</summary>
    public void PlayEffectZombiePartDead(Vector3 vector3) => Queue(EffectID.ZombiePartDead, vector3);

    /// <summary>The head is shot away.</summary>
    public void PlayEffectHeadBurst(Vector3 place) => dicPointPlay[place] = HeadBurst;

    public void PlayEffectExplosionZombie(Vector3 vector3) => Queue(EffectID.BodyExplosion, vector3);

    /// <summary>A frozen zombie shatters.</summary>
    public void PlayEffectIceExplosionZombie(Vector3 vector3) => Queue(EffectID.ZombieIceExplosionDead, vector3);

    public void PlayEffectZombiePumpkin(Vector3 vector3) =>
        Queue(
            DeviceInfo.instance.performanceLevel == PerformanceLevel.High
                ? EffectID.Pumpkin_HeadShot_High
                : EffectID.Pumpkin_HeadShot,
            vector3
        );

    /// <summary>A festive hat is shot off.</summary>
    public void PlayEffectSnowHeadShot(Vector3 vector3) => Queue(EffectID.Snow_HeadShot, vector3);

    /// <summary>Shows all that was queued. The battle's HUD calls this each frame, and at the end of one in which a shot has hit.</summary>
    public void Update()
    {
        if (dicPointPlay.Count == 0)
        {
            return;
        }

        foreach ((Vector3 place, string path) in dicPointPlay)
        {
            PlayEffDelay(path, place);
        }

        dicPointPlay.Clear();
    }

    private static void PlayEffDelay(string nameEff, Vector3 posView)
    {
        if (!nameEff.EndsWith("EF_BeShoot_0001", StringComparison.Ordinal))
        {
            if (EffectPoolManager.instance.SpawnEff(nameEff) is { } effect)
            {
                effect.SetPose(posView, Quaternion.Identity);
            }

            return;
        }

        ParticleEffects scene = ParticleEffects.instance;
        bool isNear = Vector3.Distance(Camera.Main?.Object.Position ?? posView, posView) < NearFlesh;
        EnvHitEff flesh = isNear ? scene.effBeShot_01 : scene.effBeShot_02;

        // It starts in front of the wound, or the body would hide it, and flies on with the bullet.
        Vector3 back = Vector3.Normalize((Camera.Main?.Object.Position ?? posView + Vector3.UnitZ) - posView);
        flesh.Object.SetPose(posView + back * OutOfTheBody, Angles.LookRotation(-back));
        flesh.Emit();
    }

    private void Queue(EffectID effect, Vector3 place) => dicPointPlay[place] = VUtil.GetPathEffByID(effect);
}
