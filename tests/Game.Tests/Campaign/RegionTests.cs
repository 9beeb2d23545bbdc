/*
 * Checks how a region of the campaign moves on, pays, judges guns and lends trial guns. xUnit
 * makes a new instance of the class for each case, so each works on its own ProfileFixture, which
 * Dispose ends. The tests reach the region through Campaign.curRegion and often replace or clear
 * rows of its mission lists before they ask it something. No battle is fought: Win names a mission
 * as the current one and finishes it. The tests of lent guns go through guntrainManager and read
 * the outcome from userData.
 */
using System.Globalization;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.PlayerData;

namespace SableFen.Game.Tests.Campaign;

public sealed class RegionTests : IDisposable
{
    private readonly ProfileFixture run = new();

    private RegionManager Campaign => run.Game.regionManager;

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_region_is_won_mission_by_mission_and_opens_the_next()
    {
        // A new profile starts in region 1 with the battle pass locked. The victory in mission 3
        // has to change nothing, because mission 1 is the one that is due.
        Assert.Equal(1, Campaign.curActiveRegion);
        Assert.False(RegionManager.IsBattlePassUnlock());
        Win(3, RegionMissionType.Main); // not yet its turn
        Assert.Equal(1, Campaign.curRegion.GetCurActiveMission(RegionMissionType.Main));
        for (int i = 1; i <= Campaign.curRegion.listMainMission.Count; i++)
        {
            Win(i, RegionMissionType.Main);
            // The pass opens with the fifth victory: after i = 4 false is still expected, after i
            // = 5 true. World ops follow in the same way at i = 10.
            Assert.Equal(i > 4, RegionManager.IsBattlePassUnlock());
            Assert.Equal(i > 9, Campaign.IsWorldOpsUnlock());
        }

        // The reference is kept while the campaign moves on. The same object reports region 2
        // further down, and the status of region 1 again after SetRegion(1).
        Region region = Campaign.curRegion;
        Assert.Equal(region.listMainMission.Count, region.GetCurActiveMission(RegionMissionType.Main)); // the last one again
        for (int i = 1; i <= region.listSpecialMission.Count; i++)
        {
            // Asked before each victory, so that only the last special mission can open region 2.
            // Main missions alone are not enough.
            Assert.Equal(1, Campaign.curActiveRegion);
            Win(i, RegionMissionType.Special);
        }

        Assert.Equal(2, Campaign.curActiveRegion);
        Assert.Equal(2, region.RegionId);
        Assert.Equal(RegionStatus.Active, region.GetRegionStatus());
        Campaign.SetRegion(1);
        Assert.Equal(RegionStatus.Done, region.GetRegionStatus());
        // Winning the last special mission of a finished region again must not open a third one.
        Win(region.listSpecialMission.Count, RegionMissionType.Special);
        Assert.Equal(2, Campaign.curActiveRegion);
    }

    /// <summary>Kinds have names in the singular, which no language puts behind a plain 15.</summary>
    [Theory]
    [InlineData(Country_Use_Lang.US, "Put down 15 × Drowned")]
    [InlineData(Country_Use_Lang.DE, "Stoppen: 15 × Ertrunkener")]
    [InlineData(Country_Use_Lang.JP, "溺死者を15体倒せ")]
    public void A_goal_says_how_many_of_a_kind(Country_Use_Lang language, string goal)
    {
        if (!Languages.IsWritten(language))
        {
            return; // The game stays English where no font has its letters.
        }

        run.Game.ChangeLang(language);
        Assert.Equal(goal, Campaign.curRegion.GetMissionGoal(3, RegionMissionType.Special));
    }

    [Fact]
    public void Farm_missions_go_round_without_end()
    {
        int count = Campaign.curRegion.listFarmMission.Count;
        for (int i = 1; i <= count; i++)
        {
            // The first round goes strictly by number: each victory makes the next row the one on
            // offer.
            Assert.Equal(i, Campaign.curRegion.GetCurActiveMission(RegionMissionType.Farm));
            Win(i, RegionMissionType.Farm);
        }

        Campaign.curRegion.listFarmMission[^1].GunRequired = "Shotgun"; // Whoever holds a pistol.
        // Nothing is won between these calls, so the spread comes from the choice itself. With 200
        // draws it is unlikely that a number is missed by chance.
        var seen = Enumerable
            .Range(0, 200)
            .Select(_ => Campaign.curRegion.GetCurActiveMission(RegionMissionType.Farm))
            .ToHashSet();
        // The round covers GetLoopFarmMission() up to the last row, both included. With 10 rows
        // and a loop from 4 that would be 4 to 10, hence the + 1 in the count.
        Assert.Equal(
            Enumerable.Range(Campaign.curRegion.GetLoopFarmMission(), count - Campaign.curRegion.GetLoopFarmMission() + 1),
            seen.Order()
        );
    }

