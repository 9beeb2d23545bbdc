/*
 * Leads a zombie through a list of behaviours read from text. SetAction only resets the state and
 * fills listActionId; nothing begins until ApplyNextBehavior takes the first id off the list,
 * loads its conditions into curTriggerId and starts it through Begin. HearShot and
 * UpdateChangeBehavior compare shots, time, hits and health with those conditions and move on when
 * one is met. The last behaviour has no successor, so no condition ends it; EndActionEffect
 * decides what happens when its path is done.
 */
using System.Globalization;
using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;
using SableFen.Game.Zombies.Routes;

namespace SableFen.Game.Zombies;

/// <summary>How it goes through its script: each behaviour lasts until one of its conditions is met.</summary>
public abstract partial class ZombieBase
{
    /// <param name="strAction">Ids of behaviours joined by ";", or "0" for none.</param>
    public void SetAction(string strAction)
    {
        // Everything from the former script must go, or its conditions, round and counts would
        // work on in the new one. The target position stays until a behaviour sets another.
        curBehavior = ZombieBehavior.None;
        curBehaviorDetail = null;
        curTriggerId.Clear();
        loopPos.Clear();
        timemovetonextpos = timeStartBehavior = 0f;
        curVictim = null;
        hearShotCount = behitCount = 0;
        hasEscape = false;
        // "0" has to be caught here, since ReadIds would take it for a behaviour with the id 0.
        ReadIds(strAction == "0" ? "" : strAction, listActionId);
    }

    /// <summary>Begins with the first behaviour that waits. Those that the table does not know are passed over.</summary>
    public void ApplyNextBehavior()
    {
        while (listActionId.Count > 0)
        {
            // Time and counts start afresh for each behaviour, so its conditions measure from its
            // own beginning.
            timeStartBehavior = Age;
            hearShotCount = behitCount = 0;
            curVictim = null;
            ConfigZombieBehaviorRecord? next = BehaviorOf(listActionId[0]);
            // Taken off before it begins: an empty list therefore means that the last behaviour is
            // running, which IsDue and EndActionEffect rely on.
            listActionId.RemoveAt(0);
            if (next == null)
            {
                continue;
            }

            curBehaviorDetail = next;
            curBehavior = (ZombieBehavior)next.Behavior;
            ReadIds(next.ChangeBehaviorTrigger, curTriggerId);
            // A teleport is over at once, and the loop goes straight on to the next id.
            if (Begin(next))
            {
                return;
            }
        }

        // Reached when nothing in the list waits. curBehaviorDetail keeps the last known record,
        // so its EndAction can still take effect.
        curBehavior = ZombieBehavior.None;
    }

    /// <summary>Whom it was after is dead: there is only the player left.</summary>
    public virtual void LeaveVictim()
    {
        // Emptying the script first keeps any condition from starting another behaviour; then a
        // new path is asked for.
        SetAction("0");
        Retarget();
    }

    /// <summary>The player has fired.</summary>
    public void HearShot()
    {
        // Raised before the comparison: with a Param of 3 the third shot since the behaviour began
        // moves it on.
        hearShotCount++;
        if (IsDue(TriggerBehavior.PlayerShot, hearShotCount))
        {
            ApplyNextBehavior();
        }
    }

    public bool HaveBehaviorTrigger(TriggerBehavior condition) => TriggerOf(condition) != null;

    /// <summary>
    /// 0 stands both for a missing condition and for a Param of 0; HaveBehaviorTrigger tells them
    /// apart.
    /// </summary>
    public float GetConditionParam(TriggerBehavior condition) => TriggerOf(condition)?.Param ?? 0f;

    /// <summary>It has come to the end of its last path: it may leave the battle there.</summary>
    public void EndActionEffect()
    {
        // Only the last behaviour may end the script, and hasEscape lets that happen once.
        if (curBehaviorDetail == null || listActionId.Count > 0 || hasEscape)
        {
            return;
        }

        switch ((EndAction)curBehaviorDetail.EndAction)
        {
            case EndAction.Escape:
                // Set before the calls below, so that a further call in the meantime returns
                // early.
                hasEscape = true;
                Gameplay.instance.ZombieEscape();
                Despawn(true);
                break;
            case EndAction.Disappear:
                hasEscape = true;
                ZombieDisappear();
                break;
        }
    }

    /// <summary>On to the next place of its round.</summary>
    public void MoveNextPos()
    {
        if (loopPos.Count > 0)
        {
            // The front place goes to the back: A, B, C makes A the target and leaves B, C, A.
            string place = loopPos[0];
            loopPos.RemoveAt(0);
            loopPos.Add(place);
            SetTarget(PlaceOf(place));
            Retarget();
        }
    }

