using System.Numerics;
using SableFen.Engine;

namespace SableFen.Art.Characters;

/// <param name="First">One end of the axis, in the bone's own axes.</param>
public readonly record struct HitCapsule(int Bone, Vector3 First, Vector3 Last, float Radius);

/// <summary>
/// The capsules that shots are tested against, laid by the game's rules. They only fit a skeleton whose next bone lies
/// on local -x and whose local z runs across the body, so drawing them proves the axes.
/// </summary>
public static class HitCapsules
{
    private const float Leg = 0.07f, Arm = 0.05f, HeadRadius = 0.1090137f, Width = 0.24f;

    private static readonly Skeleton Human = HumanSkeleton.Shared;

    public static IReadOnlyList<HitCapsule> All { get; } = Make().ToList();

    private static IEnumerable<HitCapsule> Make()
    {
        float trunk = TrunkRadius();
        yield return Across(Bip.Head, HeadRadius, 0.0001f, -0.5f * Distance(Bip.Head, Bip.HeadNub));
        yield return Across(Bip.Pelvis, trunk, Width, 0);
        yield return Across(Bip.Spine, trunk, Width, 0);
        yield return Across(Bip.Spine1, trunk, Width, 0.01f);
        yield return Across(Bip.Spine2, trunk, Width, 0.01f);
        yield return Across(Bip.Spine2, trunk, Width, -0.1f);
        foreach (Side side in Sides.Both)
        {
            yield return Between(Bip.UpperArm(side), Bip.Forearm(side), Arm);
            yield return Between(Bip.Forearm(side), Bip.Hand(side), Arm);
            yield return Between(Bip.Thigh(side), Bip.Calf(side), Leg);
            yield return Between(Bip.Calf(side), Bip.Foot(side), Leg);
        }
    }

    private static float TrunkRadius()
    {
        string[] trunk = [Bip.Pelvis, Bip.Spine, Bip.Spine1, Bip.Spine2];
        float half = trunk.Zip(trunk.Skip(1), Distance).Max() / 2;
        return MathF.Max(0.08f, half) + 0.01f;
    }

    private static HitCapsule Across(string bone, float radius, float width, float x) =>
        new(Human.Index(bone), new(x, 0, width / 2), new(x, 0, -width / 2), radius);

    private static HitCapsule Between(string bone, string next, float radius) =>
        new(Human.Index(bone), Vector3.Zero, Human[next].Offset, radius);

    private static float Distance(string from, string to) => Vector3.Distance(Human[from].Place, Human[to].Place);
}
