using System.Numerics;
using SableFen.Art.Effects;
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

    public const string HeadBurst = "Effects/EF_HeadBurst_0001",
        TornApart = "Effects/EF_TornApart_0001";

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

    /// <summary>The trunk bursts, and limbs are left.</summary>
    public void PlayEffectTornApart(Vector3 place) => dicPointPlay[place] = TornApart;

    /// <summary>Nothing is left but blood.</summary>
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

    /// <summary>Shows all that was queued. The battle's HUD calls this each frame.</summary>
    public void Update() => Show(isEndOfFrame: false);

    /// <summary>What a shot has torn off is gone from this frame on, so its blood must be there, too.</summary>
    public void UpdateAtEndOfFrame() => Show(isEndOfFrame: true);

    private void Show(bool isEndOfFrame)
    {
        if (dicPointPlay.Count == 0)
        {
            return;
        }

        foreach ((Vector3 place, string path) in dicPointPlay)
        {
            SceneObject? effect = PlayEffDelay(path, place);
            if (isEndOfFrame)
            {
                effect?.Get<Effect>()?.BeginAtOnce();
            }
        }

        dicPointPlay.Clear();
    }

    /// <summary>Null for flesh hits, which are bursts of an emitter in the scene.</summary>
    private static SceneObject? PlayEffDelay(string nameEff, Vector3 posView)
    {
        if (!nameEff.EndsWith("EF_BeShoot_0001", StringComparison.Ordinal))
        {
            SceneObject? effect = EffectPoolManager.instance.SpawnEff(nameEff);
            effect?.SetPose(posView, Quaternion.Identity);
            return effect;
        }

        ParticleEffects scene = ParticleEffects.instance;
        bool isNear = Vector3.Distance(Camera.Main?.Object.Position ?? posView, posView) < NearFlesh;
        EnvHitEff flesh = isNear ? scene.effBeShot_01 : scene.effBeShot_02;

        // It starts in front of the wound, or the body would hide it, and flies on with the bullet.
        Vector3 back = Vector3.Normalize((Camera.Main?.Object.Position ?? posView + Vector3.UnitZ) - posView);
        flesh.Object.SetPose(posView + back * OutOfTheBody, Angles.LookRotation(-back));
        flesh.Emit();
        return null;
    }

    private void Queue(EffectID effect, Vector3 place) => dicPointPlay[place] = VUtil.GetPathEffByID(effect);
}
