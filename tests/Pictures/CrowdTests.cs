/*
 * Photographs zombies in two settings and asks only for enough contrast. One test fills a street
 * corner through Build, which walks the table of entries and starts each zombie at its own
 * opening. The other lines up six shield carriers in the studio and gives each a Perform routine,
 * which places it and then has it act. In both, zombies come from the pool of a VSystem that is
 * switched off, and are spawned far away until StartAction puts them in place.
 */
using System.Numerics;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Places;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Pictures;

/// <summary>Zombies as battles send them in: through the window, out of the hatch, over the stack and down the street.</summary>
public sealed class CrowdTests
{
    /// <summary>
    /// Holds selectors instead of entries, because the post they are read from is known only inside
    /// Build. Each is paired with the way of appearing that suits that opening.
    /// </summary>
    private static readonly (Func<SpawnEntries, SpawnEntry> Entry, AppearanceType Way)[] entries =
    [
        (all => all.Street, AppearanceType.Normal),
        (all => all.LeftLane, AppearanceType.Normal),
        (all => all.Hatch, AppearanceType.ClimbUp),
        (all => all.Window, AppearanceType.Jump_Window_1),
        (all => all.Stack, AppearanceType.Jump_Container),
        (all => all.Thrower, AppearanceType.Falldown),
        (all => all.Gate, AppearanceType.CreepOut),
    ];

    [PictureFact]
    public void They_come_and_strike()
    {
        // One ground serves all four pictures, while Build sets up the scene anew for each.
        var ground = new BattlePlace.Ground(new CityCorner());
        foreach (float seconds in (float[])[0.6f, 1.5f, 5f, 11f])
        {
            Screenshot shot = Studio.Shot($"crowd-{seconds}", () => Build(ground), seconds);
            Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
        }
    }

    /// <summary>Behind their shields: on guard, on their way, ramming, and hit past the rim.</summary>
    [PictureFact]
    public void Shields_stay_between_them_and_the_gun()
    {
        Screenshot shot = Studio.Shot(
            "shield-carriers",
            () =>
            {
                StudioLight.Build(5.4f, 1f);
                VSystem game = new SceneObject("System").Add<VSystem>();
                game.On = false;
                TargetPositionZombie.instance.position = new Vector3(0f, 0f, -9f);
                for (int i = 0; i < 6; i++)
                {
                    var zombie = game
                        .zombilePool.SpawnZombieType(ZombieModel.Policeman, 1172, new Vector3(1000f), true, 1f)!
                        .Get<ZombieWalk>()!;
                    zombie.SetAction("0");
                    zombie.StartRoutine(Perform(zombie, i));
                }
            },
            1.62f
        );
        // The picture is taken at 1.62 seconds. Perform waits one second before acting, so the
        // moves are caught roughly 0.6 seconds in.
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    private static IEnumerator<Wait> Perform(ZombieWalk zombie, int number)
    {
        // Two rows of three. Number 4, for example, stands at x = 1 * 1.5 - 1.5 = 0 and z = 1 *
        // 1.8 - 1 = 0.8, and faces 150 + 30 = 180 degrees.
        var place = new Vector3(number % 3 * 1.5f - 1.5f, 0f, number / 3 * 1.8f - 1f);
        // StartAction may refuse, so it is tried again on each frame until it accepts; the acting
        // below must not begin before that.
        while (!zombie.StartAction(AppearanceType.Normal, place, 150f + number % 3 * 30f))
        {
            yield return Wait.Frame;
        }

        zombie.curBehavior = ZombieBehavior.Stand;
        yield return Wait.Seconds(1f);
        // Number 0 has no case and so stays on guard.
        switch (number)
        {
            case 1 or 4:
                zombie.Move();
                break;
            case 2 or 3:
                zombie.stateManager!.Attack(AnimAttackType.LeftHandDown);
                break;
            case 5:
                zombie.stateManager!.BeHit(ZombiePart.Head, AnimSkill.None, false);
                break;
        }
    }

    private static void Build(BattlePlace.Ground ground)
    {
        // Switched off, it does not begin with the logos.
        VSystem game = new SceneObject("System").Add<VSystem>();
        game.On = false;
        GlobalLayers.SetLayerCollisions();
        ground.Model.Prepare();
        ground.Model.Instantiate();
        Navigation.Use(ground.Floor);
        Post post = ground.Plan.Posts[0];
        new SceneObject("Camera")
        {
            LocalPosition = new Vector3(post.X, 1.7f, post.Z),
            LocalAngles = new Vector3(2f, post.Yaw, 0f),
        }.Add<Camera>();
        TargetPositionZombie.instance.position = new Vector3(post.X, 0f, post.Z);
        ZombieModel[] models = [ZombieModel.Homeless, ZombieModel.Machinist, ZombieModel.Policeman];
        // Fourteen zombies go through the seven entries twice. Number 9 takes the hatch (9 % 7 =
        // 2), is a Homeless (9 % 3 = 0), and stands 1.3 to the side of number 2, since the whole
        // division 9 / 7 gives 1.
        for (int i = 0; i < 14; i++)
        {
            (Func<SpawnEntries, SpawnEntry> entry, AppearanceType appearance) = entries[i % entries.Length];
            Vector2 at = post.At(entry(post.Entries)) + new Vector2(i / entries.Length * 1.3f, 0f);
            var zombie = game.zombilePool.SpawnZombieType(models[i % 3], 1010, new Vector3(1000f), true, 1f)!.Get<ZombieWalk>()!;
            zombie.SetOriginalSpeed(1f + i % 3 * 0.8f);
            zombie.SetAction("0");
            zombie.StartAction(appearance, new Vector3(at.X, 0f, at.Y), post.Facing(entry(post.Entries)));
        }
    }
}
