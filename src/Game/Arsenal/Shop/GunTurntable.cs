using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>
/// A gun's 3D preview. Dragging rotates it; idle, it sways or turns on. It is staged far below every scene with a camera of
/// its own, and only while visible.
/// </summary>
public sealed class GunTurntable : Component
{
    private const float View = 24f,
        Idle = 2.5f,
        Reach = 24f;

    /// <summary>Degrees a second at rest and at most, and what a push loses each second.</summary>
    private const float RotateSpeed = 20f,
        TopSpeed = 25f * RotateSpeed,
        Brake = 20f;

    private static readonly Vector3 StageOrigin = new(0f, -300f, 0f);

    private static readonly Atmosphere previewAtmosphere = new()
    {
        SkyLight = new Color(0.30f, 0.36f, 0.33f),
        GroundLight = new Color(0.20f, 0.17f, 0.11f),
        RimLight = new Color(0.30f, 0.31f, 0.28f),
        Exposure = 0.95f,
    };

    private readonly Dictionary<string, SceneObject> models = [];
    private Picture picture = null!;
    private Sprite drawing = null!;
    private SceneObject? bench;
    private SceneObject pivot = null!;
    private Camera eye = null!;
    private Atmosphere outside = null!;
    private RenderTexture? target;
    private GunDesign? shown;
    private Task<Bounds>? measuring;
    private float yaw,
        pitch,
        spin,
        untouched,
        spinLeft,
        slide;
    private Material? material;

    /// <summary>It never stops, and goes the way that it was last pushed. Otherwise it comes back to its side view.</summary>
    public bool TurnsOn { get; set; }

    /// <summary>The gun is still flying in.</summary>
    public bool IsSliding => MathF.Abs(slide) > 0.02f;

    /// <summary>Degrees by which a flat gun, the crossbow, leans towards the viewer.</summary>
    private float Lean => MathF.Min(shown?.CardRoll ?? 0f, Reach);

    public static GunTurntable Add(SceneObject parent, string name, Area place) =>
        parent.AddGroup(name, place).Object.Add<GunTurntable>();

    public void Show(ItemConfig gun)
    {
        string look = GunSkinManager.GetSpriteName(gun.idItem);
        drawing.SpriteName = look;
        drawing.SpriteName = VUtil.CheckAtlatHaveSprite(drawing) ? look : "";
        material = BundleUtil.LoadGunMaterial(gun.picName, gun.materialName + look[gun.picName.Length..]);
        GunDesign? design = Guns.All.FirstOrDefault(one => one.Name == gun.animName);
        if (design != shown)
        {
            shown = design;
            yaw = 0f;
            pitch = 0f;
            spin = TurnsOn ? RotateSpeed : 0f;
            untouched = Idle;
            Fetch();
        }

        Dress();
    }

    /// <param name="side">-1 from the left, 1 from the right.</param>
    public void FlyIn(int side) => slide = side;

    /// <summary>One quick spin, to show that the gun has changed.</summary>
    public void Spin() => spinLeft = 360f;

    protected override void Created()
    {
        Area room = Object.Room();
        picture = Object.AddPicture("Model", room);
        drawing = Object.AddSprite(
            "Drawing",
            GunSprites.SpriteName("M1911"),
            room.Centre(room.Height * 1.7f, room.Height * 0.6f)
        );
        TouchArea hand = Object.Add<TouchArea>();
        hand.Dragged += Turn;
    }

    protected override void Enabled()
    {
        outside = Atmosphere.Current;
        Atmosphere.Current = previewAtmosphere;
        Display.Resized += Fit;
        Build();
    }

    protected override void Disabled()
    {
        Atmosphere.Current = outside;
        Display.Resized -= Fit;
        bench.OrNone()?.Destroy();
        bench = null;
        models.Clear();
    }

