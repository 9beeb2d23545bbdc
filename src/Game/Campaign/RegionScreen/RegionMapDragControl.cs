using System.Numerics;
using SableFen.Engine;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>A swipe across the region's picture turns the page when the finger is lifted in motion.</summary>
public sealed class RegionMapDragControl : Component
{
    private const float Swipe = 1f;

    public RegionMap regionMap { get; set; } = null!;

    protected override void Created() => Object.Add<TouchArea>().Dragged += OnDragged;

    private void OnDragged(Vector2 delta)
    {
        if (!Pointer.WasReleased())
        {
            return;
        }

        if (delta.X <= -Swipe)
        {
            regionMap.NextRegion();
        }
        else if (delta.X >= Swipe)
        {
            regionMap.PrevRegion();
        }
    }
}
