/*
 * Stretches a lightning arc between two scene objects for a limited time. PlayEffect keeps both
 * ends, takes an arc from the effect pool and starts a timer; LateStep lays the arc between the
 * ends again as they move. When the timer destroys the object, Destroyed hands the arc back to the
 * pool.
 */
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Fx;
using SableFen.Game.Fx.Looks;

namespace SableFen.Game.Zombies.Limbs;

/// <summary>Lightning that leaps from one zombie to the next. Lives on an object of its own and removes it.</summary>
public sealed class EffectSkillOnLine : Component
{
    private const int StepBetweenZombies = 5;

    private readonly List<SceneObject> listEff = [];
    private SceneObject? goNode1,
        goNode2;

    public void PlayEffect(SceneObject? goStart, SceneObject? goEnd, float timeAlive)
    {
        goNode1 = goStart;
        goNode2 = goEnd;
        string path = ConfigManager.instance.configSkillSpAbEff.GetSkillSpAbEff((int)Skill_Type.Lightning, StepBetweenZombies);
        if (goStart.Exists() && goEnd.Exists() && path.Length > 0 && EffectPoolManager.instance.SpawnEff(path) is { } arc)
        {
            listEff.Add(arc);
            UpdatePos();
            StartRoutine(RemoveAfter(timeAlive));
        }
        else
        {
            // Nothing can be shown, yet the object must still remove itself, so it waits one
            // second whatever timeAlive says.
            StartRoutine(RemoveAfter(1f));
        }
    }

    public void StopEffect()
    {
        foreach (SceneObject arc in listEff)
        {
            EffectPoolManager.instance.DeSpawnEff(arc);
        }

        // Emptied so that Destroyed, coming after an earlier stop, does not return the same arc
        // twice.
        listEff.Clear();
    }

    protected override void LateStep() => UpdatePos();

    protected override void Destroyed() => StopEffect();

    private void UpdatePos()
    {
        if (!goNode1.Exists() || !goNode2.Exists())
        {
            return;
        }

        Vector3 from = goNode1.Position,
            to = goNode2.Position;
        foreach (SceneObject arc in listEff)
        {
            if (arc.Exists())
            {
                // The bolt spans middle ± half extent: ends at X 2 and 6 give position 4 and half
                // extent 2.
                arc.Position = (from + to) * 0.5f;
                if (arc.Get<CracklingBolt>() is { } bolt)
                {
                    bolt.HalfExtent = (to - from) * 0.5f;
                }
            }
        }
    }

    private IEnumerator<Wait> RemoveAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Object.Destroy();
    }
}
