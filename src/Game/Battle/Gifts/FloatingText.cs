using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Gifts;

/// <summary>An amount that rises out of a point of the battle, or a sign that flies off from the crosshair. Each lives a second.</summary>
public sealed class FloatingText : SceneFollower
{
    private const float Seconds = 1f,
        RisePerSecond = 0.9f,
        TextStart = 40f;
    private static readonly Vector3 aside = new Vector3(-170f, 170f, 0f) / Display.UnitsPerMetre;

    private Widget all = null!;
    private Vector3 place;
    private Action? over;
    private Label? amount;
    private float left = Seconds;

    /// <summary>An amount with its icon, at a point of the scene.</summary>
    public static void Rise(SceneObject screen, string text, Vector3 pos, Color color, string icon)
    {
        Widget group = screen.AddGroup("Amount", new Area(0f, 0f, 160f, 30f));
        Label label = group.Object.AddLabel("Text", text, TypeScale.Heading, group.LocalRect.WithoutLeft(TextStart), color);
        label.Backing = TextBacking.Outline;
        group.Object.AddIcon("Icon", icon, group.LocalRect.LeftPart(32f));
        group.Object.Add<FloatingText>(made =>
        {
            made.all = group;
            made.place = pos;
            made.amount = label;
        });
    }

    /// <summary>The sign of a gift, from beside the aim: so it passes on the left of the words over it.</summary>
    public static void FlyOff(SceneObject screen, string icon, Action over)
    {
        Widget group = screen.AddGroup("Gift", new Area(-60f, 0f, 44f, 44f));
        group.Object.AddIcon("Icon", icon, group.LocalRect);
        group.Object.Add<FloatingText>(made =>
        {
            made.all = group;
            made.place = group.Object.Position;
            made.over = over;
        });
    }

    internal override MarkRank Rank => MarkRank.Reward;

    /// <summary>The icon, and the amount to its right.</summary>
    internal override Area Ink => amount == null ? all.LocalRect : all.LocalRect.LeftPart(TextStart + amount.TextWidth);

    /// <summary>A sign flies over the screen, an amount through the battle.</summary>
    internal override Vector3? PlaceFor(Camera camera) => amount == null ? place : SceneMark.OnScreen(camera, place);

    protected override void Step()
    {
        left -= Clock.Delta;
        if (left <= 0f)
        {
            over?.Invoke();
            Object.Destroy();
            return;
        }

        float share = left / Seconds;
        all.Alpha = MathF.Min(1f, share * 2f);
        if (amount == null)
        {
            place += aside * Clock.Delta;
            Object.LocalScale = new Vector3(0.35f + 0.65f * share);
        }
        else
        {
            place += Vector3.UnitY * (RisePerSecond * Clock.Delta);
        }
    }
}
