using System.Globalization;
using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Campaign;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Quests;
using SableFen.Game.Store;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Events.BattlePass;

/// <summary>
/// The battle pass: the player's tier and the next great reward at the left, the board of tiers or the quests at the right. What
/// was reached can be claimed here even after the event has ended, for as long as the screen stays open.
/// </summary>
[Template("Prefab/UI/Event/BattlePass/BattlePassEvent")]
public sealed partial class BattlePassEvent : GameScreen
{
    private const int TextEndsIn = 5273,
        TextNothing = 5661;

    internal const string LoginDayKey = "pref_lastDay_login";
    private const string TierKey = "pref_battlePassEvent";

    /// <summary>The event on display. Another one begins with an empty board of its own.</summary>
    private LiveEventFact? shownEvent;

    private OncePerSecond countdown;

    /// <summary>Given already, and still to be shown.</summary>
    private List<EventReward> collected = [];

    /// <summary>What the pass would have added.</summary>
    private IReadOnlyList<EventReward> missedRewards = [];

    public override ScreenLayer Layer => ScreenLayer.Page;

    public override SubMapState MapState => SubMapState.MAP_STATE_BATTLE_PASS;

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    private static LazyEventController Live => Game.lazyEventController;

    private static TimeSpan TimeLeft => Live.current.TimeLeft;

    /// <summary>
    /// A new player's pass begins, and when it has run out it makes way for everybody's event. That waits for as long as this screen
    /// can still pay what was reached.
    /// </summary>
    internal static void CheckOwnPass()
    {
        if (GuiManager.instance.Existing<BattlePassEvent>() is not { IsOpen: true })
        {
            Player.CheckBattlePassNewUser();
        }
    }

    /// <summary>On the board, at the player's tier.</summary>
    public void ShowEvent()
    {
        highRankData = BattlePassHighRankMilestone.Load();
        shownEvent = Live.InProfile;
        Player.firstTimeEvent = false;
        Open();
        _tab.Select(0);
        ShowTier(Player.battlePassTier, glide: false);
        CountLogin();
        ReportTier();
    }

    public void Hide()
    {
        Game.SaveGame();
        Close();
    }

    public override void Refresh()
    {
        int waiting = Live.NumOfRewardAvailable(); // Raises the tier with the tokens held.
        ShowHeader();
        UpdateReward();
        UpdateUpgradeBattlePassStatus();
        btnCollectAll.SetKind(waiting > 0 ? ButtonKind.Primary : ButtonKind.Second);
        btnCollectAll.Object.GetOrAdd<ContinueKey>().On = waiting > 0;
        if (_tab.Selected == 1)
        {
            (dailytask.Object.Active ? (TaskList)dailytask : battlepassquest).RefreshTaskItem();
        }

        UpdateNoti();
    }

    /// <summary>What waits behind the tabs.</summary>
    public void UpdateNoti()
    {
        lbNotiClaimReward.Text = MapBadges.Count(Live.NumOfRewardAvailable());
        int today = Game.dailyQuestManager.CountFinishedQuestButNotClaimed();
        lbNotiQuest.Text = MapBadges.Count(today + Game.BattlePassQuestManager.GetRewardAvailable());
        for (int week = 0; week < lbWeekNoti.Length; week++)
        {
            lbWeekNoti[week].Text = MapBadges.Count(week == 0 ? today : Game.BattlePassQuestManager.GetAllWeek1Available(week));
        }
    }

    /// <summary>Claims all that was reached, and shows what that was.</summary>
    public void OnCollectAll()
    {
        missedRewards = PopupReceiveBPReward.RewardsOf(PopupReceiveBPReward.Everything, isClaimFree: true).OfPass;
        List<EventReward> rewards = Live.CollectAll();
        if (rewards.Count == 0)
        {
            VSystem.Tell(VUtil.GetString(TextNothing));
            return;
        }

        collected = rewards;
        Game.CallLazyEventTokensChange();
    }

    /// <summary>A paid reward was pressed without the pass.</summary>
    public void ShowPopupUpgradeBattlePass() => VSystem.Ask(Say("Upgrade Battle Pass to claim this reward"), ShowBattlePassPacks);

    public void ShowBattlePassPacks() => GuiManager.instance.battlePassUpgrade.Show();

