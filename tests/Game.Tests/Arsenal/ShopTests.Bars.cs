/*
 * Checks that the damage bars rank the guns as their real damage does. One bar is fed with each
 * configured gun in turn, and its two meters are noted beside the damage that GunPowerCalculator
 * finds, once without upgrades and once in full. Only then are the guns of each list compared pair
 * by pair.
 */
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Battle.Player;
using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Tests.Arsenal;

public sealed partial class ShopTests
{
    /// <summary>As sold and fully upgraded, with all pellets of a shot; a battle-pass gun also as later regions hand it out.</summary>
    [Fact]
    public void Whichever_gun_hits_harder_has_the_longer_bar()
    {
        ControlWeaponStats bar = ControlWeaponStats.Add(
            GuiManager.instance.Object,
            ControlWeaponStats.GunStats.Damage,
            new Area(0f, 0f, 320f, 36f)
        );
        List<(string Gun, float Damage, float Length)> sold = [],
            built = [];
        foreach (ItemConfig gun in ConfigManager.instance.configItem.GetAllConfig())
        {
            foreach (int region in ConfigManager.instance.configBattlePassGun.IsBpGun(gun.idItem) ? (int[])[1, 3, 6] : [1])
            {
                // The region is written before SetData and Harm, so that bar and calculation start
                // from the same state.
                Game.userData.gunReceiveRegion[gun.idItem] = region;
                bar.SetData(gun.idItem);
                run.Pass(region > 1 ? 1f : 0f); // The bar of the same gun grows.
                sold.Add((gun.picName + region, Harm(gun.idItem, new int[(int)GunPartType.Total]), Length("Level")));
                built.Add((gun.picName + region, Harm(gun.idItem, null), Length("MaxLevel")));
            }
        }

        foreach (List<(string Gun, float Damage, float Length)> guns in (List<(string, float, float)>[])[sold, built])
        {
            Assert.All(guns, gun => Assert.InRange(gun.Length, 0.08f, 0.95f));
            // A gun must hit over 5% harder before its bar has to be longer: beside 100, a damage
            // of 104 is not judged, but 106 needs the strictly longer bar.
            Assert.Empty(
                from one in guns
                from other in guns
                where one.Damage > other.Damage * 1.05f && one.Length <= other.Length
                select $"{one} {other}"
            );
        }

        float Length(string meter) => bar.Object.Child(meter)!.Get<Meter>()!.Value;

        // Zeros for the parts give the gun as sold, and null gives the value that is held against
        // MaxLevel.
        static float Harm(int gun, int[]? parts)
        {
            var calculator = new GunPowerCalculator(gun, parts);
            calculator.Calculate();
            UpgradeWeaponRecord row = calculator.GetUpgradeRec(-1)!;
            // The row holds the damage of one pellet, so a shotgun is multiplied by its pellets:
            // 10 with 8 of them counts as 80.
            return row.damage * (row.gunType == (byte)GunType.ShotGun ? row.bulletCount : 1);
        }
    }
}
