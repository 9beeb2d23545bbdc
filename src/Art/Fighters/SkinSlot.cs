namespace SableFen.Art.Fighters;

/// <summary>The material slots of a fighter's skin, and the parts of its meshes.</summary>
public enum SkinSlot
{
    Trousers,

    /// <summary>The belt and what hangs on it.</summary>
    Kit,
    Boots,
    Knees,
    Arms,
    Shoulders,
    Shirt,
    Head,
}
