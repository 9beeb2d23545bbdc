using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>What a special ability leaves on a zombie for some seconds: fire, ice or lightning, on its limbs and on its health.</summary>
public sealed partial class ZombieSbApEffControl : Component
{
    private const float TickSeconds = 1f;

    private static readonly BonePartName[] shownOn =
    [
        BonePartName.KneeLeft,
        BonePartName.KneeRight,
        BonePartName.ForeArmLeft,
        BonePartName.ForeArmRight,
        BonePartName.AbdominalCenter,
    ];

    public ZombieBase? zombie;
    public int totalDam,
        damPerSecond;

    /// <summary>Seconds left.</summary>
    public float timeAlive;

    /// <summary>Of lightning: the share of the usual pace, in percent.</summary>
    public float specialEff;

    /// <summary>The effect that runs, and how the zombie's hits and clips know it.</summary>
    public Skill_Type skilltype;
    public AnimSkill animSkill;

    public bool IsUpdateSpab;

    private float elapsedTime;

    /// <summary>Whoever has burnt stays black for the rest of his life, and as a corpse.</summary>
    private bool isCharred;

    /// <summary>Starts an effect in place of the one that runs. A freeze time of 0 leaves the ability its own duration.</summary>
    public void InitializeSpAb(
        SkillSpAbConfig fireSpABConfig,
        Vector3 pointHit,
        Skill_Type _Skill_Type,
        bool isRagdoll,
        byte freezeTime
    )
    {
        DeActiveEffect();
        totalDam = fireSpABConfig.totalDam;
        damPerSecond = fireSpABConfig.damPerSecond;
        specialEff = fireSpABConfig.specialEff;
        timeAlive = freezeTime != 0 ? freezeTime : fireSpABConfig.timeAlive;
        skilltype = _Skill_Type;
        animSkill = _Skill_Type is Skill_Type.FireEnvir or Skill_Type.FireMiniGrenade or Skill_Type.FireSpecal
            ? AnimSkill.Fire
            : (AnimSkill)_Skill_Type;
        IsUpdateSpab = true;
        if (zombie.Exists())
        {
            Strike(zombie, fireSpABConfig, pointHit, isRagdoll);
            if (freezeTime != 0)
            {
                zombie.Tell(CombatEventType.Frozen);
            }
        }
    }

    /// <summary>Shows a look on the limbs.</summary>
    public void ActiveEffect(Skill_Type skilltype)
    {
        bool isLarge = skilltype is Skill_Type.Fire or Skill_Type.FireEnvir or Skill_Type.FireMiniGrenade;
        foreach (EffectSkillOnPart limb in Object.GetAllBelow<EffectSkillOnPart>())
        {
            limb.PlayEffect(skilltype, Object.LocalScale.X * (isLarge ? 2f : 1f));
        }

        isCharred |= skilltype is not (Skill_Type.None or Skill_Type.Ice or Skill_Type.Lightning);
        StatusMaterials.Show(Object, skilltype);
    }

    public void ActiveEffect() => ActiveEffect(skilltype);

    /// <summary>Ends every look, and whatever held the zombie.</summary>
    public void DeActiveEffect()
    {
        LetGo();
        foreach (EffectSkillOnPart limb in Object.GetAllBelow<EffectSkillOnPart>(hidden: true))
        {
            limb.StopEffect();
        }

        CleanSkin();
    }

    /// <summary>Ends one look. The zombie gets its own pace back, unless another effect or slow motion still holds it.</summary>
    public void DeActiveEffect(Skill_Type animSkill)
    {
        foreach (EffectSkillOnPart limb in Object.GetAllBelow<EffectSkillOnPart>(hidden: true))
        {
            limb.StopEffect(animSkill);
        }

        if (!IsUpdateSpab || animSkill == skilltype)
        {
            LetGo();
            CleanSkin();
        }
    }

    protected override void Started()
    {
        zombie ??= Object.Get<ZombieBase>();
        if (zombie != null)
        {
            zombie.OnZombieInit += BeginClean;
            zombie.OnZombieDestroyed += Stop;
        }

        MarkLimbs();
    }

    protected override void Step()
    {
        if (!IsUpdateSpab)
        {
            return;
        }

        elapsedTime += Clock.Delta;
        if (elapsedTime <= TickSeconds)
        {
            return;
        }

        elapsedTime = 0f;
        if (zombie.Exists() && zombie.IsInitialized() && !zombie.isDeadAlready)
        {
            zombie.ReduceHPBySkill(animSkill, damPerSecond);
        }

        timeAlive -= 1f;
        if (timeAlive <= 0f)
        {
            DeActiveEffect(skilltype);
            IsUpdateSpab = false;
        }
    }

    /// <summary>The opening blow and what comes with it.</summary>
    private void Strike(ZombieBase victim, SkillSpAbConfig ability, Vector3 pointHit, bool isRagdoll)
    {
        switch (skilltype)
        {
            case Skill_Type.Lightning:
                victim.SetAnimationSpeed(specialEff / 100f);
                break;
            case Skill_Type.Ice:
                victim.FreezeZombie();
                break;
            case Skill_Type.Fire when victim.IsBoss():
                totalDam = (int)(ability.percentdamageonboss / 100f * victim.totalHP);
                break;
            case Skill_Type.Fire when ability.instancekill == 1:
                totalDam = victim.totalHP;
                break;
        }

        ActiveEffect(skilltype);
        victim.BeHitSkill(ZombiePart.None, animSkill, totalDam, pointHit, Object.Position - pointHit, skilltype, isRagdoll);
    }

    /// <summary>Ends what ice and lightning do to its pace.</summary>
    private void LetGo()
    {
        if (zombie.Exists())
        {
            zombie.UnfreezeZombie();
            zombie.SetAnimationSpeed(1f);
        }
    }

    private void BeginClean()
    {
        isCharred = false;
        Stop();
    }

    private void Stop()
    {
        IsUpdateSpab = false;
        skilltype = Skill_Type.None;
        DeActiveEffect();
    }

    /// <summary>Ice thaws, soot stays.</summary>
    private void CleanSkin() => StatusMaterials.Show(Object, isCharred ? Skill_Type.Fire : Skill_Type.None);

    /// <summary>Bodies whose template marks no places show the looks on shins, forearms and belly.</summary>
    private void MarkLimbs()
    {
        if (Object.GetBelow<EffectSkillOnPart>(hidden: true) != null)
        {
            return;
        }

        bool isMarked = false;
        foreach (BonePartName place in shownOn)
        {
            if (ZombieBone.Find(Object, place) is { } bone)
            {
                bone.Add<EffectSkillOnPart>(limb => limb.isCanEffIce = place == BonePartName.AbdominalCenter);
                isMarked = true;
            }
        }

        if (!isMarked)
        {
            Object.Add<EffectSkillOnPart>(limb => limb.isCanEffIce = true);
        }
    }
}
