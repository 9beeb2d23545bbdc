using SableFen.Engine;
using SableFen.Game.Battle.Scenery;

namespace SableFen.Game.Cutscenes;

/// <summary>An actor's part. Its object's pose is where the actor appears; times are seconds from the intro's start.</summary>
public sealed class CutSceneAction : Component
{
    /// <summary>Templates of bodies; one is drawn.</summary>
    public string[] ZombieCutscene = [];
    public Clip Anim = null!;
    public Clip? Idle;
    public bool isLoopAnim;
    public float StartTime,
        EndTime;

    public eMoveType MoveType;
    public VRoute? Route;
    public float Speed;

    public eActionType ActionType;

    /// <summary>Counted from <see cref="StartTime"/>, as the times of the sounds are.</summary>
    public float StartActionTime;

    /// <summary>The body that is knocked away, and from where and in which direction.</summary>
    public SceneObject? ActionObject,
        ForceDir;
    public CutSceneSound[] Sounds = [];

    public enum eMoveType
    {
        None,
        MoveOnPath,
    }

    public enum eActionType
    {
        None,
        Poison,
        Attack,
        AttackWindow,
    }
}
