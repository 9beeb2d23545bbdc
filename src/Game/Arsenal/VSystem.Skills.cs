using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>What all levels of the player's abilities come to: health, and the strength of every blast.</summary>
public sealed partial class VSystem
{
    private const int WholeTree = 0;

    public SkillSpAbConfig GetTotalSkill() => SumSkills(WholeTree);

    public SkillSpAbConfig GetTotalFireSkill() => SumSkills(1);

    public SkillSpAbConfig GetTotalIceSkill() => SumSkills(2);

    public SkillSpAbConfig GetTotalLightningSkill() => SumSkills(3);

    public SkillSpAbConfig GetTotalFireEnvirSkill() => SumSkills(4);

    public SkillSpAbConfig GetTotalFireMiniGrenadeSkill() => SumSkills(5);

    public SkillSpAbConfig GetTotalFireSpecialSkill() => SumSkills(6);

    /// <summary>Each caller gets its own copy: battles modify some.</summary>
    private static SkillSpAbConfig SumSkills(int branch)
    {
        var sum = new SkillSpAbConfig();
        foreach (SkillSpAbConfig row in ConfigManager.instance.configSkillSpAb)
        {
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
