using System.Numerics;
using SableFen.Game.Battle.Flow;
using SableFen.Game.Config;

namespace SableFen.Game.Zombies;

/// <summary>The script that a wave gives to a zombie.</summary>
public abstract partial class ZombieBase
{
    /// <summary>Behaviours to come, the next one first.</summary>
    public List<int> listActionId = [];

    public List<int> curTriggerId = [];
    public ZombieBehavior curBehavior;
    public ConfigZombieBehaviorRecord? curBehaviorDetail;
    public Vector3 CurTargetPos;
    public float curTargetPosRadius;

    /// <summary>The person whom it attacks instead of the player.</summary>
    public Victim? curVictim;

    public float timeStartBehavior;

    /// <summary>Shots heard and volleys taken during this behaviour.</summary>
    public int hearShotCount,
        behitCount;

    public bool hasEscape;

    /// <summary>Names of the places it goes round.</summary>
    public List<string> loopPos = [];

    public float timemovetonextpos;
}
