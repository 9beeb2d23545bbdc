/*
 * Checks the gear tables and the damage limits that tie gear points to gun damage. Faults joins
 * one test of the first six rows with row checks for pieces, bands and shotguns, each of which
 * returns its first fault or null. Bands and shotguns use gear points as the wearer's health.
 */
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

/// <summary>
/// Every slot has a first piece, every level makes a piece better, a kill takes 6 to 12 body hits, and no gun as sold kills in one blast.
/// Upgrades of shotguns pay off against middling gear.
/// </summary>
public sealed class GearCanBeWorn : ContentCheck
{
    private const int FewestHits = 6,
        MostHits = 12;

    public override IEnumerable<string> Faults()
    {
        GearType[] first = [.. Tables.configGear.Take(6).Select(gear => gear.gearType)];
        // Six distinct types, none of them Total, are needed in the first six rows; two pieces of
        // one type there leave another slot without any.
        string[] starting =
            first.Distinct().Count() == 6 && !first.Contains(GearType.Total) ? [] : ["The first six rows leave a slot bare."];
        return
        [
            .. starting,
            .. Rows(Tables.configGear, OfPiece),
            .. Rows(Tables.configDamageLimitByGear, OfBand),
            .. Rows(Tables.configUpgradeItem, OfShotgun),
        ];
    }

    private static string? OfPiece(GearRecord gear)
    {
        List<GearUpgradeRecord> levels = Tables.configGearUpgrade.GetConfigsById(gear.gearId) ?? [];
        // Levels must stand in the table in order from 1, as the next case compares neighbouring
        // rows. The last level may cost nothing, hence SkipLast.
        return levels.Count == 0 || levels.Index().Any(row => row.Item.level != row.Index + 1) ? "its levels have gaps"
            : levels.Zip(levels.Skip(1)).Any(pair => pair.First.gearPoint >= pair.Second.gearPoint)
                ? "a level does not make it better"
            : levels.SkipLast(1).Any(row => row.priceMedal < 1) ? "a level costs nothing"
            : Text(gear.nameId);
    }

    /// <summary>A hit may be nine percent above the gun's damage.</summary>
    private static string? OfShotgun(UpgradeWeaponRecord gun)
    {
        if (gun.gunType != (int)GunType.ShotGun)
        {
            return null;
        }

        // Relies on the table's order: the first row serves as the newcomer's band, the one at
        // half the length as middling gear.
        DamageLimitByGearRecord[] bands = [.. Tables.configDamageLimitByGear];
        DamageLimitByGearRecord newcomer = bands[0],
            middle = bands[bands.Length / 2];
        var best = new GunPowerCalculator(gun.idItem, null);
        best.Calculate();
        int upgraded = best.GetUpgradeRec((int)RegionMissionType.PvP)!.damage;
        // The limit applies to each pellet, not to the blast: 8 pellets held to 10 take 80, which
        // must stay below the band's lowest gear.
        return gun.bulletCount * newcomer.Limit((int)(1.09f * gun.damage_PvP)) >= newcomer.MinGear
                ? $"gun {gun.idItem} kills a newcomer in one blast"
            : middle.Limit(upgraded) <= middle.Limit(gun.damage_PvP)
                ? $"upgrades of gun {gun.idItem} add nothing against {middle.MinGear} gear points"
            : null;
    }

    private static string? OfBand(DamageLimitByGearRecord band)
    {
        bool follows = band.Id == 1 || Tables.configDamageLimitByGear.Any(other => other.MaxGear == band.MinGear - 1);
        return !follows ? "there is a gap before it"
            : Hits(band.MaxGear, band.MinDamage) > MostHits ? "the weakest gun needs too many hits"
            : Hits(band.MinGear, band.MaxDamage) < FewestHits ? "the strongest gun needs too few hits"
            : null;

        // Rounds up, since a part of a hit is still a hit: 100 health at 30 damage gives 129 / 30
        // = 4.
        static int Hits(int health, int damage) => (health + damage - 1) / damage;
    }
}
