using SableFen.Engine;

namespace SableFen.Game.Zombies.Animation;

public sealed partial class AnimationManager
{
    private const string IdleClip = "Idle";

    /// <summary>Seconds from one way of moving to the next, as when a shield is lost.</summary>
    private const float ChangeFade = 0.2f;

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

    /// <summary>The first state of a life, shown at once: an appearance, or the default state when there is none.</summary>
    public void InitAppearState(AnimAppearType apType)
    {
        if (KindOf(apType) is not { } kind)
        {
            Log.Error("Appear type not supported!!!");
            return;
        }

        int state = kind == AnimationStateType.None ? curStateID : GetStateType(kind);
        if (state < 0)
        {
            Log.Error($"{globalSate} has no state for the appearance {apType}.");
            state = states.defaultState;
        }

        if (state != curStateID)
        {
            curStateID = state;
        }

        StartClip(state, 0f, atRandomTime: kind == AnimationStateType.None);
        isSetDefaultState = true;
    }

    /// <summary>None is the default state; null is an appearance that the set does not know.</summary>
    private AnimationStateType? KindOf(AnimAppearType appearance) => (globalSate, appearance) switch
    {
        (AnimGlobalState.Walk, AnimAppearType.None) => AnimationStateType.None,
        (AnimGlobalState.Walk, AnimAppearType.ClimbUp) => AnimationStateType.AppearClimbUp,
        (AnimGlobalState.Walk, AnimAppearType.CreepOut) => AnimationStateType.AppearCreepOut,
        (AnimGlobalState.Walk, AnimAppearType.FallDown) => AnimationStateType.AppearFallDown,
        (AnimGlobalState.Walk, AnimAppearType.JumpLeft) => AnimationStateType.AppearJumpLeft,
        (AnimGlobalState.Walk, AnimAppearType.JumpRight) => AnimationStateType.AppearJumpRight,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Window1) => AnimationStateType.AppearJumpWindow1,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Window2) => AnimationStateType.AppearJumpWindow2,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Window3) => AnimationStateType.AppearJumpWindow3,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Window4) => AnimationStateType.AppearJumpWindow4,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Tube) => AnimationStateType.AppearJumpTube,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Container) => AnimationStateType.AppearJumpContainer,
        (AnimGlobalState.Walk, AnimAppearType.Jump_Lancan) => AnimationStateType.AppearJumpLancan,
        (AnimGlobalState.Walk, _) => null,
        (AnimGlobalState.Butcher, AnimAppearType.Angry) => AnimationStateType.Angry,
        (AnimGlobalState.Butcher or AnimGlobalState.Chief or AnimGlobalState.Queen, AnimAppearType.Jump) => AnimationStateType.Jump,
        (AnimGlobalState.Butcher or AnimGlobalState.Chief or AnimGlobalState.Queen, _) => null,
        (AnimGlobalState.Scientist, AnimAppearType.None) => AnimationStateType.Idle,
        (AnimGlobalState.Scientist, AnimAppearType.ClimbUp) => AnimationStateType.AppearClimbUp,
        (AnimGlobalState.Scientist, _) => null,
        _ => AnimationStateType.None,
    };

    /// <summary>The first state of a kind, or -1.</summary>
    public int GetStateType(AnimationStateType stype)
    {
        for (int state = 0; state < states.count; state++)
        {
            if (states.stateData[state].type == stype)
            {
                return state;
            }
        }

        return -1;
    }

    /// <summary>Slow motion, and ice.</summary>
    public void SetAnimationSpeed(float animSp)
    {
        curAnimSpeed = animSp;
        ApplySpeeds();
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
        new(NameOf(state), ClipOf(state) is >= 0 and var clip && animation[clips.animData[clip].name] is { } playing ? playing.Speed : curAnimSpeed);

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

        float time = atRandomTime ? Dice.Range(0f, playing.Length) : 0f;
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

    /// <summary>Legs keep to the ground: a move's clip runs as fast as the zombie walks.</summary>
    private void ApplySpeeds()
    {
        string? moving = null;
        float pace = curAnimSpeed;
        if (curStateID >= 0 && curStateID < states.count && states.stateData[curStateID] is { type: AnimationStateType.Move, animID: >= 0 } move)
        {
            moving = clips.animData[move.animID].name;
            pace = curMoveSpeed / move.speed;
        }

        IReadOnlyList<ClipState> all = animation.States;
        for (int i = 0; i < all.Count; i++)
        {
            all[i].Speed = all[i].Name == moving ? pace : curAnimSpeed;
        }
    }
}
