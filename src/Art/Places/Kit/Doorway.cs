using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>An opening in a wall, by the middle of its threshold. Its facing looks to where the player stands.</summary>
public sealed record Doorway(float X, float Z, float Facing, GateKind Gate = GateKind.None)
{
    public const float GateWidth = 2.6f,
        GateHeight = 2.5f;

    private const float RoomDepth = 4.4f;

    public float Width { get; init; } = GateWidth;
    public float Height { get; init; } = GateHeight;

    /// <summary>Has a small room behind it for zombies to come from; else it leads on to something that the plan builds.</summary>
    public bool HasRoom { get; init; } = true;

    /// <summary>The spawn entry in its room.</summary>
    public SpawnEntry EntryFor(Post post)
    {
        Vector3 inside = new Vector3(X, 0f, Z) - Vector3.Transform(Vector3.UnitZ * 2.7f, Angles.ToRotation(0f, Facing));
        return post.EntryAt(inside.X, inside.Z, size: 1.3f);
    }

    /// <summary>Its frame, its gate, and the lit room behind. The wall must leave the opening: see <see cref="Enclosure"/>.</summary>
    internal Site Build(PlaceKit kit, Surface walls, Vector3 tint, Vector3 light)
    {
        var door = new Site(kit, new(X, 0f, Z), Facing);
        float half = Width / 2f,
            roomHalf = half + 0.7f;
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            door.Box(Surface.Painted, (side * (half - 0.02f), side * (half + 0.2f)), (0f, Height), (-0.62f, 0.08f), new Vector3(0.34f));
            if (HasRoom)
            {
                door.Block(walls, (side * roomHalf, side * (roomHalf + 0.2f)), (0f, Height + 0.5f), (-RoomDepth, -0.6f), tint);
            }
        }

        door.Box(Surface.Painted, (-half - 0.2f, half + 0.2f), (Height - 0.02f, Height + 0.24f), (-0.62f, 0.1f), new Vector3(0.34f));
        if (HasRoom)
        {
            door.Block(walls, (-roomHalf, roomHalf), (0f, Height + 0.5f), (-RoomDepth - 0.2f, -RoomDepth), tint);
            door.Box(Surface.Concrete, (-roomHalf, roomHalf), (Height + 0.5f, Height + 0.7f), (-RoomDepth, -0.6f), tint);
            door.Box(Surface.Concrete, (-roomHalf, roomHalf), (-0.1f, 0.012f), (-RoomDepth, 0f), new Vector3(0.6f));
            kit.AddBounceLight(door.At(0f, Height - 0.3f, -2f), light * 0.55f);
        }

        if (Gate != GateKind.None)
        {
            door.Stripes(-half, half, Height + 0.02f, Height + 0.2f, 0.11f);
            kit.Gates.Add(this);
        }

        return door;
    }
}
