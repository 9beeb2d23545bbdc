/*
 * Holds the offers announced in the server's start-up reply and tells how much time each has left.
 * InitData sets the server's clock and then calls ReadSpecialOffers, which copies two nested
 * records into fields and stamps each with ServerNow as its beginning. Nothing counts down by
 * itself: the GetRemain methods work out the rest from stamp, duration and clock whenever they are
 * asked. The mini game and event skin fields are not filled by that reading.
 */
using SableFen.Engine;
using SableFen.Protocol;
using static SableFen.Protocol.VKKeys;

namespace SableFen.Game.Net;

/// <summary>The special offers, and the skin sales and mini games that no server opens yet.</summary>
public sealed partial class ServerConfigManager
{
    private const int MostCodes = 500;

    public bool hasSpecialOfferFromServer;
    public string countriesForOffer = "";
    public long specialOfferRemainTimeInMilliseconds;
    public DateTime beginSpecialOfferTimer;
    public int specialOfferForm = -1;
    public int specialOfferPackId;
    public string currentSpecialOfferCode = "";
    public int currentSpecialOfferCodeNumber;
    public bool isSplitUserSegment;

    public bool hasSpecialOfferForm2FromServer;
    public string countriesForForm2Offer = "";
    public string currentSpecialOfferForm2Code = "";
    public int currentSpecialOfferForm2CodeNumber;
    public long specialOfferForm2RemainTimeInMilliseconds;
    public DateTime beginSpecialOfferForm2Timer;
    public int specialOfferForm2PackId;

    public int eventEquipmentPackId = -1;
    /// <summary>
    /// Zero or less means no sale. BattlePassNewUserRecheck writes 0 here to silence the sale for a
    /// player in a first battle pass.
    /// </summary>
    public long specEventSkinPackSaleOffRemainTimeInMilliseconds = -1;
    public DateTime beginSpecEventSkinPackSaleOffTimer = DateTime.MinValue;

    public bool isMonkeyEventValid;
    public bool isMiniGame1Visible,
        isMiniGame2Visible,
        isMiniGame3Visible,
        isMiniGame4Visible;
    public int miniGame1SellingType = -1,
        miniGame2SellingType = -1,
        miniGame3SellingType = -1,
        miniGame4SellingType = -1;
    public DateTime timeToStartMinigame1,
        timeToStartMinigame2,
        timeToStartMinigame3,
        timeToStartMinigame4;
    public DateTime timeToEndMinigame1,
        timeToEndMinigame2,
        timeToEndMinigame3,
        timeToEndMinigame4;
    public DateTime eventWillStart = DateTime.MinValue;
    public DateTime startMonkeyEvent,
        endMonkeyEvent;
    public string monkeyEventForCountries = "",
        monkeyEventForRankBetween = "";
    public string monkeyEventForPaymentUserSegment = "",
        monkeyEventForRegisterUserSegment = "";

    public bool isSpecEventSkinPackSaleOff => GetRemainTicksOfCurrentEventSkinPackOffers() > 0;

    /// <summary>
    /// In ticks, although the duration is kept in milliseconds; zero or less means the offer is
    /// over. Before an offer is read, the stamp is DateTime.MinValue and the duration 0, so the
    /// result is far below zero.
    /// </summary>
    public long GetRemainTicksOfCurrentSpecialOffers() => Remaining(beginSpecialOfferTimer, specialOfferRemainTimeInMilliseconds);

    public long GetRemainTicksOfCurrentSpecialOffersForm2() =>
        Remaining(beginSpecialOfferForm2Timer, specialOfferForm2RemainTimeInMilliseconds);

    public long GetRemainTicksOfCurrentEventSkinPackOffers() =>
        beginSpecEventSkinPackSaleOffTimer == DateTime.MinValue || specEventSkinPackSaleOffRemainTimeInMilliseconds <= 0
            ? -1
            : Remaining(beginSpecEventSkinPackSaleOffTimer, specEventSkinPackSaleOffRemainTimeInMilliseconds);

    /// <summary>The selling types of the mini games to be seen, each followed by ";".</summary>
    public string GetSellingTypeOfCurrentMinigame()
    {
        (bool visible, int type)[] games =
        [
            (isMiniGame1Visible, miniGame1SellingType),
            (isMiniGame2Visible, miniGame2SellingType),
            (isMiniGame3Visible, miniGame3SellingType),
            (isMiniGame4Visible, miniGame4SellingType),
        ];
        // With games 1 and 3 visible and types 2 and 5 the text is "2;5;". Hidden games leave no
        // gap, so a place in the text does not tell which game it belongs to.
        return isMonkeyEventValid ? string.Concat(games.Where(game => game.visible).Select(game => $"{game.type};")) : "";
    }

    private void ReadSpecialOffers(FBDecode de)
    {
        if (Nested(de, VK_RESP_KEY_SPECIAL_OFFER, VK_CHILD_RESP_PLATFORM) is { } first)
        {
            (hasSpecialOfferFromServer, specialOfferForm, beginSpecialOfferTimer) = (true, 1, ServerNow);
            specialOfferRemainTimeInMilliseconds = first.getLong(VK_CHILD_RESP_REMAINTIME);
            countriesForOffer = first.getString(VK_CHILD_RESP_COUNTRIES, "")!;
            specialOfferPackId = first.getInt(VK_CHILD_RESP_SPACKID, 0);
            isSplitUserSegment = first.getInt(VK_CHILD_RESP_USER_SEGMENT, 0) == 1;
            currentSpecialOfferCodeNumber = CodeOf(first);
            // Made from the clamped number, so that text and number agree: a sent code of 750
            // becomes 499 and "499", and -3 becomes 0 and "0".
            currentSpecialOfferCode = $"{currentSpecialOfferCodeNumber}";
        }

        if (Nested(de, VK_RESP_KEY_SPECIAL_OFFER2, VK_CHILD_RESP_PLATFORM) is { } second)
        {
            (hasSpecialOfferForm2FromServer, beginSpecialOfferForm2Timer) = (true, ServerNow);
            specialOfferForm2RemainTimeInMilliseconds = second.getLong(VK_CHILD_RESP_REMAINTIME);
            countriesForForm2Offer = second.getString(VK_CHILD_RESP_COUNTRIES, "")!;
            specialOfferForm2PackId = second.getInt(VK_CHILD_RESP_SPACKID, 0);
            currentSpecialOfferForm2CodeNumber = CodeOf(second);
            currentSpecialOfferForm2Code = $"{currentSpecialOfferForm2CodeNumber}";
        }

        // Runs after both blocks, when the code numbers are already set, and also when no offer
        // came.
        Game.ReadSpecialOfferMarks();
    }

    /// <summary>It numbers a key of the cloud record, and must not reach into the next block of keys.</summary>
    private static int CodeOf(FBDecode offer) => Math.Clamp(offer.getInt(VK_CHILD_RESP_CODENUMBER, 0), 0, MostCodes - 1);

    /// <summary>
    /// The first term is the elapsed time as a negative number. With a beginning at 12:00:00 and
    /// 60,000 milliseconds, 12:00:45 gives -450,000,000 + 600,000,000 = 150,000,000 ticks, which is
    /// 15 seconds, and 12:01:10 gives -100,000,000. The result is not cut off at zero, so callers
    /// must test its sign.
    /// </summary>
    internal static long Remaining(DateTime begin, long milliseconds) =>
        (begin - instance.ServerNow).Ticks + milliseconds * TimeSpan.TicksPerMillisecond;
}
