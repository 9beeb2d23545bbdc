using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>Mouse and keyboard of the game's window.</summary>
public sealed class WindowInput : InputDevice
{
    private readonly HashSet<Key> pressed = [];
    private readonly PointerJump jump = new();
    private string typed = "";
    private Vector2 movement;

    public override Vector2 Position
    {
        get
        {
            Vector2 fromTop = MousePresses.Of(PointerButton.Left).Position ?? new Vector2(Raylib.GetMouseX(), Raylib.GetMouseY());
            fromTop *= PixelsPerUnit;
            return new Vector2(fromTop.X, Screen.Height - fromTop.Y);
        }
    }

    public override Vector2 Movement => movement;

    public override float Wheel => Raylib.GetMouseWheelMove();

    public override string Typed => typed;

    public override string Clipboard => Raylib.GetClipboardText_();

    public override void Copy(string text) => Raylib.SetClipboardText(text);

    public override bool IsDown(PointerButton button) => MousePresses.Of(button).IsDown;

    public override bool IsDown(Key key) => Raylib.IsKeyDown((KeyboardKey)key);

    public override bool WasPressed(Key key) => pressed.Contains(key);

    public override bool WasTyped(Key key) => WasPressed(key) || Raylib.IsKeyPressedRepeat((KeyboardKey)key);

    public override char LetterOn(Key key) => KeyboardLayout.LetterAt(key);

    /// <summary>macOS measures windows and the pointer in points, of which one may be several pixels wide.</summary>
    private static Vector2 PixelsPerUnit => Screen.Size / WindowSize;

    private static Vector2 WindowSize => Vector2.Max(Vector2.One, new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));

    public override void SetCaptured(bool captured)
    {
        if (!Raylib.IsWindowReady())
        {
            return; // a battle that ends with its window has no pointer to give back
        }

        jump.Expect();
        if (captured)
        {
            Raylib.DisableCursor();
        }
        else
        {
            Raylib.EnableCursor();
        }
    }

    public override void BeginFrame()
    {
        // Not in pixels on a Mac: the same movement of the hand turns the view as far on a dense screen.
        Vector2 moved = Raylib.GetMouseDelta() * new Vector2(1f, -1f);
        movement = jump.LeaveOut(moved, WindowSize, Raylib.IsWindowFocused());
        for (var button = PointerButton.Left; button <= PointerButton.Middle; button++)
        {
            MousePresses.Of(button).BeginFrame(Raylib.IsMouseButtonDown((MouseButton)button));
        }

        // A key that went down and up again within one slow frame was pressed all the same.
        pressed.Clear();
        for (int key = Raylib.GetKeyPressed(); key > 0; key = Raylib.GetKeyPressed())
        {
            pressed.Add(key == (int)KeyboardKey.KpEnter ? Key.Enter : (Key)key);
        }

        typed = "";
        for (int letter = Raylib.GetCharPressed(); letter > 0; letter = Raylib.GetCharPressed())
        {
            typed += char.ConvertFromUtf32(letter);
        }
    }
}
