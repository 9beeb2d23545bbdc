using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Seasons.Pvp;

/// <summary>
/// Shows a figure on a screen, which can be turned by dragging. It stands far below every scene with a camera and a light of
/// its own, and only while the screen shows.
/// </summary>
public sealed class FighterStage : Component
{
    private const float View = 24f,
        Facing = 168f,
        Height = 2.1f;

    private static readonly Atmosphere previewAtmosphere = new()
    {
        SkyLight = new Color(0.32f, 0.38f, 0.38f),
        GroundLight = new Color(0.18f, 0.15f, 0.11f),
        RimLight = new Color(0.34f, 0.42f, 0.44f),
        Exposure = 1f,
    };

    private Picture picture = null!;
    private SceneObject bench = null!,
        figure = null!;
    private Camera eye = null!;
    private Atmosphere outside = null!;
    private float yaw = Facing,
        untouched;

    public static FighterStage Add(SceneObject parent, string name, Area place, SceneObject figure) =>
        parent.AddGroup(name, place).Object.Add<FighterStage>(stage => stage.Build(figure));

    protected override void Enabled()
    {
        outside = Atmosphere.Current;
        Atmosphere.Current = previewAtmosphere;
        bench.Active = true;
        Display.Resized += Fit;
        Fit();
    }

    protected override void Disabled()
    {
        Atmosphere.Current = outside;
        bench.OrNone()?.Active = false;
        Display.Resized -= Fit;
    }

    protected override void Destroyed() => bench.OrNone()?.Destroy();

    /// <summary>Left alone it turns back and sways a little.</summary>
    protected override void Step()
    {
        untouched += Clock.RealDelta;
        if (untouched > 2.5f)
        {
            float rest = Facing + MathF.Sin((float)Clock.RealTime * 0.4f) * 12f;
            yaw += MathF.IEEERemainder(rest - yaw, 360f) * (1f - MathF.Exp(-1.6f * Clock.RealDelta));
        }

        figure.LocalRotation = Angles.ToRotation(0f, yaw);
    }

    private void Build(SceneObject shown)
    {
        figure = shown;
        picture = Object.AddPicture("Model", Object.Room());
        Object.Add<TouchArea>().Dragged += moved =>
        {
            untouched = 0f;
            yaw -= moved.X * 0.6f;
        };
        bench = new SceneObject("FighterBench")
        {
            LocalPosition = new Vector3(40f, -300f, 0f),
            SurvivesScenes = true,
            Active = false,
        };
        figure.SetParent(bench, keepPose: false);
        new SceneObject("Lamp", bench) { LocalRotation = Angles.LookRotation(new Vector3(0.5f, -0.6f, 0.65f)) }.Add<MainLight>(
            light =>
            {
                light.Color = new Color(1.95f, 1.7f, 1.35f);
                light.Shadow = 0f;
            }
        );
        float distance = Height / 2f / MathF.Tan(View * MathF.PI / 360f);
        eye = new SceneObject("Eye", bench) { LocalPosition = new Vector3(0f, Height / 2f - 0.08f, -distance) }.Add<Camera>(
            camera =>
            {
                camera.Order = -5f;
                camera.Background = Color.Clear;
                camera.FieldOfView = View;
                camera.Far = 12f;
            }
        );
    }

    /// <summary>More pixels than it is shown at, which smooths its edges.</summary>
    private void Fit()
    {
        Vector2 pixels = Vector2.Max(picture.Size * Display.Scale * 1.5f, new Vector2(16f));
        picture.Texture = eye.Target = new RenderTexture((int)pixels.X, (int)pixels.Y);
    }
}
