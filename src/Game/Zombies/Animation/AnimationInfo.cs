namespace SableFen.Game.Zombies.Animation;

/// <summary>A state that was left or entered.</summary>
/// <param name="speed">At which its clip plays.</param>
public readonly record struct AnimationInfo(string stateName, float speed)
{
    public bool IsName(string _stateName) => stateName == _stateName;

    /// <summary>0 left down, 1 left up, 2 right down, 3 right up, 4 head, 5 anything else.</summary>
    public int GetAttackAnimation()
    {
        bool up = stateName.Contains("Up", StringComparison.Ordinal);
        return stateName.Contains("Left", StringComparison.Ordinal)
            ? up
                ? 1
                : 0
            : stateName.Contains("Right", StringComparison.Ordinal)
                ? up
                    ? 3
                    : 2
                : stateName.Contains("Head", StringComparison.Ordinal)
                    ? 4
                    : 5;
    }
}

public delegate void StateChangeHandler(AnimationInfo previous, AnimationInfo current);
