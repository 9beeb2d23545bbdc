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

    /// <summary>One line for each fault; none is what a test wants to see. What lies behind a cover over the whole screen is out of play.</summary>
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
        int first = shown.FindLastIndex(one =>
            one.Component is TouchArea area && BoxOf(area.Bounds, one.Transform).Covers(Display.Size)
        );
        for (int i = Math.Max(0, first); i < shown.Count; i++)
        {
            UiEntry one = shown[i];
            bool inView = one.Clip == ClipBox.None;
            if (one.Component is Sprite { IsMissing: true } sprite)
            {
                report($"{PathOf(sprite.Object)} shows \"{sprite.SpriteName}\", which atlas \"{sprite.Atlas}\" does not have");
            }
            else if (one.Component is Label { Text.Length: > 0 } label && one.Alpha > 0.01f)
            {
                Box box = BoxOf(label.TextBounds, one.Transform);
                CheckLabel(label, box, inView, labels, report);
                CheckCut(label, box, one.Clip, report);
                CheckLetters(label, new Vector2(one.Transform.M21, one.Transform.M22).Length(), report);
                labels.Add((label, box));
            }
            else if (one.Component is TouchArea area && area.Object.Get<Button>() != null)
            {
                Box box = BoxOf(area.Bounds, one.Transform).Within(one.Clip);
                CheckButton(area.Object, box, inView, buttons, report);
                buttons.Add((area.Object, box));
            }
        }
    }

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

    /// <summary>
    /// At the edge of a list half a card says that there are more. Where code moves a row, and its bar is hidden, it says nothing:
    /// "1,200" would read "200".
    /// </summary>
    private static void CheckCut(Label label, Box box, ClipBox clip, Action<string> report)
    {
        Box seen = box.Within(clip);
        bool isPartlySeen = seen.Right - seen.Left > Tolerance && seen.Top - seen.Bottom > Tolerance,
            isCut = seen.Left - box.Left > Tolerance || box.Right - seen.Right > Tolerance;
        if (isPartlySeen && isCut && label.Object.GetAbove<ScrollView>()?.Bar?.Object.Get<Widget>() is { Alpha: 0f })
        {
            report($"{PathOf(label.Object)}: \"{label.Text}\" is cut off, and nothing shows that there is more");
        }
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