    public void ShowPurchaseTier() => GuiManager.instance.battlePassBuyMoreTier.Show();

    protected override void Subscribe()
    {
        Listen(Game, nameof(Game.LazyEventTokensChange), Refresh);
        Listen(Game, nameof(Game.QuestComplete), UpdateNoti);
        Listen(Game, nameof(Game.PurchaseGranted), (Product _) => UpdateStatus());
    }

    protected override void OnBack() => Hide();

    protected override void Step()
    {
        if (shownEvent != Live.InProfile)
        {
            Close(); // The next event has begun.
            return;
        }

        UpdateEventTime();
        UpdateScaleButtons();
        UpdateDisplayForPerforment();
        UpdateHighlightReward();
        UpdateActiveEffect();
        ShowCollected();
    }

    /// <summary>The tier was bought: past the board's end its paid rewards come by themselves.</summary>
    internal void UpdateStatus()
    {
        Live.ClaimUnclaimedLoopReward();
        Refresh();
    }

    /// <summary>Chests among the rewards are opened first.</summary>
    private void ShowCollected()
    {
        if (collected.Count > 0 && GuiManager.instance.Existing<LootBoxOpeningUI>() is not { IsOpen: true })
        {
            if (missedRewards.Count > 0 && TimeLeft > TimeSpan.Zero)
            {
                GuiManager.instance.Get<PopupReceiveBPReward>().Show((collected, missedRewards));
            }
            else
            {
                GuiManager.instance.Get<BattlePassCollectAll>().ShowReward(collected);
            }

            collected = [];
        }
    }

    /// <summary>The token swells once: more of them come than usual.</summary>
    public void PlayEffMultiToken() =>
        StartRoutine(
            VUtil.Delay(0.5f, () =>
                ValueTween.Run(1.6f, 1f, 0.4f, scale => eventTokenIcon.Object.LocalScale = new Vector3(scale, scale, 1f)).Owner =
                    this
            )
        );

    private void ShowHeader()
    {
        int next = Live.GetForm4Tier(Player.battlePassTier + 1)?.ItemRequired ?? 0;
        lbTier.Text = $"{Player.battlePassTier}";
        lbTierProcess.Text = $"{Game.lazyEventTokens}/{next}";
        sliderProgress.Value = next > 0 ? (float)Game.lazyEventTokens / next : 0f;
        VUtil.SetIconForBattlePass(eventTokenIcon);
    }

    /// <summary>Nothing is sold once the event has ended.</summary>
    private void UpdateUpgradeBattlePassStatus()
    {
        bool isOver = TimeLeft <= TimeSpan.Zero;
        btnUpgradeBattlePass.Object.Active = !Player.isLazyEventPaidUser && !isOver;
        passOwned.Object.Active = Player.isLazyEventPaidUser;
    }

    private void UpdateEventTime()
    {
        TimeSpan left = TimeLeft;
        if (countdown.IsDue(left.Ticks))
        {
            lbEventTime.Text =
                left < TimeSpan.Zero ? Say("Ended") : VUtil.ParseString(TextEndsIn, [VUtil.TimeToStringFull(left.Ticks)]);
            lbEventTime.Color = left.Ticks >= EventTimeLeft.ShortTime ? Palette.Sea : Palette.Danger;
            UpdateUpgradeBattlePassStatus();
        }
    }

    /// <summary>Once a day, for the quest that asks for visits. False when it has counted today's already.</summary>
    public static bool CountLogin()
    {
        if (Preferences.GetInt(LoginDayKey, -1) >= Game.countLastDayGift)
        {
            return false;
        }

        Preferences.SetInt(LoginDayKey, Game.countLastDayGift);
        Game.questManager.Counter(QuestType.LoginEvent);
        Game.BattlePassQuestManager.SaveQuest();
        return true;
    }

    private static void ReportTier()
    {
        string key = TierKey + EventStatics.instance.currentEventCodeNumer.ToString(CultureInfo.InvariantCulture);
        if (Preferences.GetInt(key, -1) != Player.battlePassTier)
        {
            Game.trackingManager.LogFirebase_BattlePass_TierUp(Player.battlePassTier);
            Preferences.SetInt(key, Player.battlePassTier);
        }
    }
}
