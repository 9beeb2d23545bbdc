/*
 * Builds the entries whose key numbers or presence follow the running live event or the server's
 * special offers. LiveEventKeys turns a small offset into the key number for the current event, so
 * the same field sits under another number when the event changes. EventQuests is spread into
 * Progress, EventValues into Offers, and MiniEvents and SpecialOffers into Modes; the smaller
 * arrays feed EventValues. Entries of this group end up with IsOfEvent set, either by the caller,
 * through OfEvent, or in the initializer. ServerConfigManager has to hold the server's
 * announcement before the lists are built, because its flags and codes are read at that moment.
 */
using SableFen.Game.Events;
using SableFen.Game.Net;
using static SableFen.Game.PlayerData.CloudValue;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.PlayerData;

/// <summary>What is carried of the live event depends on its form; of the special offers, on the server's announcing them.</summary>
internal static partial class CloudKeys
{
    /// <summary>
    /// Text saved in place of an empty mini event collection. It has to stay a const, since
    /// MiniEvents also matches it in a pattern when reading.
    /// </summary>
    private const string NoMiniEvents = "null";

    /// <summary>
    /// FORM1 yields three entries, FORM4 one, and other forms, FORM2 among them, none. The two
    /// flags take their numbers from the event, while the quest collections sit under fixed keys.
    /// </summary>
    private static CloudKey[] EventQuests(LiveEventKeys live) =>
        OfEvent(
            live.Form switch
            {
                EventForm.FORM1 =>
                [
                    CrateEventQuests,
                    Flag(live.OfEvent(8), u => ref u.eventQuestClaimedBigReward),
                    Flag(live.OfEvent(9), u => ref u.eventQuestNewFeature),
                ],
                EventForm.FORM4 => [BattlePassQuests],
                _ => [],
            }
        );

    /// <summary>
    /// Offsets 1, 4, 5, 14, 15 and 16 are carried for all forms, which makes 6 entries; FORM1 comes
    /// to 9, FORM2 to 7 and FORM4 to 20 with its pass, and a boss challenge adds 3 to any of them.
    /// FORM4 only reads the opened boxes. Its arm also gives the inner switch a type, as the
    /// bracketed arms have none of their own. The CDN suffix has a hand-built entry because a
    /// missing key must reach the field as null, and Unless tests for a null or empty suffix.
    /// </summary>
    private static CloudKey[] EventValues(LiveEventKeys live) =>
        OfEvent([
            Int(live.OfEvent(1), u => ref u.lazyEventTokens, 0),
            Flag(live.OfEvent(4), u => ref u.isLazyEventPaidUser),
            Flag(live.OfEvent(5), u => ref u.hadGetLoginReward),
            Flag(live.OfEvent(14), u => ref u.havex2Token),
            .. live.Form switch
            {
                EventForm.FORM1 => [.. OpenedBoxes(live), List(live.OfEvent(6), Ints, u => ref u.skinPackListPurchased)],
                EventForm.FORM2 => [List(live.OfEvent(10), Ints, u => ref u.claimRankRewardEvent2)],
                EventForm.FORM4 => OpenedBoxes(live).Select(boxes => boxes.ReadOnly()),
                _ => [],
            },
            .. live.IsBossChallenge ? BossChallenge(live) : [],
            new CloudKey(
                live.OfEvent(15),
                (u, en) => en.addString(live.OfEvent(15), u.lazyEventCDNSuffix),
                (u, de) => u.lazyEventCDNSuffix = de.getString(live.OfEvent(15), null)
            ).Unless(u => string.IsNullOrEmpty(u.lazyEventCDNSuffix)),
            Flag(live.OfEvent(16), u => ref u.wasDownloadedEventData),
            .. live.Form == EventForm.FORM4 ? BattlePass(live) : [],
        ]);

    /// <summary>
    /// Shared by FORM1, which uses the entries as they are, and FORM4, which turns them read-only.
    /// A change of offset here therefore moves the counters for both forms.
    /// </summary>
    private static CloudKey[] OpenedBoxes(LiveEventKeys live) =>
        [Int(live.OfEvent(2), u => ref u.SilverBoxOpened, 0), Int(live.OfEvent(3), u => ref u.GoldenBoxOpened, 0)];

    /// <summary>
    /// Added on IsBossChallenge alone, whatever the form, so offsets 11 to 13 must not be reused by
    /// a form's own entries.
    /// </summary>
    private static CloudKey[] BossChallenge(LiveEventKeys live) =>
        [
            Int(live.OfEvent(11), u => ref u.lazyEventFrankensteinScore, 0),
            List(live.OfEvent(12), Ints, u => ref u.claimRewardFrankensteinEvent),
            Int(live.OfEvent(13), u => ref u.frankensteinBattelId, 0),
        ];

