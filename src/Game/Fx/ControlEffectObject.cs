using System.Numerics;
using SableFen.Art.Effects;
using SableFen.Art.Places;
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Core;

namespace SableFen.Game.Fx;

/// <summary>
/// A wall, floor or metal thing that bullets end in. It shows the hit by its material, the kind of gun and the distance,
/// facing out of the struck side of its box. The first one of a scene also places the shared effects of bosses.
/// </summary>
public sealed partial class ControlEffectObject : Component
{
    private const int MaxHitsInAFrame = 5;

    /// <summary>Metres: barriers and blocks are lower, and seen from near.</summary>
    private const float Low = 1.5f;

    /// <summary>Metres off a face that is known. Whatever lies deeper beside it, such as the boards behind a batten, has no part of the mark.</summary>
    private const float Exact = 0.014f;

    /// <summary>Metres off a face of a thing, which may be bent around its mark.</summary>
    private const float Shaped = 0.05f;

    /// <summary>Metres, and times its size: holes in metal are the smallest of all.</summary>
    private const float SmallHolesTo = 4f,
        MostFlaked = 2.2f;

    private static readonly RunSlot<First> first = new(() => new First());

    public EffectType effectType = EffectType.Wall;
    public BoxCollider? boxCollider;

    /// <summary>Beyond this distance a hit shows more, so that it can still be seen.</summary>
    public float llong = 15f;

    /// <summary>Windows of the place: where a wall has one, a bullet cracks the glass.</summary>
    public IReadOnlyList<Glazing> Panes { get; set; } = [];

    /// <summary>What it is made of, wherever the player sees no face of the place that says something else.</summary>
    public Matter? Made { get; set; }

    private int curFrameCount = -1,
        numTrail;

    /// <summary>Told the place of every hit.</summary>
    public event Action<Vector3>? OnBehit;

    public static ControlEffectObject? instance => first.Value.Surface.OrNone();

    /// <summary>A bullet ends here.</summary>
    /// <param name="type">Of <see cref="GunType"/>.</param>
    /// <param name="ll">How far the bullet flew.</param>
    public void BeHit(Vector3 pointHit, int type, float ll)
    {
        numTrail = curFrameCount == Clock.Frame ? numTrail + 1 : 1;
        curFrameCount = Clock.Frame;
        boxCollider = boxCollider.OrNone() ?? Object.Get<BoxCollider>();
        if (numTrail > MaxHitsInAFrame || boxCollider == null)
        {
            return;
        }

        if ((GunType)type is not (GunType.Crossbow or GunType.Lightning))
        {
            bool isSplash = effectType == EffectType.Ground && Splash.At(pointHit, Splash.Bullet);
            if (!isSplash && ShowHit(pointHit, type, ll <= llong) is { } matter)
            {
                SoundManager.instance.BulletFreeHit(matter, TowardsPlayer(pointHit));
            }

            pointHit = TowardsPlayer(pointHit);
        }

        OnBehit?.Invoke(pointHit);
    }

    /// <summary>Only how a hit looks from near: nothing counts it, hears it or is told.</summary>
    public void SimulateBeHit(Vector3 pointHit, int type) => ShowHit(pointHit, type, isNear: true);

    /// <summary>The spark on a zombie that cannot be hurt now; it moves along with the zombie.</summary>
    public void HitProtectedZombie(SceneObject par, Vector3 pointHit)
    {
        EnvHitEff effect = ParticleEffects.instance.effBulletHitZombieProtected;
        PrepareEffect(effect.Object, pointHit);
        effect.Object.SetParent(par);
        effect.Emit();
    }

    public void BossTrollAttack(Vector3 pointHit) => Emit(ParticleEffects.instance.effBossTrollAttack, pointHit);

    public void BossTrollPowAttack(Vector3 pointHit) => Emit(ParticleEffects.instance.effBossTrollPowAttack, pointHit);

    public void ZombieServantDead(Vector3 pos) => Emit(ParticleEffects.instance.effZombieServantDead, pos);

    public void TrollHowl(Vector3 pos)
    {
        EnvHitEff effect = ParticleEffects.instance.effTrollHowl;
        PrepareEffect(effect.Object, pos);
        effect.Play();
    }

    protected override void Started()
    {
        boxCollider = Object.Get<BoxCollider>();
        if (!first.Value.Surface.Exists())
        {
            first.Value.Surface = this;
        }
    }

