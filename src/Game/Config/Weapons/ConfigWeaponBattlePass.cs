using SableFen.Game.PlayerData;

namespace SableFen.Game.Config;

/// <summary>One level of one part of a battle-pass gun, in the region where the player received it.</summary>
public sealed partial class ConfigWeaponBattlePassRecord
{
    public int id,
        GunId,
        RegionId,
        BaseDmg;
    public int partType,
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
        gold,
        delivery_time,
        skip_cost,
        medal;
}

public sealed partial class ConfigWeaponBattlePass() : GConfigDataTable<ConfigWeaponBattlePassRecord>("ConfigWeaponBattlePass")
{
    private readonly Dictionary<(int Gun, int Region), PartInfosPerGunV2> mapGunRegionPart = [];

    /// <summary>Every battle-pass gun can be received in the first region.</summary>
    public bool IsBpGun(int id) => count > 0 && GetPartInfosByGunId(id, 1).parts.Count > 0;

    /// <summary>By the region in which the player received the gun, else by the furthest that is open.</summary>
    public PartInfosPerGunV2 GetPartInfosByGunId(int gunId)
    {
        UserData player = ConfigManager.instance.game.player;
        return GetPartInfosByGunId(
            gunId,
            player.gunReceiveRegion.TryGetValue(gunId, out int region) ? region : ConfigManager.instance.game.FurthestRegion()
        );
    }

    public PartInfosPerGunV2 GetPartInfosByGunId(int gunId, int region)
    {
        if (!mapGunRegionPart.TryGetValue((gunId, region), out PartInfosPerGunV2? gun))
        {
            mapGunRegionPart[(gunId, region)] = gun = new PartInfosPerGunV2(gunId, region);
            foreach (ConfigWeaponBattlePassRecord part in records.Where(part => part.GunId == gunId && part.RegionId == region))
            {
                gun.SetGunPart((GunPartType)part.partType, part.level, part);
            }
        }

        return gun;
    }

    public int GetBaseDmg(int region, int gunId) =>
        records.Find(part => part.RegionId == region && part.GunId == gunId)?.BaseDmg ?? -1;

    protected override void OnDataLoaded() => mapGunRegionPart.Clear();
}