    /// <summary>Every frame: several conditions may be met at once, and each goes one behaviour further.</summary>
    protected void UpdateChangeBehavior()
    {
        if (listActionId.Count == 0)
        {
            return;
        }

        // Each check looks at the behaviour that runs by then. If time moves it on, the checks
        // below use the new conditions and counts that are back at 0.
        if (IsDue(TriggerBehavior.Time, Age - timeStartBehavior))
        {
            ApplyNextBehavior();
        }

        if (IsDue(TriggerBehavior.Behit, behitCount))
        {
            ApplyNextBehavior();
        }

        // Not through IsDue, because health falls towards its limit. Param is a percentage: 100
        // left of 400 is 25, which meets a Param of 30 but not one of 20.
        if (
            listActionId.Count > 0
            && TriggerOf(TriggerBehavior.HPZombie) is { } health
            && health.Param >= curTotalHP * 100f / totalHP
        )
        {
            ApplyNextBehavior();
        }
    }

    /// <summary>False when the behaviour is over at once.</summary>
    private bool Begin(ConfigZombieBehaviorRecord behavior)
    {
        switch (curBehavior)
        {
            case ZombieBehavior.Teleport:
                // An unknown place moves nobody, and the script still goes on.
                if (PlaceOf(behavior.Target) is { } landing)
                {
                    Vector2 lot = Rng.InsideCircle() * landing.Radius;
                    Teleport(PointOf(landing) + new Vector3(lot.X, 0f, lot.Y));
                    Idle();
                }

                return false;
            case ZombieBehavior.Attack:
                // With no victim to be had this is null, and SetTargetToPerson turns to the
                // player.
                curVictim = Gameplay.IsInstanceValid() ? Gameplay.instance.victims.OrNone() : null;
                SetTargetToPerson(curVictim);
                Retarget();
                break;
            case ZombieBehavior.Move:
                ChooseTarget(behavior.Target);
                // Param is the speed of this walk; 0 or less keeps the present one.
                if (behavior.Param > 0f)
                {
                    SetOriginalSpeed(behavior.Param);
                }

                Retarget();
                break;
        }

        return true;
    }

    private void ChooseTarget(string target)
    {
        // Ends the former round, also when the new target is a person.
        loopPos.Clear();
        switch (target)
        {
            case "Player":
                SetTargetToPerson(null);
                return;
            case "NPC":
                SetTargetToPerson(Gameplay.IsInstanceValid() ? Gameplay.instance.victims.OrNone() : null);
                return;
        }

        foreach (string name in target.Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            // Unknown names are dropped here, so MoveNextPos finds a place for each name in the
            // round. If none is left, the old target stays.
            if (PlaceOf(name) != null)
            {
                loopPos.Add(name);
            }
        }

        if (loopPos.Count > 1)
        {
            MoveNextPos();
        }
        else if (loopPos.Count == 1)
        {
            SetTarget(PlaceOf(loopPos[0]));
            // A single place is no round: with the list empty, MoveNextPos does nothing.
            loopPos.Clear();
        }
    }

    /// <summary>
    /// Call it after the target is set, since the kind chooses its path in ChangeDestination.
    /// </summary>
    private void Retarget()
    {
        ChangeDestination();
        Idle();
    }

    /// <summary>
    /// Takes the position as it is now; it does not follow the person afterwards.
    /// </summary>
    private void SetTargetToPerson(Victim? victim)
    {
        TargetPositionZombie player = TargetPositionZombie.instance;
        (CurTargetPos, curTargetPosRadius) = victim.Exists()
            ? (victim.Object.Position, victim.Radius)
            : (player.position, player.radius);
    }

    private void SetTarget(ConfigZombieTargetPosRecord? place)
    {
        if (place != null)
        {
            CurTargetPos = PointOf(place);
            curTargetPosRadius = place.Radius;
        }
    }

    private bool IsDue(TriggerBehavior condition, float reached) =>
        listActionId.Count > 0 && TriggerOf(condition) is { } trigger && reached >= trigger.Param;

    /// <summary>
    /// Looks only at the conditions of the current behaviour. If two have the same kind, the first
    /// in the list wins.
    /// </summary>
    private ConfigBehaviorTriggerRecord? TriggerOf(TriggerBehavior condition)
    {
        foreach (int id in curTriggerId)
        {
            if (
                ConfigManager.instance.configBehaviorTrigger is { isEmpty: false } table
                && table.GetRecordById(id) is { } trigger
                && trigger.Condition == (int)condition
            )
            {
                return trigger;
            }
        }

        return null;
    }

    private static ConfigZombieBehaviorRecord? BehaviorOf(int id) =>
        ConfigManager.instance.configZombieBehavior is { isEmpty: false } table ? table.GetRecordById(id) : null;

    private static ConfigZombieTargetPosRecord? PlaceOf(string name) =>
        ConfigManager.instance.configZombieTargetPos.GetRecordByName(name);

    private static Vector3 PointOf(ConfigZombieTargetPosRecord place) => new(place.PosX, place.PosY, place.PosZ);

    /// <summary>
    /// Replaces what the list held, keeping order and duplicates. Pieces that are no whole number
    /// are skipped: "12;;x;7" gives 12 and 7.
    /// </summary>
    private static void ReadIds(string text, List<int> ids)
    {
        ids.Clear();
        foreach (Range piece in text.AsSpan().Split(';'))
        {
            if (int.TryParse(text.AsSpan(piece), NumberStyles.Integer, CultureInfo.InvariantCulture, out int id))
            {
                ids.Add(id);
            }
        }
    }
}
