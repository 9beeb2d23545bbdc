namespace SableFen.Game.Services;

/// <summary>What the ad network tells about one ad unit.</summary>
public interface IAdListener
{
    void OnLoaded();

    void OnLoadFailed(string message, int code);

    void OnDisplayed();

    void OnDisplayFailed();

    /// <summary>Comes before <see cref="OnHidden"/>.</summary>
    void OnRewardReceived();

    void OnHidden();
}
