/*
 * Matches the platform, countries, payment and registration named in the server's announcements
 * against the present player. The IsValid methods only answer, while ValidateAllPackages runs the
 * four final rounds that act on the answers. Each round narrows its flags with "&=", so it can
 * switch an announcement off but not on again. It has to run after country and profile are known,
 * because an unknown country matches nothing but "ALL" or "all".
 */
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Net;

/// <summary>Whom the server's announcements are meant for. All comparisons are exact.</summary>
public sealed partial class ServerConfigManager
{
    private bool hadFinalRound;

    public static bool isWPPlatform() => OperatingSystem.IsWindows();

    public bool IsValidPlatform(string? platform) =>
        IsAll(platform) || platform == VUtil.CurrentPlatformToString() || (platform == "WP" && isWPPlatform());

    /// <param name="countries">Codes joined by ";".</param>
    public bool IsValidCountries(string? countries) =>
        IsAll(countries) || (Game.countryAutoDetect != "" && countries?.Split(';').Contains(Game.countryAutoDetect) == true);

    public bool IsValidCountriesForSpeicalOffer(string? countries) => IsValidCountries(countries);

    public bool IsValidCountriesForSpecialPopup() => IsValidCountries(countriesForPopup);

    /// <summary>
    /// Any purchased amount above zero makes the player "PAID".
    /// </summary>
    public bool IsValidPaymentSegment(string? segment) =>
        IsOpen(segment) || segment == (Game.userData.purchasedmoney > 0 ? "PAID" : "FREE");

    public bool IsValidRegisterUser(string? segment) => IsOpen(segment) || segment == (Game.IsNewRegisterUser ? "NEW" : "OLD");

    /// <param name="segment">Countries, payment, registration and a suffix, as in "ALL*PAID*NEW*_b".</param>
    public bool IsValidSegment(string segment, out string suffix)
    {
        string[] parts = segment.Split('*');
        // "ALL***" has four parts and passes for everybody with an empty suffix; three or five
        // parts fail. As a failure gives an empty suffix too, callers must go by the result.
        bool passes =
            parts.Length == 4 && IsValidCountries(parts[0]) && IsValidPaymentSegment(parts[1]) && IsValidRegisterUser(parts[2]);
        suffix = passes ? parts[3] : "";
        return passes;
    }

    /// <summary>On entering the game, when country and profile are known: drops what is not meant for this player.</summary>
    public void ValidateAllPackages()
    {
        // Raised before the rounds, so whatever they call already finds it set.
        hadFinalRound = true;
        ValidateEventFinalRound();
        ValidateSpecialOfferFinalRound();
        ValidateSpecialPopupFinalRound();
        ValidateCrossPromotionFinalRound();
    }

    private static bool IsAll(string? filter) => filter is "ALL" or "all";

    /// <summary>
    /// Unlike IsAll, lets a missing filter pass. A missing country list given straight to
    /// IsValidCountries therefore matches nobody, while a missing payment segment matches
    /// everybody.
    /// </summary>
    private static bool IsOpen(string? filter) => string.IsNullOrEmpty(filter) || IsAll(filter);

    private void ValidateEventFinalRound()
    {
        isSpecEventValid &= IsValidCountries(lazyEventForCountries);
        // Null means not yet chosen: a suffix already in the profile is kept, even an empty one.
        if (!isSpecEventValid || Game.userData.lazyEventCDNSuffix != null)
        {
            return;
        }

        // Runs to the end, so the last matching segment decides. If none matches, the suffix stays
        // null and the event stays valid.
        foreach (string segment in lazyEventSegmentInfos ?? [])
        {
            if (IsValidSegment(segment, out string suffix))
            {
                Game.userData.lazyEventCDNSuffix = suffix;
            }
        }
    }

    private void ValidateSpecialOfferFinalRound()
    {
        // Narrowed before the reload, so that a player outside the countries does not get the
        // offer's configuration loaded here. The second form below is judged by its own countries.
        hasSpecialOfferFromServer &= IsValidCountriesForSpeicalOffer(countriesForOffer);
        if (hasSpecialOfferFromServer)
        {
            ConfigManager.instance.ReloadSpecialOfferConfigBySchedule();
        }

        hasSpecialOfferForm2FromServer &= IsValidCountriesForSpeicalOffer(countriesForForm2Offer);
        if (hasSpecialOfferForm2FromServer)
        {
            ConfigManager.instance.ReloadSpecialOfferConfigForm2();
        }
    }

    private void ValidateSpecialPopupFinalRound() => hasSpecialPopupFromServer &= IsValidCountriesForSpecialPopup();

    /// <summary>
    /// A link is required, whereas blank filters let everybody through; IsOpen is asked first
    /// because the platform and country checks would not accept a blank.
    /// </summary>
    private void ValidateCrossPromotionFinalRound() =>
        IsEnableCrossPromotion &=
            !string.IsNullOrEmpty(CrossPromotionLink)
            && (IsOpen(CrossPromotionFilterPlatform) || IsValidPlatform(CrossPromotionFilterPlatform))
            && (IsOpen(CrossPromotionFilterCountries) || IsValidCountries(CrossPromotionFilterCountries))
            && IsValidPaymentSegment(CrossPromotionFilterUserSegment);
}
