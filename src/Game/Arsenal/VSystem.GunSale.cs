using SableFen.Game.Config;
using SableFen.Game.Events;
using SableFen.Game.PlayerData;
using SableFen.Game.Seasons;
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

    /// <summary>What a gun is worth to somebody who has it.</summary>
    public static IEnumerable<EventReward> ConvertGunToRewards(ItemConfig gun)
    {
        ConfigConvertGunToRewardRecord? worth = ConfigManager.instance.configConvertGunToReward.GetConfigByGunPic(gun.picName);
        string[] kinds = Split(worth?.RewardList),
            amounts = Split(worth?.AmountList);
        return kinds.Length == amounts.Length ? kinds.Zip(amounts, Reward).Where(reward => reward.number > 0) : [];

        static string[] Split(string? list) => list?.Split('|', StringSplitOptions.RemoveEmptyEntries) ?? [];

        static EventReward Reward(string kind, string amount) =>
            new(SeasonRewards.ItemTypes.GetValueOrDefault(kind, LazyEventRewardEnum.NONE), (int)VUtil.FloatParse(amount));
    }
}
