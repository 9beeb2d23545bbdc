using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using TYPE = SableFen.Game.Offers.RecommendPackMng.TYPE;

namespace SableFen.Game.Campaign;

/// <summary>
/// The starter promo: a chain of timed offers, one at a time. The profile keeps the step and when it began; a step that was
/// chosen and still waits lasts for the run only.
/// </summary>
public sealed partial class ControlMap2D
{
    /// <summary>Seconds until a step that took another's place begins, and for which a step's dialog is not queued again.</summary>
    private const int PauseBeforeNextPromo = 30;

    private static readonly RunSlot<PromoTurn> promoTurn = new(() => new PromoTurn());

    /// <summary>The chosen step that waits to begin; -1 while none does.</summary>
    public static int nextPromo_Temp => promoTurn.Value.Next;

    private static UserData Player => Game.userData;

    /// <summary>The running step; none when the chain has ended.</summary>
    private static RecommendRecord? promosCof =>
        Game.recommendPackManager.GetConfigRecommendSet(TYPE.STARTER).Promo(Player.curPromo);

    /// <summary>Goes one step on: once more the same while it may repeat, else what the rules say.</summary>
    /// <param name="needToShowOnWM">Its dialog opens when it begins.</param>
    /// <param name="delay">Seconds until it begins.</param>
    public void FindNextPromo(bool needToShowOnWM, int delay)
    {
        if (promosCof is { } running && Player.curPromoRepeat < running.repeat && HasPacks(running.id))
        {
            Player.curPromoRepeat++;
            BeginPromo(running.id, needToShowOnWM, delay);
        }
        else
        {
            Player.curPromoRepeat = 0;
            BeginPromo(ChooseForPayer(), needToShowOnWM, delay);
        }

        Game.CallCheckPromoNotification();
    }

    /// <summary>After a new gun, a new rank or a bought step: ends the running step when the rules now point elsewhere.</summary>
    public void ActiveTriggerPromo()
    {
        if (
            Game.recommendSystemType == RecommendSytem.TYPE1
            || !Player.isShowingPromoPack
            || CheckNextPromo() is var next && (next == -1 || next == Player.curPromo)
        )
        {
            return;
        }

        if (promosCof is { } running)
        {
            if (running.id == 0 && TicksLeft(running) > 0)
            {
                return; // The first offer always runs its full time, as long as it sells something.
            }

            Game.IgnoreUnboughtPacks(running.id, TYPE.STARTER);
            Player.lastTimeOpenPromoPack = Player.lastTimeWaitPromoPack =
                Countdown.Begin() - (running.lifeTime + running.delayTime) * TimeSpan.TicksPerSecond;
        }

        FindNextPromo(true, PauseBeforeNextPromo);
    }

    /// <summary>Queues an offer's dialog for the region screen.</summary>
    /// <param name="packid">The promo's id.</param>
    /// <param name="forcePackIndex">Position of the pack to show, among those still on offer; -1 shows the cheapest.</param>
    public void TryOpenPromoPackDialog(float waitTime, TYPE packType, int packid, int forcePackIndex) =>
        StartRoutine(QueuePromoPack(waitTime, packType, packid, forcePackIndex));

    /// <summary>The offer button comes and goes with the offers, and counts down.</summary>
    public void CheckRecommendPackBtn() => doorRows.Refresh();

    private static bool HasPacks(int promo) => Game.GetPromoRecommend(promo, TYPE.STARTER).Count > 0;

    /// <summary>A step is over early when nothing of it is left that the player could use.</summary>
    private static long TicksLeft(RecommendRecord promo) =>
        HasPacks(promo.id) ? Game.recommendPackManager.StarterTicksLeft(promo.id) : -1;

    /// <summary>The running step's time is over: it repeats, or gives way to what the rules now say.</summary>
    internal void CheckPromoExpiry()
    {
        if (promosCof is not { } running || TicksLeft(running) > 0)
        {
            return;
        }

        if (Game.recommendSystemType == RecommendSytem.TYPE1)
        {
            if (Player.curPromoRepeat < running.repeat)
            {
                FindNextPromo(false, 0);
            }
        }
        else if ((running.id == 0 || !HasPacks(running.id)) && nextPromo_Temp == -1)
        {
            ActiveTriggerPromo();
        }
    }

    private static bool HasOffer() => Game.recommendPackManager.GetStarterAndSpeicalOffer().Count > 0;

    /// <summary>The time on the first of the cards that the button opens: the starter promo's, else a special offer's.</summary>
    private static string OfferTimeLeft()
    {
        IEnumerable<long> times = SpecialOfferForm.Both.Where(form => form.HasUnbought).Select(form => form.TicksLeft);
        if (promosCof is { } running)
        {
            times = times.Prepend(TicksLeft(running));
        }

        return times.FirstOrDefault(ticks => ticks > 0) is > 0 and var left ? VUtil.TimeToString(left) : "";
    }

    /// <summary>
    /// The rules of the table in use choose. A player who has paid since the last step goes over to the other tables with this
    /// one, and they may have nothing left of it.
    /// </summary>
    private static int ChooseForPayer()
    {
        int next = CheckNextPromo();
        int type = Player.purchasedmoney > 0f ? 1 : 0;
        if (type != Player.userType)
        {
            Player.userType = type;
            next = next >= 0 && !HasPacks(next) ? CheckNextPromo() : next;
        }

        return next;
    }

