/*
 * Creates, dresses and places the one event item a zombie body can carry, on its head or in its
 * right hand. EquipEvent builds the item from a template and Show gives it mesh, material and
 * collider; ActiveEventEquip later puts it back in place and shows or hides it. The item object
 * holds the attachment pose, while its first child holds the look and the fitting for the zombie's
 * kind. DestroyEventHat clears the references once the equipment is destroyed.
 */
using System.Numerics;
using SableFen.Art.Characters;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using Side = SableFen.Art.Characters.Side;

namespace SableFen.Game.Zombies;

/// <summary>What a live event hangs on zombies. It stays on its body for later lives and is shown or hidden there.</summary>
public sealed partial class ZombieEquipment
{
    // Along the axes of the standing body, whatever those of its hand.
    private static readonly Quaternion inHand = Quaternion.Conjugate(HumanSkeleton.Shared[Bip.Hand(Side.Right)].Rotation);

    private ushort eventEquiptId;
    /// <summary>
    /// Remembered when the item is made, so ActiveEventEquip can restore it each time.
    /// </summary>
    private Quaternion eventItemRotation = Quaternion.Identity;

    /// <summary>An <see cref="EquipmentType"/> from the event items on.</summary>
    public ushort EventEquiptId => eventEquiptId;

    /// <summary>
    /// True for hand items as well, which is why Headgear also asks IsHandItem.
    /// </summary>
    public bool hasEventHat { get; private set; }

    public SceneObject? EventEquiptObject { get; private set; }

    public Equipment? EventEquip { get; private set; }

    /// <summary>The name of what sits on its head, or may in this life.</summary>
    public string? Headgear =>
        hasHat ? HatObject?.Name
        : hasEventHat && !IsHandItem(eventEquiptId) ? $"event item {eventEquiptId}"
        : null;

    public static bool IsHandItem(ushort id) =>
        (EquipmentType)id is EquipmentType.EventHandEquip1 or EquipmentType.EventHandEquip2;

    public void ActiveEventEquip(bool value)
    {
        if (!EventEquiptObject.Exists())
        {
            return;
        }

        // Parent and pose are set anew on each call, even when hiding, so an item that was moved
        // from its place is back there before it shows again.
        EventEquiptObject.SetParent(IsHandItem(eventEquiptId) ? RightHand : Head, keepPose: false);
        EventEquiptObject.SetLocalPose(Vector3.Zero, eventItemRotation);
        Fit();
        EventEquiptObject.Active = value;
    }

    /// <summary>Heads differ, so each kind may have a place of its own for the item.</summary>
    private void Fit()
    {
        // Without a row for this kind the look keeps the pose it has. A missing zombieRoot counts
        // as kind 0.
        if (
            EventEquiptObject!.Children is [var look, ..]
            && VSystem.instance.lazyEventController.GetZombieEventEquipDetail(eventEquiptId, (int)(zombieRoot?.ZOMBIE_TYPE ?? 0))
                is { } place
        )
        {
            look.SetLocalPose(
                new Vector3(place.PosX, place.PosY, place.PosZ),
                Angles.ToRotation(place.RotX, place.RotY, place.RotZ)
            );
            look.LocalScale = new Vector3(place.ScaleX, place.ScaleY, place.ScaleZ);
        }
    }

    private static void Show(SceneObject look, ushort id)
    {
        VSystem game = VSystem.instance;
        if (game.lazyEventController.GetZombieEventEquipById(id) is { } row && look.Get<BoxCollider>() is { } form)
        {
            form.Centre = new Vector3(row.ColliderPosX, row.ColliderPosY, row.ColliderPosZ);
            form.Size = new Vector3(row.ColliderSizeX, row.ColliderSizeY, row.ColliderSizeZ);
        }

        if (look.Get<MeshRenderer>() is { } renderer)
        {
            // A mesh that is not loaded leaves the renderer with none, whereas a missing material
            // keeps the template's.
            renderer.Mesh = game.zombieEventEquipMesh.GetValueOrDefault(id);
            renderer.Material = game.zombieEventEquipMaterial.GetValueOrDefault(id) ?? renderer.Material;
        }
    }

    private void EquipEvent(ushort id)
    {
        // Relies on the order of EquipmentType: the event items must lie between these two. Any
        // other id leaves the present item as it is.
        if (id < (ushort)EquipmentType.EventHalloweenPumpkin || id > (ushort)EquipmentType.EventNoelHat)
        {
            return;
        }

        // Set before the template is created, because the choice of hand or head reads it.
        eventEquiptId = id;
        // The old item goes before the new one is stored: DestroyEventHat clears the same fields
        // and, run later, would wipe out the new item.
        EventEquiptObject.OrNone()?.DestroyNow();
        EventEquiptObject = Templates.Create(VDefine.Event_Equip_Template_Path, IsHandItem(eventEquiptId) ? RightHand : Head);
        EventEquip = EventEquiptObject?.Get<Equipment>();
        if (EventEquip != null)
        {
            hasEventHat = true;
            EventEquip.OnDestroyed += DestroyEventHat;
            // Hand items are turned against the hand bone's rest rotation; headgear keeps the
            // rotation of its template.
            eventItemRotation = IsHandItem(eventEquiptId) ? inHand : EventEquiptObject!.LocalRotation;
            if (EventEquiptObject!.Children is [var look, ..])
            {
                Show(look, id);
            }
        }
    }

    private void DestroyEventHat(SceneObject dObject)
    {
        EventEquiptObject = null;
        EventEquip = null;
        hasEventHat = false;
    }
}
