namespace SableFen.Game.Services;

/// <summary>Whoever has films of advertisers to show.</summary>
public interface IAdMediation
{
    bool IsReady(string placement);

    /// <param name="closed">Called at the film's end. True when it was watched.</param>
    void Show(string placement, Action<bool> closed);
}

/// <summary>The desktop has no advertisers.</summary>
public sealed class NoAds : IAdMediation
{
    public bool IsReady(string placement) => false;

    public void Show(string placement, Action<bool> closed) => closed(false);
}
