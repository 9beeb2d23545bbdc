/*
 * Plants events on the clips of a set that call methods of ZombieBase by name. AddClipEvents walks
 * through the states, finds the clip of each and chooses method and moment by the kind of state.
 * Both helpers compare eventCount, kept with the shared clip, before they add, so a later zombie
 * of the set adds nothing twice.
 */
using SableFen.Engine;

namespace SableFen.Game.Zombies.Animation;

/// <summary>What clips tell their zombies: that a blow lands, a hit has shown enough, a death has begun.</summary>
public sealed partial class AnimationManager
{
    /// <summary>Clips are shared by all zombies of a set, and by several states: each gets its events once.</summary>
    private void AddClipEvents()
    {
        foreach (AnimationStateData state in states.stateData)
        {
            // Passes over states whose clip index lies outside the table and rows that have no
            // clip.
            if (state.animID < 0 || state.animID >= clips.count || clips.animData[state.animID] is not { clip: { } clip } shared)
            {
                continue;
            }

            float length = clip.Seconds;
            switch (state.type)
            {
                case AnimationStateType.Attack:
                    AddAttackEvents(shared, state, nameof(ZombieBase.AttackDone));
                    break;
                case AnimationStateType.Throw:
                    AddAttackEvents(shared, state, nameof(ZombieBase.ThrowDone));
                    break;
                case AnimationStateType.PowHit:
                    AddAttackEvents(shared, state, nameof(ZombieBase.PowHitDone));
                    break;
                case AnimationStateType.BeHit:
                    // A fifth of the way in: a clip of 1.5 seconds unlocks at 0.3.
                    AddEventOnce(shared, new ClipEvent(0.2f * length, nameof(ZombieBase.UnlockBeHit)));
                    break;
                case AnimationStateType.Dead:
                    AddEventOnce(shared, new ClipEvent(0f, nameof(ZombieBase.DeadDone), length));
                    break;
                case AnimationStateType.ChangeState:
                    // A fixed 0.2 seconds before the end, whatever the length: 1.3 in a clip of
                    // 1.5 seconds.
                    AddEventOnce(shared, new ClipEvent(length - 0.2f, nameof(ZombieBase.ChangeStateDone), length));
                    break;
            }
        }
    }

    private static void AddAttackEvents(AnimationMapData shared, AnimationStateData state, string method)
    {
        // The infos are shares of the clip's length: 0.4 of 2 seconds lands at 0.8. With two
        // shares the first pass raises the count to 2, and the next finds 2 < 2 false.
        if (shared.eventCount < state.eventInfos.Length)
        {
            foreach (float share in state.eventInfos)
            {
                shared.clip!.AddEvent(share * shared.Length, method);
                shared.eventCount++;
            }
        }
    }

    private static void AddEventOnce(AnimationMapData shared, ClipEvent planted)
    {
        // An event of any kind blocks this one, so when states of different kinds share a clip,
        // the earlier state decides.
        if (shared.eventCount == 0)
        {
            shared.clip!.AddEvent(planted);
            shared.eventCount++;
        }
    }
}
