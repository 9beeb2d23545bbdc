using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Animation;

/// <summary>
/// Plays one zombie's animation by the tables of its set. Whoever wants something writes variables; with the next update the
/// first transition whose conditions hold is taken, its clip starts, and everybody who listens hears of the new state.
/// </summary>
public sealed partial class AnimationManager
{
    private AnimationMapLoader clips = null!;
    private AnimationStatesLoader states = null!;

    /// <summary>Transitions are looked at again with the next update.</summary>
    private bool isNeedUpdateAnimation;

    /// <summary>The first state has been started.</summary>
    private bool isSetDefaultState;

    private float curMoveSpeed;

    public AnimationManager(AnimGlobalState gState, SceneObject _owner)
    {
        AnimationLoader loader = AnimationLoader.Current;
        loader.Require(gState);
        globalSate = gState;
        owner = _owner;
        animVars = new AnimationVars(loader.animVars!);
        animation = owner.GetOrAdd<ClipPlayer>();
        TakeTables(loader);
        curStateID = states.defaultState;

        // Nothing but a request leaves the very first state.
        animVars.curStateTime = 0f;
        curMoveSpeed = animVars.GetFloat("Speed");
        AddClipEvents();
        foreach (AnimationMapData clip in clips.animData)
        {
            if (clip.clip != null)
            {
                animation.Add(clip.clip, clip.name);
            }
        }

        animation.CrossFade(IdleClip, ChangeFade, StopMode.All);
        isNeedUpdateAnimation = true;
    }

    /// <summary>Raised on every change of state.</summary>
    public event StateChangeHandler? OnStateChanged;

    public AnimGlobalState globalSate { get; private set; }

    /// <summary>The zombie's object, which carries the clip player.</summary>
    public SceneObject owner { get; private set; }

    public ClipPlayer animation { get; private set; }

    public AnimationVars animVars { get; }

    public AnimationTransitions animTrans { get; private set; } = null!;

    /// <summary>The pace of everything it plays: less in slow motion, nearly nothing in ice.</summary>
    public float curAnimSpeed { get; private set; } = 1f;

    /// <summary>Writing it begins that state's clock anew.</summary>
    public int curStateID
    {
        get => animVars.curStateID;
        private set
        {
            animVars.prevStateID = animVars.curStateID;
            animVars.curStateID = value;
            animVars.curDeltaTime = 0f;
            animVars.curStateTime = GetStateTime(value);
            animTrans.UpdateCurTransition(value);
        }
    }

    public int prevStateID => animVars.prevStateID;

    public float curStateTime => animVars.curStateTime;

    public float curDeltaTime => animVars.curDeltaTime;

    public int curAnimID => ClipOf(curStateID);

    public int prevAnimID => ClipOf(prevStateID);

    /// <summary>The name of the state it is in.</summary>
    public string CurrentStateName => NameOf(curStateID);

    /// <summary>For the next life of a zombie that keeps its kind of manager: clips and their events are there already.</summary>
    public void Reset(AnimGlobalState gState, SceneObject _owner)
    {
        AnimationLoader.Current.Require(gState);
        globalSate = gState;
        owner = _owner;
        animation = owner.GetOrAdd<ClipPlayer>();
        animVars.Reset();
        TakeTables(AnimationLoader.Current);
        curStateID = states.defaultState;
        curMoveSpeed = animVars.GetFloat("Speed");
        SetAnimationSpeed(1f);
        animation.Play(IdleClip, StopMode.All);
        isNeedUpdateAnimation = true;
    }

    /// <summary>Takes its clips off the model. It is of no use afterwards.</summary>
    public void Deactive()
    {
        animation.Stop();
        foreach (AnimationMapData clip in clips.animData)
        {
            animation.RemoveClip(clip.name);
        }

        OnStateChanged = null;
    }

    public void SetBool(string name, bool value)
    {
        animVars.SetBool(name, value);
        isNeedUpdateAnimation = true;
    }

    public void SetInteger(string name, int value)
    {
        animVars.SetInteger(name, value);
        isNeedUpdateAnimation = true;
    }

    public void SetFloat(string name, float value)
    {
        animVars.SetFloat(name, value);
        isNeedUpdateAnimation = true;
    }

    public bool GetBool(string name) => animVars.GetBool(name);

    public int GetInteger(string name) => animVars.GetInteger(name);

    public float GetFloat(string name) => animVars.GetFloat(name);

    public float GetClipTime(int animID) => animID >= 0 && animID < clips.count ? clips.animData[animID].Length : 0f;

    public float GetStateTime(int stateID) => GetClipTime(ClipOf(stateID));

    /// <summary>The clip that shows most; none when nothing plays.</summary>
    public ClipState? GetCurrentAnimationState()
    {
        // Every frame asks: no enumerator, which would be garbage.
        ClipState? most = null;
        IReadOnlyList<ClipState> all = animation.States;
        for (int i = 0; i < all.Count; i++)
        {
            ClipState state = all[i];
            if (state.IsPlaying && (most == null || state.Weight > most.Weight))
            {
                most = state;
            }
        }

        return most;
    }

    /// <summary>How far it is through its present step, from 0 to 1: every gait begins with the left foot landing.</summary>
    public float GaitTime
    {
        get
        {
            if (GetCurrentAnimationState() is not { } playing)
            {
                return 0f;
            }

            float time = playing.NormalizedTime;
            return time - MathF.Floor(time);
        }
    }

    /// <summary>
    /// The degrees by which the clip of its present state will turn its back. Ask when the state begins: the old clip still plays.
    /// </summary>
    public float Straightening()
    {
        if (
            GetCurrentAnimationState()?.Clip is not { } now
            || ClipOf(curStateID) is not (>= 0 and var index)
            || clips.animData[index].clip is not { } next
            || next.Skeleton != now.Skeleton
            || now.Skeleton.Find(Bip.Spine2) is not (>= 0 and var back)
        )
        {
            return 0f;
        }

        var pose = new SkeletonPose(now.Skeleton);
        now.Sample(GaitTime * now.Seconds, pose);
        pose.Resolve();
        Quaternion before = pose.RotationOf(back);
        next.Sample(0f, pose);
        pose.Resolve();
        return Clip.Angle(before, pose.RotationOf(back));
    }

    private void TakeTables(AnimationLoader loader)
    {
        clips = loader.animMap[(int)globalSate]!;
        states = loader.animStates[(int)globalSate]!;
        animTrans = new AnimationTransitions(loader.animTrans[(int)globalSate]!);
    }

    private int ClipOf(int stateID) => stateID >= 0 && stateID < states.count ? states.stateData[stateID].animID : -1;

    private string NameOf(int stateID) => stateID >= 0 && stateID < states.count ? states.stateData[stateID].name : "";
}
