using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// Checks the current UI at several resolutions for layout faults: texts that overflow their
/// rects, missing sprites, buttons off screen or overlapping.
/// </summary>
public static class LayoutCheck
{
    private const float Tolerance = 2f;

    /// <summary>In units: 11 pixels in a window of 720 lines. No translation is made smaller than this.</summary>
    private const float SmallestLetters = 9f;

    /// <summary>Beside its neighbours, a button whose text has shrunk below this part of its size looks broken; large letters do not.</summary>
    private const float LeastOnButtons = 0.7f,
        LargeLetters = 12f;

    /// <summary>
    /// Between a text and the sides of the plate that it stands on: with less on both it seems to burst the plate. Badges and key caps
    /// are meant to be tight.
    /// </summary>
    private const float Margin = 6f,
        NarrowPlate = 50f;

    private const float Faintest = 0.01f;

    /// <summary>What lies behind a darker shade over the whole screen is nobody's to read.</summary>
    private const float Dim = 0.3f;

    private static readonly (int Width, int Height)[] screens = [(1280, 720), (1920, 1080), (1024, 768)];

    private readonly record struct Box(float Left, float Top, float Right, float Bottom)
    {
        public bool Overlaps(Box other) =>
            MathF.Min(Right, other.Right) - MathF.Max(Left, other.Left) > Tolerance
            && MathF.Min(Top, other.Top) - MathF.Max(Bottom, other.Bottom) > Tolerance;

        /// <summary>What is scrolled out of its view lies over nothing.</summary>
        public Box Within(ClipBox clip) =>
            new(
                MathF.Max(Left, clip.Left),
                MathF.Min(Top, clip.Top),
                MathF.Min(Right, clip.Right),
                MathF.Max(Bottom, clip.Bottom)
            );

        public bool IsWithin(Vector2 size) =>
            Left >= -size.X / 2f - Tolerance
            && Right <= size.X / 2f + Tolerance
            && Top <= size.Y / 2f + Tolerance
            && Bottom >= -size.Y / 2f - Tolerance;

        public bool Covers(Vector2 size) =>
            Left <= -size.X * 0.49f && Right >= size.X * 0.49f && Top >= size.Y * 0.49f && Bottom <= -size.Y * 0.49f;
    }

    /// <summary>
    /// One line for each fault; none is what a test wants to see. Texts count unless a shade over the whole screen has darkened
    /// them, and buttons unless something over the whole screen takes their touches.
    /// </summary>
    public static IReadOnlyList<string> Faults()
    {
        var faults = new List<string>();
        Vector2 before = Screen.Size;
        foreach ((int width, int height) in screens)
        {
            Display.Resize(width, height);
            Check(UiTree.Current.List(), fault => faults.Add($"{width} x {height}: {fault}"));
        }

        Display.Resize((int)before.X, (int)before.Y);
        return faults;
    }

    private static void Check(List<UiEntry> shown, Action<string> report)
    {
        var buttons = new List<(SceneObject Thing, Box Box)>();
        var labels = new List<(Label Label, Box Box)>();
        int firstSeen = shown.FindLastIndex(one =>
                one.Component is Fill shade
                && shade.Color.A * one.Alpha > Dim
                && BoxOf(shade.LocalRect, one.Transform).Covers(Display.Size)
            ),
            firstTouched = shown.FindLastIndex(one =>
                one.Component is TouchArea area && BoxOf(area.Bounds, one.Transform).Covers(Display.Size)
            );
        for (int i = Math.Max(0, firstSeen); i < shown.Count; i++)
        {
            UiEntry one = shown[i];
            bool inView = one.Clip == ClipBox.None;
            if (one.Component is Sprite sprite)
            {
                CheckSprite(sprite, one, report);
            }
            else if (one.Component is Label { Text.Length: > 0 } label && one.Alpha > Faintest)
            {
                Box box = BoxOf(label.TextBounds, one.Transform);
                CheckLabel(label, box, inView, labels, report);
                CheckCut(label.Object, $"\"{label.Text}\"", box, one.Clip, report);
                CheckMargin(label, report);
                CheckLetters(label, new Vector2(one.Transform.M21, one.Transform.M22).Length(), report);
                labels.Add((label, box));
            }
            else if (i >= firstTouched && one.Component is TouchArea area && area.Object.Get<Button>() != null)
            {
                Box box = BoxOf(area.Bounds, one.Transform).Within(one.Clip);
                CheckButton(area.Object, box, inView, buttons, report);
                buttons.Add((area.Object, box));
            }
        }
    }

    private static void CheckSprite(Sprite sprite, in UiEntry shown, Action<string> report)
    {
        if (sprite.IsMissing)
        {
            report($"{PathOf(sprite.Object)} shows \"{sprite.SpriteName}\", which atlas \"{sprite.Atlas}\" does not have");
        }
        else if (shown.Alpha > Faintest && sprite.Color.R <= 1f && IsSymbol(sprite)) // Brighter is a light's glow.
        {
            CheckCut(sprite.Object, "its symbol", BoxOf(sprite.LocalRect, shown.Transform), shown.Clip, report);
        }
    }

