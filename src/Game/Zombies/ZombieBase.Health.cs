namespace SableFen.Game.Zombies;

/// <summary>A pool of health for each limb and one for all of it. Any of several may end a life.</summary>
public abstract partial class ZombieBase
{
    private const int MaxLostLimbs = 2;

    public int totalHP,
        curTotalHP;

    /// <summary>Total health before the last volley; full until the first one.</summary>
    public int saveOldHPBulletHit;

    public int curHeadHP,
        curBodyHP,
        curLArmHP,
        curRArmHP,
        curLLegHP,
        curRLegHP;

    /// <summary>How many limbs are lost. The third one kills.</summary>
    public int numOfDeadPart;

    public int armor;
    public float speedRegenArmor,
        rightAimBoss;

    public bool isDead() =>
        isDeadAlready
        || curTotalHP <= 0
        || curHeadHP <= 0
        || curBodyHP <= 0
        || numOfDeadPart > MaxLostLimbs
        || !Object.ActiveInScene
        || isDespawned;

    /// <summary>The head alone has killed it.</summary>
    public bool isDeadHeadShot() => curHeadHP <= 0 && curTotalHP >= 1 && curBodyHP >= 1 && numOfDeadPart <= MaxLostLimbs;

    /// <summary>The pool of this part is empty; for a shield, that none is carried.</summary>
    public bool isExplore(ZombiePart part) =>
        part == ZombiePart.Shield ? zombieEquipment?.hasShield != true : PoolOf(part) != Pool.None && this[PoolOf(part)] < 1;

    public bool isCrawl() => curLLegHP < 1 || curRLegHP < 1;

    private protected enum Pool
    {
        None,
        Head,
        Body,
        LArm,
        RArm,
        LLeg,
        RLeg,
    }

    private protected static Pool PoolOf(ZombiePart part) =>
        part switch
        {
            ZombiePart.Head => Pool.Head,
            ZombiePart.BodyUpper or ZombiePart.BodyBelow => Pool.Body,
            ZombiePart.LeftArmUpper or ZombiePart.LeftArmBelow => Pool.LArm,
            ZombiePart.RightArmUpper or ZombiePart.RightArmBelow => Pool.RArm,
            ZombiePart.LeftLegUpper or ZombiePart.LeftLegBelow => Pool.LLeg,
            ZombiePart.RightLegUpper or ZombiePart.RightLegBelow => Pool.RLeg,
            _ => Pool.None,
        };

    private protected ref int this[Pool pool]
    {
        get
        {
            switch (pool)
            {
                case Pool.Head:
                    return ref curHeadHP;
                case Pool.Body:
                    return ref curBodyHP;
                case Pool.LArm:
                    return ref curLArmHP;
                case Pool.RArm:
                    return ref curRArmHP;
                case Pool.LLeg:
                    return ref curLLegHP;
                case Pool.RLeg:
                    return ref curRLegHP;
                default:
                    throw new ArgumentOutOfRangeException(nameof(pool));
            }
        }
    }
}
