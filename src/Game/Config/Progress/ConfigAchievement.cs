namespace SableFen.Game.Config;

public sealed class AchievementRecord
{
    public int achievementId;

    /// <summary>Text ids.</summary>
    public ushort nameId,
        descId;
    public byte objectiveType;
    public int _counter,
        _counterIOS;

    [EmptyCell(0)]
    public byte IdObject;

    [EmptyCell(0)]
    public int IdObjectName;
    public string IdGoogleAchi = "";
    public byte rewardGold;
    public string iconName = "";
    public byte skull;

    [EmptyCell(false)]
    public bool isFeedFB;

    [EmptyCell(0)]
    public int feedFBPayMoney;

    /// <summary>0 comes once; otherwise each repeat asks for so much more.</summary>
    [EmptyCell(0)]
    public int loop;

    /// <summary>The target as the player's repeats have raised it.</summary>
    public int counter => Repeats.Target(_counter, loop, ConfigManager.instance.game.player.achievementLoopCount, achievementId);
}

public sealed class ConfigAchievement() : GConfigDataTable<AchievementRecord>("ConfigAchievement")
{
    public AchievementRecord? GetAchievement(int achievementId) =>
        FindRecordByIndex(nameof(AchievementRecord.achievementId), achievementId);

    /// <summary>
    /// The one that follows within its type, or nothing when the type is done. The last one of a repeating type follows itself
    /// with a higher target, which the profile remembers.
    /// </summary>
    public AchievementRecord? GetNextAchievementById(int achievementId)
    {
        if (GetAchievement(achievementId) is not { } done)
        {
            return null;
        }

        var next = records.Find(row => row.objectiveType == done.objectiveType && row.achievementId > achievementId);
        if (next is not null || done.loop == 0)
        {
            return next;
        }

        var player = ConfigManager.instance.game.player;
        player.achievementLoopCount[achievementId] = player.achievementLoopCount.GetValueOrDefault(achievementId) + 1;
        player.listAchievedId.Remove(achievementId);
        return done;
    }

    public int CountAchievementByType(int type) => records.Count(row => row.objectiveType == type);

    public List<int> ListOfAchievementType() => records.Select(row => (int)row.objectiveType).Distinct().ToList();

    protected override void OnDataLoaded() => RebuildIndexField<int>(nameof(AchievementRecord.achievementId));
}
