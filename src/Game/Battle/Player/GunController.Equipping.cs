/*
 * Turns an equip slot into a gun ready in the hands. Init runs the change in a fixed order: the
 * slot's record gives the stats and the gun id, that id selects a cached loader, and the loader
 * supplies model, hand pose and clips. Only then can playback speeds be worked out and the muzzle
 * placed, since both read what was just loaded. PlaceHands can also pose the hands for a grenade,
 * using the row of the gun still loaded.
 */
using System.Numerics;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Cutscenes;

namespace SableFen.Game.Battle.Player;

/// <summary>Takes a gun into the hands: its stats, its model and its clips.</summary>
public sealed partial class GunController
{
    /// <summary>Everything that holds still while a gun is put away, set in the player's template.</summary>
    public SceneObject handModel = null!,
        gunModel = null!,
        gunModelL = null!,
        grenadeModel = null!;

    /// <summary>How fast the clips of shots and reloads play.</summary>
    public float fireAnimSpeed = 1,
        reloadAnimSpeed = 1;

    /// <summary>
    /// Null until the first LoadGun, hence the null checks on its readers; afterwards it is one of
    /// the loaders cached below by gun id.
    /// </summary>
    public GunLoader? gunLoader;
    public Dictionary<int, GunLoader> gunLoaderdic = [];

    private HandAnimEvent Hands => handModel.Get<HandAnimEvent>()!;

    /// <summary>Takes the gun of an equip slot. The first gun of a battle comes loaded.</summary>
    public void Init(int indexEquip, bool first)
    {
        // Clears what the last gun left behind. ApplyStats then sets canHoldFire again, and
        // LoadGun sets isShoot3Steps, so this has to come before both.
        isShoot3Steps = canHoldFire = isShootStartDone = isStartShooting = isZoomIn = isZoomReload = false;
        curGunIndex = indexEquip;
        VSystem game = VSystem.instance;
        gunConfig = game.GetCurEquipedGun(indexEquip) ?? game.GetDefaultGun();
        if (gunConfig != null)
        {
            // Must precede LoadGun, which is called with the gunID set here.
            ApplyStats(gunConfig, first);
            ReadyProjectiles(gunConfig);
        }
        else
        {
            // Init carries on regardless, with gunID and the stats as they were.
            Log.Error("Missing gun config !!!");
        }

        needLoadGun = false;
        LoadGun(gunID);
        ResetSpread();
        handModel.SetActiveWithChildren(true);
        gunModel.SetActiveWithChildren(true);
        gunModelL.SetActiveWithChildren(true);
        grenadeModel.SetActiveWithChildren(false);
        // Measured on the clips LoadGun has just installed; for guns with a bolt clip, only its
        // part beyond FreeAtBolt counts.
        float shotLength =
            LengthOf(handAnimation, GunAnimIdx.HandShootStart)
            + MathF.Max(0, LengthOf(handAnimation, GunAnimIdx.HandSniperLoad) - FreeAtBolt);
        // Squeezes the shot into the fire rate, given in thousandths of the clip's time unit: a
        // length of 0.9 at a rate of 600 plays at 1.5. A shorter clip stays at 1, never slower,
        // and a rate of zero skips the division.
        fireAnimSpeed = fireRate > 0 ? MathF.Max(1, shotLength / (fireRate / 1000f)) : 1;
        // The mod's stat is a percentage on top of the base speed: 20 multiplies it by 1.2.
        reloadAnimSpeed =
            ReloadSpeed() * (1 + (ModManager.Instance.GetActiveModStat(ModType.IncreaseReloadSpeed, checkWQ: true) / 100));
        PlaceMuzzle();
        // This status counts as busy, so the trigger does nothing until the gun is up.
        SetStatusAndPlayAni(new SetStatusEvent(TwoHandStatus.BringGunUp));
        enviromentFlashEF = Find.Named("Env_Particles");
        WearSkin();
        game.guntrainManager.ReStoreUsedSkin();
        directionLineForCrossbow?.Active = gunID == GUNID.Crossbow_001 && !CutSceneManager.isPlayingCutScene;
    }

    /// <summary>Hands and gun vanish, and come back.</summary>
    public void ShowHandandGun(bool b)
    {
        handModel.Active = b;
        if (gunLoader?.gunModel is { } model)
        {
            model.Active = b;
        }
    }

    private void ApplyStats(UpgradeWeaponRecord row, bool first)
    {
        gunID = row.idItem;
        level = row.level;
        // The cast drops the fraction: 15 at a factor of 1.25 becomes 18. Without a HUD the factor
        // is 1.
        damage = (int)(row.damage_ * (MainUIEvent.Instance?.overHeat.GetPercentDamageIngame(gunID) ?? 1f));
        fireRate = row.fire_Rate;
        alphaUpRadius = row.alphaUpRadius;
        alphaDownRadius = row.alphaDownRadius;
        fatalPercent = row.riticalRate;
        iceBulletPercent = row.iceBulletRate_;
        maxRadius = row.radius_;
        clipSize = row.clipSize + (int)ModManager.Instance.GetActiveModStat(ModType.MoreBullet, checkWQ: true);
        canHoldFire = row.canHoldBtnToFire;
        // curBullet is stored per gunID, so the id must already be set. A trial refills at every
        // change; elsewhere only an empty clip on the first take is filled, and a gun put away
        // with 7 bullets returns with 7.
        if (VSystem.instance.missiontype == MissionType.Trial || (curBullet < 1 && first))
        {
            curBullet = clipSize;
        }

        // Comes after clipSize is set, because the bull's-eye trial overrides it with 1.
        LendArrows(first);
        if (MainUIEvent.Instance is { } display)
        {
            display.UpdateLenghtTest(ShotLength());
            display.UpdateGunType();
            display.UpdateTaget();
            display.UpdatePicGun(gunID);
            display.UpdateMissionProgressPos(row);
        }
    }