    protected override void Step()
    {
        if (!bench.Exists())
        {
            Build();
        }

        if (measuring is { IsCompletedSuccessfully: true } && !picture.Object.Active)
        {
            Stand(measuring.Result);
        }

        float time = Clock.RealDelta;
        untouched += time;
        slide *= MathF.Exp(-14f * time);
        Widget frame = Object.Get<Widget>()!;
        frame.Alpha = 1f - MathF.Abs(slide);
        picture.Object.LocalPosition = drawing.Object.LocalPosition = new Vector3(slide * frame.Width * 0.6f, 0f, 0f);
        yaw += spin * time;
        spin = TurnsOn
            ? MathF.CopySign(MathF.Max(MathF.Abs(spin) - Brake * time, RotateSpeed), spin)
            : spin * MathF.Exp(-3f * time);
        if (spinLeft > 0f)
        {
            float step = MathF.Min(spinLeft, MathF.Max(60f, spinLeft * 4f) * time);
            spinLeft -= step;
            yaw += step;
        }
        else if (untouched > Idle && !TurnsOn)
        {
            // Eases back to the rest angle, with a slight sway.
            float rest = MathF.Sin((float)Clock.RealTime * 0.45f) * 20f;
            float yawError = MathF.IEEERemainder(rest - yaw, 360f);
            yaw += yawError * (1f - MathF.Exp(-1.6f * time));
        }

        pitch *= untouched > Idle ? MathF.Exp(-1.6f * time) : 1f;

        pivot.LocalRotation =
            Quaternion.CreateFromAxisAngle(Vector3.UnitX, (pitch - Lean) * MathF.PI / 180f)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitY, (90f - yaw) * MathF.PI / 180f);
    }

    private void Dress()
    {
        if (shown != null && material != null && models.TryGetValue(shown.Name, out SceneObject? model))
        {
            model.Get<SkinnedRenderer>()!.Material = material;
        }
    }

    private void Turn(Vector2 moved)
    {
        untouched = 0f;
        yaw += moved.X * 0.6f;
        float push = moved.X * 0.6f / MathF.Max(Clock.RealDelta, 0.008f) * 0.5f;
        spin = push == 0f && TurnsOn ? spin : Math.Clamp(push, -TopSpeed, TopSpeed);
        pitch = Math.Clamp(pitch - moved.Y * 0.3f, -Reach, Reach);
    }

    private void Build()
    {
        models.Clear();
        bench = new SceneObject("GunBench") { LocalPosition = StageOrigin, SurvivesScenes = true };
        new SceneObject("Lamp", bench) { LocalRotation = Angles.LookRotation(new Vector3(0.45f, -0.85f, 0.50f)) }.Add<MainLight>(
            light =>
            {
                light.Color = new Color(1.90f, 1.72f, 1.38f);
                light.Shadow = 0f;
            }
        );
        pivot = new SceneObject("Turn", bench);
        eye = new SceneObject("Eye", bench).Add<Camera>(camera =>
        {
            camera.Order = -5f;
            camera.Background = Color.Clear;
            camera.FieldOfView = View;
            camera.Far = 10f;
        });
        eye.Object.Add<Ui.CameraGun3D>();
        Fit();
    }

    /// <summary>A picture of twice the pixels it is shown at, which smooths its edges.</summary>
    private void Fit()
    {
        Vector2 pixels = picture.Size * Display.Scale * 2f;
        int width = Math.Max(16, (int)pixels.X);
        int height = Math.Max(16, (int)pixels.Y);
        target = target?.Width == width && target.Height == height ? target : new RenderTexture(width, height);
        eye.Target = target;
        picture.Texture = target;
        Fetch();
    }

    /// <summary>A model is generated on first request; the icon shows until it is ready.</summary>
    private void Fetch()
    {
        picture.Object.Active = false;
        drawing.Object.Active = true;
        measuring = shown is { } gun && GameWindow.IsOpen ? Task.Run(() => Guns.MeshOf(gun).Bounds) : null;
    }

    private void Stand(Bounds room)
    {
        picture.Object.Active = true;
        drawing.Object.Active = false;
        foreach (SceneObject model in models.Values)
        {
            model.Active = false;
        }

        if (!models.TryGetValue(shown!.Name, out SceneObject? gun))
        {
            models[shown.Name] = gun = new SceneObject(shown.Name, pivot) { LocalPosition = -room.Centre };
            GunModel.Build(gun, shown);
            gun.Get<SkinnedRenderer>()!.ShowPart(HandsSkeleton.Grenade, false);
        }

        gun.Active = true;
        Dress();

        // As close as its length allows at any rotation.
        float shape = picture.Width / MathF.Max(1f, picture.Height);
        float height = MathF.Max(
            room.Size.Z * 1.1f / shape,
            (room.Size.Y + room.Size.X * MathF.Sin(float.DegreesToRadians(Lean))) * 1.15f
        );
        eye.Object.LocalPosition = new Vector3(0f, 0f, -height / 2f / MathF.Tan(View * MathF.PI / 360f));
    }
}
