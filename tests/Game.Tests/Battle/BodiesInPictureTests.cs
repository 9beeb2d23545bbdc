/*
 * Plays whole battles and compares the bodies lying on the ground after one step with those
 * recorded after the step before. Look does the comparing: it first settles the bodies that have
 * gone since its last call, then records or updates those still lying. A body that goes while in
 * view without having sunk far enough, or that sinks too fast in view, becomes a fault, and the
 * tests demand that there be none. Look has to run once for each step, since it divides sinking by
 * the time of a single one.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Tests.Battle.Fights;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Limbs;
using Xunit.Abstractions;

namespace SableFen.Game.Tests.Battle;

/// <summary>Whole battles, in which no body goes while the player sees it, unless it sinks into the ground too slowly to be noticed.</summary>
[Takes(15)]
public sealed class BodiesInPictureTests(ITestOutputHelper output)
{
    /// <summary>
    /// A body counts as lying once it has been dead for more than SecondsToFall, so the fall itself
    /// is not judged.
    /// </summary>
    private const float Seconds = 150f,
        SecondsToFall = 2f;

    /// <summary>Metres a second at which a body may sink, and by which it has sunk when nothing of it is left to see.</summary>
    private const float Slow = 0.2f,
        Under = 0.3f;

    /// <summary>
    /// One of these in the viewport is enough for the whole body to count as seen.
    /// </summary>
    private static readonly string[] joints = [Bip.Head, Bip.Spine, .. Sides.Both.Select(Bip.Foot)];

    /// <summary>
    /// What Look knew of each body at its last call. The zombie object alone is no sufficient key,
    /// as it can come back with another uuid; Body.Life tells the two apart.
    /// </summary>
    private readonly Dictionary<ZombieBase, Body> lying = [];
    private readonly List<string> faults = [];
    private int most,
        left,
        leftInPicture;

    [Theory]
    [InlineData("1103", 1)]
    [InlineData("1103", 2)]
    [InlineData("1108", 1)]
    [InlineData("2104", 1)]
    [InlineData("4304", 1)]
    [InlineData("Endless", 1)]
    public void None_vanishes(string battle, int seed)
    {
        using var run = new Run(new RunSettings { Seed = seed });
        using var server = new TestServer();
        server.Connect(run);
        new FightEntrance(battle).Enter();
        string course = new SlowFight(seed, Seconds) { Stepped = Look }.Play();
        output.WriteLine($"{course}: {left} bodies left, {leftInPicture} in the picture, {most} lay there at once");
        faults.ForEach(output.WriteLine);
        Assert.Empty(faults);
    }

    /// <summary>Who shoots slowly sees none go. A quick player soon has far too many before his eyes.</summary>
    [Fact]
    public void Before_a_quick_player_some_sink_and_none_vanishes()
    {
        // Health is refilled and damage set anew before every step, so that the automatic player
        // survives and kills fast enough to crowd the ground.
        using var run = new Run(new RunSettings { Seed = 1 });
        using var server = new TestServer();
        server.Connect(run);
        new FightEntrance("Endless").Enter();
        VSystem game = VSystem.instance;
        game.autoPlay.isAutoPlayBattle = true;
        for (float end = Clock.Time + Seconds; Clock.Time < end; )
        {
            game.player!.curHP = game.player.maxHP;
            game.player.gun.damage = 100_000;
            run.Step();
            Look();
        }

        output.WriteLine($"{left} bodies left, {leftInPicture} in the picture, {most} lay there at once");
        Assert.Empty(faults);
        // Without this the test could pass although no body in view had ever gone.
        Assert.True(leftInPicture > 0, "None went before his eyes.");
    }

    private void Look()
    {
        ZombieBase[] bodies = [.. VSystem.instance.zombilePool.zombiesSpawned.Where(IsLying)];
        most = Math.Max(most, bodies.Length);
        // The copy lets the loop remove entries while it runs.
        foreach ((ZombieBase zombie, Body before) in lying.ToArray())
        {
            // The same object with another uuid is a new life: the old body counts as gone, and
            // the loop below records the new one.
            if (IsLying(zombie) && zombie.uuid == before.Life)
            {
                continue;
            }

            lying.Remove(zombie);
            left++;
            leftInPicture += before.IsSeen ? 1 : 0;
            // IsSeen and Height date from the last step in which it lay there. A spine that rested
            // at 0.40 m and was last at 0.05 m has sunk 0.35 m and may go; last at 0.20 m, it is a
            // fault.
            if (before.IsSeen && before.Rested - before.Height < Under)
            {
                faults.Add($"{Clock.Time:0.0} s: {zombie.Kind.Name} vanishes {before.Away:0.0} m before the player");
            }
        }

        foreach (ZombieBase zombie in bodies)
        {
            Armature armature = zombie.Object.Get<Armature>()!;
            float height = armature[Bip.Spine].Position.Y;
            bool isSeen = joints.Any(joint => IsSeen(armature[joint].Position));
            // The first sight fixes Rested for this life and only stores Sunk, so speed is judged
            // from the second step on. At 0.2 m/s a step of 0.05 s allows 1 cm.
            if (!lying.TryGetValue(zombie, out Body? before))
            {
                before = new Body(zombie.uuid, height);
            }
            else if (isSeen && armature.Sunk - before.Sunk > Slow * Clock.Delta && !before.IsFast)
            {
                faults.Add(
                    $"{Clock.Time:0.0} s: {zombie.Kind.Name} sinks at {(armature.Sunk - before.Sunk) / Clock.Delta:0.0} m/s"
                );
                // Reports each body's haste once, not at every further step.
                before = before with { IsFast = true };
            }

            float away = Vector3.Distance(armature[Bip.Spine].Position, VSystem.instance.player!.Object.Position);
            lying[zombie] = before with { Height = height, Sunk = armature.Sunk, IsSeen = isSeen, Away = away };
        }
    }

    /// <summary>
    /// A despawned body counts at once, another only after its fall. The spine is looked up here
    /// because Look indexes the armature by it without asking.
    /// </summary>
    private static bool IsLying(ZombieBase zombie) =>
        zombie is { isDeadAlready: true, isDeadImmediate: false, isDeadByIceExplosion: false, skinnedMesh.Count: > 0 }
        && !zombie.IsBoss()
        && (zombie.isDespawned || zombie.DeadFor > SecondsToFall)
        && zombie.Object.Get<Armature>() is { } armature
        && armature.Skeleton.Find(Bip.Spine) >= 0;

    /// <summary>
    /// In front of the camera and inside the picture's borders; whether something stands between is
    /// not asked.
    /// </summary>
    private static bool IsSeen(Vector3 place) =>
        Camera.Main!.ToViewport(place) is { Z: > 0f, X: > 0f and < 1f, Y: > 0f and < 1f };

    private sealed record Body(int Life, float Rested)
    {
        public float Height { get; init; } = Rested;

        /// <summary>Without what others push it down who fall on it.</summary>
        public float Sunk { get; init; }

        public float Away { get; init; }
        public bool IsSeen { get; init; }
        public bool IsFast { get; init; }
    }
}
