namespace SableFen.Game.Battle.Flow;

/// <summary>What slows zombies down, or makes them stand still.</summary>
public enum ZombieHold
{
    /// <summary>The player rages.</summary>
    Rage,

    /// <summary>He has just come back to life, and gets a moment to see where he is.</summary>
    Revived,

    /// <summary>The tutorial explains something.</summary>
    Story,

    /// <summary>He lies dead and is asked whether he comes back.</summary>
    ReviveOffer,

    /// <summary>The camera rides the last bullet.</summary>
    Ride,

    /// <summary>The battle is over.</summary>
    End,
}
