/*
 * Photographs moments of a match and checks that each picture has enough contrast. Both tests
 * enter a match against ten bots inside the setup given to Studio.Shot, then either pose one named
 * moment or let DuelPlayer play for some seconds. Enter has to come first, because You, Match and
 * the HUD are reached through static instances that are read anew at each use.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Pvp;
using SableFen.Game.Core;
using SableFen.Game.Tests.Battle.Pvp;

namespace SableFen.Pictures;

/// <summary>Moments of a match between players, over the shoulder of the player's fighter.</summary>
public sealed class DuelTests
{
    private static BattlePlayer You => VSystem.instance.player!.battlePlayer!;

    [PictureTheory]
    [InlineData("hide")]
    [InlineData("shoot")]
    [InlineData("crossfire")]
    [InlineData("run")]
    [InlineData("fallen")]
    public void A_moment(string name)
    {
        Screenshot shot = Studio.Shot($"duel-{name}", () =>
        {
            Enter();
            // The "hide" moment has no case below, so its picture shows the fighter as these four
            // seconds leave him.
            Run.Current.StepFor(4f);
            switch (name)
            {
                case "shoot":
                    LookAt(Nearest());
                    MainUIEvent.Instance!.OnFireBtnPressEvent(true);
                    Run.Current.StepFor(0.8f);
                    break;
                case "crossfire":
                    // A line shows for one frame: those of a second are held.
                    LookAt(Nearest());
                    MainUIEvent.Instance!.OnFireBtnPressEvent(true);
                    for (float end = Clock.Time + 1.5f; Clock.Time < end; Run.Current.Step())
                    {
                        foreach (BattlePlayer one in Match.playersInPvp)
                        {
                            // The trail goes off as soon as one of its lines is lit, and on again
                            // while none is, which keeps a lit line in place for the picture.
                            one.trail!.On = !one.trail.Object.GetAllBelow<LineRenderer>(hidden: true).Exists(line => line.On);
                        }
                    }

                    break;
                case "run":
                    // Only a linked cover that nobody hides behind will do; without one the setup
                    // fails here.
                    LookAt(You.hidingObs!.links.Find(cover => cover.hidingPlayer == null)!.Object);
                    Run.Current.StepFor(0.3f);
                    You.MoveDirection(0);
                    Run.Current.StepFor(0.8f);
                    break;
                case "fallen":
                    You.TakeDamage(Match.playersInPvp[0], You.MaxHP);
                    Run.Current.StepFor(0.9f);
                    break;
            }
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>A match as a person plays it.</summary>
    [PictureTheory]
    [InlineData(31f)]
    [InlineData(64f)]
    public void A_match_is_played(float seconds)
    {
        Screenshot shot = Studio.Shot($"duel-played-{seconds}", () =>
        {
            Enter();
            new DuelPlayer().Play(seconds);
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    private static Gameplay Match => Gameplay.instance;

    /// <summary>
    /// You must be left out, since your own distance of zero would win.
    /// </summary>
    private static SceneObject Nearest() =>
        Match
            .playersInPvp.Where(one => one != You)
            .MinBy(one => Vector3.Distance(one.Object.Position, You.Object.Position))!
            .Object;

    private static void LookAt(SceneObject thing)
    {
        var player = VSystem.instance.player!;
        // Both rotations get the same value, so no turn is left between the present one and
        // destinationRot.
        player.Object.Rotation = player.destinationRot = Angles.LookRotation(
            thing.Position + Vector3.UnitY - player.Object.Position
        );
    }

    /// <summary>
    /// Bots 0, 3, 6 and 9 get set 0, and the others sets 1 and 2 in turn.
    /// </summary>
    private static void Enter() =>
        BattleEntrance.Enter(2002, () => [.. Enumerable.Range(0, 10).Select(i => Sparring.Bot($"Bot {i}", 1f, set: i % 3))]);
}
