/*
 * Keeps two separate sets of marks. Those in autoTargetCrosshair follow listTarget, which
 * UpdateAutoAim has brought up to date earlier in the same frame; StepTargetMarks lets go of marks
 * whose target has left the list and then hands marks to new targets. Those in
 * zombieListWithTargetCrosshair belong to zombies by uuid and are seen only in the first wave of
 * an AR battle, when MarkEverybody renews them in each frame.
 */
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Zombies;
using SableFen.Game.Zombies.Hits;

namespace SableFen.Game.Battle.Hud;

/// <summary>Marks on the targets of guns that aim by themselves, and on everybody in the first wave of an AR battle.</summary>
public sealed partial class MainUIEvent
{
    internal SceneObject targetCrosshairParent = null!,
        lockedMarks = null!;

    private readonly List<AutoTargetCrosshair> autoTargetCrosshair = [];
    private readonly Dictionary<int, AutoTargetCrosshair> zombieListWithTargetCrosshair = [];

    /// <summary>The mark of a zombie; called again in every frame in which it has one.</summary>
    public void AddTargetCrosshair(int uuid, FastCollider fc)
    {
        // A zombie keeps its one mark from frame to frame; only an unknown uuid has one made.
        if (!zombieListWithTargetCrosshair.TryGetValue(uuid, out AutoTargetCrosshair? mark))
        {
            zombieListWithTargetCrosshair[uuid] = mark = AutoTargetCrosshair.Create(targetCrosshairParent);
        }

        mark.SetTarget(fc);
    }

    /// <summary>Who is locked has a mark, and nobody else.</summary>
    private void StepTargetMarks()
    {
        // Letting go comes before handing out, so that when a lock passes from one zombie to
        // another the freed mark can serve again at once instead of a new one being made.
        foreach (AutoTargetCrosshair mark in autoTargetCrosshair)
        {
            if (mark.myTarget is { } held && !listTarget.Contains(held))
            {
                mark.DisableTarget(held);
            }
        }

        foreach (FastCollider target in listTarget)
        {
            if (!IsMarked(target))
            {
                FreeMark().SetTarget(target);
            }
        }

        bool shown = System.missiontype == MissionType.AR && Battle.currWaveBattle == 0;
        if (shown != targetCrosshairParent.Active)
        {
            // Switching the parent hides all these marks together when the wave is over, while
            // their entries stay in the dictionary.
            targetCrosshairParent.Active = shown;
        }

        if (shown)
        {
            MarkEverybody();
        }
    }

    private void MarkEverybody()
    {
        foreach (ZombieBase zombie in System.zombilePool.zombiesSpawned)
        {
            if (zombie.IsRunning && !zombie.isDead() && zombie.bodyPart?.fastCollider is { } body)
            {
                AddTargetCrosshair(zombie.uuid, body);
            }
        }
    }

    private bool IsMarked(FastCollider target)
    {
        foreach (AutoTargetCrosshair mark in autoTargetCrosshair)
        {
            if (mark.myTarget == target)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>
    /// The list grows only when no mark is free. The mark returned is not yet taken: the caller
    /// must set its target before asking again, or the same one may be returned twice.
    /// </summary>
    private AutoTargetCrosshair FreeMark()
    {
        foreach (AutoTargetCrosshair mark in autoTargetCrosshair)
        {
            if (mark.isFree())
            {
                return mark;
            }
        }

        autoTargetCrosshair.Add(AutoTargetCrosshair.Create(lockedMarks));
        return autoTargetCrosshair[^1];
    }
}
