namespace SableFen.Game.Tests.Monkeys;

/// <summary>How far the player has come whose profile a monkey gets.</summary>
public enum Progress
{
    /// <summary>The first start, with the tutorial.</summary>
    New,

    /// <summary>In the second region, with a few guns and little money.</summary>
    Middle,

    /// <summary>The campaign is done, and there is money for everything.</summary>
    Late,
}
