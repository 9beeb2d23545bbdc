namespace SableFen.Art.Weapons;

/// <summary>How a gun is worked and loaded, which chooses its clips.</summary>
public enum GunAction
{
    /// <summary>The left hand changes a magazine.</summary>
    Magazine,

    /// <summary>Shell after shell is pushed into a tube.</summary>
    Tube,

    /// <summary>Loaded like a tube, and the left hand works the forend after every shot.</summary>
    Pump,

    /// <summary>A cylinder swings out to the left.</summary>
    Cylinder,

    /// <summary>Loaded like a cylinder, and seen to turn by a chamber at each shot.</summary>
    Drum,

    /// <summary>A magazine, and the right hand works a bolt.</summary>
    Bolt,

    /// <summary>A cover opens, and a box with its belt is changed.</summary>
    Belt,

    /// <summary>A magazine, and something spins while it fires.</summary>
    Rotary,

    /// <summary>A bottle, and a valve that is shut for the change.</summary>
    Valve,

    /// <summary>A string is spanned and an arrow laid on.</summary>
    Bow,
}
