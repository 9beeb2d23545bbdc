/*
 * Sets up a battle without a loading screen or waves called up by the test, so that a shot can be
 * tried alone. The constructor brings the system, the guns, the battle and the player into being
 * in that order, with steps between, and ends with the game in its action phase. Tests then place
 * boxes and zombies, aim, fire through Hud and let time go by with Step or Pass. Dispose ends the
 * Run under it all.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using SableFen.Game.Zombies;

namespace SableFen.Game.Tests.Battle;

/// <summary>The player with real guns and the real HUD, on open ground, looking along z. Whatever a test wants stands before him.</summary>
internal sealed class ShootingRange : IDisposable
{
    private const float Frame = 1f / 60f;
    private readonly Run run = new(new RunSettings { Seed = 5 });

    /// <param name="guns">What lies in the slots, the first in hand.</param>
    public ShootingRange(params int[] guns)
    {
        Game = new SceneObject("System").Add<VSystem>();
        run.Step();
        GlobalLayers.SetLayerCollisions();
        Game.curSceneID = SceneID.City_Corner;
        Game.missiontype = MissionType.RegionMission;
        // Slots are numbered in the order given: guns 2 and 9 become slot 0 with 2 and slot 1 with
        // 9.
        Game.userData.equipedItems = guns.Select((gun, slot) => (gun, slot))
            .ToDictionary(entry => entry.slot, entry => entry.gun);
        foreach (int gun in guns)
        {
            Game.userData.guns[gun] = new InfoGun { gun_id = gun };
        }

        Gameplay.instance.currBattle = new BattleConfig { ChallengeId = 1 };
        run.Step();
        Player.Init();
        Player.Object.SetPose(new Vector3(0f, PlayerController.EyeHeight, 0f), Quaternion.Identity);
        Player.destinationRot = Quaternion.Identity;
        // Current and next state are set alike, so that no change of state is left waiting.
        Game.gameCurState = Game.gameNextState = GameState.GAME_STATE_ACTION_PHRASE;
        Game.isGameStarted = true;
        run.Step();
        Find.One<LogoController>()?.Object.DestroyNow();
        run.StepFor(1f);
    }

    public VSystem Game { get; }

    public PlayerController Player => Game.player!;

    public GunController Gun => Player.gun;

    public MainUIEvent Hud => MainUIEvent.Instance!;

    public SceneObject Box(Vector3 centre, Vector3 size, int layer)
    {
        var box = new SceneObject("Box") { Layer = layer, LocalPosition = centre };
        box.Add<BoxCollider>(collider => collider.Size = size);
        return box;
    }

    /// <summary>A zombie, set up and standing still.</summary>
    /// <param name="health">Times what its kind has.</param>
    public ZombieBase Zombie(Vector3 place, float health = 1f)
    {
        ZombieBase zombie = Game
            .zombilePool.SpawnZombieType(ZombieModel.Homeless, 1010, place, needInit: true, biasHealth: health)!
            .Get<ZombieBase>()!;
        // The zombie gets some frames after this and again after its start, so a call to Zombie
        // moves the whole range on by 0.3 seconds, including whatever already stands there.
        zombie.SetAction("0");
        Pass(0.2f);
        zombie.StartAction(AppearanceType.Normal, place, 180f);
        Pass(0.1f);
        return zombie;
    }

    /// <summary>
    /// Turns the player at once. With destinationRot left as it was, he would still have another
    /// rotation to turn to.
    /// </summary>
    public void AimAt(Vector3 point) =>
        Player.Object.Rotation = Player.destinationRot = Angles.LookRotation(point - Player.Object.Position);

    public void Step() => run.Step(Frame);

    public void Pass(float seconds)
    {
        // Rounds to whole frames: 0.1 seconds are 6 steps, and the half frame keeps a rest from
        // rounding errors from adding a seventh. Less than half a frame gives no step.
        for (float left = seconds; left > Frame / 2; left -= Frame)
        {
            run.Step(Frame);
        }
    }

    public void Dispose() => run.Dispose();
}
