using SableFen.Engine;

namespace SableFen.Game.Tutorial;

/// <summary>
/// Flags of the step-by-step tutorials. While one is set, its readers refuse what would break it. No tutorial starts by itself,
/// so all but the invitation of friends stay unset.
/// </summary>
public sealed partial class VTutorialManager
{
    private static readonly RunSlot<Marks> marks = new(() => new Marks());

    /// <summary>A tutorial is showing: first game, inviting friends, sniper.</summary>
    public static ref bool isTutorialPlay => ref marks.Value.Play;

    public static ref bool isTutorialPlay2 => ref marks.Value.Play2;

    public static ref bool isTutorialPlay3 => ref marks.Value.Play3;

    /// <summary>Zombies are paused while a tutorial is read.</summary>
    public static ref bool isSlowMotion => ref marks.Value.SlowMotion;

    public static ref bool isActiveTutorial2 => ref marks.Value.Active2;

    public static ref bool isActiveTutorial3 => ref marks.Value.Active3;

    /// <summary>A step tutorial is showing or under way.</summary>
    public static bool IsAnyActive => isTutorialPlay || isActiveTutorial2 || isActiveTutorial3;

    /// <summary>The player chose the cloud copy over the tutorial.</summary>
    public static ref bool callLoadGameFromTutorial => ref marks.Value.LoadGame;

    private sealed class Marks
    {
        public readonly List<int> Assists = [],
            Talks = [];
        public bool Play,
            Play2,
            Play3,
            SlowMotion,
            Active2,
            Active3,
            LoadGame;
    }
}
