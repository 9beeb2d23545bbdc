using System.Globalization;
using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>Finds guns by their pictures.</summary>
public sealed partial class VSystem
{
    private const int NormalShot = 1,
        ShotgunShot = 2;

    public int GetGunID(string picName) => ConfigManager.instance.configItem.GetConfigByName(picName)?.idItem ?? -1;

    /// <summary>The skin that an icon shows: AK47_3 shows the third. -1 for what is no skin of a gun.</summary>
    public int GetSkinIndex(string picName, string iconName) =>
        GetGunID(picName) != -1
        && int.TryParse(
            iconName[(iconName.LastIndexOf('_') + 1)..],
            NumberStyles.Integer,
            CultureInfo.InvariantCulture,
            out int skin
        )
            ? skin
            : -1;

    /// <summary>Pictures of the best guns that the player owns, one that shoots straight and one shotgun. A name stays when there is none.</summary>
    public void GetMaxGunNames(ref string rifleGun, ref string shotGun)
    {
        foreach (ItemConfig gun in ConfigManager.instance.configItem.records)
        {
            if (!CheckHaveGun(gun.idItem))
            {
                continue;
            }

            switch (ConfigManager.instance.configUpgradeItem.GetConfigById(gun.idItem)?.gunType)
            {
                case NormalShot:
                    rifleGun = gun.picName;
                    break;
                case ShotgunShot:
                    shotGun = gun.picName;
                    break;
            }
        }
    }
}
