using SableFen.Engine;

namespace SableFen.Game.Net;

/// <summary>Offers, skin sales and mini games that the server can open. It opens none by itself.</summary>
public sealed partial class ServerConfigManager
{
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
        return isMonkeyEventValid ? string.Concat(games.Where(game => game.visible).Select(game => $"{game.type};")) : "";
    }

    internal static long Remaining(DateTime begin, long milliseconds) =>
        (begin - Clock.Now).Ticks + milliseconds * TimeSpan.TicksPerMillisecond;
}
