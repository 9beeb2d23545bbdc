namespace SableFen.Engine;

/// <summary>Enter and Space press its button as well, while a click would reach it. For a screen's only way on.</summary>
public sealed class ContinueKey : Component
{
    protected internal override void Step()
    {
        bool isPressed = Keyboard.WasPressed(Key.Enter) || Keyboard.WasPressed(Key.Space);
        if (isPressed && !TextInput.IsWriting && Touches.CanReach(Object))
        {
            Keyboard.ConsumeContinue();
            Object.Send("OnClick");
        }
    }
}
