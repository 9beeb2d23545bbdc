using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Weapons;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Battle.Scenery;
using SableFen.Game.Core;
using SableFen.Game.Fx;

namespace SableFen.Game.Battle.Player;

/// <summary>A thrown grenade. It bursts at the first of zombies that it touches, or a second after it left the hand.</summary>
public sealed class GrenadesController : Component
{
    public const string Path = "Prefab/Consumable/Grenade";

    private const string DestroyEffect = "Effects/FX Explosion Fireball Upward Small Ver 2";
    private const float Fuse = 1f;

    /// <summary>Metres at which another fighter's grenade shakes the view.</summary>
    private const float Felt = 12;

    /// <summary>Metres that it may roll aside below a hatch.</summary>
    private const float AroundShaft = 1f;

    /// <summary>Speed that it keeps at each touch of the ground.</summary>
    private const float Bounce = 0.3f;

    private float bornTime;
    private bool isExplosing;

    /// <summary>The fighter that threw it, in battles between players. It flies through him.</summary>
    public SceneObject? owner
    {
        get;
        set
        {
            field = value;
            if (value?.Get<Collider>() is { } thrower && Object.Get<Collider>() is { } grenade)
            {
                Physics.Ignore(thrower, grenade);
            }
        }
    }

    [Template(Path)]
    private static SceneObject Build()
    {
        var grenade = new SceneObject("Grenade") { Layer = GlobalLayers.Bullet };
        grenade.Add<SphereCollider>(ball => ball.Radius = 0.045f);
        grenade.Add<Body>(body => body.Mass = 0.5f);
        var look = new SceneObject("Look", grenade) { Layer = GlobalLayers.Bullet, LocalPosition = -GunModel.GrenadeCentre };
        GunModel.BuildGrenade(look);
        grenade.Add<GrenadesController>();
        return grenade;
    }

    public void ThrowGrenades(Vector3 veloc)
    {
        Body body = Object.GetOrAdd<Body>();
        body.Velocity = veloc;
        body.AngularVelocity = new Vector3(9, 2, 5);
    }

    /// <summary>Its blast comes out at the mouth of a hatch.</summary>
    private Vector3 BlastPlace =>
        OpenShaft.At(Object.Position, AroundShaft) is { } shaft
            ? Object.Position with
            {
                Y = MathF.Max(Object.Position.Y, shaft.Object.Position.Y),
            }
            : Object.Position;

    /// <summary>Bursts at once.</summary>
    public void BumBum() => Explode();

    protected override void Created() => bornTime = Clock.Time;

    protected override void Step()
    {
        if (!isExplosing && Clock.Time - bornTime > Fuse)
        {
            Explode();
        }

        if (isExplosing)
        {
            Object.Destroy();
        }
    }

    /// <summary>The volume of a zombie lets bodies through, but not a grenade.</summary>
    protected override void TriggerEntered(Collider other) => Strike(other.Object);

    protected override void CollisionEntered(Collision collision)
    {
        Strike(collision.Other?.Object);
        if (collision.Other?.Object.Layer == GlobalLayers.Ground && Object.Get<Body>() is { } body)
        {
            body.Velocity *= Bounce;
        }
    }

    private void Strike(SceneObject? thing)
    {
        if (thing is { Layer: GlobalLayers.Zombie } && thing != owner)
        {
            Explode();
        }
    }

    /// <summary>Once, however many it touches.</summary>
    private void Explode()
    {
        if (isExplosing)
        {
            return;
        }

        isExplosing = true;
        Vector3 place = BlastPlace;
        SoundManager.instance.Explosion(place);
        if (EffectPoolManager.instance.SpawnEff(DestroyEffect) is { } blast)
        {
            blast.Position = GroundLevel.Below(place);
        }

        if (VSystem.instance.player is { } player)
        {
            // Those of other fighters hurt no zombies, count for no quest, and shake only who stands near.
            bool isOwn = !owner.Exists() || owner == player.battlePlayer?.Object;
            if (isOwn)
            {
                player.UseFireSpAbForGrenades(place);
            }

            if (isOwn || Vector3.Distance(place, player.Object.Position) < Felt)
            {
                player.CameraGrenadesExplose();
            }
        }

        Gameplay.instance.OnGrenadeExploPvP(this);
    }
}
