namespace SableFen.Balance.Design;

/// <summary>
/// Guns between players. Slow guns fire faster than at the dead and fast ones slower, and all deal about the same in a second,
/// later ones a little more: a newcomer who never misses ends another in about one.
/// </summary>
public static class Duels
{
    private const double PerSecond = 500,
        PerDistrict = 0.05,
        Slower = 1.45;

    /// <summary>Pellets that hit at the distance between two covers.</summary>
    private const double PelletsHit = 0.5;

    /// <summary>The part of a newcomer's health that a blast takes with all its pellets: nobody falls to the first.</summary>
    private const double OfBlast = 0.9;

    /// <summary>The gun as fighters carry it.</summary>
    public static Gun Fit(Gun gun)
    {
        var isPellets = gun.Fire == Fire.Pellets;
        var interval = isPellets ? Math.Clamp(gun.Interval, 500, 700) : Math.Clamp((int)(Slower * gun.Interval), 110, 260);
        var perSecond = PerSecond * (1 + (PerDistrict * (Math.Max(gun.District, 1) - 1)));
        var damage = perSecond * interval / 1000;
        return gun with
        {
            Interval = interval,
            Damage = isPellets
                ? (int)Math.Min(damage / (gun.Count * PelletsHit), OfBlast * Gears.LeastHealth / gun.Count)
                : (int)Math.Round(damage),
            Clip = Math.Max(gun.Clip, isPellets ? 6 : 2 * Gears.FewestHits),
        };
    }

    /// <summary>
    /// How much of its bonus in the campaign a part adds here. With less, upgraded shotguns would deal no more than the least that
    /// a hit takes from a rival with good gear.
    /// </summary>
    public const double PartBonus = 0.5;
}
