namespace SableFen.Game.Progression;

public sealed partial class DailyQuestManager
{
    /// <summary>Shots of the present battle, before rage and in it.</summary>
    public bool ShootBeforeRage, ShootWhileRage;

    /// <summary>Bullets were bought since the last battle began.</summary>
    public bool BuyBullet;

    /// <summary>The gun that a quest of the day asks for; -1 when none does.</summary>
    public int SuggestGunID = -1;

    public void Counter(DailyQuestType type, int counter = 1) => _Counter(type, counter);

    partial void _Counter(DailyQuestType type, int counter);
}
