/*
 * Keeps two lists, routines and delayed calls, and moves both on from StepDue; StepEndOfFrame
 * resumes only the routines that wait for the end of the frame. Start runs a routine up to its
 * first yield at once, and Resume notes after each yield what it waits for and when that is due.
 * Stopping and cancelling only set a flag, and flagged entries leave the lists at the end of a
 * pass in StepDue, so handlers may stop anything while a list is being walked.
 */
namespace SableFen.Engine;

/// <summary>Resumes the routines that are due, in the order they were started.</summary>
internal sealed class RoutineRunner
{
    private readonly List<Routine> routines = [];
    private readonly List<DelayedCall> calls = [];

    public Routine Start(Component owner, IEnumerator<Wait> body, string call)
    {
        var routine = new Routine(owner, body, call) { StartedIn = Clock.Frame };
        if (!owner.Object.ActiveInScene)
        {
            Log.Warning($"{owner} is hidden and cannot start {call}.");
            routine.IsOver = true;
            return routine;
        }

        Resume(routine);
        // A routine that ended before its first yield never enters the list.
        if (!routine.IsOver)
        {
            routines.Add(routine);
            owner.HasRoutines = true;
        }

        return routine;
    }

    public void StopAll(Component owner, string? name = null)
    {
        if (!owner.HasRoutines)
        {
            return;
        }

        foreach (Routine routine in routines)
        {
            if (routine.Owner == owner && (name == null || routine.IsNamed(name)))
            {
                routine.IsOver = true;
            }
        }
    }

    /// <summary>
    /// A negative delay counts as 0, and even then the call waits for the next pass of StepCalls.
    /// </summary>
    public void CallLater(Component owner, string method, float seconds, float every) =>
        calls.Add(new DelayedCall(owner, method, Clock.Time + Math.Max(0f, seconds), every));

    public void CancelCalls(Component owner, string? method)
    {
        foreach (DelayedCall call in calls)
        {
            call.Cancelled |= call.Owner == owner && (method == null || call.Method == method);
        }
    }

    public bool IsCallWaiting(Component owner, string method) =>
        calls.Exists(call => call.Owner == owner && call.Method == method && !call.Cancelled);

    public void StepDue()
    {
        StepCalls();
        // Taken before the loop: routines started by those resumed here go to the end of the list
        // and are first looked at in the next pass.
        int count = routines.Count;
        for (int i = 0; i < count; i++)
        {
            Routine routine = routines[i];
            if (!routine.IsOver && routine.Wait.Kind != WaitKind.EndOfFrame && IsDue(routine))
            {
                Resume(routine);
            }
        }

        routines.RemoveAll(static routine => routine.IsOver);
    }

    public void StepEndOfFrame()
    {
        int count = routines.Count;
        for (int i = 0; i < count; i++)
        {
            Routine routine = routines[i];
            if (!routine.IsOver && routine.Wait.Kind == WaitKind.EndOfFrame)
            {
                Resume(routine);
            }
        }
    }

    /// <summary>
    /// StartedIn is the frame of the last resume, so a routine resumed in frame 10 by a frame or
    /// time wait goes on in frame 11 at the earliest. Waits for a routine or a condition have no
    /// such limit. Waiting for a null routine is due at once.
    /// </summary>
    private static bool IsDue(Routine routine) =>
        routine.Wait.Kind switch
        {
            WaitKind.Frame => routine.StartedIn != Clock.Frame,
            WaitKind.Seconds => Clock.Time >= routine.Due && routine.StartedIn != Clock.Frame,
            WaitKind.RealSeconds => Clock.RealTime >= routine.Due && routine.StartedIn != Clock.Frame,
            WaitKind.Routine => routine.Wait.What is not Routine other || other.IsOver,
            WaitKind.Until => ((Func<bool>)routine.Wait.What!)(),
            _ => false,
        };

    private void StepCalls()
    {
        int count = calls.Count;
        for (int i = 0; i < count; i++)
        {
            DelayedCall call = calls[i];
            if (call.Cancelled || Clock.Time < call.Due)
            {
                continue;
            }

            // Counted from the planned time and not from now, so lateness does not add up: due at
            // 1.0 and every 0.5, a call made at 1.03 is next due at 1.5. Both fields change before
            // the call, so the method no longer sees a single call as waiting, and can still
            // cancel a repeating one.
            call.Due += call.Every;
            call.Cancelled = call.Every <= 0f;
            Messages.Call(call.Owner, call.Method, null, false);
        }

        calls.RemoveAll(static call => call.Cancelled);
    }

    private static void Resume(Routine routine)
    {
        bool goesOn;
        try
        {
            goesOn = routine.Body.MoveNext();
        }
        catch (Exception error)
        {
            Log.Error($"{routine.Owner}, routine {routine.Call}: {error}");
            // An exception ends this routine alone; the rest of the pass goes on.
            goesOn = false;
        }

        if (routine.IsOver)
        {
            return; // It stopped itself.
        }

        if (!goesOn)
        {
            routine.IsOver = true;
            return;
        }

        routine.Wait = routine.Body.Current;
        routine.StartedIn = Clock.Frame;
        // Real waits are measured on the real clock and go on through a pause. Seconds(2) yielded
        // at game time 10 is due at 12; the kinds without a length ignore Due.
        routine.Due =
            routine.Wait.Kind == WaitKind.RealSeconds ? Clock.RealTime + routine.Wait.Length : Clock.Time + routine.Wait.Length;
    }

    private sealed class DelayedCall(Component owner, string method, float due, float every)
    {
        public readonly Component Owner = owner;
        public readonly string Method = method;
        public readonly float Every = every;
        public float Due = due;
        public bool Cancelled;
    }
}
