/*
 * Builds the saved entries of a live event, whose stored names mostly start with the event's code
 * name, and finds such names again among all stored preferences. LiveEvent joins the values common
 * to all forms with those of Crates or BattlePass, chosen by the form. Entries with a From step
 * reset their field at the start of each load, before the stored key is looked for, so an event
 * with nothing stored does not inherit that field from the one before. StoredIn goes the other
 * way: it takes event names from the stored keys and rebuilds the entries to learn their names.
 */
using SableFen.Engine;
using static SableFen.Game.PlayerData.Saved;

namespace SableFen.Game.PlayerData;

/// <summary>
/// The live event under way. Its form decides what is kept of it: 1 crates, 2 token ranks, 4 battle pass.
/// <paramref name="FirstCodeName"/> is the event that this run began with.
/// </summary>
public readonly record struct LiveEventFact(string CodeName, int form, int MiniEventCode, string FirstCodeName);

/// <summary>Each live event keeps its own values, under its own name. A new event begins with empty ones.</summary>
internal static partial class ProfileKeys
{
    /// <summary>Each event that the player was in has this value, under its name.</summary>
    private const string Tokens = "tokens";

    /// <summary>
    /// The season number goes in front, as in 3crossbowminieventstoredata. StoredIn recognises
    /// these keys by this ending alone, so MiniEvents and StoredIn must go on sharing it.
    /// </summary>
    private const string MiniEventData = "crossbowminieventstoredata";

    /// <summary>
    /// An event "snow" keeps its tokens under "snowtokens". The two lists of event codes at the end
    /// carry no event name, so all events share them. An unknown form adds no entries of its own
    /// but still gets the common ones.
    /// </summary>
    public static IEnumerable<SavedKey> LiveEvent(LiveEventFact e) =>
        [
            Int32Text(e.CodeName + Tokens, v => ref v.userData.lazyEventTokens),
            Flag(e.CodeName + "IsPaidUser", v => ref v.userData.isLazyEventPaidUser)
                .From(v => v.userData.isLazyEventPaidUser = false),
            Flag(e.CodeName + "hadGetLoginReward", v => ref v.userData.hadGetLoginReward)
                .From(v => v.userData.hadGetLoginReward = false),
            Flag(e.CodeName + "HaveX2Token", v => ref v.userData.havex2Token).From(v => v.userData.havex2Token = false),
            .. e.form switch
            {
                1 => Crates(e),
                2 => [List(e.CodeName + "claimedrewardrank", v => ref v.userData.claimRankRewardEvent2)],
                4 => BattlePass(e),
                _ => [],
            },
            Count(e.CodeName + "frankensteinscore", v => ref v.userData.lazyEventFrankensteinScore),
            Count(e.CodeName + "frankensteinbattleid", v => ref v.userData.frankensteinBattelId),
            List(e.CodeName + "claimfrankensteinreward", v => ref v.userData.claimRewardFrankensteinEvent),
            Form(e.CodeName + "segmentSuffix", TextCodecs.Plain!, v => ref v.userData.lazyEventCDNSuffix),
            Flag(e.CodeName + "wasDownloadedData", v => ref v.userData.wasDownloadedEventData)
                .From(v => v.userData.wasDownloadedEventData = false),
            Form("listCurrentEventCode", TextCodecs.ListString, v => ref v.userData.listCurrentEventCode)
                .From(v => v.userData.listCurrentEventCode = []),
            Form("listBPBoughtEventCode", TextCodecs.ListInt, v => ref v.userData.listBPBoughtEventCode),
        ];

    /// <summary>The crossbow mini events share one value, named after their season.</summary>
    public static SavedKey MiniEvents(LiveEventFact e) =>
        Form(
            e.MiniEventCode + MiniEventData,
            TextCodecs.MiniEventData,
            v => ref v.userData.crossbowminieventdata,
            skipEmpty: true
        );

    /// <summary>Every key that the preferences hold of the profile, those of past and coming events too.</summary>
    public static string[] StoredIn(PreferenceStore store)
    {
        // A copy of the names, which is both searched for events and filtered for the result.
        string[] stored = [.. store.Values.Keys];
        // The tokens key reveals an event: "snowtokens" gives "snow". The form is not known from
        // the key, so the names of all three are tried. The mini event code may be 0 because
        // LiveEvent does not use it, and the name also serves as FirstCodeName so that the
        // first-time flag is found.
        IEnumerable<SavedKey> ofEvents =
            from key in stored
            where key.EndsWith(Tokens, StringComparison.Ordinal)
            from form in (int[])[1, 2, 4]
            let name = key[..^Tokens.Length]
            from value in LiveEvent(new LiveEventFact(name, form, 0, name))
            select value;
        // The query above runs here. The forms share names, such as those of the common values and
        // the opened boxes, and the set keeps one of each. Only the names are read, so no game is
        // needed.
        HashSet<string> names = [.. All.Concat(ofEvents).Select(value => value.Name)];
        // The result keeps the order of the store and holds only keys that are really there.
        return Array.FindAll(stored, key => names.Contains(key) || key.EndsWith(MiniEventData, StringComparison.Ordinal));
    }

