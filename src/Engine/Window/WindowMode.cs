namespace SableFen.Engine;

/// <summary>By these names the window's file remembers it.</summary>
internal enum WindowMode
{
    Window,
    Maximised,
    Full,
}
