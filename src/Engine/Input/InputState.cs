/*
 * Once per frame BeginFrame lets the device advance, then copies position, movement, wheel and
 * buttons, so that readers see one steady picture. Button edges come from comparing two frames'
 * copies. Keys are asked of the device directly, less those consumed since the frame began.
 */
using System.Numerics;

namespace SableFen.Engine;

/// <summary>The device's state in this frame, with press and release edges.</summary>
internal sealed class InputState
{
    private static readonly RunSlot<InputState> slot = new(() => new InputState(), SlotLife.Run);

    /// <summary>
    /// One for each PointerButton, whose numbers 0 to 2 index both arrays.
    /// </summary>
    private const int Buttons = 3;

    private readonly bool[] down = new bool[Buttons];
    private readonly bool[] before = new bool[Buttons];
    private readonly HashSet<Key> consumed = [];
    private bool captured;

    private InputState()
    {
        Device = Run.Current.Settings.Headless ? new InputDevice() : new WindowInput();
        Run.Current.Join(FramePhase.Input, BeginFrame);
        Run.Current.Ended += () => IsCaptured = false;
    }

    public static InputState Current => slot.Value;

    public InputDevice Device { get; set; }

    public Vector2 Pixels { get; private set; }

    public Vector2 Movement { get; private set; }

    public float Wheel { get; set; }

    public bool IsCaptured
    {
        get => captured;
        set
        {
            // Only changes reach the device: WindowInput drops the next frame's movement at each
            // call, so repeating the same value would swallow the hand's motion.
            if (captured != value)
            {
                captured = value;
                Device.SetCaptured(value);
            }
        }
    }

    public bool IsDown(PointerButton button) => down[(int)button];

    public bool WasPressed(PointerButton button) => down[(int)button] && !before[(int)button];

    public bool WasReleased(PointerButton button) => !down[(int)button] && before[(int)button];

    public bool WasPressed(Key key) => Device.WasPressed(key) && !consumed.Contains(key);

    public void Consume(Key key) => consumed.Add(key);

    private void BeginFrame()
    {
        // Comes first, since the devices work out here what the lines below read.
        Device.BeginFrame();
        consumed.Clear();
        Pixels = Device.Position;
        Movement = Device.Movement;
        Wheel = Device.Wheel;
        for (int i = 0; i < Buttons; i++)
        {
            // Must be saved before it is overwritten, or no edge would ever show.
            before[i] = down[i];
            down[i] = Device.IsDown((PointerButton)i);
        }
    }
}
