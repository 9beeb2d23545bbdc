using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Battle.Player;

/// <summary>The armour that the player wears. It takes its share of every blow until it is used up.</summary>
public sealed class ArmorController : Component
{
    public int IDArmor;
    public int baseArmor,
        totalArmor;

    /// <summary>What is left of it.</summary>
    public int currentArmor;
    public ConfigPlayerArmorRecord? configPlayerArmorRecord;
    public ConfigUpgradeArmorRecord? upgradeArmorInfo;

    public void Init()
    {
        UserData profile = VSystem.instance.userData;
        IDArmor = profile.curArmor;
        configPlayerArmorRecord =
            IDArmor == 0 ? null : ConfigManager.instance.configPlayerArmor.GetConfigPlayerRecordByID(IDArmor);
        InfoArmor? owned = profile.armor.GetValueOrDefault(IDArmor);
        upgradeArmorInfo = configPlayerArmorRecord?.GetInfoUpgradeArmor(owned?.level ?? 1);
        baseArmor = configPlayerArmorRecord?.armor ?? 0;
        totalArmor = baseArmor + (upgradeArmorInfo?.valueArmor ?? 0);
        currentArmor = configPlayerArmorRecord == null ? 0 : owned?.durability ?? 0;
    }

    /// <summary>The part of a blow that the armour takes. The blow that breaks it is felt in full.</summary>
    public int ReduceDame(int dame)
    {
        if (totalArmor < 1)
        {
            return 0;
        }

        int absorbed = dame * (upgradeArmorInfo?.percentReduce ?? 0) / 100;
        bool holds = absorbed < currentArmor;
        if (absorbed > 0 && currentArmor == totalArmor)
        {
            VSystem.instance.ShowNotify("Your armour takes part of each blow, and wears out.");
        }

        if (!holds && currentArmor > 0)
        {
            VSystem.instance.ShowNotify(LoadingTips.ArmourAdvice);
        }

        currentArmor = holds ? currentArmor - absorbed : 0;
        if (VSystem.instance.userData.armor.TryGetValue(IDArmor, out InfoArmor? owned))
        {
            owned.durability = currentArmor;
        }

        return holds ? absorbed : 0;
    }

    protected override void Started() => Init();
}
