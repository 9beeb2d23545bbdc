using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Player;

/// <summary>
/// The gun in the player's hands: its stats in this battle and what it is doing. One controller serves every gun that
/// the battle sees.
/// </summary>
public sealed partial class GunController : Component
{
    /// <summary>The row of the gun in hand, its parts counted in.</summary>
    public UpgradeWeaponRecord? gunConfig;
    public int gunID;

    /// <summary>Where the crossbow's trajectory begins.</summary>
    public SceneObject? directionLineForCrossbow;

    /// <summary>Chance from 0 to 1 that a shot freezes.</summary>
    public float iceBulletPercent;

    /// <summary>Seconds for which the gun's skin freezes; 0 leaves the ability its own.</summary>
    public byte SkinFreezeTime => GunSkinManager.GetFreezeTime(gunID);

    /// <summary>The battle is over: no shot and no reload begins.</summary>
    public bool isEndBattle;

    /// <summary>The piercing mod works for the present shot.</summary>
    public bool activePiercing;

    /// <summary>Changes in this battle.</summary>
    public int inBattleChangeGunCounter;

    public int level { get; set; }

    /// <summary>Of one bullet.</summary>
    public int damage { get; set; }

    /// <summary>Milliseconds between two shots.</summary>
    public int fireRate { get; set; }

    /// <summary>Percent.</summary>
    public float fatalPercent { get; set; }
    public int clipSize { get; set; }

    /// <summary>It fires in three steps: start, loop, end.</summary>
    public bool isShoot3Steps { get; set; }

    /// <summary>Holding the button keeps firing.</summary>
    public bool canHoldFire { get; set; }
    public bool isShootStartDone { get; set; }
    public bool isStartShooting { get; set; }

    private GunType gunType => (GunType)(gunConfig?.gunType ?? 0);

    /// <summary>The first gun is made while the battle still loads.</summary>
    protected override void Started() => LoadAllGun();

    protected override void Destroyed()
    {
        EndRide();
        StopReloadSounds();
    }

    protected override void Step()
    {
        if (LoadingManager.IsInstanceValid() && !LoadingManager.instance.IsFinished())
        {
            return;
        }

        PauseReloadSounds(Clock.IsPaused);
        MoveSpread();
        if (fireEventStarted)
        {
            fireEventStarted = false;
            ResolveShot();
            return;
        }

        UpdateLight();
        CloseSpread();
        if (curBullet < 1)
        {
            DoReload();
        }

        TakeNextGun();
        DoWhatWasKept();
        UpdateZoomSlider();
    }
}
