using System.Numerics;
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

    private static readonly RunSlot<First> first = new(() => new First());

    public EffectType effectType = EffectType.Wall;
    public BoxCollider? boxCollider;

    /// <summary>Beyond this distance a hit shows more, so that it can still be seen.</summary>
    public float llong = 15f;

    /// <summary>Windows of the place: where a wall has one, a bullet cracks the glass.</summary>
    public IReadOnlyList<Glazing> Panes { get; set; } = [];

    /// <summary>A wall of boards splinters.</summary>
    public bool IsWooden { get; set; }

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
            if (effectType != EffectType.Ground || !Splash.At(pointHit, Splash.Bullet))
            {
                ShowHit(pointHit, type, ll <= llong);
                SoundManager.instance.BulletFreeHit(effectType, TowardsPlayer(pointHit));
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

    private void ShowHit(Vector3 point, int type, bool isNear)
    {
        point = InsideEdges(point, out bool isNarrow);
        if (effectType == EffectType.Wall && Panes.Any(pane => pane.IsStruckAt(point)))
        {
            Emit(ParticleEffects.instance.EffBulletHitGlass, point);
            return;
        }

        if (effectType == EffectType.Wall && IsWooden)
        {
            Emit(ParticleEffects.instance.EffBulletHitWood, point);
            return;
        }

        if (effectType == EffectType.Wall && isNarrow)
        {
            Emit(ParticleEffects.instance.effBulletHitWall_01, point); // Chips fly off the edge, but no hole fits on it.
            return;
        }

        string path = VUtil.GetPathEffByID(EffectOf(type == (int)GunType.ShotGun, isNear));
        if (path == "")
        {
            return;
        }

        if (SharedOf(path) is { } shared)
        {
            Emit(shared, point);
        }
        else
        {
            PrepareEffect(EffectPoolManager.instance.SpawnEff(path), point);
        }
    }

    private EffectID EffectOf(bool isShotgun, bool isNear) =>
        (effectType, isShotgun, isNear) switch
        {
            (EffectType.Iron, true, true) => EffectID.ShotGunHitIron,
            (EffectType.Iron, true, false) => EffectID.SGBulletFreeHitMetalFar,
            (EffectType.Iron, false, true) => EffectID.GunHitIron,
            (EffectType.Iron, false, false) => EffectID.BulletFreeHitMetalFar,
            (EffectType.Ground, true, true) => EffectID.ShotGunHitGround,
            (EffectType.Ground, true, false) => EffectID.SGBulletFreeHitGroundFar,
            (EffectType.Ground, false, true) => EffectID.GunHitGround,
            (EffectType.Ground, false, false) => EffectID.BulletFreeHitGroundFar,
            (EffectType.Wall, true, true) => EffectID.ShotGunHitWall,
            (EffectType.Wall, true, false) => EffectID.SGBulletFreeHitWallFar,
            (EffectType.Wall, false, true) => EffectID.GunHitWall,
            (EffectType.Wall, false, false) => EffectID.BulletFreeHitWallFar,
            _ => 0,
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

    private void Emit(EnvHitEff effect, Vector3 point)
    {
        PrepareEffect(effect.Object, point);
        effect.Emit();
    }

    private sealed class First
    {
        public ControlEffectObject? Surface;
    }
}
