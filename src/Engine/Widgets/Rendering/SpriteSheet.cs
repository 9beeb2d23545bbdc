using SkiaSharp;

namespace SableFen.Engine;

/// <summary>Where a drawn sprite lies, in pixels.</summary>
internal readonly record struct SpriteRegion(PixelTexture Page, float Left, float Top, float Width, float Height, float Border);

/// <summary>
/// A dynamic texture atlas. Each sprite is rasterised on first use at the exact size it is shown at, so that lines
/// stay sharp on any screen.
/// </summary>
internal sealed class SpriteSheet
{
    private const int PageSize = 2048;
    private const int MaxPages = 4;
    private const int Gap = 2;

    private readonly Dictionary<(SpriteRecipe Sprite, int Width, int Height), SpriteRegion> places = [];
    private readonly Dictionary<SpriteRecipe, Task<SKBitmap>> drawing = [];

    /// <summary>What a slow sprite shows while it is drawn in another size.</summary>
    private readonly Dictionary<SpriteRecipe, SpriteRegion> latest = [];
    private readonly List<Page> pages = [];

    /// <summary>How many sprites were rasterised so far.</summary>
    public int Drawn { get; private set; }

    /// <summary>How often the sheet was full, and began anew.</summary>
    public int Overflows { get; private set; }

    /// <summary>Called before the pages are emptied, to flush pending draws that use them.</summary>
    public Action? Emptying { get; set; }

    /// <summary>Null while a slow sprite is drawn for the first time, in the background.</summary>
    /// <param name="scale">Pixels for a unit.</param>
    public SpriteRegion? Find(SpriteRecipe sprite, int width, int height, float scale)
    {
        if (places.TryGetValue((sprite, width, height), out SpriteRegion place) && place.Page.IsAlive)
        {
            return place;
        }

        if (!sprite.IsSlow || !GameWindow.IsPlaying)
        {
            using SKBitmap bitmap = Draw(sprite, width, height, scale);
            return Add(sprite, bitmap, scale);
        }

        // One size at a time: a window that is being dragged asks for many.
        if (!drawing.TryGetValue(sprite, out Task<SKBitmap>? work) || work.IsCanceled)
        {
            drawing[sprite] = ArtOnDemand.Make(() => Draw(sprite, width, height, scale));
        }
        else if (work.IsCompleted)
        {
            drawing.Remove(sprite);
            using SKBitmap bitmap = work.GetAwaiter().GetResult();
            latest[sprite] = Add(sprite, bitmap, scale);
        }

        return latest.TryGetValue(sprite, out place) && place.Page.IsAlive ? place : null;
    }

    public void Empty()
    {
        Emptying?.Invoke();
        places.Clear();
        latest.Clear();
        pages.ForEach(page => page.Texture.Dispose());
        pages.Clear();
    }

    public static SKBitmap Draw(SpriteRecipe sprite, int width, int height, float scale)
    {
        var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        sprite.Draw(canvas, SKRect.Create(width, height), scale);
        return bitmap;
    }

    private SpriteRegion Add(SpriteRecipe sprite, SKBitmap bitmap, float scale)
    {
        Drawn++;
        FirstUses.Events.Made($"sprite {sprite.Name}");
        SpriteRegion place = Put(bitmap) with { Border = MathF.Round(sprite.Border * scale) };
        return places[(sprite, bitmap.Width, bitmap.Height)] = place;
    }

    private SpriteRegion Put(SKBitmap bitmap)
    {
        if (pages.Exists(page => !page.Texture.IsAlive))
        {
            places.Clear();
            pages.Clear();
        }

        int width = bitmap.Width + Gap;
        int height = bitmap.Height + Gap;
        if (width > PageSize || height > PageSize)
        {
            return new SpriteRegion(PixelTexture.Of(bitmap), 0f, 0f, bitmap.Width, bitmap.Height, 0f);
        }

        (int X, int Y)? spot = null;
        int number = 0;
        for (; number < pages.Count && spot == null; number++)
        {
            spot = pages[number].Take(width, height);
        }

        if (spot == null)
        {
            if (pages.Count == MaxPages)
            {
                Overflows++;
                Empty();
            }

            pages.Add(new Page());
            number = pages.Count;
            spot = pages[^1].Take(width, height);
        }

        PixelTexture texture = pages[number - 1].Texture;
        texture.Write(bitmap, spot!.Value.X, spot.Value.Y);
        return new SpriteRegion(texture, spot.Value.X, spot.Value.Y, bitmap.Width, bitmap.Height, 0f);
    }

    /// <summary>One atlas page, filled by shelf packing.</summary>
    private sealed class Page
    {
        private readonly List<(int Y, int Height, int End)> shelves = [];
        private int top;

        public Page()
        {
            using var empty = new SKBitmap(PageSize, PageSize, SKColorType.Rgba8888, SKAlphaType.Premul);
            empty.Erase(SKColors.Transparent);
            Texture = PixelTexture.Of(empty);
        }

        public PixelTexture Texture { get; }

        public (int X, int Y)? Take(int width, int height)
        {
            int best = -1;
            for (int i = 0; i < shelves.Count; i++)
            {
                bool fits = shelves[i].Height >= height && shelves[i].End + width <= PageSize;
                if (fits && shelves[i].Height <= height * 1.25f + 4f && (best < 0 || shelves[i].Height < shelves[best].Height))
                {
                    best = i;
                }
            }

            if (best < 0)
            {
                if (top + height > PageSize)
                {
                    return null;
                }

                best = shelves.Count;
                shelves.Add((top, height, 0));
                top += height;
            }

            (int y, int high, int end) = shelves[best];
            shelves[best] = (y, high, end + width);
            return (end, y);
        }
    }
}
