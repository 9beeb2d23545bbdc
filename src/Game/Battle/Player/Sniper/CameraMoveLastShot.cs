/*
 * Moves its object about in local space, so that the motion adds to that of whatever it hangs
 * from. SetupRange and SetupSpeed come before StartMoving, which picks each axis's first direction
 * from its bounds. Step then drives the three axes independently until FollowZombie freezes the
 * place and shakes around it for ShakeTime.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>Keeps the ride lively: the camera swings about in a box behind the bullet, and shakes when it strikes.</summary>
public sealed class CameraMoveLastShot : Component
{
    /// <summary>Metres in the unit of its lengths.</summary>
    public const float Unit = 1f / 300;

    private const float ShakeRadius = 20,
        ShakeTime = 0.25f,
        DeltaTimeShake = 0.01f;

    private readonly Axis[] axes = [new(), new(), new()];
    private MoveState followstate;
    private Vector3 cameraPos;
    private float endShakeTime,
        timeWaitShake;

    private enum MoveState
    {
        FollowCamera,
        FollowZombie,
    }

    private Vector3 Place
    {
        get => Object.LocalPosition / Unit;
        set => Object.LocalPosition = value * Unit;
    }

    public void SetupRange(Vector3 min, Vector3 max)
    {
        for (int i = 0; i < axes.Length; i++)
        {
            (axes[i].Min, axes[i].Max) = (min[i], max[i]);
        }
    }

    public void SetupSpeed(Vector3 top, Vector3 acceleration)
    {
        for (int i = 0; i < axes.Length; i++)
        {
            (axes[i].TopSpeed, axes[i].Acceleration) = (top[i], acceleration[i]);
        }
    }

    public void StartMoving()
    {
        followstate = MoveState.FollowCamera;
        for (int i = 0; i < axes.Length; i++)
        {
            axes[i].ChangeDirection(Place[i]);
        }
    }

    public void FollowZombie()
    {
        followstate = MoveState.FollowZombie;
        cameraPos = Place;
        timeWaitShake = 0;
        endShakeTime = Clock.Time + ShakeTime;
    }

    protected override void Step()
    {
        if (followstate == MoveState.FollowCamera)
        {
            Place = new Vector3(axes[0].Move(Place.X), axes[1].Move(Place.Y), axes[2].Move(Place.Z));
        }
        else if (Clock.Time < endShakeTime && Clock.Time > timeWaitShake)
        {
            // Each offset starts from the stored cameraPos, so shakes do not add up to a drift. A
            // radius of 20 is about 0.07 metres.
            Place = cameraPos + (Rng.OfLooks.InsideBall() * ShakeRadius);
            timeWaitShake = Clock.Time + DeltaTimeShake;
        }
    }

    /// <summary>Speeds up towards one bound, brakes beyond it, and turns back.</summary>
    private sealed class Axis
    {
        public float Min,
            Max,
            TopSpeed,
            Acceleration;

        private float speed;
        private int direction;
        private bool isSpeedUp;

        /// <summary>
        /// Heads for the bound on the far side of the middle, from rest.
        /// </summary>
        public void ChangeDirection(float at) => (direction, speed, isSpeedUp) = (at > (Min + Max) / 2 ? -1 : 1, 0, true);

        /// <summary>
        /// The bounds are where braking begins, not where motion ends. At top speed 250 and
        /// acceleration 750, an axis runs about 42 units past its bound before it stops and turns.
        /// </summary>
        public float Move(float at)
        {
            float change = Clock.Delta * Acceleration;
            if (!isSpeedUp && speed <= 0)
            {
                direction = -direction;
                isSpeedUp = true;
            }

            speed = Math.Clamp(speed + (isSpeedUp ? change : -change), 0, TopSpeed);
            at += speed * direction * Clock.Delta;
            // Only the bound ahead is tested, so an axis that has just turned outside the range
            // can speed up again. Once cleared, the flag stays so until the speed reaches zero.
            isSpeedUp &= direction > 0 ? at <= Max : at >= Min;
            return at;
        }
    }
}
