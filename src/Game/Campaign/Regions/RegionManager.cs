using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Campaign.Regions;

/// <summary>The campaign: a chain of regions, of which one is active and one is being looked at.</summary>
public sealed partial class RegionManager
{
    private bool isinit;

    /// <summary>The first region not yet done.</summary>
    public int curActiveRegion { get; private set; } = 1;

    /// <summary>The region on display.</summary>
    public Region curRegion { get; private set; } = null!;

    public IReadOnlyList<RegionConfig> regionConfigs { get; private set; } = [];

    /// <summary>The mission launched last, until the game ends.</summary>
    public int last_battle_id { get; private set; }

    public RegionMissionType last_battle_type { get; private set; } = RegionMissionType.Farm;

    public int MaxRegion => regionConfigs.Count;

    private static List<RegionStoreData> Saved => VSystem.instance.userData.regionStoreDatas;

    public void Init()
    {
        if (isinit)
        {
            return;
        }

        isinit = true;
        regionConfigs = ConfigManager.instance.configRegion.records;
        curActiveRegion = GetCurActiveRegion();
        curRegion = new Region(this);
        curRegion.Init(curActiveRegion);
        Join();
    }

    /// <summary>The first region not yet done; the last one when all are. A region that is entered gets its record.</summary>
    public int GetCurActiveRegion()
    {
        List<RegionStoreData> open = Saved.FindAll(one => !one.done);
        if (open.Count > 0)
        {
            return open.Min(one => one.region);
        }

        int next = Math.Min(Saved.Count == 0 ? 1 : Saved.Max(one => one.region) + 1, MaxRegion);
        if (!Saved.Exists(one => one.region == next))
        {
            Saved.Add(new RegionStoreData(next));
        }

        return next;
    }

    /// <summary>How far the campaign has come: its main and special missions won, in all regions.</summary>
    public static int CampaignProgress => Saved.Sum(one => one.curmainmisson + one.curspecialmission - 2);

    public static int GetCurrentMaxUnlockedRegion() => VSystem.instance.userData.FurthestRegion;

    public void SetRegion(int regionId)
    {
        if (regionId >= 1 && regionId <= MaxRegion)
        {
            curRegion.Init(regionId);
        }
    }

    public void NextRegion()
    {
        if (curRegion.CanNextRegion())
        {
            curRegion.Init(curRegion.RegionId + 1);
        }
    }

    public void PrevertRegion()
    {
        if (curRegion.CanPrevertRegion())
        {
            curRegion.Init(curRegion.RegionId - 1);
        }
    }

    /// <summary>The region on display is finished: the next one opens, and is shown when it is new.</summary>
    public void UnlockNextRegion()
    {
        if (curRegion.RegionId >= MaxRegion)
        {
            return;
        }

        curRegion.storeData.done = true;
        curActiveRegion++;
        if (!Saved.Exists(one => one.region == curActiveRegion))
        {
            Saved.Add(new RegionStoreData(curActiveRegion));
            curRegion.Init(curActiveRegion);
        }
    }

    /// <summary>For developers: every region is finished.</summary>
    public void UnlockAllRegion()
    {
        Saved.Clear();
        Saved.AddRange(regionConfigs.Select(region => Finish(new RegionStoreData(region.Id))));
        curActiveRegion = MaxRegion;
        curRegion.Init(curRegion.RegionId);
    }

    /// <summary>For developers: the region on display is finished. One that was done already opens no further one.</summary>
    public void CheatCleanCurRegion()
    {
        Finish(curRegion.storeData);
        if (curRegion.RegionId == curActiveRegion)
        {
            UnlockNextRegion();
        }
    }

    /// <summary>The next mission of a kind in any region; 0 where nothing was begun.</summary>
    public static int GetCurProgress(int region, RegionMissionType missiontype) =>
        Saved.Find(one => one.region == region)?.Next(missiontype) ?? 0;

    /// <summary>The mission was not won yet.</summary>
    public bool is_new_mission(int missionid, RegionMissionType type) =>
        type switch
        {
            RegionMissionType.Trial => true,
            RegionMissionType.Main or RegionMissionType.Special or RegionMissionType.Farm => missionid
                >= curRegion.storeData.Next(type),
            _ => false,
        };

    private static RegionStoreData Finish(RegionStoreData record)
    {
        ConfigRegionMission missions = ConfigManager.instance.configRegionMission;
        record.curmainmisson = missions.GetConfigByRegion(record.region, RegionMissionType.Main).Count + 1;
        record.curspecialmission = missions.GetConfigByRegion(record.region, RegionMissionType.Special).Count + 1;
        record.done = true;
        return record;
    }
}
