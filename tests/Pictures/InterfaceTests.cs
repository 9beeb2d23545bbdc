/*
 * Builds interface scenes in the studio and judges the pictures by numbers instead of comparing
 * them with stored images. A test hands Studio.Shot a name and a callback that builds the scene,
 * then reads contrast, shares of pixels or single pixels from the screenshot it returns. Places in
 * a picture are fractions of its width and height, counted from the upper left.
 */
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using Color = SableFen.Engine.Color;

namespace SableFen.Pictures;

public sealed class InterfaceTests
{
    [PictureFact]
    public void All_controls_are_drawn()
    {
        Screenshot shot = Studio.Shot("controls", ControlSheet.Build);
        Assert.True(shot.Contrast > 0.1, $"contrast {shot.Contrast}");
    }

    [PictureFact]
    public void Paintings_fill_screens_of_any_shape()
    {
        var bay = new Painting("bay", NightHarbour.PaintBay);
        var street = new Painting("street", NightHarbour.PaintStreet);
        // The chart's painter also takes the state of its regions, so a lambda binds one cleared
        // and one current region to fit the same canvas-and-size form as the other two.
        var chart = new Painting("chart", (canvas, size) =>
            HarbourChart.Paint(canvas, size, [RegionState.Cleared, RegionState.Current])
        );
        foreach (
            (string name, IPainting painting, int width, int height) in ((string, IPainting, int, int)[])
                [
                    ("bay", bay, 1280, 720),
                    ("bay-narrow", bay, 1024, 768),
                    ("bay-wide", bay, 1280, 540),
                    ("street", street, 1280, 720),
                    ("street-narrow", street, 1024, 768),
                    ("chart", chart, 1280, 720),
                    ("chart-narrow", chart, 1024, 768),
                    ("chart-wide", chart, 1280, 540),
                ]
        )
        {
            Screenshot shot = Studio.Shot(name, () =>
            {
                // The size is set before the root is created and its room is read, so that
                // painting and title are laid out for this shape: 4:3 at 1024 by 768, about 2.37:1
                // at 1280 by 540.
                Studio.Resize(width, height);
                SceneObject root = UiRoot.Create("Root").Object;
                root.AddPicture("Painting", root.Room(), painting);
                root.AddTitle("Title", "Sable Fen", root.Room().Inset(60f).TopPart(86f));
            });
            Assert.True(shot.Contrast > 0.05, $"{name}: contrast {shot.Contrast}");
        }
    }

    /// <summary>The worst that a place can hold behind the battle's words: a sign's white light.</summary>
    [PictureFact]
    public void Words_over_a_bright_sign_have_dark_ground_between_their_letters()
    {
        Screenshot shot = Studio.Shot("words-over-light", () =>
        {
            SceneObject root = UiRoot.Create("Root").Object;
            root.AddFill("Sign", root.Room(), Color.White);
            Label words = root.AddLabel("Words", "WAVE 2 OF 3", TypeScale.Button, root.Room(), Palette.Danger, TextAlign.Centre);
            words.Backing = TextBacking.Ground;
        });
        // A thin strip through the middle of the words: neither letter nor gap may exceed half in
        // green. The second area, just below the words, must still be fully white, which shows
        // that the backing stays close to the text and the sign is really there.
        Assert.Equal(0, shot.Share(0.47, 0.495, 0.53, 0.505, color => color.G > 0.5f));
        Assert.Equal(1, shot.Share(0.47, 0.55, 0.53, 0.6, color => color.G > 0.95f));
    }

    /// <summary>The locker shows its guns this way: a camera of their own draws into a render texture among the widgets.</summary>
    [PictureFact]
    public void A_render_texture_is_upright_in_the_ui()
    {
        Screenshot shot = Studio.Shot("camera-picture", () =>
        {
            StudioLight.Build(4f, 0.8f);
            Camera.Main!.Background = Color.Black;
            // At 4 units a view of 30 degrees reaches about 1.07 to either side of its middle. The
            // red box, 0.5 above the eye, therefore lies nearly halfway to the upper edge, and the
            // blue one as far below.
            DrawingTests.AddBox(new Vector3(-0.4f, 1.4f, 0f), Color.Red);
            DrawingTests.AddBox(new Vector3(0.4f, 0.4f, 0f), new Color(0f, 0f, 1f));
            var target = new RenderTexture(400, 400);
            Camera cameraObject = new SceneObject("Eye") { LocalPosition = new Vector3(0f, 0.9f, -4f) }.Add<Camera>();
            cameraObject.Target = target;
            cameraObject.Order = -1f;
            cameraObject.Background = Color.Clear;
            cameraObject.FieldOfView = 30f;
            SceneObject root = UiRoot.Create("Root").Object;
            root.AddFill("Ground", root.Room(), Palette.Plate);
            root.AddPicture("Gun", new Area(0f, 0f, 400f, 400f), texture: target);
        });
        Color upperLeft = shot.PixelAt(0.44, 0.35),
            lowerRight = shot.PixelAt(0.56, 0.65),
            corner = shot.PixelAt(0.6, 0.3),
            ground = shot.PixelAt(0.1, 0.5);
        // Upside down, red would move to the lower left and this point would miss it. The corner
        // has no box, so it must match the plate exactly: the clear background may leave no tint.
        Assert.True(upperLeft.R > upperLeft.B * 2f, $"upper left: {upperLeft}");
        Assert.True(lowerRight.B > lowerRight.R * 2f, $"lower right: {lowerRight}");
        Assert.Equal(ground, corner);
    }
}
