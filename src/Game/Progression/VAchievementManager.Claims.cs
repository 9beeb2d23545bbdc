using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Developer;
using SableFen.Game.PlayerData;

namespace SableFen.Game.Progression;

/// <summary>Turning a won achievement into gold.</summary>
public sealed partial class VAchievementManager
{
    private const int GunTypesFrom = (int)AchievementType.UpgradeGun_01_ToLevel - 1;

    /// <summary>The current achievement of each type that has one, those to claim first.</summary>
    public List<AchievementRecord> ListCurrent()
    {
        CatchUp();
        return
        [
            .. Player
                .currAchievementData.Keys.Select(GetCurrAchievementByType)
                .OfType<AchievementRecord>()
                .OrderByDescending(CanClaim),
        ];
    }

    public int ProgressOf(AchievementRecord row) =>
        FastPlay.isCheatAchievement
            ? row.counter
            : Player.currAchievementData.GetValueOrDefault((AchievementType)row.objectiveType);

    public bool CanClaim(AchievementRecord row) =>
        GetCurrAchievementByType((AchievementType)row.objectiveType) == row && ProgressOf(row) >= row.counter;

    /// <summary>
    /// Pays, advances the chain and saves in one step, so that leaving in the middle neither pays twice nor ends a repeating
    /// chain. The gold comes last because it may finish a quest, which saves too.
    /// </summary>
    public bool Claim(AchievementRecord row)
    {
        if (!CanClaim(row))
        {
            return false;
        }

        Player.listAchievedId.Add(row.achievementId);
        Player.currAchievementData[(AchievementType)row.objectiveType] = 0;
        Table.GetNextAchievementById(row.achievementId);
        Game.AddPayMoney(row.rewardGold, TradeFeature.Achievement);
        Game.SaveChange();
        Game.CallAchievementComplete();
        return true;
    }

    /// <summary>A gun grows by its parts: each one fitted is a level, and all of them are its top level.</summary>
    public void CheckGun(InfoGun gun)
    {
        CheckProperty((AchievementType)(GunTypesFrom + gun.gun_id), gun.part_levels.Sum());
        if (GetCurrAchievementByType(AchievementType.UpgradeGunID)?.IdObject == gun.gun_id && VSystem.HasBestParts(gun))
        {
            CheckProperty(AchievementType.UpgradeGunID, 1);
        }
    }

    /// <summary>
    /// A claim sets a type's progress to zero, but ranks and guns stay what they are. Their milestones may have been reached before anybody
    /// was signed in.
    /// </summary>
    private void CatchUp()
    {
        OnLevelChanged();
        CheckProperty(AchievementType.ReachRank, Game.level);
        foreach (InfoGun gun in Player.guns.Values)
        {
            Game.GunMasterChecking(gun);
            BuyShotGunMonitor(VSystem.TypeOfGun(gun.gun_id));
        }
    }
}
