using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Cutscenes;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Battle.Player;

public enum SmoothType
{
    SMOOTH_TYPE_NORMAL,
    SMOOTH_TYPE_1,
    SMOOTH_TYPE_2,
    SMOOTH_TYPE_3,
}

/// <summary>Where the player looks, within the limits of his stand point.</summary>
public sealed partial class PlayerController
{
    private const float TurnSmoothing = 17.5f,
        AimSmoothing = 48;

    /// <summary>Degrees a second of a turn that nobody's hand leads.</summary>
    private const float TurnAlong = 60;

    /// <summary>Limits in degrees: right for x, up for y. A right limit of 360 or more reaches across north.</summary>
    public float minimumX = -360,
        maximumX = 360,
        minimumY = -80,
        maximumY = 80;

    /// <summary>Right and up, in degrees.</summary>
    public float rotationX,
        rotationY;

    /// <summary>The look may turn.</summary>
    public bool canBeRotated;

    /// <summary>Facing of the stand point in degrees.</summary>
    public float PlayerRotationDefaltY;

    /// <summary>The view turns to the facing of the stand point, and follows the hand when it is there.</summary>
    private bool isTurningAlong;

    /// <summary>A hand that aims is followed at once; buttons turn the view more gently.</summary>
    private float lookSmoothing = TurnSmoothing;

    private bool CanTurnRound => maximumX - minimumX >= 360 || game.isInPvpBattle();

    /// <summary>Where the look is going; it eases there.</summary>
    public Quaternion destinationRot { get; set; } = Quaternion.Identity;

    public void SetPlayerRotation(Quaternion newRot)
    {
        destinationRot = newRot;
        lookSmoothing = TurnSmoothing;
        isTurningAlong = false;
    }

    /// <summary>The same by a hand that aims.</summary>
    public void Aim(Quaternion newRot)
    {
        destinationRot = newRot;
        lookSmoothing = AimSmoothing;
    }

    /// <summary>The same, by no more than so many degrees and within the limits. True when it gets there.</summary>
    public bool AimTowards(Vector3 way, float degrees)
    {
        Vector3 from = Angles.From(destinationRot),
            to = Angles.From(Angles.LookRotation(way));
        float right = CanTurnRound
                ? MathF.IEEERemainder(to.Y - from.Y, 360)
                : Math.Clamp(Unwind(to.Y), minimumX, maximumX) - Unwind(from.Y),
            up = Math.Clamp(Above(to.X), minimumY, maximumY) - Above(from.X),
            share = Math.Min(1, degrees / Math.Max(new Vector2(right, up).Length(), 1e-6f));
        Aim(Angles.ToRotation(-(Above(from.X) + (up * share)), from.Y + (right * share)));
        return share >= 1;
    }

    /// <summary>The limits let him look at this point, whatever stands before it.</summary>
    public bool CanLookAt(Vector3 point)
    {
        float up = Above(Angles.From(Angles.LookRotation(point - Object.Position)).X);
        return up >= minimumY && up <= maximumY && CanFace(point);
    }

    /// <summary>He can turn to that side.</summary>
    public bool CanFace(Vector3 point)
    {
        float right = Angles.From(Angles.LookRotation((point - Object.Position) with { Y = 0 })).Y;
        return ClampRotate(right) == right;
    }

    /// <summary>Turns the look by a movement of the mouse, which in AR battles stands in for moving the device.</summary>
    public void UpdateCamera(Vector2 touchDeltaPosition, SmoothType smType)
    {
        if (
            pow
            || isTurningAlong
            || AlreadyDead()
            || IsLookScripted()
            || game.autoPlay.isAutoPlayBattle
            || Gameplay.instance.isLoadingEndlessWave
            || Gameplay.instance.showlosegame
        )
        {
            return;
        }

        float speed = game.userData.sensitivity;
        if (gun.isZoomCam)
        {
            speed *= mainCamera.FieldOfView / 45;
        }

        speed *= DeviceInfo.instance.performanceLevel == PerformanceLevel.High ? 0.18f : 0.2f;
        Vector2 delta =
            touchDeltaPosition
            * smType switch
            {
                SmoothType.SMOOTH_TYPE_2 => new Vector2(MathF.Abs(touchDeltaPosition.X), MathF.Abs(touchDeltaPosition.Y)) * 0.1f,
                SmoothType.SMOOTH_TYPE_3 => new Vector2(
                    MathF.Pow(MathF.Abs(touchDeltaPosition.X), 0.75f),
                    MathF.Pow(MathF.Abs(touchDeltaPosition.Y), 0.75f)
                ) * 0.178f,
                _ => Vector2.One,
            };
        Vector3 goal = Angles.From(destinationRot);
        rotationX = Turn(goal.Y, delta.X * speed);
        rotationY = Above(goal.X) + (delta.Y * speed);

        // The railway has no limits but the poles: past them the view would turn over.
        rotationY =
            game.curSceneID == SceneID.RailRoad ? Math.Clamp(rotationY, -89, 89) : Math.Clamp(rotationY, minimumY, maximumY);
        destinationRot = Angles.ToRotation(-rotationY, rotationX);
        lookSmoothing = AimSmoothing;
    }

    /// <summary>The allowed direction nearest to this one.</summary>
    public float ClampRotate(float angle)
    {
        float unwound = Unwind(angle),
            allowed = Math.Clamp(unwound, minimumX, maximumX);
        return CanTurnRound || allowed == unwound ? angle : allowed;
    }

    /// <summary>Any direction that the stand point allows, 0 to 360.</summary>
    public float RandomValidAngle() => (Rng.Range(minimumX, maximumX) + 720) % 360;

    /// <summary>Where a turn ends: at the first limit on its way, however far it would go.</summary>
    private float Turn(float from, float by) => CanTurnRound ? from + by : Math.Clamp(Unwind(from) + by, minimumX, maximumX);

    /// <summary>The same direction, counted so that it lies within half a circle of the middle between the limits.</summary>
    private float Unwind(float angle)
    {
        float middle = (minimumX + maximumX) / 2;
        return middle + MathF.IEEERemainder(angle - middle, 360);
    }

    /// <summary>Degrees over the horizon, of a pitch from 0 to 360.</summary>
    private static float Above(float pitch) => pitch > 180 ? 360 - pitch : -pitch;

    private void AlwaysRotateObject()
    {
        if (canBeRotated && !pow && !AlreadyDead() && !IsLookScripted())
        {
            if (watched is { } point)
            {
                destinationRot = Angles.LookRotation(point - Object.Position);
                lookSmoothing = TurnToFall;
            }
            else if (isTurningAlong)
            {
                Vector3 way = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(0, PlayerRotationDefaltY));
                isTurningAlong = !AimTowards(way, TurnAlong * Clock.Delta);
            }

            Object.Rotation = Quaternion.Normalize(
                Quaternion.Lerp(Object.Rotation, destinationRot, Math.Clamp(Clock.Delta * lookSmoothing, 0, 1))
            );
        }
    }

    /// <summary>Somebody else leads the view: a cutscene, or a story that holds all controls.</summary>
    private static bool IsLookScripted() =>
        CutSceneManager.isPlayingCutScene || TutorialManager.instance.isLockAllControlGamePlay;

    private static Vector3 Flat(Vector3 direction)
    {
        direction.Y = 0;
        return direction.LengthSquared() < 1e-6f ? Vector3.UnitZ : Vector3.Normalize(direction);
    }
}
