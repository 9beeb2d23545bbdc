/*
 * Makes two street lamps from one recipe, MakeLantern, which differ only in name and light. The
 * recipe adds up a sculpture from the foot to the roof, paints it with the shared iron painter and
 * gives it a collision box. A light of zero means that the lamp gets no light source at all.
 */
using System.Numerics;
using SableFen.Art.Sculpting;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>The causeway's street lamps.</summary>
public static class BridgeProps
{
    /// <summary>
    /// Must stand above the two props: static fields are set in the order written, and MakeLantern
    /// takes iron.At while those are being made.
    /// </summary>
    private static readonly PropPainter iron = new(0.5f);

    /// <summary>A cast-iron post with a glass house on top.</summary>
    public static readonly Prop Lantern = MakeLantern("lantern", new Vector3(5.6f, 3.3f, 1.5f));
    public static readonly Prop DarkLantern = MakeLantern("dark-lantern", Vector3.Zero);

    private static Prop MakeLantern(string name, Vector3 light) =>
        new(
            name,
            new Bounds(new(-0.3f, -0.02f, -0.3f), new(0.3f, 3.95f, 0.3f)),
            0.022f,
            () =>
            {
                var post = new Sculpture();
                post.Add(new RoundCylinder(Vector3.Zero, new(0, 0.22f, 0), 0.17f, 0.03f), MaterialId.Steel, 0.04f);
                post.Add(new RoundCylinder(new(0, 0.2f, 0), new(0, 0.75f, 0), 0.095f, 0.03f), MaterialId.Steel, 0.05f);
                post.Add(new RoundCone(new(0, 0.6f, 0), new(0, 3.1f, 0), 0.056f, 0.038f), MaterialId.Steel, 0.04f);
                post.Add(new Ellipsoid(new(0, 2.2f, 0), new(0.075f, 0.05f, 0.075f)), MaterialId.Steel, 0.02f);
                post.Add(new RoundCone(new(-0.22f, 2.95f, 0), new(0.22f, 2.95f, 0), 0.02f, 0.02f), MaterialId.Steel, 0.02f);
                post.Add(new RoundBox(new(0, 3.36f, 0), new(0.125f, 0.22f, 0.125f), 0.03f), MaterialId.HeadLamp, 0.005f);
                // Four corner bars around the glass lean outwards, from 0.11 at their feet to
                // 0.145 at the top, where the roof cone covers them with its radius of 0.19.
                foreach ((float x, float z) in ((float, float)[])[(1f, 1f), (1f, -1f), (-1f, 1f), (-1f, -1f)])
                {
                    post.Add(new RoundCone(new(0.11f * x, 3.12f, 0.11f * z), new(0.145f * x, 3.6f, 0.145f * z), 0.016f, 0.016f), MaterialId.Steel, 0.006f);
                }

                post.Add(new RoundCone(new(0, 3.64f, 0), new(0, 3.86f, 0), 0.19f, 0.03f), MaterialId.Steel, 0.01f);
                return post;
            },
            iron.At,
            1.4f
        )
        {
            // The box covers the pole up to 3 metres and leaves out the glass house above. The
            // light sits at 3.36, the middle of the glass, so the two heights must move together.
            Solids = [Prop.Box(new(0, 1.5f, 0), new(0.2f, 3f, 0.2f))],
            Lights = light == Vector3.Zero ? [] : [new PlaceLight(new Vector3(0f, 3.36f, 0f), light, 2.6f, ShinesDown: false, Flickers: false)],
        };
}
