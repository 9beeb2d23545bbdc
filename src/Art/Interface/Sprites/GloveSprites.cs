/*
 * Renders each pair of gloves from a single three-dimensional right hand. All names a mesh for
 * each style, MeshOf puts the glove on the pose from OpenHand, and Draw turns that mesh into an
 * image which it places twice, the second time mirrored. A mask then fades out the foot of the
 * picture.
 */
using System.Numerics;
using SableFen.Art.HardSurface;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>Each pair of gloves, drawn from the model that the battle wears.</summary>
public static class GloveSprites
{
    public const string Atlas = "Hands/HandDefault";

    private const int Oversampling = 2;

    /// <summary>Metres from the finger tips down that the picture shows; the sleeve fades out there.</summary>
    private const float Shown = 0.33f;

    /// <summary>The glove table's picture names with their styles.</summary>
    private static readonly (string Picture, string Style)[] pairs =
    [
        ("HandDefault", "Glove_Work"),
        ("HandHalloween", "Glove_Harvest"),
        ("HandNoel", "Glove_Frost"),
        ("HandWatch", "Glove_Watch"),
        ("HandEmber", "Glove_Ember"),
        ("HandSurgeon", "Glove_Surgeon"),
        ("HandGilded", "Glove_Gilded"),
    ];

    [SpriteAtlas(Atlas)]
    public static IEnumerable<SpriteRecipe> All() =>
        pairs.Select(pair => SpriteRecipe.OfModel(pair.Picture, 360, 300, MeshOf(GloveStyle.Named(pair.Style)!), Draw));

    private static Mesh MeshOf(GloveStyle style) =>
        GunMesh.Make($"Open-{style.Name}", Guns.Thrower, () => [(HandsSkeleton.RightHand, [new Glove(style).Make(OpenHand())])]);

    /// <summary>Fingers up and slightly spread, the back of the hand towards the viewer. In millimetres.</summary>
    private static HandPose OpenHand()
    {
        static Vector3[] Finger(float y, float z, float size)
        {
            // The further a finger lies from the middle, the more it leans outwards: at z = 31 by
            // about 10 degrees. Normalising first keeps the lean from lengthening the finger.
            Vector3 knuckle = new(0, y, z),
                along = Vector3.Normalize(new(0, 1, z * 0.0055f)) * size;
            // The joints lie 42, 67 and 84 along the finger, times its size, while x falls by 3,
            // 11 and 21, which bends the tip slightly.
            return [knuckle, knuckle + along * 42 - Vector3.UnitX * 3, knuckle + along * 67 - Vector3.UnitX * 11, knuckle + along * 84 - Vector3.UnitX * 21];
        }

        return new HandPose(
            new(-50, 70, 0),
            Vector3.Zero,
            new(0, -300, 0),
            [Finger(92, 31, 0.95f), Finger(96, 10, 1), Finger(93, -11, 0.95f), Finger(86, -31, 0.78f)],
            [new(-6, 20, 18), new(-9, 48, 48), new(-11, 74, 66), new(-14, 98, 76)]
        );
    }

    private static void Draw(SKCanvas canvas, SKRect room, MeshData hand)
    {
        // Pixels to the metre: a room 300 high shows 0.33 metres, so about 909.
        float scale = room.Height / Shown;
        Vector3 size = hand.FindBounds().Size * scale;
        TextureData view = SideView.Draw(hand, hand.Parts, (int)(size.Z * Oversampling) + 2, (int)(size.Y * Oversampling) + 2);
        using var image = SKImage.FromPixelCopy(new SKImageInfo(view.Width, view.Height, SKColorType.Rgba8888, SKAlphaType.Premul), view.Pixels);
        using var shadow = SKImageFilter.CreateDropShadow(0, scale * 0.004f, scale * 0.005f, scale * 0.005f, Palette.Ink);
        using var paint = new SKPaint { ImageFilter = shadow };
        // The hands need a layer of their own, because the mask below works on all that lies
        // beneath it. Without the layer it would also fade what the canvas held before.
        canvas.SaveLayer(room, null);
        foreach (int side in (int[])[1, -1])
        {
            canvas.Save();
            // Mirroring is set before the turn, so it applies to the turned hand and both lean
            // away from the middle by the same 9 degrees.
            canvas.Scale(side, 1, room.MidX, room.MidY);
            canvas.RotateDegrees(-9, room.MidX, room.MidY);
            SKRect place = SKRect.Create(room.MidX - size.Z - scale * 0.016f, room.Top, size.Z, size.Y);
            canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
            canvas.Restore();
        }

        using var fade = SKShader.CreateLinearGradient(
            new(0, room.Top + room.Height * 0.8f),
            new(0, room.Bottom),
            [SKColors.White, SKColors.Transparent],
            SKShaderTileMode.Clamp
        );
        // DstIn keeps the hands only as far as the mask is opaque: fully down to 80 percent of the
        // height, then less and less to nothing at the bottom. It must come after both hands and
        // before the layer is restored.
        using var mask = new SKPaint { Shader = fade, BlendMode = SKBlendMode.DstIn };
        canvas.DrawRect(room, mask);
        canvas.Restore();
    }
}
