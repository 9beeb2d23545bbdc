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
        else if (Rng.Range(0, 100) < ChanceOfEventItem())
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

    /// <summary>Dresses it from its row, and with an event item when one is given out.</summary>
    private void Dress()
    {
        if (!zombieEquipment.Exists())
        {
            return;
        }

        ushort item = 0;
        if (!isInitPumpkin)
        {
            ChooseEventItem(ref item);
            isInitPumpkin = item != 0;
        }

        zombieEquipment.InitEquipment(zombieConfig.hatId, zombieConfig.shieldId, item);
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

    private int ChanceOfEventItem()
    {
        int percent = 0;
        AskChanceOfEventItem(ref percent);
        return percent;
    }

    // Written by the live events: which item this body gets, if any, and how often one is worn.
    partial void ChooseEventItem(ref ushort item);

    partial void AskChanceOfEventItem(ref int percent);
}
