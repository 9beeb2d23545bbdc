using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Zombies;

namespace SableFen.Game.Battle.Flow;

/// <summary>How far the player is on the way to the battle's goal.</summary>
public sealed class ChallengeChecker
{
    public ChallengeType challengeType = ChallengeType.ClearTheMap;
    public ZombieModel killZombieType;

    /// <summary>How many, or for how long.</summary>
    public float CountTarget;
    public int npcid;

    /// <summary>Killed of the wanted model, and in all.</summary>
    public int KillZombieByType,
        KillZombie;

    public ChallengeFailedCondtion failedCondition;

    /// <summary>How many may still escape.</summary>
    public int failedParam;

    /// <summary>It times a match between players: no pause stops its clock, and neither sleep nor the device's date moves it.</summary>
    public bool isPvP;

    public ConfigChallengeMissionRecord? _challenge;

    private float _SurviveTime;
    private double timeStarted;

    /// <summary>Seconds left. A match's clock cannot be set.</summary>
    public float SurviveTime
    {
        get => isPvP ? (_challenge?.count ?? 0) - (float)(Clock.AwakeTime - timeStarted) : _SurviveTime;
        set => _SurviveTime = isPvP ? _SurviveTime : value;
    }

    /// <summary>So many that nobody else needs to fall.</summary>
    public bool IsReached =>
        challengeType switch
        {
            ChallengeType.KillZombieByType => KillZombieByType >= CountTarget,
            ChallengeType.KillAnyZombie or ChallengeType.FindAndKill => KillZombie >= CountTarget,
            _ => false,
        };

    public void Init(ConfigChallengeMissionRecord challenge, bool pvp)
    {
        _challenge = challenge;
        isPvP = pvp;
        _SurviveTime = pvp ? 0f : challenge.count;
        timeStarted = Clock.AwakeTime;
        KillZombie = KillZombieByType = 0;
        challengeType = (ChallengeType)challenge.challengetype;
        CountTarget = challenge.count;
        killZombieType = (ZombieModel)challenge.zombie;
        npcid = challenge.npcid;
        failedCondition = (ChallengeFailedCondtion)challenge.failedcondition;
        failedParam = challenge.failedconditionparam;
    }

    /// <summary>A zombie fell. False when the goal does not count him.</summary>
    public bool Count(ZombieBase zombie)
    {
        switch (challengeType)
        {
            case ChallengeType.KillAnyZombie or ChallengeType.FindAndKill:
                KillZombie++;
                return true;
            case ChallengeType.KillZombieByType when zombie.GetZombieType() == killZombieType:
                KillZombieByType++;
                return true;
            default:
                return false;
        }
    }
}
