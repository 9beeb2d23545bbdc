namespace SableFen.Game.Progression;

/// <summary>Quests of the live event under way. There is none: what is reported to it goes nowhere.</summary>
public sealed class EventQuestManager
{
    public void Counter(EventQuestType type, int count, int objectid = -1)
    {
    }
}
