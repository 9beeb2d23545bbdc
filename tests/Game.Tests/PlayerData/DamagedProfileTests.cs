/*
 * Takes the saved values of a played profile, damages them one at a time, and checks that the game
 * refuses each or can be played with it. PlayedProfile fills sound, the healthy values that Store
 * writes before it lays the damage over them. Loads sorts out the damages that are refused, and
 * the rest go in rounds through Fault, which plays from the start menu through a battle and back.
 * When a round fails, Bisect plays its halves until the smallest failing group is found.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Campaign.RegionScreen;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Settings;
using SableFen.Game.Ui;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>
/// With any saved value damaged, the game either refuses the profile and writes nothing, or plays as ever. Every damage is loaded
/// alone. Those that load are played many at a time, one for each key, and a failure is bisected down to its damage.
/// With SABLE_FEN_EXHAUSTIVE set each is played alone, which takes many minutes.
/// </summary>
[Takes(20)]
public sealed class DamagedProfileTests(ITestOutputHelper output)
{
    /// <summary>
    /// The opening words of the error logged for a refused value. They are declared as expected,
    /// since refusals are a proper outcome here.
    /// </summary>
    private const string Refusal = "The saved value";
    private const float Frame = 1f / 20f;

    private Dictionary<string, object> sound = [];

    private static VSystem Game => VSystem.instance;

    [Fact]
    public void Each_value_in_turn_is_refused_or_played_with()
    {
        TestLog.ExpectError(Refusal);
        sound = PlayedProfile();
        // The undamaged profile is played first; if it failed by itself, each later fault would be
        // blamed on the damage.
        Assert.Null(Fault([]));
        ValueDamage[] all = [.. sound.SelectMany(value => ValueDamage.Of(value.Key, value.Value))];
        ValueDamage[] loaded = Array.FindAll(all, Loads);
        // A round takes at most one damage from each key, since a second would overwrite the first
        // in Store. If key A has three damages and key B has one, the rounds are A1 with B1, then
        // A2, then A3. There are as many rounds as the key with the most damages has.
        ValueDamage[][] rounds =
            Environment.GetEnvironmentVariable("SABLE_FEN_EXHAUSTIVE") != null
                ? [.. loaded.Chunk(1)]
                :
                [
                    .. loaded
                        .GroupBy(damage => damage.Key)
                        .SelectMany(ofKey => ofKey.Index())
                        .GroupBy(nth => nth.Index, nth => nth.Item)
                        .Select(round => round.ToArray()),
                ];
        output.WriteLine($"{sound.Count} values, {all.Length} damages, {loaded.Length} load, {rounds.Length} rounds");

        string[] faults = [.. rounds.SelectMany(Bisect)];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    /// <summary>Some days into the game: guns, armour, a part on its way, the mission of the day, the new players' pass.</summary>
    private static Dictionary<string, object> PlayedProfile()
    {
        using var run = new Run();
        // This is set before the game starts, so that it is loaded as a saved value would be.
        Preferences.SetText("regionStoreDatas", "1:0:14:2:3|");
        ComeToMap(run);
        UserData player = Game.userData;
        Game.UnlockGunByEvent(GUNID.MP5);
        player.upgradeDeliveryTime[GUNID.MP5] = new() { [GunPartType.Ammo] = Clock.UtcNow.AddHours(1).Ticks };
        // The index is an assignment: armour 1 becomes the current one and receives its entry in
        // the same step.
        player.armor[player.curArmor = 1] = new InfoArmor { level = 1, durability = 40 };
        player.battlePassNewUserEndTime = TimeForm.FileTicks.Of(Clock.Now.AddDays(3));
        Game.guntrainManager.CreateForToday();
        Game.DecreaseAP(3);
        Game.SaveGameLocal();
        // The values are copied into a new dictionary because the store belongs to a run that ends
        // with this method.
        return new(Preferences.Store.Values);
    }

    private static void ComeToMap(Run run)
    {
        InitGame.Begin();
        Until(run, () => VSystem.instance?.goSuperMenu != null, "the start menu");
        Game.SuperMenuPlay();
        Until(run, IsOnMap, "the map");
    }

    private static bool IsOnMap() => Game.gameCurState == GameState.GAME_STATE_MAP && TransitionManager.instance!.IsIdle;

    /// <summary>
    /// Gives up after 60 seconds of game time, which is 1200 steps of a twentieth, and names what
    /// it waited for.
    /// </summary>
    private static void Until(Run run, Func<bool> condition, string what) =>
        Assert.True(run.StepUntil(condition, 60f, Frame), $"never came: {what}");

    /// <summary>From the start menu through a battle and its menu, back to the map.</summary>
    private static void Play(Run run)
    {
        ComeToMap(run);
        GuiManager screens = GuiManager.instance;
        screens.bigMap.EnterRegion();
        run.StepFor(0.5f, Frame);
        // Energy is filled first, so a damaged count that is too low to start a mission does not
        // stop the round.
        Game.IncreaseFullAP();
        screens.Get<RegionMap>().StartMissionOk();
        Until(run, () => LoadingManager.instance.IsHolding, "the battle's loading");
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(run, () => Game.isGameStarted && TransitionManager.instance!.IsIdle, "the battle");
        Game.player!.BeHit(1, 0, null, null);
        // Press is evaluated at each step until a shot is counted. It returns false, so only the
        // counter can end the wait.
        Until(run, () => Gameplay.instance.numberOfShootedAmmo > 0 || Press(), "a shot");

        MainUIEvent.Instance!.IGMBtnOnClick();
        run.StepFor(0.5f, Frame);
        Assert.True(Find.Named("BtnResume") is { ActiveInScene: true }, "the battle menu has no buttons");
        screens.Get<OptionController>().OnResumeClick();
        run.StepFor(0.1f, Frame);

        Gameplay.instance.Win("", showsLastShot: true);
        Until(run, () => Game.isGameEnded, "the result");
        run.StepFor(6f, Frame);
        screens.uiResultControl.GetControlResult()!.Close();
        Until(run, IsOnMap, "the way back");
        run.StepFor(1f, Frame);

        static bool Press()
        {
            MainUIEvent.Instance!.OnFireBtnPressEvent(true);
            return false;
        }
    }

    private bool Loads(ValueDamage damage)
    {
        using var run = new ProfileFixture(before: () => Store([damage]));
        // A refused profile must also block writing. SaveNow is tried only when the load failed,
        // because the left side decides otherwise.
        Assert.True(run.Game.isDataLoadOK || !Preferences.SaveNow(), $"{damage} is refused, and can be overwritten");
        // A value of another type that still loads may have been taken for a missing one.
        // Overwrites changes the store, so it comes last and runs only for such a value.
        Assert.False(
            run.Game.isDataLoadOK && damage.Value.GetType() != sound[damage.Key].GetType() && Overwrites(),
            $"{damage} is read as empty, and saved so"
        );
        return run.Game.isDataLoadOK;

        // Some values of the preferences are not the profile's, or are only written.
        bool Overwrites()
        {
            // With the damaged entry deleted, a save shows what the game holds. If the key comes
            // back with a value other than the healthy one, the player's value would have been
            // lost; if it stays away or comes back equal, nothing was.
            Preferences.Delete(damage.Key);
            run.Game.SaveGameLocal();
            return Preferences.Store.Values.TryGetValue(damage.Key, out object? saved) && !saved.Equals(sound[damage.Key]);
        }
    }

    private IEnumerable<string> Bisect(ValueDamage[] damages)
    {
        if (Fault(damages) is not { } fault)
        {
            return [];
        }

        // Rounding up gives at most two parts: five damages become three and two, two become one
        // and one. A single damage is not split, which ends the recursion.
        string[] ofHalves = damages.Length == 1 ? [] : [.. damages.Chunk((damages.Length + 1) / 2).SelectMany(Bisect)];
        // If neither half fails by itself, the fault needs damages from both, so the group is
        // reported as a whole, with at most 20 of them listed.
        return ofHalves.Length > 0 ? ofHalves : [$"{string.Join(", ", damages.Take(20))}: {fault}"];
    }

    /// <summary>
    /// Returns the first error logged since the start of this play, or null. With an exception the
    /// logged error still goes first, as it came before and is likelier to be the cause; the
    /// exception's text is used only when nothing was logged.
    /// </summary>
    private string? Fault(ValueDamage[] damages)
    {
        int before = TestLog.Errors.Count;

        try
        {
            using var run = new Run();
            // The values go in after the run exists and before Play starts the game, which then
            // loads them.
            Store(damages);
            Play(run);
        }
        catch (Exception fault)
        {
            return TestLog.Errors.ElementAtOrDefault(before) ?? fault.ToString();
        }

        return TestLog.Errors.ElementAtOrDefault(before);
    }

    private void Store(ValueDamage[] damages)
    {
        // The damages follow the healthy values, and a later write to the same key replaces the
        // earlier, so the damage is what remains.
        foreach ((string key, object value) in sound.Select(entry => new ValueDamage(entry.Key, entry.Value)).Concat(damages))
        {
            switch (value)
            {
                case int whole:
                    Preferences.SetInt(key, whole);
                    break;
                case float real:
                    Preferences.SetFloat(key, real);
                    break;
                default:
                    Preferences.SetText(key, (string)value);
                    break;
            }
        }
    }
}
