namespace SableFen.Engine;

/// <summary>Copies of templates that are used again instead of built anew. Each pool has a name; a run keeps them all.</summary>
public sealed class ObjectPool
{
    private static readonly RunSlot<Dictionary<string, ObjectPool>> pools = new(() => []);

    private readonly Dictionary<string, Stack<SceneObject>> idle = [];
    private readonly Dictionary<SceneObject, string> busy = [];
    private readonly SceneObject home;

    private ObjectPool(string name) => home = new SceneObject(name) { SurvivesScenes = true };

    public IReadOnlyCollection<SceneObject> Busy => busy.Keys;

    public static ObjectPool Named(string name)
    {
        if (!pools.Value.TryGetValue(name, out ObjectPool? pool) || pool.home.IsDestroyed)
        {
            pool = pools.Value[name] = new ObjectPool(name);
        }

        return pool;
    }

    /// <summary>One idle copy of each template, in all pools of the run.</summary>
    internal static IEnumerable<SceneObject> Idle =>
        pools.Value.Values.SelectMany(pool => pool.idle.Values).Where(copies => copies.Count > 0).Select(copies => copies.Peek());

    /// <summary>What idle copies live below.</summary>
    internal static IEnumerable<SceneObject> Homes => pools.Value.Values.Select(pool => pool.home);

    /// <summary>An idle copy if there is one, else a new one. It is active when this returns. Null when no such template exists.</summary>
    public SceneObject? Spawn(string path, SceneObject? parent = null)
    {
        SceneObject? copy = null;
        while (copy == null && idle.TryGetValue(path, out Stack<SceneObject>? waiting) && waiting.Count > 0)
        {
            copy = waiting.Pop().OrNone();
        }

        if (copy == null)
        {
            copy = Templates.Create(path, parent ?? home);
            if (copy == null)
            {
                return null;
            }
        }
        else
        {
            copy.SetParent(parent ?? home, keepPose: false);
        }

        busy[copy] = path;
        copy.Active = true;
        return copy;
    }

    /// <summary>Builds copies ahead of the time they are needed, until so many are idle.</summary>
    public void Prepare(string path, int count)
    {
        for (int i = idle.GetValueOrDefault(path)?.Count ?? 0; i < count; i++)
        {
            SceneObject? copy = Templates.Create(path, home);
            if (copy != null)
            {
                busy[copy] = path;
                Despawn(copy);
            }
        }
    }

    public bool Owns(SceneObject copy) => busy.ContainsKey(copy);

    /// <summary>Takes a copy back. False when it is not out, or not from here: then nothing happens.</summary>
    public bool Despawn(SceneObject copy)
    {
        if (!busy.Remove(copy, out string? path))
        {
            return false;
        }

        if (copy.Exists())
        {
            copy.Active = false;
            copy.SetParent(home, keepPose: false);
            if (!idle.TryGetValue(path, out Stack<SceneObject>? waiting))
            {
                idle[path] = waiting = new Stack<SceneObject>();
            }

            waiting.Push(copy);
        }

        return true;
    }

    /// <summary>Destroys the idle copies of one template. Those that are out come back as usual.</summary>
    public void Forget(string path)
    {
        if (idle.Remove(path, out Stack<SceneObject>? waiting))
        {
            foreach (SceneObject copy in waiting)
            {
                copy.DestroyNow();
            }
        }
    }

    public void DespawnAll()
    {
        foreach (SceneObject copy in busy.Keys.ToArray())
        {
            Despawn(copy);
        }
    }

    /// <summary>Copies that were out under an object of the last scene went with it.</summary>
    internal static void DropDestroyed()
    {
        foreach (ObjectPool pool in pools.Value.Values)
        {
            foreach (SceneObject copy in pool.busy.Keys.Where(copy => copy.IsDestroyed).ToArray())
            {
                pool.busy.Remove(copy);
            }
        }
    }

    /// <summary>Destroys every copy, idle or not.</summary>
    public void Clear()
    {
        DespawnAll();
        ForgetIdle();
    }

    /// <summary>Destroys the idle copies of all templates.</summary>
    public void ForgetIdle()
    {
        foreach (SceneObject copy in idle.Values.SelectMany(waiting => waiting))
        {
            copy.DestroyNow();
        }

        idle.Clear();
    }
}
