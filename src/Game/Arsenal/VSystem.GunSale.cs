using SableFen.Game.Config;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Core;

/// <summary>One gun may be cheaper for a while; and a gun that the player has already is worth something else.</summary>
public sealed partial class VSystem
{
    internal static readonly TimeSpan SaleLength = TimeSpan.FromSeconds(DataPlayerDefault.Default_SaleInSeconds);

    public Countdown GunSaleWait => Countdown.Until(ref userData.timeSaleEnd, SaleLength, TimeForm.MilestoneSeconds);

    /// <summary>The gun costs less now. A sale whose time is over ends here.</summary>
    public bool IsGunSale(int id)
    {
        if (id == 0 || id != idGunSale || CheckHaveGun(id))
        {
            return false;
        }

        if (!GunSaleWait.IsOver)
        {
            return true;
        }

        idGunSale = 0;
        return false;
    }

    /// <summary>Whoever turns away from a gun's sale ends it, so he is asked first.</summary>
    public void AskToLeaveSale(Action leave) =>
        VMessageBox.instance.Show(
            VMessageType.Question,
            UiScreen.Say("Warning!"),
            $"{UiScreen.Say("Do you want to leave this offer")}\n{UiScreen.Say("The lower price ends when you leave.")}",
            AfterHiding(() =>
            {
                idGunSale = 0;
                SaveChange();
                leave();
            }),
            VMessageBox.instance.Hide
        );

    /// <summary>Pays what the gun is worth to somebody who has it.</summary>
    public void ConvertGunToRewards(ItemConfig gun)
    {
        if (ConfigManager.instance.configConvertGunToReward.GetConfigByGunPic(gun.picName) is not { } worth)
        {
            return;
        }

        string[] kinds = worth.RewardList.Split('|', StringSplitOptions.RemoveEmptyEntries);
        string[] amounts = worth.AmountList.Split('|', StringSplitOptions.RemoveEmptyEntries);
        if (kinds.Length != amounts.Length)
        {
            return;
        }

        for (int i = 0; i < kinds.Length; i++)
        {
            int amount = (int)VUtil.FloatParse(amounts[i]);
            if (amount <= 0)
            {
                continue;
            }

            switch (kinds[i])
            {
                case "GOLD":
                    AddPayMoney(amount);
                    break;
                case "CASH":
                    AddGameMoney(amount);
                    break;
                case "GRENADE":
                    UpdateGrenades(TradeFeature.Unknown, amount);
                    break;
                case "AIDKIT":
                    UpdateAidKit(TradeFeature.Unknown, amount);
                    break;
            }
        }
    }
}
