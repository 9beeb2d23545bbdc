using SableFen.Engine;

namespace SableFen.Art.Interface;

/// <summary>Changes to controls that exist already.</summary>
public static partial class Kit
{
    /// <summary>For a button that was made with a text; " " will do.</summary>
    public static void SetText(this Button button, string text) => button.Face!.Child("Label")!.Get<Label>()!.Text = text;

    /// <summary>For a button whose text is what the store asks for it.</summary>
    public static void SetPrice(this Button button, string price)
    {
        button.SetText(price);
        button.HasPrice = true;
    }

    public static void SetKind(this Button button, ButtonKind kind)
    {
        button.Style = LookOf(kind);
        button.Sound = kind == ButtonKind.Primary ? "Confirm" : "Click";
    }

    /// <summary>Moves and resizes a control; what it holds follows.</summary>
    public static void MoveTo(this Component control, Area place) => control.Object.Get<Widget>()!.Rect = place;

    /// <summary>A widget below this object, by its path.</summary>
    public static T Part<T>(this Component parent, string path)
        where T : Component => parent.Object.Child(path)?.Get<T>() ?? throw new InvalidOperationException($"{parent} has no {typeof(T).Name} at {path}.");
}
