using SableFen.Game.Fx;

namespace SableFen.Game.Zombies;

/// <summary>
/// Setting up a zombie is spread over several physics steps, so that a wave does not stop the game. Its kind takes part in
/// the last three.
/// </summary>
public enum InitState
{
    INIT_NONE = 0,
    INIT_STEP_BASE_1 = 1,
    INIT_STEP_BASE_2 = 2,
    INIT_STEP_BASE_3 = 3,
    INIT_STEP_BASE_4 = 4,
    INIT_STEP_SUB_1 = 5,
    INIT_STEP_SUB_2 = 6,
    INIT_STEP_SUB_3 = 7,
    INIT_END = 8,
}

public enum ZombieLivingState
{
    ZOMBIE_DESPAWNED = 0,
    ZOMBIE_INITIALIZING = 1,

    /// <summary>Ready but for its looks, and nobody has asked it to appear yet.</summary>
    ZOMBIE_INIT_PENDING = 2,

    ZOMBIE_INITIALIZED = 3,
    ZOMBIE_LIVING = 4,
    ZOMBIE_DYING = 5,
}

/// <summary>How a zombie enters the scene.</summary>
public enum AppearanceType
{
    Normal = 0,
    ClimbUp = 1,
    Falldown = 2,
    Jump = 3,
    CreepOut = 4,
    Jump_Window_1 = 5,
    Jump_Window_2 = 6,
    Jump_Window_3 = 7,
    Jump_Window_4 = 8,
    Angry = 9,
    Jump_Tube = 10,
    Jump_Container = 11,
    Jump_Lancan = 12,
}

/// <summary>Which deaths may end in a ragdoll.</summary>
[Flags]
public enum RagdollState
{
    None = 0,
    DeadNormally = 1,
    DeadByShortGun = 2,
    DeadSpecialState = 4,
    DeadBySkill = 8,
    All = 15,
}

/// <summary>One change waiting to be shown on a health bar.</summary>
/// <param name="value">The part that is left, 0 to 1.</param>
public readonly record struct PosShowHP(float value, ShowHPType hpType);
