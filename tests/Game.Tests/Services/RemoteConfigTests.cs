/*
 * Follows remote settings from a JSON file to the places where the game reads them. Publish writes
 * the file, a start or FetchNow makes the game fetch it, and the values then show in RemoteConfig,
 * in the named A/B entries and in the variant tables of ConfigManager. The last two tests turn to
 * ABTestingManager, which keeps its groups as text separated by semicolons in the preferences. A
 * file has to be published before the fetch that should see it.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Services;
using SableFen.Game.Tests.Net;

namespace SableFen.Game.Tests.Services;

/// <summary>From the file in the player's folder to the table that the game reads.</summary>
public sealed class RemoteConfigTests : DownloadingGame
{
    private static IRemoteConfig Remote => FirebaseManager.Instance.RemoteConfig;

    /// <summary>
    /// Tells two cases apart: "no entry" means that no values were applied at all, while an empty
    /// text means that they were applied without a GameSpeed.
    /// </summary>
    private static string Speed => FirebaseABTestMng.GetABStringByName("GameSpeed", "no entry");

    [Fact]
    public void A_group_loads_its_variant_of_a_table_and_stays()
    {
        Pack("gameConst_v2", "ConfigMoneyHeadShot_B.txt", "ID\tfromRank\tgold\n1\t1\t77\n");
        Publish("""{"pay": "B"}""");
        Launch();
        Until(() => Game != null);
        // The campaign ties the key "pay" to the money table, so it has to be known before the
        // values arrive. The checks below place that between the fourth and the sixth second.
        Game.firebaseABTestManager.AddCampaign(new("pay", "Pay", "pay", "", ["ConfigMoneyHeadShot"], ["ConfigMoneyHeadShot"]));
        Pass(4f);
        Assert.NotEqual(77, ConfigManager.instance.configMoneyHeadShot.GetGoldAtCombo(1));
        Pass(2f);
        Assert.Equal((77, ""), (ConfigManager.instance.configMoneyHeadShot.GetGoldAtCombo(1), Speed));

        // Who is in the default group takes what comes later; the others keep theirs.
        Publish("""{"pay": "C", "GameSpeed": 12}""");
        FetchNow();
        Assert.Equal(
            (77, 12),
            (ConfigManager.instance.configMoneyHeadShot.GetGoldAtCombo(1), FirebaseABTestMng.GetABIntByName("GameSpeed", -1))
        );
        // The entry for Pay holds a letter and reads as the number 0; a name without an entry
        // gives the caller's default, -1.
        Assert.Equal((0, -1), (FirebaseABTestMng.GetABIntByName("Pay", -1), FirebaseABTestMng.GetABIntByName("None", -1)));

        var attribution = (LocalAttribution)Game.appsflyerManager.Service;
        attribution.Clear();
        Game.firebaseABTestManager.SubmitLogAppsflyer();
        Game.firebaseABTestManager.SubmitLogAppsflyer();
        Assert.Equal(
            (2, "af_ABtest af_ABtest_campaign_name=pay af_ABtest_campaign_type=B"),
            (attribution.Events.Count, attribution.Events.Last())
        );
    }

    [Fact]
    public void Within_twelve_hours_the_last_fetch_is_applied_again()
    {
        Publish("""{"ads_1": "a", "ads_2": "b", "adsx": "c"}""");
        StartAndWait();
        // The higher number wins, and "adsx" does not count because no underscore and number
        // follow the prefix.
        Assert.Equal("ads_2", FirebaseABTestMng.GetNewestABTestRemoteConfigAds("ads"));
        Game.SaveGameLocal();
        Preferences.SaveNow();

        Publish("""{"GameSpeed": "B"}""");
        StartAndWait();
        Assert.Equal(("a", ""), (Remote.GetValue("ads_1"), Speed));

        // Moving the stored fetch time back by twelve hours makes a new fetch due. It replaces the
        // whole earlier set, so ads_1 becomes empty instead of keeping "a".
        Preferences.SetText("standin_remoteConfigFetched", $"{Clock.UtcNow.AddHours(-12).Ticks}");
        Game.RequestFetchAndApplyRemoteConfig();
        Pass(1f);
        Assert.Equal(("", "B"), (Remote.GetValue("ads_1"), Speed));
    }

    [Fact]
    public void A_file_that_is_no_JSON_applies_nothing()
    {
        Publish("{ GameSpeed");
        StartAndWait();
        AssertWarned("no JSON object");
        Assert.Equal("no entry", Speed);
    }

    [Fact]
    public void Without_its_libraries_nothing_is_fetched()
    {
        TestLog.ExpectError("Could not resolve all");
        Publish("""{"GameSpeed": "B"}""");
        Launch(online: false);
        var services = (LocalCloudServices)FirebaseManager.Instance.Service;
        // Set after the launch but before time passes, so that the libraries are already missing
        // when the game comes to look for them.
        services.IsMissing = true;
        Pass(8f);
        FirebaseManager.Instance.SetLoadingStep(3);
        Assert.Equal(("no entry", false), (Speed, Game.firebaseMsgController.isInit));
        Assert.Empty(services.CrashKeys);
    }

    [Theory]
    [InlineData("A;B;B;", 7, true, "A;B;B;")]
    [InlineData("\"A\";B;A;A;", 6, false, "A;B;B;")]
    [InlineData("EDITOR;A;", 7, true, "[AB];A;[AB];")]
    [InlineData("", 6, false, "[AB];[AB];B;")]
    public void Server_groups_are_kept_asked_for_or_drawn(string stored, int version, bool online, string expected)
    {
        // Both rows with version 6 end with B as third group, even where A was stored. Quotes and
        // a surplus fourth group are dropped, and a group stored as EDITOR is filled anew.
        Start(online);
        ABTestingManager groups = Game.userData.abTestingManager;
        Assert.Equal(("NONE", false), (groups.GetPromotePackABType(), groups.isInit));
        Game.userData.newUserVersion = version;
        Preferences.SetText(ABTestingManager.PLAYERPREFS_ROOT_KEY, stored);
        groups.Init(false);
        // Only the online row with gaps still shows NONE right after Init; its groups arrive
        // during the next second.
        Assert.Equal(stored == "EDITOR;A;", groups.GetContentData().Contains("NONE", StringComparison.Ordinal));
        Pass(1f);
        Assert.Matches($"^{expected}$", groups.GetContentData());
        Assert.Equal(stored == "", Preferences.HasKey(ABTestingManager.PLAYERPREFS_ROOT_TMP_KEY));
    }

    [Fact]
    public void Offline_one_new_player_in_ten_gets_the_new_missions()
    {
        Start(online: false);
        Game.userData.newUserVersion = 7;
        ABTestingManager groups = Game.userData.abTestingManager;
        int inA = Enumerable
            .Range(0, 1000)
            .Count(_ =>
            {
                groups.DoRandomTypeLocal("2;9;x;");
                return groups.isNRUBalanceNewMissionTypeA();
            });
        // One in ten of 1000 draws is 100, with a standard deviation of about 9.5, so the range
        // leaves roughly three deviations on either side.
        Assert.InRange(inA, 70, 130);
    }

    private void Publish(string json) => File.WriteAllText(Path.Combine(Home, LocalRemoteConfig.FileName), json);

    private void StartAndWait()
    {
        Launch(online: false);
        Pass(7f);
    }

    private void FetchNow()
    {
        // Without isImmediately the last fetch would be applied again until twelve hours have
        // passed.
        Game.RequestFetchAndApplyRemoteConfig(isImmediately: true);
        Pass(1f);
    }
}
