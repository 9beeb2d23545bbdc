using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>
/// The one system object: what the game is doing, the player's profile, and the way to every manager.
/// Each concern has a file of its own; several stand in the folder of the feature that they serve.
/// </summary>
public sealed partial class VSystem : SingletonMono<VSystem>
{
    /// <summary>The scene being shown.</summary>
    public SceneID curSceneID = SceneID.Splash;

    /// <summary>The kind of battle about to be, or being, played.</summary>
    public MissionType missiontype = MissionType.Normal;

    /// <summary>The campaign mission chosen on the world map.</summary>
    public int curMissionSelect;

    /// <summary>The battle is paused, by its menu or by the window.</summary>
    public bool isGamePaused;

    /// <summary>The battle is under way: set when its loading ends.</summary>
    public bool isGameStarted;

    /// <summary>The battle is decided: set by the result screens.</summary>
    public bool isGameEnded;

    public bool isGameAskRevive;

    /// <summary>From leaving a battle until the next one begins.</summary>
    public bool endBattle;

    /// <summary>Developer panels and cheat buttons are shown.</summary>
    public bool isUseCheat = DeveloperMode.IsOn;

    /// <summary>The server lists the player's account among the test accounts.</summary>
    public bool isAccountAllowCheat;

    /// <summary>Developer switch: endless waves pay their rarest rewards.</summary>
    public bool isUseCheatEndlessBoostRewardRating;

    /// <summary>The player has left the start menu. Fixed interface texts are translated from then on.</summary>
    public bool isClickPlay;

    /// <summary>The world map has not been shown in this run.</summary>
    public bool isFirstTimeWorldMap = true;

    /// <summary>A random generator for table draws only, so that other users do not disturb its sequence.</summary>
    public Pcg32 random { get; } = new((int)(Clock.Now.Ticks & 0xFFFF));
}
