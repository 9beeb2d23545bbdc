using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.Offers;
using SableFen.Game.Progression.Login;

namespace SableFen.Game.Tests.PlayerData;

/// <summary>Something that comes once a day.</summary>
/// <param name="Key">Where the last day is saved.</param>
internal sealed record SavedDay(string Name, string Key)
{
    private const int MonthlyPack = 40;

    public static readonly SavedDay[] All =
    [
        new("The calendar's gift", "curGiftGot")
        {
            Take = game =>
            {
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
                return BattlePassEvent.CountLogin();
            },
        },
        new("The gun trial", "DateTriggerMission")
        {
            Take = game =>
            {
                Assert.True(game.guntrainManager.CreateForToday());
                game.userData.MissionTrialId = 0; // It was won.
            },
            IsDue = game =>
            {
                game.guntrainManager.CheckRefreshMissionByNewDay();
                return game.userData.HaveTrialMissionInDay == 0;
            },
        },
        new("A daily pack's share", "localTimeLastDailyPacks")
        {
            Take = game =>
            {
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
            Take = game => (game.userData.skipEventPopupToday, game.lastplayinglocaltime) = (true, GameDay.Saved.Ticks),
            IsDue = game =>
            {
                game.CheckNewDayLocal();
                return !game.userData.skipEventPopupToday;
            },
        },
    ];

    public required Action<VSystem> Take { get; init; }

    public required Func<VSystem, bool> IsDue { get; init; }
}
