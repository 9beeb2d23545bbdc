using SableFen.Game.Offers;
using SableFen.Game.PlayerData;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Offers =>
        [
            Case<DialogNotEnough>(dialog => dialog.ShowMe(eTypeMoney.PayMoney, 12_345)),
            Case<SellingAPBox>(box => ShowWithEnergy(box, Sys.GetMaxAP() - 1)),
            Case<SellingAPBox>("empty", box => ShowWithEnergy(box, 0)),
        ];

    private static void ShowWithEnergy(SellingAPBox box, int energy)
    {
        Sys.DecreaseAP(Sys.GetCurAP() - energy);
        box.Show();
    }
}
