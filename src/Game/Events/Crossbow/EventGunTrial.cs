using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;

namespace SableFen.Game.Events.Crossbow;

/// <summary>
/// The crossbow mini events: four weeks as cards, and the chosen one with its score, tickets and prizes. All of them bring pieces of
/// the crossbow.
/// </summary>
[Template("Prefab/UI/GuiManager/_UICamera/EventGunTrial")]
public sealed partial class EventGunTrial : GameScreen
{
    public const int GUNID_CROSSBOW_HARDCODE = Battle.Player.GUNID.Crossbow_001;

    private const int TitleConfirm = 3005,
        TextBuyTickets = 5587,
        TextNoMoreTickets = 5586;

    public enum stateEvent
    {
        None,
        EventPanel,
        EventInfo,
        StartGame,
    }

    public stateEvent _stateEvent { get; private set; }

    /// <summary>The week's rules; none when there is no such week any more.</summary>
    public MiniEventInfo? curminieventinfo => LazyEventController.GetMiniEventInfo(curEventWeek);

    public MiniEventStoreData? curuserData => Live.CurMiniEvent;

    public MiniEventWeek curEventWeek
    {
        get => (MiniEventWeek)Live.curEventWeek;
        private set => Live.curEventWeek = (int)value;
    }

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_MONKEYEVENT;

    private static VSystem Game => VSystem.instance;

    private static LazyEventController Live => Game.lazyEventController;

    private MiniEventForm Form => curminieventinfo?.form ?? 0;

    /// <summary>Opens on the weeks.</summary>
    public void ShowEvent()
    {
        LazyEventController.InitMiniEventData();
        _stateEvent = stateEvent.EventPanel;
        Open();
    }

    public void ShowEventWeek(MiniEventWeek week)
    {
        ShowEvent();
        MiniGameClick(week);
    }

    /// <summary>Opens one week. One that the settings no longer have leaves the player with the others.</summary>
    public void MiniGameClick(MiniEventWeek week)
    {
        curEventWeek = week;
        if (curminieventinfo == null || curuserData == null)
        {
            return;
        }

        if (Form == MiniEventForm.Form3)
        {
            CorrectInforForm3();
        }

        _stateEvent = stateEvent.EventInfo;
        Refresh();
        ScrollToReward();
    }

    /// <summary>Tickets of boxes are only bought or won: the first visit takes away those that every week begins with.</summary>
    public void CorrectInforForm3()
    {
        if (curuserData is { haveplayminievent: false } data)
        {
            (data.ticket, data.haveplayminievent) = (0, true);
        }
    }

    /// <summary>0 out of tickets for today, 1 out of them but with more to buy, 2 some, 3 the day's number.</summary>
    public int GetTicketInfo() =>
        curuserData is not { } data || curminieventinfo is not { } info ? 0
        : data.ticket < 1 ? (data.buytime < info.maxtimebuy ? 1 : 0)
        : data.ticket == info.ticketperday ? 3
        : 2;

    public void ByTicketOnClick()
    {
        if (curuserData is not { } data || curminieventinfo is not { } info)
        {
            return;
        }

        if (info.form == MiniEventForm.Form4)
        {
            GuiManager.instance.Show(GuiManager.instance.dialogNotEnoughController, eTypeMoney.BullseyeTicket);
        }
        else if (data.buytime < info.maxtimebuy)
        {
            if (Purse.IsShortOf(info.price, PriceType.PriceTypePay, TradeFeature.Unknown))
            {
                return;
            }

            VMessageBox.instance.Show(
                VMessageType.QuestionBuyWithPrice_Simple,
                VUtil.GetString(TitleConfirm),
                string.Format(VUtil.GetString(TextBuyTickets), info.ticketonetimebuy),
                () =>
                {
                    VMessageBox.instance.Hide();
                    BuyTickets(data, info);
                },
                VMessageBox.instance.Hide,
                priceQuestion: info.price,
                priceTypeQuestion: (int)PriceType.PriceTypePay
            );
        }
        else
        {
            VSystem.Tell(string.Format(VUtil.GetString(TextNoMoreTickets), info.maxtimebuy));
        }
    }

    /// <summary>The gun shop, on the crossbow.</summary>
    public static void GoShopUpgrade() => GuiManager.instance.controlShop.ShowShop(GUNID_CROSSBOW_HARDCODE);

    /// <summary>Prizes, pieces and score are written anew.</summary>
    public void UpdateData() => Refresh();

    protected override void Subscribe()
    {
        Listen(Game, nameof(Game.PurchaseGranted), (Store.Product _) => UpdateData());
        Listen(Game, nameof(Game.MonkeyEventBundleLoaded), Refresh);
    }

    /// <summary>From a week to the weeks, and from there to the map.</summary>
    protected override void OnBack()
    {
        if (_stateEvent == stateEvent.EventInfo)
        {
            _stateEvent = stateEvent.EventPanel;
            Refresh();
        }
        else
        {
            Close();
        }
    }

    protected override void Closed() => _stateEvent = stateEvent.None;

    private void BuyTickets(MiniEventStoreData data, MiniEventInfo info)
    {
        Game.AddPayMoney(-info.price, TradeFeature.Unknown);
        if (Game.isSpentGoldSuccess)
        {
            data.ticket += info.ticketonetimebuy;
            data.buytime++;
        }

        Game.SaveChange();
        Refresh();
    }
}
