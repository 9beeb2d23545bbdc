using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;

namespace SableFen.Game.Campaign;

/// <summary>The world map's view: drag to pan with inertia, wheel to zoom.</summary>
public sealed class ChartView : Component
{
    /// <summary>The texture is this much larger than the window, so that it stays sharp when zoomed in.</summary>
    public const float TextureScale = 1.4f;

    private readonly List<(SceneObject Thing, Vector2 Place)> pinned = [];
    private IReadOnlyList<RegionState>? shown;
    private Picture sheet = null!;
    private SceneObject eye = null!;
    private Vector2 offset;
    private Vector2 speed;
    private float zoom;
    private bool held;

    /// <summary>Markers on the map. They keep their size at any zoom.</summary>
    public SceneObject Pins { get; private set; } = null!;

    /// <summary>What moves over the map, but under its markers: their names stay readable.</summary>
    public SceneObject Air { get; private set; } = null!;

    public PinchZoom Pinch { get; private set; } = null!;
    public SceneObject Clouds { get; private set; } = null!;

    /// <summary>The chart as it is painted now, once it has been shown.</summary>
    public Texture? Texture => sheet.Painted;

    /// <summary>Tints each region by its state.</summary>
    public void Show(IReadOnlyList<RegionState> states)
    {
        if (shown == null || !shown.SequenceEqual(states))
        {
            shown = states;
            sheet.Painting = Backdrops.Chart(states);
        }
    }

    /// <summary>Adds a marker at a position measured from the map's upper left corner.</summary>
    public void Pin(SceneObject thing, float x, float y)
    {
        pinned.Add((thing, new Vector2(x, y)));
        thing.Get<TouchArea>()?.Dragged += Drag;
        Arrange();
    }

    protected override void Created()
    {
        Area room = Object.Room();
        sheet = Object.AddPicture("Sheet", room.Centre(room.Width * TextureScale, room.Height * TextureScale));
        sheet.KeepsAspect = false;
        eye = new SceneObject("Eye", Object);
        Clouds = Enviroment_Cloud.Add(Object, eye).Object;
        Air = Object.AddGroup("Air", room).Object;
        Pins = Object.AddGroup("Pins", room).Object;
        TouchArea touch = Object.Add<TouchArea>();
        touch.Pressed += down => held = down;
        touch.Dragged += Drag;
        Pinch = Object.Add<PinchZoom>();
        zoom = Pinch.Magnification;
        Arrange();
    }

    protected override void Enabled() => Display.Resized += FollowWindow;

    protected override void Disabled() => Display.Resized -= FollowWindow;

    protected override void Step()
    {
        float goal = Pinch.Magnification;
        bool moves = MathF.Abs(goal - zoom) > 0.001f || (!held && speed.LengthSquared() > 16f);
        if (!moves)
        {
            return;
        }

        float time = Clock.RealDelta;
        float before = zoom;
        zoom += (goal - zoom) * (1f - MathF.Exp(-12f * time));
        offset *= zoom / before;
        if (!held)
        {
            offset += speed * time;
            speed *= MathF.Exp(-5f * time);
        }

        Arrange();
    }

    private void Drag(Vector2 moved)
    {
        if (VTutorialManager.IsAnyActive)
        {
            return;
        }

        offset += moved;
        speed = Vector2.Lerp(speed, moved / Math.Max(Clock.RealDelta, 0.001f), 0.5f);
        Arrange();
    }

    private void FollowWindow()
    {
        Vector2 size = Object.Get<Widget>()!.Size;
        sheet.Size = size * TextureScale;
        Arrange();
    }

    private void Arrange()
    {
        Vector2 room = Object.Get<Widget>()!.Size;
        Vector2 spare = room * (zoom - 1f) / 2f;
        offset = Vector2.Clamp(offset, -spare, spare);
        sheet.Object.LocalPosition = new Vector3(offset, 0f);
        eye.LocalPosition = -sheet.Object.LocalPosition;
        sheet.Object.LocalScale = new Vector3(zoom / TextureScale, zoom / TextureScale, 1f);

        // Map coordinates start at the upper left; the screen's at the centre, y up.
        float unit = MathF.Min(room.X / HarbourChart.Width, room.Y / HarbourChart.Height) * zoom;
        foreach ((SceneObject thing, Vector2 place) in pinned)
        {
            Vector2 middle = new Vector2(place.X - HarbourChart.Width / 2f, HarbourChart.Height / 2f - place.Y) * unit + offset;
            thing.LocalPosition = new Vector3(middle, 0f);
        }
    }
}
