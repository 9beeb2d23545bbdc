/*
 * Checks each gun from several sides: its rows in the other tables, its parts, its shooting
 * numbers, its sounds, its model and clips, and the offers that recommend it. Each class runs one
 * table through Rows with a function that returns a fault or null. The cases stand in order, so a
 * row reports only its first fault and later cases can build on earlier ones.
 */
using SableFen.Engine;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;

namespace SableFen.Game.Tests.Config;

public sealed class GunsAreComplete : ContentCheck
{
    private const int PartTypes = 6;

    /// <summary>
    /// Battle numbers are found by the item's id, the animation row by its name. The texts and
    /// parts are looked at only when both exist, and ?? stops at the first fault.
    /// </summary>
    public override IEnumerable<string> Faults() => Rows(Tables.configItem, gun => Tables.configUpgradeItem.GetConfigById(
                gun.idItem
            )
                is null
                ? $"{gun.picName} has no battle numbers"
            : Tables.configWeaponAnim.GetConfigByAnimName(gun.animName) is null ? $"there is no animation {gun.animName}"
            : Text(gun.idName) ?? Text(gun.idDes) ?? Parts(gun.idItem));

    /// <summary>Every part needs every level from 1 to its highest, or the sum of a gun's stats stops at the gap.</summary>
    private static string? Parts(int gun)
    {
        for (var type = 0; type < PartTypes; type++)
        {
            // A lazy query: each use below filters and sorts the table again.
            var levels = Tables
                .configGunParts.Where(part => part.gun_id == gun && part.type == type)
                .Select(part => part.level)
                .Order();
            // Compares the sorted levels with 1 to their count: 1 2 4 fails against 1 2 3, and so
            // does 1 2 2. No levels at all would equal the empty range, so Any must catch that
            // case.
            if (!levels.SequenceEqual(Enumerable.Range(1, levels.Count())) || !levels.Any())
            {
                return $"part {type} has the levels {string.Join(' ', levels)}";
            }
        }

        return null;
    }
}

/// <summary>A gun that holds or passes nothing would be a stick.</summary>
public sealed class GunsCanShoot : ContentCheck
{
    public override IEnumerable<string> Faults() => Rows(Tables.configUpgradeItem, gun => gun.maxClip < 1
                ? $"no bullet goes into gun {gun.idItem}"
            : gun.penetrateLimit < 1 ? $"bullets of gun {gun.idItem} hit nothing"
            : gun.alphaDownRadius < 1 ? $"the spread of gun {gun.idItem} never closes"
            : null);
}

public sealed class GunSoundsExist : ContentCheck
{
    public override IEnumerable<string> Faults() => Rows(Tables.configWeaponAnim, gun =>
        {
            int[] sounds = [gun.soundShootStart, gun.soundShoot, gun.soundShootEnd, gun.soundReload, gun.soundLoad];
            // Zero or less stands for no sound and is passed over. Other ids are looked up in
            // configEff, where an empty path counts as missing; all such ids go into one message.
            var missing = sounds.Where(sound => sound > 0 && Tables.configEff.GetPathByName(sound).Length == 0).ToList();
            return missing.Count == 0 ? null : $"there is no sound {string.Join(", ", missing)}";
        });
}

/// <summary>A gun is seen and handled: its model, and every movement of hands, gun and view that its row names.</summary>
public sealed class GunsCanBeHeld : ContentCheck
{
    private const string NoClip = "None";

    public override IEnumerable<string> Faults() => Rows(Tables.configItem, gun =>
        {
            if (!Templates.Has(GunLoader.ModelFolder + gun.prefabName))
            {
                return $"{gun.picName} has no model {gun.prefabName}";
            }

            var row = Tables.configWeaponAnim.GetConfigByAnimName(gun.animName);
            // Without an animation row there are no clips to test here; GunsAreComplete reports
            // that row.
            string[] clips = row is null
                ? []
                :
                [
                    row.handIdle,
                    row.handShootStart,
                    row.handShootIdle,
                    row.handShootEnd,
                    row.handReload,
                    row.handChangeGunUp,
                    row.handChangeGunDown,
                    row.handSniperLoad,
                    row.handSniperZoomIn,
                    row.handSniperZoomOut,
                    row.gunIdle,
                    row.gunShootStart,
                    row.gunShootIdle,
                    row.gunShootEnd,
                    row.gunReload,
                    row.gunChangeGunUp,
                    row.gunChangeGunDown,
                    row.gunSniperLoad,
                    row.gunSniperZoomIn,
                    row.gunSniperZoomOut,
                    row.AnimCamShotStart,
                    row.AnimCamShot,
                    row.AnimCamShotEnd,
                ];
            // Find gives null when every clip loads, so the pattern matches only a real gap, and
            // only the first one is named. The name None is exempt from loading.
            return Array.Find(clips, clip => clip != NoClip && Clips.Load(clip) is null) is { } missing
                ? $"{gun.picName} has no clip {missing}"
                : null;
        });
}

/// <summary>The battle looks for the mission and the gun, the region screen for the price; whatever is missing makes no offer.</summary>
public sealed class GunOffersCanBeMade : ContentCheck
{
    public override IEnumerable<string> Faults() => Rows(Tables.configRecommendGun, offer =>
        {
            ItemConfig? gun = Tables.configItem.GetConfigByName(offer.gunImage);
            // The price type picks the field: priceUnlock for PriceTypePay, price for any other.
            // An unknown gun yields 0, so the null case below must come before the price case to
            // give the right message.
            int price = offer.priceType == (int)PriceType.PriceTypePay ? gun?.priceUnlock ?? 0 : gun?.price ?? 0;
            // Missions count from 1 within their region and type, so with 5 of them a missionId of
            // 0 or 6 is a fault.
            int missions = Tables
                .configRegionMission.GetConfigByRegion(offer.regionId, (RegionMissionType)offer.missionType)
                .Count;
            return gun == null ? $"there is no gun {offer.gunImage}"
                : price == 0 ? $"{offer.gunImage} has no price of type {offer.priceType}"
                : gun.levelUnlock > offer.regionId ? $"{offer.gunImage} is sold from region {gun.levelUnlock} on"
                : offer.missionId < 1 || offer.missionId > missions ? $"region {offer.regionId} has {missions} such missions"
                : offer.offerRate1 <= offer.offerRate2 ? "the second discount is never reached"
                : null;
        });
}
