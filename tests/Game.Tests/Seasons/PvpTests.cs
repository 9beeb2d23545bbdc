/*
 * Plays PvP against a running server: loadouts that become other players' bots, energy, scores,
 * season prizes, downloads and experience. The online matches go through Join, which starts the
 * game and logs in under an alias, and Fight, which pays energy, pushes a score and waits until
 * the season shows it. The accounts dictionary keeps the id an alias got at login, so a second
 * Join returns to the same account even when the local store is gone. TakeRivalsOnly has to come
 * before the first Join, because it repacks a bundle that Join waits for.
 */
using System.Text.Json.Nodes;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons;
using SableFen.Game.Seasons.Pvp;
using SableFen.Game.Services;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Game.Tests.Seasons;

/// <summary>PvP between accounts of the real server.</summary>
public sealed class PvpTests : DownloadingGame
{
    /// <summary>The games service would lend all of them one.</summary>
    private readonly Dictionary<string, string> accounts = [];

    private static PvPManager Season => Game.pvpManager;

    private static PvPServerController Client => Game.PvpServer;

    [Fact]
    public void A_players_loadout_is_met_by_another()
    {
        TakeRivalsOnly();
        Join("Ann_Lee");
        (Game.aidKitCount, Game.grenadesCount) = (400, 1);
        Game.userData.equipedPVPItems = new() { [0] = 4, [1] = 9 };
        Game.userData.guns[4] = new InfoGun { gun_id = 4, part_levels = [2, 5, 1, 0, 3, 4] };
        GearManager.Instance.InitFirstGearForUser();
        Game.userData.gearInventory[3] = 7;
        Fight(500);

        // Takes Ann's data off the device, so whatever Bea meets of her has come from the server.
        DeleteLocalStore();
        Join("Bea");
        Season.GenerateBots4Battle();
        Assert.DoesNotContain(Season.listBots!, bot => bot.aliasName == "Ann_Lee"); // Who is unranked meets no records yet.
        // A score of her own ranks Bea, and the next draw can then take in recorded players.
        Fight(100);
        Season.GenerateBots4Battle();

        // Gun 4 arrives as the P90 at level 5, which is the highest of the part levels set above;
        // gun 9 had no levels set and arrives as the M3S90 at 0.
        PvPBot ann = Assert.Single(Season.listBots!, bot => bot.aliasName == "Ann_Lee");
        Assert.Equal(("P90", 5, "M3S90", 0), (ann.gun01, ann.gun01Lv, ann.gun02, ann.gun02Lv));
        Assert.Equal(new PvPGearInfo(3, 7), ann.gearInfos[GearType.Shirt]);
        // Of 400 aid kits 5 arrive, while the single grenade stays 1. One recorded rival is enough
        // for a full match of ten, as the other places are filled up.
        Assert.Equal((5, 1, 10), (ann.numAidKits, ann.numGrenades, Season.GetBotSize()));
        Assert.DoesNotContain(Season.listBots!, bot => bot.aliasName == "Bea");
    }

    [Fact]
    public void A_match_is_booked_once_and_survives_a_server_that_is_gone()
    {
        Join("Ann");
        Server.Faults.Set(VKCmd.PVP_CMD_DECREASE_AP, Fault.ServerError);
        Client.Request_DecreaseAP(1);
        Until(() => IsShown(5171));
        VMessageBox.instance.OnBtnOK();
        // The refused payment took nothing from the five points.
        Assert.Equal(5, Game.pvpAp!.curAP);

        Server.Faults.Clear();
        GuiManager.instance.pvpUI.Hide();
        Client.Request_DecreaseAP(1);
        Until(() => Game.pvpAp.curAP == 4);
        Client.Request_DecreaseAP(1); // The battle that is paid for still waits.
        Pass(1f);
        Assert.Equal(4, Game.pvpAp.curAP);
        Server.Faults.Set(VKCmd.PVP_CMD_PUSH_SCORE, Fault.CutConnection); // The score counts, and its answer is lost.
        Client.PVPRequest_PushScore(300, 50, 330);
        Until(() => PopupController.Instance.HavePopup(DISPLAY_TYPE.REGIONMAP, POPUP_NAME.MESSAGEBOX));
        Server.Faults.Clear();

        // The game starts again here, so the score still to be sent has to come from what
        // Preferences kept.
        Join("Ann");
        Client.SendScores();
        Until(() => Preferences.GetText("pvpUnsentScores") == "");
        // Leaves the gap that the client wants between two commands before the board is asked for.
        Pass(SeasonClient.DELAY_TIME_BETWEEN_2_CMD);
        Client.Request_GetLeaderBoard();
        Pass(1f);
        // Still 300, although the server had counted the score before the cut and then received it
        // a second time.
        Assert.Equal(300, Season.curPvPScore);
    }

