using SableFen.Engine;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Config;

/// <summary>Works out a gun with all its parts: the row as sold, and what every owned level of every part adds. One for each question.</summary>
/// <param name="gid">Gun id.</param>
/// <param name="parts">A level for each part; nothing means the best of all.</param>
public sealed class GunPowerCalculator(int gid, int[]? parts)
{
    private const int PvP = (int)RegionMissionType.PvP;

    private UpgradeWeaponRecord? gun;
    private Sums pve,
        pvp;

    public int gun_id => gid;

    public int[]? part_levels { get; private set; } = parts;

    public void Calculate()
    {
        ConfigManager tables = ConfigManager.instance;
        if (tables.configBattlePassGun.IsBpGun(gid))
        {
            tables.configUpgradeItem.ReCalConfig();
        }

        Add(tables.configGunParts.GetPartInfosByGunId(gid));
    }

    /// <summary>A battle-pass gun as the given region hands it out.</summary>
    public void Calculate(int region)
    {
        ConfigManager tables = ConfigManager.instance;
        if (tables.configGunParts.GetPartInfosByGunId(gid, region) is not { } ofRegion)
        {
            Calculate();
            return;
        }

        tables.configUpgradeItem.ReCalConfigByRegion(region);
        Add(ofRegion);
    }

    /// <summary>A private copy of the gun's row with the sums in it. None for a gun that no table knows.</summary>
    /// <param name="missionType">The kind of region mission: battles against players have sums of their own.</param>
    public UpgradeWeaponRecord? GetUpgradeRec(int missionType)
    {
        if (gun?.Clone() is not { } row)
        {
            return null;
        }

        Sums sums = missionType == PvP ? pvp : pve;
        row.damage = sums.Damage;
        row.radius = sums.Radius;
        row.maxClip = unchecked((ushort)sums.Clip);
        row.fireRate = unchecked((ushort)(int)sums.Rate);
        row.alphaDownRadius = unchecked((byte)sums.Stability);
        return row;
    }

    private void Add(PartInfosPerGun info)
    {
        gun = ConfigManager.instance.configUpgradeItem.GetConfigByIdLevel(gid, 1);
        if (gun == null)
        {
            return;
        }

        part_levels ??= info.NumPartLevelList();
        pve = new Sums(gun.damage, gun.radius, gun.maxClip, gun.fireRate, gun.alphaDownRadius);
        pvp = new Sums(gun.damage_PvP, gun.radius_PvP, gun.maxClip_PvP, gun.fireRate_PvP, gun.alphaDownRadius_PvP);
        for (int part = 0; part < Math.Min(part_levels.Length, (int)GunPartType.Total); part++)
        {
            // A saved level above the table counts as the highest.
            for (int level = Math.Min(part_levels[part], info.NumPartLevels((GunPartType)part)); level > 0; level--)
            {
                if (info.GetGunPartByLevel((GunPartType)part, level) is not { } added)
                {
                    Log.WarnOnce($"Gun {gid} has no {(GunPartType)part} of level {level}.");
                    continue;
                }

                pve = pve.Plus(added.damage, added.max_radius, added.mag_size, added.fire_rate, added.stability);
                pvp = pvp.Plus(
                    added.damage_pvp,
                    added.max_radius_pvp,
                    added.mag_size_pvp,
                    added.fire_rate_pvp,
                    added.stability_pvp
                );
            }
        }
    }

    private readonly record struct Sums(int Damage, float Radius, int Clip, float Rate, int Stability)
    {
        public Sums Plus(int damage, float radius, int clip, float rate, int stability) =>
            new(Damage + damage, Radius + radius, Clip + clip, Rate + rate, Stability + stability);
    }
}
