/*
 * Builds the screen cases for the loadout before a battle: as the player has it, with its help
 * open, and with guns, armour and boosts that ShowStocked writes into Sys before the screen opens.
 */
using SableFen.Game.Arsenal.Loadout;
using SableFen.Game.PlayerData;

namespace SableFen.Screens;

public static partial class ScreenCatalogue
{
    private static ScreenCase[] Loadout =>
        [
            Case<BattleEquip>(loadout => loadout.ShowMe()),
            Case<BattleEquip>("stocked", ShowStocked),
            Case<BattleEquip>("help", loadout =>
            {
                loadout.ShowMe();
                // Help is switched on directly, after ShowMe, so that opening the screen cannot
                // hide it again.
                loadout.Object.Below("Help")!.Active = true;
            }),
        ];

    private static void ShowStocked(BattleEquip loadout)
    {
        Sys.userData.guns[1] = new InfoGun { gun_id = 1 };
        Sys.userData.equipedItems = new() { [0] = 1, [1] = 2 };
        Sys.userData.curArmor = 1;
        Sys.userData.armor[1] = new InfoArmor { level = 3, durability = 20 };
        Sys.AddBoostItems(BoostItems.NoLimitBullet, 1, invi: true);
        Sys.AddBoostItems(BoostItems.IncreaseDamage50, 12, invi: true);
        Sys.AddBoostItems(BoostItems.DoubleFatalRate, 2, invi: true);
        // Trial boosts are added by a call of their own, apart from the owned ones above.
        Sys.AddBoostItemTrial(BoostItems.NeverReload, 3);
        Sys.AddBoostItemTrial(BoostItems.DoubleGold, 1, 23, 59, 1);
        loadout.ShowMe();
    }
}