    [Fact]
    public void An_ended_season_pays_its_rank_once_and_leaves_the_other_mode_alone()
    {
        Join("Ann");
        Fight(500);
        (Game.userData.curTierRanking_PvP, Game.userData.curTierRanking) = (7, 8);
        // Join starts from the saved game, so both tier positions must be on disk before it.
        Game.SaveGameLocal(true);
        Server.Clock.Advance(TimeSpan.FromSeconds(Season.RemainingTimeInSeconds + 5));
        for (int start = 0; start < 2; start++)
        {
            // Read before Join, so that a prize paid at any point of the start, and not just by
            // the popup, would show in the difference.
            int medals = Game.pvpMedal;
            Join("Ann");
            Pass(1f);
            GlobalRewardPopup popup = GuiManager.instance.Get<GlobalRewardPopup>();
            popup.Show(Season, GlobalRewardPopup.POPUP_TYPE.CLAIM_REWARDS);
            popup.Collect_OnClick();
            // The first start pays 4000 medals and the second none. The PvP position 7 falls to 0,
            // while the 8 of the other mode stays.
            Assert.Equal(
                (medals + (start == 0 ? 4000 : 0), 0, 8),
                (Game.pvpMedal, Season.TierPosition, Game.userData.curTierRanking)
            );
        }
    }

    [Fact]
    public void Energy_is_refilled_for_gold_or_a_video_and_a_failure_costs_nothing()
    {
        Join("Ann");
        Game.AddPayMoney(200);
        Client.Request_DecreaseAP(5);
        Until(() => Game.pvpAp!.curAP == 0);
        int gold = Game.payMoney;
        Server.Faults.Set(VKCmd.PVP_CMD_INCREASE_AP, Fault.ServerError);
        Refill();
        Assert.Equal((gold, 0), (Game.payMoney, Game.pvpAp!.curAP));

        Server.Faults.Clear();
        AdsCallbacks.OnRewardedVideoAdsCompleted(SEGMENT_ID.PVP_AP);
        Pass(1f);
        Assert.Equal(1, Game.pvpAp.curAP);
        Refill();
        // The video gave one point, so four are missing, and filling them costs 40 gold.
        Assert.Equal((gold - 40, 5), (Game.payMoney, Game.pvpAp.curAP));

        void Refill()
        {
            GuiManager.instance.sellingAPBox.Show(SellingAPType.PVP);
            GuiManager.instance.sellingAPBox.OnRefillByGoldClick();
            Pass(1f);
        }
    }

    [Fact]
    public void Content_that_fails_to_arrive_is_asked_for_again()
    {
        Start();
        Game.regionManager.curRegion.storeData.curspecialmission = 2;
        GoToMap();
        GuiManager.instance.bigMap.EnterRegion();
        Until(() => Season.status == SeasonStatus.Active);
        Server.Faults.Set("PVP_Bundles.vkobj", Fault.Missing);
        GuiManager.instance.Get<RegionMap>().CallOnClickPVP();
        Until(() => IsShown(5525));
        Server.Faults.Clear();
        VMessageBox.instance.OnBtnYes();
        // Either window may follow the download: the PvP screen, or the question for an alias from
        // a player who has none.
        Until(() => BundleUtil.IsLoadPVPBundle && (GuiManager.instance.pvpUI.IsOpen || Find.Named("InputAlias") != null));

        // The map has a match of its own, in the lantern quarter.
        string place = BundleUtil.FileOf("EVR_ChinaTown");
        // The scene's own bundle is fetched first, so that the refusal below is about the guns and
        // not about a missing place.
        DownloadManager.Instance.StartDownload(place);
        Until(() => !DownloadManager.Instance.IsDownloadBundle(place));
        GuiManager.instance.HideAll();
        ControlMap2D.StartPvP();
        Assert.True(IsShown(10624)); // He has not chosen his guns.
        VMessageBox.instance.OnBtnOK();
        Game.userData.equipedPVPItems = new() { [0] = 4, [1] = 9 };
        ControlMap2D.StartPvP();
        Until(() => LoadingManager.instance.IsHolding);
        Assert.Equal((SceneID.ChinaTown, 10), (Game.curSceneID, Season.GetBotSize()));
    }

