using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Marks;

/// <summary>One arrow of the radar: hidden while its target can be seen, redder the nearer it is.</summary>
public sealed class RadaObjectController : Component
{
    public const string Path = "Prefab/UI/RadaMarker";

    private const float minDistance = 2.5f,
        Farthest = 500f,
        Ring = 215f;

    /// <summary>So much nearer to the middle an arrow that points straight down stands, or it would point at the grenades' button.</summary>
    private const float AboveButtons = 70f;

    /// <summary>Metres within which a zombie strikes: its arrow is large and throbs.</summary>
    private const float Strikes = 4f;

    /// <summary>Sides of the arrow, and how much larger that of who strikes is.</summary>
    private const float Side = 26f,
        Large = 2f;

    /// <summary>Seconds after which an arrow is there to stay, and may be explained.</summary>
    private const float Flash = 0.5f;

    /// <summary>Where the chest is, as a share of the way from the feet to the head. Whoever shows only his feet is not seen.</summary>
    private const float Chest = 0.65f;

    private Sprite image = null!;
    private Rada rada = null!;
    private SceneObject? zombie;
    private float height,
        shownFor;
    private bool isLarge,
        isMerged;

    /// <summary>Seconds left; 0 for no limit.</summary>
    public float timeDespawn { get; set; }

    public bool IsShown => image.Color.A > 0f;

    /// <summary>By this arrow, or by a nearer zombie's that points the same way.</summary>
    public bool IsPointedAt => IsShown || isMerged;

    /// <summary>What it points to.</summary>
    public SceneObject? Target => zombie;

    /// <summary>Metres from the player.</summary>
    internal float Distance { get; private set; }

    internal void Init(Rada rada, SceneObject target, float seconds)
    {
        this.rada = rada;
        zombie = target;
        timeDespawn = seconds;
        height = target.Get<BoxCollider>()?.Size.Y ?? 1f;
        Hide();
        Follow();
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var root = new SceneObject("RadaMarker");
        root.Add<Widget>();
        Sprite arrow = root.AddSprite("Arrow", "arrow", new Area(0f, Ring, Side, Side), MarkSprites.Atlas);
        root.Add<RadaObjectController>(marker => marker.image = arrow);
        return root;
    }

    protected override void Step()
    {
        if (timeDespawn > 0f)
        {
            timeDespawn -= Clock.Delta;
            if (timeDespawn <= 0f)
            {
                rada.Despawn(Object);
                return;
            }
        }

        Follow();
    }

    private void Follow()
    {
        ZombieBase? walker = zombie.Exists() ? zombie.Get<ZombieBase>() : null;
        if (!zombie.Exists() || walker is not null && (walker.isDead() || walker.isDespawned))
        {
            rada.Despawn(Object);
            return;
        }

        Vector3 foot = zombie.Position,
            head = walker?.headCollider.OrNone()?.Object.Position ?? foot + new Vector3(0f, height, 0f),
            chest = Vector3.Lerp(foot, head, Chest);
        if (Camera.Main is not { } camera || VSystem.instance?.player?.AlreadyDead() == true) // He may get up again.
        {
            Hide();
            return;
        }

        bool strikes = Vector3.Distance(camera.Object.Position, head) < Strikes;
        if ((SceneMark.IsSeen(camera, chest) || SceneMark.IsSeen(camera, head)) && !(strikes && IsBehindGun(camera, head)))
        {
            Hide();
            return;
        }

        // Beside the player, the feet would have the arrow point to the ground.
        Vector3 local = camera.Object.ToLocal(strikes ? head : foot);
        local = local.Length() < 1e-5f ? Vector3.Zero : Vector3.Normalize(local);
        Distance = Vector3.Distance(camera.Object.Position, foot);
        float near = Distance > Farthest ? 0f : minDistance / Math.Max(Distance, 1e-3f);
        image.Color = new Color(1f, 0.8f - near, 0.8f - near, Distance > Farthest ? 0f : near + 0.7f);

        (isLarge, isMerged) = (strikes, false);
        image.Object.LocalScale = Vector3.One * (strikes ? Large + 0.3f * MathF.Sin(Clock.Time * 12f) : 1f);

        // Who looks up has those behind him over his head, but nobody turns round that way.
        float up = local.Z < 0f ? -MathF.Abs(local.Y) : local.Y;
        float angle = AngleTo(local.X, up);
        Object.LocalAngles = new Vector3(0f, 0f, angle);
        float down = MathF.Max(0f, -MathF.Cos(angle * MathF.PI / 180f));
        image.Object.LocalPosition = new Vector3(0f, Ring - AboveButtons * down, 0f);
        shownFor += Clock.Delta;
        if (shownFor > Flash)
        {
            MainUIEvent.Instance?.ExplainArrows();
        }
    }

    /// <param name="isMerged">Another arrow points there.</param>
    internal void Hide(bool isMerged = false)
    {
        this.isMerged = isMerged;
        shownFor = 0f;
        image.Color = Color.White.WithAlpha(0f);
    }

    /// <summary>They would touch each other on the screen, however they are turned.</summary>
    internal bool Meets(RadaObjectController other) => Vector2.Distance(Middle, other.Middle) < Reach + other.Reach;

    private float Reach => Side * (isLarge ? Large : 1f) * MathF.Sqrt(0.5f);

    private Vector2 Middle
    {
        get
        {
            (float sin, float cos) = MathF.SinCos(Object.LocalAngles.Z * MathF.PI / 180f);
            return image.Object.LocalPosition.Y * new Vector2(-sin, cos);
        }
    }

    /// <summary>
    /// The whole head. The player's own gun fills the lower right of the view, below a line that falls from its muzzle to the corner. Near
    /// the muzzle it is too thin to hide anybody.
    /// </summary>
    private static bool IsBehindGun(Camera camera, Vector3 head) =>
        camera.ToViewport(head) is { X: > 0.65f } view && view.Y < 0.91f - view.X;

    /// <summary>Degrees to the left of straight up.</summary>
    internal static float AngleTo(float x, float y) => MathF.Atan2(-x, y) * 180f / MathF.PI;

    /// <summary>Idle markers outlive the battle, and must not keep its zombies.</summary>
    internal void Release()
    {
        zombie = null;
        rada = null!;
    }
}
