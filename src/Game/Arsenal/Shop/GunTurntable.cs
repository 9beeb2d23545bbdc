using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.Ui;

namespace SableFen.Game.Arsenal.Shop;

/// <summary>
/// A gun's 3D preview. Dragging rotates it; idle, it sways or turns on. Its models stand only while it is visible.
/// </summary>
public sealed class GunTurntable : Component
{
    private const float Idle = 2.5f,
        Reach = 24f;

    /// <summary>Degrees a second at rest and at most, and what a push loses each second.</summary>
    private const float RotateSpeed = 20f,
        TopSpeed = 25f * RotateSpeed,
        Brake = 20f;

    private readonly Dictionary<string, SceneObject> models = [];
    private ModelStage stage = null!;
    private Sprite drawing = null!;
    private SceneObject pivot = null!;
    private GunDesign? shown;
    private Task<TurningRoom>? measuring;
    private TurningRoom? room;
    private float yaw,
        pitch,
        spin,
        untouched,
        spinLeft,
        slide;
    private Material? material;
    private int framesDrawn;

    /// <summary>It never stops, and goes the way that it was last pushed. Otherwise it comes back to its side view.</summary>
    public bool TurnsOn { get; set; }

    /// <summary>The gun is still flying in.</summary>
    public bool IsSliding => MathF.Abs(slide) > 0.02f;

    private Picture picture => stage.Picture;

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
        float height = MathF.Min(room.Height, room.Width / 1.7f);
        stage = ModelStage.Add(Object);
        stage.Detail = 2f;
        stage.View = 12f;
        stage.Eye.Object.Add<CameraGun3D>();
        pivot = new SceneObject("Turn", stage.Floor);
        Area gun = room.Centre(height * 1.7f, height * 0.6f);
        drawing = Object.AddSprite("Drawing", GunSprites.SpriteName("M1911"), gun);
        new SceneObject("Gun", Object).Add<Exhibit>(exhibit => exhibit.Rect = gun);
        TouchArea hand = Object.Add<TouchArea>();
        hand.Dragged += Turn;
    }

    protected override void Enabled()
    {
        Display.Resized += Fetch;
        Fetch();
    }

    protected override void Disabled()
    {
        Display.Resized -= Fetch;
        foreach (SceneObject model in models.Values)
        {
            model.OrNone()?.Destroy();
        }

        models.Clear();
    }

    protected override void Step()
    {
        FollowCamera();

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
        float lean = float.DegreesToRadians(pitch - Lean);
        if (room != null)
        {
            stage.Frame(room.DistanceAt(lean, stage.Slope) * 2f * stage.Slope.Y);
        }

        pivot.LocalRotation =
            Quaternion.CreateFromAxisAngle(Vector3.UnitX, lean)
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

    /// <summary>
    /// Behind a dialog the camera is off, and the picture keeps what was drawn last. One that was never drawn shows nothing,
    /// or another gun: then the drawing stands in until the camera is back.
    /// </summary>
    private void FollowCamera()
    {
        bool isFilming = stage.Eye.Object.ActiveInScene;
        if (!picture.Object.Active)
        {
            if (isFilming && measuring is { IsCompletedSuccessfully: true })
            {
                Stand(measuring.Result);
            }
        }
        else if (isFilming)
        {
            framesDrawn++;
        }
        else if (framesDrawn < 2)
        {
            ShowDrawing();
        }
    }

    /// <summary>A model is generated on first request; the drawing shows until it is ready.</summary>
    private void Fetch()
    {
        ShowDrawing();
        measuring = shown is { } gun && GameWindow.IsOpen ? Task.Run(() => Measure(gun)) : null;
    }

    private void ShowDrawing()
    {
        picture.Object.Active = false;
        drawing.Object.Active = true;
        framesDrawn = 0;
    }

    private static TurningRoom Measure(GunDesign gun)
    {
        Mesh mesh = Guns.MeshOf(gun);
        mesh.Prepare();
        return new TurningRoom(mesh.Data, HandsSkeleton.Shell);
    }

    private void Stand(TurningRoom measured)
    {
        room = measured;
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
            gun.Get<SkinnedRenderer>()!.ShowPart(HandsSkeleton.Shell, false);
        }

        gun.Active = true;
        Dress();
    }
}
