using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Config.LazyEventRewardEnum;

namespace SableFen.Game.Events;

/// <summary>What is about to be cleared, with a day or with an event, is paid first, and the player reads what came.</summary>
public sealed partial class LazyEventController
{
    /// <summary>Paid, and still to be read.</summary>
    private readonly List<EventReward> kept = [];

    /// <summary>The event that has ended, while its rest is being paid.</summary>
    private LiveEvent? ended;

    /// <param name="pay">Only what it adds to the balances is noted here.</param>
    internal void PayFirst(Action pay)
    {
        bool isQueued = kept.Count > 0;
        Game.Earned += Note;
        pay();
        Game.Earned -= Note;
        GuiManager.instance?.textChangeEff.Clear(); // The box tells it all.
        if (!isQueued && kept.Count > 0)
        {
            PopupController.Instance?.Push(Show, POPUP_NAME.RECALLREWARD, POPUP_TYPE.CONTROLLER, DISPLAY_TYPE.ANYWHERE);
        }

        void Note(VirtualCurrency currency, int amount) =>
            kept.Add(
                new EventReward(
                    currency == VirtualCurrency.CASH ? CASH
                        : currency == VirtualCurrency.GOLD ? GOLD
                        : TOKEN,
                    amount
                )
            );

        void Show(object[] _)
        {
            GuiManager.instance.Get<BattlePassCollectAll>().ShowReward([.. kept], UiScreen.Say("Kept for you"));
            kept.Clear();
        }
    }

    /// <summary>
    /// Once the next event is known, the player is in the last one again for as long as it takes to pay what he had reached there.
    /// It may have ended while the game was closed.
    /// </summary>
    internal void PayEnded()
    {
        if (!IsKnown || Settings.Stored?.Name == current.Name)
        {
            return;
        }

        // Everybody's event goes on behind a new player's own pass.
        if (!current.IsOwnPass && Settings.Stored is { } last)
        {
            ended = last;
            ReInitAllStaticVariables();
            PayFirst(ClaimRest);
            ended = null;
            ReInitAllStaticVariables();
        }

        Settings.SaveEventStaticInfoDB();
    }

    private void ClaimRest()
    {
        Game.dailyQuestManager.PayFinished();
        Game.eventQuestManager.PayFinished();
        Game.BattlePassQuestManager.PayFinished();
        List<EventReward> goods = CollectAll();
        foreach (int rank in GetListRank().Select(row => (int)row.RandId).OrderDescending()) // The fourth opens the rest.
        {
            EventReward[] prizes =
            [
                .. GetRewardRank(rank).SelectMany(row => Named(new EventReward(row.RewardId, row.Number)).OrSubstitute()),
            ];
            goods.AddRange(ClaimRank(rank) ? prizes.Where(one => !HasOwnBox(one)) : []);
        }

        while ((OpenCrate((int)LazyEventCrate.EPIC) ?? OpenCrate((int)LazyEventCrate.CHEAP)) is { } crate)
        {
            goods.AddRange(crate.Select(one => Named(new EventReward(one.rewardId, one.amount))));
        }

        kept.RemoveAll(one => one.type == TOKEN); // They have been spent, or are worth nothing any more.
        kept.AddRange(goods.Where(one => one.type is not (CASH or GOLD or TOKEN)));

        static bool HasOwnBox(EventReward reward) => reward.type is FARM_SKIN or PAY_SKIN or GLOVE;
    }
}
