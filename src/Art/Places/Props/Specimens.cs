/*
 * Sculpts a hanging body from tapering limbs that melt into each other, in two sizes. Make
 * multiplies bounds, detail and every limb by the same scale, so the giant is the man enlarged.
 * The painter gets no rust, and Coat takes its greenish colour.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>Bodies that float in tanks, heads bowed, a hose in the neck. They are seen against the light.</summary>
public static class Specimens
{
    public static readonly Prop Man = Make("specimen", 1f),
        Giant = Make("specimen-giant", 2.7f);

    private static Prop Make(string name, float scale) =>
        new(
            name,
            new Bounds(new Vector3(-0.6f, -0.1f, -0.5f) * scale, new Vector3(0.6f, 2.2f, 0.5f) * scale),
            0.028f * scale,
            () => Shape(scale),
            new PropPainter(0f) { Main = new Vector3(0.24f, 0.33f, 0.20f) }.At
        );

    private static Sculpture Shape(float scale)
    {
        var body = new Sculpture();
        // Measures are those of the man; scale is applied here once, to the blending as well, so
        // callers must not scale them.
        void Limb(Vector3 from, Vector3 to, float thick, float thin) =>
            body.Add(new RoundCone(from * scale, to * scale, thick * scale, thin * scale), MaterialId.Coat, 0.04f * scale);

        Limb(new(0f, 0.92f, -0.04f), new(0f, 1.32f, -0.02f), 0.125f, 0.165f);
        Limb(new(-0.17f, 1.42f, 0f), new(0.17f, 1.44f, 0f), 0.075f, 0.075f);
        Limb(new(0f, 1.42f, 0f), new(0.02f, 1.58f, 0.08f), 0.06f, 0.05f);
        // The head slopes forward and down from the crown, which bows it.
        Limb(new(0.04f, 1.67f, 0.13f), new(0.02f, 1.58f, 0.17f), 0.10f, 0.065f);
        // The hose, in two pieces that share a point, from the back of the neck upwards.
        Limb(new(0f, 1.5f, -0.08f), new(-0.08f, 1.8f, -0.2f), 0.03f, 0.03f);
        Limb(new(-0.08f, 1.8f, -0.2f), new(0f, 2.15f, -0.1f), 0.03f, 0.03f);
        foreach (float side in (ReadOnlySpan<float>)[-1f, 1f])
        {
            // Side also shifts heights and depths, not just X, so the two halves are not mirror
            // images: one knee is at 0.58 and the other at 0.50.
            Vector3 elbow = new(side * 0.35f, 1.17f + side * 0.03f, 0f),
                wrist = new(side * 0.42f, 0.98f + side * 0.09f, 0.17f);
            Vector3 knee = new(side * 0.14f, 0.54f + side * 0.04f, 0.13f + side * 0.07f),
                ankle = new(side * 0.09f, 0.15f + side * 0.05f, -0.08f);
            Limb(new(side * 0.2f, 1.41f, 0f), elbow, 0.06f, 0.042f);
            Limb(elbow, wrist, 0.046f, 0.032f);
            Limb(wrist, wrist + new Vector3(side * 0.02f, -0.13f, 0.06f), 0.042f, 0.028f);
            Limb(new(side * 0.08f, 0.9f, -0.03f), knee, 0.09f, 0.056f);
            Limb(knee, ankle, 0.06f, 0.035f);
            Limb(ankle, ankle + new Vector3(0f, -0.13f, 0.09f), 0.042f, 0.03f);
        }

        return body;
    }
}