    /// <summary>The table could not be read.</summary>
    [Fact]
    public void A_region_without_missions_offers_none()
    {
        Campaign.curRegion.listMainMission.Clear();
        Campaign.curRegion.listSpecialMission.Clear();
        Campaign.curRegion.listFarmMission.Clear();
        foreach (RegionMissionType kind in Enum.GetValues<RegionMissionType>())
        {
            int offered = Campaign.curRegion.GetCurActiveMission(kind);
            // A number is still returned when the lists are empty, but Find must have no row for
            // it. Trials are exempt, since their rows do not come from the three lists cleared
            // here.
            Assert.True(kind == RegionMissionType.Trial || Campaign.curRegion.Find(offered, kind) == null);
        }
    }

    [Theory]
    [InlineData("0:500|1:5|20:100|", 1, "CASH 500 GOLD 5 EXP 100")]
    [InlineData("0:500|1:5|20:100|", 2, "CASH 50 EXP 100")] // won before: a tenth
    [InlineData("0:500|5:1|6:2|", 1, "CASH 500 ITEM_GRENADE 1 ITEM_AIDKIT 2")]
    [InlineData("0:500|5:1|6:2|", 2, "CASH 50")]
    [InlineData("0:500|nonsense|1:x|:|0:0|7|", 1, "CASH 500")]
    public void A_mission_pays_as_its_row_says(string text, int next, string paid)
    {
        // A reward is a list of type:number pairs. Parts without a number, with an unreadable one
        // or with an amount of 0 are passed over, and the good ones still count.
        Campaign.curRegion.listMainMission[0] = new RegionMissionConfig { Reward = text };
        // The field holds the next mission to win. At 1 the first mission is new and pays in full;
        // at 2 it was won before, so cash 500 becomes 50, gold and supplies drop out and
        // experience stays at 100.
        Campaign.curRegion.storeData.curmainmisson = next;
        Assert.Equal(
            paid,
            string.Join(' ', Campaign.curRegion.GetRewards(1, RegionMissionType.Main).Select(one => $"{one.type} {one.number}"))
        );
    }

    /// <param name="damage">Two thresholds as shares of the gun's own damage.</param>
    [Theory]
    [InlineData("Rifle|Shotgun", "", "Gun_Riffle Pass 0")]
    [InlineData("Shotgun", "", "Gun_ShotGun Retricted 0")]
    [InlineData("none", "none", "")]
    [InlineData("", "0.5|0.9", "Pow_Damage Pass 0.9")]
    [InlineData("", "0.5|1.1", "Pow_Damage Warning 0.5")]
    [InlineData("", "1.1|1.2", "Pow_Damage Retricted 1.1")]
    [InlineData("", "0.5|0", "Pow_Damage Pass 0.5")]
    [InlineData("", "0|1.1", "Pow_Damage Warning 1.1")]
    public void A_gun_is_judged_by_what_the_mission_asks(string kind, string damage, string judged)
    {
        // The gun is both owned and put into the first slot, because GetRequirement is called
        // below without a gun and has to find the one that is carried.
        const int gun = GUNID.MP5;
        run.Game.userData.guns[gun] = new InfoGun { gun_id = gun };
        run.Game.userData.equipedItems[DataPlayerDefault.Default_SlotEqui1] = gun;
        // A precondition of the rows about kinds: they expect this gun to satisfy Rifle and to
        // fail Shotgun.
        Assert.Equal(1, ConfigManager.instance.configItem.GetConfigByID(gun)!.gunType);
        float has = run.Game.GetOwnedGunConfigById(gun)!.damage;
        // Turns shares into figures: for a gun with damage 40, "0.5|1.1" becomes "20|44". Text
        // that is no number, such as none, is passed on unchanged.
        string asked = string.Join(
            '|',
            damage.Split('|').Select(share => float.TryParse(share, out float part) ? $"{part * has}" : share)
        );
        Campaign.curRegion.listMainMission[0] = new RegionMissionConfig { GunRequired = kind, DamageRequired = asked };
        // Figures are divided by the gun's damage again, so that the rows can speak in shares.
        // Below the first limit the gun is barred, below the second it is warned. A limit of 0
        // counts as not set, which is why "0.5|0" passes and reports 0.5.
        Assert.Equal(
            judged,
            string.Join(
                ' ',
                Campaign
                    .curRegion.GetRequirement(1, RegionMissionType.Main)
                    .Select(one => $"{one.type} {one.status} {MathF.Round(one.value / (one.value > 0 ? has : 1f), 2)}")
            )
        );
    }

