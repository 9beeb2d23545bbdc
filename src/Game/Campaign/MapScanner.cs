using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Campaign;

/// <summary>A line that crosses the chart twice, then rests. The points light up as it passes.</summary>
public sealed class MapScanner : Component
{
    private const int NUM_SCAN_PER_SECTION = 2;
    private const float SCAN_SECTION_TIME = 10f,
        SweepSeconds = 3f,
        SweepingSeconds = NUM_SCAN_PER_SECTION * SweepSeconds,
        SectionSeconds = SweepingSeconds + SCAN_SECTION_TIME;

    private SceneObject line = null!;
    private float timeInSection;

    /// <summary>Where the line is on the screen; none while it rests.</summary>
    public float? LineX => line.ActiveInScene ? line.LocalPosition.X : null;

    /// <summary>The next sweep comes half a section from now.</summary>
    public void ResetScanner()
    {
        timeInSection = SectionSeconds / 2f;
        line.Active = false;
    }

    protected override void Created()
    {
        line = Object.AddFill("Line", Object.Room().LeftPart(2f), Palette.Sea, 0.6f).Object;
        GameWindow.MinimisedChanged += RestWhileAway;
    }

    protected override void Destroyed() => GameWindow.MinimisedChanged -= RestWhileAway;

    protected override void Step()
    {
        timeInSection = (timeInSection + Clock.Delta) % SectionSeconds;
        line.Active = timeInSection < SweepingSeconds;
        line.LocalPosition = new Vector3((timeInSection / SweepSeconds % 1f - 0.5f) * Object.Room().Width, 0f, 0f);
    }

    private void RestWhileAway(bool isMinimised)
    {
        if (isMinimised)
        {
            ResetScanner();
        }
    }
}
