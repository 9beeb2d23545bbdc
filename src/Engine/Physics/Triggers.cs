namespace SableFen.Engine;

/// <summary>Who stands in which trigger, told once on entering, at each step within, and once on leaving.</summary>
internal sealed class Triggers(PhysicsState state)
{
    private static readonly Comparison<Meeting> inOrder = static (a, b) => a.Key.CompareTo(b.Key);

    private List<Meeting> before = [];
    private List<Meeting> now = [];

    private enum Change
    {
        Entered,
        Stays,
        Left,
    }

    public void Step()
    {
        FindMeetings();
        now.Sort(inOrder);

        int old = 0;
        for (int i = 0; i < now.Count; i++)
        {
            Meeting meeting = now[i];
            while (old < before.Count && before[old].Key < meeting.Key)
            {
                Tell(before[old++], Change.Left);
            }

            bool stays = old < before.Count && before[old].Key == meeting.Key;
            old += stays ? 1 : 0;
            if (meeting.IsOn)
            {
                Tell(meeting, stays ? Change.Stays : Change.Entered);
            }
            else if (stays)
            {
                Tell(meeting, Change.Left);
            }

            // What an earlier call switched off in this same step has not met anybody, or has left already.
            now[i] = meeting with { Over = !meeting.IsOn };
        }

        while (old < before.Count)
        {
            Tell(before[old++], Change.Left);
        }

        now.RemoveAll(static meeting => meeting.Over);
        (before, now) = (now, before);
        now.Clear();
    }

    private static void Tell(Meeting meeting, Change change)
    {
        Tell(meeting.Trigger, meeting.Other, change);
        Tell(meeting.Other, meeting.Trigger, change);
    }

    private static void Tell(Collider own, Collider other, Change change)
    {
        if (own.IsDestroyed)
        {
            return;
        }

        SceneObject? carrier = own.Body?.Object;
        Tell(own.Object, other, change);
        if (carrier.Exists() && carrier != own.Object)
        {
            Tell(carrier, other, change);
        }
    }

    private static void Tell(SceneObject thing, Collider other, Change change)
    {
        for (int i = 0; i < thing.Components.Count; i++)
        {
            Component component = thing.Components[i];
            try
            {
                switch (change)
                {
                    case Change.Entered: component.TriggerEntered(other); break;
                    case Change.Stays: component.TriggerStays(other); break;
                    case Change.Left: component.TriggerLeft(other); break;
                }
            }
            catch (Exception error)
            {
                Log.Error($"{component}, trigger {change}: {error}");
            }
        }
    }

    private void FindMeetings()
    {
        int peopled = 0;
        foreach (Collider collider in state.Bounds.All)
        {
            peopled |= 1 << collider.Object.Layer;
        }

        foreach (Collider trigger in state.Bounds.All)
        {
            int layers = state.Layers.With(trigger.Object.Layer) & peopled;
            if (!trigger.IsTrigger || layers == 0)
            {
                continue;
            }

            foreach (Collider other in state.Bounds.Within(trigger.Form.Centre, trigger.Form.Reach))
            {
                if ((layers & (1 << other.Object.Layer)) != 0 && AreMeeting(trigger, other))
                {
                    now.Add(new Meeting(trigger, other));
                }
            }
        }
    }

    private bool AreMeeting(Collider trigger, Collider other)
    {
        // Two triggers find each other twice: the older one tells.
        if (trigger == other || trigger.Object == other.Object || (other.IsTrigger && other.Number < trigger.Number))
        {
            return false;
        }

        Body? carrier = trigger.Body;
        Body? otherCarrier = other.Body;
        return carrier != otherCarrier
            && trigger.Form.Touches(other.Form)
            && !state.Layers.AreIgnored(trigger, other);
    }

    private readonly record struct Meeting(Collider Trigger, Collider Other)
    {
        public long Key { get; } = ((long)Trigger.Number << 32) | (uint)Other.Number;

        public bool Over { get; init; }

        public bool IsOn => Trigger.IsWorking && Other.IsWorking;
    }
}
