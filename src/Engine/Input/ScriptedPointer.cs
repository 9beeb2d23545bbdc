using System.Numerics;

namespace SableFen.Engine;

/// <summary>
/// A hand that follows orders: the automatic player and the tests press buttons with it, through the same road
/// as a player. Each order takes a frame or two; the caller steps the game.
/// </summary>
public sealed class ScriptedPointer : InputDevice
{
    private readonly Queue<Action> orders = new();
    private readonly HashSet<Key> keys = [];
    private readonly HashSet<Key> freshKeys = [];
    private readonly bool[] buttons = new bool[3];
    private Vector2 position = new(-1f);
    private Vector2 movement;
    private float wheel;
    private string typed = "";

    private ScriptedPointer()
    {
    }

    /// <summary>The hand of the run under way; from now on nobody else's hand counts.</summary>
    public static ScriptedPointer Take()
    {
        if (InputState.Current.Device is not ScriptedPointer pointer)
        {
            InputState.Current.Device = pointer = new ScriptedPointer();
        }

        return pointer;
    }

    public bool IsBusy => orders.Count > 0;

    public override Vector2 Position => position;

    public override Vector2 Movement => movement;

    public override float Wheel => wheel;

    public override string Typed => typed;

    public override bool IsDown(PointerButton button) => buttons[(int)button];

    public override bool IsDown(Key key) => keys.Contains(key);

    public override bool WasPressed(Key key) => freshKeys.Contains(key);

    /// <summary>Goes to the middle of the thing, presses and releases. What lies in front of it gets the click instead.</summary>
    public void Click(SceneObject thing)
    {
        orders.Enqueue(() => MoveTo(Touches.MiddleOf(thing)));
        Press(PointerButton.Left);
        Release(PointerButton.Left);
    }

    public void Click(Component thing) => Click(thing.Object);

    /// <summary>A place in interface units.</summary>
    public void Click(Vector2 place)
    {
        Move(place);
        Press(PointerButton.Left);
        Release(PointerButton.Left);
    }

    public void Move(Vector2 place) => orders.Enqueue(() => MoveTo(place));

    /// <summary>Moves as a held pointer does when the player aims, in pixels.</summary>
    public void Aim(Vector2 pixels) => orders.Enqueue(() => movement = pixels);

    public void Press(PointerButton button = PointerButton.Left) => orders.Enqueue(() => buttons[(int)button] = true);

    public void Release(PointerButton button = PointerButton.Left) => orders.Enqueue(() => buttons[(int)button] = false);

    /// <summary>Presses at one place, moves to another within so many frames, and releases there.</summary>
    public void Drag(Vector2 from, Vector2 to, int frames = 6)
    {
        Move(from);
        Press();
        for (int i = 1; i <= frames; i++)
        {
            Move(Vector2.Lerp(from, to, i / (float)frames));
        }

        Release();
    }

    public void Turn(float notches) => orders.Enqueue(() => wheel = notches);

    public void Write(string text) => orders.Enqueue(() => typed = text);

    /// <summary>Presses a key for one frame.</summary>
    public void Strike(Key key)
    {
        Press(key);
        Release(key);
    }

    public void Press(Key key) => orders.Enqueue(() =>
    {
        keys.Add(key);
        freshKeys.Add(key);
    });

    public void Release(Key key) => orders.Enqueue(() => keys.Remove(key));

    /// <summary>Steps the game until all orders are carried out, and one frame more so that what they set off has begun.</summary>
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
        if (orders.TryDequeue(out Action? order))
        {
            order();
        }
    }

    private void MoveTo(Vector2 place)
    {
        Vector2 pixels = Display.ToPixels(place);
        movement = pixels - position;
        position = pixels;
    }
}
