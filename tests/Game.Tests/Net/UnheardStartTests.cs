/*
 * Checks that a start with an unanswered request does not drop anything from the player's cloud
 * copy. The test saves a profile with a paid pass and a bought offer, starts again under one
 * fault, saves once more and compares the keys of both records. It then empties the device and
 * restores the copy, to see that the values survived as well as the keys. Save has to run before
 * Copy, which reads what the server holds at that moment.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Screens;
using SableFen.Server;
using static SableFen.Protocol.VKCmd;

namespace SableFen.Game.Tests.Net;

/// <summary>A start in which one answer is missing passes on in its cloud copy what it does not know.</summary>
public sealed class UnheardStartTests : PromptedGame
{
    /// <summary>
    /// File names and command numbers share one list because both serve as targets of a fault.
    /// Eight targets with three faults each make 24 cases.
    /// </summary>
    private static readonly string[] targets =
    [
        "gameConst_v2.vkobj",
        "BM.data",
        "FirstBundle.vkobj",
        "EventBundles.vkobj",
        "vkstatus.vkobj",
        $"{VK_CMD_CHECK_SERVER_CONFIG}",
        $"{VK_CMD_ASK_USER_DATA_IS_VISIBLE}",
        SableFen.Server.Faults.Everything,
    ];

    /// <summary>Failed, late, or empty.</summary>
    public static IEnumerable<object[]> Answers =>
        from target in targets
        from fault in (Fault[])[Fault.ServerError, Fault.Delay, Fault.EmptyBody]
        select new object[] { target, fault };

    [Theory]
    [MemberData(nameof(Answers))]
    public void Nothing_is_missing_from_the_copy_of_a_start_that_was_not_answered(string target, Fault fault)
    {
        // The test server closes both calendars by default, and without them there would be no
        // pass or offer to lose.
        Server.RunsEvents = Server.RunsOffers = true;
        Server.Write(
            "Server/events.json",
            $$"""{ "begins": "{{Today:yyyy-MM-dd}}", "turns": [{ "settings": "BattlePass", "days": 28 }] }"""
        );
        Server.Write(
            "Server/offers.json",
            $$"""{ "begins": "{{Today:yyyy-MM-dd}}", "first": [{ "days": 28, "rest": 1 }], "second": [{ "days": 28, "rest": 1 }] }"""
        );
        StartSignedIn();
        LiveEvents.OpenPasses();
        GoToMap();
        UserData player = Game.userData;
        (player.isLazyEventPaidUser, player.battlePassTier, player.claimFreePass, player.claimBattlePass) = (
            true,
            12,
            [1, 2],
            [1]
        );
        player.isBoughtCurrentSpeicalOfferPack1 = true;
        Game.QuickSaveGameOnCloud(DISPLAY_TYPE.ANYWHERE, null);
        Answer("Game successfully saved.", "BtnOK");
        Save();
        byte[] before = Copy();

        Server.Faults.Delay = TimeSpan.FromSeconds(25);
        Server.Faults.Set(target, fault);
        StartSignedIn();
        GoToMap();
        Pass(10f);
        Server.Faults.Clear();
        // Together with the 10 seconds before, 27 seconds have passed on the map, more than the
        // delay of 25, so a late answer has had its time before the save.
        Pass(17f);
        Save();
        byte[] after = Copy();
        // The revision must move exactly when the player is signed in; if the fault prevented
        // that, the old copy has to stay as it was.
        Assert.Equal(Game.gPGSManager.isSignedIn(), CopyRevision.Of(before) != CopyRevision.Of(after));
        Assert.Empty(KeysOf(before).Except(KeysOf(after)));

        // As it arrives on another device.
        DeleteLocalStore();
        // With the local store gone, the values checked below can come only from the cloud copy.
        StartSignedIn();
        Answer("Saved in the cloud", "BtnYes");
        ArriveOnMap();
        Until(() => Game.lazyEventController.IsKnown);
        player = Game.userData;
        Assert.Equal(
            (true, 12, "1 2", "1", true),
            (
                player.isLazyEventPaidUser,
                player.battlePassTier,
                string.Join(' ', player.claimFreePass),
                string.Join(' ', player.claimBattlePass),
                player.isBoughtCurrentSpeicalOfferPack1
            )
        );
    }

    private static List<int> KeysOf(byte[] record)
    {
        List<int> keys = [];
        // The callback serves just to note each key it is offered; it selects none, and the result
        // is dropped.
        FBDecode.Select(record, key =>
        {
            keys.Add(key);
            return false;
        });
        return keys;
    }

    /// <summary>
    /// The added gold makes the record differ from the last one, and the half second lets the save
    /// reach the server.
    /// </summary>
    private void Save()
    {
        Game.AddPayMoney(1);
        Game.SaveGame();
        Pass(0.5f);
    }

    /// <summary>
    /// Asks the server itself, not the local profile. A reply without success leaves the record
    /// null, so the wait goes on.
    /// </summary>
    private byte[] Copy()
    {
        byte[]? record = null;
        Game.client.DoLoadUserData(Game.userData.ggid, (code, data) =>
            record = Reply.OfSuccess(code, data)?.getBinary(VKKeys.VK_RESP_KEY_BINARY_DATA)
        );
        Until(() => record != null);
        return record!;
    }
}