    /// <summary>
    /// Numbers here go through OfPass, a separate series from OfEvent: 16 is the pass tier here but
    /// the downloaded flag in EventValues. The token multiplier falls back to 1, not 0. useBoardV2
    /// keeps its normal Write, but its Read also turns the flag on when firstTimeEvent is set: a
    /// stored false with firstTimeEvent true gives true. firstTimeEvent must therefore have its
    /// value before this entry is read.
    /// </summary>
    private static CloudKey[] BattlePass(LiveEventKeys live) =>
        [
            Int(live.OfPass(20), u => ref u.lazyEventTokens).WriteOnly(), // A second copy; the event's own key decides.
            Int(live.OfPass(16), u => ref u.battlePassTier, 0),
            List(live.OfPass(17), Ints, u => ref u.claimFreePass),
            List(live.OfPass(18), Ints, u => ref u.claimBattlePass),
            List(live.OfPass(19), Ints, u => ref u.goldenSkinClaimInEvent).ReadOnly(),
            List(live.OfPass(21), Ints, u => ref u.battlePassQuestClaimWeeklyReward),
            List(live.OfPass(22), Ints, u => ref u.battlePassQuestStatus),
            List(live.OfPass(24), Ints, u => ref u.redeemStatus).Kept(),
            List(live.OfPass(27), Ints, u => ref u.eventBoxes).Kept(),
            Int(live.OfPass(28), u => ref u.multiTokenInBattle, 1).Kept(),
            Int(live.OfPass(30), u => ref u.DailyBattlePassQuestDay, 0),
            Flag(live.OfPass(29), u => ref u.useBoardV2) with
            {
                Read = (u, de) => u.useBoardV2 = de.getBoolean(live.OfPass(29), false) || u.firstTimeEvent,
            },
        ];

    /// <summary>
    /// An empty collection is saved as NoMiniEvents, and reading that text, or no text at all,
    /// leaves the current collection alone. With two entries in memory and "null" on the server,
    /// both entries stay. Only other text goes to the codec and replaces the collection, which must
    /// not be null when it is written, since its Count is taken.
    /// </summary>
    private static CloudKey MiniEvents(LiveEventKeys live) =>
        new(
            live.OfMiniEvents,
            (u, en) =>
                en.addString(
                    live.OfMiniEvents,
                    u.crossbowminieventdata.Count == 0 ? NoMiniEvents : TextCodecs.MiniEventData.Write(u.crossbowminieventdata)
                ),
            (u, de) =>
                u.crossbowminieventdata = de.getString(live.OfMiniEvents, null) is { } text and not NoMiniEvents
                    ? TextCodecs.MiniEventData.Read(text)
                    : u.crossbowminieventdata
        )
        {
            // Set by hand because Modes adds this entry on its own, outside the OfEvent call.
            IsOfEvent = true,
        };

    /// <summary>
    /// Yields 0, 2 or 4 entries, since the two kinds of offer are announced independently. As an
    /// iterator it reads the server state only when enumerated, which Modes does at once by
    /// spreading it into an array.
    /// </summary>
    private static IEnumerable<CloudKey> SpecialOffers()
    {
        ServerConfigManager server = ServerConfigManager.instance;
        if (server.hasSpecialOfferFromServer)
        {
            // The offer's code is added to a base key, so each offer has its own purchase flag:
            // code 7 uses the base plus 7, and a purchase saved under code 6 is not taken for it.
            // The field itself holds only the current offer's state.
            yield return Flag(VK_USERDATA_KEY_SPECIAL_OFFER_PACK1 + server.currentSpecialOfferCodeNumber, u =>
                ref u.isBoughtCurrentSpeicalOfferPack1
            );
            yield return Flag(VK_USERDATA_KEY_SPECIAL_OFFER_PACK2 + server.currentSpecialOfferCodeNumber, u =>
                ref u.isBoughtCurrentSpeicalOfferPack2
            );
        }

        // A second test, not an else: both kinds can run at once, each with its own code and base
        // keys.
        if (server.hasSpecialOfferForm2FromServer)
        {
            yield return Flag(VK_USERDATA_KEY_SPECIAL_OFFER_FORM2_PACK1 + server.currentSpecialOfferForm2CodeNumber, u =>
                ref u.isBoughtCurrentSpeicalOfferForm2Pack1
            );
            yield return Flag(VK_USERDATA_KEY_SPECIAL_OFFER_FORM2_PACK2 + server.currentSpecialOfferForm2CodeNumber, u =>
                ref u.isBoughtCurrentSpeicalOfferForm2Pack2
            );
        }
    }

    /// <summary>
    /// Makes a copy of each key with only IsOfEvent changed, so a replaced Read or Write and marks
    /// such as ReadOnly survive. The array passed in is left as it was, and an empty one gives an
    /// empty one.
    /// </summary>
    private static CloudKey[] OfEvent(CloudKey[] keys) => Array.ConvertAll(keys, key => key with { IsOfEvent = true });
}
