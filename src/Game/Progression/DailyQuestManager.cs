using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Progression;

/// <summary>The quests of the day, drawn anew each morning from four tables of rising difficulty.</summary>
public sealed partial class DailyQuestManager
{
    private const string key_save_data_version = "dailyquest_dataversion";
    private const int MinBonus = 5000;

    private static readonly int[] perDifficulty = [3, 2, 2, 1];

    /// <summary>Shots of the present battle, before rage and in it.</summary>
    public bool ShootBeforeRage,
        ShootWhileRage;

    /// <summary>Bullets were bought since the last battle began.</summary>
    public bool BuyBullet;

    /// <summary>The gun that a quest of the day asks for; -1 when none does.</summary>
    public int SuggestGunID = -1;

    /// <summary>Real time from which played minutes count for the day's quests.</summary>
    private double StartGameTime;
    private int countedMinutes;

    /// <summary>The rule by which the present quests were drawn. Under the second, more of them earn more.</summary>
    private int dataVersion = 1;

    /// <summary>1 draws from each difficulty; 2 takes the default table whole.</summary>
    private int LOGIC_VERSION = 1;

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    /// <summary>The player has the rank from which there are quests of the day. A battle pass brings its own at any rank.</summary>
    private static bool IsOpen => Game.level >= VDefine.MAX_DAILY_MISSION_SHOW;

    public int NUM_QUEST_TO_CLAIM_GOLD => Math.Min(dataVersion == 2 ? 8 : 6, Player.dailyQuestData.Count);

    public int GOLD_FINISH_ALL_QUEST => dataVersion == 2 ? 20 : 15;

    /// <param name="force">A new day has begun.</param>
    public void Init(bool force)
    {
        StartGameTime = Clock.AwakeTime;
        countedMinutes = 0;
        if (force)
        {
            Player.dailyBattlePassQuest = [];
        }

        if (!IsOpen)
        {
            return;
        }

        dataVersion = Preferences.GetInt(key_save_data_version, dataVersion);
        if (force || Player.dailyQuestData.Count == 0)
        {
            HashSet<int> asked = [];
            IEnumerable<DailyQuestData> drawn =
                LOGIC_VERSION == 2
                    ? ConfigManager.instance.configDailyQuest[0].records.Select(row => Build(row, DailyQuestDifficulty.EASY))
                    : Enumerable.Range(0, perDifficulty.Length).SelectMany(table => Draw(table, asked));
            Player.dailyQuestData = [.. drawn.OrderBy(quest => quest.questType)];
            Preferences.SetInt(key_save_data_version, dataVersion = LOGIC_VERSION);
            Player.dailyQuestClaimedBigReward = false;
            Game.CallResetDailyQuest();
        }

        foreach (DailyQuestData quest in Player.dailyQuestData)
        {
            if (quest is { status: DailyQuestStatus.DONE, rewardMoney: 0, rewardGold: 0 })
            {
                quest.status = DailyQuestStatus.CLAIMED;
            }
        }
    }

    /// <summary>Switches to the second rule from the next draw on. This version never does.</summary>
    public void EnableNewDailyQuest() => (LOGIC_VERSION, VDefine.MAX_DAILY_MISSION_SHOW) = (2, 3);

    /// <summary>Draws anew when a newer table has retired one of today's quests.</summary>
    public void CheckValidDailyQuest()
    {
        ConfigDailyQuest[] tables = ConfigManager.instance.configDailyQuest;
        if (Player.dailyQuestData.Exists(quest => (RowIn((int)quest.difficulty, quest) ?? RowIn(0, quest))?.rate < 1))
        {
            Init(force: true);
        }

        DailyQuestRecord? RowIn(int table, DailyQuestData quest) =>
            tables[table].records.Find(row => row.questType == (int)quest.questType);
    }

    /// <summary>Asked every frame; reports each whole minute once.</summary>
    public void CountPlayedMinutes()
    {
        int minutes = (int)((Clock.AwakeTime - StartGameTime) / 60.0);
        if (minutes != countedMinutes)
        {
            Counter(DailyQuestType.PlayGame, countedMinutes = minutes);
        }
    }

