using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Arsenal.Shop;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Battle;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using SableFen.Screens;
using static SableFen.Game.Tests.Battle.OverlayBoxes;
using static SableFen.Game.Tutorial.TutorialManager;

namespace SableFen.Game.Tests.Tutorial;

/// <summary>
/// Whatever the tutorial points at, its hand and its words stand beside that, and cover nothing else to read while there is a place
/// for it. In a battle they leave free the gun in the hands as well, and who is to be protected.
/// </summary>
[Takes(60)]
public sealed class HintPlaceTests
{
    private static readonly (int Width, int Height)[] screens = [(1024, 768), (1280, 720), (2560, 1080)];

    private static readonly List<string> faults = [];

    public static TheoryData<Country_Use_Lang> Spoken => [.. Languages.Written.Select(language => language.Id)];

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

            if (StoryStage.Battle != null)
            {
                LookAtBattle($"{step}, {width} x {height}", overlay, texts);
                continue;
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
                if (!hint.Object.ActiveInScene)
                {
                    continue;
                }

                bool isTip = part == "Tip";
                float away = hint.Rect.DistanceTo(overlay.Hole),
                    reach = isTip ? 6f : 12.5f; // The finger's tip lies on the control.
                if (away > (isTip ? TutorialDarkNode.Farthest + 1f : 12f))
                {
                    faults.Add($"{step}, {width} x {height}: {part} is {away:0} away");
                }

                List<Area> choice = overlay.Alternatives;
                if (isTip && choice.Any(one => IsCovered(one, hint.Rect, 1f)) && HasFreePlace(overlay, hint.Rect, choice))
                {
                    faults.Add($"{step}, {width} x {height}: {part} covers what the player may choose instead");
                }

                if (isTip && FiguresBelow(overlay).FirstOrDefault(one => IsCovered(one, hint.Rect, 1f)) is { Width: > 0f } figure)
                {
                    faults.Add(
                        $"{step}, {width} x {height}: {part} at {hint.Rect.X:0}, {hint.Rect.Y:0}, {hint.Rect.Width:0} x {hint.Rect.Height:0} covers a figure at {figure.X:0}, {figure.Y:0}, {figure.Width:0} x {figure.Height:0}"
                    );
                }

                if (
                    isTip
                    && texts.Find(text => IsInTitle(text) && IsCovered(text, hint.Rect, 1f)) is { Width: > 0f } cut
                    && HasFreePlace(overlay, hint.Rect, texts, air: 0.5f)
                )
                {
                    faults.Add($"{step}, {width} x {height}: {part} cuts {cut.X:0}, {cut.Y:0}, {cut.Width:0} x {cut.Height:0}");
                }

                Area[] covered = [.. (isTip ? [.. texts, .. controls] : texts).Where(text => IsCovered(text, hint.Rect, reach))];
                if (covered is [var first, ..] && (!isTip || HasFreePlace(overlay, hint.Rect, [.. texts, .. controls])))
                {
                    faults.Add(
                        $"{step}, {width} x {height}: {part} at {hint.Rect.X:0}, {hint.Rect.Y:0} covers {first.X:0}, {first.Y:0}, {first.Width:0} x {first.Height:0}"
                    );
                }
            }
        }

        Display.Resize((int)before.width, (int)before.height);
    }

    private static void LookAtBattle(string step, TutorialDarkNode overlay, List<Area> texts)
    {
        HintPlate[] shown = [.. MainUIEvent.Instance!.Object.GetAllBelow<HintPlate>().Where(one => one.Object.ActiveInScene)];
        if (shown is not [var hint] || overlay.Object.Child("Tip")!.ActiveInScene)
        {
            faults.Add($"{step}: {shown.Length} hints");
            return;
        }

        Area box = BoxOf(hint.Object)!.Value;
        ShownContents.Collect(texts, hint.Object);
        int gun = HeldGun.Drawn().Count(point => box.Contains(point.X, point.Y));
        Vector3 head = Camera.Main!.ToViewport(Gameplay.instance.victims!.Object.Position + Vector3.UnitY);
        if (gun > 0 || texts.Any(text => IsCovered(text, box, 1f)))
        {
            faults.Add($"{step}: the hint at {box.X:0}, {box.Y:0} covers {gun} points of the gun, or a text");
        }

        if (head.Z > 0f && box.Contains((head.X - 0.5f) * Display.Size.X, (head.Y - 0.5f) * Display.Size.Y))
        {
            faults.Add($"{step}: the hint covers who is to be protected");
        }
    }

    /// <summary>A page's name, and the note below it.</summary>
    private static bool IsInTitle(Area text) => text.Bottom > Display.Whole.Top - TopBar.Height;

    private static bool IsCovered(Area text, Area hint, float reach) =>
        MathF.Min(hint.Right, text.Right) - MathF.Max(hint.Left, text.Left) > reach
        && MathF.Min(hint.Top, text.Top) - MathF.Max(hint.Bottom, text.Bottom) > reach;

    /// <summary>The tip could have stood as near without covering anything.</summary>
    private static bool HasFreePlace(TutorialDarkNode overlay, Area tip, List<Area> taken, float air = 6f)
    {
        const float Step = 2f,
            Near = TutorialDarkNode.Farthest - 10f;
        Area hole = overlay.Hole,
            finger = overlay.Object.Child("Finger")!.Get<Sprite>()!.Rect;
        Vector2 half = new Vector2(tip.Width, tip.Height) / 2f + new Vector2(air),
            most = Display.Size / 2f - half - new Vector2(air);
        for (float x = -most.X; x < most.X; x += Step)
        {
            for (float y = -most.Y; y < most.Y; y += Step)
            {
                if (
                    new Area(x, y, tip.Width, tip.Height).DistanceTo(hole) < Near
                    && FreePlace.IsFree(new Vector2(x, y), half, [.. taken, finger])
                )
                {
                    return true;
                }
            }
        }

        return false;
    }

    private static IEnumerable<Area> FiguresBelow(TutorialDarkNode overlay) =>
        FrontScreen(overlay)
            ?.Object.GetAllBelow<ControlWeaponStats>()
            .Where(row => row.Object.ActiveInScene)
            .Select(row => BoxOf(row.Object)!.Value)
        ?? [];

    private static GameScreen? FrontScreen(TutorialDarkNode overlay) =>
        GuiManager.instance.Screens.Open.LastOrDefault(screen => screen != overlay);

    /// <summary>A label's whole plate counts, and so does the gun that is spoken of.</summary>
    private static List<Area> ControlsAndGuns(TutorialDarkNode overlay)
    {
        List<Area> places = [];
        ShownContents.Collect(places, overlay.Object, withButtons: true);
        foreach (
            GunTurntable gun in FrontScreen(overlay)?.Object.GetAllBelow<GunTurntable>().Where(one => one.Object.ActiveInScene)
                ?? []
        )
        {
            Widget drawing = gun.Object.Child("Drawing")!.Get<Widget>()!;
            Vector3 middle = gun.Object.Position * Display.UnitsPerMetre;
            places.Add(new Area(middle.X, middle.Y, drawing.Width, drawing.Height));
        }

        return places;
    }
}
