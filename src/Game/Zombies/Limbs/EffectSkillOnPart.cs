/*
 * Attaches ability effects to the limb that carries this component. PlayEffect gets an effect
 * through LookOf, which reuses the cached one or spawns it from the pool, then resets its pose,
 * sets its particle size and shows it. StopEffect parks it far away, and the next PlayEffect of
 * the same skill brings it back.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>
/// Shows what an ability does to one limb. Each effect is made once and cached: it is only moved out of sight, so that burning
/// the same zombie again costs nothing.
/// </summary>
public sealed class EffectSkillOnPart : Component
{
    private const int StepOnLimb = 4;
    private const float TrunkDepth = 0.24f;

    private static readonly Vector3 outOfSight = new(99999f);
    private static readonly HashSet<string> trunks =
    [
        "Bip001 Spine1",
        "ZM_Eff_Fly",
        "Boomer_FastCollider",
        "Desmodus_FastCollider",
        "Bip002 Spine2",
        "ToadHead_FastCollider",
    ];

    /// <summary>Also shows fire and ice, which are large and sit on the trunk only.</summary>
    public bool isCanEffIce;

    private readonly Dictionary<Skill_Type, SceneObject> dicGOEff = [];

    public void PlayEffect(Skill_Type animSkill, float size)
    {
        bool isTrunkOnly = animSkill is Skill_Type.Fire or Skill_Type.Ice or Skill_Type.FireEnvir or Skill_Type.FireMiniGrenade;
        // The trunk test stands first, so a limb that may not burn or freeze never spawns the
        // large effect.
        if ((isTrunkOnly && !isCanEffIce) || LookOf(animSkill) is not { } effect)
        {
            return;
        }

        effect.SetParent(Object);
        // A cached effect may still be parked out of sight, and the shift below is added to its
        // position; without this reset it would stay away or creep forward with each call.
        effect.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        effect.LocalScale = Vector3.One;
        if (isCanEffIce && Object.GetAbove<ZombieBase>() is { } zombie)
        {
            // Within the trunk nobody would see it.
            effect.Position += zombie.Object.Forward * (TrunkDepth * zombie.Object.Scale.Z);
        }

        if (effect.GetBelow<ParticleSystem>(hidden: true) is { } particles)
        {
            particles.StartSize = size;
        }

        effect.SetActiveWithChildren(true);
        if (isTrunkOnly && Object.GetAbove<ZombieBase>() is { } burning)
        {
            effect.Get<BodyFlames>()?.Engulf(burning);
        }
    }

    public void StopEffect(Skill_Type animSkill)
    {
        if (dicGOEff.TryGetValue(animSkill, out SceneObject? effect) && effect.Exists())
        {
            // It stays active, parented and in the dictionary; only its position changes.
            effect.Position = outOfSight;
        }
    }

    public void StopEffect()
    {
        foreach (Skill_Type look in dicGOEff.Keys)
        {
            StopEffect(look);
        }
    }

    /// <summary>
    /// A value that was already set to true survives, whatever the object is called.
    /// </summary>
    protected override void Started() => isCanEffIce |= trunks.Contains(Object.Name);

    private SceneObject? LookOf(Skill_Type animSkill)
    {
        if (dicGOEff.TryGetValue(animSkill, out SceneObject? known) && known.Exists())
        {
            return known;
        }

        string path = ConfigManager.instance.configSkillSpAbEff.GetSkillSpAbEff((int)animSkill, StepOnLimb);
        SceneObject? spawned = path.Length == 0 ? null : EffectPoolManager.instance.SpawnEff(path);
        // A failed spawn is not remembered, so the next call looks up the path and tries again.
        if (spawned != null)
        {
            dicGOEff[animSkill] = spawned;
        }

        return spawned;
    }
}
