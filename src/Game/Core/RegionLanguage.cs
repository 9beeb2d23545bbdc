using SableFen.Game.Config;

namespace SableFen.Game.Core;

public static class RegionLanguage
{
    /// <summary>Japanese and Chinese have no blanks to break a line at, so short labels keep to one.</summary>
    public static bool isSpecialLanguage() =>
        (Country_Use_Lang)VSystem.instance.langUseByCountry
            is Country_Use_Lang.JP
                or Country_Use_Lang.CNS
                or Country_Use_Lang.CNT;
}
