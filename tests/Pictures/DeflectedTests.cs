/*
 * Photographs three shots at a boss for each case of gun and immunity, to show how a hit looks
 * that does no full harm. The test meets the boss with Arm's gun in hand, steps until the troll is
 * running, near and in the wanted state of immunity, then aims and fires. The picture follows
 * shortly after the third shot.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Zombies;

namespace SableFen.Pictures;

/// <summary>A shot that does harm, one that armour takes, and one at somebody who cannot be hurt: each has to look like it.</summary>
public sealed class DeflectedTests
{
    [PictureTheory]
    [InlineData("immune", 1, true)]
    [InlineData("immune-arc", 14, true)]
    [InlineData("immune-flame", GUNID.FlameThrower, true)]
    [InlineData("armour", 1, false)]
    public void Shots_at_the_troll(string name, int gun, bool isImmune)
    {
        Screenshot shot = Studio.Shot($"deflected-{name}", () =>
        {
            BattleEntrance.MeetBoss(6115, () => Arm(gun));
            VSystem game = VSystem.instance;
            ZombieBase troll = game.boss!;
            Assert.True(
                Run.Current.StepUntil(
                    () =>
                    {
                        // Health is refilled at every check, so that the player outlives a wait of
                        // up to 90 seconds.
                        game.player!.curHP = game.player.maxHP;
                        float distance = Vector3.Distance(troll.Object.Position, game.player.Object.Position);
                        return troll.IsRunning && troll.isImmune() == isImmune && distance < 14f;
                    },
                    90f
                )
            );
            for (int i = 0; i < 3; i++)
            {
                // The aim is taken anew for each shot, because the troll keeps moving between
                // them.
                Vector3 chest = troll.bodyPart!.fastCollider!.colliderNodes[0].GetWorldCenter();
                game.player!.Object.Rotation = game.player.destinationRot = Angles.LookRotation(
                    chest - game.player.mainCamera.Object.Position
                );
                MainUIEvent.Instance!.FireDoneEvent();
                // A flame thrower gets 0.45 seconds after its last shot, the other guns 0.05.
                Run.Current.StepFor(
                    i < 2 ? 0.12f
                    : gun == GUNID.FlameThrower ? 0.45f
                    : 0.05f
                );
            }
        });
        Assert.True(shot.Contrast > 0.03, $"{shot.Contrast}");
    }

    /// <summary>
    /// Leaves the gun as the only equipped item, in slot 0, before Init(0) loads that slot.
    /// </summary>
    private static void Arm(int gun)
    {
        VSystem game = VSystem.instance;
        game.userData.guns[gun] = new InfoGun { gun_id = gun };
        game.userData.equipedItems = new Dictionary<int, int> { [0] = gun };
        game.player!.gun.UnLoadGun();
        game.player.gun.Init(0, first: true);
    }
}
