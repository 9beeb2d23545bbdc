using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Campaign;
using SableFen.Game.Ui;

namespace SableFen.Game.Tutorial;

/// <summary>Four dark sheets around a control take every other touch.</summary>
public sealed class Cutout
{
    private const float Darkness = 0.56f;

    /// <summary>Beyond any window's edge, in interface units.</summary>
    private const float Far = 4000f;

    private readonly Fill[] sheets;

    public Cutout(SceneObject parent, Action? touched = null)
    {
        string[] sides = ["Top", "Bot", "Left", "Right"];
        sheets = Array.ConvertAll(sides, side => parent.AddCover($"Over{side}", Darkness));
        Array.ForEach(sheets, sheet => sheet.Object.Get<TouchArea>()!.Clicked += touched);
        Cut(default);
    }

    public Area Hole { get; private set; }

    /// <summary>Where a control can be touched, with its badge, in the window's units.</summary>
    public static Area BoundsOf(TouchArea control)
    {
        Vector3 scale = control.Object.Scale * Display.UnitsPerMetre;
        Vector2 badge = control.Object.Get<ControlMap2DNotice>()?.Overhang ?? Vector2.Zero;
        Area touched = BoundsOf(control.Object, control.Bounds);
        return Area.Edges(touched.Left, touched.Top + badge.Y * scale.Y, touched.Right + badge.X * scale.X, touched.Bottom);
    }

    /// <summary>A side such as "TL" or "B" as a direction; anything else is the middle.</summary>
    public static Vector2 DirectionOf(string side) =>
        side is "TL" or "T" or "TR" or "L" or "R" or "BL" or "B" or "BR"
            ? new Vector2(
                side[^1] switch
                {
                    'L' => -1f,
                    'R' => 1f,
                    _ => 0f,
                },
                side[0] switch
                {
                    'B' => -1f,
                    'T' => 1f,
                    _ => 0f,
                }
            )
            : Vector2.Zero;

    /// <summary>Puts a finger, drawn pointing up, so far from a point, and turns it towards that point.</summary>
    public static void PointAt(SceneObject finger, Vector2 point, Vector2 offset)
    {
        finger.LocalPosition = new Vector3(point + offset, 0f);
        finger.LocalAngles = new Vector3(
            0f,
            0f,
            offset == Vector2.Zero ? 0f : float.RadiansToDegrees(MathF.Atan2(offset.X, -offset.Y))
        );
    }

    public void Cut(Area hole)
    {
        Hole = hole;
        sheets[0].Rect = Area.Edges(-Far, Far, Far, hole.Top);
        sheets[1].Rect = Area.Edges(-Far, hole.Bottom, Far, -Far);
        sheets[2].Rect = Area.Edges(-Far, hole.Top, hole.Left, hole.Bottom);
        sheets[3].Rect = Area.Edges(hole.Right, hole.Top, Far, hole.Bottom);
    }

    public void Show(bool shown) => Array.ForEach(sheets, sheet => sheet.Object.Active = shown);

    private static Area BoundsOf(SceneObject thing, Area part)
    {
        Vector2 middle = Touches.CentreOf(thing);
        Vector3 scale = thing.Scale * Display.UnitsPerMetre;
        return new Area(middle.X, middle.Y, part.Width * scale.X, part.Height * scale.Y);
    }
}
