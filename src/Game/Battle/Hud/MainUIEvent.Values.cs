/*
 * Writes health, armour, clip and supplies to the HUD, driven by StepValues in each frame. Health
 * and supplies wait for the player's change flags, which are cleared as they are written; the clip
 * is compared with shownClip, and the armour bar moves in every frame. Where there is a fighter,
 * his health, weapon and battle bonuses take the place of the player's own. ShowClip also passes
 * on whether any bullets are left to ShowNotice, which either refills a gun with free ammunition
 * or decides on the warning.
 */
using System.Globalization;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Battle.Hud;

/// <summary>Health, armour, clip and supplies. Each is written anew only when it has changed.</summary>
public sealed partial class MainUIEvent
{
    private const float LowClip = 0.5f,
        NearlyEmptyClip = 0.2f;

    /// <summary>
    /// Texts for 0 to 999, made once so that values written in every frame need no new strings.
    /// </summary>
    private static readonly string[] figures =
    [
        .. Enumerable.Range(0, 1000).Select(number => number.ToString(CultureInfo.InvariantCulture)),
    ];

    private static readonly string[] pairs =
    [
        .. Enumerable.Range(0, 100).Select(number => number.ToString("00", CultureInfo.InvariantCulture)),
    ];

    internal Meter HP_Bar = null!,
        armorBar = null!;
    internal SceneObject armorRow = null!,
        noticeEmpty = null!;
    internal Label lbHP = null!,
        lbArmor = null!,
        bulletNum = null!,
        txtAidKitCount = null!,
        txtGrenadesCount = null!,
        noticeEmptyLb = null!;

    private float valueCurrentArmor;
    /// <summary>
    /// No clip holds -1 bullets, so the first frame is sure to write the text.
    /// </summary>
    private (int Count, int Size) shownClip = (-1, 0);
    /// <summary>
    /// Null equals neither true nor false, so the first frame writes the notice whatever the
    /// setting is.
    /// </summary>
    private bool? buysAmmo;

    /// <summary>Moves the armour's bar towards what is left of it.</summary>
    public void UpdateArmorBar()
    {
        // A total of zero is treated like no armour, which also keeps the division below from
        // dividing by zero.
        if (player.armor.OrNone() is not { totalArmor: > 0 } armor)
        {
            armorBar.Value = 0f;
            armorRow.Active = false;
            return;
        }

        // A loss drains at a fifth of the total per second: with a total of 100, a fall from 100
        // to 60 takes two seconds. The last step may go slightly under the real value, and the
        // next frame puts it right. A gain is shown at once.
        valueCurrentArmor =
            valueCurrentArmor > armor.currentArmor ? valueCurrentArmor - armor.totalArmor / 5 * Clock.Delta : armor.currentArmor;
        armorRow.Active = true;
        armorBar.Value = valueCurrentArmor / armor.totalArmor;
        lbArmor.Text = Number(armor.currentArmor);
    }

    /// <summary>A number as text; those of every battle are made but once.</summary>
    internal static string Number(int number) =>
        number >= 0 && number < figures.Length ? figures[number] : number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Two digits at least.</summary>
    internal static string PairOf(int number) => pairs[Math.Clamp(number, 0, pairs.Length - 1)];

    private void StepValues()
    {
        UpdateArmorBar();
        ExplainScope();
        StepHints();
        // While there is no maximum health the flag stays set, so health is tried again in the
        // next frame, and heartbeat, clip and supplies wait with it.
        if (player.isChangeHP && !ShowHealth())
        {
            return;
        }

        StepHeartbeat();
        ShowClip();
        if (player.isChangeAidKitCount)
        {
            player.isChangeAidKitCount = false;
            ShowSupply(btnAidKit, txtAidKitCount, player.aidKitCount, fighter?.aidKitBattleBonus ?? 0);
        }

        if (player.isChangeGrenadesCount)
        {
            player.isChangeGrenadesCount = false;
            ShowSupply(btnGrenades, txtGrenadesCount, player.grenadesCount, fighter?.grenadeBattleBonus ?? 0);
        }
    }

