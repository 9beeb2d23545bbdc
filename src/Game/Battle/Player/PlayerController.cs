/*
 * Readies the player for a battle and drives him step by step. Init places him, loads what he
 * carries and resets rage, look and quest flags; Step then eases the look, advances the state and
 * regenerates. The state decides what may happen: Dead and Move keep the trigger from the gun, and
 * Move hands each step to UpdatePlayerPos, which ends the walk.
 */
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Player;

/// <summary>The player in a battle: where he stands and looks, what he holds, how he fares.</summary>
public sealed partial class PlayerController : Component
{
    public enum ePlayerState
    {
        Nomal,
        BeginImmortal,
        Immortal,
        Dead,
        Move,
    }

    public GunController gun = null!;
    public ArmorController? armor;

    /// <summary>Shakes the view.</summary>
    public CameraAnim cameraAnim = null!;
    public Camera mainCamera = null!;
    public ePlayerState currentPlayerState;
    public LastAction lastAct;

    /// <summary>Kills at one go, counted by the battle screen.</summary>
    public int countMultiMegaKill;

    /// <summary>Which way the turn buttons last turned.</summary>
    public bool isRotateLeft = true;

    private static VSystem game => VSystem.instance;

    /// <summary>The trigger is pulled.</summary>
    public void Fire(bool isFirstTime)
    {
        if (currentPlayerState is not (ePlayerState.Dead or ePlayerState.Move))
        {
            gun.Fire(isFirstTime);
        }

        if (pow)
        {
            game.dailyQuestManager.ShootWhileRage = true;
        }
        else
        {
            game.dailyQuestManager.ShootBeforeRage = true;
        }
    }

    public void SimulateFire() => gun.SimulateFire();

    /// <summary>At the beginning of a battle.</summary>
    public void Init()
    {
        Fx.EffectPoolManager.instance.InitOneTime(BlastEffect, 5);
        if (game.isInPvpBattle())
        {
            BringFighter();
        }
        else
        {
            TakeStand();
        }

        RefreshHpAndMp();
        gun.Init(DataPlayerDefault.Default_SlotEqui1, true);
        armor?.Init();
        CallDrone();
        regTimeCounter = Clock.RealTime;
        dameTake = 0;
        pow = false;
        powed = false;
        canBeRotated = true;
        watched = null;
        // Comes after the stand point has set the pose: an older goal would make
        // AlwaysRotateObject turn the view away from the new facing.
        destinationRot = Object.LocalRotation;
        game.dailyQuestManager.ShootBeforeRage = game.dailyQuestManager.ShootWhileRage = false;
    }

    public void Replay()
    {
        Init();
        // In a place with a grid this slides him to the cell he last held; without a grid StepTo
        // does nothing.
        StepTo(lineStand, columStand);
    }

    public void UnLoad()
    {
        // AlwaysRotateObject stops easing the look until Init allows it again.
        canBeRotated = false;
        gun.UnLoad();
    }

    protected override void Started()
    {
        foreach (SpAb ability in Abilities)
        {
            ability.Initialize();
        }

        destinationRot = Object.LocalRotation;
    }

    protected override void Step()
    {
        AlwaysRotateObject();
        UpdateBlindSides();
        switch (currentPlayerState)
        {
            case ePlayerState.BeginImmortal:
                currentTimeImmortal = 0;
                // On a walk Move wins over Immortal, since only Move calls UpdatePlayerPos:
                // without it he would stop halfway, and the arrival that ends isMoving would not
                // come. With Move chosen, the immortal time is not counted.
                currentPlayerState = isMoving ? ePlayerState.Move : ePlayerState.Immortal;
                break;
            case ePlayerState.Immortal:
                currentTimeImmortal += Clock.Delta;
                if (currentTimeImmortal >= timeImmortal)
                {
                    currentPlayerState = ePlayerState.Nomal;
                }

                break;
            case ePlayerState.Move:
                UpdatePlayerPos();
                break;
        }

        Regenerate();
        if (updatecameradead)
        {
            UpdateCameraDead();
        }
    }
}

/// <summary>What the player did last: zombies fall differently by it.</summary>
public enum LastAction
{
    None,
    FireNormal,
    FireShotGun,
    FireMGL,
    FireAIM,
    Grenade,
    Revive,
    FireLighting,
}
