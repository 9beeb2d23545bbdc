using System.Numerics;
using SableFen.Art.Fighters;
using SableFen.Engine;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Pvp;

/// <summary>
/// One fighter in a battle between players. The player's own has a <see cref="controller"/> and follows the HUD's buttons;
/// every other decides for itself. It lives as long as the battle, through all its deaths.
/// </summary>
public sealed partial class BattlePlayer : Component, GunHandler
{
    /// <summary>Score of one shot or throw: its best hit counts.</summary>
    public const int PVP_SCORE_HEAD_SHOT = 2,
        PVP_SCORE_BODY_SHOT = 1,
        PVP_SCORE_KILL = 40,
        PVP_SCORE_HEAD_KILL = 60;

    /// <summary>Seconds on the ground; one more passes until the fighter stands again.</summary>
    public const int PVP_RESPAWN_WATING_TIME = 10;

    /// <summary>States, also as the animator's parameter "state" knows them.</summary>
    public const int STATE_NONE = 0,
        STATE_APPEAR = 1,
        STATE_IDLE = 2,
        STATE_HIDE = 3,
        STATE_SHOOT = 4,
        STATE_RUN = 5,
        STATE_DEAD = 6,
        STATE_RELOAD = 7,
        STATE_GRENADE = 8,
        STATE_HEAL = 9,
        NUM_OF_STATES = 10;

    public string aliasName = "";

    /// <summary>Two letters; also the name of a flag.</summary>
    public string country = "";

    /// <summary>Against other players.</summary>
    public int level;

    public Animator anim = null!;

    /// <summary>Where bullets leave, and where grenades do.</summary>
    public SceneObject gunDirection = null!,
        grenadePos = null!;

    /// <summary>Shown while nothing can hurt the fighter.</summary>
    public SceneObject shield = null!;

    /// <summary>The gear shows as materials of the body.</summary>
    public FighterSkin skin = null!;

    /// <summary>The trunk gives way to hits.</summary>
    public FighterReflexes Reflexes = null!;

    /// <summary>Points at this fighter on the player's radar while it shoots at him.</summary>
    public RadaObjectController? radar;

    /// <summary>Game time until which nothing hurts.</summary>
    public float timeEndProtected;

    /// <summary>Number among the bots, from 1; 0 for the player's own.</summary>
    public int placeId;

    public StateMachine sm = null!;

    /// <summary>None for a bot.</summary>
    public PlayerController? controller;

    /// <summary>What shots can hit; the last one is the chest, where others aim.</summary>
    public List<FastCollider> colliders = [];
    public FastCollider targetCollider = null!;

    public int killCount,
        DeadCount,
        Score;

    /// <summary>Place in the list of scores, from 1, written by the list.</summary>
    public int rank;

    public int Hp,
        MaxHP;

    /// <summary>The figure itself; health bars float over it.</summary>
    public SceneObject view = null!;

    /// <summary>Where the fighter should stand and face. The figure eases there.</summary>
    public Vector3 position;
    public Quaternion quat = Quaternion.Identity;

    /// <summary>Carries the fighter between covers.</summary>
    public NavAgent? navAgent;

    /// <summary>The player's own.</summary>
    public bool IsYou => controller != null;

    public bool InProtect => Clock.Time < timeEndProtected;

    private static VSystem game => VSystem.instance;
}
