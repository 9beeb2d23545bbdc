/*
 * Exercises the table cache behind ConfigManager: a table is read when its property is first asked
 * for, kept until something drops it, and then read again from whatever file comes first. Tests
 * put files of their own in front with Write, drop the cached table through one of the unload
 * calls, and ask for the property again to see which file won. Others cover the choice of file by
 * rank system, offer schedule, mission type and test group, and what a missing or malformed file
 * leaves behind. A test that has already read a table must drop it after writing, or it would
 * compare the cached one.
 */
using System.Diagnostics;
using SableFen.Engine;
using SableFen.Game.Campaign.Regions;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Tests.Config;

/// <summary>Where tables come from, how long they stay, and what a bad file does.</summary>
public class ConfigManagerTests : GameTables
{
    private const string Header = "ID\tfromRank\tgold";

    [Fact]
    public void KeepsATableUntilItIsDropped()
    {
        // The reference is kept because these tests compare objects, not contents: a table read
        // again from the same file has equal rows but is another object.
        var zombies = Tables.configZombie;
        Assert.Same(zombies, Tables.configZombie);

        // Here a file goes by its lower-case path with folders and extension, not by its bare
        // name, and that form has to reach the same cached table.
        Tables.UnLoadConfigsInFirstBundle(["assets/config/zombie/configzombie.txt"]);
        // Arguments are evaluated from left to right: the first is still the old table, while the
        // second reads the new one and stores it for the comparison further down.
        Assert.NotSame(zombies, zombies = Tables.configZombie);

        Tables.configZombie = null;
        Assert.NotSame(zombies, Tables.configZombie);
        // The lookup goes by the name of the property, configItem, not by that of the type
        // ConfigWeapon. An unknown name gives null and does not throw.
        Assert.Same(Tables.configItem, Tables.GetConfigByName<ConfigWeapon>("configItem"));
        Assert.Null(Tables.GetConfigByName<ConfigWeapon>("configNothing"));
    }

    [Fact]
    public void ARankSystemSetsItsLimitsAndTheGamesOwnChangesNone()
    {
        // Reads the four static limits afresh at each call, in the order of the columns
        // EndlessRank to MaxGunLevel, so that they can be compared as one array.
        static int[] Limits() =>
            [
                VDefine.MIN_LEVEL_UNLOCK_ENLESS_MISSION,
                VDefine.LEVEL_UNLOCK_CHALLENGE_MODE,
                VDefine.MAX_DAILY_MISSION_SHOW,
                VDefine.MAX_GUN_LEVEL,
            ];
        int[] usual = Limits();
        var zombies = Tables.configZombie;
        // With nothing but the game's own files the limits stay as they are, yet the call still
        // drops the cached zombies.
        Tables.UnloadRankSystemConfig();
        Assert.Equal(usual, Limits());
        Assert.NotSame(zombies, Tables.configZombie);

        // Only row B may take effect. Had row C been applied, alone or after B, the limits would
        // all be 1.
        Write(
            "ConfigABTestRankSystem",
            "Type\tEndlessRank\tChallengeRank\tDailyQuestRank\tMaxGunLevel",
            "B\t9\t8\t7\t30",
            "C\t1\t1\t1\t1"
        );
        Tables.UnloadRankSystemConfig();
        Assert.Equal([9, 8, 7, 30], Limits());
    }

    [Fact]
    public void TheNewPlayersGunsStandInUntilTheUsualOnesAreDropped()
    {
        int guns = Tables.configItem.count;
        int stats = Tables.configUpgradeItem.count;
        // Two lines are the header and one gun, so a count of 1 tells this file from the usual
        // list of guns.
        Write("ConfigWeapon", Resources.Text(ConfigManager.NewPlayerWeapons)!.Split('\n')[..2]);
        Tables.ReloadNRUSpecialConfig();
        Assert.Equal(
            (true, 1, stats),
            (Tables.isReloadedNRUSpecialConfig, Tables.configItem.count, Tables.configUpgradeItem.count)
        );

        // Init resets the flag but leaves the gun table in the cache, hence still 1. It takes the
        // unload below to bring the usual guns back.
        Tables.Init();
        Assert.Equal((false, 1), (Tables.isReloadedNRUSpecialConfig, Tables.configItem.count));
        Tables.UnloadRankSystemConfig();
        Assert.Equal(guns, Tables.configItem.count);
    }

    /// <summary>The best of some tries: other programs may take the processor away meanwhile.</summary>
    [Fact]
    public void AllTablesLoadQuickly()
    {
        // Tables whose first file the game does not hold are left out, since each would log an
        // error and come out empty.
        TableSource[] all = [.. TableSource.All.Values.Where(table => Resources.Has(table.Files.First().Path))];
        double best = Enumerable
            .Range(0, 4)
            .Min(_ =>
            {
                // Dropping the tables in each try makes it a real load; otherwise the later tries
                // would only time the cache. It happens before the clock starts, so it is not
                // measured.
                Tables.UnLoadConfigsInList(all.Select(table => table.Files.First().Key));
                long start = Stopwatch.GetTimestamp();
                // Getting the property's value is what loads the table.
                Assert.All(all, table => Assert.NotNull(table.Accessor.GetValue(Tables)));
                return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            });
        // The lower bound guards the test itself: less than a millisecond would mean that nothing
        // had been loaded.
        Assert.InRange(best, 1, 1000);
    }

