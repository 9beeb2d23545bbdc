using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Game.Tests.Battle.OverlayBoxes;
using static SableFen.Game.Tutorial.TutorialManager;

namespace SableFen.Game.Tests.Tutorial;

/// <summary>Whatever the tutorial points at, its hand and its words cover neither that nor anything else to read.</summary>
[Takes(60)]
public sealed class HintPlaceTests
{
    private static readonly (int Width, int Height)[] screens = [(1024, 768), (1280, 720), (2560, 1080)];

    private static readonly List<string> faults = [];

    public static TheoryData<Country_Use_Lang> Spoken => [.. Languages.All.Select(language => language.Id)];

    [Theory]
    [MemberData(nameof(Spoken))]
    public void No_hint_covers_what_is_to_be_read(Country_Use_Lang language)
    {
        faults.Clear();
        HashSet<string> seen = [];
        for (var story = STORIES.FIRSTSTORY; story < STORIES.TOTALSTORIES; story++)
        {
            using var player = new NewPlayer(prepare: () =>
            {
                VSystem.instance.ChangeLang(language);
                NewPlayer.Reach(story);
            })
            {
                GoesToRegion = story is not (STORIES.FIRSTSTORY or STORIES.SUPPLY_DEPOT),
            };
            player.BeforeActing = () => Look($"{language}, {story} {NewPlayer.StepOf(story)}", seen);
            player.Follow(
                () => NewPlayer.StepOf(story) == -1,
                () =>
                {
                    if (StoryStage.Battle != null && NewPlayer.StepOf(story) is 14 or 30 or 222)
                    {
                        Gameplay.instance.Win("");
                    }
                }
            );
        }

        Assert.True(seen.Count > 25, $"Only {seen.Count} steps had a hint.");
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static void Look(string step, HashSet<string> seen)
    {
        if (GuiManager.instance.Existing<TutorialDarkNode>() is not { IsOpen: true } overlay || !seen.Add(step))
        {
            return;
        }

        (float width, float height) before = (Screen.Size.X, Screen.Size.Y);
        foreach ((int width, int height) in screens)
        {
            Display.Resize(width, height);
            ScreenCase.Pass(0.4f);
            List<Area> texts = [],
                controls = ControlsAndGuns(overlay);
            ShownContents.Collect(texts, overlay.Object);
            if (overlay.Hole.Height < Display.Size.Y / 2f) // The first shot may go anywhere.
            {
                texts.Add(overlay.Hole);
            }

            if (VMessageBox.instance is { IsOpen: true, DialogBox: { } question })
            {
                Area box = BoxOf(question)!.Value;
                faults.AddRange(
                    overlay
                        .Object.Children.Where(one => one.Name.StartsWith("Shade", StringComparison.Ordinal))
                        .Where(shade => Overlap(shade.Get<Fill>()!.Rect, box.Inset(1f)))
                        .Select(shade => $"{step}, {width} x {height}: {shade.Name} darkens the question")
                );
            }

            foreach (string part in (string[])["Tip", "Finger"])
            {
                Sprite hint = overlay.Object.Children.Single(one => one.Name == part).Get<Sprite>()!;
                float away = hint.Rect.DistanceTo(overlay.Hole);
                if (hint.Object.ActiveInScene && away > (part == "Finger" ? 12f : 330f))
                {
                    faults.Add($"{step}, {width} x {height}: {part} is {away:0} away");
                }

                float reach = part == "Finger" ? 12.5f : 6f; // Its tip lies on the control.
                foreach (
                    Area text in hint.Object.ActiveInScene
                        ? part == "Tip"
                            ? [.. texts, .. controls]
                            : texts
                        : []
                )
                {
                    float across = MathF.Min(hint.Rect.Right, text.Right) - MathF.Max(hint.Rect.Left, text.Left),
                        up = MathF.Min(hint.Rect.Top, text.Top) - MathF.Max(hint.Rect.Bottom, text.Bottom);
                    if (across > reach && up > reach)
                    {
                        faults.Add(
                            $"{step}, {width} x {height}: {part} at {hint.Rect.X:0}, {hint.Rect.Y:0} covers {text.X:0}, {text.Y:0}, {text.Width:0} x {text.Height:0}"
                        );
                    }
                }
            }
        }

        Display.Resize((int)before.width, (int)before.height);
    }

    /// <summary>A label's whole plate counts, and so does the gun that is spoken of.</summary>
    private static List<Area> ControlsAndGuns(TutorialDarkNode overlay)
    {
        List<Area> places = [];
        ShownContents.Collect(places, overlay.Object, withButtons: true);
        GameScreen? front = GuiManager.instance.Screens.Open.LastOrDefault(screen => screen != overlay);
        foreach (GunTurntable gun in front?.Object.GetAllBelow<GunTurntable>().Where(one => one.Object.ActiveInScene) ?? [])
        {
            Widget drawing = gun.Object.Child("Drawing")!.Get<Widget>()!;
            Vector3 middle = gun.Object.Position * Display.UnitsPerMetre;
            places.Add(new Area(middle.X, middle.Y, drawing.Width, drawing.Height));
        }

        return places;
    }
}
