/*
 * Sets a ship's bridge on a booth of plate. The booth's own frame carries the deck, railing,
 * lifebelt and name; a second frame, with its floor on top of the deck, carries the bridge, funnel
 * and mast. Heights in that frame count from the deck, so they follow if Booth.High changes.
 */
using System.Numerics;
using SkiaSharp;

namespace SableFen.Art.Places;

/// <summary>A tug's deckhouse that was set down on the quay: bridge windows, funnel, mast and a lifebelt.</summary>
internal static class WheelHouse
{
    /// <summary>
    /// White must stay above plates, which is worked out from it: static fields are set in the
    /// order they are written.
    /// </summary>
    private static readonly Vector3 white = new(0.86f, 0.85f, 0.78f),
        wood = new(0.52f, 0.30f, 0.16f);

    /// <summary>The low sun on the quay would bleach anything brighter.</summary>
    private static readonly Vector3 plates = white * 0.52f;

    public static void Build(PlaceKit kit, Vector3 sill, float facing, string name, Vector3 funnel)
    {
        Site house = Booth.Build(kit, sill, facing, Surface.Plate, plates, wood);
        house.Box(Surface.Painted, (-1.82f, 1.82f), (0f, 0.34f), (-Booth.Deep, 0.02f), funnel * 0.8f);
        house.Box(Surface.Timber, (-2.1f, 2.1f), (Booth.High, Booth.High + 0.12f), (-2.9f, 0.5f), wood);
        Site bridge = house.Within(0f, Booth.High + 0.12f, -1.35f);
        bridge.Block(Surface.Timber, (-1.35f, 1.35f), (0f, 0.75f), (-0.9f, 0.9f), wood * 1.3f);
        // The lit room fills the gap from the top of the wooden block at 0.75 to the roof at 1.5.
        bridge.LitRoom((-1.3f, 1.3f), (0.75f, 1.5f), (-0.85f, 0.88f), new(0.92f, 0.66f, 0.36f));
        for (int i = 0; i <= 5; i++)
        {
            // Six posts, the outer ones at the block's corners; post 2 falls at -0.27. The 5f
            // matters, as whole-number division would give 0 for all but the last.
            float x = float.Lerp(-1.35f, 1.35f, i / 5f);
            bridge.Bar(Surface.Painted, new(x, 0.75f, 0.9f), new(x, 1.5f, 0.98f), 0.08f, white);
        }

        bridge.Box(Surface.Painted, (-1.6f, 1.6f), (1.5f, 1.64f), (-1.1f, 1.25f), white);
        bridge.Pipe(Surface.Painted, new(-0.7f, 1.6f, -0.5f), new(-0.75f, 3f, -0.7f), 0.34f, funnel);
        // The band follows the funnel's lean and is slightly thicker, or the funnel would cover
        // it.
        bridge.Pipe(Surface.Painted, new(-0.72f, 2.4f, -0.6f), new(-0.735f, 2.75f, -0.65f), 0.36f, white);
        // A dark disc just below the rim makes the funnel look open.
        bridge.Disc(Surface.Painted, new(-0.75f, 2.99f, -0.7f), 0.32f, new(0.06f));
        bridge.Bar(Surface.Painted, new(0.9f, 1.6f, -0.2f), new(0.9f, 4.1f, -0.2f), 0.08f, wood);
        bridge.Bar(Surface.Painted, new(0.2f, 3.3f, -0.2f), new(1.6f, 3.3f, -0.2f), 0.05f, wood);
        SignalLamp.Add(kit, bridge.At(0.9f, 3.52f, -0.06f), new(1f, 0.24f, 0.14f));

        // The railing of the upper deck, and a belt beside the hatch.
        house.Bar(Surface.Painted, new(-2.05f, 3.35f, 0.45f), new(2.05f, 3.35f, 0.45f), 0.04f, white);
        // Seven posts at steps of 0.683 cover 4.098, which all but fills the 4.1 rail.
        for (int i = 0; i <= 6; i++)
        {
            house.Bar(Surface.Painted, new(-2.05f + i * 0.683f, 2.8f, 0.45f), new(-2.05f + i * 0.683f, 3.35f, 0.45f), 0.035f, white);
        }

        for (int i = 0; i < 12; i++)
        {
            // A full circle, so Rim(12) falls back on Rim(0) and closes the belt. Bars 0, 3, 6 and
            // 9 are white.
            Vector3 Rim(int part) => new(1.44f + MathF.Cos(part * MathF.Tau / 12f) * 0.26f, 1.5f + MathF.Sin(part * MathF.Tau / 12f) * 0.26f, 0.06f);
            house.Bar(Surface.Painted, Rim(i), Rim(i + 1), 0.1f, i % 3 == 0 ? white : new(0.78f, 0.2f, 0.1f));
        }

        house.AddName(name, new SKColor(34, 44, 62), new SKColor(222, 214, 190));
    }
}
