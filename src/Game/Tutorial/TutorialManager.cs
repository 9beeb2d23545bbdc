using SableFen.Engine;

namespace SableFen.Game.Tutorial;

/// <summary>The stories that teach the game, and what they forbid meanwhile.</summary>
public sealed partial class TutorialManager
{
    private static readonly RunSlot<TutorialManager> slot = new(() => new TutorialManager());

    /// <summary>The trigger is dead; all controls of the battle are.</summary>
    public bool isStopShooting, isLockAllControlGamePlay;

    /// <summary>A story is being told.</summary>
    public bool isTutorialActive;

    public static TutorialManager instance => slot.Value;

    /// <summary>The story needs the player, or its other persons, alive.</summary>
    public bool IsImmortal(bool isPlayer)
    {
        bool lives = false;
        Protect(isPlayer, ref lives);
        return lives;
    }

    partial void Protect(bool isPlayer, ref bool lives);
}
