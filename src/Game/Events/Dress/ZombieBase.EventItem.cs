using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.Fx;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Zombies;

/// <summary>Pumpkins, festive hats and tools in the hand while a live event runs.</summary>
public abstract partial class ZombieBase
{
    /// <summary>It wears its event item where everybody sees it.</summary>
    public bool hasPumpkin;

    /// <summary>This body has an event item, which it keeps for later lives.</summary>
    public bool isInitPumpkin;

    /// <summary>Its row has nothing where the event's items go, and this one would not sit on its hat or in the hand with its shield.</summary>
    private bool HasRoomFor(ushort item) =>
        (game.EventStatics.eventHatEquip ? zombieConfig.hatId : zombieConfig.shieldId) == 0
        && (ZombieEquipment.IsHandItem(item) ? zombieConfig.shieldId : zombieConfig.hatId) == 0;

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
        else if (HasRoomFor(zombieEquipment.EventEquiptId) && Rng.Range(0, 100) < game.EventStatics.PERCENT_PUMPKIN)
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
        && ZombieEquipment.IsHandItem(zombieEquipment.EventEquiptId)
        && zombieEquipment.EventEquiptObject.Exists();

    private bool canAttachPumpkinHead() =>
        game.EventStatics.zombieHaveEquip.Contains((int)ZOMBIE_TYPE)
        && game.lazyEventController.configFrankensteinSkin?.GetConfigById(zombieConfig.zombieId) == null;

    /// <summary>One of the event's items, the first time that this body could wear one; else 0.</summary>
    private ushort PickEventItem()
    {
        LazyEventController live = game.lazyEventController;
        if (
            !game.EventStatics.EVENT_EQUIP_FOR_ZOMBIE
            || isInitPumpkin
            || !canAttachPumpkinHead()
            || VTutorialManager.isTutorialPlay
            || !live.isValidEventTimeAndDownloadDone()
        )
        {
            return 0;
        }

        ushort[] items =
        [
            .. Enumerable
                .Range(0, live.GetNumberOfZombieEquip())
                .Select(index => live.GetZombieEventEquipByIndex(index)!.EquipId)
                .Where(HasRoomFor),
        ];
        isInitPumpkin = items.Length > 0;
        return isInitPumpkin ? items[Rng.Range(0, items.Length)] : (ushort)0;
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
