using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>What a special ability leaves on a zombie for some seconds: fire, ice or lightning, on its limbs and on its health.</summary>
public sealed partial class ZombieSbApEffControl : Component
{
    public ZombieBase? zombie;

    /// <summary>Starts an effect in place of the one that runs. A freeze time of 0 leaves the ability its own duration.</summary>
    public void InitializeSpAb(SkillSpAbConfig fireSpABConfig, Vector3 pointHit, Skill_Type _Skill_Type, bool isRagdoll, byte freezeTime)
    {
    }

    /// <summary>Shows a look on the limbs.</summary>
    public void ActiveEffect(Skill_Type skilltype)
    {
    }

    /// <summary>Ends every look and thaws the zombie.</summary>
    public void DeActiveEffect()
    {
    }

    public void DeActiveEffect(Skill_Type animSkill)
    {
    }
}
