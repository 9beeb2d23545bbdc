/*
 * Puts a battle pass quest into words. Describe gives QuestText the objective and a way to ask for
 * the subject's name, which GetQuestObjectName mostly finds through the string id from
 * GetQuestObjectNameId. For the gun and glove event quests objectId is a reward tier, so the name
 * is reached through what that tier pays; when a lookup finds nothing, the quest's own
 * objectNameId serves.
 */
using System.Globalization;
using SableFen.Game.Config;
using SableFen.Game.Core;

namespace SableFen.Game.Progression;

/// <summary>What a weekly quest is about, in words. Some are about the skin or the glove that a tier of the pass pays.</summary>
public sealed partial class BattlePassQuestManager
{
    /// <summary>
    /// The name goes in as a function, so its lookups run only if the text asks for them.
    /// </summary>
    public static string Describe(BattlePassQuestData quest) =>
        QuestText.Describe(quest.descriptionId, quest.counterObjective, () => GetQuestObjectName(quest));

    public static int GetQuestObjectNameId(BattlePassQuestData quest) =>
        quest.questType switch
        {
            QuestType.KillZombieByGunEventTier when GunOf(quest) is ({ } gun, var skin) =>
                ConfigManager.instance.configItemSkin.GetSkinNameResourceId(gun.picName, skin),
            QuestType.KillZombieByHandEvent
                when Events.GetGloveRewardTier(quest.objectId) is { } reward
                    && ConfigManager.instance.configHandSkin.GetConfigById(reward.itemId) is { } glove => glove.nameID,
            _ => quest.objectNameId,
        };

    /// <summary>
    /// A gun goes by its picName, without a string lookup. For ReachTopRaidBoss objectNameId is
    /// itself the text: 5 gives "5".
    /// </summary>
    public static string GetQuestObjectName(BattlePassQuestData quest) =>
        quest.questType switch
        {
            QuestType.KillZombieByGunEventTier when GunOf(quest) is ({ } gun, _) => gun.picName,
            QuestType.ReachTopRaidBoss => quest.objectNameId.ToString(CultureInfo.InvariantCulture),
            _ => VUtil.GetString(GetQuestObjectNameId(quest)),
        };

    /// <summary>
    /// A tier without a gun reward gives a null gun and skin 0, which the patterns above refuse.
    /// </summary>
    private static (ItemConfig? Gun, int Skin) GunOf(BattlePassQuestData quest) =>
        Events.GetGunRewardTier(quest.objectId) is { } reward
            ? (ConfigManager.instance.configItem.GetConfigByID(reward.itemId), reward.itemValue)
            : default;
}