    /// <summary>The limits are shares of the gun's own values.</summary>
    [Theory]
    [InlineData(1.5f, 1.1f, BattleRequirementStatus.Pass)]
    [InlineData(1.1f, 0.9f, BattleRequirementStatus.Warning)]
    [InlineData(0.9f, 0.5f, BattleRequirementStatus.Retricted)]
    public void Of_spread_and_pause_less_is_better(float barred, float warned, BattleRequirementStatus judged)
    {
        run.Game.userData.guns[GUNID.MP5] = new InfoGun { gun_id = GUNID.MP5 };
        UpgradeWeaponRecord gun = run.Game.GetOwnedGunConfigById(GUNID.MP5)!;
        // The barring limit comes first, the advised one second. For an own value of 2 the first
        // row gives "3|2.2", and 2 is below both. The invariant culture keeps a decimal comma out
        // of the text.
        string Asked(float own) => string.Create(CultureInfo.InvariantCulture, $"{barred * own}|{warned * own}");
        Campaign.curRegion.listMainMission[0] = new RegionMissionConfig
        {
            AccuracyRequired = Asked(gun.radius),
            FirerateRequired = Asked(gun.fireRate),
        };
        List<BattleRequirement> list = Campaign.curRegion.GetRequirement(1, RegionMissionType.Main, GUNID.MP5);
        Assert.Equal([BattleRequirementType.Pow_Firerate, BattleRequirementType.Pow_Accuracy], list.Select(one => one.type));
        Assert.All(list, one => Assert.Equal(judged, one.status));
        // Low raw values are the good ones here, yet has and Goal must still compare so that
        // reaching the goal means passing.
        Assert.All(list, one => Assert.Equal(judged == BattleRequirementStatus.Pass, one.has >= one.Goal));
    }

    /// <summary>Whatever gun he brings: who has the figure of a line gets its tick, and with the needed one he may go.</summary>
    [Fact]
    public void What_a_mission_names_is_enough_and_stays_the_same()
    {
        int[] guns = [.. ConfigManager.instance.configItem.GetAllConfig().Select(gun => gun.idItem)];
        int seen = 0;
        for (int region = 1; region <= 6; region++)
        {
            Campaign.SetRegion(region);
            foreach (
                RegionMissionType kind in (RegionMissionType[])
                    [RegionMissionType.Main, RegionMissionType.Special, RegionMissionType.Farm]
            )
            {
                for (int mission = 1; Campaign.curRegion.Find(mission, kind) != null; mission++)
                {
                    // For each gun in the table the first requirement with a figure is taken. Find
                    // gives null where there is none, and OfType drops those.
                    BattleRequirement[] judged =
                    [
                        .. guns.Select(gun => Campaign.curRegion.GetRequirement(mission, kind, gun).Find(one => one.Figure != 0f))
                            .OfType<BattleRequirement>(),
                    ];
                    // What is needed and advised may not depend on the gun that asks. Single also
                    // fails when no gun got a figure at all.
                    Assert.Single(judged.Select(one => (one.Needed, one.Advised)).Distinct());
                    foreach (BattleRequirement asked in judged)
                    {
                        Assert.All(asked.Lines, line =>
                            Assert.Equal(asked.has >= line.Figure, line.status == BattleRequirementStatus.Pass)
                        );
                        // Only falling short of the needed figure bars the player; missing the
                        // advised one is a warning at most.
                        Assert.Equal(asked.has < asked.Needed, asked.status == BattleRequirementStatus.Retricted);
                        // Whoever does not pass must find the advised figure among the lines he is
                        // shown.
                        Assert.True(
                            asked.status == BattleRequirementStatus.Pass || asked.Lines.Any(line => line.Figure == asked.Advised)
                        );
                        seen++;
                    }
                }
            }
        }

        // Keeps the test from passing on tables that are empty or nearly so.
        Assert.True(seen > 1000);
    }

    [Fact]
    public void A_gun_is_lent_once_a_day()
    {
        Assert.True(run.Game.guntrainManager.CreateForToday());
        int gun = run.Game.userData.MissionTrialId;
        // The lent gun belongs to region 2 while the player is still in region 1.
        Assert.Equal(2, ConfigManager.instance.configItem.GetConfigByID(gun)!.levelUnlock);
        Win(Campaign.curRegion.GetCurActiveMission(RegionMissionType.Trial), RegionMissionType.Trial);
        // A second call on the same day still answers true, but lends nothing: the id stays 0
        // after the victory.
        Assert.True(run.Game.guntrainManager.CreateForToday());
        Assert.Equal(0, run.Game.userData.MissionTrialId);

        // The stored day is moved back by 24 hours in ticks, so that the refresh sees a new day
        // and another gun can be lent.
        run.Game.userData.DateTriggerMission -= TimeSpan.TicksPerDay;
        run.Game.guntrainManager.CheckRefreshMissionByNewDay();
        run.Game.guntrainManager.CreateForToday();
        Assert.NotEqual(0, run.Game.userData.MissionTrialId);
        Assert.NotEqual(gun, run.Game.userData.MissionTrialId);
    }

