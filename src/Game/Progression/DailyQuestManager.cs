namespace SableFen.Game.Progression;

public sealed partial class DailyQuestManager
{
    /// <summary>Shots of the present battle, before rage and in it.</summary>
    public bool ShootBeforeRage, ShootWhileRage;

    public void Counter(DailyQuestType type, int counter = 1) => _Counter(type, counter);

    partial void _Counter(DailyQuestType type, int counter);
}
