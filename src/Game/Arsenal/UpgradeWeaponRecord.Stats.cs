using SableFen.Game.Arsenal;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Config;

/// <summary>
/// What the gun does now: the row with the player's glove, the boosts of this battle and the mods counted in.
/// Worked out at every reading, since all of them change between battles. Skins change looks only.
/// </summary>
public sealed partial class UpgradeWeaponRecord
{
    /// <summary>Of one hit.</summary>
    public int damage_
    {
        get
        {
            float bonus = ConfigManager.instance.game.missionType() == RegionMissionType.PvP ? 0 : Glove?.damageBonus ?? 0;
            bonus += Boosts(BoostItems.IncreaseDamage50) ? 0.5f : 0;
            return (int)(damage + (bonus * damage));
        }
    }

    /// <summary>Milliseconds between two shots.</summary>
    public ushort fire_Rate
    {
        get
        {
            float faster = (Glove?.fireRateBonus ?? 0) + (Boosts(BoostItems.IncreaseFireSpeed30) ? 0.3f : 0);
            float mod = ModManager.Instance.GetActiveModStat(ModType.IncreaseFirerate, checkWQ: true) / 100;
            return (ushort)Math.Max(0, fireRate / (faster + mod + 1));
        }
    }

    /// <summary>Chance of a critical hit in percent.</summary>
    public byte riticalRate => (byte)Math.Min(100, fatalPercent * (Boosts(BoostItems.DoubleFatalRate) ? 2 : 1));

    public float radius_ => (int)Math.Max(radius, 0);

    public float radius_Cast => radiusCast;

    public ushort clipSize => (ushort)(maxClip + (Glove?.clipSizeExt ?? 0));

    public int penetrateLimit_ => penetrateLimit;

    /// <summary>Chance from 0 to 1 that a shot freezes.</summary>
    public float iceBulletRate_ => iceBulletRate + (Glove?.iceBulletRate ?? 0);

    /// <summary>Gloves stay at home when a challenge is fought.</summary>
    private static HandSkinRecord? Glove =>
        VSystem.instance is { userData.ActiveHandSkin: >= 1 and var glove, missiontype: not MissionType.Challenge }
            ? ConfigManager.instance.configHandSkin.GetIDSkinRecords(glove)
            : null;

    private static bool Boosts(BoostItems boost) => VSystem.instance?.curBoostItemUsed[(int)boost] == true;

    /// <summary>A battle-pass gun is as strong as the region in which the player received it.</summary>
    public void RecalGunDmg()
    {
        ConfigWeaponBattlePass passes = ConfigManager.instance.configBattlePassGun;
        if (passes.IsBpGun(idItem))
        {
            damage = passes.GetPartInfosByGunId(idItem).BaseDmg;
        }
    }

    public void RecalGunDmgByRegion(int region)
    {
        ConfigWeaponBattlePass passes = ConfigManager.instance.configBattlePassGun;
        if (passes.IsBpGun(idItem))
        {
            damage = passes.GetPartInfosByGunId(idItem, region).BaseDmg;
        }
    }
}
