using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Tests.Battle;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Ui;

/// <summary>
/// Keys that answer what has just come up over a battle, at any speed of the machine: what was pressed once it could be seen
/// counts, and what was meant for something else doesn't.
/// </summary>
public sealed class SlowFrameTests : IDisposable
{
    private readonly ShootingRange range = new(1);

    public static TheoryData<float> Frames => [1f / 60f, 0.05f, 0.1f, 0.15f, 0.25f, 0.4f, 1f];

    private static ScriptedPointer Hand => ScriptedPointer.Take();

    private static bool Asks => VMessageBox.instance.isMessageBoxShowing;

    public void Dispose() => range.Dispose();

    [Theory]
    [MemberData(nameof(Frames))]
    public void Enter_answers_whether_to_leave_as_soon_as_the_question_can_be_read(float frame)
    {
        AskToLeave(frame);
        Pass(frame, frame, presses: []); // Now its first picture is on the screen.
        Pass(0.35f + frame, frame, presses: [0.31f]);
        Assert.False(Asks, "The key was lost.");
    }

    [Theory]
    [MemberData(nameof(Frames))]
    public void The_second_half_of_a_double_press_does_not_answer(float frame)
    {
        AskToLeave(frame);
        Pass(1f + frame, frame, presses: [0.25f]);
        Assert.True(Asks, "It has.");
    }

    [Fact]
    public void A_key_does_not_overtake_the_click_before_it()
    {
        Hand.Tap(Key.Escape);
        Pass(5f, 0.5f, presses: []);
        Hand.Move(Touches.CentreOf(Find.Named("BtnExit")!));
        Hand.Press();
        Hand.TapWithinFrame(Key.Enter); // The menu's own answer is to go on.
        Hand.Release();
        Pass(3f, 0.5f, presses: []);
        Assert.True(Asks, "The battle goes on.");
    }

    private static void AskToLeave(float frame)
    {
        Hand.Tap(Key.Escape);
        Assert.True(Run.Current.StepUntil(() => Find.Named("BtnExit") is { ActiveInScene: true }, 30f, frame), "No menu.");
        Hand.Click(Find.Named("BtnExit")!);
        Assert.True(Run.Current.StepUntil(() => Asks, 30f, frame), "No question.");
    }

    /// <param name="presses">Of Enter, in seconds from now. Each frame hears those since the one before.</param>
    private static void Pass(float seconds, float frame, float[] presses)
    {
        double begin = Clock.RealTime;
        int heard = 0;
        while (Clock.RealTime < begin + seconds - 0.001)
        {
            if (heard < presses.Length && begin + presses[heard] <= Clock.RealTime + frame + 0.001)
            {
                Hand.TapWithinFrame(Key.Enter);
                while (heard < presses.Length && begin + presses[heard] <= Clock.RealTime + frame + 0.001)
                {
                    heard++;
                }
            }

            Run.Current.Step(frame);
        }
    }
}
