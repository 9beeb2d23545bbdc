using System.Numerics;
using SableFen.Art.Motion;
using SableFen.Art.Motion.Authoring;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Weapons;

/// <summary>Blued steel, green polymer and leather. Edges lose their finish first.</summary>
public static class WeaponPainter
{
    public static Paint PaintAt(SurfacePoint point)
    {
        float dirt = 1.12f - Noise.Layered(point.Position * 30) * 0.35f;
        float worn = Math.Clamp(point.Edge * 0.9f - 0.22f, 0, 0.50f);
        return point.Matter switch
        {
            Matter.Steel => new Paint(new Vector3(0.235f, 0.250f, 0.275f) * dirt, Gloss: 0.62f, Weave: 0.1f, Wear: worn),
            Matter.Chrome => new Paint(new Vector3(0.46f, 0.46f, 0.45f) * dirt, Gloss: 0.75f, Wear: worn),
            Matter.Polymer => new Paint(
                new Vector3(0.335f, 0.330f, 0.235f) * dirt,
                Gloss: 0.26f, Weave: 0.1f, Wear: worn * 0.62f),
            Matter.Glove => new Paint(new Vector3(0.200f, 0.200f, 0.205f) * dirt, Gloss: 0.30f, Weave: 0.4f),
            Matter.Leather => new Paint(new Vector3(0.420f, 0.330f, 0.220f) * dirt, Gloss: 0.30f, Weave: 0.2f),
            Matter.Sleeve => new Paint(new Vector3(0.285f, 0.315f, 0.300f) * dirt, Gloss: 0.05f, Weave: 1),
            _ => new Paint(new Vector3(0.115f, 0.110f, 0.110f) * dirt, Gloss: 0.3f),
        };
    }
}
