using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>The player in a battle: where he stands and looks, what he holds, how he fares.</summary>
public sealed partial class PlayerController : Component
{
    public enum ePlayerState { Nomal, BeginImmortal, Immortal, Dead, Move }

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

    /// <summary>The trigger is pulled.</summary>
    public void Fire(bool isFirstTime, Action? callbackEvent = null) => gun.Fire(isFirstTime, callbackEvent);

    public void SimulateFire()
    {
    }

    /// <summary>At the beginning of a battle.</summary>
    public void Init()
    {
    }

    public void Replay() => Init();

    public void UnLoad()
    {
    }
}

/// <summary>What the player did last: the dead fall differently by it.</summary>
public enum LastAction { None, FireNormal, FireShotGun, FireMGL, FireAIM, Grenade, Revive, FireLighting }
