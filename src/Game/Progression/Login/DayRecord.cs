using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.BattlePass;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Progression.Login;

/// <summary>
/// Copies of what a new day begins anew. When a date comes a second time, a clock was wrong: what was taken on that date counts again,
/// and should it be the later date that was right, that one goes on where it was.
/// </summary>
internal static class DayRecord
{
    private const string Former = "formerDay.",
        Later = "laterDay.",
        Yes = "1",
        No = "0";

    /// <summary>Those of the profile by the names under which it is saved.</summary>
    private static readonly DayPart[] always =
    [
        new(
            game => game.IsGiftWaiting ? 0 : 1,
            Value("gift", game => game.IsGiftWaiting ? Yes : No, (game, text) => game.SetGiftWaiting(text == Yes))
        ),
        new(
            game => IsLoginCounted(game) ? 1 : 0,
            Value(
                "login",
                game => IsLoginCounted(game) ? Yes : No,
                (game, text) => Preferences.SetInt(BattlePassEvent.LoginDayKey, game.countLastDayGift - (text == Yes ? 0 : 1))
            )
        ),
        new(game => Finished(game.userData.dailyQuestData, game.userData.dailyQuestClaimedBigReward), Profile("dailyQuestData")),
        new(
            game => 1 - game.userData.RemainTimeOfPlayEndless + game.userData.CurrentBonusEndlessWave,
            Profile("RemainTimeOfPlayEndless", "CurrentBonusEndlessWave", "CurrentBoxBonusEndlessWave")
        ),
        new(game => game.userData.LootBoxSlots_NextFreeTime.Values.Sum(chest => chest.used), Profile("lootBoxFreeTimeInfo")),
        new(game => game.userData.watchedVideoCount, Profile("watchedVideoCount")),
        new(game => (int)game.userData.remainFreeSpinTime.Sum(), Profile("numOfFreeSpin", "remainFreeSpinTime")),
        new(game => game.isReceiveGoldInvited ? 1 : 0, Profile("isReceiveGoldInvited", "numPeopleInvited")),
        new(
            game => game.adsController.VideosToday,
            Value("ads", game => game.adsController.SavedCounters, (game, text) => game.adsController.SavedCounters = text)
        ),
    ];

    /// <summary>Those of the live event, whose name may stand before these.</summary>
    private static readonly (string Name, Func<VSystem, int> Taken)[] ofEvents =
    [
        ("eventQuestData", game => Finished(game.userData.eventQuestData, game.userData.eventQuestClaimedBigReward)),
        ("dailyBattlePassQuestData", game =>
            game.userData.dailyBattlePassQuest.Count(quest => quest.status != DailyQuestStatus.NEW)
        ),
    ];

    /// <summary>Else the copy of the day before is worth more than one of this day.</summary>
    public static bool IsAnythingTaken(VSystem game) => Parts(game).Any(part => part.Taken(game) > 0);

    /// <summary>A new day is about to begin.</summary>
    public static void Keep(VSystem game) => Write(game, Former);

    /// <summary>The former day's date has come again. What was taken since, under the later date, counts as well.</summary>
    public static void Return(VSystem game)
    {
        Write(game, Later);
        foreach (DayPart part in Parts(game))
        {
            int taken = part.Taken(game);
            Action[] present = Array.ConvertAll(part.Keys, key => key.Keep(game));
            Read(game, part, Former);
            if (part.Taken(game) < taken)
            {
                Array.ForEach(present, putBack => putBack());
            }
        }

        Announce(game);
    }

    /// <summary>The later date was right.</summary>
    public static void GoOn(VSystem game)
    {
        Keep(game);
        foreach (DayPart part in Parts(game))
        {
            Read(game, part, Later);
        }

        Announce(game);
    }

    private static IEnumerable<DayPart> Parts(VSystem game) =>
        always.Concat(
            from key in game.EventKeys()
            from part in ofEvents
            where key.Name.EndsWith(part.Name, StringComparison.Ordinal)
            select new DayPart(part.Taken, key)
        );

    private static void Write(VSystem game, string copy)
    {
        game.CompleteProfile();
        foreach (SavedKey key in Parts(game).SelectMany(part => part.Keys))
        {
            Preferences.Delete(copy + key.Name); // An empty text is not written.
            key.As(copy + key.Name).Save(game);
        }
    }

    private static void Read(VSystem game, DayPart part, string copy)
    {
        foreach (SavedKey key in part.Keys)
        {
            Action putBack = key.Keep(game);
            try
            {
                key.As(copy + key.Name).Load(game);
            }
            catch (InvalidDataException fault)
            {
                Log.Warning(fault.Message);
                putBack();
            }
        }
    }

    private static void Announce(VSystem game)
    {
        game.CountFreeSpinsFromNow();
        if (game.userData.DailyBattlePassQuestDay != 0)
        {
            game.userData.DailyBattlePassQuestDay = game.countLastDayGift;
        }

        game.CallResetDailyQuest();
        game.CallResetEventQuest();
    }

    private static bool IsLoginCounted(VSystem game) =>
        Preferences.GetInt(BattlePassEvent.LoginDayKey, -1) >= game.countLastDayGift;

    private static int Finished(List<DailyQuestData> quests, bool isAllPaid) =>
        quests.Count(quest => quest.status != DailyQuestStatus.NEW) + (isAllPaid ? quests.Count : 0);

    private static int Finished(List<EventQuestData> quests, bool isAllPaid) =>
        quests.Count(quest => quest.status != EventQuestStatus.NEW) + (isAllPaid ? quests.Count : 0);

    private static SavedKey[] Profile(params string[] names) =>
        Array.ConvertAll(names, name => ProfileKeys.All.First(key => key.Name == name));

    private static SavedKey Value(string name, Func<VSystem, string> get, Action<VSystem, string> set) =>
        new(
            name,
            (game, key) => Preferences.SetText(key, get(game)),
            (game, key) => set(game, Preferences.Require<string>(key)),
            game =>
            {
                string before = get(game);
                return () => set(game, before);
            }
        );
}