    /// <summary>The first pack's product tells the files apart.</summary>
    [Theory]
    [InlineData(1, 3, true, 0f, "Loop3_")]
    [InlineData(1, 0, true, 0f, "FreeUser_")]
    [InlineData(1, 0, true, 4.99f, "PaidUser_")]
    [InlineData(1, 0, false, 4.99f, "")]
    [InlineData(1, 6, true, 0f, "")]
    [InlineData(2, 3, true, 0f, "")]
    public void TheServerSchedulesTheSpecialOffers(int form, int pack, bool splits, float spent, string files)
    {
        // The money spent matters only with form 1, pack 0 and the split switched on: 0 leads to
        // FreeUser_ and 4.99 to PaidUser_. With the split off, the same 4.99 ends at the plain
        // file.
        new SceneObject("System").Add<VSystem>().userData.purchasedmoney = spent;
        Tables.Init();
        var server = ServerConfigManager.instance;
        (server.specialOfferForm, server.specialOfferPackId, server.isSplitUserSegment) = (form, pack, splits);
        Tables.ReloadSpecialOfferConfigBySchedule();

        // Loaded under a key of its own, so that it is read from the named file and not taken from
        // the cached offers.
        var expected = Tables.LoadConfig<ConfigRecommendPack>(
            "expected",
            $"Config/Recommend/EventPack/{files}ConfigSpecialOfferPacks"
        )!;
        Assert.Equal(expected.records[0].purchaseId, Tables.configRecommendPack_SpecialOffers!.records[0].purchaseId);
    }

    [Fact]
    public void SeasonMissionsReadTheirOwnFiles()
    {
        Write("ConfigVictimWO", "Id\tName\tHP\tRadius\tPath\tNameDisplayId", "5\tWarden\t10\t1\tx\t1");
        // Read before the mission type changes, so that the last assertion can show that switching
        // picks between two kept tables and does not drop the first.
        var campaign = Tables.configVictim;
        Region region = new SceneObject("System").Add<VSystem>().regionManager.curRegion;
        region.curMissionType = RegionMissionType.WorldOps;
        var season = Tables.configVictim;
        Assert.Equal("Warden", season.GetRecordById(5)!.Name);
        region.curMissionType = RegionMissionType.Special;
        Assert.Same(campaign, Tables.configVictim);
    }

    [Fact]
    public void ABadDownloadLeavesTheGoodTableInPlace()
    {
        var gold = Tables.configMoneyHeadShot.GetGoldAtCombo(1);
        // The first row is good and the second has x where a whole number belongs. One bad cell
        // rejects the whole file, so not even the 99 of the good row may arrive.
        Write("ConfigMoneyHeadShot", Header, "1\t1\t99", "2\tx\t99");
        Tables.UnLoadConfigsInList(["ConfigMoneyHeadShot"]);
        Assert.Equal(gold, Tables.configMoneyHeadShot.GetGoldAtCombo(1));
        TestLog.ExpectError("line 3, column 2 (fromRank): \"x\" is no whole number", times: 1);

        // A rejected file does not block the table: after another unload the mended file is read
        // and its 99 counts.
        Write("ConfigMoneyHeadShot", Header, "1\t1\t99");
        Tables.UnLoadConfigsInList(["ConfigMoneyHeadShot"]);
        Assert.Equal(99, Tables.configMoneyHeadShot.GetGoldAtCombo(1));
    }

    [Fact]
    public void AMissingFileIsLoggedOnceAndGivesAnEmptyTable()
    {
        var table = Tables.LoadConfig<ConfigMoneyHeadShot>("nothing", "Config/Nothing")!;
        Assert.True(table.isEmpty);
        // Without rows the lookup answers 1.
        Assert.Equal(1, table.GetGoldAtCombo(5));
        // The empty table is cached under its key like any other, so the second call does not look
        // for the file again and the error appears once.
        Assert.Same(table, Tables.LoadConfig<ConfigMoneyHeadShot>("nothing", "Config/Nothing"));
        TestLog.ExpectError("there is no Config/Nothing", times: 1);

        // Paths are made of names that come from outside.
        Assert.True(Tables.LoadConfig<ConfigMoneyHeadShot>("outside", "../content/Config/ConfigMoneyHeadShot")!.isEmpty);
        TestLog.ExpectError("there is no ../content");
    }

    [Theory]
    [InlineData("B", 50, "B")]
    [InlineData("A", 10, "A")]
    [InlineData("C", 10, ConfigLoader.NoTest)] // its file does not exist: out of the test, back to the plain file
    [InlineData("../B", 10, "../B")]
    public void TestGroupsReadTheirVariant(string group, int gold, string groupAfterwards)
    {
        if (group == "C")
        {
            TestLog.ExpectError("there is no Config/ConfigMoneyHeadShot_C");
        }

        // A variant's file is named after the table and the group, joined by an underscore. The
        // campaign says which tables vary, and the player's entry under the same key, pay, gives
        // the group.
        Write("ConfigMoneyHeadShot_B", Header, "1\t1\t50");
        Tables.Campaigns.Add(new TableCampaign("pay", ["ConfigMoneyHeadShot"]));
        Tables.game.player.firebaseAbTestingInfo["pay"] = group;
        // The group is settled during this read, so the next assertion has to come after it. For C
        // the missing variant leads back to the plain file with its 10, and the player's entry
        // becomes NoTest; "../B" also reads the plain file but keeps its entry.
        Assert.Equal(gold, Tables.configMoneyHeadShot.GetGoldAtCombo(1));
        Assert.Equal(groupAfterwards, Tables.game.player.firebaseAbTestingInfo["pay"]);
    }
}
