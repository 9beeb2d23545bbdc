/*
 * Lists the cases for the not-enough-money dialog and the energy-selling box, whose cases set the
 * player's energy before opening it.
 */
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Offers =>
        [
            Case<DialogNotEnough>(dialog => dialog.ShowMe(eTypeMoney.PayMoney, 12_345)),
            Case<SellingAPBox>(box => ShowWithEnergy(box, Sys.GetMaxAP() - 1)),
            Case<SellingAPBox>("empty", box => ShowWithEnergy(box, 0)),
            Case<SellingAPBox>("no video left", box =>
            {
                SpendVideos(SEGMENT_ID.MAIN_AP);
                ShowWithEnergy(box, 2);
            }),
        ];

    private static void ShowWithEnergy(SellingAPBox box, int energy)
    {
        // Taking away the difference leaves the requested energy: with 10 held and 2 asked for, 8
        // are removed.
        Sys.DecreaseAP(Sys.GetCurAP() - energy);
        box.Show();
    }
}
