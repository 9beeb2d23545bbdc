using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Zombies;

/// <summary>How the zombies come near, and what a shot does to a body on its way.</summary>
public sealed class ApproachTests : IDisposable
{
    private readonly ZombieArena field = new();

    public void Dispose() => field.Dispose();

    [Fact]
    public void He_comes_at_the_speed_of_his_row_however_far_away_he_is()
    {
        ZombieWalk zombie = new Marksman(field).Walker(distance: 19f);
        field.Run.StepFor(1f);
        float from = zombie.Object.Position.Z;
        field.Run.StepFor(2f);
        Assert.InRange((from - zombie.Object.Position.Z) / 2f / zombie.zombieConfig.moveSpeed, 0.9f, 1.1f);
    }

    /// <summary>The clip of being hit comes a frame later and not with every bullet; this does.</summary>
    [Fact]
    public void A_shot_throws_the_head_back_in_the_same_frame()
    {
        ZombieWalk zombie = new Marksman(field).Walker();
        SceneObject head = zombie.Object.Get<Armature>()!.ObjectOn(Bip.Head);
        field.Run.Step();
        Vector3 before = head.Position;
        zombie.BeHit(
            1,
            ZombiePart.BodyUpper,
            zombie.Object.Position + new Vector3(0f, 1.4f, 0f),
            Vector3.UnitZ,
            false,
            false,
            false,
            false
        );
        field.Run.Step();
        Assert.True(head.Position.Z > before.Z + 0.05f, $"{before} {head.Position}");
    }
}
