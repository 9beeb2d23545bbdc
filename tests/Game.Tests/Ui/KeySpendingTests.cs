using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Ui;

/// <summary>
/// Who hurries on with Enter, from whichever screen, still has all that he had. Screens lead to others, some of which come up by
/// themselves and sell something.
/// </summary>
[Takes(35)]
public sealed class KeySpendingTests
{
    private const int Presses = 8;

    private const string NoPlace = "cannot be fought";

    /// <summary>Enough for everything that is sold.</summary>
    private const int Rich = 10_000_000;

    /// <summary>All but the questions that follow a press on a price: their answer may be a key.</summary>
    public static TheoryData<string> Names => ScreenCatalogue.Names(one => one.Screen != typeof(VMessageBox));

    private static VSystem Game => VSystem.instance;

    private static (string Kind, int Amount)[] Purse =>
        [("gold", Game.payMoney), ("cash", Game.gameMoney), ("medals", Game.pvpMedal), ("stamps", -Game.userData.SpentStamps)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Enter_buys_nothing(string name)
    {
        using var run = new Run();
        ScreenCase screen = ScreenCatalogue.Named(name);
        screen.Arrive();
        Game.payMoney = Game.gameMoney = Game.pvpMedal = Rich;
        Game.userData.SpentStamps = -Rich;
        screen.Show();
        ScreenCase.Pass(1f);
        for (int press = 0; press < Presses && Game.gameCurState == GameState.GAME_STATE_MAP; press++)
        {
            (string Kind, int Amount)[] before = Purse;
            string? pressed = ContinueKeys.Target?.Name;
            ScriptedPointer.Take().Tap(Key.Enter);
            ScreenCase.Pass(1f);
            Assert.All(before.Zip(Purse), pair =>
                Assert.True(pair.Second.Amount >= pair.First.Amount, $"Press {press}, at {pressed}, took {pair.First.Kind}.")
            );
        }

        if (TestLog.Errors.Any(error => error.Contains(NoPlace, StringComparison.Ordinal)))
        {
            TestLog.ExpectError(NoPlace); // He got as far as a battle whose place is not downloaded.
        }
    }
}