    /// <summary>False while the player has no health at all, not even to lose.</summary>
    private bool ShowHealth()
    {
        (int left, int most) = fighter == null ? (player.curHP, player.maxHP) : (fighter.Hp, fighter.MaxHP);
        // Leaves before the division by the maximum, and before the change flag is cleared.
        if (most < 1)
        {
            return false;
        }

        player.isChangeHP = false;
        HP_Bar.Value = left / (float)most;
        lbHP.Text = Number(Math.Max(0, left));
        lbHP.Color = HP_Bar.Color = HP_Bar.Value <= LowHealth ? Palette.Danger : Palette.Bone;
        ShowHpLowEffect(HP_Bar.Value);
        if (fighter == null && left == 1)
        {
            ExplainSafety();
        }

        return true;
    }

    /// <summary>
    /// A fighter's reserve is given as 0 because the notice below counts him as having bullets
    /// anyway.
    /// </summary>
    private void ShowClip()
    {
        (int count, int size, int reserve) = fighter?.currentWeapon is { } weapon
            ? (weapon.bullets, weapon.rec.maxClip, 0)
            : (Gun.curBullet, Gun.clipSize, System.GetCurBulletGun(Gun.gunID));
        if (shownClip != (count, size))
        {
            shownClip = (count, size);
            bulletNum.Text = $"[E1E1E1]{Number(count)}[-][9B9B9B]/{Number(size)}[-]";
        }

        // A gun without a clip counts as full. Otherwise 5 of 30 gives 0.17, which is reported to
        // the tutorial, while 12 of 30 gives 0.4, which is merely low.
        float share = size == 0 ? 1f : count / (float)size;
        if (share < NearlyEmptyClip)
        {
            TutorialManager.instance.ReportClipLow();
        }

        if (share >= LowClip)
        {
            btnReloadEffect.Active = false;
        }
        else if (System.zombilePool.OrNone() is not { } dead || dead.NumOfActiveZombie() < 1)
        {
            // The reload effect starts only when no zombie is active, but once lit it stays until
            // the clip is at least half full, even if zombies come.
            btnReloadEffect.Active = true;
        }

        ShowNotice(fighter != null || reserve > 0 || count > 0, size);
        if (buysAmmo != System.userData.isAutoBuyAmmo)
        {
            buysAmmo = System.userData.isAutoBuyAmmo;
            noticeEmptyLb.Text = Ui.UiScreen.Say(buysAmmo == true ? "Auto buy : on" : "Auto buy : off");
        }
    }

    private void ShowNotice(bool hasBullets, int clip)
    {
        bool isFree =
            System.curBoostItemUsed[(int)BoostItems.NoLimitBullet]
            || System.missiontype
                is MissionType.Trial
                    or MissionType.CrossbowEventTrialTarget
                    or MissionType.CrossbowEventTrialZombie;
        // Free ammunition is refilled by one clip and reloaded instead of warned about; the notice
        // is left as it was.
        if (!hasBullets && isFree)
        {
            System.AddBulletGun(Gun.gunID, clip);
            Gun.DoReload();
            return;
        }

        // An empty gun brings no warning as long as automatic buying can still pay for some
        // bullets.
        bool shown = !hasBullets && !(System.userData.isAutoBuyAmmo && System.CheckCanBuySomeBullet(Gun.gunID));
        if (noticeEmpty.Active != shown)
        {
            noticeEmpty.SetActiveWithChildren(shown);
        }
    }

    /// <summary>
    /// A count of 2 with a bonus of 1 reads "2 + 1". The bonus alone is enough to keep the button
    /// usable. The object must carry a Button.
    /// </summary>
    private static void ShowSupply(SceneObject button, Label text, int count, int bonus)
    {
        text.Text = bonus > 0 ? $"{Number(count)} + {Number(bonus)}" : Number(count);
        button.Get<Button>()!.IsInteractable = count + bonus > 0;
    }
}
