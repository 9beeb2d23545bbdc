/*
 * Tells apart the main, daily and event quest tabs.
 */
namespace SableFen.Game.Progression.Quests;

public enum QuestSubTab
{
    Main,
    Daily,
    Event,
}
