/*
 * Pictures three kinds of zombie as still portraits, as strips of animation frames and in a
 * running battle. ClipOf and Dress turn a kind's name into its clips and its outfit for the first
 * two; the battle spawns its zombies through Send and ends them through Kill. The checks demand
 * only some contrast, so whether a pose looks right is left to whoever views the picture.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using static SableFen.Screens.Moments;

namespace SableFen.Pictures;

/// <summary>Toad, apothecary and rafter: in neutral light, and how they move.</summary>
public sealed class LesserDeadTests
{
    [PictureTheory]
    [InlineData("Toad", 1.9f, 0.42f, 0.95f)]
    [InlineData("Apothecary", 3.7f, 1.02f, 1.25f)]
    [InlineData("Rafter", 3.3f, 0.95f, 1.4f)]
    public void Portraits(string kind, float distance, float height, float apart)
    {
        Screenshot shot = Studio.Shot(kind.ToLowerInvariant(), () =>
        {
            StudioLight.Build(distance, height);
            for (int i = 0; i < 3; i++)
            {
                // Three views of one figure, side by side: the outer two stand half a unit further
                // back and are turned to other sides than the middle one.
                float yaw = new[] { 130f, 190f, 290f }[i];
                SceneObject figure = Figures.Pose(
                    ClipOf(kind, kind == "Rafter" && i != 1 ? "Crawl" : "Idle"),
                    new Vector3((i - 1) * apart, 0f, i == 1 ? 0f : 0.5f),
                    yaw,
                    0.2f,
                    Dress(kind)
                );
                if (kind == "Rafter")
                {
                    // A roll of 180 degrees turns the figure over about its origin, so it hangs
                    // down from there and the origin has to be lifted. Assigning the angles
                    // replaces the whole turn, which is why the yaw is given again.
                    figure.LocalPosition += Vector3.UnitY * 1.9f;
                    figure.LocalAngles = new Vector3(0f, yaw, 180f);
                }
            }
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    [PictureTheory]
    [InlineData("Toad", "Hop", "Swell", "Rafter", "Crawl", "Strike")]
    [InlineData("Apothecary", "WalkFast", "Throw", "Apothecary", "Death", "ClimbUp")]
    [InlineData("Apothecary", "Toast", "Hop", "Apothecary", "Run", "ClimbDown")]
    public void Ten_frames(string upper, string first, string second, string lower, string third, string fourth)
    {
        Screenshot shot = Studio.Shot($"clips/{upper}-{first}+{lower}-{third}", () =>
        {
            // Four rows, 2.05 apart, from 6.15 down to 0; the light's middle of 4.05 lies near the
            // centre of the stack.
            FilmStrip.Light(height: 4.2f, middle: 4.05f);
            FilmStrip.Draw(ClipOf(upper, first), 6.15f, FilmStrip.SideView, Dress(upper), cell: 1.46f);
            FilmStrip.Draw(ClipOf(upper, second), 4.1f, FilmStrip.AngledView, Dress(upper), cell: 1.46f);
            FilmStrip.Draw(ClipOf(lower, third), 2.05f, FilmStrip.AngledView, Dress(lower), cell: 1.46f);
            FilmStrip.Draw(ClipOf(lower, fourth), 0f, FilmStrip.AngledView, Dress(lower), cell: 1.46f);
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>In a battle: on their way, and at their ends.</summary>
    [PictureTheory]
    [InlineData("coming")]
    [InlineData("ending")]
    public void They_are_fought(string moment)
    {
        Screenshot shot = Studio.Shot($"lesser-dead-{moment}", () =>
        {
            StraightToBattle.Begin(1102);
            Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
            LoadingManager.instance.OnTouchToPlay();
            LoadingManager.instance.IsReadyPlay2();
            Until(() => VSystem.instance.isGameStarted);
            // The place gets what ceiling crawlers need before the first of them is sent.
            ZombieKinds.Of(ZombieModel.CrawlCeiling)!.Needs!.Furnish(Gameplay.instance.ground!.Plan, 0);
            Send(ZombieModel.CrawlCeiling, default);
            Run.Current.StepFor(2.2f);
            ZombieBase rafter = Send(ZombieModel.CrawlCeiling, default, route: 1);
            // Waits for a distance instead of a time, so the other zombies appear when this one is
            // already near the player.
            Until(() =>
                rafter.IsRunning && Vector3.Distance(rafter.Object.Position, VSystem.instance.player!.Object.Position) < 9.5f
            );
            ZombieBase apothecary = Send(ZombieModel.Scientist, new Vector3(-1.2f, 0f, 5.5f)),
                toad = Send(ZombieModel.Toad, new Vector3(1.6f, 0f, 7.5f));
            Send(ZombieModel.Toad, new Vector3(0.3f, 0f, 10f));
            Run.Current.StepFor(1.3f);
            if (moment == "ending")
            {
                // The waits add up: at the picture the apothecary was hit 1.5 seconds ago, the
                // rafter 0.95 and the toad 0.75. Changing one wait also shifts those killed
                // earlier.
                Kill(apothecary, 0.55f);
                Kill(rafter, 0.2f);
                Kill(toad, 0.75f);
            }
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    private static void Kill(ZombieBase zombie, float thenWait)
    {
        zombie.BeHit(5000, ZombiePart.BodyUpper, zombie.Object.Position, Vector3.UnitZ, false, false, false, false);
        Run.Current.StepFor(thenWait);
    }

    /// <summary>
    /// Spawns a zombie far outside the place, gives it speed and route, and only then starts it at
    /// its real position. The offset counts from the ground under the player, since the player's
    /// height is replaced by 0.
    /// </summary>
    private static ZombieBase Send(ZombieModel model, Vector3 fromPlayer, int route = 0)
    {
        VSystem game = VSystem.instance;
        ZombieBase zombie = game
            .zombilePool.SpawnZombieType(model, 1000 + 10 * (int)model, new Vector3(1000f), true, 1f)!
            .Get<ZombieBase>()!;
        zombie.SetOriginalSpeed(zombie.zombieConfig.moveSpeed);
        zombie.SetRoute(route);
        zombie.StartAction(AppearanceType.Normal, game.player!.Object.Position with { Y = 0f } + fromPlayer, 180f);
        return zombie;
    }

    /// <summary>
    /// Any name but the first two falls through to the rafter, so a new kind needs an arm here and
    /// in Dress.
    /// </summary>
    private static Clip ClipOf(string kind, string name) =>
        kind switch
        {
            "Toad" => ToadClips.Find(name)!,
            "Apothecary" => ApothecaryClips.Find(name)!,
            _ => RafterClips.Find(name)!,
        };

    private static Action<SkinnedRenderer, Armature> Dress(string kind) =>
        kind switch
        {
            "Toad" => (skin, armature) => Toads.Wear(skin, Glowing(armature), armature),
            "Apothecary" => (skin, armature) => Apothecaries.Wear(skin, Glowing(armature), armature),
            _ => Rafters.Wear,
        };

    /// <summary>
    /// Toad and apothecary wear a second skin for what glows. It hangs below the figure's own
    /// armature and is created anew whenever a figure is dressed.
    /// </summary>
    private static SkinnedRenderer Glowing(Armature armature) =>
        new SceneObject("Glowing", armature.Object).Add<SkinnedRenderer>();
}
