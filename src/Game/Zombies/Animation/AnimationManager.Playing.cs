using SableFen.Engine;

namespace SableFen.Game.Zombies.Animation;

public sealed partial class AnimationManager
{
    private const string IdleClip = "Idle";

    /// <summary>Seconds from one way of moving to the next, as when a shield is lost.</summary>
    private const float ChangeFade = 0.2f;

    private const float SlowestGait = 0.35f,
        FastestGait = 1.15f,
        GaitEase = 6f;

    private ClipState? gait;
    private float gaitSpeed,
        groundShare = 1f;

    /// <summary>Once a frame while the zombie is under way. Takes at most one transition.</summary>
    public void Update()
    {
        if (!isSetDefaultState)
        {
            StartClip(curStateID, ChangeFade, atRandomTime: true);
            isSetDefaultState = true;
            return;
        }

        RunClock();
        if (!isNeedUpdateAnimation)
        {
            return;
        }

        if (animVars.GetFloat("Speed") is var speed && speed != curMoveSpeed)
        {
            curMoveSpeed = speed;
            ApplySpeeds();
        }

        int taken = animTrans.TransEligibleOfCurState(curStateID, animVars);
        if (taken < 0)
        {
            isNeedUpdateAnimation = false;
            return;
        }

        AnimationTransitionData transition = animTrans[taken];
        isNeedUpdateAnimation = false;
        SwitchState(transition.destStateID);
        if (curStateID == transition.destStateID && curAnimID >= 0)
        {
            StartClip(transition);
        }
    }

    /// <summary>Makes a state the current one and tells everybody.</summary>
    public void SwitchState(int nextStateID)
    {
        curStateID = nextStateID;
        OnStateChanged?.Invoke(InfoOf(prevStateID), InfoOf(curStateID));
    }

    /// <summary>Slow motion, and ice.</summary>
    public void SetAnimationSpeed(float animSp)
    {
        curAnimSpeed = animSp;
        ApplySpeeds();
    }

    /// <summary>How much of its speed a moving zombie really makes. Its gait follows, but not every little stumble.</summary>
    public void SetGroundShare(float share)
    {
        groundShare += (Math.Clamp(share, SlowestGait, FastestGait) - groundShare) * MathF.Min(1f, GaitEase * Clock.Delta);
        if (gait != null)
        {
            gait.Speed = gaitSpeed * groundShare;
        }
    }

    /// <summary>The end of a state's clip is one more reason to look for a transition.</summary>
    private void RunClock()
    {
        if (animVars.curDeltaTime < animVars.curStateTime)
        {
            animVars.curDeltaTime += Clock.Delta * curAnimSpeed;
            isNeedUpdateAnimation |= animVars.curDeltaTime >= animVars.curStateTime;
        }
    }

    private AnimationInfo InfoOf(int state) =>
        new(
            NameOf(state),
            ClipOf(state) is >= 0 and var clip && animation[clips.animData[clip].name] is { } playing
                ? playing.Speed
                : curAnimSpeed
        );

    private void StartClip(AnimationTransitionData transition)
    {
        string name = clips.animData[curAnimID].name;
        switch (transition.playMode)
        {
            case AnimPlayMode.Blend:
                animation.Blend(name, 1f, transition.fadeLength);
                break;
            case AnimPlayMode.Play:
                StartClip(curStateID, 0f, atRandomTime: false);
                return;
            default:
                StartClip(curStateID, transition.fadeLength, atRandomTime: false);
                return;
        }

        ApplySpeeds();
    }

    /// <summary>From its beginning, also when it plays already: two blows in a row are two blows.</summary>
    private void StartClip(int state, float fade, bool atRandomTime)
    {
        if (ClipOf(state) is not (>= 0 and var clip) || animation[clips.animData[clip].name] is not { } playing)
        {
            return;
        }

        float time = atRandomTime ? Rng.Range(0f, playing.Length) : 0f;
        if (playing.IsPlaying && fade > 0f)
        {
            playing = animation.CrossFadeQueued(playing.Name, fade, QueueMode.Now, StopMode.All)!;
        }
        else if (fade > 0f)
        {
            animation.CrossFade(playing.Name, fade, StopMode.All);
        }
        else
        {
            animation.Play(playing.Name, StopMode.All);
        }

        playing.Time = time;
        ApplySpeeds();
    }

    /// <summary>Compared with the figure that the clips were made for: longer legs take fewer steps.</summary>
    private float LegLength => owner.Scale.X * (owner.Get<Armature>()?.Stature?.Size ?? 1f);

    /// <summary>Legs keep to the ground: a move's clip runs as fast as the zombie walks.</summary>
    private void ApplySpeeds()
    {
        gait = null;
        string? moving = null;
        if (
            curStateID >= 0
            && curStateID < states.count
            && states.stateData[curStateID] is { type: AnimationStateType.Move, animID: >= 0 } move
        )
        {
            moving = clips.animData[move.animID].name;
            gaitSpeed = curMoveSpeed / (move.speed * LegLength);
        }

        IReadOnlyList<ClipState> all = animation.States;
        for (int i = 0; i < all.Count; i++)
        {
            bool isGait = all[i].Name == moving;
            all[i].Speed = isGait ? gaitSpeed * groundShare : curAnimSpeed;
            gait = isGait && (gait == null || all[i].IsPlaying) ? all[i] : gait;
        }
    }
}
