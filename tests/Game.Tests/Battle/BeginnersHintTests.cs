/*
 * Checks the hints on the battle's screen in two ways. One test shows texts in the written
 * languages and several screen sizes, and compares the plate's box with the drawn points of the
 * held gun. The other follows one hint through time and sees which text wins when two want the
 * plate. Languages are applied to the whole game, so the first test has to put the language back.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Battle;

/// <summary>What the first battles tell the player: one thing at a time, in one size, beside the gun in his hands.</summary>
[Takes(40)]
public sealed class BeginnersHintTests
{
    /// <summary>
    /// Ids of texts which the game's own string table holds, unlike the hints below, which are
    /// looked up by their English words.
    /// </summary>
    private const int AimAndFire = 318020,
        Reload = 318021;

    /// <summary>
    /// From narrow to wide, about 1.33, 1.78 and 2.37 to 1, since the gun and the plate move
    /// against each other with the shape of the screen.
    /// </summary>
    private static readonly (int Width, int Height)[] screens = [(1024, 768), (1280, 720), (2560, 1080)];

    private static readonly string[] hints =
    [
        "Arrows point to zombies out of your sight. The red ones are near.",
        "You cannot die in your first missions.",
        "Your rage is full. Press Space, and they hardly move for 5 seconds.",
        "These tokens count for the battle pass.",
    ];

    public static TheoryData<int> FirstGuns => [GUNID.WatchMP5, GUNID.M1911, GUNID.MP5, 9];

    [Theory]
    [MemberData(nameof(FirstGuns))]
    public void No_hint_lies_over_the_gun_in_any_language(int gun)
    {
        using var range = new ShootingRange(gun);
        HintPlate plate = range.Hud.Object.Child("Corners/Body/BeginnersHint")!.Get<HintPlate>()!;
        var faults = new List<string>();
        foreach ((int width, int height) in screens)
        {
            Display.Resize(width, height);
            range.Pass(0.5f);
            Vector2[] drawn = HeldGun.Drawn();
            // Some of the gun must lie to the lower right. If nothing were drawn there, no point
            // could be covered and the test would pass for no reason.
            Assert.Contains(drawn, point => point.X > 100f && point.Y < -100f);
            foreach (var language in Languages.Written)
            {
                Speak(language.Id);
                // The first text of each language and screen sets the measure for those after it.
                float line = 0f;
                foreach (
                    string text in (string[])[.. hints.Select(UiScreen.Say), VUtil.GetString(AimAndFire), VUtil.GetString(Reload)]
                )
                {
                    range.Hud.Teach(text);
                    range.Step();
                    Area box = OverlayBoxes.BoxOf(plate.Object)!.Value;
                    int covered = drawn.Count(point => box.Contains(point.X, point.Y));
                    Label words = plate.Object.GetBelow<Label>()!;
                    line = line == 0f ? words.TextHeight : line;
                    float lines = words.TextHeight / line;
                    // The first text may itself take one line or two, so a later one may be as
                    // high, twice as high or half as high. With 40 for the first, 20 and 80 are
                    // fine, while 60 gives 1.5 and means another letter size.
                    if (
                        covered > 0
                        || (MathF.Abs(lines - 1f) > 0.1f && MathF.Abs(lines - 2f) > 0.1f && MathF.Abs(lines - 0.5f) > 0.1f)
                    )
                    {
                        // Faults are gathered rather than thrown, so that one run names each
                        // language and size that needs work.
                        faults.Add(
                            $"{language.Id}, {width} x {height}: {covered} points, {lines:0.00} lines, {box.Left:0}..{box.Right:0}: {text}"
                        );
                    }
                }
            }
        }

        // Comes before the assertion, so that a failure does not leave later tests in another
        // language.
        Speak(Country_Use_Lang.US);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void A_hint_stays_for_seven_seconds_unless_the_story_has_something_to_say()
    {
        using var stage = new HudFixture();
        stage.Game.isShowFirstPlay = true;
        stage.Battle.currentZombieDestroyed = 1;
        GuiManager.instance.Show(GuiManager.instance.radaController);
        SceneObject eye = Camera.Main!.Object;
        // Five metres behind the camera, out of sight, so that an arrow has to point to it and its
        // hint becomes due.
        var behind = new SceneObject("Behind") { Position = eye.Position - eye.Forward * 5f };
        stage.Hud.Teach("Press R.");
        GuiManager.instance.radaController.rada!.CreateRadaEffect(behind, 0f);
        stage.Pass(0.5f);
        Assert.Equal("Press R.", Said(stage));
        // An empty text frees the plate, and the waiting hint about arrows gets its turn.
        stage.Hud.Teach("");
        stage.Pass(6.8f);
        Assert.StartsWith("Arrows", Said(stage), StringComparison.Ordinal);
        // 6.8 + 0.4 = 7.2 seconds, just past the seven for which a hint stays.
        stage.Pass(0.4f);
        Assert.Equal("", Said(stage));
    }

    /// <summary>
    /// Joins the texts of all visible plates, so two at once would read as "one|other" and fail the
    /// comparison.
    /// </summary>
    private static string Said(HudFixture stage) =>
        string.Join(
            '|',
            stage.Hud.Object.GetAllBelow<HintPlate>().Where(one => one.Object.ActiveInScene).Select(one => one.Text)
        );

    /// <summary>The texts alone: a change by the player would make the battle's screens anew.</summary>
    private static void Speak(Country_Use_Lang language) => Languages.Apply((int)language);
}
