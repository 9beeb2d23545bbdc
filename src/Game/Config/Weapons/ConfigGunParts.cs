using SableFen.Game.PlayerData;

namespace SableFen.Game.Config;

/// <summary>One level of one part of a gun: what it adds and what it costs.</summary>
public sealed partial class GunPart
{
    private const int SkipStep = 300;

    public int gun_id,
        type,
        level;
    public int damage,
        damage_pvp;
    public float max_radius,
        max_radius_pvp;
    public int mag_size,
        mag_size_pvp;
    public float fire_rate,
        fire_rate_pvp;
    public int stability,
        stability_pvp;
    public int cash,
        gold;

    /// <summary>Seconds until a part paid in cash arrives, and the gold that brings it at once.</summary>
    public int delivery_time,
        skip_cost;
    public int medal;

    /// <summary>Gold that brings the part now: less for every five minutes already waited, never below nothing.</summary>
    public int skip_cost_by_time
    {
        get
        {
            if (
                delivery_time > 0
                && ConfigManager.instance.game.player.WaitForPart(gun_id, (GunPartType)type, delivery_time) is { } delivery
            )
            {
                float steps = MathF.Floor((delivery_time - (long)delivery.Left.TotalSeconds) / (float)SkipStep);
                float cost = (1 - ((float)SkipStep / delivery_time * steps)) * skip_cost;
                skip_cost_by_time_ = Math.Clamp((int)MathF.Round(cost), 0, skip_cost);
            }

            return skip_cost_by_time_;
        }
    }

    /// <summary>The last answer, for the moment after the delivery.</summary>
    [NotInFile]
    public int skip_cost_by_time_;
}

public sealed partial class ConfigGunParts() : GConfigDataTable<GunPart>("ConfigGunParts")
{
    private readonly Dictionary<int, PartInfosPerGun> map_gunparts = [];

    public PartInfosPerGun GetPartInfosByGunId(int gunId)
    {
        ConfigWeaponBattlePass passes = ConfigManager.instance.configBattlePassGun;
        if (passes.IsBpGun(gunId))
        {
            return passes.GetPartInfosByGunId(gunId).V1Data;
        }

        if (!map_gunparts.TryGetValue(gunId, out PartInfosPerGun? gun))
        {
            map_gunparts[gunId] = gun = new PartInfosPerGun(gunId);
            foreach (GunPart part in records.Where(part => part.gun_id == gunId))
            {
                gun.SetGunPart((GunPartType)part.type, part.level, part);
            }
        }

        return gun;
    }

    /// <summary>Only battle-pass guns differ by region.</summary>
    public PartInfosPerGun? GetPartInfosByGunId(int gunId, int region)
    {
        ConfigWeaponBattlePass passes = ConfigManager.instance.configBattlePassGun;
        return passes.IsBpGun(gunId) ? passes.GetPartInfosByGunId(gunId, region).V1Data : null;
    }

    protected override void OnDataLoaded() => map_gunparts.Clear();
}