    /// <summary>Guns of battle passes and of the tutorial are not asked for.</summary>
    [Theory]
    [InlineData(1, "M1911 MP5 M3S90")]
    [InlineData(2, "Magnum P90 XM1014")]
    public void The_last_gun_of_a_region_completes_its_collection(int region, string guns)
    {
        var heard = new List<string>();
        run.Game.achievementManager.Submitted += (id, _) => heard.Add(id);
        while (Campaign.curActiveRegion < region)
        {
            // Each call has to bring the campaign on by a region, or this loop would not end. For
            // region 1 it does not run.
            Campaign.CheatCleanCurRegion();
        }

        foreach (string gun in guns.Split(' '))
        {
            // Asked before each gun, so that nothing but the last one can complete the collection.
            Assert.DoesNotContain($"collector{region}", heard);
            run.Game.UnlockGunByEvent(gun);
        }

        Assert.Contains($"collector{region}", heard);
    }

    /// <summary>The cheapest that was never lent; then those that the player lacks, in turn; at last any of them.</summary>
    [Fact]
    public void Each_gun_of_the_next_region_has_its_day()
    {
        GunTrainManager trials = run.Game.guntrainManager;
        UserData player = run.Game.userData;
        // Region 3's guns are moved into region 2, because the checks below need at least three
        // candidates.
        ConfigManager.instance.configItem.records.FindAll(gun => gun.levelUnlock == 3).ForEach(gun => gun.levelUnlock = 2);
        List<int> lent = [];
        // Asking alone records nothing; CreateRegionDailyMission does. The loop ends when a gun
        // comes up a second time, that is, when all candidates have been lent once.
        for (int gun = trials.GetTrialGunPosible(); !lent.Contains(gun); gun = trials.GetTrialGunPosible())
        {
            lent.Add(gun);
            trials.CreateRegionDailyMission(gun);
        }

        Assert.True(lent.Count > 2);
        Assert.Equal(lent.OrderBy(gun => ConfigManager.instance.configItem.GetConfigByID(gun)!.priceUnlock), lent);
        // A key in the inventory is enough to own a gun, even with the value 0.
        player.inventory[lent[0]] = 0;
        Assert.Equal(lent[1], trials.GetTrialGunPosible());
        // GunTrialSkin marks the gun lent last, and the turn goes on behind it. After lent[1]
        // comes lent[2], and after the last one the first again.
        player.GunTrialSkin = lent[1];
        Assert.Equal(lent[2], trials.GetTrialGunPosible());
        lent.ForEach(gun => player.inventory[gun] = 0);
        Assert.Equal(lent[2], trials.GetTrialGunPosible());
        player.GunTrialSkin = lent[^1];
        Assert.Equal(lent[0], trials.GetTrialGunPosible());
    }

    [Fact]
    public void A_trial_row_may_name_its_gun()
    {
        GunTrainManager trials = run.Game.guntrainManager;
        // -1 means that no trial row names the gun that is due.
        Assert.Equal(-1, trials.GetTrialMissionPosible());
        ItemConfig gun = ConfigManager.instance.configItem.GetConfigByID(trials.GetTrialGunPosible())!;
        RegionMissionConfig row = ConfigManager.instance.configRegionMission.GetConfigTrialMission("Trial_Rifle", 1)!;
        row.GunRequired = gun.picName;
        Assert.Equal(row.Id, trials.GetTrialMissionPosible());
        trials.CreateRegionTrialMission(row.Id);
        // The id is that of the row here, whereas a daily mission stores the id of the gun. The
        // gun itself is noted among those already lent.
        Assert.Equal((row.Id, 1), (run.Game.userData.MissionTrialId, run.Game.userData.HaveTrialMissionInDay));
        Assert.Equal([gun.idItem], run.Game.userData.MissionTriggerTrial);
    }

    /// <summary>
    /// Does not check whether the mission is on offer. FinishCurMission decides if the victory
    /// brings the region on.
    /// </summary>
    private void Win(int mission, RegionMissionType kind)
    {
        Campaign.curRegion.curMissionId = mission;
        Campaign.curRegion.curMissionType = kind;
        Campaign.curRegion.FinishCurMission();
    }
}
