/*
 * A boss's death is shown as seven pictures of one continuous battle. Strike brings the battle to
 * the fatal blow, and each later step plays on from where the one before it stopped, so their
 * order is the story: the fall, the start of the finale, then the camera's flight in four equal
 * parts. Each picture must show some contrast.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Pictures;

/// <summary>From a boss's last hit to the result, as the player sees it who was looking elsewhere.</summary>
public sealed class BossEndTests
{
    [PictureTheory]
    [InlineData(1205)]
    [InlineData(2115)]
    [InlineData(2205)]
    [InlineData(3115)]
    [InlineData(3205)]
    [InlineData(4115)]
    [InlineData(4205)]
    [InlineData(5115)]
    [InlineData(5205)]
    [InlineData(6115)]
    [InlineData(6205)]
    public void He_falls_and_the_camera_flies(int battle)
    {
        void Strike()
        {
            BattleEntrance.MeetBoss(battle);
            ZombieBase boss = VSystem.instance.boss!;
            // Waits up to 30 s for the boss to become vulnerable.
            Run.Current.StepUntil(() => !boss.isImmune(), 30f);
            PlayerController player = VSystem.instance.player!;
            // With a million health the player outlasts the 14 seconds of fighting below.
            player.maxHP = player.curHP = 1000000;
            Gameplay.instance.SpawnZombieServant(); // His men fall with him.
            Run.Current.StepFor(14f);
            // The yaw towards the boss less 40 degrees, so that the player looks past him. The
            // destination is set too, or the player could turn back towards an older one.
            float yaw = Angles.From(Angles.LookRotation(boss.Object.Position - player.Object.Position)).Y - 40f;
            player.Object.Rotation = player.destinationRot = Angles.ToRotation(0f, yaw);
            boss.Dead(ZombiePart.Head, AnimSkill.None, AnimStrength.Normal);
        }

        void Fall() => Run.Current.StepFor(1.2f);
        // Stops as soon as the finale begins, or after 10 s without it.
        void Blast() => Run.Current.StepUntil(() => Gameplay.instance.IsFinale, 10f);
        // Used four times, so the last picture comes 4.4 s after the one at the finale.
        void Fly() => Run.Current.StepFor(1.1f);
        List<Screenshot> shots = Studio.Series([
            ($"boss-end-{battle}-0", Strike),
            ($"boss-end-{battle}-1", Fall),
            ($"boss-end-{battle}-2", Blast),
            ($"boss-end-{battle}-3", Fly),
            ($"boss-end-{battle}-4", Fly),
            ($"boss-end-{battle}-5", Fly),
            ($"boss-end-{battle}-6", Fly),
        ]);
        Assert.All(shots, shot => Assert.True(shot.Contrast > 0.04, $"{shot.Contrast}"));
    }
}