    [Fact]
    public void Damaged_records_still_give_a_match()
    {
        const string Gear = "1:1;2:1;3:1;4:1;5:1;6:1";
        // A record reads aid kits; grenades; first gun:level; second gun:level; gear. The first
        // six are empty, cut short, without a second gun, with an unknown gun, with a letter for a
        // number, and with gear out of order. The last is well formed but has absurd numbers.
        string[] records =
        [
            "",
            "1;1;P90:2",
            $"1;1;P90:2;;{Gear}",
            $"1;1;P90:2;Nothing:3;{Gear}",
            $"1;x;P90:2;M3S90:3;{Gear}",
            "1;1;P90:2;M3S90:3;2:1;1:1;3:1;4:1;5:1;6:1",
            $"-9;{int.MaxValue};P90:{int.MaxValue};M3S90:-7;{Gear.Replace(":1", ":999", StringComparison.Ordinal)}",
        ];
        TakeRivalsOnly();
        Join("Bea");
        // Bea needs a rank, since an unranked player meets no records at all.
        Fight(100);
        Client.Leaderboard.RankingData_Top.Clear();
        Client.Leaderboard.RankingData_Top.AddRange(
            records.Select((data, i) => new GRankingData($"Rival {i}", "US", i + 2, 9, data))
        );
        Season.GenerateBots4Battle();
        Assert.Equal(10, Season.GetBotSize());
        // Six records are dropped and the last is kept with its numbers forced into 0 to 5: -9 aid
        // kits become 0, int.MaxValue grenades become 5, and the gun levels end as 5 and 0.
        PvPBot absurd = Assert.Single(Season.listBots!, bot => bot.aliasName.StartsWith("Rival", StringComparison.Ordinal));
        Assert.Equal((5, 0, 0, 5), (absurd.gun01Lv, absurd.gun02Lv, absurd.numAidKits, absurd.numGrenades));
        Assert.All(Season.listBots!, bot => Assert.InRange(bot.GetGearPoint(), 600, 1550));
        // GetBot answers even for a manager that has generated no bots, and for 10 when the match
        // has ten.
        Assert.Equal(["Moon", "Mars"], new[] { new PvPManager().GetBot(7), Season.GetBot(10) }.Select(bot => bot.aliasName[..4]));
    }

    /// <summary>
    /// From level 1, 100 points reach level 3 with 5 left, so the two steps cost 95 together. At
    /// level 30 the surplus is dropped and 0 remains.
    /// </summary>
    [Theory]
    [InlineData(1, 39, 1, 39)]
    [InlineData(1, 100, 3, 5)]
    [InlineData(29, 99_999, 30, 0)]
    public void Experience_turns_into_levels(int level, int experience, int reached, int rest)
    {
        Start(online: false);
        // The level goes first, because the experience is counted from it; no call besides these
        // two assignments does the conversion.
        Game.level_pvp = level;
        Game.XP_pvp = experience;
        Assert.Equal((reached, rest), (Game.level_pvp, Game.XP_pvp));
    }

    /// <summary>
    /// Sets the share of invented bots to 0, leaves the other rules as they are and packs the file
    /// into the first bundle again.
    /// </summary>
    private void TakeRivalsOnly()
    {
        string file = Path.Combine(Server.ContentFolder!, "Server/Bundles/FirstBundle/pvpbots.json");
        JsonNode rules = JsonNode.Parse(File.ReadAllText(file))!;
        rules["fakebot_percent"] = 0;
        Pack("FirstBundle", "pvpbots.json", rules.ToJsonString());
    }

    /// <summary>
    /// An alias not seen before logs in with an empty id and gets one from the server, which is
    /// kept for the next Join under that alias.
    /// </summary>
    private void Join(string alias)
    {
        Start();
        GoToMap();
        Until(() => Season.status == SeasonStatus.Active && BundleUtil.firstBundle != null);
        (Game.userData.aliasName, Game.userData.woid) = (alias, accounts.GetValueOrDefault(alias, ""));
        Client.Request_Login();
        Until(() => Client.IsLogin);
        accounts[alias] = Game.userData.woid;
    }

    /// <summary>
    /// Pays for a match and reports it unplayed. The push waits for the battle code, which reads
    /// "na" until the payment is answered, and the last wait ends when the season's score equals
    /// the given one.
    /// </summary>
    private void Fight(int score)
    {
        GuiManager.instance.pvpUI.Hide(); // It would begin the match.
        Client.Request_DecreaseAP(1);
        Until(() => Client.battlePrivateCode != "na");
        Client.PVPRequest_PushScore(score, 50, 530);
        Until(() => Season.curPvPScore == score);
    }

    /// <summary>
    /// Compares the whole label with the bare string, so a text that has values filled in is not
    /// found.
    /// </summary>
    private static bool IsShown(int text) =>
        Find.All<Label>().Any(label => label.Object.ActiveInScene && label.Text == VUtil.GetString(text));
}
