namespace SableFen.Engine;

/// <summary>All objects of a run: the roots, who steps, who starts, who goes.</summary>
internal sealed class ObjectRegistry
{
    private readonly List<SceneObject> roots = [];
    private readonly List<Component> starting = [];
    private readonly List<SceneObject> doomed = [];
    private readonly List<(SceneObject Thing, float Due)> doomedLater = [];
    private readonly StepList frame = new(ComponentCall.Step);
    private readonly StepList fixedSteps = new(ComponentCall.FixedStep);
    private readonly StepList late = new(ComponentCall.LateStep);
    private List<SceneObject>? building;

    public IReadOnlyList<SceneObject> Roots => roots;

    public void Add(SceneObject thing)
    {
        roots.Add(thing);
        if (building != null)
        {
            thing.Held = true;
            building.Add(thing);
        }
        else
        {
            thing.RefreshActivity();
        }
    }

    public void AddRoot(SceneObject thing) => roots.Add(thing);

    public void RemoveRoot(SceneObject thing) => roots.Remove(thing);

    /// <summary>Builds a tree as one piece: nothing in it wakes before all of it stands.</summary>
    public T Build<T>(Func<T> build)
    {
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
            building = null;
            foreach (SceneObject thing in held)
            {
                if (thing.Held)
                {
                    thing.Held = false;
                    thing.RefreshActivity();
                }
            }
        }
    }

    public void Enlist(Component component)
    {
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

    public void Discharge(Component component)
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
        for (int i = 0; i < starting.Count; i++)
        {
            Component component = starting[i];
            if (component.IsWorking && (component.State & ComponentState.Started) == 0)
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

    public void Doom(SceneObject thing) => doomed.Add(thing);

    public void Doom(SceneObject thing, float due) => doomedLater.Add((thing, due));

    public void RemoveDoomed()
    {
        for (int i = doomedLater.Count - 1; i >= 0; i--)
        {
            if (Clock.Time >= doomedLater[i].Due)
            {
                doomedLater[i].Thing.Destroy();
                doomedLater.RemoveAt(i);
            }
        }

        for (int i = 0; i < doomed.Count; i++)
        {
            doomed[i].DestroyNow();
        }

        doomed.Clear();
    }

    /// <summary>Makes room for the next scene: only what survives scenes stays.</summary>
    public void ClearScene()
    {
        foreach (SceneObject root in roots.ToArray())
        {
            if (!root.SurvivesScenes)
            {
                root.DestroyNow();
            }
        }
    }

    public void DestroyAll()
    {
        while (roots.Count > 0)
        {
            roots[^1].DestroyNow();
        }
    }
}
