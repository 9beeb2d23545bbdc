using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Zombies.Limbs;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>
/// A blast throws bodies head first on to the iron lids beside the hatches, and on to one another. Limbs that were caught under a lid, or
/// between two parts of the ground, made them writhe for ten seconds and end on their heads.
/// </summary>
public sealed class ThrownBodyTests(ITestOutputHelper output) : BattleFixture
{
    private const int Throws = 100;

    /// <summary>From the second throw on: by then nobody gets up again, and by then nobody moves.</summary>
    private const float SecondsToLie = 3.5f,
        SecondsToRest = 6.5f;

    /// <summary>Metres a second of a limb of somebody who gets up, and of one who moves.</summary>
    private const float Rising = 2f,
        Moving = 0.3f;

    /// <summary>Metres above the ground of the trunk of whoever lies on somebody else.</summary>
    private const float HighestTrunk = 0.45f;

    private static readonly string[] trunk = [Bip.Pelvis, Bip.Spine2, Bip.Neck];

    private static readonly string[] joints =
    [
        .. trunk,
        Bip.Head,
        .. Sides.Both.SelectMany(side => (string[])[Bip.Forearm(side), Bip.Hand(side), Bip.Calf(side), Bip.Foot(side)]),
    ];

    [Theory]
    [InlineData(SceneID.ChinaTown)]
    [InlineData(SceneID.City_Corner)]
    public void Whoever_is_thrown_on_to_a_lid_soon_lies_still(SceneID place)
    {
        Scenes.Load((int)place);
        Run.Current.Step();
        List<OpenShaft> hatches = [.. Find.All<OpenShaft>()];
        int rising = 0,
            moving = 0,
            upright = 0,
            fallen = 0;
        for (int i = 0; i < Throws; i += 2)
        {
            Vector3 lid = hatches[i % hatches.Count].Object.Position + new Vector3(1.27f, 0f, 0.2f);
            DummyZombie first = Throw(lid, i);
            Run.Current.StepFor(1f);
            DummyZombie[] both = [first, Throw(lid, i + 1)];
            Run.Current.StepFor(SecondsToLie);
            float[] fastest = FastestOf(both, SecondsToRest - SecondsToLie),
                last = FastestOf(both, 0.5f);
            for (int k = 0; k < both.Length; k++)
            {
                Vector3[] lies = PlacesOf(both[k]);
                bool isInHatch = lies[0].Y < -0.3f;
                fallen += isInHatch ? 1 : 0;
                rising += !isInHatch && fastest[k] > Rising ? 1 : 0;
                moving += !isInHatch && last[k] > Moving ? 1 : 0;
                upright += !isInHatch && lies[..trunk.Length].Max(joint => joint.Y) > HighestTrunk ? 1 : 0;
                both[k].myRagdoll!.Cleanup();
                both[k].Object.DestroyNow();
            }
        }

        output.WriteLine(
            $"{place}: of {Throws}, {rising} get up again, {moving} still move, {upright} are upright and {fallen} fell in"
        );
        Assert.InRange(rising, 0, 8);
        Assert.InRange(moving, 0, 2);
        Assert.InRange(upright, 0, 1);
        Assert.InRange(fallen, 0, Throws / 2);
    }

    /// <summary>Metres a second of the fastest joint of each, during so many seconds.</summary>
    private static float[] FastestOf(DummyZombie[] bodies, float seconds)
    {
        const float Sample = 0.1f;
        var fastest = new float[bodies.Length];
        Vector3[][] before = [.. bodies.Select(PlacesOf)];
        for (float time = 0f; time < seconds; time += Sample)
        {
            Run.Current.StepFor(Sample);
            for (int i = 0; i < bodies.Length; i++)
            {
                Vector3[] now = PlacesOf(bodies[i]);
                fastest[i] = MathF.Max(fastest[i], now.Zip(before[i], Vector3.Distance).Max() / Sample);
                before[i] = now;
            }
        }

        return fastest;
    }

    /// <summary>Head first, as after a somersault.</summary>
    private static DummyZombie Throw(Vector3 lid, int number)
    {
        (float sin, float cos) = MathF.SinCos(number * 2.4f);
        Vector3 place = lid + new Vector3(sin, 0f, cos) * (number * 0.37f % 0.8f) + Vector3.UnitY * 2.6f;
        DummyZombie body = DummyZombie.Create(place, clip: number % 2 == 0 ? "MoveWalk" : "Idle");
        body.Object.LocalAngles = new Vector3(150f + number * 17f % 60f, number * 77f, 0f);
        body.myRagdoll = new ZombieRagdoll(body, RagdollBoneType.HumanBone);
        body.myRagdoll.CreateRagdoll();
        var blow = new RagdollEffect();
        blow.SetForceEffect(new Vector3(sin * 600f, -2500f, cos * 600f), place);
        body.myRagdoll.ApplyRagdollEffect(blow);
        return body;
    }

    private static Vector3[] PlacesOf(DummyZombie body) => [.. joints.Select(joint => body.Armature[joint].Position)];
}
