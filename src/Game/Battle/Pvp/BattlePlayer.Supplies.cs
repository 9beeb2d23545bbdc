using SableFen.Engine;
using SableFen.Game.Battle.Hud;
using SableFen.Game.Battle.Marks;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Pvp;

/// <summary>Grenades and aid kits. What was found in this battle is used first.</summary>
public sealed partial class BattlePlayer
{
    private const float HealSeconds = 1.6f;

    /// <summary>Of a victim's whole health.</summary>
    public float grenadeDamage = 0.6f;

    /// <summary>In metres.</summary>
    public float grenadeRadius = 7f;

    public SceneObject healEff = null!;

    private int _aidKitBattleBonusCount,
        _grenadeBattleBonusCount,
        _grenadesCount,
        _aidKitCount;

    /// <summary>From the supply boxes of this battle.</summary>
    public int aidKitBattleBonus
    {
        get => _aidKitBattleBonusCount;
        set
        {
            _aidKitBattleBonusCount = value;
            controller?.isChangeAidKitCount = true;
        }
    }

    public int grenadeBattleBonus
    {
        get => _grenadeBattleBonusCount;
        set
        {
            _grenadeBattleBonusCount = value;
            controller?.isChangeGrenadesCount = true;
        }
    }

    /// <summary>The player's are those of his profile.</summary>
    public int grenadesCount
    {
        get => controller?.grenadesCount ?? _grenadesCount;
        set
        {
            _grenadesCount = value;
            controller?.grenadesCount = value;
        }
    }

    public int aidKitCount
    {
        get => controller?.aidKitCount ?? _aidKitCount;
        set
        {
            _aidKitCount = value;
            controller?.aidKitCount = value;
        }
    }

    /// <summary>Full health for one aid kit.</summary>
    public void Heal()
    {
        if (IsOut)
        {
            return;
        }

        if (aidKitBattleBonus > 0)
        {
            aidKitBattleBonus--;
        }
        else if (aidKitCount > 0)
        {
            aidKitCount--;
        }
        else
        {
            return;
        }

        Hp = MaxHP;
        ShowHealth();
        healEff.Active = true;
        CancelCalls(nameof(EndHealing));
        CallLater(nameof(EndHealing), HealSeconds);
    }

    /// <summary>Only from behind a cover. The figure's clip tells when the hand lets go.</summary>
    public void ThrowGrenade()
    {
        if (!sm.IsCurrentState(STATE_HIDE))
        {
            bool isBusy = sm.cur_state is STATE_SHOOT or STATE_RELOAD;
            next = IsYou && isBusy && grenadeBattleBonus + grenadesCount > 0 ? ThrowGrenade : next;
            return;
        }

        if (grenadeBattleBonus > 0)
        {
            grenadeBattleBonus--;
        }
        else if (grenadesCount > 0)
        {
            grenadesCount--;
        }
        else
        {
            return;
        }

        if (IsYou)
        {
            MainUIEvent.Instance?.PlayEffectGrenade();
        }

        sm.SwitchState(STATE_GRENADE);
    }

    private void EndHealing() => healEff.Active = false;

    /// <summary>A bot's bar floats over it; the player's is on the HUD.</summary>
    private void ShowHealth()
    {
        if (IsYou)
        {
            controller!.isChangeHP = true;
        }
        else
        {
            EffectPoolManager.instance.ShowHPBarZB(view, Hp / (float)MaxHP, ShowHPType.Victim);
        }
    }
}
