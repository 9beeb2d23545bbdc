/*
 * Photographs the two bosses posed in the studio, as film strips of their clips, and alive in a
 * running battle. The posed pictures need only a clip and the matching Wear method. The battle
 * pictures go through Meet, which takes the game from loading to a started battle and spawns the
 * boss. After that the tests step the game until the boss or the ward has reached the moment to be
 * shown, and the contrast of each shot is checked.
 */
using System.Numerics;
using SableFen.Art.Creatures;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Tests.Net;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;
using static SableFen.Screens.Moments;

namespace SableFen.Pictures;

/// <summary>The Mire Queen and the Old Troll, in neutral light and in a battle.</summary>
public sealed class QueenAndTrollTests
{
    [PictureFact]
    public void They_stand_for_a_portrait()
    {
        Screenshot shot = Studio.Shot("queen-and-troll", () =>
        {
            StudioLight.Build(5.4f, 2.1f);
            Atmosphere.Current = Atmosphere.Current with { FogDensity = 0f };
            Figures.Pose(TrollClips.Find("Idle")!, new Vector3(-1.5f, 0f, 0.6f), 172f, 0f, Trolls.Wear);
            Figures.Pose(QueenClips.Find("Idle")!, new Vector3(1.9f, 0f, 0f), 195f, 0f, Queens.Wear);
            // The green material is set after Wear has dressed the figure, so that dressing can't
            // replace it.
            Figures.Pose(TrollClips.Find("Howl")!, new Vector3(0.4f, 0f, 3.6f), 165f, 1f, (renderer, armature) =>
            {
                Trolls.Wear(renderer, armature);
                renderer.Material = Trolls.Green;
            });
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    [PictureFact]
    public void The_troll_howls_under_the_roof_of_the_ambulance_bay()
    {
        Screenshot shot = Studio.Shot("troll-hospital", () =>
        {
            var place = new PlaceModel(new Hospital());
            place.Prepare();
            place.Instantiate();
            new SceneObject("Camera") { LocalPosition = new Vector3(0f, 1.7f, 0f) }.Add<Camera>();
            Figures.Pose(TrollClips.Find("Howl")!, new Vector3(-1.2f, 0f, 9f), 180f, 1f, Trolls.Wear);
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    [PictureTheory]
    [InlineData("Troll", "Appear")]
    [InlineData("Troll", "Move Run Howl Attack")]
    [InlineData("Troll", "PowHit PowFail Behit Dead")]
    [InlineData("Queen", "Move Attack Howl Behit_End")]
    public void They_move_in_ten_frames(string kind, string clips)
    {
        Screenshot shot = Studio.Shot($"clips/{kind}-{clips.Replace(' ', '+')}", () =>
        {
            FilmStrip.Light(height: 9.4f, middle: 8.8f);
            // The list is reversed, so the clip named last gets offset 0 and the first one the
            // largest: in "Move Run Howl Attack", Attack is drawn at 0 and Move at 13.5.
            foreach ((int row, string clip) in clips.Split(' ').Reverse().Index())
            {
                FilmStrip.Draw(
                    (kind == "Troll" ? TrollClips.Find(clip) : QueenClips.Find(clip))!,
                    row * 4.5f,
                    FilmStrip.AngledView,
                    kind == "Troll" ? Trolls.Wear : Queens.Wear,
                    cell: 3.3f
                );
            }
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    [PictureTheory]
    [InlineData(ZombieModel.Queen, ZombieState.Attack, 1.63f)]
    [InlineData(ZombieModel.Queen, ZombieState.HowlBack, 1.2f)]
    [InlineData(ZombieModel.Queen, ZombieState.WaitingToAttack, 1f)]
    [InlineData(ZombieModel.Troll, ZombieState.Increase, 1.5f)]
    public void They_are_fought(ZombieModel model, ZombieState state, float after)
    {
        Screenshot shot = Studio.Shot($"{model}-{state}", () =>
        {
            ZombieBoss boss = Meet(model);
            VSystem game = VSystem.instance;
            // This state is brought about by force: after five seconds of battle the protector
            // takes a blow worth all the hit points it has left.
            if (state == ZombieState.WaitingToAttack)
            {
                Run.Current.StepFor(5f);
                boss.protector!.Take(boss.protector.curHp, ZombiePart.Head);
            }

            // The condition also refills the player's health each time it is evaluated, so that
            // the boss can't end the battle during the wait. The comparison with zero only makes
            // the assignment part of the condition; the state decides.
            Run.Current.StepUntil(() => (game.player!.curHP = game.player.maxHP) > 0 && boss.State == state, 60f);
            if (state == ZombieState.Attack)
            {
                // An empty bullet hit is enough to make the shield switcher react, without a shot
                // being fired.
                Find.One<ShieldSwitcher>()!.OnBulletHit(new BulletHitEvent(default));
            }

            game.player!.Aim(Angles.ToRotation(new Vector3(-8f, 0f, 0f)));
            Run.Current.StepFor(after);
        });
        Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}");
    }

    /// <summary>The queen's ward opens from its middle, holds, and closes again.</summary>
    [PictureTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_ward_opens_and_closes(bool isHigh)
    {
        (string, Action) At(string time, float sinceLast) => ($"ward-{time}", () => Run.Current.StepFor(sinceLast));
        // Starts the one battle that the whole series shares, and ends 0.06 seconds after the hit
        // that raises the ward.
        void Raise()
        {
            Meet(ZombieModel.Queen);
            VSystem.instance.player!.Aim(Angles.ToRotation(new Vector3(-8f, 0f, 0f)));
            Run.Current.StepFor(4f);
            Find.One<ShieldSwitcher>()!.OnBulletHit(new BulletHitEvent(default));
            Run.Current.StepFor(0.06f);
        }

        // The names give the time since the hit, the second arguments only the step since the last
        // shot: 0.06 + 0.14 = 0.2, then 0.5, 2, 4.7 and 4.9. Changing one step shifts all later
        // shots.
        List<Screenshot> shots = Studio.Series(
            [("ward-0.06", Raise), At("0.2", 0.14f), At("0.5", 0.3f), At("2", 1.5f), At("4.7", 2.7f), At("4.9", 0.2f)],
            isHigh ? Quality.High : Quality.Low
        );
        Assert.All(shots, shot => Assert.True(shot.Contrast > 0.05, $"{shot.Contrast}"));
    }

    /// <summary>
    /// Each wait guards the next call: the loading screen must be holding before it is touched, and
    /// the game must have started before anything is spawned. The boss is returned with its action
    /// just begun, so callers step on to the state they want.
    /// </summary>
    private static ZombieBoss Meet(ZombieModel model)
    {
        TestBundles.UseZombiePacks();
        StraightToBattle.Begin(1102);
        Until(() => LoadingManager.IsInstanceValid() && LoadingManager.instance.IsHolding);
        LoadingManager.instance.OnTouchToPlay();
        LoadingManager.instance.IsReadyPlay2();
        Until(() => VSystem.instance.isGameStarted);
        // The ground gets what this kind needs before the boss is spawned on it. Both lookups must
        // succeed, so Meet works only for kinds that have Needs.
        ZombieKinds.Of(model)!.Needs!.Furnish(Gameplay.instance.ground!.Plan, 0);
        var boss = Gameplay.instance.SpawnInitZombieType(1000 + 10 * (int)model, (int)model)!.Get<ZombieBoss>()!;
        boss.SetOriginalSpeed(boss.zombieConfig.moveSpeed);
        boss.StartAction(AppearanceType.Normal, default, 180f);
        return boss;
    }
}
