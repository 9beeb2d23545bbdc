using System.Numerics;

namespace SableFen.Engine;

internal struct DrawItem
{
    public Mesh Mesh;
    public Material Material;
    public Matrix4x4 Transform;

    /// <summary>Null for unskinned meshes.</summary>
    public Matrix4x4[]? Bones;
    public MirrorImage? Mirror;

    /// <summary>One bit for each part that is not shown; -1 draws them all, any other number one part alone.</summary>
    public uint Hidden;
    public int OnlyPart;
}

/// <summary>One camera's sorted render queue. Reused each frame to avoid allocation.</summary>
internal sealed class DrawList
{
    private DrawItem[] items = new DrawItem[256];
    private float[] keys = new float[256];
    private int[] order = new int[256];

    public int Count { get; private set; }

    public ref DrawItem this[int index] => ref items[order[index]];

    public void Clear()
    {
        Array.Clear(items, 0, Count);
        Count = 0;
    }

    public void Add(in DrawItem item, float distance)
    {
        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
            Array.Resize(ref keys, Count * 2);
            Array.Resize(ref order, Count * 2);
        }

        items[Count] = item;
        order[Count] = Count;

        // Opaque front to back for early depth rejection, vertex-coloured meshes before level
        // geometry; transparent last, back to front, and first of these the shade on the ground.
        const float group = 1e5f;
        distance = Math.Clamp(distance, 0f, group / 2f);
        keys[Count] =
            item.Material.Shader == ShaderKind.Shade ? group * 3f
            : item.Material.IsTransparent ? group * 4f - distance
            : item.Material.Shader switch
            {
                ShaderKind.Painted or ShaderKind.Hard => 0f,
                // Panes and wet ground are costly to shade and hide little: they come after the walls that may hide them.
                ShaderKind.Surface => (item.Material.Features & (ShaderFeatures.Glass | ShaderFeatures.Wet)) != 0
                    ? group * 1.5f
                    : group,
                _ => group * 2f,
            } + distance;
        Count++;
    }

    public void Sort() => keys.AsSpan(0, Count).Sort(order.AsSpan(0, Count));
}
