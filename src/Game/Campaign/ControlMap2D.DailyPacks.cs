/*
 * Once per game day, looks at the subscription packs still running and either queues a popup for a
 * pack whose share is due or drops a finished pack from the profile. CheckDailyPack decides, and
 * CallDailyPackOpenDialog pushes a callback, so the dialog is fetched and shown only when the
 * popup queue calls it.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

public sealed partial class ControlMap2D
{
    /// <summary>A desktop game may stay open over midnight, so each day is checked once.</summary>
    private DateTime checkedDailyPack;

    /// <summary>Queues today's delivery of each daily pack, and forgets the packs that have paid all their shares.</summary>
    public void CheckDailyPack()
    {
        if (checkedDailyPack == GameDay.Today)
        {
            return;
        }

        // Set before the loop, so the day counts as checked even when no pack has a share due.
        checkedDailyPack = GameDay.Today;
        VSystem game = VSystem.instance;
        UserData player = game.userData;
        // ToList copies the keys first, because the loop removes entries from this same
        // dictionary.
        foreach (int product in player.localTimeLastDailyPacks.Keys.Where(game.isSubscriptionPackOnGoing).ToList())
        {
            if (
                player.DaysSinceShareOf(product) is not > 0
                || ConfigManager.instance.configBasicGamePack.GetConfigByPaymentIdx(product) is not { } pack
            )
            {
                continue;
            }

            if (DialogDailyPack.DayDue(pack) != null)
            {
                CallDailyPackOpenDialog(product);
            }
            else if (player.localTimeStartDailyPacks[product] < DialogDailyPack.FirstStartDate)
            {
                // The three dictionaries share the product as key, so they are emptied together. A
                // pack with no day due but a later start date keeps its entries.
                player.serverTimeStartDailyPacks.Remove(product);
                player.localTimeStartDailyPacks.Remove(product);
                player.localTimeLastDailyPacks.Remove(product);
            }
        }
    }

    private static void CallDailyPackOpenDialog(int paymentID) =>
        PopupController.Instance.Push(
            _ =>
            {
                DialogDailyPack dialog = GuiManager.instance.Get<DialogDailyPack>();
                dialog.ShowMe(paymentID);
                // ShowMe can return with the dialog still closed; the popup then takes itself off
                // the queue, as no dialog is there to end its turn.
                if (!dialog.IsOpen)
                {
                    PopupController.Instance.Pop();
                }
            },
            POPUP_NAME.DAILYPACK,
            POPUP_TYPE.CONTROLLER,
            DISPLAY_TYPE.WORLDMAP
        );
}
