/*
 * Builds the screen cases for the depot, both as the map shows it and as its own spin screen.
 * EnterDepot opens the spin screen with one free spin in each of three slots, and the other
 * helpers go on from there by spinning or by taking the spins away. UseFreeSpins is shared with
 * the map cases, where it runs before the map is shown.
 */
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Offers;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Depot =>
        [
            Case<ControlMap2D>("depot", ShowOpenDepot),
            Case<ControlMap2D>("depot waiting", ShowWaitingDepot),
            Case<RegionMap>("depot waiting", _ =>
            {
                UseFreeSpins();
                EnterRegion(main: 14);
            }),
            Case<ControlTimingGift>(_ => EnterDepot(spins: 4)),
            Case<ControlTimingGift>("for gold", _ => EnterWithoutFreeSpins()),
            Case<ControlTimingGift>("spinning", _ => SpinOneByOne()) with
            {
                IgnoresEscape = true,
            },
            Case<ControlTimingGift>("prize", _ => WinTwoPrizes()),
        ];

    private static void ShowOpenDepot(ControlMap2D map)
    {
        Sys.regionManager.curRegion.storeData.curmainmisson = 9;
        map.Show();
    }

    private static void ShowWaitingDepot(ControlMap2D map)
    {
        UseFreeSpins();
        ShowOpenDepot(map);
    }

    /// <summary>
    /// The counts are written before the screen is shown, so that it opens with them. The
    /// controller is returned for cases that go on to spin.
    /// </summary>
    private static ControlTimingGift EnterDepot(int spins)
    {
        Sys.userData.numOfFreeSpin = [1, 1, 1];
        Sys.userData.totalSpinCount = spins;
        Gui.Show(Gui.timingGiftController);
        return Gui.Get<ControlTimingGift>();
    }

    /// <summary>With the explanation of the milestones.</summary>
    private static void EnterWithoutFreeSpins()
    {
        ControlTimingGift depot = EnterDepot(spins: 12);
        // Has to follow EnterDepot, which hands out fresh spins and would undo it. As the screen
        // is already open by then, Refresh is needed to make it draw the new state.
        UseFreeSpins();
        depot.Refresh();
        Find.Named("BtnSpinInfo")!.Send("OnClick");
    }

    /// <summary>
    /// Staggers the starts so that the spins overlap: at the end the first has run for 0.7, the
    /// second for 0.4 and the third has only begun.
    /// </summary>
    private static void SpinOneByOne()
    {
        ControlTimingGift depot = EnterDepot(spins: 20);
        depot.SetFreeSpin(0);
        ScreenCase.Pass(0.3f);
        depot.SetFreeSpin(1);
        ScreenCase.Pass(0.4f);
        depot.SetFreeSpin(2);
    }

    private static void WinTwoPrizes()
    {
        ControlTimingGift depot = EnterDepot(spins: 49);
        Sys.userData.receiveMilestone01 = true;
        depot.SetFreeSpin(0);
        depot.SetFreeSpin(2);
        // Waits long enough for both spins to end, so the prizes are on show rather than the
        // spinning.
        ScreenCase.Pass(6f);
    }

    private static void UseFreeSpins()
    {
        // Empties the existing array in place, and gives each slot a remaining wait of 4000.
        Array.Clear(Sys.userData.numOfFreeSpin);
        Array.Fill(Sys.userData.remainFreeSpinTime, 4000f);
    }
}
