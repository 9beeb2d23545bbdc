/*
 * Turns a skeleton into a ragdoll plan: which bones become parts, how their joints turn, and what
 * shapes they have. PlanFor looks in a cache first; on a miss, a Figure goes through a table of
 * joint rows and yields the root, then one part for each row or one for each side. Row names are
 * roles such as "Knee", which NameOf translates into the bone names of the skeleton type. Sizes
 * come from distances between bones, so one table serves bodies of different proportions.
 */
using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>
/// Ragdoll definitions: parts, joints and masses. Shapes are measured on the skeleton in its bind pose.
/// </summary>
internal static class RagdollPlans
{
    /// <summary>
    /// Mass is part of the key, so the same skeleton with another mass gets a plan of its own.
    /// Callers with equal keys share one instance.
    /// </summary>
    private static readonly RunSlot<Dictionary<(Skeleton, RagdollBoneType, float), RagdollPlan>> plans = new(() => []);

    /// <summary>Which way a joint bends.</summary>
    private enum Hinge
    {
        /// <summary>About the axis from left to right.</summary>
        Across,

        /// <summary>Forward and back, of an arm held out: mirrored on the right.</summary>
        Upright,

        /// <summary>As the bone itself bends in the clips.</summary>
        Bone,
    }

    /// <summary>
    /// The order matters twice. A parent's row stands before its children's, and EndOf takes the
    /// following row as the far end of a bone: Hips end at Knee, Arm at Elbow. The array must also
    /// be declared before beastLimbs, which is built from it when the static fields are
    /// initialised.
    /// </summary>
    private static readonly JointRow[] limbs =
    [
        new("Hips", "Root", Hinge.Across, -20, 70, 30, Weight: 1.5f, Girth: 0.3f, Thickest: 0.075f, Slack: 20),
        new("Knee", "Hips", Hinge.Across, -80, 0, 0, Weight: 1.5f, Girth: 0.25f, Thickest: 0.060f, Slack: 20),
        new("Foot", "Knee", Hinge.Across, -60, 20, 0, Weight: 1, Girth: 0.3f, Thickest: 0.034f),
        new("Middle Spine", "Root", Hinge.Across, -20, 20, 10, Weight: 2.5f, Slack: 8),
        new("Arm", "Middle Spine", Hinge.Upright, -100, 30, 80, Weight: 1, SecondSwing: 50, Girth: 0.25f, Thickest: 0.045f),
        new("Elbow", "Arm", Hinge.Bone, -130, 0, 0, Weight: 1, Girth: 0.2f, Thickest: 0.035f, Slack: 80),
        new("Hand", "Elbow", Hinge.Bone, -70, 50, 0, Weight: 0.5f, Girth: 0.25f, Thickest: 0.026f),
        new("Head", "Middle Spine", Hinge.Across, -40, 25, 25, Weight: 1),
    ];

    /// <summary>Four legs that hardly spread: with a man's arms and hips it would lie on its belly, as if it sat.</summary>
    private static readonly JointRow[] beastLimbs =
    [
        .. limbs.Select(static row =>
            row.Name is "Arm" or "Hips"
                ? row with
                {
                    Hinge = Hinge.Across,
                    Low = -70,
                    High = 70,
                    Swing = 18,
                    SecondSwing = 18,
                }
                : row
        ),
    ];

    /// <summary>Shins end in heels.</summary>
    private const float ShinReach = 1.2f;

    private const float RootWeight = 2.5f,
        BatSpineWeight = 0.5f;

    /// <summary>Of half a man's thickness: rounder ones roll on for long.</summary>
    private const float TrunkRounding = 0.85f;

    /// <summary>Of the width between the shoulders.</summary>
    private const float SkullSize = 0.25f,
        FlyHeadSize = 1.2f;

    public static RagdollPlan PlanFor(Skeleton skeleton, RagdollBoneType type, float mass)
    {
        if (!plans.Value.TryGetValue((skeleton, type, mass), out RagdollPlan? plan))
        {
            plans.Value[(skeleton, type, mass)] = plan = new RagdollPlan(skeleton, mass, [.. new Figure(skeleton, type).Parts()]);
        }

        return plan;
    }

    /// <summary>
    /// Girth is a capsule's radius as a share of its length, and Thickest is the upper limit of
    /// that radius. A Girth of 0 means that the row gets no capsule; spine and head have shapes of
    /// their own.
    /// </summary>
    private sealed record JointRow(
        string Name,
        string Parent,
        Hinge Hinge,
        float Low,
        float High,
        float Swing,
        float Weight,
        float SecondSwing = 0,
        float Girth = 0,
        float Thickest = 0,
        float? Slack = null
    );

