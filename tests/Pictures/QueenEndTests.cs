/*
 * Kills the queen in a running battle and photographs her end in six moments, at high and at low
 * quality. Kill is the first step of the series, and the later ones only let time pass in the same
 * battle.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Pictures;

/// <summary>The Mire Queen bursts in her fen.</summary>
public sealed class QueenEndTests
{
    [PictureTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void She_bursts_wet_and_cold(bool isHigh)
    {
        (string, Action) At(string time, float later) => ($"queen-end-{time}", () => Run.Current.StepFor(later));
        void Kill()
        {
            BattleEntrance.MeetBoss(3205);
            var queen = (ZombieQueen)VSystem.instance.boss!;
            PlayerController player = VSystem.instance.player!;
            player.maxHP = 1_000_000;
            // Health is refilled at every check, so the player outlasts the wait for her attack.
            Assert.True(
                Run.Current.StepUntil(() => (player.curHP = player.maxHP) > 0 && queen.State == ZombieState.Attack, 40f),
                $"{queen.State}"
            );
            // The protector is taken away first, so that the blow meets the queen herself.
            queen.protector = null;
            queen.BeHit(10_000_000, ZombiePart.BodyUpper, queen.Object.Position, Vector3.UnitZ, false, false, false, false);
            Run.Current.StepFor(1f);
            Assert.True(queen.isDeadAlready);
        }

        // Times count from the blow: Kill ends at 1 second, and the steps add up to 2.55, 2.7, 3,
        // 3.6 and 5.
        List<Screenshot> shots = Studio.Series(
            [("queen-end-1", Kill), At("2.55", 1.55f), At("2.7", 0.15f), At("3", 0.3f), At("3.6", 0.6f), At("5", 1.4f)],
            isHigh ? Quality.High : Quality.Low
        );
        Assert.All(shots, shot => Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}"));
    }
}
