/*
 * Turns a player profile into its binary cloud record and applies such records to another profile,
 * to hold the format and the reading of it steady. The tests start a game through ProfileFixture,
 * fill its profile with Played, and compare the fields as text from ProfileFields.Carried before
 * and after. Event fields need care: Announce must tell a game which event form is on before that
 * form's values can be compared. Other tests build small or broken records by hand with FBEncode,
 * and pass one preference store from game to game to see what a later start loads.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events;
using SableFen.Game.Net;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Protocol;

namespace SableFen.Game.Tests.PlayerData;

public sealed class CloudRecordTests
{
    /// <summary>
    /// These three lists divide the event fields by form. A theory row names the lists of the other
    /// forms, which are then left out of the comparison: FORM1 still checks Crates, FORM2 still
    /// checks Ranks and FORM4 still checks Pass.
    /// </summary>
    private const string Crates =
        "SilverBoxOpened GoldenBoxOpened skinPackListPurchased eventQuestData eventQuestClaimedBigReward eventQuestNewFeature";
    private const string Ranks = "claimRankRewardEvent2";
    private const string Pass =
        "battlePassTier claimFreePass claimBattlePass battlePassQuestClaimWeeklyReward battlePassQuestStatus redeemStatus eventBoxes multiTokenInBattle useBoardV2 dailyBattlePassQuest DailyBattlePassQuestDay";

    /// <summary>
    /// Each entry writes one bad value into an empty record. Its name is also the text that the
    /// reader's warning must contain, so a new entry needs the exact record key or the quoted field
    /// name that is logged.
    /// </summary>
    private static readonly Dictionary<string, Action<FBEncode>> damage = new()
    {
        ["key 2000"] = en => en.addInt(2000, int.MaxValue),
        ["key 45000"] = en =>
        {
            // The count promises one entry, and the entry is there, but its three bytes have to be
            // turned down as a nested record. The warning is expected under the count's key,
            // 45000, and not under 45001.
            en.addInt(45000, 1);
            en.addBinary(45001, [9, 1, 200]);
        },
        ["key 6"] = en => en.addString(6, "much"),
        ["key 22"] = en => en.addFloat(22, float.NaN),
        ["key 220"] = en => en.addLong(220, long.MaxValue),
        ["key 170"] = en => en.addString(170, "1:0:x:1:1|"),
        ["key 39000"] = en => en.addString(39000, "1;2|"),
        ["\"level\""] = en => en.addInt(9, 0),
        ["\"dicMissionV2\""] = en =>
        {
            var mission = new FBEncode();
            mission.addInt(1, 70_000);
            mission.addInt(3, 1);
            en.addInt(7000, 1);
            en.addBinary(7001, mission);
        },
        ["\"regionStoreDatas\""] = en => en.addString(170, "-4:0:2:1:1|"),
    };

    /// <summary>
    /// Only the names go to the theory, and the test looks up the action by name, so a failing case
    /// is shown with readable text.
    /// </summary>
    public static TheoryData<string> Damages => [.. damage.Keys];

    /// <summary>
    /// The last two rows send the same FORM4 profile. The first is read by a game that already
    /// knows the event, the second by one that learns of it only after the record was applied.
    /// </summary>
    [Theory]
    [InlineData(EventForm.FORM1, 1000, Ranks + " " + Pass, true)]
    [InlineData(EventForm.FORM2, 1001, Crates + " " + Pass, true)]
    [InlineData(EventForm.FORM4, 1007, Crates + " " + Ranks, true)]
    [InlineData(EventForm.FORM4, 1007, Crates + " " + Ranks, false)]
    public void Every_field_arrives_on_another_device(EventForm form, int seed, string ofOtherForms, bool isEventKnown)
    {
        byte[] record;
        SortedDictionary<string, string> sent;
        // The record and the expected texts are taken out of this block, so the first game is
        // closed before the second one starts and nothing but the bytes passes between them.
        using (ProfileFixture first = InEvent(form))
        {
            UserData profile = Played(first.Game, seed);
            (record, sent) = (profile.ToBinayData(), ProfileFields.Carried(profile));
        }

        using ProfileFixture second = isEventKnown ? InEvent(form) : new ProfileFixture();
        if (!isEventKnown)
        {
            // He is in his own first week, which is another event.
            (second.Game.userData.battlePassId, second.Game.userData.battlePassNewUserEndTime) = (
                0,
                TimeForm.FileTicks.Of(Clock.Now)
            );
            second.Game.lazyEventController.ReInitAllStaticVariables();
        }

        // In the unknown case the record is applied while its event has not been announced, so its
        // event values must be held somewhere until Announce below makes them current.
        Assert.True(second.Game.userData.ToThisByBinaryData(record));
        if (!isEventKnown)
        {
            Announce(second.Game, form);
            // The extra token tells the player's present count from the one that arrived. Event 4
            // must show 0, and the return to event 3 must bring back the count with the extra
            // token. The decrement then restores the sent value, or the comparison below would
            // report lazyEventTokens.
            second.Game.lazyEventTokens++;
            second.Game.EventStatics.LoadConfigFromServer(4);
            Assert.Equal(0, second.Game.lazyEventTokens);
            second.Game.EventStatics.LoadConfigFromServer(3);
            second.Game.lazyEventTokens--;
        }

        SortedDictionary<string, string> arrived = ProfileFields.Carried(second.Game.userData);
        // Differences are gathered into messages before the assertion, so one failure names each
        // field that changed with both values. A field that is missing from the second profile
        // throws at the lookup.
        Assert.Empty(
            sent.Keys.Except(ofOtherForms.Split(' '))
                .Where(field => sent[field] != arrived[field])
                .Select(field => $"{field}: {sent[field]} became {arrived[field]}")
        );
    }

    [Fact]
    public void A_copy_says_how_long_a_free_spin_takes_from_now_on()
    {
        using var fixture = new ProfileFixture();
        fixture.Game.userData.remainFreeSpinTime = [100f, 0f, 0f];
        fixture.Pass(40f);
        // The record holds the time still to wait when it is made, not the time first set: 100
        // seconds less the 40 that passed leaves 60, with a tolerance of 1.
        float[] waits = Decode(fixture.Game.userData.ToBinayData())
            .getArrayFloat(VKKeys.VK_USERDATA_KEY_REMAIN_FREE_CASINO_SPINTIME)!;
        Assert.Equal(60f, waits[0], 1f);
    }

    /// <summary>
    /// The keys are written out as numbers here on purpose of the check: if a constant were
    /// renumbered, writer and reader would still agree with each other, but records already stored
    /// would no longer be understood.
    /// </summary>
    [Fact]
    public void The_keys_are_those_that_stored_copies_have()
    {
        using ProfileFixture fixture = InEvent(EventForm.FORM4);
        UserData u = fixture.Game.userData;
        (u.lazyEventTokens, u.battlePassTier, u.level, u.payMoney, u.firstStartTime) = (41, 12, 7, 33, 99);
        u.boughtRecommendPack = new() { [(RecommendPackMng.TYPE)1] = new() { [7] = [1, 2] } };
        u.eventItems = new() { ["lantern"] = 4 };
        // The empty point in the middle shows how the list is laid out. Key 171 holds the count of
        // 3, and point n stands under 172 + n, so 172 and 174 exist while 173 is left out. The gap
        // keeps the later point at its place.
        u.AP = [u.AP[0], new ActionPoint(), u.AP[1]];
        FBDecode de = Decode(u.ToBinayData());

        // The token count of 41 has to stand under two keys, 34061 and 70080, so a change to one
        // of them must keep the other in step.
        Assert.Equal((41, 41, 12, 7), (de.getInt(34061, 0), de.getInt(70080, 0), de.getInt(70076, 0), de.getInt(9, 0)));
        // payMoney and firstStartTime are numbers in the profile but text in the record, and key
        // 39000 holds the word "null" rather than being left out.
        Assert.Equal(("33", "99", "null"), (de.getString(7, null), de.getString(123, null), de.getString(39000, null)));
        Assert.Equal((3, true, false, true), (de.getInt(171, 0), de.containsKey(172), de.containsKey(173), de.containsKey(174)));
        Assert.Equal("lantern", Decode(de.getBinary(11002)).getString(0, null));
        // The packs are nested two deep: the record at 35001 holds the inner dictionary under 1,
        // and that one holds the list for pack 7 at 36002.
        FBDecode packs = Decode(Decode(de.getBinary(35001)).getBinary(1));
        Assert.Equal([1, 2], Decode(packs.getBinary(36002)).getArrayInt(1)!);
        Assert.DoesNotContain([199, 170, 200, 185, 6000, 34062, 70079, 16000, 34075], de.containsKey);

        // Here an offer's key is one of the event's; twice in the record, it would damage it.
        fixture.Game.EventStatics.LoadConfigFromServer(150);
        ServerConfigManager.instance.currentSpecialOfferForm2CodeNumber = 4;
        Assert.True(u.ToThisByBinaryData(u.ToBinayData()));
    }

    [Fact]
    public void What_a_record_lacks_is_kept_or_takes_its_default()
    {
        using var fixture = new ProfileFixture();
        UserData u = Played(fixture.Game, 1000);
        // A local function, so that exactly the same fields are read before the record is applied
        // and after it.
        object Kept() =>
            (
                u._ggid,
                u.gameMoney,
                u.level,
                u.piggyBank_CurStep,
                u.modEquip,
                u.regionStoreDatas,
                u.crossbowminieventdata,
                u.firstStartTime
            );
        object before = Kept();
        var en = new FBEncode();
        en.addString(0, "device");
        en.addInt(158, -5);
        // AddPair promises two entries and writes only the second, so these three dictionaries
        // arrive with a hole that the reader must step over.
        AddPair(en, 20000, 4, 3);
        AddPair(en, 55000, 1, 0);
        AddPair(en, 7000, 9, 1);
        en.addInt(58, 1); // A gun is lent, and the record lacks the day.

        Assert.True(u.ToThisByBinaryData(en.toByteArray()));
        // The new-day check runs between the reading and the assertions, so the lent gun must
        // outlast it: TrialAK47 is still expected to be true below.
        fixture.Game.guntrainManager.CheckRefreshMissionByNewDay();
        Assert.Equal(before, Kept());
        // These fields do not keep what Played gave them: sensitivity was 1.5 and falls back to 1,
        // and woid takes the value of the profile's own _ggid.
        Assert.Equal(
            ("device", u._ggid, 1f, -1, true, 1, 0, 0),
            (u.udid, u.woid, u.sensitivity, u.tutorialStep, u.TrialAK47, u.CurMissionSniper, u.curHandSkin, u.XP)
        );
        Assert.Equal([null, null, null], u.LootBoxSlots);
        Assert.Equal([0, 0, 0], u.playFreeSpinCounter);
        // This is the pair with key 4 and value 3 written above, and the second number, which the
        // record lacks, becomes 0.
        Assert.Equal([3, 0], u.EndlessGunUsed_v2[4]);
        Assert.Equal(
            (0, 0, 0, 0, 5),
            (u.EndlessGunUsed.Count, u.equipedPVPItems.Count, u.dicMission.Count, u.inventory.Count, u.curStepStories.Count)
        );
        Assert.Equal(VSystem.InitDefaultGunSkin().Keys, u.gunSkinData.Keys);
        // The record names no energy at all, yet the list must end with one point for each
        // configured row, in the order of the configuration.
        Assert.Equal(
            ConfigManager.instance.configAP.GetAllData().Select(row => (int)row.type),
            u.AP.Select(point => point.typeAP)
        );
        // Saving must also work on a profile put together from so little; an exception here fails
        // the test.
        fixture.Game.SaveGameLocal(forceSave: true);
    }

    /// <summary>An empty list writes nothing, and an event is only read once the server names it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_next_start_finds_nothing_of_the_replaced_profile(bool hasOwnPass)
    {
        byte[] copy;
        using (var other = new ProfileFixture())
        {
            long ownPassEnds = TimeForm.FileTicks.Of(Clock.Now.AddDays(3));
            (other.Game.userData.battlePassId, other.Game.userData.battlePassNewUserEndTime) = hasOwnPass
                ? (0, ownPassEnds)
                : (-2, 0);
            copy = other.Game.userData.ToBinayData();
        }

        // The store outlives each game. It is handed on through the before callback, which puts it
        // in place ahead of the next game's load, so each start finds what the last one saved.
        PreferenceStore store;
        using (ProfileFixture first = InEvent(EventForm.FORM2))
        {
            (first.Game.userData.listHandSkin, first.Game.userData.MissionTriggerTrial) = ([1, 2], [5]);
            first.Game.lazyEventTokens = 500;
            first.Game.SaveGameLocal(forceSave: true);
            store = Preferences.Store;
        }

        using (var second = new ProfileFixture(before: () => Preferences.Store = store))
        {
            Announce(second.Game, EventForm.FORM2);
            // These two checks prove that the old profile was truly loaded and had something to
            // lose. Without them the zeros at the end could come from a store that was never read.
            Assert.Equal(500, second.Game.lazyEventTokens);
            Assert.Equal([1, 2], second.Game.userData.listHandSkin);
            Assert.True(second.Game.userData.ToThisByBinaryData(copy));
            second.Game.SaveGameLocal(forceSave: true);
        }

        using var next = new ProfileFixture(before: () => Preferences.Store = store);
        UserData u = next.Game.userData;
        u.battlePassId = -2;
        Announce(next.Game, EventForm.FORM2);
        Assert.Equal((0, 0, 0), (u.listHandSkin.Count, u.MissionTriggerTrial.Count, next.Game.lazyEventTokens));
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public void Nothing_of_a_damaged_record_is_applied(string named)
    {
        using var fixture = new ProfileFixture();
        UserData u = fixture.Game.userData;
        // The sound record is made with seed 1000 and the profile is then filled anew with seed
        // 5000. Were any part of a refused record applied, it would show as a difference from
        // before.
        byte[] sound = Played(fixture.Game, 1000).ToBinayData();
        SortedDictionary<string, string> before = ProfileFields.Carried(Played(fixture.Game, 5000));
        var bad = new FBEncode();
        damage[named](bad);

        Assert.False(u.ToThisByBinaryData(bad.toByteArray()));
        Assert.True(TestLog.Warnings[^1].Contains(named, StringComparison.Ordinal), TestLog.Warnings[^1]);
        // Two more refusals follow: a good record that lost its last byte, and no bytes at all.
        // The comparison comes after the three attempts, so it covers them together.
        Assert.False(u.ToThisByBinaryData(sound[..^1]));
        Assert.False(u.ToThisByBinaryData([]));
        Assert.Equal(before, ProfileFields.Carried(u));
    }

    private static ProfileFixture InEvent(EventForm form)
    {
        var fixture = new ProfileFixture();
        Announce(fixture.Game, form);
        return fixture;
    }

    /// <summary>
    /// Puts a game into event 3 with the given form. The form is set before the configuration is
    /// loaded, and the offer marks are read last, once both offer flags are on. Two games that call
    /// this with the same form are in the same event.
    /// </summary>
    private static void Announce(VSystem game, EventForm form)
    {
        (game.EventStatics.Announced, game.EventStatics.EVENT_BOSS_CHALLENGE) = (LiveEvent.None with { Form = form }, true);
        game.EventStatics.IsRead = true;
        game.EventStatics.LoadConfigFromServer(3);
        ServerConfigManager.instance.hasSpecialOfferFromServer = ServerConfigManager.instance.hasSpecialOfferForm2FromServer =
            true;
        game.ReadSpecialOfferMarks();
    }

    /// <summary>A value of its own in every field, within what the reading does not repair.</summary>
    internal static UserData Played(VSystem game, int seed)
    {
        UserData u = game.userData;
        // Scramble has to come first, because the assignments after it replace fields whose
        // scrambled values would not come through the reading unchanged. showDamageType stays
        // within 1 and 2 by the seed: 1000 gives 1 and 1001 gives 2.
        ProfileFields.Scramble(u, seed);
        u.guns = new()
        {
            [2] = new InfoGun { gun_id = 2 },
            [5] = new InfoGun { gun_id = 5, part_levels = [1, 2, 3, 4, 5, 0] },
        };
        u.regionStoreDatas = [new RegionStoreData(1, true, 31, 11, 4), new RegionStoreData(2, false, 3, 1, 1)];
        var mission = new MisssionInfo
        {
            battleInfoID = 2,
            iconID = 3,
            idPosition = 1,
        };
        // The mission's ids are brought up to date before idPosition is used as its key, so that
        // key and mission agree.
        mission.RecheckID();
        u.dicMission = new() { [mission.idPosition] = mission };
        // ToDictionary throws on a repeated key, so the scrambled skins must not share one with
        // the default skins.
        u.gunSkinData = VSystem.InitDefaultGunSkin().Concat(u.gunSkinData).ToDictionary();
        (u.level_pvp, u.XP_pvp, u.EndlessGunUsed, u.useBoardV2) = (3, 4, [], true);
        (u.sensitivity, u.showDamageType) = (1.5f, 1 + seed % 2);
        game.DecreaseAP(1);
        return u;
    }

    /// <summary>
    /// Writes a dictionary that is deliberately short of an entry. Entries start at countKey + 1,
    /// so with a count of 2 the only pair, at countKey + 2, is the second and the first is absent.
    /// </summary>
    private static void AddPair(FBEncode en, int countKey, int key, int value)
    {
        var pair = new FBEncode();
        pair.addInt(0, key);
        pair.addInt(1, value);
        en.addInt(countKey, 2);
        en.addBinary(countKey + 2, pair);
    }

    private static FBDecode Decode(byte[]? data) => Reply.Decode(data)!;
}
