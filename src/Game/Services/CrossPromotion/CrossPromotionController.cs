/*
 * Counts the player's progress on quests from partner games. The quest list is parsed from the
 * profile's text on first use and kept; from then on the list leads, and a change to that text is
 * not read back. Each Monitor method advances the unfinished quests of its type and writes the
 * whole list out again. Finished quests stay until RemoveCompletedQuest takes them out by address.
 */
using SableFen.Game.Core;
using SableFen.Game.Net;

namespace SableFen.Game.Services;

/// <summary>Quests that partner games have set in this one. They are kept as text in the profile, and saved with it.</summary>
public sealed partial class CrossPromotionController
{
    public enum CR_QUEST_TYPE
    {
        COMPLETE_MISSION,
        COMPLETE_CASINO_SPIN,
        LEVEL_UP,
    }

    public enum CR_QUEST_STATUS
    {
        INVALID = -1,
        PENDDING,
        DONE,
    }

    /// <summary>In the order of their arrival.</summary>
    private List<CRQuestData> questData => field ??= ParseData(Game.userData.CrossPromotionQuests);

    private static VSystem Game => VSystem.instance;

    /// <summary>
    /// Null reads as empty. ToRawData ends each record with ';', so the last piece of the split is
    /// empty; OfType drops the pieces that give no quest.
    /// </summary>
    public static List<CRQuestData> ParseData(string? rawData) =>
        [.. (rawData ?? "").Split(';').Select(CRQuestData.LoadData).OfType<CRQuestData>()];

    public static void OnOpenCrossPromotionLink() => Game.OpenWebPage(ServerConfigManager.instance.CrossPromotionLink);

    public string ToRawData() =>
        string.Concat(questData.Select(quest => quest.ToRawData()).Where(record => record != "").Select(record => $"{record};"));

    public void SaveData() => Game.userData.CrossPromotionQuests = ToRawData();

    public void MonitorCompleteBattle() => Advance(CR_QUEST_TYPE.COMPLETE_MISSION, quest => quest.IncreaseCounter(1));

    public void MonitorCompleteCasinoSpin() => Advance(CR_QUEST_TYPE.COMPLETE_CASINO_SPIN, quest => quest.IncreaseCounter(1));

    /// <summary>
    /// Passes the level itself, where the other two add a step of 1.
    /// </summary>
    public void MonitorLevelUp() => Advance(CR_QUEST_TYPE.LEVEL_UP, quest => quest.SetCrtCounter(Game.level));

    public List<CRQuestDataLite> GetAllQuestComplete() =>
        [
            .. questData
                .Where(quest => quest.IsCompleted())
                .Select(quest => new CRQuestDataLite(quest.GetFullGameName(), quest.GetGameIconUrl(), quest.callbackUrl)),
        ];

    /// <summary>Two quests may share an address; the unfinished one stays.</summary>
    public bool RemoveCompletedQuest(string urlcompleted)
    {
        // Takes out one quest at most, the first finished one with this address.
        bool isRemoved =
            questData.Find(quest => quest.callbackUrl == urlcompleted && quest.IsCompleted()) is { } done
            && questData.Remove(done);
        SaveData();
        return isRemoved;
    }

    private void Advance(CR_QUEST_TYPE type, Action<CRQuestData> count)
    {
        questData.FindAll(quest => quest.type == type && !quest.IsCompleted()).ForEach(count);
        SaveData();
    }
}
