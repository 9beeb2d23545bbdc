/*
 * Strikes zombies with blasts and shots and checks what is left of them: the pose up to the moment
 * the ragdoll takes over, how long the dead lie there, and where shields and hats come to rest.
 * Blow sets up a crowd and hits all of it without a step of time in between. IsWhole then tells
 * who still lies there unfaded, while the direction of a camera from LookFromTheStand decides
 * which of the dead are in the picture. The constructor lays the ground that bodies and equipment
 * fall on.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Limbs;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Zombies;

/// <summary>What one blast does to a crowd.</summary>
public sealed class BlastTests : IDisposable
{
    /// <summary>Metres that a limb moves in the frame in which a shot kills.</summary>
    private const float Flinch = 0.25f;

    private readonly ZombieArena field = new();
    private readonly Marksman marksman;
    private readonly ITestOutputHelper output;

    public BlastTests(ITestOutputHelper output)
    {
        this.output = output;
        marksman = new Marksman(field);
        DummyZombie.AddGround();
    }

    public void Dispose() => field.Dispose();

    /// <summary>No frame shows him in the pose in which a death clip begins, however few frames there are.</summary>
    [Theory]
    [InlineData(ZombieModel.Homeless, 1010)]
    [InlineData(ZombieModel.Policeman, 1170)]
    [InlineData(ZombieModel.Machinist, 1140)]
    [InlineData(ZombieModel.Scientist, 1220)]
    [InlineData(ZombieModel.Singer, 1260)]
    [InlineData(ZombieModel.Dog, 1130)]
    public void Whoever_is_thrown_keeps_his_pose_until_then(ZombieModel model, int id)
    {
        // At 5 frames a second one frame lasts 0.2 s, so a wrong pose shown for a single frame
        // would stay on the screen that long.
        foreach (int framesPerSecond in (int[])[60, 5])
        {
            foreach (
                Skill_Type blow in (Skill_Type[])[Skill_Type.Fire, Skill_Type.FireEnvir, Skill_Type.Lightning, Skill_Type.None]
            )
            {
                ZombieBase zombie = field
                    .Game.zombilePool.SpawnZombieType(model, id, new Vector3(1000f), needInit: true, biasHealth: 1f)!
                    .Get<ZombieBase>()!;
                zombie.SetAction("0");
                zombie.StartAction(AppearanceType.Normal, new Vector3(0f, 0f, 9f), 180f);
                field.Run.StepFor(2.3f);
                // The zombie may come from the pool after an earlier blow in this loop, so his
                // clip player has to be on again. One without a clip player passes.
                Assert.True(zombie.Object.Get<ClipPlayer>()?.On ?? true, "his last life holds him stiff");
                Vector3[] alive = Pose(zombie);
                if (blow == Skill_Type.None)
                {
                    // None stands for a plain shot here, which goes through the marksman instead
                    // of BeHitSkill.
                    Marksman.Hit(zombie, ZombiePart.BodyUpper, 100_000);
                }
                else
                {
                    Vector3 place = zombie.Object.Position + new Vector3(0.3f, 0.1f, -0.5f);
                    zombie.BeHitSkill(ZombiePart.None, AnimSkill.Fire, 100_000, place, Vector3.UnitZ, blow, isRagdoll: true);
                }

                float moved = 0f;
                // The loop covers one second of game time at either rate and ends as soon as there
                // is a ragdoll.
                for (int i = 0; i < framesPerSecond && zombie.myRagdoll == null; i++)
                {
                    field.Run.Step(1f / framesPerSecond);
                    // The frame in which the ragdoll appears is left out, since from then on the
                    // bones are meant to move. If it appears in the first step, moved stays 0.
                    moved = zombie.myRagdoll == null ? MathF.Max(moved, Pose(zombie).Zip(alive, Vector3.Distance).Max()) : moved;
                }

                output.WriteLine($"{model}, {blow}, {framesPerSecond} frames a second: {moved * 100f:0} cm");
                Assert.True(zombie.myRagdoll != null, $"{model} does not fall to {blow}");
                // A shot may make a limb flinch by up to 25 cm before the fall, a blast by no more
                // than 8 cm.
                Assert.InRange(moved, 0f, blow == Skill_Type.None ? Flinch : 0.08f);
                zombie.Despawn(true);
                field.Run.StepFor(0.1f);
            }
        }
    }

    /// <summary>When the player has turned away, as many are left as may stay for good.</summary>
    [Fact]
    public void Whom_a_blast_kills_lie_there_for_a_while()
    {
        ZombieWalk[] before = Blow(6, new Vector3(-8f, 0.1f, 6f));
        field.Run.StepFor(12f);
        ZombieWalk[] crowd = Blow(9, new Vector3(4f, 0.1f, 6f));
        for (int second = 1; second <= 20; second++)
        {
            field.Run.StepFor(1f);
            output.WriteLine($"{second} s: {crowd.Count(IsWhole)} of 9, {before.Count(IsWhole)} of 6");
            // For the first seven seconds at least eight of the nine must lie there. After that
            // the count is only written to the output.
            Assert.True(second > 7 || crowd.Count(IsWhole) >= 8, $"{crowd.Count(IsWhole)} of 9 lie there after {second} s");
        }

        LookFromTheStand().Rotation = Angles.LookRotation(-Vector3.UnitZ);
        field.Run.StepFor(10f);
        // A zombie of the first blast may have gone back to the pool and been drawn again for the
        // second. He would then be in both arrays, and Distinct keeps him from being counted
        // twice.
        Assert.InRange(crowd.Concat(before).Distinct().Count(IsWhole), 4, 7); // Six out of sight, and who was thrown to behind the stand.
    }

    /// <summary>Nobody fades away before the player's eyes, but when he has turned round, only as many are left as may stay for good.</summary>
    [Fact]
    public void The_dead_in_the_picture_stay_until_the_player_looks_away()
    {
        SceneObject view = LookFromTheStand();
        ZombieWalk[] before = Blow(5, new Vector3(-1f, 0.1f, 7f));
        field.Run.StepFor(12f);
        ZombieWalk[] all = [.. before.Where(IsWhole), .. Blow(5, new Vector3(0.5f, 0.1f, 4f))];
        // Up to two of the ten may be gone by now without failing the test.
        Assert.InRange(all.Length, 8, 10);
        field.Run.StepFor(12f);
        // Counted only when the second blast is 12 s old, so that what follows measures fading
        // alone and not the fall.
        int lying = all.Count(IsWhole);
        output.WriteLine($"{all.Length} dead, {lying} lie");
        for (int second = 1; second <= 20; second++)
        {
            field.Run.StepFor(1f);
            Assert.Equal(lying, all.Count(IsWhole));
        }

        view.Rotation = Angles.LookRotation(-Vector3.UnitZ);
        field.Run.StepFor(10f);
        Assert.InRange(all.Count(IsWhole), 6, 7); // Six out of sight, and who was thrown to behind the stand.
    }

    /// <summary>On the ground, not through it.</summary>
    [Fact]
    public void Shields_and_hats_fall_and_lie_there()
    {
        // An id of 0 means that the row has no such thing. Shield and hat may come from different
        // rows, as the walker is given both by hand.
        ushort shield = field.Game.GetConfigZombie().records.Find(row => row.shieldId > 0)!.shieldId,
            hat = field.Game.GetConfigZombie().records.Find(row => row.hatId > 0)!.hatId;
        ZombieWalk bearer = marksman.Walker();
        bearer.zombieEquipment!.InitEquipment(hat, shield, 0);
        // Taken before the blast, so that they can still be looked at once they have come off him.
        SceneObject[] worn = [bearer.zombieEquipment.ShieldObject!, bearer.zombieEquipment.HatObject!];
        Vector3 feet = bearer.Object.Position;
        bearer.BeHitSkill(ZombiePart.None, AnimSkill.Fire, 100_000, feet, Vector3.UnitZ, Skill_Type.Fire, isRagdoll: true);
        field.Run.StepFor(5f);
        Assert.All(worn, thing =>
        {
            Assert.False(thing.IsDestroyed);
            Vector3 place = thing.Get<Body>()!.CentreOfMass;
            // A centre of mass below 0 would mean that the thing sank through the ground. That it
            // moves at most 2 cm in the next half second shows that it lies still.
            Assert.InRange(place.Y, 0f, 0.25f);
            field.Run.StepFor(0.5f);
            Assert.InRange(Vector3.Distance(place, thing.Get<Body>()!.CentreOfMass), 0f, 0.02f);
        });
    }

    /// <summary>The marksman's own camera always looks north.</summary>
    private static SceneObject LookFromTheStand()
    {
        SceneObject view = new("View") { Position = new Vector3(0f, 1.7f, 0f) };
        view.Add<Camera>(camera => camera.Order = -1);
        return view;
    }

    private ZombieWalk[] Blow(int number, Vector3 blast)
    {
        ZombieWalk[] crowd = [.. Enumerable.Range(0, number).Select(_ => marksman.Walker())];
        foreach ((int i, ZombieWalk zombie) in crowd.Index())
        {
            // Rows of three, 0.8 m apart, round the blast. The small offset takes off the blast's
            // height of 0.1 m, which puts feet on the ground, and keeps the middle one (i = 4)
            // from standing exactly in the blast.
            zombie.Object.Position = blast + new Vector3(i % 3 - 1f, 0f, i / 3 - 1f) * 0.8f + new Vector3(0.1f, -0.1f, 0.2f);
        }

        foreach (ZombieWalk zombie in crowd)
        {
            // Aimed at a point 1 m above the feet, so everybody is thrown upwards as well as
            // outwards.
            Vector3 away = zombie.Object.Position + Vector3.UnitY - blast;
            zombie.BeHitSkill(ZombiePart.None, AnimSkill.Fire, 100_000, blast, away, Skill_Type.Fire, isRagdoll: true);
        }

        return crowd;
    }

    /// <summary>
    /// A body that has been cleared away has no skinned meshes left, and one without a
    /// ZombieDissolve counts as not faded at all.
    /// </summary>
    private static bool IsWhole(ZombieBase zombie) =>
        zombie.isDeadAlready && zombie.skinnedMesh.Count > 0 && (zombie.Object.Get<ZombieDissolve>()?.Gone ?? 0f) <= 0f;

    private static Vector3[] Pose(ZombieBase zombie)
    {
        Armature body = zombie.Object.Get<Armature>()!;
        // Positions are relative to the zombie's own, so walking on does not count as a change of
        // pose, but turning would.
        return [.. body.Skeleton.Bones.Select(bone => body[bone.Name].Position - zombie.Object.Position)];
    }
}
