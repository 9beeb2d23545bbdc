namespace SableFen.Game.Core;

public enum ProgressableStatus
{
    Pending,
    Running,
    Finished,
}

/// <summary>What a progress screen asks, frame by frame.</summary>
public interface IProgressable
{
    /// <summary>0 to 1.</summary>
    float GetProgress();

    ProgressableStatus GetProgressStatus();
}
