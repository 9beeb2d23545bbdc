using SableFen.Engine;

namespace SableFen.Game.Fx;

/// <summary>Effects that go after a while.</summary>
public sealed partial class EffectPoolManager
{
    private readonly List<(SceneObject Effect, float Time)> due = [];

    /// <summary>Takes an effect back after so much game time, unless that happened before. A later call counts instead of an earlier one.</summary>
    public void DeSpawnEffByTime(SceneObject effect, float time)
    {
        Forget(effect);
        due.Add((effect, Clock.Time + time));
    }

    private void StepTimes()
    {
        for (int i = due.Count - 1; i >= 0; i--)
        {
            (SceneObject effect, float time) = due[i];
            if (Clock.Time < time)
            {
                continue;
            }

            due.RemoveAt(i);
            if (effect is { IsDestroyed: false, ActiveInScene: true })
            {
                DeSpawnEff(effect);
                i = Math.Min(i, due.Count);
            }
        }
    }

    /// <summary>A copy that is used again must not be taken back by the time of its earlier life.</summary>
    private void Forget(SceneObject effect)
    {
        for (int i = due.Count - 1; i >= 0; i--)
        {
            if (due[i].Effect == effect)
            {
                due.RemoveAt(i);
            }
        }
    }
}
