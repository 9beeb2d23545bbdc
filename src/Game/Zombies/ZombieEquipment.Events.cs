/*
 * Hangs one event item on a zombie's hand or head and keeps it there from life to life. EquipEvent
 * makes the item, and ActiveEventEquip later puts it back in its place on the bone and shows or
 * hides it. DestroyEventHat empties the same fields when the item reports its end.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Zombies;

/// <summary>What a live event hangs on zombies. It stays on its body for later lives and is shown or hidden there.</summary>
public sealed partial class ZombieEquipment
{
    private ushort eventEquiptId;

    /// <summary>An <see cref="EquipmentType"/> from the event items on.</summary>
    public ushort EventEquiptId => eventEquiptId;

    public bool hasEventHat { get; private set; }

    public SceneObject? EventEquiptObject { get; private set; }

    public Equipment? EventEquip { get; private set; }

    private bool IsHandItem => (EquipmentType)eventEquiptId is EquipmentType.EventHandEquip1 or EquipmentType.EventHandEquip2;

    public void ActiveEventEquip(bool value)
    {
        if (!EventEquiptObject.Exists())
        {
            return;
        }

        EventEquiptObject.Get<Body>()?.Remove();
        EventEquiptObject.SetParent(IsHandItem ? RightHand : Head, keepPose: false);
        EventEquiptObject.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        EventEquiptObject.Active = value;
    }

    private void EquipEvent(ushort id)
    {
        // Both ends of the range count. An id outside it leaves the item of an earlier life, and
        // its id, as they are.
        if (id < (ushort)EquipmentType.EventHalloweenPumpkin || id > (ushort)EquipmentType.EventNoelHat)
        {
            return;
        }

        // The id goes first, since IsHandItem reads it to choose the bone. The old item goes
        // before the new one is stored, because DestroyEventHat empties the fields whichever item
        // calls it.
        eventEquiptId = id;
        EventEquiptObject.OrNone()?.DestroyNow();
        EventEquiptObject = Templates.Create(VDefine.Event_Equip_Template_Path, IsHandItem ? RightHand : Head);
        EventEquip = EventEquiptObject?.Get<Equipment>();
        if (EventEquip != null)
        {
            hasEventHat = true;
            EventEquip.OnDestroyed += DestroyEventHat;
        }
    }

    private void DestroyEventHat(SceneObject dObject)
    {
        EventEquiptObject = null;
        EventEquip = null;
        hasEventHat = false;
    }
}
