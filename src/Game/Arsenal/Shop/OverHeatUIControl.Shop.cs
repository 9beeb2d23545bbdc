/*
 * Shows the heat of one gun and sells its repair. SetData picks the gun and its upgrade row, then
 * RefreshView derives time, price, bar and damage loss from the seconds left. Step repeats that
 * while lastTimeRemain is above zero. A click on the button asks first, and only the confirmed
 * answer reaches CoolDown, which checks heat and money again before it charges.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Offers;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Hud;

/// <summary>The gauge in the shop: how far a hot gun has cooled, and a button that cools it for cash. A cool gun shows nothing.</summary>
public sealed partial class OverHeatUIControl
{
    private const int NoticeTitle = 5178;
    private const float CoolButtonWidth = 104f;

    private SceneObject? gauge;
    private Meter progressOH = null!;
    private Label timeLB = null!;
    private PriceButton? goCD;
    private UpgradeWeaponRecord? upgradeWeaponRecord;
    private int idGunOH;
    /// <summary>
    /// Seconds left when the view was last drawn. -1 matches no real reading and so forces the next
    /// redraw; 0 stops the polling in Step.
    /// </summary>
    private long lastTimeRemain = -1;

    /// <summary>Cash, falling in steps of a tenth as the gun cools.</summary>
    public int coolDownPrice { get; private set; }

    /// <param name="sellsCooling">False for the gauge alone.</param>
    public static OverHeatUIControl AddToShop(SceneObject parent, Area place, bool sellsCooling = true) =>
        parent.AddGroup("OverHeat", place).Object.Add<OverHeatUIControl>(made => made.BuildGauge(sellsCooling));

    public void SetData(int idGun)
    {
        idGunOH = idGun;
        upgradeWeaponRecord = ConfigManager.instance.configUpgradeItem.GetConfigById(idGun);
        // Two guns can have the same seconds left; without this reset RefreshView would return
        // early and leave the former gun's price and bar on show.
        lastTimeRemain = -1;
        RefreshView();
    }

    public void ForceRefreshView() => SetData(idGunOH);

    public void RefreshView()
    {
        // A gun without an upgrade row counts as cool, so the gauge is hidden before the row is
        // needed below.
        long remain = upgradeWeaponRecord == null ? 0 : VSystem.SecondsHot(idGunOH);
        if (gauge == null || remain == lastTimeRemain)
        {
            return;
        }

        lastTimeRemain = remain;
        gauge.Active = remain > 0;
        if (upgradeWeaponRecord is not { } row)
        {
            return;
        }

        long whole = Math.Max(1, (long)row.ThoiGianNguoiOH100);
        // Integer division rounds down and the added 1 charges for every tenth begun. With 600
        // seconds in full and a full price of 1000, 299 seconds left give 4 + 1 tenths, so 500;
        // 600 seconds would give 11 and are capped at 10.
        coolDownPrice = (int)(Math.Min(10, remain * 10 / whole + 1) * row.GiaSuaSungOH100 / 10);
        timeLB.Text = VUtil.TimeToString((int)remain, "");
        progressOH.Value = 1f - (float)remain / whole;
        progressOH.Color = levels[VSystem.instance.GetOverHeatLevel(idGunOH, out int percent)];
        lbPercentDecr.Text = LossOf(percent);
        goCD?.Show(Say("REPAIR"), coolDownPrice, PriceType.PriceTypeGame, isMain: false);
        // At 100 percent no damage is lost, so the button goes, although the gauge may still count
        // down.
        goCD?.Object.Active = percent != 100;
    }

    /// <summary>
    /// Gun and price are copied at the click, because the price keeps falling while the question is
    /// open. The player pays what was quoted.
    /// </summary>
    public void OnCoolDownGunClick()
    {
        (int gun, int price) = (idGunOH, coolDownPrice);
        if (VSystem.SecondsHot(gun) == 0 || Purse.IsShortOf(price, PriceType.PriceTypeGame, TradeFeature.RepairGun))
        {
            return;
        }

        VMessageBox box = VMessageBox.instance;
        box.Show(
            VMessageType.QuestionBuyWithPrice,
            VUtil.GetString(NoticeTitle),
            Say("Do you want to repair"),
            () =>
            {
                box.Hide();
                CoolDown(gun, price);
            },
            box.Hide,
            priceQuestion: price,
            priceTypeQuestion: (int)PriceType.PriceTypeGame,
            idGun: gun
        );
    }

    protected override void Step()
    {
        // A cool gun is not polled; one that heats up later shows only after another SetData or
        // RefreshView.
        if (lastTimeRemain > 0)
        {
            RefreshView();
        }
    }

    private static string LossOf(int percent) => percent == 100 ? "" : $"-{100 - percent}% {Say("DMG")}";

    /// <summary>A gun that has cooled by itself while the question was open costs nothing.</summary>
    private void CoolDown(int gun, int price)
    {
        VSystem game = VSystem.instance;
        // Reads the heat afresh, so that lastTimeRemain below is about this gun and this moment.
        SetData(gun);
        if (lastTimeRemain == 0 || Purse.IsShortOf(price, PriceType.PriceTypeGame, TradeFeature.RepairGun))
        {
            return;
        }

        game.AddGameMoney(-price, TradeFeature.RepairGun);
        game.userData.inventoryOverHeat[gun] = $"{Countdown.Begin(TimeForm.MilestoneSeconds)}";
        // Has to follow the new heat entry, or the gauge would be drawn from the old one.
        SetData(gun);
        GuiManager.instance.controlShop.RefreshItemLastClick();
        game.dailyQuestManager.Counter(DailyQuestType.RepairGun);
        game.SaveChange();
    }

    private void BuildGauge(bool sellsCooling)
    {
        gauge = Object.AddGroup("Gauge", Object.Room()).Object;
        // Bar and text share a strip 32 high, centred in the room: 18 for the line, 8 for the
        // meter, 6 between them.
        Area room = gauge.Room(),
            bar = room.WithoutRight(sellsCooling ? CoolButtonWidth + Metrics.Gap : 0f).Inset(0f, (room.Height - 32f) / 2f);
        Area line = bar.TopPart(18f);
        gauge.AddSymbol("Heat", "rage", line.LeftPart(16f), Palette.Danger);
        lbPercentDecr = gauge.AddLabel(
            "lbPercentDecr",
            "",
            TypeScale.Caption,
            line.WithoutLeft(20f).WithoutRight(52f),
            Palette.Danger
        );
        timeLB = gauge.AddLabel("timeLB", "", TypeScale.Caption, line.RightPart(52f), align: TextAlign.Right);
        progressOH = gauge.AddMeter("progressOH", bar.BottomPart(8f), 0f);
        goCD = sellsCooling
            ? PriceButton.Add(gauge, "ButtonCoolDown", room.RightPart(CoolButtonWidth), OnCoolDownGunClick)
            : null;
        gauge.Active = false;
    }
}
