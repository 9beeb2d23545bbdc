using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Zombies.Limbs;

namespace SableFen.Game.Zombies;

/// <summary>Which piece of a zombie.</summary>
public enum EquipType
{
    Hat,
    Shield,
    Pumpkin,
}

/// <summary>One piece that a zombie wears: it has health of its own, and flies off when that is gone.</summary>
public class Equipment : Component
{
    private const float LiesAfterFall = 12f,
        HiddenAfterDrop = 4f;
    private const float Lift = 2f,
        KnockBack = 4f;

    public ushort equipId;

    /// <summary>Added to what its wearer can do.</summary>
    public int damage,
        attackSpeed,
        moveSpeed;

    public int curHP,
        totalHp;

    /// <summary>Its collider. Off while it is worn.</summary>
    public Collider? rigidCollider;

    /// <summary>Its health is gone. Told before it falls.</summary>
    public event Action<SceneObject>? OnDestroyed;

    public void Init(ushort equipId)
    {
        this.equipId = equipId;
        if (ConfigManager.instance.configEquipment.GetEquipmentItem(equipId) is { } item)
        {
            totalHp = curHP = item.Hp;
            damage = item.Damage;
        }
        else if (!IsPumpkin(equipId))
        {
            Log.Error($"Equipment::Init Error with ID: {equipId}");
        }

        SetSolid(false);
    }

    public virtual void BeHit(int dame)
    {
        curHP -= dame;
        if (curHP >= 1)
        {
            return;
        }

        OnDestroyed?.Invoke(Object);
        OnDestroyed = null;
        Object.SetParent(null);
        OnBeHit();
        Object.Add<FallenPiece>(piece => piece.Lies = LiesAfterFall);
    }

    /// <summary>Whatever is left of its health is taken: it falls.</summary>
    public void Destroy() => BeHit(curHP);

    /// <summary>Falls and is hidden, but stays for another life.</summary>
    /// <param name="force">Shot off, not let go.</param>
    public virtual void DropAndDeactive(bool force)
    {
        Object.SetParent(null);
        Fall(force ? AwayFromPlayer() - KnockBack * Vector3.UnitZ : default);
        StartRoutine(HideAfterDrop());
    }

    /// <summary>After a drop: what is worn neither falls nor stands in the way.</summary>
    public void PickUp()
    {
        Object.Get<Body>()?.Remove();
        Object.Get<FallenShade>()?.Remove();
        SetSolid(false);
    }

    public virtual void PlayShieldAnimation(ShieldAnimation anim, float speed) { }

    /// <summary>Flies up and away from the player.</summary>
    protected virtual void OnBeHit() => Fall(AwayFromPlayer());

    protected void Fall(Vector3 velocity)
    {
        SetSolid(true);
        Body body = Object.GetOrAdd<Body>();
        body.Velocity = velocity;
        body.AngularVelocity = new Vector3(Rng.Range(-360f, 360f), Rng.Range(-200f, 200f), Rng.Range(-360f, 360f));
        Object.GetOrAdd<FallenShade>();
    }

    private static bool IsPumpkin(ushort id) =>
        (EquipmentType)id is EquipmentType.EventHalloweenPumpkin or EquipmentType.EventNoelHat;

    protected Vector3 AwayFromPlayer()
    {
        Vector3 from = VSystem.instance.player?.Object.Position ?? Object.Position;
        return Object.Position - from + Lift * Vector3.UnitY;
    }

    private void SetSolid(bool value)
    {
        if (rigidCollider.Exists())
        {
            rigidCollider.On = value;
        }
    }

    private IEnumerator<Wait> HideAfterDrop()
    {
        yield return Wait.Seconds(HiddenAfterDrop);
        Object.Active = false;
    }
}
