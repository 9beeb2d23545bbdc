using System.Numerics;

namespace SableFen.Engine;

internal struct DrawItem
{
    public Mesh Mesh;
    public Material Material;
    public Matrix4x4 Place;

    /// <summary>None for what does not bend.</summary>
    public Matrix4x4[]? Bones;

    /// <summary>One bit for each part that is not shown; -1 draws them all, any other number one part alone.</summary>
    public uint Hidden;
    public int OnlyPart;
}

/// <summary>What one camera draws, put in the best order. Used again each frame, so that nothing is thrown away.</summary>
internal sealed class DrawList
{
    private DrawItem[] items = new DrawItem[256];
    private float[] keys = new float[256];
    private int[] order = new int[256];

    public int Count { get; private set; }

    public ref DrawItem this[int place] => ref items[order[place]];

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

        // Near things first: hidden pixels are then never shaded. Painted things stand in front of streets and
        // houses, and what shines through comes last, the farthest first.
        const float group = 1e5f;
        distance = Math.Clamp(distance, 0f, group / 2f);
        keys[Count] = item.Material.IsTransparent ? group * 4f - distance
            : item.Material.Shader switch { ShaderKind.Painted => 0f, ShaderKind.Surface => group, _ => group * 2f } + distance;
        Count++;
    }

    public void Sort() => keys.AsSpan(0, Count).Sort(order.AsSpan(0, Count));
}
