/*
 * Checks how a body thrown into the air behaves while the battle is held and after it goes on.
 * Kill and Flight strike a new walker and wait until he has a ragdoll; the tests hold the battle
 * through the tutorial or with the rage hold and step the run themselves. HighestFlight measures
 * an undisturbed fall first, and its result is the ceiling for the held one. CheckFall ends both
 * kinds of hold by stepping on until the body must lie flat.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Tutorial;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Hints and rage hold the battle while somebody who was just killed is still in the air.</summary>
public sealed class HeldFallTests : IDisposable
{
    private readonly ZombieArena field = new();
    private readonly Marksman marksman;
    private readonly ITestOutputHelper output;

    public HeldFallTests(ITestOutputHelper output)
    {
        this.output = output;
        marksman = new Marksman(field);
        DummyZombie.AddGround();
    }

    public void Dispose() => field.Dispose();

    /// <summary>At few frames a second, many physics steps fall into one frame.</summary>
    [Theory]
    [InlineData(4, 0.1f)]
    [InlineData(4, 0.4f)]
    [InlineData(60, 0f)]
    [InlineData(60, 0.1f)]
    [InlineData(60, 0.4f)]
    [InlineData(60, 0.8f)]
    [InlineData(60, 1.2f)]
    [InlineData(60, 2f)]
    public void Who_falls_while_a_hint_holds_the_battle_hangs_still_and_then_lies_down(int framesPerSecond, float fallen)
    {
        // Has to come before the pause: it kills and removes a body of its own, and that one must
        // fly freely to give a fair ceiling.
        float highest = HighestFlight();
        Armature body = Kill(fallen);
        VTutorialManager.PauseAllZombie();
        field.Run.Step(1f / framesPerSecond);
        // Taken one frame after the pause, so what that frame still moves is not counted. Later
        // frames are all compared with this one snapshot, so a slow drift adds up and fails too.
        // The 15 seconds are 60 frames at 4 a second and 900 at 60.
        Vector3[] held = PlacesOf(body);
        for (int i = 0; i < 15 * framesPerSecond; i++)
        {
            field.Run.Step(1f / framesPerSecond);
            Assert.InRange(Moved(held, PlacesOf(body)), 0f, 0.02f);
        }

        VTutorialManager.ResumeAllZombie();
        CheckFall(body, highest);
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.4f)]
    [InlineData(2f)]
    public void Who_falls_when_rage_begins_flies_no_higher_than_without_it(float fallen)
    {
        float highest = HighestFlight();
        Armature body = Kill(fallen);
        Gameplay.instance.PauseAllZombie(ZombieHold.Rage);
        // Unlike under a hint, he may move here; only the height of his pelvis is bounded, at each
        // step.
        for (int i = 0; i < 300; i++)
        {
            field.Run.Step();
            Assert.InRange(Height(body), 0f, highest);
        }

        Gameplay.instance.ResumeAllZombie(ZombieHold.Rage);
        CheckFall(body, highest);
    }

    [Fact]
    public void Who_is_shot_during_rage_flies_as_far_as_at_any_time()
    {
        // The usual flight goes first, because the second begins rage and nothing here ends it.
        float usual = Flight(isRage: false),
            raging = Flight(isRage: true);
        output.WriteLine($"{usual:F2} m, during rage {raging:F2} m");
        // The bounds are wide: a usual flight of 3 m allows 1.8 to 6 m during rage.
        Assert.InRange(raging, usual * 0.6f, usual * 2f);
    }

    /// <summary>Metres that a shot throws him back before he comes down.</summary>
    private float Flight(bool isRage)
    {
        ZombieWalk zombie = marksman.Walker();
        if (isRage)
        {
            Gameplay.instance.PauseAllZombie(ZombieHold.Rage);
        }

        Armature body = zombie.Object.Get<Armature>()!;
        Marksman.Hit(zombie, ZombiePart.BodyUpper, 50000);
        // The start is read only once the ragdoll exists, so steps walked before the fall don't
        // count as flight.
        Assert.True(field.Run.StepUntil(() => zombie.myRagdoll != null, 2f), "he never falls");
        Vector3 start = body[Bip.Pelvis].Position;
        Assert.True(field.Run.StepUntil(() => Height(body) < 0.5f, 20f), $"he hangs {Height(body):F2} m high");
        return body[Bip.Pelvis].Position.Z - start.Z;
    }

    /// <summary>A blast at his feet throws him up.</summary>
    private Armature Kill(float seconds)
    {
        ZombieWalk zombie = marksman.Walker();
        zombie.BeHitSkill(
            ZombiePart.None,
            AnimSkill.Fire,
            100000,
            zombie.Object.Position + new Vector3(0.1f, 0.1f, 0f),
            Vector3.UnitZ,
            Skill_Type.FireEnvir,
            isRagdoll: true
        );
        // The given seconds run from the moment the ragdoll appears, not from the blast.
        Assert.True(field.Run.StepUntil(() => zombie.myRagdoll != null, 2f), "he never falls");
        field.Run.StepFor(seconds);
        return zombie.Object.Get<Armature>()!;
    }

    private float HighestFlight()
    {
        Armature body = Kill(0f);
        float highest = 0f;
        for (int i = 0; i < 120; i++)
        {
            field.Run.Step();
            highest = MathF.Max(highest, Height(body));
        }

        output.WriteLine($"he flies {highest:F2} m high");
        body.Object.Get<ZombieWalk>()!.Despawn(true); // The next would come to lie on him.
        // The 0.4 m is slack for falls that differ a little: a measured 1.5 m gives a ceiling of
        // 1.9 m.
        return highest + 0.4f;
    }

    private void CheckFall(Armature body, float highest)
    {
        for (int i = 0; i < 360; i++)
        {
            field.Run.Step();
            Assert.InRange(Height(body), 0f, highest);
        }

        Assert.True(CorpseRestTests.Lies(body, higher: 0.05f), "he doesn't lie flat");
    }

    private static float Height(Armature body) => body[Bip.Pelvis].Position.Y;

    private static Vector3[] PlacesOf(Armature body) =>
        [body[Bip.Pelvis].Position, body[Bip.Head].Position, .. Sides.Both.Select(side => body[Bip.Foot(side)].Position)];

    /// <summary>
    /// The largest shift of any one point counts, so a single swinging foot is enough to fail.
    /// </summary>
    private static float Moved(Vector3[] from, Vector3[] to) => from.Zip(to, Vector3.Distance).Max();
}
