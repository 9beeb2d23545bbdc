using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Progression;

/// <summary>Achievements, a chain for each type. Only the first unclaimed one of a chain can be won.</summary>
public sealed partial class VAchievementManager
{
    private const int TitleAchievement = 2;

    /// <summary>Announced in this run; each is told once.</summary>
    private readonly HashSet<int> achieveComplete = [];

    private static VSystem Game => VSystem.instance;

    private static UserData Player => Game.userData;

    private static ConfigAchievement Table => ConfigManager.instance.configAchievement;

    public void Init()
    {
        Game.LevelChange += OnLevelChanged;
        foreach (AchievementType type in Table.ListOfAchievementType())
        {
            Player.currAchievementData.TryAdd(type, 0);
            Player.currAchievementActive.TryAdd(type, false);
            if (GetCompleteAchi(type) is { } won)
            {
                achieveComplete.Add(won.achievementId);
            }
        }

        CheckAndSubmitAllAchievementComplete();
    }

    /// <summary>Counts, and looks again at the end of the battle.</summary>
    public void _Counter(AchievementType type, int countAdd = 1)
    {
        if (Player.currAchievementData.ContainsKey(type))
        {
            Player.currAchievementActive[type] = true;
            Counter(type, countAdd);
        }
    }

    public void Counter(AchievementType type, int countAdd = 1)
    {
        if (Player.currAchievementData.TryGetValue(type, out int before))
        {
            Player.currAchievementData[type] = before + countAdd;
            Complete(type);
        }
    }

    /// <summary>Achievements of this type are at least this far.</summary>
    public void CheckProperty(AchievementType type, int value)
    {
        if (Player.currAchievementData.TryGetValue(type, out int before) && before < value)
        {
            Player.currAchievementData[type] = value;
            Complete(type);
        }
    }

    /// <summary>The first of this type that is still to be claimed, or nothing.</summary>
    public AchievementRecord? GetCurrAchievementByType(AchievementType type) =>
        Table.records.Find(row => row.objectiveType == (byte)type && !Player.listAchievedId.Contains(row.achievementId));

    /// <summary>Won, but not yet announced.</summary>
    public AchievementRecord? GetCompleteAchi(AchievementType type) =>
        GetCurrAchievementByType(type) is { } current
        && Player.currAchievementData.GetValueOrDefault(type) >= current.counter
        && !achieveComplete.Contains(current.achievementId)
            ? current
            : null;

    /// <summary>After a battle: what was counted in it is looked at once more.</summary>
    public void SubmitAchievement()
    {
        foreach (AchievementType type in Player.currAchievementActive.Keys.ToArray())
        {
            if (Player.currAchievementActive[type])
            {
                Player.currAchievementActive[type] = false;
                Counter(type, 0);
            }
        }
    }

    private void OnLevelChanged()
    {
        CheckProperty(AchievementType.UnlockBoost, Game.level);
        CheckProperty(AchievementType.UnlockGun, Game.level);
        LevelUpMonitor();
    }

    private void Complete(AchievementType type)
    {
        if (GetCompleteAchi(type) is { } won)
        {
            achieveComplete.Add(won.achievementId);
            VNofitication.instance.ShowAchi(VUtil.GetString(TitleAchievement), VUtil.GetNameAchievement(won));
            Game.CallAchievementComplete();
        }
    }
}
