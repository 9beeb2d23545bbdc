/*
 * Checks how boosts are owned, tried out and used up, and how trouble with them is reported.
 * Boosts come in two stocks, owned items and trial plays; the tests fill both through the game's
 * own methods, then read the counts back. The last test follows the reports: they are kept while
 * the game is offline and go out later through a recorded analytics service.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Services;
using SableFen.Game.Tests.Ui;

namespace SableFen.Game.Tests.Arsenal;

/// <summary>The boost inventory, its trials and its reports.</summary>
public sealed class BoostTests : MapFixture
{
    private const BoostItems NoReload = BoostItems.NeverReload;

    /// <summary>
    /// Taking two where one is owned fails and takes nothing. NeverReload stays owned after use,
    /// and without an owned one a trial play is spent instead. Trial plays of DoubleXP count for
    /// nothing: five are added, none are found.
    /// </summary>
    [Theory]
    [InlineData(BoostItems.DoubleXP, 3, 0, 2, true, 1, 0)]
    [InlineData(BoostItems.DoubleXP, 1, 5, 2, false, 1, 0)]
    [InlineData(NoReload, 1, 0, 1, true, 1, 0)]
    [InlineData(NoReload, 0, 2, 1, true, 0, 1)]
    [InlineData(NoReload, 0, 0, 1, false, 0, 0)]
    public void Using(BoostItems boost, int owned, int plays, int amount, bool works, int ownedAfter, int playsAfter)
    {
        Game.AddBoostItems(TradeFeature.BuyAP, 10 + (int)boost, owned);
        Game.AddBoostItemTrial(boost, plays);
        // The tuple is worked out from left to right, so the boost is used before the two counts
        // are read.
        Assert.Equal(
            (works, ownedAfter, playsAfter),
            (Game.SubBoostItems(boost, amount), Game.GetRemainBoostItemValue(boost), Game.GetTimeOfTrialBoost(boost))
        );
    }

    /// <summary>
    /// 8 becomes 16, but 60 stops at 100 instead of 120. The boost has to be owned and also chosen
    /// before the rate changes.
    /// </summary>
    [Theory]
    [InlineData(8, 16)]
    [InlineData(60, 100)]
    public void Double_critical_doubles_the_chance_of_a_critical_hit(byte plain, byte doubled)
    {
        var gun = new UpgradeWeaponRecord { fatalPercent = plain };
        Assert.Equal(plain, gun.riticalRate);
        Game.AddBoostItems(BoostItems.DoubleFatalRate, 1);
        Game.ChooseBoost(BoostItems.DoubleFatalRate);
        Assert.Equal(doubled, gun.riticalRate);
    }

    [Fact]
    public void Item_ids_beside_the_boosts()
    {
        (int grenades, int kits) = (Game.grenadesCount, Game.aidKitCount);
        foreach (int id in new[] { 9, 18, 20, 21 })
        {
            // Each id is also the amount, so the sums below show which item went where: 20 adds
            // grenades, 21 adds aid kits, and 9 and 18 add neither.
            Game.AddBoostItems(TradeFeature.BuyAP, id, id);
            Assert.Equal("BoostIdUndefined", VSystem.GetBoostNameById(id));
        }

        Assert.Equal((grenades + 20, kits + 21), (Game.grenadesCount, Game.aidKitCount));
        Assert.DoesNotContain(VSystem.BoostKinds, Game.CheckHaveBoostItems);
    }

    [Theory]
    [InlineData(true, 1, 0)]
    [InlineData(false, 0, 4)]
    public void A_timed_trial_is_bought_or_becomes_plays(bool isBought, int owned, int plays)
    {
        Game.AddBoostItemTrial(NoReload, 1);
        Game.AddBoostItemTrial(NoReload, 0, 2, 0, 2);
        if (isBought)
        {
            Game.AddBoostItems(NoReload, 1);
        }

        // The one play and the timed trial together become 4 plays; with the boost bought, both
        // are dropped. No timed trial is left either way.
        Game.CheckChangeToNewTrialRule();
        Assert.Equal((owned, plays), (Game.GetRemainBoostItemValue(NoReload), Game.GetTimeOfTrialBoost(NoReload)));
        Assert.Empty(Game.userData.inventoryBoostItemTrialTime);
    }

    [Fact]
    public void Reports_made_offline_are_sent_once()
    {
        var sent = new List<string>();
        // The first and the last value of each report are cut off before the comparison.
        Game.facebookEventManager.Analytics = new RecordedAnalytics(
            (_, values) => sent.Add(string.Join(' ', values.Values.ToArray()[1..^1]))
        );
        Game.isNetworkAvailable = false;
        Game.AddBoostItems(BoostItems.NoLimitBullet, 1);
        Game.AddBoostItemTrial(NoReload, 0, 1, 0, 1);
        Game.LoadBoostItemToTracker("Local");
        Game.EndBoostItemTrial(NoReload, "X");
        Game.CheckProblemBoostItemWhenLocalSave();
        // A stored report that can't be read must not stop the others; it is reported as a parse
        // error and removed.
        Preferences.SetText("BoostMonitorRM_", "torn");
        Assert.Empty(sent);

        // The second round must add nothing, or the reports would go out twice.
        for (int check = 0; check < 2; check++)
        {
            Game.CheckBackupDataBoostProblem();
            Game.HandlePushLogToServer_BoostItemMonitor();
        }

        Assert.Equal(["S:NeverReload;Local;IS:True;S:D2X:0;E:0", "Receive NeverReload AddTrial", "Remove ParseError torn"], sent);
    }
}
