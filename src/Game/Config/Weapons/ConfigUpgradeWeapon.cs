namespace SableFen.Game.Config;

public enum eTypeTarget
{
    FiveUp,
    FiveUpRight,
    FourUp,
    FourUpRight,
    Eight,
    Nine,
    Crosshair,
}

/// <summary>What a gun does in battle before parts, gloves and boosts.</summary>
public sealed partial class UpgradeWeaponRecord
{
    internal const string UsualHeatSteps = "49:100;75:75;99:50;100:25";

    [EmptyCell(0)]
    public byte idItem;

    [EmptyCell(0)]
    public int level,
        lockUpByRank;

    [EmptyCell(0)]
    public int damage,
        damage_PvP;

    [EmptyCell(0)]
    public ushort maxClip,
        maxClip_PvP;

    [EmptyCell(0)]
    public int price;

    [EmptyCell(0)]
    public byte priceType;

    /// <summary>Milliseconds between two shots.</summary>
    [EmptyCell(0)]
    public ushort fireRate,
        fireRate_PvP;

    /// <summary>Widest spread.</summary>
    [EmptyCell(0)]
    public float radius,
        radius_PvP;

    /// <summary>How far beside the shot line a hit still counts.</summary>
    [EmptyCell(0)]
    public float radiusCast,
        radiusCast_PvP;

    /// <summary>How a shot is resolved, and what it does to a limb.</summary>
    [EmptyCell(0)]
    public byte gunType,
        gunEffect;

    /// <summary>Cone of a shotgun or of automatic aim, and its pellets or targets.</summary>
    [EmptyCell(0)]
    public byte angle,
        bulletCount;

    [EmptyCell(0)]
    public byte dameTaken;

    /// <summary>Percent.</summary>
    [EmptyCell(0)]
    public byte fatalPercent;
    public string progressShow = "";

    [EmptyCell(0)]
    public ushort ammoPrice;

    [EmptyCell(0)]
    public byte ammoPriceType;

    /// <summary>How fast the spread opens while firing, and closes again.</summary>
    [EmptyCell(0)]
    public byte alphaUpRadius,
        alphaDownRadius,
        alphaDownRadius_PvP;

    [EmptyCell(false)]
    public bool canHoldBtnToFire;

    /// <summary>How many zombies one bullet passes through.</summary>
    [EmptyCell(0)]
    public byte penetrateLimit;

    [EmptyCell(false)]
    public bool armorPiercing;

    [EmptyCell(0)]
    public float trailSize;

    [EmptyCell(100)]
    public int ragdollPercent = 100;

    [EmptyCell(0)]
    public byte ragdollDistance;

    [EmptyCell(0)]
    public float ragdollForce;
    public eTypeTarget typeTarget;

    [EmptyCell(0)]
    public byte spriteCenter,
        spriteUp,
        upLocalY,
        spriteUpRight,
        upRightLocalY;

    /// <summary>A gun that has run hot: price of repair, and seconds until it is cool.</summary>
    [EmptyCell(100)]
    public int SoLuongDanTangOH100 = 100;

    [EmptyCell(100)]
    public uint GiaSuaSungOH100 = 100;

    [EmptyCell(100)]
    public int ThoiGianNguoiOH100 = 100;

    /// <summary>Steps "heat:damage percent", joined by ";". An empty cell means the usual ones.</summary>
    public string DamageDesOH = UsualHeatSteps;

    /// <summary>Chances from 0 to 1.</summary>
    [EmptyCell(0)]
    public float instantKillOnHeadRate,
        instantKillOnBodyRate,
        iceBulletRate;

    [EmptyCell(0)]
    public float arrowVelocity,
        arrowSpeedRatio,
        arrowSize,
        arrowTrailSize;

    public UpgradeWeaponRecord Clone() => (UpgradeWeaponRecord)MemberwiseClone();
}

/// <summary>One row for each gun. Everybody gets the same row: change a copy.</summary>
public sealed partial class ConfigUpgradeWeapon() : GConfigDataTable<UpgradeWeaponRecord>("ConfigUpgradeItem")
{
    private readonly Dictionary<int, UpgradeWeaponRecord> dict_gundetails = [];

    public UpgradeWeaponRecord? GetConfigById(int idItem)
    {
        if (idItem < 1)
        {
            return null;
        }

        return dict_gundetails.TryGetValue(idItem, out var gun) ? gun : Remember(idItem);
    }

    /// <summary>The level says nothing: a gun grows by its parts.</summary>
    public UpgradeWeaponRecord? GetConfigByIdLevel(int idItem, int level) => GetConfigById(idItem);

    private UpgradeWeaponRecord? Remember(int idItem)
    {
        if (records.Find(row => row.idItem == idItem) is not { } gun)
        {
            return null;
        }

        return dict_gundetails[idItem] = gun;
    }
}
