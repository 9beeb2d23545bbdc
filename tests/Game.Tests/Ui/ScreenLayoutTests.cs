/*
 * Walks the catalogue of screens and checks their layout in each written language, their behaviour
 * on refresh and in resized windows, and that the catalogue and the templates are complete.
 * Everything_fits collects faults as text and asserts once at the end, so one run reports them for
 * all languages. LostByRefresh, Shown and the English pattern serve its extra checks, which run in
 * Russian only.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;
using SableFen.Screens;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Ui;

/// <summary>Every screen in every language and on every screen size: nothing runs out of its place.</summary>
public sealed partial class ScreenLayoutTests(ITestOutputHelper output) : IDisposable
{
    private readonly Run run = new();

    public static TheoryData<string> Names => ScreenCatalogue.Names();

    public void Dispose() => run.Dispose();

    [Theory]
    [MemberData(nameof(Names))]
    public void Everything_fits(string name)
    {
        ScreenCase screen = ScreenCatalogue.Named(name);
        screen.Arrive();
        VSystem.instance.isClickPlay = true;
        var faults = new List<string>();
        foreach ((var language, string languageName, _) in Languages.Written)
        {
            // The language is changed before Show, so that the screen is shown with its texts in
            // that language.
            VSystem.instance.ChangeLang(language);
            GameScreen shown = screen.Show();
            faults.AddRange(LayoutCheck.Faults().Select(fault => $"{languageName}: {fault}"));
            // One pass is enough for these checks, and in Cyrillic text a leftover Latin word
            // stands out.
            if (language == Country_Use_Lang.RU)
            {
                // The pattern wants three or more Latin letters in a row, in either case. "OK" is
                // too short to match and "PvP" is exempt as a whole word, while "Play" is reported
                // unless it is among the screen's proper names.
                faults.AddRange(
                    Shown()
                        .Except(screen.ProperNames)
                        .Where(text => English().IsMatch(RichText.Plain(text)))
                        .Select(text => $"nobody has translated \"{text}\"")
                );
                // Hidden turntables are searched too, since one may be shown only later.
                if (!shown.ShowsGun3D && shown.Object.GetBelow<GunTurntable>(hidden: true) != null)
                {
                    faults.Add("its turntable stops for good behind the first message box");
                }

                // This refreshes the screen and may change it, so it comes after the checks that
                // read the screen as first shown.
                faults.AddRange(LostByRefresh(shown).Select(lost => $"a refresh destroys {lost.Name} instead of updating it"));
            }
        }

        // The whole list is written out because the assertion's own message shortens long
        // collections.
        faults.ForEach(output.WriteLine);
        Assert.Empty(faults);
    }

    /// <summary>A place that was measured in a window of another shape is not where it was.</summary>
    [Theory]
    [InlineData("RegionMap", "Title")]
    [InlineData("ControlMap2D-veteran", "Chip0")]
    [InlineData("ControlMission-endless", "HighScore")]
    [InlineData("GearUI", "BtnEquip")]
    [InlineData("GearUI", "Gear1")]
    [InlineData("GuiChallengeEvent-difficulty", "Star1")]
    [InlineData("PvPUI", "Rank")]
    [InlineData("RegionMap", "Gun")]
    [InlineData("RegionMap", "GunNote")]
    public void What_is_refreshed_in_a_resized_window_keeps_its_place(string name, string part)
    {
        ScreenCase screen = ScreenCatalogue.Named(name);
        screen.Arrive();
        (int width, int height) = ((int)Screen.Size.X, (int)Screen.Size.Y);
        GameScreen shown = screen.Show();
        SceneObject thing = shown.Object.Below(part)!;
        Vector2 place = Touches.CentreOf(thing);
        // One window is narrower (4:3), the other wider (about 21:9). The refresh happens in the
        // odd shape and isn't repeated after the size is put back, so a position worked out from
        // the odd window would show as a shift of more than 1.
        foreach ((int otherWidth, int otherHeight) in ((int, int)[])[(1024, 768), (2560, 1080)])
        {
            Display.Resize(otherWidth, otherHeight);
            shown.Refresh();
            Display.Resize(width, height);
            Assert.InRange(Vector2.Distance(place, Touches.CentreOf(thing)), 0f, 1f);
        }
    }

    [Fact]
    public void Every_screen_is_in_the_catalogue()
    {
        // Reflection finds each concrete screen, so a new one fails here until the catalogue lists
        // it. Several entries for one screen do no harm, as Except compares sets.
        IEnumerable<Type> screens = typeof(GameScreen)
            .Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(GameScreen)) && !type.IsAbstract);
        Assert.Empty(screens.Except(ScreenCatalogue.All.Select(one => one.Screen)));
    }

    private static IEnumerable<SceneObject> LostByRefresh(GameScreen screen)
    {
        // The tree is copied into an array before the refresh; a lazy walk would run afterwards
        // and miss what was destroyed.
        SceneObject[] before = [.. Below(screen.Object)];
        screen.Refresh();
        return before.Where(thing => !thing.Exists());

        // Children come before their parent, and the screen's own object comes last.
        static IEnumerable<SceneObject> Below(SceneObject parent) => parent.Children.SelectMany(Below).Append(parent);
    }

    /// <summary>What stands on the screen, but for the names that languages have for themselves, and the player's number.</summary>
    private static IEnumerable<string> Shown() =>
        Find.All<Label>()
            .Where(label => label.Object.ActiveInScene)
            .Select(label => label.Text)
            .Where(text =>
                !Languages.All.Any(language => language.Name == text)
                && !Languages.EnglishNames.Values.Contains(text)
                && !text.StartsWith("ID: ", StringComparison.Ordinal)
            );

    /// <summary>A word, but for the one that every language uses.</summary>
    [GeneratedRegex(@"(?<![A-Z])(?!PvP\b)[A-Z]{3,}", RegexOptions.IgnoreCase)]
    private static partial Regex English();

    [Fact]
    public void Every_template_builds()
    {
        Scenes.Load((int)SceneID.Map);
        // The instance may still be null while the scene comes up, hence the null-conditional
        // access.
        Assert.True(run.StepUntil(() => VSystem.instance?.gameCurState == GameState.GAME_STATE_CHECK_SAVEGAME, 8f));
        foreach (string path in Templates.Paths)
        {
            SceneObject? created = Templates.Create(path);
            Assert.True(created != null, path);
            // Each template is removed at once, so that the next is built without it in the scene.
            created.DestroyNow();
        }
    }
}
