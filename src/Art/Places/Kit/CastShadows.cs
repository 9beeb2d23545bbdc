using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>
/// The shadows that lamps and moon cast behind what stands near, finer than the light that is baked into vertices a metre apart: the
/// share of that light which is not really there.
/// </summary>
/// <param name="light">What has baked the vertices.</param>
internal sealed class CastShadows(PlacePlan plan, PlaceKit kit, LightBaker light, NearThings near)
{
    /// <summary>Metres between a shadow and what casts it. Beyond, the vertices are fine enough.</summary>
    public const float Reach = 1.5f;

    /// <summary>What gives a smaller share of the light casts no shadow that anybody sees.</summary>
    private const float LeastShare = 0.08f;

    /// <summary>The player's flashlight, which knows no shadows.</summary>
    private const float Flashlight = 0.06f;

    private readonly float moon = Luminance(plan.MoonColor.Rgb),
        sky = Luminance(plan.MakeAtmosphere().SkyLight.Rgb);

    private readonly Vector3 toMoon = plan.ToMoon;

    /// <summary>What lights a patch: the light that would arrive at its corners if nothing near were in the way.</summary>
    public Source[] Over(GroundPatch patch)
    {
        var all = new List<Source>();
        foreach (PlaceLight lamp in kit.Lights.Where(lamp => !lamp.Flickers))
        {
            Vector4 corners = patch.ForCorners(corner => LampAt(lamp, corner));
            if (corners != Vector4.Zero)
            {
                all.Add(new Source(corners, lamp.Position, IsMoon: false));
            }
        }

        all.Add(new Source(patch.ForCorners(MoonAt), toMoon, IsMoon: true));
        return [.. all];
    }

    /// <summary>How much of the light that the vertices give to this spot is left.</summary>
    public float LeftAt(GroundPatch patch, Source[] sources, float u, float v)
    {
        Vector3 place = patch.At(u, v) + patch.Normal * LightBaker.RayBias;
        Vector4 weights = GroundPatch.WeightsAt(u, v),
            paint = patch.PaintAt(weights);
        float lamps = Luminance(new Vector3(paint.X * paint.X, paint.Y * paint.Y, paint.Z * paint.Z)) * SurfaceMaterials.MaxLight,
            moonlight = paint.W * moon * MathF.Max(0f, Vector3.Dot(patch.Normal, toMoon)),
            all = lamps + moonlight + sky * patch.OpenAt(weights) + Flashlight,
            lampsLeft = 0f,
            moonLeft = 0f;
        foreach (Source source in sources)
        {
            float strength = Vector4.Dot(source.Corners, weights);
            if (strength > all * LeastShare)
            {
                Vector3 offset = source.IsMoon ? source.Place * Reach : source.Place - place;
                float distance = offset.Length(),
                    length = MathF.Min(Reach, distance - 0.35f),
                    free = near.DistanceTo(place, offset / distance, length);
                strength *= free < length ? LightBaker.SmoothStep(Reach * 0.4f, Reach, free) : 1f;
            }

            if (source.IsMoon)
            {
                moonLeft += strength;
            }
            else
            {
                lampsLeft += strength;
            }
        }

        return 1f - (MathF.Max(0f, lamps - lampsLeft) + MathF.Max(0f, moonlight - moonLeft)) / all;
    }

    internal static float Luminance(Vector3 color) => Vector3.Dot(color, new Vector3(0.3f, 0.59f, 0.11f));

    private float LampAt(PlaceLight lamp, Vertex corner) =>
        Luminance(light.LightBeyond(Reach, lamp, corner.Position + corner.Normal * LightBaker.RayBias, corner.Normal));

    private float MoonAt(Vertex corner)
    {
        float facing = Vector3.Dot(corner.Normal, toMoon);
        return facing <= 0f ? 0f : moon * facing * light.MoonBeyond(Reach, corner.Position + corner.Normal * LightBaker.RayBias);
    }

    public readonly record struct Source(Vector4 Corners, Vector3 Place, bool IsMoon);
}
