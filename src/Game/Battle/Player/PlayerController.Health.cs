using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Player;

/// <summary>Health, hits, death and revival.</summary>
public sealed partial class PlayerController
{
    private int _maxHP, _curHP, _maxMP, _curMP, _regHP, _regMP;

    /// <summary>Shown values that changed. The battle screen redraws them and clears these.</summary>
    public bool isChangeHP, isChangeMP, isChangeGrenadesCount, isChangeAidKitCount;

    /// <summary>Damage taken since rage last ended, armour not counted.</summary>
    public int dameTake;

    public int maxHP
    {
        get => _maxHP;
        set
        {
            _maxHP = value;
            isChangeHP = true;
        }
    }

    public int curHP
    {
        get => _curHP;
        set
        {
            _curHP = value;
            isChangeHP = true;
        }
    }

    /// <summary>Of the profile, as are the aid kits.</summary>
    public int grenadesCount
    {
        get => VSystem.instance.grenadesCount;
        set
        {
            VSystem.instance.grenadesCount = value;
            isChangeGrenadesCount = true;
        }
    }

    public int aidKitCount
    {
        get => VSystem.instance.aidKitCount;
        set
        {
            VSystem.instance.aidKitCount = value;
            isChangeAidKitCount = true;
        }
    }

    /// <summary>Health won back each second.</summary>
    public int regHP
    {
        get => _regHP;
        set
        {
            _regHP = value;
            isChangeHP = true;
        }
    }

    public int maxMP
    {
        get => _maxMP;
        set
        {
            _maxMP = value;
            isChangeMP = true;
        }
    }

    public int curMP
    {
        get => _curMP;
        set
        {
            _curMP = value;
            isChangeMP = true;
        }
    }

    public int regMP
    {
        get => _regMP;
        set
        {
            _regMP = value;
            isChangeMP = true;
        }
    }

    public bool isDead() => curHP < 1;

    public bool AlreadyDead() => currentPlayerState == ePlayerState.Dead;

    /// <summary>A blow of the dead, or something that they threw.</summary>
    /// <param name="obj">The thrown thing.</param>
    public void BeHit(int dame, int myModel, Component? attacker, SceneObject? obj)
    {
    }

    public void PlayerDead()
    {
    }

    public void Revive(bool isUseGrenades)
    {
    }

    /// <summary>Nothing hurts for a while.</summary>
    public void Immortal()
    {
    }

    /// <param name="aidCountEffect">Shown on the screen while the kit works, as is the other.</param>
    public void UseAidKid(SceneObject? aidCountEffect, SceneObject? tweealphRestoreHPOB)
    {
    }

    public void PlusHeath(int value) => curHP = Math.Min(curHP + value, maxHP);
}
