namespace SableFen.Game.Config;

/// <summary>One level of one part of a gun: what it adds and what it costs.</summary>
public sealed partial class GunPart
{
    public int gun_id, type, level;
    public int damage, damage_pvp;
    public float max_radius, max_radius_pvp;
    public int mag_size, mag_size_pvp;
    public float fire_rate, fire_rate_pvp;
    public int stability, stability_pvp;
    public int cash, gold;

    /// <summary>Seconds until a part paid in cash arrives, and the gold that brings it at once.</summary>
    public int delivery_time, skip_cost;
    public int medal;
}

public sealed partial class ConfigGunParts() : GConfigDataTable<GunPart>("ConfigGunParts");

/// <summary>One level of one part of a battle-pass gun, in the region where the player received it.</summary>
public sealed partial class ConfigWeaponBattlePassRecord
{
    public int id, GunId, RegionId, BaseDmg;
    public int partType, level;
    public int damage, damage_pvp;
    public float max_radius, max_radius_pvp;
    public int mag_size, mag_size_pvp;
    public float fire_rate, fire_rate_pvp;
    public int stability, stability_pvp;
    public int cash, gold, delivery_time, skip_cost, medal;
}

public sealed partial class ConfigWeaponBattlePass() : GConfigDataTable<ConfigWeaponBattlePassRecord>("ConfigWeaponBattlePass");
