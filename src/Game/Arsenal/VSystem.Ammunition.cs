using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;

namespace SableFen.Game.Core;

/// <summary>Bullets in stock. Reloading in a battle costs none of them.</summary>
public sealed partial class VSystem
{
    private const int WarningTitle = 5262,
        NotEnoughText = 3012;

    /// <summary>A full clip; a reload costs nothing of the stock.</summary>
    public int ReloadAmmo(int currentBullet, int clipSize, int idGun) => clipSize;

    /// <summary>What there is to reload with: a clip, for every gun in the table.</summary>
    public int GetCurBulletGun(int idGun) => ConfigManager.instance.configUpgradeItem.GetConfigById(idGun)?.clipSize ?? 0;

    /// <summary>The player can pay for a clip of the gun.</summary>
    public bool CheckCanBuySomeBullet(int idItem) =>
        ConfigManager.instance.configUpgradeItem.GetConfigById(idItem) is { } gun
        && (gun.ammoPriceType == (int)PriceType.PriceTypeGame ? gameMoney : payMoney) >= gun.ammoPrice;

    public void AddBulletGun(int idGun, int bulletAdd)
    {
        userData.ammoInventory[idGun] = userData.ammoInventory.GetValueOrDefault(idGun) + bulletAdd;
        isGameResourceChanged = true;
        CallAmmoChange();
    }

    /// <summary>Buys a clip. Trials of the crossbow hand theirs out.</summary>
    public void BuySomeBullet(int idItem)
    {
        if (ConfigManager.instance.configUpgradeItem.GetConfigById(idItem) is not { } gun)
        {
            return;
        }

        bool isTrial =
            gameCurState == GameState.GAME_STATE_ACTION_PHRASE
            && missiontype
                is MissionType.CrossbowEventTrialTarget
                    or MissionType.CrossbowEventTrialZombie
                    or MissionType.CrossbowEventTrialBullseye;
        if (!isTrial && gun.ammoPrice > 0)
        {
            if (!CheckCanBuySomeBullet(idItem))
            {
                Tell(VUtil.GetString(NotEnoughText), title: VUtil.GetString(WarningTitle));
                return;
            }

            if (gun.ammoPriceType == (int)PriceType.PriceTypeGame)
            {
                AddGameMoney(-gun.ammoPrice, TradeFeature.BuyBullet);
            }
            else
            {
                AddPayMoney(-gun.ammoPrice, TradeFeature.BuyBullet);
            }
        }

        AddBulletGun(idItem, gun.clipSize);
        questManager.Counter(QuestType.AmmoGun, idItem);
    }
}
