/*
 * Composes one banner out of sprites from other atlases and hands it out as a texture.
 * Announcement registers Paint as the recipe, Banner looks the result up by the same name, and
 * PictureAt maps asset names to textures. Paint works from back to front: glow, rays, prizes, then
 * a dark foot.
 */
using SableFen.Engine;
using SkiaSharp;

namespace SableFen.Art.Interface;

/// <summary>The picture with which the server announces a battle pass: its prizes before a lamp. The notice adds its guns. It comes with a download.</summary>
public static class EventPictures
{
    public const string Atlas = "dynamicPopup";

    private static readonly SKColor glow = SKColor.Parse("C9742B"),
        deep = SKColor.Parse("131C1E");

    /// <summary>The announcement on the map.</summary>
    public static Texture Banner => Atlases.Find(Atlas, "contentImg")!.ToTexture(1f);

    [SpriteAtlas(Atlas)]
    public static IEnumerable<SpriteRecipe> Announcement() => [new("contentImg", 900, 500, Paint) { IsSlow = true }];

    /// <summary>A battle's sparks take the token as a texture.</summary>
    [AssetFolder("DataEvents/Pictures/")]
    private static Texture? PictureAt(string name) =>
        name switch
        {
            "Banner" => Banner,
            "EventToken" => Atlases.Find(Sprite.InterfaceAtlas, Icons.SpriteName("EventToken"))?.ToTexture(2f),
            _ => null,
        };

    private static void Paint(SKCanvas canvas, SKRect room, float scale)
    {
        var lamp = new SKPoint(room.MidX, room.Top + room.Height * 0.46f);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Save();
        canvas.ClipRect(room);
        // Reaches the deep colour at 62 percent of the width. In a room of 900 by 500 that is 558
        // from the lamp, just beyond the lower corners at about 525.
        paint.Shader = SKShader.CreateRadialGradient(lamp, room.Width * 0.62f, [glow, deep], SKShaderTileMode.Clamp);
        canvas.DrawRect(room, paint);
        paint.Shader = SKShader.CreateRadialGradient(
            lamp,
            room.Width * 0.6f,
            [SKColors.White.WithAlpha(46), SKColors.White.WithAlpha(0)],
            SKShaderTileMode.Clamp
        );
        // The rays' circle is far larger than the room, so their round ends fall outside the clip.
        // They fade out earlier, at 60 percent of the width.
        SKRect rays = SKRect.Create(lamp.X - room.Width, lamp.Y - room.Width, room.Width * 2f, room.Width * 2f);
        for (int ray = 0; ray < 18; ray++)
        {
            // Eighteen steps of 20 degrees make the full circle; each ray fills 9 of them and
            // leaves 11 open.
            canvas.DrawArc(rays, ray * 20f, 9f, true, paint);
        }

        Put("chest.Marshal", 0.05f, 0.35f, 0.30f, Sprite.InterfaceAtlas);
        Put("HandHalloween", 0.68f, 0.30f, 0.30f, GloveSprites.Atlas);
        Put("pack.gold.4", 0.365f, 0.36f, 0.27f, Sprite.InterfaceAtlas);
        Put(Icons.SpriteName("EventToken"), 0.04f, 0.08f, 0.13f, Sprite.InterfaceAtlas);
        Put(Icons.SpriteName("EventToken"), 0.85f, 0.06f, 0.11f, Sprite.InterfaceAtlas);

        // Dark at its foot, where the words stand.
        paint.Shader = SKShader.CreateLinearGradient(
            new(0f, room.Top + room.Height * 0.66f),
            new(0f, room.Bottom),
            [Palette.Ink.WithAlpha(0), Palette.Ink.WithAlpha(235)],
            SKShaderTileMode.Clamp
        );
        // Above 66 percent of the height the shade has an alpha of 0, so filling the whole room
        // leaves the upper part as it was.
        canvas.DrawRect(room, paint);
        canvas.Restore();

        void Put(string name, float x, float y, float width, string atlas)
        {
            // A sprite that is not found is left out and the rest is still drawn. The height
            // follows the sprite's own proportions: at 270 across, one of 200 by 100 becomes 135
            // high.
            if (Atlases.Find(atlas, name) is { } sprite)
            {
                float across = room.Width * width;
                var place = SKRect.Create(room.Left + room.Width * x, room.Top + room.Height * y, across, across * sprite.Height / sprite.Width);
                canvas.Save();
                sprite.Draw(canvas, place, scale);
                canvas.Restore();
            }
        }
    }
}