    /// <summary>1 for a clip that lasts as long as the gun's table says; borrowed clips are brought to that time.</summary>
    private float ReloadSpeed()
    {
        // The table's time is in thousandths: a clip of length 2 with 1600 wanted gives 1.25. A
        // missing row, time or clip leaves 1.
        int wanted = ConfigManager.instance.configItem.GetConfigByID(gunID)?.timeReload ?? 0;
        float length = LengthOf(handAnimation, GunAnimIdx.HandReload);
        return wanted > 0 && length > 0 ? length * 1000 / wanted : 1;
    }

    /// <summary>
    /// Fills the loader cache and the projectile pools for the equipped slots, so a later Init
    /// finds its loader already made.
    /// </summary>
    private void LoadAllGun()
    {
        foreach (int slot in VSystem.instance?.userData.equipedItems.Keys ?? Enumerable.Empty<int>())
        {
            if (VSystem.instance!.GetCurEquipedGun(slot) is { } gun)
            {
                LoaderOf(gun.idItem);
                ReadyProjectiles(gun);
            }
        }
    }

    /// <summary>Made when a gun is first taken, and cached for the rest of the battle.</summary>
    private GunLoader LoaderOf(int idGun)
    {
        if (!gunLoaderdic.TryGetValue(idGun, out GunLoader? loader))
        {
            // Read only when the loader is made; a cached loader keeps the value it was built
            // with.
            bool isFaster = VSystem.instance.curBoostItemUsed[(int)PlayerData.BoostItems.IncreaseFireSpeed30];
            gunLoaderdic[idGun] = loader = new GunLoader(idGun, isFaster, Object.Layer);
            // The tasks are not awaited, so taking the gun goes on while the gloves are prepared.
            if (GameWindow.IsOpen && loader.Design is { } design)
            {
                // Warming up finds only the gloves that are on; those of another gun or a grenade must not stall their first frame.
                Task.Run(Guns.GlovesFor(design, Hands.Gloves).Prepare);
                Task.Run(Guns.ThrowingGlove(Hands.Gloves, isOpen: false).Prepare);
                Task.Run(Guns.ThrowingGlove(Hands.Gloves, isOpen: true).Prepare);
            }
        }

        return loader;
    }

    private void LoadGun(int idGun)
    {
        gunLoader = LoaderOf(idGun);
        isShoot3Steps = gunLoader.isShoot3Steps;
        gunLoader.ShowGun(idGun == GUNID.LeftHanded ? gunModelL : gunModel);
        PlaceHands(forGrenade: false);
        // The clips must be in the player before the idle clip is asked for by name.
        handAnimation = TakeClips(handModel, gunLoader.handAnim);
        handAnimation?.Play(GunClipNames.Of(GunAnimIdx.HandIdle));
        gunAnimation = gunLoader.gunModel is { } model ? TakeClips(model, gunLoader.gunAnim) : null;
        gunAnimation?.Play(GunClipNames.Of(GunAnimIdx.GunIdle));
        foreach (GunAnimData data in gunLoader.camAnim.Values)
        {
            if (data.clip != null)
            {
                CameraAnimationShake?.Add(data.clip);
            }
        }
    }

    /// <summary>
    /// Reuses the figure's player where there is one. The hands are the same object for each gun,
    /// so the former gun's clips are removed before the new ones go in; entries without a clip are
    /// skipped.
    /// </summary>
    private static ClipPlayer TakeClips(SceneObject figure, Dictionary<string, GunAnimData> clips)
    {
        ClipPlayer player = figure.GetOrAdd<ClipPlayer>();
        player.Stop();
        player.RemoveAllClips();
        foreach (GunAnimData data in clips.Values)
        {
            if (data.clip != null)
            {
                ClipState state = player.Add(data.clip);
                state.Wrap = data.wrapMode;
                state.Layer = data.layer;
            }
        }

        return player;
    }

    /// <summary>Where the gun's row wants the hands, with the gun or with a grenade.</summary>
    private void PlaceHands(bool forGrenade)
    {
        // Without a row the hands stay in their last pose.
        if (gunLoader?.configAnim is { } row)
        {
            (Vector3 place, Quaternion rotation, Vector3 size) = forGrenade
                ? (row.glocalPosition, row.glocalRotation, row.glocalScale)
                : (row.hlocalPosition, row.hlocalRotation, row.hlocalScale);
            handModel.SetLocalPose(place, rotation);
            handModel.LocalScale = size;
        }

        if (forGrenade)
        {
            Hands.HoldGrenade();
        }
        else if (gunLoader?.Design is { } design)
        {
            Hands.Hold(design);
        }
    }
}
