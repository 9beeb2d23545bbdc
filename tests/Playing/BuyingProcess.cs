/*
 * Runs a server and a game in one process, both keeping their data under the same folder, and
 * plays up to the map. It then buys a pack or just waits for an older order, until the store has
 * no purchase left, and prints the totals for the test that started it. On the way each stage
 * calls Reached, which kills the process at the chosen one.
 */
using System.Diagnostics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using SableFen.Protocol;
using SableFen.Server;

namespace SableFen.Playing;

/// <summary>A game with its own server that buys one pack of gold, or only collects, and is killed at a chosen step.</summary>
internal static class BuyingProcess
{
    public const string Buy = "buy",
        Collect = "collect";

    /// <summary>In the order of the road.</summary>
    public static readonly string[] Steps = ["pressed", "paid", "asking", "granting", "written", "saved", "confirmed"];

    /// <summary>
    /// A fatalStep that names no stage, such as "never", lets the run reach its last line.
    /// </summary>
    public static void Play(string home, string task, string fatalStep)
    {
        using var server = new GameServer(new ServerSettings { DataFolder = Path.Combine(home, "server") });
        using var run = new Run(new RunSettings { DataFolder = home });
        NetworkInfos.Use(server.FillIn(new NetworkSettings()));
        var store = new WatchedStore(Reached);
        PaymentController.Platform = store;
        InitGame.Begin();
        Until(() => VSystem.instance is { isGameLogoShowing: false, gameCurState: GameState.GAME_STATE_CHECK_SAVEGAME });
        VSystem game = VSystem.instance;
        game.SuperMenuPlay();
        Until(() => game.gameCurState == GameState.GAME_STATE_MAP);
        // Subscribed for both tasks, as a collecting run may be granted the order that a killed
        // run left behind.
        game.Earned += (_, _) =>
        {
            Reached("granting");

            // The end of the grant's one write is still ahead: nothing of it may be on disk yet.
            game.SaveGameLocal(true);
            Preferences.SaveNow();
            Reached("written");
        };
        if (task == Buy)
        {
            PaymentController.instance.purchaseItemClick(PurchaseItems.PayMoneySmall);
            LocalStoreDialog sheet = GuiManager.instance.Get<LocalStoreDialog>();
            Until(() => sheet.IsOpen);
            // Attached before the answer, so the event is heard even if it is raised at once.
            store.PurchasePending += _ => Reached("paid");
            sheet.Answer(StoreAnswer.Pay);
            Reached("pressed");
        }

        Until(() =>
        {
            // Looked at only between frames, so a request may be sent and answered before this
            // sees it.
            if (server.Faults.Requests(VKCmd.VK_CMD_VERIFY_PAYMENT) > 0)
            {
                Reached("asking");
            }

            return store.GetPurchases().Count == 0;
        });
        Console.WriteLine($"gold {game.payMoney} purchases {game.userData.lifeIAPCounter} stamps {game.userData.SpentStamps}");

        void Reached(string step)
        {
            // When the request and its grant fall into one frame, "granting" is reached first. A
            // run meant to die at "asking" then dies there, still under its own name.
            if (step == fatalStep || (fatalStep == "asking" && step == "granting"))
            {
                Console.WriteLine($"killed {fatalStep}");
                // Kill runs no Dispose and no finally block, so nothing gets saved on the way out.
                Process.GetCurrentProcess().Kill();
            }
        }

        void Until(Func<bool> condition)
        {
            for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(2))
            {
                // Game time moves 0.02 seconds a step, while the limit of 120 seconds is real
                // time.
                run.Step(waited.Elapsed.TotalSeconds < 120 ? 0.02f : throw new TimeoutException());
            }
        }
    }

    private sealed class WatchedStore(Action<string> reached) : LocalStore
    {
        public override void Confirm(StoreOrder order)
        {
            // The order is still unconfirmed here, so a kill at this stage leaves it for the next
            // run.
            reached("saved");
            base.Confirm(order);
            reached("confirmed");
        }
    }
}