    private static IEnumerator<Wait> QueuePromoPack(float waitTime, TYPE packType, int packid, int forcePackIndex)
    {
        if (waitTime > 0f)
        {
            yield return Wait.Seconds(waitTime);
        }

        PromoTurn turn = promoTurn.Value;
        PopupController popups = PopupController.Instance;
        bool isDouble =
            packType == TYPE.STARTER
            && (
                popups.HavePopup(DISPLAY_TYPE.REGIONMAP, POPUP_NAME.STARTERPACK)
                || popups.HavePopup(DISPLAY_TYPE.REGIONMAP, POPUP_NAME.PROMOTIONPACK)
                || (Player.curPromo == turn.LastShown && Clock.Time - turn.LastShownAt < PauseBeforeNextPromo)
            );
        if (isDouble)
        {
            yield break;
        }

        (turn.LastShown, turn.LastShownAt) = (Player.curPromo, Clock.Time);
        popups.Push(
            _ =>
                OpenQueued(
                    GuiManager.instance.dialogPromoPackController,
                    packType,
                    packType == TYPE.STARTER ? Player.curPromo : packid, // Battles may pass before its turn, and the chain moves on.
                    forcePackIndex
                ),
            NameOf(packType, packid),
            POPUP_TYPE.CONTROLLER,
            DISPLAY_TYPE.REGIONMAP
        );
    }

    /// <summary>An offer that has ended in the queue stays closed, and ends its turn.</summary>
    private static void OpenQueued<T>(GuiController<T> controller, params object[] parameters)
        where T : OfferDialog
    {
        GuiManager.instance.Show(controller, parameters);
        if (!GuiManager.instance.Get<T>().IsOpen)
        {
            PopupController.Instance.Pop();
        }
    }

    private static POPUP_NAME NameOf(TYPE packType, int packid) =>
        packType switch
        {
            TYPE.STARTER when packid == 0 => POPUP_NAME.STARTERPACK,
            TYPE.STARTER or TYPE.TRIGGER or TYPE.PERMANENT or TYPE.CHALLENGE => POPUP_NAME.PROMOTIONPACK,
            TYPE.EVENT_TOKEN or TYPE.EVENT_SKIN or TYPE.EVENT_EQUIPMENT or TYPE.EVENT_SKIN_SALEOFF or TYPE.MONKEY_EVENT_TOKEN =>
                POPUP_NAME.EVENTPACK,
            TYPE.SPECIALOFFERS or TYPE.SPECIALOFFERSFORM2 or (>= TYPE.SPECIALOFFERS00 and <= TYPE.SPECIALOFFERSPAID) =>
                POPUP_NAME.SPECIALOFFER,
            _ => POPUP_NAME.UNKNOWN,
        };

    /// <summary>On each showing of the map.</summary>
    private void CheckStarterPromo()
    {
        if (ConfigManager.instance.configRecommend_Starter.isEmpty)
        {
            return;
        }

        if (!Player.isShowingPromoPack)
        {
            Player.isShowingPromoPack = true;
            BeginPromo(ConfigManager.instance.configRecommend_Starter.GetFirstPromoID(), needToShow: false, delay: 0);
        }
        else if (!Game.showPromoPackCurSection && Game.countWinMissionCurSection > 0 && Player.isPlayedSpecOps1)
        {
            Game.showPromoPackCurSection = true;
            ShowPromoAfterWin();
        }
    }

    private void ShowPromoAfterWin()
    {
        if (promosCof is not { } running)
        {
            return;
        }

        if (TicksLeft(running) > 0)
        {
            TryOpenPromoPackDialog(0f, TYPE.STARTER, running.id, -1);
            return;
        }

        if (Player.curPromoRepeat >= running.repeat)
        {
            Game.IgnoreUnboughtPacks(running.id, TYPE.STARTER);
        }

        FindNextPromo(true, 0);
    }

    /// <summary>A trial has shown off the starter pack's gun: the offer follows.</summary>
    private void CheckStarterPackOffer()
    {
        if (Game.ShowStarterPackOffer && Game.guntrainManager.IsStarterPackOnOffer())
        {
            Game.ShowStarterPackOffer = false;
            TryOpenPromoPackDialog(0f, TYPE.STARTER, 0, 0);
        }
    }

    /// <summary>A bought step gives way to the next, and the first purchase has brought its gift.</summary>
    private void PurchaseGranted(Product product)
    {
        if (product.Offer == TYPE.STARTER)
        {
            ActiveTriggerPromo();
        }

        HideFirstPurchasePackBtn();
        CheckRecommendPackBtn();
    }

    /// <summary>It waits through a battle too, and begins on the map.</summary>
    private void CheckNewPromoDelay()
    {
        PromoTurn turn = promoTurn.Value;
        if (turn.Next >= 0 && Clock.Time >= turn.NextAt)
        {
            BeginPromo(turn.Next, needToShow: true, delay: 0);
        }
    }

    /// <param name="promo">-1 ends the chain.</param>
    private void BeginPromo(int promo, bool needToShow, int delay)
    {
        PromoTurn turn = promoTurn.Value;
        if (promo >= 0 && delay > 0)
        {
            (turn.Next, turn.NextAt) = (promo, Clock.Time + delay);
            return;
        }

        turn.Next = -1;
        Player.curPromo = promo;
        if (promo >= 0)
        {
            Player.lastTimeOpenPromoPack = Player.lastTimeWaitPromoPack = Countdown.Begin();
        }

        Game.SaveChange();
        CheckRecommendPackBtn();
        if (promo >= 0 && needToShow)
        {
            TryOpenPromoPackDialog(0f, TYPE.STARTER, Player.curPromo, -1);
        }
    }

    /// <summary>What a change of language, which makes the map anew, must not lose.</summary>
    private sealed class PromoTurn
    {
        public int Next = -1,
            LastShown = -1;

        /// <summary>The server's special offers were queued in this run.</summary>
        public bool HasServerOffers;

        /// <summary>Game times.</summary>
        public float NextAt,
            LastShownAt;
    }
}
