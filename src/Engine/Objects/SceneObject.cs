namespace SableFen.Engine;

/// <summary>A thing in the scene: a name, a transform, children, and components that make it do something.</summary>
public sealed partial class SceneObject
{
    private bool active = true;
    private int layer;

    /// <summary>Roots that a template is still building wait for its end before anything in them wakes.</summary>
    internal bool Held;

    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        Run.Current.Objects.Add(this);
        if (parent != null)
        {
            SetParent(parent, keepPose: false);
        }
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>0 to 31: what draws it, what its colliders meet.</summary>
    public int Layer
    {
        get => layer;
        set
        {
            if (layer != value)
            {
                layer = value;
                if (watching != null)
                {
                    NotifyColliders();
                }
            }
        }
    }

    /// <summary>Stays when another scene is loaded. Asked of roots only.</summary>
    public bool SurvivesScenes { get; set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Will be gone at the end of this frame.</summary>
    public bool IsPendingDestroy { get; private set; }

    /// <summary>Its own switch. Whether it is seen and steps also depends on its parents.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active != value && !IsDestroyed)
            {
                active = value;
                if (Parent == null ? !Held : Parent.ActiveInScene)
                {
                    RefreshActivity();
                }
            }
        }
    }

    public bool ActiveInScene { get; private set; }

    /// <summary>Sets the own switch of this object and of everything below it.</summary>
    public void SetActiveWithChildren(bool value)
    {
        foreach (SceneObject child in children.ToArray())
        {
            child.SetActiveWithChildren(value);
        }

        Active = value;
    }

    public void SetLayerWithChildren(int layer)
    {
        Layer = layer;
        foreach (SceneObject child in children)
        {
            child.SetLayerWithChildren(layer);
        }
    }

    /// <summary>Gone at the end of this frame; it leaves its parent's list of children at once.</summary>
    public void Destroy()
    {
        if (!IsPendingDestroy && !IsDestroyed)
        {
            IsPendingDestroy = true;
            Parent?.children.Remove(this);
            Run.Current.Objects.QueueDestroy(this);
        }
    }

    public void DestroyAfter(float seconds) => Run.Current.Objects.QueueDestroy(this, Clock.Time + seconds);

    public void DestroyNow()
    {
        if (IsDestroyed)
        {
            return;
        }

        Parent?.children.Remove(this);
        if (Parent == null)
        {
            Run.Current.Objects.RemoveRoot(this);
        }

        End();
    }

    /// <summary>Calls a method by name on every component here. False when none has it.</summary>
    public bool Send(string method) => Send(method, null, false);

    public bool Send(string method, object? argument) => Send(method, argument, true);

    public override string ToString() => Name;

    internal void RefreshActivity()
    {
        bool now = active && !Held && !IsDestroyed && (Parent == null || Parent.ActiveInScene);
        if (now == ActiveInScene)
        {
            return;
        }

        ActiveInScene = now;
        for (int i = 0; i < components.Count && ActiveInScene == now; i++)
        {
            components[i].Refresh();
        }

        for (int i = 0; i < children.Count && ActiveInScene == now; i++)
        {
            children[i].RefreshActivity();
        }

        if (!now)
        {
            foreach (Component component in components)
            {
                Run.Current.Routines.StopAll(component);
            }
        }
    }

    private bool Send(string method, object? argument, bool hasArgument)
    {
        bool heard = false;
        foreach (Component component in components.ToArray())
        {
            heard |= !component.IsDestroyed && Messages.Call(component, method, argument, hasArgument);
        }

        return heard;
    }

    private void End()
    {
        for (int i = children.Count - 1; i >= 0; i--)
        {
            children[i].End();
        }

        children.Clear();
        for (int i = components.Count - 1; i >= 0; i--)
        {
            components[i].End();
        }

        IsDestroyed = true;
        ActiveInScene = false;
    }
}
