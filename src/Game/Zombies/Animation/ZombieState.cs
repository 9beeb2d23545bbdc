namespace SableFen.Game.Zombies.Animation;

/// <summary>What a zombie is doing. The tables know the same numbers as "CurrentStatus".</summary>
public enum ZombieState
{
    None = 0,
    Idle = 1,
    Move = 2,
    Attack = 3,
    BeHit = 4,
    Dead = 5,
    ChangeState = 6,
    Appear = 7,
    ClimbUp = 8,
    ClimbDown = 9,
    Jump = 10,
    Throw = 11,
    Buff = 12,
    Howl = 13,
    Run = 14,
    Increase = 15,
    PowHit = 16,
    MoveBack = 17,
    PowFail = 18,
    HowlBack = 19,
    WaitingToAttack = 20,
    Stand = 21,
    Landing = 22,
    StepUpFenceAndJump = 23,
    JumpEnd = 24,
    DropItem = 25,
    PickUpItem = 26,
}

/// <summary>What keeps one action from cutting another short.</summary>
[Flags]
public enum AnimLock
{
    None = 0,

    /// <summary>Until the reaction to a hit has shown enough of itself.</summary>
    BeHitting = 1,

    BeingDead = 2,

    /// <summary>Until the pause after the blow is over.</summary>
    Attacking = 4,

    /// <summary>On the way from walking to crawling, or from the shield to bare hands.</summary>
    ChangingState = 8,

    Disappear = 16,
    Appear = 32,
    Jumping = 64,
    Howl = 96,
    HowlBack = 112,
    All = 127,
}

/// <summary>The families of state managers, as the tables number them in "CurrentState" and "NextState".</summary>
public enum StateManagerID
{
    None = 0,
    Normal = 1,
    Crawl = 2,
    BringShield = 3,
    Fly = 4,
    CrawlCeiling = 5,
    Boss = 6,
    Dog = 7,
    Desmodus = 8,
    Boomer = 9,
    Troll = 10,
    Toad = 11,
    Butcher = 12,
    Scientist = 13,
    Chief = 14,
    Queen = 14,
}

public enum AnimAttackType
{
    None = 0,
    LeftHandDown = 1,
    LeftHandUp = 2,
    RightHandDown = 3,
    RightHandUp = 4,
    Head = 5,
    Knife1 = 6,
    Knife2 = 7,
    Gun1 = 8,
    Gun2 = 9,
    Throw_Poison = 10,
    RightHandStick = 11,
}

public enum AnimAppearType
{
    None = 0,
    ClimbUp = 1,
    CreepOut = 2,
    FallDown = 3,
    JumpLeft = 4,
    JumpRight = 5,
    Jump_Window1 = 6,
    Jump_Window2 = 7,
    Jump_Window3 = 8,
    Jump_Window4 = 9,
    Jump = 10,
    Angry = 11,
    Jump_Tube = 12,
    Jump_Container = 13,
    Jump_Lancan = 14,
}

/// <summary>Three styles for each pace.</summary>
public enum AnimMoveType
{
    None = 0,
    MoveWalk1 = 1,
    MoveWalk2 = 2,
    MoveWalk3 = 3,
    MoveWalkFast1 = 4,
    MoveWalkFast2 = 5,
    MoveWalkFast3 = 6,
    MoveRun1 = 7,
    MoveRun2 = 8,
    MoveRun3 = 9,
    MoveRunAttack = 10,
}

public enum AnimDeadType
{
    None = 0,
    DeadHeadType1 = 1,
    DeadHeadType2 = 2,
    DeadHeadType3 = 3,
    DeadBodyUpperType1 = 4,
    DeadBodyUpperType2 = 5,
    DeadBodyUpperType3 = 6,
}

/// <summary>What caused a hit or a death.</summary>
public enum AnimSkill
{
    None = 0,
    Fire = 1,
    Ice = 2,
    Lightning = 3,

    /// <summary>It died while it appeared, jumped or changed its gait.</summary>
    SpecState = 4,

    FireMiniGrenade = 5,
    FireSpecal = 6,
    OnFire1 = 7,
    OnFire2 = 8,
    OnFire3 = 9,
    Butcher1 = 10,
    Butcher2 = 11,
    RunOutAmor = 12,
}

public enum AnimStrength
{
    Normal = 0,
    NormalExplode = 1,
    Strong = 2,
    StrongExplode = 3,
}
