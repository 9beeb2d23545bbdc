/*
 * Drops ragdolls out of walking, idle and striking poses and measures how they lie. The first test
 * shoots sixty bodies one after another and judges counts and averages over them all, so a few odd
 * ones are allowed. The second lays one body across another, sinks the lower one and follows the
 * upper one down. Each body is cleaned up and destroyed before the next round, and the run has a
 * fixed seed.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;
using Xunit.Abstractions;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Whoever was shot near by lies before the player's feet: slack, on the ground, his arms to be seen, and not as his neighbour does.</summary>
public sealed class FallenPoseTests(ITestOutputHelper output) : IDisposable
{
    private const int Bodies = 60;

    /// <summary>Metres above the ground of a trunk that lies on its side, and of the elbow on it.</summary>
    private const float HighestTrunk = 0.24f,
        HighestElbow = 0.31f;

    /// <summary>Degrees: an arm that is bent further hides its own forearm and hand, and seems to end at the elbow.</summary>
    private const float Folded = 100f;

    /// <summary>The upright share of where a chest faces: who lies on his side has a shoulder in the air, and the arm hangs from it.</summary>
    private const float Sideways = 0.45f;

    /// <summary>
    /// The highest of these bones decides whether a body is still propped up.
    /// </summary>
    private static readonly string[] trunk = [Bip.Pelvis, Bip.Spine1, Bip.Spine2, Bip.Neck];

    /// <summary>
    /// Nine points, taken relative to the pelvis, by which two fallen poses are compared.
    /// </summary>
    private static readonly string[] limbs =
    [
        Bip.Head,
        .. Sides.Both.SelectMany(side => (string[])[Bip.Forearm(side), Bip.Hand(side), Bip.Calf(side), Bip.Foot(side)]),
    ];

    /// <summary>
    /// The stretch of each clip from which starting poses are drawn.
    /// </summary>
    private static readonly (string Clip, float From, float To)[] poses =
    [
        ("AttackRightHandDown", 0.2f, 0.8f),
        ("AttackLeftHandDown", 0.2f, 0.8f),
        ("MoveWalk", 0f, 1f),
        ("Idle", 0f, 1f),
        ("MoveRun", 0f, 0.6f),
    ];

    private readonly Run run = new(new RunSettings { Seed = 3 });

    public void Dispose() => run.Dispose();

    [Theory]
    [InlineData("pistol, head", 2500f, 1.65f)]
    [InlineData("pistol, chest", 2500f, 1.3f)]
    [InlineData("pistol, leg", 2500f, 0.7f)]
    [InlineData("shotgun, chest", 5200f, 1.3f)]
    [InlineData("shotgun, leg", 5200f, 0.7f)]
    [InlineData("no push", 0f, 1.3f)]
    [InlineData("grenade", 1500f, 0.1f, 8000f)]
    public void The_shot_lie_slack_and_each_in_his_own_way(string blow, float force, float height, float blast = 0f)
    {
        GlobalLayers.SetLayerCollisions();
        DummyZombie.AddGround();
        int up = 0,
            armless = 0,
            standing = 0,
            sideways = 0,
            folded = 0;
        float rest = 0f;
        var lying = new List<Vector3[]>();
        for (int i = 0; i < Bodies; i++)
        {
            (string clip, float from, float to) = poses[i % poses.Length];
            DummyZombie figure = DummyZombie.Create(default, clip: clip);
            ClipPlayer player = figure.Object.Get<ClipPlayer>()!;
            // Steps of 0.618, wrapped at 1, spread the poses over the stretch without repeating
            // soon. Body 6 gets 0.708, so its clip starts at 0.2 + 0.6 * 0.708 = 0.625.
            player[clip]!.Time = from + (to - from) * (i * 0.618f % 1f);
            // The ragdoll is created next, so the bones must already stand in the chosen pose.
            player.SampleNow();
            var ragdoll = new ZombieRagdoll(figure, RagdollBoneType.HumanBone);
            ragdoll.CreateRagdoll();
            // The yaw runs from -25 to 24, and the hit wanders up to 0.1 m to either side of the
            // middle.
            Vector3 away = Vector3.Transform(-Vector3.UnitZ, Angles.ToRotation(0f, i * 37f % 50f - 25f)),
                hit = new(i * 0.0137f % 0.2f - 0.1f, height, 0f);
            var push = new RagdollEffect();
            if (blast > 0f)
            {
                // Both points given here lie half a metre before the hit, on the side from which
                // the push comes.
                push.SetMixEffect(away * force, hit - away * 0.5f, blast, hit - away * 0.5f, 100f);
            }
            else
            {
                push.SetForceEffect(away * force, hit);
            }

            ragdoll.ApplyRagdollEffect(push);
            float fell = Clock.Time;
            run.StepUntil(() => ragdoll.IsResting, 8f);
            // Adds to the mean time until rest. A body that never settles counts with the whole 8
            // s of waiting.
            rest += (Clock.Time - fell) / Bodies;
            Armature body = figure.Armature;
            // The eye is 1.6 m high and 1.4 m back from the body, against the push, where the
            // shooter would look down on it.
            Vector3 middle = body[Bip.Spine1].Position,
                eye = (middle with { Y = 1.6f }) - away * 1.4f;
            bool isUp = trunk.Max(bone => body[bone].Position.Y) > HighestTrunk;
            bool stands = Sides.Both.Any(side =>
                body[Bip.Forearm(side)].Position.Y > HighestElbow || body[Bip.Hand(side)].Position.Y > HighestElbow
            );
            // One arm that is at least half seen is enough not to seem armless.
            bool isArmless = Sides.Both.All(side => LyingArms.Seen(body, side, eye) < 0.5f);
            up += isUp ? 1 : 0;
            standing += stands ? 1 : 0;
            armless += isArmless ? 1 : 0;
            sideways += MathF.Abs(FrontOf(body).Y) < Sideways ? 1 : 0;
            // This counts arms, not bodies, so one body can add two.
            folded += Sides.Both.Count(side => LyingArms.Bend(body, side) > Folded);
            Vector3 spine = body[Bip.Neck].Position - body[Bip.Pelvis].Position;
            // Turns every body about the upright axis until pelvis to neck points along +Z.
            // Otherwise falling in another direction would pass for lying in another way.
            Quaternion ahead = Quaternion.CreateFromAxisAngle(Vector3.UnitY, -MathF.Atan2(spine.X, spine.Z));
            lying.Add([.. limbs.Select(bone => Vector3.Transform(body[bone].Position - body[Bip.Pelvis].Position, ahead))]);
            ragdoll.Cleanup();
            figure.Object.DestroyNow();
        }

        // For each body, takes the mean distance of its limbs to those of its most similar
        // neighbour, then averages over all. Two bodies in the same pose would bring this towards
        // 0.
        float apart = lying.Average(one =>
            lying.Where(other => other != one).Min(other => one.Zip(other, Vector3.Distance).Average())
        );
        output.WriteLine(
            $"{blow}: of {Bodies}, {up} trunks and {standing} arms are up, {armless} seem armless, {folded} are folded, {sideways} lie on their side; they differ by {apart:0.00} m and rest after {rest:0.0} s"
        );
        Assert.InRange(up, 0, 1);
        // A body can count in both, once for a raised arm and once for hidden ones.
        Assert.InRange(standing + armless, 0, 6);
        Assert.InRange(folded, 0, 3);
        Assert.InRange(sideways, 0, force > 0f ? 5 : 10); // Who only collapses has no speed to roll over with.
        Assert.InRange(apart, 0.08f, 1f);
        Assert.InRange(rest, 0f, 5.5f);
    }

    /// <summary>
    /// The turn of the chest away from the skeleton's own pose, applied to +Z. Its Y is near 1 or
    /// -1 on back or belly and near 0 on the side.
    /// </summary>
    private static Vector3 FrontOf(Armature body) =>
        Vector3.Transform(Vector3.UnitZ, body[Bip.Spine2].Rotation * Quaternion.Conjugate(body.Skeleton[Bip.Spine2].Rotation));

    /// <summary>When there are too many, the ground takes one: who hangs over it must not stay arched over nothing.</summary>
    [Fact]
    public void Who_lies_on_somebody_comes_down_as_that_one_sinks_away()
    {
        const float Seconds = 8f;
        GlobalLayers.SetLayerCollisions();
        DummyZombie.AddGround();
        int hung = 0;
        for (int i = 0; i < 60; i++)
        {
            DummyZombie below = Drop(new Vector3(i * 0.02f, 0f, 0f));
            Vector3 lying = below.Armature[Bip.Spine1].Position;
            // Starts 0.9 m behind the lying spine and up to 0.2 m beside it. The shot in Drop
            // pushes along -Z, so he falls across the lower one.
            DummyZombie above = Drop(new Vector3(lying.X + i % 5 * 0.1f - 0.2f, 0.3f, lying.Z + 0.9f));
            Vector3 Highest() => trunk.Select(bone => above.Armature[bone].Position).MaxBy(place => place.Y);
            Vector3 before = Highest();
            // Rounds in which he slid off to the ground have nothing to show and are only cleaned
            // up.
            if (before.Y > HighestTrunk)
            {
                hung++;
                ZombieDissolve end = below.Object.Add<ZombieDissolve>(added => added.zombieRoot = below);
                end.SinkAway(Seconds);
                Vector3 last = above.Armature[Bip.Spine1].Position;
                float fastest = 0f;
                // Ends 0.2 s early, so he must be down before the sinking is over.
                for (float time = 0f; time < Seconds - 0.2f; time += Clock.FixedDelta)
                {
                    run.Step(Clock.FixedDelta);
                    Vector3 now = above.Armature[Bip.Spine1].Position;
                    // Speed is taken from step to step, so a single sudden jump shows too.
                    fastest = MathF.Max(fastest, Vector3.Distance(last, now) / Clock.FixedDelta);
                    last = now;
                }

                output.WriteLine($"From {before.Y:0.00} to {Highest().Y:0.00} m, at {fastest:0.0} m a second at most");
                Assert.InRange(Highest().Y, 0f, HighestTrunk);
                Assert.InRange(fastest, 0f, 2.5f); // No faster than he would fall.
            }

            foreach (DummyZombie one in (DummyZombie[])[below, above])
            {
                one.myRagdoll!.Cleanup();
                one.Object.DestroyNow();
            }
        }

        // Without this, the test would pass even if nobody had ever come to hang over another.
        Assert.InRange(hung, 3, 60);
    }

    /// <summary>
    /// Creates a walker, shoots him at chest height and steps the shared run until he rests or 10 s
    /// are over. The ragdoll stays in myRagdoll, so the caller can clean it up.
    /// </summary>
    private DummyZombie Drop(Vector3 place)
    {
        DummyZombie figure = DummyZombie.Create(place, clip: "MoveWalk");
        figure.myRagdoll = new ZombieRagdoll(figure, RagdollBoneType.HumanBone);
        figure.myRagdoll.CreateRagdoll();
        var blow = new RagdollEffect();
        blow.SetForceEffect(-Vector3.UnitZ * 2200f, place + Vector3.UnitY * 1.3f);
        figure.myRagdoll.ApplyRagdollEffect(blow);
        run.StepUntil(() => figure.myRagdoll.IsResting, 10f);
        return figure;
    }
}
