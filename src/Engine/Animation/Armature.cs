using System.Numerics;

namespace SableFen.Engine;

/// <summary>Writes the pose that clips come to. A figure has one at a time: the latest that began to play.</summary>
public interface IPoseSource
{
    /// <summary>False when nothing plays: the figure then keeps its pose.</summary>
    bool WritePose(SkeletonPose pose);
}

/// <summary>Modifies a pose after the clips and before it is used: posture, aiming, recoil.</summary>
public interface IPoseModifier
{
    /// <summary>The pose is resolved when this begins. Resolve it again after changing it.</summary>
    void Modify(SkeletonPose pose);
}

/// <summary>
/// The bones of one figure, moved by a <see cref="ClipPlayer"/> or an <see cref="Animator"/> beside it, or by a ragdoll.
/// Bones are not scene objects: ask for a <see cref="Bone"/>, or let an object ride on one.
/// </summary>
public sealed partial class Armature : Component
{
    private readonly List<IPoseModifier> modifiers = [];
    private readonly List<BoneFollower> followers = [];
    private SkeletonPose? pose;
    private SkeletonPose? clipPose;
    private Stature? stature;
    private IPoseSource? source;
    private Matrix4x4[] skin = [];
    private int skinVersion = -1;

    /// <summary>Set it while adding the component, or let the first clip bring it.</summary>
    public Skeleton Skeleton
    {
        get => pose?.Skeleton ?? Skeleton.None;
        set
        {
            if (value != Skeleton)
            {
                pose = new SkeletonPose(value);
                clipPose = new SkeletonPose(value);
                skin = new Matrix4x4[value.SkinCount];
                pins = new Pin[value.Count];
                PoseVersion++;
            }
        }
    }

    /// <summary>None for a figure of the skeleton's own size.</summary>
    public Stature? Stature
    {
        get => stature;
        set
        {
            if (value != stature)
            {
                stature = value;
                ResetPose();
                PoseVersion++;
            }
        }
    }

    /// <summary>Compared with its skeleton.</summary>
    public float Size => Object.Scale.Y * (stature?.Size ?? 1f);

    /// <summary>As everybody sees it in this frame, resolved.</summary>
    public SkeletonPose Pose => pose ??= new SkeletonPose(Skeleton.None);

    /// <summary>What the clips came to, before anything else changed it.</summary>
    internal SkeletonPose ClipPose => clipPose ?? Pose;

    /// <summary>Grows with every new pose.</summary>
    public int PoseVersion { get; private set; }

    /// <summary>One matrix a bone and drape for drawing skinned meshes, from the bind pose to this one, in the figure's own space.</summary>
    public Matrix4x4[] Skin
    {
        get
        {
            if (skinVersion != PoseVersion)
            {
                Pose.WriteSkin(skin, stature);
                Pose.WriteDrapes(skin);
                skinVersion = PoseVersion;
            }

            return skin;
        }
    }

    /// <summary>Its clips go on while game time stands still.</summary>
    public bool IsRealTime { get; set; }

    /// <summary>A bone by name or path. Ask <see cref="Bone.Exists"/> when it may be missing.</summary>
    public Bone this[string name] => new(this, Skeleton.Find(name));

    /// <summary>Poses what a ragdoll has no bodies for. It comes after the ragdoll, and only while one holds the figure.</summary>
    public IPoseModifier? Slackness { get; set; }

    public void Add(IPoseModifier modifier) => modifiers.Add(modifier);

    public void Remove(IPoseModifier modifier) => modifiers.Remove(modifier);

    /// <summary>An object that stays on a bone: for hats, effects and whatever else needs a scene object there. Made on first use.</summary>
    public SceneObject ObjectOn(string bone)
    {
        Bone wanted = this[bone];
        foreach (SceneObject child in Object.Children)
        {
            if (child.Get<BoneFollower>() is { IsHolder: true } follower && follower.Bone == wanted)
            {
                return child;
            }
        }

        var holder = new SceneObject(bone[(bone.LastIndexOf('/') + 1)..], Object) { Layer = Object.Layer };
        holder.Add<BoneFollower>(follower =>
        {
            follower.Bone = wanted;
            follower.IsHolder = true;
        });
        return holder;
    }

    /// <summary>Takes over the present pose of clips at once, without waiting for the animation phase.</summary>
    public void UpdatePose()
    {
        if (pose == null || clipPose == null)
        {
            return;
        }

        bool isPlaying = source?.WritePose(clipPose) ?? false;
        if (!isPlaying && modifiers.Count == 0 && pinned == 0)
        {
            MoveFollowers();
            return;
        }

        ResetPose();
        foreach (IPoseModifier modifier in modifiers)
        {
            modifier.Modify(pose);
        }

        ApplyPins(pose);
        if (pinned > 0)
        {
            Slackness?.Modify(pose);
        }

        PoseVersion++;
        MoveFollowers();
    }

    protected internal override void Enabled() => AnimationClock.Current.Add(this);

    protected internal override void Disabled() => AnimationClock.Current.Remove(this);

    /// <summary>Clips of one skeleton cannot move another.</summary>
    internal void Accept(IPoseSource newSource, Skeleton wanted)
    {
        source = newSource;
        if (wanted.Count == 0)
        {
            return;
        }

        if (Skeleton.Count == 0)
        {
            Skeleton = wanted;
        }
        else if (Skeleton != wanted)
        {
            throw new ArgumentException($"{Object.Name} has another skeleton than this clip.");
        }
    }

    internal void Register(BoneFollower follower) => followers.Add(follower);

    internal void Unregister(BoneFollower follower) => followers.Remove(follower);

    private void MoveFollowers()
    {
        foreach (BoneFollower follower in followers)
        {
            follower.Follow();
        }
    }

    /// <summary>Back to what the clips came to, in this figure's size.</summary>
    private void ResetPose()
    {
        if (pose != null && clipPose != null)
        {
            pose.CopyFrom(clipPose);
            stature?.Apply(pose);
            pose.Resolve();
        }
    }
}
