/*
 * Captures the screen, saves it as a small PNG and passes it to the social network's program.
 * ShareScreenshotByNativeApp is a coroutine: it waits for the frame, scales it with ScaleTexture,
 * writes the file and only then opens the address, as that carries just the file's path. Where the
 * program is not installed, it offers the store instead.
 */
using SableFen.Engine;
using SableFen.Game.Net;
using SableFen.Game.Ui;
using SkiaSharp;

namespace SableFen.Game.Core;

/// <summary>Sharing a screenshot through the social network's own program.</summary>
public static partial class VUtil
{
    private const string SocialApp = "com.facebook.katana";
    private const string ShareHashtag = "#SableFen";
    private const int SharedWidth = 480;

    /// <summary>
    /// Keeps the screen's shape and drops the fraction: a width of 480 on a screen of 1366 by 768
    /// gives 269.87, so 269.
    /// </summary>
    public static int GetScreenHeightWithRatio(int targetWidth) => (int)(targetWidth / ((float)Screen.Width / Screen.Height));

    /// <summary>Bilinear, to the screen's shape.</summary>
    public static TextureData ScaleTexture(TextureData source, int targetWidth)
    {
        using SKImage whole = ImageOf(source);
        // Colour type and alpha come from the source, so the bytes keep the RGBA layout that
        // ImageOf expects. The height comes from the screen and not from the source, so a source
        // of another shape is stretched.
        using var small = new SKBitmap(whole.Info.WithSize(targetWidth, GetScreenHeightWithRatio(targetWidth)));
        whole.ScalePixels(small.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear));
        return new TextureData(small.Width, small.Height, small.Bytes);
    }

    public static bool CheckPackageAppIsPresent(string package) => VSystem.instance.Apps.IsInstalled(package);

    /// <param name="number">1 adds the game's hashtag, 2 its store page as well.</param>
    public static IEnumerator<Wait> ShareScreenshotByNativeApp(int number)
    {
        Task<TextureData> shot = Renderer.CaptureFrame();
        // Reading Result before the capture is complete would block the game loop.
        yield return Wait.Until(() => shot.IsCompleted);
        // The name is exact to the second; a second shot within it replaces the first.
        string path = Path.Combine(Run.Current.Settings.DataFolder ?? Path.GetTempPath(), $"{Clock.Now:yyyy-MM-dd-HHmmss}.png");
        using (SKImage image = ImageOf(ScaleTexture(shot.Result, SharedWidth)))
        using (SKData png = image.Encode(SKEncodedImageFormat.Png, 100))
        {
            File.WriteAllBytes(path, png.ToArray());
        }

        CDebug.Log(path);
        VSystem game = VSystem.instance;
        if (CheckPackageAppIsPresent(SocialApp))
        {
            // Any number but 1 and 2 shares the picture alone.
            string hashtag = number is 1 or 2 ? $"&hashtag={MyEscapeURL(ShareHashtag)}" : "";
            string page = number == 2 ? $"&href={MyEscapeURL(NetworkInfos.StorePage)}" : "";
            game.OpenURL($"fb://share?picture={MyEscapeURL(path)}{hashtag}{page}");
        }
        else
        {
            VMessageBox.instance.Show(
                VMessageType.Question,
                UiScreen.Say("Infos"),
                UiScreen.Say("You need install facebook app. Go to store?"),
                VSystem.AfterHiding(() => game.OpenURL($"market://details?id={SocialApp}")),
                VMessageBox.instance.Hide
            );
        }
    }

    /// <summary>
    /// The pixels are copied, so the image does not depend on data afterwards. The caller has to
    /// dispose of it.
    /// </summary>
    private static SKImage ImageOf(TextureData data) =>
        SKImage.FromPixelCopy(new SKImageInfo(data.Width, data.Height, SKColorType.Rgba8888, SKAlphaType.Opaque), data.Pixels);
}
