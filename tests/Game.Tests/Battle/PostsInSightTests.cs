/*
 * Plays through the posts of each campaign scene and checks that a zombie can be aimed at when it
 * attacks the player. Places lists the scenes, each with and without the throng. The test loads a
 * scene, puts the player at one post after another, sends a zombie from each entry of that post,
 * and judges it at the moment it bites. Faults are gathered over the whole scene and reported
 * together.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Tests.Battle;

/// <summary>At every post of the campaign's places, whoever bites can be shot, by whichever entry he came.</summary>
public sealed class PostsInSightTests : BattleFixture
{
    private const int Drifter = 1010;
    /// <summary>
    /// Hurry is the walking speed, which allows up to 200 units in the 40 seconds given to a post.
    /// AtArmsLength is how near to the player an attack must be to count as a bite.
    /// </summary>
    private const float Hurry = 5f,
        AtArmsLength = 6f;

    public static TheoryData<SceneID, bool> Places
    {
        get
        {
            // xUnit reads this static property without an instance of the class, so it opens a Run
            // of its own for the tables.
            using var run = new Run();
            var places = new TheoryData<SceneID, bool>();
            foreach (
                SceneID scene in Tables.ConfigBattleCampaign.records.Select(SceneOf).Where(scene => scene > 0).Distinct().Order()
            )
            {
                places.Add(scene, false);
                places.Add(scene, true);
            }

            return places;
        }
    }

    /// <param name="isThrong">They spread within the limits of his view, and the ground beyond is closed. Else they come straight on.</param>
    [Theory]
    [MemberData(nameof(Places))]
    public void Whoever_bites_at_a_post_can_be_aimed_at(SceneID scene, bool isThrong)
    {
        BattleConfig battle = Tables.ConfigBattleCampaign.records.First(row => SceneOf(row) == scene);
        // Battle and scene are chosen before the scene is loaded, and the player is fetched after
        // the first step. System is the game's own object here, not the .NET namespace.
        System.curRegionBattleId = battle.battleInfoID;
        System.curSceneID = scene;
        TestBundles.UseZombiePacks();
        Scenes.Load((int)scene);
        Run.Current.Step();
        PlayerController player = System.player!;
        var faults = new List<string>();
        // The spawn points lie in order of posts, one for each entry code. Posts count from 1, so
        // post 2 takes the second chunk, entries[1].
        SceneObject[][] entries = [.. Gameplay.instance.zombieSpawnPoints.Chunk(Balance.Design.Scenes.EntryCodes.Length)];
        for (ushort post = 1; Tables.configPlayerPos.GetConfigBySceneId((ushort)scene, post) != null; post++)
        {
            // The post is written into the battle's record before Init, so that Init finds it
            // there. The spread is set after Init, so that it holds whatever Init does.
            battle.PlayerPos = post;
            player.Init();
            player.zombierandominradius = isThrong;
            Run.Current.StepFor(0.1f);
            // Send runs as the key selector, so building the dictionary is what spawns the
            // zombies. The entry's name is kept for the report.
            Dictionary<ZombieWalk, string> coming = entries[post - 1].ToDictionary(Send, entry => entry.Name);
            Run.Current.StepUntil(
                () =>
                {
                    // The condition also does the work: whoever bites is judged, struck off and
                    // despawned, so he does not stand in the way of the rest. ToArray copies the
                    // biters first, because the loop removes them from the dictionary.
                    foreach (ZombieWalk zombie in coming.Keys.Where(IsBiting).ToArray())
                    {
                        if (!player.CanAimAt(zombie))
                        {
                            faults.Add($"post {post}: {coming[zombie]} leads to {zombie.Object.Position}");
                        }

                        coming.Remove(zombie);
                        zombie.Despawn(true);
                    }

                    return coming.Count == 0;
                },
                40f
            );
            // Whoever has not reached the player after 40 seconds is a fault as well, for instance
            // one stuck on his way.
            faults.AddRange(
                coming.Select(late => $"post {post}: {late.Value} leads to {late.Key.Object.Position}, and no further")
            );
            // Late ones must go before the next post begins, or they would walk on among its
            // zombies.
            Array.ForEach([.. coming.Keys], late => late.Despawn(true));
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>At the player, and not at a barrier on his way.</summary>
    private static bool IsBiting(ZombieWalk zombie) =>
        zombie is { IsRunning: true, stateManager.currentState: ZombieState.Attack }
        && Vector3.Distance(zombie.Object.Position, System.player!.Object.Position) < AtArmsLength;

    /// <summary>
    /// A battle whose position is unknown yields 0, which Places filters out.
    /// </summary>
    private static SceneID SceneOf(BattleConfig battle) =>
        (SceneID)(Tables.configPosition.GetConfigByID(battle.idPosition)?.idScene ?? 0);

    private static ZombieWalk Send(SceneObject entry)
    {
        ZombiePlacement placement = entry.Get<ZombiePlacement>()!;
        var zombie = System
            .zombilePool.SpawnZombieType(ZombieModel.Homeless, Drifter, entry.Position, needInit: true, biasHealth: 1f)!
            .Get<ZombieWalk>()!;
        // Speed and action are set before StartAction sends him off in the manner and direction
        // that the entry's ZombiePlacement asks for.
        zombie.SetOriginalSpeed(Hurry);
        zombie.SetAction("0");
        zombie.StartAction(placement.appearanceType, entry.Position, placement.zombieRotate);
        return zombie;
    }
}
