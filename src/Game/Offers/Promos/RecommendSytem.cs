namespace SableFen.Game.Offers;

/// <summary>How the next starter offer is chosen.</summary>
public enum RecommendSytem
{
    /// <summary>Each offer names its successors: one after it was bought, one after it was let pass.</summary>
    TYPE1,

    /// <summary>By the player's strongest gun and rank.</summary>
    TYPE2,
}
