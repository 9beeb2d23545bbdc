using System.Numerics;
using SableFen.Game.Battle.Player;
using SableFen.Game.Zombies.Animation;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Zombies;

/// <summary>Shots. Health changes at once; the body reacts on the next frame, when all hits of the shot are known.</summary>
public abstract partial class ZombieBase
{
    public int countFrameCheckDead;

    /// <summary>The last shot touched the head.</summary>
    public bool isHeadshot;

    public Vector3 _pointHit, _dir;
    public ShowHPType _showHpType;

    /// <summary>Parts hit since the last frame.</summary>
    public List<ZombiePart> _beHitPart = [];

    /// <summary>Tests a shot against shield, hat, head and body. Hits are kept in order of distance.</summary>
    public bool IsBulletHit(
        Vector3 fromPoint, Vector3 toPoint, float radius, List<BulletHit> bulletHits, int penetrateLimit, bool isArmorPiercing, ref int penetrateCount) => false;

    /// <summary>One shot that hit one part.</summary>
    public virtual void BeHit(
        int damage, ZombiePart beHitPart, Vector3 pointHit, Vector3 dir, bool isCrit, bool isForcedDead, bool byFlameThrower, bool freezeBySkin)
    {
        OnHpDecreased?.Invoke(beHitPart, damage);
    }

    /// <summary>Plays what the queued hits do to the body.</summary>
    public virtual void BeHitDelay(Vector3 pointHit, Vector3 dir, ShowHPType showHpType, List<ZombiePart> beHitPart)
    {
    }

    /// <summary>It cannot be hurt now.</summary>
    public virtual bool isImmune() => false;

    /// <summary>Changing, appearing or climbing: nothing that is shot off may interrupt it.</summary>
    public bool isSpecicalState() => false;

    /// <summary>Hands an arrow to the part that it stays in.</summary>
    public void CreateArrow(ZombiePartDetectOnHit part, Arrow arrow, BulletHit bulletHit)
    {
    }

    public void RemoveAllArrow()
    {
    }

    public void RemoveAllArrowOnPart(ZombiePart part)
    {
    }

    private void UpdateHits()
    {
    }
}
