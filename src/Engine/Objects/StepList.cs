namespace SableFen.Engine;

/// <summary>Components that share one step, in the order they began to work. Leaving during a step only leaves a gap.</summary>
internal sealed class StepList(ComponentCall call)
{
    private readonly List<Component?> members = [];
    private int gaps;

    public void Add(Component component) => members.Add(component);

    public void Remove(Component component)
    {
        int index = members.LastIndexOf(component);
        if (index >= 0)
        {
            members[index] = null;
            gaps++;
        }
    }

    public void StepAll()
    {
        int count = members.Count;
        for (int i = 0; i < count; i++)
        {
            Component? member = members[i];
            if (member != null && (member.State & ComponentState.Started) != 0)
            {
                member.Guarded(call);
            }
        }

        if (gaps > 16 || gaps == members.Count)
        {
            members.RemoveAll(static member => member == null);
            gaps = 0;
        }
    }
}
