using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>Which gun would do, and which part of the present one to upgrade.</summary>
public sealed partial class BattleRequireWarning
{
    private const int Parts = (int)GunPartType.Total;

    /// <summary>The parts in the order of the shop's bench.</summary>
    private static readonly GunPartType[] GunPartIndexMapInShop =
    [
        GunPartType.Ammo,
        GunPartType.Body,
        GunPartType.Barrel,
        GunPartType.Muzzle,
        GunPartType.Grip,
        GunPartType.Magazine,
    ];

    private static ConfigManager Tables => ConfigManager.instance;

    private static UserData Player => VSystem.instance.userData;

    /// <summary>The strongest owned gun of the right kind that does, or else just the strongest; -1 without any.</summary>
    public int GetBetterGunId()
    {
        List<ItemConfig> owned =
        [
            .. Tables
                .configItem.GetAllConfig()
                .Where(gun => VSystem.instance.CheckHaveGun(gun.idItem) && IsAskedFor(gun) && gun.levelUnlock >= Current.RegionId)
                .Select(gun => (Gun: gun, Best: GunStats.Of(gun.idItem, FullLevels(gun.idItem))))
                .OrderByDescending(one => one.Gun.levelUnlock)
                .ThenByDescending(one => one.Best.Damage)
                .ThenByDescending(one => one.Best.Clip)
                .Select(one => one.Gun),
        ];
        return (owned.Find(Passes) ?? owned.FirstOrDefault())?.idItem ?? -1;
    }

    /// <summary>The gun to have: an owned one, or the first that the quartermaster sells for this region.</summary>
    public int GetRecommendGunId() =>
        GetBetterGunId() is > 0 and var owned
            ? owned
            : Tables
                .configItem.GetAllConfig()
                .Where(gun =>
                    IsAskedFor(gun) && gun.gunTypeSpecial == (int)GUNTYPESPECIAL.NOMAL && gun.levelUnlock >= Current.RegionId
                )
                .MinBy(gun => gun.levelUnlock)
                ?.idItem
                ?? -1;

    public bool CanUpgradeToMax(int gunid)
    {
        int[] full = FullLevels(gunid);
        return Player.GetInfoGunById(gunid)?.part_levels.Where((level, part) => level < full[part]).Any() == true;
    }

    /// <summary>With every part that money buys, the gun would have all that it lacks.</summary>
    public bool CanUpgradeToPass(int gunid)
    {
        GunStats best = GunStats.Of(gunid, FullLevels(gunid));
        return requirements.TrueForAll(one => best.Of(one.type) is not { } value || value >= one.Goal);
    }

    /// <summary>
    /// The next part to buy for the chosen mission: one that meets a demand, the cheapest of them; else the cheapest that comes
    /// nearer to one. Ammunition when nothing helps.
    /// </summary>
    public GunPartType GetBestPartToUpgrade(int gunid)
    {
        GetRequirements();
        List<PartUpgradeInfo> parts = Candidates(gunid);
        List<PartUpgradeInfo> passing = parts.FindAll(part => part.passedStatNum > 0);
        if (passing.Count > 0)
        {
            passing.Sort(PartUpgradeInfo.InPassedOrder);
            return passing[0].type;
        }

        int least = parts.Count == 0 ? 0 : parts.Min(part => part.level);
        List<PartUpgradeInfo> nearest = parts.FindAll(part => part.level == least);
        nearest.Sort(PartUpgradeInfo.InCostOrder);
        return nearest.Count == 0 ? GunPartType.Ammo : nearest[0].type;
    }

    private List<PartUpgradeInfo> Candidates(int gunid)
    {
        var candidates = new List<PartUpgradeInfo>();
        if (Player.GetInfoGunById(gunid)?.part_levels is not { } levels)
        {
            return candidates;
        }

        int[] full = FullLevels(gunid);
        GunStats now = GunStats.Of(gunid, levels);
        for (int part = 0; part < Parts; part++)
        {
            var type = (GunPartType)part;
            if (
                levels[part] >= full[part]
                || Tables.configGunParts.GetPartInfosByGunId(gunid).GetGunPartByLevel(type, levels[part] + 1) is not { } row
            )
            {
                continue;
            }

            int[] more = [.. levels];
            more[part]++;
            GunStats next = GunStats.Of(gunid, more);
            var info = new PartUpgradeInfo(
                type,
                row.level,
                row.cash,
                row.gold,
                Array.IndexOf(GunPartIndexMapInShop, type),
                [
                    .. requirements
                        .Where(one => next.Of(one.type) > now.Of(one.type))
                        .Select(one => new StatUpgradeInfo(one.type, next.Of(one.type) ?? 0f, one.Goal)),
                ]
            );
            if (info.statUpgradeInfoList.Count > 0)
            {
                candidates.Add(info);
            }
        }

        return candidates;
    }

    private bool Passes(ItemConfig gun) =>
        Current
            .GetRequirement(regionMap.GetCurMissionId(), regionMap.GetCurMissionType(), gun.idItem)
            .TrueForAll(one => one.status == BattleRequirementStatus.Pass);

    private bool IsAskedFor(ItemConfig gun) => gunType == NewGunType.Unknown || gun.gunType == (int)gunType;

    private static int[] FullLevels(int gunid)
    {
        PartInfosPerGun parts = Tables.configGunParts.GetPartInfosByGunId(gunid);
        return [.. Enumerable.Range(0, Parts).Select(part => parts.NumPartLevelsWithoutMedal((GunPartType)part))];
    }
}
