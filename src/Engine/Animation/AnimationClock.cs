namespace SableFen.Engine;

/// <summary>Something that moves on in the animation phase, and may call methods by name while it does.</summary>
internal interface IAnimated
{
    bool IsRealTime => false;

    void Advance(float seconds);
}

/// <summary>The animation phase of a run: first every clip moves on and sends its events, then every figure takes its pose.</summary>
internal sealed class AnimationClock
{
    private static readonly RunSlot<AnimationClock> clock = new(() => new AnimationClock());

    private readonly SparseList<IAnimated> animated = new();
    private readonly SparseList<Armature> armatures = new();

    private AnimationClock() => Run.Current.Join(FramePhase.Animation, Step);

    public static AnimationClock Current => clock.Value;

    public void Add(IAnimated member) => animated.Add(member);

    public void Remove(IAnimated member) => animated.Remove(member);

    public void Add(Armature armature) => armatures.Add(armature);

    public void Remove(Armature armature) => armatures.Remove(armature);

    private void Step()
    {
        for (int i = 0, count = animated.Count; i < count; i++)
        {
            animated[i]?.Advance(animated[i]!.IsRealTime ? Clock.RealDelta : Clock.Delta);
        }

        for (int i = 0, count = armatures.Count; i < count; i++)
        {
            armatures[i]?.UpdatePose();
        }

        animated.CloseGaps();
        armatures.CloseGaps();
    }

    /// <summary>Members may leave while the list is walked.</summary>
    private sealed class SparseList<T>
        where T : class
    {
        private readonly List<T?> members = [];
        private int gaps;

        public int Count => members.Count;

        public T? this[int i] => members[i];

        public void Add(T member) => members.Add(member);

        public void Remove(T member)
        {
            int index = members.LastIndexOf(member);
            if (index >= 0)
            {
                members[index] = null;
                gaps++;
            }
        }

        public void CloseGaps()
        {
            if (gaps > 16 || (gaps > 0 && gaps == members.Count))
            {
                members.RemoveAll(static member => member == null);
                gaps = 0;
            }
        }
    }
}
