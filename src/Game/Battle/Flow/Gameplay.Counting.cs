using SableFen.Game.Core;
using SableFen.Game.PlayerData;
using SableFen.Game.Progression;

namespace SableFen.Game.Battle.Flow;

/// <summary>What quests and achievements hear of the course of a battle.</summary>
public sealed partial class Gameplay
{
    private static void CountPreparation() => game.questManager.ResetQuestBattle();

    private static void CountBeginning()
    {
        game.questManager.ProcessOneTimeOffer();
        game.questManager.Counter(QuestType.TakeBattle);
    }

    /// <summary>The first boss of a battle counts for the gun that did it alone, or for the player who needed none.</summary>
    private void CountBoss()
    {
        if (isKilledBoss)
        {
            return;
        }

        if (listGunFireInBattle.Count == 0)
        {
            game.achievementManager._Counter(AchievementType.KillBossWithoutGun);
        }
        else if (
            listGunFireInBattle.Count == 1
            && game.achievementManager.GetCurrAchievementByType(AchievementType.KillBossWithGun)?.IdObject
                == listGunFireInBattle[0]
        )
        {
            game.achievementManager._Counter(AchievementType.KillBossWithGun);
        }
    }

    /// <summary>How often in a row challenges have been fought with the same gun.</summary>
    public void UpdateForChallengeLogs(string challengeGunName)
    {
        if (game.missiontype == MissionType.Challenge)
        {
            UserData player = game.userData;
            bool isSameGun = player.challengeMode_curGunName == challengeGunName;
            player.challengeMode_curbattleCounter = isSameGun ? player.challengeMode_curbattleCounter + 1 : 1;
            player.challengeMode_curGunName = challengeGunName;
        }
    }

    /// <summary>If it is one. Part of the settlement, before that moves the campaign on.</summary>
    public void CountVictory()
    {
        if (outcome != Outcome.Won)
        {
            return;
        }

        game.achievementManager._Counter(AchievementType.FinishMission);
        if (IsShoted && IsFullAccuracy && !isPvP())
        {
            game.achievementManager._Counter(AchievementType.Accuracy);
        }

        game.crosspromotionController.MonitorCompleteBattle();
        OfferAfterVictory();
    }
}
