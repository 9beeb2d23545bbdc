/*
 * Holds one zombie's state during a battle, built from its table row. The constructor scales the
 * pools by the battle's bias and turns table units into those of the simulation: percent into
 * shares, milliseconds into seconds, degrees into radians. After that the class decides nothing by
 * itself: the simulation writes the settable values, and the derived ones are worked out anew at
 * each read, so nothing needs refreshing after a change. Its moments in time are on the battle's
 * clock.
 */
using SableFen.Balance.Design;
using SableFen.Balance.Tables;

namespace SableFen.Balance.Battle;

/// <summary>A zombie in the street: where it is, what is left of it, what it does next.</summary>
public sealed class Enemy
{
    public Enemy(GameData data, Row row, double bias, double distance, double bearing, double now, double appearance)
    {
        Kind = Design.Zombies.OfModel(row.Int("zombieType"));
        // Cuts off fractions: 105 at a bias of 1.25 becomes 131. Hat, shield, damage and speed
        // don't pass through here, so the bias leaves them alone.
        int Scaled(string pool) => (int)(row.Int(pool) * bias);
        MaxHealth = Scaled("totalHP");
        Health = MaxHealth;
        Body = Scaled("bodyHP");
        // A pool of 0 becomes infinite, so that the limb can't be shot off; as 0 it would count as
        // lost from the start. The left side's pool serves both sides.
        double Limb(string pool) => Scaled(pool) > 0 ? Scaled(pool) : double.PositiveInfinity;
        LeftArm = RightArm = Limb("lArmHP");
        LeftLeg = RightLeg = Limb("lLegHP");
        HeadShare = row.Int("headHP") / 100.0;
        AttackDamage = row.Int("damage");
        AttackInterval = row.Int("attackSpeed") / 1000.0;
        Speed = row.Number("moveSpeed");

        // Takes the first number of the scale. The invariant culture reads a decimal point alike
        // under any regional settings.
        Size = double.Parse(row["strLocalScale"].Split(';')[0], System.Globalization.CultureInfo.InvariantCulture);
        Hat = row.Int("hatId") is var hat and > 0 ? data.Equipment[hat].Int("Hp") : 0;
        Shield = row.Int("shieldId") is var shield and > 0 ? data.Equipment[shield].Int("Hp") : 0;
        FullArmour = (int)(row.Int("armor") * bias);
        Armour = FullArmour;
        // Divides the unscaled armour, so the bias doesn't lengthen it: 100 at a speed of 20 gives
        // 5 seconds.
        ArmourSeconds = FullArmour > 0 ? row.Int("armor") / row.Number("speedRegenArmor") : 0;
        Distance = distance;
        Bearing = bearing * Math.PI / 180;
        MovesAt = now + appearance;
    }

    public Kind Kind { get; }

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

    /// <summary>
    /// The largest value means that no attack is due yet.
    /// </summary>
    public double NextAttack { get; set; } = double.MaxValue;

    public double BurnsUntil { get; set; }

    public double BurnPerSecond { get; set; }

    /// <summary>
    /// Keeps the living in the street: ClearBodies removes whoever has reached this moment.
    /// </summary>
    public double LeavesAt { get; set; } = double.MaxValue;

    public double ThrowsAt { get; set; }

    public bool Dead { get; set; }

    public bool Angry { get; set; }

    public bool KilledByHead { get; set; }

    /// <summary>It still climbs out of something, or a bullet has stopped it.</summary>
    public bool Stands(double now) => now < MovesAt;

    /// <summary>
    /// The player is the origin: a bearing of 0 gives X = 0 and Z = Distance.
    /// </summary>
    public double X => Distance * Math.Sin(Bearing);

    public double Z => Distance * Math.Cos(Bearing);

    /// <summary>
    /// Below 1, not at 0: a limb with 0.4 left is already gone.
    /// </summary>
    public int LostLimbs => (LeftArm < 1 ? 1 : 0) + (RightArm < 1 ? 1 : 0) + (LeftLeg < 1 ? 1 : 0) + (RightLeg < 1 ? 1 : 0);

    /// <summary>
    /// Two lost limbs are survived, the third is not. The scaled body pool must be at least 1, or
    /// this is true from the start. Reading it doesn't set Dead.
    /// </summary>
    public bool IsFinished => Health <= 0 || Body <= 0 || LostLimbs > 2;

    /// <summary>Seconds until it can hurt the player. A boss is never the most urgent: who comes with him falls faster.</summary>
    public double Threat => Math.Max(Kind.Boss ? 4 : 0, (Distance - Kind.Reach) / Math.Max(0.2, Speed));

    /// <summary>It comes round a corner and is seen from here on.</summary>
    public double SeenFrom { get; init; } = double.MaxValue;

    public bool IsSeen => Distance < SeenFrom;
}
