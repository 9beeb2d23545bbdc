/*
 * Makes a zombie's hat and shield, hangs them on its bones and keeps its damage and speeds in step
 * with them. InitEquipment clears the last life's pieces and then equips by id; EquipHat and
 * EquipShield get a piece from Make, which also adds its strength. Hits and removal reach a piece
 * through Piece. When one reports its end through OnDestroyed, DestroyHat or DestroyShield takes
 * the strength back and empties the fields. An event item does not go through Make and adds no
 * strength.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Animation;

namespace SableFen.Game.Zombies;

/// <summary>What a zombie wears: a hat, a shield and an event item. Each adds to its strength until it falls off.</summary>
public sealed partial class ZombieEquipment : Component
{
    // How a hand holds a shield: about z, then x, then y.
    internal static readonly Quaternion ShieldRotation = Angles.ToRotation(new Vector3(84.463f, 131.530f, 129.681f));

    /// <summary>Objects that ride on the bones. Set in the template.</summary>
    public SceneObject? Head,
        RightHand;

    /// <summary>
    /// Found on the same object by Created or InitEquipment, whichever runs first; a value already
    /// set is kept.
    /// </summary>
    public ZombieBase? zombieRoot;

    /// <summary>
    /// The id asked for, kept even when no such hat could be made; hasHat tells whether one is
    /// worn.
    /// </summary>
    public ushort HatId { get; private set; }

    public ushort ShieldId { get; private set; }

    public bool hasHat { get; private set; }

    public bool hasShield { get; private set; }

    public SceneObject? HatObject { get; private set; }

    public SceneObject? ShieldObject { get; private set; }

    public Equipment? HatEquip { get; private set; }

    public ShieldEquipment? ShieldEquip { get; private set; }

    /// <summary>Dresses it for a new life. An id of 0 is nothing; one that cannot be had is told to the log and left out.</summary>
    public void InitEquipment(ushort hatId, ushort shieldId, ushort eventEquipId)
    {
        zombieRoot ??= Object.Get<ZombieBase>();
        // Must come before the new pieces are made, since it destroys whatever the fields hold.
        Undress();
        HatId = hatId;
        ShieldId = shieldId;
        if (hatId != 0)
        {
            EquipHat(hatId);
        }

        if (shieldId != 0)
        {
            EquipShield(shieldId);
        }

        EquipEvent(eventEquipId);
    }

    public void BeHit(int damage, EquipType eType) => Piece(eType)?.BeHit(damage);

    /// <summary>The piece falls off.</summary>
    public void Remove(EquipType eType)
    {
        if (Piece(eType) is { } piece)
        {
            piece.Destroy();
            if (VSystem.instance.player?.lastAct == LastAction.FireMGL)
            {
                zombieRoot.OrNone()?.Tell(CombatEventType.EquipmentLost, PartOf(eType));
            }
        }
    }

    public void PlayShieldAnimation(ShieldAnimation anim, float speed) => ShieldEquip.OrNone()?.PlayShieldAnimation(anim, speed);

    /// <summary>
    /// Falls through to Pumpkin for the event item, as Piece falls through to EventEquip; a new
    /// EquipType needs a case in both.
    /// </summary>
    private static ZombiePart PartOf(EquipType type) =>
        type switch
        {
            EquipType.Hat => ZombiePart.Hat,
            EquipType.Shield => ZombiePart.Shield,
            _ => ZombiePart.Pumpkin,
        };

    protected override void Created() => zombieRoot ??= Object.Get<ZombieBase>();

    /// <summary>A life may have ended with its hat on.</summary>
    private void Undress()
    {
        // The pieces go before the fields are emptied: DestroyHat and DestroyShield take strength
        // back only while their field is still filled.
        foreach (SceneObject? left in (ReadOnlySpan<SceneObject?>)[HatObject, ShieldObject])
        {
            left.OrNone()?.DestroyNow();
        }

        HatObject = null;
        HatEquip = null;
        ShieldObject = null;
        ShieldEquip = null;
        hasHat = hasShield = false;
    }

    private void EquipHat(ushort id)
    {
        if (Make(id, EquipmentType.Hat, Head) is { } spawned)
        {
            HatObject = spawned.Object;
            HatEquip = spawned;
            hasHat = true;
            spawned.OnDestroyed += DestroyHat;
        }
    }

    private void EquipShield(ushort id)
    {
        if (Make(id, EquipmentType.Shield, RightHand) is ShieldEquipment spawned)
        {
            ShieldObject = spawned.Object;
            ShieldEquip = spawned;
            hasShield = true;
            // Make sets only the position, so the grip is turned here.
            spawned.Object.LocalRotation = ShieldRotation;
            spawned.OnDestroyed += DestroyShield;
        }
    }

    private Equipment? Make(ushort id, EquipmentType type, SceneObject? bone)
    {
        string path = VUtil.GetEquipmentSourcePath(id);
        if (!Templates.Has(path))
        {
            Log.Error(
                $"Zombie {zombieRoot?.zombieConfig?.zombieId} goes without its {type}: there is no equipment {id} \"{path}\"."
            );
            return null;
        }

        // The bone is tested first, so nothing is created that has nowhere to hang.
        if (bone == null || Templates.Create(path, bone)?.Get<Equipment>() is not { } piece)
        {
            Log.Error($"{path} cannot be worn by {Object.Name}.");
            return null;
        }

        piece.Object.LocalPosition = Vector3.Zero;
        piece.Init(id);
        Strengthen(piece, 1);
        return piece;
    }

    private void DestroyHat(SceneObject dObject)
    {
        // A filled field means that the hat's strength is still counted, so a second call takes
        // nothing off.
        if (HatEquip is { } worn)
        {
            Strengthen(worn, -1);
            HatObject = null;
            HatEquip = null;
            hasHat = false;
        }
    }

    /// <summary>Without its shield it walks like the others, unless it crawls or is on its way down to that.</summary>
    private void DestroyShield(SceneObject dObject)
    {
        if (ShieldEquip is { } worn)
        {
            Strengthen(worn, -1);
            ShieldObject = null;
            ShieldEquip = null;
            hasShield = false;
            // Only a shield manager gives way; any other stays. A living zombie with ChangingState
            // locked keeps its manager here, while a dead one changes even then.
            if (
                zombieRoot?.stateManager is ZombieShieldStateManager manager
                && (zombieRoot.isDeadAlready || !manager.IsLock(AnimLock.ChangingState))
            )
            {
                zombieRoot.SetStateManager<ZombieWalkStateManager>();
            }
        }
    }

    /// <summary>
    /// The sign is 1 to put on and -1 to take off. A piece of damage 5 lifts a wearer's 20 to 25
    /// and later brings it back to 20, provided the piece's numbers have not changed in between.
    /// </summary>
    private void Strengthen(Equipment piece, int sign)
    {
        if (zombieRoot is { } wearer)
        {
            wearer.damage += sign * piece.damage;
            wearer.attackSpeed += sign * piece.attackSpeed;
            wearer.SetOriginalSpeed(wearer.originalSpeed + sign * piece.moveSpeed);
        }
    }

    internal Equipment? Piece(EquipType eType) =>
        (
            eType switch
            {
                EquipType.Hat => HatEquip,
                EquipType.Shield => ShieldEquip,
                _ => EventEquip,
            }
        ).OrNone();
}
