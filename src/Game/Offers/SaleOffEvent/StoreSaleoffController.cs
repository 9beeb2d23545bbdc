using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Offers;

/// <summary>The store's own sale labels, on the cards' items. They are switched off.</summary>
public static class StoreSaleoffController
{
    private const string EffectCountries = "IN";

    /// <summary>The server's time.</summary>
    private static readonly DateTime start = new(2016, 10, 14),
        end = new(2016, 11, 3);

    public static bool IsShowLabelSaleoff() => false;

    public static bool IsValidCountries() => VSystem.instance.isUseCheat || VSystem.instance.countryAutoDetect == EffectCountries;

    public static bool IsValidEventTime() => Countdown.IsPast(start) && !Countdown.IsPast(end);
}
