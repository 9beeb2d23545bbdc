using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Fx;

namespace SableFen.Game.Zombies;

/// <summary>Pumpkins, festive hats and tools in the hand while a live event runs.</summary>
public abstract partial class ZombieBase
{
    /// <summary>It wears its event item where everybody sees it.</summary>
    public bool hasPumpkin;

    /// <summary>This body has an event item, which it keeps for later lives.</summary>
    public bool isInitPumpkin;

    /// <summary>Percent of its lives in which it wears that item.</summary>
    public int eventItemChance;

    private SceneObject? EventItem => hasPumpkin ? zombieEquipment?.EventEquiptObject.OrNone() : null;

    /// <summary>Shows the event item, by chance, or hides it.</summary>
    /// <param name="setHasPumpkin">Hidden, it is also no longer worn.</param>
    public void ShowHeadPumpkin(bool value, bool setHasPumpkin)
    {
        if (!isInitPumpkin || !zombieEquipment.Exists())
        {
            return;
        }

        if (!value)
        {
            zombieEquipment.ActiveEventEquip(false);
            hasPumpkin &= !setHasPumpkin;
        }
        else if (Rng.Range(0, 100) < eventItemChance)
        {
            zombieEquipment.ActiveEventEquip(true);
            hasPumpkin = true;
        }
    }

    public void SetHasPumpkin(bool value) => hasPumpkin = value;

    public bool GetHasPumpkin() => hasPumpkin;

    public void ShowEffDeadPumpkin()
    {
        if (EventItem is { } item)
        {
            ZombieEffect.instance.PlayEffectZombiePumpkin(item.Position);
        }
    }

    public void ShowEffDeadHeadshotNoelHat()
    {
        if (EventItem is { } item)
        {
            ZombieEffect.instance.PlayEffectSnowHeadShot(item.Position);
        }
    }

    /// <summary>It holds a tool of the event in a hand that it still has.</summary>
    public bool CanAttackByStick() =>
        hasPumpkin
        && zombieEquipment.Exists()
        && (EquipmentType)zombieEquipment.EventEquiptId is EquipmentType.EventHandEquip1 or EquipmentType.EventHandEquip2
        && zombieEquipment.EventEquiptObject.Exists();

    /// <summary>Dresses it from its row.</summary>
    private void Dress()
    {
        if (!zombieEquipment.Exists())
        {
            return;
        }

        zombieEquipment.InitEquipment(zombieConfig.hatId, zombieConfig.shieldId, 0);
        ShowHeadPumpkin(false, true);
    }

    /// <summary>The head is gone, and what it wore for the event with it.</summary>
    private void DropHeadItem()
    {
        if (EventItem is not { ActiveInScene: true })
        {
            return;
        }

        switch ((EquipmentType)zombieEquipment!.EventEquiptId)
        {
            case EquipmentType.EventHat1 or EquipmentType.EventHat2:
                zombieEquipment.EventEquip?.DropAndDeactive(true);
                break;
            case EquipmentType.EventNoelHat:
                ShowEffDeadHeadshotNoelHat();
                ShowHeadPumpkin(false, false);
                break;
            case EquipmentType.EventHalloweenPumpkin:
                ShowEffDeadPumpkin();
                ShowHeadPumpkin(false, false);
                break;
        }
    }

    private void DropStick()
    {
        if (CanAttackByStick())
        {
            zombieEquipment!.EventEquip?.DropAndDeactive(false);
            hasPumpkin = false;
        }
    }
}
