using System.Numerics;
using SableFen.Engine;

namespace SableFen.Support;

/// <summary>
/// Scripted input: tests press buttons with it, through the same code path as a player. Each command takes a frame or two; the caller
/// steps the game.
/// </summary>
public sealed class ScriptedPointer : InputDevice
{
    /// <summary>Stands before a click or key: a screen that has just opened would not hear it.</summary>
    private static readonly Action untilHeard = () => { };

    private readonly Queue<Action> commands = new();
    private readonly HashSet<Key> keys = [];
    private readonly HashSet<Key> freshKeys = [];
    private readonly bool[] buttons = new bool[3];
    private Vector2 position = new(-1f);
    private Vector2 movement;
    private float wheel;
    private string typed = "";

    private ScriptedPointer() { }

    /// <summary>Installs it as the current run's input device, replacing the real one.</summary>
    public static ScriptedPointer Take()
    {
        if (InputDevice.Current is not ScriptedPointer pointer)
        {
            InputDevice.Current = pointer = new ScriptedPointer();
        }

        return pointer;
    }

    public bool IsBusy => commands.Count > 0;

    /// <summary>What stands on keys that the player's layout has moved.</summary>
    public Dictionary<Key, char> Letters { get; } = [];

    public override Vector2 Position => position;

    public override Vector2 Movement => movement;

    public override float Wheel => wheel;

    public override string Typed => typed;

    public override bool IsDown(PointerButton button) => buttons[(int)button];

    public override bool IsDown(Key key) => keys.Contains(key);

    public override bool WasPressed(Key key) => freshKeys.Contains(key);

    public override char LetterOn(Key key) => Letters.GetValueOrDefault(key, (char)key);

    /// <summary>Goes to the middle of the thing, presses and releases. What lies in front of it gets the click instead.</summary>
    public void Click(SceneObject target)
    {
        commands.Enqueue(untilHeard);
        commands.Enqueue(() => MoveTo(Touches.CentreOf(target)));
        Press(PointerButton.Left);
        Release(PointerButton.Left);
    }

    public void Click(Component target) => Click(target.Object);

    /// <summary>A place in interface units.</summary>
    public void Click(Vector2 point)
    {
        commands.Enqueue(untilHeard);
        Move(point);
        Press(PointerButton.Left);
        Release(PointerButton.Left);
    }

    public void Move(Vector2 point) => commands.Enqueue(() => MoveTo(point));

    /// <summary>Moves as a held pointer does when the player aims, in pixels.</summary>
    public void Aim(Vector2 pixels) => commands.Enqueue(() => movement = pixels);

    public void Press(PointerButton button = PointerButton.Left) => commands.Enqueue(() => buttons[(int)button] = true);

    public void Release(PointerButton button = PointerButton.Left) => commands.Enqueue(() => buttons[(int)button] = false);

    /// <summary>Presses at one place, moves to another within so many frames, and releases there.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 6)
    {
        commands.Enqueue(untilHeard);
        Move(from);
        Press();
        for (int i = 1; i <= frames; i++)
        {
            Move(Vector2.Lerp(from, to, i / (float)frames));
        }

        Release();
    }

    public void Scroll(float notches) => commands.Enqueue(() => wheel = notches);

    public void TypeText(string text) => commands.Enqueue(() => typed = text);

    /// <summary>Presses a key for one frame.</summary>
    public void Tap(Key key)
    {
        commands.Enqueue(untilHeard);
        Press(key);
        Release(key);
    }

    /// <summary>As on a slow machine: the key is up again before the frame looks.</summary>
    public void TapWithinFrame(Key key) => commands.Enqueue(() => freshKeys.Add(key));

    public void Press(Key key) =>
        commands.Enqueue(() =>
        {
            keys.Add(key);
            freshKeys.Add(key);
        });

    public void Release(Key key) => commands.Enqueue(() => keys.Remove(key));

    /// <summary>Steps the game until all commands have run, and one frame more so that their effects have begun.</summary>
    public void Finish()
    {
        while (IsBusy)
        {
            Run.Current.Step();
        }

        Run.Current.Step();
    }

    public override void BeginFrame()
    {
        movement = Vector2.Zero;
        wheel = 0f;
        typed = "";
        freshKeys.Clear();
        if (commands.TryPeek(out Action? next) && next == untilHeard)
        {
            if (Touches.IsUnread)
            {
                return;
            }

            commands.Dequeue();
        }

        if (commands.TryDequeue(out Action? command))
        {
            command();
        }
    }

    private void MoveTo(Vector2 point)
    {
        Vector2 pixels = Display.ToPixels(point);
        movement = pixels - position;
        position = pixels;
    }
}
