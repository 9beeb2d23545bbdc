/*
 * Judges a random run by what must hold at every step. Check fails the run on a logged error or a
 * negative balance, and Play calls it after each act. FindHome presses and clicks at random, with
 * Check after each input, until IsHome is true or the time limit has passed. A failure found here
 * goes through Fail, which adds the seed, the step and the last notes, so that the run can be
 * repeated.
 */
using System.Diagnostics.CodeAnalysis;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Monkeys;

/// <summary>What must always hold.</summary>
internal sealed partial class Monkey
{
    /// <summary>Seconds of game time within which some input must have led home, out of a long battle as well.</summary>
    private const double LongestWay = 1800;

    private void Check()
    {
        foreach (string error in TestLog.Errors)
        {
            if (!CameTooLate(error))
            {
                Fail(error);
            }

            // Fail does not return, so only an error that CameTooLate accepts gets here, to be
            // declared expected.
            TestLog.ExpectError(error);
        }

        // Between two runs there may be no game; then only the log is judged.
        if (Game?.userData is not { } player)
        {
            return;
        }

        (string Name, int Amount)[] balances =
        [
            ("cash", player.gameMoney),
            ("gold", player.payMoney),
            ("PvP medals", player.pvpMedal),
            ("event tokens", player.lazyEventTokens),
            ("grenades", player.grenadesCount),
            ("aid kits", player.aidKitCount),
            .. player.AP.Select(energy => ($"energy {energy.typeAP}", energy.curAP)),
        ];
        foreach ((string name, int amount) in balances)
        {
            if (amount < 0)
            {
                Fail($"A negative balance: {amount} {name}.");
            }
        }
    }

    /// <summary>Goods of an event that ended between their payment and their delivery: the order stays at the store.</summary>
    private static bool CameTooLate(string error) =>
        error.Contains("sf.event.", StringComparison.Ordinal)
        && error.EndsWith("cannot be granted, left unconfirmed", StringComparison.Ordinal);

    /// <summary>Only a player's own input, and no more harm: it must come to a map that answers.</summary>
    private void FindHome()
    {
        Note("go home");
        string from = Describe();
        // The limit is fixed at entry. Without restarts, 1800 seconds leave room for about 1200
        // inputs of 1.5 seconds.
        for (double end = Clock.RealTime + LongestWay; !IsHome(); )
        {
            if (Clock.RealTime > end)
            {
                Fail($"No input leads home from {from}, but to {Describe()}.");
            }

            Game?.autoPlay.isAutoPlayBattle = true;
            // Of ten draws, 0 to 2 press Escape, 3 presses a random key and 4 to 9 click.
            switch (chance.Next(10))
            {
                case < 3:
                    Press(Key.Escape);
                    break;
                case < 4:
                    Press(keys[chance.Next(keys.Length)]);
                    break;
                default:
                    ClickSomething();
                    break;
            }

            Pass(1.5f);
            // Pass stops early once the game asks to quit, and a run that has quit cannot lead
            // home.
            if (run.QuitRequested)
            {
                Restart();
            }

            Check();
        }

        if (Clock.Scale != 1f)
        {
            Fail($"On the idle map time runs at {Clock.Scale}.");
        }
    }

    /// <summary>
    /// The state is compared first, so without a game the managers behind it are not touched. A map
    /// on which no touch area can be reached is not home.
    /// </summary>
    private static bool IsHome() =>
        Game?.gameCurState == GameState.GAME_STATE_MAP
        && TransitionManager.instance!.IsIdle
        && GuiManager.instance.Screens.Open.All(screen => screen.Layer is ScreenLayer.Base or ScreenLayer.Tutorial)
        && Find.All<TouchArea>().Exists(area => Touches.CanReach(area.Object));

    private static string Describe() =>
        $"{Game?.gameCurState} with {string.Join(", ", GuiManager.IsInstanceValid() ? GuiManager.instance.Screens.Open : [])}";

    [DoesNotReturn]
    private void Fail(string fault)
    {
        Assert.Fail(
            $"{fault}\n{progress} profile, seed {seed}, step {steps}: {Describe()}. Before it:\n{string.Join('\n', told)}"
        );
        // Keeps the promise of DoesNotReturn, on which callers such as Check rely.
        throw new InvalidOperationException(fault);
    }
}
