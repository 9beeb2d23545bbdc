using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Battle.Player;

/// <summary>Trigger, bullets and damage.</summary>
public sealed partial class GunController
{
    private readonly Dictionary<int, int> dicCurBullet = [];

    /// <summary>End of the last shot's line.</summary>
    public Vector3 lastTargetPoint;

    /// <summary>Bullets in the clip of the gun in hand. A gun that is put away keeps its own.</summary>
    public int curBullet
    {
        get => dicCurBullet.GetValueOrDefault(gunID);
        set
        {
            dicCurBullet[gunID] = value;
            isChangeBulletNum = true;
        }
    }

    public bool GunCanFire() => false;

    /// <summary>One pull of the trigger.</summary>
    /// <param name="isFirstTime">False for the repeats of a three-step gun held down.</param>
    public void Fire(bool isFirstTime, Action? callbackEvent = null)
    {
    }

    /// <summary>The trigger was released, or firing must stop.</summary>
    public void StopShotting()
    {
    }

    /// <summary>Rolls the damage of one bullet.</summary>
    public int GetDamage(out bool isCrit)
    {
        isCrit = false;
        return damage;
    }

    /// <summary>Rolls whether a hit on this part kills at once.</summary>
    public bool IsForcedDead(Zombies.ZombiePart part) => false;

    /// <summary>The bullets left in every clip go back to the stock: the battle is left.</summary>
    public void ReAddBullet()
    {
    }
}