    private static Vector3 TowardsPlayer(Vector3 point)
    {
        Vector3 direction = point - (Camera.Main?.Object.Position ?? point);
        return direction.Length() < 1e-5f ? point : point - Vector3.Normalize(direction) * 0.25f;
    }

    /// <summary>The material decides, then the gun and the distance.</summary>
    /// <returns>What was struck; none where hits leave no trace.</returns>
    private Matter? ShowHit(Vector3 point, int type, bool isNear)
    {
        if (effectType == EffectType.None)
        {
            return null;
        }

        if (effectType == EffectType.Ground && OpenShaft.At(point) != null)
        {
            return ShowHitInShaft(point);
        }

        if (effectType == EffectType.Iron && ShowHitInThing(point, type == (int)GunType.ShotGun, isNear) is { } struck)
        {
            return struck;
        }

        point = InsideEdges(point, out bool isNarrow);
        (Matter matter, Color? raw) = MatterAt(point, out Vector3? seen);
        ParticleEffects all = ParticleEffects.instance;
        EnvHitEff? own = matter switch
        {
            Matter.Glass => all.EffBulletHitGlass,
            Matter.Wood => all.EffBulletHitWood,
            Matter.Tile => all.EffBulletHitTile,
            Matter.Snow => all.EffBulletHitSnow,
            Matter.Sacking => all.EffBulletHitSacking,
            Matter.Stone when isNear && (SideAt(point).Y > 0.5f || boxCollider!.Size.Y < Low) => all.EffBulletHitPaving,
            _ => null,
        };
        if (own != null)
        {
            if (matter == Matter.Wood)
            {
                own.Mark?.StartRotation = isNarrow && boxCollider!.Size.Y > Narrow ? uprightGrain : levelGrain;
            }

            Emit(own, matter, point, seen, raw);
        }
        else if (effectType == EffectType.Wall && isNarrow)
        {
            Emit(all.effBulletHitWall_01, matter, point, seen, raw); // Chips fly off the edge, but no hole fits on it.
        }
        else if (VUtil.GetPathEffByID(EffectOf(matter, type == (int)GunType.ShotGun, isNear)) is not "" and var path)
        {
            if (SharedOf(path) is { } shared)
            {
                Emit(shared, matter, point, seen, raw);
            }
            else
            {
                PrepareEffect(EffectPoolManager.instance.SpawnEff(path), point);
            }
        }

        return matter;
    }

    /// <summary>The floor goes on over a hatch, but a bullet flies through there to what is seen below.</summary>
    private static Matter? ShowHitInShaft(Vector3 point)
    {
        Vector3 eye = Camera.Main?.Object.Position ?? point + Vector3.UnitY;
        if (
            SeenFaces.In(eye, point, out Vector3 place, out Vector3 normal) is not { } surface
            || Matters.Of(surface) is not var (matter, raw)
        )
        {
            return null;
        }

        ParticleEffects all = ParticleEffects.instance;
        EmitAt(matter == Matter.Iron ? all.effBulletHitWall_02 : all.effBulletHitWall, matter, place, normal, Exact, raw);
        return matter;
    }

    /// <summary>Cars, trams and other metal things slope away from the boxes that they are for bullets.</summary>
    private static Matter? ShowHitInThing(Vector3 point, bool isShotgun, bool isNear)
    {
        Vector3 eye = Camera.Main?.Object.Position ?? point + Vector3.UnitY;
        if (SeenThings.At(eye, point, out Vector3 place, out Vector3 normal) is not { } matter)
        {
            return null;
        }

        ParticleEffects all = ParticleEffects.instance;
        EnvHitEff? effect =
            matter == Matter.Glass ? all.EffBulletHitGlass : SharedOf(VUtil.GetPathEffByID(EffectOf(matter, isShotgun, isNear)));
        if (effect != null)
        {
            EmitAt(effect, matter, place, normal, Shaped, raw: null);
        }

        return matter;
    }

    /// <param name="seen">Where the player sees it, which may be a little before or behind the collider; none where that isn't known.</param>
    private (Matter Matter, Color? Raw) MatterAt(Vector3 point, out Vector3? seen)
    {
        seen = null;
        Vector3 eye = Camera.Main?.Object.Position ?? point + SideAt(point);
        if (effectType == EffectType.Wall)
        {
            foreach (Glazing pane in Panes)
            {
                if (pane.IsStruckAt(point))
                {
                    seen = pane.SeenAt(eye, point);
                    return (Matter.Glass, null);
                }
            }
        }

        Surface? surface = SeenFaces.At(eye, point, SideAt(point), out Vector3 face);
        (Matter Matter, Color? Raw)? known = surface is { } shown ? Matters.Of(shown) : null;
        if (surface != null && (known?.Matter != Matter.Glass || effectType == EffectType.Ground))
        {
            seen = face;
            if (known is { } told)
            {
                return told;
            }
        }

        return (
            Made
                ?? effectType switch
                {
                    EffectType.Ground => Matter.Earth,
                    EffectType.Iron => Matter.Iron,
                    _ when surface == Surface.Painted => Matter.Iron, // Rust shows through the paint of beams, doors and frames.
                    _ => Matter.Stone,
                },
            null
        );
    }

