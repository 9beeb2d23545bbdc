/*
 * Measures what the work done for figures in every frame allocates on the current thread: sampling
 * a body's field, reading the skin of a walker and looking for a stump above pools of blood. Each
 * test first does the work once or lets it settle, so that what is made only once does not count,
 * and then compares the thread's counter before and after.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Sculpting;
using SableFen.Engine;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Tests.Memory;

public sealed class FigureTests
{
    /// <summary>A body is sampled at millions of points, and the collector stops the frames for what each leaves behind.</summary>
    [Theory]
    [InlineData(BodyPart.Torso)]
    [InlineData(BodyPart.LeftArm)]
    public void Sampling_a_body_makes_no_garbage(BodyPart part)
    {
        Sculpture trunk = new Sculpture().Add(new RoundCone(Vector3.UnitY, Vector3.UnitY * 1.4f, 0.2f, 0.2f), MaterialId.Skin);
        var body = new BodyPartField(trunk, new BodyCuts(new SkinBones()), part, isCloth: false);
        _ = body.Distance(Vector3.UnitY, out _);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 1000; i++)
        {
            // The points differ from call to call, so an answer kept from the last one would not
            // do.
            _ = body.Distance(new Vector3(i / 1000f, 1.3f, 0f), out _);
        }

        // A thousand bytes for a thousand samples: even the smallest object per sample would take
        // many times that.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
    }

    /// <summary>What every figure in view does in every frame.</summary>
    [Fact]
    public void Moving_skin_and_clothes_makes_no_garbage()
    {
        using var run = new Run(new RunSettings());
        Armature walker = DummyZombie.Create(Vector3.Zero, 0f, "MoveWalk").Armature;
        run.StepFor(0.3f);
        _ = walker.Skin;
        long garbage = 0;
        for (int i = 0; i < 20; i++)
        {
            // The step moves the walker and lies outside the measurement, so only the reading of
            // the skin is counted.
            run.Step();
            long before = GC.GetAllocatedBytesForCurrentThread();
            _ = walker.Skin;
            garbage += GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Assert.Equal(0, garbage);
    }

    /// <summary>Most of the dead have lost a limb, and their blood looks for the stump in every frame.</summary>
    [Fact]
    public void Blood_under_a_stump_makes_no_garbage()
    {
        const int Pools = 50;
        using var field = new ZombieArena();
        DummyZombie.AddGround();
        ZombieWalk zombie = new Marksman(field).Walker();
        zombie.On = false;
        // What a frame allocates without blood is taken first and subtracted below.
        long dry = Garbage();
        zombie.misspart = ZombiePart.LeftLegUpper;
        for (int i = 0; i < Pools; i++)
        {
            BloodPool.SpreadUnder(zombie.Object);
        }

        Assert.Equal(Pools, Find.All<BloodPool>().Count);
        // At most one byte for each pool, less than any object needs.
        Assert.InRange(Garbage() - dry, 0, Pools);

        long Garbage()
        {
            field.Run.StepFor(0.5f);
            long before = GC.GetAllocatedBytesForCurrentThread();
            field.Run.Step();
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }
}
