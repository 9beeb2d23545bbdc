using SableFen.Engine;

namespace SableFen.Game.Core;

/// <summary>The pages that a scene may show before it goes on: splash pages, which turn by themselves, then a story to click through.</summary>
public sealed class TransitionPages
{
    public bool SplashScreenOnLoad = true,
        ClearSlpashOnEnd = true,
        StoryAfterSplash = true,
        CanSkipSplashWaiting = true;

    /// <summary>Story pages turn by themselves too.</summary>
    public bool TimedStory;

    /// <summary>Seconds that a page stays.</summary>
    public float SplashScreenWaitingTime = 3f;

    /// <summary>Behind splash pages that have no background of their own, and behind the story.</summary>
    public Color BackgroundColour = new(0f, 0f, 0f);

    public List<Texture> SplashScreenContents { get; } = [];

    public List<Texture> CustomSplashScreenBackgrounds { get; } = [];

    public List<Texture> ClickThroughStory { get; } = [];
}
