using System.Numerics;
using SableFen.Game.Battle.Player;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies;

/// <summary>Blasts, flames, ice and lightning. They act at once and on the whole body.</summary>
public abstract partial class ZombieBase
{
    public virtual void BeHitSkill(
        ZombiePart part, AnimSkill skill, int damage, Vector3 pointHit, Vector3 dir, Skill_Type _Skill_Type,
        bool isRagdoll = false, ShockWave? shockWave = null, Flame? flame = null, Arrow? arrow = null, bool freezeBySkin = false)
    {
    }

    /// <summary>Damage that neither armour nor immunity keeps off.</summary>
    public virtual void ReduceHPBySkill(AnimSkill skill, int damage)
    {
    }

    private void UpdateBurning()
    {
    }
}
