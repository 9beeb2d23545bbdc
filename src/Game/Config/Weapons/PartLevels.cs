using SableFen.Game.PlayerData;

namespace SableFen.Game.Config;

/// <summary>The levels of the six parts of one gun. Level 0 is the gun as it was bought, so it has no row.</summary>
public abstract class PartLevels<T>
    where T : class
{
    public Dictionary<GunPartType, List<T?>> parts { get; } = [];

    public virtual void ResizeList(GunPartType type, int level)
    {
        if (!parts.TryGetValue(type, out List<T?>? levels))
        {
            parts[type] = levels = [];
        }

        while (levels.Count <= level)
        {
            levels.Add(null);
        }
    }

    public T? GetGunPartByLevel(GunPartType type, int level) =>
        parts.TryGetValue(type, out List<T?>? levels) && level >= 0 && level < levels.Count ? levels[level] : null;

    public virtual void SetGunPart(GunPartType type, int level, T p)
    {
        ResizeList(type, level);
        parts[type][level] = p;
    }

    /// <summary>The highest level of a part; 0 when the gun has none of it.</summary>
    public int NumPartLevels(GunPartType type) => parts.TryGetValue(type, out List<T?>? levels) ? levels.Count - 1 : 0;

    /// <summary>The highest level that money alone buys.</summary>
    public int NumPartLevelsWithoutMedal(GunPartType type)
    {
        int level = parts.TryGetValue(type, out List<T?>? levels)
            ? levels.FindLastIndex(row => row != null && MedalOf(row) == 0)
            : -1;
        return level < 0 ? 1 : level;
    }

    /// <summary>Every part at its best.</summary>
    public int[] NumPartLevelList()
    {
        int[] levels = new int[(int)GunPartType.Total];
        for (int i = 0; i < levels.Length; i++)
        {
            levels[i] = NumPartLevels((GunPartType)i);
        }

        return levels;
    }

    protected abstract int MedalOf(T row);
}

public sealed class PartInfosPerGun(int id) : PartLevels<GunPart>
{
    public int gun_id { get; } = id;

    protected override int MedalOf(GunPart row) => row.medal;
}

/// <summary>The parts of a battle-pass gun received in one region.</summary>
public sealed class PartInfosPerGunV2(int gun, int region) : PartLevels<ConfigWeaponBattlePassRecord>
{
    public int GunId => gun;

    public int RegionId => region;

    public int BaseDmg { get; private set; }

    /// <summary>The same parts for whoever knows ordinary guns only.</summary>
    public PartInfosPerGun V1Data { get; } = new(gun);

    public override void SetGunPart(GunPartType type, int level, ConfigWeaponBattlePassRecord p)
    {
        base.SetGunPart(type, level, p);
        BaseDmg = p.BaseDmg;
        V1Data.SetGunPart(type, level, PortBpRecord(p));
    }

    public static GunPart PortBpRecord(ConfigWeaponBattlePassRecord rc) =>
        new()
        {
            gun_id = rc.GunId,
            type = rc.partType,
            level = rc.level,
            damage = rc.damage,
            damage_pvp = rc.damage_pvp,
            max_radius = rc.max_radius,
            max_radius_pvp = rc.max_radius_pvp,
            mag_size = rc.mag_size,
            mag_size_pvp = rc.mag_size_pvp,
            fire_rate = rc.fire_rate,
            fire_rate_pvp = rc.fire_rate_pvp,
            stability = rc.stability,
            stability_pvp = rc.stability_pvp,
            cash = rc.cash,
            gold = rc.gold,
            delivery_time = rc.delivery_time,
            skip_cost = rc.skip_cost,
            medal = rc.medal,
        };

    protected override int MedalOf(ConfigWeaponBattlePassRecord row) => row.medal;
}
