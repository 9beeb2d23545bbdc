namespace SableFen.Engine;

/// <summary>Which clips make room for a new one.</summary>
public enum StopMode
{
    SameLayer,
    All,
}

public enum QueueMode
{
    /// <summary>When all others have ended. Loops never end.</summary>
    AfterOthers,

    /// <summary>At once, on a copy: a clip can cross-fade into its own beginning.</summary>
    Now,
}

/// <summary>
/// Plays named clips on the figure beside it, on layers, with fades and queues. Clips move on in the animation phase;
/// their events call methods by name on this object's components.
/// </summary>
public sealed partial class ClipPlayer : Component, IAnimated, IPoseSource
{
    private readonly List<ClipState> states = [];
    private Armature? armature;

    /// <summary>For clips that say nothing themselves.</summary>
    public WrapMode Wrap { get; set; }

    /// <summary>All clips in the order of their layers, copies that play from a queue included.</summary>
    public IReadOnlyList<ClipState> States => states;

    public bool IsPlaying
    {
        get
        {
            foreach (ClipState state in states)
            {
                if (state.IsPlaying)
                {
                    return true;
                }
            }

            return false;
        }
    }

    bool IAnimated.IsRealTime => armature?.IsRealTime == true;

    /// <summary>The state of a clip by name, or null.</summary>
    public ClipState? this[string name]
    {
        get
        {
            foreach (ClipState state in states)
            {
                if (state.Name == name && !state.IsCopy)
                {
                    return state;
                }
            }

            return null;
        }
    }

    /// <summary>Adds a clip under its own or another name. A clip that already has the name gives way.</summary>
    public ClipState Add(Clip clip, string? name = null)
    {
        name ??= clip.Name;
        RemoveClip(name);
        EnsureArmature().Accept(this, clip.Skeleton);
        var state = new ClipState(name, clip, this);
        states.Add(state);
        LayersChanged();
        return state;
    }

    /// <summary>Forgets a clip and the copies of it that still play. Unknown names do nothing.</summary>
    public void RemoveClip(string name)
    {
        queue.RemoveAll(waiting => waiting.State.Name == name);
        states.RemoveAll(state => state.Name == name);
    }

    public void RemoveAllClips()
    {
        queue.Clear();
        states.Clear();
    }

    /// <summary>Length of a clip in seconds; 0 when there is none of this name.</summary>
    public float LengthOf(string name) => this[name]?.Length ?? 0;

    /// <summary>Also true while a queued copy of the clip plays.</summary>
    public bool IsPlayingClip(string name)
    {
        foreach (ClipState state in states)
        {
            if (state.IsPlaying && state.Name == name)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Puts the figure into the present pose of its clips at once.</summary>
    public void SampleNow() => armature?.UpdatePose();

    protected internal override void Enabled()
    {
        EnsureArmature();
        AnimationClock.Current.Add(this);
    }

    protected internal override void Disabled() => AnimationClock.Current.Remove(this);

    private Armature EnsureArmature() => armature ??= Object.GetOrAdd<Armature>();

    /// <summary>Lower layers first; within a layer, the order of adding stays.</summary>
    internal void LayersChanged()
    {
        for (int i = 1; i < states.Count; i++)
        {
            ClipState moved = states[i];
            int index = i;
            while (index > 0 && states[index - 1].Layer > moved.Layer)
            {
                states[index] = states[index - 1];
                index--;
            }

            states[index] = moved;
        }
    }
}
