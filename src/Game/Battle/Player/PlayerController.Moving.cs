using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Player;

/// <summary>From one stand point to the next, along the ground of the place.</summary>
public sealed partial class PlayerController
{
    /// <summary>Eyes above the ground.</summary>
    public const float EyeHeight = Post.EyeHeight;

    /// <summary>The agent that walks for the player, or for another fighter.</summary>
    public const string ExplorerPath = "Prefab/Player/Explorer_Player";

    private const float Arrived = 0.5f,
        LooksAhead = 2.5f,
        StepSpeed = 3;

    /// <summary>Metres before the stand point: a whole turn takes so long.</summary>
    private const float TurnsFrom = 14;

    /// <summary>Seconds from one foot to the other, as the view sways.</summary>
    private const float Stride = 0.475f;

    public bool isMoving;

    /// <summary>The stand point here, or the one walked to.</summary>
    public ConfigPlayerPositionRecord? newpos;

    /// <summary>Zombies scatter around their targets.</summary>
    public bool zombierandominradius;

    /// <summary>Walks ahead on the ground; the eyes follow above it.</summary>
    public NavAgent? navAgent;

    /// <summary>The cell of the stand grid, in places that have one.</summary>
    public int lineStand,
        columStand;

    /// <summary>Whose limits his look has.</summary>
    private ConfigPlayerPositionRecord? limits;
    private ValueTween? tweener;
    private float nextStep;

    /// <summary>Walks to the stand point of a row; the next wave begins on arrival. False when it is not in the tables.</summary>
    public bool MoveToNewPosition(PlayerMovingRecord record)
    {
        if (ConfigManager.instance.configPlayerPos.GetConfigBySceneId(record.SceneId, record.PlayerPos) is not { } stand)
        {
            Log.Error($"Scene {record.SceneId} has no stand point {record.PlayerPos}: the player stays where he is.");
            return false;
        }

        MoveToNewPosition(stand, record.Speed);
        return true;
    }

    public void MoveToNewPosition(ConfigPlayerPositionRecord pos, float speed)
    {
        isMoving = true;
        if (battlePlayer == null)
        {
            gun.StopShotting(); // The button may still be held: nobody fires on his way.
        }

        UpdateBlindSides();
        if (!navAgent.Exists())
        {
            Vector3 ground = getStandingPosition();
            Vector3 start = Navigation.Nearest(ground, 1, out Vector3 found) ? found : ground;
            SceneObject explorer = Templates.Create(ExplorerPath)!;
            explorer.SetPose(start, Object.Rotation);
            navAgent = explorer.Get<NavAgent>()!;
            battlePlayer?.navAgent = navAgent;
        }

        nextStep = Stride / 2;
        newpos = pos;
        navAgent.Speed = speed;
        navAgent.Acceleration = 10;
        navAgent.AngularSpeed = 180;
        navAgent.IsStopped = false;
        navAgent.Destination = pos.position;
        Become(ePlayerState.Move); // Who has just died walks when he comes back.
        battlePlayer?.sm.SwitchState(BattlePlayer.STATE_RUN);
        cameraAnim.PlayCamPlayerMove();
    }

    public void setStandingPosition(Vector3 pos) => Object.Position = pos + (Vector3.UnitY * EyeHeight);

    public Vector3 getStandingPosition() => Object.Position - (Vector3.UnitY * EyeHeight);

    /// <summary>Steps on the grid of a place that has one.</summary>
    public void StepFoward() => StepTo(lineStand - 1, columStand);

    public void StepBack() => StepTo(lineStand + 1, columStand);

    public void StepRight() => StepTo(lineStand, columStand + 1);

    public void StepLeft() => StepTo(lineStand, columStand - 1);

    public void SetDefaultStandPos(int lineD, int columD)
    {
        lineStand = lineD;
        columStand = columD;
    }

    public void UpdateMainPlayerStand(Vector3 point)
    {
        tweener?.Complete();
        Vector3 goal = point with { Y = Object.Position.Y };
        tweener = ValueTween.Move(Object, goal, Vector3.Distance(goal, Object.Position) / StepSpeed, Ease.Linear);
    }

    /// <summary>What shows from there is found while the battle loads, once the fog is there: it decides how fine things are.</summary>
    [LoadingStep(typeof(BattleLoading), 62)]
    private static void LookAround()
    {
        if (!game.isInPvpBattle())
        {
            game.player?.TakeStand();
        }
    }

    private void TakeStand()
    {
        newpos = ConfigManager.instance.configPlayerPos.GetConfigBySceneId((ushort)game.curSceneID, game.GetPlayerPosIndex());
        if (newpos == null)
        {
            Log.Error($"Scene {game.curSceneID} has no stand point {game.GetPlayerPosIndex()}: the player stays where he is.");
            return;
        }

        TakeLimits(newpos);
        zombierandominradius = newpos.Random == 1;
        Object.SetPose(newpos.position + (Vector3.UnitY * EyeHeight), Angles.ToRotation(0, newpos.PlayerY));
        Outlook.Prepare(Object.Position, PlayerTemplate.SceneView);
    }

    private void TakeLimits(ConfigPlayerPositionRecord stand)
    {
        limits = stand;
        PlayerRotationDefaltY = stand.PlayerY;
        minimumX = stand.RotateMinX;
        maximumX = stand.RotateMaxX;
        minimumY = stand.RotateMinY;
        maximumY = stand.RotateMaxY;
    }

    private void UpdatePlayerPos()
    {
        if (!navAgent.Exists())
        {
            return;
        }

        setStandingPosition(navAgent.Object.Position);
        nextStep -= Clock.Delta;
        if (nextStep <= 0)
        {
            nextStep += Stride;
            SoundManager.instance.FootStep();
        }

        Vector3 way = navAgent.Destination - navAgent.Object.Position;
        float left = way.Length();
        if (battlePlayer == null && limits != newpos && left < TurnsFrom)
        {
            TakeLimits(newpos!);
            isTurningAlong = true; // The next wave must not come from behind.
        }

        if (battlePlayer == null && left < LooksAhead)
        {
            Outlook.Prepare(Object.Position + (way * MathF.Max(0, 1 - (Arrived / left))), PlayerTemplate.SceneView);
        }

        bool hasFallen = battlePlayer?.sm.IsCurrentState(BattlePlayer.STATE_RUN) == false;
        if (left >= Arrived && !HasNoPath(navAgent) && !hasFallen)
        {
            return;
        }

        navAgent.IsStopped = true;
        currentPlayerState = ePlayerState.Nomal;
        isMoving = false;
        cameraAnim.StopCamPlayerMove();
        gun.UpdateEnvLightToPlayer();
        if (battlePlayer is { } fighter)
        {
            fighter.OnPlayerReached();
        }
        else if (newpos != null)
        {
            TakeLimits(newpos);
            Gameplay.instance.EndGuiCooldown(0);
        }
    }

    /// <summary>Where nothing leads to the stand point, the battle goes on from here.</summary>
    private static bool HasNoPath(NavAgent agent) =>
        !agent.PathPending && agent.Path == PathState.None && agent.Velocity.LengthSquared() < 1e-4f;

    private void StepTo(int line, int column)
    {
        if (
            Find.Named("PositionCharaterStand")?.Get<PointStandOnScene>() is { } grid
            && line >= 0
            && line < grid.maxLine
            && column >= 0
            && column < grid.maxColum
        )
        {
            lineStand = line;
            columStand = column;
            UpdateMainPlayerStand(grid.GetPosStandByIndex(line, column));
        }
    }
}
