using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>The program's option --developer. It holds for the whole run, also after a restart in place.</summary>
public static class DeveloperMode
{
    private static readonly RunSlot<System.Runtime.CompilerServices.StrongBox<bool>> state = new(() => new(), SlotLife.Run);

    /// <summary>Set it before the game begins.</summary>
    public static bool IsOn
    {
        get => state.Value.Value;
        set => state.Value.Value = value;
    }
}
