/*
 * Checks the numbers behind a gun: boosts and gloves on top of a table row, the sum of its parts'
 * levels, and the price of skipping a delivery. The records take boosts, glove and mission from
 * the running game when a property is read, so a test sets up its fixture and all conditions first
 * and reads last. Most tests need only a ProfileFixture; the one about the event glove uses a
 * ShootingRange, because it looks at the mesh on the hands and the clip in the gun.
 */
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.PlayerData;
using SableFen.Screens;

namespace SableFen.Game.Tests.Battle;

public class GunStatsTests
{
    /// <summary>
    /// Shared by all cases, which only read it. The radius of 12.7 must come out as 12, cut and not
    /// rounded.
    /// </summary>
    private static readonly UpgradeWeaponRecord row = new()
    {
        idItem = 4,
        damage = 100,
        fireRate = 100,
        maxClip = 30,
        fatalPercent = 20,
        radius = 12.7f,
    };

    /// <summary>
    /// Bonuses are added before they are applied: 100 damage with 50 % and 20 % gives 170, not 180.
    /// The fire rate is a time, so it is divided: 100 / 1.4 gives 71, and 100 / 1.3 without the
    /// glove gives 76. In a challenge the glove adds nothing; in PvP only its damage is left out.
    /// </summary>
    [Theory]
    [InlineData(MissionType.RegionMission, RegionMissionType.Main, false, false, 100, 100, 30)]
    [InlineData(MissionType.RegionMission, RegionMissionType.Main, true, true, 170, 71, 35)]
    [InlineData(MissionType.RegionMission, RegionMissionType.Main, true, false, 150, 76, 30)]
    [InlineData(MissionType.Challenge, RegionMissionType.Main, true, true, 150, 76, 30)]
    [InlineData(MissionType.RegionMission, RegionMissionType.PvP, true, true, 150, 71, 35)]
    public void Boosts_and_gloves_count_where_they_may(
        MissionType mission,
        RegionMissionType region,
        bool boosts,
        bool glove,
        int damage,
        int fireRate,
        int clip
    )
    {
        using var run = new ProfileFixture();
        ConfigManager tables = ConfigManager.instance;
        tables.configHandSkin.LoadFromString(Glove());
        run.Game.regionManager.curRegion.curMissionType = region;
        run.Game.missiontype = mission;
        if (glove)
        {
            LiveEvents.PutOn();
            // The same word stands in the row that Glove() builds, which ties the announced glove
            // to it.
            run.Game.EventStatics.AnnouncedGlove = "x";
            run.Game.userData.claimBattlePass = [1];
        }

        run.Game.curBoostItemUsed[(int)BoostItems.IncreaseDamage50] = boosts;
        run.Game.curBoostItemUsed[(int)BoostItems.IncreaseFireSpeed30] = boosts;
        run.Game.curBoostItemUsed[(int)BoostItems.DoubleFatalRate] = boosts;
        Assert.Equal((damage, fireRate, clip), (row.damage_, row.fire_Rate, row.clipSize));
        Assert.Equal((boosts ? 40 : 20, 12f), (row.riticalRate, row.radius_));
    }

    /// <summary>
    /// The first prize brings the look and two more rounds. The second brings another look and no
    /// rounds, and an event that is not known gives the look alone.
    /// </summary>
    [Theory]
    [InlineData("HandHalloween", 1, "Glove_Harvest", 32)]
    [InlineData("HandHalloween", 2, "Glove_Work", 30)]
    [InlineData("HandUnknown", 1, "Glove_Harvest", 30)]
    public void The_event_glove_is_worn_in_battle_with_its_bonus_once_it_is_won(
        string ofEvent,
        int claimed,
        string look,
        int clip
    )
    {
        using var range = new ShootingRange(GUNID.MP5);
        LiveEvents.PutOn();
        range.Game.EventStatics.AnnouncedGlove = ofEvent;
        LazyEventController pass = range.Game.lazyEventController;
        range.Game.userData.claimBattlePass = [claimed];
        // Prizes are counted from 1, the board from 0.
        pass.GiveBattlePassReward(pass.GetForm4Board()[claimed - 1], BattlePassRewardSlotEnum.Pass1);
        // The range made its player before the glove was won, so a new one is built to put it on.
        range.Game.player = Templates.Create("Prefab/Player/Player")!.Get<PlayerController>();
        range.Player.Init();
        Assert.Same(Guns.GlovesFor(Guns.Named("MP5"), GloveStyle.Named(look)), range.Gun.handModel.Get<SkinnedRenderer>()!.Mesh);
        Assert.Equal(clip, range.Gun.curBullet);
    }

