namespace SableFen.Engine;

/// <summary>What the player is told when no window can be opened.</summary>
public sealed record WindowRefusals(string NoDesktop, string NoOpenGl)
{
    public static WindowRefusals English { get; } =
        new(
            "No window could be opened: there is no desktop here.",
            "No window could be opened: the system offers no OpenGL 3.3."
        );
}
