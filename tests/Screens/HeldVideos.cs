using SableFen.Game.Services;

namespace SableFen.Screens;

/// <summary>An ad network that always has an ad, which plays until the test ends it.</summary>
public sealed class HeldVideos : IAdMediation
{
    public List<(string Placement, Action<bool> Close)> Shown { get; } = [];

    public bool IsReady(string placement) => true;

    public void Show(string placement, Action<bool> closed) => Shown.Add((placement, closed));
}
