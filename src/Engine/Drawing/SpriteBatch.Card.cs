/*
 * Keeps the batch's quads in buffers on the card and draws them from there. The constructor
 * prepares two vertex arrays, each with its own vertex buffer and a fixed index list. Begin goes
 * over to the other one and empties the batch; Flush then uploads and draws the quads from drawn
 * up to quads. What has not been flushed when Begin is called is dropped.
 */
using Raylib_cs;

namespace SableFen.Engine;

internal sealed unsafe partial class SpriteBatch
{
    private const int Floats = 0x1406;
    private const int Bytes = 0x1401;

    private readonly uint[] arrays = new uint[2];
    private readonly uint[] buffers = new uint[2];
    private int turn;
    private int drawn;

    public SpriteBatch()
    {
        // Two triangles share the diagonal from corner 0 to corner 2: quad 1 becomes 4, 5, 6 and
        // 4, 6, 7. The four corners must follow each other round the quad.
        ushort[] indices = new ushort[MostQuads * 6];
        for (int quad = 0; quad < MostQuads; quad++)
        {
            int corner = quad * 4, place = quad * 6;
            (indices[place], indices[place + 1], indices[place + 2]) = ((ushort)corner, (ushort)(corner + 1), (ushort)(corner + 2));
            (indices[place + 3], indices[place + 4], indices[place + 5]) = ((ushort)corner, (ushort)(corner + 2), (ushort)(corner + 3));
        }

        for (int i = 0; i < arrays.Length; i++)
        {
            arrays[i] = Rlgl.LoadVertexArray();
            Rlgl.EnableVertexArray(arrays[i]);
            buffers[i] = Rlgl.LoadVertexBuffer(null, corners.Length * sizeof(SpriteCorner), true);
            fixed (ushort* first = indices)
            {
                Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
            }

            // Ties the attribute to the vertex buffer loaded above, so the buffer must come first.
            // The byte offsets 0, 12, 20 and 24 must agree with the layout of SpriteCorner.
            Rlgl.SetVertexAttribute(0, 3, Floats, false, sizeof(SpriteCorner), 0);
            Rlgl.SetVertexAttribute(1, 2, Floats, false, sizeof(SpriteCorner), 12);
            Rlgl.SetVertexAttribute(2, 4, Bytes, true, sizeof(SpriteCorner), 20);
            Rlgl.SetVertexAttribute(3, 1, Floats, false, sizeof(SpriteCorner), 24);
            for (uint attribute = 0; attribute < 4; attribute++)
            {
                Rlgl.EnableVertexAttribute(attribute);
            }
        }

        Rlgl.DisableVertexArray();
    }

    public int DrawCalls { get; private set; }

    /// <summary>The card may still read what the last camera wrote, so the buffers take turns.</summary>
    public void Begin()
    {
        turn = (turn + 1) % arrays.Length;
        quads = drawn = 0;
        DrawCalls = 0;
    }

    /// <summary>Draws what was added since the last time, with the texture and blending that are set.</summary>
    public void Flush()
    {
        if (quads > drawn)
        {
            Rlgl.EnableVertexArray(arrays[turn]);
            fixed (SpriteCorner* first = &corners[drawn * 4])
            {
                Rlgl.UpdateVertexBuffer(buffers[turn], first, (quads - drawn) * 4 * sizeof(SpriteCorner), drawn * 4 * sizeof(SpriteCorner));
            }

            Rlgl.DrawVertexArrayElements(drawn * 6, (quads - drawn) * 6, null);
            Rlgl.DisableVertexArray();
            DrawCalls++;
        }

        // After a full batch both counters return to 0 and the same buffer is filled again from
        // its start.
        drawn = quads = quads == MostQuads ? 0 : quads;
    }
}
