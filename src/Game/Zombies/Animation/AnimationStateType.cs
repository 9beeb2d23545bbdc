namespace SableFen.Game.Zombies.Animation;

/// <summary>Kinds of animation states.</summary>
public enum AnimationStateType
{
    None = 0,
    Move = 1,
    Attack = 2,
    Throw = 3,
    BeHit = 4,
    Dead = 5,
    AppearClimbUp = 6,
    AppearCreepOut = 7,
    AppearFallDown = 8,
    AppearJumpLeft = 9,
    AppearJumpRight = 10,
    ChangeState = 11,
    PowHit = 12,
    AppearJumpWindow1 = 13,
    AppearJumpWindow2 = 14,
    AppearJumpWindow3 = 15,
    AppearJumpWindow4 = 16,
    Jump = 17,
    Angry = 18,
    AppearJumpTube = 19,
    AppearJumpContainer = 20,
    AppearJumpLancan = 21,
    Idle = 22,
}

/// <summary>How a transition starts its clip.</summary>
public enum AnimPlayMode
{
    CrossFade = 0,
    Blend = 1,
    Play = 2,
}

/// <summary>Reads the cells that name kinds of states.</summary>
public static class StateTypes
{
    /// <summary>These may carry numbers, so their word may stand anywhere in the cell. The first that fits counts.</summary>
    private static readonly AnimationStateType[] withNumbers =
    [
        AnimationStateType.Move,
        AnimationStateType.Attack,
        AnimationStateType.Throw,
        AnimationStateType.PowHit,
    ];

    private static readonly Dictionary<string, AnimationStateType> whole = Enum.GetValues<AnimationStateType>()
        .Except([.. withNumbers, AnimationStateType.None])
        .ToDictionary(type => type is AnimationStateType.Jump or AnimationStateType.Angry ? $"Appear{type}" : $"{type}");

    public static AnimationStateType Parse(string cell)
    {
        foreach (AnimationStateType type in withNumbers)
        {
            if (cell.Contains(type.ToString(), StringComparison.Ordinal))
            {
                return type;
            }
        }

        return whole.GetValueOrDefault(cell);
    }
}
