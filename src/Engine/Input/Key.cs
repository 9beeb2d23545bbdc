namespace SableFen.Engine;

/// <summary>Keys by what stands on them. The numbers are those of the window library.</summary>
public enum Key
{
    Space = 32,
    Digit0 = 48, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    A = 65, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Escape = 256, Enter, Tab, Backspace, Insert, Delete, Right, Left, Down, Up, PageUp, PageDown, Home, End,
    F1 = 290, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Shift = 340, Control = 341, Alt = 342,
}

public enum PointerButton
{
    Left,
    Right,
    Middle,
}
