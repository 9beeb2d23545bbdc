using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Pvp;

/// <summary>How a bot chooses: everything it could do has a weight, and the weights are the odds.</summary>
public sealed partial class BattlePlayer
{
    /// <summary>Weights: for each enemy in sight and each within a throw, and those that the bot's own state gives.</summary>
    public const int SCORE_SHOOT = 150,
        SCORE_SHOOT_OBS = 10,
        SCORE_HEAL = 200,
        SCORE_RUN = 50,
        SCORE_RUN_SAFE = 5,
        SCORE_GRENADE = 100,
        SCORE_RELOAD = 200;

    private const float ThrowDistance = 10f,
        LowHealth = 0.3f,
        LowClip = 0.1f;

    /// <summary>What a target loses for each metre, against the worth of one that stands in the open.</summary>
    private const float PerMetre = 5f,
        InTheOpen = 20f;

    private static readonly Vector3 eyeHeight = new(0f, 1.5f, 0f);

    /// <summary>Spread radius in metres at the start of a burst.</summary>
    public float BotAccuracy = 1f;

    /// <summary>Seconds from taking cover to the first decision, and from one to the next.</summary>
    public float BotDelayTime = 1f,
        BotTargetTime = 1f;

    /// <summary>How often a bot refuses to run twice in a row.</summary>
    public int percent_avoid_continuous_run;

    public BattlePlayer? shootTarget;

    /// <summary>Spread radius now.</summary>
    public float focusPoint;

    /// <summary>Enemies in sight at the last evaluation, the best target first.</summary>
    public readonly List<BattlePlayer> shootable = [];

    /// <summary>Those near enough for a grenade, seen or not.</summary>
    private readonly List<BattlePlayer> throwable = [];

    /// <summary>One for each state; cumulative once the evaluation is done.</summary>
    public readonly int[] stateScores = new int[NUM_OF_STATES];
    public int scoreTotal;

    /// <summary>What was drawn last.</summary>
    public int aiHistoryState = -1;

    public void EvaluateSitutation()
    {
        shootable.Clear();
        throwable.Clear();
        Array.Clear(stateScores);
        stateScores[STATE_HIDE] = SCORE_RUN_SAFE;
        stateScores[STATE_RUN] = SCORE_RUN_SAFE + (gotShootFromBehind ? SCORE_RUN : 0);
        if (currentWeapon is { } gun && gun.rec.clipSize * LowClip >= gun.bullets)
        {
            stateScores[STATE_RELOAD] = SCORE_RELOAD;
        }

        foreach (BattlePlayer other in Gameplay.instance.GetBattlePlayers())
        {
            if (other != this && other.sm?.IsCurrentState(STATE_DEAD) == false && !other.inShadow)
            {
                Weigh(other);
            }
        }

        if (Hp < LowHealth * MaxHP)
        {
            stateScores[STATE_RUN] *= 2;
            stateScores[STATE_HEAL] = aidKitCount + aidKitBattleBonus > 0 ? SCORE_HEAL : 0;
        }

        scoreTotal = 0;
        for (int i = 0; i < NUM_OF_STATES; i++)
        {
            scoreTotal = stateScores[i] += scoreTotal;
        }
    }

    /// <summary>Draws a state by the weights of the last evaluation.</summary>
    public int chooseStateAfterEvaluation()
    {
        int drawn = Rng.Range(0, scoreTotal),
            state = Array.FindIndex(stateScores, sum => sum > drawn);
        if (state == STATE_RUN && aiHistoryState == STATE_RUN && Rng.Range(0, 100) < percent_avoid_continuous_run)
        {
            state = Array.FindIndex(stateScores, STATE_RUN + 1, sum => sum > stateScores[STATE_RUN]);
            state = state < 0 ? STATE_HIDE : state;
        }

        // A refused run counts as a stay, or a bot with nobody in sight might never leave.
        return aiHistoryState = state;
    }

    /// <summary>From 0 to <paramref name="max"/>, mostly the first.</summary>
    public static int randomTargetIndex(int max)
    {
        int roll = Rng.Range(0, 100),
            index = roll switch
            {
                < 61 => 0,
                < 90 => 1,
                < 99 => 2,
                _ => max > 3 ? 3 + Rng.Range(0, max - 3) : max,
            };
        return Math.Min(index, max);
    }

    /// <summary>The target has not gone behind something since the bot chose it.</summary>
    public bool StillShootable() => shootTarget is { } target && Sees(target, out _);

    private void Weigh(BattlePlayer other)
    {
        bool isSeen = Sees(other, out float distance);
        if (distance < ThrowDistance && grenadesCount + grenadeBattleBonus > 0)
        {
            stateScores[STATE_GRENADE] += SCORE_GRENADE;
            throwable.Add(other);
        }

        if (!isSeen)
        {
            return;
        }

        // By insertion: priorities less than 1 apart count as equal, which no library sort accepts.
        stateScores[STATE_SHOOT] += SCORE_SHOOT;
        int place = shootable.Count;
        while (place > 0 && PriorityOf(other) - PriorityOf(shootable[place - 1]) >= 1f)
        {
            place--;
        }

        shootable.Insert(place, other);
    }

    private float PriorityOf(BattlePlayer target) =>
        (target.sm.cur_state is STATE_RUN or STATE_SHOOT ? InTheOpen : 0f)
        - (PerMetre * Vector3.Distance(target.Object.Position, Object.Position));

    /// <summary>Only covers and walls stand between fighters.</summary>
    private bool Sees(BattlePlayer other, out float distance)
    {
        Vector3 eye = Object.Position + eyeHeight,
            there = other.AimPoint - eye;
        distance = there.Length();
        return distance < 1e-3f
            || !Physics.RayCast(eye, there / distance, out RayHit hit, Range, GlobalLayersMask.GroundMask)
            || hit.Distance >= distance;
    }
}
