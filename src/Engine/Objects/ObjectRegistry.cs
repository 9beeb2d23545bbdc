/*
 * Holds the objects and working components of a run and decides when they wake, start, step and
 * die. Components enter through Register when they become enabled and leave through Unregister.
 * StartPending gives new ones their Started call, and the three step methods run the lists they
 * were put in. Destruction is queued and carried out by FlushDestroyQueue, so that objects need
 * not vanish in the middle of a step.
 */
namespace SableFen.Engine;

/// <summary>All objects of a run: the roots, the update lists, and the start and destroy queues.</summary>
internal sealed class ObjectRegistry
{
    private readonly List<SceneObject> roots = [];
    private readonly List<Component> starting = [];
    private readonly List<SceneObject> destroyQueue = [];
    private readonly List<(SceneObject Thing, float Due)> delayedDestroys = [];
    private readonly StepList frame = new(ComponentCall.Step);
    private readonly StepList fixedSteps = new(ComponentCall.FixedStep);
    private readonly StepList late = new(ComponentCall.LateStep);
    /// <summary>
    /// Not null only while Build runs; it gathers the roots that are to wake at its end.
    /// </summary>
    private List<SceneObject>? building;

    public IReadOnlyList<SceneObject> Roots => roots;

    public void Add(SceneObject obj)
    {
        roots.Add(obj);
        if (building != null)
        {
            obj.Held = true;
            building.Add(obj);
        }
        else
        {
            obj.RefreshActivity();
        }
    }

    public void AddRoot(SceneObject obj) => roots.Add(obj);

    public void RemoveRoot(SceneObject obj) => roots.Remove(obj);

    /// <summary>Builds a tree as one piece: nothing in it wakes before all of it stands.</summary>
    public T Build<T>(Func<T> build)
    {
        // An inner Build joins the outer one, so its objects wake only when the outermost is done.
        if (building != null)
        {
            return build();
        }

        var held = building = [];
        try
        {
            return build();
        }
        finally
        {
            // Cleared before the waking starts, so that objects created by waking components wake
            // at once and don't grow the list being looped over. All this happens even if build
            // throws.
            building = null;
            foreach (SceneObject obj in held)
            {
                if (obj.Held)
                {
                    obj.Held = false;
                    obj.RefreshActivity();
                }
            }
        }
    }

    public void Register(Component component)
    {
        // A component switched off and on again before its start is queued twice; the Started flag
        // checked in StartPending keeps the call single.
        if ((component.State & ComponentState.Started) == 0)
        {
            starting.Add(component);
        }

        StepKinds steps = StepKindsOf.Type(component.GetType());
        if ((steps & StepKinds.Frame) != 0)
        {
            frame.Add(component);
        }

        if ((steps & StepKinds.Fixed) != 0)
        {
            fixedSteps.Add(component);
        }

        if ((steps & StepKinds.Late) != 0)
        {
            late.Add(component);
        }
    }

    /// <summary>
    /// Leaves the start queue alone, since StartPending skips whatever is no longer enabled.
    /// </summary>
    public void Unregister(Component component)
    {
        StepKinds steps = StepKindsOf.Type(component.GetType());
        if ((steps & StepKinds.Frame) != 0)
        {
            frame.Remove(component);
        }

        if ((steps & StepKinds.Fixed) != 0)
        {
            fixedSteps.Remove(component);
        }

        if ((steps & StepKinds.Late) != 0)
        {
            late.Remove(component);
        }
    }

    public void StartPending()
    {
        // Counts by index because a Started call may enable further components, which then start
        // in this same pass.
        for (int i = 0; i < starting.Count; i++)
        {
            Component component = starting[i];
            if (component.IsActiveAndEnabled && (component.State & ComponentState.Started) == 0)
            {
                component.State |= ComponentState.Started;
                component.Guarded(ComponentCall.Started);
            }
        }

        starting.Clear();
    }

    public void StepFrame() => frame.StepAll();

    public void StepFixed() => fixedSteps.StepAll();

    public void StepLate() => late.StepAll();

    public void QueueDestroy(SceneObject obj) => destroyQueue.Add(obj);

    public void QueueDestroy(SceneObject obj, float due) => delayedDestroys.Add((obj, due));

    public void FlushDestroyQueue()
    {
        // Runs backwards so that RemoveAt does not shift entries still to be seen. It comes before
        // the queue below, so anything that Destroy puts there goes in the same flush.
        for (int i = delayedDestroys.Count - 1; i >= 0; i--)
        {
            if (Clock.Time >= delayedDestroys[i].Due)
            {
                delayedDestroys[i].Thing.Destroy();
                delayedDestroys.RemoveAt(i);
            }
        }

        for (int i = 0; i < destroyQueue.Count; i++)
        {
            destroyQueue[i].DestroyNow();
        }

        destroyQueue.Clear();
    }

    /// <summary>Makes room for the next scene: only what survives scenes stays.</summary>
    public void ClearScene()
    {
        // Loops over a copy, as destroying may change the list of roots.
        foreach (SceneObject root in roots.ToArray())
        {
            if (!root.SurvivesScenes)
            {
                root.DestroyNow();
            }
        }

        ObjectPool.DropDestroyed();
        Physics.State.Bounds.ForgetFound();
    }

    public void DestroyAll()
    {
        // Takes roots until none is left, including those created by the destroying itself. It
        // ends only because DestroyNow is expected to take the object off the list.
        while (roots.Count > 0)
        {
            roots[^1].DestroyNow();
        }

        destroyQueue.Clear();
        delayedDestroys.Clear();
    }
}
