/*
 * Venom zombies are pictured in two ways. In the studio, four are spawned with the game system
 * switched off, and a routine on each one places it, makes it stand and lets the middle two throw.
 * In the battle, the real mission is entered through its loading screen and played until one of
 * them has something in the air; the picture follows a set time after that, with or without a
 * deadly hit.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;
using static SableFen.Screens.Moments;

namespace SableFen.Pictures;

/// <summary>Men full of black water: in neutral light, and with a throat that fills.</summary>
public sealed class BilgeTests
{
    [PictureFact]
    public void They_stand_walk_and_spit()
    {
        foreach (float seconds in (float[])[1.4f, 1.85f])
        {
            Screenshot shot = Studio.Shot(
                $"bilges-{seconds}",
                () =>
                {
                    // The limit of 1.5 only tells the two moments apart: 1.4 s gets the first
                    // value of each pair, 1.85 s the second, which frames the throw differently.
                    StudioLight.Build(seconds < 1.5f ? 3.9f : 2.2f, seconds < 1.5f ? 0.98f : 1.35f);
                    // Only the fog is changed; the rest of the atmosphere set by the studio light
                    // is kept.
                    Atmosphere.Current = Atmosphere.Current with { FogDensity = 0f };
                    VSystem game = new SceneObject("System").Add<VSystem>();
                    game.On = false;
                    TargetPositionZombie.instance.position = new Vector3(0f, 0f, -9f);
                    for (int i = 0; i < 4; i++)
                    {
                        ZombieVenom zombie = Spawn(game);
                        zombie.StartRoutine(Perform(zombie, i));
                    }
                },
                seconds
            );
            Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
        }
    }

    /// <summary>In a battle: one clot in the air, and what becomes of one who stood among others.</summary>
    [PictureTheory]
    [InlineData("throw", 0.45f)]
    [InlineData("burst", 0.16f)]
    public void They_are_fought(string name, float after)
    {
        Screenshot shot = Studio.Shot($"bilges-{name}", () =>
        {
            StraightToBattle.Begin(1117);
            Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
            VSystem game = VSystem.instance;
            LoadingManager.instance.OnTouchToPlay();
            LoadingManager.instance.IsReadyPlay2();
            // The touch is given only once the loading screen holds, and zombies are looked for
            // only once the game has started.
            Until(() => game.isGameStarted);
            Until(() => Throwing(game) != null);
            Run.Current.StepFor(after);
            if (name == "burst")
            {
                // The thrower is looked up anew after the wait, so something must still be in the
                // air 0.16 s after it was first seen. The picture comes 0.2 s after the hit.
                Throwing(game)!.BeHit(5000, ZombiePart.BodyBelow, default, Vector3.UnitZ, false, false, false, false);
                Run.Current.StepFor(0.2f);
            }
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    /// <summary>
    /// The first spawned zombie that has a thrown object to its name, or null while there is none,
    /// which is what the waiting loop tests.
    /// </summary>
    private static ZombieVenom? Throwing(VSystem game) =>
        game.zombilePool.zombiesSpawned.OfType<ZombieVenom>().FirstOrDefault(zombie => zombie.ThrownObjects.Count > 0);

    private static ZombieVenom Spawn(VSystem game)
    {
        var zombie = game.zombilePool.SpawnZombieType(ZombieModel.Venom, 1160, new Vector3(1000f), true, 1f)!.Get<ZombieVenom>()!;
        zombie.SetOriginalSpeed(1.1f);
        zombie.SetAction("0");
        return zombie;
    }

    /// <summary>
    /// Runs on the zombie itself, one step a frame. Numbers 0 to 3 stand at x = -1.58, -0.53, 0.52
    /// and 1.57.
    /// </summary>
    private static IEnumerator<Wait> Perform(ZombieVenom zombie, int number)
    {
        // StartAction may refuse, so it is tried again each frame until it accepts. Each refusal
        // puts off the throw, while the picture's time stays fixed.
        while (
            !zombie.StartAction(
                AppearanceType.Normal,
                new Vector3(number * 1.05f - 1.58f, 0f, 0f),
                new[] { 172f, 215f, 120f, 20f }[number]
            )
        )
        {
            yield return Wait.Frame;
        }

        zombie.curBehavior = ZombieBehavior.Stand;
        yield return Wait.Seconds(0.5f);
        // The throw comes half a second after the start, so at 1.4 s it is at most 0.9 s old, and
        // at 1.85 s at most 1.35 s.
        if (number is 1 or 2)
        {
            zombie.Throw();
        }
    }
}
