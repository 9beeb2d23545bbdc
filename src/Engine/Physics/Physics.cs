using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Scene queries and the layer collision matrix. Queries see every move made so far in this frame.
/// </summary>
public static class Physics
{
    /// <summary>Every layer, for casts.</summary>
    public const int AllLayers = -1;

    private static readonly RunSlot<PhysicsState> state = new(() => new PhysicsState());

    /// <summary>Pulls dynamic bodies; units per second and second.</summary>
    public static Vector3 Gravity
    {
        get => State.Simulation.Gravity;
        set => State.Simulation.Gravity = value;
    }

    internal static PhysicsState State => state.Value;

    /// <summary>Whether things on two layers touch and trigger one another. All do at first. Casts have masks of their own.</summary>
    public static void SetLayerCollision(int layerA, int layerB, bool collide) => State.Layers.Set(layerA, layerB, collide);

    /// <summary>These two pass through one another, whatever their layers say.</summary>
    public static void Ignore(Collider a, Collider b, bool ignore = true) => State.Layers.Ignore(a, b, ignore);

    public static bool RayCast(
        Vector3 origin,
        Vector3 direction,
        float distance = float.PositiveInfinity,
        int layers = AllLayers
    ) => RayCast(origin, direction, out _, distance, layers);

    /// <summary>The nearest hit.</summary>
    public static bool RayCast(
        Vector3 origin,
        Vector3 direction,
        out RayHit hit,
        float distance = float.PositiveInfinity,
        int layers = AllLayers,
        bool triggers = true
    ) => State.Casts.Nearest(origin, 0f, direction, distance, layers, triggers, out hit);

    /// <summary>The nearest thing that a moving sphere touches.</summary>
    public static bool SphereCast(
        Vector3 origin,
        float radius,
        Vector3 direction,
        out RayHit hit,
        float distance = float.PositiveInfinity,
        int layers = AllLayers,
        bool triggers = true
    ) => State.Casts.Nearest(origin, radius, direction, distance, layers, triggers, out hit);

    /// <summary>Every collider on the way, the nearest first, each once. The list is emptied first. Tells how many.</summary>
    public static int RayCastAll(
        Vector3 origin,
        Vector3 direction,
        List<RayHit> hits,
        float distance = float.PositiveInfinity,
        int layers = AllLayers,
        bool triggers = true
    ) => State.Casts.All(origin, 0f, direction, distance, layers, triggers, hits);

    /// <summary>Every collider that a moving sphere touches, the nearest first. Those it starts in have distance 0.</summary>
    public static int SphereCastAll(
        Vector3 origin,
        float radius,
        Vector3 direction,
        List<RayHit> hits,
        float distance = float.PositiveInfinity,
        int layers = AllLayers,
        bool triggers = true
    ) => State.Casts.All(origin, radius, direction, distance, layers, triggers, hits);

    /// <summary>Every collider within or touching a sphere. The list is emptied first. Tells how many.</summary>
    public static int OverlapSphere(
        Vector3 centre,
        float radius,
        List<Collider> found,
        int layers = AllLayers,
        bool triggers = true
    ) => State.Casts.Overlap(centre, radius, layers, triggers, found);
}
