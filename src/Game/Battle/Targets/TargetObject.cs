using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Cutscenes;

namespace SableFen.Game.Battle.Targets;

/// <summary>
/// A target of the crossbow's trials: it shows itself when the battle says so, goes to and fro, and leaves at the end of its way
/// once its time is over. Some fall to arrows; the bull's-eye stays and pays by its rings.
/// </summary>
public sealed partial class TargetObject : Component
{
    public enum AppearType
    {
        /// <summary>It is simply there.</summary>
        None,

        /// <summary>It lies flat and swings up.</summary>
        Rotate,
    }

    public enum DestroyState
    {
        /// <summary>It bursts.</summary>
        None,
        Rotate,

        /// <summary>It is knocked over, and falls.</summary>
        Physic,
    }

    public enum ObjectState
    {
        InActive,
        Appear,
        Active,
        Hit,
        Hide,
        Done,
    }

    private const float fixedwarningtime = 0.3f,
        WarningSeconds = 2f,
        Arrived = 0.1f;

    /// <summary>Degrees: flat on its back, and how fast it swings up from there in a second.</summary>
    private const float Flat = -90f,
        SwingSpeed = 180f;

    /// <summary>What blinks before it leaves.</summary>
    public SceneObject goObject = null!;
    public AppearType appeartype;
    public DestroyState destroytype = DestroyState.Physic;

    /// <summary>Its two ends, and its rotation in degrees.</summary>
    public Vector3 pos,
        target,
        rot;

    /// <summary>Seconds: until it shows, and for how long it stays.</summary>
    public float startfrom,
        duration;

    /// <summary>Metres a second.</summary>
    public float speed;
    public int score,
        hp,
        id;

    public ObjectState status { get; private set; }

    /// <summary>On the way to its far end, and not back.</summary>
    public bool movetotarget { get; private set; } = true;

    /// <summary>It has come into view and not yet left.</summary>
    public bool IsUp => status is ObjectState.Appear or ObjectState.Active;

    private float nexttimecheckshowhide,
        tilt;

    private static Flow.Gameplay Battle => Flow.Gameplay.instance;

    public void SetUp(ConfigCrossbowMissionRecord record)
    {
        Object.Active = false;
        (pos, target) = (new(record.PosX, record.PosY, record.PosZ), new(record.TargetX, record.TargetY, record.TargetZ));
        rot = new(record.RotX, record.RotY, record.RotZ);
        Object.SetPose(pos, Angles.ToRotation(rot));
        Object.LocalScale = new Vector3(record.Scale);
        (startfrom, duration, speed) = (record.StartFrom, record.Duration, record.Speed);
        score = ConfigManager.instance.configCrossbowObject.GetRecordsById(record.ObjectId)?.Score ?? 0;
        (id, hp, freeLife) = (record.ObjectId, record.HP, 1);
        status = ObjectState.InActive;
        if (miniCamera != null)
        {
            miniCamera.Active = record.MiniCamera;
            miniCamera.SetLocalPose(
                new(record.CPosX, record.CPosY, record.CPosZ),
                Angles.ToRotation(record.CRotX, record.CRotY, record.CRotZ)
            );
        }
    }

    /// <summary>It comes into view.</summary>
    public void Active()
    {
        Object.Active = true;
        if (appeartype == AppearType.Rotate)
        {
            status = ObjectState.Appear;
            Tilt(Flat);
        }
        else
        {
            status = ObjectState.Active;
        }
    }

    /// <summary>It leaves, whatever its time.</summary>
    public void ForceHide()
    {
        status = ObjectState.Hide;
        goObject.Active = true;
        Battle.CheckSpawnNextObject();
    }

    /// <summary>Where its middle will be after some seconds, for whoever aims ahead of it.</summary>
    public Vector3 MiddleAfter(float seconds)
    {
        Vector3 goal = movetotarget ? target : pos;
        Vector3 way =
            status == ObjectState.Active ? MoveTowards(Object.Position, goal, speed * seconds) - Object.Position : default;
        return Object.ToWorldPoint(middle) + way;
    }

    protected override void Step()
    {
        if (!VSystem.instance.isGameStarted || CutSceneManager.isPlayingCutScene)
        {
            return;
        }

        switch (status)
        {
            case ObjectState.Appear:
                Tilt(tilt + SwingSpeed * Clock.Delta);
                if (tilt > rot.X)
                {
                    Tilt(rot.X);
                    status = ObjectState.Active;
                }

                break;
            case ObjectState.Active:
                Stay();
                break;
            case ObjectState.Hit:
                duration -= Clock.Delta;
                if (duration <= 0f)
                {
                    Leave();
                }

                break;
            case ObjectState.Hide:
                Tilt(tilt - SwingSpeed * Clock.Delta);
                if (appeartype == AppearType.None || tilt <= Flat)
                {
                    Leave();
                }

                break;
        }
    }

    private static Vector3 MoveTowards(Vector3 from, Vector3 to, float step)
    {
        Vector3 way = to - from;
        float length = way.Length();
        return length <= step ? to : from + way * (step / length);
    }

    private void Stay()
    {
        duration -= Clock.Delta;
        if (duration <= WarningSeconds && appeartype == AppearType.None && Clock.Time >= nexttimecheckshowhide)
        {
            nexttimecheckshowhide = Clock.Time + fixedwarningtime;
            goObject.Active = !goObject.Active;
        }

        Vector3 goal = movetotarget ? target : pos;
        Object.Position = MoveTowards(Object.Position, goal, speed * Clock.Delta);
        if (Vector3.Distance(Object.Position, goal) > Arrived)
        {
            return;
        }

        movetotarget = !movetotarget;
        if (duration <= 0f)
        {
            ForceHide();
        }
    }

    private void Tilt(float degrees)
    {
        if (appeartype == AppearType.Rotate)
        {
            tilt = degrees;
            Object.Rotation = Angles.ToRotation(tilt, rot.Y, rot.Z);
        }
    }

    /// <summary>Out of sight, and its arrows back to the pool.</summary>
    private void Leave()
    {
        status = ObjectState.Done;
        Player.Arrow.RemoveAllArrowInEnv(Object);
        Object.Active = false;
    }
}
