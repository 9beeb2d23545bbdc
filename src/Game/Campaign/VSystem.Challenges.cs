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

    /// <summary>The mode is switched off: the map has no point for it.</summary>
    public bool CM_IsActive() => false;

    public ConfigChallengeModeRecord? GetCurChallenge() =>
        ConfigManager.instance.configChallengeMode.GetConfigByID(curChallengeSelect);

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
    public void CreateChallengeMission(int gunid) =>
        DrawChallenge(gunid, userData.challengeMode_missions.GetValueOrDefault(gunid, -1));

    /// <summary>Draws anew for every gun.</summary>
    public void CreateChallengeMission() => Array.ForEach(VDefine.GunChallengModeUnlocked, gun => DrawChallenge(gun, -1));

    public void CreateMissingChallengeMission() =>
        Array.ForEach(
            Array.FindAll(VDefine.GunChallengModeUnlocked, gun => !userData.challengeMode_missions.ContainsKey(gun)),
            CreateChallengeMission
        );

    private static int ByDifficulty(ChallengeDif diff, params int[] values) =>
        values.ElementAtOrDefault(diff - ChallengeDif.Easy);

    private void DrawChallenge(int gun, int except)
    {
        if (ConfigManager.instance.configChallengeMode.RandomChallengeMission(gun, except) is { } next)
        {
            userData.challengeMode_missions[gun] = next.ID;
        }
    }
}
