/*
 * Answers lookups in the event's zombie equipment and skin tables and tells whether a crate
 * event's quests need a target placed; a table that is null yields a count of 0 or a null row.
 */
using SableFen.Game.Config;
using SableFen.Game.Progression;

namespace SableFen.Game.Events;

/// <summary>What the event puts on zombies and into battles.</summary>
public sealed partial class LazyEventController
{
    /// <summary>
    /// Compared with a quest's objId; the quest type must be Destroy as well.
    /// </summary>
    private const int ShotObject = 3;

    /// <summary>A crate event has a quest to shoot its object, so battles place one.</summary>
    public bool HaveQuestShotEventObject() =>
        Settings.Form == EventForm.FORM1
        && ConfigManager.instance.configEventQuest.records.Exists(quest =>
            quest.questType == (int)EventQuestType.Destroy && quest.objId == ShotObject
        );

    public int GetNumberOfZombieEquip() => zombieEquip?.count ?? 0;

    /// <summary>
    /// An index below zero or past the last row gives null instead of throwing, so callers must
    /// check the result.
    /// </summary>
    public ConfigLazyEventZombieEquipRecord? GetZombieEventEquipByIndex(int index) =>
        zombieEquip?.records.ElementAtOrDefault(index);

    public ConfigLazyEventZombieEquipRecord? GetZombieEventEquipById(int id) => zombieEquip?.GetConfigById(id);

    public ConfigLazyEventZombieEquipDetailRecord? GetZombieEventEquipDetail(int equipid, int zombieid) =>
        zombieEquipDetail?.GetConfigById(equipid, zombieid);

    public int GetNumberOfZombieSkin() => zombieSkin?.count ?? 0;

    public ConfigLazyEventZombieSkinRecord? GetZombieEventSkinByIndex(int index) => zombieSkin?.records.ElementAtOrDefault(index);

    public ConfigLazyEventZombieSkinRecord? GetZombieEventSkinById(int id) => zombieSkin?.GetConfigById(id);
}
