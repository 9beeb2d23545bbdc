using SableFen.Game.Campaign.Briefing;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>Lends the player a gun once a day, for one mission: a taste of the next region's shop.</summary>
public sealed partial class GunTrainManager
{
    private static UserData Player => VSystem.instance.userData;

    public int GetCurTrialGunId() => Player.MissionTrialId;

    public string GetCurTrialGunName() => ConfigManager.instance.configItem.GetPicNameFromID(Player.MissionTrialId) ?? "";

    /// <summary>
    /// The gun to lend next, of the region after the present one: the cheapest that the player neither has nor has held;
    /// then those that he does not have, in turn. -1 when no gun would do.
    /// </summary>
    public int GetTrialGunPosible()
    {
        List<ItemConfig> guns = Candidates();
        if (guns.Count == 0)
        {
            return -1;
        }

        int last = Math.Max(0, guns.FindIndex(gun => gun.idItem == Player.GunTrialSkin));
        ItemConfig chosen = guns.Find(gun => !Has(gun) && !Player.MissionTriggerTrial.Contains(gun.idItem))
            ?? guns.Skip(last + 1).Concat(guns.Take(last + 1)).FirstOrDefault(gun => !Has(gun))
            ?? guns[(last + 1) % guns.Count];
        return chosen.idItem;
    }

    /// <summary>Begins today's trial.</summary>
    public void CreateRegionDailyMission(int gunid)
    {
        Player.GunTrialSkin = gunid;
        Begin(gunid, gunid);
    }

    /// <summary>Makes today's trial when there is none yet. False when there is no gun to lend.</summary>
    public bool CreateForToday()
    {
        if (Player.HaveTrialMissionInDay == 0 && GetTrialGunPosible() is > 0 and var gun)
        {
            CreateRegionDailyMission(gun);
        }

        return Player.HaveTrialMissionInDay != 0;
    }

    /// <summary>Yesterday's trial gives way to today's. True when it has, or when there is no gun to lend.</summary>
    internal bool BeginDay()
    {
        CheckRefreshMissionByNewDay();
        if (Player.HaveTrialMissionInDay != 0)
        {
            return false;
        }

        CreateForToday();
        return true;
    }

    public void RemoveGunTrialMission()
    {
        Player.MissionTrialId = Player.HaveTrialMissionInDay = 0;
        Player.DateTriggerMission = 0;
        Save();
    }

    /// <summary>Yesterday's trial is over, unless the player has it before him: then it can be played until he leaves it.</summary>
    public void CheckRefreshMissionByNewDay()
    {
        if (!IsOnScreen && Player.HaveTrialMissionInDay == 1 && GameDay.Since(ref Player.DateTriggerMission) > 0)
        {
            RemoveGunTrialMission();
        }
    }

    /// <summary>The trial was won: the gun goes back, and no second one is lent today.</summary>
    internal void End()
    {
        Game.SaleOffTrialGunId = Player.MissionTrialId;
        Player.MissionTrialId = 0;
    }

    /// <summary>A waiting trial with a gun that the region's own have overtaken gets a better one.</summary>
    internal void Renew()
    {
        int gun = Player.MissionTrialId;
        var campaign = VSystem.instance.regionManager;
        int? region = ConfigManager.instance.configItem.GetConfigByID(gun)?.levelUnlock;
        bool overtaken = region == null || (region <= campaign.curActiveRegion && region != campaign.MaxRegion);
        if (gun != 0 && overtaken && GetTrialGunPosible() is > 0 and var better)
        {
            CreateRegionDailyMission(better);
        }
    }

    /// <summary>On the region screen, in its introduction or its briefing, or on the way into its battle.</summary>
    private static bool IsOnScreen =>
        Player.MissionTrialId != 0
        && (
            !StartBattleNotification.CanLaunch
            || GuiManager.instance.Existing<DailyMissionIntro>() is { IsOpen: true }
            || GuiManager.instance.Existing<ControlMission>() is { IsOpen: true, ShowsTrial: true }
            || (
                GuiManager.instance.Existing<RegionMap>() is { IsOpen: true } screen
                && screen.GetCurMissionType() == RegionMissionType.Trial
            )
        );

    private static void Begin(int trial, int gun)
    {
        Player.HaveTrialMissionInDay = 1;
        Player.MissionTrialId = trial;
        Player.DateTriggerMission = GameDay.Now.Ticks;
        if (gun > 0 && !Player.MissionTriggerTrial.Contains(gun))
        {
            Player.MissionTriggerTrial.Add(gun);
        }

        Save();
    }

    private static List<ItemConfig> Candidates()
    {
        var campaign = VSystem.instance.regionManager;
        int region = Math.Min(campaign.curActiveRegion + 1, campaign.MaxRegion);
        return ConfigManager
            .instance.configItem.records.Where(gun =>
                gun.gunType is 1 or 2
                && gun.levelUnlock == region
                && (GUNTYPESPECIAL)gun.gunTypeSpecial is not (GUNTYPESPECIAL.WORLDOPS or GUNTYPESPECIAL.LOODBOX)
            )
            .OrderBy(gun => gun.priceUnlock)
            .ToList();
    }

    private static bool Has(ItemConfig gun) => VSystem.instance.CheckHaveGun(gun.idItem);

    private static void Save() => VSystem.instance.SaveChange();
}
