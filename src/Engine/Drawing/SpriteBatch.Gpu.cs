/*
 * Sends the quads gathered in vertices to the GPU and draws them as indexed triangles. The
 * constructor sets up four vertex arrays with a buffer each, and Begin picks the next in the ring.
 * Flush handles only the quads added since the previous one; Next also calls it when the array is
 * full. Quads take the texture and blending in force at the flush, so a caller must flush before
 * changing either.
 */
using Raylib_cs;

namespace SableFen.Engine;

internal sealed unsafe partial class SpriteBatch
{
    private const int Floats = 0x1406;
    private const int Bytes = 0x1401;

    private readonly uint[] arrays = new uint[4];
    private readonly uint[] buffers = new uint[4];
    private int ringIndex;
    private int drawn;

    public SpriteBatch()
    {
        // The indices fit a ushort because 4096 quads have 16384 vertices, the last being 16383. A
        // MaxQuads above 16384 would wrap them.
        ushort[] indices = new ushort[MaxQuads * 6];
        for (int quad = 0; quad < MaxQuads; quad++)
        {
            int vertex = quad * 4,
                index = quad * 6;
            indices[index] = (ushort)vertex;
            indices[index + 1] = (ushort)(vertex + 1);
            indices[index + 2] = (ushort)(vertex + 2);
            indices[index + 3] = (ushort)vertex;
            indices[index + 4] = (ushort)(vertex + 2);
            indices[index + 5] = (ushort)(vertex + 3);
        }

        for (int i = 0; i < arrays.Length; i++)
        {
            arrays[i] = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(arrays[i]);
            buffers[i] = Rlgl.LoadVertexBuffer(null, vertices.Length * sizeof(SpriteVertex), true);
            fixed (ushort* first = indices)
            {
                // The bound vertex array remembers this index buffer, so Flush need only enable
                // the array.
                _ = Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
            }

            Rlgl.SetVertexAttribute(0, 3, Floats, false, sizeof(SpriteVertex), 0);
            Rlgl.SetVertexAttribute(1, 2, Floats, false, sizeof(SpriteVertex), 12);
            // Normalised: bytes 0 to 255 reach the shader as 0 to 1.
            Rlgl.SetVertexAttribute(2, 4, Bytes, true, sizeof(SpriteVertex), 20);
            Rlgl.SetVertexAttribute(3, 2, Floats, false, sizeof(SpriteVertex), 24);
            for (uint attribute = 0; attribute < 4; attribute++)
            {
                Rlgl.EnableVertexAttribute(attribute);
            }
        }

        Rlgl.DisableVertexArray();
    }

    public int DrawCalls { get; private set; }

    /// <summary>
    /// Starts a pass, in the next buffer. A camera's frame takes two, and there are four: the GPU may still be reading those of the last frame.
    /// </summary>
    public void Begin()
    {
        ringIndex = (ringIndex + 1) % arrays.Length;
        quads = drawn = 0;
        DrawCalls = 0;
    }

    /// <summary>Draws what was added since the last time, with the texture and blending that are set.</summary>
    public void Flush()
    {
        if (quads > drawn)
        {
            Rlgl.EnableVertexArray(arrays[ringIndex]);
            fixed (SpriteVertex* first = &vertices[drawn * 4])
            {
                // Size and offset are in bytes here, but in indices in the draw call. With drawn
                // 10 and quads 13, 12 vertices go in at vertex 40, and 18 indices are drawn from
                // index 60.
                Rlgl.UpdateVertexBuffer(
                    buffers[ringIndex],
                    first,
                    (quads - drawn) * 4 * sizeof(SpriteVertex),
                    drawn * 4 * sizeof(SpriteVertex)
                );
            }

            Rlgl.DrawVertexArrayElements(drawn * 6, (quads - drawn) * 6, null);
            Rlgl.DisableVertexArray();
            DrawCalls++;
        }

        drawn = quads = quads == MaxQuads ? 0 : quads;
    }
}
