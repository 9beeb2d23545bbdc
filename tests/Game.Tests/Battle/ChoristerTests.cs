/*
 * Follows one kind of zombie through real battles: roused by a first hit, killed before it can
 * sing, killed on a stair, and left to attack. Each test calls Meet for the singer and its
 * company, then steps the battle until a state or event is reached. Speeds are compared with
 * originalSpeed, so the tests hold whatever the tables give.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Tests.Zombies;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Battle;

public sealed class ChoristerTests : OneKindBattle
{
    private const int Chorister = 1260,
        Drifter = 1010;

    [Fact]
    public void The_first_hit_makes_it_sing_and_all_run_and_later_ones_make_it_flinch()
    {
        ZombieSinger singer = Meet<ZombieSinger>(Chorister, company: [Drifter, Chorister]);
        ZombieWalk walker = Await<ZombieWalk>();
        ZombieSinger other = System.zombilePool.zombiesSpawned.OfType<ZombieSinger>().Single(one => one != singer);
        Until(() => other.IsRunning);
        Assert.Equal(ZombieState.Move, singer.State);

        Marksman.Hit(singer, ZombiePart.BodyUpper, 1);
        // One hit sets both choristers singing, and the walker is hurried in the same moment,
        // before any further step.
        Assert.Equal((ZombieState.Howl, ZombieState.Howl), (singer.State, other.State));
        Assert.Equal(1.5f * walker.originalSpeed, walker.moveSpeed, 0.01f);
        Until(() => singer.State == ZombieState.Run, 2.2f);

        Marksman.Hit(singer, ZombiePart.BodyUpper, 1);
        // Angry after the second hit must not start another song: it stays in BeHit and then runs
        // again.
        singer.Angry();
        Assert.Equal(ZombieState.BeHit, singer.State);
        Until(() => singer.State == ZombieState.Run, 0.6f);

        // A frost in between must not cost it its doubled speed.
        singer.FreezeZombie();
        singer.UnfreezeZombie();
        Run.Current.StepFor(1f);
        float far = singer.Object.Position.Length();
        Run.Current.StepFor(1f);
        // Metres by which it came nearer to the world's origin within one second.
        Assert.Equal(2f * singer.originalSpeed, far - singer.Object.Position.Length(), 0.4f);
        // The factor multiplies its own run: 1.5 times 2 makes 3.
        singer.SetMoveSpeedFactor(1.5f);
        Assert.Equal(3f * singer.originalSpeed, singer.moveSpeed, 0.01f); // Whoever hurries it does not end its own run.
    }

    [Fact]
    public void Killed_with_one_shot_it_rouses_nobody()
    {
        ZombieSinger singer = Meet<ZombieSinger>(Chorister, company: Drifter);
        ZombieWalk walker = Await<ZombieWalk>();
        Marksman.Hit(singer, ZombiePart.Head, singer.totalHP);
        Until(() => singer.isDespawned, 5f);
        Assert.Equal(walker.originalSpeed, walker.moveSpeed);
    }

    /// <summary>Its clip knows only level ground, and would leave it stiff in the air.</summary>
    [Fact]
    public void Killed_on_a_stair_it_lies_on_its_steps()
    {
        ZombieSinger singer = Meet<ZombieSinger>(Chorister);
        Until(() => singer.State == ZombieState.Move);
        // Each box is 5 m high with its centre 2.5 m lower than its top, so step 0 ends level with
        // the singer's feet. The 25 steps rise 0.16 m for every 0.32 m and reach 1.92 m above and
        // below.
        for (int i = -12; i <= 12; i++)
        {
            new SceneObject("Step")
            {
                LocalPosition = singer.Object.Position + new Vector3(0f, i * 0.16f - 2.5f, i * 0.32f),
                LocalScale = new Vector3(5f, 5f, 0.32f),
                Layer = GlobalLayers.Ground,
            }.Add<BoxCollider>();
        }

        Marksman.Hit(singer, ZombiePart.Head, singer.totalHP);
        Until(() => singer.isDespawned, 7f);
        Run.Current.StepFor(3f);
        // The tolerance is just over the height of one step.
        Assert.True(CorpseRestTests.Lies(singer.Object.Get<Armature>()!, 0.17f));
    }

    [Fact]
    public void Left_alone_it_walks_up_and_strikes_once_with_each_clip()
    {
        ZombieSinger singer = Meet<ZombieSinger>(Chorister);
        Until(() => Lost > 0);
        Run.Current.StepFor(3.2f);
        // The wait begins with the first loss, so the total is that strike and two more.
        Assert.Equal(3 * singer.damage, Lost);
    }
}
