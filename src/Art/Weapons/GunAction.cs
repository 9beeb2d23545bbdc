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
}
