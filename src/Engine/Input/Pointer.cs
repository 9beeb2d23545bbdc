using System.Numerics;

namespace SableFen.Engine;

/// <summary>The mouse, which is the player's finger in menus and their aim in battle.</summary>
public static class Pointer
{
    /// <summary>In interface units from the middle of the window, y up.</summary>
    public static Vector2 Position => Display.ToUnits(InputState.Current.Pixels);

    /// <summary>Pixels moved since the frame before, y up; goes on without end while the window holds the pointer.</summary>
    public static Vector2 Movement => InputState.Current.Movement;

    /// <summary>Notches since the frame before. A scroll view under the pointer takes them.</summary>
    public static float Wheel => InputState.Current.Wheel;

    /// <summary>Captured for aiming: the cursor is hidden and the UI receives no touches.</summary>
    public static bool IsCaptured
    {
        get => InputState.Current.IsCaptured;
        set => InputState.Current.IsCaptured = value;
    }

    /// <summary>What lies under the pointer.</summary>
    public static SceneObject? Hovered => Touches.Current.Hovered.OrNone();

    public static bool IsDown(PointerButton button = PointerButton.Left) => InputState.Current.IsDown(button);

    public static bool WasPressed(PointerButton button = PointerButton.Left) => InputState.Current.WasPressed(button);

    public static bool WasReleased(PointerButton button = PointerButton.Left) => InputState.Current.WasReleased(button);
}

public static class Keyboard
{
    /// <summary>What was typed since the frame before.</summary>
    public static string Typed => InputState.Current.Device.Typed;

    /// <summary>Puts text on the clipboard.</summary>
    public static void Copy(string text) => InputState.Current.Device.Copy(text);

    /// <summary>What stands on the key of a letter, which is named after its place on an American keyboard.</summary>
    public static char LetterOn(Key key) => InputState.Current.Device.LetterOn(key);

    public static bool IsDown(Key key) => InputState.Current.Device.IsDown(key);

    /// <summary>True in the frame in which it goes down, until it is consumed.</summary>
    public static bool WasPressed(Key key) => InputState.Current.WasPressed(key);

    /// <summary>Consumes the press: no later caller sees it.</summary>
    public static bool ConsumePress(Key key)
    {
        bool pressed = InputState.Current.WasPressed(key);
        InputState.Current.Consume(key);
        return pressed;
    }

    /// <summary>Enter or Space, which do what a click anywhere does.</summary>
    public static bool ConsumeContinue() => ConsumePress(Key.Enter) || ConsumePress(Key.Space);

    /// <summary>True as well when a held key repeats.</summary>
    public static bool WasTyped(Key key) => InputState.Current.Device.WasTyped(key);
}
