using System.Numerics;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Core;
using SableFen.Game.Fx;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>Trigger, bullets and damage.</summary>
public sealed partial class GunController
{
    private readonly Dictionary<int, int> dicCurBullet = [];

    /// <summary>A spent bullet is on its way; the next frame tells what it hits.</summary>
    private bool fireEventStarted;

    /// <summary>End of the last shot's line.</summary>
    public Vector3 lastTargetPoint;

    /// <summary>Bullets in the clip of the gun in hand. A gun that is put away keeps its own.</summary>
    public int curBullet
    {
        get => dicCurBullet.GetValueOrDefault(gunID);
        set => dicCurBullet[gunID] = value;
    }

    private bool IsBusy =>
        isEndBattle
        || IsRiding
        || kept != null
        || handStatus
            is TwoHandStatus.BringGunUp
                or TwoHandStatus.SniperZoomOut
                or (>= TwoHandStatus.Reloading and <= TwoHandStatus.SniperLoad);

    public bool GunCanFire() => curBullet > 0 && !IsBusy;

    /// <summary>One pull of the trigger.</summary>
    /// <param name="isFirstTime">False for the repeats of a three-step gun held down.</param>
    public void Fire(bool isFirstTime)
    {
        activePiercing = ModManager.Instance.IsActiveMod(ModType.PiercingThroughZombie, checkWQ: true);
        if (curBullet < 1 || IsBusy)
        {
            CheckAndReload();
            return;
        }

        bool spinsUp = isShoot3Steps && gunType == GunType.MiniGun && handStatus != TwoHandStatus.ShootIdle;
        if (!spinsUp)
        {
            SpendBullet();
        }

        if (curBullet < 1 && Reserve > 0)
        {
            CheckAndReload();
            return;
        }

        AnimateShot(isFirstTime);
    }

    /// <summary>The trigger was released, or firing must stop.</summary>
    public void StopShotting()
    {
        CheckAndReload();
        if (isShoot3Steps && handStatus is TwoHandStatus.ShootStart or TwoHandStatus.ShootIdle)
        {
            isShootStartDone = isStartShooting = false;
            SetStatusAndPlayAni(new SetStatusEvent(TwoHandStatus.ShootEnd));
            SoundManager.instance.GunShootEnd(gunLoader?.configAnim);
        }
    }

    /// <summary>A shot without a bullet.</summary>
    public void SimulateFire()
    {
        VSystem.instance.player?.cameraAnim.PlayCamAnim(CameraAnim.PosCamAnim.zarnTest);
        PlayFireEffect();
    }

    /// <summary>Rolls the damage of one bullet.</summary>
    public int GetDamage(out bool isCrit)
    {
        isCrit = fatalPercent > VSystem.instance.random.Range(0, 100);
        return isCrit ? damage * 2 : damage;
    }

    /// <summary>Rolls whether a hit on this part kills at once.</summary>
    public bool IsForcedDead(ZombiePart part)
    {
        if (gunConfig == null)
        {
            return false;
        }

        float rate = part == ZombiePart.Head ? gunConfig.instantKillOnHeadRate : gunConfig.instantKillOnBodyRate;
        return VSystem.instance.random.Range(1, 101) / 100f <= rate;
    }

    /// <summary>The bullets left in every clip go back to the stock: the battle is left.</summary>
    public void ReAddBullet()
    {
        if (areArrowsLent)
        {
            return;
        }

        foreach ((int gun, int bullets) in dicCurBullet)
        {
            VSystem.instance.AddBulletGun(gun, bullets);
        }
    }

    private void SpendBullet()
    {
        SoundManager.instance.GunShoot(gunLoader?.configAnim);
        if (isStartShooting && CameraAnimationShake is { IsPlaying: false } && camIsPlaying?.isPlayingAnim() == true)
        {
            PlayCamAnimationLoop(GunAnimIdx.AnimCamShot);
        }

        PlayFireEffect();
        Weight?.Kick(gunLoader?.Design?.Kick ?? 1, isHeld: canHoldFire);
        DescreaseBullet();
        fireEventStarted = true;
    }

    private void DescreaseBullet()
    {
        VSystem game = VSystem.instance;
        curBullet--;
        game.achievementManager._Counter(AchievementType.ShotBullet);
        game.questManager.Counter(QuestType.LordOfWard);
        BattleTally.Current.dicBulShtCo[gunID] = BattleTally.Current.dicBulShtCo.GetValueOrDefault(gunID) + 1;
        if (curBullet < 1 && isOneByOne)
        {
            StartRoutine(ShowBuyMoreArrow(UntilOffered));
        }
        else if (curBullet < 1 && game.curBoostItemUsed[(int)BoostItems.NeverReload])
        {
            FillClip();
        }
    }

    private void AnimateShot(bool isFirstTime)
    {
        if (!isFirstTime && !isShoot3Steps)
        {
            return;
        }

        if (isStartShooting && (!isFirstTime || gunType == GunType.MiniGun))
        {
            SetStatusAndPlayAni(new SetStatusEvent(TwoHandStatus.ShootIdle));
            return;
        }

        SetStatusAndPlayAni(new SetStatusEvent(TwoHandStatus.ShootStart));
        SoundManager.instance.GunShootStart(gunLoader?.configAnim);
    }

    private static void ResolveShot() => MainUIEvent.Instance?.FireDoneEvent();
}