    private sealed class Figure(Skeleton skeleton, RagdollBoneType type)
    {
        private readonly RagdollBones bones = RagdollBones.Of(type);
        private readonly JointRow[] rows = type == RagdollBoneType.Dog ? beastLimbs : limbs;

        /// <summary>On wings, which only the hips' joints hold.</summary>
        private readonly bool isWinged = type is RagdollBoneType.Desmodus or RagdollBoneType.FlyHead;

        /// <summary>
        /// A man gives 15 parts: the root, six pairs, spine and head. A bat gives five, the root,
        /// two hips, spine and head, because its empty bone names drop out and its arms are
        /// skipped. The arm bones must still be named, since Trunk and Skull measure the shoulders
        /// by them.
        /// </summary>
        public IEnumerable<RagdollPart> Parts()
        {
            yield return new RagdollPart(bones.Root, null, RootWeight) { Shapes = [Trunk(upper: false)], IsTrunk = true };
            foreach (JointRow row in rows)
            {
                if (row.Name is "Middle Spine" or "Head")
                {
                    // The side has no effect here: the names of these bones hold neither "*" nor
                    // "|".
                    yield return MakePart(row, isLeft: true);
                }
                else if (NameOf(row.Name, true).Length > 0 && !(isWinged && row.Name == "Arm"))
                {
                    yield return MakePart(row, isLeft: true);
                    yield return MakePart(row, isLeft: false);
                }
            }
        }

        private RagdollPart MakePart(JointRow row, bool isLeft)
        {
            SkeletonBone bone = BoneOf(row.Name, isLeft);
            // An upright hinge turns the opposite way on the right, so its limits swap places and
            // signs: -100 to 30 on the left becomes -30 to 100. A beast's forelegs hinge across
            // and keep the same limits on both sides.
            bool isMirrored = row.Hinge == Hinge.Upright && !isLeft;
            float weight = isWinged && row.Name == "Middle Spine" ? BatSpineWeight : row.Weight;
            // A flying head's spine part has no shape, so the head is joined straight to the root.
            string parent = type == RagdollBoneType.FlyHead && row.Name == "Head" ? "Root" : row.Parent;
            return new RagdollPart(bone.Name, NameOf(parent, isLeft), weight)
            {
                Shapes = ShapesOf(row, bone, isLeft),
                IsTrunk = row.Name == "Middle Spine",
                TwistAxis = row.Hinge switch
                {
                    Hinge.Across => Vector3.UnitX,
                    Hinge.Upright => Vector3.UnitY,
                    _ => Vector3.Transform(Vector3.UnitZ, bone.Rotation),
                },
                SwingAxis = row.Hinge == Hinge.Bone ? Vector3.Transform(Vector3.UnitY, bone.Rotation) : Vector3.UnitZ,
                LowTwist = isMirrored ? -row.High : row.Low,
                HighTwist = isMirrored ? -row.Low : row.High,
                Swing = row.Swing,
                SecondSwing = row.SecondSwing,
                Outwards = row.Hinge == Hinge.Upright ? Vector3.UnitX * MathF.Sign(bone.Position.X) : null,
                OpensUpwards = row.Name == "Elbow",
                Slack = type == RagdollBoneType.HumanBone ? row.Slack : null,
            };
        }

        private RagdollShape[] ShapesOf(JointRow row, SkeletonBone bone, bool isLeft)
        {
            if (row.Name == "Middle Spine")
            {
                return type == RagdollBoneType.FlyHead ? [] : [Trunk(upper: true)];
            }

            if (row.Name == "Head")
            {
                return [Skull(bone)];
            }

            // The hips of winged kinds are still parts with joints and weight, but without a
            // shape.
            if (row.Girth <= 0 || isWinged)
            {
                return [];
            }

            // The radius is taken from the lengthened bone. A shin of 0.4 reaches 0.48; a quarter
            // of that is 0.12, which Thickest cuts to 0.06. A hand of 0.08 gives 0.02, below its
            // limit, and keeps it.
            Vector3 direction = (EndOf(row, isLeft) - bone.Position) * (row.Name == "Knee" ? ShinReach : 1f);
            return
            [
                RagdollShape.Capsule(
                    bone.Position,
                    bone.Position + direction,
                    MathF.Min(direction.Length() * row.Girth, row.Thickest)
                ),
            ];
        }

        /// <summary>The next joint, or the tips of toes and fingers.</summary>
        private Vector3 EndOf(JointRow row, bool isLeft) =>
            row.Name switch
            {
                "Foot" => skeleton[RagdollBones.Of(bones.Toe, isLeft)].Position,
                "Hand" => skeleton[RagdollBones.Of(bones.Finger, isLeft)].Position,
                _ => BoneOf(rows[Array.IndexOf(rows, row) + 1].Name, isLeft).Position,
            };

