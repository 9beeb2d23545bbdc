using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Ui;

/// <summary>
/// Shows models within a screen. They stand far below every scene with a camera and a lamp of their own, and only while the
/// picture is shown.
/// </summary>
public sealed class ModelStage : Component
{
    public Picture Picture { get; private set; } = null!;

    /// <summary>The models' parent.</summary>
    public SceneObject Floor { get; private set; } = null!;

    public Camera Eye { get; private set; } = null!;

    /// <summary>Vertical, in degrees. A narrow view swells less what turns towards it.</summary>
    public float View
    {
        get => Eye.FieldOfView;
        set => Eye.FieldOfView = value;
    }

    /// <summary>Pixels drawn for each that is shown, in both directions. More than one smooths the edges.</summary>
    public float Detail { get; set; } = 1.5f;

    /// <summary>The picture fills the room of its parent.</summary>
    public static ModelStage Add(SceneObject parent) => parent.Add<ModelStage>(stage => stage.Build());

    /// <summary>Half the picture's width and height, a metre from the camera.</summary>
    public Vector2 Slope => new Vector2(Picture.Width / MathF.Max(1f, Picture.Height), 1f) * MathF.Tan(View * MathF.PI / 360f);

    /// <summary>Moves the camera so that its picture is so many metres high.</summary>
    /// <param name="middle">Metres above the floor.</param>
    /// <param name="looksDown">Degrees.</param>
    public void Frame(float height, float middle = 0f, float looksDown = 0f)
    {
        Quaternion rotation = Angles.ToRotation(looksDown, 0f);
        float distance = height / 2f / Slope.Y;
        Eye.Object.SetLocalPose(Vector3.UnitY * middle - Vector3.Transform(Vector3.UnitZ * distance, rotation), rotation);
    }

    protected override void Enabled()
    {
        StageLight.Current.TurnOn();
        Floor.Active = true;
        Display.Resized += Fit;
        Fit();
    }

    protected override void Disabled()
    {
        Display.Resized -= Fit;
        Floor.OrNone()?.Active = false;
        StageLight.Current.TurnOff();
    }

    protected override void Destroyed() => Floor.OrNone()?.Destroy();

    private void Build()
    {
        Picture = Object.AddPicture("Model", Object.Room());
        Floor = new SceneObject(nameof(ModelStage))
        {
            LocalPosition = new Vector3(0f, -300f, 0f),
            SurvivesScenes = true,
            Active = false,
        };
        new SceneObject("Lamp", Floor) { LocalRotation = Angles.LookRotation(new Vector3(0.5f, -0.65f, 0.6f)) }.Add<MainLight>(
            lamp => (lamp.Color, lamp.Shadow) = (new Color(1.92f, 1.68f, 1.32f), 0f)
        );
        Eye = new SceneObject("Eye", Floor).Add<Camera>(camera =>
        {
            camera.Order = -5f;
            camera.Background = Color.Clear;
            camera.FieldOfView = 24f;
            camera.Far = 60f;
        });
    }

    private void Fit()
    {
        Vector2 pixels = Vector2.Max(Picture.Size * Display.Scale * Detail, new Vector2(16f));
        (int width, int height) = ((int)pixels.X, (int)pixels.Y);
        if (Eye.Target is not { } target || target.Width != width || target.Height != height)
        {
            Picture.Texture = Eye.Target = new RenderTexture(width, height);
        }
    }
}
