namespace SableFen.Game.Services;

/// <summary>The ad network.</summary>
public interface IAdMediation
{
    bool IsReady(string placement);

    /// <param name="closed">Called when the ad closes. True when it was watched.</param>
    void Show(string placement, Action<bool> closed);
}

/// <summary>The desktop has no advertisers.</summary>
public sealed class NoAds : IAdMediation
{
    public bool IsReady(string placement) => false;

    public void Show(string placement, Action<bool> closed) => closed(false);
}
