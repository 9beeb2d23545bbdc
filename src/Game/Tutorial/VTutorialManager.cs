using SableFen.Engine;

namespace SableFen.Game.Tutorial;

/// <summary>
/// Marks of the step-by-step lessons. While one is set, its readers refuse what would break the lesson. No lesson plays by itself,
/// so all but the invitation of friends stay unset.
/// </summary>
public static class VTutorialManager
{
    private static readonly RunSlot<Marks> marks = new(() => new Marks());

    /// <summary>A lesson of the first game is showing, of inviting friends, of the sniper.</summary>
    public static ref bool isTutorialPlay => ref marks.Value.Play;

    public static ref bool isTutorialPlay2 => ref marks.Value.Play2;

    public static ref bool isTutorialPlay3 => ref marks.Value.Play3;

    /// <summary>The dead are held while a lesson is read.</summary>
    public static ref bool isSlowMotion => ref marks.Value.SlowMotion;

    public static ref bool isActiveTutorial2 => ref marks.Value.Active2;

    public static ref bool isActiveTutorial3 => ref marks.Value.Active3;

    /// <summary>The player chose the cloud copy over being taught.</summary>
    public static ref bool callLoadGameFromTutorial => ref marks.Value.LoadGame;

    private sealed class Marks
    {
        public bool Play,
            Play2,
            Play3,
            SlowMotion,
            Active2,
            Active3,
            LoadGame;
    }
}
