/*
 * Checks that depot prizes and free spin waits survive the end of a game. Each Play starts a run
 * on the same data folder, so what one run saved is what the next one loads, and values returned
 * from the first run serve as expectations for the second. The folder belongs to one test
 * instance, which keeps the tests apart.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Store;

/// <summary>What the supply depot owes outlasts the game, and is paid once.</summary>
public sealed class DepotRestartTests
{
    private readonly string folder = Directory.CreateTempSubdirectory("sable-fen-depot-").FullName;

    private static VSystem Game => VSystem.instance;

    [Fact]
    public void A_spin_that_was_cut_off_is_paid_at_the_next_start()
    {
        // The run ends one second into the spin, so the prize is still owed; the total returned is
        // the cash in hand plus that debt.
        int money = Play(run =>
        {
            Game.payMoney = 100;
            Game.SaveGameLocal();
            Enter().SetGoldSpin(0);
            run.StepFor(1f);
            Assert.Equal(99, Game.payMoney);
            return Game.gameMoney + Game.userData.OwedSpinPrizes.Single().Value;
        });
        // The first start must pay the debt, and the second proves that the payment was saved and
        // is not made again.
        for (int start = 0; start < 2; start++)
        {
            Assert.Equal((money, 99, 0), Play(_ => (Game.gameMoney, Game.payMoney, Game.userData.OwedSpinPrizes.Count)));
        }
    }

    [Fact]
    public void Leaving_in_the_middle_of_a_spin_pays_it_at_once_and_once() =>
        Play(run =>
        {
            ControlTimingGift depot = Enter();
            depot.SetFreeSpin(0);
            run.StepFor(1f);
            int money = Game.gameMoney + Game.userData.OwedSpinPrizes.Single().Value;
            GuiManager.instance.HideAll();
            Assert.Equal(money, Game.gameMoney);
            Enter();
            SpinItem reel = depot.curPinItem.First();
            // Cells are numbered from 1, and item 0 sits in the last one: of 8 items, item 0 is
            // Item8 and item 3 is Item3.
            int cell = reel.curItemID == 0 ? reel.nOfItems : reel.curItemID;
            Assert.Equal(0f, Find.Named("Reel1")!.Child($"Drum/Item{cell}")!.LocalPosition.Y, 0.01f);
            // Long enough for a reel that was still turning to stop and pay a second time.
            run.StepFor(8f);
            Assert.Equal((money, false), (Game.gameMoney, depot.isSpinning()));
            return 0;
        });

    [Fact]
    public void The_wait_for_a_free_spin_stands_still_while_the_game_is_closed()
    {
        float left = Play(run =>
        {
            Enter().SetFreeSpin(1);
            run.StepFor(50f);
            run.RaiseClosing();
            return Game.WaitForFreeSpin()!.Value;
        });
        // The wait of this reel is 120 seconds, of which 50 have been played.
        Assert.Equal(70f, left, 1f);
        Play(run =>
        {
            Assert.InRange(Game.WaitForFreeSpin()!.Value, left - 20f, left); // Starting takes a while.
            // Starting used up 0 to 20 seconds, so 5 to 25 are left after this step, and the 26
            // that follow are enough in either case.
            run.StepFor(left - 25f);
            Assert.Equal(0, Game.userData.numOfFreeSpin[1]);
            run.StepFor(26f);
            Assert.Equal(1, Game.userData.numOfFreeSpin[1]);
            return 0;
        });
    }

    /// <summary>As after a cloud copy was loaded from the settings.</summary>
    [Fact]
    public void The_wait_for_a_free_spin_outlasts_a_restart_in_place() =>
        Play(run =>
        {
            // Lets the running time grow well past the 120 second wait first, so a wait confused
            // by a restarted count would miss the range below. Expected is about 120 - 10 - 5 =
            // 105.
            run.StepFor(300f);
            Enter().SetFreeSpin(1);
            run.StepFor(10f);
            Game.SaveGameLocal();
            Game.RestartGame();
            run.StepFor(5f);
            Assert.Equal(0, Game.userData.numOfFreeSpin[1]);
            Assert.InRange(Game.WaitForFreeSpin()!.Value, 90f, 110f);
            return 0;
        });

    private static ControlTimingGift Enter()
    {
        GuiManager.instance.Show(GuiManager.instance.timingGiftController);
        return GuiManager.instance.Get<ControlTimingGift>();
    }

    /// <summary>One life of the game. It ends without a farewell.</summary>
    private T Play<T>(Func<Run, T> play)
    {
        using var run = new Run(new RunSettings { DataFolder = folder });
        ScreenCase.Arrive(isBeforeMap: false);
        return play(run);
    }
}
