/*
 * Checks how the texts of an event's bundles become settings, skin effects, rewards and box draws.
 * Read wraps a JSON text as a bundle and loads it into the one EventStatics instance, which keeps
 * its values between loads, so the order of loads within a test matters. Tests of rewards and
 * saved events work on the game of a ProfileFixture, while reward ids and box tables are checked
 * on objects of their own.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Tests.Net;
using SableFen.Game.Tests.PlayerData;

namespace SableFen.Game.Tests.Events;

public sealed class EventSettingsTests : IDisposable
{
    /// <summary>
    /// The day stands before the month. The text has no braces, so that it can be set among the
    /// other fields of a JSON object.
    /// </summary>
    private const string Dates = "\"TIME_START\": \"01/06/2024 12:00:00\", \"TIME_END\": \"29/06/2024 11:30:00\"";

    /// <summary>
    /// xUnit makes a new instance of the class for every test case, so each has its own profile,
    /// which Dispose gives back.
    /// </summary>
    private readonly ProfileFixture run = new();

    private static EventStatics Live => EventStatics.instance;

    public void Dispose() => run.Dispose();

    [Fact]
    public void Settings_name_tables_products_and_skins()
    {
        // Numbers come both bare and in quotes, and both must be read. The blank skill code and
        // the index of -1 are entries that say nothing.
        Read(
            $$"""
            { "FORM": "4", {{Dates}}, "CRT_EVT_CODENUMBER": 7, "DATAEVT_EVENT4_PACKS": "Packs", "BP_SKILL_CODE": " ",
              "IAP_PRODUCTS": [{ "index": 98, "iap": "event.tokens", "price": 1.5, "type": "TOKEN", "value": "20" }],
              "IAP_DYNAMICS": [{ "index": -1, "newiap": "none" }, { "index": 20, "newiap": "event.kit" }],
              "EXTRA_SKIN_LIST": [11004, "30200"], "EVENT_GLOVE": "HandNoel" }
            """
        );
        Assert.Equal((EventForm.FORM4, 7), (Live.Form, Live.currentLiveEventCodeNumer_orginal));
        Assert.Equal((new DateTime(2024, 6, 1), 30), (Live.s_mStartEventTime, Live.s_mEndEventTime.Minute)); // 12 is no noon here.
        // A table name that is left out is not treated alike everywhere: the board's becomes
        // empty, which leaves GetForm4Board without rows, while the quests' falls back to a
        // standard name.
        Assert.Equal(("", "EventForm4_QuestV2"), (Live.currentFileNameDataEvent4_Board, Live.currentFileNameDataEvent4_QuestV2));
        Assert.Equal((-1, 1.5f), (Live.BPSkillCode, Live.GetIAPProduct("event.tokens")!.price));
        // Two entries were given. The one with index -1 is dropped.
        Assert.Equal([new EventBundleIAPInfoLite(20, "event.kit")], Live.dynamicIapInfos);
        Assert.Equal([11004, 30200], Live.extra_skin_list);
        Assert.Empty(run.Game.lazyEventController.GetForm4Board());

        Read($$"""{ "FORM": 1, {{Dates}}, "CRT_EVT_CODENUMBER": 8 }""");
        // The second text names none of the three lists. The products are emptied, but the one
        // dynamic entry and the two extra skins of the first text stay.
        Assert.Equal((1, 0, 2), (Live.dynamicIapInfos.Count, Live.iapInfos.Count, Live.extra_skin_list.Length));
        Assert.Null(run.Game.lazyEventController.dataEvent2Rank);
        Assert.Equal("Dockside crate", run.Game.lazyEventController.GetCrateName(0));
    }

    [Fact]
    public void Skin_effects_are_found_by_name_and_a_damaged_list_changes_nothing()
    {
        // The lists that this test leaves empty. They are still written out, because a missing one
        // is an error, as the second load shows.
        const string Others =
            "\"MATERIAL_PATHINFOS\": [], \"FLAME_BULLET_INFOS\": [], \"CUBE_BULLET_INFOS\": [], \"CIFI_EFFECT_INFOS\": [], \"RING_MATERIAL_INFOS\": [], \"BULLET_EFFECT_INFOS\": []";
        Live.LoadConfigResourceAffects(
            TestBundles.Of(
                "eventAffectResource",
                $$"""
                { {{Others}}, "TRAIL_BULLET_INFOS": [{ "key": "AC12", "value": [6, "2"] }],
                  "BODY_EFFECT_INFOS": [{ "key": "MGL", "value": ["empty", "Guns/{0}/EF_Frost&MGL"] }] }
                """
            )
        );
        // Maps an effect's name back to its gun and entry. Trails of AC12 go by AS50 in their
        // names, and a letter after the number, as in 6c, makes no difference. A trail is told by
        // its listed number, a body effect by its place: EF_Frost comes second, hence MGL_1.
        Assert.Equal(
            ["AC12_6", "AC12_6", "AC12_2", "MGL_1"],
            new[] { "MyTrail_AS50_6", "MyTrail_AS50_6c", "MyTrail_AS50_2", "EF_Frost" }.Select(effect =>
                Live.skinEffectDataInfo[effect]
            )
        );
        // The word empty becomes an empty path, {0} is filled with the gun's key, and what follows
        // the & is cut off.
        Assert.Equal(["", "Guns/MGL/EF_Frost"], Live.BodyEffectInfo["MGL"]);

        // The load stops with an error at a missing list, and the trails of the load before are
        // still there.
        Live.LoadConfigResourceAffects(TestBundles.Of("eventAffectResource", "{}"));
        TestLog.ExpectError("MATERIAL_PATHINFOS is missing");
        Assert.Equal([6, 2], Live.TrailBulletInfo["AC12"]);
    }

    [Fact]
    public void The_last_event_can_be_called_back()
    {
        (Live.Announced, Live.IsRead) = (new LiveEvent("bp31", 31, EventForm.FORM2), true);
        Live.SaveEventStaticInfoDB();
        // Wiped in memory, so that the values checked below can only come from what was saved.
        Live.Announced = LiveEvent.None;
        Live.LoadDefaultConfigFromDB();
        Assert.Equal((EventForm.FORM2, 31, "bp31"), (Live.Form, Live.currentEventCodeNumer, Live.currentEventCodeName));
        // Each channel is a fraction in text: 255/255 is 1, 1/2 is 0.5 and 51/255 is 0.2.
        Assert.Equal(new Color(1f, 0.5f, 0.2f), EventStatics.GetColorFromComplexStr("255/255", "1/2", "51/255"));
    }

    /// <summary>Boxes and crates show by themselves what they held; no amount rises before.</summary>
    [Fact]
    public void A_box_pays_without_a_word()
    {
        // Counts both events together, so a single announcement of either kind would show.
        int told = 0;
        VSystem game = run.Game;
        game.BoostItemChange += () => told++;
        game.PvPMedalChange += () => told++;
        (int grenades, int medals) = (game.grenadesCount, game.pvpMedal);
        game.lazyEventController.GiveEventReward(
            TradeFeature.Event,
            [new(LazyEventRewardEnum.BOOST_50DAMAGE, 1), new(LazyEventRewardEnum.ITEM_GRENADE, 2), new EventReward(500, 3)],
            invi: true
        );
        // The amounts have risen by 2 and 3 at once, and still nobody was told.
        Assert.Equal((grenades + 2, medals + 3, 0), (game.grenadesCount, game.pvpMedal, told));
        Assert.Equal(new EventReward(1, 20), new EventReward(LazyEventRewardEnum.GOLD, 20)); // Lists go by the id.
    }

    /// <summary>
    /// Where an id carries an item, the item and its value are read from its digits: 11203 ends in
    /// 1203, which gives item 12 and value 3. An id without a name, such as 999, stays as it is.
    /// For id 600 the number has a limit: 6 is kept, but 8 becomes 1.
    /// </summary>
    [Theory]
    [InlineData(1000, 5, LazyEventRewardEnum.CASH, 0, 0, 5)]
    [InlineData(999, 5, (LazyEventRewardEnum)999, 0, 0, 5)]
    [InlineData(11203, 1, LazyEventRewardEnum.FARM_SKIN, 12, 3, 1)]
    [InlineData(30700, 1, LazyEventRewardEnum.GLOVE, 7, 0, 1)]
    [InlineData(1_000_001, 1, LazyEventRewardEnum.FARM_SKIN, 0, 1, 1)]
    [InlineData(9_005_000, 2, LazyEventRewardEnum.BATTLE_PASS_BOX_II, 5, 0, 2)]
    [InlineData(600, 8, LazyEventRewardEnum.TECH_ITEM, 0, 0, 1)]
    [InlineData(600, 6, LazyEventRewardEnum.TECH_ITEM, 0, 0, 6)]
    public void A_reward_id_says_what_it_is(int id, int number, LazyEventRewardEnum type, int item, int value, int left)
    {
        var reward = new EventReward(id, number);
        Assert.Equal((type, item, value, left), (reward.type, reward.itemId, reward.itemValue, reward.number));
    }

    [Fact]
    public void A_box_gives_one_thing_from_each_drawer_by_weight()
    {
        var boxes = new ConfigLazyEvent4Gachas();
        // The weights leave nothing to chance. In drawer 1 of box 1 only row 2 can come for free
        // and only row 1 when paid, and drawer 2 has no weight at all.
        boxes.LoadFromString(
            "Id\tBoxId\tSlot\tRewardId\tAmount\tFreeRate\tPaidRate\n1\t1\t1\t0\t1\t0\t5\n2\t1\t1\t1\t1\t5\t0\n3\t1\t2\t5\t1\t0\t0\n4\t1\t2\t6\t1\t0\t0\n5\t2\t3\t1\t1\t1\t1\n"
        );
        // Two rounds, each with one row from each drawer. Where every weight is 0 the first row is
        // taken, which is row 3.
        Assert.Equal([2, 3, 2, 3], boxes.GetGachasRandom(1, isPaid: false, 2).Select(row => row.Id));
        Assert.Equal([1, 3], boxes.GetGachasRandom(1, isPaid: true, 1).Select(row => row.Id));
        Assert.Equal([5], boxes.GetGachasRandom(2, isPaid: true, 1).Select(row => row.Id)); // Two empty drawers.
    }

    /// <summary>
    /// Does not reset anything first: what a text leaves out may keep its value from an earlier
    /// call.
    /// </summary>
    private void Read(string settings) => Live.LoadConfig(TestBundles.Of("eventConfigs", settings));
}
