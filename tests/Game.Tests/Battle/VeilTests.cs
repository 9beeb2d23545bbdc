/*
 * Leaves or resumes a battle in several ways and notes for each frame how much of the picture is
 * covered. The test runs the steps of one entry of ways, with 500 frames after each, and collects
 * what Veil returns. Then it searches the whole series for a frame that is clearly lighter than
 * the darkest ones on both sides of it.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Campaign.Result;
using SableFen.Game.Core;
using SableFen.Game.Settings;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Battle;

/// <summary>On every way out of a battle the picture gets darker or lighter. It never flashes up between two screens.</summary>
[Takes(30)]
public sealed class VeilTests : CampaignBattle
{
    private const int Mission = 1105;

    /// <summary>Frames at each side in which a flash counts, and how much brighter it is.</summary>
    private const int Side = 40;
    private const float Flash = 0.12f;

    private static GuiManager Gui => GuiManager.instance;

    /// <summary>
    /// The steps must stay in this order, since each acts on the screen that the one before brought
    /// up.
    /// </summary>
    private static readonly Dictionary<string, Action[]> ways = new()
    {
        ["defeat"] = [Die, () => Gui.Get<ReviveUI>().CancleClick(), Leave],
        ["victory"] = [() => Gameplay.instance.Win(""), Leave],
        ["menu"] = [Pause, () => Gui.Get<OptionController>().OnExitClick(), () => VMessageBox.instance.OnBtnYes()],
        ["resumed"] = [Pause, () => Gui.Get<OptionController>().OnResumeClick()],
    };

    public static TheoryData<string> Ways => [.. ways.Keys];

    [Theory]
    [MemberData(nameof(Ways))]
    public void The_picture_never_flashes_up_between_two_screens(string way)
    {
        Run run = Run.Current;
        Enter(Mission, plays: false);
        run.StepFor(8f);
        List<float> veil = [];
        foreach (Action step in ways[way])
        {
            step();
            for (int frame = 0; frame < 500; frame++)
            {
                run.Step();
                veil.Add(Veil());
            }
        }

        // A series of zeros has no dips and would pass the loop below.
        Assert.True(veil.Max() > 0.5f, "Nothing was ever covered.");
        // Starts and ends Side frames from the edges so that both windows are full. With 1.0 as
        // the darkest before and 0.9 after, the limit is 0.9 - 0.12 = 0.78, so a frame of 0.7
        // fails. A steady fade passes, because the frame itself belongs to the second window.
        for (int i = Side; i < veil.Count - Side; i++)
        {
            float before = veil[(i - Side)..i].Max(),
                after = veil[i..(i + Side)].Max();
            Assert.True(
                veil[i] > MathF.Min(before, after) - Flash,
                $"Frame {i}: {string.Join(' ', veil[(i - Side)..(i + Side)].Select(one => $"{one:0.00}"))}"
            );
        }
    }

    private static void Die()
    {
        System.player!.PlayerDead();
        Gui.Show(Gui.reviveUIController);
    }

    private static void Pause() => System.PauseRunningBattle();

    private static void Leave() => Gui.uiResultControl.GetControlResult()!.Close();

    /// <summary>How much of the light is lost in all that covers the whole window.</summary>
    private static float Veil()
    {
        float light = 1f;
        foreach (Widget part in Find.All<Widget>())
        {
            // Only what covers at least 98 per cent of the window both ways counts. A picture is
            // taken as opaque, a fill by the alpha of its colour.
            if (
                part is Fill or Picture
                && part.IsActiveAndEnabled
                && part.Width >= Display.Size.X * 0.98f
                && part.Height >= Display.Size.Y * 0.98f
            )
            {
                float alpha = part is Fill ? part.Color.A : 1f;
                // Starts at the part's own object, so its Alpha counts as well as that of each
                // widget above it. A fill of 0.8 under a parent of 0.5 covers 0.4.
                for (SceneObject? thing = part.Object; thing != null; thing = thing.Parent)
                {
                    alpha *= Math.Clamp(thing.Get<Widget>()?.Alpha ?? 1f, 0f, 1f);
                }

                // Layers multiply: two that cover half each leave a quarter of the light, so the
                // veil is 0.75.
                light *= 1f - alpha;
            }
        }

        return 1f - light;
    }
}
