using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Tutorial;

/// <summary>The stories that teach the game, and what they forbid meanwhile.</summary>
public sealed partial class TutorialManager
{
    private const int SpecialMissionStory = 1;
    private const int Told = -1;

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

    /// <summary>The story of the special missions has been told to its end.</summary>
    public bool IsEndTutorialSpecOps() => VSystem.instance.userData.curStepStories.ElementAtOrDefault(SpecialMissionStory) == Told;

    partial void Protect(bool isPlayer, ref bool lives);
}
