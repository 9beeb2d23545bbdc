using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Screens;

namespace SableFen.Game.Tests.Memory;

[Takes(20)]
public sealed class RestartTests
{
    /// <summary>
    /// A new run with the same profile shows what is to be expected; one that begins some minutes later, what goes by the clock.
    /// </summary>
    [Fact]
    public void After_a_restart_in_place_the_game_cannot_be_told_from_a_fresh_start()
    {
        (SlotPortrait slots, Dictionary<string, int> remains, PreferenceStore profile, DateTime date) = Restarted();
        (SlotPortrait fresh, Dictionary<string, int> usual) = Fresh(profile, date, secondsBefore: 0);
        (SlotPortrait later, _) = Fresh(profile, date, secondsBefore: 500);
        string[] differences = [.. slots.DiffersFrom(fresh).Except(fresh.DiffersFrom(later))];
        Assert.True(
            differences.Length == 0,
            string.Join('\n', differences.Take(20).Select(way => $"{way}: {fresh[way]} has become {slots[way]}"))
        );
        Assert.Empty(remains.Keys.Except(usual.Keys));
    }

    /// <summary>Every screen was open, and a battle is being fought, when the game begins anew.</summary>
    private static (SlotPortrait, Dictionary<string, int>, PreferenceStore, DateTime) Restarted()
    {
        using var run = new Run();
        ScreenCase.Arrive(isBeforeMap: false);
        foreach (ScreenCase screen in ScreenCatalogue.All.Where(screen => !screen.IsBeforeMap))
        {
            screen.Open();
            Web.Reachability = Reachability.None; // One screen names a server, and one may be running on this machine.
            ScreenCase.Pass(screen.Settles);
            foreach (GameScreen open in GuiManager.instance.Screens.Open.Where(one => one.Layer != ScreenLayer.Base).ToArray())
            {
                open.Close();
            }
        }

        VSystem game = VSystem.instance;
        game.autoPlay.isAutoPlayBattle = game.autoPlay.isAutoProcessMission = true;
        game.regionManager.StartMission(1, RegionMissionType.Main);
        Assert.True(run.StepUntil(() => game.isGameStarted, 120f));
        run.StepFor(8f);
        Clock.IsPaused = true; // The restart takes a frame, in which somebody might fall and count.
        game.SetFreeSpinInNewDay(); // Their waits count real seconds, in that frame too.
        game.SaveGameLocal(forceSave: true);
        PreferenceStore profile = Copy(Preferences.Store);
        game.RestartGame();
        Until(() => VSystem.instance is { } now && now != game);
        ComeToMap(run);
        Assert.True(VSystem.s_isRestartSession);
        VSystem.s_isRestartSession = false; // That much it knows.
        return (new SlotPortrait(), new HeapCensus().Remains(), profile, Clock.Now);
    }

    private static (SlotPortrait, Dictionary<string, int>) Fresh(PreferenceStore profile, DateTime date, int secondsBefore)
    {
        using var run = new Run(new RunSettings { StartDate = date });
        run.StepFor(secondsBefore, frame: 1f);
        Preferences.Store = Copy(profile);
        Rng.Reseed(1);
        InitGame.Begin();
        ComeToMap(run);
        Assert.False(VSystem.s_isRestartSession);
        return (new SlotPortrait(), new HeapCensus().Remains());
    }

    private static void ComeToMap(Run run)
    {
        Until(() => VSystem.instance is { isGameLogoShowing: false, gameCurState: GameState.GAME_STATE_CHECK_SAVEGAME });
        VSystem.instance.SuperMenuPlay();
        Until(() => VSystem.instance.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle);
        run.StepFor(3f);
    }

    /// <summary>Chance is no difference.</summary>
    private static void Until(Func<bool> condition) =>
        Assert.True(
            Run.Current.StepUntil(() =>
            {
                Rng.Reseed(1);
                VSystem.instance?.random.Reseed(1);
                return condition();
            })
        );

    private static PreferenceStore Copy(PreferenceStore from)
    {
        var copy = new PreferenceStore(null);
        foreach ((string key, object value) in from.Values)
        {
            switch (value)
            {
                case int whole:
                    copy.SetInt(key, whole);
                    break;
                case float real:
                    copy.SetFloat(key, real);
                    break;
                default:
                    copy.SetText(key, (string)value);
                    break;
            }
        }

        return copy;
    }
}
