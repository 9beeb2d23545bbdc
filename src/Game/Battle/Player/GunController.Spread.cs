namespace SableFen.Game.Battle.Player;

/// <summary>The spread opens with every shot and closes again when the gun rests.</summary>
public sealed partial class GunController
{
    /// <summary>Spread in percent of the widest.</summary>
    public float curAccuracy { get; set; }
    public int minAccuracy { get; set; }
    public int maxAccuracy { get; set; } = 100;

    /// <summary>How fast the spread opens, and closes.</summary>
    public float alphaUpRadius { get; set; }
    public float alphaDownRadius { get; set; }

    /// <summary>Of the spread now, and at its widest.</summary>
    public float curRadius { get; set; }
    public float maxRadius { get; set; }

    /// <summary>Opens the spread by one step. The names speak of accuracy, which falls as the spread grows.</summary>
    public void DescreaseAccuracy()
    {
    }
}