    /// <summary>Larger pictures are grounds and shades.</summary>
    private static bool IsSymbol(Sprite sprite) => sprite is { Recipe.Border: 0f, Width: <= 160f, Height: <= 90f };

    private static void CheckLabel(Label label, Box box, bool inView, List<(Label Label, Box Box)> others, Action<string> report)
    {
        if (!label.Fits)
        {
            report($"{PathOf(label.Object)}: \"{label.Text}\" does not fit its {label.Width:0} x {label.Height:0}");
        }

        if (inView && !box.IsWithin(Display.Size))
        {
            report($"{PathOf(label.Object)}: \"{label.Text}\" leaves the screen");
        }

        foreach ((Label other, Box otherBox) in others)
        {
            if (other.Object.Parent == label.Object.Parent && box.Overlaps(otherBox))
            {
                report($"{PathOf(label.Object)}: \"{label.Text}\" is written over \"{other.Text}\"");
            }
        }
    }

    private static void CheckMargin(Label label, Action<string> report)
    {
        if (label.Object.Parent?.Get<Sprite>() is not { Recipe.Border: > 0f, Width: > NarrowPlate } plate)
        {
            return;
        }

        float middle = label.Object.LocalPosition.X,
            left = middle + label.TextBounds.Left - plate.LocalRect.Left,
            right = plate.LocalRect.Right - middle - label.TextBounds.Right;
        if (left is > 0f and < Margin && right is > 0f and < Margin)
        {
            report($"{PathOf(label.Object)}: \"{label.Text}\" fills its plate from edge to edge");
        }
    }

    /// <summary>
    /// At the edge of a list half a card says that there are more. Where code moves a row, and its bar is hidden, a cut text without
    /// a card says nothing: "1,200" would read "200". What lies before a list's beginning, or behind its end, is never seen.
    /// </summary>
    private static void CheckCut(SceneObject thing, string what, Box box, ClipBox clip, Action<string> report)
    {
        if (clip == ClipBox.None || thing.GetAbove<ScrollView>() is not { } view)
        {
            return;
        }

        Box seen = box.Within(clip);
        bool isPartlySeen = seen.Right - seen.Left > Tolerance && seen.Top - seen.Bottom > Tolerance,
            isCut = seen.Left - box.Left > Tolerance || box.Right - seen.Right > Tolerance,
            isOnCard = thing.Parent?.Get<Sprite>() != null;
        if (isPartlySeen && isCut && !isOnCard && view.Bar?.Object.Get<Widget>() is { Alpha: 0f })
        {
            report($"{PathOf(thing)}: {what} is cut off, and nothing shows that there is more");
        }
        else if (IsOutOfReach(box, view))
        {
            report($"{PathOf(thing)}: {what} lies where its list never scrolls to");
        }
    }

    private static bool IsOutOfReach(Box box, ScrollView view)
    {
        Matrix3x2 transform = UiTree.TransformOf(view.Object);
        Box window = BoxOf(view.LocalRect, transform);
        float before = view.Offset * transform.M11,
            after = (view.MaxOffset - view.Offset) * transform.M11;
        return view.IsHorizontal
            ? window.Left - before - box.Left > Tolerance || box.Right - window.Right - after > Tolerance
            : box.Top - window.Top - before > Tolerance || window.Bottom - after - box.Bottom > Tolerance;
    }

    private static void CheckLetters(Label label, float scale, Action<string> report)
    {
        float size = label.Layout.FontSize;
        float least = SmallestLetters / scale;
        if (label.Object.Parent is { Name: "Face", Parent: { } plate } && plate.Get<Button>() != null)
        {
            least = MathF.Max(least, MathF.Min(label.Style.Size * LeastOnButtons, LargeLetters));
        }

        if (label.Fits && size < MathF.Min(label.Style.Size, least))
        {
            report(
                $"{PathOf(label.Object)}: \"{label.Text}\" shrinks to {size * scale:0.0} in its {label.Width:0} x {label.Height:0}"
            );
        }
    }

    private static void CheckButton(
        SceneObject node,
        Box box,
        bool inView,
        List<(SceneObject Thing, Box Box)> others,
        Action<string> report
    )
    {
        if (inView && !box.IsWithin(Display.Size))
        {
            report($"{PathOf(node)} lies beyond the screen");
        }

        foreach ((SceneObject other, Box otherBox) in others)
        {
            if (box.Overlaps(otherBox) && !node.IsWithin(other))
            {
                report($"{PathOf(node)} lies over {PathOf(other)}");
            }
        }
    }

    private static string PathOf(SceneObject node) => node.Parent == null ? node.Name : $"{PathOf(node.Parent)}/{node.Name}";

    private static Box BoxOf(Area area, Matrix3x2 transform)
    {
        Vector2 least = new(float.MaxValue),
            most = new(float.MinValue);
        foreach (
            (float x, float y) in ((float, float)[])
                [(area.Left, area.Top), (area.Right, area.Top), (area.Left, area.Bottom), (area.Right, area.Bottom)]
        )
        {
            Vector2 corner = Vector2.Transform(new Vector2(x, y), transform);
            least = Vector2.Min(least, corner);
            most = Vector2.Max(most, corner);
        }

        return new Box(least.X, most.Y, most.X, least.Y);
    }
}
