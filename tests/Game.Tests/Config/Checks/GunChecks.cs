namespace SableFen.Game.Tests.Config;

public sealed class GunsAreComplete : ContentCheck
{
    private const int PartTypes = 6;

    public override IEnumerable<string> Faults() => Rows(Tables.configItem, gun =>
        Tables.configUpgradeItem.GetConfigById(gun.idItem) is null ? $"{gun.picName} has no battle numbers"
        : Tables.configWeaponAnim.GetConfigByAnimName(gun.animName) is null ? $"there is no animation {gun.animName}"
        : Text(gun.idName) ?? Text(gun.idDes) ?? Parts(gun.idItem));

    /// <summary>Every part needs every level from 1 to its highest, or the sum of a gun's stats stops at the gap.</summary>
    private static string? Parts(int gun)
    {
        for (var type = 0; type < PartTypes; type++)
        {
            var levels = Tables.configGunParts.Where(part => part.gun_id == gun && part.type == type).Select(part => part.level).Order();
            if (!levels.SequenceEqual(Enumerable.Range(1, levels.Count())) || !levels.Any())
            {
                return $"part {type} has the levels {string.Join(' ', levels)}";
            }
        }

        return null;
    }
}

public sealed class GunSoundsExist : ContentCheck
{
    public override IEnumerable<string> Faults() => Rows(Tables.configWeaponAnim, gun =>
    {
        int[] sounds = [gun.soundShootStart, gun.soundShoot, gun.soundShootEnd, gun.soundReload, gun.soundLoad];
        var missing = sounds.Where(sound => sound > 0 && Tables.configEff.GetPathByName(sound).Length == 0).ToList();
        return missing.Count == 0 ? null : $"there is no sound {string.Join(", ", missing)}";
    });
}