    private static EffectID EffectOf(Matter matter, bool isShotgun, bool isNear) =>
        (matter, isShotgun, isNear) switch
        {
            (Matter.Iron, true, true) => EffectID.ShotGunHitIron,
            (Matter.Iron, true, false) => EffectID.SGBulletFreeHitMetalFar,
            (Matter.Iron, false, true) => EffectID.GunHitIron,
            (Matter.Iron, false, false) => EffectID.BulletFreeHitMetalFar,
            (Matter.Earth, true, true) => EffectID.ShotGunHitGround,
            (Matter.Earth, true, false) => EffectID.SGBulletFreeHitGroundFar,
            (Matter.Earth, false, true) => EffectID.GunHitGround,
            (Matter.Earth, false, false) => EffectID.BulletFreeHitGroundFar,
            (_, true, true) => EffectID.ShotGunHitWall,
            (_, true, false) => EffectID.SGBulletFreeHitWallFar,
            (_, false, true) => EffectID.GunHitWall,
            (_, false, false) => EffectID.BulletFreeHitWallFar,
        };

    private static EnvHitEff? SharedOf(string path)
    {
        ParticleEffects all = ParticleEffects.instance;
        return path.EndsWith("BulletHitWall_02", StringComparison.Ordinal) ? all.effBulletHitWall_02
            : path.EndsWith("BulletHitWall_01", StringComparison.Ordinal) ? all.effBulletHitWall_01
            : path.EndsWith("BulletHitWall", StringComparison.Ordinal) ? all.effBulletHitWall
            : path.EndsWith("BulletHitWall_Far", StringComparison.Ordinal) ? all.effBulletHitWall_Far
            : path.EndsWith("BulletHitWall_Metal_Far", StringComparison.Ordinal) ? all.effBulletHitWall_Metal_Far
            : path.EndsWith("BulletHitGround_02", StringComparison.Ordinal) ? all.effBulletHitGround_02
            : path.EndsWith("BulletHitGround_01", StringComparison.Ordinal) ? all.effBulletHitGround_01
            : null;
    }

    private static void EmitAt(EnvHitEff effect, Matter matter, Vector3 place, Vector3 normal, float tolerance, Color? raw)
    {
        effect.Object.SetPose(place, Angles.LookRotation(normal));
        Emit(effect, matter, tolerance, raw);
    }

    /// <summary>Where the effect is now. Paint flakes off metal further where the player, who stays at his post, would see no hole.</summary>
    private static void Emit(EnvHitEff effect, Matter matter, float tolerance, Color? raw)
    {
        Vector3 place = effect.Object.Position;
        float away = Vector3.Distance(Camera.Main?.Object.Position ?? place, place);
        SceneObject? flaked = matter == Matter.Iron ? effect.Mark?.Object : null;
        flaked?.LocalScale = new Vector3(Math.Clamp(away / SmallHolesTo, 1f, MostFlaked));
        effect.Mark?.Tolerance = tolerance;
        effect.BreakOut(raw);
        effect.Emit();
        flaked?.LocalScale = Vector3.One;
    }

    private void Emit(EnvHitEff effect, Vector3 point)
    {
        PrepareEffect(effect.Object, point);
        effect.Emit();
    }

    /// <param name="raw">The colour of what is under the surface, where that is known.</param>
    private void Emit(EnvHitEff effect, Matter matter, Vector3 point, Vector3? seen, Color? raw)
    {
        PrepareEffect(effect.Object, point);
        effect.Object.Position = seen ?? point;

        // Level ground is uneven, and flat only for bullets.
        bool isExact = seen != null && MathF.Abs(effect.Object.Forward.Y) < 0.5f;
        Emit(effect, matter, isExact ? Exact : ParticleSystem.Loose, raw);
    }

    private sealed class First
    {
        public ControlEffectObject? Surface;
    }
}
