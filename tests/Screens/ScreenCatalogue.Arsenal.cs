using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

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
            Case<VMessageBox>("part", _ => AskForPart()),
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

    private static void AskForPart()
    {
        OpenBench(Gui.controlShop);
        Sys.AddGameMoney(1500);
        Gui.controlShop.ctrItemUpgrade.UpgradePart(Game.Arsenal.PriceType.PriceTypeGame);
    }
}
