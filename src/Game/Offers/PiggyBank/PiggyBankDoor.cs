using SableFen.Game.Campaign;
using SableFen.Game.Core;

namespace SableFen.Game.Offers;

/// <summary>The pig's button on the world map and the region screen: its gold, and a badge when it is full.</summary>
internal static class PiggyBankDoor
{
    public static MapDoor In(MapZone zone, Func<bool>? isAllowed = null) =>
        new(
            zone,
            "PiggyBank",
            "PIGGY BANK",
            "piggy",
            PiggyBankUI.OpenPiggyBank,
            Badge: () => PiggyBankUI.GetPiggyBankGoldsOnWorldMap().IsFull ? "!" : "",
            When: () => PiggyBankUI.GetPiggyBankGoldsOnWorldMap().Gold > 0 && isAllowed?.Invoke() != false,
            Note: () => VUtil.GetStringFormatNum(PiggyBankUI.GetPiggyBankGoldsOnWorldMap().Gold)
        );
}
