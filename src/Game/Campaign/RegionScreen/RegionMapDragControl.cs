using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Tutorial;

namespace SableFen.Game.Campaign.RegionScreen;

/// <summary>A swipe across the region's picture turns the page. A mouse stops before release, so total distance counts, not speed.</summary>
public sealed class RegionMapDragControl : Component
{
    private const float Swipe = 40f;

    private float dragDistance;

    public RegionMap regionMap { get; set; } = null!;

    protected override void Created()
    {
        TouchArea touch = Object.Add<TouchArea>();
        touch.Pressed += _ => dragDistance = 0f;
        touch.Dragged += OnDragged;
    }

    private void OnDragged(Vector2 delta)
    {
        dragDistance += delta.X;
        if (Pointer.WasReleased() && MathF.Abs(dragDistance) >= Swipe && !TutorialManager.instance.isTutorialStepActive)
        {
            Action changePage = dragDistance < 0f ? regionMap.NextRegion : regionMap.PrevRegion;
            changePage();
        }
    }
}