    [Fact]
    public void Parts_add_every_level_up_to_their_own()
    {
        using var run = new ProfileFixture();
        UpgradeWeaponRecord plain = Calculate(2, 0, 0, 0, 0, 0, 0);
        Assert.Equal((38, 8, 200), (plain.damage, plain.maxClip, plain.fireRate));
        // Level 2 adds the gains of levels 1 and 2, 4 each, to the plain 38.
        Assert.Equal(38 + 4 + 4, Calculate(2, 0, 2, 0, 0, 0, 0).damage);
        UpgradeWeaponRecord body = Calculate(2, 0, 0, 1, 0, 0, 0);
        Assert.Equal((39, 193, 141), (body.damage, body.fireRate, body.alphaDownRadius));

        // Without any levels the calculator takes the best parts, which must equal level 5 written
        // out for each.
        UpgradeWeaponRecord best = Calculate(2, null),
            written = Calculate(2, 5, 5, 5, 5, 5, 5);
        Assert.Equal((written.damage, written.maxClip), (best.damage, best.maxClip));
        Assert.True(best.damage > plain.damage);

        // A saved level above the table is left out; the gun still works.
        Assert.Equal(written.damage, Calculate(2, 5, 9, 5, 5, 5, 5).damage);
    }

    /// <summary>
    /// The results fit waiting that counts in full steps of 300 s: 299 s take nothing off, 900 s
    /// leave 2700 of 3600 and so 75, and 3599 s count as 3300, which leaves 8.33, cut to 8. Past
    /// the end the price stays at 0.
    /// </summary>
    [Theory]
    [InlineData(3600, 100, 0, 100)]
    [InlineData(3600, 100, 299, 100)]
    [InlineData(3600, 100, 900, 75)]
    [InlineData(3600, 100, 3599, 8)]
    [InlineData(600, 5, 300, 2)]
    [InlineData(600, 5, 5000, 0)]
    public void Waiting_makes_a_delivery_cheaper_to_skip_but_never_pays(int delivery, int cost, int waited, int price)
    {
        using var run = new ProfileFixture();
        var part = new GunPart
        {
            gun_id = 2,
            type = (int)GunPartType.Ammo,
            delivery_time = delivery,
            skip_cost = cost,
        };
        // The moment of arrival is stored, not the start, so a long wait puts it in the past.
        run.Game.userData.upgradeDeliveryTime[2] = new()
        {
            [GunPartType.Ammo] = Clock.UtcNow.AddSeconds(delivery - waited).Ticks,
        };
        Assert.Equal(price, part.skip_cost_by_time);
    }

    private static UpgradeWeaponRecord Calculate(int gun, params int[]? parts)
    {
        // A bare null arrives as a missing array and not as an array with one entry.
        var calculator = new GunPowerCalculator(gun, parts);
        calculator.Calculate();
        return calculator.GetUpgradeRec(-1)!;
    }

    /// <summary>
    /// A table of one glove, filled by column name, so a column added later gets 0 and shifts
    /// nothing. The bonuses here are the source of the 170, 71 and 35 expected above.
    /// </summary>
    private static string Glove()
    {
        string[] columns = [.. new ConfigHandSkin().ColumnNames];
        string Cell(string column) =>
            column switch
            {
                "handID" => "7",
                "damageBonus" => "0.2",
                "fireRateBonus" => "0.1",
                "clipSizeExt" => "5",
                "matName" => "Glove_Frost",
                "picName" or "detailID" => "x",
                "flashEffectColor" or "bulletTrailColor" => "x",
                _ => "0",
            };
        return string.Join('\t', columns) + "\n" + string.Join('\t', columns.Select(Cell)) + "\n";
    }
}
