/*
 * Runs the shots of the drawn intro one after another. PlayCutScene clears the last shot's movers,
 * starts the next shot by its kind and times the fade. Each shot also arranges its own end, by a
 * timer or by the route's callback, and both lead to NextCutSceneElemt, which plays the following
 * shot or calls CutSceneDone. StartCutScene must have set the playing manager and CurrentScenario
 * before the first shot.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;

namespace SableFen.Game.Cutscenes;

/// <summary>From shot to shot.</summary>
public sealed partial class CutSceneManager
{
    /// <summary>Less than these, in metres and degrees, is no motion.</summary>
    private const float LeastMove = 0.1f,
        LeastTurn = 0.5f;

    /// <summary>A fade begins this long before the cut, which it hides.</summary>
    private const float FadeLead = 1f;

    /// <summary>What moves the camera in this shot.</summary>
    private readonly List<Component> movers = [];

    public int CurrentScenario { get; private set; }

    public int CurrentElemt { get; private set; }

    private static SceneObject Eye => Player.mainCamera.Object;

    private static SceneObject Hand => Player.gun.Object.Parent!;

    private CutSceneElemBase[] Elements => Scenarios[CurrentScenario].Elements;

    private void PlayCutScene(int element)
    {
        CurrentElemt = element;
        StopCamera();
        // The last arm casts, so a new kind of shot needs an arm of its own or it throws here.
        float fadesAt = Elements[element] switch
        {
            CutSceneElemSimple simple => PlayCutSceneSimple(simple),
            CutSceneElemRoute route => PlayCutSceneRoute(route),
            var clip => PlayCutSceneRouteAnim((CutSceneElemRouteAnim)clip),
        };
        if (Elements[element].UseBlackScene)
        {
            StartRoutine(VUtil.Delay(fadesAt, () => Overlay?.StartTransparent()));
        }
    }

    /// <summary>Like the two below, returns the seconds until its fade.</summary>
    private float PlayCutSceneSimple(CutSceneElemSimple shot)
    {
        // The pose must be set first, as both tweens below read their start from the camera.
        Eye.SetPose(shot.From.Position, shot.From.Rotation);
        // The angle between two rotations is twice the arc cosine of their dot product: 0.7071
        // gives 90 degrees. Abs is there because q and -q are the same rotation, Min because
        // rounding above 1 would make Acos return NaN.
        float distance = Vector3.Distance(shot.From.Position, shot.To.Position),
            angle = float.RadiansToDegrees(
                2f * MathF.Acos(MathF.Min(1f, MathF.Abs(Quaternion.Dot(shot.From.Rotation, shot.To.Rotation))))
            ),
            seconds = 0f;
        if (distance > LeastMove)
        {
            TweenPosition tweenpos = Tween.Of<TweenPosition>(Eye);
            (tweenpos.From, tweenpos.To) = (Eye.LocalPosition, Eye.Parent!.ToLocal(shot.To.Position));
            seconds = Play(tweenpos, shot.MoveDelay, distance / shot.MoveSpeed);
        }

        if (angle > LeastTurn)
        {
            TweenRotation tweenrot = Tween.Of<TweenRotation>(Eye);
            Vector3 from = Eye.LocalAngles,
                to = Angles.From(Quaternion.Inverse(Eye.Parent!.Rotation) * shot.To.Rotation);
            // Shifts each target angle by whole turns to within 180 degrees of its start: from 350
            // to 10 becomes 350 to 370, not a long way back.
            for (int axis = 0; axis < 3; axis++)
            {
                to[axis] =
                    shot.ForceRotate[axis] != 0f
                        ? shot.ForceRotate[axis]
                        : from[axis] + MathF.IEEERemainder(to[axis] - from[axis], 360f);
            }

            (tweenrot.From, tweenrot.To) = (from, to);
            // Glide and turn run side by side, so the longer one, its delay included, sets the
            // length of the shot.
            seconds = MathF.Max(seconds, Play(tweenrot, shot.RotateDelay, angle / shot.RotSpeed));
        }

        NextCutSceneElemtDelay(seconds + shot.EndSceneDelay);
        return seconds + shot.EndSceneDelay - FadeLead;
    }

    /// <summary>
    /// The callback at the route's end starts the next shot; only the fade is reckoned from length
    /// and speed. 20 metres at 4 a second with a DelayBlack of -1 fade after 4 seconds.
    /// </summary>
    private float PlayCutSceneRoute(CutSceneElemRoute shot)
    {
        movers.Add(
            Eye.Add<MovingOnVRoute>(mover =>
            {
                (mover.Route, mover.Rotate, mover.AutoBrake) = (shot.Route, shot.Rotate, shot.AutoBrake);
                (mover.Speed, mover.Accelerate, mover.MinSpeed) = (shot.Speed, 2f * shot.Speed, shot.Speed / 5f);
                mover.OnFinishedVRoute = NextCutSceneElemt;
            })
        );
        return shot.Route.GetLength() / shot.Speed + shot.DelayBlack;
    }

    private float PlayCutSceneRouteAnim(CutSceneElemRouteAnim shot)
    {
        ClipPlayer clips = Player.cameraAnim.Object.Get<ClipPlayer>()!;
        float seconds = clips.Add(shot.Anim, shot.Name).Length + shot.EndSceneDelay;
        clips.Play(shot.Name);
        NextCutSceneElemtDelay(seconds);
        return seconds - FadeLead;
    }

    /// <summary>
    /// Starts a tween and enters it in movers, so that StopCamera can remove it. Returns when it
    /// ends, counted from now.
    /// </summary>
    private float Play(Tween tween, float delay, float duration)
    {
        (tween.Delay, tween.Duration, tween.IsRealTime) = (delay, duration, false);
        tween.ResetToBeginning();
        tween.PlayForward();
        movers.Add(tween);
        return delay + duration;
    }

    /// <summary>
    /// CutSceneDone also calls this before it puts the camera back, so that no mover shifts it
    /// again.
    /// </summary>
    private void StopCamera()
    {
        movers.ForEach(mover => mover.Remove());
        movers.Clear();
    }

    private void NextCutSceneElemtDelay(float time) => StartRoutine(VUtil.Delay(time, NextCutSceneElemt));

    private void NextCutSceneElemt()
    {
        // A timer or callback may still arrive after the intro has ended; without this check it
        // could begin the battle a second time.
        if (!isPlayingCutScene)
        {
            return;
        }

        if (CurrentElemt + 1 < Elements.Length)
        {
            PlayCutScene(CurrentElemt + 1);
        }
        else
        {
            CutSceneDone();
        }
    }
}
