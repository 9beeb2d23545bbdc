/*
 * Drives routines and delayed calls on a worker component through simulated time and reads their
 * progress from a string. Each stage of the worker's methods appends its own text to `Done`, so
 * the string shows both how far a routine came and in what order. The constructor makes a fresh
 * worker for each test under the run held in a field, and the tests then step that run to move
 * time on.
 */
namespace SableFen.Engine.Tests.Objects;

public sealed class RoutineTests : IDisposable
{
    private readonly Run run = new();
    private readonly Worker worker;

    public RoutineTests() => worker = new SceneObject("worker").Add<Worker>();

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_routine_runs_at_once_to_its_first_wait_then_by_its_clocks()
    {
        Routine routine = worker.StartRoutine(worker.Shift());
        Assert.Equal("a", worker.Done);
        run.Step(0.1f);
        Assert.Equal("ab", worker.Done);
        // Brings the one-second wait to 0.9 seconds, just short of its end, so "c" must still be
        // missing.
        run.StepFor(0.9f, 0.1f);
        Assert.Equal("ab", worker.Done);
        run.StepFor(0.2f, 0.1f);
        Assert.Equal("abc", worker.Done);

        // The last wait counts real seconds, so it must run out although the clock is paused.
        Clock.IsPaused = true;
        run.StepFor(0.5f, 0.1f);
        Assert.Equal("abcd", worker.Done);
        Assert.True(routine.IsOver);
    }

    [Fact]
    public void Routines_end_by_name_with_their_object_and_by_an_error()
    {
        TestLog.ExpectError("meant to fail", times: 1);
        worker.StartRoutine(worker.Shift());
        Routine other = worker.StartRoutine(worker.Fail());
        run.Step();
        Assert.True(other.IsOver);

        worker.StopRoutine(nameof(Worker.Shift));
        // Longer than the one-second wait, so "c" would appear if the stopped routine still ran.
        run.StepFor(3f);
        Assert.Equal("ab", worker.Done);

        Routine last = worker.StartRoutine(worker.Shift());
        // Going inactive ends the routine for good: being active again must not resume it.
        worker.Object.Active = false;
        worker.Object.Active = true;
        Assert.True(last.IsOver);
    }

    [Fact]
    public void Calls_by_name_wait_and_can_be_cancelled()
    {
        worker.CallLater(nameof(Worker.Note), 0.5f);
        worker.CallLater(nameof(Worker.Shout), 0.5f);
        worker.CancelCalls(nameof(Worker.Shout));
        run.StepFor(1f);
        Assert.Equal("n", worker.Done);
        Assert.True(worker.Object.Send(nameof(Worker.Say), "x"));
        Assert.False(worker.Object.Send("Nothing"));
        Assert.Equal("nx", worker.Done);
    }

    private sealed class Worker : Component
    {
        public string Done { get; private set; } = "";

        public IEnumerator<Wait> Shift()
        {
            Done += "a";
            yield return Wait.Frame;
            Done += "b";
            yield return Wait.Seconds(1f);
            Done += "c";
            yield return Wait.RealSeconds(0.2f);
            Done += "d";
        }

        public IEnumerator<Wait> Fail()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("meant to fail");
        }

        public void Note() => Done += "n";

        public void Shout() => Done += "!";

        public void Say(string text) => Done += text;
    }
}
