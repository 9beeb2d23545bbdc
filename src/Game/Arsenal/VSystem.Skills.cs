/*
 * Adds up the rows of the ability table into one fresh record. The named getters only choose a
 * branch number and leave the work to GetTotalSkillByBranch, which reads the whole table again at
 * each call and keeps no result.
 */
using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>What all levels of the player's abilities come to: health, and the strength of every blast.</summary>
public sealed partial class VSystem
{
    /// <summary>
    /// Stands for no filter, so no real branch may use this number.
    /// </summary>
    private const int WholeTree = 0;

    public SkillSpAbConfig GetTotalSkill() => GetTotalSkillByBranch(WholeTree);

    public SkillSpAbConfig GetTotalFireSkill() => GetTotalSkillByBranch(1);

    public SkillSpAbConfig GetTotalIceSkill() => GetTotalSkillByBranch(2);

    public SkillSpAbConfig GetTotalLightningSkill() => GetTotalSkillByBranch(3);

    public SkillSpAbConfig GetTotalFireEnvirSkill() => GetTotalSkillByBranch(4);

    public SkillSpAbConfig GetTotalFireMiniGrenadeSkill() => GetTotalSkillByBranch(5);

    public SkillSpAbConfig GetTotalFireSpecialSkill() => GetTotalSkillByBranch(6);

    /// <summary>Each caller gets its own copy: battles modify some.</summary>
    public static SkillSpAbConfig GetTotalSkillByBranch(int branch)
    {
        var sum = new SkillSpAbConfig();
        foreach (SkillSpAbConfig row in ConfigManager.instance.configSkillSpAb)
        {
            // The whole sum takes rows of any tree, but a branch only those of tree 1. So the
            // branch totals need not add up to GetTotalSkill.
            if (branch == WholeTree || (row.tree == 1 && row.branch == branch))
            {
                sum.totalDam += row.totalDam;
                sum.areaOfEffect += row.areaOfEffect;
                sum.numChain += row.numChain;
                sum.timeAlive += row.timeAlive;
                sum.damPerSecond += row.damPerSecond;
                sum.HP += row.HP;
                sum.specialEff += row.specialEff;
                sum.percentdamageonboss += row.percentdamageonboss;
                sum.instancekill = row.instancekill;
            }
        }

        return sum;
    }
}
