namespace SableFen.Game.Services;

/// <summary>The facade before <see cref="TrackingManager"/>. Its dashboards are a choice, not bits.</summary>
public static class LogWrapper
{
    public enum LogDashboard
    {
        FACEBOOK,
        DELTADNA,
        APPSFLYER,
        ALL,
    }

    /// <summary>No step is listed any more.</summary>
    public enum TutorialStep;

    public static bool IsLogFB(LogDashboard db) => db is LogDashboard.FACEBOOK or LogDashboard.ALL;

    public static bool IsLogDeltaDNA(LogDashboard db) => db is LogDashboard.DELTADNA or LogDashboard.ALL;

    public static void LogTutorial(TutorialStep step, LogDashboard dashboard)
    {
        if (IsLogFB(dashboard))
        {
            FacebookLogger.FBLogTutorial($"{step}");
        }
    }
}
