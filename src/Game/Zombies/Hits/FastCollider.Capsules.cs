/*
 * Fits hit geometry to a humanoid by measuring its bones. AddCapsules puts a temporary collider on
 * the root to carry the sizes, lets AddColliderFast do the work, and removes it again.
 * AddColliderFast clears old geometry, then lays head, trunk and limbs: each capsule goes into a
 * collider on its own bone, and Receive gives that bone a receiver that names the part and the
 * zombie. A missing bone yields null, which the following steps pass over.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Hits;

/// <summary>Lays the fourteen capsules and thirteen hit receivers of a human body. Templates call it while they are built.</summary>
public sealed partial class FastCollider
{
    public float radiusLeg = 0.07f;
    public float radiusArm = 0.05f;
    public float radiusHead = 0.1090137f;

    /// <summary>At least; a thicker trunk takes thicker capsules.</summary>
    public float radiusBody = 0.08f;

    /// <summary>Otherwise every receiver stands for the lower body.</summary>
    public bool isPart = true;

    /// <summary>
    /// AddColliderFast sets it before the first capsule, because each receiver is given it as the
    /// zombie to report to.
    /// </summary>
    public SceneObject? zombieRoot;
    public int countNode;

    /// <summary>The trunk's capsules lie across it, from shoulder to shoulder.</summary>
    private const float TrunkWidth = 0.24f;

    /// <summary>
    /// BackCenter stands here twice, for two capsules at different shifts along the bone's x axis.
    /// Both share one receiver, which is why there is one receiver fewer than capsules.
    /// </summary>
    private static readonly (BonePartName Bone, float Shift, ZombiePart Part)[] trunk =
    [
        (BonePartName.Pelvis, 0f, ZombiePart.BodyBelow),
        (BonePartName.AbdominalLowCenter, 0f, ZombiePart.BodyBelow),
        (BonePartName.AbdominalCenter, 0.01f, ZombiePart.BodyBelow),
        (BonePartName.BackCenter, 0.01f, ZombiePart.BodyUpper),
        (BonePartName.BackCenter, -0.1f, ZombiePart.BodyUpper),
    ];

    private static readonly (BonePartName From, BonePartName To, ZombiePart Part)[] limbs =
    [
        (BonePartName.UpperArmLeft, BonePartName.ForeArmLeft, ZombiePart.LeftArmUpper),
        (BonePartName.ForeArmLeft, BonePartName.LeftHand, ZombiePart.LeftArmBelow),
        (BonePartName.UpperArmRight, BonePartName.ForeArmRight, ZombiePart.RightArmUpper),
        (BonePartName.ForeArmRight, BonePartName.RightHand, ZombiePart.RightArmBelow),
        (BonePartName.ThighLeft, BonePartName.KneeLeft, ZombiePart.LeftLegUpper),
        (BonePartName.KneeLeft, BonePartName.AnkleLeft, ZombiePart.LeftLegBelow),
        (BonePartName.ThighRight, BonePartName.KneeRight, ZombiePart.RightLegUpper),
        (BonePartName.KneeRight, BonePartName.AnkleRight, ZombiePart.RightLegBelow),
    ];

    /// <summary>For templates: lays the capsules on a humanoid that already has its zombie component and armature.</summary>
    public static void AddCapsules(SceneObject root, Action<FastCollider>? sizes = null)
    {
        // The sizes must be set as the layer is added, since the next call already reads the
        // radii.
        FastCollider layer = root.Add<FastCollider>(sizes);
        layer.AddColliderFast();
        layer.Remove();
    }

    public void AddColliderFast()
    {
        // Without a zombie component or a root bone nothing happens, and geometry already there is
        // kept.
        if (Object.Get<ZombieBase>() == null || ZombieBone.Find(Object, BonePartName.Root) == null)
        {
            return;
        }

        zombieRoot = Object;
        RemoveOld();
        countNode = 0;

        float skull = GetFloatDistance(BonePartName.Head, BonePartName.HeadTop, Object);
        // The length is almost nothing, so the capsule is in effect a ball. It sits half a skull
        // along the bone's negative x axis: a skull of 0.2 puts its centre at -0.1.
        Receive(AddColliderNodesP2P(BonePartName.Head, Object, radiusHead, 0.0001f, -0.5f * skull), ZombiePart.Head);
        // Half the widest gap between neighbouring trunk bones lets their capsules meet, and 0.01
        // makes them overlap. Gaps of 0.1, 0.12 and 0.2 give 0.1 + 0.01 = 0.11; if no gap exceeds
        // 0.16, the default gives 0.09.
        radiusBody =
            MathF.Max(
                radiusBody,
                0.5f
                    * MathF.Max(
                        GetFloatDistance(BonePartName.Pelvis, BonePartName.AbdominalLowCenter, Object),
                        MathF.Max(
                            GetFloatDistance(BonePartName.AbdominalLowCenter, BonePartName.AbdominalCenter, Object),
                            GetFloatDistance(BonePartName.AbdominalCenter, BonePartName.BackCenter, Object)
                        )
                    )
            ) + 0.01f;
        foreach ((BonePartName bone, float shift, ZombiePart part) in trunk)
        {
            Receive(AddColliderNodesP2P(bone, Object, radiusBody, TrunkWidth, shift), part);
        }

        foreach ((BonePartName from, BonePartName to, ZombiePart part) in limbs)
        {
            // The order of BonePartName decides: a bone numbered below ThighRight gets the arm's
            // radius, any other the leg's. Renumbering the enum would change the thickness of
            // limbs.
            Receive(AddColliderNodesT2T(from, to, Object, from < BonePartName.ThighRight ? radiusArm : radiusLeg), part);
        }
    }

    /// <summary>A capsule on one bone, along the bone's z axis.</summary>
    public SceneObject? AddColliderNodesP2P(
        BonePartName middleTranName,
        SceneObject rootTran,
        float radius,
        float distance,
        float addX = 0f
    ) =>
        AddNode(
            ZombieBone.Find(rootTran, middleTranName),
            new(addX, 0f, distance * 0.5f),
            new(addX, 0f, distance * -0.5f),
            radius
        );

    /// <summary>A capsule from a bone's joint to the next one.</summary>
    public SceneObject? AddColliderNodesT2T(BonePartName starBone, BonePartName endBone, SceneObject rootTran, float radius)
    {
        // The capsule starts at the joint, the zero point of its bone, and ends at the offset to
        // the next joint. If that offset cannot be found, no capsule is laid.
        return ZombieBone.Between(rootTran, starBone, endBone) is { } direction
            ? AddNode(ZombieBone.Find(rootTran, starBone), Vector3.Zero, direction, radius)
            : null;
    }

    /// <summary>
    /// A missing bone counts as distance 0. Only the X scale is applied, so the root has to be
    /// scaled evenly.
    /// </summary>
    public static float GetFloatDistance(BonePartName starBone, BonePartName endBone, SceneObject rootTran) =>
        (ZombieBone.Between(rootTran, starBone, endBone) ?? default).Length() * rootTran.Scale.X;

    /// <summary>
    /// Gives a bone its receiver, or updates the one it has. Part 0 means no part is named: a new
    /// receiver gets 0 and an existing one keeps its part. A null root likewise leaves the known
    /// zombie in place. With isPart off, Head becomes BodyBelow.
    /// </summary>
    public void SetZombieDetectScript(SceneObject? middle, ZombiePart part, SceneObject? zombieRoot)
    {
        if (middle == null)
        {
            return;
        }

        ZombiePart named = isPart ? part : ZombiePart.BodyBelow;
        if (middle.Get<ZombiePartDetectOnHit>() is not { } receiver)
        {
            middle.Add<ZombiePartDetectOnHit>(added =>
            {
                added.part = part == 0 ? 0 : named;
                added.zombieRoot = zombieRoot;
            });
            return;
        }

        receiver.part = part == 0 ? receiver.part : named;
        receiver.zombieRoot = zombieRoot ?? receiver.zombieRoot;
    }

    private void Receive(SceneObject? bone, ZombiePart part) => SetZombieDetectScript(bone, part, zombieRoot);

    private SceneObject? AddNode(SceneObject? bone, Vector3 first, Vector3 last, float radius)
    {
        if (bone != null)
        {
            var node = new FastColliderNode();
            node.Init($"Node {countNode++}", bone);
            node.firstPt = first;
            node.lastPt = last;
            node.radius = radius;
            // One collider for each bone collects its capsules, so a second one on BackCenter
            // joins the first.
            bone.GetOrAdd<FastCollider>().colliderNodes.Add(node);
        }

        return bone;
    }

    /// <summary>
    /// AddNode appends to a collider it finds on a bone, so old ones must go first or the capsules
    /// would pile up. The search starts at the children, which spares the collider on the root that
    /// is running this, and it includes hidden objects.
    /// </summary>
    private void RemoveOld()
    {
        foreach (SceneObject place in Object.Children)
        {
            foreach (FastCollider old in place.GetAllBelow<FastCollider>(hidden: true))
            {
                old.Remove();
            }

            foreach (ZombiePartDetectOnHit old in place.GetAllBelow<ZombiePartDetectOnHit>(hidden: true))
            {
                old.Remove();
            }

            foreach (BoxCollider old in place.GetAllBelow<BoxCollider>(hidden: true))
            {
                old.Remove();
            }
        }
    }
}
