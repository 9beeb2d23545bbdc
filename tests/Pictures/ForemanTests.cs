/*
 * Shows the Foreman in three settings: still or in strips in the studio, walking up a street that
 * Send builds without a battle, and in a real battle that is driven from loading to his fall.
 * Dress puts body and armour on one armature for the studio pictures. In the street ShootAt runs
 * as a routine on the boss, so the times of the pictures must fit its schedule. The asserts check
 * contrast only; what the pictures show has to be judged by eye.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Places;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Kinds;
using SableFen.Game.Zombies.Routes;
using static SableFen.Screens.Moments;

namespace SableFen.Pictures;

/// <summary>The Foreman in neutral light, with his armour and without.</summary>
public sealed class ForemanTests
{
    [PictureFact]
    public void He_stands_in_iron_and_without()
    {
        Screenshot shot = Studio.Shot("foreman", () =>
        {
            StudioLight.Build(7.2f, 1.45f);
            // Changes only the fog and keeps the rest of the atmosphere, so it has to follow
            // Build.
            Atmosphere.Current = Atmosphere.Current with { FogDensity = 0f };
            for (int i = 0; i < 3; i++)
            {
                var figure = new SceneObject("Foreman")
                {
                    LocalPosition = new Vector3(i * 3.1f - 3.1f, 0f, 0f),
                    LocalAngles = new Vector3(0f, new[] { 165f, 215f, 20f }[i], 0f),
                };
                Armature armature = figure.Add<Armature>(added => added.Skeleton = ForemanSkeleton.Shared);
                figure.Add<SkinnedRenderer>(renderer => Foremen.WearBody(renderer, armature));
                // The middle figure goes without armour, between two that wear it.
                if (i != 1)
                {
                    new SceneObject("Armour", figure).Add<SkinnedRenderer>(renderer => Foremen.WearArmour(renderer, armature));
                }
            }
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    /// <summary>At the distance of his blows, and from where the letters on his chest can just be read.</summary>
    [PictureTheory]
    [InlineData("near", 2.7f)]
    [InlineData("far", 12f)]
    public void He_looks_at_you(string name, float distance)
    {
        (Screenshot high, Screenshot low) = Studio.BothQualities(
            $"foreman-{name}",
            () =>
            {
                StudioLight.Build(distance, 2.35f);
                Atmosphere.Current = Atmosphere.Current with { FogDensity = 0f };
                var figure = new SceneObject("Foreman")
                {
                    LocalPosition = new Vector3(0.2f, 0f, 0.4f),
                    LocalAngles = new Vector3(0f, 172f, 0f),
                };
                Armature armature = figure.Add<Armature>(added => added.Skeleton = ForemanSkeleton.Shared);
                figure.Add<SkinnedRenderer>(renderer => Dress(renderer, armature));
                ClipPlayer player = figure.Add<ClipPlayer>();
                player.Add(ForemanClips.Find("Idle")!, "shown");
                player.Play("shown");
            },
            1.2f
        );
        Assert.True(high.Contrast > 0.05 && low.Contrast > 0.05, $"{high.Contrast} {low.Contrast}");
    }

    [PictureTheory]
    [InlineData("Idle", "Move")]
    [InlineData("Attack", "BeHit")]
    [InlineData("Dead", "AppearJump")]
    public void He_moves_in_ten_frames(string first, string second)
    {
        Screenshot shot = Studio.Shot($"clips/Foreman-{first}+{second}", () =>
        {
            FilmStrip.Light(height: 7.3f, middle: 6.9f);
            // Rows 0 and 1 show the second clip, rows 2 and 3 the first, with the side view above
            // the angled one. Rows of 3.6 m need 14.4 m, and the camera's 7.3 is half of the
            // height it sees.
            for (int row = 0; row < 4; row++)
            {
                FilmStrip.Draw(
                    ForemanClips.Find(row < 2 ? second : first)!,
                    row * 3.6f,
                    row % 2 == 0 ? FilmStrip.AngledView : FilmStrip.SideView,
                    Dress,
                    cell: 2.55f
                );
            }
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>As the player sees him: out of the dark, on his way, with half his iron gone, and before the blow.</summary>
    [PictureFact]
    public void He_takes_the_street()
    {
        // Made once and shared by all five pictures; Send puts its model into each new scene.
        var ground = new BattlePlace.Ground(new CityCorner());
        // The blows fall from about 5.4 to 5.96 seconds, so 5.9 lies just before the fifth and 6.3
        // after all of them.
        foreach (float seconds in (float[])[2.6f, 5.9f, 6.3f, 9.3f, 9.8f])
        {
            Screenshot shot = Studio.Shot($"foreman-street-{seconds}", () => Send(ground), seconds);
            Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
        }
    }

    [PictureFact]
    public void A_wave_can_highlight_him()
    {
        var ground = new BattlePlace.Ground(new CityCorner());
        Screenshot shot = Studio.Shot(
            "foreman-highlighted",
            () =>
            {
                Send(ground);
                // Send spawns a single zombie, so index 0 is the Foreman. The picture at 4.5
                // seconds comes before the first blow.
                VSystem.instance.zombilePool.zombiesSpawned[0].SetHighlightColor("20FF40");
            },
            4.5f
        );
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    /// <summary>The whole battle as it is played: the fight, the fall and the last blast.</summary>
    [PictureTheory]
    [InlineData("fight", 11f, false, 0f)]
    [InlineData("fall", 9f, true, 1.4f)]
    [InlineData("blast", 9f, true, 3.5f)]
    public void He_is_fought(string name, float seconds, bool falls, float after)
    {
        Screenshot shot = Studio.Shot($"foreman-{name}", () =>
        {
            StraightToBattle.Begin(1205);
            // The loading screen has to be holding before it can be touched away, and the battle
            // has started only when isGameStarted says so.
            Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
            VSystem game = VSystem.instance;
            game.autoPlay.isAutoPlayBattle = true;
            LoadingManager.instance.OnTouchToPlay();
            LoadingManager.instance.IsReadyPlay2();
            Until(() => game.isGameStarted);
            // Skips the waves before him: each second the zombies present are killed, until the
            // boss is there. A level without a boss would never leave this loop.
            while (game.boss == null)
            {
                Run.Current.StepFor(1f);
                game.zombilePool.KillAllActiveZombies();
            }

            Run.Current.StepFor(seconds);
            if (falls)
            {
                // Autoplay ends and the protector goes before the blow, so that this one hit of
                // 100000 decides the fight and nothing else interferes with the fall. From here
                // the time after it is counted.
                game.autoPlay.isAutoPlayBattle = false;
                game.boss.protector = null;
                game.boss.BeHit(
                    100000,
                    ZombiePart.Head,
                    game.boss.headPart!.Object.Position,
                    Vector3.UnitZ,
                    false,
                    false,
                    false,
                    false
                );
                Run.Current.StepFor(after);
            }
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    /// <summary>
    /// Sets up the street with the Foreman on his way to the camera. The order matters: the model
    /// is prepared before it is instantiated, and the floor is handed to the navigation before
    /// anyone walks on it.
    /// </summary>
    private static void Send(BattlePlace.Ground ground)
    {
        VSystem game = new SceneObject("System").Add<VSystem>();
        // Keeps the game's own update from running, while its zombie pool can still be used.
        game.On = false;
        GlobalLayers.SetLayerCollisions();
        ground.Model.Prepare();
        ground.Model.Instantiate();
        Navigation.Use(ground.Floor);
        Post post = ground.Plan.Posts[0];
        new SceneObject("Camera")
        {
            LocalPosition = new Vector3(post.X, 1.7f, post.Z),
            LocalAngles = new Vector3(-4f, post.Yaw, 0f),
        }.Add<Camera>();
        // He walks towards this target, so it lies on the ground right under the camera.
        TargetPositionZombie.instance.position = new Vector3(post.X, 0f, post.Z);
        TargetPositionZombie.instance.radius = 1.9f;
        Vector2 at = post.At(9.5f, 2f);
        var boss = game.zombilePool.SpawnZombieType(ZombieModel.Chief, 1230, new Vector3(1000f), true, 1f)!.Get<ZombieChief>()!;
        boss.SetOriginalSpeed(1.3f);
        // The pool spawns him 1000 m away; only this puts him on the street. The Y of the flat
        // point is the Z of the world.
        boss.StartAction(AppearanceType.Normal, new Vector3(at.X, 0f, at.Y), post.Facing(2f));
        boss.StartRoutine(ShootAt(boss));
    }

    /// <summary>
    /// Five blows of 80, 0.14 seconds apart, after a wait of 5.4 seconds in which he walks.
    /// </summary>
    private static IEnumerator<Wait> ShootAt(ZombieChief boss)
    {
        yield return Wait.Seconds(5.4f);
        for (int i = 0; i < 5; i++)
        {
            // Worked out at each blow from where he is then. The hits alternate between -0.4 and
            // 0.5 m sideways and climb from 1 to 2.4 m.
            Vector3 hit = boss.Object.Position + new Vector3(i % 2 * 0.9f - 0.4f, 1f + i * 0.35f, 0.4f);
            boss.BeHit(80, ZombiePart.BodyUpper, hit, Vector3.UnitZ, false, false, false, false);
            yield return Wait.Seconds(0.14f);
        }
    }

    private static void Dress(SkinnedRenderer renderer, Armature armature)
    {
        Foremen.WearBody(renderer, armature);
        // The armour has a renderer of its own on a child object but shares the armature, so it
        // moves with the body.
        new SceneObject("Armour", armature.Object).Add<SkinnedRenderer>(armour => Foremen.WearArmour(armour, armature));
    }
}
