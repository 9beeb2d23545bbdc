using SableFen.Balance.Design;
using SableFen.Balance.Tables;

namespace SableFen.Balance.Battle;

/// <summary>A zombie in the street: where it is, what is left of it, what it does next.</summary>
public sealed class Enemy
{
    public Enemy(GameData data, Row row, double bias, double distance, double bearing, double now, double appearance)
    {
        Kind = Design.Zombies.Kinds.First(kind => kind.Model == row.Int("zombieType"));
        int Scaled(string pool) => (int)(row.Int(pool) * bias);
        MaxHealth = Scaled("totalHP");
        Health = MaxHealth;
        Body = Scaled("bodyHP");
        double Limb(string pool) => Scaled(pool) > 0 ? Scaled(pool) : double.PositiveInfinity;
        LeftArm = RightArm = Limb("lArmHP");
        LeftLeg = RightLeg = Limb("lLegHP");
        HeadShare = row.Int("headHP") / 100.0;
        AttackDamage = row.Int("damage");
        AttackInterval = row.Int("attackSpeed") / 1000.0;
        Speed = row.Number("moveSpeed");

        Size = double.Parse(row["strLocalScale"].Split(';')[0], System.Globalization.CultureInfo.InvariantCulture);
        Hat = row.Int("hatId") is var hat and > 0 ? data.Equipment[hat].Int("Hp") : 0;
        Shield = row.Int("shieldId") is var shield and > 0 ? data.Equipment[shield].Int("Hp") : 0;
        FullArmour = (int)(row.Int("armor") * bias);
        Armour = FullArmour;
        ArmourSeconds = FullArmour > 0 ? row.Int("armor") / row.Number("speedRegenArmor") : 0;
        Distance = distance;
        Bearing = bearing * Math.PI / 180;
        MovesAt = now + appearance;
        BodyShape = HitShape.Of(Kind);
        AttackRange = Kind.Name switch
        {
            "bilge" => 11,
            "apothecary" => 12,
            "hound" => 3.7,
            "bat" => 3,
            _ when Kind.Boss => 5,
            _ => 2.5,
        };
    }

    public Kind Kind { get; }

    public HitShape BodyShape { get; }

    public int MaxHealth { get; }

    public double Health { get; set; }

    public double Body { get; set; }

    public double LeftArm { get; set; }

    public double RightArm { get; set; }

    public double LeftLeg { get; set; }

    public double RightLeg { get; set; }

    public double HeadShare { get; }

    public int AttackDamage { get; }

    public double AttackInterval { get; }

    public double Speed { get; set; }

    public double Size { get; }

    public double Hat { get; set; }

    public double Shield { get; set; }

    public double Armour { get; set; }

    public int FullArmour { get; }

    public double ArmourSeconds { get; }

    public double ArmourBackAt { get; set; }

    public double Distance { get; set; }

    /// <summary>Radians from the player's straight view.</summary>
    public double Bearing { get; }

    public double MovesAt { get; set; }

    public double NextAttack { get; set; } = double.MaxValue;

    public double BurnsUntil { get; set; }

    public double BurnPerSecond { get; set; }

    public double LeavesAt { get; set; } = double.MaxValue;

    public double ThrowsAt { get; set; }

    public bool Dead { get; set; }

    public bool Angry { get; set; }

    public bool KilledByHead { get; set; }

    /// <summary>It still climbs out of something, or a bullet has stopped it.</summary>
    public bool Stands(double now) => now < MovesAt;

    public double X => Distance * Math.Sin(Bearing);

    public double Z => Distance * Math.Cos(Bearing);

    public int LostLimbs => (LeftArm < 1 ? 1 : 0) + (RightArm < 1 ? 1 : 0) + (LeftLeg < 1 ? 1 : 0) + (RightLeg < 1 ? 1 : 0);

    public bool IsFinished => Health <= 0 || Body <= 0 || LostLimbs > 2;

    /// <summary>Seconds until it can hurt the player. A boss is never the most urgent: who comes with him falls faster.</summary>
    public double Threat => Math.Max(Kind.Boss ? 4 : 0, (Distance - AttackRange) / Math.Max(0.2, Speed));

    /// <summary>It comes round a corner and is seen from here on.</summary>
    public double SeenFrom { get; init; } = double.MaxValue;

    public bool IsSeen => Distance < SeenFrom;

    /// <summary>How close it must come: arm's length, a spit, a throw.</summary>
    public double AttackRange { get; }
}

public enum HitZone
{
    None,
    Head,
    Body,
    LeftArm,
    RightArm,
    LeftLeg,
    RightLeg,
}

/// <summary>What a bullet can meet, in metres for a body of size 1.</summary>
public sealed record HitShape(
    double HeadHeight,
    double HeadRadius,
    double Top,
    double Hip,
    double HalfWidth,
    double ArmWidth,
    bool Legs
)
{
    private static readonly HitShape Man = new(1.62, 0.12, 1.48, 0.9, 0.21, 0.36, true);
    private static readonly HitShape Low = new(0.62, 0.12, 0.72, 0.35, 0.16, 0.16, true);
    private static readonly HitShape Lump = new(0.85, 0.12, 0.8, 0.0, 0.3, 0.3, false);
    private static readonly HitShape Above = new(2.75, 0.13, 3.0, 2.6, 0.3, 0.4, false);
    private static readonly HitShape Wings = new(2.1, 0.09, 2.2, 1.95, 0.16, 0.34, false);
    private static readonly HitShape Giant = new(3.1, 0.26, 2.8, 1.4, 0.6, 1.0, true);

    public static HitShape Of(Kind kind) =>
        kind.Name switch
        {
            "hound" => Low,
            "drowned" or "toad" => Lump,
            "rafter" => Above,
            "bat" => Wings,
            _ => kind.Boss ? Giant : Man,
        };

    /// <summary>Aiming points: the middle of the head and of the chest.</summary>
    public double Aim(bool head, double size) => size * (head ? HeadHeight : (Top + Hip) / 2);

    public HitZone At(double side, double height, double size, double thickness)
    {
        double x = Math.Abs(side) / size,
            y = height / size,
            slack = thickness / size;
        if ((x * x) + ((y - HeadHeight) * (y - HeadHeight)) < (HeadRadius + slack) * (HeadRadius + slack))
        {
            return HitZone.Head;
        }

        if (y > Hip - slack && y < Top + slack)
        {
            return x < HalfWidth + slack ? HitZone.Body
                : x < ArmWidth + slack ? (side < 0 ? HitZone.LeftArm : HitZone.RightArm)
                : HitZone.None;
        }

        return Legs && y > 0 && y <= Hip && x < HalfWidth + slack
            ? (side < 0 ? HitZone.LeftLeg : HitZone.RightLeg)
            : HitZone.None;
    }
}