        /// <summary>Half of the box around hips and shoulders: what lies on the root's side of the chest's joint, or beyond it.</summary>
        private RagdollShape Trunk(bool upper)
        {
            Vector3 root = skeleton[bones.Root].Position,
                chest = skeleton[bones.Spine].Position;
            // Starting from a joint of its own half, the box includes that joint even where it
            // lies outside hips and shoulders.
            Vector3 low = upper ? chest : root,
                high = low;
            foreach (string corner in (ReadOnlySpan<string>)["Hips", "Arm"])
            {
                foreach (bool isLeft in (ReadOnlySpan<bool>)[true, false])
                {
                    low = Vector3.Min(low, BoneOf(corner, isLeft).Position);
                    high = Vector3.Max(high, BoneOf(corner, isLeft).Position);
                }
            }

            Vector3 size = high - low,
                middle = (low + high) * 0.5f;
            int longest = Largest(size),
                thinnest = Smallest(size);
            // Joints say little about depth, so the thinnest side is set to half the longest. It
            // is measured before the cut, or a short half would also become a thin one. With a
            // height of 0.5, half is 0.125 and the trunk 0.25 deep.
            float half = size[longest] * 0.25f;
            float cut = chest[longest];
            low[thinnest] = middle[thinnest] - half;
            high[thinnest] = middle[thinnest] + half;
            // The comparison is made first, then matched with upper, so it also works where the
            // chest's coordinate is below the root's. With the root at 1.0, the chest at 1.25 and
            // the box from 0.95 to 1.45, the upper half keeps 1.25 to 1.45 and the lower 0.95 to
            // 1.25: they meet at the chest's joint.
            if (chest[longest] > root[longest] == upper)
            {
                low[longest] = cut;
            }
            else
            {
                high[longest] = cut;
            }

            // A man who fell on the edge of a box would lie there on his side, his shoulder in the air and the arm hanging from it.
            float round = type == RagdollBoneType.HumanBone ? half * TrunkRounding : 0f;
            // The core gives up what the rounding adds, which keeps the outer size. Where a half
            // extent is smaller than the rounding, as 0.1 against 0.106, the core stops at 0
            // instead of turning negative.
            Vector3 core = Vector3.Max(Vector3.Zero, (high - low) * 0.5f - new Vector3(round));
            return new RagdollShape((low + high) * 0.5f, Quaternion.Identity, core, round);
        }

        /// <summary>A ball that touches the neck and lies away from the body.</summary>
        private RagdollShape Skull(SkeletonBone bone)
        {
            float radius =
                Vector3.Distance(BoneOf("Arm", true).Position, BoneOf("Arm", false).Position)
                * (type == RagdollBoneType.FlyHead ? FlyHeadSize : SkullSize);
            Vector3 away = bone.Position - skeleton[bones.Root].Position,
                axis = default;
            int longest = Largest(away);
            // Only the main direction from root to head counts, so a slightly bent neck does not
            // tilt the offset. With shoulders 0.4 apart a man's ball has radius 0.1, and its
            // centre lies 0.1 beyond the head bone.
            axis[longest] = MathF.Sign(away[longest]);
            return RagdollShape.Sphere(bone.Position + axis * radius, radius);
        }

        private SkeletonBone BoneOf(string part, bool isLeft) => skeleton[NameOf(part, isLeft)];

        /// <summary>
        /// Rows must spell their names and parents as here, since any other text means the head.
        /// The result is empty for a part that the skeleton type lacks; Parts tests for that before
        /// it asks for the bone.
        /// </summary>
        private string NameOf(string part, bool isLeft) =>
            RagdollBones.Of(
                part switch
                {
                    "Root" => bones.Root,
                    "Hips" => bones.Hips,
                    "Knee" => bones.Knee,
                    "Foot" => bones.Foot,
                    "Middle Spine" => bones.Spine,
                    "Arm" => bones.Arm,
                    "Elbow" => bones.Elbow,
                    "Hand" => bones.Hand,
                    _ => bones.Head,
                },
                isLeft
            );

        /// <summary>
        /// Gives the index of the axis, 0 to 2, regardless of sign. On a tie the earlier axis wins:
        /// (0.4, -0.4, 0.1) gives 0.
        /// </summary>
        private static int Largest(Vector3 v)
        {
            v = Vector3.Abs(v);
            return v.X >= v.Y && v.X >= v.Z ? 0
                : v.Y >= v.Z ? 1
                : 2;
        }

        private static int Smallest(Vector3 v)
        {
            v = Vector3.Abs(v);
            return v.X <= v.Y && v.X <= v.Z ? 0
                : v.Y <= v.Z ? 1
                : 2;
        }
    }
}
