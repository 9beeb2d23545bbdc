using System.Numerics;

namespace SableFen.Engine;

/// <summary>Cuts its footprint out of the mesh while it works: barriers, and zombies that stand still. Switched off, the way is open at once.</summary>
public sealed class NavObstacle : Component
{
    private float radius = 0.5f;
    private float height = 2f;
    private Vector3 size;
    private Vector3 centre;
    private NavAreas areas = NavAreas.All;

    /// <summary>Whose way it closes: that of those below, of those on the ceiling, or of both.</summary>
    public NavAreas Areas
    {
        get => areas;
        set => Set(ref areas, value);
    }

    /// <summary>For a round obstacle.</summary>
    public float Radius
    {
        get => radius;
        set => Set(ref radius, value);
    }

    /// <summary>Of a round obstacle, upwards from its object.</summary>
    public float Height
    {
        get => height;
        set => Set(ref height, value);
    }

    /// <summary>For a box in its object's axes, centred on <see cref="Centre"/>; zero for a round one.</summary>
    public Vector3 Size
    {
        get => size;
        set => Set(ref size, value);
    }

    public Vector3 Centre
    {
        get => centre;
        set => Set(ref centre, value);
    }

    internal bool IsRound => size == Vector3.Zero;

    internal int PoseVersion { get; private set; }

    /// <summary>The nodes it covers on the floor and on the ceiling.</summary>
    internal List<int>[] Covered { get; } =
    [
        [],
        [],
    ];

    /// <summary>What it takes away at present.</summary>
    internal RoundedBox Shape
    {
        get
        {
            PoseVersion = Object.PoseVersion;
            Vector3 scale = Vector3.Abs(Object.Scale);
            if (!IsRound)
            {
                return new RoundedBox(Object.ToWorldPoint(Centre), Object.Rotation, scale * size * 0.5f, 0f);
            }

            float thick = radius * MathF.Max(scale.X, scale.Z);
            float tall = height * scale.Y * 0.5f;
            Vector3 middle = Object.ToWorldPoint(Centre) + new Vector3(0f, tall, 0f);
            return new RoundedBox(middle, Quaternion.Identity, new Vector3(0f, MathF.Max(0f, tall - thick), 0f), thick);
        }
    }

    protected internal override void Enabled() => Navigation.State.Add(this);

    protected internal override void Disabled() => Navigation.State.Remove(this);

    private void Set<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            if (IsActiveAndEnabled)
            {
                Navigation.State.Change(this);
            }
        }
    }
}
