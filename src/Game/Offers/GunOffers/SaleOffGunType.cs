namespace SableFen.Game.Offers;

/// <summary>Where the offer of the gun popup comes from. It is the popup's first parameter.</summary>
public enum SaleOffGunType
{
    /// <summary>The table's gun for a mission that was won. Then mission, its kind, region.</summary>
    GUN_RECOMMEND,

    /// <summary>The gun of a won trial. Then gun, mission, its kind, region.</summary>
    GUN_TRIAL_SALE_OFF,

    /// <summary>A gun for a difficulty of World Ops. Then mission, its kind, region, difficulty.</summary>
    GUN_RECOMMEND_WO,

    /// <summary>A chest. Then the discount in percent.</summary>
    BOX_RECOMMEND_WO,
}
