/*
 * Tells which part of a body a bullet meets. At divides the bullet's offsets by the body's size,
 * so one set of measures serves every scale, then tests the head, the trunk with its arms, and the
 * legs, in that order. Aim scales the same measures back up into a height to shoot at.
 */
namespace SableFen.Balance.Design;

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
    public static readonly HitShape Man = new(1.62, 0.12, 1.48, 0.9, 0.21, 0.36, true);
    public static readonly HitShape Low = new(0.62, 0.12, 0.72, 0.35, 0.16, 0.16, true);
    public static readonly HitShape Lump = new(0.85, 0.12, 0.8, 0.0, 0.3, 0.3, false);
    public static readonly HitShape Above = new(2.75, 0.13, 3.0, 2.6, 0.3, 0.4, false);
    public static readonly HitShape Wings = new(2.1, 0.09, 2.2, 1.95, 0.16, 0.34, false);
    public static readonly HitShape Giant = new(3.1, 0.26, 2.8, 1.4, 0.6, 1.0, true);

    /// <summary>Aiming points: the middle of the head and of the chest.</summary>
    public double Aim(bool head, double size) => size * (head ? HeadHeight : (Top + Hip) / 2);

    public HitZone At(double side, double height, double size, double thickness)
    {
        double x = Math.Abs(side) / size,
            y = height / size,
            slack = thickness / size;
        // The head goes first because it can lie inside the trunk's band: Low's is centred at
        // 0.62, between Hip 0.35 and Top 0.72.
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

        // Slack widens the legs but never reaches below the ground.
        return Legs && y > 0 && y <= Hip && x < HalfWidth + slack
            ? (side < 0 ? HitZone.LeftLeg : HitZone.RightLeg)
            : HitZone.None;
    }
}
