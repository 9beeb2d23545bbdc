/*
 * Sets up a battle in an arena, with a gun and a player, and supplies walkers to shoot at. The
 * constructor must run before Walker, since it brings the game into its action phase and registers
 * the player. Hit is static and passes by the gun: it deals the damage it is given straight to the
 * zombie.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Kinds;

namespace SableFen.Game.Tests.Zombies;

/// <summary>Shoots at the zombies of an arena, as the battle does: health goes at once, the body answers on the next frame.</summary>
internal sealed class Marksman
{
    private readonly ZombieArena field;

    public Marksman(ZombieArena field, GunType weapon = GunType.Normal)
    {
        this.field = field;
        field.Game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        field.Run.Step();

        // No kill ends the battle.
        Gameplay.instance.totalZombie = 1000;
        var hands = new SceneObject("Player") { LocalPosition = new Vector3(0f, 1.6f, 0f), Active = false };
        Gun = hands.Add<GunController>(gun =>
            gun.gunConfig = new UpgradeWeaponRecord
            {
                gunType = (byte)weapon,
                ragdollPercent = 100,
                ragdollDistance = 30,
                ragdollForce = 4000f,
            }
        );
        // The gun is made first because the player takes it over here. A second Marksman in the
        // same arena puts its own player in the place of the first.
        field.Game.player = Player = hands.Add<PlayerController>(player =>
        {
            player.gun = Gun;
            player.cameraAnim = new SceneObject("View").Add<CameraAnim>();
        });
    }

    public GunController Gun { get; }

    public PlayerController Player { get; }

    /// <summary>A walker on its way to the player, its appearance behind it.</summary>
    public ZombieWalk Walker(int id = ZombieArena.Drifter, ZombieModel model = ZombieModel.Homeless, float distance = 12f)
    {
        // Runs the arena until he has appeared and is in his Move state, so that a test doesn't
        // shoot into his appearance. After 5 seconds without that the test fails.
        ZombieWalk zombie = field.Send(new Vector3(0f, 0f, distance), id: id, model: model);
        Assert.True(
            field.Run.StepUntil(() => zombie.IsRunning && zombie.stateManager?.currentState == ZombieState.Move, 5f),
            "it never walks"
        );
        return zombie;
    }

    public static void Hit(ZombieBase zombie, ZombiePart part, int damage, bool byFlame = false) =>
        zombie.BeHit(damage, part, zombie.Object.Position + Vector3.UnitY, Vector3.UnitZ, false, false, byFlame, false);
}
