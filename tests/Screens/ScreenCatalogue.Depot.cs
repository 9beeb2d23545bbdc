using SableFen.Game.Campaign;
using SableFen.Game.Core;
using SableFen.Game.Offers;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Depot => [Case<ControlMap2D>("depot", map =>
            {
                Sys.regionManager.curRegion.storeData.curmainmisson = 9;
                map.Show();
            }), Case<ControlTimingGift>(_ => EnterDepot(spins: 4)), Case<ControlTimingGift>("for gold", _ =>
            {
                EnterDepot(spins: 12);
                Array.Clear(Sys.userData.numOfFreeSpin);
                Array.Fill(Sys.userData.remainFreeSpinTime, 4000f);
            }), Case<ControlTimingGift>("spinning", _ =>
            {
                ControlTimingGift depot = EnterDepot(spins: 20);
                depot.SetFreeSpin(0);
                ScreenCase.Pass(0.3f);
                depot.SetFreeSpin(1);
                ScreenCase.Pass(0.4f);
                depot.SetFreeSpin(2);
            }) with { IgnoresEscape = true }, Case<ControlTimingGift>("prize", _ =>
            {
                ControlTimingGift depot = EnterDepot(spins: 49);
                Sys.userData.receiveMilestone01 = true;
                depot.SetFreeSpin(0);
                depot.SetFreeSpin(2);
                ScreenCase.Pass(6f);
            })];

    private static ControlTimingGift EnterDepot(int spins)
    {
        Sys.userData.numOfFreeSpin = [1, 1, 1];
        Sys.userData.totalSpinCount = spins;
        Gui.Show(Gui.timingGiftController);
        return Gui.Get<ControlTimingGift>();
    }
}
