using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Arsenal =>
        [
            Case<ControlShop>(shop => shop.ShowShop()),
            Case<ControlShop>("for sale", shop => shop.ShowShop(7)) with
            {
                ProperNames = ["MGL"],
            },
            Case<ControlShop>("bench", OpenBench),
            Case<DialogNotEnough>("in the locker", RefuseInLocker),
        ];

    private static void OpenBench(ControlShop shop)
    {
        shop.ShowShop();
        shop.ShowUpgradePart(false);
    }

    private static void RefuseInLocker(DialogNotEnough dialog)
    {
        Gui.controlShop.ShowShop();
        dialog.ShowMe(eTypeMoney.GameMoney, 50_000);
    }
}
