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
    public void He_runs_out_of_the_dark_whatever_hits_him_and_walks_once_he_sees_the_player()
    {
        ZombieWalk zombie = new Marksman(field).Walker(distance: 19f);
        float from = zombie.Object.Position.Z;
        Marksman.Hit(zombie, ZombiePart.BodyUpper, 1);
        field.Run.StepFor(0.8f);
        Assert.InRange(from - zombie.Object.Position.Z, 2f, 3.5f);
        Assert.True(field.Run.StepUntil(() => !zombie.IsCharging, 5f));
        Assert.InRange(zombie.Object.Position.Z, 10f, 15.1f);
        Assert.Equal(zombie.originalSpeed, zombie.moveSpeed);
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
