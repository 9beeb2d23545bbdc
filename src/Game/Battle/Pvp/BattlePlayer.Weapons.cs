using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons.Pvp;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Two guns, one of them in hand.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>How a fighter holds each gun, runs and sits with it: values of the animator's parameters.</summary>
    private static readonly Dictionary<int, (int Run, int Gun, int Sit)> tableParam = new()
    {
        [1] = (RUN_R_1, SHOOT_R_3, SIT_SR_2),
        [4] = (RUN_R_2, SHOOT_R_3, SIT_SR_2),
        [21] = (RUN_R_1, SHOOT_R_3, SIT_SR_2),
        [34] = (RUN_M_1, SHOOT_M_1, SIT_M_1),
        [39] = (RUN_S_1, SHOOT_R_1, SIT_SR_2),
    };

    public const int RUN_S_1 = 0,
        RUN_R_1 = 1,
        RUN_R_2 = 2,
        RUN_M_1 = 3;

    public const int SHOOT_R_4 = 0,
        SHOOT_R_1 = 1,
        SHOOT_R_3 = 2,
        SHOOT_S_1 = 3,
        SHOOT_M_1 = 4;

    public const int SIT_SR_1 = 0,
        SIT_SR_3 = 1,
        SIT_SR_2 = 2,
        SIT_M_1 = 3;

    private const float BotReloadTime = 1f;

    /// <summary>Holds the gun models: a child for each kind, and below it one for each gun's animations.</summary>
    public SceneObject allGunContainer = null!;

    public List<Weapon> weapons = [];
    public Weapon? currentWeapon;

    /// <summary>The player's second gun is the slower one to load.</summary>
    private static readonly float[] reloadTimes = [1f, 2f];

    public sealed class Weapon
    {
        /// <summary>With the sums of battles between players.</summary>
        public required UpgradeWeaponRecord rec;
        public int bullets;

        /// <summary>Seconds.</summary>
        public float reloadTime;

        /// <summary>Made when the gun is first taken.</summary>
        public SceneObject? gunView;
    }

    /// <summary>Takes the other gun, and leaves the one that he reloads. Nobody changes guns while he shoots.</summary>
    public void SwitchGun()
    {
        if (IsYou && sm.IsCurrentState(STATE_SHOOT))
        {
            next = SwitchGun;
        }
        else if (currentWeapon != null && !sm.IsCurrentState(STATE_SHOOT))
        {
            if (sm.IsCurrentState(STATE_RELOAD))
            {
                sm.SwitchState(STATE_HIDE);
            }

            ChooseWeapon((weapons.IndexOf(currentWeapon) + 1) % weapons.Count);
        }
    }

    /// <summary>Only who holds the gun in both hands and stands behind his cover reloads.</summary>
    public void Reload()
    {
        if (sm.cur_state is STATE_HIDE or STATE_SHOOT && currentWeapon is { } gun && gun.bullets < gun.rec.maxClip)
        {
            sm.SwitchState(STATE_RELOAD);
        }
    }

    public void ChooseWeapon(int index)
    {
        currentWeapon?.gunView.OrNone()?.Active = false;
        currentWeapon = weapons[index];
        if (ConfigManager.instance.configItem.GetConfigByID(currentWeapon.rec.idItem) is not { } gun)
        {
            return;
        }

        currentWeapon.gunView ??= FighterOutfit.Arm(allGunContainer, gun);
        if (currentWeapon.gunView is { } model)
        {
            model.Active = true;
            if (model.GetBelow<PosEffOnGun>() is { } muzzle)
            {
                gunDirection.SetPose(muzzle.Object.Position, muzzle.Object.Rotation);
            }
        }

        (int run, int aim, int sit) = tableParam.GetValueOrDefault(
            gun.idItem,
            IsShotgun(gun) ? (RUN_S_1, SHOOT_S_1, SIT_SR_2) : (RUN_R_1, SHOOT_R_1, SIT_SR_2)
        );
        anim.SetInteger("run_type", run);
        anim.SetInteger("gun_type", aim);
        anim.SetInteger("sit_type", sit);
        if (IsYou)
        {
            MainUIEvent.Instance?.UpdatePicGun(gun.idItem);
        }
    }

    /// <summary>The loadout for battles between players.</summary>
    private void initWeapons()
    {
        int[] slots = [DataPlayerDefault.Default_SlotEqui1, DataPlayerDefault.Default_SlotEqui2];
        foreach ((int place, int slot) in slots.Index())
        {
            int gun = game.userData.equipedPVPItems.GetValueOrDefault(slot);
            AddWeapon(gun, game.userData.GetInfoGunById(gun)?.part_levels, reloadTimes[place]);
        }

        ChooseWeapon(Rng.Range(0, weapons.Count));
    }

    private void initBotWeapon(PvPBot bot)
    {
        initGun(bot.gun01, bot.gun01Lv);
        initGun(bot.gun02, bot.gun02Lv);
        ChooseWeapon(Rng.Range(0, weapons.Count));
    }

    /// <summary>All six parts of a bot's gun are as good as the gun.</summary>
    private void initGun(string picName, int gunLevel) =>
        AddWeapon(
            ConfigManager.instance.configItem.GetConfigByName(picName)?.idItem ?? 0,
            [.. Enumerable.Repeat(gunLevel, (int)GunPartType.Total)],
            BotReloadTime
        );

    private void AddWeapon(int gun, int[]? parts, float reloadTime)
    {
        var power = new GunPowerCalculator(gun, parts);
        power.Calculate();
        if (power.GetUpgradeRec((int)RegionMissionType.PvP) is { } row)
        {
            weapons.Add(
                new Weapon
                {
                    rec = row,
                    bullets = row.maxClip,
                    reloadTime = reloadTime,
                }
            );
        }
        else
        {
            Log.Error($"{Object.Name} has no gun {gun}.");
        }
    }

    /// <summary>The row that also names the gun's sounds.</summary>
    private static GunConfigRecord? AnimationsOf(Weapon? gun) =>
        ConfigManager.instance.configItem.GetConfigByID(gun?.rec.idItem ?? -1) is { } item
            ? ConfigManager.instance.configWeaponAnim.GetConfigByAnimName(item.animName)
            : null;

    private static bool IsShotgun(ItemConfig gun) => gun.gunType == (int)NewGunType.ShotGun;
}
