using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>
/// The hit effects that all shots of a scene share, each moved to where it is needed next. A place may set up its own;
/// otherwise the usual ones are made when they are first asked for.
/// </summary>
public sealed partial class ParticleEffects : Component
{
    private static readonly RunSlot<Place> place = new(() => new Place());

    public SceneObject effBulletTrail = null!,
        effBulletTrailDrone = null!;
    public EnvHitEff effBulletHitWall = null!,
        effBulletHitWall_Far = null!,
        effBulletHitWall_Metal_Far = null!,
        EffBulletHitGlass = null!,
        EffBulletHitWood = null!,
        EffBulletHitTile = null!,
        EffBulletHitSnow = null!,
        EffBulletHitSacking = null!,
        EffBulletHitPaving = null!;
    public EnvHitEff effBulletHitWall_01 = null!,
        effBulletHitWall_02 = null!,
        effBulletHitGround_01 = null!,
        effBulletHitGround_02 = null!;
    public EnvHitEff effBeShot_01 = null!,
        effBeShot_02 = null!,
        effBulletHitShield = null!,
        effBulletHitZombieProtected = null!;
    public EnvHitEff effBossTrollAttack = null!,
        effBossTrollPowAttack = null!,
        effZombieServantDead = null!,
        effTrollHowl = null!;
    public EnvHitEff effBeShot_Pumpkin_01 = null!;
    public SceneObject effect_Focus_PvP = null!;

    public static ParticleEffects instance
    {
        get
        {
            if (!place.Value.Holder.Exists())
            {
                place.Value.Holder = Find.One<ParticleEffects>() ?? Stand();
            }

            return place.Value.Holder!;
        }
    }

    /// <summary>Bullet holes show on whatever is seen there, so those that something has fallen on must go.</summary>
    public void TakeHolesUnder(List<Collider> fallen)
    {
        foreach (ParticleSystem holes in Object.GetAllBelow<ParticleSystem>().Where(static particles => particles.IsOnSolids))
        {
            foreach (ref Particle hole in holes.Particles)
            {
                foreach (Collider thing in fallen)
                {
                    if (Vector3.Distance(thing.NearestPoint(hole.Position), hole.Position) < hole.Size / 2f)
                    {
                        hole.Life = 0f;
                    }
                }
            }
        }
    }

    /// <summary>A second one in a scene goes again.</summary>
    protected override void Created()
    {
        if (!place.Value.Holder.Exists())
        {
            place.Value.Holder = this;
        }
        else if (place.Value.Holder != this)
        {
            Object.Destroy();
        }
    }

    private sealed class Place
    {
        public ParticleEffects? Holder;
    }
}
