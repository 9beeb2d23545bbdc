/*
 * Offers three ways past a chest's wait: pay to open it now, start its timer, or shorten a running
 * timer with a video. Show keeps a slot number and not the chest, so the Chest property looks the
 * slot up afresh and the methods cope with finding it empty. Refresh sets texts and buttons for
 * the chest's state and ends in Step, which keeps the price and countdown current. LootBoxManager
 * makes the changes to the slot itself, and closes this screen when a timer runs out.
 */
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Services;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Arsenal;

/// <summary>A chest that is not ready: start its timer, cut it with a video, or pay gold.</summary>
[Template("Prefab/UI/LootBoxShop/BattleChestUnlock")]
public sealed class BattleChestUnlock : GameScreen
{
    private DialogFrame frame = null!;
    private ChestPicture chestIcon = null!;
    private Label generalInfo1 = null!,
        generalInfo2 = null!,
        status = null!,
        time = null!;
    private PriceButton openNow = null!;
    private Button unlockFree = null!,
        reduceTime = null!;
    private int slotId;

    /// <summary>The slot that the running video is for; -1 for none.</summary>
    public int curSlotIdReduceTime { get; private set; } = -1;

    public override ScreenLayer Layer => ScreenLayer.Dialog;

    private static VSystem Game => VSystem.instance;

    /// <summary>
    /// Null for an empty slot and for a number outside the list, so callers test it first. A slot
    /// can empty while the screen is open, because OpenBox clears it.
    /// </summary>
    private UserData.LootBoxData? Chest => LootBoxManager.data.LootBoxSlots.ElementAtOrDefault(slotId);

    public void Show(int slotid)
    {
        slotId = slotid;
        if (Chest is { } chest)
        {
            chest.gLootBox = chest.GetConfig();
            Open();
        }
    }

    public void OpenNow_OnClick()
    {
        // The chest is held in a local because OpenBox empties the slot, after which Chest is null
        // but GetConfig is still needed below. Pay is tested second, so an empty slot costs
        // nothing.
        if (Chest is { } chest && ChestSales.Pay(openNow.Price, TradeFeature.OpenBattleChest))
        {
            // The true forces the opening; without it OpenBox returns an empty list for a chest
            // that is not ready.
            List<GameReward> rewards = LootBoxManager.instance.OpenBox(slotId, true);
            Close();
            GuiManager.instance.lootBoxOpeningUI.Show(chest.GetConfig(), rewards, false, false);
        }
    }

    public void UnlockFree_OnClick()
    {
        LootBoxManager.instance.ActiveBox(slotId);
        Close();
    }

    public void ReduceTime_OnClick()
    {
        // Noted now because the reward comes after the video, and Show may have changed slotId by
        // then.
        curSlotIdReduceTime = slotId;
        VSystem.instance.adsController.ShowVideo(SEGMENT_ID.BOX_REDUCE_TIME);
    }

    public void OnVideoWatched()
    {
        // With no slot noted this passes -1, for which ReduceTime finds no chest and does nothing.
        LootBoxManager.instance.ReduceTime(curSlotIdReduceTime);
        curSlotIdReduceTime = -1;
        Close();
    }

    public override void Refresh()
    {
        if (Chest is not { } chest)
        {
            return;
        }

        GLootBox box = chest.GetConfig();
        ConfigManager tables = ConfigManager.instance;
        bool isWaiting = chest.state == UserData.LootBoxData.STATE_WAITING,
            isLocked = chest.state == UserData.LootBoxData.STATE_LOCKED;
        frame.Title = string.Format(Say("UNLOCK {0}"), box.Title);
        chestIcon.Show(box);
        generalInfo1.Text = Say("Contain") + string.Format(Say(" [7FD2FC]{0} Gun mods[-]"), box.DropCount);
        generalInfo2.Text =
            tables.game.HasEventChests && tables.configConvertEventLootBox.GetConfigByEventBoxId(box.id) != null
                ? Say("Low chance to get [FF982B]Event gun[-]")
                : Say("Low chance to get [FF982B]Legendary guns[-]");
        status.Text =
            isLocked ? Say("Another chest is unlocking.")
            : isWaiting ? Say("UNLOCKING TAKES")
            : Say("UNLOCK TIME");
        time.Text = isLocked ? "" : VUtil.SecondToTimeString(box.WaitSeconds);
        // Here time.Text still holds the chest's full wait; for a waiting chest, Step replaces it
        // with the time left.
        unlockFree.SetText(Pair(Say("UNLOCK"), time.Text));
        // unlockFree and reduceTime share one place, so their conditions must exclude each other:
        // one needs a chest that is not waiting, the other one that is. A locked chest gets
        // neither and can only be paid for.
        frame.Arrange(
            (openNow.Button, true),
            (unlockFree, !isWaiting && !isLocked),
            (reduceTime, isWaiting && Game.adsController.CanShowVideoAds(SEGMENT_ID.BOX_REDUCE_TIME))
        );
        Step();
    }

    protected override void Build()
    {
        frame = AddFrame("", 600f, 340f);
        frame.AddCloseButton(Close);
        Area text = frame.Body.WithoutLeft(216f);
        chestIcon = ChestPicture.Add(frame.Object, frame.Body.LeftPart(190f));
        generalInfo1 = frame.Object.AddText("Contents", "", text.TopPart(46f), Palette.Bone, TypeScale.Button);
        generalInfo2 = frame.Object.AddText("Chance", "", text.WithoutTop(46f).TopPart(46f));
        generalInfo1.HasMarkup = generalInfo2.HasMarkup = true;
        status = frame.Object.AddText("Status", "", text.BottomPart(80f).TopPart(34f), style: TypeScale.Caption);
        time = frame.Object.AddLabel("Time", "", TypeScale.Headline, text.BottomPart(46f));
        Area[] places = frame.ButtonPlaces(2);
        openNow = PriceButton.Add(frame.Object, "BtnOpenNow", places[0], OpenNow_OnClick);
        unlockFree = frame.Object.AddButton("BtnUnlockFree", " ", places[1], UnlockFree_OnClick, ButtonKind.Primary);
        reduceTime = frame.Object.AddButton("BtnReduceTime", " ", places[1], ReduceTime_OnClick, ButtonKind.Primary);
        VideoWatch.Add(frame.Object, SEGMENT_ID.BOX_REDUCE_TIME, Refresh);
    }

    /// <summary>
    /// After a paid opening the slot is already empty, and the assignment is skipped.
    /// </summary>
    protected override void Closed() => Chest?.gLootBox = null;

    protected override void Step()
    {
        if (Chest is not { } chest)
        {
            return;
        }

        openNow.Show(Say("UNLOCK NOW"), chest.GetInstantPriceByTime(), PriceType.PriceTypePay, isMain: false);
        if (chest.state == UserData.LootBoxData.STATE_WAITING)
        {
            // The manager checks timers about once a second, so a finished one can be below zero
            // here for a moment.
            long left = Math.Max(0, chest.SecondsLeft());
            time.Text = VUtil.SecondToStringFull(left);
            // Must match ReduceTime, which cuts a percentage above 900 seconds and ends the wait
            // at 900 or less. With 1200 left and 50 percent the button says -50% and 600 would
            // remain; with 900 left it says NOW.
            reduceTime.SetText(
                Pair(
                    Say("Watch a video"),
                    left > LootBoxManager.ShortWait ? $"-{chest.GetConfig().reduceTimePercent:0}%" : Say("NOW")
                )
            );
        }
    }
}
