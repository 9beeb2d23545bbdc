using SableFen.Game.Config;

namespace SableFen.Game.Events;

/// <summary>The event's tables. Each is read when it is first asked for, and only in an event that has it.</summary>
public sealed partial class LazyEventController
{
    private const string Folder = "DataEvents/Configs/";

    private readonly Dictionary<string, IConfigDataTable> tables = [];

    /// <summary>The battles of the boss challenge, while the event has one.</summary>
    public ConfigBattle? configBattleFrankenstein =>
        Settings.EVENT_BOSS_CHALLENGE
            ? Load<ConfigBattle>(Folder + Settings.currentFileNameDataEvent_BossChallengeConfigBattle)
            : null;

    public ConfigMission? configMissionFrankenstein =>
        Settings.EVENT_BOSS_CHALLENGE
            ? Load<ConfigMission>(Folder + Settings.currentFileNameDataEvent_BossChallengeConfigMission)
            : null;

    public ConfigZombie? configZombieFrankenstein =>
        Settings.EVENT_BOSS_CHALLENGE
            ? Load<ConfigZombie>(Folder + Settings.currentFileNameDataEvent_BossChallengeConfigZombie)
            : null;

    /// <summary>Weekly quests. New players have their own.</summary>
    public ConfigBattlePassQuest? dataEventForm4Quest =>
        OfBattlePass<ConfigBattlePassQuest>(
            Game.userData.IsNewUserBP()
                ? "Config/Events/BPNU/EventForm4_Quest_NU1"
                : Folder + Settings.currentFileNameDataEvent4_QuestV2
        );

    public ConfigQuestNew? dataEventForm4DailyQuest =>
        OfBattlePass<ConfigQuestNew>(Folder + Settings.currentFileNameDataEvent4_DailyQuest);

    public ConfigLazyEvent4QuestWeeklyReward? dataEventForm4QuestWeeklyReward =>
        OfBattlePass<ConfigLazyEvent4QuestWeeklyReward>(Folder + Settings.currentFileNameDataEvent4_QuestWeeklyReward);

    public ConfigF4ItemDropRate? dataEventForm4ItemDropRate =>
        OfBattlePass<ConfigF4ItemDropRate>(Folder + Settings.currentFileNameDataItemDropRate);

    /// <summary>Tokens that a zombie leaves, by the rates for the player's tier; nothing when there are none for it.</summary>
    public int? DrawTokens() => dataEventForm4ItemDropRate?.GetRecordByTier(Game.userData.battlePassTier)?.GetTokenNumber();

    /// <summary>A bundle has brought newer tables.</summary>
    public void UnLoad() => tables.Clear();

    private T? OfBattlePass<T>(string path)
        where T : class, IConfigDataTable, new() => Settings.Form == EventForm.FORM4 ? Load<T>(path) : null;

    private T Load<T>(string path)
        where T : class, IConfigDataTable, new()
    {
        if (!tables.TryGetValue(path, out IConfigDataTable? table))
        {
            tables[path] = table = ConfigLoader.LoadDataConfig<T>(path);
        }

        return (T)table;
    }
}
