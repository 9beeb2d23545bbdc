using System.Runtime.CompilerServices;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <summary>
/// Dresses those who are only looked at: before a battle, or in a cutscene. What they get is not taken from those who come, or a battle
/// would go differently for whoever stays longer at the loading screen.
/// </summary>
public static class Showcase
{
    private static readonly RunSlot<StrongBox<bool>> isOpen = new(() => new StrongBox<bool>());

    internal static bool IsOpen => isOpen.Value.Value;

    public static void Dress(Action dress)
    {
        isOpen.Value.Value = true;
        try
        {
            dress();
        }
        finally
        {
            isOpen.Value.Value = false;
        }
    }
}
