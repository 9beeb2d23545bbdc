namespace SableFen.Game.Services;

/// <summary>Whoever wants to know how the game is played.</summary>
public interface IAnalytics
{
    void Send(string eventName, params (string Name, object Value)[] details);
}

/// <summary>Nobody does: what happens on this device stays on it.</summary>
public sealed class NoAnalytics : IAnalytics
{
    public void Send(string eventName, params (string Name, object Value)[] details) { }
}
