/*
 * Follows gates and a lift through real missions, each entered with a test server connected. The
 * gate tests have nobody shoot: zombies walk up to a shut leaf, are held, and go on once it is
 * down, or the gates are felled directly. The lift test lets the automatic player clear a wave,
 * because the doors wait for that. Positions of leaves and doors are compared over time, and
 * `StepUnhurt` keeps the player alive meanwhile.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Tests.Net;

namespace SableFen.Game.Tests.Battle;

/// <summary>Doors, bars, shutters and the lift, in missions that have them.</summary>
public sealed class GateTests : CampaignBattle, IDisposable
{
    private const int LiftMission = 5202;

    private readonly TestServer server = new();

    /// <summary>
    /// A call through the interface lands here and not in the base class, whose `Dispose` is
    /// therefore called by hand: first the battle ends, then the server it is connected to.
    /// </summary>
    void IDisposable.Dispose()
    {
        Dispose();
        server.Dispose();
    }

    /// <summary>Nobody shoots, so the first wave's lane is walked to its end.</summary>
    [Theory]
    [InlineData(6102, "Bars", 1)]
    [InlineData(6102, "WireGate", 1)]
    [InlineData(6305, "Shutter", 1)]
    [InlineData(6111, "DoubleDoor", 2)]
    public void A_gate_is_shut_for_the_battle_holds_a_lane_and_gives_way(int mission, string kind, int leaves)
    {
        Begin(mission, plays: false);
        Run.Current.StepFor(0.5f);
        // Remembers where each leaf's top is while shut; the count of tops that have moved by more
        // than a metre later tells how many leaves gave way.
        var shut = Leaves(kind).ToDictionary(leaf => leaf, Top);
        Assert.True(StepUnhurt(() => shut.Keys.Any(leaf => leaf.zombiestucklist.Count > 0), 40f), "Nobody is held.");
        ObstacleBase gate = shut.Keys.First(leaf => leaf.zombiestucklist.Count > 0);
        SceneObject first = gate.zombiestucklist[0].Object;
        Vector3 heldAt = first.Position;

        Assert.True(StepUnhurt(() => gate.State == ObstacleBase.ObstacleState.Down, 20f), "It never gives way.");
        Assert.InRange(Vector3.Distance(first.Position, heldAt), 0f, 0.6f);
        // The condition is never met, so this just lets six seconds pass with the player kept
        // whole.
        StepUnhurt(() => false, 6f);
        Assert.Equal(leaves, shut.Count(leaf => Vector3.Distance(Top(leaf.Key), leaf.Value) > 1f));
        Assert.True(Top(gate).Y > -0.3f, "It fell through the ground.");
        Assert.True(Vector3.Distance(first.Position, heldAt) > 2f, "The first stays where he was held.");
    }

    /// <summary>Flat on the ground, whatever stands beside the doorway.</summary>
    [Theory]
    [InlineData(6102, 2)]
    [InlineData(6203, 1)]
    public void A_felled_gate_lies_flat(int mission, int gates)
    {
        Begin(mission, plays: false);
        Run.Current.StepFor(0.5f);
        ObstacleBase[] felled = [.. Leaves("WireGate")];
        Assert.Equal(gates, felled.Length);
        Array.ForEach(felled, gate => gate.Broken());
        StepUnhurt(() => false, 4f);
        Assert.All(felled, gate =>
        {
            // An upright leaf faces level, with a Y of 0; one tipped by 90 degrees has 1 or -1,
            // whichever way it fell. At 80 degrees it would be 0.985 and fail.
            Assert.InRange(MathF.Abs(gate.Object.Forward.Y), 0.99f, 1.01f);
            Assert.InRange(gate.Object.Position.Y, -0.05f, 0.15f);
        });
    }

    [Fact]
    public void The_lift_opens_for_each_wave_and_shuts_after_it()
    {
        Begin(LiftMission, plays: true);
        Elevator lift = DynamicObjectManager.instance.elevator!;
        // Shut doors stand about 1.8 apart by their positions, not 0; open ones more than 5.
        float Gap() => Vector3.Distance(lift.tweenDoor1.Object.Position, lift.tweenDoor2.Object.Position);
        Assert.InRange(Gap(), 1.7f, 1.9f);
        Assert.True(StepUnhurt(() => Gap() > 5f, 15f), "It does not open.");
        // The long limit leaves time for the wave to be shot.
        Assert.True(StepUnhurt(() => Gap() < 1.9f, 120f), "It does not shut.");
        Assert.True(StepUnhurt(() => Gap() > 5f, 15f), "It does not open again.");
    }

    /// <summary>
    /// The kind is the name of the leaf's parent or of the node above that. A leaf whose parent has
    /// another name must have a grandparent, or this throws.
    /// </summary>
    private static IEnumerable<ObstacleBase> Leaves(string kind) =>
        DynamicObjectManager
            .instance.dynamicObjects!.Select(thing => thing.obj!)
            .Where(leaf => leaf.Parent!.Name == kind || leaf.Parent.Parent!.Name == kind)
            .Select(leaf => leaf.Get<ObstacleBase>()!);

    /// <summary>A point of the leaf away from its hinges.</summary>
    private static Vector3 Top(ObstacleBase leaf) => leaf.Object.ToWorldPoint(new Vector3(1.2f, 2f, 0f));

    private static bool StepUnhurt(Func<bool> until, float seconds) =>
        Run.Current.StepUntil(
            () =>
            {
                System.player!.curHP = System.player.maxHP;
                return until();
            },
            seconds
        );

    private void Begin(int mission, bool plays)
    {
        const int LastRifle = 14;
        server.Connect(Run.Current);
        Enter(mission, plays, () => Arm(LastRifle));
    }
}
