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
        OnBeHit();
    }

    /// <summary>Whatever is left of its health is taken: it falls.</summary>
    public void Destroy() => BeHit(curHP);

    /// <summary>An event's item is hidden, for another life of its wearer. One like it falls and lies there.</summary>
    /// <param name="force">Shot off, not let go.</param>
    public void DropAndDeactive(bool force)
    {
        Vector3 velocity = force ? AwayFromPlayer() - KnockBack * Vector3.UnitZ : default;
        Templates.Create(VDefine.Event_Equip_Template_Path)!.Get<Equipment>()!.FallFrom(Object, velocity);
        Object.Active = false;
    }

    public virtual void PlayShieldAnimation(ShieldAnimation anim, float speed) { }

    /// <summary>Flies up and away from the player.</summary>
    protected virtual void OnBeHit() => Fall(AwayFromPlayer());

    /// <summary>It comes off, and lies where it lands.</summary>
    public void Fall(Vector3 velocity)
    {
        Object.SetParent(null);
        SetSolid(true);
        Body body = Object.GetOrAdd<Body>();
        body.Velocity = velocity;
        body.AngularVelocity = new Vector3(Rng.Range(-360f, 360f), Rng.Range(-200f, 200f), Rng.Range(-360f, 360f));
        Object.Add<FallenPiece>();
    }

    private void FallFrom(SceneObject worn, Vector3 velocity)
    {
        (SceneObject look, SceneObject wornLook) = (Object.Children[0], worn.Children[0]);
        Object.SetPose(worn.Position, worn.Rotation);
        Object.LocalScale = worn.Scale;
        look.SetLocalPose(wornLook.LocalPosition, wornLook.LocalRotation);
        look.LocalScale = wornLook.LocalScale;
        (MeshRenderer renderer, MeshRenderer wornRenderer) = (look.Get<MeshRenderer>()!, wornLook.Get<MeshRenderer>()!);
        (renderer.Mesh, renderer.Material) = (wornRenderer.Mesh, wornRenderer.Material);
        (BoxCollider form, BoxCollider wornForm) = (look.Get<BoxCollider>()!, wornLook.Get<BoxCollider>()!);
        (form.Centre, form.Size) = (wornForm.Centre, wornForm.Size);
        Fall(velocity);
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
}