    /// <summary>
    /// The box counters have the same names as in BattlePass, so both forms read the same stored
    /// values for one event name. The quest entry packs two flags and the list into one text, and
    /// the three fields are read and restored together.
    /// </summary>
    private static SavedKey[] Crates(LiveEventFact e) =>
        [
            Count(e.CodeName + "SilverBO", v => ref v.userData.SilverBoxOpened),
            Count(e.CodeName + "GoldBO", v => ref v.userData.GoldenBoxOpened),
            List(e.CodeName + "skinPackListPurchased", v => ref v.userData.skinPackListPurchased),
            Flagged(
                e.CodeName + "eventQuestData",
                TextCodecs.FlaggedQuests<EventQuestData>(),
                v => ref v.userData.eventQuestClaimedBigReward,
                v => ref v.userData.eventQuestNewFeature,
                v => ref v.userData.eventQuestData
            ),
        ];

    /// <summary>
    /// BoardV2 and BattlePassToken are written on each save, but their load step takes nothing
    /// over: useBoardV2 is true after each load, and the tokens come from the common tokens entry.
    /// The daily quest entries and the event code number carry no event name and are shared between
    /// battle passes. The first-time flag goes by FirstCodeName, so it stays with the event the run
    /// began with.
    /// </summary>
    private static SavedKey[] BattlePass(LiveEventFact e) =>
        [
            Count(e.CodeName + "BattlePassTier", v => ref v.userData.battlePassTier),
            List(e.CodeName + "ClaimFreePass", v => ref v.userData.claimFreePass),
            List(e.CodeName + "ClaimBattlePass", v => ref v.userData.claimBattlePass),
            List(e.CodeName + "ClaimGoldenSkin", v => ref v.userData.goldenSkinClaimInEvent),
            Count(e.CodeName + "SilverBO", v => ref v.userData.SilverBoxOpened),
            Count(e.CodeName + "GoldBO", v => ref v.userData.GoldenBoxOpened),
            Count(e.CodeName + "ClaimAllRewardsCounter", v => ref v.userData.claimAllRewardsCounter),
            List(e.CodeName + "BattlePassQuestClaimWeeklyReward", v => ref v.userData.battlePassQuestClaimWeeklyReward),
            List(e.CodeName + "BattlePassQuestStatus", v => ref v.userData.battlePassQuestStatus),
            List(e.CodeName + "RedeemStatus", v => ref v.userData.redeemStatus),
            Count(e.CodeName + "HQBox", v => ref v.userData.HQBox),
            List(e.CodeName + "Boxes", v => ref v.userData.eventBoxes),
            Int(e.CodeName + "MultiTokenInBattle", v => ref v.userData.multiTokenInBattle)
                .From(v => v.userData.multiTokenInBattle = 1),
            new SavedKey(
                e.CodeName + "BoardV2",
                (v, key) => Preferences.SetInt(key, v.userData.useBoardV2 ? 1 : 0),
                (_, _) => { },
                Keep(v => ref v.userData.useBoardV2)
            ).From(v => v.userData.useBoardV2 = true),
            new SavedKey(
                e.CodeName + "BattlePassToken",
                (v, key) => Preferences.SetText(key, $"{v.userData.lazyEventTokens}"),
                (_, _) => { },
                Keep(v => ref v.userData.lazyEventTokens)
            ),
            Form("dailyBattlePassQuestData", TextCodecs.DailyBattlePassQuestData, v => ref v.userData.dailyBattlePassQuest),
            Count("dailyBattlePassQuestDay", v => ref v.userData.DailyBattlePassQuestDay),
            Flag(e.FirstCodeName + "FisrtTimeEvent", v => ref v.userData.firstTimeEvent),
            Int("QuestBattlePassEventCodeNumberV2", v => ref v.userData.battlePassEventCodeNumberV2)
                .From(v => v.userData.battlePassEventCodeNumberV2 = -1),
        ];

    /// <summary>
    /// A number kept through SetInt that is 0 when nothing is stored.
    /// </summary>
    private static SavedKey Count(string name, Place<int> at) => Int(name, at).From(v => at(v) = 0);

    /// <summary>
    /// The reset makes a new list on each load, so no two loads share one.
    /// </summary>
    private static SavedKey List(string name, Place<List<int>> at) => Form(name, TextCodecs.ListInt, at).From(v => at(v) = []);

    /// <summary>
    /// Unlike Count, this keeps the number as text, so the stored type differs and the two cannot
    /// be exchanged for an existing name.
    /// </summary>
    private static SavedKey Int32Text(string name, Place<int> at) => Form(name, TextCodecs.Int, at).From(v => at(v) = 0);
}
