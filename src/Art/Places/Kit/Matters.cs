using SableFen.Engine;

namespace SableFen.Art.Places;

/// <summary>What the surfaces of a place are made of.</summary>
public static class Matters
{
    /// <summary>And the colour of what breaks out of them. None for paint, which may cover anything, and for water.</summary>
    public static (Matter Matter, Color Raw)? Of(Surface surface) =>
        surface switch
        {
            Surface.Road => (Matter.Stone, Color.FromBytes(132, 128, 124)),
            Surface.Cobble => (Matter.Stone, Color.FromBytes(172, 168, 164)),
            Surface.Ballast => (Matter.Stone, Color.FromBytes(150, 142, 134)),
            Surface.Stone => (Matter.Stone, Color.FromBytes(214, 198, 168)),
            Surface.Concrete => (Matter.Stone, Color.FromBytes(196, 192, 184)),
            Surface.Brick => (Matter.Stone, Color.FromBytes(244, 176, 140)),
            Surface.Plaster => (Matter.Stone, Color.FromBytes(240, 230, 212)),
            Surface.Slate => (Matter.Stone, Color.FromBytes(140, 146, 156)),
            Surface.Tiles or Surface.WardFloor => (Matter.Tile, Color.FromBytes(206, 186, 164)),
            Surface.Timber => (Matter.Wood, Color.FromBytes(176, 132, 84)),
            Surface.Plate or Surface.Iron or Surface.Rail => (Matter.Iron, Color.FromBytes(138, 140, 146)),
            Surface.Mud or Surface.Reed => (Matter.Earth, Color.FromBytes(112, 92, 70)),
            Surface.Snow => (Matter.Snow, Color.FromBytes(224, 232, 244)),
            Surface.Glass or Surface.LitGlass or Surface.Glow => (Matter.Glass, Color.FromBytes(206, 224, 228)),
            _ => null,
        };
}
