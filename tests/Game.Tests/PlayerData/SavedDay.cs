/*
 * Lists what the game gives once a day, each as a pair of actions on a running game: Take uses up
 * today's share, and IsDue tells whether a share can be had again. A caller takes first, then asks
 * on the same day or a later one and compares the answers. IsDue is more than a look: most entries
 * run the game's own day check first, because that check is what renews the state which they then
 * read. The state lives in the game, its profile and its managers, so the entries themselves keep
 * nothing between calls.
 */
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Offers;
using SableFen.Game.Progression;
using SableFen.Game.Progression.Login;
using SableFen.Game.Services;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>Something that comes once a day.</summary>
/// <param name="Key">Where the last day is saved.</param>
internal sealed record SavedDay(string Name, string Key)
{
    /// <summary>
    /// One number serves as the index of the pack's saved times and as the payment index under
    /// which its configuration is found, so both must change together.
    /// </summary>
    private const int MonthlyPack = 40,
        FreeChest = 1;

    public static readonly SavedDay[] All =
    [
        new("The calendar's gift", "curGiftGot")
        {
            Take = game =>
            {
                // The day check runs before the claim, so that a change of day is settled by then
                // and the same check in IsDue finds nothing new to renew.
                game.CheckNewDay();
                DailyGifts.Claim(afterVideo: false);
            },
            IsDue = game =>
            {
                game.CheckNewDay();
                return game.IsGiftWaiting;
            },
        },
        new("A visit that the battle pass counts", "pref_lastDay_login")
        {
            Take = game =>
            {
                game.CheckNewDay();
                BattlePassEvent.CountLogin();
            },
            IsDue = game =>
            {
                game.CheckNewDay();
                // Asking is itself a visit: the answer is what the count returns, so IsDue changes
                // the state just as Take does.
                return BattlePassEvent.CountLogin();
            },
        },
        new("The gun trial", "DateTriggerMission")
        {
            Take = game =>
            {
                game.guntrainManager.CheckRefreshMissionByNewDay();
                // A trial has to be created here, so Take fails the test if it is run when the
                // game has none to give.
                Assert.True(game.guntrainManager.CreateForToday());
                game.userData.MissionTrialId = 0; // It was won.
            },
            IsDue = game =>
            {
                game.guntrainManager.CheckRefreshMissionByNewDay();
                // Due in two cases: no trial was had today, or one is still open. After Take the
                // id is 0, so the flag alone decides: 0 means due, 1 means not.
                return game.userData is { HaveTrialMissionInDay: 0 } or { MissionTrialId: not 0 };
            },
        },
        new("The quests of the day", "dailyQuestData")
        {
            Take = game =>
            {
                game.CheckNewDay();
                // The quests are claimed along with the big reward to leave a finished day, though
                // IsDue reads only the reward's flag.
                game.userData.dailyQuestData.ForEach(quest => quest.status = DailyQuestStatus.CLAIMED);
                game.userData.dailyQuestClaimedBigReward = true;
            },
            IsDue = game =>
            {
                game.CheckNewDay();
                return !game.userData.dailyQuestClaimedBigReward;
            },
        },
        new("A chest for a video", "lootBoxFreeTimeInfo")
        {
            Take = game =>
            {
                game.CheckNewDay();
                game.userData.LootBoxSlots_NextFreeTime[FreeChest] = (1, 0);
            },
            IsDue = game =>
            {
                game.CheckNewDay();
                // A chest without an entry gives the default pair, whose count is 0, and so counts
                // as due. Take's (1, 0) does not.
                return game.userData.LootBoxSlots_NextFreeTime.GetValueOrDefault(FreeChest).used == 0;
            },
        },
        new("The endless mode's bonuses", "CurrentBonusEndlessWave")
        {
            Take = game =>
            {
                game.CheckNewDay();
                (game.userData.RemainTimeOfPlayEndless, game.userData.CurrentBonusEndlessWave) = (0, 10);
            },
            IsDue = game =>
            {
                game.CheckNewDay();
                // Both values must be back at their start. After Take they are 0 and 10, and
                // renewing only one of them would not count as a new day.
                return game.userData is { RemainTimeOfPlayEndless: 1, CurrentBonusEndlessWave: 0 };
            },
        },
        new("Videos", "adWatchCounterTimes")
        {
            Take = game =>
            {
                game.CheckNewDay();
                game.adsController.IncreaseClaimRewardAdsCounter(SEGMENT_ID.REVIVE);
            },
            IsDue = game =>
            {
                game.CheckNewDay();
                return game.adsController.GetVideoAdsWatchPerDay(SEGMENT_ID.REVIVE) == 0;
            },
        },
        new("A daily pack's share", "localTimeLastDailyPacks")
        {
            Take = game =>
            {
                // Take begins the pack as well, so it needs no earlier purchase. The times must be
                // set before the share is taken from them.
                game.userData.serverTimeStartDailyPacks[MonthlyPack] = Countdown.Begin(TimeForm.FileTicks);
                game.userData.localTimeStartDailyPacks[MonthlyPack] = 20;
                game.userData.TakeShareOf(MonthlyPack);
            },
            IsDue = _ =>
                DialogDailyPack.DayDue(ConfigManager.instance.configBasicGamePack.GetConfigByPaymentIdx(MonthlyPack)!) != null,
        },
        new("The social network's gold", "dayGetFreeFB")
        {
            Take = game =>
            {
                game.ProcessGetGoldFacebook();
                // The flag is set after the processing, which IsDue runs again, so that handling a
                // new day cannot clear what was just taken.
                game.isReceiveGoldInvited = true;
            },
            IsDue = game =>
            {
                game.ProcessGetGoldFacebook();
                return !game.isReceiveGoldInvited;
            },
        },
        new("An event's popup", "lastLocalTimePlaying")
        {
            Take = game => (game.userData.skipEventPopupToday, game.lastplayinglocaltime) = (true, GameDay.Now.Ticks),
            IsDue = game =>
            {
                game.CheckNewDayLocal();
                return !game.userData.skipEventPopupToday;
            },
        },
    ];

    public required Action<VSystem> Take { get; init; }

    /// <summary>
    /// May change the game, so the order in which entries are asked and taken matters.
    /// </summary>
    public required Func<VSystem, bool> IsDue { get; init; }
}
