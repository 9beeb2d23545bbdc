/*
 * Works out how a box can be opened now and supplies the payment for it. Refresh reads the profile
 * and the clock into totalfree, curopenindaybymission and curopentype, then redraws the card; the
 * button and OpenBoxClick act on those kept values. OpenBoxClick hands the hub the box, the way
 * and an action that pays. Step calls Refresh again when time has earned another free opening.
 * SetUp must come before a click or a refresh, since both read boxrecord.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Net;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Events.MiniEventGachaOpenType;

namespace SableFen.Game.Events.Crossbow;

/// <summary>
/// A box that opens free of charge after a time or for kills, and else for gold or tickets. Its button offers the first way that is
/// open now.
/// </summary>
public sealed partial class EventGunTrialGachaBox : Component
{
    private OncePerSecond countdown;

    public ConfigForm3GachaBoxRecord boxrecord { get; private set; } = null!;

    public MiniEventGachaOpenType curopentype { get; private set; } = None;

    /// <summary>Free openings that have been saved up.</summary>
    public int totalfree { get; private set; }

    /// <summary>Today's openings for kills.</summary>
    public int curopenindaybymission { get; private set; }

    private static VSystem Game => VSystem.instance;

    private static MiniEventStoreData Data => Game.lazyEventController.CurMiniEvent!;

    private static long Now => Countdown.Begin();

    private long Period => boxrecord.freebytime * TimeSpan.TicksPerMinute;

    /// <summary>
    /// A moment in ticks, worked out from the time that has passed since the wait began. It can lie
    /// well in the past: with a period of 60 minutes and 150 passed, it is 90 minutes ago.
    /// </summary>
    private long NextFree
    {
        get
        {
            long saved = Data.GetNextFreeByBoxId(boxrecord.BoxType, Now),
                next = saved;
            Countdown wait = Countdown.Until(ref next, TimeSpan.FromTicks(Period));
            // Countdown.Until can change the value passed by ref, and a changed one is stored at
            // once, so merely reading this property may alter the profile.
            if (next != saved)
            {
                NextFree = next;
            }

            return Now + Period - wait.Passed.Ticks;
        }
        set => Data.SetNextFreeByBoxId(boxrecord.BoxType, value);
    }

    public void SetUp(ConfigForm3GachaBoxRecord box)
    {
        boxrecord = box;
        boxicon.ShowMiniEvent(box.bannersprite);
        UpdateBoxDes();
        Refresh();
    }

    /// <summary>The box offers this way at all.</summary>
    public bool HaveOpenType(MiniEventGachaOpenType opentype) =>
        opentype switch
        {
            FreeByTime => boxrecord.freebytime > 0,
            FreeByKillZombie => boxrecord.freebykillzombies > 0,
            PriceGold => boxrecord.pricegold > 0,
            PriceTicket => boxrecord.pricetoken > 0,
            _ => false,
        };

    /// <summary>
    /// Prices count as open even when the player cannot pay; OpenBoxClick then shows what is
    /// missing. A box with a gold price therefore never gets as far as offering tickets.
    /// </summary>
    public bool CanOpenBoxByType(MiniEventGachaOpenType opentype) =>
        opentype switch
        {
            FreeByTime => GetTotalFreeOpen() > 0,
            FreeByKillZombie => Data.token >= GetRequiredZombies(),
            _ => true,
        };

    /// <summary>
    /// The first opening is there once NextFree is reached, and each full period adds one, up to
    /// maxfree: 90 minutes past it with a period of 60 gives 90 / 60 + 1 = 2. A period of 0 gives 1
    /// and avoids the division.
    /// </summary>
    public int GetTotalFreeOpen()
    {
        long since = Now - NextFree;
        return since < 0 ? 0
            : Period == 0 ? 1
            : (int)Math.Min(boxrecord.maxfree, since / Period + 1);
    }

    /// <summary>
    /// With 50 at first, steps of 25 and a maximum of 100, the day's openings cost 50, 75, 100 and
    /// 100. The count of openings is the one that Refresh last read.
    /// </summary>
    public int GetRequiredZombies() =>
        Math.Min(boxrecord.maxzombie, boxrecord.freebykillzombies + curopenindaybymission * boxrecord.zombiestepbystep);

    public void OpenBoxClick()
    {
        EventGunTrial hub = GuiManager.instance.eventGunTrial;
        switch (curopentype)
        {
            case FreeByTime:
                // With maxfree 3 and all of them saved, the new time is one period ago, which
                // leaves 2. With fewer saved, adding a period takes one opening and keeps the part
                // already waited.
                hub.OpenGacha(boxrecord.BoxType, FreeByTime, TakeFreeOpening);
                break;
            case FreeByKillZombie:
                hub.OpenGacha(boxrecord.BoxType, FreeByKillZombie, () => Data.token -= GetRequiredZombies());
                break;
            case PriceGold when Game.payMoney < boxrecord.pricegold:
                Game.AddPayMoney(-boxrecord.pricegold, TradeFeature.Unknown); // Opens the dialog of what is missing.
                break;
            case PriceGold:
                hub.OpenGacha(boxrecord.BoxType, PriceGold, () => Game.AddPayMoney(-boxrecord.pricegold, TradeFeature.Unknown));
                break;
            case PriceTicket when Data.ticket < boxrecord.pricetoken:
                GuiManager.instance.Show(GuiManager.instance.dialogNotEnoughController, eTypeMoney.Ticket, 0);
                break;
            case PriceTicket:
                hub.OpenGacha(boxrecord.BoxType, PriceTicket, () => Data.ticket -= boxrecord.pricetoken);
                break;
        }

        hub.UpdateCurrentScore();
        Refresh();
    }

    /// <summary>Takes the state of the profile and the clock.</summary>
    public void Refresh()
    {
        totalfree = HaveOpenType(FreeByTime) ? GetTotalFreeOpen() : 0;
        // Read before the choice below, because GetRequiredZombies counts with it.
        curopenindaybymission = Data.GetTimeOpenInDay(boxrecord.BoxType, (int)FreeByKillZombie);
        curopentype = ((MiniEventGachaOpenType[])[FreeByTime, FreeByKillZombie, PriceGold, PriceTicket])
            .Where(way => HaveOpenType(way) && CanOpenBoxByType(way))
            .FirstOrDefault(None);
        UpdateShowHide();
    }

    protected override void Step()
    {
        if (boxrecord == null || Game.lazyEventController.CurMiniEvent == null || !HaveOpenType(FreeByTime))
        {
            return;
        }

        // A full store cannot gain an opening, so the card is redrawn only when the number really
        // rises.
        if (totalfree < boxrecord.maxfree && GetTotalFreeOpen() > totalfree)
        {
            Refresh();
        }

        if (countdown.IsDue(NextFree - Now))
        {
            ShowTimer();
        }
    }

    /// <summary>A full store begins to fill again from now; the openings beyond it are lost.</summary>
    private void TakeFreeOpening() =>
        NextFree = totalfree == boxrecord.maxfree ? Now - Period * (boxrecord.maxfree - 2) : NextFree + Period;
}
