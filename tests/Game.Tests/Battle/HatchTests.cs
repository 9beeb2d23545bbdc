/*
 * Kills zombies beside the open shafts of a place, and drops small boxes into and around them, to
 * check that bodies fall in or lie on solid floor. Send brings a zombie to its spot and InAir
 * names the joints of a corpse that hang over a hole, while Drop lets a box fall. The scene must
 * be loaded and stepped once before the hatches are looked for.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Art.Effects;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;
using SableFen.Game.Zombies.Kinds;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>The open hatches of the places, and those who die beside them.</summary>
public sealed class HatchTests(ITestOutputHelper output) : BattleFixture
{
    /// <summary>
    /// Metres from the edge of a hole to where a joint may still reach out. An arm or a shin sticks out further than the heavy parts: face
    /// down, no knee bends towards the ground.
    /// </summary>
    private static readonly (string Joint, float Overhang)[] joints =
    [
        .. new[] { Bip.Head, Bip.Spine2, Bip.Pelvis }.Concat(Sides.Both.Select(Bip.Calf)).Select(joint => (joint, 0.25f)),
        .. Sides
            .Both.SelectMany(side => (string[])[Bip.Forearm(side), Bip.Hand(side), Bip.Foot(side)])
            .Select(joint => (joint, 0.4f)),
    ];

    /// <summary>
    /// The first test fails for a place without a hatch, so only places that have one belong here.
    /// </summary>
    public static TheoryData<SceneID> Places =>
        [
            SceneID.Hospital,
            SceneID.Bridge,
            SceneID.Prison,
            SceneID.Subway_Station,
            SceneID.City_Corner,
            SceneID.Slum,
            SceneID.RailRoad,
            SceneID.ChinaTown,
            SceneID.ChinaTownView_2,
            SceneID.Biolab,
            SceneID.Harbour,
        ];

    /// <summary>
    /// City_Corner runs a second time at the low performance level; the rows from Places leave the
    /// level at High.
    /// </summary>
    [Theory]
    [MemberData(nameof(Places))]
    [InlineData(SceneID.City_Corner, PerformanceLevel.Low)]
    public void Nobody_lies_on_the_air_over_one(SceneID place, PerformanceLevel level = PerformanceLevel.High)
    {
        // Set before the load, so that the scene is at this level from its start.
        DeviceInfo.instance.performanceLevel = level;
        Scenes.Load((int)place);
        Run.Current.Step();
        // Current and next state are set together, so that no change of state is left pending.
        System.gameCurState = System.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        // A total that 24 kills for each hatch come nowhere near.
        Gameplay.instance.totalZombie = 100_000;
        List<OpenShaft> hatches = [.. Find.All<OpenShaft>()];
        Assert.NotEmpty(hatches);
        List<string> inAir = [];
        int fallen = 0;
        for (int i = 0; i < 24; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / 12f);
            // Each round goes 30 degrees further round the hatch, at 0.6 to 1.6 m from its middle.
            // The distance repeats after five rounds and the angle after twelve, so the second
            // turn meets other pairs: i = 1 stands at 0.85 m, and i = 13, at the same angle, at
            // 1.35 m.
            List<ZombieWalk> dead =
            [
                .. hatches.Select(hatch =>
                    Send(hatch.Object.Position + new Vector3(sin, 0f, cos) * (0.6f + i % 5 * 0.25f), i * 75f)
                ),
            ];
            Run.Current.StepFor(0.4f);
            foreach (ZombieWalk zombie in dead)
            {
                // Heading and push turn by 75 and 50 a round and so drift apart: for i = 2 they
                // are 150 and 100. Bodies thus fall forwards, backwards and sideways.
                Vector3 away = Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(0f, i * 50f));
                zombie.BeHit(
                    50_000,
                    i % 2 == 0 ? ZombiePart.Head : ZombiePart.BodyUpper,
                    zombie.Object.Position + Vector3.UnitY,
                    away,
                    false,
                    false,
                    false,
                    false
                );
            }

            Run.Current.StepFor(7f);
            foreach (ZombieWalk zombie in dead)
            {
                // Without skinned meshes there is no body left to look at, and the armature is not
                // asked. Otherwise the pelvis must be over half a metre below zero.
                bool hasGone = zombie.skinnedMesh.Count == 0 || zombie.Object.Get<Armature>()![Bip.Pelvis].Position.Y < -0.5f;
                fallen += hasGone ? 1 : 0;
                if (!hasGone && InAir(zombie.Object.Get<Armature>()!) is { Length: > 0 } limbs)
                {
                    inAir.Add($"{i}: {limbs}");
                }

                // Corpses are cleared before the next round, so that nobody falls on those of the
                // last.
                Gameplay.instance.ReleaseCorpse(zombie);
                zombie.Despawn(true);
            }
        }

        output.WriteLine($"{place}: {fallen} of {24 * hatches.Count} fell in");
        Assert.Empty(inAir);
        // Of the 24 deaths at a hatch, 4 to 16 on average must end inside. Fewer would mean that
        // the holes catch hardly anybody, more that they swallow those who die well beside them.
        // Two hatches allow 8 to 32.
        Assert.InRange(fallen, hatches.Count * 4, hatches.Count * 16);
    }

    /// <summary>Hats, shields and whoever is pushed in late: what fell on for ever would keep the solver busy.</summary>
    [Theory]
    [MemberData(nameof(Places))]
    public void What_drops_into_one_comes_to_rest_and_the_floor_around_is_whole(SceneID place)
    {
        Scenes.Load((int)place);
        Run.Current.Step();
        foreach (OpenShaft hatch in Find.All<OpenShaft>())
        {
            Body inside = Drop(hatch.Object.Position);
            Run.Current.StepFor(4f);
            Assert.True(inside.IsSleeping, $"{inside.Object.Position}");
            // Deep enough to be out of the way, yet on a bottom.
            Assert.InRange(inside.Object.Position.Y, -12f, -2.2f);
            // Twelve points, 30 degrees apart, on a circle of 0.95 m. A box below zero has gone
            // through the floor.
            for (int i = 0; i < 12; i++)
            {
                (float sin, float cos) = MathF.SinCos(MathF.Tau * i / 12f);
                Body beside = Drop(hatch.Object.Position + new Vector3(sin, 0f, cos) * 0.95f);
                Run.Current.StepFor(2f);
                Assert.InRange(beside.Object.Position.Y, 0f, 1.5f);
                // Gone at once, or the next box could come to lie on this one.
                beside.Object.DestroyNow();
            }
        }
    }

    /// <summary>
    /// Lets a box of 1 kg go one metre above the place. It stays in the scene until the caller
    /// destroys it.
    /// </summary>
    private static Body Drop(Vector3 place)
    {
        var hat = new SceneObject("Hat") { Layer = GlobalLayers.Bip, Position = place + Vector3.UnitY };
        hat.Add<BoxCollider>(box => box.Size = new Vector3(0.2f, 0.12f, 0.2f));
        return hat.Add<Body>(body => body.Mass = 1f);
    }

    /// <summary>Its joints over a hole. What hangs over the edge is lower than the floor.</summary>
    private static string InAir(Armature body) =>
        string.Join(
            ", ",
            from one in joints
            let place = body[one.Joint].Position
            where place.Y > 0f && OpenShaft.At(place, -one.Overhang) != null
            select $"{one.Joint} {place - OpenShaft.At(place)!.Object.Position:F2}"
        );

    private static ZombieWalk Send(Vector3 place, float yaw)
    {
        // Spawned far off, at 1000 on each axis; StartAction then puts it at its place with its
        // heading.
        var zombie = System
            .zombilePool.SpawnZombieType(ZombieModel.Homeless, 1010, new Vector3(1000f), needInit: true, biasHealth: 1f)!
            .Get<ZombieWalk>()!;
        zombie.SetAction("0");
        zombie.StartAction(AppearanceType.Normal, place, yaw);
        return zombie;
    }
}
