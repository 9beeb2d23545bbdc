/*
 * Plays every tutorial story in each written language and measures, at each step with a hint,
 * whether the hint hides something. NewPlayer acts out the story and calls Look before each
 * action. Look tries several screen sizes and either compares hole, finger and tip or, in a
 * battle, hands over to LookAtBattle. All findings go into one list, which is judged only at the
 * end, so a single run names every place that needs work.
 */
using System.Numerics;
using SableFen.Engine;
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
/// Whatever the tutorial points at, its hand and its words stand beside that and not over it. In a battle they leave free the gun in
/// the hands, and who is to be protected.
/// </summary>
[Takes(60)]
public sealed class HintPlaceTests
{
    /// <summary>
    /// From nearly square to very wide, since the room beside a control changes with the shape.
    /// </summary>
    private static readonly (int Width, int Height)[] screens = [(1024, 768), (1280, 720), (2560, 1080)];

    /// <summary>From the control to a tip that still belongs to it, in interface units.</summary>
    private const float Farthest = 165f;

    /// <summary>
    /// Shared by the static checks of a whole run; it is emptied at the start of each language, or
    /// one language would report the faults of another.
    /// </summary>
    private static readonly List<string> faults = [];

    public static TheoryData<Country_Use_Lang> Spoken => [.. Languages.Written.Select(language => language.Id)];

    [Theory]
    [MemberData(nameof(Spoken))]
    public void No_hint_covers_what_is_to_be_read(Country_Use_Lang language)
    {
        faults.Clear();
        HashSet<string> seen = [];
        // Each story has a player of its own, brought to its beginning by Reach, with the language
        // set before that.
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
            // The story is over at step -1. At the three steps named below the battle is won by
            // hand, as the story would not go on without a victory.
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

        // Guards against a run that passes because no hint was ever seen.
        Assert.True(seen.Count > 25, $"Only {seen.Count} steps had a hint.");
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static void Look(string step, HashSet<string> seen)
    {
        // The overlay is tested first, so a step counts as seen only once its hint is really open;
        // after that it is not measured again.
        if (GuiManager.instance.Existing<TutorialDarkNode>() is not { IsOpen: true } overlay || !seen.Add(step))
        {
            return;
        }

        (float width, float height) before = (Screen.Size.X, Screen.Size.Y);
        foreach ((int width, int height) in screens)
        {
            Display.Resize(width, height);
            // Gives the layout time to settle at the new size before it is measured.
            ScreenCase.Pass(0.4f);
            string where = $"{step}, {width} x {height}";
            // Battle hints are plates on the battle's own interface and not the overlay's tip, so
            // they have a check of their own.
            if (StoryStage.Battle != null)
            {
                LookAtBattle(where, overlay);
                continue;
            }

            Area hole = overlay.Hole,
                finger = PartOf(overlay, "Finger"),
                tip = PartOf(overlay, "Tip");
            Check(finger.DistanceTo(hole) < 12f, $"the hand is {finger.DistanceTo(hole):0} away");
            // PartOf gives an empty area for a hidden part, so a width of 0 means a step without
            // words.
            if (tip.Width > 0f)
            {
                Check(tip.DistanceTo(hole) < Farthest, $"the tip is {tip.DistanceTo(hole):0} away");
                // The insets allow a slight touch: 1 unit at the edge of the hole and 4 at the
                // hand.
                Check(!Overlap(tip, hole.Inset(1f)), "the tip covers what it speaks of");
                Check(!Overlap(tip, finger.Inset(4f)), "the tip lies over the hand");
                Check(
                    VMessageBox.instance is not { IsOpen: true } box || !Overlap(tip, BoxOf(box.Object.Below("Caption")!)!.Value),
                    "the tip covers the question"
                );
            }

            // Notes the fault and goes on, so that the remaining checks and sizes are still made.
            void Check(bool isRight, string fault)
            {
                if (!isRight)
                {
                    faults.Add($"{where}: {fault}");
                }
            }
        }

        // The story goes on after this, so it gets back the size it was played in.
        Display.Resize((int)before.width, (int)before.height);
    }

    /// <summary>Nothing when it does not show.</summary>
    private static Area PartOf(TutorialDarkNode overlay, string part) =>
        overlay.Object.Child(part) is { ActiveInScene: true } shown ? shown.Get<Sprite>()!.Rect : default;

    private static void LookAtBattle(string step, TutorialDarkNode overlay)
    {
        HintPlate[] shown = [.. MainUIEvent.Instance!.Object.GetAllBelow<HintPlate>().Where(one => one.Object.ActiveInScene)];
        // Exactly one plate must show, and the overlay's tip must be hidden, or the same words
        // would stand there twice.
        if (shown is not [var hint] || overlay.Object.Child("Tip")!.ActiveInScene)
        {
            faults.Add($"{step}: {shown.Length} hints");
            return;
        }

        Area box = BoxOf(hint.Object)!.Value;
        // Counts the drawn points of the gun inside the plate, so an empty corner of the gun's
        // outline does no harm.
        int gun = HeldGun.Drawn().Count(point => box.Contains(point.X, point.Y));
        // One unit above the position of the protected person, to aim at the head.
        Vector3 head = Camera.Main!.ToViewport(Gameplay.instance.victims!.Object.Position + Vector3.UnitY);
        if (gun > 0)
        {
            faults.Add($"{step}: the hint at {box.X:0}, {box.Y:0} covers {gun} points of the gun");
        }

        // Behind the camera the projected point means nothing, hence the test of Z. The viewport
        // runs from 0 to 1 and the plates are measured from the middle: 0.75 on a width of 1280
        // becomes 320.
        if (head.Z > 0f && box.Contains((head.X - 0.5f) * Display.Size.X, (head.Y - 0.5f) * Display.Size.Y))
        {
            faults.Add($"{step}: the hint covers who is to be protected");
        }
    }
}
