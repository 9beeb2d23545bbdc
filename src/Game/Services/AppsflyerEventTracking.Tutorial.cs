using SableFen.Game.Core;

namespace SableFen.Game.Services;

/// <summary>Attribution events of the tutorial's stories.</summary>
public static partial class AppsflyerEventTracking
{
    public static void TrackEvent_FirstTutorial_Complete() => StoryCompleted("af_first_tutorial_completed");

    public static void TrackEvent_FarmTutorial_Complete() => StoryCompleted("af_farm_tutorial_completed");

    public static void TrackEvent_SpecOpsTutorial_Complete() => StoryCompleted("af_specops_tutorial_completed");

    /// <summary>The dashboard has no event of its own for the daily story.</summary>
    public static void TrackEvent_DailyMissionTutorial_Complete() => TrackEvent_SpecOpsTutorial_Complete();

    private static void StoryCompleted(string name) =>
        VSystem.instance.trackingManager.service.Send(name, ("af_content_id", "1"));
}
