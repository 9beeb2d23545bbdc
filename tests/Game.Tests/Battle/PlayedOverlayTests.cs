/*
 * Plays battles automatically for up to a minute and measures the display after each tick, in
 * windows of changing shape. Each case enters its battle through FightEntrance or, for a match,
 * through EnterMatch, and both get Speak as a callback to set the language and the tokens. Shown
 * lists the parts to compare, and OverlayBoxes finds those that collide. Parts are compared with
 * parts and marks with marks, but never one sort with the other. Faults are gathered over the
 * whole battle and reported together at its end.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Progression;
using SableFen.Game.Tests.Battle.Fights;
using SableFen.Game.Tests.Battle.Pvp;
using SableFen.Game.Tests.Net;
using SableFen.Game.Ui;
using SableFen.Screens;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>
/// Battles of each kind are played, and at no moment does a part of the display lie over another one, or a mark that follows the battle
/// over another mark.
/// </summary>
[Takes(40)]
public sealed class PlayedOverlayTests(ITestOutputHelper output)
{
    /// <summary>
    /// Stands for a battle against other players and leads to EnterMatch; other names go to
    /// FightEntrance.
    /// </summary>
    private const string Match = "Match";

    private const float Seconds = 60f,
        Tick = 0.1f;

    /// <summary>
    /// Ratios of width to height of about 1.78, 2.37 and 1.33, so that parts tied to the edges come
    /// closer together and move apart.
    /// </summary>
    private static readonly (int Width, int Height)[] windows = [(1280, 720), (2560, 1080), (1024, 768)];

    private static GuiManager Gui => GuiManager.instance;

    private static VSystem Game => VSystem.instance;

    [Theory]
    [InlineData("1108", Country_Use_Lang.US)]
    [InlineData("3115", Country_Use_Lang.DE)]
    [InlineData("6204", Country_Use_Lang.RU)]
    [InlineData("Endless", Country_Use_Lang.TH)]
    [InlineData("RoomSweep", Country_Use_Lang.JP)]
    [InlineData("Sniper1", Country_Use_Lang.DE)]
    [InlineData("Trial1", Country_Use_Lang.TH)]
    [InlineData("4304", Country_Use_Lang.JP)]
    [InlineData("1205", Country_Use_Lang.RU)]
    [InlineData(Match, Country_Use_Lang.RU)]
    [InlineData(Match, Country_Use_Lang.DE)]
    [InlineData("WorldQuest9011", Country_Use_Lang.US, true)]
    [InlineData("WorldQuest9014", Country_Use_Lang.DE, true)]
    [InlineData("1108", Country_Use_Lang.DE, true)]
    public void Nothing_lies_over_anything_else(string battle, Country_Use_Lang language, bool hasTokens = false)
    {
        using var run = new Run(new RunSettings { Seed = 1 });
        using var server = new TestServer();
        server.Connect(run);
        if (battle == Match)
        {
            EnterMatch(Speak);
        }
        else
        {
            new FightEntrance(battle).Enter(Speak);
        }

        // Handed over instead of called here, because a match has to be on its map before this may
        // run.
        void Speak()
        {
            Game.ChangeLang(language);
            if (hasTokens)
            {
                LiveEvents.PutOn();
            }
        }

        Game.userData.showDamageType = (int)eShowDamage.Alway;
        Game.autoPlay.isAutoPlayBattle = true;
        var seen = new HashSet<string>();
        var faults = new SortedDictionary<string, string>(StringComparer.Ordinal);
        // Ends early once the battle is decided. The time that has passed picks the window: 0, 0.1
        // and 0.2 s give the first, second and third, then it begins anew.
        for (float begun = Clock.Time, end = Clock.Time + Seconds; Clock.Time < end && !Gameplay.instance.IsDecided; )
        {
            (int width, int height) = windows[(int)((Clock.Time - begun) / Tick) % windows.Length];
            Display.Resize(width, height);
            run.StepFor(Tick);
            // Reviving keeps the battle going, and the price is added first so that it can be
            // paid. While currTime is 13 or more the offer stays open, so it is measured too.
            if (Gui.Existing<ReviveUI>() is { IsOpen: true, currTime: < 13f } offer)
            {
                Game.AddPayMoney(offer.PriceNow);
                offer.OkClick();
            }

            // Both lists are fixed before measuring, so that names and collisions come from the
            // same objects.
            SceneObject[] shown = [.. Shown()],
                marks = [.. Find.All<SceneFollower>().Select(mark => mark.Object)];
            seen.UnionWith(shown.Concat(marks).Where(part => OverlayBoxes.BoxOf(part) != null).Select(part => part.Name));
            foreach (string fault in OverlayBoxes.Collisions(shown).Concat(OverlayBoxes.Collisions(marks)))
            {
                // Without digits and minus signs the text is the same wherever the two parts are,
                // so a pair that collides for many ticks is reported once, with its first time and
                // window.
                faults.TryAdd(
                    string.Concat(fault.Where(sign => !char.IsDigit(sign) && sign != '-')),
                    $"{Clock.Time - begun:0.0} s, {width} x {height}: {fault}"
                );
            }
        }

        foreach (string fault in faults.Values)
        {
            output.WriteLine(fault);
        }

        Assert.Empty(faults.Values);
        // A battle that showed nothing would have no faults either, so these parts must have had a
        // box at some moment.
        Assert.Superset(new HashSet<string> { "Body", "Gun", "HPBarZB(Clone)", "ShowDamage(Clone)" }, seen);
        Assert.True(!hasTokens || seen.Contains("Gift"), "No token flew.");
    }

    private static void EnterMatch(Action begun)
    {
        // Ten opponents share three sets in turn: numbers 0, 3, 6 and 9 get set 0.
        StraightToBattle.Begin(Duel.LandingStage, opponents: () =>
            [.. Enumerable.Range(0, 10).Select(i => Sparring.Bot($"Somebody {i}", set: i % 3))]
        );
        // The order matters: begun runs on the map, before the loading screen holds, and only a
        // holding screen is touched to start the game. VSystem may still be null at first, hence
        // the question mark.
        Assert.True(Run.Current.StepUntil(() => VSystem.instance?.gameCurState == GameState.GAME_STATE_MAP, 60f));
        begun();
        Assert.True(Run.Current.StepUntil(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding, 60f));
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Assert.True(Run.Current.StepUntil(() => Game.isGameStarted, 10f));
    }

    /// <summary>
    /// Gives single parts and not their groups, as a group's box would span all that it holds.
    /// Parts without ink may be given as well, since their box is null and they collide with
    /// nothing.
    /// </summary>
    private static IEnumerable<SceneObject> Shown()
    {
        if (MainUIEvent.Instance is { IsVisible: true } hud)
        {
            foreach (string group in (string[])["Corners", "Middle"])
            {
                foreach (SceneObject part in hud.Object.Child(group)!.Children)
                {
                    // These are left out of the comparison, so other parts may lie over them.
                    if (part.Name is not ("TargetPanel" or "TargetAutoAim" or "HitMark" or "TargetCrosshairs" or "LockedMarks"))
                    {
                        yield return part;
                    }
                }
            }
        }

        if (Gui.comboController.combo is { } combo)
        {
            yield return combo.Object;
        }

        if (Gui.shotPopupController.shotPopup is { } popups)
        {
            yield return popups.parNumControler.Object;
            // Badges are given one by one, so that they are compared with each other too.
            foreach (SceneObject badge in popups.ShotBonus.Children.Where(one => one.Name == "Badge"))
            {
                yield return badge;
            }
        }

        if (Gui.Existing<PVPKillerLog>() is { } feed)
        {
            foreach (PVPKillerLogItem line in feed.Shown)
            {
                yield return line.Object;
            }
        }

        foreach (RadaObjectController arrow in Find.All<RadaObjectController>().Where(arrow => arrow.IsShown))
        {
            yield return arrow.Object;
        }

        if (Gui.Existing<ReviveUI>() is { IsOpen: true } offer)
        {
            // Cover and Blood are left out, so what lies over them is no fault.
            foreach (SceneObject part in offer.Object.Children.Where(part => part.Name is not ("Cover" or "Blood")))
            {
                yield return part;
            }
        }

        yield return VNofitication.instance.Object;
        yield return Gui.Notify.Object;
    }
}
