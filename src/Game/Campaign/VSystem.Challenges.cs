using SableFen.Game.Config;

namespace SableFen.Game.Core;

/// <summary>Challenges: battles with one gun, paid in pieces of its skins.</summary>
public sealed partial class VSystem
{
    /// <summary>The id of the challenge that is looked at or played.</summary>
    public int curChallengeSelect;

    public ChallengeDif curChallengeDiffSelect = ChallengeDif.Easy;

    /// <summary>The skin that is played for; none outside a challenge.</summary>
    public WeaponSkinRecord? currentSkinRecord;

    /// <summary>Nothing in the game switches the mode on, so the map has no point for it.</summary>
    public bool IsChallengeModeOn;

    public bool CM_IsActive() => IsChallengeModeOn;

    public ConfigChallengeModeRecord? GetCurChallenge() =>
        ConfigManager.instance.configChallengeMode.GetConfigByID(curChallengeSelect);

    /// <summary>What the gun's challenge asks for; empty when it has none.</summary>
    public string GetChallengeMissionDes(int gunid)
    {
        const int Clear = 5317,
            HoldOut = 5318;
        ConfigManager tables = ConfigManager.instance;
        return
            tables.configChallengeMode.GetConfigByID(GetCurrentChallengeMissionId(gunid)) is { } challenge
            && tables.configChallengeMission.GetConfigByID(challenge.challengeid) is { } goal
            ? (ChallengeType)goal.challengetype switch
            {
                ChallengeType.ClearTheMap => VUtil.GetString(Clear),
                ChallengeType.Survive => string.Format(VUtil.GetString(HoldOut), goal.count),
                ChallengeType.KillZombieByType => goal.ToDesString(),
                _ => "",
            }
            : "";
    }

    /// <summary>The id of the gun's challenge; -1 for none.</summary>
    public int GetCurrentChallengeMissionId(int gunid) => userData.challengeMode_missions.GetValueOrDefault(gunid, -1);

    /// <summary>The level that the gun must have, shown as stars.</summary>
    public int GetDiffStar(ChallengeDif diff) =>
        GetCurChallenge() is { } row ? ByDifficulty(diff, row.star_easy, row.star_normal, row.star_hard, row.star_nightmare) : 0;

    public int GetCurPieceNum(ChallengeDif diff) =>
        GetCurChallenge() is { } row
            ? ByDifficulty(diff, row.reward_easy, row.reward_normal, row.reward_hard, row.reward_nightmare)
            : 0;

    public int GetCurChallengeBiasHealth() =>
        GetCurChallenge() is { } row
            ? ByDifficulty(
                curChallengeDiffSelect,
                row.healthbias_easy,
                row.healthbias_normal,
                row.healthbias_hard,
                row.healthbias_nightmare
            )
            : 0;

    /// <summary>Draws the gun's next challenge, never the one that it has.</summary>
    public void CreateChallengeMission(int gunid) => DrawChallenge(gunid, GetCurrentChallengeMissionId(gunid));

    /// <summary>Draws anew for every gun.</summary>
    public void CreateChallengeMission() => Array.ForEach(VDefine.GunChallengModeUnlocked, gun => DrawChallenge(gun, -1));

    /// <summary>For guns that have none, or one that the table no longer gives them.</summary>
    public void CreateMissingChallengeMission()
    {
        ConfigChallengeMode table = ConfigManager.instance.configChallengeMode;
        foreach (int gun in VDefine.GunChallengModeUnlocked)
        {
            if (table.GetConfigByID(GetCurrentChallengeMissionId(gun))?.gunid != gun)
            {
                DrawChallenge(gun, -1);
            }
        }
    }

    /// <summary>For developers: the next of the gun's challenges.</summary>
    public void CheatNextChallengeMission(int gunid) =>
        Assign(gunid, ConfigManager.instance.configChallengeMode.GetNextChallengeMission(gunid, curChallengeSelect));

    public void CheatPreChallengeMission(int gunid) =>
        Assign(gunid, ConfigManager.instance.configChallengeMode.GetPreChallengeMission(gunid, curChallengeSelect));

    private static int ByDifficulty(ChallengeDif diff, params int[] values) =>
        values.ElementAtOrDefault(diff - ChallengeDif.Easy);

    private void Assign(int gun, int challenge)
    {
        userData.challengeMode_missions[gun] = curChallengeSelect = challenge;
        isGameResourceChanged = true;
    }

    private void DrawChallenge(int gun, int except)
    {
        if (ConfigManager.instance.configChallengeMode.RandomChallengeMission(gun, except) is { } next)
        {
            userData.challengeMode_missions[gun] = next.ID;
        }
    }
}
