/*
 * Renders one model into a picture's texture, with a lamp and an eye camera of its own. Created
 * swaps the place's lights and atmosphere for these, and Destroyed puts them back. Frame moves the
 * eye that Created makes, so it can only be called after that.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Preview;

/// <summary>
/// Camera and light of the previewer, far below the loaded place. There is one main light and one atmosphere, so those of the
/// place are set aside for as long as it stands.
/// </summary>
internal sealed class PreviewStage : Component
{
    private const float View = 24f,
        LooksDown = 7f;

    private readonly List<MainLight> placeLights = [];
    private Atmosphere placeAtmosphere = null!;
    private Picture picture = null!;
    private Camera eye = null!;

    public static PreviewStage Build(Picture picture) =>
        new SceneObject("ZombieStage") { LocalPosition = new Vector3(0f, -300f, 0f) }.Add<PreviewStage>(stage =>
            stage.picture = picture
        );

    public void Frame(PreviewPose pose)
    {
        Quaternion rotation = Angles.ToRotation(LooksDown, 0f);
        // Half the height over the tangent of half the view angle: a Frame of 2.5 gives 1.25 / tan
        // 12°, about 5.9 metres.
        float distance = pose.Frame / 2f / MathF.Tan(View * MathF.PI / 360f);
        eye.Object.SetLocalPose(Vector3.UnitY * pose.Middle - Vector3.Transform(Vector3.UnitZ * distance, rotation), rotation);
    }

    protected override void Created()
    {
        // Only lights that are on are noted, so one that was off stays off afterwards. This comes
        // before the lamp is added, or the lamp would be switched off too.
        placeLights.AddRange(Find.All<MainLight>().Where(light => light.On));
        placeLights.ForEach(light => light.On = false);
        placeAtmosphere = Atmosphere.Current;
        Atmosphere.Current = new Atmosphere
        {
            SkyLight = new Color(0.32f, 0.40f, 0.43f),
            GroundLight = new Color(0.13f, 0.11f, 0.09f),
            RimLight = new Color(0.36f, 0.52f, 0.60f),
            FogDensity = 0f,
            Exposure = 1f,
        };
        new SceneObject("Lamp", Object) { LocalRotation = Angles.LookRotation(new Vector3(0.6f, -0.5f, 0.65f)) }.Add<MainLight>(
            light => light.Color = new Color(1.9f, 1.62f, 1.25f)
        );
        eye = new SceneObject("Eye", Object).Add<Camera>(camera =>
        {
            camera.Order = -5f;
            camera.Background = Color.Clear;
            camera.FieldOfView = View;
            camera.Near = 0.5f;
            camera.Far = 60f;
        });
        Fit();
        Display.Resized += Fit;
    }

    protected override void Destroyed()
    {
        Display.Resized -= Fit;
        Atmosphere.Current = placeAtmosphere;
        // A light may be gone by now, and OrNone lets it be skipped.
        placeLights.ForEach(light => light.OrNone()?.On = true);
    }

    /// <summary>More pixels than it is shown at, which smooths its edges.</summary>
    private void Fit()
    {
        // The floor of 16 keeps the texture from having no pixels while the picture has no size.
        Vector2 pixels = Vector2.Max(picture.Size * Display.Scale * 1.5f, new Vector2(16f));
        picture.Texture = eye.Target = new RenderTexture((int)pixels.X, (int)pixels.Y);
    }
}