    public int CountFinishedQuest() =>
        Player.dailyQuestData.Count(quest => quest.status != DailyQuestStatus.NEW)
        + BattlePassQuests.Count(quest => quest.status != DailyQuestStatus.NEW);

    public int CountFinishedQuestButNotClaimed() =>
        Player.dailyQuestData.Count(quest => quest.status == DailyQuestStatus.DONE)
        + BattlePassQuests.Count(quest => quest.status == DailyQuestStatus.DONE);

    public List<DailyQuestData> GetIncompleteQuest() =>
        Player.dailyQuestData.FindAll(quest => quest.status == DailyQuestStatus.NEW);

    /// <summary>Pays a finished quest, once.</summary>
    public void Claim(DailyQuestData quest)
    {
        if (quest.status == DailyQuestStatus.DONE)
        {
            quest.status = DailyQuestStatus.CLAIMED;
            Game.AddGameMoney(quest.rewardMoney, TradeFeature.Quest);
            Game.AddPayMoney(quest.rewardGold, TradeFeature.Quest);
            Game.CallQuestComplete();
        }
    }

    public bool CanClaimBigReward() =>
        CountFinishedQuest() is > 0 and var finished && finished >= NUM_QUEST_TO_CLAIM_GOLD && !Player.dailyQuestClaimedBigReward;

    public void ClaimBigReward()
    {
        if (CanClaimBigReward())
        {
            Player.dailyQuestClaimedBigReward = true;
            Game.AddPayMoney(GOLD_FINISH_ALL_QUEST, TradeFeature.Quest);
        }
    }

    /// <summary>They are about to be cleared.</summary>
    internal void PayFinished()
    {
        PayFinishedOfPass();
        ClaimBigReward();
        Player.dailyQuestData.ForEach(Claim);
    }

    /// <summary>
    /// Quests of one difficulty, the likelier ones more often. What another of the day's quests asks for already comes only when
    /// the table has nothing else left.
    /// </summary>
    private static IEnumerable<DailyQuestData> Draw(int difficulty, HashSet<int> asked)
    {
        ConfigDailyQuest table = ConfigManager.instance.configDailyQuest[difficulty];
        List<DailyQuestRecord> left = Drawable(table.records);
        for (int i = 0; i < perDifficulty[difficulty] && left.Count > 0; i++)
        {
            bool hasNew = left.Exists(quest => !asked.Contains(quest.questType));
            DailyQuestRecord? drawn;
            do
            {
                int roll = Game.random.Range(1, 101);
                drawn = table.records.Find(quest => quest.rate >= roll) ?? table.records[0];
            } while ((hasNew && asked.Contains(drawn.questType)) || !left.Remove(drawn));

            asked.Add(drawn.questType);
            yield return Build(drawn, (DailyQuestDifficulty)Math.Max(1, difficulty));
        }
    }

    /// <summary>Rates are sums: a row that adds nothing is never drawn, nor is one beyond a hundred.</summary>
    private static List<DailyQuestRecord> Drawable(List<DailyQuestRecord> rows) =>
        rows.Where((row, i) => (i == 0 ? 0 : rows[i - 1].rate) is var before && before < Math.Min((short)100, row.rate)).ToList();

    private static DailyQuestData Build(DailyQuestRecord row, DailyQuestDifficulty difficulty)
    {
        int level = row.useRank != 0 ? Game.level : 1;
        bool isOldPlayer = Player.newUserVersion < 8;
        int bonus = isOldPlayer && row.moneyBonus is >= 1 and <= MinBonus ? MinBonus : row.moneyBonus;
        return new DailyQuestData
        {
            questType = (DailyQuestType)row.questType,
            descriptionId = row.descId,
            objectId = row.objId,
            counterObjective = row.counter,
            rewardMoney = bonus + level * row.money,
            rewardGold = level * row.gold,
            rewardToken = row.amount,
            difficulty = difficulty,
        };
    }
}
