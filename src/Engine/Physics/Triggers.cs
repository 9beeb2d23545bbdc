/*
 * Each Step collects the pairs that overlap now, sorts them by key and walks them beside the pairs
 * kept from the last step, telling both sides of each pair what changed. The two lists trade
 * places at the end: before keeps the sorted pairs that are still on, and now has to be empty when
 * FindOverlaps fills it again. Handlers run in the middle of the walk and may switch off or
 * destroy colliders, so IsOn and IsDestroyed are asked just before the calls and not once for the
 * whole step.
 */
namespace SableFen.Engine;

/// <summary>Tracks trigger overlaps and dispatches enter once, stay at each step, and exit once.</summary>
internal sealed class Triggers(PhysicsState state)
{
    private static readonly Comparison<Overlap> inOrder = static (a, b) => a.Key.CompareTo(b.Key);

    private List<Overlap> before = [];
    private List<Overlap> now = [];

    private enum Change
    {
        Entered,
        Stays,
        Left,
    }

    public void Step()
    {
        FindOverlaps();
        now.Sort(inOrder);

        int old = 0;
        for (int i = 0; i < now.Count; i++)
        {
            Overlap overlap = now[i];
            // Both lists are in key order, so one pass is enough. With 1, 3 before and 3, 5 now: 1
            // is passed over on the way to 3 and has left, 3 stays, and 5 has entered.
            while (old < before.Count && before[old].Key < overlap.Key)
            {
                Dispatch(before[old++], Change.Left);
            }

            bool stays = old < before.Count && before[old].Key == overlap.Key;
            old += stays ? 1 : 0;
            if (overlap.IsOn)
            {
                Dispatch(overlap, stays ? Change.Stays : Change.Entered);
            }
            else if (stays)
            {
                Dispatch(overlap, Change.Left);
            }

            // What an earlier call switched off in this same step has not met anybody, or has left already.
            now[i] = overlap with { Over = !overlap.IsOn };
        }

        while (old < before.Count)
        {
            Dispatch(before[old++], Change.Left);
        }

        // A pair that is over is not carried on, so it enters anew if it is switched on again.
        // RemoveAll keeps the order, which the next step's walk relies on.
        now.RemoveAll(static overlap => overlap.Over);
        (before, now) = (now, before);
        now.Clear();
    }

    private static void Dispatch(Overlap overlap, Change change)
    {
        Dispatch(overlap.Trigger, overlap.Other, change);
        Dispatch(overlap.Other, overlap.Trigger, change);
    }

    private static void Dispatch(Collider own, Collider other, Change change)
    {
        // A pair from the last step may hold a collider destroyed since; the other side is still
        // told.
        if (own.IsDestroyed)
        {
            return;
        }

        SceneObject? carrier = own.Body?.Object;
        Dispatch(own.Object, other, change);
        if (carrier.Exists() && carrier != own.Object)
        {
            Dispatch(carrier, other, change);
        }
    }

    private static void Dispatch(SceneObject obj, Collider other, Change change)
    {
        for (int i = 0; i < obj.Components.Count; i++)
        {
            Component component = obj.Components[i];
            try
            {
                switch (change)
                {
                    case Change.Entered:
                        component.TriggerEntered(other);
                        break;
                    case Change.Stays:
                        component.TriggerStays(other);
                        break;
                    case Change.Left:
                        component.TriggerLeft(other);
                        break;
                }
            }
            catch (Exception error)
            {
                Log.Error($"{component}, trigger {change}: {error}");
            }
        }
    }

    private void FindOverlaps()
    {
        int occupiedLayers = 0;
        foreach (Collider collider in state.Bounds.All)
        {
            occupiedLayers |= 1 << collider.Object.Layer;
        }

        foreach (Collider trigger in state.Bounds.All)
        {
            // One bit for each layer: a trigger whose partner layers are all unoccupied skips the
            // search in the bounds.
            int layers = state.Layers.With(trigger.Object.Layer) & occupiedLayers;
            if (!trigger.IsTrigger || layers == 0)
            {
                continue;
            }

            foreach (Collider other in state.Bounds.Within(trigger.Shape.Centre, trigger.Shape.BoundsExtents))
            {
                if ((layers & (1 << other.Object.Layer)) != 0 && AreOverlapping(trigger, other))
                {
                    now.Add(new Overlap(trigger, other));
                }
            }
        }
    }

    private bool AreOverlapping(Collider trigger, Collider other)
    {
        // Two triggers find each other twice: the older one reports.
        if (trigger == other || trigger.Object == other.Object || (other.IsTrigger && other.Number < trigger.Number))
        {
            return false;
        }

        Body? carrier = trigger.Body;
        Body? otherCarrier = other.Body;
        // Two colliders without a body count as having the same one (null), so they never overlap
        // here; at least one side needs a body. The exact shape test comes after the cheap
        // comparisons.
        return carrier != otherCarrier && trigger.Shape.Touches(other.Shape) && !state.Layers.AreIgnored(trigger, other);
    }

    private readonly record struct Overlap(Collider Trigger, Collider Other)
    {
        /// <summary>
        /// The trigger's number fills the upper 32 bits and the other's the lower: 2 and 5 give 2 ×
        /// 4294967296 + 5 = 8589934597. The uint cast stops a negative number from spreading its
        /// sign over the upper half.
        /// </summary>
        public long Key { get; } = ((long)Trigger.Number << 32) | (uint)Other.Number;

        public bool Over { get; init; }

        public bool IsOn => Trigger.IsActiveAndEnabled && Other.IsActiveAndEnabled;
    }
}
