using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Builds into a kit in a frame of its own: x right, y up, z along the yaw, in metres.</summary>
internal readonly partial record struct Site(PlaceKit Kit, Vector3 Origin = default, float Yaw = 0f)
{
    public Quaternion Rotation => Angles.ToRotation(0f, Yaw);

    public Vector3 At(float x, float y, float z) => Origin + Vector3.Transform(new Vector3(x, y, z), Rotation);

    public Vector3 At(Vector3 point) => At(point.X, point.Y, point.Z);

    /// <summary>A frame inside this one.</summary>
    public Site Within(float x, float y, float z, float yaw = 0f) => new(Kit, At(x, y, z), Yaw + yaw);

    public void Box(Surface surface, (float From, float To) x, (float From, float To) y, (float From, float To) z, Vector3 tint) =>
        Kit[surface].AddBox(Middle(x, y, z), Size(x, y, z), tint, Rotation);

    /// <summary>Darkens the ground along the edges of what lies there.</summary>
    public void Lying((float From, float To) x, (float From, float To) y, (float From, float To) z) =>
        Kit.LyingThings.Add(new Solid(Middle(x, y, z), Size(x, y, z), Rotation, SolidKind.Wood));

    /// <summary>A lit room that is glazed all round. Its bars are the plan's to add.</summary>
    public void LitRoom((float From, float To) x, (float From, float To) y, (float From, float To) z, Vector3 light) =>
        Kit[Surface.LitGlass].AddBox(Middle(x, y, z), Size(x, y, z), light * LowLight, Rotation, highTint: light);

    public void Collider((float From, float To) x, (float From, float To) y, (float From, float To) z, SolidKind kind = SolidKind.Wall) =>
        Kit.AddCollider(Middle(x, y, z), Size(x, y, z), Yaw, kind);

    /// <summary>Where nobody walks, though bullets pass.</summary>
    public void Screen((float From, float To) x, (float From, float To) y, (float From, float To) z) =>
        Kit.Screens.Add(new Solid(Middle(x, y, z), Size(x, y, z), Rotation, SolidKind.Iron));

    /// <summary>A box with its collider.</summary>
    public void Block(Surface surface, (float From, float To) x, (float From, float To) y, (float From, float To) z, Vector3 tint, SolidKind? kind = null)
    {
        Box(surface, x, y, z, tint);
        Collider(x, y, z, kind ?? (surface == Surface.Timber ? SolidKind.Wood : SolidKind.Wall));
    }

    public void Bar(Surface surface, Vector3 from, Vector3 to, float thickness, Vector3 tint, float height = 0f) =>
        Kit[surface].AddBar(At(from), At(to), thickness, tint, height);

    /// <summary>A pole that stands in somebody's way, with its collider.</summary>
    public void Pole(Surface surface, Vector3 from, Vector3 to, float thickness, Vector3 tint, SolidKind kind = SolidKind.Wood)
    {
        Bar(surface, from, to, thickness, tint);
        Kit.AddPole(At(from), At(to), thickness, kind);
    }

    /// <summary>As <see cref="QuadBatch.AddFace"/>.</summary>
    public void Face(Surface surface, Vector3 origin, Vector3 right, Vector3 up, Vector3 tint) =>
        Kit[surface].AddFace(At(origin), Vector3.Transform(right, Rotation), Vector3.Transform(up, Rotation), tint);

    /// <summary>A face that is seen from both sides: cloth, a sheet of iron.</summary>
    public void Sheet(Surface surface, Vector3 origin, Vector3 right, Vector3 up, Vector3 tint)
    {
        Face(surface, origin, right, up, tint);
        Face(surface, origin + right, -right, up, tint * 0.8f);
    }

    public void Add(Prop prop, float x, float y, float z, float yaw = 0f) => Kit.Add(prop, At(x, y, z), Yaw + yaw);

    /// <summary>A sign of this height that faces -z.</summary>
    public void Sign(Texture texture, float x, float y, float z, float height, float glow = 0f) =>
        Kit.Add(texture, At(x, y, z), Yaw + 180f, height * texture.Width / texture.Height, height, glow);

    /// <summary>A bulb under an enamelled shade, on a cord from above.</summary>
    public void Lamp(float x, float y, float z, Vector3 light, float cord = 0f, bool flickers = false)
    {
        HangingLamp.Add(Kit, At(x, y, z), light);
        if (cord > 0f)
        {
            Bar(Surface.Painted, new(x, y + HangingLamp.Neck, z), new(x, y + cord, z), 0.025f, new(0.16f, 0.18f, 0.17f));
        }

        Kit.AddLight(At(x, y - 0.04f, z), light, halo: 1.1f, flickers: flickers);
    }

    /// <summary>A girder of two chords and a zigzag between them; the points are on its lower chord.</summary>
    public void Lattice(Vector3 from, Vector3 to, Vector3 depth, Vector3 tint, float thickness = 0.13f)
    {
        Bar(Surface.Painted, from, to, thickness, tint);
        Bar(Surface.Painted, from + depth, to + depth, thickness, tint);
        int panels = Math.Max(2, (int)(Vector3.Distance(from, to) / depth.Length()));
        Vector3 Joint(int i) => Vector3.Lerp(from, to, (float)i / panels) + depth * (i % 2);
        for (int i = 0; i < panels; i++)
        {
            Bar(Surface.Painted, Joint(i), Joint(i + 1), thickness * 0.55f, tint);
        }
    }

    private static Vector3 Size((float From, float To) x, (float From, float To) y, (float From, float To) z) =>
        Vector3.Abs(new Vector3(x.To - x.From, y.To - y.From, z.To - z.From));

    private Vector3 Middle((float From, float To) x, (float From, float To) y, (float From, float To) z) =>
        At((x.From + x.To) / 2f, (y.From + y.To) / 2f, (z.From + z.To) / 2f);
}
