using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Screens;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>The game was opened with its clock ahead, and the player did nothing but look at the map.</summary>
public sealed partial class WaitTests
{
    private const int Rank = 9;

    [Theory]
    [InlineData(1)]
    [InlineData(9)]
    [InlineData(365)]
    public void A_visit_with_the_clock_ahead_changes_nothing_that_was_begun_or_taken_before(int days)
    {
        Play(noon, game =>
        {
            game.level = Rank;
            BeginAll(game);
            TakeAll(game);
        });
        Visit(noon.AddDays(days));
        foreach (TimeSpan passed in (TimeSpan[])[tenMinutes, 2 * tenMinutes])
        {
            Visit(noon + passed, game =>
            {
                Check(game, wait => wait.LengthIn(game) - passed);
                CheckDays(game, isDue: false);
            });
        }

        Visit(noon.AddDays(1), game => CheckDays(game, isDue: true));
    }

    /// <summary>One run of the whole game, with a minute on the map.</summary>
    private void Visit(DateTime clock, Action<VSystem>? look = null)
    {
        using var run = new Run(new RunSettings { DataFolder = folder, Zone = TimeSpan.FromHours(7), StartDate = clock });
        ScreenCase.Arrive(isBeforeMap: false);
        SetClock(clock);
        VSystem game = VSystem.instance;
        game.MendWaits();
        game.CheckNewDay();
        game.ProcessGetGoldFacebook();
        run.StepFor(60f);
        SetClock(clock);
        look?.Invoke(game);
        game.SaveGameLocal(true);
    }
}
