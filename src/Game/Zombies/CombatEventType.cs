namespace SableFen.Game.Zombies;

public enum CombatEventType
{
    BossAppeared,

    /// <summary>A shot has taken health from a part or from what covers it.</summary>
    Hit,

    /// <summary>An arm or a leg is torn off.</summary>
    LimbLost,

    /// <summary>A hat or a shield is shot off.</summary>
    EquipmentLost,

    /// <summary>The skin of the player's gun has frozen it.</summary>
    Frozen,

    /// <summary>The player has earned what this one is worth. It dies next, or has just died.</summary>
    Earned,

    /// <summary>It has died, once in each life.</summary>
    Died,

    /// <summary>It has died and lies there whole.</summary>
    Fallen,
}
